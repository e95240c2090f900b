/*
 * Keeps the tree of nodes, their places and their work over time. A parent holds a reference to
 * each child, while a child points back without one. onEnter() and onExit() pass the running state
 * down the tree, and running nodes with work stand in Ticking(), which stepAll() goes through for
 * actions, then updates, then timers. Callbacks may change the tree or the lists at any point, so
 * the loops that call them go over copies that hold references and check again before each call.
 */
#include "Node.h"

#include <algorithm>
#include <cmath>
#include <cstdio>

#include "Action.h"
#include "Director.h"
#include "Events.h"

// Functions are held by shared pointers, so that a function may replace or stop itself while it runs.
struct Node::Timers {
    struct Timer {
        float interval;
        bool once;
        double elapsed;
        std::shared_ptr<std::function<void(float)>> call;
    };
    std::vector<Keep<Action>> actions;
    std::shared_ptr<std::function<void(float)>> update;
    unsigned update_order = 0;
    std::vector<std::shared_ptr<Timer>> timers;
    bool listed = false;  // in Ticking()

    bool idle() const { return actions.empty() && !update && timers.empty(); }
};

// Nodes of the running scene that have actions or timers.
static std::vector<Node*>& Ticking() {
    // Never destroyed, so a node that dies while the program ends can still take itself off. The
    // pointers hold no references; ~Node() must remove its own.
    static auto* nodes = new std::vector<Node*>;
    return *nodes;
}

void Node::tick(bool on) {
    if (!m_timers || m_timers->listed == on) return;
    m_timers->listed = on;
    if (on)
        Ticking().push_back(this);
    else
        std::erase(Ticking(), this);
}

Node* Node::create() {
    Node* node = new Node;
    node->autorelease();
    return node;
}

Node::Node() = default;

Node::~Node() {
    if (m_timers) {
        for (const Keep<Action>& action : m_timers->actions) action->stop();
        tick(false);
    }
    Events::get().removeFor(this);
    // A child may outlive its parent if something else holds it, so its way back is cut first.
    for (Node* child : m_children) {
        child->m_parent = nullptr;
        child->release();
    }
}

void Node::add(Node* child, int z, int tag) {
    if (!child) return;
    // Starts at this node, so adding a node to itself is refused too. A ring would make every walk
    // up the parents endless.
    for (Node* above = this; above; above = above->m_parent)
        if (above == child) {
            std::fprintf(stderr, "engine: a %s cannot be added below itself\n", child->className());
            return;
        }
    if (child->m_parent) {
        std::fprintf(stderr, "engine: a %s (tag %d) that has a parent was added again\n", child->className(),
                     child->m_tag);
        return;
    }
    static unsigned order = 0;
    child->retain();
    child->m_parent = this;
    child->m_z = z;
    if (tag != kNoTag) child->m_tag = tag;
    // Asked before the child is in the list, so that child() can find only the sibling.
    if (onTwin && child->m_tag > 0)
        if (const Node* sibling = this->child(child->m_tag)) onTwin(*this, *child, *sibling);
    child->m_order = ++order;
    // Comparing with the last child is enough while the list is sorted: after z 0, 0, 5 a new 5
    // keeps the order, but a 3 makes children() sort at its next call.
    if (!m_children.empty() && m_children.back()->m_z > z) m_sorted = false;
    m_children.push_back(child);
    if (m_running) child->onEnter();
    changed();
}

void Node::removeFromParent(bool clean) {
    Node* parent = m_parent;
    if (!parent) return;
    // Asked while the node still runs and has its parents; after onExit() changed() would do
    // nothing.
    changed();
    if (m_running) onExit();
    if (clean) this->clean();
    if (m_parent != parent) return;  // it moved elsewhere in its own onExit
    m_parent = nullptr;
    std::erase(parent->m_children, this);
    autorelease();  // it may be running one of its own functions
}

void Node::removeChild(int tag, bool clean) {
    if (Node* found = child(tag)) found->removeFromParent(clean);
}

void Node::removeAll(bool clean) {
    // Removing changes m_children, and one child's onExit() may remove or move another, hence the
    // copy and the check of the parent.
    const std::vector<Keep<Node>> children(m_children.begin(), m_children.end());
    for (const Keep<Node>& child : children)
        if (child->m_parent == this) child->removeFromParent(clean);
}

Node* Node::child(int tag) const {
    for (Node* child : children())
        if (child->m_tag == tag) return child;
    return nullptr;
}

const std::vector<Node*>& Node::children() const {
    // Sorting waits until the order is needed. The result is the live list, so adding or removing
    // children while going through it is not allowed.
    if (!m_sorted) sortChildren();
    return m_children;
}

void Node::sortChildren() const {
    // Among siblings m_order differs, so equal z keeps the order of adding although std::sort is
    // not stable.
    std::sort(m_children.begin(), m_children.end(), [](const Node* a, const Node* b) {
        return a->m_z != b->m_z ? a->m_z < b->m_z : a->m_order < b->m_order;
    });
    m_sorted = true;
}

