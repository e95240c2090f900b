/*
 * Gives the board interface bodies that leave the position as it is: no stone is placed or
 * removed, and trymove, tryko and trymove_core answer 0, so code that waits for a nonzero result
 * never goes deeper.
 */
#include "ZavServices.h"

namespace zavgo {

// Stand-ins until this file is written

void clear_board() {}
void add_stone(int, int) {}
void remove_stone(int) {}
void play_move(int, int) {}
void store_board(board_state*) {}
void restore_board(board_state*) {}
int stones_on_board(int) { return 0; }
int get_last_move() { return 0; }
int get_last_opponent_move(int) { return 0; }
int trymove(int, int, const char*, int) { return 0; }
int tryko(int, int, const char*) { return 0; }
int trymove_core(int, int, int) { return 0; }
void popgo() {}
int move_in_stack(int, int) { return 0; }
void get_move_from_stack(int, int*, int*) {}
int test_gray_border() { return 0; }
void rebuild_strings() {}

}  // namespace zavgo
