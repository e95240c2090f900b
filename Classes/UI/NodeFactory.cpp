/*
 * Turns the specs into engine nodes and adds them to a parent, then finds, changes or removes them
 * by tag. The Make functions set up a node first and leave its position, order and tag to Put(),
 * which converts layout units through ToEngine() unless the spec uses the parent's own
 * coordinates. Button states all go through Show(), both at creation and later. No state is kept
 * here: the tag is the only link between a node and later calls.
 */
#include "UI/NodeFactory.h"

static constexpr int kOpaque = 255, kDimmed = 128, kFaint = 64;
static constexpr int kSmallest = 12;  // no text gets smaller than this to fit

Vec2 ToEngine(float x, float y) {
    // The y axis turns over. In a window of 720 by 1280, the layout point (100, 200) becomes (460,
    // 440); ToLayout() reverses this.
    const Size window = Director::get().winSize();
    return {window.w / 2 + x, window.h / 2 - y};
}

Vec2 ToLayout(Vec2 engine) {
    const Size window = Director::get().winSize();
    return {engine.x - window.w / 2, window.h / 2 - engine.y};
}

static void Put(Node* parent, Node* node, float x, float y, int z, int tag, Origin origin) {
    node->setPos(origin == Origin::Center ? ToEngine(x, y) : Vec2{x, y});
    parent->add(node, z, tag ? tag : Node::kNoTag);
}

Sprite* Make_Sprite(Node* parent, const SpriteSpec& spec) {
    if (!parent) return nullptr;
    // Only the width decides whether the picture is stretched, so a `fixed` size needs both
    // values.
    Sprite* sprite = spec.fixed.w > 0 ? PatchSprite::create(spec.file, spec.fixed) : Sprite::create(spec.file);
    if (!sprite) return nullptr;
    sprite->setScale(spec.scale);
    sprite->setOpacity(spec.opacity);
    sprite->setVisible(spec.visible);
    Put(parent, sprite, spec.x, spec.y, spec.z, spec.tag, spec.origin);
    return sprite;
}

static TextAlign Horizontal(Align align) {
    return align == Align::Left ? TextAlign::Left : align == Align::Right ? TextAlign::Right : TextAlign::Center;
}
static TextVAlign Vertical(VAlign align) {
    return align == VAlign::Top ? TextVAlign::Top : align == VAlign::Bottom ? TextVAlign::Bottom : TextVAlign::Center;
}

Label* Make_TextTTF(Node* parent, const TextSpec& spec) {
    if (!parent) return nullptr;
    Label* label = Label::create(spec.text, static_cast<float>(spec.size), {spec.width, 0}, Horizontal(spec.align),
                                 Vertical(spec.valign));
    if (!label) return nullptr;
    label->setBold(spec.bold);
    if (spec.height > 0) {
        // Takes off one size at a time until the text fits or has size 12; a text that starts at
        // 12 or below is not shrunk. The loop needs the natural height of the text, so the fixed
        // box is set only afterwards.
        for (int size = spec.size; label->size().h > spec.height && size > kSmallest; --size)
            label->setFontSize(static_cast<float>(size - 1));
        label->setBox({spec.width, spec.height});
    }
    label->setTextColor(spec.color);
    if (spec.outline_width > 0) label->setOutline(spec.outline, spec.outline_width);
    label->setRotation(spec.rotation);
    label->setVisible(spec.visible);
    // Without a width, left-aligned text begins at its position, and right-aligned text ends there.
    if (spec.width <= 0 && spec.align != Align::Center) label->setAnchor(spec.align == Align::Left ? 0 : 1, 0.5f);
    Put(parent, label, spec.x, spec.y, spec.z, spec.tag, spec.origin);
    return label;
}

// Each line keeps its own x, but its y and origin are overruled by the stacking below.
void Make_Lines(Node* parent, float y, float height, std::vector<TextSpec> lines) {
    std::erase_if(lines, [](const TextSpec& line) { return line.text.empty(); });
    std::vector<Label*> labels;
    for (const TextSpec& line : lines) labels.push_back(Make_TextTTF(parent, line));
    const auto sum = [&] {
        float all = 0;
        for (const Label* label : labels) all += label->size().h;
        return all;
    };
    float smaller = 0;
    // All lines lose the same amount, so their differences in size remain. The last line sets the
    // limit: sizes 28 and 20 can go down to 20 and 12. If the text is still too high then, it
    // exceeds `height`.
    while (sum() > height && !labels.empty() && lines.back().size - smaller > kSmallest) {
        ++smaller;
        for (std::size_t i = 0; i < labels.size(); ++i)
            labels[i]->setFontSize(static_cast<float>(lines[i].size) - smaller);
    }
    // With y = -30 and heights of 100 and 40, the block starts at -30 - 70 = -100, and the centres
    // lie at -50 and 20.
    float top = y - sum() / 2;
    for (std::size_t i = 0; i < labels.size(); ++i) {
        labels[i]->setPos(ToEngine(lines[i].x, top + labels[i]->size().h / 2));
        top += labels[i]->size().h;
    }
}

