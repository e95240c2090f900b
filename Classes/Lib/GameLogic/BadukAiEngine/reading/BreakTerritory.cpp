/*
 * Reads out, region by region, how far one side can break into the other's territory, and erases
 * the points it reaches. break_territories hands each region to a fresh TerritoryBreaker, which
 * marks a goal, picks strings near it, and for each string asks the reading code again and again
 * while the goal shrinks. These steps share the goal and one static connection map, which each new
 * string overwrites. First moves that work go to break_in_list, which break_in_move_reasons later
 * turns into move reasons.
 */
#include <algorithm>
#include <cstdlib>

#include "BadukAiEngine/analysis/Analysis.h"
#include "BadukAiEngine/board/Board.h"
#include "BadukAiEngine/choice/Choice.h"
#include "BadukAiEngine/reading/Reading.h"

// A region that the other side can still enter is not territory. The strong strings of that side around each large
// region try to get in, and what they reach is taken off the influence record.

namespace zavgo {

const int LEAST_LEVEL = 10;   // lower levels take territories as they are
const int LEAST_REGION = 10;  // points
const int MOST_STRINGS = 10;

static int manhattan_distance(int pos1, int pos2) {
    return std::abs(row_of(pos1) - row_of(pos2)) + std::abs(column_of(pos1) - column_of(pos2));
}

// The part of a goal that a break-in along the given distances would reach. If the owner moves first, only the largest
// piece of it counts.
class BreakInArea {
public:
    BreakInArea(int owner, const connection_data& map, const signed char goal[], signed char area[])
        : m_breaker(OTHER_COLOR(owner)), m_map(map), m_goal(goal), m_area(area) {}

    void Mark(bool owner_moves) {
        std::fill_n(m_area, BOARDSIZE, 0);
        // The queue must be walked from its start, since IsReached builds on the count stored for
        // the point before.
        for (int i = 0; i < m_map.queue_end; i++) {
            const int pos = m_map.queue[i];
            if (owner_moves && !IsReached(pos)) continue;
            int inside = 0;
            // A goal point counts only with two goal neighbours, so a single point or the tip of a
            // one-wide strip is left out.
            for (int k = 0; k < 4; k++) inside += board[pos + delta[k]] != GRAY && m_goal[pos + delta[k]];
            if (m_goal[pos] && inside >= 2) m_area[pos] = 1;
        }
        if (owner_moves) KeepLargestPiece();
    }

private:
    int m_breaker;
    const connection_data& m_map;
    const signed char* m_goal;
    signed char* m_area;
    int m_jumps[BOARDSIZE] = {};  // how far the path has gone through stones outside the goal
    int m_piece[BOARDSIZE] = {};

    // A step onto a breaker's stone outside the goal costs the distance to the nearest stone of
    // that string, 0 within one string and at most 3. The sum is carried along the path and may
    // not exceed 2: two strings at distance 1 are still passed, while a third ends the path and
    // all that lies behind it.
    bool IsReached(int pos) {
        const int FARTHEST_JUMP = 2, LONGEST = 3;
        const int from = m_map.coming_from[pos];
        if (from == NO_MOVE) return true;
        m_jumps[pos] = m_jumps[from];
        if (!m_goal[pos] && board[pos] == m_breaker) {
            int stones[BOARD_POINTS], nearest = LONGEST;
            const int count = findstones(pos, BOARD_POINTS, stones);
            for (int i = 0; i < count; i++) nearest = std::min(nearest, manhattan_distance(from, stones[i]));
            m_jumps[pos] += nearest;
        }
        return m_jumps[pos] <= FARTHEST_JUMP;
    }
    // Returns 0 off the board, outside the area and on points already numbered, so the recursion
    // ends and no point counts twice.
    int Flood(int pos, int number) {
        if (board[pos] == GRAY || !m_area[pos] || m_piece[pos]) return 0;
        m_piece[pos] = number;
        int size = 1;
        for (int k = 0; k < 4; k++) size += Flood(pos + delta[k], number);
        return size;
    }
    void KeepLargestPiece() {
        int pieces = 0, largest = 0, largest_size = 0;
        for (int i = 0; i < m_map.queue_end; i++) {
            const int size = Flood(m_map.queue[i], pieces + 1);
            if (size == 0) continue;
            pieces++;
            if (size <= largest_size) continue;
            largest = pieces;
            largest_size = size;
        }
        // Without the test for 0, an area with no piece at all would match largest == 0 and be
        // marked everywhere.
        for (int pos = 21; pos < POINT_LIMIT; pos++) m_area[pos] = m_piece[pos] != 0 && m_piece[pos] == largest;
    }
};

// One region of territory, the strings that might enter it, and what is left of it afterwards
class TerritoryBreaker {
public:
    TerritoryBreaker(int owner, int color_to_move, influence_data* q, int store, int tried_move)
        : m_owner(owner),
          m_breaker(OTHER_COLOR(owner)),
          m_breaker_moves(color_to_move == m_breaker),
          m_q(q),
          m_store(store),
          m_tried_move(tried_move) {}

