#pragma once

#include "UI/NodeFactory.h"

enum class JosekiChoice {
    Back,
    First,   // browse the book; black
    Second,  // play against it; white
    Close
};

enum { kJosekiChoiceTag = 25, kJosekiShadeTag = 26 };

// The two questions of the joseki screen: how to study, and with which colour. They are plain nodes on the screen. A
// question replaces the previous one, goes when a button is pressed, and blocks all touches below it.
void Make_JosekiChoice(Node* parent, bool color, const std::function<void(JosekiChoice)>& on_choice);
