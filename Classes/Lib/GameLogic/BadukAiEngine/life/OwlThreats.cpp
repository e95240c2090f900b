/*
 * Asks the life-and-death search about positions changed beforehand. For a threat, one side plays
 * a shape move and the search is asked with the same side to move again; read_threat wraps this in
 * the persistent cache, and the two finders put the shared record back after each trial. To judge
 * a string, owl_substantial fills its liberties and asks whether the capturing stones can then be
 * killed. Both use the one owl stack and start their own query on it.
 */
#include <algorithm>

#include "BadukAiEngine/board/Board.h"
#include "BadukAiEngine/choice/Choice.h"
#include "BadukAiEngine/life/Life.h"
#include "BadukAiEngine/life/OwlQuery.h"
#include "BadukAiEngine/reading/Reading.h"

// Whether two moves in a row would kill or save a group, and whether a string is worth capturing

namespace zavgo {

// --- is a string worth capturing

// Fills the liberties of a string one after the other. All these moves are undone at the end.
class LibertyFiller {
public:
    ~LibertyFiller() {
        while (m_played-- > 0) {
            // Undoes Play in reverse: the depth values were raised after the move, so they are
            // lowered before it is taken back.
            if (m_reads_deeper) decrease_depth_values();
            popgo();
        }
    }
    bool Play(int pos, int color, int str) {
        if (!trymove(pos, color, "owl_substantial", str)) return false;
        if (m_reads_deeper) increase_depth_values();
        m_played++;
        return true;
    }

private:
    // Fixed for the filler's lifetime, so that each increase is matched by one decrease.
    bool m_reads_deeper = get_level() >= 8;
    int m_played = 0;
};

// Some liberties can only be filled after others.
static bool fill_liberties(LibertyFiller& filler, int str, int color, int libs[], int count) {
    for (int k = 0; k < count; k++) {
        if (filler.Play(libs[k], color, str)) continue;
        // If A is illegal until B is filled, B is played now and the two are swapped, so the next
        // round tries A again. Two failures in a row, or one at the last liberty, end the attempt;
        // the filler's destructor takes back what was played.
        if (k + 1 == count || !filler.Play(libs[k + 1], color, str)) return false;
        std::swap(libs[k], libs[k + 1]);
    }
    return true;
}

// Returns 1 if capturing the string is worth it, which means that the capturers live, and 0 if
// not.
int owl_substantial(int str) {
    ZAV_ASSERT(ON_BOARD1(str), "ON_BOARD1(str)", str);
    ZAV_ASSERT(IS_STONE(board[str]), "IS_STONE(board[str])", str);
    const QueryCost cost;
    const int MOST_LIBERTIES = 10, MANY_STONES = 6;
    int libs[MOST_LIBERTIES + 1];
    // One liberty more than allowed is asked for, so that a count of 11 shows there are too many.
    const int liberties = findlib(str, MOST_LIBERTIES + 1, libs);
    // Slot 0 becomes the top of the owl stack, so this must not be called from within a running
    // owl search.
    owl_data* owl = owl_record_at(0);
    owl->color = OTHER_COLOR(board[str]);
    owl->parent = nullptr;
    owl_search_nodes = 0;
    // Size is tested before liberties: 7 stones with 11 liberties give 1, while 6 stones with 11
    // give 0.
    if (countstones(str) > MANY_STONES) return 1;
    if (liberties > MOST_LIBERTIES) return 0;

    std::fill_n(owl->goal, BOARDSIZE, 0);
    int adj[STRING_LIST_ROOM];
    const int neighbors = chainlinks(str, adj);
    for (int i = 0; i < neighbors; i++) {
        // One living neighbor settles it without a search. Otherwise all neighboring dragons form
        // the goal together.
        if (dragon[adj[i]].status == ALIVE) return 1;
        mark_dragon(adj[i], owl->goal, 1);
    }
    int result = 0;
    if (search_persistent_owl_cache(ROUTINE_OWL_SUBSTANTIAL, str, 0, 0, &result, nullptr, nullptr, nullptr)) {
        return result;
    }
    {
        // The filler lives only in this block, so the board is restored before the result is
        // stored.
        LibertyFiller filler;
        if (!fill_liberties(filler, str, owl->color, libs, liberties)) return 0;
        for (int i = 0; i < liberties; i++) owl->goal[libs[i]] = 1;
        std::copy_n(owl->goal, BOARDSIZE, owl->accumulated_goal);
        // Escape values and boundary are derived from the goal, so they follow the marking of the
        // filled liberties.
        owl_set_escape_values(owl);
        owl_set_boundary(owl);
        owl->lunches_are_current = 0;
        opponent_owl_data = nullptr;
        // Any success of the attacker, even by ko, makes the result 0.
        result = do_owl_attack(libs[0], nullptr, nullptr, owl, 0) == 0;
    }
    DEBUG_func(TRACE_OWL_COST, "owl_substantial %1m, result %d (%d, %d nodes, %f seconds)\n", str, result,
               owl_search_nodes, cost.Nodes(), cost.Seconds());
    store_persistent_owl_cache(ROUTINE_OWL_SUBSTANTIAL, str, 0, 0, result, 0, 0, 0, cost.Nodes(), owl->goal,
                               owl->color);
    return result;
}

// --- threats

namespace {

struct Threat {
    int move = NO_MOVE, followup = NO_MOVE;
};

}  // namespace

static int first_goal_stone(const owl_data* owl) {
    for (const int pos : points_on_board) {
        if (board[pos] == owl->color && owl->goal[pos] == 1) return find_origin(pos);
    }
    return NO_MOVE;
}

// Whether a second move kills the group, with the first one on the board.
static bool kills_next(int target, int move, owl_data* owl, Threat& threat) {
    if (IS_STONE(board[target])) {
        threat.move = move;
        // With the target still on the board, only an unconditional kill counts as a threat.
        return do_owl_attack(target, &threat.followup, nullptr, owl, 0) == WIN;
    }
    // The first move has captured the target itself, so the question passes to the rest of the
    // group. Here any success is enough, and so is having no stone left.
    const int rest = first_goal_stone(owl);
    return rest == NO_MOVE || do_owl_attack(rest, nullptr, nullptr, owl, 0) != 0;
}

static int find_threat_to_kill(int target, owl_data* owl, Threat& threat) {
    const int other = OTHER_COLOR(owl->color);
    signed char boundary[BOARDSIZE];
    // owl_extend_boundary changes the record for each trial move, and the next trial must start
    // from the boundary of the real position.
    std::copy_n(owl->boundary, BOARDSIZE, boundary);
    OwlShapeMoves shapes(other);
    shapes.Collect(owl, &owl_attackpat_db);
    int result = 0;
    for (int k = 0; k < OWL_MOVES && !result && shapes.FindNext(owl); k++) {
        const int pos = shapes.moves[k].pos;
        if (pos == NO_MOVE || shapes.moves[k].value < 1 || !trymove(pos, other, "owl_threaten_attack", target)) {
            continue;
        }
        // What was known about lunches belongs to the board before the move.
        owl->lunches_are_current = 0;
        owl_extend_boundary(pos, owl);
        threat = {};
        result = kills_next(target, pos, owl, threat);
        popgo();
        std::copy_n(boundary, BOARDSIZE, owl->boundary);
    }
    return result;
}

static int find_threat_to_live(int target, owl_data* owl, Threat& threat) {
    signed char goal[BOARDSIZE];
    std::copy_n(owl->goal, BOARDSIZE, goal);
    OwlShapeMoves shapes(owl->color);
    shapes.Collect(owl, &owl_defendpat_db);
    int result = 0;
    for (int k = 0; k < OWL_MOVES && !result && shapes.FindNext(owl); k++) {
        const owl_move& m = shapes.moves[k];
        if (m.pos == NO_MOVE || m.value < 1 || !trymove(m.pos, owl->color, "owl_threaten_defense", target)) continue;
        owl->lunches_are_current = 0;
        owl_add_to_goal(m.pos, m.same_dragon, m.lunch, owl, 0, m.pattern_data);
        threat = {m.pos, NO_MOVE};
        if (do_owl_defend(target, &threat.followup, nullptr, owl, 0) == WIN) result = WIN;
        popgo();
        // The follow-up may lie on a point that the first move emptied by a capture. On the
        // restored board a stone stands there, so the point is not reported.
        if (IS_STONE(board[threat.followup])) threat.followup = NO_MOVE;
        std::copy_n(goal, BOARDSIZE, owl->goal);
    }
    return result;
}

static int read_threat(int routine, const char* name, int target, int* move, int* followup,
                       int (*find)(int target, owl_data* owl, Threat& threat)) {
    Threat threat;
    int result = 0;
    if (!search_persistent_owl_cache(routine, target, 0, 0, &result, &threat.move, &threat.followup, nullptr)) {
        const QueryCost cost;
        // A result is stored for the target on the actual board, so no trial move may be in place.
        ZAV_ASSERT(stackp == 0, "stackp == 0", target);
        if (verbose) gprintf("%s %1m\n", name, target);
        owl_data* owl = set_up_query_with_eyes(target);
        result = find(target, owl, threat);
        // A failed finder can leave the moves of its last trial behind; they must reach neither
        // the cache nor the caller.
        if (!result) threat = {};
        DEBUG_func(TRACE_OWL_COST, "%s %1m %1m %1m, result %d (%d, %d nodes, %f seconds)\n", name, target, threat.move,
                   threat.followup, result, owl_search_nodes, cost.Nodes(), cost.Seconds());
        store_persistent_owl_cache(routine, target, 0, 0, result, threat.move, threat.followup, 0, cost.Nodes(),
                                   owl->goal, board[target]);
    }
    give(move, threat.move);
    give(followup, threat.followup);
    return result;
}

int owl_threaten_attack(int target, int* move, int* followup) {
    // Set before the search, which clears it if it runs into the node limit.
    owl_result_certain = 1;
    return read_threat(ROUTINE_OWL_THREATEN_ATTACK, "owl_threaten_attack", target, move, followup, find_threat_to_kill);
}

int owl_threaten_defense(int target, int* move, int* followup) {
    owl_result_certain = 1;
    // This exit leaves move and followup unwritten, whereas a failed reading sets them to NO_MOVE.
    if (worm[target].unconditional_status == DEAD) return 0;
    return read_threat(ROUTINE_OWL_THREATEN_DEFENSE, "owl_threaten_defense", target, move, followup,
                       find_threat_to_live);
}

}  // namespace zavgo