    void Break(const moyo_data& regions, int region) {
        if (!SetGoal(regions, region)) return;
        if (debug & TRACE_BREAK_IN) {
            gprintf("Trying to break (%C to move) %C's territory ", m_breaker_moves ? m_breaker : m_owner, m_owner);
            goaldump(m_goal);
        }
        int strings[MOST_STRINGS];
        const int count = FindStrings(strings);
        for (int i = 0; i < count; i++) BreakInFrom(strings[i]);
        // Only now is the list final, as ShrinkGoal can still drop points while strings are tried.
        for (int i = 0; i < m_erased_count; i++) influence_erase_territory(m_q, m_erased[i], m_owner);
    }

private:
    int m_owner, m_breaker;
    bool m_breaker_moves;
    influence_data* m_q;
    int m_store, m_tried_move;
    signed char m_goal[BOARDSIZE] = {}, m_area[BOARDSIZE] = {};
    int m_erased[POINT_LIMIT], m_erased_count = 0;
    static inline connection_data m_map;

    // Owner's stones belong to the goal but give no room: a region of 14 points with 5 of them has
    // room 9 and is left alone.
    bool SetGoal(const moyo_data& regions, int region) {
        int room = 0;
        for (int pos = 21; pos < POINT_LIMIT; pos++) {
            if (!ON_BOARD1(pos) || regions.segmentation[pos] != region) continue;
            m_goal[pos] = 1;
            room += board[pos] != m_owner;
        }
        if (room < LEAST_REGION) return false;
        // If the breaker moves first, empty points that touch two empty points of the region join
        // the goal. They get 2 while the test asks for 1, so the border grows by one step and no
        // further.
        for (int pos = 21; pos < POINT_LIMIT && m_breaker_moves; pos++) {
            if (board[pos] != EMPTY || m_goal[pos]) continue;
            int inside = 0;
            for (int k = 0; k < 4; k++) inside += board[pos + delta[k]] == EMPTY && m_goal[pos + delta[k]] == 1;
            if (inside >= 2) m_goal[pos] = 2;
        }
        return true;
    }

    // Strong strings of the breaker next to the region, except those behind another one
    int FindStrings(int strings[]) {
        const int REACH = 30100, FIRST_REACH = 50000, SLACK = 10010;  // connection distances; 10,000 is one unit
        init_connection_data(m_breaker, m_goal, NO_MOVE, REACH, &m_map, 1);
        spread_connection_distances(m_breaker, &m_map);
        sort_connection_queue_tail(&m_map);
        const float* strength = m_breaker == WHITE ? m_q->white_strength : m_q->black_strength;
        signed char found[BOARDSIZE] = {};
        // FIRST_REACH lies beyond REACH, so no distance ends the loop before a string is found.
        // After a first string at 12000, it ends beyond 22010.
        int count = 0, nearest = FIRST_REACH;
        for (int i = 0; i < m_map.queue_end && count < MOST_STRINGS; i++) {
            const int pos = m_map.queue[i];
            if (m_map.coming_from[pos] == NO_MOVE) continue;  // in the region itself
            if (m_map.distances[pos] > nearest + SLACK) break;
            if (board[pos] != m_breaker || !m_q->safe[pos] || strength[pos] <= 0) continue;
            const bool behind = PassesMarked(pos, found);
            // Strings behind another are marked too, so that what lies behind them is left out in
            // turn.
            mark_string(pos, found, 1);
            if (behind) continue;
            if (count == 0) nearest = m_map.distances[pos];
            strings[count++] = pos;
        }
        return count;
    }
    // Walks back towards the region. The string itself is tested first, so further stones of one
    // already handled also count as behind.
    static bool PassesMarked(int pos, const signed char found[]) {
        while (pos != NO_MOVE) {
            if (IS_STONE(board[pos])) pos = find_origin(pos);
            if (found[pos]) return true;
            pos = m_map.coming_from[pos];
        }
        return false;
    }