void Node::setPos(float x, float y) { set(m_pos, Vec2{x, y}); }
void Node::setScale(float scale) { setScaleX(scale), setScaleY(scale); }
void Node::setScaleX(float scale) { set(m_scale_x, scale); }
void Node::setScaleY(float scale) { set(m_scale_y, scale); }
void Node::setRotation(float degrees) { set(m_rotation, degrees); }
void Node::setFlipX(bool flip) { set(m_flip_x, flip); }
void Node::setAnchor(float x, float y) { set(m_anchor, Vec2{x, y}); }
void Node::setSize(Size size) { set(m_size, size); }
void Node::setOpacity(int opacity) { set(m_opacity, std::clamp(opacity, 0, 255)); }
void Node::setPassOpacity(bool pass) { set(m_pass_opacity, pass); }
void Node::setColor(Rgb color) { set(m_color, color); }
void Node::setEffect(int effect) { set(m_effect, effect); }

void Node::setVisible(bool visible) {
    if (m_visible == visible) return;
    changed();  // draws the window again if the node was shown until now
    m_visible = visible;
    changed();  // draws the window again if the node is shown from now on
}

bool Node::isShown() const {
    for (const Node* node = this; node; node = node->m_parent)
        if (!node->m_visible) return false;
    return true;
}

void Node::changed() {
    if (m_running && isShown()) Director::get().redraw();
}

Node::Transform Node::transform() const {
    const float angle = m_rotation * 3.14159265f / 180;
    const float cos = m_rotation == 0 ? 1 : std::cos(angle), sin = m_rotation == 0 ? 0 : std::sin(angle);
    const Vec2 pivot{m_anchor.x * m_size.w, m_anchor.y * m_size.h};
    // Without m_anchor_moves the position is that of the origin, yet scaling and turning still go
    // about the anchor.
    const Vec2 place = m_anchor_moves ? m_pos : m_pos + pivot;
    Transform t{m_scale_x * cos, -m_scale_x * sin, m_scale_y * sin, m_scale_y * cos, 0, 0};
    // Moves the result so that the pivot lands on `place`. Size 100 by 40, anchor 0.5, position
    // (200, 100) and scale 2 give pivot (50, 20) and offset (100, 60); the pivot then lands on
    // (200, 100).
    t.x = place.x - t.a * pivot.x - t.c * pivot.y;
    t.y = place.y - t.b * pivot.x - t.d * pivot.y;
    return t;
}

Rect Node::box() const { return BoxAround({0, 0, m_size.w, m_size.h}, transform()); }

Vec2 Node::toWorld(Vec2 local) const {
    for (const Node* node = this; node; node = node->m_parent) local = node->transform()(local);
    return local;
}

Vec2 Node::toLocal(Vec2 world) const {
    // The outermost parent is undone first, the reverse of toWorld().
    if (m_parent) world = m_parent->toLocal(world);
    const Transform t = transform();
    const float area = t.a * t.d - t.b * t.c;
    if (area == 0) return {NAN, NAN};  // scaled to nothing: no point lies in it
    const Vec2 p = world - Vec2{t.x, t.y};
    return {(t.d * p.x - t.c * p.y) / area, (t.a * p.y - t.b * p.x) / area};
}

bool Node::hit(Vec2 world) const { return Rect{0, 0, m_size.w, m_size.h}.has(toLocal(world)); }

Node::Timers& Node::timers() {
    if (!m_timers) m_timers = std::make_unique<Timers>();
    // A node that gets work while running is listed here; one that is not running yet is listed by
    // onEnter().
    if (m_running) tick(true);
    return *m_timers;
}

Action* Node::run(Action* action) {
    if (!action) return nullptr;
    timers().actions.push_back(action);
    action->start(this);
    return action;
}

void Node::stopActions() {
    if (!m_timers) return;
    // Taken out of the member first, so stop() may change the node's actions without disturbing
    // this loop.
    const auto actions = std::move(m_timers->actions);
    m_timers->actions.clear();
    for (const Keep<Action>& action : actions) action->stop();
}

void Node::stopAction(Action* action) {
    // The list may hold the last reference, and the action must outlive its removal for stop().
    const Keep<Action> kept(action);
    if (m_timers && std::erase_if(m_timers->actions, [&](const Keep<Action>& a) { return a.get() == action; }))
        action->stop();
}

void Node::everyFrame(std::function<void(float)> step) {
    static unsigned order = 0;
    Timers& mine = timers();
    // A replacement keeps the old function's place in the order of updates; after unscheduleAll()
    // a new one goes to the end.
    if (!mine.update) mine.update_order = ++order;
    mine.update = std::make_shared<std::function<void(float)>>(std::move(step));
}

void Node::every(float seconds, std::function<void(float)> step) {
    timers().timers.push_back(std::make_shared<Timers::Timer>(
        Timers::Timer{seconds, false, 0, std::make_shared<std::function<void(float)>>(std::move(step))}));
}

