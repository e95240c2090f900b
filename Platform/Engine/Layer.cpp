/*
 * Connects a node with one touch and one key listener, whose callbacks forward to virtual methods
 * that a subclass overrides. The listeners exist from construction on but are registered with
 * Events only when enabled; the flags remember this for onEnter(). ColorLayer adds a filled
 * rectangle.
 */
#include "Layer.h"

#include "Director.h"
#include "Renderer.h"

// Does not call init(); that is left to the caller.
Layer* Layer::create() {
    Layer* layer = new Layer;
    layer->autorelease();
    return layer;
}

Layer::Layer() {
    m_size = Director::get().winSize();
    m_anchor = {0.5f, 0.5f};
    m_anchor_moves = false;
    m_touch_listener = TouchListener::create();
    m_touch_listener->swallow = true;
    // The callbacks hold a bare `this`, so they must not run after the layer is gone.
    m_touch_listener->began = [this](Touch* touch, Event* event) { return onTouchBegan(touch, event); };
    m_touch_listener->moved = [this](Touch* touch, Event* event) { onTouchMoved(touch, event); };
    m_touch_listener->ended = [this](Touch* touch, Event* event) { onTouchEnded(touch, event); };
    m_touch_listener->cancelled = [this](Touch* touch, Event* event) { onTouchCancelled(touch, event); };
    m_key_listener = KeyListener::create();
    m_key_listener->released = [this](EventKeyboard::KeyCode key, Event* event) { onKeyReleased(key, event); };
}

Layer::~Layer() = default;

void Layer::setTouchEnabled(bool on) {
    m_touch = on;
    if (on)
        Events::get().add(m_touch_listener, this);
    else
        Events::get().remove(m_touch_listener);
}

void Layer::setTouchSwallow(bool on) { m_touch_listener->swallow = on; }

void Layer::setKeyEnabled(bool on) {
    m_key = on;
    if (on)
        Events::get().add(m_key_listener, this);
    else
        Events::get().remove(m_key_listener);
}

void Layer::onEnter() {
    // removal with clean-up has taken the listeners away; a layer that is added again needs them
    if (m_touch) setTouchEnabled(true);
    if (m_key) setKeyEnabled(true);
    Node::onEnter();
}

ColorLayer* ColorLayer::create(Rgba color, Size size) {
    ColorLayer* layer = new ColorLayer;
    layer->m_fill = color;
    // One positive side is enough to replace the window's size from Layer(): {300, 0} gives a
    // layer without height.
    if (size.w > 0 || size.h > 0) layer->setSize(size);
    layer->autorelease();
    return layer;
}

void ColorLayer::draw(Renderer& renderer) { renderer.fill({0, 0, m_size.w, m_size.h}, m_fill); }
