#pragma once

#include "UI/Popup.h"

// A text to read, which scrolls when it is long. The notice of the day has a picture below its text. In Korean, this is
// a banner: one of the server's, a default picture, or the advert that the Java part lays over it.
class CUI_NoticePopup : public UI_PopupWindowBase {
public:
    enum Kind { kDay = 0, kService = 1, kTitle = 2, kGame = 3 };
    static CUI_NoticePopup* create(Kind kind, const std::string& text);
    const char* className() const override { return "NoticePopup"; }

    void onExit() override;

private:
    void Make(Kind kind, const std::string& text);
    void MakeBanner();
    bool m_bAdvert = false;  // the Java part shows an advert over the banner
};

// Shows a notice until its button is pressed, then calls `on_close`.
void Show_Notice(Node* owner, CUI_NoticePopup::Kind kind, const std::string& text, int tag = 0,
                 std::function<void()> on_close = {});
