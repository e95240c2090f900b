#pragma once

#include "UI/Popup.h"

// Sounds, alerts, and who may send game requests; the buttons for help, password and notice; leaving the app, and the
// account. It handles every button itself. A switch takes effect at once, but the friend option is sent to the server
// only when the popup closes.
class CUI_SettingPopup : public UI_PopupWindowBase {
public:
    enum Tag {
        kHelp = 14,
        kPassword,
        kMoveAccount,  // no button leads there
        kLoadAccount,  // no button leads there
        kWithdraw,
        kCommunity,
        kTerms,
        kQuit,
        kMusicOn = 23,  // the "off" of each has the next tag
        kEffectsOn = 25,
        kFriendAlarmOn = 27,
        kTakeBackOn = 29,
        kFriendOption = 33,  // to 35
        kNotices = 36,
        kPasswordPopup
    };
    static CUI_SettingPopup* create();
    void onExit() override;
    const char* className() const override { return "SettingPopup"; }
    bool OnMessage(int id, MsgReader& body) override;

protected:
    void OnPress(int tag) override;
    void OnClose() override;

private:
    void MakeSwitches();
    void MakeFriendOption();
    void MakeButtons();
    void ShowStates();
    void AskToMove(Txt question);
    void AskToQuit();
    void AskToWithdraw();

    bool m_bNoticeAsked = false;
    int m_nFriendOption = 0, m_nOpeningOption = 0;
};

void RemoveRecords();  // deletes the account's games on this device, once the account is gone
