#pragma once

#include <string>

#include "State/Settings.h"
#include "UI/NodeFactory.h"

// A line of text on a plate that fades in, stays for `hold` seconds and goes. With a tag, a new one replaces the old.
void Make_Banner(Node* screen, const std::string& text, float y, float hold, int tag = 0, int z = 9);

// Shows a help picture over the whole screen until the next touch, but only once ever. The touch also reaches the board
// and the button that the picture points at, but no other button: the user may only want to close the help. Calls
// `then` after that touch, or at once if the user has already seen the picture.
void Show_Help(Node* screen, const char* picture, int tag, const Stored::Flag& seen, int button,
               std::function<void()> then = {});

// The stars of a title match, at the top right: one more than the number that the server has sent
void Make_TitleStars(Node* screen, int tag);
