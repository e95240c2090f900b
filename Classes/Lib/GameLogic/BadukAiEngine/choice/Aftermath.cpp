/*
 * Chooses one move for a colour at the end of a game, when what is left is to take, enclose or
 * make sure. It builds on worm and dragon data that must already describe the current board. A
 * SettledMap first measures how far points lie from settled stones; Aftermath then runs its stages
 * in a fixed order, and the first that finds a move decides. Early stages are cheap and work by
 * pattern and distance, while later ones try stones on the board and ask the readers, taking back
 * what they tried. NO_MOVE means that nothing is left to do.
 */
#include <algorithm>

#include "BadukAiEngine/analysis/Analysis.h"
#include "BadukAiEngine/board/Board.h"
#include "BadukAiEngine/choice/Choice.h"
#include "BadukAiEngine/choice/Reasons.h"
#include "BadukAiEngine/life/Life.h"
#include "BadukAiEngine/reading/Reading.h"

// Moves that clean up a decided game, until the fate of every stone is beyond dispute

namespace zavgo {

// UNREACHED lies below SETTLED, so a test for "at most SETTLED" covers both, and real distances
// start at 1.
const int SETTLED = 0, UNREACHED = -1;

// Distance of the empty points, and of the stones next to them, from what is settled for the colour
struct SettledMap {
    int distance[BOARDSIZE];
    int closest_opponent = NO_MOVE, closest_own = NO_MOVE;

    // With capture_dead, only invincible own stones are settled. Without it, own stones that are
    // unconditionally alive and opposing stones that are unconditionally dead count too, so dead
    // stones may stay on the board and still serve as a border.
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
        // Rounds must run with rising d, because each builds on the numbers of the one before.
        // Each further round needs a newly numbered empty point, so the loop comes to an end.
        for (int d = 0; Spread(d, color); d++) {}
    }

    // o and x are settled stones, O and X stones that the map does not reach.
    void Show() const {
        for (int row = 0; row < board_size; row++) {
            for (int column = 0; column < board_size; column++) {
                const int pos = point_at(row, column), d = distance[pos];
                if (d > SETTLED) {
                    gprintf("%o%s%d", d < 10 ? " " : "", d);
                } else {
                    // The board value picks the letter: empty, white, black. The question mark
                    // cannot appear, since settled points are stones.
                    gprintf("%o %c", (d == SETTLED ? "?ox" : ".OX")[int{board[pos]}]);
                }
            }
            gprintf("%o\n");
        }
        const auto show_closest = [&](const char* whose, int pos) {
            gprintf("Closest %s %1m", whose, pos);
            if (pos != NO_MOVE) gprintf("%o, distance %d", distance[pos]);
            gprintf("%o\n");
        };
        show_closest("opponent", closest_opponent);
        show_closest("own", closest_own);
    }

private:
    // Distances spread from settled stones and then through empty points. A stone that received a
    // number does not pass it on, so the map does not reach through unsettled stones.
    bool Touches(int pos, int d) const {
        return std::any_of(delta, delta + 4, [&](int step) {
            const int next = pos + step;
            return ON_BOARD1(next) && distance[next] == d && (d == 0 || board[next] == EMPTY);
        });
    }

    // Gives d + 1 to the unreached neighbours of distance d and tells whether an empty point was
    // among them. Writing into the array during the scan is harmless, because a new d + 1 is never
    // taken for d. Empty points beside a settled stone get 1; stones are left out of that round,
    // so an unsettled stone has at least 2.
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
            // Rounds move outward, so the first stone found of a colour is the closest one; among
            // equals the lowest position stays.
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
        if (debug & TRACE_AFTERMATH) m_map.Show();
    }

    // The order of the table is the order of preference, and a later stage is not asked once one
    // has answered. The test for a found move relies on NO_MOVE being zero.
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
    // A picture of the board taken at construction. It stays right during the stages because each
    // trial move is taken back before a stage returns; after a real move a new object is needed.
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
    // Traces the choice and hands back its first argument, so a stage can report and return in one
    // expression.
    template <class... Arguments>
    static int Found(int pos, const char* format, Arguments... arguments) {
        DEBUG_func(TRACE_AFTERMATH, format, arguments...);
        return pos;
    }
};

// --- quick answers

int Aftermath::PlayReplacement() {
    // Looks for an open point where an own move is found meaningless but another move is named in
    // its place, and plays that other move.
    for (int pos = 21; pos < POINT_LIMIT; pos++) {
        int replacement = NO_MOVE;
        if (IsOpenPoint(pos) && unconditionally_meaningless_move(pos, m_color, &replacement) &&
            replacement != NO_MOVE) {
            return Found(replacement, "Replacement move for %1m at %1m\n", pos, replacement);
        }
    }
    return NO_MOVE;
}

