/*
 * Resets the results of the owl life assessment to neutral values: blank vital moves, an eye value
 * of 0000, and an empty lunch list that is flagged as current. No position is examined.
 */
#include <algorithm>

#include "ZavServices.h"

namespace zavgo {

// Stand-ins until this file is written

int owl_assess_life(owl_data*, owl_data*, owl_move vital_moves[], const char** live_reason, int,
                    eyevalue* probable_eyes, int* eyemin, int* eyemax, int[]) {
    // vital_moves needs room for OWL_MOVES entries, since all of them are overwritten.
    for (int i = 0; i < OWL_MOVES; i++) vital_moves[i] = {0, -1, nullptr, 2, 0, 0, 0, {}, nullptr};
    set_eyevalue(probable_eyes, 0, 0, 0, 0);
    // Only eyemin and eyemax may be null; probable_eyes and live_reason are written
    // unconditionally.
    if (eyemin) *eyemin = 0;
    if (eyemax) *eyemax = 0;
    *live_reason = "";
    return 0;
}

void owl_list_insert_move(owl_move[], int, int, const char*, int, int, int, int, int, const owl_pattern_match*) {}
void owl_set_boundary(owl_data*) {}
void owl_set_escape_values(owl_data*) {}
void owl_scan_lunches(owl_data* owl) {
    std::fill_n(owl->lunch, OWL_LUNCHES, 0);
    // Marks the emptied list as up to date, so a caller that tests this flag sees no need to scan
    // again.
    owl->lunches_are_current = 1;
}

void estimate_lunch_eye_value(int, int* min, int* probable, int* max, int) {
    *min = 0;
    *probable = 1;
    *max = 2;
}

void owl_vital_pattern_found(int, int, pattern*, int, void*) {}
int owl_topological_eye(int, int) { return 0; }
int vital_chain(int) { return 0; }

}  // namespace zavgo
