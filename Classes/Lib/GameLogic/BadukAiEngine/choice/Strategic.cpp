/*
 * Adds up the strategic value of one move from its reasons. Effects on a group are first gathered
 * per group, where the largest one wins, while cutting stones and pairs of targets go straight
 * into the sum. A second pass then adds the group effects, less what tactical, owl or semeai
 * reasons already cover. Last comes a deduction if the move is nothing but an invasion. The code
 * reads the finished analysis of strings, groups and influence, as well as the safety and
 * territorial value of the move.
 */
#include <algorithm>

#include "BadukAiEngine/analysis/Analysis.h"
#include "BadukAiEngine/board/Board.h"
#include "BadukAiEngine/choice/Choice.h"
#include "BadukAiEngine/choice/Reasons.h"
#include "BadukAiEngine/life/Life.h"
#include "BadukAiEngine/reading/Reading.h"

// What a move is worth beyond its points: groups that become stronger or weaker, less the price of an invasion

namespace zavgo {

// Large groups are worth less per stone than small ones.
static float damped(float size) { return soft_cap(size, 15.0f); }

static bool is_strong(int safety) { return safety == STRONGLY_ALIVE || safety == INVINCIBLE; }
static bool lives(int safety) { return safety == ALIVE || is_strong(safety); }

static bool is_lone_string(int dr) { return dragon[dr].size == worm[dr].size; }

static bool tactical_reason_known(int pos, int str) {
    return attack_move_reason_known(pos, str) || defense_move_reason_known(pos, str);
}

// What group a gains by being joined to b, or loses by being cut off from it
static float cut_connect_strategic_value(int a, int b, int pos, float margin) {
    // The result is for a alone; callers ask a second time with the groups exchanged to get b's
    // share.
    const dragon_data2 &da = dragon_record(a), &db = dragon_record(b);
    const float escape = static_cast<float>(da.escape_route);
    const float alone =
        crude_dragon_weakness(da.safety, &da.genus, da.lunch != NO_MOVE, da.moyo_territorial_value, escape);
    // While scoring, joining a living group to another living or an inessential one brings
    // nothing.
    if (doing_scoring && lives(da.safety) && (lives(db.safety) || db.safety == INESSENTIAL)) return 0.0f;
    // Nothing is gained either if the partner is inessential, if a has no weakness to lose, or if
    // a is dead.
    if (db.safety == INESSENTIAL || alone == 0.0f || dragon[a].status == DEAD) return 0.0f;

    eyevalue genus;
    add_eyevalues(&da.genus, &db.genus, &genus);
    const float moyo =
        std::max(move[pos].territorial_value, 0.0f) + da.moyo_territorial_value + db.moyo_territorial_value;
    // Weakness of the joined group: b's safety with the eyes, lunches and moyo of both, but with
    // the escape route of a only.
    const float joined =
        crude_dragon_weakness(db.safety, &genus, da.lunch != NO_MOVE || db.lunch != NO_MOVE, moyo, escape);
    margin = std::min(margin, 20.0f);
    const float size = da.strategic_size, total = size + db.strategic_size;
    // A critical group is worth twice its size plus an extra that shrinks as the joined group gets
    // weaker. With size 10 and joined weakness 0.5 the extra is (0.4 - 0.15) * 10 = 2.5, giving
    // 22.5; a margin of 20 doubles the extra and gives 25.
    if (dragon[a].status == CRITICAL) {
        const float extra = std::max((0.4f - 0.3f * joined) * size, 0.0f);
        return std::max(2 * size + extra * (margin > 0.0f ? 1.0f + 0.05f * margin : 1.0f), 0.0f);
    }
    // Guards the division by total below.
    if (total <= 0.0f) return 0.0f;
    // The weakness of a alone, less a's share of the weakness that remains after joining. The
    // share goes by size: with 10 of 40 stones, a bears a quarter of it. If joining does not help,
    // the value is cut off at zero.
    const float relief = (2 * alone * damped(size) - 2 * joined * damped(total) * size / total) * 1.05f;
    return std::max(relief * (margin > 0.0f ? 1.0f + 0.02f * margin : 1.0f), 0.0f);
}

// What capturing a string is worth, with what its capture saves and what the opponent takes in exchange
static float worm_attack_value(int pos, int str) {
    // Only the largest gain and the largest loss count, not their sums, and both are already
    // doubled.
    float up = 0.0f, down = 0.0f;
    bool has_living_neighbor = false;
    int adj[STRING_LIST_ROOM];
    const int count = chainlinks(str, adj);
    for (int i = 0; i < count; i++) {
        const int neighbor = adj[i];
        if (dragon[neighbor].status == DEAD) {
            up = std::max(up, 2 * dragon[neighbor].effective_size);
        } else {
            // A dead neighbour is saved only if some neighbour of the string is not dead, so the
            // gain is ignored when all of them are.
            has_living_neighbor = true;
        }
        if (worm[neighbor].attack_codes[0] && !does_defend(pos, neighbor)) {
            down = std::max(down, 2 * worm[neighbor].effective_size);
        }
    }
    // With a string of effective size 5, a dead neighbour of 3 and a living one of 2 that stays
    // capturable, this is 10 + 6 - 4 = 12.
    return std::max(2 * worm[str].effective_size + (has_living_neighbor ? up : 0.0f) - down, 0.0f);
}

// Works out one move. Sum must run once per object, since it adds to the members and does not
// reset them.
class StrategicValue {
public:
    StrategicValue(int pos, int color, float our_score, bool thrashes)
        : m_pos(pos), m_color(color), m_our_score(our_score), m_thrashes(thrashes) {}

