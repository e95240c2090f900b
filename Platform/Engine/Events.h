#pragma once
// Touches and keys, and the listeners that get them.
//
// One touch at a time. Listeners with a fixed negative priority are asked first, then those bound to nodes from the
// topmost drawn node down, then fixed positive ones. `began` returning true claims the touch; a claiming listener that
// swallows ends the search. Only claiming listeners get moved, ended and cancelled. Hidden nodes, and nodes below them,
// get nothing. The content of a scroll view gets no touches outside the view. When something on that content swallows a
// touch, the clipping nodes around it (the scroll view) are still asked, but no others.
// Keys: only releases matter. Every key listener gets the event, topmost node first; none swallows it.

#include <functional>
#include <vector>

#include "Base.h"

class Node;

class Touch : public Ref {
public:
    Vec2 location() const { return m_now; }  // design units, y upwards: what nodes use
    Vec2 start() const { return m_start; }
    Vec2 previous() const { return m_before; }
    Vec2 delta() const { return m_now - m_before; }

private:
    friend class Events;
    Vec2 m_start, m_before, m_now;
};

class Event {
public:
    Node* target = nullptr;  // the node to which the listener is bound
};

struct EventKeyboard {
    enum class KeyCode { kNone = 0, kBack = 6, kEnter = 35 };  // back: Escape and the system's back key
};

class TouchListener : public Ref {
public:
    static TouchListener* create();
    bool swallow = false;
    bool enabled = true;
    std::function<bool(Touch*, Event*)> began;
    std::function<void(Touch*, Event*)> moved, ended, cancelled;
};

class KeyListener : public Ref {
public:
    static KeyListener* create();
    bool enabled = true;
    std::function<void(EventKeyboard::KeyCode, Event*)> released;
};

class Events {
public:
    static Events& get();

    void add(TouchListener*, Node* node);    // removed with the node
    void add(TouchListener*, int priority);  // not 0
    void add(KeyListener*, Node* node);
    void remove(Ref* listener);
    void removeFor(Node* node);  // the node's own, not its children's
    void removeAll();
    void takeOver(TouchListener*);  // only this listener keeps the touch; the others get `cancelled`

    // Ignores the second half of a double click. Call it when the first click has covered or removed what was clicked.
    // A button that disappears by its own click is noticed without this call.
    void endDoubleClick();

    // What the director and the script driver feed in; locations in design units, y upwards.
    void touchDown(Vec2, bool repeated = false);  // repeated: part of a double click, by the window system
    void touchMove(Vec2);
    void touchUp(Vec2);
    void cancelTouch();  // the scene changes, or a message box opens
    void key(EventKeyboard::KeyCode);

private:
    struct State;
    Events();
    State* m;
};
