/*
 * Takes a copy of the chosen record, corrects it, plays it into m_Engine and shows it from the
 * last move. The board view and the replay bar both point at this one engine, so tried moves
 * change it too: callback_put copies it first, and callback_real puts the copy back. While an
 * estimate is shown the replay is locked, and both refuse until it is closed. Setup has an order:
 * the record before the view, the replay bar before the jump to the end, the send button before
 * the player panels.
 */
#include "Scenes/Online/GiboView.h"

#include "Services/Sounds.h"
#include "Services/Texts.h"
#include "UI/Messages.h"
#include "UI/Parts.h"
#include "UI/RecordText.h"

Scene* CGiboView::scene() { return SceneOf(new CGiboView, "replay"); }

bool CGiboView::init() {
    m_bTellsExchange = false;
    setTouchEnabled(true);
    TakeRecord();
    Make_View();
    return true;
}

// Records come from files, friends and servers, and may be wrong: an impossible board size is replaced by 19 lines, an
// impossible handicap by none.
void CGiboView::TakeRecord() {
    m_Record = ShownRecords().m_Current;
    CGiboInfo& info = m_Record.info;
    // 13 lines stay as they are, while 12, which is even, and 21, which is too large, become 19.
    if (info.lines < 9 || info.lines > 19 || info.lines % 2 == 0) info.lines = 19;
    if (info.handicap < 0 || info.handicap > 9) info.handicap = 0;
    m_Engine.CalcInit(info.lines, info.handicap, true);
    m_Engine.SetRecordMode(true);
    // Records count points from 0, the engine from 1: a move at 3, 15 is added at 4, 16.
    for (const BDTURN& move : m_Record.moves) m_Engine.CalcAddStone(move.x + 1, move.y + 1, move.color, false);

    // A record from any other set is marked as received, in this copy only, which makes the
    // summary name the players.
    if (&ShownRecords() != &g_RecodeManager) info.game_kind = GAME_RECEIVED;
}

void CGiboView::Make_View() {
    const CGiboInfo& info = m_Record.info;
    Make_Sprite(this, {.file = "lobby/gibo/gibo_bg.jpg"});
    Make_Baduk_BG(this, 1, kBoard, kCompact, info.lines);
    m_pBoard = CBoardView::create(
        this,
        {.engine = &m_Engine, .lines = info.lines, .layout = kCompact, .by_size = info.lines < 19, .last_text = true});
    m_Replay.Create(this, {.engine = &m_Engine, .board = m_pBoard, .tag = kControls});
    m_Replay.Go(m_Engine.m_nRecordCount);

    std::string summary = std::to_string(m_Engine.m_nRecordCount) + Text(Txt::MovesUnit);
    if (const std::string result = ResultText(info.winner, info.end_kind, info.margin); !result.empty())
        summary += "  ·  " + result;
    const std::string black = PlayerName(info, 1), white = PlayerName(info, 2);
    if (info.game_kind == GAME_RECEIVED) summary = (black == white ? black : black + " VS " + white) + "\n" + summary;
    Make_TextTTF(this, {.text = summary,
                        .y = -590,
                        .z = 3,
                        .tag = kSummary,
                        .size = 28,
                        .width = 690,
                        .valign = VAlign::Center,
                        .height = 80});

    Make_TryButtons();
    Make_RowButton(kJudge, Txt::Estimate, 90, &CGiboView::callback_judge);
    // Shares its place with the estimate button, so one of the two is hidden at any time.
    Make_RowButton(kJudgeClose, Txt::Ok, 90, &CGiboView::callback_judgeOK);
    Set_ButtonState(this, kJudgeClose, ButtonState::Hidden);
    Make_RowButton(kExit, Txt::Exit, 270, &CGiboView::callback_exit);
    if (changeGiboTabIndex() == 0 && info.game_kind != GAME_COMPUTER)
        Make_Button(this, {.file = "popup/popup_bt_1_1.webp",
                           .text = Txt::SendRecord,
                           .on_click = [this](int) { callback_sendgibo(); },
                           .x = 248,
                           .y = 556,
                           .z = 3,
                           .tag = kSend,
                           .size = 28});
    Make_Players();
}

