/*
 * Works out the reading limits for a playing level and keeps the level itself. set_depth_values
 * computes the limits from a level, lets mandated values replace them and can print the outcome
 * from the same table. modify_depth_values then shifts some of them together, so it has to come
 * after set_depth_values, which would overwrite the shift.
 */
#include <algorithm>
#include <cmath>

#include "BadukAiEngine/board/Board.h"

// What a level is: how deep each search may read, and how many positions it may look at.

namespace zavgo {

struct Limit {
    const char* name;
    int* value;
    const int* mandated;  // or null
};

static const Limit limits[] = {
    {"depth", &depth, &mandated_depth},
    {"branch_depth", &branch_depth, &mandated_branch_depth},
    {"backfill_depth", &backfill_depth, &mandated_backfill_depth},
    {"backfill2_depth", &backfill2_depth, &mandated_backfill2_depth},
    {"break_chain_depth", &break_chain_depth, &mandated_break_chain_depth},
    {"owl_distrust_depth", &owl_distrust_depth, &mandated_owl_distrust_depth},
    {"owl_branch_depth", &owl_branch_depth, &mandated_owl_branch_depth},
    {"owl_reading_depth", &owl_reading_depth, &mandated_owl_reading_depth},
    {"aa_depth", &aa_depth, &mandated_aa_depth},
    {"ko_depth", &ko_depth, &mandated_ko_depth},
    {"fourlib_depth", &fourlib_depth, &mandated_fourlib_depth},
    {"superstring_depth", &superstring_depth, &mandated_superstring_depth},
    {"owl_node_limit", &owl_node_limit, &mandated_owl_node_limit},
    {"semeai_branch_depth", &semeai_branch_depth, nullptr},
    {"semeai_branch_depth2", &semeai_branch_depth2, nullptr},
    {"semeai_node_limit", &semeai_node_limit, &mandated_semeai_node_limit},
    {"connect_depth", &connect_depth, nullptr},
    {"connect_depth2", &connect_depth2, nullptr},
    {"connection_node_limit", &connection_node_limit, nullptr},
    {"breakin_depth", &breakin_depth, nullptr},
    {"breakin_node_limit", &breakin_node_limit, nullptr},
};

// A negative level becomes 0. The clock's offset is dropped, and min_level and max_level widen to
// take in the new level; they do not narrow here.
void set_level(int new_level) {
    level = std::max(new_level, 0);
    clock_level_offset = 0;
    min_level = std::min(min_level, level);
    max_level = std::max(max_level, level);
}

int get_level() { return level + clock_level_offset; }

// Negative steps shrink the limit: 500 nodes with growth 1.5 and -1 steps give 333. The cap is
// applied to the double, because casting a number too big for int is undefined.
static int node_limit(int nodes, double growth, int steps) {
    return static_cast<int>(std::min(nodes * std::pow(growth, steps), 2147483647.0));
}

// The level must not be negative: below 10 it indexes a table of ten entries.
void set_depth_values(int level, int print) {
    // steps above or below the full strength of level 10; levels 9 and 10 share their depths, and so do 7 and 8
    const int a = level >= 10 ? level - 10 : level == 9 ? 0 : level == 8 ? -1 : level - 8;

    depth = a + 16;
    branch_depth = a + 13;
    backfill_depth = a + 12;
    backfill2_depth = a < -3 ? 1 : a + 5;
    break_chain_depth = std::max(a + 7, a == -4 ? 3 : 2);

    // Whole-number halving moves these one step for two steps of a: owl_branch_depth is 8 at a =
    // 0, 7 at -1 and -2, and 6 at -3.
    owl_branch_depth = (a + 16) / 2;
    owl_reading_depth = (a + 40) / 2;
    owl_distrust_depth = (a + (level >= 8 ? 12 : 11)) / 2;

    if (level >= 9) {
        aa_depth = std::max(level - 4, 6);
        ko_depth = std::max(level - 2, 8);
        fourlib_depth = std::max(level - 3, 7);
    } else {
        aa_depth = std::clamp(level - 2, 0, 5);
        ko_depth = fourlib_depth = std::clamp(level, 1, 7);
    }
    superstring_depth = level >= 8 ? 7 : 0;
    static const int low_level_owl_nodes[10] = {75, 100, 150, 200, 275, 325, 400, 400, 450, 500};
    // The two branches meet: level 9 gives 2 * 500 = 1000, and level 10 gives 1000 * 1.5^0, also
    // 1000.
    owl_node_limit = level >= 10 ? node_limit(1000, 1.5, a) : 2 * low_level_owl_nodes[level];

    semeai_branch_depth = (a + 24) / 2;
    semeai_branch_depth2 = (a + 12) / 2;
    semeai_node_limit = node_limit(500, 1.5, a);
    connect_depth = 64 + 2 * a;
    connect_depth2 = 20 + 2 * a;
    connection_node_limit = node_limit(2000, 1.45, a);
    breakin_depth = std::max(2, 14 + 2 * a);
    breakin_node_limit = node_limit(400, 1.5, a);

    // Comes after the formulas so that a mandated value wins; -1 leaves the computed one.
    for (const Limit& limit : limits) {
        if (limit.mandated && *limit.mandated != -1) *limit.value = *limit.mandated;
    }
    depth_offset = 0;

    if (!print) return;
    std::fprintf(stderr, "at level %d:\n\n", level);
    for (const Limit& limit : limits) std::fprintf(stderr, "\t\t\t\t\t   %s: %d\n", limit.name, *limit.value);
    std::fputs("\n", stderr);
}

// The owl, semeai and connection limits, aa_depth and the node limits stay as they are. Nothing is
// clamped, so an increase and a decrease cancel exactly.
void modify_depth_values(int n) {
    for (int* value : {&depth, &backfill_depth, &backfill2_depth, &break_chain_depth, &superstring_depth, &branch_depth,
                       &fourlib_depth, &ko_depth, &breakin_depth, &depth_offset, &depth_modification}) {
        *value += n;
    }
}
void increase_depth_values() { modify_depth_values(1); }
void decrease_depth_values() { modify_depth_values(-1); }

}  // namespace zavgo
