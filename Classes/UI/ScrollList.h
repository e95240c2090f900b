#pragma once

#include <functional>
#include <string>

#include "UI/NodeFactory.h"

struct ListSpec {
    float x = 0, y = 0;  // of its middle
    float width = 690, height = 550, row_height = 135;
    int z = 2, tag = 0;
    int count = 0;
    std::string empty_text{}, empty_picture{};  // what an empty list shows in place of its first row
    std::string empty_hint{};                   // below that text: how to get some

    // Fills a new row: Origin::Parent, from its lower left corner. Rows are made when they come into sight. What stands
    // at z 0 lies under the highlight, the rest above it.
    std::function<void(Node* row, int index)> make_row{};
    std::function<void(int index)> on_tap{};  // none: the rows cannot be chosen
    std::string highlight{};                  // picture on the chosen row; empty: none
};

// A list of equal rows, from the top, that scrolls and whose rows can be tapped. Buttons on a row work on their own.
class CScrollList : public Node {
public:
    static CScrollList* create(Node* parent, const ListSpec&);

    void Reload(int count);  // makes all rows anew and keeps the place
    void UpdateRow(int index);
    void Select(int index);  // -1: none
    float scroll() const;    // how far the top has moved out of sight
    void SetOffset(float scroll);
    void setEnabled(bool on) { m_bEnabled = on; }
    int count() const { return m_Spec.count; }
    int selected = -1;
    std::function<void()> on_choice{};  // the rows are new, or another one of them is chosen, or none

    const char* className() const override { return "ScrollList"; }

private:
    TableCell* MakeRow(int index);
    void ShowHighlight(TableCell* row);
    void ShowEmpty();
    float Top() const;

    ListSpec m_Spec;
    TableView* m_pView = nullptr;
    Node* m_pEmpty = nullptr;
    bool m_bEnabled = true;
};
