#pragma once
// A layer is as large as the window, stands with its origin at its position and scales about the window's centre. It
// has one touch listener and one key listener of its own, which its switches turn on and off; listeners that a screen
// registers itself are not touched by them.

#include "Events.h"
#include "Node.h"

class Layer : public Node {
public:
    static Layer* create();
    Layer();
    ~Layer() override;
    virtual bool init() { return true; }

    void setTouchEnabled(bool on);  // asks onTouchBegan from the topmost drawn node down
    void setTouchSwallow(bool on);  // a claimed touch goes no further; on by default
    bool touchEnabled() const { return m_touch; }
    void setKeyEnabled(bool on);
    void onEnter() override;

    virtual bool onTouchBegan(Touch*, Event*) { return false; }  // true claims the touch
    virtual void onTouchMoved(Touch*, Event*) {}
    virtual void onTouchEnded(Touch*, Event*) {}
    virtual void onTouchCancelled(Touch*, Event*) {}
    virtual void onKeyReleased(EventKeyboard::KeyCode, Event*) {}

    const char* className() const override { return "Layer"; }

private:
    Keep<TouchListener> m_touch_listener;
    Keep<KeyListener> m_key_listener;
    bool m_touch = false, m_key = false;
};

class ColorLayer : public Layer {
public:
    static ColorLayer* create(Rgba color, Size size = {});  // no size: the whole window
    void draw(Renderer&) override;
    const char* className() const override { return "ColorLayer"; }

private:
    Rgba m_fill;
};
