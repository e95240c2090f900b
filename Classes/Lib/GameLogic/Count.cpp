/*
 * Turns the record of a game into a move list and puts questions about it to one shared counting
 * engine. The whole-game count and the count with marked stones both run through the Count_Game
 * that takes a number of moves. The engine outlives each call, so marks set for one count must be
 * gone before the next.
 */
#include "GameLogic/Count.h"

#include "GameLogic/BadukEngineManager.h"

// One engine for all counts, because it is large. They use it one after the other.
static CBadukEngineManager& Manager() {
    static auto* manager = new CBadukEngineManager;
    return *manager;
}

// The engine wants the playable lines, while m_nLineSize includes a border on both sides: 21
// becomes 19.
static S_BADUK_CALCHOUSE_INFO Moves(const CBadukEngine& game, int count = -1) {
    S_BADUK_CALCHOUSE_INFO info{};
    Get_GamePlayInfoByLogic(&info, &game, 0, 0, 0, count, game.m_nLineSize - 2);
    return info;
}

bool Count_Game(const CBadukEngine& game, int moves, bool early, COUNT_RESULT& result) {
    const S_BADUK_CALCHOUSE_INFO info = Moves(game, moves);
    // Filled apart from the caller's result, so a refused count cannot leave half-written numbers
    // there.
    COUNT_RESULT found;
    if (!Manager().Engine_ProcessAll(game.m_nLineSize - 2, game.m_nHandicap, info.moves, info.move_bytes, found.map,
                                     &found.count[0], &found.count[1], &found.count[2], &found.count[3], early, 0, 0, 0,
                                     false))
        return false;
    result = found;
    return true;
}

COUNT_RESULT Count_Game(const CBadukEngine& game) {
    COUNT_RESULT result;
    // A refusal needs no check here, because result then keeps its initial zeros.
    Count_Game(game, game.m_nRecordCount, false, result);
    return result;
}

bool Count_Marked(const CBadukEngine& game, std::span<const MARKED_STONE> marks, COUNT_RESULT& result) {
    const int lines = game.m_nLineSize - 2;
    for (const auto& [x, y] : marks) Manager().Engine_ChangeLifeAndDeath(x, y);
    Manager().Engine_ChangeLifeAndDeathEnable(true, lines);
    // The outcome is held back so that the marks are switched off and reset after a refused count
    // too.
    const bool counted = Count_Game(game, game.m_nRecordCount, false, result);
    Manager().Engine_ChangeLifeAndDeathEnable(false, lines);
    Manager().Engine_ChangeLifeAndDeathReset();
    return counted;
}

bool Is_Settled(const CBadukEngine& game, int komi, int open_points) {
    const S_BADUK_CALCHOUSE_INFO info = Moves(game);
    // The call needs somewhere to write these; only its yes or no is passed on.
    int status = 0;
    uint8_t map[361] = {};
    return Manager().Engine_IsGyegaStatusAll(game.m_nLineSize - 2, game.m_nHandicap, info.moves, info.move_bytes, komi,
                                             0, 0, open_points, false, &status, map);
}

bool Is_Worthless(const CBadukEngine& game, int komi, int x, int y, int color) {
    const S_BADUK_CALCHOUSE_INFO info = Moves(game);
    return Manager().Engine_IsValidMoveAddStone(game.m_nLineSize - 2, game.m_nHandicap, komi, info.moves,
                                                info.move_bytes, 0, 0, x, y, color);
}
