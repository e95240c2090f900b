/*
 * Holds lobby actions that stand largely apart from each other: registering for team games,
 * closing panels, answering questions, sounds, rewards and adverts, and the look-up of places and
 * font sizes by tag. They meet in the lobby's state, above all m_nTab, m_nState and Config().
 * ClosePanel plays the click itself, so the callbacks that go through it do not.
 */
#include <algorithm>

#include "Net/SocketMng.h"
#include "Popups/Rewards/Promotions.h"
#include "Scenes/Lobby/LobbyScene.h"
#include "Services/Requests.h"
#include "Services/Sounds.h"
#include "UI/Messages.h"
#include "UI/Parts.h"

// ---- team games ----

void CLobbyScene::callback_teammatchsend() {
    My_PlaySound(kClick);
    if (Config().login.team_games_closed) {
        Alarm_msg(this, Txt::TeamGamesClosed, 2);
        return EndMatching();
    }
    // A shutdown warning stops a new registration but not the withdrawal of a running one. On any
    // other tab the call does nothing.
    if (m_nTab != kMatch || (!m_bMatching && Config().line.shutdown_warning)) return;
    Send(m_bMatching ? MSG_TEAM_MATCH_DELETE_REQ : MSG_TEAM_MATCH_REGIST_REQ);
    // The button changes at once, ahead of the server's answer; m_bMatching itself is not touched
    // here.
    Make_MatchButton(!m_bMatching);
}

// ---- plain panels: nodes with tags of their own, in place of popups ----

void CLobbyScene::ClosePanel(Panel panel) {
    // The rows follow the order of Panel, which serves as the index. Each row has room for two
    // tags, and one that names a single tag is filled up with 0, which the loop skips.
    static constexpr int kTags[][2] = {{127, 129}, {129, 130}, {135}, {143, 144}, {kNotice, 154}, {161}};  // as Panel
    My_PlaySound(kClick);
    for (const int tag : kTags[static_cast<int>(panel)]) {
        if (tag == 0) continue;
        // A tag may belong to a popup or to a plain node, so both ways of removing it are tried.
        Close_Popup(this, tag);
        Safe_RemoveChildTag(this, {tag});
    }
    // The notice is one step of the welcome, so closing it has to set the next step going.
    if (panel == Panel::Notice) NextWelcome(false);
}

void CLobbyScene::callback_friend_invitate_ok() {
    ClosePanel(Panel::Invitation);
    if (m_nTab == kFriends) UpdateFriendTab(true);
}

void CLobbyScene::callback_friend_agree(bool accept) {
    My_PlaySound(kClick);
    // Closes the question and the answer alike, whichever is open, before the reply is passed on.
    for (const int tag : {kFriendAnswer, kFriendQuestion}) Close_Popup(this, tag);
    AnswerFriendRequest(accept);
}

void CLobbyScene::callback_gamewithdrawal_ok() {
    ClosePanel(Panel::Question);
    Send(MSG_WITHDRAW_REQ);
    m_nState = Leaving;  // the server hangs up, which must not lead to the title
    Make_StartGameOver(this);
}

void CLobbyScene::menuCloseCallback() { Director::get().end(); }

// ---- sounds, offers ----

void CLobbyScene::AL_SoundPlay(int index) {
    static constexpr std::pair<Sound, Sound> kPairs[] = {
        {kStoneA, kStoneB}, {kStoneB, kStoneA}, {kStoneA, kStoneA}, {kStoneB, kStoneB}};
    // An index outside the table falls back to the first pair: both -1 and 4 play kStoneA and then
    // kStoneB.
    const auto pair = kPairs[index >= 0 && index < std::ssize(kPairs) ? index : 0];
    My_PlaySound(pair.first);
    // The pair is captured by value, because the second sound plays half a second after this
    // function has returned.
    run(Sequence({Delay(0.5f), Call([pair] { My_PlaySound(pair.second); })}));
}

// Kinds 0 and 1 depend on the server's daily_reward; any other kind, such as 2, gives true.
bool CLobbyScene::CheckTodayFirst(int kind) { return (kind != 0 && kind != 1) || Config().server.daily_reward; }

