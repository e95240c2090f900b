#pragma once

#include <functional>
#include <string>
#include <vector>

#include "UI/NodeFactory.h"

// Small controls for popups and tabs. Each function returns the node that holds the whole control.

struct ArrowSpec {
    float x = 0, y = 0;
    Wording caption{};                             // a smaller line above the value
    int value = 0, count = 1;                      // 0 to count - 1
    std::function<std::string(int value)> text{};  // what a value is called; none: its number
    std::function<std::string(int value)> note{};  // what a value means; stands after the caption
    std::function<void(int value)> on_change{};
    int tag = 0;  // of the left arrow; the right one has tag + 1
    int z = 3;
    float reach = 170;  // from the middle to an arrow
    bool wrap = true;   // after the last value comes the first
    std::string bar{};  // picture behind the row
    int size = 32;
    Rgb color = kWhite;
    std::string left{"title/class_down1.webp"}, right{"title/class_up1.webp"};
};
Node* Make_ArrowRow(Node* parent, const ArrowSpec&);  // a value between two arrows

struct ChoiceItem {
    float x = 0, y = 0;  // of the box
    int tag = 0;
    Wording text{};
};
struct ChoiceSpec {
    std::vector<ChoiceItem> items{};
    int chosen = -1;
    bool can_clear = false;  // a second press clears the choice: -1
    std::function<void(int index)> on_change{};
    int z = 4;
    std::string on{"popup/display/option_checkbox_on.webp"}, off{"popup/display/option_checkbox_off.webp"};
    float scale = 1;
    float dx = 0, dy = 0, width = 0;  // middle of a text, relative to its box, and its width
    Align align = Align::Left;
    int size = 24;
    Rgb color = kWhite;
};
Node* Make_ChoiceRow(Node* parent, const ChoiceSpec&);  // one of several boxes

struct TabItem {
    float x = 0;
    int tag = 0;
    std::string on{}, off{};  // pictures while it is open, and while it is not
    Wording text{};
    Rgb ink = kWhite;  // of the text while the tab is not open
    Rgb outline{};     // around the white text of the open tab
    int size = 32;
};
struct TabSpec {
    std::vector<TabItem> tabs{};
    int open = 0;
    std::function<void(int index)> on_open{};
    bool refresh = false;  // a press on the open tab opens it again; false: it does nothing
    float y = 0;
    int z = 4, tag = 0;
};
Node* Make_TabRow(Node* parent, const TabSpec&);
void Open_Tab(Node* row, int index);  // without a call of on_open
