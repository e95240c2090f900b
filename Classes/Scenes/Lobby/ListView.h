#pragma once

#include "UI/ScrollList.h"

// What the lists of the lobby's tabs have in common. A view lives as long as the lobby; its list goes with the tab.
// It shows its rows as they were when it was made, so that no message can pull them away under it.
class CListView {
public:
    int SelectedRow() const { return m_pList ? m_pList->selected : -1; }  // from the top; -1: none
    float scroll() const { return m_pList ? m_pList->scroll() : 0; }
    bool IsEmpty() const { return !m_pList || m_pList->count() <= 0; }
    std::function<void()> on_choice;  // see CScrollList

    void SetOffset(float scroll) {
        if (m_pList) m_pList->SetOffset(scroll);
    }

protected:
    void Make_List(Node* parent, ListSpec spec);  // takes the place of the one before
    Keep<CScrollList> m_pList;
};

// Things on a row, seen from its middle: x to the right, y up. They lie above the highlight.
void Row_Text(Node* row, TextSpec spec);
void Row_Button(Node* row, ButtonSpec spec, std::function<void()> on_click);
SpriteSpec OnRow(const Node* row, SpriteSpec spec);
void Row_Ground(Node* row, const char* file);
