/*
 * Candidates are scored in connection distance, where lower is better and the traces call 1000
 * units 0.1. Two maps hold the distances from either end. ConnectionMoves collects the points
 * close to both, corrects their scores by the stones around them, sorts them and cuts off the
 * tail. connection_move_candidates uses it between two strings, break_in_move_candidates between a
 * string and a goal area. The maps are static and shared by the calls of a function, so one list
 * has to be finished before the same function is entered again.
 */
#include <algorithm>
#include <cstdio>
#include <memory>
#include <utility>

#include "BadukAiEngine/board/Board.h"
#include "BadukAiEngine/reading/Reading.h"

// Moves worth trying to connect two strings or to cut them: the points that lie between them by connection distance

namespace zavgo {

const int REACH = 30510;  // points farther away from a string are not tried
const int BREAK_IN_REACH = 25010;

// Two points are linked if they are the same, or if one string of color with at most three
// liberties has both as liberties. Looking only at the strings beside a is enough, because such a
// string has to touch a.
int linked_vulnerabilities(int a, int b, int color) {
    if (a == NO_MOVE || b == NO_MOVE) return 0;
    if (a == b) return 1;
    for (int k = 0; k < 4; k++) {
        const int next = a + delta[k];
        if (board[next] == color && countlib(next) <= 3 && liberty_of_string(b, next)) return 1;
    }
    return 0;
}

// Whether a stone that was just played can be captured, at once or in a ladder
static bool is_caught(int str) {
    // A stone with three or more liberties counts as not caught without any reading, and so does a
    // code below WIN.
    const int liberties = countlib(str);
    return (liberties == 2 && simple_ladder(str, nullptr) == WIN) || (liberties == 1 && attack(str, nullptr) == WIN);
}

// Plays point, then the cut by the other side, and asks whether the cutting stone is caught. A cut
// that cannot be played counts as caught, but a point that cannot be played gives 0. Each
// successful trymove needs its own popgo.
int cut_stone_capturable(int color, int point, int cut_point) {
    if (!trymove(point, color, "cut_stone-A", NO_MOVE)) return 0;
    bool caught = true;
    if (trymove(cut_point, OTHER_COLOR(color), "cut_stone-B", NO_MOVE)) {
        caught = is_caught(cut_point);
        popgo();
    }
    popgo();
    return caught;
}

// A self-atari is acceptable only if it captures in a ko, or if it is a single stone whose captor would be caught.
static bool connection_move_acceptable(int pos, int color) {
    if (!is_self_atari(pos, color) || is_ko(pos, color, nullptr)) return true;
    const int other = OTHER_COLOR(color);
    int lib;
    // With a friendly neighbour more than a single stone would be lost, and a captor with over two
    // liberties is beyond what is_caught reads. approxlib also fills lib, so it must run before
    // the last test.
    if (has_neighbor(pos, color) || approxlib(pos, color, 1, &lib) == 0 || approxlib(lib, other, 3, nullptr) > 2) {
        return false;
    }
    // If the opponent cannot play on the last liberty, he cannot capture there, and the move is
    // accepted.
    if (!trymove(lib, other, "throw_in", NO_MOVE)) return true;
    const bool caught = is_caught(lib);
    popgo();
    return caught;
}

static void trace_change(int move, int change, const char* reason) {
    if (!verbose) return;
    char units[16];
    std::snprintf(units, sizeof units, "%+g", in_units(change));
    gprintf("%o%1M %s, %s\n", move, units, reason);
}

class ConnectionMoves {
public:
    ConnectionMoves(int str1, int str2, int mover, const connection_data& map1, const connection_data& map2, int total)
        : m_str1(str1),
          m_str2(str2),
          m_color(board[str1]),
          m_other(OTHER_COLOR(m_color)),
          m_mover(mover),
          m_map1(map1),
          m_map2(map2),
          m_total(total) {}

