/*
 * Keeps the reasons for moves and the value bounds that go with them. A point holds a short list
 * of slots, each an index into the shared move_reasons array, whose entries name a type and a
 * what. For reasons with two targets, what is in turn an index into a table of pairs. Strings and
 * dragons are mostly entered by their origin, so that the same target always compares equal and
 * duplicates can be found. clear_move_reasons has to run before a new choice, since it resets the
 * counters, slots and bounds that the other functions build on.
 */
#include <algorithm>

#include "BadukAiEngine/analysis/Analysis.h"
#include "BadukAiEngine/board/Board.h"
#include "BadukAiEngine/choice/Choice.h"
#include "BadukAiEngine/choice/Reasons.h"
#include "BadukAiEngine/life/Life.h"

// The store of reasons for moves: typed statements such as "this move captures that string". It lives for the choice of
// one move. If a table is full, further reasons are dropped, and the choice goes on without them.

namespace zavgo {

// Starting point for the upper bounds, high enough that a real limit passed to lower takes its
// place.
const float UNBOUNDED_VALUE = 3610.0f;

static move_data& data_of(int pos) {
    ZAV_ASSERT(ON_BOARD1(pos), "ON_BOARD1(pos)", pos);
    return move[pos];
}

// Turns a point of a string into the string's origin. Reasons are compared by plain numbers, so
// without this two stones of one string would count as two targets.
static int worm_origin(int pos) {
    ZAV_ASSERT(ON_BOARD1(pos), "ON_BOARD1(ww)", pos);
    return worm[pos].origin;
}

static int dragon_origin(int pos) {
    ZAV_ASSERT(ON_BOARD1(pos), "ON_BOARD1(dr)", pos);
    return dragon[pos].origin;
}

void clear_move_reasons() {
    // Resetting the counters is enough to empty the tables. Old entries stay behind but lie beyond
    // the counters, where the searches do not look.
    next_reason = next_connection = next_semeai = next_either = next_all = next_lunch = 0;
    for (int pos = 21; pos < POINT_LIMIT; pos++) {
        if (!ON_BOARD1(pos)) continue;
        move_data& m = move[pos];
        m = {};
        m.max_value = m.max_territory = UNBOUNDED_VALUE;
        m.randomness_scaling = 1.0f;
        // A slot of -1 is free. Zero would not do, because it is a valid index into move_reasons.
        std::fill_n(m.reason, REASONS_PER_POINT, -1);
        m.random_number = static_cast<float>(zg_drand());
        replacement_map[pos] = 0;
    }
    std::fill_n(known_safe_moves, BOARDSIZE, 0);
    std::fill_n(&good_attack_threats[0][0], BOARDSIZE * GOOD_THREATS, 0);
}

// Slots are filled from the front without gaps, so the first negative one ends the list. With
// slots 4, 9, -1 the entries 4 and 9 are compared first, and a new reason goes into the third
// slot. A reason already present is ignored, and one that finds the point's slots or the global
// array full is dropped.
void add_move_reason(int pos, int type, int what) {
    move_data& m = data_of(pos);
    // During reading, with stackp above 0, the point may carry a trial stone, so emptiness is
    // required only on the real board.
    if (stackp == 0) ZAV_ASSERT(board[pos] == EMPTY, "board[pos] == EMPTY", pos);
    for (int& slot : m.reason) {
        if (slot >= 0) {
            if (move_reasons[slot].type == type && move_reasons[slot].what == what) return;
            continue;
        }
        if (next_reason == REASON_LIMIT) {
            DEBUG_func(TRACE_REASONS, "Move reason at %1m (type=%d, what=%d) dropped because global list full.\n", pos,
                       type, what);
            return;
        }
        move_reasons[next_reason] = {type, what, 0};
        slot = next_reason++;
        return;
    }
    DEBUG_func(TRACE_REASONS, "Move reason at %1m (type=%d, what=%d) dropped because list full.\n", pos, type, what);
}

// --- reasons that name a string or a dragon

static void add_by_code(int pos, int sure_kind, int what, int code) {
    // Relies on the numbering of the types: the good-ko kind lies 2 above the sure one and the
    // bad-ko kind 4 above. known_code reads them back the same way. A code other than these three,
    // such as 0, adds nothing.
    if (code == WIN) add_move_reason(pos, sure_kind, what);
    if (code == KO_A) add_move_reason(pos, sure_kind + 2, what);
    if (code == KO_B) add_move_reason(pos, sure_kind + 4, what);
}

void add_attack_move(int pos, int ww, int code) { add_by_code(pos, ATTACK_MOVE, worm_origin(ww), code); }
void add_defense_move(int pos, int ww, int code) { add_by_code(pos, DEFENSE_MOVE, worm_origin(ww), code); }
// The code is ignored for threats: a threat that works only by ko is recorded like any other.
void add_attack_threat_move(int pos, int ww, int) { add_move_reason(pos, ATTACK_THREAT_MOVE, worm_origin(ww)); }
void add_defense_threat_move(int pos, int ww, int) { add_move_reason(pos, DEFENSE_THREAT_MOVE, worm_origin(ww)); }

// Unlike threats to strings, owl threats also mark the point as a worthwhile threat.
void add_owl_attack_threat_move(int pos, int dr, int) {
    add_move_reason(pos, OWL_ATTACK_THREAT_MOVE, dragon_origin(dr));
    add_worthwhile_threat_move(pos);
}
void add_owl_defense_threat_move(int pos, int dr, int) {
    add_move_reason(pos, OWL_DEFENSE_THREAT_MOVE, dragon_origin(dr));
    add_worthwhile_threat_move(pos);
}
void add_owl_prevent_threat_move(int pos, int dr) { add_move_reason(pos, OWL_PREVENT_THREAT_MOVE, dragon_origin(dr)); }
void add_owl_uncertain_defense_move(int pos, int dr) {
    add_move_reason(pos, OWL_UNCERTAIN_DEFENSE_MOVE, dragon_origin(dr));
}
void add_strategical_attack_move(int pos, int dr) { add_move_reason(pos, STRATEGICAL_ATTACK_MOVE, dragon_origin(dr)); }
void add_strategical_defense_move(int pos, int dr) {
    add_move_reason(pos, STRATEGICAL_DEFENSE_MOVE, dragon_origin(dr));
}
void add_semeai_move(int pos, int dr) { add_move_reason(pos, SEMEAI_MOVE, dragon_origin(dr)); }

// These kinds have no target. With what fixed at 0, a second call for the same point is recognized
// as a duplicate.
void add_expand_territory_move(int pos) { add_move_reason(pos, EXPAND_TERRITORY_MOVE, 0); }
void add_expand_moyo_move(int pos) { add_move_reason(pos, EXPAND_MOYO_MOVE, 0); }
void add_invasion_move(int pos) { add_move_reason(pos, INVASION_MOVE, 0); }
void add_antisuji_move(int pos) { add_move_reason(pos, ANTISUJI_MOVE, 0); }

// --- reasons that name two targets

int find_connection(int w1, int w2) {
    // Ordering the two makes the pair independent of the order of arguments: 85 and 42 are stored
    // and found as 42 and 85.
    if (w1 > w2) std::swap(w1, w2);
    for (int i = 0; i < next_connection; i++) {
        if (conn_worm1[i] == w1 && conn_worm2[i] == w2) return i;
    }
    if (next_connection == CONNECTION_PAIRS) {
        DEBUG_func(TRACE_REASONS, "Connection of %1m and %1m dropped as list was full\n", w1, w2);
        return -1;
    }
    conn_worm1[next_connection] = w1;
    conn_worm2[next_connection] = w2;
    return next_connection++;
}

// The index of the pair in the connection table, -1 if they are one string or the table is full
static int connection_of(int w1, int w2) {
    w1 = worm_origin(w1);
    w2 = worm_origin(w2);
    ZAV_ASSERT(worm[w1].color == worm[w2].color, "worm[w1].color == worm[w2].color", w1);
    return w1 == w2 ? -1 : find_connection(w1, w2);
}

// The string can be captured and has no defense, so neither cutting it off nor attacking it gains
// anything new.
static bool is_lost(int ww) { return worm[ww].attack_codes[0] != 0 && worm[ww].defense_codes[0] == 0; }

void add_connection_move(int pos, int w1, int w2) {
    const int connection = connection_of(w1, w2);
    if (connection >= 0) add_move_reason(pos, CONNECTION_MOVE, connection);
}

void add_cut_move(int pos, int w1, int w2) {
    const int connection = connection_of(w1, w2);
    // The pair has been entered in the table by now. A lost string only prevents the reason, and
    // the index remains valid for a connection move.
    if (connection >= 0 && !is_lost(w1) && !is_lost(w2)) add_move_reason(pos, CUT_MOVE, connection);
}

// The index of a pair of targets in a table, appended if it is new, -1 if the table is full
static int find_pair(reason_pair pairs[], int& count, const reason_pair& pair) {
    for (int i = 0; i < count; i++) {
        // A reason1 of 0 matches on the targets alone. Gains and losses use this and can therefore
        // share an entry with an either move on the same targets, which does no harm because they
        // read only the targets.
        if (pairs[i].target1 == pair.target1 && pairs[i].target2 == pair.target2 &&
            (pair.reason1 == 0 || (pairs[i].reason1 == pair.reason1 && pairs[i].reason2 == pair.reason2))) {
            return i;
        }
    }
    if (count == REASON_PAIRS) {
        DEBUG_func(TRACE_REASONS, "Move reason for %1m and %1m dropped as list was full\n", pair.target1, pair.target2);
        return -1;
    }
    pairs[count] = pair;
    return count++;
}

// If the table is full, find_pair returns -1 and no reason is added, so a recorded index always
// refers to a real entry.
static void add_pair_move(int pos, int type, reason_pair pairs[], int& count, const reason_pair& pair) {
    const int index = find_pair(pairs, count, pair);
    if (index >= 0) add_move_reason(pos, type, index);
}

// The smaller origin goes first, so both orders of the targets yield one entry. Only the targets
// are sorted, which works because both carry the same reason.
static reason_pair pair_of_worms(int reason, int target1, int target2) {
    const auto [first, second] = std::minmax({worm_origin(target1), worm_origin(target2)});
    return {reason, first, reason, second};
}

void add_either_move(int pos, int reason1, int target1, int reason2, int target2) {
    if (reason1 == reason2 && target1 == target2) return;
    ZAV_ASSERT(reason1 == REASON_ATTACK, "reason1 == 1", pos);
    ZAV_ASSERT(reason2 == REASON_ATTACK, "reason2 == 1", pos);
    // If one of the two strings is lost anyway, the choice between them is no real gain.
    if (is_lost(target1) || is_lost(target2)) return;
    add_pair_move(pos, EITHER_MOVE, either_data, next_either, pair_of_worms(REASON_ATTACK, target1, target2));
}

void add_all_move(int pos, int reason1, int target1, int reason2, int target2) {
    if (reason1 == reason2 && target1 == target2) return;
    ZAV_ASSERT(reason1 == REASON_DEFEND, "reason1 == 2", pos);
    ZAV_ASSERT(reason2 == REASON_DEFEND, "reason2 == 2", pos);
    add_pair_move(pos, ALL_MOVE, all_data, next_all, pair_of_worms(REASON_DEFEND, target1, target2));
}

void add_owl_attack_move(int pos, int dr, int kworm, int code) {
    // Every code but GAIN is a plain attack on the dragon. For GAIN the captured string matters as
    // well, so both go into either_data and the reason holds the index of the pair.
    if (code != GAIN) {
        add_by_code(pos, OWL_ATTACK_MOVE, dragon_origin(dr), code);
        return;
    }
    ZAV_ASSERT(ON_BOARD1(kworm), "ON_BOARD1(kworm)", pos);
    add_pair_move(pos, OWL_ATTACK_MOVE_GAIN, either_data, next_either, {0, dragon_origin(dr), 0, kworm});
}

void add_loss_move(int pos, int target1, int target2) {
    ZAV_ASSERT(target2 != NO_MOVE, "target2 != NO_MOVE", pos);
    add_pair_move(pos, OWL_DEFENSE_MOVE_LOSS, either_data, next_either,
                  {0, dragon_origin(target1), 0, worm_origin(target2)});
}

void add_owl_defense_move(int pos, int dr, int code) { add_by_code(pos, OWL_DEFENSE_MOVE, dragon_origin(dr), code); }

// No search for an equal pair is made: each call takes a new entry, so its reason never equals an
// earlier one of the same type. The reason's what is the index of the pair, while add_semeai_move
// stores a dragon.
void add_potential_semeai_move(int pos, int type, int dr1, int dr2) {
    ZAV_ASSERT(ON_BOARD1(dr1), "ON_BOARD(dr1)", pos);
    ZAV_ASSERT(ON_BOARD1(dr2), "ON_BOARD(dr2)", pos);
    if (next_semeai == SEMEAI_PAIRS) {
        DEBUG_func(TRACE_REASONS, "Potential semeai move at %1m dropped as list was full\n", pos);
        return;
    }
    semeai_target1[next_semeai] = dr1;
    semeai_target2[next_semeai] = dr2;
    add_move_reason(pos, type, next_semeai++);
}

// --- bounds and extras

static void raise(float& bound, float value) { bound = std::max(bound, value); }
static void lower(float& bound, float value) { bound = std::min(bound, value); }

// Returns 1 only if the bound really rose, so a caller can tell whether anything changed.
int set_minimum_move_value(int pos, float value) {
    float& bound = data_of(pos).min_value;
    if (value <= bound) return 0;
    bound = value;
    return 1;
}
void set_maximum_move_value(int pos, float value) { lower(data_of(pos).max_value, value); }
void set_minimum_territorial_value(int pos, float value) { raise(data_of(pos).min_territory, value); }
void set_maximum_territorial_value(int pos, float value) { lower(data_of(pos).max_territory, value); }
void add_followup_value(int pos, float value) { raise(data_of(pos).followup_value, value); }
void add_reverse_followup_value(int pos, float value) { raise(data_of(pos).reverse_followup_value, value); }
void scale_randomness(int pos, float value) { raise(data_of(pos).randomness_scaling, value); }
void add_worthwhile_threat_move(int pos) { data_of(pos).worthwhile_threat = 1; }

// Keeps the strongest value and the number of values for each sign, with negative ones stored as
// magnitudes. The values 2, 5 and -3 give a positive maximum of 5 with count 2 and a negative
// maximum of 3 with count 1. Zero changes nothing.
void add_shape_value(int pos, float value) {
    move_data& m = data_of(pos);
    if (value > 0.0f) {
        raise(m.max_positive_shape, value);
        m.positive_shape_count++;
    } else if (value < 0.0f) {
        raise(m.max_negative_shape, -value);
        m.negative_shape_count++;
    }
}

// --- questions

int move_reason_known(int pos, int type, int what) {
    for (const move_reason& r : reasons_of(pos)) {
        if (r.type == type && (what < 0 || r.what == what)) return 1;
    }
    return 0;
}

// The best result is asked for first, so a point with both a sure reason and a ko reason for the
// target reports WIN.
static int known_code(int pos, int sure_kind, int what) {
    if (move_reason_known(pos, sure_kind, what)) return WIN;
    if (move_reason_known(pos, sure_kind + 2, what)) return KO_A;
    return move_reason_known(pos, sure_kind + 4, what) ? KO_B : 0;
}

int attack_move_reason_known(int pos, int what) {
    // A negative what is the wildcard and must bypass worm_origin, which accepts only points on
    // the board.
    return known_code(pos, ATTACK_MOVE, what < 0 ? what : worm_origin(what));
}
int defense_move_reason_known(int pos, int what) {
    return known_code(pos, DEFENSE_MOVE, what < 0 ? what : worm_origin(what));
}
// Here what is compared as it stands, so it has to be the origin of the dragon or negative.
int owl_attack_move_reason_known(int pos, int what) { return known_code(pos, OWL_ATTACK_MOVE, what); }
int owl_defense_move_reason_known(int pos, int what) { return known_code(pos, OWL_DEFENSE_MOVE, what); }
int owl_move_reason_known(int pos, int what) {
    return owl_attack_move_reason_known(pos, what) || owl_defense_move_reason_known(pos, what);
}
// True if a critical dragon of this color beside dr, not rated INESSENTIAL, gets no owl defense
// from the move. The parameter move is a point and hides the array of the same name.
bool leaves_neighbor_in_danger(int move, int color, int dr) {
    return any_neighbor_dragon(dr, color, [&](int own) {
        return dragon[own].status == CRITICAL && dragon_record(own).safety != INESSENTIAL &&
               !owl_defense_move_reason_known(move, own);
    });
}
int semeai_move_reason_known(int pos, int what) { return move_reason_known(pos, SEMEAI_MOVE, what); }
int is_antisuji_move(int pos) { return move_reason_known(pos, ANTISUJI_MOVE, -1); }

int get_attack_threats(int pos, int max, int threats[]) {
    int count = 0;
    for (const move_reason& r : reasons_of(pos)) {
        if (r.type == ATTACK_THREAT_MOVE && count < max) threats[count++] = r.what;
    }
    return count;
}

// Considers owl attacks, defenses, threats and preventions. On equal size the first one found
// stays, and without a dragon of positive size the result is -1.
int get_biggest_owl_target(int pos) {
    int biggest = -1;
    float size = 0.0f;
    for (const move_reason& r : reasons_of(pos)) {
        if (!is_owl_attack(r.type) && !is_owl_defense(r.type) && r.type != OWL_ATTACK_THREAT_MOVE &&
            r.type != OWL_DEFENSE_THREAT_MOVE && r.type != OWL_PREVENT_THREAT_MOVE) {
            continue;
        }
        if (dragon[r.what].effective_size <= size) continue;
        size = dragon[r.what].effective_size;
        biggest = r.what;
    }
    return biggest;
}

// --- removal and the smaller registers

void remove_attack_threat_move(int pos, int ww) {
    int* const slots = data_of(pos).reason;
    int found = -1, count = 0;
    for (; count < REASONS_PER_POINT && slots[count] >= 0; count++) {
        const move_reason& r = move_reasons[slots[count]];
        if (r.type == ATTACK_THREAT_MOVE && r.what == worm_origin(ww)) found = count;
    }
    if (found < 0) return;
    // The last slot fills the hole, because the list must stay free of gaps: 3, 8, 5 without 3
    // becomes 5, 8. The entry in move_reasons itself is not released.
    slots[found] = slots[count - 1];
    slots[count - 1] = -1;
}

// Records that a dragon can eat a string. A known pair, or one that no longer fits, is skipped
// silently.
void add_lunch(int eater, int food) {
    const int eater_origin = dragon_origin(eater), food_origin = worm_origin(food);
    for (int i = 0; i < next_lunch; i++) {
        if (lunch_dragon[i] == eater_origin && lunch_worm[i] == food_origin) return;
    }
    if (next_lunch == LUNCH_PAIRS) return;
    lunch_dragon[next_lunch] = eater_origin;
    lunch_worm[next_lunch++] = food_origin;
}

void add_replacement_move(int from, int to, int color) {
    // Called only for the check that the point is on the board.
    data_of(from);
    data_of(to);
    if (board[from] != EMPTY || board[to] != EMPTY) return;  // a point may have been empty only while reading
    // The first replacement of a point stands, and a target that is itself meaningless is refused.
    if (unconditionally_meaningless_move(to, color, nullptr) || replacement_map[from]) return;
    // The map holds final destinations, not steps. If B already leads to C, then A to B is stored
    // as A to C, and a lookup never has to follow a chain.
    const int end = replacement_map[to] ? replacement_map[to] : to;
    // With A leading to B, a request for B to A ends at B itself and is refused.
    if (end == from) {
        gprintf("Cyclic point redistribution detected.\n");
        return;
    }
    trace("Move at %1m is replaced by %1m.\n", from, to);
    replacement_map[from] = end;
    // Points that led to from must now lead to its new end. If A and B lead to C and C is replaced
    // by D, both are changed to D.
    for (int pos = 21; pos < POINT_LIMIT; pos++) {
        if (ON_BOARD1(pos) && replacement_map[pos] == from) replacement_map[pos] = end;
    }
}

// MoveSafety takes this mark as proof of tactical safety and then skips the reading by safe_move.
void register_known_safe_move(int pos) { known_safe_moves[pos] = 1; }
int is_known_safe_move(int pos) { return known_safe_moves[pos]; }

void register_good_attack_threat(int pos, int target) {
    ZAV_ASSERT(IS_STONE(board[target]), "IS_STONE(board[target])", target);
    // A slot of 0 is free. A target already listed is not entered twice, and with all slots taken
    // the new one is dropped.
    for (int& slot : good_attack_threats[pos]) {
        if (slot == worm_origin(target)) return;
        if (slot != 0) continue;
        slot = worm_origin(target);
        return;
    }
}

// Converts the target to its origin just as the registration does, so any stone of the string
// finds the entry.
int is_known_good_attack_threat(int pos, int target) {
    const int* const slots = good_attack_threats[pos];
    return std::find(slots, slots + GOOD_THREATS, worm_origin(target)) != slots + GOOD_THREATS;
}

}  // namespace zavgo
