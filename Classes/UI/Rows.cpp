/*
 * Builds three small controls: a value between arrows, a choice among boxes and a row of tabs.
 * Each is a node with its own copy of the spec, and a field of that copy (value, chosen or open)
 * is its current state. A press changes that field, makes the nodes that depend on it anew and
 * only then calls the owner's function, which therefore finds the control up to date. Building a
 * control does not call on_change or on_open. Owners get a plain Node, and Open_Tab() is the way
 * to change a tab row from outside.
 */
#include "UI/Rows.h"

#include <algorithm>

#include "Services/Sounds.h"

// The bar and the arrows are made once. The texts are made again at each change, since the note in
// the caption depends on the value too.
class ArrowRow : public Node {
public:
    explicit ArrowRow(const ArrowSpec& spec) : m_Spec(spec) {
        const float y = spec.y;
        Make_Sprite(this, {.file = spec.bar, .x = spec.x, .y = y});
        // 0 means no tag for both arrows. Without the test the right one would get tag 1.
        const int right = spec.tag ? spec.tag + 1 : 0;
        Make_Button(this, {.file = spec.left,
                           .on_click = [this](int) { Step(-1); },
                           .x = spec.x - spec.reach,
                           .y = y,
                           .z = 1,
                           .tag = spec.tag});
        Make_Button(this, {.file = spec.right,
                           .on_click = [this](int) { Step(1); },
                           .x = spec.x + spec.reach,
                           .y = y,
                           .z = 1,
                           .tag = right});
        Show();
    }
    const char* className() const override { return "ArrowRow"; }

private:
    void Step(int by) {
        My_PlaySound(kClick);
        // Adding count keeps the left side of % from going negative: with 5 values, a step back
        // from 0 gives (0 - 1 + 5) % 5 = 4. Without wrap it stays at 0. count must be at least 1,
        // or % would divide by zero.
        const int value = m_Spec.wrap ? (m_Spec.value + by + m_Spec.count) % m_Spec.count
                                      : std::clamp(m_Spec.value + by, 0, m_Spec.count - 1);
        // Reached at either end without wrap, and with a single value: the click is heard, but the
        // owner is not called.
        if (value == m_Spec.value) return;
        m_Spec.value = value;
        Show();
        if (m_Spec.on_change) m_Spec.on_change(value);
    }
    void Show() {
        // Both are null on the first call, and the caption stays null for a row without one.
        for (Node* text : {m_pCaption, m_pValue})
            if (text) text->removeFromParent();
        const std::string note = m_Spec.note ? " · " + m_Spec.note(m_Spec.value) : "";
        // The note is part of the caption, so without a caption it is not shown. The width leaves
        // room for the arrows: a reach of 170 gives 2 * 170 - 80 = 260.
        if (!m_Spec.caption.empty())
            m_pCaption = Make_TextTTF(this, {.text = m_Spec.caption + note,
                                             .x = m_Spec.x,
                                             .y = m_Spec.y - 24,
                                             .z = 1,
                                             .size = 24,
                                             .width = 2 * m_Spec.reach - 80,
                                             .height = 34});
        // With a caption the value moves 18 down to make room for it, otherwise it stands in the
        // middle of the row.
        m_pValue = Make_TextTTF(this, {.text = m_Spec.text ? m_Spec.text(m_Spec.value) : std::to_string(m_Spec.value),
                                       .x = m_Spec.x,
                                       .y = m_Spec.y + (m_Spec.caption.empty() ? 0 : 18),
                                       .z = 1,
                                       .size = m_Spec.size,
                                       .color = m_Spec.color,
                                       .width = 2 * m_Spec.reach - 80,
                                       .valign = VAlign::Center,
                                       .height = 52});
    }
    ArrowSpec m_Spec;
    Node *m_pCaption = nullptr, *m_pValue = nullptr;
};

