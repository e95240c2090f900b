/*
 * Opens the lobby's settings, display, time and help popups, and leads a newcomer from the welcome
 * to the offer of the rank test. In the first visit each popup is opened from the result callback
 * of the one before, so control passes from ShowFirstVisit to ShowNotCertified, then to
 * OfferRankTest, and ends in a computer game that has rank_test set.
 */
#include "Popups/Settings/DisplayOption.h"
#include "Popups/Settings/FirstVisit.h"
#include "Popups/Settings/Help.h"
#include "Popups/Settings/Setting.h"
#include "Popups/Setup/TimeSetup.h"
#include "Scenes/Lobby/LobbyScene.h"

void CLobbyScene::ShowSettings() { CUI_SettingPopup::create()->showPopup(this); }

void CLobbyScene::ShowDisplayOptions() { CUI_DisplayOption::create()->showPopup(this, {.tag = kDisplayOptions}); }

void CLobbyScene::ShowTimeSetup() { CUI_TimeSetupPopup::create()->showPopup(this); }

void CLobbyScene::ShowHelp() {
    if (NationCode() == 0)
        CUI_VideoHelpPopup::create()->showPopup(this);
    else
        CUI_HelpPopup::create()->showPopup(this);
}

// ---- the first visit, after the choice of an animal: welcome, help if he likes, the offer of the rank test ----

void CLobbyScene::ShowFirstVisit() {
    // Any result but kHelp goes straight on to the offer. For kHelp the welcome is closed by its
    // tag first, and the offer waits until the help popup reports a result, whatever its value.
    CUI_FirstPopup::create()->showPopup(this, {.tag = kFirstVisit, .on_result = [this](int result) {
                                                   if (result != CUI_FirstPopup::kHelp) return ShowNotCertified();
                                                   Close_Popup(this, kFirstVisit);
                                                   CUI_HelpPopup::create()->showPopup(
                                                       this, {.on_result = [this](int) { ShowNotCertified(); }});
                                               }});
}

void CLobbyScene::ShowNotCertified() {
    auto* popup = CUI_Cert_Sys::create(CUI_Cert_Sys::kOffer);
    popup->showPopup(this, {.tag = kMessage, .on_result = [this, popup](int result) {
                                // The popup closes for every result, so the rank test, if it is
                                // chosen, does not open on top of the offer.
                                popup->closePopup();
                                if (result == CUI_Cert_Sys::kTest) OfferRankTest();
                            }});
}

void CLobbyScene::OfferRankTest() {
    CUI_Rank_Cert::create()->showPopup(this, {.tag = kRankTest, .on_result = [this](int result) {
                                                  if (result != CUI_Rank_Cert::kStart) return;
                                                  Close_Popup(this, kRankTest);
                                                  SceneAIGame({.rank_test = true});
                                              }});
}
