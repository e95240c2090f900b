#include "ScrollView.h"

#include <cmath>

#include "Action.h"
#include "Director.h"
#include "Layer.h"

constexpr float kDragStart = 8;  // units: a finger that moves less still presses
constexpr float kNotch = 90;     // units for one notch of the wheel
constexpr float kSlowest = 20;   // units a second at which a glide ends
constexpr float kRest = 0.08f;   // seconds: after a longer rest of the finger, nothing glides on
constexpr float kFrame = 1 / 30.f;

// Runs only until the view has come to rest, so that a resting view costs nothing.
class Glide : public Action {
public:
    explicit Glide(std::function<bool(float)> step) : m_step(std::move(step)) { autorelease(); }
    float step(float seconds) override {
        m_done = !m_step(seconds);
        return 0;
    }

private:
    std::function<bool(float)> m_step;
};

ScrollView::ScrollView() {
    m_listener = TouchListener::create();
    m_listener->swallow = true;
    m_listener->began = [this](Touch* touch, Event*) {
        if (!hit(touch->location())) return false;
        m_down = true;
        m_dragging = false;
        m_goal.reset();
        m_speed = m_way = m_still = 0;
        settle();
        return true;
    };
    m_listener->moved = [this](Touch* touch, Event*) {
        const Vec2 way = touch->location() - touch->start();
        if (!m_dragging && std::abs(way.y) > kDragStart) {
            m_dragging = true;
            Events::get().takeOver(m_listener);
        }
        if (!m_dragging) return;
        float step = toLocal(touch->location()).y - toLocal(touch->previous()).y;
        m_way += step;
        if (clamped(offset().y) != offset().y) step /= 2;  // beyond its end it moves half as far as the finger
        place(offset().y + step);
    };
    m_listener->ended = m_listener->cancelled = [this](Touch*, Event*) {
        if (m_way != 0) follow(kFrame);
        if (m_still > kRest) m_speed = 0;
        m_down = m_dragging = false;
        settle();
    };
}

ScrollView* ScrollView::create(Size view, Node* container) {
    auto* scroll = new ScrollView;
    scroll->autorelease();
    scroll->setUp(view, container);
    return scroll;
}

void ScrollView::setUp(Size view, Node* container) {
    setSize(view);
    m_container = container;
    container->setAnchor(0, 0);
    add(container);
}

void ScrollView::onEnter() {
    Node::onEnter();
    Events::get().add(m_listener, this);
}

void ScrollView::onExit() {
    Events::get().remove(m_listener);
    m_down = m_dragging = false;
    Node::onExit();
}

Vec2 ScrollView::offset() const { return m_container->pos(); }

Vec2 ScrollView::minOffset() const {
    const Size content = m_container->size();
    return {m_size.w - content.w, m_size.h - content.h};
}

void ScrollView::toTop() { setOffset({offset().x, minOffset().y}); }

void ScrollView::setOffset(Vec2 offset, bool animated) {
    m_speed = 0;
    m_goal.reset();
    if (animated) {
        m_goal = clamped(offset.y);
        settle();
    } else if (offset != this->offset()) {
        m_container->setPos(offset);
        moved();
    }
}

void ScrollView::wheel(float notches) {
    if (m_down) return;
    m_speed = 0;
    m_goal = clamped(m_goal.value_or(offset().y) - notches * kNotch);
    settle();
}

// The topmost scroll view at a point, or null if a layer above it takes the touches there
static ScrollView* ViewAt(Node* node, Vec2 at, bool& covered) {
    if (!node->visible() || (node->clips() && !node->hit(at))) return nullptr;
    if (auto* view = dynamic_cast<ScrollView*>(node)) return view;
    const auto& children = node->children();
    for (auto child = children.rbegin(); child != children.rend() && !covered; ++child)
        if (ScrollView* view = ViewAt(*child, at, covered)) return view;
    const auto* layer = dynamic_cast<const Layer*>(node);
    covered = covered || (layer && layer->touchEnabled() && layer->hit(at));
    return nullptr;
}

void ScrollView::turnWheel(Vec2 at, float notches) {
    bool covered = false;
    Node* root = Director::get().inputRoot();
    if (ScrollView* view = root ? ViewAt(root, at, covered) : nullptr) view->wheel(notches);
}

void ScrollView::moved() {
    if (const auto call = onScroll) call();
}

// Content smaller than the view rests at its top.
float ScrollView::clamped(float y) const {
    const float least = minOffset().y;
    return std::clamp(y, least, std::max(least, 0.0f));
}

void ScrollView::place(float y) {
    if (y == offset().y) return;
    m_container->setPos(offset().x, y);
    moved();
}

void ScrollView::settle() {
    if (m_glide) stopAction(m_glide);
    m_glide = run(new Glide([this](float seconds) { return step(seconds); }));
}

// Updates the finger's speed from its way since the last frame, since events may come late, or many at once.
void ScrollView::follow(float seconds) {
    m_speed += (m_way / seconds - m_speed) * (1 - std::exp(-seconds / 0.05f));
    m_still = m_way == 0 ? m_still + seconds : 0;
    m_way = 0;
}

bool ScrollView::step(float seconds) {
    if (m_down) {
        follow(seconds);
        return true;
    }
    if (!m_goal && clamped(offset().y) != offset().y) m_goal = clamped(offset().y);
    if (m_goal) {
        const float left = *m_goal - offset().y;
        if (std::abs(left) < 0.5f) {
            place(*std::exchange(m_goal, std::nullopt));
            return false;
        }
        place(offset().y + left * (1 - std::exp(-12 * seconds)));
        return true;
    }
    if (std::abs(m_speed) < kSlowest) return false;
    place(offset().y + m_speed * seconds);
    m_speed *= std::exp(-3 * seconds);
    return true;
}