// The reward for another app that the user has installed is asked for once.
void CLobbyScene::GameInstallCheck() {
    constexpr double kInstallSeconds = 10;
    if (Config().own.install_reported == 1) return;
    INSTALL_CHECK& install = Config().adverts.install;
    // The first call after kBack starts the clock, and a call after more than kInstallSeconds ends
    // the wait. These steps do not set `found`, which is looked at below whatever the step is.
    if (install.step == INSTALL_CHECK::kBack) {
        m_InstallTimer.Start_Time();
        install.step = INSTALL_CHECK::kWaiting;
    } else if (install.step == INSTALL_CHECK::kWaiting && m_InstallTimer.Check_Time_Over(kInstallSeconds)) {
        install.step = INSTALL_CHECK::kIdle;
    }
    if (!install.found) return;
    Send_UseItem(ITEM_INSTALL);
    // Marked without waiting for an answer, so the next call returns at the top and the reward is
    // not requested twice.
    Config().own.install_reported = 1;
    install = {};
}

void CLobbyScene::onADPopupCallbackFnc(UI_PopupWindowBase* popup, int result, const std::vector<APP_ADVERT>& entries) {
    // Results from kFirstEntry upwards stand for adverts: kFirstEntry + 2 opens entries[2]. Any
    // result outside the list returns before the popup is closed.
    const int index = result - CUI_ADPopup::kFirstEntry;
    if (index < 0 || index >= std::ssize(entries)) return;
    popup->closePopup();
    Open_Address(entries[index].link);
}

void CLobbyScene::callback_lucky_ok() {
    My_PlaySound(kClick);
    Send(MSG_LUCKY_CHANCE_REQ);
    Close_Popup(this, kLuckyChance);
}

void CLobbyScene::callback_lucky_close() {
    My_PlaySound(kClick);
    Close_Popup(this, kLuckyChance);
    // Declining goes on to the adverts, which accepting does not do here.
    AD_Check();
}

// ---- measures by tag ----

std::optional<Vec2> CLobbyScene::Get_Position(int tag) {
    // Repeats places that are also given where the nodes are made, such as the small buttons in
    // ChangeLowButton, so a change belongs in both. The table is built at each call because the
    // place of kRecordLists depends on the member grade.
    const struct {
        int tag;
        Vec2 at;
    } places[] = {{kGround, {0, 0}},
                  {kLogo, {-95, -585}},
                  {kMatchTab, {-282, -432}},
                  {kWatchTab, {-141, -432}},
                  {kRankTab, {0, -432}},
                  {kRecordTab, {141, -432}},
                  {kFriendTab, {282, -432}},
                  {CMyGiboListView::kList, {0, 10}},
                  {CWatchListView::kList, {0, 10}},
                  {kBigButton, {0, 395}},
                  {kDeleteButton, {0, 544}},
                  {kMyInfo, {-295, 395}},
                  {kSinglePlay, {-190, 395}},
                  {kDisplay, {190, 395}},
                  {kSettings, {295, 395}},
                  {kUserLine, {0, -505}},
                  {kRecordLists, {Config().own.member_grade == 4 ? -268.f : -250.f, -310}},
                  {kFriendLists, {-166, -310}},
                  {kFriendLists + 4, {166, -310}},
                  {kWatchKinds, {-223, -310}},
                  {kWatchKinds + 2, {0, -310}},
                  {kWatchKinds + 4, {223, -310}},
                  {kRankings, {-253.5f, -310}},
                  {kRankings + 1, {0, -310}},
                  {kRankings + 2, {223, -310}},
                  {132, {-286, 532}},
                  {177, {210, 532}},
                  {CFriendTable::kList, {22, 350}},
                  {CFriendTable::kList + 1, {0, -193}},
                  {kClock, {0, -507}},
                  {kNoticeBar, {0, -760}},
                  {2000, {210, -507}}};
    for (const auto& place : places)
        if (place.tag == tag) return place.at;
    // An unknown tag gives no value instead of {0, 0}, which is the real place of kGround.
    return std::nullopt;
}

int CLobbyScene::Get_FontSize(int tag) {
    // Added to every size below: kRankings gives 28 where this is 4, and 24 where it is 0.
    const int korean = ByNation(4, 0, 0, 0);
    switch (tag) {
        case kTabPicture:
        case kFriendLists:
        case kWatchKinds + 2: return korean + 32;
        case kMatchTab: return korean + ByNation(36, 32, 32, 32);
        // Grade 4 gets smaller letters, and Get_Position starts its row further left, at -268
        // instead of -250; the two belong together.
        case kRecordLists: return korean + (Config().own.member_grade == 4 ? 24 : 32);
        case kWatchKinds: return korean + ByNation(32, 32, 22, 48);
        case kRankings: return korean + 24;
        default: return korean + 28;
    }
}
