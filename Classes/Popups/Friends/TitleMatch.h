#pragma once

#include <span>

#include "State/Records.h"
#include "UI/Popup.h"

// A match for a fame title has begun: who holds it, who challenges him, and a way into their room.
class CUI_TitleMatchPopup : public UI_PopupWindowBase {
public:
    enum Result { kWatch = 5 };  // the popup closes before it reports this
    static CUI_TitleMatchPopup* create(const TITLE_MATCH_INFO& match);
    const char* className() const override { return "TitleMatchPopup"; }

protected:
    void OnPress(int tag) override;
};

// Who waits to play the holder of a title. The owner sends what is pressed, and closes it when the answer comes.
class CUI_vsRequestPopup : public UI_PopupWindowBase {
public:
    enum Result { kReserve = 100, kWithdraw = 101 };
    static CUI_vsRequestPopup* create(int title, std::span<const TITLE_RESERVE> places);  // title 0..9
    const char* className() const override { return "vsRequestPopup"; }
};
