/*
 * Builds the dragon tables from the worm table, which must be filled first; each worm becomes a
 * dragon of its own. initialize_dragon_data copies the worm data to the points, then make_dragons
 * numbers the dragons, sets up one dragon2 record for each and, unless told to stop, lets
 * dragon_life_stage settle their status.
 */
#include <algorithm>

#include "ZavServices.h"

namespace zavgo {

// Stand-ins until this file is written

void make_dragons(int stop_before_owl) {
    initialize_dragon_data();
    int count = 0;
    for (int pos = 21; pos < POINT_LIMIT; pos++) {
        if (!IS_STONE(board[pos])) continue;
        const int origin = dragon[pos].origin;
        // The id is kept at the origin, whichever stone is met first. If stone 45 has origin 64,
        // point 64 gets its id during the visit to 45 and keeps it when the scan arrives there.
        if (dragon[origin].id == -1) dragon[origin].id = count++;
        dragon[pos].id = dragon[origin].id;
    }
    // Pointers into the previous table become invalid here.
    delete[] dragon2;
    dragon2 = new dragon_data2[count]();
    number_of_dragons = count;
    for (int pos = 21; pos < POINT_LIMIT; pos++) {
        // One visit per dragon, at its origin, fills the record that its id selects.
        if (!IS_STONE(board[pos]) || dragon[pos].origin != pos) continue;
        dragon_data2& d = dragon2[dragon[pos].id];
        d.origin = pos;
        d.moyo_size = d.safety = -1;
        d.owl_threat_status = d.owl_status = UNCHECKED;
        d.owl_attack_certain = d.owl_defense_certain = 1;
    }
    if (!stop_before_owl) dragon_life_stage();
}

void initialize_dragon_data() {
    for (int pos = 21; pos < POINT_LIMIT; pos++) {
        if (!ON_BOARD1(pos)) continue;
        dragon[pos] = {worm[pos].color,          -1,      worm[pos].origin, worm[pos].size,
                       worm[pos].effective_size, UNKNOWN, UNKNOWN};
        half_eye[pos].value = 10.0f;
        half_eye[pos].type = 0;
    }
    // These arrays are indexed by point as well, but are cleared in full, so nothing survives from
    // the previous position.
    std::fill_n(next_worm, BOARDSIZE, 0);
    std::fill_n(black_vital_points, BOARDSIZE, vital_eye_points{});
    std::fill_n(white_vital_points, BOARDSIZE, vital_eye_points{});
    num_cuts = number_of_dragons = 0;
}

void join_dragons(int, int) {}
void compute_new_dragons(int[]) {}
int is_same_dragon(int d1, int d2) {
    // NO_MOVE names no stone, so it is compared directly instead of being used as an index.
    if (d1 == NO_MOVE || d2 == NO_MOVE) return d1 == d2;
    return dragon[d1].origin == dragon[d2].origin;
}

int are_neighbor_dragons(int, int) { return 0; }
int lively_dragon_exists(int) { return 0; }
void add_cut(int, int, int) {}

}  // namespace zavgo
