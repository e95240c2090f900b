/*
 * Builds the settings popup and carries out its buttons, from a table of switches and a table of
 * plain buttons. A press arrives in OnPress, which stores a switch and applies it, redraws the
 * states, and then opens a popup, a page or a question. Leaving the app or the account goes
 * through a confirmation first. The friend option is kept in the popup and in Config until
 * closing, when it is compared with its opening value. Deleting the records of an account is a
 * separate function for callers elsewhere.
 */
#include "Popups/Settings/Setting.h"

#include <utility>

#include "GameLogic/RecodeManager.h"
#include "GameLogic/UnfinishedGame.h"
#include "Net/MsgReader.h"
#include "Net/SocketMng.h"
#include "Popups/Account/Account.h"
#include "Popups/Settings/Help.h"
#include "Popups/Settings/Notice.h"
#include "Services/Addresses.h"
#include "Services/Bridge.h"
#include "Services/Sounds.h"
#include "State/ConfigInfo.h"
#include "UI/Confirm.h"
#include "UI/Parts.h"

namespace {

// Music that is switched on starts at once.
void ApplyMusic(bool on) {
    CSoundPlayer::GetInst().SetOnOff(CSoundPlayer::kMusic, on);
    if (on) My_PlayBGM(0, kOnlyWhenSilent);
}

// Rewarded_SoundOnOff gets the same value, so both sound settings stay in step.
void ApplyEffects(bool on) {
    CSoundPlayer::GetInst().SetOnOff(CSoundPlayer::kEffects, on);
    Rewarded_SoundOnOff(on);
}

// Switching off withdraws the offer at once. Switching on arms it only while the day's count is
// below REVERSES_A_DAY; otherwise the present state stays, and only the stored switch changes.
void ApplyTakeBack(bool on) {
    if (!on)
        Config().after_game.reverse = AfterGame::kNoOffer;
    else if (Config().own.rank_reverses < REVERSES_A_DAY)
        Config().after_game.reverse = AfterGame::kArmed;
}

using enum CUI_SettingPopup::Tag;
// One row is one switch. The button for "off" is not listed, as its tag is on_tag + 1, so two rows
// need tags at least 2 apart. Without an apply function, as for the friend alarm, a press only
// stores the value.
const struct {
    int on_tag;
    Txt text;
    const char* plate;
    float y;
    const Stored::Flag& stored;
    void (*apply)(bool on);
} kSwitches[] = {
    {kMusicOn, Txt::SettingMusic, "popup/setting_music.webp", -352, Stored::Music, ApplyMusic},
    {kEffectsOn, Txt::SettingSounds, "popup/setting_sound.webp", -247, Stored::Effects, ApplyEffects},
    {kFriendAlarmOn, Txt::SettingFriendAlerts, "popup/setting_friend_notice.webp", -142, Stored::FriendAlarm, nullptr},
    {kTakeBackOn, Txt::SettingTakeBack, "popup/setting_take_back.webp", -37, Stored::ReverseOffer, ApplyTakeBack}};

// The index is the value of the option that is stored and sent, so the order here is fixed. The
// tags run from kFriendOption, 33 to 35; a fourth entry would get 36, which is kNotices.
constexpr Txt kFriendOptions[] = {Txt::RequestsFromEveryone, Txt::RequestsFromFriends, Txt::RequestsFromNobody};
static_assert(std::size(kFriendOptions) == FROM_NOBODY + 1);

// The next start asks again which account this device shall use.
void ForgetAccountChoice() {
    Stored::SyncType.Set(CHOICE_FORGOTTEN);
    Stored::DeviceKey.Set("");
}

// The server ends the connection when the account is gone. But the connection may also have been lost. So the saved
// games stay until a login finds that there is no such account.
bool IsWithdrawn() {
    // Being still logged in means that the server has not ended the connection, so nothing may be
    // changed yet.
    if (CSocketMng::GetInst()->LoggedIn()) return false;
    // The note keeps the id and the record mark, parted by a space, so that a later login can tell
    // which account was meant.
    Stored::Withdrawn.Set(Account().account_id + " " + Account().record_mark);
    ForgetAccountChoice();
    GoogleLogout();
    return true;
}

}  // namespace

