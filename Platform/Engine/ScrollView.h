#pragma once
#include <optional>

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
