/*
 * Opens the lobby's popups for settings, game time and help, and takes the server's answers about
 * them. The first visit is a chain of result callbacks: the welcome leads, directly or through the
 * help, to the offer of the rank test, and accepting that twice starts a game against the
 * computer. Settings confirmed by the server are written to Config() only when its answer arrives.
 */
#include "Popups/Settings/DisplayOption.h"
#include "Popups/Settings/FirstVisit.h"
#include "Popups/Settings/Help.h"
#include "Popups/Settings/Setting.h"
#include "Popups/Setup/TimeSetup.h"
#include "Scenes/Lobby/LobbyScene.h"
#include "Services/News.h"
#include "UI/Messages.h"

void COptionPages::ShowSettings() { CUI_SettingPopup::create()->showPopup(&m_Lobby); }

void COptionPages::ShowDisplayOptions() { CUI_DisplayOption::create()->showPopup(&m_Lobby, {.tag = kDisplayOptions}); }

void COptionPages::ShowTimeSetup() { CUI_TimeSetupPopup::create()->showPopup(&m_Lobby); }

void COptionPages::ShowHelp() {
    if (NationCode() == KOREAN)
        CUI_VideoHelpPopup::create()->showPopup(&m_Lobby);
    else
        CUI_HelpPopup::create()->showPopup(&m_Lobby);
}

void COptionPages::ShowStarHelp() { CUI_StarHelpPopup::create()->showPopup(&m_Lobby); }

// ---- the first visit, after the choice of an animal: welcome, help if wanted, the offer of the rank test ----

void COptionPages::ShowFirstVisit() {
    CUI_FirstPopup::create()->showPopup(
        &m_Lobby, {.tag = kFirstVisit, .on_result = [this](int result) {
                       if (result != CUI_FirstPopup::kHelp) return ShowNotCertified();
                       Close_Popup(&m_Lobby, kFirstVisit);
                       // The help's result is ignored, so both ways through the welcome end in the
                       // same offer.
                       CUI_HelpPopup::create()->showPopup(&m_Lobby, {.on_result = [this](int) { ShowNotCertified(); }});
                   }});
}

void COptionPages::ShowNotCertified() {
    auto* popup = CUI_Cert_Sys::create(CUI_Cert_Sys::kOffer);
    popup->showPopup(&m_Lobby, {.tag = kMessage, .on_result = [this, popup](int result) {
                                    // Closed on any result, and before the rank test popup opens,
                                    // so the two never lie on top of each other. A result other
                                    // than kTest ends the chain here.
                                    popup->closePopup();
                                    if (result == CUI_Cert_Sys::kTest) OfferRankTest();
                                }});
}

void COptionPages::OfferRankTest() {
    CUI_Rank_Cert::create()->showPopup(&m_Lobby, {.tag = kRankTest, .on_result = [this](int result) {
                                                      // Only kStart closes the popup and starts the game
                                                      // from here.
                                                      if (result != CUI_Rank_Cert::kStart) return;
                                                      Close_Popup(&m_Lobby, kRankTest);
                                                      m_Lobby.m_Solo.SceneAIGame({.rank_test = true});
                                                  }});
}

// ---- the server's answers ----

bool COptionPages::OnMessage(int id, MsgReader& body) {
    int32_t result = 0;
    switch (id) {
        case MSG_HELP_VIDEO_NTF: Take_HelpVideos(body); return true;
        case MSG_PASSWORD_RES:
            // Cleared before the body is read, so the password does not stay in Config() after a
            // refusal or an unreadable answer either.
            Config().login.sync_password.clear();
            if (body.Take(result))
                Show_Message(&m_Lobby, {.text = result == PLAIN_YES ? Txt::PasswordSaved : Txt::PasswordNotSaved,
                                        .tag = kMessage});
            return true;
        case MSG_TIME_SETUP_RES: {
            OPTION_MSG answer;
            // A refusal changes nothing and shows nothing, and the date of the last change stays
            // as it was.
            if (!body.Take(answer) || answer.result != PLAIN_YES) return true;
            // The value comes from the answer, so the record holds what the server has accepted
            // and not what the popup asked for.
            Config().own.time_setting = answer.value;
            Stored::TimeSetupDate.Set(getTodayDateAndYear());
            Alarm_msg(TopLayer(&m_Lobby), Txt::GameTimeChanged, 2);
            return true;
        }
        default: return false;
    }
}
