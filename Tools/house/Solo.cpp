/*
 * Plays the app's solo game and its rank test from start to end between computer players. Play
 * keeps the board, the turns and the count, and asks a function for each move; PlaySolo and
 * PassRankTest supply that function and decide who answers for which colour. CAIManager keeps its
 * settings in static members, so Init and the number of lines come before the game and DeInit
 * after it.
 */
#include "Solo.h"

#include "BadukAiEngine/Globals.h"
#include "GameLogic/Count.h"
#include "Match.h"
#include "Scenes/Offline/AIManager.h"
#include "State/Offers.h"
#include "State/Rank.h"

using FindMove = std::function<Choice(CBadukEngine& board, int colour)>;

// Plays without handicap, and returns by how many points Black has won. The game ends as soon as it can be counted,
// because users end it then in the app.
static double Play(int lines, const FindMove& find_move) {
    // Gives 1 on 9 lines, 3 on 13 and 6 on 19.
    const int komi = (lines - 9) / 2 + 1;  // and a half
    CBadukEngine board;
    board.CalcInit(lines, 0, true);
    board.SetRecordMode(true);
    int passes = 0;
    for (int colour = 1; passes < 2 && board.m_nRecordCount < BADUK_RECORD_MAX; colour = 3 - colour) {
        if (Is_Countable(board, komi, SOLO_OPEN_POINTS) && CAIManager::IsQuiet(board)) break;
        const auto [x, y] = find_move(board, colour);
        // A choice that the board refuses counts as a pass, so two in a row end the game.
        const bool played = board.CalcStone_Check(x, y, colour) == 0 && board.CalcAddStone(x, y, colour, true);
        passes = played ? 0 : passes + 1;
    }
    const COUNT_RESULT count = Count_Game(board);
    return count.Black() - count.White() - komi - 0.5;
}

static Choice AskComputer(const CBadukEngine& board, int colour) {
    CAIManager computer;
    Choice move;
    computer.GetNextMove(board.m_Record, board.m_nRecordCount * static_cast<int>(sizeof(BDTURN)), board.m_nLineSize - 2,
                         0, move.x, move.y, colour);
    // The manager counts lines from 0, the board from 1.
    return {move.x + 1, move.y + 1};
}

double PlaySolo(const std::array<int, 2>& levels, std::mt19937& random) {
    static constexpr int kLines = 9;
    CAIManager::Init(-1);
    CAIManager::m_PlayLine = kLines;
    const double black_by = Play(kLines, [&](CBadukEngine& board, int colour) {
        const int level = levels[colour - 1];
        if (level < 0) return BeginnersMove(board, colour, level, random);
        // The level is shared by both colours, so it is set again before each move.
        CAIManager::SetLevel(level);
        return AskComputer(board, colour);
    });
    CAIManager::DeInit();
    return black_by;
}

bool PassRankTest(int rank, std::mt19937& random) {
    static constexpr int kLines = 19, kLevel = 2;
    static constexpr int kEarliestPass = 300;  // moves; the generator takes long, and nobody passes before that
    CAIManager::Init(-1);
    CAIManager::m_PlayLine = kLines;
    const double black_by = Play(kLines, [&](CBadukEngine& board, int colour) {
        // The opponent plays White. A rank that does not read is played by ChooseMove up to move
        // 300 and by the app's computer after that; a rank that reads is played by the app's
        // computer throughout.
        if (colour == 2 && !Reads(Rank_Strength(rank)) && board.m_nRecordCount < kEarliestPass)
            return ChooseMove(board, colour, Rank_Strength(rank), random);
        if (colour == 2) {
            CAIManager::SetLevel(kLevel);
            CAIManager::SetRank(rank);
            return AskComputer(board, colour);
        }
        Question question{.level = Rank_Strength(rank), .colour = colour, .count = board.m_nRecordCount};
        std::copy_n(board.m_Record, board.m_nRecordCount, question.moves);
        const Choice move = Consider(question, random).move;
        zavgo::komi = 0;  // as the app has it
        return move;
    });
    CAIManager::DeInit();
    return black_by > 0;
}
