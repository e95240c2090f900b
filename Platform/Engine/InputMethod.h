#pragma once

union SDL_Event;
struct SDL_Rect;

// The desktop's input method, which makes Korean, Japanese and Chinese of keys: ibus, or fcitx5, which answers to the
// same name on the session bus. It is asked about every key before the text field hears of it, and writes into the
// field.
//
// SDL would ask it, too, but hands on a key before the text that this key completes, and loses the keys that the input
// method gives back. Its own way stays in use where there is no such input method, and outside X11.
namespace InputMethod {

int InitVideo();                    // SDL_Init for the window
void Enter(const SDL_Rect& field);  // a text field has got the keyboard; the list of candidates goes beside it
void Leave();
void Listen();                        // to what it says unasked, for example when a candidate was clicked
bool Handle(const SDL_Event& event);  // true: the input method has used it

// Parts of InitVideo() and of Handle(), which tests call by themselves
bool Connect(const char* address = nullptr);  // null: the session bus; false: no input method is there

struct Key {
    unsigned symbol, code, state;  // as X11 names them
    int x, y;                      // where the window stands
};
void Ask(const Key& key);  // SDL's events of the key follow

}  // namespace InputMethod
