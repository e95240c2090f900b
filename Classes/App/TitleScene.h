#pragma once

#include "App/Screens.h"
#include "Engine/Layer.h"
#include "Net/MsgReader.h"
#include "State/Records.h"
#include "State/TextNames.h"
#include "State/TimeDly.h"

// The screen between start and lobby. It opens the connection, signs the user in when the device has no account yet,
// logs in, and explains why a login failed. Every screen that loses its connection comes back here.
//
// TitleScene.cpp holds the picture and the steps, TitleSceneLogin.cpp the answers of the server and the account's
// popups.
class CTitleScene : public Layer {
public:
    static Scene* scene(const TitleEntry& entry);
    const char* className() const override { return "TitleScene"; }

    enum Step {
        kStart,
        kLogo,
        kReconnectWait,  // until the server has noticed that the old connection is gone
        kSignIn,
        kSignInWait,
        kSignInAgain,
        kVersionWait,  // for the login server
        kLogin,
        kLoginRetry,  // there was no connection
        kLoginWait,
        kIdle,         // waits for a popup or a button
        kForcedLogin,  // until the server has ended the account's other login
        kReconnect,    // the device has got another account
        kReconnected,
        kStartAnew,
        kLobby
    };
    void Go(Step step);
    void QuitApp();

private:
    // Tags
    enum {
        kJoinPopup = 2,
        kNewAccountLayer = 3,
        kQuitLayer = 4,
        kStatusText = 5,
        kClausePopup = 6,
        kVersionPlate = 17,
        kVersionText = 18,
        kNoticePopup = 20,
        kForceConfirm = 21,
        kLogoPicture = 23,
        kJoinButton = 25,
        kQuitButton = 26,
        kSyncPopup = 27,
        kMobilePopup = 28,
        kExistingPopup = 29,
        kPasswordPopup = 30,
        kErrorConfirm = 32,
        kSignInConfirm = 33,
        kMessage = 34,
        kAccountFound = 200
    };

    explicit CTitleScene(const TitleEntry& entry) : m_Entry(entry) {}
    void Create();
    void Update();
    void PacketProcess();
    bool OnMessage(int id, MsgReader& body);
    bool OnAccountMessage(int id, MsgReader& body);

    void GoLogin();  // starts a new series of login tries
    void LoginText(Txt key, int y = 450, int size = 28);
    void Make_Logo();
    void Make_AgainButton();
    void Make_NewMemberButton();
    void CheckSignIn();
    void CheckVersion();
    void CheckSilence();
    void ShowSilence();
    bool AskLogin();
    void AskLoginAgain();
    void AskWhenConnected();
    void SendFailed(Txt key);

    void OnLogin(const LOGIN_RES& login);
    void OnLoginFailed(const LOGIN_FAIL& fail);
    void AskEndOtherLogin();
    void OnJoined();
    void OnSynchronized(int result, Txt wrong_key);
    void Go_Lobby();
    void ShowVersion(int kind, Txt key);
    void ShowWarning();
    void ShowFault(const std::string& text, std::function<void()> after);
    void ChooseAccount(int layout);
    void OnChoice(int result);
    void ShowTerms();
    void AskPassword();
    void Popup_Join();

    TitleEntry m_Entry;
    Step m_nStep = kStart;
    CTimeDly m_StepTimer, m_SilenceTimer;
    int m_nLoginRetry = 0, m_nSignInTry = 0;
    int m_nAskedOn = 0;  // number of the connection with the last login; 0: no login is wanted, -1: log in on the next
    double m_fReconnectWait = 0;
    int m_nSyncLayout = 0;
    std::string m_strLoginText;
    bool m_bAddressChanged = false, m_bShopListRequested = false, m_bWarningPending = false, m_bJoined = false;
};
