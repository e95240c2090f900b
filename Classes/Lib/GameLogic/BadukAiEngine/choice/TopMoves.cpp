/*
 * Sets the global weights used in valuing moves and keeps the list of best moves. The list lives
 * in two parallel arrays, sorted from best to worst and changed only in step, so a position always
 * matches its value. Points can also be passed from a move to its replacement. The last part
 * answers a question about the analysed position while trial moves are on the board, which
 * Territorial.cpp needs when it values threats.
 */
#include <algorithm>

#include "BadukAiEngine/analysis/Analysis.h"
#include "BadukAiEngine/board/Board.h"
#include "BadukAiEngine/choice/Choice.h"
#include "BadukAiEngine/choice/Reasons.h"
#include "BadukAiEngine/reading/Reading.h"

// The weights of a choice, and the ten best moves

namespace zavgo {

// Without cosmic_zavgo the plain weights stay. With it, a lead of 20 at status 0.7 gives the
// conservative set, the same lead at 0.5 the aggressive one, and a status up to 0.16 the plain
// one.
void choose_strategy(int color, float our_score, float game_status) {
    struct weights {
        float minimum, maximum, territorial, strategical, attack, invasion, followup;
    };
    const weights PLAIN = {1.0f, 1.0f, 1.0f, 1.0f, 1.0f, 1.0f, 1.0f};
    const weights CONSERVATIVE = {0.66f, 2.0f, 0.95f, 1.0f, 1.1f, 1.3f, 1.1f};
    const weights AGGRESSIVE = {0.66f, 2.0f, 1.4f, 0.5f, 0.62f, 2.0f, 0.62f};
    const char* const name = color == WHITE ? "White" : "Black";
    const double status = game_status;

    trace("  Game status = %f (0.0 = start, 1.0 = game over)\n", status);
    weights chosen = PLAIN;
    // Has to be tested first, since a status above 0.65 also meets the condition of the aggressive
    // branch.
    if (cosmic_zavgo && our_score > 15.0f && status > 0.65) {
        chosen = CONSERVATIVE;
        trace("  %s is leading, using conservative settings.\n", name);
    } else if (cosmic_zavgo && status > 0.16) {
        chosen = AGGRESSIVE;
        // Far behind and late in the game, the invasion weight drops from 2.0 to 0.2.
        if (our_score < -25.0f && status > 0.75) chosen.invasion = 0.2f;
        trace("  %s is not winning enough, using aggressive settings.\n", name);
    }
    minimum_value_weight = chosen.minimum;
    maximum_value_weight = chosen.maximum;
    territorial_weight = chosen.territorial;
    strategical_weight = chosen.strategical;
    attack_dragon_weight = chosen.attack;
    invasion_malus_weight = chosen.invasion;
    followup_weight = chosen.followup;
}

// Inserts by value. The comparison is strict, so an equal value goes behind the older one: a new 7
// in 9, 7, 5 lands third. The list is not searched for pos, so recording a move twice gives two
// entries.
void record_top_move(int pos, float value) {
    move[pos].final_value = value;
    int slot = BEST_MOVES;
    while (slot > 0 && best_move_values[slot - 1] < value) slot--;
    // Not better than any entry: only final_value is stored.
    if (slot == BEST_MOVES) return;
    // Shifts the lower entries down by one and drops the last. Copying runs from the back because
    // the ranges overlap.
    std::copy_backward(best_moves + slot, best_moves + BEST_MOVES - 1, best_moves + BEST_MOVES);
    std::copy_backward(best_move_values + slot, best_move_values + BEST_MOVES - 1, best_move_values + BEST_MOVES);
    best_moves[slot] = pos;
    best_move_values[slot] = value;
}

// Closes the gap in place and fills the end with empty entries. If pos is not in the list, nothing
// changes.
void remove_top_move(int pos) {
    int kept = 0;
    for (int i = 0; i < BEST_MOVES; i++) {
        if (best_moves[i] == pos) continue;
        best_moves[kept] = best_moves[i];
        best_move_values[kept++] = best_move_values[i];
    }
    for (; kept < BEST_MOVES; kept++) {
        best_moves[kept] = NO_MOVE;
        best_move_values[kept] = 0.0f;
    }
}

void redistribute_points() {
    // All final values must be set before any are moved, as a replacement may lie later on the
    // board.
    for (int pos = 21; pos < POINT_LIMIT; pos++) {
        if (ON_BOARD1(pos)) move[pos].final_value = move[pos].value;
    }
    for (int pos = 21; pos < POINT_LIMIT; pos++) {
        if (!ON_BOARD1(pos) || replacement_map[pos] == NO_MOVE) continue;
        const int to = replacement_map[pos];
        trace("Redistributing points from %1m to %1m.\n", pos, to);
        // The replacement takes the larger value, not the sum: 5 and 8 become 8.
        if (move[to].final_value < move[pos].final_value) {
            move[to].final_value = move[pos].final_value;
            trace("%1m is now valued %f.\n", to, move[to].final_value);
        }
        move[pos].final_value = 0.0f;
        trace("%1m is now valued 0.\n", pos);
    }
}

// --- a question about the position of the analysis, whatever is on the reading stack

// Takes back all trial moves, and plays them again at the end.
class BelowAllTrialMoves {
public:
    BelowAllTrialMoves() : m_count(stackp) {
        // The moves are saved before popgo takes them off the stack.
        for (int k = 0; k < m_count; k++) get_move_from_stack(k, &m_moves[k], &m_colors[k]);
        while (stackp > 0) popgo();
    }
    ~BelowAllTrialMoves() {
        // Replays in the order in which the moves were saved, so the caller finds its stack as
        // before.
        for (int k = 0; k < m_count; k++) trymove_core(m_moves[k], m_colors[k], 1);
    }
    // A copy would play the saved moves a second time.
    BelowAllTrialMoves(const BelowAllTrialMoves&) = delete;
    BelowAllTrialMoves& operator=(const BelowAllTrialMoves&) = delete;

private:
    int m_count, m_moves[READING_LEVELS], m_colors[READING_LEVELS];
};

int adjacent_to_nondead_stone(int pos, int color) {
    // Worm and dragon data describe the position without trial moves, so the test must run there.
    // The destructor restores the stack on both return paths, after the popgo below.
    const BelowAllTrialMoves at_the_bottom;
    if (!trymove_core(pos, color, 0)) return 0;
    const auto helps = [&](int near) {
        // A stone helps if it is of the same color, not dead, and can't be cut off from the move.
        return ON_BOARD1(near) && worm[near].color == color && dragon[near].status != DEAD &&
               disconnect(pos, near, nullptr) == 0;
    };
    bool found = std::any_of(delta, delta + 8, [&](int step) { return helps(pos + step); });
    // Looks two points away along the first four steps, only if the point between is on the board.
    for (int k = 0; k < 4 && !found; k++) found = ON_BOARD1(pos + delta[k]) && helps(pos + 2 * delta[k]);
    popgo();
    return found;
}

}  // namespace zavgo
