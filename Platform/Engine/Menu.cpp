/*
 * Turns touches into pressed looks and callbacks, for the items of a Menu and for the stand-alone
 * Button. Menu keeps the item on which a touch began in m_selected, lets it follow the finger
 * through setPressed(), and ends the press in release(), which may activate it. Button does the
 * same work for itself through show() and tell(). Both make their listener in the constructor but
 * register it in onEnter() and take it away in onExit().
 */
#include "Menu.h"

#include "Director.h"

// Shows a button that has only one picture as pressed, by a tint. `look` keeps the picture's own look meanwhile.
static void Tint(Node* picture, bool pressed, int& look) {
    // Calls must alternate between pressed and not: a second press in a row would save kLookTint
    // as the picture's own look, and the tint would stay.
    if (pressed) look = picture->effect();
    picture->setEffect(pressed ? Node::kLookTint : look);
}

MenuItem::MenuItem() {
    setAnchor(0.5f, 0.5f);
    setPassOpacity(true);
}

void MenuItem::activate() {
    if (const Callback call = m_callback) call(this);  // a copy: the callback may set another callback
}

ImageItem* ImageItem::create(const std::string& normal, const std::string& pressed, Callback callback) {
    Sprite* picture = Sprite::create(normal);
    if (!picture) return nullptr;
    return create(picture, pressed.empty() || pressed == normal ? nullptr : Sprite::create(pressed),
                  std::move(callback));
}

ImageItem* ImageItem::create(Node* normal, Node* pressed, Callback callback) {
    if (!normal) return nullptr;
    auto* item = new ImageItem;
    item->autorelease();
    item->m_normal = normal;
    item->m_pressed_node = pressed;
    item->m_callback = std::move(callback);
    const Size size = normal->size();
    item->setSize(size);
    // Both pictures stand at the middle of the normal one, so a pressed picture of another size
    // does not change the touch area.
    for (Node* picture : {normal, pressed}) {
        if (!picture) continue;
        picture->setPos(size.w / 2, size.h / 2);
        item->add(picture);
    }
    if (pressed) pressed->setVisible(false);
    return item;
}

void ImageItem::setPressed(bool pressed) {
    // Menu calls this at each move of the finger; an unchanged state must stop here, before Tint()
    // overwrites m_look.
    if (pressed == m_pressed) return;
    m_pressed = pressed;
    if (m_pressed_node) {
        m_normal->setVisible(!pressed);
        m_pressed_node->setVisible(pressed);
    } else {
        Tint(m_normal, pressed, m_look);
    }
}

std::string ImageItem::describe() const { return m_normal->describe(); }

TextItem* TextItem::create(const std::string& text, float font_size, Callback callback) {
    auto* item = new TextItem;
    item->autorelease();
    item->m_callback = std::move(callback);
    item->m_label = Label::create(text, font_size);
    item->add(item->m_label);
    item->setString(text);
    return item;
}

void TextItem::setString(const std::string& text) {
    m_label->setString(text);
    // The size is read after the label has its new text. A label of 120 by 30 gives an item of
    // that size, with the label at (60, 15).
    setSize(m_label->size());
    m_label->setPos(size().w / 2, size().h / 2);
}

void TextItem::setPressed(bool pressed) {
    m_pressed = pressed;
    m_label->setScale(pressed ? 1.1f : 1);
}

ToggleItem* ToggleItem::create(const std::vector<MenuItem*>& items, Callback callback) {
    // One null item refuses the whole list, since setIndex() uses the entries unchecked; an empty
    // list would make activate() divide by zero.
    if (items.empty() || std::find(items.begin(), items.end(), nullptr) != items.end()) return nullptr;
    auto* toggle = new ToggleItem;
    toggle->autorelease();
    toggle->m_callback = std::move(callback);
    toggle->m_items = items;
    for (MenuItem* item : items) toggle->add(item);
    toggle->setIndex(0);
    return toggle;
}

void ToggleItem::setIndex(int index) {
    if (index < 0 || index >= static_cast<int>(m_items.size())) return;
    m_index = index;
    const Size size = m_items[index]->size();
    // The touch area is that of the item now shown, so it may change with the index.
    setSize(size);
    for (int i = 0; i < static_cast<int>(m_items.size()); ++i) {
        m_items[i]->setVisible(i == index);
        m_items[i]->setPos(size.w / 2, size.h / 2);
    }
}

void ToggleItem::activate() {
    // The index moves before the callback runs, which thus reads the new one. With three items,
    // index 2 goes to 3 % 3 = 0. The callback is the toggle's own, not that of the item shown.
    setIndex((m_index + 1) % static_cast<int>(m_items.size()));
    MenuItem::activate();
}

void ToggleItem::setPressed(bool pressed) {
    m_pressed = pressed;
    m_items[m_index]->setPressed(pressed);
}

