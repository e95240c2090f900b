#pragma once
#include <vector>

#include "ScrollView.h"

// One row. The table sets its size and position.
class TableCell : public Node {
public:
    static TableCell* create();
    int index = -1;
    const char* className() const override { return "TableCell"; }
};

struct TableSource {
    std::function<int()> count;
    std::function<Size(int index)> cellSize;
    std::function<TableCell*(int index)> cellAt;
};

// Rows from the top, which exist only while they can be seen. A touch highlights its row at once, and calls `touched`
// if the finger is lifted there without having scrolled. Buttons in a row take their own touches.
class TableView : public ScrollView {
public:
    static TableView* create(TableSource source, Size view);
    void reload();  // counts and makes all rows anew; keeps the scroll position if it can
    void updateCell(int index);
    TableCell* cell(int index) const;  // null when not seen
    std::function<void(TableCell*)> touched, highlight, unhighlight;
    const char* className() const override { return "TableView"; }

    void onEnter() override;
    void onExit() override;

protected:
    TableView();
    void moved() override;

private:
    void fill();
    void show(int index);
    void retire(TableCell* cell);
    void letGo(bool touch);
    TableSource m_source;
    std::vector<float> m_tops;  // of each row, from the content's top down, and the content's height
    int m_pressed = -1;         // the row under the finger
    Keep<TouchListener> m_row_listener;
};
