/*
 * Holds what the offline game screens share: the board, the buttons below it, playing stones, the
 * count, and keeping an unfinished game. A touch sets a preview, PlayPreview() takes its point,
 * and PlayStoneAt() checks it and changes engine and view together. The derived screen supplies
 * Unfinished(), KeptName() and the reaction to answers, while m_Look supplies tags and positions.
 * The engine must hold its game before Make_Board() draws it, and m_bDone decides whether leaving
 * still writes the game to its file.
 */
#include "Scenes/Offline/OfflineScreen.h"

#include "Popups/Settings/Notice.h"
#include "Services/Bridge.h"
#include "Services/Sounds.h"
#include "UI/Messages.h"
#include "UI/Parts.h"

static constexpr int kBoardPicture = 5;

void COfflineScreen::NewGame(int lines, int handicap) {
    m_Engine.CalcInit(lines, handicap, true);
    m_Engine.SetRecordMode(true);
}

int COfflineScreen::Captures(int color) const {
    const BADUK_INFO& board = *m_Engine.m_pBadukPan;
    return color == kBlackStone ? board.m_nCapture1 : board.m_nCapture2;
}

void COfflineScreen::Make_Board() {
    // For 13 lines this loads game/badukpan_line_13.jpg, so each board size in use needs its
    // picture.
    const std::string board = "game/badukpan_line_" + std::to_string(Lines()) + ".jpg";
    Make_Sprite(this, {.file = "game/go_gameback.jpg", .z = m_Look.z});
    Make_Sprite(this, {.file = board, .y = kBoardY[kNormal], .z = m_Look.z, .tag = kBoardPicture});
    m_pBoard = CBoardView::create(this, {.engine = &m_Engine,
                                         .lines = Lines(),
                                         .z = m_Look.z + 1,
                                         .theme = false,
                                         .by_size = true,
                                         .pop_in = true,
                                         .effect = true,
                                         .effect_tag = m_Look.effect,
                                         .marker_tag = m_Look.marker,
                                         .preview_tag = m_Look.preview});
    // A resumed game already has stones in the engine, and these calls show them and mark the last
    // one.
    m_pBoard->Refresh();
    m_pBoard->MarkLast(Moves());
    setTouchEnabled(true);

    Make_RowButton(m_Look.judge, Txt::Estimate, [this] { callback_judge_check(); });
    Make_RowButton(m_Look.judge_close, Txt::Ok, [this] { callback_judgeOK(); });
    // Both buttons must exist by now, because this shows one and hides the other.
    ShowJudgeButton(false);
}

void COfflineScreen::Make_RowButton(int tag, Txt text, std::function<void()> press, bool on, Txt why_off) {
    const auto click = [press = std::move(press)](int) { press(); };
    Make_BoardButton(this, m_Look.row,
                     {.text = text, .on_click = click, .z = m_Look.z + 3, .tag = tag, .size = m_Look.caption_size}, on,
                     why_off);
}

void COfflineScreen::Ask(Confirm kind, const std::string& text, int tag, std::optional<bool> won) {
    // The answer does not come back from this call but through the callback, so a caller must not
    // rely on code after Ask() to act on it.
    const auto answered = [this](Answer answer) { onBtnClickConfirmCallbackFnc(answer); };
    Show_Confirm(this, {.kind = kind, .text = text, .tag = tag, .won = won, .on_result = answered});
}

void COfflineScreen::AskToSave(Confirm kind, Txt why, int tag) {
    // A reason, such as a failed save, stands on a line of its own above the question.
    Ask(kind, why == Txt::None ? Text(Txt::AskSaveRecord) : Text(why) + "\n" + Text(Txt::AskSaveRecord), tag);
}

// ---- stones ----

bool COfflineScreen::onTouchBegan(Touch*, Event*) {
    End_Hint(this);
    // An old preview goes away even if the new touch does not lead to another.
    m_pBoard->ClearPreview();
    return true;
}

void COfflineScreen::Chak_Su(Vec2 touch, int color) {
    if (!RecordFull()) m_pBoard->Preview(touch, color);
}

bool COfflineScreen::PlayStoneAt(int x, int y, int color) {
    // Both checks come before any change, so after false the engine and the view are as they were.
    // A negative result means that the stone may not be played.
    if (RecordFull() || m_Engine.CalcStone_Check(x, y, color) < 0) return false;
    m_Engine.CalcAddStone(x, y, color, false);
    m_pBoard->Place(x, y);
    return true;
}