void CGiboView::Make_Players() {
    const CGiboInfo& info = m_Record.info;
    // The send button must exist by now if there is to be one. With it the bars end at -350 + 480
    // = 130, to the left of the button centred at 248; without it they end at 350.
    const float left = -350, width = child(kSend) ? 480 : 700;
    for (int side : {0, 1}) {
        const float y = side ? 595 : 516;
        Make_Sprite(
            this, {.file = "popup/watcher_list_bar.webp", .x = left + width / 2, .y = y, .z = 3, .fixed = {width, 72}});
        Make_Sprite(this, {.file = side ? "game/white_s1.png" : "game/black_s1.png", .x = left + 40, .y = y, .z = 4});
        Label* rank = Make_TextTTF(this, {.text = PlayerRank(info, side + 1),
                                          .x = left + width - 24,
                                          .y = y,
                                          .z = 4,
                                          .size = 28,
                                          .color = kBrass,
                                          .align = Align::Right});
        // The name gets what the rank leaves. In a bar of 700 with a rank 80 wide it has 500, from
        // 76 to 576, and the rank begins at 700 - 24 - 80 = 596, which leaves a gap of 20.
        const float room = width - 120 - rank->size().w;
        Make_TextTTF(this, {.text = PlayerName(info, side + 1),
                            .x = left + 76 + room / 2,
                            .y = y,
                            .z = 4,
                            .tag = kNames + side,
                            .size = 32,
                            .align = Align::Left,
                            .width = room,
                            .valign = VAlign::Center,
                            .height = 60});
    }
}

// The last argument chooses only the picture. An unlit button still calls its method, so
// callback_put and callback_real check m_bTryMode themselves.
void CGiboView::Make_RowButton(int tag, Txt key, float x, void (CGiboView::*press)(), bool on) {
    Make_Button(this, {.file = on ? "game/baduk_game_s_btn_1_n.webp" : "game/baduk_game_s_btn_2_n.webp",
                       .text = key,
                       .on_click = [this, press](int) { (this->*press)(); },
                       .x = x,
                       .y = 433,
                       .z = 3,
                       .tag = tag,
                       .size = 28});
}

// Only the button that can be pressed now is lit.
void CGiboView::Make_TryButtons() {
    Safe_RemoveChildTag(this, {kTry, kReturn});
    Make_RowButton(kTry, Txt::Study, -270, &CGiboView::callback_put, !m_bTryMode);
    Make_RowButton(kReturn, Txt::ReturnToRecord, -90, &CGiboView::callback_real, m_bTryMode);
}

void CGiboView::Update(float seconds) {
    m_Replay.Update();
    CScreen::Update(seconds);
}

void CGiboView::onTouchEnded(Touch* touch, Event*) {
    // After a successful try the next colour is already the other side's, so its opposite is the
    // stone just played.
    if (m_bTryMode && m_Replay.Try(touch->location())) PlayStone(CBadukEngine::GetAntiColor(m_Replay.NextColor()));
}

void CGiboView::callback_put() {
    if (m_bTryMode) return;
    if (m_Replay.locked()) return Alarm_now(this, Txt::CloseWithOk);
    My_PlaySound(kClick);
    m_Replay.Stop();
    // The position is kept beside the copy, because it comes from the replay bar and not from the
    // engine.
    m_TryBackup = m_Engine;
    m_nTryBackupPos = m_Replay.position();
    m_bTryMode = true;
    Make_TryButtons();
}

void CGiboView::callback_real() {
    if (!m_bTryMode) return;
    if (m_Replay.locked()) return Alarm_now(this, Txt::CloseWithOk);
    My_PlaySound(kClick);
    m_Replay.Stop();
    // Copied into the same object, because the board and the replay bar hold its address. The jump
    // comes last, so that it shows the old position from the restored moves.
    m_Engine = m_TryBackup;
    m_bTryMode = false;
    Make_TryButtons();
    m_Replay.Go(m_nTryBackupPos);
}

void CGiboView::callback_judge() {
    My_PlaySound(kClick);
    const CGiboInfo& info = m_Record.info;
    // During a try the record's game lies in the backup, so the test for the end compares with
    // that and not with the tried moves.
    const CBadukEngine& game = m_bTryMode ? m_TryBackup : m_Engine;
    const int moves = m_Replay.position();
    const bool over = IsEndOf(game, m_Engine, moves);
    // If the estimate cannot run, nothing has been locked or swapped yet, and the screen stays as
    // it was.
    if (!m_Estimate.Run(m_Engine, moves, over ? CEstimate::AfterGame(info.end_kind) : CEstimate::kEarly)) return;
    m_Estimate.Show(
        this,
        {.lines = info.lines, .handicap = info.handicap, .layout = kCompact, .theme = true, .z = 5, .tag = kMarks});
    m_Replay.Lock(true);
    Set_ButtonState(this, kJudge, ButtonState::Hidden);
    Set_ButtonState(this, kJudgeClose, ButtonState::On);
}

void CGiboView::callback_judgeOK() {
    My_PlaySound(kClick);
    // The marks belong to one position, so the replay is unlocked only after they are gone.
    m_Estimate.Hide();
    m_Replay.Lock(false);
    Set_ButtonState(this, kJudge, ButtonState::On);
    Set_ButtonState(this, kJudgeClose, ButtonState::Hidden);
}

void CGiboView::callback_exit() {
    My_PlaySound(kClick);
    ShowLobby({.restore_records = true});
}
