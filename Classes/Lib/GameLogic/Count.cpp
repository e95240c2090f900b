#include "GameLogic/Count.h"

#include <algorithm>

#include "GameLogic/BadukEngineManager.h"
#include "GameLogic/Counting/BadukCalcCodes.h"

// The only one, because it is large. All counts share it, one after the other.
static CBadukEngineManager& Manager() {
    static auto* manager = new CBadukEngineManager;
    return *manager;
}

static S_BADUK_CALCHOUSE_INFO Moves(const CBadukEngine& game, int count = -1) {
    S_BADUK_CALCHOUSE_INFO info{};
    Get_GamePlayInfoByLogic(&info, &game, 0, 0, 0, count, game.m_nLineSize - 2);
    return info;
}

bool Count_Game(const CBadukEngine& game, int moves, bool early, COUNT_RESULT& result) {
    const S_BADUK_CALCHOUSE_INFO info = Moves(game, moves);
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
    Count_Game(game, game.m_nRecordCount, false, result);
    return result;
}

bool Count_Marked(const CBadukEngine& game, std::span<const MARKED_STONE> marks, COUNT_RESULT& result) {
    const int lines = game.m_nLineSize - 2;
    for (const auto& [x, y] : marks) Manager().Engine_ChangeLifeAndDeath(x, y);
    Manager().Engine_ChangeLifeAndDeathEnable(true, lines);
    const bool counted = Count_Game(game, game.m_nRecordCount, false, result);
    Manager().Engine_ChangeLifeAndDeathEnable(false, lines);
    Manager().Engine_ChangeLifeAndDeathReset();
    return counted;
}

// Whether a count can be trusted. In the middle of a fight it gives everything to one side, and after the next move to
// the other. So both sides must have living stones, unless as many moves have been played as the board has points, and
// the count of a few moves ago must give the same points to the same side.
static bool IsCountFirm(const CBadukEngine& game) {
    static constexpr int kMovesBack = 3;  // an odd number, so that the other side was to move
    static constexpr int kMayChange = 1;  // points that may have changed sides
    const COUNT_RESULT now = Count_Game(game);
    const auto lives = [&now](uint8_t color) { return std::ranges::find(now.map, color) != std::end(now.map); };
    if (game.m_nRecordCount < game.m_nBoardSize && !(lives(1) && lives(2))) return false;
    COUNT_RESULT before;
    if (!Count_Game(game, game.m_nRecordCount - kMovesBack, false, before)) return false;
    int changed = 0;
    for (size_t i = 0; i < std::size(now.map); ++i)
        changed += OwnerOfMark(now.map[i]) + OwnerOfMark(before.map[i]) == 3;
    return changed <= kMayChange;
}

bool Is_Countable(const CBadukEngine& game, int komi, int open_points) {
    const S_BADUK_CALCHOUSE_INFO info = Moves(game);
    int status = 0;
    uint8_t map[361] = {};
    return Manager().Engine_IsGyegaStatusAll(game.m_nLineSize - 2, game.m_nHandicap, info.moves, info.move_bytes, komi,
                                             0, 0, open_points, false, &status, map) &&
           IsCountFirm(game);
}

bool Is_Worthless(const CBadukEngine& game, int komi, int x, int y, int color) {
    const S_BADUK_CALCHOUSE_INFO info = Moves(game);
    return Manager().Engine_IsValidMoveAddStone(game.m_nLineSize - 2, game.m_nHandicap, komi, info.moves,
                                                info.move_bytes, 0, 0, x, y, color);
}
