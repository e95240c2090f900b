/*
 * Changes a node bit by bit as time is fed to step(). After start(), each step() gets the seconds
 * that have passed and returns those it did not need, which lets a Chain begin its next action in
 * the same frame. Interval and Instant act on the node, while Chain and Together pass time to the
 * actions they hold. The functions at the end build these four classes.
 */
#include "Action.h"

#include <algorithm>
#include <cmath>

#include "Sprite.h"

// A fall, then three hops, each half as long as the one before
static float Bounce(float t) {
    // Each arc is a parabola around top that reaches 1 at top - half and top + half. The fall is
    // the right half of the first arc, from 0 at t = 0 to 1 at t = 0.364.
    constexpr float kFall = 1 / 2.75f;
    float half = kFall, top = 0;
    for (int hop = 0; hop < 3 && t > top + half; ++hop) {
        top += 1.5f * half;
        half /= 2;
    }
    // At t = 0.5 the first hop applies: top is 0.545, half is 0.182, and the result is 0.77.
    return 1 + ((t - top) * (t - top) - half * half) / (kFall * kFall);
}

// BackIn goes down to about -0.1 and BackOut up to 1.1, so a Way used with them must take shares
// outside 0 to 1. BounceIn is BounceOut run backwards and upside down.
static float Eased(Ease ease, float t) {
    constexpr float kOvershoot = 1.7f;  // goes too far by a tenth of the way
    constexpr float kQuarter = 1.57079633f;
    switch (ease) {
        case Ease::Linear: return t;
        case Ease::BackIn: return t * t * ((kOvershoot + 1) * t - kOvershoot);
        case Ease::BackOut: return t -= 1, t * t * ((kOvershoot + 1) * t + kOvershoot) + 1;
        case Ease::BounceIn: return 1 - Bounce(1 - t);
        case Ease::BounceOut: return Bounce(t);
        case Ease::SineIn: return 1 - std::cos(t * kQuarter);
        case Ease::SineOut: return std::sin(t * kQuarter);
    }
    return t;
}

namespace {

// An action that takes time. `begin` reads the node's values at the start, and returns a function that sets them to a
// share (0 to 1) of the way.
class Interval : public Action {
public:
    using Way = std::function<void(Node*, float)>;
    Interval(float seconds, Ease ease, std::function<Way(Node*)> begin)
        : m_seconds(seconds), m_ease(ease), m_begin(std::move(begin)) {}

