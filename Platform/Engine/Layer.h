#pragma once
// A layer is as large as the window. Its position is that of its origin, and it scales about its centre. It has one
// touch listener and one key listener of its own, which setTouchEnabled() and setKeyEnabled() turn on and off. They do
// not change listeners that a screen adds itself.

#include "Events.h"
#include "Node.h"

class Layer : public Node {
public:
    static Layer* create();
    Layer();
    ~Layer() override;
    virtual bool init() { return true; }

    void setTouchEnabled(bool on);  // touches call onTouchBegan, unless a node drawn above takes them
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
    static ColorLayer* create(Rgba color, Size size = {});       // no size: the whole window
    bool onTouchBegan(Touch*, Event*) override { return true; }  // with touches enabled, nothing below it gets any
    void draw(Renderer&) override;
    const char* className() const override { return "ColorLayer"; }

private:
    Rgba m_fill;
};