    // Writes the moves, the best first, and returns how many there are. The bounds are the distances from each end to
    // the other.
    int Rank(int bound1, int bound2, int max_score, int moves[]) {
        // The order of these steps matters: Propose may still lower a score while points are
        // collected, the adjustment must be added once per move, and Cut relies on sorted scores.
        for (int i = 0; i < m_map1.queue_end; i++) Collect(m_map1.queue[i], bound1, bound2);
        for (int i = 0; i < m_count; i++) m_scores[i] += Adjustment(m_moves[i]);
        Sort();
        const int kept = Cut(max_score);
        std::copy_n(m_moves, kept, moves);
        return kept;
    }

private:
    int m_str1, m_str2, m_color, m_other, m_mover;
    const connection_data &m_map1, &m_map2;
    int m_total;
    int m_moves[BOARD_POINTS], m_scores[BOARD_POINTS], m_count = 0;

    // A point proposed again keeps its lower, better score. Since points are unique, the list
    // cannot outgrow BOARD_POINTS.
    void Propose(int pos, int score) {
        int* found = std::find(m_moves, m_moves + m_count, pos);
        if (found != m_moves + m_count) {
            m_scores[found - m_moves] = std::min(m_scores[found - m_moves], score);
            return;
        }
        m_moves[m_count] = pos;
        m_scores[m_count++] = score;
    }
    bool ProposeAcceptable(int pos, int score) {
        if (!connection_move_acceptable(pos, m_mover)) return false;
        Propose(pos, score);
        return true;
    }

    // PathTo1 and PathTo2 take off the delta of the point, while DistanceOver leaves it in: a
    // distance of 12000 with a delta of 10000 gives a path of 2000.
    int PathTo1(int pos) const { return m_map1.distances[pos] - m_map1.deltas[pos]; }
    int PathTo2(int pos) const { return m_map2.distances[pos] - m_map2.deltas[pos]; }
    int DistanceOver(int pos) const { return m_map1.distances[pos] + m_map2.distances[pos]; }

    void Collect(int pos, int bound1, int bound2) {
        const int SLACK = 2000, FARTHEST = 25000;
        // Each bound is the distance from one end to the other, so a point more than 2000 beyond
        // it cannot lie on a short way between them.
        if (m_map2.distances[pos] > bound2 + SLACK || m_map1.distances[pos] > bound1 + SLACK) return;
        const int d1 = PathTo1(pos), d2 = PathTo2(pos);
        int score = d1 + d2;
        if (score > FARTHEST) return;
        trace("%oMove %1m, (%f, %f, %f, %f)\n", pos, in_units(m_map1.distances[pos]), in_units(m_map1.deltas[pos]),
              in_units(m_map2.distances[pos]), in_units(m_map2.deltas[pos]));
        trace("%o  %f, primary distance\n", in_units(score));
        // The bonus needs each path to be shorter than one and a half times the other: 8000 and
        // 10000 give 18000 - 1000 = 17000, while 8000 and 12000 get none.
        if (d2 < 3 * d1 / 2 && d1 < 3 * d2 / 2) {
            score -= 1000;
            trace("%o  -0.1, well balanced\n");
        }
        const int from = m_map1.coming_from[pos];
        // Both maps reached pos through the same point, so the way between the ends can pass there
        // without touching pos. NO_MOVE says nothing of the kind and must not match.
        if (from != NO_MOVE && from == m_map2.coming_from[pos]) {  // a detour
            trace("%o  discarded, not between strings\n");
        } else if (board[pos] == EMPTY) {
            if (!ProposeAcceptable(pos, score)) trace("%o  discarded, self atari\n");
        } else if (board[pos] == m_other) {
            CollectAtOpponent(pos, score);
        } else {
            CollectVulnerabilities(pos, score);
        }
    }

