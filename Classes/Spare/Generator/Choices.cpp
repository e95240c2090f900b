#include <algorithm>
#include <cstdlib>
#include <cstring>
#include <vector>

#include "BadukAiEngine/choice/Choice.h"
#include "BadukAiEngine/choice/Reasons.h"
#include "BadukAiEngine/switched_off/SwitchedOff.h"
#include "Spare/Generator/Generator.h"

// Other ways to ask for a move, and questions about the choice that was made

namespace zavgo {

int genmove_conservative(int color, float* value) {
    return do_genmove(color, nullptr, value, nullptr, nullptr, nullptr, 0.0f);
}

int genmove_restricted(int color, int allowed_moves[]) {
    return do_genmove(color, allowed_moves, nullptr, nullptr, nullptr, nullptr, 0.0f);
}

void reset_search_mask() { std::fill_n(search_mask, BOARDSIZE, 0); }

void set_search_diamond(int pos) {
    const int REACH = 6;
    for (int other = 21; other < POINT_LIMIT; other++) {
        const int steps = std::abs(row_of(other) - row_of(pos)) + std::abs(column_of(other) - column_of(pos));
        set_search_mask(other, ON_BOARD1(other) && steps <= REACH);
    }
    set_limit_search(pos);
}

// --- after the choice

int get_defense_threats(int pos, int max, int threats[]) {
    int count = 0;
    for (const move_reason& reason : reasons_of(pos)) {
        if (reason.type == DEFENSE_THREAT_MOVE && count < max) threats[count++] = reason.what;
    }
    return count;
}

void prepare_move_influence_debugging(int pos, int color) {
    value_move_reasons(pos, color, color == WHITE ? black_score : -white_score, 1);
}

// A move's value has a small random part, and so lies anywhere in a range.
struct ValueRange {
    int pos;
    double lower, upper;

    double Width() const { return upper - lower; }
};

// The chance that a move's value lies in a stretch, and those of all others below it. No range ends inside the stretch,
// so at the share t of it each other move stays below with a chance a + b t; their product is integrated exactly.
static double chance_to_win_in(double from, double to, const ValueRange& own, const std::vector<ValueRange>& all) {
    std::vector<double> product = {1.0};  // coefficients by the power of t
    for (const ValueRange& other : all) {
        if (other.pos == own.pos || other.upper < to) continue;
        const double a = (from - other.lower) / other.Width(), b = (to - from) / other.Width();
        product.push_back(0.0);
        for (size_t k = product.size() - 1; k > 0; k--) product[k] = a * product[k] + b * product[k - 1];
        product[0] *= a;
    }
    double mean = 0.0;
    for (size_t k = 0; k < product.size(); k++) mean += product[k] / static_cast<double>(k + 1);
    return mean * (to - from) / own.Width();
}

float* compute_move_probabilities(float values[]) {
    std::vector<ValueRange> ranges;
    double from = 0.0;  // no move wins below the highest lower end
    for (int pos = 21; pos < POINT_LIMIT; pos++) {
        values[pos] = 0.0f;
        if (!ON_BOARD1(pos) || move[pos].final_value <= 0.0f) continue;
        const double width = 0.01 * move[pos].randomness_scaling;
        const double lower = move[pos].final_value - width * move[pos].random_number;
        ranges.push_back({pos, lower, lower + width});
        from = std::max(from, lower);
    }
    std::ranges::sort(ranges, {}, &ValueRange::upper);
    for (const ValueRange& ending : ranges) {
        if (ending.upper <= from) continue;
        for (const ValueRange& range : ranges) {
            if (range.upper < ending.upper) continue;
            values[range.pos] += static_cast<float>(chance_to_win_in(from, ending.upper, range, ranges));
        }
        from = ending.upper;
    }
    return values;
}

// --- reasons

void add_owl_uncertain_attack_move(int pos, int dr) {
    add_move_reason(pos, OWL_UNCERTAIN_ATTACK_MOVE, dragon[dr].origin);
}
void add_semeai_threat(int pos, int dr) { add_move_reason(pos, SEMEAI_THREAT, dragon[dr].origin); }
void add_potential_semeai_attack(int pos, int dr1, int dr2) {
    add_potential_semeai_move(pos, POTENTIAL_SEMEAI_ATTACK, dr1, dr2);
}
void add_potential_semeai_defense(int pos, int dr1, int dr2) {
    add_potential_semeai_move(pos, POTENTIAL_SEMEAI_DEFENSE, dr1, dr2);
}

// --- the weights of random games

int choose_mc_patterns(const char* name) {
    for (const mc_pattern_set* set = mc_pattern_databases; set->name; set++) {
        if (name && std::strcmp(name, set->name) != 0) continue;
        if (set->values) mc_init_patterns(set->values);
        return set->values != nullptr;
    }
    return 0;
}

void list_mc_patterns() {
    std::printf("Available builtin Monte Carlo local patterns:\n");
    for (const mc_pattern_set* set = mc_pattern_databases; set->name; set++) {
        std::printf("* %s%s\n", set->name, set == mc_pattern_databases ? " (default)" : "");
    }
}

}  // namespace zavgo
