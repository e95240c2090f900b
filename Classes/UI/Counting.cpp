/*
 * Counts a Go position and judges from it whether a game can be counted and whether a move changes
 * anything. If the header of the counting engine is there, the three public functions turn the
 * game into a move list and ask the one shared manager. Otherwise they rest on Count(), a flood
 * fill over the empty points. Both branches offer the same functions, so a change of signature has
 * to be made in both.
 */
#include "UI/Counting.h"

#if __has_include("GameLogic/BadukEngineManager.h")

#include "GameLogic/BadukEngineManager.h"

// Large, and the same for all screens: they count one after another.
static CBadukEngineManager& Manager() {
    // Made at the first count and kept until the process ends.
    static auto* manager = new CBadukEngineManager;
    return *manager;
}

static S_BADUK_CALCHOUSE_INFO Moves(const CBadukEngine& game, int count = -1) {
    S_BADUK_CALCHOUSE_INFO info{};
    // m_nLineSize includes a border line on either side, so a board of 19 lines has 21 here and 2
    // is taken off.
    Get_GamePlayInfoByLogic(&info, &game, 0, 0, 0, count, game.m_nLineSize - 2);
    return info;
}

bool Count_Game(const CBadukEngine& game, int moves, bool settle, COUNT_RESULT& result) {
    const S_BADUK_CALCHOUSE_INFO info = Moves(game, moves);
    // The engine writes into a local result, so a failed count leaves the caller's former one as
    // it was.
    COUNT_RESULT found;
    if (!Manager().Engine_ProcessAll(game.m_nLineSize - 2, game.m_nHandicap, info.moves, info.move_bytes, found.map,
                                     &found.count[0], &found.count[1], &found.count[2], &found.count[3], settle, 0, 0,
                                     0, false))
        return false;
    result = found;
    return true;
}

bool Is_Countable(const CBadukEngine& game, int komi, int open_points) {
    const S_BADUK_CALCHOUSE_INFO info = Moves(game);
    // The engine wants room for a status and a map of 19 x 19 points. Both are dropped; the return
    // value is the answer.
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

#else

#include <cstdlib>
#include <vector>

// Without the counting engine all stones live: a region that only one side touches is its territory.
static int Count(const CBadukEngine& game, COUNT_RESULT& result) {
    const int width = game.m_nLineSize;
    const uint8_t* colors = game.m_pBadukPan->m_Color;
    int open = 0;
    bool seen[BADUK_GRID_MAX] = {};
    result = {};
    const auto mark = [&](int point, int code) {
        // The map goes by columns, with 19 entries each even on small boards. At width 21, point
        // 65 is column 1, row 2, counted from 0, and lands at 21.
        result.map[(point % width - 1) * 19 + point / width - 1] = static_cast<uint8_t>(code);
    };
    for (int i = 0; i < game.m_nBoardSize; ++i) {
        const int start = game.m_IndexArray[i];
        if (colors[start]) mark(start, colors[start]);
        if (colors[start] || seen[start]) continue;
        std::vector<int> region{start};
        seen[start] = true;
        int touched = 0;
        // The region grows while it is walked, so the size is read anew in each round. No edge
        // test is made: border points must hold a nonzero colour other than 1 and 2 to stop the
        // fill.
        for (size_t next = 0; next < region.size(); ++next)
            for (const int step : {1, -1, width, -width}) {
                const int beside = region[next] + step;
                // Works as two bits: 1 or 2 means one neighbour colour, 3 means both and 0 means
                // an empty board.
                if (colors[beside] == 1 || colors[beside] == 2) touched |= colors[beside];
                if (colors[beside] || seen[beside]) continue;
                seen[beside] = true;
                region.push_back(beside);
            }
        if (touched == 1 || touched == 2) {
            result.count[touched - 1] += static_cast<int>(region.size());
            for (const int point : region) mark(point, 4 + touched);
        } else if (region.size() > 1) {
            open += static_cast<int>(region.size());
        }
    }
    result.count[2] = game.m_pBadukPan->m_nCapture1;
    result.count[3] = game.m_pBadukPan->m_nCapture2;
    return open;
}

bool Count_Game(const CBadukEngine& game, int moves, bool, COUNT_RESULT& result) {
    CBadukEngine position = game;
    // Works on a copy, as going back changes the position. A negative number, or one past the last
    // move, counts the whole game.
    if (moves >= 0 && moves < game.m_nRecordCount) position.GotoPlayStone(moves, false);
    Count(position, result);
    return true;
}

bool Is_Countable(const CBadukEngine& game, int, int open_points) {
    const int lines = game.m_nLineSize - 2;
    COUNT_RESULT result;
    // At least a fifth of the points must have been played: 72 moves on 19 lines, 16 on 9. Shorter
    // games are refused without counting.
    return game.m_nRecordCount >= lines * lines / 5 && Count(game, result) <= open_points;
}

bool Is_Worthless(const CBadukEngine& game, int, int x, int y, int color) {
    COUNT_RESULT before, after;
    Count(game, before);
    CBadukEngine position = game;
    position.CalcAddStone(x, y, color, false);
    Count(position, after);
    // Filling a point of one's own territory costs 1, say 10 to 9, and still passes as worthless.
    // A capture or a larger shift doesn't.
    return std::abs(before.count[0] - after.count[0]) <= 1 && std::abs(before.count[1] - after.count[1]) <= 1 &&
           before.count[2] == after.count[2] && before.count[3] == after.count[3];
}

#endif
