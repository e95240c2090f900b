/*
 * Turns the recorded reasons for one move into a territorial value in points. A TerritorialValue
 * object walks through the reasons; each one adjusts the value directly, marks strings in the
 * shared m_safe and m_strength arrays, or records follow-up and secondary values. The influence
 * after the move is then worked out from those arrays and compared with the influence before, so
 * the reasons have to be counted first. Many judgements need trial moves on the reading stack, and
 * each method takes back the ones it played before it returns. The result is held between the
 * move's minimum and maximum and written into its move record.
 */
#include <algorithm>

#include "BadukAiEngine/analysis/Analysis.h"
#include "BadukAiEngine/board/Board.h"
#include "BadukAiEngine/choice/Choice.h"
#include "BadukAiEngine/choice/Reasons.h"
#include "BadukAiEngine/life/Life.h"
#include "BadukAiEngine/reading/Reading.h"

// What a move is worth in points: the influence of the position after it, with the stones that it captures gone and
// those that it saves made safe, against the influence before. Threats become follow-up values on the way.

namespace zavgo {

// The share of a move's gain that is deducted if it has to win a ko first
const float LOST_BY_GOOD_KO = 0.3f, LOST_BY_BAD_KO = 0.5f;
const float LITTLE_CHANGE = 0.2f;  // the share that counts for a string that is dead already, or stays critical

class TerritorialValue {
public:
    TerritorialValue(int pos, int color, float our_score)
        : m_pos(pos), m_color(color), m_other(OTHER_COLOR(color)), m_our_score(our_score), m_move(zavgo::move[pos]) {
        // The arrays start from the situation before the move. They are prepared for the opponent,
        // the same side that InfluenceGain later hands to compute_influence.
        set_strength_data(m_other, m_safe, m_strength);
    }

    // The order matters: reasons fill the arrays and sums, SettleSafeStones overrides some of the
    // marks, and only then is influence computed from them. territorial_value is overwritten,
    // while secondary_value is added to.
    void Compute(bool use_cache) {
        for (const move_reason& r : reasons_of(m_pos)) {
            if (!(r.status & TERRITORY_REDUNDANT)) Count(r);
        }
        SettleSafeStones();
        // Without a reason that changes influence, the value consists of the adjustment alone.
        float value = m_adjustment + (m_changes_influence ? InfluenceGain(use_cache) : 0.0f);
        // A minimum of zero or less has no effect, so a negative value can stand. The maximum is
        // applied last and wins a conflict: value 3 with minimum 5 and maximum 4 becomes 5, then
        // 4.
        if (value < m_move.min_territory && m_move.min_territory > 0.0f) {
            value = m_move.min_territory;
            trace("  %1m:   %f - revised to meet minimum territory value\n", m_pos, value);
        }
        if (value > m_move.max_territory) {
            value = m_move.max_territory;
            trace("  %1m:   %f - revised to meet maximum territory value\n", m_pos, value);
        }
        m_move.territorial_value = value;
        m_move.secondary_value += m_secondary;
    }

private:
    const int m_pos, m_color, m_other;
    const float m_our_score;
    move_data& m_move;
    // Indexed by board point. The marks written here are 0 for strings taken or a move that is not
    // safe, 1 for inessential stones, and 2 for strings saved or a safe move.
    signed char m_safe[BOARDSIZE];
    float m_strength[BOARDSIZE];
    // m_adjustment goes into the territorial value on top of the influence gain; m_secondary is
    // kept apart and goes to the move's secondary value.
    float m_adjustment = 0.0f, m_secondary = 0.0f;
    // Set by reasons whose worth shows in the influence; it decides whether InfluenceGain runs at
    // all.
    bool m_changes_influence = false;

    void Count(const move_reason& r);
    void CountAttack(int type, int str);
    void CountDefense(int type, int str);
    void CountDragon(int type, int dr, int lost_or_caught);
    void CountAttackThreat(int str);
    float ThreatValue(int str);
    bool IsRefuted(int str, float* down);
    bool NeighborInAtariRefutes(int str);
    void CountDefenseThreat(int str);
    void CountOwlAttackThreat(int dr);
    void CountPrevention(int dr);

    void SettleSafeStones();
    float InfluenceGain(bool use_cache);

