/*
 * Ends a game against the computer, asks what should follow and stores the outcome. Both endings
 * here, by count and by resignation, go through EndGameState(), which stops the generator and
 * fills m_Result. The questions come back as answers to onBtnClickConfirmCallbackFnc(), which
 * saves, drops, restarts or leaves. Record() describes the game from m_Result and the engine, both
 * for a finished record and for the unfinished game that is kept, so the result must be set before
 * either is written.
 */
#include <cmath>

#include "GameLogic/RecodeManager.h"
#include "Net/SocketMng.h"
#include "Scenes/Offline/AIGameScene.h"
#include "Services/Sounds.h"
#include "UI/Messages.h"

void CAIGameScene::callback_judge_check() {
    // While the game runs this is only an early estimate. Once it is over, the mode of the count
    // depends on how the game ended.
    if (m_nState != Over)
        ShowEstimate();
    else if (m_Estimate.Run(m_Engine, Moves(), CEstimate::AfterGame(m_Result.kind)))
        Judge_Make();
}

void CAIGameScene::callback_onerest() {
    if (m_nState != UsersTurn) return;
    My_PlaySound(kClick);
    OneRestResult();
}

// White wins a draw, which is only possible without komi.
void CAIGameScene::OneRestResult() {
    // If the count fails, nothing has changed yet and the game goes on.
    if (!m_Estimate.Run(m_Engine, Moves(), CEstimate::kFinal)) return;
    Judge_Make();
    // Score() is positive when Black leads: -3 makes White the winner with a margin of 3, and 0
    // makes White the winner with a margin of 0.
    const int winner = Score() > 0 ? kBlackStone : kWhiteStone;
    EndGameState(winner, END_COUNT, std::abs(Score()));

    // From here on the text reads m_Result, which EndGameState() has just filled.
    const bool won = winner == m_nUserColor;
    const std::string result = m_Result.margin == 0
                                   ? Text(Txt::EvenCountWhiteWins)
                                   : PointsText(m_Result.margin) + Text(won ? Txt::PointsYouWin : Txt::PointsYouLose);
    const std::string failed = m_Entry.rank_test ? Text(Txt::RankTestFailed) : "";
    // Shows the counted board for a moment before the question covers it.
    const auto ask = [this, won](Confirm kind, const std::string& text) {
        // The exit button already works during the delay, and its question has the same tag. The
        // check keeps this question from being put on top of that one.
        run(Sequence({Delay(3), Call([this, won, kind, text] {
                          if (!Find_Popup(this, kResult)) Ask(kind, text, kResult, won);
                      })}));
    };
    if (winner != kBlackStone) return ask(Confirm::PlayAgain, result + failed + "\n" + Text(Txt::AskPlayAgain));
    if (!m_Entry.rank_test) return ask(Confirm::BlackHasWon, result);
    // Called before the delayed question, so the rank is stored even if the user leaves during the
    // wait.
    Certify();
    const std::string certified = Text(Txt::CertifiedRankIs) + " " + std::to_string(CertifiedKyu());
    ask(Confirm::BlackHasWon, Text(Txt::YouWon) + certified + Text(Txt::CertifiedKyu) + "\n" +
                                  Fill(Txt::StrongerThanCertified, Config().shop.info.rank_price));
}

// The server does not answer this. So the rank is stored, and sent again at every login until the account shows it.
void CAIGameScene::Certify() {
    // Stored before sending, so the rank is not lost if the message does not get through.
    Stored::CertRank.Set(CertifiedKyu());
    Stored::CertFlag.Set(0);
    Stored::CertOwner.Set(std::to_string(Config().own.user_key));
    Send(MSG_RANK_CERT_REQ, OptionRequest(CertifiedKyu()));
    // No answer will arrive to clear this, so it is cleared here.
    Config().own.rank_test_due = 0;
}

// Only asks. The game is still running until Answer::Resign reaches GiveUp().
void CAIGameScene::callback_giveup() {
    My_PlaySound(kClick);
    Ask(Confirm::Resign, Text(Txt::AskResign), kGiveUpQuestion);
}

// A resignation has no count, so the margin is 0. After a rank test the user is asked about
// another game at once, otherwise first about saving this one.
void CAIGameScene::GiveUp() {
    EndGameState(ComputerColor(), END_GIVEUP, 0);
    if (m_Entry.rank_test)
        Ask(Confirm::PlayAgain, Text(Txt::YouResigned) + Text(Txt::RankTestFailed) + "\n" + Text(Txt::AskPlayAgain),
            kResult, false);
    else
        AskToSave(Confirm::AgainAfterResigning, Txt::YouResigned, kResult);
}

void CAIGameScene::EndGameState(int winner, END_KIND kind, float margin) {
    CAIManager::DeInit();
    // State and result are set before KeepGame(), because the kept file contains Record(), which
    // copies winner, kind and margin from m_Result.
    m_nState = Over;
    m_Result = {winner, kind, margin};
    KeepGame();
    m_pBoard->ClearPreview();
    for (const int side : {0, 1}) Set_Visible(this, kTurnMark + side, false);
    Set_ButtonState(this, kPlace, ButtonState::Off);
    Make_PassButton(false);
    // There is no action to call here, so the button must be made switched off: calling an empty
    // std::function throws.
    Make_RowButton(kGiveUp, Txt::Resign, {}, false);
    Make_RowButton(kExit, Txt::Exit, [this] { callback_exit(); });
    Make_TextTTF(this, {.text = Txt::GameOver,
                        .y = -511,
                        .z = 6,
                        .tag = kStateLabel,
                        .color = {249, 205, 129},
                        .outline = {0, 0, 0},
                        .outline_width = 1});
}

