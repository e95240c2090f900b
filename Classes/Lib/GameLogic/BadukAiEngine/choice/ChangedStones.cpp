/*
 * Turns the reasons recorded for a move into per-point maps of the stones it affects. One half
 * lists the strings and dragons the move rescues, and feeds those two maps through
 * mark_safe_stones into the blunder estimate. The other half takes one reason at a time and writes
 * a status and a strength for the stones whose fate changes, trying the move on the board where a
 * rescue is in doubt. Both halves reach a dragon's strings by following next_worm from the
 * dragon's origin until NO_MOVE.
 */
#include <algorithm>

#include "BadukAiEngine/board/Board.h"
#include "BadukAiEngine/choice/Choice.h"
#include "BadukAiEngine/choice/Reasons.h"
#include "BadukAiEngine/life/Life.h"
#include "BadukAiEngine/reading/Reading.h"

// Which stones a move saves, kills or leaves to die, as its reasons say

namespace zavgo {

// --- stones that a move saves

static void mark_dragon_stones(int dr, signed char marks[]) {
    for (int w = dragon[dr].origin; w != NO_MOVE; w = next_worm[w]) {
        ZAV_ASSERT(worm[w].origin == w, "worm[w].origin == w", w);
        mark_string(w, marks, 1);
    }
}

// Only a sure DEFENSE_MOVE counts; the ko forms leave the map at 0.
void get_saved_worms(int pos, signed char saved[]) {
    std::fill_n(saved, POINT_LIMIT, 0);
    for (const move_reason& r : reasons_of(pos)) {
        if (r.type == DEFENSE_MOVE) mark_string(r.what, saved, 1);
        if (r.type != OWL_DEFENSE_MOVE_LOSS) continue;
        // For this type r.what is an index into either_data, not a board point. The dragon at
        // target1 lives but the string at target2 is given up, so the result is a partial dragon
        // and belongs in this map rather than in that of get_saved_dragons.
        const int lost = worm[either_data[r.what].target2].origin;
        for (int w = dragon[either_data[r.what].target1].origin; w != NO_MOVE; w = next_worm[w]) {
            if (w != lost) mark_string(w, saved, 1);
        }
    }
}

void get_saved_dragons(int pos, signed char saved[]) {
    std::fill_n(saved, POINT_LIMIT, 0);
    for (const move_reason& r : reasons_of(pos)) {
        if (r.type == OWL_DEFENSE_MOVE) mark_dragon_stones(r.what, saved);
    }
}

float blunder_size_with_reasons(int pos, int color) {
    signed char saved_dragons[BOARDSIZE], saved_worms[BOARDSIZE], safe_stones[BOARDSIZE];
    get_saved_dragons(pos, saved_dragons);
    get_saved_worms(pos, saved_worms);
    mark_safe_stones(color, pos, saved_dragons, saved_worms, safe_stones);
    return blunder_size(pos, color, nullptr, safe_stones);
}

// --- stones whose fate it changes, for the influence after the move

void mark_changed_string(int affected, signed char changed[], float strength[], int new_status) {
    ZAV_ASSERT(IS_STONE(board[affected]), "IS_STONE(board[affected])", affected);
    ZAV_ASSERT(new_status == 0 || new_status == 2, "new_status == 2", affected);
    for (int pos = 21; pos < POINT_LIMIT; pos++) {
        if (!IS_STONE(board[pos]) || !same_string(pos, affected)) continue;
        changed[pos] = static_cast<signed char>(new_status);
        strength[pos] = new_status == 2 ? 100.0f : 0.0f;
    }
}

// Whether a string of a saved dragon is safe from capture after the move. `needed` is the worst result that is enough.
static bool survives(int pos, int color, int w, int needed) {
    // A string that could not be attacked before the move, or that the move is already known to
    // defend, needs no reading.
    if (worm[w].attack_codes[0] == 0 || defense_move_reason_known(pos, w)) return true;
    if (!trymove(pos, color, "mark_changed_dragon", w)) return false;
    // The attacker's result is turned into the defender's: an attack that fails gives 0, so the
    // defender has WIN, which meets every threshold. The result is kept until popgo has restored
    // the board.
    const bool saved = WIN - attack(w, nullptr) >= needed;
    popgo();
    return saved;
}

void mark_changed_dragon(int pos, int color, int affected, int affected2, int type, signed char changed[],
                         float strength[], float* effective_size) {
    ZAV_ASSERT(board[pos] == EMPTY, "board[pos] == EMPTY", pos);
    ZAV_ASSERT(IS_STONE(board[affected]), "IS_STONE(board[affected])", affected);
    float size = 0.0f;
    const bool attacks = type == OWL_ATTACK_MOVE_GAIN || is_owl_attack(type);
    const bool defends = type == OWL_DEFENSE_MOVE_LOSS || is_owl_defense(type);
    ZAV_ASSERT(attacks || defends || type == SEMEAI_MOVE, "0", pos);
    if (attacks) ZAV_ASSERT(board[affected] == OTHER_COLOR(color), "board[affected] == OTHER_COLOR(color)", pos);
    if (defends) ZAV_ASSERT(board[affected] == color, "board[affected] == color", pos);

    if (type == OWL_ATTACK_MOVE_GAIN) {
        // Only the string at affected2 falls; the rest of the attacked dragon keeps its marks.
        mark_changed_string(affected2, changed, strength, 0);
        size = worm[affected2].effective_size;
    } else if (board[affected] != color) {
        for (int w = dragon[affected].origin; w != NO_MOVE; w = next_worm[w]) {
            mark_changed_string(w, changed, strength, 0);
        }
        size = dragon[affected].effective_size;
    } else {
        const int needed = type == OWL_DEFENSE_MOVE_GOOD_KO ? KO_A : type == OWL_DEFENSE_MOVE_BAD_KO ? KO_B : WIN;
        for (int w = dragon[affected].origin; w != NO_MOVE; w = next_worm[w]) {
            // Strings that can still be captured stay unmarked and add nothing to the size: with
            // strings worth 3 and 5 where the second fails, size is 3. A semeai move skips this
            // test.
            if (type != SEMEAI_MOVE && !survives(pos, color, w, needed)) continue;
            mark_changed_string(w, changed, strength, 2);
            size += worm[w].effective_size;
        }
        // Must follow the loop, which may have given the lost string status 2.
        if (type == OWL_DEFENSE_MOVE_LOSS) mark_changed_string(affected2, changed, strength, 0);
    }
    if (effective_size) *effective_size = size;
}

}  // namespace zavgo