    float Sum() {
        for (const move_reason& r : reasons_of(m_pos)) {
            if (!(r.status & STRATEGICALLY_REDUNDANT)) Count(r);
        }
        // Group effects wait until all reasons are read, because a later reason may raise an
        // earlier one.
        for (int dr = 21; dr < POINT_LIMIT; dr++) {
            if (m_effect[dr] != 0.0f) AddEffect(dr);
        }
        const float penalty = InvasionPenalty();
        if (penalty > 0.0f) {
            m_sum -= penalty;
            trace("  %1m: %f - strategic penalty, considered as invasion.\n", m_pos, -penalty);
        }
        return m_sum;
    }

private:
    const int m_pos, m_color;
    const float m_our_score;
    const bool m_thrashes;
    float m_sum = 0.0f;
    float m_effect[BOARDSIZE] = {};  // on each group, at its origin

    // Several reasons about one group do not add up: effects of 12 and 8 leave 12. Any stone of
    // the group may be given, as the effect is stored at the origin.
    void Raise(int dr, float value, const char* format) {
        const int origin = dragon[dr].origin;
        m_effect[origin] = std::max(m_effect[origin], value);
        DEBUG_func(TRACE_REASONS, format, m_pos, value, dr);
    }

    void Count(const move_reason& r);
    void CountTactics(int type, int str);
    float EaterValue(int eater) const;
    void CountStrategy(int type, int dr);
    void CountUncertain(int dr);
    void CountPair(int type, const reason_pair& pair);
    void CountThrashingConnection(int d1, int d2);
    void CountJoint(int type, int w1, int w2);
    void AddEffect(int dr);
    float InvasionPenalty() const;
    bool IsInvasion() const;
    bool IsLightRescue(int dr) const;
};

// The meaning of r.what depends on the type: a point on the board for tactics, strategy and owl
// moves, but an index into the tables of pairs or connections for the rest.
void StrategicValue::Count(const move_reason& r) {
    if (is_attack(r.type) || is_defense(r.type)) CountTactics(r.type, r.what);
    if (r.type == STRATEGICAL_ATTACK_MOVE || r.type == STRATEGICAL_DEFENSE_MOVE) CountStrategy(r.type, r.what);
    if (r.type == OWL_UNCERTAIN_DEFENSE_MOVE) CountUncertain(r.what);
    if (r.type == EITHER_MOVE) CountPair(r.type, either_data[r.what]);
    if (r.type == ALL_MOVE) CountPair(r.type, all_data[r.what]);
    if (r.type == CONNECTION_MOVE || r.type == CUT_MOVE) CountJoint(r.type, conn_worm1[r.what], conn_worm2[r.what]);
}

// --- strings: cutting stones, and the groups that live by capturing them

// What the string means to a group that can capture it
float StrategicValue::EaterValue(int eater) const {
    const dragon_data2& d = dragon_record(eater);
    // If the eater is one string and the move attacks or defends it directly, that reason brings
    // the value already.
    if (dragon[eater].status != DEAD && is_lone_string(eater) && tactical_reason_known(m_pos, eater)) return 0.0f;
    // An eater that can be captured counts only if the move deals with that as well, by saving an
    // own one or by attacking the opponent's.
    if (worm[eater].attack_codes[0] &&
        !(board[eater] == m_color ? does_defend(m_pos, eater) : does_attack(m_pos, eater))) {
        return 0.0f;
    }
    if (doing_scoring && (d.safety == ALIVE || (move[m_pos].territorial_value < 0.0f && lives(d.safety)))) return 0.0f;
    return damped(d.strategic_size) * 1.8f * d.weakness;
}

void StrategicValue::CountTactics(int type, int str) {
    const worm_data& w = worm[str];
    // A string that cannot be defended is lost anyway, so neither attacking nor defending it
    // changes anything strategic.
    if (w.defense_codes[0] == 0 || (doing_scoring && dragon[str].status == DEAD)) return;
    // Each step of cutstone2 above 1 brings 10 points, less for a ko: a value of 3 gives 20, 12 by
    // a good ko and 8 by a bad one. This goes directly into the sum and does not compete with the
    // effects on groups.
    if (w.cutstone2 >= 2 && !w.inessential) {
        const float ko_factor = type == ATTACK_MOVE_GOOD_KO || type == DEFENSE_MOVE_GOOD_KO ? 0.6f
                                : type == ATTACK_MOVE_BAD_KO || type == DEFENSE_MOVE_BAD_KO ? 0.4f
                                                                                            : 1.0f;
        const float value = static_cast<float>(w.cutstone2 - 1) * 10.0f * ko_factor;
        m_sum += value;
        trace("  %1m: %f - %1m cutstone\n", m_pos, value, str);
    }
    if (dragon_record(str).safety == INESSENTIAL || w.inessential) return;
    int min = 0, probable = 0, max = 0;
    estimate_lunch_eye_value(str, &min, &probable, &max, 0);
    // A string that can never yield an eye is no help to the groups that could eat it.
    if (max == 0) return;
    // One string may be a lunch for several groups, and each of them gets its own effect.
    for (int i = 0; i < next_lunch; i++) {
        if (lunch_worm[i] != str) continue;
        Raise(lunch_dragon[i], EaterValue(lunch_dragon[i]), "  %1m:   %f - %1m attacked/defended\n");
    }
}

// --- groups

void StrategicValue::CountStrategy(int type, int dr) {
    const dragon_data2& d = dragon_record(dr);
    float value = damped(d.strategic_size) * 1.8f * d.weakness;
    // Stones of the thrashing dragon are valued by size alone, and this comes first so that a dead
    // group is not set to zero below.
    if (m_thrashes && thrashing_stone[dr]) {
        value = d.strategic_size * 1.7f;
    } else if (is_one_of(d.safety, {DEAD, INESSENTIAL, TACTICALLY_DEAD}) || (doing_scoring && d.safety == ALIVE)) {
        value = 0.0f;
    }
    // Applies to the thrashing dragon too: the attack is worth nothing if it leaves an own group
    // beside it to die.
    if (type == STRATEGICAL_ATTACK_MOVE && leaves_neighbor_in_danger(m_pos, m_color, dr)) value = 0.0f;
    Raise(dr, value * attack_dragon_weight, "  %1m:   %f - %1m strategic attack/defend\n");
}

void StrategicValue::CountUncertain(int dr) {
    // One critical neighbour of either colour is enough to cancel the bonus.
    if (any_neighbor_dragon(dr, EMPTY, [](int neighbor) { return dragon[neighbor].status == CRITICAL; })) return;
    // No bonus when behind. Otherwise it is capped by the lead: a group of strategic size 20 with
    // a lead of 30 gets min(40, 19.5) = 19.5.
    const float value = m_our_score < 0.0f ? 0.0f : std::min(2 * dragon_record(dr).strategic_size, 0.65f * m_our_score);
    Raise(dr, value, "  %1m:   %f - %1m uncertain owl defense bonus\n");
}

void StrategicValue::CountPair(int type, const reason_pair& pair) {
    const int a = pair.target1, b = pair.target2;
    if (dragon[a].status == DEAD && dragon[b].status == DEAD) return;
    if (type == EITHER_MOVE) {
        if (move_reason_known(m_pos, MY_ATARI_ATARI_MOVE, -1)) return;
        // The opponent can answer by saving the more valuable string, so only the smaller value is
        // sure.
        const float value_a = worm_attack_value(m_pos, a), value_b = worm_attack_value(m_pos, b);
        m_sum += std::min(value_a, value_b);
        trace("  %1m: %f - either attacks %1m (%f) or attacks %1m (%f)\n", m_pos, std::min(value_a, value_b), a,
              value_a, b, value_b);
    } else if (!move_reason_known(m_pos, YOUR_ATARI_ATARI_MOVE, -1)) {
        // Without the move the opponent could take only one of the two, so the smaller one counts,
        // doubled: sizes 4 and 7 give 8.
        const float size_a = worm[a].effective_size, size_b = worm[b].effective_size;
        m_sum += 2 * std::min(size_a, size_b);
        trace("  %1m: %f - both defends %1m (%f) and defends %1m (%f)\n", m_pos, 2 * std::min(size_a, size_b), a,
              size_a, b, size_b);
    }
}

// --- cuts and connections

// A connection of two groups beside the thrashing dragon
void StrategicValue::CountThrashingConnection(int d1, int d2) {
    const int last = get_last_opponent_move(m_color);
    // Applies only if the opponent's last move belongs to the thrashing dragon; that dragon is
    // then the target.
    if (!m_thrashes || last == NO_MOVE || !thrashing_stone[last]) return;
    const int target = dragon[last].origin;
    if (!are_neighbor_dragons(d1, target) || !are_neighbor_dragons(d2, target)) return;
    const bool small1 = dragon_record(d1).safety == INESSENTIAL, small2 = dragon_record(d2).safety == INESSENTIAL;
    // The share of the target's size: 1.7 for two separate groups of weight, 1.6 if both strings
    // belong to one group, 0.8 if either group is inessential, and 0 if an inessential one cannot
    // give an eye.
    float factor = 1.7f;
    if (d1 == d2) {
        factor = 1.6f;
    } else if (small1 || small2) {
        factor = 0.8f;
        for (const int small : {small1 ? d1 : NO_MOVE, small2 ? d2 : NO_MOVE}) {
            // max starts at 1 so that the NO_MOVE entry of the list, for which nothing is
            // estimated, leaves the factor alone.
            int min = 0, probable = 0, max = 1;
            if (small != NO_MOVE) estimate_lunch_eye_value(small, &min, &probable, &max, 0);
            if (max == 0) factor = 0.0f;
        }
    }
    const float value = factor * dragon_record(target).strategic_size;
    m_effect[target] = std::max(m_effect[target], value);
    DEBUG_func(TRACE_REASONS, "  %1m:   %f - connect %1m and %1m to attack thrashing dragon %1m\n", m_pos, value, d1,
               d2, target);
}

void StrategicValue::CountJoint(int type, int w1, int w2) {
    const int d1 = dragon[w1].origin, d2 = dragon[w2].origin;
    if (type == CONNECTION_MOVE) {
        // Comes before the test of safety and the test for equal groups, so the thrashing bonus
        // also counts for an unsafe connection or one within a single group.
        CountThrashingConnection(d1, d2);
        if (!move[m_pos].safety) return;
    }
    // An unsafe cut still counts, except while scoring.
    if ((doing_scoring && !move[m_pos].safety) || d1 == d2) return;
    // A lead counts only above 20, and cut_connect_strategic_value caps it at 20. So a lead of 18
    // changes nothing, while 25 and 60 have the same effect.
    const float margin = m_our_score > 20.0f ? m_our_score : 0.0f;
    const char* const format = "  %1m:   %f - %1m cut/connect strategic value\n";
    Raise(d1, cut_connect_strategic_value(d1, d2, m_pos, margin), format);
    Raise(d2, cut_connect_strategic_value(d2, d1, m_pos, margin), format);
}

// --- the sum

void StrategicValue::AddEffect(int dr) {
    ZAV_ASSERT(dragon[dr].origin == dr, "dragon[aa].origin == aa", dr);
    const float value = m_effect[dr];
    const bool is_critical = dragon[dr].status == CRITICAL, owl_known = owl_move_reason_known(m_pos, dr);
    // A critical group needs an owl move; strengthening it in some other way does not settle it,
    // so the effect is dropped.
    if (is_critical && !owl_known) {
        DEBUG_func(TRACE_REASONS, "  %1m: 0.0 - disregarding strategic effect on %1m (critical dragon)\n", m_pos, dr);
        return;
    }
    // The group is one string that the move already takes or saves, with little around it: 4
    // stones with effective size 5.5 are dropped here, as 6 > 5.5, but with effective size 7 the
    // test below decides.
    if (dragon[dr].status != DEAD && is_lone_string(dr) &&
        static_cast<float>(dragon[dr].size + 2) > worm[dr].effective_size && tactical_reason_known(m_pos, dr)) {
        trace("  %1m:   %f - %1m strategic value already counted - A.\n", m_pos, value, dr);
        return;
    }
    // Another reason already brings the group's stones, so twice its size is deducted and only the
    // rest counts: 30 for a group of size 10 leaves 10.
    if (tactical_reason_known(m_pos, dr) || (is_critical && owl_known) || semeai_move_reason_known(m_pos, dr)) {
        const float rest = value - 2 * dragon_record(dr).strategic_size;
        if (rest > 0.0f) m_sum += rest;
        trace(rest > 0.0f ? "  %1m: %f - strategic bonus for %1m\n"
                          : "  %1m:   %f - %1m strategic value already counted - B.\n",
              m_pos, rest > 0.0f ? rest : value, dr);
        return;
    }
    m_sum += value;
    trace("  %1m: %f - strategic effect on %1m\n", m_pos, value, dr);
}

// --- invasions

// Whether the group is a single stone that cuts nothing and stands next to a strong group, and the move is at least on
// the fourth line: such a stone may be given up again.
bool StrategicValue::IsLightRescue(int dr) const {
    if (dragon[dr].size != 1 || worm[dr].cutstone > 0 || worm[dr].cutstone2 > 0 || edge_distance(m_pos) < 3)
        return false;
    bool meets_strong = false;
    for (int k = 0; k < 4; k++) {
        const int next = dr + delta[k];
        if (board[next] != OTHER_COLOR(m_color)) continue;
        const dragon_data2& d = dragon_record(next);
        // One opponent neighbour that is a single stone, not alive, or alive but weaker than 0.4
        // is enough to fail, whatever the others are.
        if (dragon[next].size == 1 || !lives(d.safety) || (d.safety == ALIVE && d.weakness > 0.4f)) return false;
        meets_strong |= is_strong(d.safety);
    }
    return meets_strong;
}

bool StrategicValue::IsInvasion() const {
    const int other = OTHER_COLOR(m_color);
    const influence_data* q = other == WHITE ? &initial_white_influence : &initial_black_influence;
    // The point and its empty neighbours must all lie in the opponent's area. Occupied neighbours
    // are not asked.
    if (whose_area(q, m_pos) != other) return false;
    for (int k = 0; k < 4; k++) {
        if (board[m_pos + delta[k]] == EMPTY && whose_area(q, m_pos + delta[k]) != other) return false;
    }
    // A single reason of another kind, such as a cut, makes the move more than an invasion and
    // spares it the price. Reasons marked as redundant are looked at as well.
    for (const move_reason& r : reasons_of(m_pos)) {
        const bool passes = (r.type == DEFENSE_MOVE && dragon[r.what].size == 1) || r.type == EXPAND_MOYO_MOVE ||
                            r.type == INVASION_MOVE || r.type == STRATEGICAL_ATTACK_MOVE ||
                            (r.type == OWL_DEFENSE_MOVE && IsLightRescue(r.what));
        if (!passes) return false;
    }
    return true;
}

// The price follows how firmly the opponent holds the point: an influence territory of 0.5 costs 6
// points before weighting. It is cut off at zero before the weight is applied.
float StrategicValue::InvasionPenalty() const {
    const int other = OTHER_COLOR(m_color);
    if (!IsInvasion()) return 0.0f;
    const influence_data* q = other == WHITE ? &initial_white_influence : &initial_black_influence;
    return std::max(12.0f * influence_territory(q, m_pos, other), 0.0f) * invasion_malus_weight;
}

float strategical_value(int pos, int color, float our_score, bool thrashes) {
    return StrategicValue(pos, color, our_score, thrashes).Sum();
}

}  // namespace zavgo
