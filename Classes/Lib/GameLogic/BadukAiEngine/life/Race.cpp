/*
 * Decides a capturing race between two dragons: whether the first survives and whether the second
 * is captured, with or without a given first move. The entry point lists the strings in contact,
 * builds an owl record for both dragons and asks the persistent cache before it searches. The
 * search is a mutual recursion: search_race picks candidates, and try_race_move plays one, updates
 * both goals and hands the position back with the sides swapped. The list of strings and the small
 * side are globals, so they must be set before the first node is read.
 */
#include <algorithm>

#include "BadukAiEngine/analysis/Analysis.h"
#include "BadukAiEngine/board/Board.h"
#include "BadukAiEngine/life/Life.h"
#include "BadukAiEngine/life/Race.h"
#include "BadukAiEngine/reading/Reading.h"

// Capturing races between two groups that cannot both live: what is at stake, and what the search finds out

namespace zavgo {

// --- a move of the race

void trace_race(const RaceSides& sides) {
    showboard(0);
    goaldump(sides.a->goal);
    goaldump(sides.b->goal);
}

static bool is_diagonal(int pos1, int pos2) {
    return std::any_of(delta + 4, delta + 8, [&](int step) { return pos1 + step == pos2; });
}

// A ko capture that the rules forbid now is as good as made if there is a second ko to take elsewhere.
static bool has_double_ko(int pos, int color) {
    int captured = NO_MOVE;
    if (!is_ko(pos, color, &captured)) return false;
    bool second_ko = false;
    for (int i = 0; i < race_worm_count; i++) {
        const RaceWorm& w = race_worms[i];
        if (!w.Stands()) continue;
        const int MOST = 8;
        int libs[MOST];
        const int count = findlib(w.origin, MOST, libs);
        // An own string with more than MOST liberties would take the loop below past the end of
        // libs, so this return also guards the array. An opposing string with three or more
        // liberties rules the double ko out too.
        if (count > (w.color == color ? MOST : 2)) return false;
        if (w.color != color) continue;
        for (int k = 0; k < count; k++) {
            if (!is_ko(libs[k], OTHER_COLOR(color), nullptr)) continue;
            // A ko diagonal to the point that is_ko reported for the first one spoils the claim,
            // even if a usable second ko was found before.
            if (is_diagonal(libs[k], captured)) return false;
            second_ko = true;
        }
    }
    return second_ko;
}

// sides is taken by value: the pushes and pops below get the addresses of its pointers, while the
// caller goes on using its own copy for the next candidate.
bool try_race_move(RaceSides sides, const owl_move& move, int color, bool ko_allowed, int passed, int phase,
                   int* answer, RaceResult* result) {
    *result = {};
    int ko_capture = 0;
    if (!komaster_trymove(move.pos, color, move.name, sides.apos, &ko_capture, ko_allowed)) {
        if (board[move.pos] != EMPTY || !has_double_ko(move.pos, color)) return false;
        *result = {WIN, WIN};
        return true;
    }
    if (verbose) {
        gprintf("Trying %C %1m. Current stack: ", color, move.pos);
        dump_stack();
        trace_race(sides);
        gprintf("%s, value %d, same_dragon %d\n", move.name, move.value, move.same_dragon);
    }
    owl_push_record(&sides.a);
    owl_push_record(&sides.b);
    // A forced first move may belong to either side, so the colour decides whose goal grows and
    // whose boundary is extended.
    const bool mover_is_a = sides.a->color == color;
    owl_add_to_goal(move.pos, move.same_dragon, move.lunch, mover_is_a ? sides.a : sides.b, 1, move.pattern_data);
    owl_extend_boundary(move.pos, mover_is_a ? sides.b : sides.a);
    // Once B's stone at bpos is gone there is no race left, and both values depend on whether A
    // can still be killed: an attack code of 0 gives {WIN, WIN}.
    if (board[sides.bpos] == sides.b->color) {
        *result = search_race(sides.Swapped(), answer, passed, phase).FromOtherSide();
    } else {
        result->survival = result->capture = WIN - do_owl_attack(sides.apos, nullptr, nullptr, sides.a, 0);
    }
    owl_pop_record(&sides.b);
    owl_pop_record(&sides.a);
    popgo();
    // What was gained through a ko capture is worth KO_B at best, so {WIN, WIN} becomes {KO_B,
    // KO_B} while {0, 0} stays as it is.
    if (ko_capture) {
        result->survival = std::min<int>(result->survival, KO_B);
        result->capture = std::min<int>(result->capture, KO_B);
    }
    // Overrides the ko limit above. The win is a guess, and clearing owl_result_certain tells the
    // caller so.
    if (count_variations >= semeai_node_limit) {
        if (verbose) gprintf("Out of nodes, claiming win.\n");
        owl_result_certain = 0;
        *result = {WIN, WIN};
    }
    return true;
}

// --- the strings that decide the race

static bool belongs_to(int str, int apos, int bpos) { return is_same_dragon(str, apos) || is_same_dragon(str, bpos); }

// Seven stones are enough by size alone. A smaller string counts if it borders a living string
// outside both dragons, since its capture would connect the captor to life.
static bool is_important(int str, int apos, int bpos) {
    if (countstones(str) >= 7) return true;
    int adj[STRING_LIST_ROOM];
    const int count = chainlinks(str, adj);
    return std::any_of(adj, adj + count, [&](int neighbor) {
        return !belongs_to(neighbor, apos, bpos) && dragon[neighbor].crude_status == ALIVE;
    });
}

// Marks two strings, one from each dragon, when they touch or share a liberty; the origin stands
// for the whole string. The list is then filled in board order and stops at SEMEAI_WORMS entries,
// so strings further on are left out.
static void list_race_worms(int apos, int bpos) {
    const QuieterTrace quieter;
    signed char in_contact[BOARDSIZE] = {};
    auto is_worm_of = [](int pos, int target) {
        return board[pos] == board[target] && find_origin(pos) == pos && is_same_dragon(pos, target);
    };
    for (int a = 21; a < POINT_LIMIT; a++) {
        for (int b = 21; is_worm_of(a, apos) && b < POINT_LIMIT; b++) {
            if (is_worm_of(b, bpos) && (adjacent_strings(a, b) || have_common_lib(a, b, nullptr))) {
                in_contact[a] = in_contact[b] = 1;
            }
        }
    }
    race_worm_count = 0;
    for (int pos = 21; pos < POINT_LIMIT && race_worm_count < SEMEAI_WORMS; pos++) {
        if (!in_contact[pos]) continue;
        const bool important = is_important(pos, apos, bpos);
        if (!important && !owl_substantial(pos)) continue;
        DEBUG_func(TRACE_SEMEAI, important ? "important semeai worm: %1m\n" : "semeai worm: %1m\n", pos);
        race_worms[race_worm_count++] = {pos, board[pos], important};
    }
}

// Needs at most 5 stones and less than a third of the other's size: 5 against 16 qualifies because
// 15 < 16, but 5 against 15 does not.
static int small_side(int apos, int bpos) {
    const int a = dragon[apos].size, b = dragon[bpos].size;
    if (a <= 5 && 3 * a < b) return board[apos];
    if (b <= 5 && 3 * b < a) return board[bpos];
    return EMPTY;
}

// --- the question

static void trace_result(int move, int color, int apos, int bpos, const RaceResult& result, int answer) {
    if (move != NO_MOVE) {
        gprintf("analyze_semeai_after_move %C %1m: %1m vs. %1m, result %d %d %1m", color, move, apos, bpos,
                result.survival, result.capture, answer);
    } else {
        gprintf("analyze_semeai %1m vs. %1m, result %d %d %1m", apos, bpos, result.survival, result.capture, answer);
    }
}

void owl_analyze_semeai_after_move(int move, int color, int apos, int bpos, int* resulta, int* resultb,
                                   int* semeai_move, int owl, int* certain, int recompute_dragons) {
    const QueryCost cost;
    int new_dragons[BOARDSIZE] = {};
    bool has_new_dragons = false;
    // The new dragons are worked out with the move on the board, which is then taken back, because
    // the reading below plays the move itself.
    if (recompute_dragons && move != NO_MOVE && trymove_core(move, color, 1)) {
        compute_new_dragons(new_dragons);
        has_new_dragons = true;
        popgo();
    }
    list_race_worms(apos, bpos);
    ZAV_ASSERT(board[apos] == OTHER_COLOR(board[bpos]), "board[apos] == OTHER_COLOR(board[bpos])", apos);
    if (move != NO_MOVE) {
        DEBUG_func(TRACE_SEMEAI, "owl_analyze_semeai_after_move %C %1m: %1m vs. %1m\n", color, move, apos, bpos);
    } else {
        DEBUG_func(TRACE_SEMEAI, "owl_analyze_semeai: %1m vs. %1m\n", apos, bpos);
    }

    RaceSides sides = {apos, bpos, nullptr, nullptr};
    const int* ids = has_new_dragons ? new_dragons : nullptr;
    owl_setup_record(&sides.a, apos, NO_MOVE, NO_MOVE, 1, ids);
    owl_setup_record(&sides.b, bpos, NO_MOVE, NO_MOVE, 0, ids);
    owl_result_certain = 1;
    // XOR gives the same hash whichever group is called A; apos and bpos in the cache key keep the
    // two views apart.
    const Hash_data goals = goal_to_hashvalue(sides.a->goal) ^ goal_to_hashvalue(sides.b->goal);
    RaceResult result;
    int answer = NO_MOVE, known_certain = 1;
    if (search_persistent_semeai_cache(ROUTINE_ANALYZE_SEMEAI, apos, bpos, move, color, &goals, &result.survival,
                                       &result.capture, &answer, &known_certain)) {
        if (debug & TRACE_OWL_COST) {
            trace_result(move, color, apos, bpos, result, answer);
            gprintf("%o (cached)\n");
        }
    } else {
        const UncountedMoves counter;  // puts the counter back
        count_variations = 1;
        race_small_side = small_side(apos, bpos);
        if (move != NO_MOVE) {
            owl_move first = NO_OWL_MOVE;
            first.pos = move;
            first.value = 0;
            first.name = "mandatory move";
            first.same_dragon = 1;
            // try_race_move swaps the sides again before it searches, so passing them swapped
            // leaves the owner of apos to move next. The result comes back from the side of bpos
            // and is turned round below.
            try_race_move(sides.Swapped(), first, color, true, 0, owl, &answer, &result);
            result = result.FromOtherSide();
        } else {
            result = search_race(sides, &answer, 0, owl);
        }
        known_certain = owl_result_certain;
        if (debug & TRACE_OWL_COST) {
            trace_result(move, color, apos, bpos, result, answer);
            gprintf("%o (%d, %d nodes, %f seconds)\n", owl_search_nodes, cost.Nodes(), cost.Seconds());
        }
        store_persistent_semeai_cache(ROUTINE_ANALYZE_SEMEAI, apos, bpos, move, color, &goals, result.survival,
                                      result.capture, answer, known_certain, cost.Nodes(), sides.a->goal,
                                      sides.b->goal);
    }
    give(resulta, result.survival);
    give(resultb, result.capture);
    give(semeai_move, answer);
    give(certain, known_certain);
}

}  // namespace zavgo
