/*
 * Turns what is known about a point into one number and stores it in the global move table.
 * value_moves walks over the board, value_point leaves out points that are out of the question,
 * has the reasons sorted, thinned out and valued, and hands the point to a MoveValue. That object
 * adds up the parts step by step, changing both a running value and the record in move[]. Later
 * steps build on the result of earlier ones, so their order matters. The plain functions in
 * between hold the arithmetic.
 */
#include <algorithm>
#include <cmath>

#include "BadukAiEngine/board/Board.h"
#include "BadukAiEngine/choice/Choice.h"
#include "BadukAiEngine/choice/Reasons.h"

// The value of every point: points and strategy, what the move threatens, its shape, and a small random part

namespace zavgo {

const float DECIDED_LATER = 0.5f;  // a move that is worth less gets nothing for its follow-up

// How many strings a stone joins or presses
static int move_connection_value(int pos, int color, int with_ko_check) {
    // own counts the different strings of color around pos, and bonus how much the stone matters
    // to the strings it touches. If the stone gets at least as many liberties as an own string
    // has, a string with 2 liberties adds 2, one with 4 adds 1, and one with 5 or more nothing.
    int own = 0, bonus = 0, seen[4], count = 0;
    for (int k = 0; k < 4; k++) {
        const int next = pos + delta[k];
        if (!IS_STONE(board[next]) || worm[next].invincible) continue;
        const int origin = find_origin(next);
        // One string may touch pos on several sides, so its origin is remembered and it counts
        // once.
        if (std::find(seen, seen + count, origin) != seen + count) continue;
        seen[count++] = origin;
        const int liberties = countlib(next);
        if (board[next] == color) {
            own++;
            if (approxlib(pos, color, ALL_LIBERTIES, nullptr) >= liberties) bonus += (liberties < 5) + (liberties < 3);
        } else {
            bonus += liberties < 3;
            // A string in atari counts more for the side that is to move, together with what
            // chainlinks2 counts around it.
            if (with_ko_check && liberties <= 1) {
                int adj[STRING_LIST_ROOM];
                bonus += 1 + chainlinks2(next, adj, 1);
            }
        }
    }
    bonus = std::min(bonus, 4);
    // A stone that takes a ko gets no more than 1 as bonus, however much it seems to capture.
    if (with_ko_check && bonus > 1 && is_ko(pos, color, nullptr)) bonus = 1;
    // One own string without a bonus is a mere extension that joins nothing, so the result is 0.
    // Two own strings with many liberties still give 2.
    return bonus == 0 && own == 1 ? 0 : bonus + own;
}

// --- functions of plain numbers, which the tool that learns patterns (Tools/shapes/) uses as well

float sum_of_shapes(float best, float worst, int good, int bad) {
    // The first pattern of each kind counts through its value, and further ones add or take away 1
    // apiece. With best 3, worst 1, two good patterns and one bad one the sum is 3 - 1 + 1 - 0 =
    // 3.
    return best - worst + static_cast<float>(std::max(good - 1, 0) - std::max(bad - 1, 0));
}

// One unit of the sum changes the value by 5 percent, compounded: 3 gives about 1.16, and -3 about
// 0.86.
float shape_factor(float sum) { return std::pow(1.05f, sum); }

float shape_factor(const move_data& m) {
    return shape_factor(
        sum_of_shapes(m.max_positive_shape, m.max_negative_shape, m.positive_shape_count, m.negative_shape_count));
}

const float POINTS_WITHOUT_SHAPE = 15.0f;  // points beyond these are worth the same in any shape

float shaped_value(float value, float territory, float factor) {
    // The fixed part is kept out of the multiplication. With value 25, territory 20 and factor
    // 1.1, 5 points are fixed and the result is 5 + 1.1 * 20 = 27.
    const float fixed = std::max(territory - POINTS_WITHOUT_SHAPE, 0.0f);
    return fixed + factor * (value - fixed);
}

// Either side may get to the next move first, so half of what each would gain by it counts. But a move in sente is
// worth little more than twice what it would be without the threat, however large that is.
float value_of_threats(float total, float followup, float reverse) {
    // With total 2, followup 10 and reverse 1 the three limits are 5.5, 12 and 3.2, so 3.2 is the
    // result.
    return std::min({0.5f * followup + 0.5f * reverse, total + followup, 1.1f * total + reverse});
}

// Works on a reference to the record in move[], so Combine leaves results there besides the value
// it returns. Call it once for a set of data: ApplyBounds scales min_value and max_value in place,
// and a second call would scale them again.
class MoveValue {
public:
    MoveValue(int pos, int color, float pure_threat_value)
        : m_pos(pos), m_color(color), m_threats(pure_threat_value), m_move(zavgo::move[pos]) {}