// The file names come from Account(), so this has to run while it still describes the account that
// is gone. Besides the three record stores, the five kinds of unfinished game are removed.
void RemoveRecords() {
    for (CKestruneRecodeManager* records :
         std::initializer_list<CKestruneRecodeManager*>{&g_RecodeManager, &g_FRecodeManager, &g_BookMarkRecodeManager})
        records->Delete_FileAll();
    const CGameNetworkInfo& account = Account();
    for (const std::string& name : {account.RecordsName(), account.PairGameName(), account.RankTestName(),
                                    account.RoomGameName(), account.WatchedGameName()})
        CUnfinishedGame::Remove(name);
    // The owner is only cleared for an account without a record mark.
    if (Account().record_mark.empty()) Stored::RecordOwner.Set("");
}

CUI_SettingPopup* CUI_SettingPopup::create() {
    auto* popup = Autoreleased(new CUI_SettingPopup);
    popup->m_bBackKey = true;
    // Both start with the same value. One follows the presses, the other stays as it is for the
    // comparison in OnClose.
    popup->m_nFriendOption = popup->m_nOpeningOption = Config().own.friend_option;
    popup->MakeFrame({.frame = 7, .title = Txt::SettingsTitle});
    popup->MakeSwitches();
    popup->MakeFriendOption();
    popup->MakeButtons();
    // This must come last, because it looks up the buttons by tag.
    popup->ShowStates();
    return popup;
}

void CUI_SettingPopup::MakeSwitches() {
    for (const auto& row : kSwitches) {
        Make_Sprite(m_pContentLayer, {.file = row.plate, .y = row.y - 2, .z = 2});
        Make_TextTTF(m_pContentLayer, {.text = row.text,
                                       .x = -75,
                                       .y = row.y,
                                       .z = 3,
                                       .size = 28,
                                       .color = {248, 201, 102},
                                       .align = Align::Left,
                                       .width = 260});
        // For the music row these get the tags 23 and 24, the pair that OnPress and ShowStates
        // expect.
        AddButton({.file = "popup/sound_on_1.webp", .x = 110, .y = row.y, .z = 4, .tag = row.on_tag});
        AddButton({.file = "popup/sound_off_1.webp", .x = 215, .y = row.y, .z = 4, .tag = row.on_tag + 1});
    }
}

void CUI_SettingPopup::MakeFriendOption() {
    constexpr float kY = 68;
    Make_Sprite(m_pContentLayer, {.file = "popup/setting_toggle_bg.webp", .y = kY, .z = 2, .fixed = {603, 105}});
    Make_Sprite(m_pContentLayer, {.file = "popup/setting_toggle_bg2.webp", .y = kY, .z = 3, .fixed = {572, 84}});
    for (int i = 0; i < std::ssize(kFriendOptions); ++i) {
        // Three options stand at -186, 0 and 186. The factor i - 1 is the middle of exactly three.
        const float x = 186 * static_cast<float>(i - 1);
        AddButton({.file = "popup/toggle_on.webp", .x = x, .y = kY, .z = 4, .tag = kFriendOption + i});
        Make_TextTTF(m_pContentLayer, {.text = kFriendOptions[i], .x = x, .y = kY - 2, .z = 5, .width = 170});
    }
    Make_TextTTF(m_pContentLayer, {.text = Txt::SettingRequests,
                                   .x = -95,
                                   .y = kY + 74,
                                   .z = 3,
                                   .size = 20,
                                   .color = {248, 201, 102},
                                   .align = Align::Left,
                                   .width = 380});
}

void CUI_SettingPopup::MakeButtons() {
    static constexpr struct {
        int tag;
        Txt text;
        float x, y;
    } kButtons[] = {{kNotices, Txt::SettingsNotices, 200, 181},
                    {kWithdraw, Txt::Withdraw, -200, 301},
                    {kPassword, Txt::PasswordButton, 0, 301},
                    {kHelp, Txt::SettingsHelp, 200, 301},
                    {kTerms, Txt::TermsPage, -200, 421},
                    {kCommunity, Txt::Community, 0, 421},
                    {kQuit, Txt::Quit, 200, 421}};
    for (const auto& [tag, text, x, y] : kButtons)
        AddButton({.file = "popup/popup_bt_5_1.webp", .text = text, .x = x, .y = y, .z = 4, .tag = tag});
}

// The states are read afresh from the stored flags and m_nFriendOption, so a press needs no
// bookkeeping about which button was lit before.
void CUI_SettingPopup::ShowStates() {
    const auto show = [this](int tag, bool chosen) {
        Set_ButtonState(m_pContentLayer, tag, chosen ? ButtonState::On : ButtonState::Unchosen);
    };
    for (const auto& row : kSwitches) {
        show(row.on_tag, row.stored.Get());
        show(row.on_tag + 1, !row.stored.Get());
    }
    for (int i = 0; i < std::ssize(kFriendOptions); ++i) show(kFriendOption + i, i == m_nFriendOption);
}

