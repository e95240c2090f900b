/*
 * Reads whether a string can enter a goal area or be kept out of it. break_in and block_off share
 * read_goal, which resets the node count, tries the persistent cache and otherwise starts the
 * search. There read_break_in and read_block_off call each other, one for each side to move, and
 * keep results in the transposition table under the hash of the goal.
 */
#include <algorithm>
#include <utility>

#include "BadukAiEngine/board/Board.h"
#include "BadukAiEngine/board/Clocks.h"
#include "BadukAiEngine/reading/ConnectionTrial.h"
#include "BadukAiEngine/reading/Reading.h"

// Can a string reach into an area, can its opponent keep it out? Like the reading of connections, with an area in place
// of the second string. If a search runs out of nodes, the string counts as kept out.

namespace zavgo {

const int INSIDE_DISTANCE = 8900;  // below it, the string is in without a move
const int OUTSIDE_DISTANCE = 10000;

static int read_block_off(int str, const signed char goal[], int* move, bool has_passed, Hash_data goal_hash);

static bool look_up(int routine, int str, const Hash_data& goal_hash, int* result, int* move) {
    int unused, found = NO_MOVE;
    // Only a return value of 2 counts as a hit. After anything else the position is read afresh
    // and move is left alone.
    if (tt_get(&ttable, routine, str, NO_MOVE, depth - stackp, &goal_hash, result, &unused, &found) != 2) return false;
    if (move) *move = found;
    return true;
}

// Must use the same key and remaining depth as look_up. Returns the result so that a search can
// end with this call.
static int store(int routine, int str, const Hash_data& goal_hash, int result, int found, int* move) {
    tt_update(&ttable, routine, str, NO_MOVE, depth - stackp, &goal_hash, result, 0, found);
    if (move) *move = found;
    return result;
}

// Counts as well as tests, so call it once per position. With a limit of 500, the 501st call is
// the first to give up. connection_nodes restarts with each query, while the other counter is not
// reset here.
static bool out_of_nodes() {
    connection_nodes++;
    connection_node_counter++;
    return connection_nodes > breakin_node_limit || stackp > breakin_depth;
}

static int read_break_in(int str, const signed char goal[], int* move, bool has_passed, Hash_data goal_hash) {
    if (move) *move = NO_MOVE;
    // Giving up returns before store, so the cut-off position itself is not recorded.
    if (out_of_nodes() || board[str] == EMPTY) return 0;
    str = find_origin(str);
    int result;
    // After a pass the table is not consulted and the position is read again.
    if (!has_passed && look_up(ROUTINE_BREAK_IN, str, goal_hash, &result, move)) return result;

    int moves[CONNECTION_MOVE_ROOM], distance;
    const int count = break_in_move_candidates(str, goal, board[str], moves, &distance);
    ConnectionTrial trial;
    trial.Run(moves, count, board[str], [&] { return read_block_off(str, goal, nullptr, has_passed, goal_hash); });
    // With no move tried, the distance decides: 8000 means the string is already inside, while
    // 9500 leaves the result as it is.
    if (trial.tried == 0 && distance < INSIDE_DISTANCE) trial.result = WIN;
    return store(ROUTINE_BREAK_IN, str, goal_hash, trial.result, trial.move, move);
}

static int read_block_off(int str, const signed char goal[], int* move, bool has_passed, Hash_data goal_hash) {
    if (move) *move = NO_MOVE;
    // Here WIN belongs to the blocking side, so a captured string and an exhausted search both
    // count as kept out.
    if (out_of_nodes() || board[str] == EMPTY) return WIN;
    str = find_origin(str);
    int result, capture = NO_MOVE;
    if (look_up(ROUTINE_BLOCK_OFF, str, goal_hash, &result, move)) return result;
    // The capture reading runs with count_variations at zero, and the value is put back right
    // after it.
    const int variations = std::exchange(count_variations, 0);
    const int captured = capture_end(str, &capture);
    count_variations = variations;
    // Only an unconditional capture settles the matter. A capture by ko still goes on to the
    // blocking moves.
    if (captured == WIN) return store(ROUTINE_BLOCK_OFF, str, goal_hash, WIN, capture, move);

    const int other = OTHER_COLOR(board[str]);
    int moves[CONNECTION_MOVE_ROOM], distance;
    const int count = break_in_move_candidates(str, goal, other, moves, &distance);
    ConnectionTrial trial;
    trial.Run(moves, count, other, [&] { return read_break_in(str, goal, nullptr, has_passed, goal_hash); });
    // With nothing to play and the string far away, the blocker passes and lets the string try.
    // has_passed then goes down with every call, so a second pass cannot follow and the two
    // searches cannot pass back and forth without end.
    if (trial.tried == 0 && distance >= OUTSIDE_DISTANCE &&
        (has_passed || !read_break_in(str, goal, nullptr, true, goal_hash))) {
        trial.result = WIN;
    }
    return store(ROUTINE_BLOCK_OFF, str, goal_hash, trial.result, trial.move, move);
}

static int read_goal(int routine, int str, const signed char goal[], int* move) {
    str = find_origin(str);
    // The limit applies to each query, so the count must restart before the search.
    connection_nodes = 0;
    const Hash_data goal_hash = goal_to_hashvalue(goal);
    int result, found = NO_MOVE;
    const bool enters = routine == ROUTINE_BREAK_IN, traced = debug & TRACE_BREAK_IN;
    if (search_persistent_breakin_cache(routine, str, &goal_hash, breakin_node_limit, &result, &found)) {
        if (traced) {
            gprintf(enters ? "Break-in from %1m to:\n" : "Blocking off %1m from:\n", str);
            goaldump(goal);
            gprintf("Result cached: %s %1m\n", result_to_string(result), found);
        }
    } else {
        const QuieterTrace quieter;
        const QueryCost cost;
        // The area starts as a copy of the goal and is stored in the cache along with the result.
        std::copy_n(goal, POINT_LIMIT, break_in_reading_area);
        result = (enters ? read_break_in : read_block_off)(str, goal, &found, false, goal_hash);
        if (traced) {
            gprintf(enters ? "%obreak_in    %1M, result %s %1M (%d, %d nodes, %f seconds)\n"
                           : "%oblock_off %1m, result %s %1m (%d, %d nodes, %f seconds)\n",
                    str, result_to_string(result), found, connection_nodes, cost.Nodes(), cost.Seconds());
            goaldump(goal);
            dump_stack();
        }
        store_persistent_breakin_cache(routine, str, &goal_hash, result, found, cost.Nodes(), breakin_node_limit,
                                       break_in_reading_area);
    }
    if (move) *move = found;
    return result;
}

int break_in(int str, const signed char goal[], int* move) {
    if (move) *move = NO_MOVE;
    return board[str] == EMPTY ? 0 : read_goal(ROUTINE_BREAK_IN, str, goal, move);
}

// The string's opponent moves first here, so this is not simply the reverse of break_in: both can
// succeed in the same position.
int block_off(int str, const signed char goal[], int* move) { return read_goal(ROUTINE_BLOCK_OFF, str, goal, move); }

}  // namespace zavgo
