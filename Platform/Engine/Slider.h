#pragma once
#include "Events.h"
#include "Sprite.h"

// A thumb on a track. Every setValue() calls onChanged, also with an unchanged value, since screens may redraw in it.
class Slider : public Node {
public:
    // Null if one of the pictures is missing
    static Slider* create(const std::string& track, const std::string& progress, const std::string& thumb);
    void setMin(float min);
    void setMax(float max);
    void setValue(float value);  // clamped
    float value() const { return m_value; }
    std::function<void(Ref*)> onChanged;
    void setEnabled(bool on) { m_enabled = on; }
    bool enabled() const { return m_enabled; }
    Sprite* thumbNormal() const { return m_thumb; }  // a label must be added to both thumbs
    Sprite* thumbPressed() const { return m_thumb_pressed; }
    void onEnter() override;
    void onExit() override;
    const char* className() const override { return "Slider"; }
    std::string describe() const override;

protected:
    Slider();

private:
    void follow(Vec2 world);
    void place();
    void press(bool pressed);
    Sprite *m_thumb = nullptr, *m_thumb_pressed = nullptr;
    Node* m_filled = nullptr;  // clips the progress picture at the thumb
    Keep<TouchListener> m_listener;
    float m_min = 0, m_max = 100, m_value = 0;
    bool m_enabled = true;
};
