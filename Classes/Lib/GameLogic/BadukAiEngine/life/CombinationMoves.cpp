/*
 * Decides which of the defender's strings a combination may aim at, what they are worth, and which
 * moves threaten them. compute_aa_status and then compute_aa_values fill the shared tables before
 * a search starts, and during the search get_aa_value and is_target read them for strings that may
 * have changed since. find_attack_moves lets the pattern matcher call aa_attack_pattern_callback,
 * which tests each match by reading and collects the threats in an AttackMoves, and then sorts
 * them by value.
 */
#include <algorithm>

#include "BadukAiEngine/analysis/Analysis.h"
#include "BadukAiEngine/board/Board.h"
#include "BadukAiEngine/life/Combination.h"
#include "BadukAiEngine/life/Life.h"
#include "BadukAiEngine/life/OwlQuery.h"
#include "BadukAiEngine/patterns/Matchers.h"
#include "BadukAiEngine/reading/Reading.h"

// Which strings a combination may aim at, and the moves that threaten them

namespace zavgo {

// --- targets

static int status_of_defender(int pos, const signed char safe_stones[]) {
    // The map tells safe from unsafe and nothing else, so no stone becomes CRITICAL here.
    if (safe_stones) return safe_stones[pos] ? ALIVE : DEAD;
    const int status = dragon[pos].status;
    // The worse verdict wins. A CRITICAL or DEAD dragon decides for its stones, and in any other
    // dragon the string must also be beyond capture to be ALIVE.
    if (status == CRITICAL || status == DEAD) return status;
    if (worm[pos].attack_codes[0] == 0) return ALIVE;
    return worm[pos].defense_codes[0] == 0 ? DEAD : CRITICAL;
}

// Whether a string can be put in atari, but is not worth capturing.
static bool is_insubstantial(int str, int attacker) {
    int libs[2];
    // findlib returns the full number of liberties even when it exceeds the limit, so this means
    // exactly two. At least one of them must let the attacker give atari without a self-atari.
    return findlib(str, 2, libs) == 2 && !(is_self_atari(libs[0], attacker) && is_self_atari(libs[1], attacker)) &&
           !owl_substantial(str);
}

static void set_status(int str, int status) {
    int stones[BOARD_POINTS];
    const int count = findstones(str, BOARD_POINTS, stones);
    for (int i = 0; i < count; i++) aa_status[stones[i]] = status;
}

void compute_aa_status(int color, const signed char safe_stones[]) {
    // The analysis describes the position without trial moves, so it cannot be used once a stone
    // has been tried. A map from the caller has no such limit.
    ZAV_ASSERT(safe_stones || stackp == 0, "safe_stones || stackp == 0", NO_MOVE);
    const UncountedMoves uncounted;
    const QuieterTrace quieter;
    const int defender = OTHER_COLOR(color);
    for (int pos = 21; pos < POINT_LIMIT; pos++) {
        aa_status[pos] = board[pos] == defender ? status_of_defender(pos, safe_stones) : UNKNOWN;
    }
    // This needs a second pass: set_status writes to the whole string, and the first loop would
    // overwrite the stones that come later in its scan. Strings marked INSUBSTANTIAL are no
    // targets and get no value.
    for (int pos = 21; pos < POINT_LIMIT; pos++) {
        if (board[pos] == defender && find_origin(pos) == pos && aa_status[pos] == ALIVE &&
            is_insubstantial(pos, color)) {
            set_status(pos, INSUBSTANTIAL);
        }
    }
    if (!(debug & TRACE_COMBINATION)) return;
    gprintf("compute_aa_status() for %C\n", color);
    gprintf("aa_status: (ALIVE worms not listed)\n");
    for (int pos = 21; pos < POINT_LIMIT; pos++) {
        if (board[pos] != defender || find_origin(pos) != pos || aa_status[pos] == ALIVE) continue;
        const char* text = aa_status[pos] == DEAD            ? "DEAD"
                           : aa_status[pos] == CRITICAL      ? "CRITICAL"
                           : aa_status[pos] == INSUBSTANTIAL ? "INSUBSTANTIAL"
                                                             : "UNKNOWN (shouldn't happen)";
        gprintf("%1m: %s\n", pos, text);
    }
}

// 2 for each stone, and 1 for each empty point around them in the defender's moyo
static int value_string(int str, int defender) {
    auto in_moyo = [&](int pos) {
        // A point counts when either of the two influence maps gives it to the defender.
        return whose_moyo(&initial_black_influence, pos) == defender ||
               whose_moyo(&initial_white_influence, pos) == defender;
    };
    // Liberties share neighbours, so points are marked and add at most 1. Three stones with five
    // such points around them are worth 2 * 3 + 5 = 11.
    signed char counted[BOARDSIZE] = {};
    int libs[ALL_LIBERTIES], value = 2 * countstones(str);
    const int liberties = findlib(str, ALL_LIBERTIES, libs);
    for (int i = 0; i < liberties; i++) {
        if (!counted[libs[i]] && in_moyo(libs[i])) {
            counted[libs[i]] = 1;
            value++;
        }
        // Looks one step beyond the liberties as well, so a counted point lies at most two steps
        // from the string.
        for (int k = 0; k < 4; k++) {
            const int next = libs[i] + delta[k];
            if (!ON_BOARD1(next) || counted[next]) continue;
            counted[next] = 1;
            value += board[next] == EMPTY && in_moyo(next);
        }
    }
    return value;
}

void compute_aa_values(int color) {
    const int defender = OTHER_COLOR(color);
    // Values stand at origins and the other points hold 0, which lets get_aa_value add over all
    // stones of a string.
    std::fill_n(aa_values, BOARDSIZE, 0);
    for (int pos = 21; pos < POINT_LIMIT; pos++) {
        if (board[pos] != defender || find_origin(pos) != pos || aa_status[pos] != ALIVE) continue;
        aa_values[pos] = value_string(pos, defender);
        DEBUG_func(TRACE_COMBINATION, "aa_value for %1m = %d\n", pos, aa_values[pos]);
    }
}

int get_aa_value(int str) {
    int stones[BOARD_POINTS], value = 0;
    const int count = findstones(str, BOARD_POINTS, stones);
    // When strings have been joined during the search, their old origins are all among the stones:
    // 8 and 11 make 19. Stones played since then add 0.
    for (int i = 0; i < count; i++) value += aa_values[stones[i]];
    return value;
}

bool is_target(int str) {
    int stones[BOARD_POINTS];
    const int count = findstones(str, BOARD_POINTS, stones);
    // Stones played during the search are UNKNOWN, so the first older stone decides for the
    // string. A string of new stones alone is no target.
    const int* known = std::find_if(stones, stones + count, [](int stone) { return aa_status[stone] != UNKNOWN; });
    return known != stones + count && aa_status[*known] == ALIVE;
}

// --- moves that threaten

// What the move threatens to do to the string
static int threat_code(int move, int color, int str) {
    if (!trymove(move, color, "aa_attack_pattern_callback", str)) return 0;
    // If the move has already captured the string there is nothing left to read, and that counts
    // as WIN.
    const int code = IS_STONE(board[str]) ? attack(str, nullptr) : WIN;
    popgo();
    return code;
}

static bool is_wild_self_atari(int move, int color, int str) {
    // A self-atari is accepted when the string has at most two liberties and safe_move does not
    // reject the stone.
    return is_self_atari(move, color) && (countlib(str) > 2 || !safe_move(move, color));
}

void aa_attack_pattern_callback(int anchor, int color, pattern* p, int trans, void* data) {
    AttackMoves& attacks = *static_cast<AttackMoves*>(data);
    const int move = anchor + transformation[p->move_index][trans];
    // Forbidden moves are dropped here in each node of the search, not just in the first.
    if (aa_forbidden[move]) return;
    if (p->code_flags & FN_CONSTRAINT && !p->generated_fn(trans, move, color, PATTERN_CONSTRAINT)) return;
    if (p->named_helper && !p->named_helper(p, trans, move, color)) return;

    for (int k = 0; k < p->point_count; k++) {
        if (p->patn[k].point_code != PT_OPPONENT) continue;
        const int str = find_origin(anchor + transformation[p->patn[k].grid_index][trans]);
        // A string below the minimum cannot lead to a large enough combination, so it is dropped
        // before the costly reading of threat_code.
        if (attacks.minsize > 0 && get_aa_value(str) < attacks.minsize) continue;
        if (attacks.Has(move, str) || !is_target(str)) continue;
        if (!(p->zav_class & PC_NO_SAFETY_CHECK) && is_wild_self_atari(move, color, str)) continue;
        const int code = threat_code(move, color, str);
        if (!code) continue;
        // A match with PC_WEAK_CONNECT does not enter a move by itself, but it can add a target to
        // a move that is already listed.
        if (!(p->zav_class & PC_WEAK_CONNECT) || attacks.Find(move)) {
            attacks.Add(move, str);
            DEBUG_func(TRACE_COMBINATION, "aa_attack pattern %s+%d found threat on %1m at %1m with code %d\n",
                       p->pattern_name, trans, str, move, code);
        } else {
            DEBUG_func(TRACE_COMBINATION,
                       "aa_attack pattern %s+%d (conditional) found threat on %1m at %1m with code %d\n",
                       p->pattern_name, trans, str, move, code);
            // The first target waits here. The same string again changes nothing, and a different
            // one enters both. From then on the move is listed, and further targets take the
            // branch above.
            int& first = attacks.conditional_threat[move];
            if (first == NO_MOVE) {
                first = str;
            } else if (first != str) {
                attacks.Add(move, first);
                attacks.Add(move, str);
            }
        }
    }
}

// Sorts the most valuable targets first. Equal ones stay in the order in which zg_sort leaves them.
static int by_value(const void* a, const void* b) {
    const int x = *static_cast<const int*>(a), y = *static_cast<const int*>(b);
    // Empty slots count as -1 and sort behind the strings, so the list stays filled from the front
    // and ends with 0.
    return (y == NO_MOVE ? -1 : get_aa_value(y)) - (x == NO_MOVE ? -1 : get_aa_value(x));
}
static int by_first_target(const void* a, const void* b) {
    return by_value(static_cast<const aa_attack_move*>(a)->targets, static_cast<const aa_attack_move*>(b)->targets);
}

void find_attack_moves(AttackMoves& attacks, int color, signed char goal[]) {
    {
        const UncountedMoves uncounted;
        matchpat_goal_anchor(aa_attack_pattern_callback, color, &aa_attackpat_db, &attacks, goal,
                             aa_attackpat_db.default_anchor_in_goal);
    }
    // The targets come first, since by_first_target compares targets[0] and takes it for the most
    // valuable one. do_atari_atari tries the moves in this order and stops at the first that
    // works.
    for (int i = 0; i < attacks.count; i++) zg_sort(attacks.moves[i].targets, MOST_TARGETS, sizeof(int), by_value);
    zg_sort(attacks.moves, attacks.count, sizeof(aa_attack_move), by_first_target);
    if (!(debug & TRACE_COMBINATION)) return;
    gprintf("Attack moves:");
    for (int i = 0; i < attacks.count; i++) {
        gprintf("%o %1m(", attacks.moves[i].move);
        const char* separator = "";
        for (int target : attacks.moves[i].targets) {
            if (target != NO_MOVE) gprintf("%o%s%1m", separator, target);
            separator = ",";
        }
        gprintf("%o)");
    }
    gprintf("%o\n");
}

}  // namespace zavgo
