/*
 * Shows a long list while keeping nodes only for the rows in view. reload() sums the row heights
 * into m_tops, and fill() compares these with the scrolled window, drops rows that left it and
 * asks the source for those that came in. Each scroll step reaches fill() through moved(). A press
 * is remembered by row index, since its node may vanish meanwhile.
 */
#include "TableView.h"

#include <cmath>

TableCell* TableCell::create() {
    auto* cell = new TableCell;
    cell->autorelease();
    return cell;
}

TableView::TableView() {
    m_row_listener = TouchListener::create();
    m_row_listener->began = [this](Touch* touch, Event*) {
        TableCell* hit = nullptr;
        for (Node* child : m_container->children())
            if (auto* row = dynamic_cast<TableCell*>(child); row && row->hit(touch->location())) hit = row;
        if (!hit) return false;
        m_pressed = hit->index;
        if (const auto call = highlight) call(hit);
        return true;
    };
    m_row_listener->ended = [this](Touch* touch, Event*) {
        const TableCell* row = cell(m_pressed);
        // Counts as a touch only if the row still exists and the finger is lifted on it.
        letGo(row && row->hit(touch->location()));
    };
    m_row_listener->cancelled = [this](Touch*, Event*) { letGo(false); };
}

TableView* TableView::create(TableSource source, Size view) {
    auto* table = new TableView;
    table->autorelease();
    table->m_source = std::move(source);
    table->setUp(view, Node::create());
    table->reload();
    return table;
}

void TableView::onEnter() {
    ScrollView::onEnter();
    // Added for the container, since listeners on the content see a touch before the scroll view
    // swallows it.
    Events::get().add(m_row_listener, m_container);
}

void TableView::onExit() {
    Events::get().remove(m_row_listener);
    m_pressed = -1;
    ScrollView::onExit();
}

void TableView::letGo(bool touch) {
    // The index is cleared and the row held first, since a callback may reload the table.
    const Keep<TableCell> row = cell(std::exchange(m_pressed, -1));
    if (!row) return;
    if (const auto call = unhighlight) call(row);
    if (const auto call = touched; call && touch) call(row);
}

void TableView::reload() {
    // Distance from the top, taken before the heights change.
    const float scrolled = offset().y - minOffset().y;
    const int count = m_source.count();
    Size content{m_size.w, 0};
    // Heights 40 and 60 give 0, 40, 100.
    m_tops.assign(1, 0);
    for (int i = 0; i < count; ++i) {
        content.h += m_source.cellSize(i).h;
        m_tops.push_back(content.h);
    }
    m_pressed = -1;
    // Loops over a copy, since retire() changes the list of children.
    for (Node* child : std::vector<Node*>(m_container->children()))
        if (auto* row = dynamic_cast<TableCell*>(child)) retire(row);
    m_container->setSize(content);
    const float top = minOffset().y;
    // Short content sits at the top. Otherwise the distance is kept within the ends: view 300,
    // content 1000 and distance 200 give -700 + 200 = -500.
    m_container->setPos(0, top > 0 ? top : std::clamp(top + scrolled, top, 0.0f));
    fill();
}

void TableView::updateCell(int index) {
    TableCell* old = cell(index);
    if (!old) return;
    retire(old);
    show(index);
}

TableCell* TableView::cell(int index) const {
    if (index < 0) return nullptr;
    for (Node* child : m_container->children())
        if (auto* row = dynamic_cast<TableCell*>(child); row && row->index == index) return row;
    return nullptr;
}

void TableView::moved() {
    // Rows are filled in before onScroll runs, so its handler finds the current ones.
    fill();
    ScrollView::moved();
}

void TableView::fill() {
    const float top = offset().y - minOffset().y, bottom = top + m_size.h;
    const auto seen = [&](int row) { return m_tops[row + 1] > top && m_tops[row] < bottom; };
    for (Node* child : std::vector<Node*>(m_container->children()))
        if (auto* row = dynamic_cast<TableCell*>(child); row && !seen(row->index)) retire(row);
    // Finds the first row whose lower edge is below the window's top: with tops 0, 40, 100 and top
    // 50 it is row 1.
    const auto first = std::upper_bound(m_tops.begin() + 1, m_tops.end(), top) - m_tops.begin() - 1;
    for (int row = static_cast<int>(first); row + 1 < static_cast<int>(m_tops.size()) && seen(row); ++row)
        if (!cell(row)) show(row);
}

void TableView::show(int index) {
    TableCell* row = m_source.cellAt(index);
    if (!row) return;
    row->index = index;
    row->setAnchor(0, 0);
    row->setSize({m_size.w, m_tops[index + 1] - m_tops[index]});
    // Positions count upwards but m_tops downwards: in content 100 high, a first row of 40 lies at
    // y = 60.
    row->setPos(0, m_container->size().h - m_tops[index + 1]);
    m_container->add(row);
}

void TableView::retire(TableCell* row) {
    row->index = -1;
    row->removeFromParent();
}
