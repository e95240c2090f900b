/*
 * Presents an owl pattern search that finds nothing: owl_collect_pattern_moves blanks the move
 * array and the match list, and owl_next_pattern_move then returns 0 without touching either. The
 * point queries return 0, apart from owl_lively.
 */
#include "ZavServices.h"

namespace zavgo {

// Stand-ins until this file is written

void owl_collect_pattern_moves(matched_patterns_list_data* list, owl_move moves[], int, owl_data*, pattern_db*) {
    for (int i = 0; i < OWL_MOVES; i++) moves[i] = {0, -1, nullptr, 2, 0, 0, 0, {}, nullptr};
    *list = matched_patterns_list_data{};
    // Must follow the assignment above, which would otherwise wipe the flag.
    list->initialized = 1;
}

int owl_next_pattern_move(matched_patterns_list_data*, int, owl_move[], int, owl_data*) { return 0; }
void owl_release_pattern_list(int, matched_patterns_list_data*) {}
int owl_pattern_move_ok(int, int, pattern*, int) { return 0; }
void owl_store_pattern_match(int, int, pattern*, int, void*) {}
int owl_value_pattern_combination(matched_patterns_list_data*, int) { return 0; }
int owl_escape_value(int) { return 0; }
int owl_goal_dragon(int) { return 0; }
int owl_eyespace(int) { return 0; }
int owl_big_eyespace(int) { return 0; }
int owl_mineye(int) { return 0; }
int owl_maxeye(int) { return 0; }
int owl_proper_eye(int) { return 0; }
int owl_eye_size(int) { return 0; }
int owl_lunch(int) { return 0; }
int owl_strong_dragon(int) { return 0; }
// Any stone of either colour counts as lively, whatever dragon it belongs to.
int owl_lively(int pos) { return IS_STONE(board[pos]); }

}  // namespace zavgo
