/*
 * Searches for a sequence of threats that the defender cannot answer in full. do_atari_atari plays
 * a threat, value_after_answers plays the defender's answers that DefenseMoves lists, and after
 * each of them do_atari_atari is called again, until a string can simply be captured or no threat
 * is left. Reach limits the next threats to stones near the last ones. The result is the value
 * that is left after the best answer, or 0. Trial moves and depth changes are undone on the way
 * back, so the board ends as it was.
 */
#include <algorithm>

#include "BadukAiEngine/board/Board.h"
#include "BadukAiEngine/life/Combination.h"
#include "BadukAiEngine/life/Life.h"
#include "BadukAiEngine/life/OwlQuery.h"
#include "BadukAiEngine/reading/Reading.h"

// The search of a combination: a threat, the answers to it, and the next threat, until one of them works

namespace zavgo {

// --- answers

// What may save the attacked strings
class DefenseMoves {
public:
    int moves[BOARD_POINTS], count = 0;

    DefenseMoves(const aa_attack_move& attacked, int defender) : m_defender(defender) {
        const UncountedMoves uncounted;
        for (int target : attacked.targets) {
            // The threat may have captured one of its targets on the way, and then there is
            // nothing to defend.
            if (target != NO_MOVE && board[target] == defender) FindDefenses(target);
        }
    }

private:
    int m_defender;
    signed char m_listed[BOARDSIZE] = {};

    void Add(int move) {
        // Takes a point once. NO_MOVE is what a reading leaves behind when it names no point, and
        // it is no answer.
        if (move == NO_MOVE || m_listed[move] || count == BOARD_POINTS) return;
        m_listed[move] = 1;
        moves[count++] = move;
    }
    void AddIfItSaves(int move, int target) {
        if (m_listed[move] || !trymove(move, m_defender, "defense_moves", target)) return;
        const bool saves = !attack(target, nullptr);
        popgo();
        if (saves) Add(move);
    }

    void FindDefenses(int target) {
        int defense = NO_MOVE;
        // A target without a defence adds no answers. If that holds for all of them, count stays 0
        // and the threat keeps its full value.
        if (!find_defense(target, &defense)) return;
        Add(defense);
        int libs[4];
        // findlib returns the full number of liberties but fills in at most four, so the count is
        // cut to what libs holds.
        const int liberties = std::min(findlib(target, 4, libs), 4);
        for (int i = 0; i < liberties; i++) AddIfItSaves(libs[i], target);
        int adj[STRING_LIST_ROOM];
        const int neighbors = chainlinks(target, adj);
        for (int i = 0; i < neighbors; i++) {
            int capture = NO_MOVE;
            // Capturing a neighbour is taken as an answer without a test, while the points tried
            // by AddIfItSaves must be shown to save the target.
            if (attack(adj[i], &capture) == WIN) Add(capture);
            const int count_of_neighbor = findlib(adj[i], 3, libs);
            // libs holds a complete list up to three liberties. Neighbours with more are skipped.
            for (int k = 0; k < count_of_neighbor && count_of_neighbor <= 3; k++) {
                if (!is_self_atari(libs[k], m_defender)) AddIfItSaves(libs[k], target);
            }
        }
        if (!(debug & TRACE_COMBINATION)) return;
        gprintf("Defense moves for %1m:", target);
        for (int i = 0; i < count; i++) gprintf("%o %1m", moves[i]);
        gprintf("%o\n");
    }
};

// --- the search

static bool is_traced(int save_verbose) { return save_verbose || debug & TRACE_COMBINATION; }

static void trace_success(int save_verbose, int str, int move) {
    if (!is_traced(save_verbose)) return;
    gprintf("%oThe worm %1m can be attacked at %1m after ", str, move);
    do_dump_stack();
    gprintf("%o\n");
}

// After the defender's answer, a string beside the attacker's last move may simply be captured.
static int attack_near_move(int color, int* attack_point, int* defense_point, int last_friendly, int save_verbose,
                            int minsize) {
    const UncountedMoves uncounted;
    const int defender = OTHER_COLOR(color);
    for (int pos = 21; pos < POINT_LIMIT; pos++) {
        // Takes the strings in board order and returns the first that meets the conditions, not
        // the most valuable one.
        if (board[pos] != defender || find_origin(pos) != pos) continue;
        // If the defender has captured the last move, its point is empty, and the strings that
        // have it as a liberty count as touching it.
        const bool touches = IS_STONE(board[last_friendly]) ? adjacent_strings(pos, last_friendly)
                                                            : liberty_of_string(last_friendly, pos);
        if (!touches || !is_target(pos)) continue;
        const int value = get_aa_value(pos);
        if (minsize > 0 && value < minsize) continue;
        DEBUG_func(TRACE_COMBINATION, "Considering attack of %1m. depth = %d.\n", pos, depth);
        int capture = NO_MOVE;
        // The capture must have a known point, and one that is not forbidden. Otherwise the scan
        // goes on to the next string.
        if (!attack(pos, &capture) || capture == NO_MOVE || aa_forbidden[capture]) continue;
        trace_success(save_verbose, pos, capture);
        give(attack_point, capture);
        // If the string has no defence any more, the defender may still take the capturing point
        // himself, provided that a stone there is safe.
        if (defense_point && !find_defense(pos, defense_point)) {
            *defense_point = safe_move(capture, defender) ? capture : NO_MOVE;
        }
        DEBUG_func(TRACE_COMBINATION, "%oreturn value:%d (%1m)\n", value, pos);
        return value;
    }
    return 0;
}

// The defender's stones within reach of the attacker's last move
class Reach {
public:
    Reach(signed char goal[], int move, int color) : m_goal(goal), m_color(color), m_defender(OTHER_COLOR(color)) {
        // Starts with 1, because a distance of 0 means that a point has not been queued. The queue
        // before m_start is finished, and the point with the smallest distance in the rest is
        // swapped to its front. Marks are added to the goal and not removed, so it grows with the
        // sequence.
        Queue(move, 1);
        while (m_start < m_end) {
            std::iter_swap(m_queue + m_start, std::min_element(m_queue + m_start, m_queue + m_end, [&](int a, int b) {
                               return m_distance[a] < m_distance[b];
                           }));
            const int pos = m_queue[m_start++];
            if (board[pos] == m_defender) m_goal[pos] = 1;
            for (int k = 0; k < 4; k++) Spread(pos, pos + delta[k], pos == move);
        }
    }

private:
    signed char* m_goal;
    int m_color, m_defender;
    int m_distance[BOARDSIZE] = {}, m_queue[BOARD_POINTS], m_start = 0, m_end = 0;

