/*
 * Places Black's free handicap in two stages that share the countdown remaining_handicap_stones.
 * draw_candidate matches the handicap patterns afresh against the current board, the callback
 * collects what fits, and one candidate is drawn by weighted chance and placed, until none is
 * left. Whatever remains is filled with moves from genmove. Stones go down with add_stone rather
 * than as played moves.
 */
#include <algorithm>
#include <span>

#include "BadukAiEngine/board/Board.h"
#include "BadukAiEngine/choice/Choice.h"
#include "BadukAiEngine/patterns/Matchers.h"
#include "Spare/Generator/Generator.h"

// Handicap stones where Black likes them: by patterns as long as one fits, then by ordinary moves

namespace zavgo {

namespace {

struct handicap_candidate {
    int candidate_value, candidate_anchor;
    const pattern* candidate_pattern;
    int candidate_trans;
};

const int MOST_CANDIDATES = 40;
const int VALUE_RANGE = 10;  // a candidate further below the best has no chance

handicap_candidate handicap_candidates[MOST_CANDIDATES];
int handicap_candidate_count;

std::span<const pattern_point> points_of(const pattern* p) { return {p->patn, static_cast<size_t>(p->point_count)}; }

// When the list is full, a new candidate replaces the lowest, even if the new one is lower still.
void free_handicap_pattern_callback(int anchor, int color, pattern* p, int trans, void*) {
    const int move = anchor + transformation[p->move_index][trans];
    // A pattern places its main move and each marked point, so one with two marks needs three
    // stones left. With none left every pattern is refused, which ends the loop in
    // place_by_patterns.
    if (remaining_handicap_stones < 1 + std::ranges::count(points_of(p), PT_MARK, &pattern_point::point_code)) return;
    if (p->code_flags & FN_CONSTRAINT && !p->generated_fn(trans, move, color, PATTERN_CONSTRAINT)) return;
    handicap_candidate* slot =
        handicap_candidate_count < MOST_CANDIDATES
            ? &handicap_candidates[handicap_candidate_count++]
            : std::ranges::min_element(handicap_candidates, {}, &handicap_candidate::candidate_value);
    *slot = {static_cast<int>(p->pattern_value), anchor, p, trans};
}

// Each point of value doubles the chance. Null when no pattern fits.
const handicap_candidate* draw_candidate() {
    handicap_candidate_count = 0;
    matchpat(free_handicap_pattern_callback, BLACK, &handipat_db, nullptr, nullptr);
    const std::span candidates(handicap_candidates, handicap_candidate_count);
    if (candidates.empty()) return nullptr;
    // If the best value is 50, least is 40: a candidate of 50 weighs 1024, one of 49 weighs 512,
    // one of 40 weighs 1, and one of 39 nothing. The best always adds 1024, so total is never
    // zero.
    const int least =
        std::ranges::max(candidates, {}, &handicap_candidate::candidate_value).candidate_value - VALUE_RANGE;
    const auto weight = [&](const handicap_candidate& c) {
        return c.candidate_value < least ? 0 : 1 << (c.candidate_value - least);
    };
    int total = 0;
    for (const handicap_candidate& c : candidates) total += weight(c);
    int lot = zg_rand() % total;
    // With the weights 1024 and 512, a lot of 1100 drops to 76 and then to -436, which picks the
    // second. The pointer leads into the shared list and holds only until the next draw.
    return &*std::ranges::find_if(candidates, [&](const handicap_candidate& c) { return (lot -= weight(c)) < 0; });
}

void place_stone(int pos) {
    add_stone(pos, BLACK);
    remaining_handicap_stones--;
}

void place_candidate(const handicap_candidate& c) {
    const auto place = [&](int grid_index) {
        place_stone(c.candidate_anchor + transformation[grid_index][c.candidate_trans]);
    };
    place(c.candidate_pattern->move_index);
    for (const pattern_point& point : points_of(c.candidate_pattern)) {
        if (point.point_code == PT_MARK) place(point.grid_index);
    }
}

void place_by_patterns() {
    const int last = board_size - 1;
    const int corners[] = {point_at(0, 0), point_at(0, last), point_at(last, 0), point_at(last, last)};
    // The corner stones are there only while patterns are matched. They bypass place_stone, so
    // they do not use up the handicap.
    for (int corner : corners) add_stone(corner, BLACK);
    while (const handicap_candidate* candidate = draw_candidate()) place_candidate(*candidate);
    for (int corner : corners) remove_stone(corner);
}

}  // namespace

int place_free_handicap(int desired_handicap) {
    ZAV_ASSERT(desired_handicap == 0 || desired_handicap >= 2, "desired_handicap == 0 || desired_handicap >= 2",
               NO_MOVE);
    remaining_handicap_stones = total_handicap_stones = desired_handicap;
    if (desired_handicap > 0) place_by_patterns();
    while (remaining_handicap_stones > 0) {
        const int move = genmove(BLACK, nullptr, nullptr, nullptr, nullptr);
        // A pass ends the placing early: if 5 stones were wanted and 2 are left over, the handicap
        // becomes 3.
        if (move == NO_MOVE) break;
        place_stone(move);
    }
    handicap = desired_handicap - remaining_handicap_stones;
    // Both counters go back to -1 only after the handicap has been worked out from the remaining
    // stones.
    remaining_handicap_stones = total_handicap_stones = -1;
    return handicap;
}

}  // namespace zavgo
