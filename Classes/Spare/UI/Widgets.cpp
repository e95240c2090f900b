/*
 * Builds number strips, buttons, toggles and popup pieces, and finds them again later to change or
 * remove them. New nodes are attached through Place or the NodeFactory functions. A menu and the
 * item in it get the same tag, and the toggle functions rely on this to reach a toggle from its
 * parent in two lookups. No state is kept here.
 */
#include "Spare/UI/Widgets.h"

#include <cstdlib>
#include <utility>

// Tag 0 in a spec means no tag. Only a centred origin is converted from layout units; otherwise
// the numbers are used as they are.
template <class SPEC>
static void Place(Node* parent, Node* node, const SPEC& spec) {
    node->setPos(spec.origin == Origin::Center ? ToEngine(spec.x, spec.y) : Vec2{spec.x, spec.y});
    parent->add(node, spec.z, spec.tag ? spec.tag : Node::kNoTag);
}

Sprite* Make_Sprite_FrameName(Node* parent, const SpriteSpec& spec) {
    return TextureCache::get().find(spec.file) ? Make_Sprite(parent, spec) : nullptr;
}

// The strip is attached only at the end, so a missing digit picture leaves the parent unchanged.
Node* Make_NumSprite(Node* parent, const NumberSpec& spec) {
    if (!parent) return nullptr;
    Node* strip = Node::create();
    float width = 0;
    // llabs works on a wider type, so even the lowest int gets its digits without overflow.
    for (const char digit : std::to_string(std::llabs(spec.value))) {
        Sprite* picture = Make_Sprite(strip, {.file = spec.prefix + "_" + digit + ".webp"});
        if (!picture) return nullptr;
        const float step = spec.digit_width > 0 ? spec.digit_width : picture->size().w;
        picture->setPos(width + step / 2, 0);
        width += step;
    }
    // The digits were laid out from 0 to the right, and now all move left by one amount. Three
    // digits 20 wide stand at 10, 30, 50; Center subtracts 30 and gives -20, 0, 20, Right
    // subtracts 60 and gives -50, -30, -10.
    const float before = spec.align == Align::Left ? 0 : spec.align == Align::Right ? width : width / 2;
    for (Node* picture : strip->children()) picture->setPos(picture->pos().x - before, 0);
    Place(parent, strip, spec);
    return strip;
}

// ---- buttons ----

static Menu* Make_Menu(Node* parent, MenuItem* item, const ButtonSpec& spec) {
    if (!parent || !item) return nullptr;
    item->setTag(spec.tag);
    // The tag and the function are copied, because the spec may be gone when the click comes.
    if (spec.on_click) item->setCallback([tag = spec.tag, on_click = spec.on_click](Ref*) { on_click(tag); });
    Menu* menu = Menu::one(item);
    Place(parent, menu, spec);
    return menu;
}

static ToggleItem* Make_Toggle(Node* parent, const ButtonSpec& spec, MenuItem* first, MenuItem* second) {
    ToggleItem* toggle = ToggleItem::create({first, second}, {});
    return Make_Menu(parent, toggle, spec) ? toggle : nullptr;
}

static TextItem* Written(const std::string& text, int size) {
    return TextItem::create(text, static_cast<float>(size), {});
}

Menu* Make_TextButton(Node* parent, const ButtonSpec& spec) {
    return Make_Menu(parent, Written(spec.text, spec.size), spec);
}

ToggleItem* Make_Toggle_Text(Node* parent, const ButtonSpec& spec, const Wording& second) {
    return Make_Toggle(parent, spec, Written(spec.text, spec.size), Written(second, spec.size));
}

ToggleItem* Make_ToggleSprite(Node* parent, const ButtonSpec& spec, const std::string& second) {
    ImageItem* first = ImageItem::create(spec.file, "", {});
    if (first) first->normalNode()->setEffect(Node::kLookGrey);
    return Make_Toggle(parent, spec, first, ImageItem::create(second, "", {}));
}

