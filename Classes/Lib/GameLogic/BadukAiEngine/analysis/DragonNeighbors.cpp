/*
 * Finds which dragons are neighbours and records it in both their lists. A DragonGrowth object
 * lets all dragons spread at the same pace over empty points for up to five steps, and
 * FindMeetings then reports where two territories touch or claim the same point. It needs the
 * dragon ids and the initial influence of both colours to be ready.
 */
#include <algorithm>

#include "BadukAiEngine/analysis/Analysis.h"
#include "BadukAiEngine/board/Board.h"

// Dragons are neighbours when they meet as they grow into the empty points around them.

namespace zavgo {

class DragonGrowth {
public:
    DragonGrowth() {
        for (int pos = 0; pos < BOARDSIZE; pos++) {
            const bool stone = IS_STONE(board[pos]);
            m_owner[pos] = stone ? dragon[pos].id : NOBODY;
            m_distance[pos] = stone ? 0 : UNREACHED;
        }
        const int MOST_STEPS = 5;
        bool grown = true;
        for (int step = 1; step <= MOST_STEPS && grown; step++) grown = Grow(step);
    }

    template <class Meet>
    void FindMeetings(Meet meet) const {
        for (int pos = 21; pos < POINT_LIMIT; pos++) {
            if (m_owner[pos] >= 0) {
                // Looking north and east only is enough to see each adjacent pair once. Off the
                // board the owner is NOBODY.
                for (int next : {pos - 20, pos + 1}) {
                    if (m_owner[next] >= 0 && m_owner[next] != m_owner[pos]) meet(m_owner[pos], m_owner[next]);
                }
            } else if (m_owner[pos] == SEVERAL) {
                // A contested point has forgotten its claimants, so they are taken from the owners
                // around it.
                for (int i = 0; i < 4; i++) {
                    for (int k = i + 1; k < 4; k++) {
                        const int one = m_owner[pos + delta[i]], other = m_owner[pos + delta[k]];
                        if (one >= 0 && other >= 0 && one != other) meet(one, other);
                    }
                }
            }
        }
    }

private:
    static const int NOBODY = -1, SEVERAL = -2, UNREACHED = -1;
    int m_owner[BOARDSIZE], m_distance[BOARDSIZE];

    // After the first step, a dragon grows only from points in its own colour's area, and not into the opponent's.
    static bool MayEnter(int from, int to, int color) {
        const influence_data* q = color == WHITE ? &initial_white_influence : &initial_black_influence;
        return whose_area(q, from) == color && whose_area(q, to) != OTHER_COLOR(color);
    }
    bool Grow(int step) {
        bool grown = false;
        for (int pos = 21; pos < POINT_LIMIT; pos++) {
            // Only points reached in the previous step grow, and a contested point stops there
            // because its owner is negative.
            if (m_distance[pos] != step - 1 || m_owner[pos] < 0) continue;
            const int color = board[dragon2[m_owner[pos]].origin];
            for (int k = 0; k < 4; k++) {
                const int next = pos + delta[k];
                // A point reached in this same step stays open to a second claim, so the result
                // does not favour the dragon scanned first.
                if (!ON_BOARD1(next) || (m_distance[next] != UNREACHED && m_distance[next] < step)) continue;
                if (step > 1 && !MayEnter(pos, next, color)) continue;
                if (m_distance[next] == UNREACHED) {
                    m_distance[next] = step;
                    m_owner[next] = m_owner[pos];
                    grown = true;
                } else if (m_owner[next] != m_owner[pos]) {
                    m_owner[next] = SEVERAL;
                }
            }
        }
        return grown;
    }
};

static void add_neighbor(int id, int neighbor) {
    ZAV_ASSERT(id >= 0 && id < number_of_dragons && neighbor >= 0 && neighbor < number_of_dragons,
               "a >= 0 && a < number_of_dragons && b >= 0 && b < number_of_dragons", NO_MOVE);
    dragon_data2& d = dragon2[id];
    int* const end = d.neighbors + d.num_neighbors;
    // The same pair is reported many times, so duplicates are dropped before the hostile ones are
    // counted. The last slot stays unused, and neighbours beyond that are left out.
    if (d.num_neighbors == DRAGON_NEIGHBOR_ROOM - 1 || std::find(d.neighbors, end, neighbor) != end) return;
    *end = neighbor;
    d.num_neighbors++;
    d.hostile_neighbors += board[d.origin] != board[dragon2[neighbor].origin];
}

void find_neighbor_dragons() {
    DragonGrowth().FindMeetings([](int one, int other) {
        add_neighbor(one, other);
        add_neighbor(other, one);
    });
}

}  // namespace zavgo
