#include "MessageBox.h"

#include <algorithm>

#include "Label.h"
#include "Renderer.h"

static constexpr Rgba kShade{0, 0, 0, 140}, kPanel{250, 244, 232}, kRim{120, 84, 48}, kButton{150, 100, 52};
static constexpr Rgba kInk{48, 34, 22}, kButtonInk{255, 250, 240};

MessageBox* MessageBox::create(const std::string& text, const std::string& title) {
    MessageBox* box = new MessageBox;
    box->autorelease();
    const Size window = box->size();
    const float width = std::min(560.f, window.w - 40), margin = 36, button_h = 72;
    Label* heading = Label::create(title, 32, {width - 2 * margin, 0});
    Label* body = Label::create(text, 26, {width - 2 * margin, 0});
    const float heading_h = title.empty() ? 0 : heading->size().h + 20;
    const float height = margin + heading_h + body->size().h + 32 + button_h + margin;
    box->m_panel = {(window.w - width) / 2, (window.h - height) / 2, width, height};
    box->m_button = {window.w / 2 - 110, box->m_panel.y + margin, 220, button_h};

    const float top = box->m_panel.y + height - margin;
    heading->setTextColor(kRim);
    heading->setPos(window.w / 2, top - heading->size().h / 2);
    body->setTextColor(kInk);
    body->setPos(window.w / 2, top - heading_h - body->size().h / 2);
    Label* button = Label::create("OK", 28);
    button->setTextColor(kButtonInk);
    button->setPos(window.w / 2, box->m_button.y + button_h / 2);
    for (Label* label : {heading, body, button}) box->add(label);
    box->setTouchEnabled(true);
    box->setKeyEnabled(true);
    return box;
}

static void Rounded(Renderer& renderer, Rect r, float corner, Rgba color) {
    renderer.fill({r.x + corner, r.y, r.w - 2 * corner, r.h}, color);
    renderer.fill({r.x, r.y + corner, r.w, r.h - 2 * corner}, color);
    for (float x : {r.x + corner, r.x + r.w - corner})
        for (float y : {r.y + corner, r.y + r.h - corner}) renderer.circle({x, y}, corner, color);
}

void MessageBox::draw(Renderer& renderer) {
    renderer.fill({0, 0, m_size.w, m_size.h}, kShade);
    Rounded(renderer, m_panel, 20, kRim);
    Rounded(renderer, {m_panel.x + 3, m_panel.y + 3, m_panel.w - 6, m_panel.h - 6}, 17, kPanel);
    Rounded(renderer, m_button, 16, kButton);
}

void MessageBox::onTouchEnded(Touch* touch, Event*) {
    if (!m_button.has(touch->start()) || !m_button.has(touch->location())) return;
    Events::get().endDoubleClick();
    removeFromParent();
}

void MessageBox::onKeyReleased(EventKeyboard::KeyCode key, Event*) {
    if (key != EventKeyboard::KeyCode::kNone) removeFromParent();
}
