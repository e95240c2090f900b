#include "Spare/Popups/Desktop.h"

#include "scenes/ScreenTest.h"

namespace {

class DesktopPopups : public ScreenTest {
protected:
    static constexpr int kPopup = 189;
    template <class POPUP>
    POPUP* Shown(POPUP* popup) {
        const Keep<POPUP> kept = popup;
        Pause(0.5);  // the one before is gone
        popup->showPopup(screen, {.tag = kPopup, .on_result = [this](int button) { result = button; }});
        Pause(0.5);
        return popup;
    }
    CScreen* screen = nullptr;
    int result = 0;
};

TEST_F(DesktopPopups, GoOnOnlyAfterAChoice) {
    screen = Open<CScreen>();
    const auto* languages = Shown(CUI_LanguageSelect_PC::create());
    Press(CUI_LanguageSelect_PC::kOk, kPopup);
    EXPECT_EQ(result, 0);
    for (int tag : {7, 8, +CUI_LanguageSelect_PC::kOk}) Press(tag, kPopup);
    EXPECT_EQ(result, CUI_LanguageSelect_PC::kOk);
    EXPECT_EQ(languages->nation, 0);
    Close_Popup(screen, kPopup);

    result = 0;
    Shown(CUI_ConsentPC::create());
    for (int tag : {CUI_ConsentPC::kBox, CUI_ConsentPC::kBox, CUI_ConsentPC::kAgree}) Press(tag, kPopup);
    EXPECT_EQ(result, 0);
    for (int tag : {CUI_ConsentPC::kBox, CUI_ConsentPC::kAgree}) Press(tag, kPopup);
    EXPECT_EQ(result, CUI_ConsentPC::kAgree);
}

}  // namespace
