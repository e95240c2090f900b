#pragma once

#include <functional>
#include <initializer_list>
#include <string>
#include <vector>

#include "Engine/Engine.h"
#include "Services/Texts.h"
#include "UI/Colors.h"

// Every screen and popup is built with these functions. Positions are layout units: from the window's centre, x to the
// right, y down, and always that of the node's centre. A call names only what it needs. A missing picture or parent
// gives null and no node; a tag of 0 means no tag.

enum class Origin { Center, Parent };  // Parent: the parent's own coordinates, y up (list rows, containers)
enum class Align { Center, Left, Right };
enum class VAlign { Center, Top, Bottom };
enum class ButtonState {
    On,
    Off,      // disabled and dimmed
    Asleep,   // dimmed, but a press tells why
    Hidden,   // disabled and invisible, with its caption
    Unchosen  // faint, but works
};

// What a button of a popup says at a glance
enum ButtonLook {
    kOwnPicture,
    kMain,      // the main choice, one in each popup
    kSecond,    // leaves or cancels
    kOtherWay,  // another way on
    kAgreeing
};

struct SpriteSpec {
    std::string file{};
    float x = 0, y = 0;
    int z = 0, tag = 0;
    Size fixed{};  // the picture stretched to this size, its corners kept
    float scale = 1;
    int opacity = 255;
    bool visible = true;
    Origin origin = Origin::Center;
};

struct TextSpec {
    Wording text{};
    float x = 0, y = 0;
    int z = 0, tag = 0;
    int size = 24;
    bool bold = false;  // for buttons and titles
    Rgb color = kWhite;
    Rgba outline{};
    int outline_width = 0;  // 0: none
    Align align = Align::Center;
    float width = 0;  // 0: no wrapping
    VAlign valign = VAlign::Top;
    float height = 0;  // 0: as high as the text
    float rotation = 0;
    bool visible = true;
    Origin origin = Origin::Center;
};

struct ButtonSpec {
    ButtonLook look = kOwnPicture;
    std::string file{};
    Wording text{};
    std::function<void(int tag)> on_click{};
    float x = 0, y = 0;
    int z = 0, tag = 0;
    int size = 24;  // from here to dy: the caption
    Rgb color = kWhite;
    Rgba outline = kRim;
    int outline_width = 0;
    float dx = 0, dy = 0;
    std::string pressed{};  // empty: the same picture, tinted
    float scale = 1;
    ButtonState state = ButtonState::On;
    Origin origin = Origin::Center;
};

Sprite* Make_Sprite(Node* parent, const SpriteSpec&);
Label* Make_TextTTF(Node* parent, const TextSpec&);
Node* Make_Button(Node* parent, const ButtonSpec&);  // its caption is a child of it

// Puts texts below each other, centred at `y`, and makes them smaller until they fit `height`. Leaves out empty ones.
void Make_Lines(Node* parent, float y, float height, std::vector<TextSpec> lines);

// These find a child by its tag. If there is none, they do nothing.
Label* Caption(Node* parent, int button_tag);
void Set_ButtonState(Node* parent, int tag, ButtonState);
void Set_ButtonPicture(Node* parent, int tag, const std::string& file);  // a file of the writable folder
void Set_Visible(Node* parent, int tag, bool on);
void Safe_RemoveChildTag(Node* parent, std::initializer_list<int> tags);
void Remove_Tags(Node* parent, int first, int last);

// For what hides buttons or the board: takes the touches on this picture, so that none reaches what the user cannot
// see, and calls `on_touch` for them.
void Take_Touches(Node* picture, std::function<void()> on_touch = {});

void Action_Inout(Node*, float from, float to, float seconds, Ease = Ease::BackOut);  // sets the scale, then scales
void Show_Briefly(std::initializer_list<Node*>, float fade, float hold);  // fades in and out, then removes them

Vec2 ToEngine(float x, float y);  // layout units to those of the engine
Vec2 ToLayout(Vec2 engine);
