#pragma once

#include <functional>
#include <string>
#include <vector>

#include "UI/NodeFactory.h"

// Small controls that many popups and tabs are made of

struct ArrowSpec {
    float x = 0, y = 0;
    std::string caption{};
    int value = 0, count = 1;                      // 0 to count - 1
    std::function<std::string(int value)> text{};  // what a value is called
    std::function<void(int value)> on_change{};
    int tag = 0;  // of the row; its arrows have tag + 1 and tag + 2
    int z = 3;
    float width = 300;  // between the arrows
    bool wrap = true;   // behind the last value comes the first
    std::string left{"title/class_down1.webp"}, right{"title/class_up1.webp"};
    int size = 28;
    Rgb color = kWhite;
};
// A value between two arrows. Returns the node that holds the row.
Node* Make_ArrowRow(Node* parent, const ArrowSpec&);

struct CHOICE {
    float x = 0, y = 0;
    int tag = 0;
    std::string text{};
};
struct ChoiceSpec {
    std::vector<CHOICE> items{};
    std::string on{"popup/display/option_checkbox_on.webp"}, off{"popup/display/option_checkbox_off.webp"};
    int chosen = -1;
    bool can_clear = false;  // a second press takes the choice back
    std::function<void(int index)> on_change{};
    int z = 3, size = 24;
    Rgb color = kWhite;
    float dx = 0, dy = 0;  // of the texts
    Align align = Align::Center;
    float scale = 1;
};
// One of several. Returns the node that holds the row.
Node* Make_ChoiceRow(Node* parent, const ChoiceSpec&);

struct TAB {
    float x = 0, y = 0;
    int tag = 0;
    std::string text{};
};
struct TabSpec {
    std::vector<TAB> tabs{};
    std::string on{}, off{};  // pictures of the open tab and of the others
    int open = 0;
    std::function<void(int index)> on_open{};  // pressing the open tab again does nothing
    int z = 3, tag = 0, size = 24;
    Rgb color_on = kWhite, color_off{200, 200, 200};
};
// Returns the node that holds the row.
Node* Make_TabRow(Node* parent, const TabSpec&);
void Open_Tab(Node* row, int index);  // shows another tab as open, without a call of on_open