// Sets all three properties for each state, so a button can change from any state to any other.
// Asleep stays enabled, because its press must still reach on_click.
static void Show(Button* button, ButtonState state) {
    const bool dimmed = state == ButtonState::Off || state == ButtonState::Asleep;
    button->setEnabled(state != ButtonState::Off && state != ButtonState::Hidden);
    button->setVisible(state != ButtonState::Hidden);
    button->setOpacity(dimmed ? kDimmed : state == ButtonState::Unchosen ? kFaint : kOpaque);
}

// The first label among the children counts as the caption, so a further label on a button has to
// be added after it.
static Label* CaptionOf(Node* button) {
    if (button)
        for (Node* child : button->children())
            if (auto* label = dynamic_cast<Label*>(child)) return label;
    return nullptr;
}

// A look other than kOwnPicture decides the picture, and `file` is then ignored.
static std::string PictureOf(const ButtonSpec& spec) {
    switch (spec.look) {
        case kMain: return "common/button/baduk_popup_btn_6_n.webp";
        case kSecond: return "common/button/baduk_popup_btn_7_n.webp";
        case kOtherWay: return "common/button/baduk_popup_btn_4_n.webp";
        case kAgreeing: return "common/button/baduk_popup_btn_5_n.webp";
        default: return spec.file;
    }
}

Node* Make_Button(Node* parent, const ButtonSpec& spec) {
    Button* button = parent ? Button::create(PictureOf(spec), spec.pressed) : nullptr;
    if (!button) return nullptr;
    button->setPassOpacity(true);
    button->setScale(spec.scale);
    // Copies the tag and the handler, since the spec may be gone by the time of a press.
    if (spec.on_click) button->onClick = [tag = spec.tag, on_click = spec.on_click](Ref*) { on_click(tag); };
    if (!spec.text.empty()) {
        const Size size = button->size();
        // A caption inside the picture stays inside it, whatever the language.
        const bool inside = std::abs(spec.dx) < size.w / 2 && std::abs(spec.dy) < size.h / 2;
        Make_TextTTF(button, {.text = spec.text,
                              .x = size.w / 2 + spec.dx,
                              .y = size.h / 2 - spec.dy,
                              .z = 1,
                              .size = spec.size,
                              .bold = spec.size > 20,  // smaller bold letters would run together
                              .color = spec.color,
                              .outline = spec.outline,
                              .outline_width = spec.outline_width,
                              .width = inside ? size.w * 0.9f : 0,
                              .valign = VAlign::Center,
                              .height = inside ? size.h * 0.9f : 0,
                              .origin = Origin::Parent});
    }
    Show(button, spec.state);
    Put(parent, button, spec.x, spec.y, spec.z, spec.tag, spec.origin);
    return button;
}

template <class T>
static T* Find(Node* parent, int tag) {
    // A child of another type gives null as well, so the setters below leave it alone.
    return parent ? dynamic_cast<T*>(parent->child(tag)) : nullptr;
}

Label* Caption(Node* parent, int button_tag) { return CaptionOf(Find<Node>(parent, button_tag)); }

void Set_ButtonState(Node* parent, int tag, ButtonState state) {
    if (auto* button = Find<Button>(parent, tag)) Show(button, state);
}

void Set_ButtonPicture(Node* parent, int tag, const std::string& file) {
    // The name is appended to the folder's path as it stands, so one that IsPlainName() rejects
    // leaves the picture as it was.
    if (auto* button = Find<Button>(parent, tag); button && Files::IsPlainName(file))
        button->setPictures(Files::Writable() + file);
}

void Set_Visible(Node* parent, int tag, bool on) {
    if (Node* node = Find<Node>(parent, tag)) node->setVisible(on);
}

void Safe_RemoveChildTag(Node* parent, std::initializer_list<int> tags) {
    if (!parent) return;
    for (const int tag : tags) parent->removeChild(tag);
}

void Remove_Tags(Node* parent, int first, int last) {
    if (!parent) return;
    // Works on a copy, because each removal changes the parent's own list. Both ends of the range
    // are included.
    const std::vector<Node*> children = parent->children();
    for (Node* child : children)
        if (child->tag() >= first && child->tag() <= last) child->removeFromParent();
}

void Take_Touches(Node* picture, std::function<void()> on_touch) {
    if (!picture) return;
    TouchListener* touch = TouchListener::create();
    touch->swallow = true;
    // Claims only touches that begin on the picture; others go on to the nodes below.
    touch->began = [picture](Touch* now, Event*) { return picture->hit(now->location()); };
    touch->ended = [picture, on_touch](Touch* now, Event*) {
        // Tested again at the end, so a finger that has slid off the picture does not count as a
        // press. Without a handler the touch is still swallowed.
        if (on_touch && picture->hit(now->location())) on_touch();
    };
    Events::get().add(touch, picture);
}

void Action_Inout(Node* node, float from, float to, float seconds, Ease ease) {
    if (!node) return;
    node->setScale(from);
    node->run(ScaleTo(seconds, to, ease));
}

void Show_Briefly(std::initializer_list<Node*> nodes, float fade, float hold) {
    for (Node* node : nodes) {
        if (!node) continue;
        // Starts invisible, so that the node does not flash up before the fade. It lives for fade
        // + hold + fade: 0.3 and 2 give 2.6 seconds.
        node->setOpacity(0);
        node->run(Sequence({FadeIn(fade), Delay(hold), FadeOut(fade), RemoveSelf()}));
    }
}
