/*
 * Scores a board, or tells whether its game can end, by handing the board's move list to one
 * shared engine manager.
 */
#include "Server/Count.h"

#include "GameLogic/BadukEngineManager.h"

static constexpr int kLines = 19;
static constexpr int kOpenPoints = 2;  // that may be left when a player asks for the end

// Large, so that all games share it
static CBadukEngineManager& Manager() {
    // Made at the first call and never deleted, so its destructor does not run when the program
    // exits.
    static auto* manager = new CBadukEngineManager;
    return *manager;
}

static S_BADUK_CALCHOUSE_INFO Moves(const CBadukEngine& board) {
    S_BADUK_CALCHOUSE_INFO moves{};
    Get_GamePlayInfoByLogic(&moves, &board, 0, 0, 0, -1, kLines);
    return moves;
}

Count CountBoard(const CBadukEngine& board) {
    const S_BADUK_CALCHOUSE_INFO game = Moves(board);
    Count count;
    int taken_by_black = 0, taken_by_white = 0;
    Manager().Engine_ProcessAll(kLines, board.m_nHandicap, game.moves, game.move_bytes, count.map, &count.black,
                                &count.white, &taken_by_black, &taken_by_white, false, 0, 0, 0, false);
    // The engine reports captures apart from the points: 60 points and 5 taken stones make 65.
    count.black += taken_by_black;
    count.white += taken_by_white;
    return count;
}

bool IsSettled(const CBadukEngine& board, int komi) {
    const S_BADUK_CALCHOUSE_INFO game = Moves(board);
    // The engine wants places for these two results, but only its verdict is used.
    int open = 0;
    uint8_t map[361];
    return Manager().Engine_IsGyegaStatusAll(kLines, board.m_nHandicap, game.moves, game.move_bytes, komi, 0, 0,
                                             kOpenPoints, false, &open, map);
}