// A point on the first line, beneath an own stone that has the opponent's stones on both sides
int Aftermath::CloseEdge() {
    // Scores are twenty times the summed hotspot values and must exceed 5: a sum of 0.5 gives 10
    // and passes, 0.25 gives 5 and does not.
    int best = NO_MOVE, best_score = 5;
    for (int pos = 21; pos < POINT_LIMIT; pos++) {
        const int liberties = board[pos] == EMPTY ? Liberties(pos, 3) : 0;
        // An occupied point counts as 0 liberties and drops out here. A point where the opponent
        // would put himself in atari needs no closing.
        if (liberties <= 2 || is_self_atari(pos, m_other)) continue;
        for (int k = 0; k < 4; k++) {
            // delta[k] must lead off the board, so the own stone stands on the opposite side of
            // the point, and side runs along the edge.
            const int own = pos - delta[k], side = delta[(k + 1) % 4];
            if (board[pos + delta[k]] != GRAY || board[own] != m_color || board[own + side] != m_other ||
                board[own - side] != m_other) {
                continue;
            }
            const int own_liberties = countlib(own);
            // The move has to bring more liberties than the own string has now; an equal number
            // will do only when that is more than four.
            if (own_liberties >= liberties && !(own_liberties > 4 && own_liberties == liberties)) continue;
            const int score = static_cast<int>(20 * (m_owl_hot[pos] + m_reading_hot[pos]));
            if (!IsStrong(own) || score <= best_score) continue;
            best = pos;
            best_score = score;
        }
    }
    // Only the best point is checked for safety. If it fails, the stage gives up instead of trying
    // the next one.
    return best != NO_MOVE && safe_move(best, m_color) == WIN ? Found(best, "Closing edge at %1m\n", best) : NO_MOVE;
}

int Aftermath::TakeStonesInAtari() {
    for (int pos = 21; pos < POINT_LIMIT; pos++) {
        if (board[pos] != m_other || IsSettledDead(pos) || countlib(pos) != 1) continue;
        const bool touches_settled = std::any_of(
            delta, delta + 4, [&](int step) { return ON_BOARD1(pos + step) && m_map.distance[pos + step] == SETTLED; });
        // A single stone is left alone if taking it would put the capturing stone in atari, as in
        // a ko; two or more stones are taken regardless. Dead stones that are settled are left to
        // the next stage.
        const int lib = only_liberty(pos);
        if (touches_settled && (countstones(pos) > 1 || !is_self_atari(lib, m_color))) return lib;
    }
    return NO_MOVE;
}

