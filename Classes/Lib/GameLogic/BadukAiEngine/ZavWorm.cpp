/*
 * Builds the worm table by reading attack and defense for each string, then uses it to tell which
 * strings survive.
 */
#include <algorithm>

#include "ZavServices.h"

namespace zavgo {

// Stand-ins until this file is written

void make_worms() {
    std::fill_n(worm, BOARDSIZE, worm_data{});
    for (int pos = 21; pos < POINT_LIMIT; pos++) {
        if (!IS_STONE(board[pos]) || find_origin(pos) != pos) continue;
        worm_data& w = worm[pos];
        w.color = board[pos];
        w.size = countstones(pos);
        w.effective_size = static_cast<float>(w.size);
        w.origin = pos;
        w.liberties = countlib(pos);
        w.unconditional_status = UNKNOWN;
        w.attack_codes[0] = attack(pos, &w.attack_points[0]);
        // A defense is sought only for a string that can be captured.
        if (w.attack_codes[0] != 0) w.defense_codes[0] = find_defense(pos, &w.defense_points[0]);
        // Comes last, because it copies the finished record to the other stones of the string.
        propagate_worm(pos);
    }
}

void propagate_worm(int pos) {
    for (int p = 21; p < POINT_LIMIT; p++) {
        if (p != pos && board[p] == board[pos] && same_string(p, pos)) worm[p] = worm[pos];
    }
}

void movelist_change_point(int, int, int, int[], int[]) {}
void get_lively_stones(int color, signed char safe_stones[]) {
    std::fill_n(safe_stones, POINT_LIMIT, 0);
    for (int pos = 21; pos < POINT_LIMIT; pos++) {
        if (!IS_STONE(board[pos]) || find_origin(pos) != pos) continue;
        // At stackp 0 the table is consulted first, so make_worms must have run; deeper, the
        // string is read afresh. A string that can be captured still counts if it belongs to
        // color, which moves first, and has a defense. With EMPTY as color, that last case never
        // applies.
        const bool lively =
            (stackp == 0 && worm[pos].attack_codes[0] == 0) || attack(pos, nullptr) == 0 ||
            (board[pos] == color && (stackp == 0 ? worm[pos].defense_codes[0] != 0 : find_defense(pos, nullptr) != 0));
        if (lively) mark_string(pos, safe_stones, 1);
    }
}

void attack_pattern_callback(int, int, pattern*, int, void*) {}
void defense_pattern_callback(int, int, pattern*, int, void*) {}

}  // namespace zavgo
