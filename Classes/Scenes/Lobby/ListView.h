#pragma once

#include "UI/ScrollList.h"

// The base of the lists on the lobby's tabs. A view lives as long as the lobby, its list only while the tab is open.
// The rows are copies, so that no message can remove one while the user touches it.
class CListView {
public:
    int SelectedRow() const { return m_pList ? m_pList->selected : -1; }  // counted from the top; -1: none
    float scroll() const { return m_pList ? m_pList->scroll() : 0; }
    bool IsEmpty() const { return !m_pList || m_pList->count() <= 0; }
    std::function<void()> on_choice;  // see CScrollList

    void SetOffset(float scroll) {
        if (m_pList) m_pList->SetOffset(scroll);
    }

protected:
    void Make_List(Node* parent, ListSpec spec);  // replaces the previous list
    Keep<CScrollList> m_pList;
};

// These put things on a row, above its highlight. Places count from the row's middle: x to the right, y up.
void Row_Text(Node* row, TextSpec spec);
void Row_Button(Node* row, ButtonSpec spec, std::function<void()> on_click);
SpriteSpec OnRow(const Node* row, SpriteSpec spec);
void Row_Ground(Node* row, const char* file);