void Node::once(float seconds, std::function<void()> step) {
    auto call = std::make_shared<std::function<void(float)>>([step = std::move(step)](float) { step(); });
    timers().timers.push_back(std::make_shared<Timers::Timer>(Timers::Timer{seconds, true, 0, std::move(call)}));
}

void Node::unscheduleAll() {
    if (!m_timers) return;
    // The node stays in Ticking() until stepAll() finds it idle.
    m_timers->update.reset();
    m_timers->timers.clear();
}

void Node::clean() {
    stopActions();
    unscheduleAll();
    Events::get().removeFor(this);
    const std::vector<Keep<Node>> children(m_children.begin(), m_children.end());
    for (const Keep<Node>& child : children) child->clean();
}

void Node::onEnter() {
    if (m_running) return;
    m_running = true;
    if (m_timers && !m_timers->idle()) tick(true);
    const std::vector<Keep<Node>> children(m_children.begin(), m_children.end());
    // An onEnter() may remove this node or move a child, and a child added meanwhile has already
    // been entered by add().
    for (const Keep<Node>& child : children)
        if (child->m_parent == this && m_running && !child->m_running) child->onEnter();
}

void Node::onExit() {
    if (!m_running) return;
    m_running = false;
    // Only pauses the work: actions and timers are kept and go on after the next onEnter(), unless
    // clean() drops them.
    tick(false);
    const std::vector<Keep<Node>> children(m_children.begin(), m_children.end());
    for (const Keep<Node>& child : children)
        if (child->m_parent == this && child->m_running) child->onExit();
}

// Every function called here may remove any node or stop any timer, so each is looked up again before it is called.
void Node::stepAll(float seconds) {
    const auto runs = [](const Keep<Node>& node) { return node->m_running && node->m_timers; };
    const std::vector<Keep<Node>> nodes(Ticking().begin(), Ticking().end());

    for (const Keep<Node>& node : nodes) {
        if (!runs(node) || node->m_timers->actions.empty()) continue;
        const std::vector<Keep<Action>> actions = node->m_timers->actions;
        for (const Keep<Action>& action : actions) {
            const auto& now = node->m_timers->actions;
            // An action stopped by an earlier one is skipped; one added meanwhile is not in the
            // copy and waits for the next frame.
            if (!node->m_running || std::find(now.begin(), now.end(), action) == now.end()) continue;
            action->step(seconds);
            if (action->done()) node->stopAction(action);
        }
    }

    // Updates run in the order in which they were first set, whatever the nodes' places in the
    // tree.
    std::vector<std::pair<unsigned, Node*>> updates;
    for (Node* node : Ticking())
        if (node->m_timers->update) updates.emplace_back(node->m_timers->update_order, node);
    std::sort(updates.begin(), updates.end());
    std::vector<Keep<Node>> alive;
    for (const auto& [order, node] : updates) alive.emplace_back(node);
    for (const Keep<Node>& node : alive) {
        if (!runs(node)) continue;
        if (const auto update = node->m_timers->update) (*update)(seconds);
    }

    // Read anew, so a timer set by an action or update in this frame already counts this frame's
    // time.
    alive.assign(Ticking().begin(), Ticking().end());
    for (const Keep<Node>& node : alive) {
        if (!runs(node)) continue;
        const auto timers = node->m_timers->timers;
        for (const auto& timer : timers) {
            auto& now = node->m_timers->timers;
            if (!node->m_running || std::find(now.begin(), now.end(), timer) == now.end()) continue;
            timer->elapsed += seconds;
            // The tolerance lets a sum of frames that falls short by rounding fire now, not a
            // frame later.
            if (timer->elapsed + 1e-4 < timer->interval) continue;
            const auto passed = static_cast<float>(timer->elapsed);
            // The rest is carried over to keep the pace. With interval 1 and frames of 0.4 the
            // first call comes at 1.2 and leaves 0.2, the next at 1.0. A rest longer than the
            // interval is dropped, so missed calls are not made up for.
            timer->elapsed = std::max(0.0, timer->elapsed - timer->interval);
            if (timer->elapsed > timer->interval) timer->elapsed = 0;  // shorter than a frame: one call a frame
            // Removed before its call, so the function may set a new timer; the copy keeps this
            // one alive.
            if (timer->once) std::erase(now, timer);
            (*timer->call)(passed);
        }
    }

    // Nodes without work leave the list here, and clearing `listed` lets tick() add them again.
    std::erase_if(Ticking(), [](Node* node) {
        if (node->m_timers->idle()) node->m_timers->listed = false;
        return !node->m_timers->listed;
    });
}

Scene* Scene::create() {
    Scene* scene = new Scene;
    scene->autorelease();
    return scene;
}

Scene::Scene() {
    m_size = Director::get().winSize();
    m_anchor = {0.5f, 0.5f};
    // A scene scales about the window's centre, but its position is that of its origin.
    m_anchor_moves = false;
}
