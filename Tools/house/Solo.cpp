#include "Solo.h"

#include "GameLogic/Count.h"
#include "Match.h"
#include "Scenes/Offline/AIManager.h"
#include "State/Offers.h"

static constexpr int kLines = 9, kKomi = 1;  // and a half

// The game ends as soon as it can be counted, because users end it then in the app.
double PlaySolo(const std::array<int, 2>& levels, std::mt19937& random) {
    CAIManager::Init(-1);
    CAIManager::m_PlayLine = kLines;
    CAIManager computer;
    CBadukEngine board;
    board.CalcInit(kLines, 0, true);
    board.SetRecordMode(true);
    int passes = 0;
    for (int colour = 1; passes < 2 && board.m_nRecordCount < BADUK_RECORD_MAX; colour = 3 - colour) {
        if (Is_Countable(board, kKomi, SOLO_OPEN_POINTS) && CAIManager::IsQuiet(board)) break;
        Choice move;
        if (const int level = levels[colour - 1]; level < 0) {
            move = BeginnersMove(board, colour, level, random);
        } else {
            CAIManager::SetLevel(level);
            computer.GetNextMove(board.m_Record, board.m_nRecordCount * static_cast<int>(sizeof(BDTURN)), kLines, 0,
                                 move.x, move.y, colour);
            ++move.x;
            ++move.y;
        }
        const bool played =
            board.CalcStone_Check(move.x, move.y, colour) == 0 && board.CalcAddStone(move.x, move.y, colour, true);
        passes = played ? 0 : passes + 1;
    }
    CAIManager::DeInit();
    const COUNT_RESULT count = Count_Game(board);
    return count.Black() - count.White() - kKomi - 0.5;
}