    // Stones in the way are captured, or saved by the side that cuts.
    void CollectAtOpponent(int str, int score) {
        int attack_point = NO_MOVE, defense_point = NO_MOVE;
        // A defence is looked for only if the string can be attacked, so a capture with no defence
        // means stones that are already lost.
        const int capture = attack(str, &attack_point), defense = capture ? find_defense(str, &defense_point) : 0;
        trace("%o  attack with code %d at %1m, defense with code %d at %1m\n", capture, attack_point, defense,
              defense_point);
        if (!capture) return;
        // The cutting side needs a point that saves its string, and without one there is nothing
        // to propose. A score of 12000 becomes 7000 here.
        if (m_mover != m_color) {
            if (!defense || defense_point == NO_MOVE) return;
            trace("%o  -0.5 at %1m, defending a string\n", defense_point);
            Propose(defense_point, score - 5000);
            return;
        }
        // Stones without a defence need not be captured now, and an attack point farther from the
        // ends than str helps less, so both cost 5000. From 12000 the capture then comes to 15500
        // instead of 10500.
        if (!defense || DistanceOver(attack_point) > DistanceOver(str)) {
            score += 5000;
            trace(defense ? "%o  +0.5, attack point not on shortest path\n" : "%o  +0.5, no defense\n");
        }
        trace("%o  -0.15 at %1m, capturing a string\n", attack_point);
        Propose(attack_point, score - 1500);
    }

    void CollectVulnerabilities(int pos, int score) {
        // pos holds a stone of the connecting colour, so the moves go to the weak points that the
        // maps keep for it. Pairs with a missing point fail linked_vulnerabilities, and a point
        // met in several pairs is merged by Propose.
        const int weak1[2] = {m_map1.vulnerable1[pos], m_map1.vulnerable2[pos]};
        const int weak2[2] = {m_map2.vulnerable1[pos], m_map2.vulnerable2[pos]};
        for (auto [i, j] : {std::pair{1, 1}, {0, 1}, {1, 0}, {0, 0}}) {
            if (!linked_vulnerabilities(weak1[i], weak2[j], m_color)) continue;
            ProposeVulnerability(weak1[i], score);
            if (weak2[j] != weak1[i]) ProposeVulnerability(weak2[j], score);
        }
    }
    void ProposeVulnerability(int pos, int score) {
        if (ProposeAcceptable(pos, score)) trace("%o  +0.0 at %1m, vulnerability\n", pos);
    }

    // Whether the move and the opponent's stones beside it lie directly between the two ends
    bool OpensPath(int move, int neighbor) const {
        const int NEAR = 5000;
        // For each end, either the move or the neighbour must be within 5000. The neighbour must
        // also be nearer to both ends than m_total.
        return (PathTo1(move) <= NEAR || PathTo1(neighbor) <= NEAR) &&
               (PathTo2(move) <= NEAR || PathTo2(neighbor) <= NEAR) && m_map1.distances[neighbor] < m_total &&
               m_map2.distances[neighbor] < m_total;
    }

