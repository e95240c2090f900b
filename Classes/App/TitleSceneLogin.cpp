/*
 * Turns the server's answers on the title screen into steps towards the lobby or towards choosing
 * an account. A message goes first to the open popups, then to the scene, and then to the account
 * part. A successful login stores the user's data and two flags, whether a warning is pending and
 * whether the shop list was requested; the server options that follow read these flags to decide
 * what holds the user back. A login without an account opens a chain of popups, whose results come
 * back through callbacks. A finished join or move drops the connection and logs in anew.
 */
#include "App/TitleScene.h"
#include "GameLogic/RecodeManager.h"
#include "Net/SocketMng.h"
#include "Popups/Account/Account.h"
#include "Popups/Settings/Notice.h"
#include "Popups/Settings/Setting.h"
#include "Services/Addresses.h"
#include "Services/News.h"
#include "Services/Texts.h"
#include "State/ConfigInfo.h"
#include "UI/Confirm.h"
#include "UI/Messages.h"
#include "UI/NodeFactory.h"
#include "UI/Parts.h"

// Handles at most one message per call. A scene that is leaving returns before it asks the socket
// manager for one.
void CTitleScene::PacketProcess() {
    if (IsLeaving()) return;
    ReceivedMsg message;
    if (!CSocketMng::GetInst()->ProcessPacket_Game(message)) return;
    MsgReader body = message.Reader();
    if (Offer_ToPopups(this, message.id, body)) return;
    // A popup that declined the message may have read part of it, so the scene starts again from
    // the beginning.
    body.Rewind();
    OnMessage(message.id, body);
}

// Messages that are too short are ignored.
bool CTitleScene::OnMessage(int id, MsgReader& body) {
    // A known id returns true even when its body is too short, so true means that the id was
    // recognised, not that something was done. Ids without a case here get their result from
    // OnAccountMessage.
    switch (id) {
        case MSG_LOGIN_RES: {
            Close_Popup(this, kErrorConfirm);  // it says that the server is silent
            LOGIN_RES login;
            if (body.Take(login)) OnLogin(login);
            return true;
        }
        case MSG_LOGIN_FAIL_RES: {
            Close_Popup(this, kErrorConfirm);
            LOGIN_FAIL fail;
            if (body.Take(fail)) OnLoginFailed(fail);
            return true;
        }
        case MSG_AUTO_MATCH_NTF:  // the user is logged in already, but a popup still keeps them here
            if (MATCH_INFO match; body.Take(match)) ShowMatch(match, false);
            return true;
        case MSG_RANK_CLASS_NTF: {
            RANK_CLASS_LIST list;
            // The whole list is copied without a count, so rank_class must have room for as many
            // entries as the message carries.
            if (body.Take(list)) std::copy(std::begin(list.classes), std::end(list.classes), Config().rank_class);
            return true;
        }
        case MSG_NOTICE_AD_NTF: Take_NoticeAD(body); return true;
        case MSG_HELP_VIDEO_NTF: Take_HelpVideos(body); return true;
        case MSG_SERVER_OPTION_NTF: {
            SERVER_OPTION option;
            if (!body.Take(option)) return true;
            // Stored before the tests below, because they and ShowWarning read the options back
            // from Config().server.
            Config().TakeServerOption(option);
            if (Config().server.advert_timer) CSocketMng::GetInst()->ADTimerCreate();
            // Relies on the flags that OnLogin set. A pending warning comes first, and its popup
            // leads on to the lobby. Without one, a requested shop list delays the lobby until
            // MSG_SHOP_INFO_RES arrives; otherwise the lobby can open now.
            if (m_bWarningPending)
                ShowWarning();
            else if (!m_bShopListRequested)
                Go_Lobby();
            return true;
        }
        case MSG_SHOP_INFO_RES: {
            SHOP_INFO info;
            if (!body.Take(info)) return true;
            Config().SetShopInfo(info);
            // With a warning pending, the user's answer to that popup opens the lobby, so the shop
            // list must not do it here.
            if (!m_bWarningPending) Go_Lobby();
            return true;
        }
        default: return OnAccountMessage(id, body);
    }
}

