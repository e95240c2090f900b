#pragma once

#include <string>

#include "UI/NodeFactory.h"

// A line of text on a plate that fades in, stays for `hold` seconds and goes. With a tag, a new one replaces the old.
void Make_Banner(Node* screen, const std::string& text, float y, float hold, int tag = 0, int z = 9);

// The stars of a title match, at the top right: one more than the match has games behind it
void Make_TitleStars(Node* screen, int tag);
