/*
 * Lays out, draws and closes a message box. create() measures the wrapped texts, derives the
 * rectangles of panel, title band and button from them, and adds the labels; draw() paints these
 * rectangles, and onTouchEnded() tests the same button rectangle. Heights count upwards, so the
 * button is at the low end of the panel and the band at the high end.
 */
#include "MessageBox.h"

#include <algorithm>

#include "Label.h"
#include "Renderer.h"

static constexpr Rgba kShade{0, 0, 0, 140}, kPanel{36, 48, 58}, kRim{74, 92, 104}, kBand{240, 194, 92},
    kButton{186, 84, 18};
static constexpr Rgb kInk{255, 255, 255}, kBandInk{0, 0, 0};

static std::string& ButtonText() {
    static std::string text = "OK";
    return text;
}

void MessageBox::setButtonText(const std::string& text) { ButtonText() = text; }

MessageBox* MessageBox::create(const std::string& text, const std::string& title) {
    MessageBox* box = new MessageBox;
    box->autorelease();
    const Size window = box->size();
    // At least 20 stay free on either side: a window 480 wide gives a panel of 440 and texts of
    // 368.
    const float width = std::min(560.f, window.w - 40), margin = 36, button_h = 72;
    Label* heading = Label::create(title, 32, {width - 2 * margin, 0});
    Label* body = Label::create(text, 26, {width - 2 * margin, 0});
    const float band_h = title.empty() ? 0 : heading->size().h + 28;
    // With a heading 38 high and a body of 90, the band is 66 and the panel 66 + 36 + 90 + 32 + 72
    // + 36 = 332.
    const float height = band_h + margin + body->size().h + 32 + button_h + margin;
    box->m_panel = {(window.w - width) / 2, (window.h - height) / 2, width, height};
    box->m_button = {window.w / 2 - 110, box->m_panel.y + margin, 220, button_h};

    const float top = box->m_panel.y + height;
    box->m_band = {box->m_panel.x, top - band_h, width, band_h};
    heading->setTextColor(kBandInk);
    heading->setPos(window.w / 2, top - band_h / 2);
    body->setTextColor(kInk);
    body->setPos(window.w / 2, top - band_h - margin - body->size().h / 2);
    Label* button = Label::create(ButtonText(), 28);
    button->setTextColor(kInk);
    button->setPos(window.w / 2, box->m_button.y + button_h / 2);
    for (Label* label : {heading, body, button}) box->add(label);
    box->setTouchEnabled(true);
    box->setKeyEnabled(true);
    return box;
}

static void Rounded(Renderer& renderer, Rect r, float corner, Rgba color) {
    // Two crossing bars leave out the corners, which four circles fill. The parts overlap, so a
    // translucent colour would be laid on twice there.
    renderer.fill({r.x + corner, r.y, r.w - 2 * corner, r.h}, color);
    renderer.fill({r.x, r.y + corner, r.w, r.h - 2 * corner}, color);
    for (float x : {r.x + corner, r.x + r.w - corner})
        for (float y : {r.y + corner, r.y + r.h - corner}) renderer.circle({x, y}, corner, color);
}

void MessageBox::draw(Renderer& renderer) {
    renderer.fill({0, 0, m_size.w, m_size.h}, kShade);
    Rounded(renderer, m_panel, 20, kRim);
    // Inset by 3 with a corner of 20 - 3 = 17, so that the rim is equally wide around the corners.
    Rounded(renderer, {m_panel.x + 3, m_panel.y + 3, m_panel.w - 6, m_panel.h - 6}, 17, kPanel);
    if (m_band.h > 0) {
        Rounded(renderer, m_band, 20, kBand);
        // Squares off the lower half, so the band is round only at the top, like the panel.
        renderer.fill({m_band.x, m_band.y, m_band.w, m_band.h / 2}, kBand);
    }
    Rounded(renderer, m_button, 16, kButton);
}

void MessageBox::onTouchEnded(Touch* touch, Event*) {
    // A touch must both begin and end on the button; one that slides onto it does not close the
    // box.
    if (!m_button.has(touch->start()) || !m_button.has(touch->location())) return;
    Events::get().endDoubleClick();
    removeFromParent();
}

void MessageBox::onKeyReleased(EventKeyboard::KeyCode key, Event*) {
    if (key != EventKeyboard::KeyCode::kNone) removeFromParent();
}
