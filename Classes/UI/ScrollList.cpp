/*
 * A scrolling list whose rows are filled by the owner's make_row. The table view asks back through
 * callbacks for the number of rows and for each row, and these read m_Spec.count and `selected`.
 * Both must therefore be up to date before the view is reloaded. Reload() and Select() tell the
 * owner through on_choice once everything has been changed.
 */
#include "UI/ScrollList.h"

#include <algorithm>

#include "Services/Sounds.h"

static constexpr int kHighlightTag = 1000;

CScrollList* CScrollList::create(Node* parent, const ListSpec& spec) {
    auto* list = new CScrollList;
    list->autorelease();
    list->m_Spec = spec;
    // The count is read from the list at each call, so Reload() can change it. The row size comes
    // from a copy of the spec and stays fixed.
    list->m_pView = TableView::create({.count = [list] { return list->m_Spec.count; },
                                       .cellSize =
                                           [spec](int) {
                                               return Size{spec.width, spec.row_height};
                                           },
                                       .cellAt = [list](int index) { return list->MakeRow(index); }},
                                      {spec.width, spec.height});
    list->m_pView->touched = [list](TableCell* row) {
        // Without on_tap the list is only for reading: a tap makes no sound and selects nothing.
        if (!list->m_bEnabled || !list->m_Spec.on_tap) return;
        My_PlaySound(kClick);
        // Selecting comes first, so on_tap already finds the new row in `selected`.
        list->Select(row->index);
        list->m_Spec.on_tap(row->index);
    };
    list->add(list->m_pView);
    // The spec gives the middle of the list, but the node's origin is its lower left corner: with
    // x 0 and width 600 it stands at -300.
    list->setPos(ToEngine(spec.x - spec.width / 2, spec.y + spec.height / 2));
    parent->add(list, spec.z, spec.tag ? spec.tag : kNoTag);
    list->Reload(spec.count);
    return list;
}

TableCell* CScrollList::MakeRow(int index) {
    TableCell* row = TableCell::create();
    row->setSize({m_Spec.width, m_Spec.row_height});
    if (m_Spec.make_row) m_Spec.make_row(row, index);
    // A row can be made again while it is selected, and the new one needs its highlight back.
    if (index == selected) ShowHighlight(row);
    return row;
}

void CScrollList::ShowHighlight(TableCell* row) {
    // The row is null if the view has no cell for it at the moment. MakeRow() adds the highlight
    // when it is made.
    if (row && !m_Spec.highlight.empty())
        Make_Sprite(row, {.file = m_Spec.highlight,
                          .x = m_Spec.width / 2,
                          .y = m_Spec.row_height / 2,
                          .tag = kHighlightTag,
                          .origin = Origin::Parent});
}

void CScrollList::Reload(int count) {
    m_Spec.count = count;
    // Selection goes by index: 7 is dropped when only 5 rows remain, while 3 stays selected even
    // if that row now shows something else.
    if (selected >= count) selected = -1;
    m_pView->reload();
    if (m_pEmpty) m_pEmpty->removeFromParent();
    m_pEmpty = nullptr;
    if (count <= 0) ShowEmpty();
    if (on_choice) on_choice();
}

void CScrollList::ShowEmpty() {
    m_pEmpty = Node::create();
    add(m_pEmpty);
    // This is the middle of the place where the first row would be, as y counts upward from the
    // bottom here.
    const float x = m_Spec.width / 2, y = m_Spec.height - m_Spec.row_height / 2;
    const Sprite* bar = Make_Sprite(m_pEmpty, {.file = m_Spec.empty_picture, .x = x, .y = y, .origin = Origin::Parent});
    Make_TextTTF(m_pEmpty, {.text = m_Spec.empty_text,
                            .x = x,
                            .y = y,
                            .z = 1,
                            .size = 28,
                            .width = m_Spec.width - 60,
                            .origin = Origin::Parent});
    if (m_Spec.empty_hint.empty()) return;
    constexpr float kGap = 36;
    Make_TextTTF(m_pEmpty, {.text = m_Spec.empty_hint,
                            .x = x,
                            .y = y - (bar ? bar->size().h / 2 : 0) - kGap,
                            .z = 1,
                            .color = kMist,
                            .width = m_Spec.width - 60,
                            .origin = Origin::Parent});
}

void CScrollList::UpdateRow(int index) { m_pView->updateCell(index); }

void CScrollList::Select(int index) {
    // Must run before `selected` changes, as it needs the old index to find the row that loses its
    // highlight.
    if (TableCell* row = m_pView->cell(selected)) Safe_RemoveChildTag(row, {kHighlightTag});
    selected = index;
    ShowHighlight(m_pView->cell(index));
    if (on_choice) on_choice();
}

// The view's offset at which the first row is at the top: a height of 500 with 10 rows of 80 gives
// -300. With 3 rows it is 260, positive because they do not fill the list.
float CScrollList::Top() const {
    return m_Spec.height - m_Spec.row_height * static_cast<float>(std::max(m_Spec.count, 0));
}
// Distance from the top: 0 at the first row and growing toward the end, so it does not depend on
// the number of rows as the view's offset does.
float CScrollList::scroll() const { return m_pView->offset().y - Top(); }
void CScrollList::SetOffset(float scroll) {
    // With Top() at -300 the scroll is kept within 0 to 300. For a list that is not full, -Top()
    // is negative and the inner max makes the limit 0, since std::clamp needs an upper limit not
    // below the lower one.
    m_pView->setOffset({0, Top() + std::clamp(scroll, 0.0f, std::max(-Top(), 0.0f))});
}
