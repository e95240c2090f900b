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
    std::string empty_hint{};                   // below that text: how to get entries

    // Fills a new row, when it comes into view. Positions are Origin::Parent, from the row's lower left corner. Nodes
    // with z 0 are below the highlight, all others above it.
    std::function<void(Node* row, int index)> make_row{};
    std::function<void(int index)> on_tap{};  // none: the rows cannot be chosen
    std::string highlight{};                  // picture on the chosen row; empty: none
};

// A scrolling list of equal rows that can be tapped. Buttons on a row take their own touches.
class CScrollList : public Node {
public:
    static CScrollList* create(Node* parent, const ListSpec&);

    void Reload(int count);  // makes all rows anew, and keeps the scroll position
    void UpdateRow(int index);
    void Select(int index);  // -1: none
    float scroll() const;    // how far the top has moved out of sight
    void SetOffset(float scroll);
    void setEnabled(bool on) { m_bEnabled = on; }
    int count() const { return m_Spec.count; }
    int selected = -1;
    std::function<void()> on_choice{};  // called after Reload() and Select()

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
