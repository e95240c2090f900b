#pragma once

union SDL_Event;
struct SDL_Rect;

// The desktop's input method, which turns keys into Korean, Japanese and Chinese text: ibus, or fcitx5, which has the
// same name on the session bus. It gets every key before the text field does, and writes into the field.
//
// SDL can ask it, too, but delivers a key before the text that this key completes, and loses keys that the input method
// gives back. So SDL does this only if there is no such input method, and outside X11.
namespace InputMethod {

int InitVideo();                    // SDL_Init for the window
void Enter(const SDL_Rect& field);  // a text field has got the keyboard; the list of candidates goes beside it
void Leave();
void Listen();                        // takes what it sends between two keys, for example after a click on a candidate
bool Handle(const SDL_Event& event);  // true: the input method has used it

// Parts of InitVideo() and of Handle(), which tests call directly
bool Connect(const char* address = nullptr);  // null: the session bus; false: no input method is there

struct Key {
    unsigned symbol, code, state;  // as X11 names them
    int x, y;                      // position of the window
};
void Ask(const Key& key);  // to be called before SDL's own events of this key

}  // namespace InputMethod
