/*
 * Leads the user from start to lobby as a chain of steps. Update() runs every frame, does the work
 * of m_nStep and lets Go() choose the next step; afterwards PacketProcess() usually runs. The path
 * goes through sign-in, the wait for the login server and the login itself, with retries on the
 * way. AskLogin() notes its connection in m_nAskedOn, by which AskLoginAgain() sees that a rebuilt
 * connection needs a new login. Failures end in kIdle, where a login can still go out once the
 * connection is back.
 */
#include "App/TitleScene.h"

#include "Engine/Director.h"
#include "Engine/DrawNode.h"
#include "Engine/Files.h"
#include "Engine/TextField.h"
#include "Net/SocketMng.h"
#include "Popups/Account/Account.h"
#include "Services/Addresses.h"
#include "Services/Bridge.h"
#include "Services/Sounds.h"
#include "Services/Texts.h"
#include "State/ConfigInfo.h"
#include "UI/Confirm.h"
#include "UI/Messages.h"
#include "UI/NodeFactory.h"
#include "UI/Parts.h"

static constexpr double kSilenceSeconds = 40, kAnswerSeconds = 4;
static constexpr int kSignInTries = 7, kLoginTries = 20;

Scene* CTitleScene::scene(const TitleEntry& entry) {
    auto* layer = new CTitleScene(entry);
    layer->autorelease();
    layer->Create();
    Scene* scene = Scene::create();
    scene->setName("title");
    scene->add(layer);
    return scene;
}

// Passes the stored settings to the sound player, the adverts and the account, which keep copies of them.
static void UserDefaultLoad() {
    CSoundPlayer::GetInst().SetOnOff(CSoundPlayer::kEffects, Stored::Effects.Get());
    CSoundPlayer::GetInst().SetOnOff(CSoundPlayer::kMusic, Stored::Music.Get());
    Rewarded_SoundOnOff(Stored::Effects.Get());
    const std::string key = Stored::DeviceKey.Get();
    // Only a key of 32 characters or more is passed on; a shorter one is ignored.
    if (Stored::SyncType.Get() == CHOICE_BY_KEY && key.size() > 31) Account().SetMD5ID(key);
}

void CTitleScene::Create() {
    Config().ResetLogin();
    UserDefaultLoad();
    if (m_Entry.reconnects) CSocketMng::GetInst()->Release(true);
    CSocketMng::GetInst()->CheckConnectStatus(true, false);

    Make_Sprite(this, {.file = "title/title_back.webp"});
    Make_Sprite(this, {.file = "popup/myinfo/member_info.webp",
                       .x = -222,
                       .y = 560,
                       .z = 2,
                       .tag = kVersionPlate,
                       .fixed = {240, 40}});
    char version[32];
    std::snprintf(version, sizeof version, "Ver %d-%d", CLIENT_VERSION, PROTOCOL_VERSION);
    Make_TextTTF(this, {.text = version, .x = -222, .y = 560, .z = 2, .tag = kVersionText, .size = 28, .width = 400});

    AdmobShow_banner(0);
    // Open() stops the music before it makes this scene, so what starts here is not cut off again.
    if (m_Entry.from_loading) My_PlayBGM(0, kReplace);
    everyFrame([this](float) { Update(); });
}

// Both timers restart on every call, even if the step stays the same, so waits and silence count
// from the latest Go().
void CTitleScene::Go(Step step) {
    m_nStep = step;
    m_StepTimer.Start_Time();
    m_SilenceTimer.Start_Time();
}

void CTitleScene::GoLogin() {
    m_nLoginRetry = 0;
    LoginText(Txt::LoggingIn);
    Go(kLogin);
}

