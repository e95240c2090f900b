/*
 * Chooses a move by walking the point array once from a start drawn with zg_rand and taking the
 * first suitable point, or passing when there is none. The choice rests on is_allowed_move, which
 * returns 0 in ZavLegal.cpp, so the walk ends in PASS_MOVE.
 */
#include <algorithm>

#include "ZavServices.h"

namespace zavgo {

// Stand-ins until this file is written

// A random legal move that fills no eye of its own
int genmove(int color, float* value, int* resign, int* count, int best[]) {
    if (value) *value = 1.0f;
    if (resign) *resign = 0;
    int chosen = PASS_MOVE;
    const int start = zg_rand() % POINT_LIMIT;
    // On a 19 by 19 board this becomes true once movenum exceeds 722, and genmove then passes
    // without scanning.
    const bool goes_in_circles = movenum > 2 * board_size * board_size;
    for (int i = 0; i < POINT_LIMIT && chosen == PASS_MOVE && !goes_in_circles; i++) {
        const int pos = (start + i) % POINT_LIMIT;
        if (board[pos] != EMPTY || !is_allowed_move(pos, color)) continue;
        for (int k = 0; k < 4; k++) {
            // When all four neighbours are own stones or border, chosen stays PASS_MOVE and the
            // scan goes on.
            if (board[pos + delta[k]] == EMPTY || board[pos + delta[k]] == OTHER_COLOR(color)) chosen = pos;
        }
    }
    if (count) {
        *count = BEST_MOVES;
        // A non-null count obliges the caller to give best room for BEST_MOVES entries.
        std::fill_n(best, BEST_MOVES, 0);
        best[0] = chosen;
    }
    return chosen;
}

int do_genmove(int, int[], float*, int*, int*, int[], float) { return 0; }
void reset_engine() { set_depth_values(get_level(), 0); }
void examine_position(int, int) {}
void compute_score_estimates(int) {}
void move_considered(int pos, float value) { potential_moves[pos] = std::max(potential_moves[pos], value); }
int within_search_area(int) { return 1; }

}  // namespace zavgo
