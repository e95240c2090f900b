#pragma once
// Changes of a node over time: `node->run(Sequence({Delay(1), FadeOut(0.3f), RemoveSelf()}))`.
// A sequence starts the next step in the same frame with the time left over; a step of no length ends at once. An
// action belongs to one node; it may remove its own node.

#include <functional>
#include <string>
#include <vector>

#include "Base.h"

class Node;

enum class Ease { Linear, BackIn, BackOut, BounceIn, BounceOut, SineIn, SineOut };

class Action : public Ref {
public:
    virtual void start(Node* node) {
        m_node = node;
        m_done = false;
    }
    // Ends the action from outside: it does nothing any more.
    virtual void stop() {
        m_node = nullptr;
        m_done = true;
    }
    virtual float step(float seconds) = 0;  // returns the seconds it did not need; done() tells whether it has ended
    bool done() const { return m_done; }
    Action* named(int tag) {
        m_tag = tag;
        return this;
    }
    int tag() const { return m_tag; }

protected:
    Node* m_node = nullptr;
    bool m_done = false;
    int m_tag = -1;
};

Action* MoveTo(float seconds, float x, float y, Ease = Ease::Linear);
Action* MoveBy(float seconds, float dx, float dy, Ease = Ease::Linear);
Action* ScaleTo(float seconds, float scale, Ease = Ease::Linear);
Action* ScaleTo(float seconds, float scale_x, float scale_y, Ease = Ease::Linear);
Action* ScaleBy(float seconds, float factor, Ease = Ease::Linear);
Action* FadeIn(float seconds);
Action* FadeOut(float seconds);
Action* FadeTo(float seconds, int opacity);
Action* RotateBy(float seconds, float degrees, Ease = Ease::Linear);
Action* Blink(float seconds, int times);  // ends as visible as it began
Action* Delay(float seconds);
Action* Call(std::function<void()> call);
Action* CallNode(std::function<void(Node*)> call);
Action* Show();
Action* Hide();
Action* RemoveSelf();
Action* Sequence(const std::vector<Action*>& steps);
Action* Spawn(const std::vector<Action*>& together);
Action* Repeat(Action* action, int times);
Action* Forever(Action* action);
Action* Frames(const std::vector<std::string>& files, float seconds_each, bool restore_first = false);  // of a sprite
