#include "Scenes/Online/GameScene.h"

#include <utility>

#include "Net/SocketMng.h"
#include "Services/Bridge.h"
#include "Services/Requests.h"
#include "Services/Sounds.h"
#include "Services/Texts.h"
#include "UI/Messages.h"
#include "UI/Parts.h"

static constexpr double kSlow = 6;      // seconds of silence before the player is told that the server is slow
static constexpr double kSilence = 15;  // seconds of silence before the connection counts as lost

CGameScene::CGameScene()
    : CRoomScreen({.room_line = 7,
                   .room_label = 50,
                   .move_count = 54,
                   .stars = 51,
                   .time = 75,
                   .turn = {12, 13},
                   .record = {96, 98},
                   .judge = kJudge,
                   .judge_close = kJudgeClose,
                   .marker = 45,
                   .effect = 28,
                   .estimate = 44,
                   .preview = kPreview,
                   .coins = 59,
                   .bar = 103,
                   .notice = 102,
                   .exchange = 70,
                   .details = 119,
                   .watchers = 112},
                  false) {}

Scene* CGameScene::scene() { return SceneOf(new CGameScene, "game"); }

bool CGameScene::init() {
    CConfigInfo& config = Config();
    config.connection.in_game = true;
    config.away.kind = 100;  // no absence yet
    config.away.reported = false;
    config.away.message_seconds = 0;
    config.after_game.rank_change = AfterGame::kSameRank;
    config.adverts.load_failed = false;
    Banner_FullSizeLoad();

    Make_Room();
    Make_Logo(this, 6, true);
    const auto place = [this](int) { callback_chakjum(); };
    Make_MainButton(
        this, {.text = Txt::PlaceStone, .on_click = place, .tag = kPlaceButton, .size = 44, .state = ButtonState::Off});
    Make_GameButtons();
    if (m_nMoveCounter = config.match.room.since_pass; m_nMoveCounter > 0) m_bPassSeen = true;
    m_pBoard->on_refresh = [this] { Gega_Check(); };

    setTouchEnabled(true);
    once(0.5f, [] {
        if (Config().lobby.friends_to_fetch) Send(MSG_FRIEND_LISTS_REQ, int64_t{0});
        Send(MSG_ROOM_READY_REQ, int32_t{Config().match.room.info.room_number});
    });
    once(3, [this] {
        if (!m_bPlaying && !m_bGameOver && !IsLeaving()) WaitForOpponent();
    });
    m_bTellsReturn = HasWaitingScreen();
    every(5, [this](float) {
        if (!m_bSlow && !m_bAlone) CountWatchers();
    });
    return true;
}

void CGameScene::Make_RowButton(int tag, Txt key, void (CGameScene::*press)(), bool on, Txt why_off) {
    static constexpr BoardRow kRow = {{kGiveUp, kFarewell}, {kPass}, {kGreeting}, {kJudge, kJudgeClose}};
    const auto click = [this, press](int) { (this->*press)(); };
    Make_BoardButton(this, kRow, {.text = key, .on_click = click, .z = 3, .tag = tag, .size = ByNation(28, 24, 24, 24)},
                     on, why_off);
}

void CGameScene::Make_GameButtons() {
    Safe_RemoveChildTag(this, {kFarewell});
    Make_RowButton(kGiveUp, Txt::Resign, &CGameScene::callback_giveup, m_bPlaying);
    Make_RowButton(kPass, Txt::Pass, &CGameScene::callback_onerest, false, Txt::PassNotYet);
    Make_RowButton(kGreeting, Txt::GreetingButton, &CGameScene::callback_greeting);
    Make_RowButton(kJudge, Txt::Estimate, &CGameScene::callback_judge);
    Make_RowButton(kJudgeClose, Txt::Ok, &CGameScene::callback_judgeOK);
    Set_ButtonState(this, kJudgeClose, ButtonState::Hidden);
    m_bWatchButtonShown = false;
}

// Shown while the opponent has not come. The challenger in a title match usually sees this, because the holder is
// called later.
void CGameScene::WaitForOpponent() {
    m_bAlone = true;
    const MATCH_INFO& match = Config().match;
    for (int side : {0, 1}) m_Panel[side].Show(match.players[side]);
    if (match.room.info.room_type == ROOM_TITLE_MATCH)
        Make_TextTTF(this, {.text = Text(Txt::TitleMatch), .y = -600, .z = 6, .tag = m_Tags.room_line, .size = 28});
    RoomLabel(Text(Txt::RematchAsked));
    Make_RowButton(kGiveUp, Txt::Resign, &CGameScene::callback_giveup, false);
    Make_RowButton(kGreeting, Txt::Exit, &CGameScene::callback_exit);
}

