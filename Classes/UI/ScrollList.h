#pragma once

#include <functional>
#include <string>

#include "UI/NodeFactory.h"

struct ListSpec {
    float x = 0, y = 0;  // of its middle, layout units
    float width = 690, height = 550, row_height = 135;
    int z = 2, tag = 0;
    int count = 0;
    std::string empty_text{};  // shown in the middle of an empty list

    // Fills a new row of the list's width and row height: Origin::Parent, from its lower left corner.
    std::function<void(Node* row, int index)> make_row{};
    std::function<void(int index)> on_tap{};  // none: the rows cannot be chosen
    std::string highlight{};                  // picture under the chosen row; empty: a light shade
};

// A list of equal rows, from the top, that scrolls and whose rows can be tapped. A touch that has moved is no tap.
class CScrollList : public ScrollView {
public:
    static CScrollList* create(Node* parent, const ListSpec&);

    void Reload(int count);  // makes all rows anew and keeps the place
    void UpdateRow(int index);
    void Select(int index);  // -1: none
    float scroll() const;    // how far the top has moved out of sight
    void SetOffset(float scroll);
    void setEnabled(bool on) { m_bEnabled = on; }
    int selected = -1;

    const char* className() const override { return "ScrollList"; }

private:
    CScrollList() = default;
    void Fill();
    int RowAt(Vec2 world) const;

    ListSpec m_Spec;
    std::vector<Node*> m_Rows;  // null until a row was seen
    Node* m_pHighlight = nullptr;
    bool m_bEnabled = true;
};