    void start(Node* node) override {
        Action::start(node);
        m_passed = 0;
        // The values are read at each start, not when the action is made, so in a Chain it goes on
        // from where the step before left the node.
        m_way = m_begin(node);
    }
    float step(float seconds) override {
        constexpr float kRounding = 1e-4f;
        m_passed += seconds;
        // The sum of many frames can fall just short of the length. A length of 0 is done at the
        // first step, so the division below is not reached with it.
        m_done = m_passed + kRounding >= m_seconds;
        if (m_way) m_way(m_node, m_done ? 1 : Eased(m_ease, m_passed / m_seconds));
        return m_done ? std::max(0.f, m_passed - m_seconds) : 0;
    }

private:
    float m_seconds, m_passed = 0;
    Ease m_ease;
    std::function<Way(Node*)> m_begin;
    Way m_way;
};

class Instant : public Action {
public:
    explicit Instant(std::function<void(Node*)> call) : m_call(std::move(call)) {}
    float step(float seconds) override {
        m_done = true;
        if (m_call) m_call(m_node);
        return seconds;
    }

private:
    std::function<void(Node*)> m_call;
};

// Runs steps one after the other, `times` times; a negative number means forever.
class Chain : public Action {
public:
    Chain(const std::vector<Action*>& steps, int times) : m_times(times) {
        for (Action* step : steps)
            if (step) m_steps.emplace_back(step);
    }
    void start(Node* node) override {
        Action::start(node);
        m_round = 0;
        m_at = 0;
        m_done = m_steps.empty() || m_times == 0;
        if (!m_done) m_steps[0]->start(node);
    }
    void stop() override {
        Action::stop();
        // Passed on so that a nested Chain or Together, in the middle of its own step, finds its
        // m_node gone and quits too.
        for (const Keep<Action>& step : m_steps) step->stop();
    }
    float step(float seconds) override {
        float rest = seconds, rest_of_round = seconds;
        while (!m_done) {
            const Keep<Action> current = m_steps[m_at];
            // A Delay(1) with 0.95 s passed that gets 0.1 returns 0.05, and the next action starts
            // with these 0.05 in the same frame.
            rest = current->step(rest);
            if (!m_node || !current->done()) return 0;  // this action was stopped by the step, or the step goes on
            if (++m_at == m_steps.size()) {
                m_at = 0;
                if (m_times >= 0 && ++m_round == m_times) {
                    m_done = true;
                    break;
                }
                // Without this, Forever around a Call would stay in the loop, as rest does not
                // shrink. Counted repeats end by m_round.
                if (m_times < 0 && rest == rest_of_round) {  // a round that takes no time runs once a frame
                    m_steps[0]->start(m_node);
                    return 0;
                }
                rest_of_round = rest;
            }
            m_steps[m_at]->start(m_node);
        }
        return rest;
    }

private:
    std::vector<Keep<Action>> m_steps;
    size_t m_at = 0;
    int m_times, m_round = 0;
};

class Together : public Action {
public:
    explicit Together(const std::vector<Action*>& actions) {
        for (Action* action : actions)
            if (action) m_actions.emplace_back(action);
    }
    void start(Node* node) override {
        Action::start(node);
        for (const Keep<Action>& action : m_actions) action->start(node);
    }
    void stop() override {
        Action::stop();
        for (const Keep<Action>& action : m_actions) action->stop();
    }
    float step(float seconds) override {
        float rest = seconds;
        bool done = true;
        for (const Keep<Action>& action : m_actions) {
            if (action->done()) continue;
            // The action that ends last has the least time left over, and the group returns that:
            // with 0.45 s passed of a 0.5 s action, a step of 0.1 gives 0.05.
            rest = std::min(rest, action->step(seconds));
            // Leaving here keeps m_done as stop() set it; the assignment after the loop could
            // clear it.
            if (!m_node) return 0;
            done = done && action->done();
        }
        m_done = done;
        return m_done ? rest : 0;
    }

private:
    std::vector<Keep<Action>> m_actions;
};

template <class T, class... Args>
Action* Make(Args&&... args) {
    Action* action = new T(std::forward<Args>(args)...);
    action->autorelease();
    return action;
}

Action* Over(float seconds, Ease ease, std::function<Interval::Way(Node*)> begin) {
    return Make<Interval>(seconds, ease, std::move(begin));
}

}  // namespace

Action* MoveTo(float seconds, float x, float y, Ease ease) {
    return Over(seconds, ease, [=](Node* node) -> Interval::Way {
        return [from = node->pos(), to = Vec2{x, y}](Node* n, float t) { n->setPos(from + (to - from) * t); };
    });
}

// Each start adds the way again, so a repeated MoveBy goes further each round. Two moves run
// together do not add up: each sets a position counted from its own start.
Action* MoveBy(float seconds, float dx, float dy, Ease ease) {
    return Over(seconds, ease, [=](Node* node) -> Interval::Way {
        return [from = node->pos(), way = Vec2{dx, dy}](Node* n, float t) { n->setPos(from + way * t); };
    });
}

Action* ScaleTo(float seconds, float scale, Ease ease) { return ScaleTo(seconds, scale, scale, ease); }

Action* ScaleTo(float seconds, float scale_x, float scale_y, Ease ease) {
    return Over(seconds, ease, [=](Node* node) -> Interval::Way {
        return [from = Vec2{node->scale(), node->scaleY()}, to = Vec2{scale_x, scale_y}](Node* n, float t) {
            const Vec2 now = t == 1 ? to : from + (to - from) * t;
            n->setScaleX(now.x), n->setScaleY(now.y);
        };
    });
}

