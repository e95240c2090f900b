#include <algorithm>

#include "BadukAiEngine/analysis/Analysis.h"
#include "BadukAiEngine/board/Board.h"
#include "BadukAiEngine/reading/Reading.h"

// The first look at a position: every string with its size, its liberties, and the moves that capture or save it.
// Strings are found here; WormTactics and WormShape fill in the rest. All work is done on the record of a
// string's origin and copied to its other stones.

namespace zavgo {

void propagate_worm(int pos) {
    ZAV_ASSERT(stackp == 0, "stackp == 0", pos);
    ZAV_ASSERT(IS_STONE(board[pos]), "IS_STONE(board[pos])", pos);
    for (int p = next_in_string[pos]; p != pos; p = next_in_string[p]) worm[p] = worm[pos];
}

static void find_worms() {
    std::fill_n(worm, BOARDSIZE, worm_data{});
    for (int pos = 21; pos < POINT_LIMIT; pos++) {
        if (!ON_BOARD1(pos) || worm[pos].origin != NO_MOVE) continue;
        worm_data& w = worm[pos];
        w.color = board[pos];
        w.origin = pos;
        w.unconditional_status = UNKNOWN;
        if (!IS_STONE(board[pos])) continue;
        w.size = countstones(pos);
        w.liberties = countlib(pos);
        propagate_worm(pos);
    }
}

// What a colour owns even if it never answers again
static void mark_unconditional_status(int color) {
    int owned[BOARDSIZE];
    unconditional_life(owned, color);
    if (get_level() >= 10) find_unconditionally_meaningless_moves(owned, color);
    for (int pos = 21; pos < POINT_LIMIT; pos++) {
        if (!ON_BOARD1(pos) || !owned[pos]) continue;
        worm_data& w = worm[pos];
        if (board[pos] == EMPTY) {
            w.unconditional_status = color == WHITE ? WHITE_TERRITORY : BLACK_TERRITORY;
        } else if (board[pos] == color) {
            w.unconditional_status = ALIVE;
            if (owned[pos] == 1) w.invincible = 1;
        } else {
            w.unconditional_status = DEAD;
        }
    }
}

void make_worms() {
    find_worms();
    if (stones_on_board(WHITE | BLACK) == 0) return;
    find_close_worms();
    mark_unconditional_status(WHITE);
    mark_unconditional_status(BLACK);
    find_tactical_moves();
    measure_worms();
    find_combined_moves();
    find_lunches();
    if (!disable_threat_computation) find_threats();
    find_inessential_worms();
}

// Marks the strings that cannot be captured, and those of the colour that it can still save.
void get_lively_stones(int color, signed char safe_stones[]) {
    std::fill_n(safe_stones, POINT_LIMIT, 0);
    for (int pos = 21; pos < POINT_LIMIT; pos++) {
        if (!IS_STONE(board[pos]) || find_origin(pos) != pos) continue;
        const bool real_board = stackp == 0;
        if ((real_board && worm[pos].attack_codes[0] == 0) || attack(pos, nullptr) == 0 ||
            (board[pos] == color && ((real_board && worm[pos].defense_codes[0] != 0) || find_defense(pos, nullptr)))) {
            mark_string(pos, safe_stones, 1);
        }
    }
}

}  // namespace zavgo
