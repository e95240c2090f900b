/*
 * Builds the tactical lists in stages, each using what the one before has stored. Attacks are read
 * first and widened by patterns; only strings that can be attacked then have defences read,
 * matched and tried on their liberties. find_combined_moves plays the best moves found so far and
 * measures what they do to other strings, and find_threats turns to strings that cannot be
 * attacked or cannot be saved. Every trial move that succeeds is paired with popgo. The codes of
 * the two sides mirror each other: what one side achieves is WIN minus the best result left to the
 * other.
 */
#include <algorithm>

#include "BadukAiEngine/analysis/Analysis.h"
#include "BadukAiEngine/board/Board.h"
#include "BadukAiEngine/patterns/Matchers.h"
#include "BadukAiEngine/reading/Reading.h"

// The moves that capture a string, save it, or threaten to: found by reading, by patterns, and by trying liberties.
// Each list holds ten moves, the best first, and ends with a code of 0.

namespace zavgo {

// --- the lists

int movelist_move_known(int move, int max_points, const int points[], const int codes[]) {
    // The first code of 0 ends the list, so whatever points lie behind it are not looked at. The
    // result serves both as the move's code and as a yes or no.
    for (int k = 0; k < max_points && codes[k]; k++) {
        if (points[k] == move) return codes[k];
    }
    return 0;
}
int attack_move_known(int move, int str) {
    return movelist_move_known(move, TACTICAL_LIST_LENGTH, worm[str].attack_points, worm[str].attack_codes);
}
int defense_move_known(int move, int str) {
    return movelist_move_known(move, TACTICAL_LIST_LENGTH, worm[str].defense_points, worm[str].defense_codes);
}

// A move already in the list can only have its code lowered, and with 0 it sinks behind the live
// entries and is gone. A new move takes the last slot if its code beats the one there, so a full
// list loses its last entry. With codes 5, 3, 0 and a new move of 4, the move enters at the end
// and climbs to give 5, 4, 3.
void movelist_change_point(int move, int code, int max_points, int points[], int codes[]) {
    int k = 0;
    while (k < max_points && codes[k] && points[k] != move) k++;
    const bool known = k < max_points && codes[k];
    if (!known) k = max_points - 1;
    if (known ? codes[k] <= code : codes[k] >= code) return;
    points[k] = move;
    codes[k] = code;
    // Keeps k on the moved entry, so the two loops below can carry on from where it now stands.
    // Both compare strictly, so a new move stays behind older ones with an equal code.
    auto swap_with = [&](int other) {
        std::swap(points[k], points[other]);
        std::swap(codes[k], codes[other]);
        k = other;
    };
    while (k > 0 && codes[k - 1] < code) swap_with(k - 1);
    while (k < max_points - 1 && codes[k + 1] > code) swap_with(k + 1);
}

// Finds the string's other stones by their records, because while reading, some of them may be off the board.
void update_tactical_list(int str, int move, int code, int points[], int codes[]) {
    ZAV_ASSERT(ON_BOARD1(str), "ON_BOARD1(str)", str);
    ZAV_ASSERT(str == worm[str].origin, "str == worm[str].origin", str);
    ZAV_ASSERT(IS_STONE(worm[str].color), "IS_STONE(worm[str].color)", str);
    movelist_change_point(move, code, TACTICAL_LIST_LENGTH, points, codes);
    // The origin is the first stone of its string in scan order, so the others have higher
    // indices. The lists lie inside the origin's record, and copying that record carries the
    // change along.
    for (int pos = str + 1; pos < POINT_LIMIT; pos++) {
        if (worm[pos].origin == str) worm[pos] = worm[str];
    }
}
static void add_attack(int str, int move, int code) {
    DEBUG_func(TRACE_WORMS, "change_attack: %1m %1m %d\n", str, move, code);
    update_tactical_list(str, move, code, worm[str].attack_points, worm[str].attack_codes);
}
static void add_defense(int str, int move, int code) {
    update_tactical_list(str, move, code, worm[str].defense_points, worm[str].defense_codes);
}

// The best move stands first, so a first code of 0 means that the list is empty.
static bool attackable(int str) { return worm[str].attack_codes[0] != 0; }
static bool defendable(int str) { return worm[str].defense_codes[0] != 0; }

// --- reading

static void read_attack(int str) {
    if (verbose) gprintf("considering attack of %1m\n", str);
    int move = NO_MOVE;
    const int code = attack(str, &move);
    // The attack list stays empty here, and later stages then pass over the string when they look
    // for defences.
    if (!code) return;
    DEBUG_func(TRACE_WORMS, "worm at %1m can be attacked at %1m\n", str, move);
    add_attack(str, move, code);
}

static void read_defense(int str) {
    if (verbose) gprintf("considering defense of %1m\n", str);
    int move = NO_MOVE;
    const int code = find_defense(str, &move);
    if (code) {
        if (verbose) gprintf("worm at %1m can be defended at %1m\n", str, move);
        // A defence can be reported without a move; then there is nothing to enter and the list
        // stays as it was.
        if (move != NO_MOVE) add_defense(str, move, code);
        return;
    }
    // if the opponent's capturing move is not on a liberty of the string, it may also work as a defence
    move = worm[str].attack_points[0];
    // Needs a string with a known attack, because its first attack point is what gets played here
    // by the other side.
    if (liberty_of_string(move, str) || !trymove(move, worm[str].color, "make_worms", NO_MOVE)) return;
    const int threat = attack(str, nullptr);
    popgo();
    // If the capture still works in full, the move has gained nothing. Otherwise the code is what
    // the attacker lost: a threat of 0 gives WIN.
    if (threat == WIN) return;
    add_defense(str, move, WIN - threat);
    if (verbose) gprintf("worm at %1m can be defended at %1m with code %d\n", str, move, WIN - threat);
}

// How well the move works against the string, 0 when not at all
static int try_attack(int str, int move) {
    if (!trymove(move, OTHER_COLOR(worm[str].color), "make_worms", str)) return 0;
    int code = 0;
    // The move itself may have taken the string off the board. That is a full success, and there
    // is nothing left to read at this point.
    if (board[str] == EMPTY) {
        code = WIN;
    } else if (attack(str, nullptr)) {
        // The attack must work first, and the defender's best answer is then subtracted: no answer
        // gives WIN, and an answer of WIN gives 0.
        code = WIN - find_defense(str, nullptr);
    }
    popgo();
    return code;
}

// Gives 0 when the move cannot be played, the same as for a move after which the attack still
// works in full. The string is still there after the move, since trymove refuses suicide.
static int try_defense(int str, int move) {
    if (!trymove(move, worm[str].color, "make_worms", str)) return 0;
    const int threat = attack(str, nullptr);
    popgo();
    return WIN - threat;
}

static void try_liberties(int str) {
    int libs[ALL_LIBERTIES];
    const int count = findlib(str, ALL_LIBERTIES, libs);
    for (int i = 0; i < count; i++) {
        // Moves that reading or patterns have already entered are not read again.
        if (!attack_move_known(libs[i], str) && !send_two_return_one(libs[i], OTHER_COLOR(worm[str].color))) {
            const int code = try_attack(str, libs[i]);
            if (code) add_attack(str, libs[i], code);
        }
        // Further defences are sought only for a string that already has one. Known attacks alone
        // are not enough.
        if (!defense_move_known(libs[i], str) && defendable(str)) {
            const int code = try_defense(str, libs[i]);
            if (code) add_defense(str, libs[i], code);
        }
    }
}

void find_tactical_moves() {
    for (int pos = 21; pos < POINT_LIMIT; pos++) {
        if (starts_worm(pos)) read_attack(pos);
    }
    // These patterns run before defences are read, so an attack they find on a string that reading
    // thought out of reach still gets it a defence search below.
    matchpat_goal_anchor(attack_pattern_callback, MATCH_OTHER_ANCHORS, &attpat_db, nullptr, nullptr,
                         attpat_db.default_anchor_in_goal);
    for (int pos = 21; pos < POINT_LIMIT; pos++) {
        if (starts_worm(pos) && attackable(pos)) read_defense(pos);
    }
    // The callback compares with the attack codes, so these must be in place by now.
    matchpat_goal_anchor(defense_pattern_callback, MATCH_OWN_ANCHORS, &defpat_db, nullptr, nullptr,
                         defpat_db.default_anchor_in_goal);
    for (int pos = 21; pos < POINT_LIMIT; pos++) {
        if (starts_worm(pos) && attackable(pos)) try_liberties(pos);
    }
}

// --- patterns

static bool pattern_applies(const char* kind, int move, int color, pattern* p, int trans) {
    // The constraint and the helper must both accept the move, and a pattern without one of them
    // passes that test.
    if (p->code_flags & FN_CONSTRAINT && !p->generated_fn(trans, move, color, PATTERN_CONSTRAINT)) return false;
    if (!p->named_helper || p->named_helper(p, trans, move, color)) return true;
    DEBUG_func(TRACE_WORMS, "%s pattern %s+%d rejected by helper at %1m\n", kind, p->pattern_name, trans, move);
    return false;
}

void attack_pattern_callback(int anchor, int color, pattern* p, int trans, void*) {
    const int move = anchor + transformation[p->move_index][trans];
    if (!pattern_applies("Attack", move, color, p, trans)) return;
    for (int k = 0; k < p->point_count; k++) {
        if (p->patn[k].point_code != PT_OPPONENT) continue;
        const int str = worm[anchor + transformation[p->patn[k].grid_index][trans]].origin;
        // Strings with more than four liberties are left out. The second test also avoids repeated
        // reading when several stones of one string lie in the pattern and the move has been
        // entered for the first.
        if (countlib(str) > 4 || attack_move_known(move, str)) continue;
        const int code = try_attack(str, move);
        // A pattern move weaker than the best attack already known is dropped, even though it
        // works.
        if (!code || code < worm[str].attack_codes[0]) continue;
        add_attack(str, move, code);
        DEBUG_func(TRACE_WORMS, "Attack pattern %s+%d found attack on %1m at %1m with code %d\n", p->pattern_name,
                   trans, str, move, code);
    }
}

void defense_pattern_callback(int anchor, int color, pattern* p, int trans, void*) {
    const int move = anchor + transformation[p->move_index][trans];
    if (!pattern_applies("Defense", move, color, p, trans)) return;
    for (int k = 0; k < p->point_count; k++) {
        if (p->patn[k].point_code != PT_OWN) continue;
        const int str = worm[anchor + transformation[p->patn[k].grid_index][trans]].origin;
        if (!attackable(str) || defense_move_known(move, str)) continue;
        const int code = try_defense(str, move);
        // WIN - code is the attack that remains after the move, and it must be less than before. A
        // move that could not be played has code 0, which leaves WIN, so it is dropped here as
        // well.
        if (WIN - code >= worm[str].attack_codes[0]) continue;
        add_defense(str, move, code);
        DEBUG_func(TRACE_WORMS, "Defense pattern %s+%d found defense of %1m at %1m with code %d\n", p->pattern_name,
                   trans, str, move, code);
    }
}

// --- moves made for one string that also help or hurt another

// How well the move that is on the board captures the string against the best answer, 0 if it does not.
static int side_attack(int str) {
    // Expects the attacker's move on the board and a string that had a defence before. The move
    // counts only if the defence is now worse and the attack no weaker than recorded.
    const worm_data& w = worm[str];
    int best = find_defense(str, nullptr);
    if (best >= w.defense_codes[0] || attack(str, nullptr) < w.attack_codes[0]) return 0;
    // The defence recorded before the move is tried as an answer too, because it may do better
    // than the one just read. If it brings back the old code, the result is 0.
    if (trymove(w.defense_points[0], w.color, "make_worms", NO_MOVE)) {
        const int answer = WIN - attack(str, nullptr);
        popgo();
        if (answer > best) best = answer;
    }
    return best < w.defense_codes[0] ? WIN - best : 0;
}

static int side_defense(int str) {
    const worm_data& w = worm[str];
    int best = attack(str, nullptr);
    if (best >= w.attack_codes[0]) return 0;
    if (trymove(w.attack_points[0], OTHER_COLOR(w.color), "make_worms", NO_MOVE)) {
        // The recorded attack may capture at once, which must be seen before a defence is read for
        // an empty point.
        const int answer = board[str] == EMPTY ? WIN : WIN - find_defense(str, nullptr);
        popgo();
        if (answer > best) best = answer;
    }
    return best < w.attack_codes[0] ? WIN - best : 0;
}

static void try_on_all_worms(int move, int color) {
    for (int str = 21; str < POINT_LIMIT; str++) {
        // A string that the move has just captured is skipped, as are those that had no attack to
        // begin with.
        if (!starts_worm(str) || !attackable(str) || board[str] == EMPTY) continue;
        if (board[str] == OTHER_COLOR(color) && defendable(str)) {
            const int code = side_attack(str);
            if (!code) continue;
            add_attack(str, move, code);
            DEBUG_func(TRACE_WORMS, "adding point of attack of %1m at %1m with code %d\n", str, move, code);
        } else if (board[str] == color) {
            const int code = side_defense(str);
            if (!code) continue;
            add_defense(str, move, code);
            DEBUG_func(TRACE_WORMS, "adding point of defense of %1m at %1m with code %d\n", str, move, code);
        }
    }
}

// Two strings that touch and can both be captured: taking one may save the other.
static void capture_to_defend(int str, int neighbor) {
    if (!attackable(str) || !attackable(neighbor) || defendable(str)) return;
    const int capture = worm[neighbor].attack_points[0];
    // Taking the neighbour is entered as a full defence. From then on defendable stops further
    // tries for this string, though the pair may touch at many points.
    if (does_defend(capture, str)) add_defense(str, capture, WIN);
}

void find_combined_moves() {
    // For each point, the colours for which it is a best move. Both can be set, since one point
    // may save a string and also be where the opponent takes it.
    int movers[BOARDSIZE] = {};
    for (int str = 21; str < POINT_LIMIT; str++) {
        if (!starts_worm(str)) continue;
        movers[worm[str].defense_points[0]] |= worm[str].color;
        movers[worm[str].attack_points[0]] |= OTHER_COLOR(worm[str].color);
    }
    for (int pos = 21; pos < POINT_LIMIT; pos++) {
        for (int color : {WHITE, BLACK}) {
            if (!(movers[pos] & color) || !trymove(pos, color, "make_worms", NO_MOVE)) continue;
            DEBUG_func(TRACE_WORMS, "trying %1m\n", pos);
            // The raised depth values hold only while the move is on the board. Each increase
            // needs its decrease, or later readings would run with other limits.
            increase_depth_values();
            try_on_all_worms(pos, color);
            decrease_depth_values();
            popgo();
        }
    }
    for (int pos = 21; pos < POINT_LIMIT; pos++) {
        // Two directions are enough, because a contact on the other two sides is met from the
        // neighbouring stone.
        for (int next : {pos + delta[0], pos + delta[3]}) {
            if (!IS_STONE(board[pos]) || board[next] != OTHER_COLOR(board[pos])) continue;
            const int str1 = worm[pos].origin, str2 = worm[next].origin;
            capture_to_defend(str1, str2);
            capture_to_defend(str2, str1);
        }
    }
}

// --- threats

// Notes the move if a second one in a row would save the lost string.
static void threaten_to_save(int str, int move) {
    if (!trymove(move, worm[str].color, "threaten defense", NO_MOVE)) return;
    // The first move must leave the string lost, otherwise it would be a defence and not a threat.
    // The code stored is that of the second move.
    const int code = attack(str, nullptr) == WIN ? find_defense(str, nullptr) : 0;
    popgo();
    if (code) update_tactical_list(str, move, code, worm[str].defense_threat_points, worm[str].defense_threat_codes);
}

void find_threats() {
    for (int str = 21; str < POINT_LIMIT; str++) {
        if (!starts_worm(str)) continue;
        worm_data& w = worm[str];
        if (!attackable(str)) {
            // The lists are filled directly in the origin's record, not through
            // update_tactical_list, so the record has to be copied afterwards.
            attack_threats(str, TACTICAL_LIST_LENGTH, w.attack_threat_points, w.attack_threat_codes);
            propagate_worm(str);
        } else if (!defendable(str)) {
            int libs[ALL_LIBERTIES];
            const int count = findlib(str, ALL_LIBERTIES, libs);
            for (int i = 0; i < count; i++) {
                threaten_to_save(str, libs[i]);
                for (int k = 0; k < 4; k++) {
                    const int next = libs[i] + delta[k];
                    // Points one step behind a liberty are tried as well. Other liberties are left
                    // out, since the outer loop reaches them itself.
                    if (board[next] == EMPTY && !liberty_of_string(next, str)) threaten_to_save(str, next);
                }
            }
        }
    }
}

}  // namespace zavgo
