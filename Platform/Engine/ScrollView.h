#pragma once
#include <optional>
#include <vector>

#include "Action.h"
#include "Events.h"
#include "Node.h"

// Shows a part of a taller node. It clips drawing and touches, can be dragged with inertia, springs back at its ends,
// and scrolls with the mouse wheel. It swallows touches that begin inside it, after the listeners on its content have
// seen them; when the finger starts to drag, a press on the content is cancelled.
class ScrollView : public Node {
public:
    static ScrollView* create(Size view, Node* container);  // the container's size is the content's
    Node* container() const { return m_container; }

    // Position of the container's origin in the view: (0, view - content) shows the top.
    Vec2 offset() const;
    void setOffset(Vec2 offset, bool animated = false);
    Vec2 minOffset() const;
    void toTop();
    std::function<void()> onScroll;  // the offset has changed

    bool clips() const override { return true; }
    void wheel(float notches);
    // The director calls it for the mouse wheel: scrolls the topmost view there, unless a layer covers it.
    static void turnWheel(Vec2 at, float notches);
    void onEnter() override;
    void onExit() override;
    const char* className() const override { return "ScrollView"; }

protected:
    ScrollView();
    void setUp(Size view, Node* container);
    virtual void moved();  // the offset has changed
    Node* m_container = nullptr;

private:
    bool step(float seconds);  // false when it rests
    void place(float y);
    void follow(float seconds);
    void settle();  // lets it glide until it rests
    float clamped(float y) const;
    bool m_dragging = false, m_down = false;
    float m_speed = 0;            // units a second
    std::optional<float> m_goal;  // the offset to which it glides
    float m_way = 0;              // units that the finger has moved since the last frame
    float m_still = 0;            // seconds since the finger moved
    Keep<Action> m_glide;
    Keep<TouchListener> m_listener;
};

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
