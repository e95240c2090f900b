/*
 * Gives access to the global arrays in which the analysis keeps its results, so it has to have run
 * before. Corrections to a string go through the record of its origin, and any stone of the string
 * may be named. For a group, the id stored at a point leads to its entry in dragon2 and to its
 * surround map.
 */
#include <algorithm>
#include <iterator>

#include "BadukAiEngine/analysis/Analysis.h"
#include "BadukAiEngine/board/Board.h"
#include "Spare/Generator/Generator.h"

// Reading and correcting what the analysis found about strings and groups

namespace zavgo {

// --- worms

static worm_data& record_of(int str) { return worm[worm[str].origin]; }

void change_attack(int str, int move, int code) {
    worm_data& w = record_of(str);
    DEBUG_func(TRACE_WORMS, "change_attack: %1m %1m %d\n", w.origin, move, code);
    update_tactical_list(w.origin, move, code, w.attack_points, w.attack_codes);
}

void change_defense(int str, int move, int code) {
    worm_data& w = record_of(str);
    update_tactical_list(w.origin, move, code, w.defense_points, w.defense_codes);
}

void change_attack_threat(int str, int move, int code) {
    worm_data& w = record_of(str);
    update_tactical_list(w.origin, move, code, w.attack_threat_points, w.attack_threat_codes);
}

void change_defense_threat(int str, int move, int code) {
    worm_data& w = record_of(str);
    update_tactical_list(w.origin, move, code, w.defense_threat_points, w.defense_threat_codes);
}

int attack_threat_move_known(int move, int str) {
    const worm_data& w = worm[str];
    return movelist_move_known(move, TACTICAL_LIST_LENGTH, w.attack_threat_points, w.attack_threat_codes);
}

int defense_threat_move_known(int move, int str) {
    const worm_data& w = worm[str];
    return movelist_move_known(move, TACTICAL_LIST_LENGTH, w.defense_threat_points, w.defense_threat_codes);
}

// --- dragons

int next_worm_in_dragon(int w) {
    // The links are followed from origin to origin; a walk starts at first_worm_in_dragon and ends
    // on 0.
    ZAV_ASSERT(worm[w].origin == w, "worm[w].origin == w", w);
    return next_worm[w];
}

dragon_data2* dragon2_func(int pos) {
    // The id becomes an index into dragon2, so a point without a valid group has to stop here.
    ZAV_ASSERT(ON_BOARD1(pos) && dragon[pos].id >= 0 && dragon[pos].id < number_of_dragons,
               "ON_BOARD1(pos) && dragon[pos].id >= 0 && dragon[pos].id < number_of_dragons", pos);
    return &dragon2[dragon[pos].id];
}

// The status is stored at each point, so the whole board is searched for stones with the same
// origin; dr may be any of them.
void change_dragon_status(int dr, int status) {
    for (int pos = 21; pos < POINT_LIMIT; pos++) {
        if (ON_BOARD1(pos) && dragon[pos].origin == dragon[dr].origin) dragon[pos].status = status;
    }
}

// Critical groups of 4 and 9 stones give 9; without a critical group the result is 0.
int size_of_biggest_critical_dragon() {
    int size = 0;
    for (int d = 0; d < number_of_dragons; d++) {
        const dragon_data& group = dragon[dragon2[d].origin];
        if (group.status == CRITICAL) size = std::max(size, group.size);
    }
    return size;
}

float dragon_weakness(int dr, int ignore_dead) {
    const dragon_data2& d = dragon2[dragon[dr].id];
    // Dead groups count as weak unless the caller asks to ignore them, whereas a living one drops
    // to 0 only during scoring.
    if (ignore_dead && (d.safety == DEAD || d.safety == INESSENTIAL || d.safety == TACTICALLY_DEAD)) return 0.0f;
    if (d.safety == ALIVE && doing_scoring) return 0.0f;
    return d.weakness;
}

// --- what surrounds them

int is_surrounded(int dr) { return dragon2_func(dr)->surround_status; }
int surround_map(int dr, int pos) {
    for (int i = 0; i < surround_pointer; i++) {
        if (surroundings[i].dragon_id == dragon[dr].id) return surroundings[i].map[pos];
    }
    // Distinct from 0, which a kept map may hold for a point outside.
    return -1;
}

// Weakly surrounded, status 2, also counts as surrounded here and gives 0 without any computation.
int does_surround(int move, int dr) { return is_surrounded(dr) ? 0 : compute_surroundings(dr, move, 0, nullptr); }

}  // namespace zavgo