void CAIGameScene::onBtnClickConfirmCallbackFnc(Answer answer) {
    switch (answer) {
        case Answer::Resign: GiveUp(); break;
        case Answer::ResultSeen:
            if (!m_Entry.rank_test) Ask(Confirm::PlayAgain, Text(Txt::AskPlayAgain), kResult);
            break;
        case Answer::PlayAgain:
            // Without a move there is nothing to save, so the new game starts without a question.
            if (Moves() == 0) return callback_Regame();
            AskToSave(Confirm::SaveAndPlayAgain, Txt::None, kResult);
            break;
        case Answer::StopPlaying:
            // With an empty board nothing happens and the user stays on this screen.
            if (Moves() > 0) AskToSave(Confirm::SaveAndLeave, Txt::None, kResult);
            break;
        case Answer::SaveAndPlayAgain:
            // A failed save asks again and gives the reason, so the game is not dropped unsaved.
            // Only a successful save falls through to the new game.
            if (!callback_savegame()) return AskToSave(Confirm::SaveAndPlayAgain, Txt::GameNotSaved, kResult);
            [[fallthrough]];
        case Answer::NewGame: callback_Regame(); break;
        case Answer::DropRecord: DropGame(); break;  // the user may go on looking at the board
        case Answer::AgainAfterResigning:
        case Answer::SaveAndLeave:
        case Answer::LeaveSaving:
            if (!callback_savegame()) return AskToSave(Confirm::SaveAndLeave, Txt::GameNotSaved, kResult);
            [[fallthrough]];
        case Answer::LeaveWithoutSaving:
        case Answer::Discard:
            // Dropping comes first: it sets m_bDone, without which onExit() would write the game
            // to its file again.
            DropGame();
            Leave();
            break;
        case Answer::SaveForLater: callback_ai_save(); break;
        default: break;
    }
}

void CAIGameScene::callback_Regame() {
    // Removes the kept game before the next one of the same kind begins, so that leaving this
    // screen does not store it again.
    DropGame();
    ShowAIGame({.rank_test = m_Entry.rank_test, .type = m_Entry.type});
}

// Asks again whether to save the game: the back key may have closed that question without an answer.
void CAIGameScene::callback_exit() {
    My_PlaySound(kClick);
    if (m_bDone || Moves() == 0) return Leave();
    AskToSave(Confirm::LeaveCounted, Txt::None, kResult);
}

// ---- saving ----

CGiboInfo CAIGameScene::Record() const {
    const auto name = [this](int color) {
        return color == m_nUserColor ? Str(Config().own.nickname) : Text(Txt::Computer);
    };
    // Header() gives size, handicap, komi and number of moves. The players and the result are
    // added here.
    CGiboInfo record = Header();
    Put(record.black_name, name(kBlackStone));
    Put(record.white_name, name(kWhiteStone));
    record.black_rank = static_cast<int16_t>(RankOf(kBlackStone));
    record.white_rank = static_cast<int16_t>(RankOf(kWhiteStone));
    record.own_color = m_nUserColor;
    record.game_kind = GAME_COMPUTER;
    record.winner = m_Result.winner;
    record.end_kind = m_Result.kind;
    record.margin = m_Result.margin;
    record.computer_type = static_cast<int16_t>(Config().ai.type);
    record.level = static_cast<int16_t>(Config().ai.level);
    return record;
}

// Writes the record only. The file of the unfinished game stays until the caller drops it, and the
// caller must look at the returned value before doing so.
bool CAIGameScene::callback_savegame() {
    const CGiboInfo record = Record();
    return g_FRecodeManager.Save_File(&record, &m_Engine);
}

void CAIGameScene::callback_save_exit() {
    My_PlaySound(kClick);
    if (Moves() == 0) return Leave();
    Ask(Confirm::SaveForLater, Text(Txt::AskSaveForLater), kSaveQuestion);
}

void CAIGameScene::callback_ai_save() {
    if (!Save_Gibo()) return Alarm_msg(this, Txt::GameNotSaved);
    // The file has just been written and has to stay, so m_bDone is set directly instead of
    // through DropGame(), which would remove it.
    m_bDone = true;
    Leave();
}

// A rank test is kept under a name of its own, apart from the ordinary game.
std::string CAIGameScene::KeptName() const {
    return m_Entry.rank_test ? Account().RankTestName() : Account().RecordsName();
}

// A finished game also counts as the user's turn, because only ComputersTurn is excluded.
CUnfinishedGame CAIGameScene::Unfinished() const {
    return {.info = Record(),
            .user_black = m_nUserColor == kBlackStone,
            .users_turn = m_nState != ComputersTurn,
            .engine = m_Engine};
}

bool CAIGameScene::Save_Gibo() const {
    if (!Unfinished().Save(KeptName())) return false;
    // Reached only when the game was written, so a failed save leaves the stored type as it was.
    Stored::SavedAIType.Set(Config().ai.type);
    return true;
}
