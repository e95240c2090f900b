#pragma once

#include <string>

#include "State/Settings.h"
#include "UI/NodeFactory.h"

// A line of text on a plate that fades in, stays for `hold` seconds and goes. With a tag, a new one replaces the old.
void Make_Banner(Node* screen, const std::string& text, float y, float hold, int tag = 0, int z = 9);

// A picture over the whole screen that any touch takes away. It comes once; `then` follows it, or comes in its place.
void Show_Help(Node* screen, const char* picture, int tag, const Stored::Flag& seen, std::function<void()> then = {});

// The stars of a title match, at the top right: one more than the match has games behind it
void Make_TitleStars(Node* screen, int tag);
