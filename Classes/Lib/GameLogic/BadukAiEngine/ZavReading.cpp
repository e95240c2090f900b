/*
 * Reads captures one move deep: a string can be taken only when it has a single liberty that the
 * opponent may legally fill. defend_both and the search functions build on attack and
 * find_defense. With is_legal returning 0 in ZavLegal.cpp, attack always returns 0.
 */
#include "ZavServices.h"

namespace zavgo {

// Stand-ins until this file is written

int attack(int str, int* move) {
    if (move) *move = NO_MOVE;
    int lib;
    // The order matters: lib is set only when findlib counts one liberty, so is_legal must come
    // second.
    if (findlib(str, 1, &lib) != 1 || !is_legal(lib, OTHER_COLOR(board[str]))) return 0;
    if (move) *move = lib;
    return WIN;
}

int find_defense(int str, int* move) {
    if (move) *move = NO_MOVE;
    int lib;
    if (findlib(str, 1, &lib) != 1) return WIN;
    // Extending must reach two liberties. approxlib ignores captures, so a move that gains its
    // second liberty only by capturing is rejected.
    if (!is_legal(lib, board[str]) || approxlib(lib, board[str], 2, nullptr) < 2) return 0;
    if (move) *move = lib;
    return WIN;
}

int does_defend(int, int) { return 0; }
// Fails only when both strings can be captured; if attack returns 0 for either one, the answer is
// WIN.
int defend_both(int astr, int bstr) { return attack(astr, nullptr) && attack(bstr, nullptr) ? 0 : WIN; }
int safe_move(int move, int color) { return is_legal(move, color) && !is_self_atari(move, color) ? WIN : 0; }
int attack_threats(int, int, int[], int[]) { return 0; }
int break_through_helper(int, int, int, int, int, int, int, int) { return 0; }
int get_reading_node_counter() { return 0; }
// attack resets *move to NO_MOVE on entry, so a hint passed in is not used.
int attack_search(int str, int* move) { return attack(str, move); }
int simple_ladder(int, int*) { return 0; }
int defense_search(int str, int* move) { return find_defense(str, move); }
int attack_two_liberties(int, int*) { return 0; }
int attack_three_liberties(int, int*) { return 0; }
int attack_four_liberties(int, int*) { return 0; }

}  // namespace zavgo
