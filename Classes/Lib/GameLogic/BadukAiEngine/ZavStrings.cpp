/*
 * Answers questions about strings, liberties and distances on the board with 0, whatever the
 * position, and leaves the board and the caller's buffers unchanged. The worm code depends on
 * these answers: make_worms and get_lively_stones pick one stone per string through find_origin,
 * and propagate_worm spreads a record through same_string. Since nothing is cached here, the two
 * cache-clearing functions have no effect.
 */
#include "ZavServices.h"

namespace zavgo {

// Stand-ins until this file is written

void place_stone_incremental(int, int) {}
int lift_captured_string(int) { return 0; }
void recount_string_liberties(int) {}
void absorb_string(int, int) {}
int flood_fill_string(int, int) { return 0; }
int countlib(int) { return 0; }
// The array stays unwritten, which agrees with the returned count of 0: there is no entry to read.
int findlib(int, int, int*) { return 0; }
int countstones(int) { return 0; }
int findstones(int, int, int*) { return 0; }
// 0 never equals a scanned point, because the worm loops start at 21; their test find_origin(pos)
// != pos is thus true for each stone, and the stone is skipped.
int find_origin(int) { return 0; }
int same_string(int, int) { return 0; }
int liberty_of_string(int, int) { return 0; }
int second_order_liberty_of_string(int, int) { return 0; }
int neighbor_of_string(int, int) { return 0; }
int adjacent_strings(int, int) { return 0; }
int chainlinks(int, int[]) { return 0; }
int chainlinks2(int, int[], int) { return 0; }
int chainlinks3(int, int[], int) { return 0; }
int extended_chainlinks(int, int[], int) { return 0; }
int count_common_libs(int, int) { return 0; }
int have_common_lib(int, int, int*) { return 0; }
int count_adjacent_stones(int, int, int) { return 0; }
void mark_string(int, signed char[], signed char) {}
int approxlib(int, int, int, int*) { return 0; }
int accuratelib(int, int, int, int*) { return 0; }
int is_self_atari(int, int) { return 0; }
int send_two_return_one(int, int) { return 0; }
void incremental_order_moves(int, int, int, int*, int*, int*, int*, int*, int*, int*, int*) {}
// Results would come back through the pointers, but neither counts nor arrays are written, so a
// caller's counter keeps the value it had before the call.
void build_superstring(int, int*, int[], int*, int[], int, int*, int[], int, int, int) {}
void add_string_to_superstring(int, int*, int[], int*, int[], int*, int[], int, int*, int[], int, signed char[],
                               signed char[], signed char[], int) {}
void find_superstring(int, int*, int[]) {}
void find_superstring_conservative(int, int*, int[]) {}
void find_superstring_liberties(int, int*, int[], int) {}
void find_proper_superstring_liberties(int, int*, int[], int) {}
void find_superstring_stones_and_liberties(int, int*, int[], int*, int[], int) {}
void superstring_chainlinks(int, int*, int[], int) {}
void proper_superstring_chainlinks(int, int*, int[], int) {}
int is_edge_vertex(int) { return 0; }
int edge_distance(int) { return 0; }
int square_dist(int, int) { return 0; }
void clear_approxlib_cache() {}
void clear_accuratelib_cache() {}

}  // namespace zavgo
