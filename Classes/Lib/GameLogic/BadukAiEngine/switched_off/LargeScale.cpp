/*
 * Looks for moves that kill a small critical enemy dragon from a little way off. For each such
 * dragon it measures the rectangle around the stones, then goes outward ring by ring over empty
 * points that already have a move reason, and lets the owl reading test each one under a reduced
 * node limit. A winning test is stored as an owl attack reason. Dragon data and move reasons must
 * therefore be in place beforehand.
 */
#include <algorithm>

#include "BadukAiEngine/analysis/Analysis.h"
#include "BadukAiEngine/board/Board.h"
#include "BadukAiEngine/choice/Choice.h"
#include "BadukAiEngine/choice/Reasons.h"
#include "BadukAiEngine/life/Life.h"
#include "BadukAiEngine/switched_off/SwitchedOff.h"

// Attacks small critical groups from afar

namespace zavgo {

static void try_from_afar(int pos, int dr, int distance) {
    // The old limit is kept because the cut to an integer can't be reversed: 1000 becomes 350 up
    // to distance 1 and 150 beyond it.
    const int saved_limit = owl_node_limit;
    owl_node_limit = static_cast<int>(owl_node_limit * (distance <= 1 ? 0.35 : 0.15));
    increase_depth_values();
    // This compares with the lowered limit, so a dragon whose recorded attack already took that
    // many nodes is not read again.
    if (dragon_record(dr).owl_attack_node_count < owl_node_limit) {
        DEBUG_func(TRACE_LARGE_SCALE, "Trying large scale move %1m on %1m\n", pos, dr);
        int kworm = NO_MOVE;
        const int result = owl_does_attack(pos, dr, &kworm);
        if (result == WIN) add_owl_attack_move(pos, dr, kworm, WIN);
        DEBUG_func(TRACE_LARGE_SCALE,
                   result == WIN ? "Move at %1m owl-attacks %1m on a large scale(%s).\n"
                                 : "Move at %1m isn't a clean large scale attack on %1m (%s).\n",
                   pos, dr, result_to_string(result));
    }
    decrease_depth_values();
    owl_node_limit = saved_limit;
}

void find_large_scale_owl_attack_moves(int color) {
    if (!large_scale || get_level() < 6) return;
    DEBUG_func(TRACE_LARGE_SCALE, "\nTrying to find large scale attack moves.\n");
    for (int dr = 21; dr < POINT_LIMIT; dr++) {
        if (!starts_dragon(dr) || board[dr] == color || dragon[dr].size > 6 || dragon[dr].status != CRITICAL ||
            dragon_record(dr).owl_status != CRITICAL) {
            continue;
        }
        DEBUG_func(TRACE_LARGE_SCALE, "Small critical dragon found at %1m\n", dr);
        int top = MAX_LINES, bottom = -1, left = MAX_LINES, right = -1;
        for (int pos = 21; pos < POINT_LIMIT; pos++) {
            if (!IS_STONE(board[pos]) || dragon[pos].origin != dr) continue;
            top = std::min(top, row_of(pos));
            bottom = std::max(bottom, row_of(pos));
            left = std::min(left, column_of(pos));
            right = std::max(right, column_of(pos));
        }
        for (int distance = 0; distance <= 3; distance++) {
            for (int pos = 21; pos < POINT_LIMIT; pos++) {
                if (board[pos] != EMPTY || !has_reason(pos) || owl_attack_move_reason_known(pos, dr)) continue;
                // With top 5 and bottom 7, row 3 gives 2 and row 6 gives 0. The larger of rows and
                // columns is the ring, so each point belongs to one distance only.
                const int rows = std::max({top - row_of(pos), row_of(pos) - bottom, 0});
                const int columns = std::max({left - column_of(pos), column_of(pos) - right, 0});
                if (std::max(rows, columns) == distance) try_from_afar(pos, dr, distance);
            }
        }
    }
}

}  // namespace zavgo
