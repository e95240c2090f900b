#pragma once

#include "UI/Messages.h"
#include "UI/Popup.h"

// The popup of Show_Message, for callers that add more to it
class CUI_MultiPopup : public UI_PopupWindowBase {
public:
    static CUI_MultiPopup* create(const MessageSpec& spec) { return Autoreleased(new CUI_MultiPopup(spec)); }
    void Set_AddMent(const TextSpec& text) { Make_TextTTF(m_pContentLayer, text); }
    void Set_AddSprite(const SpriteSpec& picture);       // a picture with a tag pops in
    void UpdateTimer(const std::string& text, int tag);  // rewrites the text with that tag, if there is one
    const char* className() const override { return "MultiPopup"; }

protected:
    explicit CUI_MultiPopup(const MessageSpec& spec);
    void OnPress(int tag) override;
};
