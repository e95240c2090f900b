/*
 * Turns the finished analysis of a position into reasons for moves by one color. The tables worm,
 * dragon, dragon2 and cut_list are read here and not computed, so they must already describe the
 * current board. Separate passes look at strings, races, life and death, and cuts; a last one
 * looks at empty points where a move is useless or better played elsewhere. Results leave through
 * the add_* calls, and for some dragons through the safety field of their record.
 */
#include <algorithm>

#include "BadukAiEngine/analysis/Analysis.h"
#include "BadukAiEngine/board/Board.h"
#include "BadukAiEngine/choice/Choice.h"
#include "BadukAiEngine/choice/Reasons.h"
#include "BadukAiEngine/life/Life.h"
#include "BadukAiEngine/reading/Reading.h"

// What the analysis knows of strings, groups and races, as reasons for moves

namespace zavgo {

// --- strings

static void worm_reasons(int color) {
    for (int pos = 21; pos < POINT_LIMIT; pos++) {
        // Only the origin of a string is used, so a string of five stones gives its moves once and
        // not five times.
        if (!IS_STONE(board[pos]) || worm[pos].origin != pos) continue;
        const worm_data& w = worm[pos];
        const bool own = board[pos] == color;
        // All these moves are played by color: its own strings supply their defence lists, the
        // opponent's strings their attack lists. Entry i of a points array belongs to entry i of
        // the matching codes array.
        const int *points = own ? w.defense_points : w.attack_points, *codes = own ? w.defense_codes : w.attack_codes;
        const int* threat_points = own ? w.defense_threat_points : w.attack_threat_points;
        const int* threat_codes = own ? w.defense_threat_codes : w.attack_threat_codes;
        for (int i = 0; i < TACTICAL_LIST_LENGTH; i++) {
            // Code 0 means that the entry holds no working move. It does not end the loop, and the
            // threat entry with the same index is judged on its own.
            if (codes[i] && !send_two_return_one(points[i], color)) {
                (own ? add_defense_move : add_attack_move)(points[i], pos, codes[i]);
            }
            if (threat_codes[i] && !send_two_return_one(threat_points[i], color)) {
                (own ? add_defense_threat_move : add_attack_threat_move)(threat_points[i], pos, threat_codes[i]);
            }
        }
    }
}

// --- races

static bool touches_dragon(int pos, int dr) {
    return std::any_of(delta, delta + 4,
                       [&](int step) { return IS_STONE(board[pos + step]) && is_same_dragon(pos + step, dr); });
}

// Other moves for the same race: liberties of the opponent that may be filled instead of pos
static void potential_race_moves(int color, int pos, int kind, int dr, int rival) {
    if (rival == NO_MOVE) return;
    // dr may belong to either side. For a defence dr has the player's color and becomes own, with
    // rival as the opponent; for an attack it is the other way round. The opposing dragon is
    // reduced to its origin, from which findlib starts below.
    const int own = board[dr] == color ? dr : rival, other = dragon[own == dr ? rival : dr].origin;
    // Substitutes exist only if pos itself is an outside liberty: it must touch the opposing
    // dragon, must not touch the own one, and must not be self-atari. The loop below puts the same
    // tests to the other liberties.
    if (!touches_dragon(pos, other) || touches_dragon(pos, own) || is_self_atari(pos, color)) return;
    int libs[ALL_LIBERTIES];
    const int count = findlib(other, ALL_LIBERTIES, libs);
    for (int i = 0; i < count; i++) {
        if (libs[i] == pos || touches_dragon(libs[i], own) || is_self_atari(libs[i], color)) continue;
        add_potential_semeai_move(libs[i], kind, dr, rival);
    }
}

// Handles dragons that are CRITICAL and take part in at least one race. The stored race point is
// added first, then potential_race_moves looks for points that do the same work, with the stored
// target as the other side.
static void semeai_move_reasons(int color) {
    for (int i = 0; i < number_of_dragons; i++) {
        const dragon_data2& d = dragon2[i];
        if (d.semeais == 0 || dragon[d.origin].status != CRITICAL) continue;
        if (dragon[d.origin].color == color) {
            // A life-and-death defence displaces the race move when it is more certain. With
            // certainty 0 for the race and 1 for owl the race move is dropped; with 1 and 1 it
            // stays, since the comparison is strict.
            if (!d.semeai_defense_point || (d.owl_defense_point && d.semeai_defense_certain < d.owl_defense_certain)) {
                continue;
            }
            add_semeai_move(d.semeai_defense_point, d.origin);
            DEBUG_func(TRACE_SEMEAI, "Adding semeai defense move for %1m at %1m\n", d.origin, d.semeai_defense_point);
            potential_race_moves(color, d.semeai_defense_point, POTENTIAL_SEMEAI_DEFENSE, d.origin,
                                 d.semeai_defense_target);
        } else {
            // Certainty is compared only if owl has both an attack and a defence point. With an
            // owl attack but no owl defence, the race move is added whatever the certainties are.
            if (!d.semeai_attack_point ||
                (d.owl_attack_point && d.owl_defense_point && d.semeai_attack_certain < d.owl_attack_certain)) {
                continue;
            }
            add_semeai_move(d.semeai_attack_point, d.origin);
            DEBUG_func(TRACE_SEMEAI, "Adding semeai attack move for %1m at %1m\n", d.origin, d.semeai_attack_point);
            potential_race_moves(color, d.semeai_attack_point, POTENTIAL_SEMEAI_ATTACK, d.origin,
                                 d.semeai_attack_target);
        }
    }
}

// --- life and death

static void trace_owl(const char* format, int pos, int dr) { DEBUG_func(TRACE_OWL, format, pos, dr, movenum + 1); }

// Called for an own CRITICAL dragon with an owl attack point. The defence point may still be
// missing, and then no reason is added. A defence with code LOSS becomes a loss move; other codes
// are passed on unchanged.
static void defend_critical_dragon(int dr, const dragon_data2& d) {
    if (!d.owl_defense_point) return;
    if (d.owl_defense_code == LOSS) {
        add_loss_move(d.owl_defense_point, dr, d.owl_defense_kworm);
        trace_owl("owl: %1m defends %1m with loss at move %d\n", d.owl_defense_point, dr);
    } else {
        add_owl_defense_move(d.owl_defense_point, dr, d.owl_defense_code);
        trace_owl("owl: %1m defends %1m at move %d\n", d.owl_defense_point, dr);
    }
}

// Capturing a small group is worth nothing if the stones that capture it die.
static bool attacker_dies(int color, int dr, const dragon_data2& d) {
    // A dragon of effective size 8.0 or more is worth capturing whatever becomes of the attackers,
    // so no reading is done; one of 7.5 goes on to the tests below.
    if (dragon[dr].effective_size >= 8.0f) return false;
    int largest = NO_MOVE;
    // The callback does two jobs: it reports whether a neighbor is ALIVE and remembers the largest
    // one, the earlier on a tie. The largest is used only if none lives, so it does no harm if the
    // walk ends at the first living neighbor.
    const bool lives = any_neighbor_dragon(dr, color, [&](int neighbor) {
        if (largest == NO_MOVE || dragon[neighbor].size > dragon[largest].size) largest = neighbor;
        return dragon[neighbor].status == ALIVE;
    });
    // The attack point must also save the largest neighbor with a full WIN; a lesser code counts
    // as dying. Without a neighbor the answer is false.
    return !lives && largest != NO_MOVE && owl_does_defend(d.owl_attack_point, largest, nullptr) != WIN;
}

// Whether the dragon may still win its race after the attack
static bool wins_race_anyway(int color, int dr, const dragon_data2& d) {
    // The race is not read if there is none, if it has no defence move, if the attack yields just
    // GAIN, or if the attack point is already a known move in the dragon's single race.
    if (d.semeais == 0 || !d.semeai_defense_point || d.owl_attack_code == GAIN ||
        (d.semeais == 1 && semeai_move_reason_known(d.owl_attack_point, dr))) {
        return false;
    }
    const QuieterTrace quieter;
    int result = 0, certain = 0;
    owl_analyze_semeai_after_move(d.owl_attack_point, color, dr, d.semeai_defense_target, &result, nullptr, nullptr, 1,
                                  &certain, 0);
    // The race must leave the dragon more than the attack concedes. For attack code WIN the bound
    // is WIN - WIN = 0, so a positive result is enough; a weaker attack raises the bound. The
    // result must also be at least as certain as the stored race defence.
    return certain >= d.semeai_defense_certain && result > WIN - d.owl_attack_code;
}

// The first case that fits decides. If the attackers die, no reason is added and the dragon is
// marked INESSENTIAL instead, which is why d is not const; is_small, used when neutral points are
// filled, reads that same field. If the race still saves the dragon, the move counts merely as a
// strategical attack.
static void attack_critical_dragon(int color, int dr, dragon_data2& d) {
    const int pos = d.owl_attack_point;
    if (attacker_dies(color, dr, d)) {
        trace_owl("owl: %1m attacks %1m at move %d, but the attacker dies.\n", pos, dr);
        d.safety = INESSENTIAL;
    } else if (wins_race_anyway(color, dr, d)) {
        DEBUG_func(TRACE_OWL, "owl: %1m ineffective owl attack on %1m (can live in semeai with %1m)\n", pos, dr,
                   d.semeai_defense_target);
        add_strategical_attack_move(pos, dr);
    } else {
        add_owl_attack_move(pos, dr, d.owl_attack_kworm, d.owl_attack_code);
        DEBUG_func(TRACE_OWL, "owl: %1m attacks %1m (%s) at move %d\n", pos, dr, result_to_string(d.owl_attack_code),
                   movenum + 1);
    }
}

static void threaten_living_dragon(int color, int dr, const dragon_data2& d) {
    for (const int pos : {d.owl_attack_point, d.owl_2nd_attack_point}) {
        // An entry of 0 holds no point. The second point must be legal on the current board, while
        // a first point that differs from it is taken as stored.
        if (!pos || (pos == d.owl_2nd_attack_point && !is_legal(pos, color))) continue;
        add_owl_attack_threat_move(pos, dr, WIN);
        trace_owl("owl: %1m threatens %1m at move %d\n", pos, dr);
    }
}

// Adds one reason at most, and the order of the cases matters: a defence with code LOSS is taken
// by the first branch even if the opponent's attack has code GAIN.
static void strengthen_living_dragon(int dr, const dragon_data2& d) {
    if (d.owl_defense_point && d.owl_defense_code == LOSS) {
        add_loss_move(d.owl_defense_point, dr, d.owl_defense_kworm);
        trace_owl("owl: %1m defends %1m with loss at move %d\n", d.owl_defense_point, dr);
    } else if (d.owl_attack_point && d.owl_attack_code == GAIN && d.owl_defense_point && d.owl_defense_code == WIN) {
        add_owl_defense_move(d.owl_defense_point, dr, WIN);
        // The dragon is judged alive, but owl is not certain that the attack fails. A certain
        // defence removes the doubt.
        trace_owl("owl: %1m defends %1m against possible loss at move %d\n", d.owl_defense_point, dr);
    } else if (!d.owl_attack_certain && d.owl_defense_certain && d.owl_defense_point) {
        add_owl_uncertain_defense_move(d.owl_defense_point, dr);
        trace_owl("owl: %1m defends the uncertain dragon at %1m at move %d\n", d.owl_defense_point, dr);
    }
}

static void threaten_to_revive(int color, int dr, const dragon_data2& d) {
    for (const int pos : {d.owl_defense_point, d.owl_2nd_defense_point}) {
        if (!pos || (pos == d.owl_2nd_defense_point && !is_legal(pos, color))) continue;
        add_owl_defense_threat_move(pos, dr, WIN);
        trace_owl("owl: %1m threatens to defend %1m at move %d\n", pos, dr);
    }
}

// The branches are tried in order, and one at most applies to a dragon. The overall status and
// owl_status are separate verdicts: a CRITICAL dragon without an owl attack point is not finished
// with, but goes on to the tests of owl_status.
static void owl_reasons(int color) {
    for (int dr = 21; dr < POINT_LIMIT; dr++) {
        if (!starts_dragon(dr)) continue;
        dragon_data2& d = dragon_record(dr);
        const bool own = board[dr] == color;
        if (dragon[dr].status == CRITICAL && d.owl_attack_point) {
            if (own) {
                defend_critical_dragon(dr, d);
            } else {
                attack_critical_dragon(color, dr, d);
            }
        } else if (d.owl_status == ALIVE) {
            if (own) {
                strengthen_living_dragon(dr, d);
            } else if (d.owl_threat_status == CAN_THREATEN_ATTACK) {
                threaten_living_dragon(color, dr, d);
            } else if (d.owl_attack_point && d.owl_attack_code == GAIN) {
                // The dragon as a whole survives and cannot even be threatened, but the attack
                // still has code GAIN, so it is recorded with that lower code.
                add_owl_attack_move(d.owl_attack_point, dr, d.owl_attack_kworm, GAIN);
                trace_owl("owl: %1m attacks %1m with gain at move %d\n", d.owl_attack_point, dr);
            }
        } else if (d.owl_status == DEAD && d.owl_threat_status == CAN_THREATEN_DEFENSE) {
            if (own) {
                threaten_to_revive(color, dr, d);
            } else if (d.owl_attack_point) {
                // The opponent's dragon is dead but could still be used for threats; playing the
                // attack point takes them away.
                add_owl_prevent_threat_move(d.owl_attack_point, dr);
                trace_owl("owl: %1m prevents a threat against %1m at move %d\n", d.owl_attack_point, dr);
            }
        } else if (d.owl_status == DEAD && !own && !d.owl_attack_certain && d.owl_attack_point) {
            add_owl_uncertain_defense_move(d.owl_attack_point, dr);
            trace_owl("owl: %1m might defend the uncertain dragon at %1m at move %d\n", d.owl_attack_point, dr);
        }
    }
}

// --- cuts, and moves that can never matter

static void cut_reasons(int color) {
    for (int i = 0; i < num_cuts; i++) {
        const cut_entry& cut = cut_list[i];
        // Only pairs of opposing strings that are not yet one dragon are of interest. The color is
        // checked at apos alone.
        if (board[cut.apos] != OTHER_COLOR(color) || is_same_dragon(cut.apos, cut.bpos)) continue;
        // The connection is read with no cutting stone on the board. WIN means that the opponent
        // can still connect, so the cut takes something away; with a lesser result the move is not
        // recorded.
        if (string_connect(cut.apos, cut.bpos, nullptr) == WIN) add_cut_move(cut.move, cut.apos, cut.bpos);
    }
}

static void unconditional_move_reasons(int color) {
    for (int pos = 21; pos < POINT_LIMIT; pos++) {
        // Reset for each point, so that a replacement found for one point cannot be taken for that
        // of the next. If it is still NO_MOVE after a positive answer, no better point is known
        // and the move is marked as antisuji.
        int replacement = NO_MOVE;
        if (board[pos] != EMPTY || !unconditionally_meaningless_move(pos, color, &replacement)) continue;
        if (replacement != NO_MOVE) {
            trace("%1m unconditionally replaced to %1m.\n", pos, replacement);
            add_replacement_move(pos, replacement, color);
        } else {
            trace("%1m unconditional antisuji.\n", pos);
            add_antisuji_move(pos);
        }
    }
}

// The race pass has to come before owl_reasons, because wins_race_anyway asks
// semeai_move_reason_known about the attack point. In the other order that question would be put
// before the race moves of this collection are recorded.
void collect_move_reasons(int color) {
    worm_reasons(color);
    semeai_move_reasons(color);
    owl_reasons(color);
    cut_reasons(color);
    break_in_move_reasons(color);
    unconditional_move_reasons(color);
}

}  // namespace zavgo