bool COfflineScreen::PlayPreview(int color) {
    if (!m_pBoard->HasPreview()) {
        // With a full record no hint appears, since the missing preview then has nothing to do
        // with the chosen point.
        if (!RecordFull()) Alarm_hint(this, m_pBoard->WhyNoPreview());
        return false;
    }
    // Read before the preview is cleared. The preview is gone afterwards even if the stone is
    // refused.
    const int x = m_pBoard->previewX(), y = m_pBoard->previewY();
    m_pBoard->ClearPreview();
    return PlayStoneAt(x, y, color);
}

// ---- the count ----

EstimateSpec COfflineScreen::CountSpec() const {
    return {.lines = Lines(),
            .handicap = m_Engine.m_nHandicap,
            .title = m_Look.count_title,
            .rows_y = m_Look.count_rows_y,
            .z = m_Look.z + 8,
            .tag = m_Look.estimate};
}

void COfflineScreen::ShowEstimate() {
    // With no moves or a failed count there is neither sound nor display, and the buttons stay as
    // they are.
    if (Moves() == 0 || !m_Estimate.Run(m_Engine, Moves(), CEstimate::kEarly)) return;
    My_PlaySound(kClick);
    Judge_Make();
}

// Shows the count that m_Estimate already holds, so a successful Run() has to come before it.
void COfflineScreen::Judge_Make() {
    m_Estimate.Show(this, CountSpec());
    ShowJudgeButton(true);
}

// Kept apart from callback_judgeOK() so that the count can also be closed without the click sound.
void COfflineScreen::CloseEstimate() {
    m_Estimate.Hide();
    ShowJudgeButton(false);
}

void COfflineScreen::callback_judgeOK() {
    My_PlaySound(kClick);
    CloseEstimate();
}

void COfflineScreen::ShowJudgeButton(bool close) {
    // The two buttons take opposite states, so exactly one of them can be seen.
    Set_ButtonState(this, m_Look.judge, close ? ButtonState::Hidden : ButtonState::On);
    Set_ButtonState(this, m_Look.judge_close, close ? ButtonState::On : ButtonState::Hidden);
}

// ---- the game outlives the screen ----

void COfflineScreen::onExit() {
    // Runs whenever the scene is left, so an interrupted game is kept without asking. Screens that
    // are finished with their game set m_bDone beforehand.
    KeepGame();
    CScreen::onExit();
}

void COfflineScreen::KeepGame() {
    // Save() is tried only for a game that has moves and is not done. The next line is reached
    // only when it fails.
    if (m_bDone || Moves() == 0 || Unfinished().Save(KeptName())) return;
    // KeepGame() may run several times on one screen, but the user is told of a failure only once.
    if (!std::exchange(m_bToldUnkept, true)) Alarm_msg(this, Txt::GameNotSaved);
}

// Before the first move, the file may still hold the previous game.
void COfflineScreen::DropGame() {
    // Set even if no file is removed, so that onExit() does not write the game afterwards.
    m_bDone = true;
    if (Moves() > 0) CUnfinishedGame::Remove(KeptName());
}

// ---- records, leaving, messages ----

// Records name the komi of an even game, even if the game had a handicap.
CGiboInfo COfflineScreen::Header() const {
    // Starts zeroed, so fields that neither this method nor its caller sets are 0.
    CGiboInfo header{};
    header.lines = static_cast<int16_t>(Lines());
    header.handicap = static_cast<int16_t>(m_Engine.m_nHandicap);
    header.komi = CEstimate::Komi({.lines = Lines()});
    header.move_count = Moves();
    return header;
}

void COfflineScreen::onEnter() {
    CScreen::onEnter();
    // Needs both the server's setting and a grade no higher than MEMBER_BRONZE. Leave() calls for
    // the banner to go before the lobby opens.
    if (Config().server.banner == 1 && Config().own.member_grade <= MEMBER_BRONZE) AdmobShow_banner(1);
}

void COfflineScreen::Leave() {
    AdmobShow_banner(0);
    ShowLobby();
}

bool COfflineScreen::OnMessage(int id, MsgReader& body) {
    // Only messages about the account go to the base class. For the rest the answer is false, and
    // they have no effect on the game here.
    const bool of_account = id == MSG_USER_RECORD_NTF || id == MSG_COIN_CHANGE_RES || id == MSG_SHOP_ERROR_NTF;
    return of_account && CScreen::OnMessage(id, body);
}

void COfflineScreen::ShowServerNotice(const std::string& text) {
    Show_Notice(this, CUI_NoticePopup::kGame, text, m_Look.notice);
}