    float Combine() {
        const float total =
            territorial_weight * m_move.territorial_value + strategical_weight * m_move.strategical_value;
        // Needed before the branch, because AddFollowup, ApplyShape and the ko threat below all
        // read it.
        m_shape_factor = shape_factor(m_move);
        m_value = total;
        if (total > 0.0f) {
            AddFollowup(total);
            AddSecondary();
            ApplyShape();
            AddConnections();
        } else {
            // A move without a value of its own can still serve as a ko threat. The reverse
            // follow-up counts at most as much as the follow-up: 6 and 10 make 12, while 6 and 2
            // make 8, before the shape factor.
            m_move.ko_threat_value = m_shape_factor * (m_move.followup_value +
                                                       std::min(m_move.followup_value, m_move.reverse_followup_value));
        }
        // These two steps run for a point without a total as well, so a threat or a minimum value
        // can still lift it above 0.
        ConsiderThreat();
        ApplyBounds();
        return m_value;
    }

private:
    const int m_pos, m_color;
    const float m_threats;
    move_data& m_move;
    float m_value = 0.0f, m_shape_factor = 1.0f;

    void AddFollowup(float total) {
        const float reverse = m_move.reverse_followup_value;
        // A negative territorial follow-up is written back as 0, so it cannot lower the sum below.
        m_move.territorial_followup_value = std::max(m_move.territorial_followup_value, 0.0f);
        if (total < DECIDED_LATER) {
            m_move.ko_threat_value = m_shape_factor * (m_move.followup_value + reverse);
            return;
        }
        const float followup = m_move.territorial_followup_value + m_move.followup_value;
        if (m_move.territorial_followup_value != 0.0f) {
            trace("  %1m:   %f - total followup value, added %f as territorial followup\n", m_pos, followup,
                  m_move.territorial_followup_value);
        }
        const float added = value_of_threats(total, followup, reverse);
        m_value += followup_weight * added;
        // What the value already contains is taken off, and the rest is left as a ko threat. With
        // followup 10, reverse 1, added 3.2 and a weight of 1 that is 7.8.
        m_move.ko_threat_value = std::max(followup + reverse - followup_weight * added, 0.0f);
        if (added != 0.0f) {
            trace("  %1m: %f - added due to followup (%f) and reverse followup values (%f)\n", m_pos, added, followup,
                  reverse);
        }
    }

    void AddSecondary() {
        // A twentieth of the secondary value counts, so 4 becomes 0.2 before soft_cap is applied
        // with 0.4.
        const float value = soft_cap(0.05f * m_move.secondary_value, 0.4f);
        if (value == 0.0f) return;
        m_value += value;
        trace("  %1m: %f - secondary\n", m_pos, value);
    }

    void ApplyShape() {
        if (m_move.positive_shape_count + m_move.negative_shape_count == 0) return;
        // The factor applies to the value with its follow-ups, while the exempt part is measured
        // by the territorial value alone.
        const float shaped = shaped_value(m_value, m_move.territorial_value, m_shape_factor);
        trace("  %1m: %f - shape (shape values +%f(%d) -%f(%d), shape factor %f)\n", m_pos, shaped - m_value,
              m_move.max_positive_shape, m_move.positive_shape_count, m_move.max_negative_shape,
              m_move.negative_shape_count, m_shape_factor);
        m_value = shaped;
    }

    void AddConnections() {
        // Looks at the point for both sides, since a stone here also keeps the opponent from
        // joining there. The ko check and the extra for captures are for our own side.
        const int strings =
            move_connection_value(m_pos, m_color, 1) + move_connection_value(m_pos, OTHER_COLOR(m_color), 0);
        if (strings >= 1) {
            const float factor = std::pow(1.02f, static_cast<float>(strings));
            // A string adds 2 percent, compounded, of a value held between 1 and 5. Large moves
            // thus gain little, and tiny ones still gain something. With three strings the factor
            // is 1.0612, so a move worth 8 gains 0.306 and one worth 0.2 gains 0.061.
            const float added = (factor - 1.0f) * std::clamp(m_value, 1.0f, 5.0f);
            m_value += added;
            trace("  %1m: %f - connects strings (connect value %d, shape factor %f)\n", m_pos, added, strings, factor);
        }
        if (m_value < 0.3f &&
            (move_reason_known(m_pos, CONNECTION_MOVE, -1) || move_reason_known(m_pos, CUT_MOVE, -1))) {
            // The lift is 0.1 but does not go past 0.3: 0.15 becomes 0.25, and 0.25 becomes 0.3.
            const float better = std::min(m_value + 0.1f, 0.3f);
            trace("  %1m: %f - cut/connect dame bonus\n", m_pos, better - m_value);
            m_value = better;
        }
    }