int Aftermath::CaptureTheDead() {
    // Under rules where dead stones may stay, there is nothing to take off.
    if (!m_capture_dead) return NO_MOVE;
    int best = NO_MOVE, best_score = 0;
    for (int pos = 21; pos < POINT_LIMIT; pos++) {
        if (board[pos] != EMPTY || m_map.distance[pos] == UNREACHED) continue;
        int score = 0;
        bool touches_dead = false;
        for (int k = 0; k < 4; k++) {
            const int next = pos + delta[k];
            // Empty neighbours weigh twice as much as dead stones: two empty sides and one dead
            // stone give 5, three dead stones give 3. This favours stones with liberties of their
            // own.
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
    // When each such point would be self-atari or none exists, any legal point beside a settled
    // stone and an opposing one is accepted.
    for (int pos = 21; pos < POINT_LIMIT; pos++) {
        if (board[pos] == EMPTY && m_map.distance[pos] == 1 && has_neighbor(pos, m_other) && is_legal(pos, m_color)) {
            return pos;
        }
    }
    return NO_MOVE;
}

// --- towards stones that are not settled yet

int Aftermath::ApproachScore(int pos) const {
    // Adds up the four sides. An own string is worth 7 to 11: five stones with two liberties get 7
    // + 2 + 2 = 11. An opposing string gets 1 to 3, more if a stone of his here would keep or
    // raise its liberties: from 3 to 4 gives 1 + 1 + 1 = 3.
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
        // The same string met from a second side costs a point, as there is less to gain by
        // joining it again.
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
    // A point that touches no unsettled stone gets 0, and BestApproach accepts only scores above
    // that.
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
    // The own stone is preferred unless capture_all_dead is set and the opposing stone is strictly
    // closer.
    if (own != NO_MOVE && (target == NO_MOVE || !capture_all_dead || m_map.distance[own] <= m_map.distance[target])) {
        target = own;
    }
    if (target == NO_MOVE) return NO_MOVE;
    // At distance 2 the stone already touches a point beside the settled stones, so several points
    // may do and the best of them is chosen by score. That point has distance 1 and the walk below
    // is skipped.
    if (m_map.distance[target] == 2) {
        if (const int better = BestApproach()) target = better;
    }
    while (m_map.distance[target] > 1) {
        // Walks back from the stone to the settled stones, one lower number at a time: from 4 over
        // 3 and 2 to 1. The move is played at 1, next to what is settled, so the connection grows
        // from the safe side.
        const int* const step = std::find_if(delta, delta + 4, [&](int s) {
            return board[target + s] == EMPTY && m_map.distance[target + s] == m_map.distance[target] - 1;
        });
        if (step == delta + 4) return NO_MOVE;
        target += *step;
    }
    return board[target] == EMPTY && is_legal(target, m_color) ? target : NO_MOVE;
}

// --- splitting an eye space that no stone reaches

// What stands around a point in an eye space, and what a stone there would be good for
class SplitPoint {
public:
    SplitPoint(int pos, int color) : m_pos(pos), m_color(color), m_other(OTHER_COLOR(color)) {
        // The four straight neighbours come before the diagonals, so an opposing dragon met beside
        // the point is not counted once more from a corner.
        for (int k = 0; k < 8; k++) {
            if (board[pos + delta[k]] == EMPTY) m_open_sides += k < 4;
            if (board[pos + delta[k]] == m_other) AddOpponent(pos + delta[k], k < 4);
            if (board[pos + delta[k]] == color) AddOwn(pos + delta[k], k < 4);
        }
    }

    // Whether own stones that live are around the point, and no living stones of the opponent next to it
    bool IsInside() const { return m_open_sides > 0 && m_owner_lives && !m_opponent_lives; }

    // Each open side counts 4. Two empty sides that also complete an eye give 8 + 20 = 28. For an
    // invincible owner with two own strings beside the point, two empty sides and no gain, the sum
    // is 8 + 2 + 5 * 2 = 20. Each opposing dragon beyond the first adds 10, since the move
    // separates them.
    int Score(bool capture_dead) const {
        int score = std::max(m_gain, 0) + 4 * m_open_sides;
        if (m_open_sides > 1 && MakesEyeBeside()) score += m_opponents && capture_dead ? 30 : 20;
        if (m_owner_is_invincible) {
            score +=
                m_own_beside + (m_own_beside > 1 ? 0 : m_own_diagonal) + (m_own_strings > 1 ? 5 * m_own_strings : 0);
        } else if (m_open_sides > 2) {
            score += m_own_diagonal;
        }
        return score + (m_opponents > 1 ? 10 * (m_opponents - 1) : 0);
    }

private:
    const int m_pos, m_color, m_other;
    int m_gain = 0;        // dead stones pressed, own strings helped
    int m_open_sides = 0;  // empty or held by the opponent
    int m_opponents = 0, m_own_strings = 0, m_own_beside = 0, m_own_diagonal = 0;
    bool m_opponent_lives = false, m_owner_lives = false, m_owner_is_invincible = false;
    // Eight neighbours add at most one entry each. Dragons and strings can share the list because
    // they belong to different colours and so never have the same origin.
    int m_seen[8], m_seen_count = 0;  // origins of the opponent's dragons and of own strings

    bool IsNew(int origin) {
        if (std::find(m_seen, m_seen + m_seen_count, origin) != m_seen + m_seen_count) return false;
        m_seen[m_seen_count++] = origin;
        return true;
    }
    int Liberties(int limit) const { return approxlib(m_pos, m_color, limit, nullptr); }

    void AddOpponent(int str, bool beside) {
        const bool dead = dragon[str].status == DEAD;
        // Only a living stone straight beside the point counts against it; one at a diagonal does
        // not.
        m_opponent_lives |= beside && dragon[str].status == ALIVE;
        if (!IsNew(dragon[str].origin)) return;
        if (!beside) {
            m_gain += dead;
            return;
        }
        m_open_sides++;
        m_opponents++;
        // Pressing matters more for larger groups and most in atari: three dead stones with one
        // liberty give 2 + 3 = 5, a single one with three liberties gives 1.
        if (dead) m_gain += (countlib(str) <= 2 && countstones(str) > 2 ? 2 : 1) + (countlib(str) == 1 ? 3 : 0);
    }

    void AddOwn(int str, bool beside) {
        m_owner_is_invincible |= dragon_record(str).safety == INVINCIBLE;
        m_owner_lives |= m_owner_is_invincible || dragon[str].status == ALIVE;
        if (!beside) {
            m_own_diagonal++;
            return;
        }
        m_own_beside++;
        const int liberties = countlib(str);
        if (IsNew(find_origin(str))) {
            m_own_strings++;
            if (countstones(str) == 1) m_gain += 2;
            // A stone here that leaves an own string with fewer liberties than before costs more
            // than joining a lone stone brings in.
            if (liberties <= 5 && liberties > Liberties(5)) m_gain -= 5;
        }
        if (liberties <= 2 && Liberties(3) > 2) m_gain += WorthOfHelping(find_origin(str));
    }

    // A string short of liberties matters most where it shuts in dead stones that have room.
    int WorthOfHelping(int origin) const {
        bool near_dead = false, has_room = false;
        for (int k = 0; k < 4; k++) {
            const int beside = origin + delta[k];
            near_dead |= board[beside] == m_other && dragon[beside].status == DEAD;
            has_room |= board[beside] == EMPTY && !is_self_atari(beside, m_other);
        }
        // 1 without dead stones beside it, 3 if there are some, and 5 if the opponent could also
        // still play next to it without being in atari.
        return !near_dead ? 1 : has_room ? 5 : 3;
    }

    // Whether the stone would complete an eye at a point next to it
    bool MakesEyeBeside() const {
        for (int k = 0; k < 4; k++) {
            const int eye = m_pos + delta[k];
            // An opposing string in atari beside the point has the point as its last liberty, so
            // the move removes it and leaves room for an eye.
            if (board[eye] != EMPTY && (board[eye] != m_other || countlib(eye) > 1)) continue;
            const auto count = [&](int from, int to, int content) {
                return std::count_if(delta + from, delta + to, [&](int step) { return board[eye + step] == content; });
            };
            const auto edges = count(0, 4, GRAY);
            // The fourth side of the eye is the point itself, so three must be edge or own. Edges
            // also count towards the corners: in the middle three own diagonals are needed, on the
            // side two, in the corner one.
            if (edges + count(0, 4, m_color) == 3 && edges + count(4, 8, m_color) > 2) return true;
        }
        return false;
    }
};

int Aftermath::SplitScore(int pos) const {
    const SplitPoint point(pos, m_color);
    if (!point.IsInside()) return 0;
    int score = point.Score(m_capture_dead);
    const int reading = static_cast<int>(20 * m_reading_hot[pos]), owl = static_cast<int>(20 * m_owl_hot[pos]);
    // Hotspot values can shift the order, but a usable point keeps at least 1 and is not lost.
    if (score > 0) score = std::max(score + reading + owl, 1);
    DEBUG_func(TRACE_AFTERMATH, "Score %1m = %d (hotspot bonus %d + %d)\n", pos, score, reading, owl);
    // A ko is worth half, rounded up, so 7 becomes 4 and 1 stays 1.
    return is_ko(pos, m_color, nullptr) ? (score + 1) / 2 : score;
}

// A move in the eye space may take liberties from the own stones, and so save stones that were dead.
bool Aftermath::SplitHelpsOpponent(int pos) const {
    const int liberties = Liberties(pos, 5);
    const bool loses_liberties = std::any_of(
        delta, delta + 4, [&](int step) { return board[pos + step] == m_color && countlib(pos + step) > liberties; });
    // trymove stands last in the condition, so a stone is on the board only when the function goes
    // on, and exactly one popgo has to follow.
    if (liberties > 4 || !loses_liberties || !trymove(pos, m_color, "aftermath_genmove", NO_MOVE)) return false;
    int adj[STRING_LIST_ROOM];
    const int count = chainlinks(pos, adj);
    // The worm data dates from before the move, while find_defense reads with the stone in place.
    // A better defence code now means that the move helped a string that could be captured.
    const int* const safer = std::find_if(adj, adj + count, [&](int str) {
        return worm[str].attack_codes[0] && find_defense(str, nullptr) > worm[str].defense_codes[0];
    });
    popgo();
    if (safer != adj + count) return Found(1, "Blunder: %1m becomes tactically safer after %1m\n", *safer, pos);
    // Runs after popgo because owl_does_attack is given the move itself. A dead dragon that this
    // move no longer attacks successfully has come back to life.
    const int* const revived = std::find_if(
        adj, adj + count, [&](int str) { return dragon[str].status == DEAD && !owl_does_attack(pos, str, nullptr); });
    if (revived != adj + count) return Found(1, "Blunder: %1m becomes more alive after %1m\n", *revived, pos);
    return false;
}

bool Aftermath::SplitIsSound(int pos) const {
    // SplitScore gives points only where a living own stone is around, so one is found here. The
    // last match wins, which may be a diagonal one.
    int own = NO_MOVE;
    for (const int step : delta) {
        if (board[pos + step] == m_color) own = pos + step;
    }
    // Quick tests stand first and the ones that read deeply last. Any result of safe_move other
    // than 0 will do here, whereas closing an edge demands WIN.
    return !is_illegal_ko_capture(pos, m_color) && safe_move(pos, m_color) &&
           (IsStrong(own) || owl_does_defend(pos, own, nullptr) == WIN) &&
           blunder_size(pos, m_color, nullptr, nullptr) == 0.0f && !SplitHelpsOpponent(pos);
}

int Aftermath::SplitEyeSpace() {
    int scores[BOARDSIZE] = {};
    for (int pos = 21; pos < POINT_LIMIT; pos++) {
        if (IsOpenPoint(pos) && !is_self_atari(pos, m_color)) scores[pos] = SplitScore(pos);
    }
    // Tries candidates from the highest score down and clears each one that fails, so the costly
    // checks run only until the first sound move, and the loop ends when no positive score is
    // left.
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
    // A side without an own stone counts as weak as well, so a point with no own stones beside it
    // passes all four tests.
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
        // An opposing stone at a diagonal is a target only if no own stone beside the point needs
        // care.
        if (k < 4 || (is_weak(0) && is_weak(1) && is_weak(2) && is_weak(3))) return next;
    }
    return NO_MOVE;
}

// The point itself or, if the stone would be in atari there, the liberty that has to be played first
int Aftermath::FillingMove(int pos, int* protected_stone) const {
    *protected_stone = NO_MOVE;
    // Runs downwards so that the first direction with an own stone worth keeping has the last
    // word.
    for (int k = 3; k >= 0; k--) {
        const int own = pos + delta[k];
        if (board[own] == m_color && dragon_record(own).safety != INESSENTIAL) *protected_stone = own;
    }
    if (!trymove(pos, m_color, "aftermath_genmove", NO_MOVE)) return NO_MOVE;
    int found = pos, pushed = 1;
    // While the stone is in atari and there is an own stone to protect, its last liberty is played
    // too. The latest of these moves is returned, because it has to be on the board before the
    // point itself can be filled.
    while (*protected_stone != NO_MOVE && countlib(pos) == 1) {
        const int lib = only_liberty(pos);
        if (!trymove(lib, m_color, "aftermath_genmove", NO_MOVE)) break;
        found = lib;
        pushed++;
    }
    // Must be asked before the stones are taken back, since it reads the position with them. If
    // the stone is still in atari, there is no good order of moves.
    if (*protected_stone != NO_MOVE && countlib(pos) == 1) found = NO_MOVE;
    while (pushed-- > 0) popgo();
    return found;
}

int Aftermath::FillLiberties() {
    for (int pos = 21; pos < POINT_LIMIT; pos++) {
        int own = NO_MOVE;
        const int target = IsOpenPoint(pos) ? FillingTarget(pos) : NO_MOVE;
        const int found = target == NO_MOVE ? NO_MOVE : FillingMove(pos, &own);
        // After a capture the last liberty may be a point where a stone still stands on the real
        // board, so it is checked for being empty.
        if (found == NO_MOVE || (own != NO_MOVE && (board[found] != EMPTY || is_self_atari(found, m_color))) ||
            owl_does_attack(found, target, nullptr) != WIN) {
            continue;
        }
        // If the own stones could not be defended after the move, it is accepted only when the
        // analysis of the fight between both groups gives 0 as its first result.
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
        // The attack point was stored with the worm data, so it has to be empty as long as the
        // board has not changed since then.
        const int capture = worm[pos].attack_points[0];
        ZAV_ASSERT(board[capture] == EMPTY, "board[pos] == EMPTY", capture);
        if (is_legal(capture, m_color)) return Found(capture, "Tactically attack %1m at %1m\n", pos, capture);
    }
    return NO_MOVE;
}

// A null allowed_moves permits everything. Otherwise a move that is not allowed turns into
// NO_MOVE, and no second choice is looked for.
int aftermath_genmove(int color, int do_capture_dead, int allowed_moves[]) {
    ZAV_ASSERT(IS_STONE(color), "IS_STONE(color)", NO_MOVE);
    const int found = Aftermath(color, do_capture_dead).FindMove();
    return allowed_moves && !allowed_moves[found] ? NO_MOVE : found;
}

}  // namespace zavgo
