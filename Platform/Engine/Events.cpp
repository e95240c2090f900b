#include "Events.h"

#include <algorithm>
#include <memory>
#include <unordered_map>

#include "Director.h"
#include "Node.h"

TouchListener* TouchListener::create() {
    auto* listener = new TouchListener;
    listener->autorelease();
    return listener;
}

KeyListener* KeyListener::create() {
    auto* listener = new KeyListener;
    listener->autorelease();
    return listener;
}

// Loops run over copies of the lists. The entries are shared, so `removed` tells the loop if one is removed meanwhile.
struct Events::State {
    struct Entry {
        Keep<TouchListener> touch;
        Keep<KeyListener> key;
        Node* node = nullptr;
        int priority = 0;
        bool removed = false;
    };
    using Entries = std::vector<std::shared_ptr<Entry>>;
    using Heard = std::function<void(Touch*, Event*)>;

    Entries entries;
    Entries claimants;
    Keep<Touch> touch;
    bool deaf = false;  // the rest of a double click is ignored

    void add(Entry entry) {
        const Ref* listener = entry.touch ? static_cast<Ref*>(entry.touch) : entry.key;
        for (const auto& other : entries)
            if (other->touch == listener || other->key == listener) return;
        entries.push_back(std::make_shared<Entry>(std::move(entry)));
    }

    template <class Which>
    void remove(Which which) {
        for (const auto& entry : entries) entry->removed |= which(*entry);
        std::erase_if(entries, [](const auto& entry) { return entry->removed; });
    }

    // The entries that can get a touch or key now, in the order in which they are asked
    Entries ordered() const {
        Node* root = Director::get().inputRoot();
        std::unordered_map<const Node*, int> drawn;
        if (root) number(root, drawn);
        const bool modal = root != Director::get().running();
        const auto rank = [&](const Entry& entry) -> int64_t {
            return entry.node ? -int64_t{drawn.at(entry.node)} : int64_t{entry.priority} << 32;
        };
        Entries result;
        for (const auto& entry : entries)
            if (entry->node ? drawn.contains(entry->node) : !modal) result.push_back(entry);
        std::stable_sort(result.begin(), result.end(),
                         [&](const auto& a, const auto& b) { return rank(*a) < rank(*b); });
        return result;
    }

    static void number(const Node* node, std::unordered_map<const Node*, int>& drawn) {
        if (!node->visible()) return;
        const auto& children = node->children();
        size_t i = 0;
        for (; i < children.size() && children[i]->z() < 0; ++i) number(children[i], drawn);
        drawn.emplace(node, static_cast<int>(drawn.size()));
        for (; i < children.size(); ++i) number(children[i], drawn);
    }

    // Nothing of a scroll view's content can be touched outside the view.
    static bool reachable(const Node* node, Vec2 at) {
        for (const Node* above = node ? node->parent() : nullptr; above; above = above->parent())
            if (above->clips() && !above->hit(at)) return false;
        return true;
    }

    static bool surrounds(const Node* outer, const Node* inner) {
        while (inner && inner != outer) inner = inner->parent();
        return inner != nullptr;
    }

    void tell(const Entries& whom, Heard TouchListener::*what) {
        const Keep<Touch> now = touch;
        for (const auto& entry : whom) {
            if (entry->removed || !entry->touch->enabled || !((*entry->touch).*what)) continue;
            const Keep<TouchListener> listener = entry->touch;
            const Keep<Node> node = entry->node;
            Event event{node};
            ((*listener).*what)(now, &event);
        }
    }
};

Events& Events::get() {
    static auto* events = new Events;
    return *events;
}

Events::Events() : m(new State) {}

void Events::add(TouchListener* listener, Node* node) { m->add({.touch = listener, .key = {}, .node = node}); }
void Events::add(TouchListener* listener, int priority) {
    m->add({.touch = listener, .key = {}, .priority = priority});
}
void Events::add(KeyListener* listener, Node* node) { m->add({.touch = {}, .key = listener, .node = node}); }

void Events::remove(Ref* listener) {
    m->remove([&](const State::Entry& entry) { return entry.touch == listener || entry.key == listener; });
}

void Events::removeFor(Node* node) {
    m->remove([&](const State::Entry& entry) { return entry.node == node; });
}

void Events::removeAll() {
    m->remove([](const State::Entry&) { return true; });
}

void Events::takeOver(TouchListener* listener) {
    State::Entries others;
    for (const auto& entry : m->claimants)
        if (entry->touch != listener) others.push_back(entry);
    std::erase_if(m->claimants, [&](const auto& entry) { return entry->touch != listener; });
    m->tell(others, &TouchListener::cancelled);
}

void Events::endDoubleClick() { m->deaf = true; }

void Events::touchDown(Vec2 at, bool repeated) {
    m->deaf = m->deaf && repeated;
    if (m->deaf || m->touch || Director::get().inTransition()) return;
    Touch* touch = new Touch;
    touch->autorelease();
    touch->m_start = touch->m_before = touch->m_now = at;
    m->touch = touch;
    const Node* swallower = nullptr;
    for (const auto& entry : m->ordered()) {
        if (m->touch != touch) return;  // cancelled by one of those asked
        if (entry->removed || !entry->touch || !entry->touch->enabled || !entry->touch->began) continue;
        if (entry->node && (!entry->node->isShown() || !m->reachable(entry->node, at))) continue;
        if (swallower && !(entry->node && entry->node->clips() && m->surrounds(entry->node, swallower))) continue;
        const Keep<TouchListener> listener = entry->touch;
        const Keep<Node> node = entry->node;
        Event event{node};
        if (!listener->began(touch, &event) || m->touch != touch) continue;
        if (!entry->removed) m->claimants.push_back(entry);
        if (!listener->swallow) continue;
        if (!node) return;
        swallower = node;
    }
}

void Events::touchMove(Vec2 at) {
    if (!m->touch || m->touch->m_now == at) return;
    m->touch->m_before = std::exchange(m->touch->m_now, at);
    m->tell(State::Entries(m->claimants), &TouchListener::moved);
}

void Events::touchUp(Vec2 at) {
    if (!m->touch) return;
    m->touch->m_before = std::exchange(m->touch->m_now, at);
    const State::Entries claimants = std::move(m->claimants);
    m->claimants.clear();
    m->tell(claimants, &TouchListener::ended);
    m->touch = nullptr;
    const auto is_gone = [](const auto& entry) {
        return entry->removed || (entry->node && entry->touch->swallow && !entry->node->isShown());
    };
    if (std::ranges::any_of(claimants, is_gone)) endDoubleClick();
}

void Events::cancelTouch() {
    if (!m->touch) return;
    const State::Entries claimants = std::move(m->claimants);
    m->claimants.clear();
    m->tell(claimants, &TouchListener::cancelled);
    m->touch = nullptr;
}

void Events::key(EventKeyboard::KeyCode code) {
    if (Director::get().inTransition()) return;
    for (const auto& entry : m->ordered()) {
        if (entry->removed || !entry->key || !entry->key->enabled || !entry->key->released) continue;
        const Keep<KeyListener> listener = entry->key;
        const Keep<Node> node = entry->node;
        Event event{node};
        listener->released(code, &event);
    }
}