Action* ScaleBy(float seconds, float factor, Ease ease) {
    return Over(seconds, ease, [=](Node* node) -> Interval::Way {
        return [from = Vec2{node->scale(), node->scaleY()}, factor](Node* n, float t) {
            const Vec2 now = from * (1 + (factor - 1) * t);
            n->setScaleX(now.x), n->setScaleY(now.y);
        };
    });
}

Action* FadeIn(float seconds) { return FadeTo(seconds, 255); }
Action* FadeOut(float seconds) { return FadeTo(seconds, 0); }

Action* FadeTo(float seconds, int opacity) {
    return Over(seconds, Ease::Linear, [=](Node* node) -> Interval::Way {
        return [from = node->opacity(), opacity](Node* n, float t) {
            n->setOpacity(from + static_cast<int>(std::lround((opacity - from) * t)));
        };
    });
}

Action* RotateBy(float seconds, float degrees, Ease ease) {
    return Over(seconds, ease, [=](Node* node) -> Interval::Way {
        return [from = node->rotation(), degrees](Node* n, float t) {
            // Keeps the angle within one turn, so that endless turning does not lose precision:
            // 350 + 20 becomes 10.
            n->setRotation(std::fmod(from + degrees * t, 360.f));
        };
    });
}

Action* Blink(float seconds, int times) {
    return Over(seconds, Ease::Linear, [=](Node* node) -> Interval::Way {
        return [before = node->visible(), times](Node* n, float t) {
            // Each blink is hidden first and shown after: with 2 times, hidden up to t = 0.25,
            // shown up to 0.5, then the same again.
            n->setVisible(t == 1 ? before : std::fmod(t * static_cast<float>(times), 1.f) >= 0.5f);
        };
    });
}

Action* Delay(float seconds) {
    return Over(seconds, Ease::Linear, [](Node*) { return Interval::Way(); });
}

Action* Call(std::function<void()> call) {
    // This lambda is itself not empty, so Instant's own test would not notice an empty call.
    return CallNode([call = std::move(call)](Node*) {
        if (call) call();
    });
}

Action* CallNode(std::function<void(Node*)> call) { return Make<Instant>(std::move(call)); }
Action* Show() {
    return CallNode([](Node* node) { node->setVisible(true); });
}
Action* Hide() {
    return CallNode([](Node* node) { node->setVisible(false); });
}
Action* RemoveSelf() {
    return CallNode([](Node* node) { node->removeFromParent(); });
}

Action* Sequence(const std::vector<Action*>& steps) { return Make<Chain>(steps, 1); }
Action* Spawn(const std::vector<Action*>& together) { return Make<Together>(together); }
// A negative count would mean forever to Chain, so it becomes 0, which ends at once.
Action* Repeat(Action* action, int times) { return Make<Chain>(std::vector<Action*>{action}, std::max(0, times)); }
Action* Forever(Action* action) { return Make<Chain>(std::vector<Action*>{action}, -1); }

Action* Frames(const std::vector<std::string>& files, float seconds_each, bool restore_first) {
    return Over(seconds_each * static_cast<float>(files.size()), Ease::Linear, [=](Node* node) -> Interval::Way {
        Sprite* sprite = dynamic_cast<Sprite*>(node);
        if (!sprite || files.empty()) return {};
        std::vector<Keep<Texture>> pictures;
        for (const std::string& file : files) pictures.emplace_back(TextureCache::get().load(file));
        return [=, first = Keep<Texture>(sprite->texture())](Node* n, float t) {
            // The small addend keeps a t that is a hair short from showing the picture before.
            // With 4 files, t = 0.5 gives 2.001, so index 2; t = 1 would give 4 and is cut to 3.
            const size_t at =
                std::min(files.size() - 1, static_cast<size_t>(t * static_cast<float>(files.size()) + 1e-3f));
            Texture* picture = t == 1 && restore_first ? first.get() : pictures[at].get();
            if (picture) static_cast<Sprite*>(n)->setTexture(picture);
        };
    });
}
