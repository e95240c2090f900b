#include <algorithm>

#include "Net/SocketMng.h"
#include "Scenes/Lobby/LobbyScene.h"
#include "Services/Requests.h"
#include "Services/Sounds.h"
#include "Spare/Popups/Promotions.h"
#include "UI/Messages.h"
#include "UI/Parts.h"

// ---- team games ----

void CLobbyScene::callback_teammatchsend() {
    My_PlaySound(kClick);
    if (Config().login.team_games_closed) {
        Alarm_msg(this, Txt::TeamGamesClosed, 2);
        return m_Match.EndMatching();
    }
    if (!m_Match.IsOpen() || (!m_Match.IsMatching() && Config().line.shutdown_warning)) return;
    Send(m_Match.IsMatching() ? MSG_TEAM_MATCH_DELETE_REQ : MSG_TEAM_MATCH_REGIST_REQ);
    m_Match.Make_MatchButton(!m_Match.IsMatching());
}

// ---- plain panels: nodes with tags of their own, in place of popups ----

void CLobbyScene::ClosePanel(Panel panel) {
    static constexpr int kTags[][2] = {{127, 129},     {129, 130}, {135},      {143, 144},
                                       {kNotice, 154}, {161},      {157, 158}, {159, 160}};  // as Panel
    My_PlaySound(kClick);
    for (const int tag : kTags[static_cast<int>(panel)]) {
        if (tag == 0) continue;
        Close_Popup(this, tag);
        Safe_RemoveChildTag(this, {tag});
    }
    if (panel == Panel::Notice) m_Welcome.NextWelcome(false);
}

void CLobbyScene::callback_friend_invitate_ok() {
    ClosePanel(Panel::Invitation);
    if (m_Friends.IsOpen()) m_Friends.UpdateFriendTab(true);
}

void CLobbyScene::callback_friend_agree(bool accept) {
    My_PlaySound(kClick);
    for (const int tag : {kFriendAnswer, kFriendQuestion}) Close_Popup(this, tag);
    CFriendTab::AnswerFriendRequest(accept);
}

void CLobbyScene::callback_gamewithdrawal_ok() {
    ClosePanel(Panel::Question);
    Send(MSG_WITHDRAW_REQ);
    Leave();  // the server hangs up, which must not lead to the title
    Make_StartGameOver(this);
}

// ---- ways into the games without the server ----

void CLobbyScene::callback_aldeaguk(int type) {
    if (TopLayer(this) != this) return;
    My_PlaySound(kClick);
    m_Solo.SceneAIGame({.rank_test = true, .type = type});
}

void CLobbyScene::callback_single_Jungsuck() {
    My_PlaySound(kClick);
    m_Solo.LeaveToPlayAlone();
    ShowJoseki();
}

// ---- sounds, offers ----

void CLobbyScene::AL_SoundPlay(int index) {
    static constexpr std::pair<Sound, Sound> kPairs[] = {
        {kStoneA, kStoneB}, {kStoneB, kStoneA}, {kStoneA, kStoneA}, {kStoneB, kStoneB}};
    const auto pair = kPairs[index >= 0 && index < std::ssize(kPairs) ? index : 0];
    My_PlaySound(pair.first);
    run(Sequence({Delay(0.5f), Call([pair] { My_PlaySound(pair.second); })}));
}

bool CLobbyScene::CheckTodayFirst(int kind) { return (kind != 0 && kind != 1) || Config().server.daily_reward; }

// The reward for another app that the user has installed is asked for once.
void CLobbyScene::GameInstallCheck() {
    constexpr double kInstallSeconds = 10;
    if (Config().own.install_reported == 1) return;
    INSTALL_CHECK& install = Config().adverts.install;
    if (install.step == INSTALL_CHECK::kBack) {
        m_InstallTimer.Start_Time();
        install.step = INSTALL_CHECK::kWaiting;
    } else if (install.step == INSTALL_CHECK::kWaiting && m_InstallTimer.Check_Time_Over(kInstallSeconds)) {
        install.step = INSTALL_CHECK::kIdle;
    }
    if (!install.found) return;
    Send_UseItem(ITEM_INSTALL);
    Config().own.install_reported = 1;
    install = {};
}

void CLobbyScene::onADPopupCallbackFnc(UI_PopupWindowBase* popup, int result, const std::vector<APP_ADVERT>& entries) {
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
    m_Welcome.AD_Check();
}

// ---- a gain or a cost that floats to the money bar, and counts when it is there ----

void CLobbyScene::Make_CoinAnimation(Gain kind, int amount) {
    if (amount <= 0) return;
    const bool gold = kind == Gain::Gold, spent = kind == Gain::CoinSpent;
    const int change = gold ? amount : spent ? -1 : 1;
    const float x = gold ? 210 : -286;
    Label* label = Make_TextTTF(this, {.text = (spent ? "" : "+") + std::to_string(change),
                                       .x = x,
                                       .y = spent ? 592.0f : 532.0f,
                                       .z = 9,
                                       .size = 28,
                                       .color = kGold});
    const Vec2 end = ToEngine(x, gold ? 620 : spent ? 570 : 590);
    const auto arrive = [this, gold, change] {
        My_PlaySound(kCoin);
        Config().own.gold += gold ? change : 0;
        Config().own.coins += gold ? 0 : change;
        m_Coins.Refresh();
        if (gold) Show_Message(this, {.text = Txt::EventGold, .tag = kMessage});
    };
    label->setOpacity(0);
    label->run(
        Sequence({Spawn({FadeIn(0.3f), MoveTo(0.3f, end.x, end.y)}), FadeOut(0.3f), Call(arrive), RemoveSelf()}));
}
