/*
 * Turns what is known about dragons into numbers that can be compared. Eyes are summed into a
 * genus; genus, framework and escape route give a weakness between 0 and 1, and weakness together
 * with size gives the strategic size. The refined weaknesses must therefore be current before the
 * strategic sizes are computed. Stone strengths for the influence code come from the earlier
 * pre-owl weakness instead. Results are written to the shared dragon2 table or to arrays of the
 * caller, and the last part prints worms and dragons as a trace.
 */
#include <algorithm>
#include <vector>

#include "BadukAiEngine/analysis/Analysis.h"
#include "BadukAiEngine/board/Board.h"
#include "BadukAiEngine/life/Life.h"
#include "BadukAiEngine/reading/Reading.h"

// Dragons in numbers: their own eyes, how weak they are between 0 and 1, and what a fight over them is worth

namespace zavgo {

// --- eyes

void compute_dragon_genus(int d, eyevalue* genus, int eye_to_exclude) {
    ZAV_ASSERT(IS_STONE(board[d]), "IS_STONE(board[d])", d);
    const int color = board[d];
    eye_data* eyes = color == BLACK ? black_eye : white_eye;
    const vital_eye_points* vital = color == BLACK ? black_vital_points : white_vital_points;
    set_eyevalue(genus, 0, 0, 0, 0);
    for (int pos = 21; pos < POINT_LIMIT; pos++) {
        // Each eye is handled once, at its origin.
        if (!ON_BOARD1(pos) || eyes[pos].color != color || eyes[pos].origin != pos) continue;
        // The excluded eye may be named by any of its points, since origins are compared. This
        // gives the genus the dragon has without that eye.
        if (eye_to_exclude != NO_MOVE && eyes[eye_to_exclude].origin == pos) continue;
        int owner;
        // An eye counts only if exactly one dragon owns it and that dragon is d. Eyes shared
        // between several dragons add nothing.
        if (find_eye_dragons(pos, eyes, color, &owner, 1) != 1 || !is_same_dragon(owner, d)) continue;
        const eyevalue* value = &eyes[pos].value;
        if (verbose) {
            gprintf("eye at %1m (%s) found for dragon at %1m--augmenting genus\n", pos, eyevalue_to_string(value),
                    owner);
        }
        // The value is compared with the sum of the eyes seen so far, so this must come before
        // add_eyevalues. The dragon's heye is changed only when no eye is excluded, so a what-if
        // call leaves the shared table alone.
        if (eye_to_exclude == NO_MOVE && eye_move_urgency(value) > eye_move_urgency(genus)) {
            dragon2[dragon[d].id].heye = vital[pos].defense_points[0];
        }
        add_eyevalues(genus, value, genus);
    }
}

// --- weakness

float crude_dragon_weakness(int safety, const eyevalue* genus, int has_lunch, float moyo_value, float escape_route) {
    // The values in each table fall from 1 to 0: more framework, more room to escape or more eyes
    // mean less weakness.
    static const interpolation_data by_moyo = {5, 0.0f, 15.0f, {1.0f, 0.65f, 0.3f, 0.15f, 0.05f, 0.0f}};
    static const interpolation_data by_escape = {5, 0.0f, 25.0f, {1.0f, 0.6f, 0.3f, 0.1f, 0.05f, 0.0f}};
    static const interpolation_data by_eyes = {6, 0.0f, 3.0f, {1.0f, 0.95f, 0.8f, 0.5f, 0.2f, 0.1f, 0.0f}};
    // These states settle the matter without looking at the other inputs. Any other safety goes on
    // to the estimate below.
    switch (safety) {
        case DEAD:
        case CRITICAL:
        case TACTICALLY_DEAD: return 1.0f;
        case INESSENTIAL:
        case INVINCIBLE: return 0.0f;
    }
    // The average of the fewest and the most eyes, with a lunch worth half an eye. A minimum of 1,
    // a maximum of 2 and a lunch give 0.5 * 4 = 2.
    const float eyes = 0.5f * static_cast<float>(min_eyes(genus) + max_eyes(genus) + (has_lunch != 0));
    float factors[] = {zg_interpolate(&by_moyo, moyo_value), zg_interpolate(&by_escape, escape_route),
                       zg_interpolate(&by_eyes, eyes)};
    DEBUG_func(TRACE_DRAGONS, "  moyo value %f -> %f, escape %f -> %f, eyes %f -> %f\n", moyo_value, factors[0],
               escape_route, factors[1], eyes, factors[2]);
    // After sorting, factors[0] belongs to the dragon's best asset, whichever of the three that
    // is. One good asset is enough to keep the weakness low.
    std::sort(factors, factors + 3);
    // Factors 0.2, 0.5 and 1.0 give min(0.26, 0.29) = 0.26. With 0.6, 0.65 and 1.0 it is min(0.78,
    // 0.615) = 0.615. The second term is a weighted mean of two factors, which keeps the result at
    // or below 1 when the factors are.
    const double weakness = std::min(1.3 * factors[0], 0.7 * factors[0] + 0.3 * factors[1]);
    ZAV_ASSERT(weakness >= 0.0 && weakness <= 1.0, "weakness >= 0.0 && weakness <= 1.0", NO_MOVE);
    return static_cast<float>(weakness);
}

// A dragon's framework is the smaller of the two that it has with either side to move.
static void compute_dragon_moyo_sizes(const influence_data* q) {
    float size[BOARDSIZE] = {}, value[BOARDSIZE] = {};
    for (int pos = 21; pos < POINT_LIMIT; pos++) {
        if (!ON_BOARD1(pos)) continue;
        const int owner = whose_moyo_restricted(q, pos);
        // Points under the owner's own stones are no framework. Points under enemy stones do count
        // if the owner's framework covers them.
        if (owner == EMPTY || owner == board[pos]) continue;
        const int count = (owner == BLACK ? number_close_black_worms : number_close_white_worms)[pos];
        const int* worms = (owner == BLACK ? close_black_worms : close_white_worms)[pos];
        // A point is divided evenly among the owner's close worms. With three of them each adds
        // 1/3 to its dragon, and a dragon that has two of the three gets 2/3. Territory worth more
        // than 1 at a point is cut to 1.
        const double share = 1.0 / count, worth = std::min(influence_territory(q, pos, owner), 1.0f);
        for (int i = 0; i < count; i++) {
            const int origin = dragon[worms[i]].origin;
            size[origin] = static_cast<float>(size[origin] + share);
            value[origin] = static_cast<float>(value[origin] + share * worth);
        }
    }
    for (int i = 0; i < number_of_dragons; i++) {
        dragon_data2& d = dragon2[i];
        // Keeps the smaller framework over successive calls, together with the territory value
        // that belongs to it. Sizes are compared as whole numbers, so 7.9 counts as 7.
        if (d.moyo_size <= static_cast<int>(size[d.origin])) continue;
        d.moyo_size = static_cast<int>(size[d.origin]);
        d.moyo_territorial_value = value[d.origin];
    }
}

void compute_refined_dragon_weaknesses() {
    // Larger than any framework can be, so the first of the two calls below always replaces it.
    // Without this reset, sizes from an earlier run could survive as the minimum.
    const int ENDLESS = 800;
    for (int i = 0; i < number_of_dragons; i++) dragon2[i].moyo_size = ENDLESS;
    compute_dragon_moyo_sizes(&initial_black_influence);
    compute_dragon_moyo_sizes(&initial_white_influence);
    for (int i = 0; i < number_of_dragons; i++) {
        dragon_data2& d = dragon2[i];
        DEBUG_func(TRACE_DRAGONS, "Computing weakness of dragon at %1m:\n", d.origin);
        float w = crude_dragon_weakness(d.safety, &d.genus, d.lunch != NO_MOVE, d.moyo_territorial_value,
                                        static_cast<float>(d.escape_route));
        // a dragon counts as weaker if its reading was cut short, or if it can be threatened
        auto doubted = [](float x) { return static_cast<float>(x + std::min(0.25 * (1.0 - x), 0.25 * x)); };
        // Doubt raises 0.2 to 0.25 and 0.5 to 0.625, but leaves 0 and 1 as they are. If both
        // readings were cut short it is applied twice, and 0.5 becomes about 0.72.
        if (!d.owl_attack_certain) w = doubted(w);
        if (!d.owl_defense_certain) w = doubted(w);
        // Closes 15 percent of the gap to 1, so 0.4 becomes 0.49. Unlike the doubt above, this
        // also lifts a weakness of 0.
        if (d.owl_threat_status == CAN_THREATEN_ATTACK) w = static_cast<float>(w + 0.15 * (1.0 - w));
        d.weakness = std::clamp(w, 0.0f, 1.0f);
        DEBUG_func(TRACE_DRAGONS, " result: %f.\n", d.weakness);
    }
}

// Tells whether the point's dragon number may be used as an index into dragon2.
static bool has_record(int pos) { return dragon[pos].id >= 0 && dragon[pos].id < number_of_dragons; }

int dragon_weak(int pos) {
    ZAV_ASSERT(ON_BOARD1(pos), "ON_BOARD1(pos)", pos);
    // A point without a dragon record counts as weak. The limit lies a little above 0.4, so that a
    // weakness of 0.4 stored as a float is not taken for weak through rounding.
    return !has_record(pos) || dragon2[dragon[pos].id].weakness > 0.40001;
}

// --- what is at stake: the dragon itself, and a share of the weak opponents that live when it dies

void compute_strategic_sizes() {
    // Indexed by dragon number. All shares are collected before any strategic size is set, because
    // a dragon can receive from several neighbours.
    std::vector<float> shares(number_of_dragons, 0.0f);
    for (int i = 0; i < number_of_dragons; i++) {
        const dragon_data2& d = dragon2[i];
        if (d.safety == INESSENTIAL) continue;
        auto is_opponent = [&](const dragon_data2& other) {
            return board[other.origin] == OTHER_COLOR(board[d.origin]) && other.safety != INESSENTIAL;
        };
        // An opponent takes part according to its effective size times its own weakness, so one
        // with weakness 0 gets no share.
        auto stake = [&](const dragon_data2& other) { return dragon[other.origin].effective_size * other.weakness; };
        float sum = 0.0f;
        for (int k = 0; k < d.num_neighbors; k++) {
            if (is_opponent(dragon2[d.neighbors[k]])) sum += stake(dragon2[d.neighbors[k]]);
        }
        // No weak opponent is near, so there is nobody to share with, and the division below would
        // be by zero.
        if (sum == 0.0f) continue;
        for (int k = 0; k < d.num_neighbors; k++) {
            const dragon_data2& other = dragon2[d.neighbors[k]];
            if (!is_opponent(other)) continue;
            // Suppose d has weakness 0.5 and size 10, and two opponents have stakes of 6 and 2.
            // They receive 0.5 * 10 * 0.75 = 3.75 and 0.5 * 10 * 0.25 = 1.25.
            shares[d.neighbors[k]] += d.weakness * (dragon[d.origin].effective_size * (stake(other) / sum));
        }
    }
    for (int i = 0; i < number_of_dragons; i++) {
        const float size = dragon[dragon2[i].origin].effective_size;
        // The cap keeps a small dragon from being valued mainly by its surroundings: size 4 with
        // shares of 10 gives 12, not 14.
        dragon2[i].strategic_size = std::min(shares[i] + size, 3.0f * size);
    }
}

// --- stones as sources of influence

// Losing inessential stones does not matter, so they count as safe. Those that can be captured still have no strength,
// and do not radiate.
void mark_inessential_stones(int color, signed char safe_stones[]) {
    for (int pos = 21; pos < POINT_LIMIT; pos++) {
        if (!IS_STONE(board[pos]) || !has_record(pos)) continue;
        const int safety = dragon2[dragon[pos].id].safety;
        // A critical dragon counts as lost only when its stones are not of the given colour.
        // Otherwise it is expected to be saved.
        const bool lost = safety == DEAD || safety == TACTICALLY_DEAD || (safety == CRITICAL && board[pos] != color);
        // Entries are only ever set here, not cleared, so the marks the caller made earlier
        // remain. A worm's own inessential mark is ignored when its dragon is lost.
        if (safety == INESSENTIAL || (worm[pos].inessential && !lost)) safe_stones[pos] = 1;
    }
}

void set_strength_data(int color, signed char safe_stones[], float strength[]) {
    ZAV_ASSERT(IS_STONE(color) || color == EMPTY, "((color) == 1 || (color) == 2) || color == 0", NO_MOVE);
    // Fills safe_stones first; the loop below then withdraws the mark from stones of lost dragons.
    get_lively_stones(color, safe_stones);
    for (int pos = 21; pos < POINT_LIMIT; pos++) {
        strength[pos] = 0.0f;
        if (!IS_STONE(board[pos])) continue;
        // Stones without a dragon record are judged by the lively mark alone, and get the full
        // strength of 100 if they have it. With a record, a pre-owl weakness of 0.5 gives 100 * (1
        // - 0.15) = 85.
        const dragon_data2* d = has_record(pos) ? &dragon2[dragon[pos].id] : nullptr;
        const bool lost = d && (d->safety == DEAD || (d->safety == CRITICAL && board[pos] == OTHER_COLOR(color)));
        if (lost) safe_stones[pos] = 0;
        if (safe_stones[pos])
            strength[pos] = static_cast<float>(100.0 * (1.0 - 0.3 * (d ? d->weakness_pre_owl : 0.0f)));
    }
    // Must come after the strengths are set: stones that become safe only here keep the strength 0
    // they were given above.
    mark_inessential_stones(color, safe_stones);
}

// --- trace

static void show_moves(const char* format, const int points[], const int codes[]) {
    // The lists end at the first code of 0 or at their full length, whichever comes first.
    for (int k = 0; k < TACTICAL_LIST_LENGTH && codes[k]; k++) gprintf(format, points[k], codes[k]);
}

static void show_worm(const worm_data& w) {
    gprintf("%1m : (dragon %1m) %s string of size %d (%f), genus %d: (%d,%d,%d,%d)", w.origin, dragon[w.origin].origin,
            color_to_string(w.color), w.size, w.effective_size, w.genus, w.liberties, w.liberties2, w.liberties3,
            w.liberties4);
    gprintf(w.cutstone == 1   ? "%o - is a potential cutting stone\n"
            : w.cutstone == 2 ? "%o - is a cutting stone\n"
                              : "%o\n");
    if (w.cutstone2 > 0) gprintf("- cutstone2 = %d\n", w.cutstone2);
    show_moves("- attackable at %1m, attack code = %d\n", w.attack_points, w.attack_codes);
    show_moves("- defendable at %1m, defend code = %d\n", w.defense_points, w.defense_codes);
    show_moves("- attack threat at %1m, attack threat code = %d\n", w.attack_threat_points, w.attack_threat_codes);
    show_moves("- defense threat at %1m, defense threat code = %d\n", w.defense_threat_points, w.defense_threat_codes);
    if (w.lunch != NO_MOVE) gprintf("... adjacent worm %1m is lunch\n", w.lunch);
    if (w.inessential) gprintf("- is inessential\n");
    if (w.invincible) gprintf("- is invincible\n");
    if (is_ko_point(w.origin)) gprintf("- is a ko stone\n");
}

// The value -1 is caught here and is not passed on to status_to_string.
static const char* safety_text(int safety) { return safety == -1 ? "not known" : status_to_string(safety); }

static void show_dragon(const dragon_data2& d) {
    const dragon_data& data = dragon[d.origin];
    gprintf(
        "%1m : %s dragon size %d (%f), genus %s, escape factor %d, crude status %s, status %s, moyo size %d, "
        "moyo territory value %f, safety %s, weakness pre owl %f, weakness %f",
        d.origin, data.color == BLACK ? "B" : "W", data.size, data.effective_size, eyevalue_to_string(&d.genus),
        d.escape_route, status_to_string(data.crude_status), status_to_string(data.status), d.moyo_size,
        d.moyo_territorial_value, safety_text(d.safety), d.weakness_pre_owl, d.weakness);
    gprintf(", owl status %s\n", status_to_string(d.owl_status));
    if (d.owl_status == CRITICAL) {
        gprintf("... owl attackable at %1m, code %d\n", d.owl_attack_point, d.owl_attack_code);
        gprintf("... owl defendable at %1m, code %d\n", d.owl_defense_point, d.owl_defense_code);
    }
    // Semeai moves are shown only while the dragon's final status is critical and it has semeais.
    // A side without a move is left out.
    if (data.status == CRITICAL && d.semeais) {
        if (d.semeai_defense_point != NO_MOVE) {
            gprintf("... semeai defense move at %1m, result code %s\n", d.semeai_defense_point,
                    result_to_string(d.semeai_defense_code));
        }
        if (d.semeai_attack_point != NO_MOVE) {
            gprintf("... semeai attack move at %1m, result code %s\n", d.semeai_attack_point,
                    result_to_string(d.semeai_attack_code));
        }
    }
    gprintf("... neighbors");
    for (int k = 0; k < d.num_neighbors; k++) gprintf("%o %1m", dragon2[d.neighbors[k]].origin);
    gprintf("%o\n");
    if (d.lunch != NO_MOVE) gprintf("... adjacent worm %1m is lunch\n", d.lunch);
}

void show_dragons() {
    for (int pos = 21; pos < POINT_LIMIT; pos++) {
        if (starts_worm(pos)) show_worm(worm[pos]);
    }
    gprintf("%o\n");
    for (int pos = 21; pos < POINT_LIMIT; pos++) {
        // Each dragon is printed once, at its origin. The worms above are listed first, so a
        // dragon's strings can be looked up by the dragon origin printed with them.
        if (IS_STONE(board[pos]) && dragon[pos].origin == pos) show_dragon(dragon2[dragon[pos].id]);
    }
}

}  // namespace zavgo
