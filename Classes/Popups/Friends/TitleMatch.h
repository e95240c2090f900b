#pragma once

#include <span>

#include "State/Records.h"
#include "UI/Popup.h"

// Says that a match for a fame title has begun: who holds the title, who challenges, and a button to watch.
class CUI_TitleMatchPopup : public UI_PopupWindowBase {
public:
    enum Result { kWatch = 5 };  // the popup closes before it reports this
    static CUI_TitleMatchPopup* create(const TITLE_MATCH_INFO& match);
    const char* className() const override { return "TitleMatchPopup"; }

protected:
    void OnPress(int tag) override;
};

// The queue of challengers for a title. The owner sends the request for the pressed button, and closes the popup when
// the answer arrives.
class CUI_vsRequestPopup : public UI_PopupWindowBase {
public:
    enum Result { kReserve = 100, kWithdraw = 101 };
    static CUI_vsRequestPopup* create(int title, std::span<const TITLE_RESERVE> places);  // title 0..9
    const char* className() const override { return "vsRequestPopup"; }
};