    void AddSecondary(float value, const char* format, int target) {
        m_secondary += value;
        trace(format, m_pos, value, target);
    }
    // Takes the amount as a positive number; the minus sign in the trace comes from the format
    // string.
    void Deduct(float value, const char* format, int target) {
        m_adjustment -= value;
        trace(format, m_pos, value, target);
    }
    // Amounts of zero or less are dropped, so nothing is recorded for a threat without gain.
    void Threaten(float value, const char* format, int target) {
        if (value <= 0.0f) return;
        add_followup_value(m_pos, value);
        trace(format, m_pos, value, target);
    }
};

void TerritorialValue::Count(const move_reason& r) {
    // The meaning of what depends on the type: a string, a dragon, an index into either_data, or
    // for the combination attacks a number that goes into the points.
    const int what = r.what;
    switch (r.type) {
        case ATTACK_MOVE:
        case ATTACK_MOVE_GOOD_KO:
        case ATTACK_MOVE_BAD_KO: CountAttack(r.type, what); break;
        case DEFENSE_MOVE:
        case DEFENSE_MOVE_GOOD_KO:
        case DEFENSE_MOVE_BAD_KO: CountDefense(r.type, what); break;
        case SEMEAI_MOVE:
        case OWL_ATTACK_MOVE:
        case OWL_ATTACK_MOVE_GOOD_KO:
        case OWL_ATTACK_MOVE_BAD_KO:
        case OWL_DEFENSE_MOVE:
        case OWL_DEFENSE_MOVE_GOOD_KO:
        case OWL_DEFENSE_MOVE_BAD_KO: CountDragon(r.type, what, NO_MOVE); break;
        case OWL_ATTACK_MOVE_GAIN:
        // Here what is an index: the first target is the dragon attacked or defended, the second
        // is passed on as the part that is lost or caught.
        case OWL_DEFENSE_MOVE_LOSS: CountDragon(r.type, either_data[what].target1, either_data[what].target2); break;
        case ATTACK_THREAT_MOVE: CountAttackThreat(what); break;
        case DEFENSE_THREAT_MOVE: CountDefenseThreat(what); break;
        // A connection counts only if the stone played is safe; a cut or an expansion below counts
        // regardless.
        case CONNECTION_MOVE: m_changes_influence |= m_move.safety != 0; break;
        case CUT_MOVE:
        case EXPAND_TERRITORY_MOVE:
        case EXPAND_MOYO_MOVE:
        case INVASION_MOVE: m_changes_influence = true; break;
        case STRATEGICAL_ATTACK_MOVE:
        // Strategical reasons affect territory only while scoring.
        case STRATEGICAL_DEFENSE_MOVE: m_changes_influence |= doing_scoring != 0; break;
        case SEMEAI_THREAT:
            Threaten(2 * dragon[what].effective_size, "  %1m: %f (followup) - threatens to win semeai for %1m\n", what);
            break;
        case OWL_ATTACK_THREAT_MOVE: CountOwlAttackThreat(what); break;
        case OWL_DEFENSE_THREAT_MOVE:
            Threaten(2 * dragon[what].effective_size, "  %1m: %f (followup) - threatens to owl defend %1m\n", what);
            break;
        case OWL_PREVENT_THREAT_MOVE: CountPrevention(what); break;
        case MY_ATARI_ATARI_MOVE:
            // With what at 4, the attack adds 5 points and the defense below adds 4. Only the
            // defense also asks for the influence to be computed.
            m_adjustment += static_cast<float>(what + 1);
            trace("  %1m: %f - combination attack kills one of several worms\n", m_pos, what + 1.0);
            break;
        case YOUR_ATARI_ATARI_MOVE:
            m_adjustment += static_cast<float>(what);
            m_changes_influence = true;
            trace("  %1m: %f - defends against combination attack on several worms\n", m_pos, what + 0.0);
            break;
        default: break;
    }
}

// --- strings and groups that change hands

void TerritorialValue::CountAttack(int type, int str) {
    ZAV_ASSERT(board[str] != m_color, "board[aa] != color", m_pos);
    // For a string of size 3, a defenseless one gives 3 secondary points and one in a dead dragon
    // 0.2 * 2 * 3 = 1.2. In neither case is the string marked as changed, since it was already
    // lost.
    const float size = worm[str].effective_size;
    if (worm[str].defense_codes[0] == 0) {
        AddSecondary(size, "  %1m:   %f (secondary) - attack on %1m (defenseless)\n", str);
    } else if (dragon[str].status == DEAD) {
        AddSecondary(LITTLE_CHANGE * 2 * size, "  %1m:   %f (secondary) - attack on %1m (dead)\n", str);
    } else {
        // The string is marked as taken, so its worth comes out of the influence comparison. Only
        // the ko risk is deducted here: for size 3, 3 points with a bad ko and 1.8 with a good
        // one.
        mark_changed_string(str, m_safe, m_strength, 0);
        trace("  %1m: attack on worm %1m\n", m_pos, str);
        if (type == ATTACK_MOVE_BAD_KO) {
            Deduct(LOST_BY_BAD_KO * 2 * size, "  %1m: -%f - attack on worm %1m only with bad ko\n", str);
        } else if (type == ATTACK_MOVE_GOOD_KO) {
            Deduct(LOST_BY_GOOD_KO * 2 * size, "  %1m: -%f - attack on worm %1m only with good ko\n", str);
        }
    }
    // Influence is computed in all three cases, even where the string itself brought only
    // secondary points.
    m_changes_influence = true;
}

// Marks a string as saved unless the defense brings little. Both early returns leave the influence
// flag as it was, so such a reason alone does not cause an influence computation.
void TerritorialValue::CountDefense(int type, int str) {
    ZAV_ASSERT(board[str] == m_color, "board[aa] == color", m_pos);
    // Twice the size, as each stone counts together with the point it stands on. For size 4 the
    // value is 8, of which a bad ko costs 4 and a good ko 2.4.
    const float value = 2 * worm[str].effective_size;
    const bool is_critical = dragon_record(str).owl_status == CRITICAL;
    // True if the move saves the string from direct capture, but is not known to save its dragon
    // by owl reading.
    const bool only_tactical =
        defense_move_reason_known(m_pos, str) && !owl_defense_move_reason_known(m_pos, dragon[str].origin);
    if (dragon[str].status == DEAD) {
        AddSecondary(LITTLE_CHANGE * value, "  %1m:   %f (secondary) - defense of %1m (dead)\n", str);
        return;
    }
    // Saving one string does not help much if the dragon around it stays critical. A known semeai
    // reason lets the defense count after all.
    if (is_critical && only_tactical && !semeai_move_reason_known(m_pos, dragon[str].origin)) {
        AddSecondary(LITTLE_CHANGE * value, "  %1m:   %f (secondary) - ineffective defense of %1m (critical)\n", str);
        return;
    }
    mark_changed_string(str, m_safe, m_strength, 2);
    trace("  %1m: defense of worm %1m\n", m_pos, str);
    if (type == DEFENSE_MOVE_BAD_KO) {
        Deduct(LOST_BY_BAD_KO * value, "  %1m: -%f - defense of worm %1m with bad ko\n", str);
    } else if (type == DEFENSE_MOVE_GOOD_KO) {
        Deduct(LOST_BY_GOOD_KO * value, "  %1m: -%f - defense of worm %1m with good ko\n", str);
    }
    // This point is reached only with a semeai reason, since the case without one has returned
    // above. The defense counts in full but loses 0.45 of its value, 3.6 points for size 4.
    if (is_critical && only_tactical) {
        Deduct(0.45f * value, "  %1m: -%f - suspected ineffective defense of worm %1m\n", str);
    }
    m_changes_influence = true;
}

// Handles owl and semeai reasons for a whole dragon. lost_or_caught is NO_MOVE unless the reason
// carries a second target.
void TerritorialValue::CountDragon(int type, int dr, int lost_or_caught) {
    // Applies to a dragon of one stone in a ko, if the move is played on its liberty.
    if (dragon[dr].size == 1 && is_ko_point(dr) && liberty_of_string(m_pos, dr)) {
        m_adjustment -= 0.5f;
        trace("  %1m: -0.5 - penalty for ko stone %1m (workaround)\n", m_pos, dr);
    }
    float size = 0.0f;
    // size is handed over by address, and the ko deductions below use what comes back. With a size
    // of 10, a good ko costs 6 points and a bad ko 10.
    mark_changed_dragon(m_pos, m_color, dr, lost_or_caught, type, m_safe, m_strength, &size);
    trace("  %1m: owl attack/defend for %1m\n", m_pos, dr);
    if (type == OWL_ATTACK_MOVE_GOOD_KO || type == OWL_DEFENSE_MOVE_GOOD_KO) {
        Deduct(LOST_BY_GOOD_KO * 2 * size, "  %1m: -%f - owl attack/defense of %1m only with good ko\n", dr);
    } else if (type == OWL_ATTACK_MOVE_BAD_KO || type == OWL_DEFENSE_MOVE_BAD_KO) {
        Deduct(LOST_BY_BAD_KO * 2 * size, "  %1m: -%f - owl attack/defense of %1m only with bad ko\n", dr);
    }
    m_changes_influence = true;

    const worm_data& w = worm[dr];
    // The dragon is a single string that can be captured directly but also defended, and this move
    // is not known to capture it. Another move may then do the job more surely, so size 5 costs
    // 0.5 points, or 2.5 on a large scale.
    if (is_owl_attack(type) && dragon[dr].size == w.size && w.attack_codes[0] == WIN && w.defense_codes[0] &&
        attack_move_reason_known(m_pos, dr) != WIN) {
        Deduct(0.1f * w.effective_size + (large_scale ? 2.0f : 0.0f),
               "  %1m: -%f - suspected ineffective owl attack of worm %1m\n", dr);
    }
}

// --- threats

// Whether the opponent can answer the threat by capturing a string in atari beside the threatened string. That has to
// save the threatened string, and leave the threatening stone to be captured.
bool TerritorialValue::NeighborInAtariRefutes(int str) {
    int adj[STRING_LIST_ROOM];
    // Collects the neighboring strings with exactly one liberty; the opponent captures by playing
    // there. Captures that can't be played are skipped.
    const int count = chainlinks2(str, adj, 1);
    for (int i = 0; i < count; i++) {
        if (!trymove(only_liberty(adj[i]), m_other, "value_move_reasons", str)) continue;
        // Both questions are asked while the capture is on the board, before popgo. If the capture
        // already removed the threatening stone, its point is empty and must not be read as a
        // string.
        const bool refutes = attack(str, nullptr) == 0 && (board[m_pos] == EMPTY || attack(m_pos, nullptr) != 0);
        popgo();
        if (refutes) return true;
    }
    return false;
}

// Factor for the effective size of a string, by how well it can still be defended. A string of
// size 3 that is saved outright gives 6, one without a defense gives 0.
static float share_kept(int defense_code) {
    switch (defense_code) {
        case WIN: return 2.0f;
        case KO_A: return 1.0f;
        case KO_B: return 1.4f;
        default: return 0.0f;
    }
}

// With the move on the board: whether the opponent can answer so that nothing is left of the threat. If not, down
// receives what the opponent gains by answering.
bool TerritorialValue::IsRefuted(int str, float* down) {
    int defense = NO_MOVE, capture = NO_MOVE;
    // A threatened string that can't be saved outright leaves the threat standing, so the method
    // goes straight to false.
    if (find_defense(str, &defense) == WIN && defense != NO_MOVE) {
        if (attack(m_pos, &capture) == WIN) {
            // Counted before the capture is tried, because the capture takes these stones off the
            // board. Two stones give 4 points.
            const float stones = 2.0f * static_cast<float>(countstones(m_pos));
            if (trymove(capture, m_other, "value_move_reasons", str)) {
                const bool refuted = attack(str, nullptr) == 0;
                popgo();
                if (refuted) return true;
            }
            *down = stones;
        } else if (trymove(defense, m_other, "value_move_reasons", str)) {
            const bool refuted = board[m_pos] == EMPTY || attack(m_pos, nullptr) != 0;
            // The same move may attack other strings. Whatever the opponent's answer also saves
            // there lowers the worth of the threat; the largest such share counts, not the sum.
            // After a refutation this is skipped, as down is then not used.
            for (const move_reason& r : reasons_of(m_pos)) {
                if (refuted || r.type != ATTACK_MOVE || board[r.what] != m_other) continue;
                *down = std::max(*down, share_kept(find_defense(r.what, nullptr)) * worm[r.what].effective_size);
            }
            popgo();
            if (refuted) return true;
        }
        // Reached when neither the capture nor the defense refuted the threat: the last resort is
        // capturing a neighbor in atari.
        return NeighborInAtariRefutes(str);
    }
    return false;
}

// With the move on the board: what its follow-up would gain, negative if it is no threat
float TerritorialValue::ThreatValue(int str) {
    // up collects what capturing the string would gain besides the string itself, down what the
    // opponent gains by answering. With target size 4, a dead neighbor dragon of 3 and a
    // capturable neighbor of 2, the result is 8 + 6 - 4 = 10.
    float up = 0.0f, down = 0.0f;
    const bool captured = board[str] == EMPTY;
    // Known good threats and strings that the move has already captured are not tested for an
    // answer.
    if (!is_known_good_attack_threat(m_pos, str) && !captured) {
        const bool is_safe =
            m_move.safety || adjacent_to_nondead_stone(m_pos, m_color) || owl_defense_move_reason_known(m_pos, -1);
        // The answer is looked for only if the move has some standing of its own. The -1 makes the
        // caller drop the threat.
        if (is_safe && IsRefuted(str, &down)) return -1.0f;
    }
    if (!captured) {
        int adj[STRING_LIST_ROOM];
        const int count = chainlinks(str, adj);
        for (int i = 0; i < count; i++) {
            // The string just played is left out; its possible loss is dealt with in IsRefuted.
            if (same_string(adj[i], m_pos)) continue;
            // Capturing the target would bring a dead neighbor back to life. Both up and down keep
            // the largest single case, and down may already hold an amount from IsRefuted.
            if (dragon[adj[i]].status == DEAD) up = std::max(up, 2 * dragon[adj[i]].effective_size);
            if (attack(adj[i], nullptr)) down = std::max(down, 2 * worm[adj[i]].effective_size);
        }
    }
    return 2 * worm[str].effective_size + up - down;
}

void TerritorialValue::CountAttackThreat(int str) {
    ZAV_ASSERT(board[str] == m_other, "board[aa] == other", m_pos);
    if (dragon[str].status == DEAD) {
        DEBUG_func(TRACE_REASONS, "    %1m: 0.0 - threatens to capture %1m (dead)\n", m_pos, str);
        return;
    }
    // ThreatValue expects the move on the board. It is taken back before the safety checks below,
    // which look at the position without it.
    if (!trymove(m_pos, m_color, "value_move_reasons", str)) return;
    const float value = ThreatValue(str);
    popgo();
    // A move that is not safe still counts if the string is substantial by owl reading.
    if (value > 0.0f && (m_move.safety || owl_substantial(str))) {
        Threaten(value, "  %1m:   %f (followup) - threatens to capture %1m\n", str);
    }
}

void TerritorialValue::CountDefenseThreat(int str) {
    ZAV_ASSERT(board[str] == m_color, "board[aa] == color", m_pos);
    // The safety test comes first, so an unsafe move plays no trial move that would have to be
    // taken back.
    if (!m_move.safety || !trymove(m_pos, m_color, "value_move_reasons", str)) return;
    int answer = NO_MOVE;
    bool refuted = false;
    // The opponent captures the string at once. The threat is worthless if the threatening stone
    // is then gone or capturable; if the capture can't be played, the threat stands.
    if (attack(str, &answer) == WIN && answer != NO_MOVE && trymove(answer, m_other, "value_move_reasons", str)) {
        refuted = board[m_pos] == EMPTY || attack(m_pos, nullptr) != 0;
        popgo();
    }
    // Takes back the move itself; the popgo inside the block above took back the opponent's
    // answer.
    popgo();
    if (!refuted) { Threaten(2 * worm[str].effective_size, "  %1m:   %f (followup) - threatens to defend %1m\n", str); }
}

void TerritorialValue::CountOwlAttackThreat(int dr) {
    if (dragon[dr].status == DEAD) {
        DEBUG_func(TRACE_REASONS, "    %1m: 0.0 - threatens to owl attack %1m (dead)\n", m_pos, dr);
        return;
    }
    // No follow-up is given if the move would leave a neighbor of the dragon in danger.
    if (leaves_neighbor_in_danger(m_pos, m_color, dr)) return;
    Threaten(2 * dragon[dr].effective_size, "  %1m: %f (followup) - threatens to owl attack %1m\n", dr);
}

// Values a move against a threat around a dead dragon. Such a move gains nothing by itself, so it
// becomes a reverse follow-up, except in the two cases that add points directly.
void TerritorialValue::CountPrevention(int dr) {
    const float size = dragon[dr].effective_size;
    if (dragon[dr].status != DEAD) {
        DEBUG_func(TRACE_REASONS, "    %1m: 0.0 - prevent defense threat (dragon is not dead)\n", m_pos);
        return;
    }
    // If the opponent has just played in the dragon, answering is worth 1.5 times its size, scaled
    // by attack_dragon_weight.
    const int last = get_last_opponent_move(m_color);
    if (!doing_scoring && last != NO_MOVE && is_same_dragon(last, dr)) {
        m_adjustment += 1.5f * size * attack_dragon_weight;
        trace("  %1m: %f - attack last move played, although it seems dead\n", m_pos, 1.5f * size);
    } else if (!doing_scoring && m_our_score > 0.0f) {
        // The lead limits what is spent on safety. With a lead of 30 on a 19 by 19 board the limit
        // is 15 - 9.5 - 1 = 4.5, so a dragon of size 10 gives 4.5 instead of 9. With a lead of 15
        // the limit is negative and the value becomes 0.
        const float limit = 0.5f * m_our_score - 0.5f * static_cast<float>(board_size) - 1.0f;
        const float value = std::max(std::min(0.9f * size, limit), 0.0f);
        m_adjustment += value * attack_dragon_weight;
        trace("  %1m: %f - attack %1m, although it seems dead, as we are ahead\n", m_pos, value, dr);
    } else {
        add_reverse_followup_value(m_pos, 2 * size);
        trace(board[dr] == m_color ? "  %1m: %f (reverse followup) - prevent threat to attack %1m\n"
                                   : "  %1m: %f (reverse followup) - prevent threat to defend %1m\n",
              m_pos, 2 * size, dr);
    }
}

// --- influence

void TerritorialValue::SettleSafeStones() {
    for (int pos = 21; pos < POINT_LIMIT; pos++) {
        if (!IS_STONE(board[pos])) continue;
        const int safety = dragon_record(pos).safety;
        // Inessential stones get the mark unless they are dead. Critical ones get it only if they
        // belong to the opponent.
        const bool small = worm[pos].inessential && safety != DEAD && safety != TACTICALLY_DEAD &&
                           (safety != CRITICAL || board[pos] == m_other);
        if (safety == INESSENTIAL || small) m_safe[pos] = 1;
    }
    // Decided after all reasons, so it overrides any earlier mark on the point of the move. An
    // unsafe stone gets strength 0 and thus adds no influence of its own.
    const bool is_safe = m_move.safety && (is_known_safe_move(m_pos) || safe_move(m_pos, m_color));
    m_safe[m_pos] = is_safe ? 2 : 0;
    m_strength[m_pos] = is_safe ? 100.0f : 0.0f;
    if (!is_safe) trace("  %1m: not a safe move\n", m_pos);
}

float TerritorialValue::InfluenceGain(bool use_cache) {
    // A move that can't be tried gains nothing. After this, both the cached and the computed path
    // must reach the popgo below.
    if (!tryko(m_pos, m_color, "value_move_reasons")) return 0.0f;
    const influence_data* base = m_other == WHITE ? &initial_white_influence : &initial_black_influence;
    // The gain depends on which strings the reasons marked, so a hash of m_safe is part of the
    // lookup.
    const Hash_data key = goal_to_hashvalue(m_safe);
    float gain = 0.0f;
    // On a hit, the lookup supplies the gain and also the follow-up value, which is passed by
    // address.
    const bool is_known = use_cache && retrieve_delta_territory_cache(m_pos, m_color, &gain,
                                                                      &m_move.territorial_followup_value, base, key);
    if (!is_known) {
        compute_influence(m_other, m_safe, m_strength, &move_influence, m_pos, "after move");
        // Raised only for break_territories and lowered directly after; the two calls must stay
        // paired.
        increase_depth_values();
        break_territories(m_other, &move_influence, 0, m_pos);
        decrease_depth_values();
        gain = influence_delta_territory(base, &move_influence, m_color, m_pos);
        // Builds on move_influence, so it has to come after the territories have been broken. The
        // follow-up value is the further gain from that state, not from the position before the
        // move.
        compute_followup_influence(&move_influence, &followup_influence, m_pos, "followup");
        m_move.territorial_followup_value =
            influence_delta_territory(&move_influence, &followup_influence, m_color, m_pos);
        // Stored even if use_cache is off, so a later call may use the fresh result.
        store_delta_territory_cache(m_pos, m_color, gain, m_move.territorial_followup_value, base, key);
    }
    popgo();
    if (gain != 0.0f) {
        trace(is_known ? "%1m: %f - change in territory (cached)\n" : "%1m: %f - change in territory\n", m_pos, gain);
    }
    return gain;
}

// A nonzero no_cache forces the influence to be computed anew.
void value_move_reasons(int pos, int color, float our_score, int no_cache) {
    TerritorialValue(pos, color, our_score).Compute(!no_cache);
}

}  // namespace zavgo