void CTitleScene::Update() {
    const auto waited = [this](double seconds) { return m_StepTimer.Check_Time_Over(seconds); };
    CSocketMng& net = *CSocketMng::GetInst();
    switch (m_nStep) {
        case kStart:
            if (m_Entry.reconnects) GetMyIpAddress();
            Go(kLogo);
            break;
        case kLogo:
            if (!waited(0.5)) break;
            Make_Logo();
            Go(kReconnectWait);
            break;
        case kReconnectWait:
            // A first start waits one second. After a reconnect, Make_Logo() has set 3.2 or 5.2 in
            // the step before.
            if (!waited(std::max(m_fReconnectWait, 1.0))) break;
            m_fReconnectWait = 0;
            Go(kSignIn);
            break;
        case kSignIn:
            // Either a sign-in key or an account id is enough to skip the sign-in.
            if (Account().sign_in_key.empty() && Account().account_id.empty()) {
                FirstGoogleLogin();
                GoogleApiClientBuilder(0);
                Go(kSignInWait);
            } else {
                LoginText(Txt::SigningIn);
                Go(kVersionWait);
            }
            return;
        case kSignInAgain:
            GoogleLogin();
            ++m_nSignInTry;
            Go(kSignInWait);
            break;
        case kSignInWait:
            // The key is watched in every frame, so a result is used as soon as it is there.
            // CheckSignIn() comes in only after two seconds without one.
            if (!Account().sign_in_key.empty()) {
                net.Reconnect();
                LoginText(Txt::SigningIn);
                Go(kVersionWait);
            } else if (waited(2)) {
                CheckSignIn();
            }
            break;
        case kVersionWait: CheckVersion(); break;
        case kLogin:
            if (AskLogin()) {
                Go(kLoginWait);
            } else {
                ++m_nLoginRetry;
                Go(kLoginRetry);
            }
            break;
        case kLoginRetry:
            if (!waited(3)) break;
            // Each try without success adds one and waits three seconds, so 20 tries give up after
            // about a minute.
            if (m_nLoginRetry >= kLoginTries)
                SendFailed(Txt::ServerUnreachable);
            else
                Go(kLogin);
            break;
        case kLoginWait:
            if (net.ConnectOK()) m_StepTimer.Start_Time();  // a broken connection is soon rebuilt by itself
            // The timer restarts in each frame with a connection, so this means ten seconds on end
            // without one, not ten seconds since the login.
            if (waited(10))
                SendFailed(Txt::ConnectionLost);
            else
                AskLoginAgain();
            CheckSilence();
            break;
        case kIdle:
            // If the connection was lost and rebuilt while a message is shown, the login is
            // repeated from here too.
            AskLoginAgain();
            CheckSilence();
            break;
        // Repeated every frame: no screen can open while this one still fades in.
        case kLobby:  // an account without an animal has not finished its first visit
            ShowLobby({.new_account = m_bJoined || Config().own.animal_avatar == 0, .goes_on = HasWaitingScreen()});
            return;
        case kStartAnew: ShowTitle({.reconnects = true}); return;
        case kReconnect:
            // The account has changed, so the connection is renewed in stages: one second until
            // the status check, half a second more until Reconnect(), then a new series of logins.
            if (!waited(1)) break;
            net.CheckConnectStatus(true, false);
            Go(kReconnected);
            break;
        case kReconnected:
            if (!waited(0.5)) break;
            net.Reconnect();
            GoLogin();
            break;
        case kForcedLogin:
            if (!waited(5)) break;
            net.CheckConnectStatus(true, false);
            GoLogin();
            break;
    }
    // Steps that break get here, so messages are handled even while they wait. Steps that return
    // leave them for a later frame.
    PacketProcess();
}

void CTitleScene::Make_Logo() {
    const std::string language = ByNation("kor", "chn", "jpn", "eng");
    Make_Sprite(this, {.file = "title/title_" + language + ".webp", .y = -300, .z = 1, .tag = kLogoPicture});
    Make_TextTTF(this, {.text = "Kestrune",
                        .y = -100,
                        .z = 1,
                        .size = 76,
                        .color = {255, 240, 214},
                        .outline = {40, 28, 24, 255},
                        .outline_width = 3});
    // On a first start the wait stays 0 and the address counts as unchanged.
    if (!m_Entry.reconnects) return;
    m_Entry.expected ? LoginText(Txt::LoggingIn) : Alarm_msg(this, Txt::Reconnecting, 1.5f);
    // The server needs a moment to notice that the old connection is gone, longer if the device has a new address.
    LoginState& login = Config().login;
    // Compare before the next line overwrites the old address. The present one was asked for in
    // kStart, and the half second before the logo gives the answer time to arrive.
    m_bAddressChanged = login.device_address != login.last_address;
    login.last_address = login.device_address;
    m_fReconnectWait = m_bAddressChanged ? 5.2 : 3.2;
}

