/*
 * Turns touches on a track into a value between two bounds and shows it by a thumb and a clipped
 * progress picture. A touch goes through follow(), which maps its x to a value, then setValue(),
 * which clamps it, moves the pictures and calls onChanged. Changing a bound moves the pictures
 * too, but does not call onChanged. Touches arrive only between onEnter() and onExit().
 */
#include "Slider.h"

#include <cstdio>

// Shows the part of the progress picture that is left of the thumb.
class SliderFill : public Node {
public:
    bool clips() const override { return true; }
};

Slider::Slider() {
    setAnchor(0.5f, 0.5f);
    m_listener = TouchListener::create();
    m_listener->swallow = true;
    m_listener->began = [this](Touch* touch, Event*) {
        // The thumb is tested too, since half of it sticks out beyond the track at either end.
        // Disabling the slider does not stop a drag that has begun.
        if (!m_enabled || !(hit(touch->location()) || m_thumb->hit(touch->location()))) return false;
        press(true);
        follow(touch->location());
        return true;
    };
    m_listener->moved = [this](Touch* touch, Event*) { follow(touch->location()); };
    m_listener->ended = m_listener->cancelled = [this](Touch*, Event*) { press(false); };
}

Slider* Slider::create(const std::string& track, const std::string& progress, const std::string& thumb) {
    // All pictures are loaded before the slider is made, so a missing one leaves nothing half
    // built.
    Sprite* pictures[] = {Sprite::create(track), Sprite::create(progress), Sprite::create(thumb),
                          Sprite::create(thumb)};
    for (Sprite* picture : pictures)
        if (!picture) return nullptr;
    auto* slider = new Slider;
    slider->autorelease();
    const Size size = pictures[0]->size();
    slider->setSize(size);
    slider->add(pictures[0], 0);
    pictures[0]->setPos(size.w / 2, size.h / 2);

    slider->m_filled = new SliderFill;
    slider->m_filled->autorelease();
    slider->m_filled->add(pictures[1]);
    // Anchored at its left edge, so that the narrowing clip node cuts it from the right.
    pictures[1]->setAnchor(0, 0.5f);
    pictures[1]->setPos(0, size.h / 2);
    slider->add(slider->m_filled, 1);

    slider->m_thumb = pictures[2];
    slider->m_thumb_pressed = pictures[3];
    slider->m_thumb_pressed->setVisible(false);
    slider->add(pictures[2], 2);
    slider->add(pictures[3], 2);
    slider->place();
    return slider;
}

void Slider::setMin(float min) {
    m_min = min;
    m_value = std::max(m_value, m_min);
    place();
}

void Slider::setMax(float max) {
    m_max = max;
    // A maximum below the minimum counts as the minimum, here and in setValue(), where std::clamp
    // needs ordered bounds.
    m_value = std::min(m_value, std::max(m_min, m_max));
    place();
}

void Slider::setValue(float value) {
    m_value = std::clamp(value, m_min, std::max(m_min, m_max));
    place();
    if (const auto call = onChanged) call(this);
}

std::string Slider::describe() const {
    char text[64];
    std::snprintf(text, sizeof text, "%g of %g..%g", m_value, m_min, m_max);
    return text;
}

void Slider::onEnter() {
    Node::onEnter();
    Events::get().add(m_listener, this);
}

void Slider::onExit() {
    Events::get().remove(m_listener);
    // Leaving during a drag must bring back the normal thumb.
    press(false);
    Node::onExit();
}

void Slider::follow(Vec2 world) {
    // On a track 200 wide with bounds 0 and 100, x = 50 gives 25; beyond the ends the share stays
    // 0 or 1.
    const float share = std::clamp(toLocal(world).x / size().w, 0.0f, 1.0f);
    setValue(m_min + share * (m_max - m_min));
}

void Slider::place() {
    // Without a range the thumb rests at the left, which also avoids dividing by zero.
    const float share = m_max > m_min ? (m_value - m_min) / (m_max - m_min) : 0;
    const float x = share * size().w;
    for (Sprite* thumb : {m_thumb, m_thumb_pressed}) thumb->setPos(x, size().h / 2);
    m_filled->setSize({x, size().h});
}

void Slider::press(bool pressed) {
    m_thumb->setVisible(!pressed);
    m_thumb_pressed->setVisible(pressed);
}