    // A threat is played for its own sake when nothing else is left.
    void ConsiderThreat() {
        // The cheap tests come first and the reading last. The very first one also keeps the
        // formula below from dividing by 0.
        if (m_threats <= 0.0f || m_value > m_threats || !m_move.worthwhile_threat || board[m_pos] != EMPTY ||
            m_move.ko_threat_value <= 0.0f || !is_legal(m_pos, m_color) ||
            blunder_size_with_reasons(m_pos, m_color) != 0.0f) {
            return;
        }
        // A quarter of the ko threat is added, capped at m_threats, and up to a tenth is taken off
        // for the distance to it. With m_threats 10, value 2 and ko threat 8 this is 0.92 * 4 =
        // 3.68.
        const float better = (1.0f - 0.1f * (m_threats - m_value) / m_threats) *
                             std::min(m_value + 0.25f * m_move.ko_threat_value, m_threats);
        if (better <= m_value) return;
        trace("  %1m: %f - carry out threat or defend against threat\n", m_pos, better - m_value);
        m_value = better;
    }

    void ApplyBounds() {
        m_move.min_value *= minimum_value_weight;
        // If the scaled bounds cross, the minimum wins.
        m_move.max_value = std::max(m_move.min_value, m_move.max_value * maximum_value_weight);
        // Points with the same minimum would otherwise tie, so a small part of their own value
        // tells them apart: with minimum 20, a value of 10 gives 20.05 and one of 4 gives 20.02.
        if (m_move.min_value < 25.0f) m_move.min_value += m_value / 200;
        if (m_value < m_move.min_value && m_move.min_value > 0.0f) {
            m_value = m_move.min_value;
            trace("  %1m:   %f - minimum accepted value\n", m_pos, m_value);
        }
        if (m_value > m_move.max_value) {
            m_value = m_move.max_value;
            trace("  %1m:   %f - maximum accepted value\n", m_pos, m_value);
        }
    }
};

// By kind and target, the highest first
static int compare_reasons(const void* a, const void* b) {
    // The sorted items are indices into move_reasons, so the comparison goes through that table.
    const move_reason &x = move_reasons[*static_cast<const int*>(a)], &y = move_reasons[*static_cast<const int*>(b)];
    return x.type != y.type ? y.type - x.type : y.what - x.what;
}

static void value_point(int pos, int color, float pure_threat_value, float our_score, bool thrashes) {
    move_data& m = move[pos];
    ZAV_ASSERT(stackp == 0, "stackp == 0", pos);
    // Cleared first, so a point that is left early below ends with 0.
    m.value = 0.0f;
    if (board[pos] != EMPTY || is_antisuji_move(pos) || worm[pos].unconditional_status != UNKNOWN) return;
    if (has_reason(pos) || m.min_territory > 0.0f) {
        // The list ends at the first -1 or, when it is full, at REASONS_PER_POINT.
        const int count = static_cast<int>(std::find(m.reason, m.reason + REASONS_PER_POINT, -1) - m.reason);
        zg_sort(m.reason, count, sizeof m.reason[0], compare_reasons);
        discard_redundant_move_reasons(pos);
        value_move_reasons(pos, color, our_score, 0);
        m.strategical_value = strategical_value(pos, color, our_score, thrashes);
    }
    const float value = MoveValue(pos, color, pure_threat_value).Combine();
    if (value > 0.0f || m.territorial_value > 0.0f || m.strategical_value > 0.0f) {
        trace("Move generation values %1m to %f\n", pos, value);
        move_considered(pos, value);
    }
    if (value == 0.0f) return;
    // An illegal ko capture keeps its value although it cannot be played at once. Other illegal
    // moves stay at 0.
    if (is_legal(pos, color) || is_illegal_ko_capture(pos, color)) {
        // The random part separates moves of almost the same value: a random number of 0.5 with a
        // scaling of 1 adds 0.005. move_considered has received the value without it.
        m.value = value + m.random_number * 0.01f * m.randomness_scaling;
    } else {
        trace("Move at %1m wasn't legal.\n", pos);
    }
}

void value_moves(int color, float pure_threat_value, float our_score, int use_thrashing_dragon_heuristics) {
    for (int column = 0; column < board_size; column++) {
        // Goes from the highest row down to row 0 within a column, and move_considered receives
        // the points in this order.
        for (int row = board_size - 1; row >= 0; row--) {
            value_point(point_at(row, column), color, pure_threat_value, our_score, use_thrashing_dragon_heuristics);
        }
    }
}

}  // namespace zavgo