void CUI_SettingPopup::OnPress(int tag) {
    // Tag 24 matches the music row through on_tag + 1, stores false and calls ApplyMusic(false).
    // Tags of switches have no case further down and end in the default there.
    for (const auto& row : kSwitches) {
        if (tag != row.on_tag && tag != row.on_tag + 1) continue;
        row.stored.Set(tag == row.on_tag);
        if (row.apply) row.apply(tag == row.on_tag);
    }
    if (tag >= kFriendOption && tag < kFriendOption + std::ssize(kFriendOptions))
        m_nFriendOption = Config().own.friend_option = static_cast<int8_t>(tag - kFriendOption);
    ShowStates();

    switch (tag) {
        case kHelp: CUI_HelpPopup::create()->showPopup(this); break;
        case kPassword:
            // A second press must not put another password popup over the first, so the tag is
            // searched before one is created.
            if (!Find_Popup(this, kPasswordPopup)) CUI_Pass_Popup::create()->showPopup(this, {.tag = kPasswordPopup});
            break;
        case kMoveAccount: AskToMove(Txt::AskMoveAccount); break;
        case kLoadAccount: AskToMove(Txt::AskLoadAccount); break;
        case kWithdraw: AskToWithdraw(); break;
        case kCommunity: Open_Address(kCommunityPage); break;
        case kTerms: Open_Address(NationCode() == KOREAN ? kTermsPageKorean : kTermsPage); break;
        case kQuit: AskToQuit(); break;
        case kNotices:
            // A notice that is already known is shown from Config. Otherwise it is requested, and
            // the flag remembers whether the request went out, so that OnMessage can recognise the
            // answer.
            if (const std::string text = Config().notices.Text(); !text.empty())
                Show_Notice(this, CUI_NoticePopup::kDay, text);
            else
                m_bNoticeAsked = Send(MSG_NOTICE_REQ);  // the lobby has not shown it
            break;
        default: break;
    }
    My_PlaySound(kClick);
}

bool CUI_SettingPopup::OnMessage(int id, MsgReader& body) {
    NOTICE_TEXT notice;
    // The order of the tests matters. Another message leaves the flag alone, while a notice clears
    // it even if its body cannot be read, so one request accepts one answer. A notice that was not
    // asked for here returns false and counts as not handled.
    if (id != MSG_NOTICE_RES || !std::exchange(m_bNoticeAsked, false) || !body.Take(notice)) return false;
    Config().notices.SetText(Str(notice.text));
    Show_Notice(this, CUI_NoticePopup::kDay, Config().notices.Text());
    return true;
}

void CUI_SettingPopup::OnClose() {
    // Going from option 0 to 2 and back to 0 sends nothing, since only the first and the last
    // value count.
    if (m_nFriendOption != m_nOpeningOption) Send(MSG_FRIEND_OPTION_REQ, OptionRequest(m_nFriendOption));
}

// Closing the app's window keeps the choice, too.
void CUI_SettingPopup::onExit() {
    // With closing() set, OnClose is left out here, so the option is not sent from this place as
    // well.
    if (!closing()) OnClose();
    UI_PopupWindowBase::onExit();
}

void CUI_SettingPopup::AskToMove(Txt question) {
    Show_Confirm(this, {.kind = Confirm::MoveAccount, .text = question, .on_result = [this](Answer answer) {
                            if (answer != Answer::MoveAccount) return;
                            // The choice has to be forgotten before the app quits, as the next
                            // start reads it. Any other answer changes nothing.
                            ForgetAccountChoice();
                            Quit(this);
                        }});
}

void CUI_SettingPopup::AskToQuit() {
    Show_Confirm(this, {.kind = Confirm::Quit, .text = Txt::AskQuit, .on_result = [this](Answer answer) {
                            if (answer == Answer::Quit) Quit(this);
                        }});
}

void CUI_SettingPopup::AskToWithdraw() {
    Show_Confirm(this, {.kind = Confirm::Withdraw, .text = Txt::AskWithdraw, .on_result = [this](Answer answer) {
                            // If the request cannot be sent, the popup stays as it is. Otherwise
                            // IsWithdrawn is handed over to decide whether the account has gone;
                            // the settings are only changed there, not at the answer.
                            if (answer != Answer::Withdraw || !Send(MSG_WITHDRAW_REQ)) return;
                            Make_StartGameOver(this, IsWithdrawn);
                        }});
}
