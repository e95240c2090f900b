/*
 * Marks the stones that count as safe after a move, while the combination search itself reports 0
 * and adds no move reasons.
 */
#include "ZavServices.h"

namespace zavgo {

// Stand-ins until this file is written

void combinations(int) {}
int atari_atari_blunder_size(int, int, signed char[], const signed char[]) { return 0; }
void mark_safe_stones(int color, int move, const signed char[], const signed char[], signed char safe_stones[]) {
    get_lively_stones(color, safe_stones);
    // Has to follow get_lively_stones, which fills the map and could overwrite the mark.
    if (move != NO_MOVE) safe_stones[move] = 1;
}

void add_my_atari_atari_move(int, int) {}
void add_your_atari_atari_move(int, int) {}
int do_atari_atari(int, int*, int*, signed char[], int, int, int, signed char[]) { return 0; }
void aa_attack_pattern_callback(int, int, pattern*, int, void*) {}

}  // namespace zavgo
