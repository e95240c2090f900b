/*
 * Marks no point as unconditionally settled and resets the shared per-colour tables of meaningless
 * moves.
 */
#include <algorithm>

#include "ZavServices.h"

namespace zavgo {

// Stand-ins until this file is written

void unconditional_life(int unconditional_territory[], int) { std::fill_n(unconditional_territory, POINT_LIMIT, 0); }

void find_unconditionally_meaningless_moves(int[], int) {}
int unconditionally_meaningless_move(int, int, int*) { return 0; }
void clear_unconditionally_meaningless_moves() {
    // Both tables are filled with -1 over BOARDSIZE entries, so an untouched entry differs from
    // point 0.
    std::fill_n(meaningless_black_moves, BOARDSIZE, -1);
    std::fill_n(meaningless_white_moves, BOARDSIZE, -1);
}

}  // namespace zavgo
