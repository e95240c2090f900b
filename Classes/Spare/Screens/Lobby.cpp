/*
 * Carries out lobby actions by passing them to the parts of the scene, to the server through Send,
 * or to the popup and sound helpers. Several handlers first call ClosePanel, which also plays the
 * click, and then go on with their own step. State that outlives a call sits in Config(), such as
 * the install step and the amounts of gold and coins. The second stone sound and the change of a
 * balance run later, from actions queued on a node.
 */
#include "Spare/Screens/Lobby.h"

#include <algorithm>

#include "Net/SocketMng.h"
#include "Services/Requests.h"
#include "Services/Sounds.h"
#include "Spare/Popups/Promotions.h"
#include "UI/Messages.h"
#include "UI/Parts.h"

// ---- team games ----

void callback_teammatchsend(CLobbyScene* lobby) {
    My_PlaySound(kClick);
    if (Config().login.team_games_closed) {
        Alarm_msg(lobby, Txt::TeamGamesClosed, 2);
        return lobby->m_Match.EndMatching();
    }
    // The shutdown warning blocks only a new registration; a player who is already matching can
    // still withdraw.
    if (!lobby->m_Match.IsOpen() || (!lobby->m_Match.IsMatching() && Config().connection.shutdown_warning)) return;
    Send(lobby->m_Match.IsMatching() ? MSG_TEAM_MATCH_DELETE_REQ : MSG_TEAM_MATCH_REGIST_REQ);
    // The button gets the opposite of the present state: while matching, the delete request goes
    // out and the button is made with false.
    lobby->m_Match.Make_MatchButton(!lobby->m_Match.IsMatching());
}

// ---- plain panels: nodes with tags of their own, in place of popups ----

void ClosePanel(CLobbyScene* lobby, Panel panel) {
    // The value of Panel is the row number, so the rows must keep the order of the enum: Question
    // is 2 and closes tag 135. Rows with one tag are filled up with 0, which the loop skips.
    static constexpr int kTags[][2] = {{127, 129}, {129, 130}, {135},     {143, 144}, {LobbyTags::kNotice, 154},
                                       {161},      {157, 158}, {159, 160}};  // as Panel
    My_PlaySound(kClick);
    for (const int tag : kTags[static_cast<int>(panel)]) {
        if (tag == 0) continue;
        Close_Popup(lobby, tag);
        Safe_RemoveChildTag(lobby, {tag});
    }
    if (panel == Panel::Notice) lobby->m_Welcome.NextWelcome(false);
}

void callback_friend_invitate_ok(CLobbyScene* lobby) {
    ClosePanel(lobby, Panel::Invitation);
    if (lobby->m_Friends.IsOpen()) lobby->m_Friends.UpdateFriendTab(true);
}

void callback_friend_agree(CLobbyScene* lobby, bool accept) {
    My_PlaySound(kClick);
    for (const int tag : {LobbyTags::kFriendAnswer, LobbyTags::kFriendQuestion}) Close_Popup(lobby, tag);
    CFriendTab::AnswerFriendRequest(accept);
}

void callback_gamewithdrawal_ok(CLobbyScene* lobby) {
    ClosePanel(lobby, Panel::Question);
    Send(MSG_WITHDRAW_REQ);
    lobby->Leave();  // the server ends the connection, which must not lead to the title
    Make_StartGameOver(lobby);
}

// ---- ways into the games without the server ----

void callback_aldeaguk(CLobbyScene* lobby, int type) {
    // Ignores the tap while another layer lies over the lobby. The test comes before the sound, so
    // a blocked tap stays silent.
    if (TopLayer(lobby) != lobby) return;
    My_PlaySound(kClick);
    lobby->m_Solo.SceneAIGame({.rank_test = true, .type = type});
}

void callback_single_Jungsuck(CLobbyScene* lobby) {
    My_PlaySound(kClick);
    lobby->m_Solo.LeaveToPlayAlone();
    ShowJoseki();
}

// ---- sounds, offers ----