    void Queue(int pos, int distance) {
        if (m_distance[pos] == 0) {
            ZAV_ASSERT(m_end < BOARD_POINTS, "queue_end < 19 * 19", pos);
            m_queue[m_end++] = pos;
        }
        m_distance[pos] = std::max(m_distance[pos], distance);
    }
    void Spread(int pos, int next, bool from_move) {
        const int distance = m_distance[pos];
        if (board[next] == EMPTY) {
            // Each empty point costs 1, and none beyond 5 is queued. The attacker's stone at the
            // start may pass the distance on.
            if ((from_move || board[pos] != m_color) && distance <= 4) Queue(next, distance + 1);
        } else if (board[next] == m_defender && board[pos] != m_defender) {
            // A string with up to three liberties costs nothing, and each further liberty costs 1.
            // From distance 2, six liberties give 5 and the string is reached, while seven give 6
            // and it is not.
            const int further = distance + std::max(countlib(next) - 3, 0);
            if (further > 5) return;
            int stones[BOARD_POINTS];
            const int count = findstones(next, BOARD_POINTS, stones);
            // The whole string gets one distance, so its stones need not pass it on to each other.
            for (int i = 0; i < count; i++) Queue(stones[i], further);
        }
    }
};

// What the attacker gets at least, whatever the defender answers to the move on the board
static int value_after_answers(const aa_attack_move& attack_move, int color, int* defense_point,
                               signed char defense_moves[], int save_verbose, int minsize, const signed char goal[],
                               int* answers) {
    const int defender = OTHER_COLOR(color);
    // The most valuable target comes first, and its value remains if there is no answer. If the
    // searches after two answers return 10 and 6, the result is 6. A 0 means that the answer
    // refutes the threat, and the rest need not be tried.
    int value = get_aa_value(attack_move.targets[0]);
    const DefenseMoves defenses(attack_move, defender);
    *answers = defenses.count;
    for (int i = 0; i < defenses.count && value != 0; i++) {
        const int defense = defenses.moves[i];
        // Marked before the answer is tried, so a mark is a candidate and no proof that the point
        // helps.
        if (defense_moves) defense_moves[defense] = 1;
        if (!trymove(defense, defender, "do_atari_atari-B", attack_move.targets[0])) continue;
        // Threat and answer lie on the stack as two moves, so the depth values rise by 2 for the
        // search below. They are lowered again before popgo, and the next answer starts from the
        // same values.
        modify_depth_values(2);
        // Each answer gets a map of its own, so what Reach finds after one does not stay for the
        // next. Without a goal the map starts empty and holds just the surroundings of this
        // threat.
        signed char new_goal[BOARDSIZE] = {};
        if (goal) std::copy_n(goal, BOARDSIZE, new_goal);
        Reach(new_goal, attack_move.move, color);
        value = std::min(value, do_atari_atari(color, nullptr, defense_point, defense_moves, attack_move.move,
                                               save_verbose, minsize, new_goal));
        modify_depth_values(-2);
        popgo();
    }
    return value;
}

static int find_defense_against(int str, int move, int defender) {
    const UncountedMoves uncounted;
    int defense = NO_MOVE;
    // Prefers a safe move that defends the string, then the attacker's own point if a stone there
    // is safe, and last the defence that is not safe, which may be NO_MOVE.
    if (find_defense(str, &defense) && defense != NO_MOVE && safe_move(defense, defender)) return defense;
    return safe_move(move, defender) ? move : defense;
}

static void trace_node(const signed char goal[]) {
    if (!(debug & TRACE_COMBINATION)) return;
    gprintf("%odo_atari_atari: ");
    dump_stack();
    gprintf("%oforbidden moves: ");
    for (int pos = 21; pos < POINT_LIMIT; pos++) {
        if (ON_BOARD1(pos) && aa_forbidden[pos]) gprintf("%o%1m ", pos);
    }
    gprintf("%o\n");
    gprintf("%ogoal: ");
    for (int pos = 21; pos < POINT_LIMIT && goal; pos++) {
        if (ON_BOARD1(pos) && goal[pos]) gprintf("%o%1m ", pos);
    }
    gprintf(goal ? "%o\n" : "%onone\n");
}

int do_atari_atari(int color, int* attack_point, int* defense_point, signed char defense_moves[], int last_friendly,
                   int save_verbose, int minsize, signed char goal[]) {
    trace_node(goal);
    // Comes before the depth check, so a plain capture is still found when the depth is used up.
    if (last_friendly != NO_MOVE) {
        const int value = attack_near_move(color, attack_point, defense_point, last_friendly, save_verbose, minsize);
        if (value) return value;
    }
    if (stackp > aa_depth) return 0;

    AttackMoves attacks;
    attacks.minsize = minsize;
    find_attack_moves(attacks, color, goal);
    for (int i = 0; i < attacks.count; i++) {
        const aa_attack_move& attack_move = attacks.moves[i];
        const int move = attack_move.move, target = attack_move.targets[0];
        if (!trymove(move, color, "do_atari_atari-A", target)) continue;
        // The point of the threat and, if the new stone has at most two liberties, those liberties
        // may upset it. They are marked even if the threat fails later, so callers have to test
        // them.
        if (defense_moves) {
            int libs[2];
            const int liberties = findlib(move, 2, libs);
            defense_moves[move] = 1;
            for (int k = 0; k < liberties && liberties <= 2; k++) defense_moves[libs[k]] = 1;
        }
        if (!IS_STONE(board[target])) {
            if (is_traced(save_verbose)) gprintf("%oError condition found by atari_atari\n");
            // The stone comes off before this return too, since the caller's own popgo relies on
            // an unchanged stack.
            popgo();
            return 0;
        }
        int answers = 0;
        const int value = value_after_answers(attack_move, color, defense_point, defense_moves, save_verbose, minsize,
                                              goal, &answers);
        popgo();
        if (value == 0) continue;
        if (answers == 0) trace_success(save_verbose, target, move);
        // The first threat that works ends the search, and a later one is not compared with it.
        // atari_atari looks for larger ones by forbidding this move and searching again.
        give(attack_point, move);
        // Asked after popgo, so the defence is meant for the position before the threat. It
        // replaces what deeper searches have stored in defense_point.
        if (defense_point) *defense_point = find_defense_against(target, move, OTHER_COLOR(color));
        DEBUG_func(TRACE_COMBINATION, "%oreturn value:%d (%1m)\n", value, target);
        return value;
    }
    return 0;
}

}  // namespace zavgo
