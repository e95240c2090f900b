#pragma once

#include "UI/NodeFactory.h"

// More kinds of nodes, made like those of NodeFactory.h: places in layout units, null for a missing picture or parent.

// Works only with a picture that is in memory already.
Sprite* Make_Sprite_FrameName(Node* parent, const SpriteSpec&);

struct NumberSpec {
    int value = 0;
    std::string prefix{};  // of the pictures, whose names go on with _0.webp to _9.webp
    float x = 0, y = 0;
    int z = 0, tag = 0;
    Align align = Align::Center;  // Left: it begins at its place, Right: it ends there
    float digit_width = 0;        // 0: as wide as each picture
    Origin origin = Origin::Center;
};
Node* Make_NumSprite(Node* parent, const NumberSpec&);  // a number in pictures, without a sign

// Buttons. The first three use only place, z, tag, on_click and the text size of a ButtonSpec.
Menu* Make_TextButton(Node* parent, const ButtonSpec&);                                     // nothing but its text
ToggleItem* Make_Toggle_Text(Node* parent, const ButtonSpec&, const Wording& second);       // switches between the two
ToggleItem* Make_ToggleSprite(Node* parent, const ButtonSpec&, const std::string& second);  // the first is grey
Node* Make_NewButtonTouch(Node* parent, const ButtonSpec&, std::function<void(int tag, Button::TouchType)> on_touch);
// Sets the looks, of Node::Effect, for a button of Make_Button, which works as before. A pressed look needs a pressed
// picture, which may be the same.
void Set_ButtonLooks(Node* parent, int tag, Node::Effect normal, Node::Effect pressed = Node::kLookTint);

bool Change_ToogleIdx(Node* parent, int tag, int index);  // false: no such toggle or index
int Get_ToogleIdx(Node* parent, int tag);                 // 0 without one

// On the content layer of a popup
void Make_BackGround(Node* content, float height, float y);    // a plain black ground in place of a frame
void Change_Title(Node* content, const std::string& picture);  // in place of the title

void Set_NodePosition(Node*, float x, float y, Origin);  // y goes up, unlike in a SpriteSpec
void RemoveNode(Node*& node);                            // `node` is null afterwards

// Listeners for a node that is no layer. The touch listener swallows what it claims.
struct TouchSpec {
    std::function<bool(Touch*, Event*)> began{};
    std::function<void(Touch*, Event*)> moved{}, ended{}, cancelled{};
    int priority = 0;  // 0: the listener is bound to the node, and removed with it
};
void AddTouchEvent(Node*, const TouchSpec&);
void AddKeyEvent(Node*, std::function<void(EventKeyboard::KeyCode, Event*)> released);
void RemoveTouchEvent(bool all, Node*);  // the node's listeners, or everybody's
