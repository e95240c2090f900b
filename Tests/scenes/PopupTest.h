#pragma once

#include "ScreenTest.h"
#include "UI/Popup.h"

// One popup after another, on a screen that does nothing else
class PopupTest : public ScreenTest {
protected:
    static constexpr int kPopup = 189;

    void SetUp() override {
        ScreenTest::SetUp();
        screen = Open<CScreen>();
    }
    template <class POPUP>
    POPUP* Shown(POPUP* popup) {
        const Keep<POPUP> kept = popup;
        Pause(0.5);  // until the popup before has gone
        popup->showPopup(screen, {.tag = kPopup, .on_result = [this](int button) { result = button; }});
        Pause(0.5);
        return popup;
    }
    bool IsOpen(int tag = kPopup) const { return Find_Popup(screen, tag); }

    CScreen* screen = nullptr;
    int result = 0;
};