Node* Make_NewButtonTouch(Node* parent, const ButtonSpec& spec, std::function<void(int, Button::TouchType)> on_touch) {
    // The cast is unchecked and relies on Make_Button giving a Button or null.
    auto* button = static_cast<Button*>(Make_Button(parent, spec));
    if (button && on_touch)
        button->onTouch = [tag = spec.tag, on_touch](Ref*, Button::TouchType type) { on_touch(tag, type); };
    return button;
}

void Set_ButtonLooks(Node* parent, int tag, Node::Effect normal, Node::Effect pressed) {
    auto* button = parent ? dynamic_cast<Button*>(parent->child(tag)) : nullptr;
    if (!button) return;
    button->normalNode()->setEffect(normal);
    if (button->pressedNode()) button->pressedNode()->setEffect(pressed);
}

static ToggleItem* ToggleOf(Node* parent, int tag) {
    Node* menu = parent ? parent->child(tag) : nullptr;
    return menu ? dynamic_cast<ToggleItem*>(menu->child(tag)) : nullptr;
}

bool Change_ToogleIdx(Node* parent, int tag, int index) {
    ToggleItem* toggle = ToggleOf(parent, tag);
    if (toggle) toggle->setIndex(index);
    // Reading the index back tells whether setIndex took it.
    return toggle && toggle->index() == index;
}

int Get_ToogleIdx(Node* parent, int tag) {
    const ToggleItem* toggle = ToggleOf(parent, tag);
    // A missing toggle looks the same to the caller as one that shows its first item.
    return toggle ? toggle->index() : 0;
}

// ---- popups ----

void Make_BackGround(Node* content, float height, float y) {
    constexpr float kEdge = 30, kMiddle = 17;  // heights of the pictures
    // From the middle to the centre of each edge picture. A height of 330 gives 150, and the
    // middle piece fills 330 - 60 = 270, a scale of about 15.9. The height must be above 60, or
    // nothing is left for the middle.
    const float reach = (height - kEdge) / 2;
    Make_Sprite(content, {.file = "popup/baduk_popup_black_top.webp", .y = y - reach});
    if (Sprite* middle = Make_Sprite(content, {.file = "popup/baduk_popup_black_center.webp", .y = y}))
        middle->setScaleY((height - 2 * kEdge) / kMiddle);
    Make_Sprite(content, {.file = "popup/baduk_popup_black_bottom.webp", .y = y + reach});
}

void Change_Title(Node* content, const std::string& picture) {
    constexpr int kTitleTag = 2;
    Node* title = content->child(kTitleTag);
    if (!title) return;
    const Vec2 at = ToLayout(title->pos());
    // The new title is made before the old one goes, so a missing picture keeps the old title.
    if (Make_Sprite(content, {.file = picture, .x = at.x, .y = at.y, .z = title->z(), .tag = kTitleTag}))
        title->removeFromParent();
}

// ---- any node ----

void Set_NodePosition(Node* node, float x, float y, Origin origin) {
    if (node) node->setPos(origin == Origin::Center ? ToEngine(x, -y) : Vec2{x, y});
}

void RemoveNode(Node*& node) {
    // The caller's pointer is null before the removal starts, so code run by the removal cannot
    // reach the old node through it.
    if (node) std::exchange(node, nullptr)->removeFromParent();
}

void AddTouchEvent(Node* node, const TouchSpec& spec) {
    TouchListener* listener = TouchListener::create();
    listener->swallow = true;
    listener->began = spec.began;
    listener->moved = spec.moved;
    listener->ended = spec.ended;
    listener->cancelled = spec.cancelled;
    // With a priority the node is not passed on, so nothing ties the listener to the node's life.
    spec.priority ? Events::get().add(listener, spec.priority) : Events::get().add(listener, node);
}

void AddKeyEvent(Node* node, std::function<void(EventKeyboard::KeyCode, Event*)> released) {
    KeyListener* listener = KeyListener::create();
    listener->released = std::move(released);
    Events::get().add(listener, node);
}

void RemoveTouchEvent(bool all, Node* node) { all ? Events::get().removeAll() : Events::get().removeFor(node); }
