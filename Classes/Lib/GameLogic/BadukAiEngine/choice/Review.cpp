/*
 * Collects the last reasons for a colour's moves, has them valued, and picks the best move that
 * may be played. The steps share the global move table and the list of top moves, and they run in
 * a fixed order: reasons first, then safety and induced reasons, then values. The choice is a
 * loop, because refusing or devaluing the leader can put another move on top.
 */
#include <algorithm>

#include "BadukAiEngine/board/Board.h"
#include "BadukAiEngine/board/Clocks.h"
#include "BadukAiEngine/choice/Choice.h"
#include "BadukAiEngine/choice/Review.h"
#include "BadukAiEngine/switched_off/SwitchedOff.h"

// From reasons to one move

namespace zavgo {

static void clear_top_moves() {
    std::fill_n(best_moves, BEST_MOVES, NO_MOVE);
    std::fill_n(best_move_values, BEST_MOVES, 0.0f);
}

// Builds the list anew from final_value, since single updates do not cover values that changed all
// over the board.
static void rank_moves() {
    clear_top_moves();
    for (int pos = 21; pos < POINT_LIMIT; pos++) {
        if (ON_BOARD1(pos) && move[pos].final_value > 0.0f) record_top_move(pos, move[pos].final_value);
    }
}

static void drop_move(int pos) {
    remove_top_move(pos);
    move[pos].value = move[pos].final_value = 0.0f;
}

// The move with the highest value, and among equals the one with the lowest point. A ko that cannot be retaken yet is
// included.
static int find_best_move(int color, const int allowed_moves[]) {
    int best = NO_MOVE;
    float best_value = 0.0f;
    for (int pos = 21; pos < POINT_LIMIT; pos++) {
        // The bound starts at zero, so a move without a positive value is never chosen. A null
        // allowed_moves permits every point.
        if ((allowed_moves && !allowed_moves[pos]) || !ON_BOARD1(pos) || move[pos].final_value <= best_value) continue;
        ZAV_ASSERT(board[pos] == EMPTY, "board[pos] == EMPTY", pos);
        if (is_legal(pos, color) || is_illegal_ko_capture(pos, color)) {
            best = pos;
            best_value = move[pos].final_value;
        } else {
            trace("Move at %1m would be suicide.\n", pos);
            drop_move(pos);
        }
    }
    return best;
}

// Returns 0 when no move with a positive value is left; the_move and value are then untouched.
static int choose_best_move(int* the_move, float* value, int color, const int allowed_moves[]) {
    signed char is_checked[BOARDSIZE] = {}, is_refused[BOARDSIZE] = {};
    while (const int best = find_best_move(color, allowed_moves)) {
        // A ko that cannot be retaken yet is refused only after the threats have been valued for
        // it, so a threat may win the next round.
        if (is_illegal_ko_capture(best, color) || !is_allowed_move(best, color)) {
            start_timer(2);
            reevaluate_ko_threats(best, color);
            if (showtime) time_report(2, "  reevaluate_ko_threats", NO_MOVE, 1.0);
            move[best].value = 0.0f;
            is_refused[best] = 1;
            redistribute_points();
            // A refused move that replaces others has received their values again.
            for (int pos = 21; pos < POINT_LIMIT; pos++) {
                if (is_refused[pos]) move[pos].final_value = 0.0f;
            }
            rank_moves();
            continue;
        }
        // The loss is charged once per move. A leader worth 20 with a loss of 8 falls to 12 and
        // yields to a move worth 15; if it comes back on top, it is returned without another test.
        if (!is_checked[best]) {
            const float loss = blunder_size_with_reasons(best, color);
            if (loss > 0.0f) {
                trace("Move at %1m is a blunder, subtracting %f.\n", best, loss);
                remove_top_move(best);
                // Both values are lowered, as final_value alone could be overwritten when points
                // are redistributed after a refusal.
                move[best].value -= loss;
                move[best].final_value -= loss;
                trace("Move at %1m is now valued %f.\n", best, move[best].final_value);
                record_top_move(best, move[best].final_value);
                is_checked[best] = 1;
                continue;
            }
        }
        *the_move = best;
        *value = move[best].final_value;
        return 1;
    }
    return 0;
}

int review_move_reasons(int* the_move, float* value, int color, float pure_threat_value, float our_score,
                        int allowed_moves[], int use_thrashing_dragon_heuristics) {
    const auto step = [](const char* name) {
        if (showtime) time_report(2, name, NO_MOVE, 1.0);
    };
    start_timer(2);
    // The rule on unsafe moves in Redundant.cpp reads this global instead of a parameter.
    current_color = color;
    find_more_attack_and_defense_moves(color);
    step("  find_more_attack_and_defense_moves");
    find_more_owl_attack_and_defense_moves(color);
    step("  find_more_owl_attack_and_defense_moves");
    find_large_scale_owl_attack_moves(color);
    step("  find_large_scale_owl_attack_moves");
    find_more_semeai_moves(color);
    step("  find_more_semeai_moves");
    examine_move_safety(color);
    step("  examine_move_safety");
    induce_secondary_move_reasons(color);
    step("  induce_secondary_move_reasons");
    // Values depend on the reasons and the safety found above, so a step that adds reasons belongs
    // before this one.
    value_moves(color, pure_threat_value, our_score, use_thrashing_dragon_heuristics);
    step("  value_moves");
    redistribute_points();
    rank_moves();
    return choose_best_move(the_move, value, color, allowed_moves);
}

}  // namespace zavgo
