#include <algorithm>

#include "BadukAiEngine/analysis/Analysis.h"
#include "BadukAiEngine/board/Board.h"
#include "BadukAiEngine/choice/Choice.h"
#include "BadukAiEngine/choice/Reasons.h"
#include "BadukAiEngine/life/Life.h"
#include "BadukAiEngine/reading/Reading.h"

// Moves that clean up a decided game, until the fate of every stone is beyond dispute

namespace zavgo {

const int SETTLED = 0, UNREACHED = -1;

// Distance of the empty points, and of the stones next to them, from what is settled for the colour
struct SettledMap {
    int distance[BOARDSIZE];
    int closest_opponent = NO_MOVE, closest_own = NO_MOVE;

    SettledMap(int color, bool capture_dead) {
        std::fill_n(distance, BOARDSIZE, UNREACHED);
        for (int pos = 21; pos < POINT_LIMIT; pos++) {
            if (!IS_STONE(board[pos])) continue;
            const bool own = board[pos] == color;
            if ((own && worm[pos].invincible) ||
                (!capture_dead && worm[pos].unconditional_status == (own ? ALIVE : DEAD))) {
                distance[pos] = SETTLED;
            }
        }
        for (int d = 0; Spread(d, color); d++) {}
    }

private:
    bool Touches(int pos, int d) const {
        return std::any_of(delta, delta + 4, [&](int step) {
            const int next = pos + step;
            return ON_BOARD1(next) && distance[next] == d && (d == 0 || board[next] == EMPTY);
        });
    }

    bool Spread(int d, int color) {
        bool found = false;
        for (int pos = 21; pos < POINT_LIMIT; pos++) {
            if (!ON_BOARD1(pos) || distance[pos] != UNREACHED || (d == 0 && board[pos] != EMPTY) || !Touches(pos, d)) {
                continue;
            }
            distance[pos] = d + 1;
            if (board[pos] == EMPTY) {
                found = true;
                continue;
            }
            int& closest = board[pos] == color ? closest_own : closest_opponent;
            if (closest == NO_MOVE) closest = pos;
        }
        return found;
    }
};

class Aftermath {
public:
    Aftermath(int color, bool capture_dead)
        : m_color(color), m_other(OTHER_COLOR(color)), m_capture_dead(capture_dead), m_map(color, capture_dead) {
        owl_hotspots(m_owl_hot);
        reading_hotspots(m_reading_hot);
    }

    int FindMove() {
        int (Aftermath::*const stages[])() = {&Aftermath::PlayReplacement,   &Aftermath::CloseEdge,
                                              &Aftermath::TakeStonesInAtari, &Aftermath::CaptureTheDead,
                                              &Aftermath::Approach,          &Aftermath::SplitEyeSpace,
                                              &Aftermath::FillLiberties,     &Aftermath::AttackByTactics};
        for (const auto stage : stages) {
            if (const int found = (this->*stage)()) return found;
        }
        return NO_MOVE;
    }

private:
    const int m_color, m_other;
    const bool m_capture_dead;
    const SettledMap m_map;
    float m_owl_hot[BOARDSIZE], m_reading_hot[BOARDSIZE];

    int PlayReplacement();
    int CloseEdge();
    int TakeStonesInAtari();
    int CaptureTheDead();
    int Approach();
    int SplitEyeSpace();
    int FillLiberties();
    int AttackByTactics();

    int BestApproach() const;
    int ApproachScore(int pos) const;
    int SplitScore(int pos) const;
    bool SplitIsSound(int pos) const;
    bool SplitHelpsOpponent(int pos) const;
    int FillingTarget(int pos) const;
    int FillingMove(int pos, int* protected_stone) const;