Menu::Menu() {
    m_anchor_moves = false;
    setPassOpacity(true);
    const Size window = Director::get().winSize();
    setPos(window.w / 2, window.h / 2);

    m_listener = TouchListener::create();
    m_listener->swallow = true;
    m_listener->began = [this](Touch* touch, Event*) {
        MenuItem* item = m_enabled ? itemAt(touch->location()) : nullptr;
        if (!item) return false;
        m_selected = item;
        item->setPressed(true);
        return true;
    };
    m_listener->moved = [this](Touch* touch, Event*) {
        // Sliding onto a neighbour does not press it; sliding back presses the first item again.
        if (m_selected) m_selected->setPressed(m_selected->hit(touch->location()));
    };
    // itemAt() is asked again, so an item that was disabled, hidden or covered by another item
    // meanwhile is not activated.
    m_listener->ended = [this](Touch* touch, Event*) { release(itemAt(touch->location()) == m_selected.get()); };
    m_listener->cancelled = [this](Touch*, Event*) { release(false); };
}

Menu* Menu::create() {
    auto* menu = new Menu;
    menu->autorelease();
    return menu;
}

Menu* Menu::one(MenuItem* item) {
    if (!item) return nullptr;
    Menu* menu = create();
    menu->add(item, 0, item->tag());
    return menu;
}

// The listener is added and removed here, not by the clean-up: a menu may be removed and added again.
void Menu::onEnter() {
    Node::onEnter();
    Events::get().add(m_listener, this);
}

void Menu::onExit() {
    Events::get().remove(m_listener);
    // A touch may still be down: its item loses the pressed look without being activated.
    release(false);
    Node::onExit();
}

MenuItem* Menu::itemAt(Vec2 world) const {
    const auto& all = children();
    // Children are in drawing order, so going backwards finds the topmost item first.
    for (auto child = all.rbegin(); child != all.rend(); ++child) {
        auto* item = dynamic_cast<MenuItem*>(*child);
        if (item && item->enabled() && item->visible() && item->hit(world)) return item;
    }
    return nullptr;
}

void Menu::release(bool activate) {
    // Emptied before the item is called: a callback that removes this menu comes here again
    // through onExit() and must find nothing. The local reference keeps the item alive meanwhile.
    const Keep<MenuItem> item = std::exchange(m_selected, Keep<MenuItem>());
    if (!item) return;
    // This comes before activate(), because a toggle passes it to the item it shows and then moves
    // on to another.
    item->setPressed(false);
    if (activate && m_enabled) item->activate();
}

Button::Button() {
    setAnchor(0.5f, 0.5f);
    setPassOpacity(true);
    m_listener = TouchListener::create();
    m_listener->swallow = true;
    m_listener->began = [this](Touch* touch, Event*) {
        if (!m_enabled || !hit(touch->location())) return false;
        show(true);
        tell(TouchType::Began);
        return true;
    };
    m_listener->moved = [this](Touch* touch, Event*) {
        show(hit(touch->location()));
        tell(TouchType::Moved);
    };
    m_listener->ended = [this](Touch* touch, Event*) {
        show(false);
        // Settled before tell(), so a handler that moves or disables the button does not change
        // the outcome. A button disabled during the touch ends with Cancelled and no click.
        const bool pressed = m_enabled && hit(touch->location());
        tell(pressed ? TouchType::Ended : TouchType::Cancelled);
        if (pressed)
            if (const auto call = onClick) call(this);
    };
    m_listener->cancelled = [this](Touch*, Event*) {
        show(false);
        tell(TouchType::Cancelled);
    };
}

Button* Button::create(const std::string& file, const std::string& pressed) {
    auto* button = new Button;
    button->autorelease();
    return button->setPictures(file, pressed) ? button : nullptr;
}

bool Button::setPictures(const std::string& file, const std::string& pressed) {
    Sprite* normal = Sprite::create(file);
    if (!normal) return false;
    // Gives the old picture its own look back before that look is copied to the new one; otherwise
    // the tint would be copied.
    show(false);
    Sprite* other = pressed.empty() || pressed == file ? nullptr : Sprite::create(pressed);
    if (m_normal) normal->setEffect(m_normal->effect());
    for (Sprite* old : {m_normal, m_pressed_node})
        if (old) old->removeFromParent();
    m_normal = normal;
    m_pressed_node = other;
    setSize(normal->size());
    for (Sprite* picture : {normal, other}) {
        if (!picture) continue;
        picture->setPos(size().w / 2, size().h / 2);
        add(picture, -1);  // under the captions
    }
    if (other) other->setVisible(false);
    return true;
}

void Button::setEnabled(bool on) {
    m_enabled = on;
    if (!on) show(false);
}

void Button::onEnter() {
    Node::onEnter();
    Events::get().add(m_listener, this);
}

void Button::onExit() {
    Events::get().remove(m_listener);
    // Otherwise a button taken away under the finger would still look pressed when added again.
    show(false);
    Node::onExit();
}

std::string Button::describe() const { return m_normal->describe(); }

void Button::show(bool pressed) {
    // Keeps Tint() from saving its own tint, and lets setPictures() call this on a new button that
    // has no picture yet.
    if (pressed == m_shown_pressed) return;
    m_shown_pressed = pressed;
    if (m_pressed_node) {
        m_normal->setVisible(!pressed);
        m_pressed_node->setVisible(pressed);
    } else {
        Tint(m_normal, pressed, m_look);
    }
}

void Button::tell(TouchType type) {
    if (const auto call = onTouch) call(this, type);
}