void AL_SoundPlay(CLobbyScene* lobby, int index) {
    static constexpr std::pair<Sound, Sound> kPairs[] = {
        {kStoneA, kStoneB}, {kStoneB, kStoneA}, {kStoneA, kStoneA}, {kStoneB, kStoneB}};
    const auto pair = kPairs[index >= 0 && index < std::ssize(kPairs) ? index : 0];
    My_PlaySound(pair.first);
    // The pair is captured by value because the second sound plays after this function has
    // returned.
    lobby->run(Sequence({Delay(0.5f), Call([pair] { My_PlaySound(pair.second); })}));
}

// Only kinds 0 and 1 depend on the daily reward setting; for other kinds the answer is true.
bool CheckTodayFirst(int kind) { return (kind != 0 && kind != 1) || Config().server.daily_reward; }

// Asks, once, for the reward for another app that the user has installed.
void GameInstallCheck(CTimeDly& since_back) {
    constexpr double kInstallSeconds = 10;
    if (Config().own.install_reported == 1) return;
    InstallCheck& install = Config().adverts.install;
    if (install.step == InstallCheck::kBack) {
        since_back.Start_Time();
        install.step = InstallCheck::kWaiting;
    } else if (install.step == InstallCheck::kWaiting && since_back.Check_Time_Over(kInstallSeconds)) {
        // The end of the wait changes the step only; the test of found below runs whatever the
        // step is.
        install.step = InstallCheck::kIdle;
    }
    if (!install.found) return;
    Send_UseItem(ITEM_INSTALL);
    Config().own.install_reported = 1;
    install = {};
}

void onADPopupCallbackFnc(UI_PopupWindowBase* popup, int result, const std::vector<AppAdvert>& entries) {
    // Results outside the entries leave the popup open and open no address.
    const int index = result - CUI_ADPopup::kFirstEntry;
    if (index < 0 || index >= std::ssize(entries)) return;
    popup->closePopup();
    Open_Address(entries[index].link);
}

void callback_lucky_ok(CLobbyScene* lobby) {
    My_PlaySound(kClick);
    Send(MSG_LUCKY_CHANCE_REQ);
    Close_Popup(lobby, LobbyTags::kLuckyChance);
}

void callback_lucky_close(CLobbyScene* lobby) {
    My_PlaySound(kClick);
    Close_Popup(lobby, LobbyTags::kLuckyChance);
    lobby->m_Welcome.AD_Check();
}

// ---- a gain or a cost that floats to the money bar, and counts when it is there ----

void Make_CoinAnimation(CLobbyScene* lobby, Gain kind, int amount) {
    if (amount <= 0) return;
    const bool gold = kind == Gain::Gold, spent = kind == Gain::CoinSpent;
    // Only gold uses the amount: with 50, Gold adds 50, Coin adds 1 and CoinSpent takes 1.
    const int change = gold ? amount : spent ? -1 : 1;
    const float x = gold ? 210 : -286;
    // A spent coin needs no sign here, since to_string already writes -1.
    Label* label = Make_TextTTF(lobby, {.text = (spent ? "" : "+") + std::to_string(change),
                                        .x = x,
                                        .y = spent ? 592.0f : 532.0f,
                                        .z = 9,
                                        .size = 28,
                                        .color = kGold});
    const Vec2 end = ToEngine(x, gold ? 620 : spent ? 570 : 590);
    // Runs at the end of the sequence, 0.6 seconds after the start, so the balance changes only
    // then. Refresh follows the change so that it works with the new amounts.
    const auto arrive = [lobby, gold, change] {
        My_PlaySound(kCoin);
        Config().own.gold += gold ? change : 0;
        Config().own.coins += gold ? 0 : change;
        lobby->m_Coins.Refresh();
        if (gold) Show_Message(lobby, {.text = Txt::EventGold, .tag = LobbyTags::kMessage});
    };
    label->setOpacity(0);
    label->run(
        Sequence({Spawn({FadeIn(0.3f), MoveTo(0.3f, end.x, end.y)}), FadeOut(0.3f), Call(arrive), RemoveSelf()}));
}
