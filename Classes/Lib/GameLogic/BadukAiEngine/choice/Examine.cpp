#include <algorithm>
#include <cmath>

#include "BadukAiEngine/analysis/Analysis.h"
#include "BadukAiEngine/board/Board.h"
#include "BadukAiEngine/choice/Choice.h"
#include "BadukAiEngine/choice/Reasons.h"
#include "BadukAiEngine/reading/Reading.h"

// The analysis of a position in stages. A stage runs once for a position, however often it is asked for.

namespace zavgo {

const int STAGE_COUNT = STAGE_WEAKNESS + 1;
static int examined_at[STAGE_COUNT];  // position_number

static bool is_due(examination s) {
    if (examined_at[s] == position_number) return false;
    examined_at[s] = position_number;
    return true;
}

void reset_engine() {
    // Searches use the differences of these counters, which would overflow after half an hour of thinking.
    for (int* counter : {&reading_node_counter, &connection_node_counter, &owl_node_counter})
        if (*counter > 1 << 30) *counter = 0;
    reuse_random_seed();
    reading_cache_clear();
    hashdata_recalc(&board_hash, board, board_ko_pos);
    std::fill_n(examined_at, STAGE_COUNT, -1);
    clear_move_reasons();
    clear_break_in_list();
    set_depth_values(get_level(), 0);
    clear_unconditionally_meaningless_moves();
}

static float estimate_for(int color, int area_scoring) {
    signed char safe_stones[BOARDSIZE];
    float strength[BOARDSIZE];
    set_strength_data(color, safe_stones, strength);
    compute_influence(EMPTY, safe_stones, strength, &move_influence, NO_MOVE, "White territory estimate");
    return influence_score(&move_influence, area_scoring);
}

void compute_score_estimates(int area_scoring) {
    white_score = estimate_for(WHITE, area_scoring);
    black_score = estimate_for(BLACK, area_scoring);
    if (!verbose && !showscore) return;
    const auto side = [](float score) { return score > 0.0f ? "W " : "B "; };
    if (white_score == black_score) {
        gprintf("Score estimate: %s %f\n", side(black_score), std::fabs(black_score));
    } else {
        gprintf("Score estimate: %s %f to %s %f\n", side(black_score), std::fabs(black_score), side(white_score),
                std::fabs(white_score));
    }
    std::fflush(stderr);
}

// The stages up to the groups; false when no later stage is wanted
static bool examine_stones(int request, int area_scoring) {
    if (is_due(STAGE_WORMS)) make_worms();
    if (request == STAGE_WORMS) return false;
    ZAV_ASSERT(stackp == 0, "stackp == 0", NO_MOVE);
    const int area = chinese_rules || area_scoring;
    if (stones_on_board(WHITE | BLACK) == 0) {
        if (request != STAGE_WORM_INFLUENCE && request != STAGE_GROUPS && request != ALL_STAGES) return true;
        initialize_dragon_data();
        compute_dragon_influence();  // otherwise the influence of an earlier game would remain
        compute_score_estimates(area);
        return false;
    }
    if (is_due(STAGE_WORM_INFLUENCE)) {
        // its patterns ask about groups and false eyes, and must not find those of an earlier position
        initialize_dragon_data();
        std::fill_n(false_eye_territory, BOARDSIZE, 0);
        compute_worm_influence();
    }
    if (request == STAGE_WORM_INFLUENCE) return false;
    if (request == STAGE_GROUPS_UNREAD) {
        if (is_due(STAGE_GROUPS_UNREAD)) make_dragons(1);
        return false;
    }
    if (is_due(STAGE_GROUPS)) {
        make_dragons(0);
        compute_score_estimates(area);
        examined_at[STAGE_GROUPS_UNREAD] = position_number;
    }
    return request != STAGE_GROUPS;
}

static void examine_strategy(int request) {
    if (is_due(STAGE_INFLUENCE)) compute_dragon_influence();
    if (request == STAGE_INFLUENCE) return;
    if (is_due(STAGE_WEAKNESS)) {
        compute_refined_dragon_weaknesses();
        compute_strategic_sizes();
    }
    if (request != STAGE_WEAKNESS && printworms) show_dragons();
}

void examine_position(int request, int area_scoring) {
    purge_persistent_caches();
    const int saved_verbose = verbose;
    if (verbose == 1 || verbose == 2) verbose--;
    const bool goes_on = examine_stones(request, area_scoring);
    verbose = saved_verbose;
    if (goes_on) examine_strategy(request);
    ZAV_ASSERT(test_gray_border() < 0, "test_gray_border() < 0", NO_MOVE);
}

}  // namespace zavgo