// ---- the login's answer ----

// Opens an account's saved games. Another account may log in without a restart of the app, and must find its own.
static void OpenRecords(CKestruneRecodeManager& records, const std::string& name) {
    // Release comes first so that the previous account's records are closed before the same
    // manager is set up under another name.
    records.Release();
    records.Init(name);
}

// Points the three record managers at the files of one account. The mark is stored before the
// names are put together, since the bookmark name reads it back: the mark "-80" gives
// "BookMark-80".
static void OpenRecords(const std::string& mark) {
    Account().record_mark = mark;
    OpenRecords(g_RecodeManager, Account().RecordsName());
    OpenRecords(g_FRecodeManager, Account().RecordsName() + "_f");
    OpenRecords(g_BookMarkRecodeManager, "BookMark" + Account().record_mark);
}

// The first account to log in becomes the owner of the records, and later ones get a mark made
// from their key. If 57 logged in first, a login by 80 uses the mark "-80", while 57 returns to
// its own records.
static void OpenRecords() {
    const std::string key = std::to_string(Config().own.user_key);
    if (Stored::RecordOwner.Get().empty()) Stored::RecordOwner.Set(key);
    OpenRecords(Stored::RecordOwner.Get() == key ? "" : "-" + key);
}

// Completes a withdrawal whose answer was lost with the connection. Saved games are deleted if the account is gone.
static void SettleWithdrawal(bool is_gone) {
    // The stored note is the account id, a space and the record mark. For the account abc, "abc
    // -80" matches and yields the mark "-80". The space keeps abc from matching a note that
    // belongs to abcd.
    const std::string withdrawn = Stored::Withdrawn.Get(), own = Account().account_id + " ";
    if (!withdrawn.starts_with(own)) return;
    // The note is erased whether or not the account is gone: a login that succeeds shows that the
    // account still exists, so nothing remains to be completed.
    Stored::Withdrawn.Set("");
    if (!is_gone) return;
    // RemoveRecords takes no name, so the withdrawn account's records have to be the open ones
    // when it is called.
    OpenRecords(withdrawn.substr(own.size()));
    RemoveRecords();
}

// Keeps the offer to take a loss back after a lost connection, unless the loss was taken back just before.
static void KeepReverseOffer(const USER_RECORD& before, const USER_RECORD& now) {
    AfterGame& after = Config().after_game;
    // A higher count for the same user means that a loss was taken back: from 1 to 2, for example.
    // Counts of two different users say nothing about each other, hence the test of the key.
    const bool same = before.user_key == now.user_key, taken_back = same && now.rank_reverses > before.rank_reverses;
    if (taken_back) after.rank_change = AfterGame::kSameRank;
    // An offer needs the stored setting and a count below REVERSES_A_DAY. One that is already due
    // stays due only if the user is the same and nothing was taken back; in the other cases it is
    // armed again.
    if (!Stored::ReverseOffer.Get() || now.rank_reverses >= REVERSES_A_DAY)
        after.reverse = AfterGame::kNoOffer;
    else if (after.reverse != AfterGame::kDue || !same || taken_back)
        after.reverse = AfterGame::kArmed;
}