// An item's index is the same in items, m_Texts and m_Boxes, and it is also what `chosen` and
// on_change use. The texts stay for the life of the row, while the boxes are replaced at each
// change.
class ChoiceRow : public Node {
public:
    explicit ChoiceRow(const ChoiceSpec& spec) : m_Spec(spec) {
        for (const ChoiceItem& item : spec.items)
            m_Texts.push_back(Make_TextTTF(this, {.text = item.text,
                                                  .x = item.x + spec.dx,
                                                  .y = item.y + spec.dy,
                                                  .size = spec.size,
                                                  .color = spec.color,
                                                  .align = spec.align,
                                                  .width = spec.width}));
        // A press on the text counts like one on its box.
        TouchListener* touch = TouchListener::create();
        touch->swallow = true;
        // The touch is claimed only if it begins on one of the texts.
        touch->began = [this](Touch* touch, Event*) { return TextAt(touch->location()) >= 0; };
        touch->ended = [this](Touch* touch, Event*) {
            const int index = TextAt(touch->location());
            // The finger must be lifted on the text where it came down. Sliding from one text to
            // another chooses nothing.
            if (index >= 0 && index == TextAt(touch->start())) Press(index);
        };
        Events::get().add(touch, this);
        Show();
    }
    const char* className() const override { return "ChoiceRow"; }

private:
    // Gives the index of the first text under the point, or -1. Null entries are skipped but keep
    // their place, so the index still fits the items.
    int TextAt(Vec2 point) const {
        const auto hit = [&](const Label* text) { return text && text->hit(point); };
        const auto found = std::find_if(m_Texts.begin(), m_Texts.end(), hit);
        return found == m_Texts.end() ? -1 : static_cast<int>(found - m_Texts.begin());
    }
    void Press(int index) {
        My_PlaySound(kClick);
        // With item 2 chosen, a press on it gives -1 if can_clear is set. Otherwise it gives 2
        // again, and the next line ends the call before the owner hears of it.
        const int chosen = index == m_Spec.chosen && m_Spec.can_clear ? -1 : index;
        if (chosen == m_Spec.chosen) return;
        m_Spec.chosen = chosen;
        Show();
        if (m_Spec.on_change) m_Spec.on_change(chosen);
    }
    void Show() {
        // A box gets its picture when it is made, so all are replaced to move the mark from one to
        // another.
        for (Node* box : m_Boxes)
            if (box) box->removeFromParent();
        m_Boxes.clear();
        int index = 0;
        for (const ChoiceItem& item : m_Spec.items) {
            // `index` is captured by value: each box keeps its own number while the loop counts
            // on.
            m_Boxes.push_back(Make_Button(this, {.file = index == m_Spec.chosen ? m_Spec.on : m_Spec.off,
                                                 .on_click = [this, index](int) { Press(index); },
                                                 .x = item.x,
                                                 .y = item.y,
                                                 .z = 1,
                                                 .tag = item.tag,
                                                 .scale = m_Spec.scale}));
            ++index;
        }
    }
    ChoiceSpec m_Spec;
    std::vector<Node*> m_Boxes;
    std::vector<Label*> m_Texts;
};

// Keeps no pointers to its buttons: Open() removes all children and builds the row again with the
// new tab marked.
class TabRow : public Node {
public:
    explicit TabRow(const TabSpec& spec) : m_Spec(spec) { Open(spec.open); }
    const char* className() const override { return "TabRow"; }

    // Does not call on_open, which is left to Press(). An index that belongs to no tab, such as
    // -1, shows all tabs as not open.
    void Open(int open) {
        m_Spec.open = open;
        removeAll();
        int index = 0;
        for (const TabItem& tab : m_Spec.tabs) {
            const bool on = index == open;
            Make_Button(this, {.file = on ? tab.on : tab.off,
                               .text = tab.text,
                               .on_click = [this, index](int) { Press(index); },
                               .x = tab.x,
                               .y = m_Spec.y,
                               .tag = tab.tag,
                               .size = tab.size,
                               .color = on ? kWhite : tab.ink,
                               .outline = tab.outline,
                               .outline_width = on ? 1 : 0});
            ++index;
        }
    }

private:
    void Press(int index) {
        if (index == m_Spec.open && !m_Spec.refresh) return;
        My_PlaySound(kClick);
        const auto on_open = m_Spec.on_open;  // which may remove this row
        Open(index);
        // Must stay the last step, as no member may be used once the row is gone. The copy above
        // keeps the function itself alive during the call.
        if (on_open) on_open(index);
    }
    TabSpec m_Spec;
};

// The row is handed to autorelease and then held by its parent, so the caller gets a pointer it
// need not free. A tag of 0 is passed on as kNoTag.
template <class T, class Spec>
static Node* Add(Node* parent, const Spec& spec, int tag) {
    auto* row = new T(spec);
    row->autorelease();
    parent->add(row, spec.z, tag ? tag : Node::kNoTag);
    return row;
}

// Arrow and choice rows pass 0, since the tags in their specs belong to the buttons inside. Only a
// tab row has a tag of its own.
Node* Make_ArrowRow(Node* parent, const ArrowSpec& spec) { return Add<ArrowRow>(parent, spec, 0); }
Node* Make_ChoiceRow(Node* parent, const ChoiceSpec& spec) { return Add<ChoiceRow>(parent, spec, 0); }
Node* Make_TabRow(Node* parent, const TabSpec& spec) { return Add<TabRow>(parent, spec, spec.tag); }

void Open_Tab(Node* row, int index) {
    // The cast gives null for a null pointer and for any node that is not a tab row, and then
    // nothing happens.
    if (auto* tabs = dynamic_cast<TabRow*>(row)) tabs->Open(index);
}
