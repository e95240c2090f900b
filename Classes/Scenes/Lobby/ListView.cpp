/*
 * Makes the lists of the lobby's tabs and puts texts, buttons and pictures on their rows, with
 * Placed turning places counted from a row's middle into places within the row.
 */
#include "Scenes/Lobby/ListView.h"

#include "Services/Sounds.h"

void CListView::Make_List(Node* parent, ListSpec spec) {
    if (m_pList) m_pList->removeFromParent();
    spec.z = 4;
    m_pList = CScrollList::create(parent, spec);
    // Set on_choice before calling Make_List: it is handed to the new list here and then run once.
    m_pList->on_choice = on_choice;
    if (on_choice) on_choice();
}

template <class SPEC>
static SPEC Placed(const Node* row, SPEC spec) {
    spec.x += row->size().w / 2;
    spec.y += row->size().h / 2;
    // Row_Ground's -1 becomes 0, and Row_Text's 1 becomes 2.
    spec.z += 1;
    spec.origin = Origin::Parent;
    return spec;
}

void Row_Text(Node* row, TextSpec spec) {
    spec.z = 1;  // above the row's pictures
    Make_TextTTF(row, Placed(row, std::move(spec)));
}

void Row_Button(Node* row, ButtonSpec spec, std::function<void()> on_click) {
    spec.on_click = [on_click = std::move(on_click)](int) {
        My_PlaySound(kClick);
        on_click();
    };
    Make_Button(row, Placed(row, std::move(spec)));
}

SpriteSpec OnRow(const Node* row, SpriteSpec spec) { return Placed(row, std::move(spec)); }

void Row_Ground(Node* row, const char* file) { Make_Sprite(row, OnRow(row, {.file = file, .z = -1})); }