// The order matters: the previous record in config.own is compared with the new one, here and in
// KeepReverseOffer, before it is overwritten. Both flags for the way to the lobby must be set
// before the server options are handled.
void CTitleScene::OnLogin(const LOGIN_RES& login) {
    SettleWithdrawal(false);
    CConfigInfo& config = Config();
    if (config.own.user_key != login.record.user_key) {  // what still waits belongs to the previous account
        // Each call takes one notice out, and an empty one marks the end.
        while (!config.notices.TakeServerNotice().empty()) {}
        CSocketMng::GetInst()->TakeLostRequests();
        config.login.watched_room = -1;
        DropWaitingScreen();
    }
    KeepReverseOffer(config.own, login.record);
    config.own = login.record;
    config.limits = login.tail;
    config.login.event_popup = login.event_popup == 1;
    config.login.friends_enabled = login.friends_enabled == 1;
    config.login.last_address = config.login.device_address;

    // Reports a passed rank test again until the account shows the rank.
    if (Stored::CertFlag.Get() == 0 && Stored::CertOwner.Get() == std::to_string(login.record.user_key)) {
        // While the test is still due, the flag stays 0, so the next login reports it again. Once
        // the server no longer expects it, the flag becomes 1 and the reports stop.
        if (login.record.rank_test_due == 1)
            Send(MSG_RANK_CERT_REQ, OptionRequest(Stored::CertRank.Get()));
        else
            Stored::CertFlag.Set(1);
    }

    if (Find_Popup(this, kJoinPopup)) OnJoined();  // the answer to joining was lost with the connection
    m_bWarningPending = login.warning == 1;
    OpenRecords();
    // ShopCheck_Ver returning false means that the list has to be fetched. The flag then makes the
    // server options wait for it.
    m_bShopListRequested = !config.ShopCheck_Ver();
    if (m_bShopListRequested) Send(MSG_SHOP_INFO_REQ);
    LoginText(Txt::EnteringLobby);
    CSocketMng::GetInst()->SetLoggedIn();
}

void CTitleScene::OnLoginFailed(const LOGIN_FAIL& fail) {
    static constexpr std::pair<int, Txt> kReasons[] = {
        {LOGIN_UNKNOWN, Txt::RefusedNoAccount},     {LOGIN_NOT_VALID, Txt::RefusedBadData},
        {LOGIN_FULL, Txt::RefusedServerFull},       {LOGIN_IN_SERVICE, Txt::RefusedMaintenance},
        {LOGIN_DEVICE_BLOCKED, Txt::RefusedDevice}, {LOGIN_REFUSED, Txt::RefusedLogin}};
    // The server knows no account for this device, which also confirms a withdrawal whose answer
    // was lost.
    if (fail.code == LOGIN_NO_ACCOUNT || fail.code == LOGIN_NO_DEVICE) {
        SettleWithdrawal(true);
        // The user may be choosing an account in a popup already.
        if (TopLayer(this) != this) return Tell_Reconnected(this);
        ChooseAccount(CUI_Synchronize::kFirstOffer);
        return Go(kIdle);
    }
    m_nAskedOn = 0;
    switch (fail.code) {
        case LOGIN_BLOCKED: {
            // Splits the minutes into days, hours and minutes: 1565 gives 1 day, 26 % 24 = 2 hours
            // and 1565 % 60 = 5 minutes. A negative value counts as 0.
            const int minutes = std::max(fail.minutes, 0), days = minutes / 1440, hours = minutes / 60 % 24;
            ShowFault(Text(Txt::AccountBlocked) + Text(Txt::BlockTimeLeft) + " " + std::to_string(days) +
                          Text(Txt::BlockDays) + " " + std::to_string(hours) + Text(Txt::BlockHours) + " " +
                          std::to_string(minutes % 60) + Text(Txt::BlockMinutes),
                      [this] { QuitApp(); });
            return;
        }
        case LOGIN_AGAIN: Go(kStartAnew); return;
        case LOGIN_ELSEWHERE: AskEndOtherLogin(); return;
        case LOGIN_OLD_CLIENT: ShowVersion(CUI_Ver_CheckPopup::kNewerServer, Txt::ServerIsNewer); return;
    }
    // The reasons in the table end the app once the message is answered. A code that is not listed
    // leads to another attempt through kReconnectWait.
    for (const auto& [code, key] : kReasons)
        if (code == fail.code) return ShowFault(Text(key), [this] { QuitApp(); });
    Go(kReconnectWait);
}

