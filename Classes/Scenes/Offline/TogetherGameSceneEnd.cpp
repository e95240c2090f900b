/*
 * Takes the game from the last stone to its result and out of the screen. Gega_Check offers the
 * count, OneRestResult stores it in m_Estimate, and the players may then mark groups and count
 * again, as often as they like. One button changes its role along the way: count, mark, count
 * again. Questions to the user are answered in onBtnClickConfirmCallbackFnc, which saves, drops or
 * keeps the game.
 */
#include <cmath>

#include "GameLogic/RecodeManager.h"
#include "Opponent/GameEnd.h"
#include "Scenes/Offline/TogetherGameScene.h"
#include "Services/Sounds.h"
#include "UI/Messages.h"
#include "UI/RecordText.h"

// Called after every stone, so that the players can count as soon as the last border is closed.
void CTogetherGameScene::Gega_Check() {
    // A full record takes no further move, so the count is offered then even if borders are still
    // open.
    if (RecordFull() || Is_Countable(m_Engine, WholeKomi(), SOLO_OPEN_POINTS))
        Make_CountButton(kCount, Txt::Count, &CTogetherGameScene::callback_gega);
}

void CTogetherGameScene::Make_CountButton(int tag, Txt text, void (CTogetherGameScene::*press)()) {
    // Any of the three may be standing, and Gega_Check can ask for the same one repeatedly, so all
    // are removed first.
    Safe_RemoveChildTag(this, {kCount, kMark, kCountAgain});
    Make_RowButton(tag, text, [this, press] { (this->*press)(); });
}

void CTogetherGameScene::callback_judge_check() {
    My_PlaySound(kClick);
    if (m_bCounted) return Judge_Make();
    Ask(Confirm::ShowCount,
        Text(Txt::AskShowEstimate) + "\n" + Text(Txt::ClocksKeepRunning) + "\n" + Text(Txt::CloseWithOk), kQuestion);
}

void CTogetherGameScene::callback_gega() {
    OneRestResult();
    // If the count failed, m_bCounted is still false and the count button stays for another try.
    if (m_bCounted) Make_CountButton(kMark, Txt::MarkDead, &CTogetherGameScene::callback_manual_gega_input);
}

void CTogetherGameScene::OneRestResult() {
    // On failure nothing has been changed, so an earlier result remains valid.
    if (!Count_Marked(m_Engine, m_Marks, m_Estimate)) return;
    m_Estimate.mode = CEstimate::kFinal;
    // Set before KeepGame, because Record adds the winner and margin only to a counted game.
    m_bCounted = true;
    KeepGame();
    m_pBoard->ClearPreview();
    // Only the button of the player to move needs this; SetTurn has hidden the other.
    Set_ButtonState(this, m_nTurnColor == kBlackStone ? kBlackPlace : kWhitePlace, ButtonState::Off);
    Judge_Make();
    Alarm_msg(this, Txt::GameCounted, 1.5f);
}

// ---- marks: each reverses the count's verdict on a group ----

void CTogetherGameScene::callback_manual_gega_input() {
    // Engine and list are cleared together, so each round of marking starts from the plain count
    // and not from earlier marks.
    m_Engine.InitDeadStone();
    m_Marks.clear();
    m_bMarking = true;
    ShowVerdict();
    End_Alarm(this);
    Alarm_msg(this, Txt::MarkHow, 1.5f);
}

// Shows what the marks would change. The result changes only when the players count again.
void CTogetherGameScene::ShowVerdict() {
    // A local result, because Score reads m_Estimate: whoever leaves while marking still saves the
    // last count.
    COUNT_RESULT verdict;
    if (!Count_Marked(m_Engine, m_Marks, verdict)) return;
    CloseEstimate();
    m_pBoard->ShowMarks(verdict.map);
    Make_CountButton(kCountAgain, Txt::CountAgain, &CTogetherGameScene::callback_manual_gega);
}

