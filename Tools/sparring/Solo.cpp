/*
 * Plays the app's offline games without its screens. Play is the common loop: it asks a function
 * for each move and stops at two passes, a full record or the caller's condition. PlayOn and
 * PassRankTest give it different players, and both enclose it in CAIManager::Init and DeInit,
 * since the computer player's settings are static. SoloLead tells the result from Black's side.
 */
#include "Solo.h"

#include <algorithm>

#include "BadukAiEngine/Globals.h"
#include "GameLogic/Count.h"
#include "Match.h"
#include "Opponent/GameEnd.h"
#include "Scenes/Offline/AIManager.h"
#include "State/Offers.h"
#include "State/Rank.h"

using FindMove = std::function<Choice(CBadukEngine& board, int colour)>;

// The whole part of the komi; half a point is added to it.
static int KomiOn(const CBadukEngine& board) { return (board.m_nLineSize - 2 - 9) / 2 + 1; }

CBadukEngine SoloBoard(int lines) {
    CBadukEngine board;
    board.CalcInit(lines, 0, true);
    board.SetRecordMode(true);
    return board;
}

bool IsSoloOver(const CBadukEngine& board) { return Is_Countable(board, KomiOn(board), SOLO_OPEN_POINTS); }

double SoloLead(const CBadukEngine& board) {
    const COUNT_RESULT count = Count_Game(board);
    // With the half point the komi is 1.5 on 9 lines and 6.5 on 19.
    return count.Black() - count.White() - KomiOn(board) - 0.5;
}

static void Play(CBadukEngine& board, const FindMove& find_move, const std::function<bool()>& is_over) {
    const int before = board.m_nRecordCount;
    // The colour follows from the last stone on record, so a game can be taken up again where it
    // stopped. Passes are not recorded, and the count of them starts anew.
    int passes = 0, colour = before == 0 ? 1 : 3 - board.m_Record[before - 1].color;
    for (; passes < 2 && board.m_nRecordCount < BADUK_RECORD_MAX && !is_over(); colour = 3 - colour) {
        const auto [x, y] = find_move(board, colour);
        // A move that the board refuses counts as a pass, which is how a player without a move
        // gets through here.
        const bool played = board.CalcStone_Check(x, y, colour) == 0 && board.CalcAddStone(x, y, colour, true);
        passes = played ? 0 : passes + 1;
    }
}

static Choice AskComputer(const CBadukEngine& board, int colour) {
    CAIManager computer;
    Choice move;
    // The record's length is given in bytes. The answer counts lines from 0, the board from 1.
    computer.GetNextMove(board.m_Record, board.m_nRecordCount * static_cast<int>(sizeof(BDTURN)), board.m_nLineSize - 2,
                         0, move.x, move.y, colour);
    return {move.x + 1, move.y + 1};
}

void PlayOn(CBadukEngine& board, const std::array<int, 2>& levels, std::mt19937& random,
            const std::function<bool()>& is_over) {
    CAIManager::Init(-1);
    CAIManager::m_PlayLine = board.m_nLineSize - 2;
    const auto find_move = [&](CBadukEngine& now, int colour) {
        const int level = levels[colour - 1];
        if (level < 0) return BeginnersMove(now, colour, level, random);
        // Set before every move, because both sides share the one static level.
        CAIManager::SetLevel(level);
        return AskComputer(now, colour);
    };
    Play(board, find_move, is_over);
    CAIManager::DeInit();
}

// The game ends as soon as it can be counted, because that is when users end it in the app.
double PlaySolo(const std::array<int, 2>& levels, std::mt19937& random) {
    CBadukEngine board = SoloBoard(9);
    PlayOn(board, levels, random, [&] { return IsSoloOver(board); });
    return SoloLead(board);
}

// The one who takes the test is Black and moves by Consider; White is the app's opponent. To pass,
// Black must be ahead after komi.
bool PassRankTest(int rank, std::mt19937& random) {
    static constexpr int kLines = 19, kLevel = 2;
    static constexpr int kEarliestPass = 300;  // moves; the generator takes long, and nobody passes before that
    CAIManager::Init(-1);
    CAIManager::m_PlayLine = kLines;
    CBadukEngine board = SoloBoard(kLines);
    const auto find_move = [&](CBadukEngine& now, int colour) {
        // Ranks for which Reads is false get their moves from ChooseMove up to move 300, and only
        // then from the slower generator, which can also pass.
        if (colour == 2 && !Reads(Rank_Strength(rank)) && now.m_nRecordCount < kEarliestPass)
            return ChooseMove(now, colour, Rank_Strength(rank), random);
        if (colour == 2) {
            CAIManager::SetLevel(kLevel);
            CAIManager::SetRank(rank);
            return AskComputer(now, colour);
        }
        // Built from the whole record each time, as nothing is kept between moves.
        Question question{.level = Rank_Strength(rank), .colour = colour, .count = now.m_nRecordCount};
        std::copy_n(now.m_Record, now.m_nRecordCount, question.moves);
        const Choice move = Consider(question, random).move;
        zavgo::komi = 0;  // as the app has it
        return move;
    };
    Play(board, find_move, [&] { return IsSoloOver(board); });
    CAIManager::DeInit();
    return SoloLead(board) > 0;
}