void CGameScene::Make_EndButtons() {
    Safe_RemoveChildTag(this, {kGiveUp});
    Make_RowButton(kPass, Txt::Pass, &CGameScene::callback_onerest, false);
    if (m_bNoRecord)
        Make_RowButton(kGiveUp, Txt::Resign, &CGameScene::callback_giveup, false);
    else
        Make_RowButton(kFarewell, Txt::GreetingButton, &CGameScene::callback_greeting2);
    Make_RowButton(kGreeting, Txt::Exit, &CGameScene::callback_exit);
}

bool CGameScene::onTouchBegan(Touch*, Event*) {
    End_Hint(this);
    if (m_bMyTurn) m_pBoard->ClearPreview();  // a stone that has been sent stays until the server answers
    return true;
}

void CGameScene::onTouchEnded(Touch* touch, Event*) {
    if (m_bPlaying && m_bMyTurn) m_pBoard->Preview(touch->location(), m_nMyColor + 1);
}

void CGameScene::Update(float seconds) {
    CRoomScreen::Update(seconds);
    ShowSilence(!IsLeaving() && !m_bGameOver && m_RecvDly.Check_Time_Over(kSlow));
    // Late frames can leave messages waiting, so an overdue clock proves nothing while messages still arrive.
    if (IsLeaving() || m_bGameOver || !m_RecvDly.Check_Time_Over(1)) return;
    if (m_RecvDly.Check_Time_Over(kSilence) || m_Clock.Overdue()) {
        Alarm_msg(this, Txt::ConnectionLost, 2);
        ShowTitle({.reconnects = true});
    }
}

void CGameScene::ShowSilence(bool slow) {
    if (std::exchange(m_bSlow, slow) == slow) return;
    slow ? RoomLabel(Text(Txt::WaitingForServer)) : m_bAlone ? RoomLabel(Text(Txt::RematchAsked)) : CountWatchers();
}

// The first notice is about the match that has interrupted another screen. It adds that the user will return there.
void CGameScene::ShowServerNotice(const std::string& text) {
    const bool returns = std::exchange(m_bTellsReturn, false);
    CRoomScreen::ShowServerNotice(returns ? text + "\n\n" + Text(Txt::ReturnsAfterMatch) : text);
}

// ---- leaving ----

bool CGameScene::Ad_Flag() const {
    constexpr int kLongGame = 51, kFewGames = 2, kManyGames = 31, kOldestApiLevel = 20;
    const int games = Config().own.games;
    if (Moves() >= kLongGame && games >= kFewGames && Config().connection.api_level >= kOldestApiLevel) return true;
    return games >= kManyGames && !Config().adverts.load_failed;
}

void CGameScene::callback_exit() {
    if (m_bPlaying || m_bExiting) return;
    My_PlaySound(kClick);
    m_bExiting = true;
    if (m_bGameOver && !Config().own.no_exit_advert && !m_bNoRecord && Config().own.member_grade <= MEMBER_BRONZE &&
        Ad_Flag())
        Banner_FullSizeView();
    Send_LeaveRoom();
}

void CGameScene::OnLeft() {
    SettleGame();
    m_bPlaying ? ShowLobby() : GoBack();  // the lobby leads back to the game that has just begun
}

// Only a running game holds the user here. A match that begins may replace a result that is still on screen.
bool CGameScene::OnMatch() {
    if (m_bPlaying) return false;
    SettleGame();
    return true;
}

void CGameScene::SettleGame() {
    CConfigInfo& config = Config();
    config.connection.in_game = false;
    if (m_bPlaying) config.login.unfinished_asked = false;  // a rematch has begun, and the lobby must find it
    AdmobShow_banner(0);
    if (m_bGameOver && !m_bNoRecord) {
        if (config.own.member_grade == MEMBER_GOLD) Send_GoldPage(1);
        Send_LevelRanking();
    }
    const bool lost = m_bGameOver && !m_bResultOption;
    if (lost && config.after_game.reverse == AfterGame::kArmed && config.own.rank_reverses < REVERSES_A_DAY &&
        config.match.room.info.rated && !m_bLostNothing)
        config.after_game.reverse = AfterGame::kDue;
}
