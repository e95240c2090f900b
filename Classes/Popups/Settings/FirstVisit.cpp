/*
 * Builds three notices that guide a new player towards the rank test. Each create function makes a
 * frame, adds the text and gives its buttons the tags that are reported as results; no test is
 * started here. The two notices about a missing certificate share their title and the style of
 * their explanation.
 */
#include "Popups/Settings/FirstVisit.h"

#include "State/ConfigInfo.h"
#include "UI/Avatar.h"

static FrameSpec NotCertifiedFrame(int frame) {
    // The title size depends on the language, because the translations differ in length.
    return {.frame = frame, .title = Txt::NotCertifiedTitle, .title_size = ByNation(32, 32, 24, 28)};
}

static void Make_Explanation(Node* layer, const std::string& text, float y) {
    Make_TextTTF(layer, {.text = text, .y = y, .z = 2, .size = 28, .color = kYellow, .width = 560});
}

CUI_FirstPopup* CUI_FirstPopup::create() {
    auto* popup = Autoreleased(new CUI_FirstPopup);
    popup->MakeFrame({.frame = 2, .title = Txt::WelcomeTitle});
    Put_Avatar(popup->m_pContentLayer, {.user = &Config().own}, 0, -205, 1.2f);  // the user's animal
    Make_TextTTF(popup->m_pContentLayer, {.text = Txt::Welcome, .y = -20, .z = 2, .size = 32, .width = 600});
    popup->AddButton({.look = kMain, .text = Txt::SettingsHelp, .y = 250, .z = 1, .tag = kHelp, .size = 28});
    return popup;
}

CUI_Cert_Sys* CUI_Cert_Sys::create(Kind kind) {
    auto* popup = Autoreleased(new CUI_Cert_Sys);
    popup->MakeFrame(NotCertifiedFrame(2));
    // The extra sentence appears for kAfterGame only; kOffer has a button for the test instead.
    const std::string later = kind == kOffer ? "" : Text(Txt::RankTestLater);
    Make_Explanation(popup->m_pContentLayer, Text(Txt::NotCertifiedText) + later, -36);
    // After a game there is just one button to dismiss the notice, so the picture and the test
    // button below are left out.
    if (kind != kOffer) {
        popup->AddButton({.look = kMain, .text = Txt::Ok, .y = 260, .z = 4, .tag = kClose});
        return popup;
    }
    Make_Sprite(popup->m_pContentLayer, {.file = "popup/rank/rank_up.webp", .y = -220, .z = 2, .scale = 0.8f});
    popup->AddButton({.file = "popup/myinfo/cert_popup_bt_1_1.webp",
                      .text = Txt::RankTest,
                      .x = -150,
                      .y = 260,
                      .z = 1,
                      .tag = kTest,
                      .size = 28,
                      .dx = 44,
                      .scale = 0.87f});  // as tall as its neighbour
    popup->AddButton({.look = kSecond, .text = Txt::Cancel, .x = 150, .y = 260, .z = 4, .tag = kClose});
    return popup;
}

CUI_Rank_Cert* CUI_Rank_Cert::create() {
    auto* popup = Autoreleased(new CUI_Rank_Cert);
    popup->MakeFrame(NotCertifiedFrame(1));
    // Uses the same text as the kOffer notice, but the single button added here starts the test.
    Make_Explanation(popup->m_pContentLayer, Text(Txt::NotCertifiedText), -40);
    popup->AddButton({.file = "popup/option/baduk_setting2_pw_btn_n.webp",
                      .text = Txt::StartRankTest,
                      .y = 190,
                      .z = 4,
                      .tag = kStart,
                      .size = 32});
    return popup;
}