    bool IsSettledDead(int pos) const { return worm[pos].unconditional_status == DEAD; }
    bool IsOpenPoint(int pos) const { return board[pos] == EMPTY && m_map.distance[pos] == UNREACHED; }
    int Liberties(int pos, int limit) const { return approxlib(pos, m_color, limit, nullptr); }
    bool IsStrong(int pos) const { return is_one_of(dragon_record(pos).safety, {STRONGLY_ALIVE, INVINCIBLE}); }
    template <class... Arguments>
    static int Found(int pos, const char* format, Arguments... arguments) {
        DEBUG_func(TRACE_AFTERMATH, format, arguments...);
        return pos;
    }
};

// --- quick answers

int Aftermath::PlayReplacement() {
    for (int pos = 21; pos < POINT_LIMIT; pos++) {
        int replacement = NO_MOVE;
        if (IsOpenPoint(pos) && unconditionally_meaningless_move(pos, m_color, &replacement) &&
            replacement != NO_MOVE) {
            return Found(replacement, "Replacement move for %1m at %1m\n", pos, replacement);
        }
    }
    return NO_MOVE;
}

// On the first line, between an own stone and the opponent's stones on both sides of it
int Aftermath::CloseEdge() {
    int best = NO_MOVE, best_score = 5;
    for (int pos = 21; pos < POINT_LIMIT; pos++) {
        if (board[pos] != EMPTY || m_map.distance[pos] == SETTLED || Liberties(pos, 3) <= 2 ||
            is_self_atari(pos, m_other)) {
            continue;
        }
        const int liberties = Liberties(pos, 3);
        for (int k = 0; k < 4; k++) {
            const int own = pos - delta[k], side = delta[(k + 1) % 4];
            if (board[pos + delta[k]] != GRAY || board[own] != m_color || board[own + side] != m_other ||
                board[own - side] != m_other) {
                continue;
            }
            const int own_liberties = countlib(own);
            if (own_liberties >= liberties && !(own_liberties > 4 && own_liberties == liberties)) continue;
            const int score = static_cast<int>(20 * (m_owl_hot[pos] + m_reading_hot[pos]));
            if (!IsStrong(own) || score <= best_score) continue;
            best = pos;
            best_score = score;
        }
    }
    return best != NO_MOVE && safe_move(best, m_color) == WIN ? Found(best, "Closing edge at %1m\n", best) : NO_MOVE;
}

int Aftermath::TakeStonesInAtari() {
    for (int pos = 21; pos < POINT_LIMIT; pos++) {
        if (board[pos] != m_other || IsSettledDead(pos) || countlib(pos) != 1) continue;
        const bool touches_settled = std::any_of(
            delta, delta + 4, [&](int step) { return ON_BOARD1(pos + step) && m_map.distance[pos + step] == SETTLED; });
        const int lib = only_liberty(pos);
        if (touches_settled && (countstones(pos) > 1 || !is_self_atari(lib, m_color))) return lib;
    }
    return NO_MOVE;
}

int Aftermath::CaptureTheDead() {
    if (!m_capture_dead) return NO_MOVE;
    int best = NO_MOVE, best_score = 0;
    for (int pos = 21; pos < POINT_LIMIT; pos++) {
        if (board[pos] != EMPTY || m_map.distance[pos] == UNREACHED) continue;
        int score = 0;
        bool touches_dead = false;
        for (int k = 0; k < 4; k++) {
            const int next = pos + delta[k];
            if (board[next] == EMPTY) score += 2;
            if (board[next] != m_other || !IsSettledDead(next)) continue;
            touches_dead = true;
            score++;
        }
        if (!touches_dead || score <= best_score || is_self_atari(pos, m_color)) continue;
        best = pos;
        best_score = score;
    }
    if (best != NO_MOVE) return best;
    for (int pos = 21; pos < POINT_LIMIT; pos++) {
        if (board[pos] == EMPTY && m_map.distance[pos] == 1 && has_neighbor(pos, m_other) && is_legal(pos, m_color)) {
            return pos;
        }
    }
    return NO_MOVE;
}

// --- towards stones that are not settled yet

int Aftermath::ApproachScore(int pos) const {
    int score = 0, seen[4], count = 0;
    bool touches_stone = false;
    for (int k = 0; k < 4; k++) {
        const int next = pos + delta[k];
        if (!ON_BOARD1(next) || m_map.distance[next] <= SETTLED) {
            score--;
            continue;
        }
        if (board[next] == EMPTY) {
            score++;
            continue;
        }
        touches_stone = true;
        const int origin = find_origin(next);
        if (std::find(seen, seen + count, origin) != seen + count) {
            score--;
            continue;
        }
        seen[count++] = origin;
        const int stones = countstones(next), liberties = countlib(next);
        if (board[next] == m_color) {
            score += 7 + (stones > 2) + (stones > 4) + (liberties < 4) + (liberties < 3);
        } else {
            const int there = approxlib(pos, m_other, ALL_LIBERTIES, nullptr);
            score += 1 + (there >= liberties) + (there > liberties);
        }
    }
    if (is_suicide(pos, m_other)) score -= 3;
    return touches_stone ? score : 0;
}

int Aftermath::BestApproach() const {
    int best = NO_MOVE, best_score = 0;
    for (int pos = 21; pos < POINT_LIMIT; pos++) {
        if (board[pos] != EMPTY || m_map.distance[pos] != 1) continue;
        const int score = ApproachScore(pos);
        if (score <= best_score) continue;
        best = pos;
        best_score = score;
    }
    return best;
}

int Aftermath::Approach() {
    int target = m_map.closest_opponent;
    const int own = m_map.closest_own;
    if (own != NO_MOVE && (target == NO_MOVE || !capture_all_dead || m_map.distance[own] <= m_map.distance[target])) {
        target = own;
    }
    if (target == NO_MOVE) return NO_MOVE;
    if (m_map.distance[target] == 2) {
        if (const int better = BestApproach()) target = better;
    }
    while (m_map.distance[target] > 1) {
        const int* const step = std::find_if(delta, delta + 4, [&](int s) {
            return board[target + s] == EMPTY && m_map.distance[target + s] == m_map.distance[target] - 1;
        });
        if (step == delta + 4) return NO_MOVE;
        target += *step;
    }
    return board[target] == EMPTY && is_legal(target, m_color) ? target : NO_MOVE;
}

// --- splitting an eye space that no stone reaches

static int edges_at(int pos) {
    return static_cast<int>(std::count_if(delta, delta + 4, [&](int step) { return board[pos + step] == GRAY; }));
}

int Aftermath::SplitScore(int pos) const {
    enum { NO_OWN = 3, OWN_ALIVE = 1, OWN_INVINCIBLE = 11 };
    int score = 0, open_sides = 0, opponents = 0, own_strings = 0, own_status = NO_OWN, own_orthogonal = 0,
        own_diagonal = 0;
    int seen_dragons[8], dragon_count = 0, seen_strings[4], string_count = 0;
    const auto is_new = [](int list[], int& count, int origin) {
        if (std::find(list, list + count, origin) != list + count) return false;
        list[count++] = origin;
        return true;
    };
    for (int k = 0; k < 8; k++) {
        const int next = pos + delta[k];
        if (board[next] == EMPTY) {
            open_sides += k < 4;
        } else if (board[next] == m_other) {
            if (k < 4 && dragon[next].status == ALIVE) return 0;
            const bool dead = dragon[next].status == DEAD;
            if (!is_new(seen_dragons, dragon_count, dragon[next].origin)) continue;
            if (k >= 4) {
                score += dead;
                continue;
            }
            open_sides++;
            opponents++;
            if (dead) score += (countlib(next) <= 2 && countstones(next) > 2 ? 2 : 1) + (countlib(next) == 1 ? 3 : 0);
        } else if (board[next] == m_color) {
            if (own_status == NO_OWN && dragon[next].status == ALIVE) own_status = OWN_ALIVE;
            if (dragon_record(next).safety == INVINCIBLE) own_status = OWN_INVINCIBLE;
            if (k >= 4) {
                own_diagonal++;
                continue;
            }
            own_orthogonal++;
            const int liberties = countlib(next);
            if (is_new(seen_strings, string_count, find_origin(next))) {
                own_strings++;
                if (countstones(next) == 1) score += 2;
                if (liberties <= 5 && liberties > Liberties(pos, 5)) score -= 5;
            }
            if (liberties > 2 || Liberties(pos, 3) <= 2) continue;
            const int origin = find_origin(next);
            bool near_dead = false, has_room = false;
            for (int j = 0; j < 4; j++) {
                const int beside = origin + delta[j];
                near_dead |= board[beside] == m_other && dragon[beside].status == DEAD;
                has_room |= board[beside] == EMPTY && !is_self_atari(beside, m_other);
            }
            score += !near_dead ? 1 : has_room ? 5 : 3;
        }
    }
    if (open_sides == 0 || own_status == NO_OWN || own_orthogonal + own_diagonal == 0) return 0;
    score = std::max(score, 0);

    for (int k = 0; open_sides > 1 && k < 4; k++) {
        const int next = pos + delta[k];
        if (board[next] != EMPTY && (board[next] != m_other || countlib(next) > 1)) continue;
        const auto count_own = [&](int from, int to) {
            return static_cast<int>(
                std::count_if(delta + from, delta + to, [&](int step) { return board[next + step] == m_color; }));
        };
        if (edges_at(next) + count_own(0, 4) != 3 || edges_at(next) + count_own(4, 8) <= 2) continue;
        score += opponents && m_capture_dead ? 30 : 20;
        break;
    }
    score += 4 * open_sides;
    if (own_status == OWN_INVINCIBLE) {
        score += own_orthogonal + (own_orthogonal > 1 ? 0 : own_diagonal) + (own_strings > 1 ? 5 * own_strings : 0);
    } else if (open_sides > 2) {
        score += own_diagonal;
    }
    if (opponents > 1) score += 10 * (opponents - 1);
    const int reading = static_cast<int>(20 * m_reading_hot[pos]), owl = static_cast<int>(20 * m_owl_hot[pos]);
    if (score > 0) score = std::max(score + reading + owl, 1);
    DEBUG_func(TRACE_AFTERMATH, "Score %1m = %d (hotspot bonus %d + %d)\n", pos, score, reading, owl);
    return is_ko(pos, m_color, nullptr) ? (score + 1) / 2 : score;
}

// A move in the eye space may take liberties from the own stones and so save what was dead.
bool Aftermath::SplitHelpsOpponent(int pos) const {
    const int liberties = Liberties(pos, 5);
    const bool loses_liberties = std::any_of(
        delta, delta + 4, [&](int step) { return board[pos + step] == m_color && countlib(pos + step) > liberties; });
    if (liberties > 4 || !loses_liberties || !trymove(pos, m_color, "aftermath_genmove", NO_MOVE)) return false;
    int adj[STRING_LIST_ROOM];
    const int count = chainlinks(pos, adj);
    const int* const safer = std::find_if(adj, adj + count, [&](int str) {
        return worm[str].attack_codes[0] && find_defense(str, nullptr) > worm[str].defense_codes[0];
    });
    popgo();
    if (safer != adj + count) return Found(1, "Blunder: %1m becomes tactically safer after %1m\n", *safer, pos);
    const int* const revived = std::find_if(
        adj, adj + count, [&](int str) { return dragon[str].status == DEAD && !owl_does_attack(pos, str, nullptr); });
    if (revived != adj + count) return Found(1, "Blunder: %1m becomes more alive after %1m\n", *revived, pos);
    return false;
}

bool Aftermath::SplitIsSound(int pos) const {
    int own = NO_MOVE;
    for (const int step : delta) {
        if (board[pos + step] == m_color) own = pos + step;
    }
    return !is_illegal_ko_capture(pos, m_color) && safe_move(pos, m_color) &&
           (IsStrong(own) || owl_does_defend(pos, own, nullptr) == WIN) &&
           blunder_size(pos, m_color, nullptr, nullptr) == 0.0f && !SplitHelpsOpponent(pos);
}

int Aftermath::SplitEyeSpace() {
    int scores[BOARDSIZE] = {};
    for (int pos = 21; pos < POINT_LIMIT; pos++) {
        if (IsOpenPoint(pos) && !is_self_atari(pos, m_color)) scores[pos] = SplitScore(pos);
    }
    for (;;) {
        int* const best = std::max_element(scores, scores + BOARDSIZE);
        const int pos = static_cast<int>(best - scores);
        if (*best <= 0) return NO_MOVE;
        if (SplitIsSound(pos)) return Found(pos, "Splitting eyespace at %1m\n", pos);
        *best = 0;
    }
}

// --- the last liberties of dead stones

int Aftermath::FillingTarget(int pos) const {
    const auto is_weak = [&](int k) {
        const int own = pos + delta[k];
        if (board[own] != m_color) return true;
        const dragon_data2& d = dragon_record(own);
        return d.safety == INESSENTIAL || (d.safety == ALIVE && d.owl_status == DEAD);
    };
    for (int k = 0; k < 8; k++) {
        const int next = pos + delta[k];
        if (board[next] != m_other || is_one_of(dragon[next].status, {ALIVE, UNKNOWN}) ||
            (IsSettledDead(next) && !m_capture_dead) || dragon_record(next).safety == INESSENTIAL) {
            continue;
        }
        if (k < 4 || (is_weak(0) && is_weak(1) && is_weak(2) && is_weak(3))) return next;
    }
    return NO_MOVE;
}

// The point itself, or the liberty with which the new string has to be extended first
int Aftermath::FillingMove(int pos, int* protected_stone) const {
    *protected_stone = NO_MOVE;
    for (int k = 3; k >= 0; k--) {
        const int own = pos + delta[k];
        if (board[own] == m_color && dragon_record(own).safety != INESSENTIAL) *protected_stone = own;
    }
    if (!trymove(pos, m_color, "aftermath_genmove", NO_MOVE)) return NO_MOVE;
    int found = pos, pushed = 1;
    while (*protected_stone != NO_MOVE && countlib(pos) == 1) {
        const int lib = only_liberty(pos);
        if (!trymove(lib, m_color, "aftermath_genmove", NO_MOVE)) break;
        found = lib;
        pushed++;
    }
    if (*protected_stone != NO_MOVE && countlib(pos) == 1) found = NO_MOVE;
    while (pushed-- > 0) popgo();
    return found;
}

int Aftermath::FillLiberties() {
    for (int pos = 21; pos < POINT_LIMIT; pos++) {
        int own = NO_MOVE;
        const int target = IsOpenPoint(pos) ? FillingTarget(pos) : NO_MOVE;
        const int found = target == NO_MOVE ? NO_MOVE : FillingMove(pos, &own);
        if (found == NO_MOVE || (own != NO_MOVE && (board[found] != EMPTY || is_self_atari(found, m_color))) ||
            owl_does_attack(found, target, nullptr) != WIN) {
            continue;
        }
        if (own != NO_MOVE && !owl_does_defend(found, own, nullptr)) {
            int result = 0;
            owl_analyze_semeai_after_move(found, m_color, target, own, &result, nullptr, nullptr, 1, nullptr, 0);
            if (result != 0) continue;
        }
        if (own != NO_MOVE && blunder_size(found, m_color, nullptr, nullptr) != 0.0f) continue;
        return Found(found, "Filling opponent liberty at %1m\n", found);
    }
    return NO_MOVE;
}

int Aftermath::AttackByTactics() {
    for (int pos = 21; pos < POINT_LIMIT; pos++) {
        if (board[pos] != m_other || (worm[pos].unconditional_status != UNKNOWN && !m_capture_dead) ||
            !is_one_of(dragon_record(pos).safety, {DEAD, TACTICALLY_DEAD}) || worm[pos].attack_codes[0] == 0) {
            continue;
        }
        const int capture = worm[pos].attack_points[0];
        ZAV_ASSERT(board[capture] == EMPTY, "board[pos] == EMPTY", capture);
        if (is_legal(capture, m_color)) return Found(capture, "Tactically attack %1m at %1m\n", pos, capture);
    }
    return NO_MOVE;
}

int aftermath_genmove(int color, int do_capture_dead, int allowed_moves[]) {
    ZAV_ASSERT(IS_STONE(color), "IS_STONE(color)", NO_MOVE);
    const int found = Aftermath(color, do_capture_dead).FindMove();
    return allowed_moves && !allowed_moves[found] ? NO_MOVE : found;
}

}  // namespace zavgo
