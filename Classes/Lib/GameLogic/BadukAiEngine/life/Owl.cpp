/*
 * Answers whether a group can be attacked or defended, and what one given move does to it. The two
 * plain questions share read_group; the questions about a move play it with trymove, ask what the
 * other side can do next, and turn that code round with WIN minus the result. The persistent cache
 * is asked before a search, and a searched answer is stored with the goal it depended on. The
 * record lives in the bottom slot of the record stack, so it can still be read after popgo but is
 * overwritten by the next query. Lost worms travel as an index into owl_goal_worms, which
 * recorded_worm turns back into a point.
 */
#include <algorithm>

#include "BadukAiEngine/analysis/Analysis.h"
#include "BadukAiEngine/board/Board.h"
#include "BadukAiEngine/life/Life.h"
#include "BadukAiEngine/life/OwlQuery.h"
#include "BadukAiEngine/reading/Reading.h"

// Questions about the life and death of a group. Each sets up a record of the group, lets the search read it out, and
// remembers the answer from one move to the next.

namespace zavgo {

// --- the worms of the group: a partial result (GAIN, LOSS) names the one that is lost by its index

static void list_goal_worm(int& count, int str) {
    // Worms are kept by origin, so several stones of one string give one entry. Nothing here
    // checks for room: both callers test count < GOAL_WORMS before they call.
    const int origin = find_origin(str);
    if (std::count(owl_goal_worms, owl_goal_worms + count, origin) == 0) owl_goal_worms[count++] = origin;
}

// Adds strings of three or more stones from dragons of the same colour that neighbour the group.
// It starts from the dragon of the first listed worm, so the list must already hold one; the id
// test covers a stone without a valid dragon entry.
static void list_neighboring_worms(int& count, const owl_data* owl) {
    const int id = dragon[owl_goal_worms[0]].id;
    if (id < 0 || id >= number_of_dragons) return;
    for (int i = 0; i < dragon2[id].num_neighbors; i++) {
        const int neighbor = dragon2[dragon2[id].neighbors[i]].origin;
        if (board[neighbor] != owl->color) continue;
        for (int pos = 21; pos < POINT_LIMIT && count < GOAL_WORMS; pos++) {
            if (board[pos] == owl->color && find_origin(pos) == pos && countstones(pos) >= 3 &&
                is_same_dragon(pos, neighbor)) {
                list_goal_worm(count, pos);
            }
        }
    }
}

// A null kworm means the caller does not want a lost worm, so the flag is cleared and the list is
// left alone. With build_list false the flag is set but the list stays as the last build left it,
// and an index from the search then refers to those entries.
static void record_goal_worms(const owl_data* owl, const int* kworm, bool build_list) {
    goal_worms_recorded = kworm != nullptr;
    if (!kworm || !build_list) return;
    std::fill_n(owl_goal_worms, GOAL_WORMS, 0);
    int count = 0;
    for (int pos = 21; pos < POINT_LIMIT && count < GOAL_WORMS; pos++) {
        // The value 1 marks stones that were in the goal at setup; stones added by the lunch and
        // pattern steps carry 2 and are not listed.
        if (IS_STONE(board[pos]) && owl->goal[pos] == 1) list_goal_worm(count, pos);
    }
    if (count > 0) list_neighboring_worms(count, owl);
}

// Must follow the search, because it also clears the recording flag. Callers start the index at
// GOAL_WORMS, one past the last entry, so an index the search did not change comes back as
// NO_MOVE.
static int recorded_worm(int index) {
    goal_worms_recorded = 0;
    return index < GOAL_WORMS ? owl_goal_worms[index] : NO_MOVE;
}

// --- whether the group can be killed, and whether it can be saved

struct Reading {
    // Key under which the persistent cache files the answer; name is used for traces alone.
    int routine;
    const char* name;
    int (*search)(int str, int* move, int* worm_index, owl_data* owl, int escape);
};

// Common path of owl_attack and owl_defend. A cache hit hands out the four stored values and
// returns before any record is set up. Otherwise the group is read with its eyes and lunches
// prepared, the worm index is translated, and the answer is stored before it is handed out. The
// certainty comes from owl_result_certain, which both callers set to 1 beforehand.
static int read_group(const Reading& reading, int target, int* move, int* certain, int* kworm) {
    int result = 0, found = NO_MOVE, lost_worm = NO_MOVE, known_certain = 0;
    if (search_persistent_owl_cache(reading.routine, target, 0, 0, &result, &found, &lost_worm, &known_certain)) {
        give(move, found);
        give(certain, known_certain);
        give(kworm, lost_worm);
        return result;
    }
    const QueryCost cost;
    if (verbose) gprintf("%s %1m\n", reading.name, target);
    owl_data* owl = set_up_query_with_eyes(target);
    record_goal_worms(owl, kworm, true);
    int worm_index = GOAL_WORMS;
    result = reading.search(target, &found, &worm_index, owl, 0);
    lost_worm = recorded_worm(worm_index);
    DEBUG_func(TRACE_OWL_COST, "%s %1m, result %d %1m (%d, %d nodes, %f seconds)\n", reading.name, target, result,
               found, owl_search_nodes, cost.Nodes(), cost.Seconds());
    store_persistent_owl_cache(reading.routine, target, 0, 0, result, found, lost_worm, owl_result_certain,
                               cost.Nodes(), owl->goal, board[target]);
    give(move, found);
    give(kworm, lost_worm);
    give(certain, owl_result_certain);
    return result;
}

int owl_attack(int target, int* move, int* certain, int* kworm) {
    owl_result_certain = 1;
    if (worm[target].unconditional_status == DEAD) {
        give(move, NO_MOVE);
        give(kworm, NO_MOVE);
        give(certain, 1);
        return KO_B;
    }
    return read_group({ROUTINE_OWL_ATTACK, "owl_attack", do_owl_attack}, target, move, certain, kworm);
}

int owl_defend(int target, int* move, int* certain, int* kworm) {
    owl_result_certain = 1;
    // This return leaves move, certain and kworm unwritten, so a caller has to look at the result
    // before it uses them.
    if (worm[target].unconditional_status == DEAD) return 0;
    return read_group({ROUTINE_OWL_DEFEND, "owl_defend", do_owl_defend}, target, move, certain, kworm);
}

// --- what a given move does to the group

int owl_does_attack(int move, int target, int* kworm) {
    if (worm[target].unconditional_status == ALIVE) return 0;
    const QueryCost cost;
    // Both are read before the move is played: the move may capture the target, and board[target]
    // would then be EMPTY.
    const int color = board[target], origin = dragon[target].origin;
    if (verbose) gprintf("owl_does_attack %1m %1m(%1m)\n", move, target, origin);
    int result = 0, lost_worm = NO_MOVE, unused = 0;
    // This question has no move to report, so the cache's slot for a move carries the lost worm.
    // The store call below puts it in the same slot, and the two must stay in step.
    if (search_persistent_owl_cache(ROUTINE_OWL_DOES_ATTACK, move, target, 0, &result, &lost_worm, nullptr, nullptr)) {
        give(kworm, lost_worm);
        return result;
    }
    // The record is made before the move, so the goal and the boundary describe the group as it
    // stood. The attacking stone is then added by owl_extend_boundary.
    owl_data* owl = set_up_query(target, NO_MOVE, NO_MOVE);
    if (!trymove(move, OTHER_COLOR(color), "owl_does_attack", target)) return 0;
    // With the move on the board the question is just whether the owner can defend, which may
    // already be known under ROUTINE_OWL_DEFEND. A defence code of 0 becomes WIN for the attack,
    // and WIN becomes 0. The move must be taken back before this return too.
    if (search_persistent_owl_cache(ROUTINE_OWL_DEFEND, origin, 0, 0, &result, &unused, &lost_worm, nullptr)) {
        popgo();
        give(kworm, lost_worm);
        return WIN - result;
    }
    owl_extend_boundary(move, owl);
    // The move itself may have captured the target. No group is left to search then, and the
    // attack has won.
    if (board[target] == EMPTY) {
        result = WIN;
    } else {
        int worm_index = GOAL_WORMS;
        record_goal_worms(owl, kworm, false);
        result = WIN - do_owl_defend(target, nullptr, &worm_index, owl, 0);
        lost_worm = recorded_worm(worm_index);
    }
    // Lunches found during the search belong to the position with the move played, and popgo is
    // about to remove it.
    owl->lunches_are_current = 0;
    popgo();
    DEBUG_func(TRACE_OWL_COST, "owl_does_attack %1m %1m(%1m), result %d (%d, %d nodes, %f seconds)\n", move, target,
               origin, result, owl_search_nodes, cost.Nodes(), cost.Seconds());
    store_persistent_owl_cache(ROUTINE_OWL_DOES_ATTACK, move, target, 0, result, lost_worm, 0, 0, cost.Nodes(),
                               owl->goal, color);
    give(kworm, lost_worm);
    return result;
}

// The opponent's best answer to a move of the owner
struct Answer {
    int code = 0, move = NO_MOVE, lost_worm = NO_MOVE;
    const owl_data* owl = nullptr;  // null when the answer was known
    // Tells a refused move from one that was played and met no successful attack; code is 0 in
    // both cases.
    bool legal = false;
};

// Plays the owner's move, asks for the opponent's best attack and takes the move back. Unlike
// owl_does_attack it makes the record after the move, passing the move to set_up_query so that a
// stone connected to the group joins the goal. The owl pointer stays usable after popgo, since
// popgo changes the board and not the record stack.
static Answer attack_after_defense(int move, int target, const int* kworm, const char* name) {
    Answer answer;
    if (!trymove(move, board[target], name, target)) return answer;
    answer.legal = true;
    if (!search_persistent_owl_cache(ROUTINE_OWL_ATTACK, dragon[target].origin, 0, 0, &answer.code, &answer.move,
                                     &answer.lost_worm, nullptr)) {
        owl_data* owl = set_up_query(target, NO_MOVE, move);
        int worm_index = GOAL_WORMS;
        record_goal_worms(owl, kworm, false);
        answer.code = do_owl_attack(target, &answer.move, &worm_index, owl, 0);
        answer.lost_worm = recorded_worm(worm_index);
        answer.owl = owl;
    }
    popgo();
    return answer;
}

int owl_does_defend(int move, int target, int* kworm) {
    if (worm[target].unconditional_status == DEAD) return 0;
    const QueryCost cost;
    const int origin = dragon[target].origin;
    if (verbose) gprintf("owl_does_defend %1m %1m(%1m)\n", move, target, origin);
    int result = 0, lost_worm = NO_MOVE;
    if (search_persistent_owl_cache(ROUTINE_OWL_DOES_DEFEND, move, target, 0, &result, &lost_worm, nullptr, nullptr)) {
        give(kworm, lost_worm);
        return result;
    }
    const Answer answer = attack_after_defense(move, target, kworm, "owl_does_defend");
    if (!answer.legal) return 0;
    result = WIN - answer.code;
    give(kworm, answer.lost_worm);
    // A known answer brings no record, so there is no goal to store under this question's own key.
    if (!answer.owl) return result;
    DEBUG_func(TRACE_OWL_COST, "owl_does_defend %1m %1m(%1m), result %d (%d, %d nodes, %f seconds)\n", move, target,
               origin, result, owl_search_nodes, cost.Nodes(), cost.Seconds());
    store_persistent_owl_cache(ROUTINE_OWL_DOES_DEFEND, move, target, 0, result, answer.lost_worm, 0, 0, cost.Nodes(),
                               answer.owl->goal, board[target]);
    return result;
}

// Asks the same as owl_does_defend but judges more strictly, and also hands out the killing move.
int owl_confirm_safety(int move, int target, int* killing_move, int* kworm) {
    if (worm[target].unconditional_status == DEAD) return 0;
    const QueryCost cost;
    const int origin = dragon[target].origin;
    if (verbose) gprintf("owl_confirm_safety %1m %1m(%1m)\n", move, target, origin);
    int result = 0, killer = NO_MOVE, lost_worm = NO_MOVE;
    if (search_persistent_owl_cache(ROUTINE_OWL_CONFIRM_SAFETY, move, target, 0, &result, &killer, &lost_worm,
                                    nullptr)) {
        give(killing_move, killer);
        give(kworm, lost_worm);
        return result;
    }
    const Answer answer = attack_after_defense(move, target, kworm, "owl_confirm_safety");
    if (!answer.legal) return 0;
    // A ko does not count as safety here: such an attack code gives 0, where owl_does_defend would
    // return WIN minus that code. Losing just a part, GAIN for the attacker, is reported as LOSS
    // for the owner.
    result = answer.code == 0 ? WIN : answer.code == GAIN ? LOSS : 0;
    give(killing_move, answer.move);
    give(kworm, answer.lost_worm);
    if (!answer.owl) return result;
    DEBUG_func(TRACE_OWL_COST, "owl_confirm_safety %1m %1m(%1m), result %d %1m (%d, %d nodes, %f seconds)\n", move,
               target, origin, result, answer.move, owl_search_nodes, cost.Nodes(), cost.Seconds());
    store_persistent_owl_cache(ROUTINE_OWL_CONFIRM_SAFETY, move, target, 0, result, answer.move, answer.lost_worm, 0,
                               cost.Nodes(), answer.owl->goal, board[target]);
    return result;
}

// Asks whether two groups live once the move has joined them. The goal is made from both before
// the move, and the attack is then read against the moved stone. A move that trymove refuses
// leaves the result at 0, and that answer is stored as well.
int owl_connection_defends(int move, int target1, int target2) {
    const QueryCost cost;
    const int color = board[target1];
    ZAV_ASSERT(board[target2] == color, "board[target2] == color", target2);
    if (verbose) gprintf("owl_connection_defends %1m %1m %1m\n", move, target1, target2);
    if (worm[target1].unconditional_status == DEAD || worm[target2].unconditional_status == DEAD) return 0;
    int result = 0;
    if (search_persistent_owl_cache(ROUTINE_OWL_CONNECTION_DEFENDS, move, target1, target2, &result, nullptr, nullptr,
                                    nullptr)) {
        return result;
    }
    owl_data* owl = set_up_query(target1, target2, NO_MOVE);
    if (trymove(move, color, "owl_connection_defends", target1)) {
        // With same_dragon 1 the new stones enter the goal if some stone of their connected set is
        // in it already.
        owl_add_to_goal(move, 1, NO_MOVE, owl, 0, nullptr);
        // Nothing less than a complete failure of the attack counts; a ko or a partial gain leaves
        // the result at 0.
        if (!do_owl_attack(move, nullptr, nullptr, owl, 0)) result = WIN;
        owl->lunches_are_current = 0;
        popgo();
    }
    DEBUG_func(TRACE_OWL_COST, "owl_conn_defends %1m %1m %1m, result %d (%d, %d nodes, %f seconds)\n", move, target1,
               target2, result, owl_search_nodes, cost.Nodes(), cost.Seconds());
    store_persistent_owl_cache(ROUTINE_OWL_CONNECTION_DEFENDS, move, target1, target2, result, 0, 0, 0, cost.Nodes(),
                               owl->goal, color);
    return result;
}

}  // namespace zavgo