void CTitleScene::LoginText(Txt key, int y, int size) {
    const std::string text = Text(key);
    // CheckVersion() sets the same text in every frame while it waits, and this keeps the label
    // from being rebuilt each time. A new position or size with an unchanged text has no effect
    // either. An empty text just removes the label.
    if (text == m_strLoginText) return;
    m_strLoginText = text;
    Safe_RemoveChildTag(this, {kStatusText});
    if (!text.empty())
        Make_TextTTF(this, {.text = text, .y = static_cast<float>(y), .z = 1, .tag = kStatusText, .size = size});
}

// Called when the sign-in has brought no result for two seconds.
void CTitleScene::CheckSignIn() {
    if (!Files::CanWrite()) {  // an account that is made now would be lost at the next start
        Show_Message(this, {.text = Txt::FolderNotWritable,
                            .note = Files::Writable(),
                            .tag = kErrorConfirm,
                            .on_result = [this](int) { QuitApp(); }});
        return Go(kIdle);
    }
    // While the question about the missing app is open it is not asked again, but sign-in tries go
    // on behind it. If the app gets installed meanwhile, a later try can succeed.
    const bool asked = Find_Popup(this, kSignInConfirm) != nullptr;
    if (!asked && !GetGoogleServiceApp()) {
        Show_Confirm(this, {.kind = Confirm::GamesAppMissing,
                            .text = Txt::GamesAppMissing,
                            .tag = kSignInConfirm,
                            .on_result = [this](Answer result) {
                                if (result == Answer::InstallGamesApp)
                                    Open_Address(kGamesAppPage);
                                else
                                    QuitApp();
                            }});
    } else if (m_nSignInTry >= kSignInTries) {
        // Reached after seven repeats, each followed by two seconds of waiting. If the other
        // question is still open, no second popup covers it, and the tries end all the same.
        if (!asked)
            Show_Confirm(this, {.kind = Confirm::Fault,
                                .text = Txt::SignInFailed,
                                .tag = kErrorConfirm,
                                .on_result = [this](Answer) { QuitApp(); }});
        Go(kIdle);
        return;
    }
    LoginText(Txt::SigningInAgain);
    Go(kSignInAgain);
}

void CTitleScene::CheckVersion() {
    const CSocketMng& net = *CSocketMng::GetInst();
    // Any answer ends the wait. A version error shows its popup, and everything else goes on to
    // the login.
    if (net.LoginServerAnswered()) {
        switch (net.Get_ConnectError()) {
            case CSocketMng::kClientTooOld: ShowVersion(CUI_Ver_CheckPopup::kNewerServer, Txt::ServerIsNewer); break;
            case CSocketMng::kServerTooOld: ShowVersion(CUI_Ver_CheckPopup::kOlderServer, Txt::ServerIsOlder); break;
            default: GoLogin();
        }
    } else if (m_StepTimer.Check_Time_Over(kSilenceSeconds)) {
        // The longer limit has to be tested first: after 41 seconds the four-second limit has
        // passed as well and would hide this branch.
        ShowSilence();
    } else if (m_StepTimer.Check_Time_Over(kAnswerSeconds)) {
        LoginText(Txt::WaitingForServer);
    }
}

// Counts the silence of the server only while no popup or button is shown: then the user can do nothing but wait.
void CTitleScene::CheckSilence() {
    // The timer restarts in every frame with something to click, so the full 40 seconds begin only
    // when that is gone.
    if (TopLayer(this) != this || child(kQuitLayer) || child(kNewAccountLayer))
        m_SilenceTimer.Start_Time();
    else if (m_SilenceTimer.Check_Time_Over(kSilenceSeconds))
        ShowSilence();
}

