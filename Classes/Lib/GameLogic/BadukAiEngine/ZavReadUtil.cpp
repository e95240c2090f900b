/*
 * Answers tactical questions with constants, without playing the moves passed in; cut_possible
 * alone reads engine state, the cutting_points table.
 */
#include "ZavServices.h"

namespace zavgo {

// Stand-ins until this file is written

float blunder_size(int, int, int*, signed char[]) { return 0; }
int double_atari(int, int, float*, signed char[]) { return 0; }
int does_attack(int, int) { return 0; }
int defend_against(int, int, int) { return 0; }
int attack_either(int, int) { return 0; }
int break_through(int, int, int) { return 0; }
int playing_into_snapback(int, int) { return 0; }
int test_symmetry_after_move(int, int, int) { return 0; }
int somewhere(int, int, int, ...) { return 0; }
int visible_along_edge(int, int, int) { return 0; }
// The variable arguments are never read. The result favours the defender in both modes: 0 when
// asked to attack, WIN when asked to defend.
int play_attack_defend_n(int, int do_attack, int, ...) { return do_attack ? 0 : WIN; }
int play_attack_defend2_n(int, int do_attack, int, ...) { return do_attack ? 0 : WIN; }
int play_connect_n(int, int do_connect, int, ...) { return do_connect ? 0 : WIN; }
int play_break_through_n(int, int, ...) { return 0; }
int play_lib_n(int, int, ...) { return 0; }
// With white as 1 and black as 2, a cell holding 2 gives 1 for white and 0 for black.
int cut_possible(int pos, int color) { return (cutting_points[pos] & OTHER_COLOR(color)) != 0; }

}  // namespace zavgo
