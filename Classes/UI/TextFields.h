#pragma once

#include <string>
#include <vector>

#include "UI/NodeFactory.h"

struct FieldSpec {
    int tag = 0;
    float x = 0, y = 0, width = 0, height = 0;  // left edge and bottom edge
    int size = 28;
    std::string placeholder{};
    bool secure = false;  // shown as dots
    Rgb color = kWhite;
    int z = 3;
};

// The text fields of one popup, which passes its touches on to them. The field touched last has the keyboard. Enter
// goes to the next field; in the last one it calls on_enter.
class CTextFields {
public:
    void Add(Node* host, const FieldSpec&);
    bool Touch(Vec2 point);  // false: no field is there, and now none has the keyboard
    std::string Get(int index = 0) const;
    void Set(int index, const std::string& text);
    void Focus();  // the first field has the keyboard
    void Blur();   // no field has the keyboard
    void Clear();  // removes them
    std::function<void()> on_enter, on_change;

private:
    std::vector<Keep<TextField>> m_Fields;
};