    // Each successful round takes at least one point out of the goal, so the loop ends. The goal
    // stays smaller for the strings that follow.
    void BreakInFrom(int str) {
        const int REACH = m_breaker_moves ? 30100 : 28100;
        compute_connection_distances(str, NO_MOVE, REACH, &m_map, 1);
        sort_connection_queue_tail(&m_map);
        expand_connection_queue(&m_map);
        int first_move = NO_MOVE;
        DEBUG_func(TRACE_BREAK_IN, "Trying to break in from %1m to:\n", str);
        for (;;) {
            BreakInArea(m_owner, m_map, m_goal, m_area).Mark(!m_breaker_moves);
            if (debug & TRACE_BREAK_IN) goaldump(m_area);
            int move = NO_MOVE;
            // If the owner moves first, the break-in works when block_off finds no defence. The
            // move then stays NO_MOVE, and nothing enters break_in_list.
            const bool works =
                m_breaker_moves ? break_in(str, m_area, &move) != 0 : block_off(str, m_area, nullptr) == 0;
            if (!works) break;
            const int before = m_erased_count;
            CollectErased(move);
            if (m_erased_count == before) break;
            ShrinkGoal(before);
            if (first_move == NO_MOVE) first_move = move;
            DEBUG_func(TRACE_BREAK_IN, "Now trying to break to smaller goal:\n");
        }
        if (m_store && first_move != NO_MOVE && break_in_list_size < BREAK_IN_LIMIT) {
            break_in_list[break_in_list_size++] = {str, first_move};
        }
    }

    // Collects the points that the break-in reaches first, which are not territory any more.
    void CollectErased(int move) {
        const int MOST_ERASED = 4, SLACK = 3100, TRACES = TRACE_BREAK_IN | TRACE_TERRITORY;
        const int last = std::min(m_erased_count + MOST_ERASED, POINT_LIMIT);
        // This is more than either REACH, so the search goes on until a first point is erased.
        // With that point at 12000, it ends beyond 15100.
        int nearest = 35000;
        auto erase = [&](int pos, char step) {
            m_erased[m_erased_count++] = pos;
            nearest = std::min(nearest, m_map.distances[pos]);
            if (m_tried_move == NO_MOVE) {
                DEBUG_func(TRACES, "Erasing territory at %1m -%c.\n", pos, step);
            } else {
                DEBUG_func(TRACES, "%1m: Erasing territory at %1m -%c.\n", m_tried_move, pos, step);
            }
        };
        if (move != NO_MOVE && m_goal[move] && m_erased_count < last) erase(move, 'a');
        for (int i = 0; i < m_map.queue_end && m_erased_count < last; i++) {
            const int pos = m_map.queue[i], from = m_map.coming_from[pos];
            if (m_map.distances[pos] > nearest + SLACK) break;
            // Takes just the points where a path enters the goal; those reached through other goal
            // points wait for a later round.
            if (!m_goal[pos] || (ON_BOARD1(from) && m_goal[from])) continue;
            erase(pos, 'b');
        }
    }

    // Counts each erased point and its neighbours still in the goal. A first point with three such
    // neighbours makes 4 and stays; a second goal point then makes at least 5. That one leaves the
    // goal but is dropped from the erased list, together with those after it.
    void ShrinkGoal(int first) {
        const int MOST_CHANGED = 4;
        int changed = 0;
        for (int i = first; i < m_erased_count; i++) {
            changed += m_goal[m_erased[i]] != 0;
            m_goal[m_erased[i]] = 0;
            for (int k = 0; k < 4; k++) {
                const int next = m_erased[i] + delta[k];
                changed += ON_BOARD1(next) && m_goal[next];
            }
            if (changed > MOST_CHANGED) m_erased_count = i;
        }
    }
};

void break_territories(int color_to_move, influence_data* q, int store, int tried_move) {
    if (!experimental_break_in || get_level() < LEAST_LEVEL) return;
    static moyo_data regions;
    // The outlines are taken once, before anything is erased, so erasing in one region does not
    // change the next.
    influence_get_territory_segmentation(q, &regions);
    for (int region = 1; region <= regions.number; region++) {
        TerritoryBreaker(regions.owner[region], color_to_move, q, store, tried_move).Break(regions, region);
    }
}

void clear_break_in_list() { break_in_list_size = 0; }

// Entries stay until the list is cleared and their strings are looked up on the current board, so
// the list must belong to the position at hand.
void break_in_move_reasons(int color) {
    for (int i = 0; i < break_in_list_size; i++) {
        if (board[break_in_list[i].str] == color) add_expand_territory_move(break_in_list[i].move);
    }
}

}  // namespace zavgo
