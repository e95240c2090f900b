/*
 * Picks ko threats and raises their values so that one of them can be played before the ko.
 * reevaluate_ko_threats builds a KoThreats for the ko move, Find scans the empty points for
 * candidates, and Works tries them by reading: the threat is played, the opponent ends the ko, and
 * the threat must still succeed. Only the candidates of the best rank get their ko_threat_value
 * added. Reading plays on the shared board, so a successful trymove is matched by a popgo before
 * the result is returned.
 */
#include <algorithm>

#include "BadukAiEngine/analysis/Analysis.h"
#include "BadukAiEngine/board/Board.h"
#include "BadukAiEngine/choice/Choice.h"
#include "BadukAiEngine/choice/Review.h"
#include "BadukAiEngine/life/Life.h"
#include "BadukAiEngine/reading/Reading.h"

// The best move would retake a ko too early, so a threat has to come first: one that is worth more than the ko when the
// opponent ends it.

namespace zavgo {

namespace {

struct Threat {
    int type = 0, target = NO_MOVE;
};

// Looks only at reasons with an odd type number and keeps the one with the largest effective_size.
// On equal size the earlier reason stays, and without a match the target remains NO_MOVE.
Threat largest_threat(int pos) {
    Threat largest;
    float size = 0.0f;
    for (const move_reason& r : reasons_of(pos)) {
        if (r.type % 2 == 0) continue;
        const bool on_string = r.type == ATTACK_THREAT_MOVE || r.type == DEFENSE_THREAT_MOVE;
        const float threatened = on_string ? worm[r.what].effective_size : dragon[r.what].effective_size;
        if (threatened <= size) continue;
        size = threatened;
        largest = {r.type, r.what};
    }
    return largest;
}

class KoThreats {
public:
    KoThreats(int ko_move, int color)
        : m_ko_move(ko_move),
          m_color(color),
          m_other(OTHER_COLOR(color)),
          m_value(zavgo::move[ko_move].final_value),
          m_ko_target(get_biggest_owl_target(ko_move)),
          m_influence(m_other == WHITE ? &initial_white_influence : &initial_black_influence) {
        // Runs after the initializers, since FindKoStone reads m_ko_move. If the move is no
        // illegal ko capture, m_ko_stone stays NO_MOVE and Works accepts candidates without
        // reading.
        if (is_illegal_ko_capture(ko_move, color)) m_ko_stone = FindKoStone();
    }

    // Collects the threats of the best rank.
    int Find(int found[]) const {
        int best_rank = -1, count = 0;
        for (int pos = 21; pos < POINT_LIMIT; pos++) {
            if (board[pos] != EMPTY || pos == m_ko_move || zavgo::move[pos].ko_threat_value <= 0.0f) continue;
            int rank = zavgo::move[pos].followup_value >= m_value ? 0 : -1;
            if (!Works(pos, &rank) || rank < best_rank) {
                DEBUG_func(TRACE_REASONS, "%1m: no additional ko value (threat does not work as ko threat)\n", pos);
                continue;
            }
            // A better rank discards what was collected before: ranks -1, 0, 0, 1 leave just the
            // last point in found.
            if (rank > best_rank) count = 0;
            best_rank = rank;
            found[count++] = pos;
        }
        return count;
    }

private:
    const int m_ko_move, m_color, m_other;
    const float m_value;
    const int m_ko_target;
    const influence_data* const m_influence;
    int m_ko_stone = NO_MOVE;

    // The ko stone is the neighbor with a single liberty. If three directions do not show it, the
    // fourth is taken without a test.
    int FindKoStone() const {
        for (int k = 0; k < 3; k++) {
            const int next = m_ko_move + delta[k];
            if (IS_STONE(board[next]) && countlib(next) == 1) return next;
        }
        return m_ko_move + delta[3];
    }

    bool Works(int pos, int* rank) const {
        const Threat threat = largest_threat(pos);
        if (m_ko_stone == NO_MOVE || threat.target == NO_MOVE) return true;
        if (!trymove(pos, m_color, "reevaluate_ko_threats", m_ko_move)) return false;
        const bool works = WorksOnBoard(pos, threat, rank);
        popgo();
        return works;
    }