void CTogetherGameScene::Manual_Gega(Vec2 touch) {
    int x = 0, y = 0;
    // PointAt comes first, since x and y mean nothing if the touch missed the board. A point that
    // the engine refuses adds no mark.
    if (!m_pBoard->PointAt(touch, x, y) || !m_Engine.SetDeadStoneByHand(Get_BadukAry_ByMultiLine(x, y, Lines())))
        return;
    // The board's points start at 1 and the marks at 0, so point 4, 16 is stored as 3, 15.
    m_Marks.push_back({x - 1, y - 1});
    ShowVerdict();
}

void CTogetherGameScene::callback_manual_gega() {
    m_pBoard->ShowMarks(nullptr);
    OneRestResult();
    Make_CountButton(kMark, Txt::MarkAgain, &CTogetherGameScene::callback_manual_gega_input);
}

// ---- leaving ----

void CTogetherGameScene::callback_rematch() {
    My_PlaySound(kClick);
    Ask(Confirm::NewGameForTwo, Text(Txt::AskNewGame), kRematchQuestion);
}

void CTogetherGameScene::PlayAgain() {
    // The next game is kept under the same name, so the old one must be deleted before it begins.
    DropGame();
    ShowTogether();
}

void CTogetherGameScene::callback_save_exit() {
    My_PlaySound(kClick);
    if (m_bCounted)
        AskToSave(Confirm::LeaveCounted, Txt::TheGameIsOver, kQuestion);
    else
        Ask(Confirm::LeaveUncounted, Text(Txt::NotCountedYet) + "\n" + Text(Txt::AskLeaveAnyway), kQuestion);
}

void CTogetherGameScene::onBtnClickConfirmCallbackFnc(Answer answer) {
    switch (answer) {
        case Answer::ShowCount: ShowEstimate(); break;
        case Answer::NewGameForTwo:
            // Without a move there is nothing to save, so the second question is skipped.
            if (Moves() == 0) return PlayAgain();
            AskToSave(Confirm::SaveAndPlayAgain, m_bCounted ? Txt::TheGameIsOver : Txt::NotCountedYet, kQuestion);
            break;
        case Answer::SaveAndPlayAgain:
            // DropGame is reached only after the record has been written. A failed save asks
            // again, and the kept game survives.
            if (!Save_Gibo()) return AskToSave(Confirm::SaveAndPlayAgain, Txt::GameNotSaved, kQuestion);
            [[fallthrough]];
        case Answer::NewGame: PlayAgain(); break;
        case Answer::LeaveSaving:
            if (!Save_Gibo()) return AskToSave(Confirm::LeaveCounted, Txt::GameNotSaved, kQuestion);
            [[fallthrough]];
        case Answer::LeaveWithoutSaving: DropGame(); [[fallthrough]];
        case Answer::LeaveUncounted: Leave(); break;  // the lobby offers to continue the game
        default: break;
    }
}

// Serves both the kept game and the final record. Before the count it has names but no result.
// Afterwards a score of -3 gives white as winner by 3, and 0 gives winner 0 and a draw.
CGiboInfo CTogetherGameScene::Record() const {
    CGiboInfo record = Header();
    Put(record.black_name, Text(Txt::TwoPlayers) + "_" + Text(Txt::Black));
    Put(record.white_name, Text(Txt::TwoPlayers) + "_" + Text(Txt::White));
    record.black_rank = record.white_rank = PAIR_RANK;
    record.own_color = m_nTurnColor;
    if (!m_bCounted) return record;
    record.winner = Score() > 0 ? kBlackStone : Score() < 0 ? kWhiteStone : 0;
    record.end_kind = record.winner ? END_COUNT : END_DRAW;
    record.margin = std::abs(Score());
    return record;
}

bool CTogetherGameScene::Save_Gibo() const {
    const CGiboInfo record = Record();
    return g_FRecodeManager.Save_File(&record, &m_Engine);
}
