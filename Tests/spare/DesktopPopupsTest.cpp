/*
 * Checks that the language and consent popups report a result only once a choice has been made.
 */
#include "Spare/Popups/Desktop.h"

#include "scenes/PopupTest.h"

namespace {

using DesktopPopups = PopupTest;

TEST_F(DesktopPopups, GoOnOnlyAfterAChoice) {
    const auto* languages = Shown(CUI_LanguageSelect_PC::create());
    Press(CUI_LanguageSelect_PC::kOk, kPopup);
    EXPECT_EQ(result, 0);
    // The plus turns the enumerator into an int, so that the list has a single type.
    for (int tag : {7, 8, +CUI_LanguageSelect_PC::kOk}) Press(tag, kPopup);
    EXPECT_EQ(result, CUI_LanguageSelect_PC::kOk);
    EXPECT_EQ(languages->nation, 0);
    Close_Popup(screen, kPopup);

    result = 0;
    Shown(CUI_ConsentPC::create());
    // Two presses tick the box and clear it again, so agreeing does nothing.
    for (int tag : {CUI_ConsentPC::kBox, CUI_ConsentPC::kBox, CUI_ConsentPC::kAgree}) Press(tag, kPopup);
    EXPECT_EQ(result, 0);
    for (int tag : {CUI_ConsentPC::kBox, CUI_ConsentPC::kAgree}) Press(tag, kPopup);
    EXPECT_EQ(result, CUI_ConsentPC::kAgree);
}

}  // namespace