    // With the threat on the board: whether it still gains enough after the opponent has ended the ko
    bool WorksOnBoard(int pos, const Threat& threat, int* rank) const {
        int end_of_ko = NO_MOVE;
        // If the threat has already removed the ko stone or left it without a defense, the
        // opponent cannot end the ko by saving it.
        if (!IS_STONE(board[m_ko_stone]) || find_defense(m_ko_stone, &end_of_ko) == 0) return true;
        const int in_area = whose_area(m_influence, pos) != EMPTY ? -1 : 0;
        if (end_of_ko != NO_MOVE && trymove(end_of_ko, m_other, "reevaluate_ko_threats", m_ko_move)) {
            const bool works = IsCarriedOut(pos, threat);
            popgo();
            if (!works) return false;
        }
        if (threat.type == ATTACK_THREAT_MOVE && IS_STONE(board[threat.target]) &&
            IsAnsweredByCapture(pos, threat.target)) {
            return false;
        }
        if (m_value >= 1.0f || zavgo::move[pos].followup_value < m_value ||
            (threat.type != ATTACK_THREAT_MOVE && threat.type != DEFENSE_THREAT_MOVE) ||
            !IS_STONE(board[threat.target])) {
            return true;
        }
        // For a small ko, threats inside territory cost least.
        int follow = NO_MOVE;
        // follow becomes the opponent's reply: the move that saves the attacked string, or the one
        // that captures the string we threaten to save.
        if (threat.type == ATTACK_THREAT_MOVE) {
            find_defense(threat.target, &follow);
        } else {
            attack(threat.target, &follow);
        }
        // A threat inside an area counts -1, a reply inside territory +1. A threat on neutral
        // ground with a reply in territory gives 1, both or neither give 0, and a threat in an
        // area with a reply outside territory gives -1 and is rejected.
        if (follow == NO_MOVE) return true;
        *rank = in_area + (whose_territory(m_influence, follow) != EMPTY);
        return *rank >= 0;
    }

    // Expects the opponent's ko-ending move on the board. If the target of an attack threat is
    // already gone, the threatening stone itself must still stand and be defensible. Owl threats
    // are not read out here, but fail if they aim at the ko's own biggest owl target.
    bool IsCarriedOut(int pos, const Threat& threat) const {
        const bool stands = IS_STONE(board[threat.target]);
        switch (threat.type) {
            case ATTACK_THREAT_MOVE:
                return stands ? attack(threat.target, nullptr) != 0
                              : IS_STONE(board[pos]) && find_defense(pos, nullptr) != 0;
            case DEFENSE_THREAT_MOVE: return stands && find_defense(threat.target, nullptr) != 0;
            case OWL_ATTACK_THREAT_MOVE:
            case OWL_DEFENSE_THREAT_MOVE: return threat.target != m_ko_target;
            default: return true;
        }
    }

    // Whether the opponent can save the target by capturing the threatening stone, without filling an eye
    static bool IsAnsweredByCapture(int pos, int target) {
        int capture = NO_MOVE;
        if (!attack(pos, &capture) || capture == NO_MOVE || !does_defend(capture, target)) return false;
        return forced_backfilling_moves[capture] || !(is_proper_eye_space(capture) || false_eye_territory[capture]);
    }
};

}  // namespace

void reevaluate_ko_threats(int ko_move, int color) {
    trace("Move at %1m would be an illegal ko capture.\n", ko_move);
    trace("Reevaluating ko threats.\n");
    int threats[BOARD_POINTS];
    const int count = KoThreats(ko_move, color).Find(threats);
    for (int i = 0; i < count; i++) {
        move_data& m = move[threats[i]];
        // A tiny random value keeps otherwise equal threats apart: 0.5 * 0.01 * 1 gives 0.005.
        if (m.value == 0.0f) m.value = m.random_number * 0.01f * m.randomness_scaling;
        trace("%1m: %f + %f = %f\n", threats[i], m.value, m.ko_threat_value, m.value + m.ko_threat_value);
        m.value += m.ko_threat_value;
    }
}

}  // namespace zavgo
