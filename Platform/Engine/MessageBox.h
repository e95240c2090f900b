#pragma once
#include "Layer.h"

// A message with a button, drawn over everything else. While it is open, nothing below it gets touches or keys.
class MessageBox : public Layer {
public:
    static MessageBox* create(const std::string& text, const std::string& title);
    static void setButtonText(const std::string& text);  // for all boxes made later
    void draw(Renderer&) override;
    bool onTouchBegan(Touch*, Event*) override { return true; }
    void onTouchEnded(Touch*, Event*) override;
    void onKeyReleased(EventKeyboard::KeyCode, Event*) override;
    const char* className() const override { return "MessageBox"; }

private:
    Rect m_panel, m_band, m_button;
};
