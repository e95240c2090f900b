/*
 * Fills influence records with the safe stones and a fresh id from influence_id_counter, and
 * computes no influence values. compute_worm_influence builds the two initial records, one per
 * colour to move, from what get_lively_stones reports. The spreading, intrusion and pattern
 * functions leave their records unchanged.
 */
#include <algorithm>

#include "ZavServices.h"

namespace zavgo {

// Stand-ins until this file is written

void compute_influence(int color, const signed char safe_stones[], const float[], influence_data* q, int, const char*) {
    *q = influence_data{};
    // The record was cleared just before, so safe_stones must not point into q itself.
    std::copy_n(safe_stones, POINT_LIMIT, q->safe);
    q->color_to_move = color;
    q->id = ++influence_id_counter;
}

void do_compute_influence(const signed char safe_stones[], const signed char[], const float[], influence_data* q, int,
                          const char*) {
    *q = influence_data{};
    // color_to_move keeps its cleared value here, unlike in compute_influence.
    std::copy_n(safe_stones, POINT_LIMIT, q->safe);
    q->id = ++influence_id_counter;
}

void compute_worm_influence() {
    // One buffer can serve both colours because compute_influence copies it into the record before
    // it is refilled.
    signed char safe_stones[BOARDSIZE];
    get_lively_stones(BLACK, safe_stones);
    compute_influence(BLACK, safe_stones, nullptr, &initial_black_influence, NO_MOVE, nullptr);
    get_lively_stones(WHITE, safe_stones);
    compute_influence(WHITE, safe_stones, nullptr, &initial_white_influence, NO_MOVE, nullptr);
}

// Overwrites both initial records and gives them new ids.
void compute_dragon_influence() { compute_worm_influence(); }
void influence_mark_non_territory(int, int) {}
void influence_pattern_match(int, int, pattern*, int, void*) {}
void apply_intrusions(influence_data*) {}
void reset_source_permeability(influence_data*) {}
void spread_influence(influence_data*, int, int) {}
void compute_territory_values(influence_data*) {}
// The copy includes the id, so base and q cannot be told apart by it.
void compute_followup_influence(const influence_data* base, influence_data* q, int, const char*) { *q = *base; }
void followup_pattern_match(int, int, pattern*, int, void*) {}
void compute_escape_influence(int, const signed char[], const signed char[], const float[],
                              signed char escape_value[]) {
    std::fill_n(escape_value, POINT_LIMIT, 0);
}

}  // namespace zavgo
