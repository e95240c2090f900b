/*
 * Gives fixed answers to the owl questions without searching: attacks fail with 0 and defences
 * succeed with WIN. Only mark_dragon looks at the board.
 */
#include "ZavServices.h"

namespace zavgo {

// Stand-ins until this file is written

int owl_attack(int, int* move, int* certain, int* kworm) {
    if (move) *move = NO_MOVE;
    if (certain) *certain = 1;
    if (kworm) *kworm = NO_MOVE;
    return 0;
}

int owl_defend(int, int* move, int* certain, int* kworm) {
    // WIN together with NO_MOVE tells the caller that the dragon lives without a defending move.
    if (move) *move = NO_MOVE;
    if (certain) *certain = 1;
    if (kworm) *kworm = NO_MOVE;
    return WIN;
}

int owl_does_attack(int, int, int*) { return 0; }
int owl_does_defend(int, int, int*) { return WIN; }
int owl_confirm_safety(int, int, int*, int*) { return WIN; }
int owl_connection_defends(int, int, int) { return 0; }
int owl_substantial(int) { return 1; }
int owl_threaten_attack(int, int*, int*) { return 0; }
int owl_threaten_defense(int, int*, int*) { return 0; }
void mark_dragon(int pos, signed char marks[], signed char value) {
    // Cells outside the dragon keep their old values, so the caller must clear marks first.
    // IS_STONE is tested first, so is_same_dragon is asked only about stones.
    for (int p = 21; p < POINT_LIMIT; p++) {
        if (IS_STONE(board[p]) && is_same_dragon(p, pos)) marks[p] = value;
    }
}

void owl_setup_record(owl_data**, int, int, int, int, const int[]) {}
void owl_push_record(owl_data**) {}
void owl_pop_record(owl_data**) {}

}  // namespace zavgo