void CTitleScene::AskEndOtherLogin() {
    Show_Confirm(this, {.kind = Confirm::EndOtherLogin,
                        .text = Txt::AskEndOtherLogin,
                        .tag = kForceConfirm,
                        .on_result = [this](Answer result) {
                            // Any other answer, such as declining, quits the app, since this login
                            // cannot go on beside the other one.
                            if (result != Answer::EndOtherLogin) return QuitApp();
                            Send(MSG_FORCE_LOGIN_REQ);
                            LoginText(Txt::EndingOtherLogin, 420, 24);
                            Go(kForcedLogin);
                        }});
    Go(kIdle);
}

// The callback is copied into the popup's handler because it runs after this function has
// returned. It may be empty when nothing is to follow the message; calling an empty std::function
// would throw, hence the test.
void CTitleScene::ShowFault(const std::string& text, std::function<void()> after) {
    Show_Message(this, {.text = text, .tag = kMessage, .on_result = [after](int) {
                            if (after) after();
                        }});
}

// Shows a version notice that offers no way on to the lobby: the user can open the store, and any
// other result quits the app.
void CTitleScene::ShowVersion(int kind, Txt key) {
    auto* popup = CUI_Ver_CheckPopup::create(static_cast<CUI_Ver_CheckPopup::Kind>(kind), {{Text(key), -30, 24}});
    popup->showPopup(this, {.tag = kNoticePopup, .on_result = [this](int result) {
                                if (result == CUI_Ver_CheckPopup::kStore)
                                    Open_Address(Get_MarketAddress());
                                else
                                    QuitApp();
                            }});
    Go(kIdle);
}

void CTitleScene::ShowWarning() {
    // The server options may arrive again while the notice is open, and must not put a second one
    // on top.
    if (Find_Popup(this, kNoticePopup)) return;
    const bool last = Config().server.warning_kind != 0;
    auto* popup =
        last ? CUI_Ver_CheckPopup::create(CUI_Ver_CheckPopup::kLastWarning,
                                          {{Text(Txt::NewerVersion), -50, 24}, {Text(Txt::VersionEndsSoon), 10, 22}})
             : CUI_Ver_CheckPopup::create(CUI_Ver_CheckPopup::kWarning, {{Text(Txt::NewerVersion), -30, 24}});
    popup->showPopup(this, {.tag = kNoticePopup, .on_result = [this](int result) {
                                if (result == CUI_Ver_CheckPopup::kStore) {
                                    Open_Address(Get_MarketAddress());
                                } else if (result == CUI_Ver_CheckPopup::kGoOn) {
                                    // Continuing is the one result that leads to the lobby. The
                                    // notice is closed first because Go_Lobby offers the account
                                    // choice only when no popup lies above the scene.
                                    Close_Popup(this, kNoticePopup);
                                    Go_Lobby();
                                } else {
                                    QuitApp();
                                }
                            }});
}

// Enters the lobby only if the user has settled on an account; otherwise the choice is offered. If
// another popup is in front, nothing happens, so that the user can finish there.
void CTitleScene::Go_Lobby() {
    if (Stored::SyncType.Get() >= CHOICE_MADE)
        Go(kLobby);
    else if (TopLayer(this) == this)
        ChooseAccount(CUI_Synchronize::kLoggedIn);
}

// ---- the way to an account ----

