/*
 * Judges single points in a race: whether filling one costs the group liberties, what has to be
 * played first to fill it, and what a move is worth. The value is found by playing the move,
 * comparing the material before and after, rereading the strings that were in danger and taking
 * the move back. The board is therefore unchanged after a call, but the strings in race_worms must
 * have been listed before.
 */
#include <algorithm>

#include "BadukAiEngine/board/Board.h"
#include "BadukAiEngine/life/Life.h"
#include "BadukAiEngine/life/Race.h"
#include "BadukAiEngine/reading/Reading.h"

// What a move is worth in a race, and which liberties can be filled

namespace zavgo {

bool touches_goal(int pos, const owl_data* owl) {
    return std::any_of(delta, delta + 4,
                       [&](int step) { return IS_STONE(board[pos + step]) && owl->goal[pos + step]; });
}

// Equal liberties pass: beside an own goal string with 4 liberties, a new stone that would have 4
// is fine, and one that would have 3 is not.
bool is_safe_to_fill(int pos, const owl_data* owl) {
    if (!touches_goal(pos, owl)) return true;
    const int liberties = accuratelib(pos, owl->color, ALL_LIBERTIES, nullptr);
    return std::none_of(delta, delta + 4, [&](int step) {
        return board[pos + step] == owl->color && owl->goal[pos + step] && countlib(pos + step) > liberties;
    });
}

// If a stone at pos would be in self-atari, plays the one liberty it would have and tests pos
// again, going deeper while it stays unsafe. color is a parameter because B may be captured on the
// way, which leaves board[bpos] empty.
static int find_backfill_move(int bpos, int pos, int color) {
    if (safe_move(pos, color) == WIN) return pos;
    int lib = NO_MOVE, answer = NO_MOVE;
    if (!is_self_atari(pos, color) || approxlib(pos, color, 1, &lib) < 1 || !trymove_core(lib, color, 0)) {
        return NO_MOVE;
    }
    if (safe_move(pos, color)) {
        answer = lib;
    } else if (IS_STONE(board[bpos])) {
        answer = find_backfill_move(bpos, pos, color);
    }
    popgo();
    // The answer was found with extra stones on the board, so it has to be safe in the restored
    // position as well.
    return answer != NO_MOVE && safe_move(answer, color) ? answer : NO_MOVE;
}

int race_backfill_move(int bpos, int pos) { return find_backfill_move(bpos, pos, OTHER_COLOR(board[bpos])); }

// --- the value of a move

const int STONE_OF_A = 75, STONE_OF_B = 100;

// Weighs A's stones against B's. A string that the new stone joins to A counts as A's.
static int count_material(const RaceSides& sides, int new_stone) {
    // The goal does not contain the new stone yet, and that stone may become the origin of the
    // joined string. Without this lookup the whole string could drop out of the sum.
    const int new_string = new_stone != NO_MOVE && touches_goal(new_stone, sides.a) ? find_origin(new_stone) : NO_MOVE;
    int material = 0;
    for (const int pos : points_on_board) {
        if (!IS_STONE(board[pos]) || find_origin(pos) != pos) continue;
        if (sides.a->goal[pos] || pos == new_string) material += STONE_OF_A * countstones(pos);
        if (sides.b->goal[pos]) material -= STONE_OF_B * countstones(pos);
    }
    return material;
}

// Counts own strings that were in danger and are safe now, and the opponent's strings that can no longer be saved.
static int count_settled_worms(const CriticalWorms& critical, int color) {
    int count = 0;
    increase_depth_values();
    for (int i = 0; i < race_worm_count; i++) {
        const RaceWorm& w = race_worms[i];
        if (!critical[i]) continue;
        if (w.color == color) {
            count += w.Stands() && !attack(w.origin, nullptr);
        } else {
            count += !w.Stands() || !find_defense(w.origin, nullptr);
        }
    }
    decrease_depth_values();
    return count;
}

int value_race_move(int move, const RaceSides& sides, int base_value, const CriticalWorms& critical) {
    ZAV_ASSERT(board[move] == EMPTY, "board[move] == EMPTY", move);
    const int color = sides.a->color;
    if (!safe_move(move, color)) return base_value;
    const int before = count_material(sides, NO_MOVE);
    if (!trymove_core(move, color, 0)) return 0;
    const int gain = count_material(sides, move) - before;
    const int settled = count_settled_worms(critical, color);
    popgo();
    // The division comes first: joining one stone to A while capturing two of B gains 75 + 200 =
    // 275, and 275 / 25 * 3 = 33. A loss of material counts as 0.
    return base_value + 50 * settled + std::max(gain, 0) / 25 * 3;  // 9 for a stone of A, 12 for one of B
}

void drop_own_eye_fillers(const owl_data* owl, owl_move moves[]) {
    for (int k = 0; k < OWL_MOVES && moves[k].pos != NO_MOVE; k++) {
        const int pos = moves[k].pos;
        const eye_data& eye = owl->eyes[pos];
        if (eye.color == owl->color && eye.msize == 0 && eye.esize != 1 && eye.neighbor_count <= 1 &&
            !is_halfeye(owl->half_eyes, pos) && !has_neighbor(pos, OTHER_COLOR(owl->color))) {
            // The entry keeps its place in the list; Review passes over moves of value 0.
            moves[k].value = 0;
        }
    }
}

}  // namespace zavgo