    // A negative change improves the move. The four directions are judged one by one, so a string
    // that touches the move on two sides counts twice.
    int Adjustment(int move) const {
        const bool cutting = m_mover == m_other;
        bool beside_opponent = false, opened = false;
        int change = 0;
        const auto add = [&](int score, const char* reason) {
            change += score;
            trace_change(move, score, reason);
        };
        for (int k = 0; k < 4; k++) {
            const int next = move + delta[k];
            if (!IS_STONE(board[next])) continue;
            const int liberties = countlib(next);
            if (board[next] == m_other) {
                beside_opponent = true;
                add(-1500, "adjacent to attacker string");
                // Beside one opponent's stone with two liberties the change is -1500 - 2000 =
                // -3500, and -10500 if the path opens as well.
                if (liberties > 2) continue;
                add(-2000, "adjacent to attacker string with at most two liberties");
                // A cutting move earns the bonus for an opened path only once, a connecting move
                // for each neighbour that qualifies.
                if (cutting && opened) continue;
                opened = OpensPath(move, next);
                if (opened) add(-7000, "capture or atari of immediately connecting string");
            } else if (liberties <= 2) {
                add(-2000, "adjacent to defender string with at most two liberties");
                // The capture relieves the cutting side's strings around the captured one: 5000
                // for each in atari and 1000 for each with two liberties, so one and two of them
                // make 7000. The capturing stone itself must get at least two liberties.
                if (cutting && liberties == 1 && accuratelib(move, m_other, 2, nullptr) >= 2) {
                    int adj[STRING_LIST_ROOM];
                    const int gain = 1000 * chainlinks2(next, adj, 2) + 5000 * chainlinks2(next, adj, 1);
                    change -= gain;
                    trace("%o%1M -%f, capture of defender string\n", move, in_units(gain));
                }
            }
        }
        if (cutting && beside_opponent && is_edge_vertex(move)) add(-1000, "disconnect move on edge");
        // A move that cannot be played counts as caught too; it pays the 3000 but stays in the
        // list.
        if (CannotStay(move)) add(3000, "can be captured in a ladder");
        // m_str2 is NO_MOVE if a break-in has no secondary target, so that is tested before its
        // liberties are counted. A liberty of both ends still earns the bonus once.
        if (IsLastLiberties(move, m_str1) || (m_str2 != NO_MOVE && IsLastLiberties(move, m_str2))) {
            add(-1000, "liberty of endpoint string with 3 libs");
        }
        return change;
    }
    bool CannotStay(int move) const {
        if (!trymove(move, m_mover, "connection_move", NO_MOVE)) return true;
        const bool caught = is_caught(move);
        popgo();
        return caught;
    }
    static bool IsLastLiberties(int move, int str) { return countlib(str) == 3 && liberty_of_string(move, str); }

    void Sort() {
        for (int i = 0; i < m_count - 1; i++) {
            const int best = static_cast<int>(std::min_element(m_scores + i, m_scores + m_count) - m_scores);
            std::swap(m_scores[i], m_scores[best]);
            std::swap(m_moves[i], m_moves[best]);
        }
        trace("%oSorted moves:\n");
        for (int i = 0; i < m_count && verbose; i++) gprintf("%o%1M %f\n", m_moves[i], in_units(m_scores[i]));
    }