bool CTitleScene::OnAccountMessage(int id, MsgReader& body) {
    int32_t result = 0;
    switch (id) {
        case MSG_NICKNAME_RES:
            if (!body.Take(result)) return true;
            // The join popup stays open after a refusal, so another name can be entered. The empty
            // callback adds no further step.
            if (result != PLAIN_YES) {  // the nickname has been taken since it was checked
                ShowFault(Text(Txt::NicknameRefused), {});
                return true;
            }
            OnJoined();
            // A new account ends like a move to an existing one, with a new login. Txt::None will
            // do, because the text for a wrong password is not used with this result.
            OnSynchronized(SYNC_TAKEN_OVER, Txt::None);
            return true;
        case MSG_SYNC_DEVICE_NTF: {
            SYNC_DEVICE device;
            if (!body.Take(device) || device.result == 0) return true;
            // The device takes over the key of the other account, both for this run and in
            // storage. This must precede OnSynchronized, which starts the new login.
            // SYNC_NO_PASSWORD is left out because that move is not complete yet.
            if (device.result >= SYNC_TAKEN_OVER && device.result != SYNC_NO_PASSWORD) {
                Account().SetMD5ID(Str(device.device_key));
                Stored::DeviceKey.Set(Str(device.device_key));
                Stored::SyncType.Set(CHOICE_BY_KEY);
            }
            OnSynchronized(device.result, Txt::MoveWrongPassword);
            return true;
        }
        case MSG_SYNC_RES:
            if (!body.Take(result)) return true;
            if (result >= SYNC_TAKEN_OVER && result != SYNC_NO_PASSWORD) Stored::SyncType.Set(CHOICE_MADE);
            // Results that OnSynchronized can explain or complete go there. The rest drop the
            // connection, and the login begins when the user closes the message.
            if (result >= SYNC_TAKEN_OVER || result == SYNC_WRONG) {
                OnSynchronized(result, Txt::WrongPassword);
            } else {  // the login starts anew, on another connection
                m_nAskedOn = 0;
                CSocketMng::GetInst()->Release(false);
                CSocketMng::GetInst()->CheckConnectStatus(true, false);
                ShowFault(Text(Txt::LogInFailed), [this] { GoLogin(); });
                Go(kIdle);
            }
            return true;
        case MSG_SYNC_REFUSED_NTF:
            if (!body.Take(result)) return true;
            // Whatever the reason, closing the message leads back to the account choice in the
            // layout that was shown last.
            ShowFault(Text(result == SYNC_NOT_NOW          ? Txt::MoveNotNow
                           : result == SYNC_MOVED_RECENTLY ? Txt::MovedRecently
                           : result == SYNC_IN_USE         ? Txt::AccountInUse
                                                           : Txt::LogInFailed),
                      [this] { ChooseAccount(m_nSyncLayout); });
            return true;
        case MSG_PASSWORD_RES:
            if (!body.Take(result)) return true;
            if (result == PLAIN_YES)
                Send_Synchronize();
            else
                ShowFault(Text(Txt::PasswordNotAccepted), [this] { AskPassword(); });
            // Cleared after both outcomes: an accepted password has been followed by the request
            // to synchronize, and a refused one has to be entered again.
            Config().login.sync_password.clear();
            return true;
        case MSG_SYNC_REGISTERED_NTF:
            if (!body.Take(result)) return true;
            Show_Message(this, {.text = Text(result == PLAIN_YES ? Txt::AccountFound : Txt::AccountNotFound),
                                .note = Text(result == PLAIN_YES ? Txt::AccountFoundNote : Txt::AccountNotFoundNote),
                                .tag = kAccountFound,
                                .on_result = [this, result](int) {
                                    // The result is captured by value because the user answers
                                    // after this function has returned.
                                    if (result == PLAIN_YES)
                                        GoLogin();
                                    else
                                        Make_NewMemberButton();
                                }});
            return true;
        default: return false;
    }
}

// Reached by the answer to joining, or by OnLogin when that answer was lost. Storing CHOICE_MADE
// keeps Go_Lobby from asking for an account again.
void CTitleScene::OnJoined() {
    Close_Popup(this, kJoinPopup);
    m_bJoined = true;
    Stored::SyncType.Set(CHOICE_MADE);
}

