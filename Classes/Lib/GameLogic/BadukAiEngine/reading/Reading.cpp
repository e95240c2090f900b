/*
 * Builds tactical answers on two primitives. attack and find_defense settle strings with many
 * liberties by counting and pass the others to read_string, which searches only when the
 * persistent cache has no result. The other functions play one or two trial stones, put the same
 * questions to the changed board and take the stones back, so each successful trymove needs its
 * own popgo before the function returns.
 */
#include <algorithm>

#include "BadukAiEngine/analysis/Analysis.h"
#include "BadukAiEngine/board/Board.h"
#include "BadukAiEngine/reading/Reading.h"

// The tactical questions that the rest of the generator asks: can a string be captured, can it be saved, is a move safe

namespace zavgo {

static void trace_cost(const char* what, int str, int result, int move, int nodes) {
    if (nodes < EXPENSIVE_READING || !(debug & TRACE_READING_COST)) return;
    gprintf("%o%s %1m(%1m) = %d", what, str, find_origin(str), result);
    if (result) gprintf("%o %1M", move);
    gprintf("%o, %d nodes ", nodes);
    dump_stack();
}

// Recalls the result or searches for it. The points that the search touches become the area that the result depends on.
static int read_string(int routine, int str, int* move) {
    const int origin = find_origin(str);
    int result, found = NO_MOVE;
    if (!search_persistent_reading_cache(routine, origin, &result, &found)) {
        // The counter runs on from one search to the next, so the cost is taken as the difference
        // from this mark.
        reading_node_mark = reading_node_counter;
        // Cleared before the search because the store below uses these marks as its goal;
        // leftovers would tie the result to unrelated points.
        std::fill_n(zav_shadow, BOARDSIZE, 0);
        result = routine == ROUTINE_ATTACK ? attack_search(str, &found) : defense_search(str, &found);
        const int nodes = reading_node_counter - reading_node_mark;
        trace_cost(routine == ROUTINE_ATTACK ? "attack" : "defend", str, result, found, nodes);
        store_persistent_reading_cache(routine, origin, result, found, nodes);
    }
    if (move) *move = found;
    return result;
}

int attack(int str, int* move) {
    ZAV_ASSERT(IS_STONE(board[str]), "IS_STONE(board[str])", str);
    const int liberties = countlib(str);
    // Leaves *move untouched, so a caller that reads it must initialise it. Strings with one or
    // two liberties are read at any depth.
    if (liberties > 4 || (liberties == 4 && stackp > fourlib_depth) || (liberties == 3 && stackp > depth)) return 0;
    return read_string(ROUTINE_ATTACK, str, move);
}

int find_defense(int str, int* move) {
    ZAV_ASSERT(IS_STONE(board[str]), "IS_STONE(board[str])", str);
    const int liberties = countlib(str);
    // Unlike attack, this has no cut-off for three liberties, which are read even beyond depth.
    if (liberties > 4 || (liberties == 4 && stackp > fourlib_depth)) {
        if (move) *move = NO_MOVE;
        return WIN;
    }
    return read_string(ROUTINE_FIND_DEFENSE, str, move);
}

// The stone is checked first because attack asserts that there is one, and a trial move may have
// led to its capture.
static bool stands_safely(int str) { return board[str] != EMPTY && !attack(str, nullptr); }

// Needs a string that can be attacked now, otherwise the answer is 0. The move must leave no
// attack at all, not even a ko, and must then stand up to the attacker's original threat being
// played anyway.
int does_defend(int move, int str) {
    const int color = board[str], other = OTHER_COLOR(color);
    int threat = NO_MOVE;
    if (!attack(str, &threat)) return 0;
    ZAV_ASSERT(threat != NO_MOVE, "spos != 0", str);
    if (!trymove(move, color, "does_defend-A", str)) return 0;
    int result = 0;
    if (!attack(str, nullptr)) {
        result = 1;
        // The threat puts one more stone on the stack, and the cut-offs compare stackp with the
        // depth limits, so these are raised for the follow-up and restored afterwards.
        increase_depth_values();
        if (trymove(threat, other, "does_defend-B", str)) {
            // Any nonzero code counts here, so a string that survives the threat only by ko still
            // gives 1.
            result = board[str] != EMPTY && find_defense(str, nullptr);
            popgo();
        }
        decrease_depth_values();
    }
    popgo();
    return result;
}

// Whether the move, which saves another string, leaves str safe as well
static bool defends_too(int move, int str, int color) {
    if (!trymove(move, color, "defend_both-A", str)) return false;
    const bool safe = stands_safely(str);
    popgo();
    return safe;
}

int defend_both(int astr, int bstr) {
    const int color = board[astr];
    ZAV_ASSERT(IS_STONE(color), "IS_STONE(color)", astr);
    ZAV_ASSERT(color == board[bstr], "color == board[bstr]", bstr);
    if (same_string(astr, bstr)) return find_defense(astr, nullptr);
    if (countlib(bstr) < countlib(astr)) std::swap(astr, bstr);

    int amove = NO_MOVE, bmove = NO_MOVE;
    const bool a_threatened = attack(astr, nullptr);
    // A ko is not enough: anything short of WIN for this string makes the whole answer 0.
    if (a_threatened && find_defense(astr, &amove) != WIN) return 0;
    if (!attack(bstr, nullptr)) return WIN;
    const int defense = find_defense(bstr, &bmove);
    // Beyond this point both strings can be attacked and each has a move that saves it, so the
    // question left is whether a single move does both jobs.
    if (defense != WIN || !a_threatened) return defense == WIN ? WIN : 0;

    if (amove == bmove || defends_too(amove, bstr, color) || defends_too(bmove, astr, color)) return WIN;

    // the capture of an opponent's string that touches both
    int adj[STRING_LIST_ROOM];
    const int count = chainlinks3(astr, adj, 4);
    for (int i = 0; i < count; i++) {
        int capture = NO_MOVE;
        if (!adjacent_strings(adj[i], bstr) || !attack(adj[i], &capture) ||
            !trymove(capture, color, "defend_both-B", astr)) {
            continue;
        }
        // Must be evaluated while the capturing stone is still on the board, hence before popgo.
        const bool both = stands_safely(astr) && stands_safely(bstr);
        popgo();
        if (both) return WIN;
    }
    return 0;
}

int safe_move(int move, int color) {
    static int known_position[BOARDSIZE][2], known_result[BOARDSIZE][2];
    const bool real_board = stackp == 0 && depth_offset == 0;
    // color - 1 is the index, so color has to be one of the two stone colours, never EMPTY.
    int &position = known_position[move][color - 1], &result = known_result[move][color - 1];
    // Remembered answers hold for one position_number and only with no trial stones and unshifted
    // depth limits, since either could change the reading.
    if (real_board && position == position_number) return result;

    int conditional, code = 0;
    if (komaster_trymove(move, color, "safe_move-A", NO_MOVE, &conditional, 1)) {
        const int threat = attack(move, nullptr);
        popgo();
        // Turns the opponent's result into the player's: threat 0 gives WIN, threat WIN gives 0. A
        // move that depends on a ko is worth KO_B at best.
        code = conditional && threat != WIN ? KO_B : WIN - threat;
    }
    if (real_board) {
        position = position_number;
        result = code;
    }
    return code;
}

// --- threats

// Records what the attacker gains by moving twice, first at pos.
static void record_threat(int pos, int str, int max_points, int moves[], int codes[]) {
    if (!trymove(pos, OTHER_COLOR(board[str]), "attack_threats-A", str)) return;
    // If the first stone already removed the string, attack could not be asked about it.
    const int code = board[str] == EMPTY ? WIN : attack(str, nullptr);
    popgo();
    if (code) movelist_change_point(pos, code, max_points, moves, codes);
}

static void threaten_by_saving_neighbors(int str, int max_points, int moves[], int codes[]) {
    int adj[STRING_LIST_ROOM];
    const int count = chainlinks(str, adj);
    for (int i = 0; i < count; i++) {
        int defense = NO_MOVE;
        if (!attack(adj[i], nullptr) || !find_defense(adj[i], &defense)) continue;
        // The worm data describes the position without trial stones, so deeper down only the one
        // move just found is tried.
        if (stackp > 0) {
            record_threat(defense, str, max_points, moves, codes);
            continue;
        }
        const worm_data& neighbor = worm[adj[i]];
        for (int k = 0; k < std::min(max_points, TACTICAL_LIST_LENGTH) && neighbor.defense_codes[k]; k++) {
            record_threat(neighbor.defense_points[k], str, max_points, moves, codes);
        }
    }
}

int attack_threats(int str, int max_points, int moves[], int codes[]) {
    ZAV_ASSERT(IS_STONE(board[str]), "IS_STONE(board[str])", str);
    if (attack(str, nullptr)) return 0;
    int libs[5];
    const int liberties = findlib(str, 5, libs);
    // findlib may report more liberties than libs can hold; the upper bound keeps the loop from
    // reading past its five entries.
    for (int i = 0; i < liberties && liberties > 1 && liberties <= 5; i++) {
        record_threat(libs[i], str, max_points, moves, codes);
        for (int k = 0; k < 4; k++) {
            const int next = libs[i] + delta[k];
            // Second-order points only: liberties of the string itself are skipped here because
            // the outer loop covers them.
            if (board[next] == EMPTY && !liberty_of_string(next, str)) {
                record_threat(next, str, max_points, moves, codes);
            }
        }
    }
    threaten_by_saving_neighbors(str, max_points, moves, codes);
    // The first zero code marks the end of the list, so codes WIN, KO_A, 0 give 2, and a full list
    // gives max_points.
    return static_cast<int>(std::find(codes, codes + max_points, 0) - codes);
}

}  // namespace zavgo