void CTitleScene::ShowSilence() {
    AskWhenConnected();
    LoginText(Txt::None);
    Show_Confirm(this,
                 {.kind = Confirm::Fault, .text = Txt::ServerSilent, .tag = kErrorConfirm, .on_result = [this](Answer) {
                      QuitApp();
                  }});
    Go(kIdle);
}

bool CTitleScene::AskLogin() {
    CSocketMng& net = *CSocketMng::GetInst();
    // Without a connection nothing is sent, and Update() counts a failed try.
    if (!net.ConnectOK()) return false;
    Config().lobby.tab = 0;
    // Must come before the id is copied into the request, or a first login would go out with an
    // empty one.
    if (Account().account_id.empty()) Account().SetGoogleID(Account().sign_in_key);

    LOGIN_REQ request{};
    Put(request.user_id_short, Account().account_id);
    Put(request.user_id, Account().account_id);
    request.nation_code = static_cast<uint8_t>(NationCode());
    request.device_code = static_cast<uint8_t>(Account().device_code);
    request.address_changed = m_bAddressChanged;
    request.token_1 = net.GameServer().token_1;
    request.token_2 = net.GameServer().token_2;
    request.protocol_version = PROTOCOL_VERSION;
    request.one = 1;
    // Noted before sending, so even a failed Send() is not repeated on the same connection by
    // AskLoginAgain().
    m_nAskedOn = net.Connections();
    return Send(MSG_LOGIN_REQ, request);
}

// Repeats the login on a new connection: the server does not know yet who uses it.
void CTitleScene::AskLoginAgain() {
    const CSocketMng& net = *CSocketMng::GetInst();
    // After a login on connection 1, a rebuilt line has number 2 and gets a new login. AskLogin()
    // then notes 2, so each connection is asked once. With 0 nothing is sent.
    if (m_nAskedOn && net.ConnectOK() && net.Connections() != m_nAskedOn) AskLogin();
}

// Makes the app log in as soon as there is a connection again.
void CTitleScene::AskWhenConnected() {
    // A number from an earlier login stays, since it already differs from that of the next
    // connection. Only 0 would block the login, and -1 matches no connection.
    if (m_nAskedOn == 0) m_nAskedOn = -1;
}

void CTitleScene::SendFailed(Txt key) {
    // Needed when no login has gone out yet: m_nAskedOn is then 0, and kIdle would ignore a
    // connection that comes back.
    AskWhenConnected();
    LoginText(Txt::None);
    Director::get().messageBox(Text(key), Text(Txt::Notice));
    Make_AgainButton();
    Go(kIdle);
}

void CTitleScene::Make_AgainButton() {
    // Removing the old button first keeps a single one under this tag when tries fail repeatedly.
    // While it is shown, CheckSilence() does not count.
    Safe_RemoveChildTag(this, {kQuitLayer});
    Make_Button(this, {.look = kSecond,
                       .text = Txt::Quit,
                       .on_click = [this](int) { QuitApp(); },
                       .y = 420,
                       .z = 1,
                       .tag = kQuitLayer,
                       .size = 28});
}

void CTitleScene::Make_NewMemberButton() {
    Safe_RemoveChildTag(this, {kNewAccountLayer});
    // Both buttons hang on one node, so removing kNewAccountLayer takes them away together.
    Node* buttons = Node::create();
    add(buttons, 1, kNewAccountLayer);
    const auto join = [this](int) {
        My_PlaySound(kClick);
        Safe_RemoveChildTag(this, {kNewAccountLayer});
        Popup_Join();
    };
    const auto quit = [this](int) { QuitApp(); };
    Make_Button(buttons,
                {.look = kMain, .text = Txt::Join, .on_click = join, .y = 225, .tag = kJoinButton, .size = 28});
    Make_Button(buttons,
                {.look = kSecond, .text = Txt::Quit, .on_click = quit, .y = 420, .tag = kQuitButton, .size = 28});
    LoginText(Txt::None);
    Go(kIdle);
}

void CTitleScene::QuitApp() {
    My_PlaySound(kClick);
    Make_StartGameOver(this);
}
