#pragma once
#include <vector>

#include "Events.h"
#include "Label.h"
#include "Sprite.h"

// Something to press. It has the size of its picture, including transparent parts. Disabled items take no touch.
class MenuItem : public Node {
public:
    void setEnabled(bool on) { m_enabled = on; }
    bool enabled() const { return m_enabled; }
    virtual void setPressed(bool pressed) { m_pressed = pressed; }
    bool pressed() const { return m_pressed; }
    virtual void activate();  // what a press does: the callback, with the item as its argument
    void setCallback(Callback callback) { m_callback = std::move(callback); }
    const char* className() const override { return "MenuItem"; }

protected:
    MenuItem();
    Callback m_callback;
    bool m_enabled = true, m_pressed = false;
};

// Without a picture for the pressed state, the normal picture is shown in the look kLookTint.
class ImageItem : public MenuItem {
public:
    // Null if `normal` is missing
    static ImageItem* create(const std::string& normal, const std::string& pressed, Callback);
    static ImageItem* create(Node* normal, Node* pressed, Callback);
    void setPressed(bool pressed) override;
    Node* normalNode() const { return m_normal; }
    Node* pressedNode() const { return m_pressed_node; }
    const char* className() const override { return "ImageItem"; }
    std::string describe() const override;

private:
    Node* m_normal = nullptr;
    Node* m_pressed_node = nullptr;
    int m_look = kLookNormal;  // the normal picture's own look, to be restored after the tint
};

class TextItem : public MenuItem {
public:
    static TextItem* create(const std::string& text, float font_size, Callback);
    Label* label() const { return m_label; }
    void setString(const std::string& text);
    void setPressed(bool pressed) override;  // a little larger
    const char* className() const override { return "TextItem"; }

private:
    Label* m_label = nullptr;
};

// Shows one of its items and goes to the next with each press.
class ToggleItem : public MenuItem {
public:
    static ToggleItem* create(const std::vector<MenuItem*>& items, Callback);  // null without items
    int index() const { return m_index; }
    void setIndex(int index);
    void activate() override;
    void setPressed(bool pressed) override;
    const char* className() const override { return "ToggleItem"; }

private:
    std::vector<MenuItem*> m_items;
    int m_index = 0;
};

// Holds items and gives them touches: it claims and swallows a touch that begins on an enabled, visible item, shows it
// pressed while the finger is on it, and activates it when the touch ends there. It is at the window's centre until its
// position is set, scales about its position, and dims its items with itself.
class Menu : public Node {
public:
    static Menu* create();
    static Menu* one(MenuItem* item);  // the item stands at the menu's position
    void setEnabled(bool on) { m_enabled = on; }
    bool enabled() const { return m_enabled; }
    void onEnter() override;
    void onExit() override;
    const char* className() const override { return "Menu"; }

protected:
    Menu();

private:
    MenuItem* itemAt(Vec2 world) const;
    void release(bool activate);
    bool m_enabled = true;
    Keep<MenuItem> m_selected;  // the item on which the finger went down
    Keep<TouchListener> m_listener;
};

// A button that is one node, with its own position, tag and touch events.
class Button : public Node {
public:
    enum class TouchType { Began, Moved, Ended, Cancelled };
    static Button* create(const std::string& file, const std::string& pressed = {});  // null if `file` is missing
    std::function<void(Ref*)> onClick;
    std::function<void(Ref*, TouchType)> onTouch;
    void setEnabled(bool on);  // off: no touches; the caller sets the look
    bool enabled() const { return m_enabled; }
    bool setPictures(const std::string& file, const std::string& pressed = {});  // false if `file` is missing
    Sprite* normalNode() const { return m_normal; }
    Sprite* pressedNode() const { return m_pressed_node; }  // null: the normal picture is tinted
    void onEnter() override;
    void onExit() override;
    const char* className() const override { return "Button"; }
    std::string describe() const override;

protected:
    Button();

private:
    void show(bool pressed);
    void tell(TouchType type);
    Sprite* m_normal = nullptr;
    Sprite* m_pressed_node = nullptr;
    bool m_enabled = true, m_shown_pressed = false;
    int m_look = kLookNormal;
    Keep<TouchListener> m_listener;
};