// From SYNC_TAKEN_OVER up the device has its account, and logs in anew. Only with SYNC_NO_PASSWORD the account needs a
// password first.
void CTitleScene::OnSynchronized(int result, Txt wrong_key) {
    // Tested before the range below, which includes this result; the other way round, the user
    // would be logged in anew without setting a password.
    if (result == SYNC_NO_PASSWORD) {
        Put(Config().own.nickname, Config().login.sync_name);
        AskPassword();
    } else if (result >= SYNC_TAKEN_OVER) {
        Config().login.sync_password.clear();
        // The login belongs to the connection, so the old one is released before the scene
        // reconnects with the account it now has.
        CSocketMng::GetInst()->Release(false);
        LoginText(Txt::EnteringLobby);
        Go(kReconnect);
    } else {
        ShowFault(Text(result == SYNC_WRONG ? wrong_key : Txt::LogInFailed), [this] { ChooseAccount(m_nSyncLayout); });
    }
}

// The popup reports only when it is closed without a password.
void CTitleScene::AskPassword() {
    CUI_Pass_Popup::create()->showPopup(
        this, {.tag = kPasswordPopup, .on_result = [this](int) { ChooseAccount(m_nSyncLayout); }});
}

// Remembers the layout, so that a refusal, a wrong password or a cancelled popup can return to the
// same variant of the choice.
void CTitleScene::ChooseAccount(int layout) {
    m_nSyncLayout = layout;
    LoginText(Txt::None);
    CUI_Synchronize::create(static_cast<CUI_Synchronize::Layout>(layout))
        ->showPopup(this, {.tag = kSyncPopup, .on_result = [this](int result) { OnChoice(result); }});
}

void CTitleScene::OnChoice(int result) {
    if (result == CUI_Synchronize::kClose) return QuitApp();
    Close_Popup(this, kSyncPopup);
    const auto back = [this] { ChooseAccount(m_nSyncLayout); };
    if (result == CUI_Synchronize::kNewAccount) {
        ShowTerms();
    } else if (result == CUI_Synchronize::kOtherAccount) {
        CUI_Synchronize_Mobile::create()->showPopup(this, {.tag = kMobilePopup, .on_result = [this, back](int) {
                                                               Close_Popup(this, kMobilePopup);
                                                               back();
                                                           }});
    } else {
        CUI_Existing_Mobile::create()->showPopup(this, {.tag = kExistingPopup, .on_result = [this, back](int result) {
                                                            Close_Popup(this, kExistingPopup);
                                                            // Keeping the present account needs no new login:
                                                            // the choice is stored and the scene goes straight
                                                            // to the lobby. Any other result returns to the
                                                            // choice.
                                                            if (result != CUI_Existing_Mobile::kKeep) return back();
                                                            Stored::SyncType.Set(CHOICE_MADE);
                                                            Go(kLobby);
                                                        }});
    }
}

void CTitleScene::ShowTerms() {
    CUI_ClausePopup::create()->showPopup(
        this, {.tag = kClausePopup, .on_result = [this](int result) {
                   // Opening one of the two pages leaves the popup in place, so the user can still
                   // agree afterwards. A result that is neither a page nor consent quits the app.
                   switch (result) {
                       case CUI_ClausePopup::kTermsPage:
                           Open_Address(NationCode() == KOREAN ? kTermsPageKorean : kTermsPage);
                           break;
                       case CUI_ClausePopup::kPrivacyPage:
                           Open_Address(NationCode() == KOREAN ? kPrivacyPageKorean : kPrivacyPage);
                           break;
                       case CUI_ClausePopup::kAgree:
                           Close_Popup(this, kClausePopup);
                           Popup_Join();
                           break;
                       default: QuitApp();
                   }
               }});
}

void CTitleScene::Popup_Join() {
    auto* popup = CUI_Join_Popup::create();
    // The popup is not closed when the request is sent; OnJoined does that. If the answer gets
    // lost, OnLogin finds the popup still open and knows that the join succeeded.
    popup->showPopup(this, {.tag = kJoinPopup, .on_result = [this, popup](int result) {
                                if (result != CUI_Join_Popup::kJoin) return QuitApp();
                                // The braces set the fields that are not filled in below to zero.
                                NICKNAME_REQ request{};
                                request.kind = 9;  // a new account
                                Put(request.nickname, popup->Name());
                                Send(MSG_JOIN_REQ, request);
                            }});
    Go(kIdle);
}