    // How many moves to keep: those that are much worse than the best are dropped.
    int Cut(int max_score) const {
        const int MARGIN = 15000;
        if (m_count == 0) return 0;
        int worst = m_scores[0] + MARGIN;
        if (m_count > 1) {
            // If the best move is a ko, the margin runs from the second one, so that moves
            // independent of the ko survive: scores of 2000 and 9000 give a limit of 24000 instead
            // of 17000.
            if (board[m_moves[0]] == EMPTY && is_ko(m_moves[0], m_mover, nullptr)) worst = m_scores[1] + MARGIN;
            // A fair second choice is kept even if the first is far ahead: -8000 and 9000 give a
            // limit of 7000, which is raised to 9000.
            if (m_scores[1] > worst && m_scores[1] < 10000) worst = m_scores[1];
        }
        // This comes last, so max_score can drop even the best move and leave the list empty.
        worst = std::min(worst, max_score);
        int kept = 0;
        while (kept < m_count && m_scores[kept] <= worst) {
            // From the third move on, a jump in score ends the list, and the jump allowed shrinks:
            // 12000 with two moves kept, 10000 with three. From eight on, only equal scores get
            // through.
            const int gap = kept < 2 ? 0 : m_scores[kept] - m_scores[kept - 1];
            if (gap > 0 && gap > 16000 - 2000 * kept) break;
            kept++;
        }
        return kept;
    }
};

// The only liberty of a string belongs to it: the opponent's move there would take the string.
static void extend_to_only_liberty(int str, connection_data& own, connection_data& opposite) {
    if (countlib(str) != 1) return;
    const int lib = only_liberty(str);
    own.distances[lib] = 0;
    // Without an origin the liberty cannot be discarded as a detour when moves are collected.
    own.coming_from[lib] = NO_MOVE;
    opposite.distances[lib] = opposite.distances[find_origin(str)];
}

static void trace_node(int variations, const connection_data& map1, const connection_data& map2) {
    if (!verbose) return;
    gprintf("%oVariation %d\n", variations);
    dump_stack();
    showboard(0);
    print_connection_distances(&map1);
    print_connection_distances(&map2);
}

int connection_move_candidates(int str1, int str2, int color, int moves[], int* total_distance) {
    const int variations = std::exchange(count_variations, 0);
    static connection_data map1, map2;
    compute_connection_distances(str1, str2, REACH, &map1, 1);
    compute_connection_distances(str2, str1, REACH, &map2, 1);
    extend_to_only_liberty(str1, map1, map2);
    extend_to_only_liberty(str2, map2, map1);
    // The two maps spread from different ends and may disagree, so both values serve as bounds and
    // the smaller one is reported.
    const int to2 = map1.distances[str2], to1 = map2.distances[str1];
    *total_distance = std::min(to1, to2);
    // count_variations is zero by now, so the saved value is what the trace has to show.
    trace_node(variations, map1, map2);
    const int count =
        ConnectionMoves(str1, str2, color, map1, map2, *total_distance).Rank(to2, to1, UNREACHED_DISTANCE, moves);
    count_variations = variations;
    return count;
}

// The first string of the same colour that reaches into the goal
static int find_secondary_target(const connection_data& map, int color, const signed char goal[]) {
    int stones[BOARD_POINTS];
    for (int i = 0; i < map.queue_end; i++) {
        if (board[map.queue[i]] != color) continue;
        const int count = findstones(map.queue[i], BOARD_POINTS, stones);
        // One stone inside the goal is enough. The point returned is the first that findstones
        // lists, which need not be the one in the goal.
        if (std::any_of(stones, stones + count, [goal](int pos) { return goal[pos] != 0; })) return stones[0];
    }
    return NO_MOVE;
}

int break_in_move_candidates(int str, const signed char goal[], int color, int moves[], int* total_distance) {
    const int variations = std::exchange(count_variations, 0);
    static connection_data map1, map2;
    compute_connection_distances(str, NO_MOVE, BREAK_IN_REACH, &map1, 1);
    const int target = find_secondary_target(map1, board[str], goal);
    if (target != NO_MOVE) {
        trace("%oUsing %1m as secondary target.\n", target);
        // The target joins the area that this reading depends on, just as the moves do at the end.
        mark_string(target, break_in_reading_area, 1);
    }

    init_connection_data(board[str], goal, str, BREAK_IN_REACH, &map2, 1);
    // This minimum has to be taken before the map is spread: so far the queue holds only its
    // starting points, and points reached later on the way to str would make the distance too
    // small.
    int goal_distance = UNREACHED_DISTANCE;
    for (int i = 0; i < map2.queue_end; i++) goal_distance = std::min(goal_distance, map1.distances[map2.queue[i]]);
    spread_connection_distances(board[str], &map2);
    extend_to_only_liberty(str, map1, map2);
    *total_distance = std::min(goal_distance, map2.distances[str]);
    trace_node(variations, map1, map2);

    // Close to the depth limit only near moves are kept: five levels left allow a score of 18510,
    // three allow 15510 and none 11010. From six levels on, UNREACHED_DISTANCE is the limit.
    const int levels_left = breakin_depth - stackp;
    const int max_score = levels_left < 6 ? levels_left * 1500 + 11010 : UNREACHED_DISTANCE;
    int count = ConnectionMoves(str, target, color, map1, map2, *total_distance)
                    .Rank(goal_distance, map2.distances[str], max_score, moves);
    // The side that blocks may also capture the secondary target. The ranking is over by now, so
    // the capture goes behind the other moves with no check for repeats, and moves needs one place
    // more.
    if (color != board[str] && target != NO_MOVE) {
        const int liberties = countlib(target);
        int capture = NO_MOVE;
        const int code = liberties == 1   ? attack(target, &capture)
                         : liberties == 2 ? simple_ladder(target, &capture)
                                          : 0;
        if (code) moves[count++] = capture;
    }
    // The marks add up over calls, as this function sets points in the area and clears none.
    for (int i = 0; i < count; i++) break_in_reading_area[moves[i]] = 1;
    count_variations = variations;
    return count;
}

}  // namespace zavgo
