/*
 * Builds the record that a life and death search works on and keeps it up to date as moves are
 * played. Setup marks the goal stones, then the opponent's stones around them, then the worth of
 * every point as a way out. A search pushes a copy before it goes deeper and pops it on the way
 * back, so changes in a branch do not reach the parent. owl_add_to_goal and owl_extend_boundary
 * carry the owner's and the opponent's new stones into the record, and both expect the stone to be
 * on the board already.
 */
#include <algorithm>

#include "BadukAiEngine/analysis/Analysis.h"
#include "BadukAiEngine/board/Board.h"
#include "BadukAiEngine/life/Life.h"
#include "BadukAiEngine/life/OwlQuery.h"

// The record of a group: which stones belong to it, what surrounds it, and how it changes with the moves of a search.

namespace zavgo {

// --- the stack of records

owl_data* owl_record_at(int slot) {
    // Makes the slot the top of the stack and creates records up to it on demand: with 3
    // allocated, asking for slot 4 creates 3 and 4. Records are reused and keep their old
    // contents, so the caller has to fill in what it needs.
    owl_stack_size = slot;
    for (; owl_stack_allocated <= slot; owl_stack_allocated++) owl_stack[owl_stack_allocated] = new owl_data();
    return owl_stack[slot];
}

// Copies the marks that a branch may change and links the copy to its parent. Eyes and lunches are
// not copied; clearing lunches_are_current makes owl_assess_life scan the lunches again for the
// new position.
void owl_push_record(owl_data** owl) {
    owl_data* parent = *owl;
    owl_data* next = owl_record_at(owl_stack_size + 1);
    std::copy_n(parent->goal, BOARDSIZE, next->goal);
    std::copy_n(parent->accumulated_goal, BOARDSIZE, next->accumulated_goal);
    std::copy_n(parent->boundary, BOARDSIZE, next->boundary);
    std::copy_n(parent->neighbor_marks, BOARDSIZE, next->neighbor_marks);
    std::copy_n(parent->escape_values, BOARDSIZE, next->escape_values);
    next->color = parent->color;
    next->lunches_are_current = 0;
    next->parent = parent;
    *owl = next;
}

// Pairs with owl_push_record. The record left behind stays allocated for the next push, so
// pointers to it must not be kept.
void owl_pop_record(owl_data** owl) {
    *owl = (*owl)->parent;
    owl_stack_size--;
}

// Starts a record from the board. target2 is NO_MOVE for a single group, otherwise a stone of the
// same colour whose dragon joins the goal. at_bottom starts the stack afresh at slot 0 and so
// gives up whatever was there; without it the record goes above the present top, leaving the
// others intact. The node counter restarts in both cases.
void owl_setup_record(owl_data** owl, int target1, int target2, int move, int at_bottom, const int dragon_ids[]) {
    const int color = board[target1];
    ZAV_ASSERT(target2 == NO_MOVE || board[target2] == color, "bpos == NO_MOVE || board[bpos] == color", target2);
    owl_data* record = *owl = owl_record_at(at_bottom ? 0 : owl_stack_size + 1);
    owl_search_nodes = 0;
    record->lunches_are_current = 0;
    record->color = color;
    record->parent = nullptr;
    // Where dragon_ids is given, it decides which stones belong together, in place of the board's
    // own division into dragons.
    auto belongs = [&](int pos, int target) {
        if (target == NO_MOVE) return false;
        return dragon_ids ? dragon_ids[pos] == dragon_ids[target] : is_same_dragon(pos, target) != 0;
    };
    std::fill_n(record->goal, BOARDSIZE, 0);
    for (const int pos : points_on_board) {
        record->goal[pos] = board[pos] == color && (belongs(pos, target1) || belongs(pos, target2));
    }
    mark_string(target1, record->goal, 1);  // a stone of the search itself belongs to no dragon
    std::copy_n(record->goal, BOARDSIZE, record->accumulated_goal);
    // The boundary is drawn from the goal before the move joins it. The escape values come last
    // because they skip goal stones, and the stones brought in by the move must be among those.
    owl_set_boundary(record);
    if (move != NO_MOVE) owl_add_to_goal(move, 1, NO_MOVE, record, 0, nullptr);
    owl_set_escape_values(record);
}

// Starts a query about one side. Clearing opponent_owl_data drops an opposing record that an
// earlier assessment may have left there.
owl_data* set_up_query(int target1, int target2, int move) {
    owl_data* owl = nullptr;
    owl_setup_record(&owl, target1, target2, move, 1, nullptr);
    opponent_owl_data = nullptr;
    return owl;
}

// Also makes the record current for the pattern questions and prepares lunches and eye spaces.
// make_domains gets one eye array, that of the group's colour, and null for the other side.
owl_data* set_up_query_with_eyes(int target) {
    owl_data* owl = set_up_query(target, NO_MOVE, NO_MOVE);
    current_owl_data = owl;
    owl_scan_lunches(owl);
    make_domains(owl->color == BLACK ? owl->eyes : nullptr, owl->color == WHITE ? owl->eyes : nullptr, 1);
    return owl;
}

// Writes the marks of one dragon and leaves the other entries as they are, so the caller clears
// the array first if it needs a fresh one.
void mark_dragon(int pos, signed char marks[], signed char value) {
    for (const int p : points_on_board) {
        if (board[p] == board[pos] && is_same_dragon(p, pos)) marks[p] = value;
    }
}

// --- what surrounds the group

static bool has_mark_around(int str, const signed char marks[]) {
    // Diagonal contact counts as well as direct contact, hence eight steps from every stone of the
    // string.
    int stones[BOARD_POINTS];
    const int count = findstones(str, BOARD_POINTS, stones);
    return std::any_of(stones, stones + count, [&](int stone) {
        return std::any_of(delta, delta + 8, [&](int step) { return marks[stone + step] != 0; });
    });
}

// Strings of the group's colour that one more move would connect to it
static void mark_neighbors(owl_data* owl) {
    // The goal is not excluded here, so stones of the group can get a neighbour mark too;
    // is_living_friend rules out both kinds.
    auto mark = [&](int pos) {
        if (board[pos] == owl->color && !owl->neighbor_marks[pos]) mark_string(pos, owl->neighbor_marks, 1);
    };
    for (const int pos : points_on_board) {
        if (!owl->goal[pos]) continue;
        for (int k = 0; k < 4; k++) {
            const int ahead = delta[k], aside = delta[(k + 1) % 4];
            // An empty point with a friend straight behind it is a gap that one move closes. The
            // second step cannot leave the array, because the first one ended on the board.
            if (board[pos + ahead] == EMPTY) mark(pos + 2 * ahead);
            // A diagonal friend can be joined through either of the two points between them, so
            // one empty point is enough.
            if (board[pos + ahead] == EMPTY || board[pos + aside] == EMPTY) mark(pos + ahead + aside);
        }
    }
}

// Whether a stone outside the group is a friend that lives, or that is not dead and belongs to a string of three or
// more. Capturing a string that touches such a stone brings the group to safety.
static bool is_living_friend(const owl_data* owl, int pos) {
    if (board[pos] != owl->color || owl->goal[pos] || owl->neighbor_marks[pos]) return false;
    if (dragon[pos].crude_status == DEAD) return false;
    return dragon[pos].crude_status == ALIVE || countstones(pos) >= 3;
}

static bool touches_living_friend(const owl_data* owl, int str) {
    int stones[BOARD_POINTS];
    const int count = findstones(str, BOARD_POINTS, stones);
    return std::any_of(stones, stones + count, [&](int stone) {
        return std::any_of(delta, delta + 8, [&](int step) { return is_living_friend(owl, stone + step); });
    });
}

// Looks for a dragon of the group's colour next to this stone's dragon but outside the goal. The
// origin stands for the whole neighbouring dragon in the goal test.
static bool is_beside_other_dragon(const owl_data* owl, int pos) {
    const int id = dragon[pos].id;
    if (id < 0 || id >= number_of_dragons) return false;
    const dragon_data2& d = dragon2[id];
    return std::any_of(d.neighbors, d.neighbors + d.num_neighbors, [&](int neighbor) {
        const int origin = dragon2[neighbor].origin;
        return board[origin] == owl->color && !owl->goal[origin];
    });
}

// Mark 1 is an opposing string near the group or near its one-move neighbours. Mark 2 is one whose
// capture, or a link through it, reaches a friend outside the group. owl_extend_boundary passes
// the larger mark on to new stones.
void owl_set_boundary(owl_data* owl) {
    const int other = OTHER_COLOR(owl->color);
    std::fill_n(owl->boundary, BOARDSIZE, 0);
    std::fill_n(owl->neighbor_marks, BOARDSIZE, 0);
    mark_neighbors(owl);
    for (const int pos : points_on_board) {
        // One visit per string, at its origin; mark_string then covers the remaining stones.
        if (board[pos] != other || find_origin(pos) != pos) continue;
        if (!has_mark_around(pos, owl->goal) && !has_mark_around(pos, owl->neighbor_marks)) continue;
        mark_string(pos, owl->boundary, touches_living_friend(owl, pos) ? 2 : 1);
    }
    // The second pass takes strings that do not touch the group but stand beside another dragon of
    // its colour. They count if no attack on them is known or if the string is its whole dragon.
    for (const int pos : points_on_board) {
        if (board[pos] != other || owl->boundary[pos]) continue;
        const bool solid = worm[pos].attack_codes[0] == 0 || worm[pos].size == dragon[pos].size;
        if (solid && is_beside_other_dragon(owl, pos)) owl->boundary[pos] = 2;
    }
}

// Begins with the influence for every point and then raises the stones of friends outside the
// goal: 6 for a living dragon, 4 for an undecided one with a moyo above 5 or with a good way to
// run. Dead friends keep the plain influence.
void owl_set_escape_values(owl_data* owl) {
    signed char safe_stones[BOARDSIZE] = {};
    {
        const UncountedMoves uncounted;
        get_lively_stones(OTHER_COLOR(owl->color), safe_stones);
    }
    compute_escape_influence(owl->color, safe_stones, nullptr, nullptr, owl->escape_values);

    signed char around_goal[BOARDSIZE], friends[BOARDSIZE], examined[BOARDSIZE] = {};
    // The second influence map takes the goal into account and is needed just for undecided
    // dragons that rely on running. It is computed when the first of them turns up and then
    // reused.
    bool computed = false;
    auto runs_further = [&](int pos) {
        if (!computed) compute_escape_influence(owl->color, safe_stones, owl->goal, nullptr, around_goal);
        computed = true;
        // Cleared for every call, since mark_dragon adds marks without removing those of the
        // dragon before.
        std::fill_n(friends, BOARDSIZE, 0);
        mark_dragon(pos, friends, 1);
        return dragon_escape(friends, owl->color, around_goal) > 5;
    };
    for (const int pos : points_on_board) {
        if (board[pos] != owl->color || owl->goal[pos]) continue;
        const int status = dragon[pos].crude_status, id = dragon[pos].id;
        if (status == ALIVE) {
            owl->escape_values[pos] = 6;
        } else if (status == UNKNOWN && id >= 0 && id < number_of_dragons) {
            const int origin = dragon[pos].origin;
            if (dragon2[id].moyo_size > 5) {
                owl->escape_values[pos] = 4;
            } else if (dragon2[id].escape_route > 5) {
                // A dragon is measured once. The verdict is kept at its origin, and stones visited
                // later copy it from there.
                if (examined[origin]) {
                    owl->escape_values[pos] = owl->escape_values[origin];
                } else {
                    examined[origin] = 1;
                    if (runs_further(pos)) owl->escape_values[origin] = 4;
                }
            }
        }
    }
    if (!(debug & TRACE_ESCAPE)) return;
    gprintf("Owl escape values:\n");
    for (int row = 0; row < board_size; row++) {
        for (int column = 0; column < board_size; column++) {
            gprintf("%o%d", owl->escape_values[point_at(row, column)]);
        }
        gprintf("%o\n");
    }
}

// Stones that the group has taken in are worth 0 as a way out; otherwise it would seem to escape
// towards itself. An escape of exactly 5 is enough here, while runs_further asks for more than 5.
bool owl_can_escape(const owl_data* owl) {
    signed char ways_out[BOARDSIZE];
    for (int pos = 0; pos < BOARDSIZE; pos++) ways_out[pos] = owl->accumulated_goal[pos] ? 0 : owl->escape_values[pos];
    return dragon_escape(owl->goal, owl->color, ways_out) >= 5;
}

// --- what a move changes

void owl_extend_boundary(int move, owl_data* owl) {
    // The new stone takes the largest mark among its neighbours: 0, 1 and 0 around it give 1. If
    // it touches a living friend outside the group, it gets 2 whatever the others say.
    signed char mark = 0;
    for (int k = 0; k < 4; k++) {
        const int pos = move + delta[k];
        if (board[pos] == GRAY) continue;
        mark = std::max(mark, owl->boundary[pos]);
        // The dragon data date from before the search. Comparing the colour stored there avoids
        // reading the status of a point whose stone was played later.
        if (board[pos] == owl->color && dragon[pos].color == owl->color && dragon[pos].status == ALIVE &&
            !owl->goal[pos] && !owl->neighbor_marks[pos]) {
            mark = 2;
        }
    }
    mark_string(move, owl->boundary, mark);
}

// same_dragon sets how far the goal grows. 0 takes the string of the move, higher values the whole
// connected set, drawn more narrowly in a race. Below 2 nothing is added unless some of these
// stones are in the goal already; from 2 on they join in any case.
static void add_stones_around(int move, int same_dragon, owl_data* owl, int race) {
    const UncountedMoves uncounted;
    int stones[BOARD_POINTS], count = 0;
    if (same_dragon == 0) {
        count = findstones(move, BOARD_POINTS, stones);
    } else if (race) {
        find_superstring_conservative(move, &count, stones);
    } else {
        find_superstring(move, &count, stones);
    }
    auto in_goal = [&](int pos) { return owl->goal[pos] != 0; };
    if (same_dragon < 2 && std::none_of(stones, stones + count, in_goal)) return;
    for (int i = 0; i < count; i++) {
        if (in_goal(stones[i])) continue;
        // The value 2 tells stones that joined later from the stones marked 1 at setup.
        owl->goal[stones[i]] = 2;
        owl->accumulated_goal[stones[i]] = 1;
    }
}

// Capturing a lunch connects the group to all strings around it.
static void add_strings_around_lunch(int lunch, owl_data* owl) {
    int adj[STRING_LIST_ROOM];
    const int count = chainlinks(lunch, adj);
    for (int i = 0; i < count; i++) {
        if (owl->goal[adj[i]]) continue;
        mark_string(adj[i], owl->goal, 2);
        mark_string(adj[i], owl->accumulated_goal, 2);
    }
}

// The goal is tested again for every pattern stone, because adding one may already have brought in
// the next. The inner call passes 2 and not 3, so it does not come back here.
static void add_pattern_stones(const owl_pattern_match* match, owl_data* owl) {
    const pattern* p = match->pattern;
    for (int k = 0; k < p->point_count; k++) {
        if (p->patn[k].point_code != PT_OWN) continue;
        const int pos = match->anchor + transformation[p->patn[k].grid_index][match->transform];
        if (!owl->goal[pos]) owl_add_to_goal(pos, 2, NO_MOVE, owl, 0, match);
    }
}

// Call it after the move is on the board, as the assertions demand. same_dragon 3 does what 2 does
// and also takes in the owner's stones of the matched pattern, so pattern_data must then be given.
void owl_add_to_goal(int move, int same_dragon, int lunch, owl_data* owl, int race,
                     const owl_pattern_match* pattern_data) {
    ZAV_ASSERT(ON_BOARD1(move), "ON_BOARD1(str)", move);
    ZAV_ASSERT(IS_STONE(board[move]), "IS_STONE(board[str])", move);
    add_stones_around(move, same_dragon, owl, race);
    // A lunch whose point is already empty is skipped, since its neighbours are found from the
    // stones of the lunch. In a race the strings around it are not taken in.
    if (!race && lunch != NO_MOVE && IS_STONE(board[lunch])) add_strings_around_lunch(lunch, owl);
    if (same_dragon == 3) {
        ZAV_ASSERT(pattern_data != nullptr, "pattern_data != __null", move);
        add_pattern_stones(pattern_data, owl);
    }
    if (verbose) goaldump(owl->goal);
}

}  // namespace zavgo
