/*
 * Builds a popup from a MessageSpec: its two texts share one block, and each button carries its
 * result as its tag, so that OnPress() can close the popup and report that tag unchanged.
 */
#include "UI/MultiPopup.h"

CUI_MultiPopup::CUI_MultiPopup(const MessageSpec& spec) {
    MakeFrame({.with_close = false});
    Make_Lines(
        m_pContentLayer, -30, 300,
        {{.text = spec.text, .z = 1, .size = 28, .width = 550}, {.text = spec.note, .z = 1, .size = 20, .width = 550}});
    const bool two = spec.buttons.size() > 1;
    m_bBackKey = true;
    // The list of buttons must not be empty. With two, m_nEnterTag is left alone, so neither is
    // preset as the answer.
    m_nCloseTag = spec.buttons.back().second;
    if (!two) m_nEnterTag = m_nCloseTag;
    // Two buttons stand at -150 and 150, a single one at 0, so only the right one of a pair gets
    // the look kSecond.
    float x = two ? -150 : 0;
    for (const auto& [caption, result] : spec.buttons) {
        AddButton(
            {.look = x > 0 ? kSecond : kMain, .text = caption, .x = x, .y = 190, .z = 1, .tag = result, .size = 28});
        x += 300;
    }
}

void CUI_MultiPopup::OnPress(int tag) {
    closePopup();
    Report(tag);
}

void CUI_MultiPopup::Set_AddSprite(const SpriteSpec& picture) {
    Sprite* sprite = Make_Sprite(m_pContentLayer, picture);
    if (picture.tag) Action_Inout(sprite, 0.1f, picture.scale, 0.5f, Ease::BackIn);
}

void CUI_MultiPopup::UpdateTimer(const std::string& text, int tag) {
    if (auto* label = dynamic_cast<Label*>(m_pContentLayer->child(tag))) label->setString(text);
}
