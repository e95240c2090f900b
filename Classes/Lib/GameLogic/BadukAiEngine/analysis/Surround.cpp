/*
 * Judges whether a dragon is surrounded and how tightly. The constructor does all the geometry in
 * a fixed order: it marks neighbouring enemy stones, extends them to the edge, drops hidden ones,
 * sorts the rest by angle, fills their convex polygon, puts a ring around it and adds friends that
 * share the dragon's fate. Judge then reads the finished map and the sorted points for wide gaps,
 * stones outside and one-space jumps to friends. compute_surroundings wraps this and keeps the map
 * of a surrounded dragon when no extra move was supposed.
 */
#include <algorithm>
#include <cmath>

#include "BadukAiEngine/analysis/Analysis.h"
#include "BadukAiEngine/board/Board.h"

// Whether the opponent's stones shut a dragon in. They span a polygon around it; gaps in the ring and friends close by
// leave ways out.

namespace zavgo {

// Black or white stones, and marks for the points that surround
static void show_surround_map(const signed char map[]) {
    start_draw_board();
    for (int pos = 21; pos < POINT_LIMIT; pos++) {
        if (!ON_BOARD1(pos)) continue;
        const char mark = board[pos] == BLACK ? 'X' : board[pos] == WHITE ? 'O' : map[pos] ? '*' : '.';
        draw_color_char(row_of(pos), column_of(pos), mark, EMPTY);
    }
    end_draw_board();
}

class SurroundedArea {
public:
    SurroundedArea(int dr, int move, bool show_stones) : m_dragon(dragon[dr].origin), m_color(board[dr]) {
        for (int pos = 21; pos < POINT_LIMIT; pos++) {
            if (board[pos] == m_color && dragon[pos].origin == m_dragon) m_group[pos] = 1;
        }
        MarkOpponents();
        ReachTheEdge();
        DropHiddenStones();
        SortAroundCentre();
        // The supposed move is added after the surrounding points have been listed, so it can
        // widen the polygon but JudgeGaps does not see it.
        if (move != NO_MOVE) {
            ZAV_ASSERT(ON_BOARD1(move), "ON_BOARD1(apos)", move);
            m_map[move] = INSIDE;
        }
        if (show_stones) show_surround_map(m_map);
        Fill();
        MarkRing();
        AddFriends();
    }

    int Judge() const {
        const int gaps = JudgeGaps();
        if (gaps == NOT_SURROUNDED) return NOT_SURROUNDED;
        int result = gaps, stones = 0, on_ring = 0;
        for (int pos = 21; pos < POINT_LIMIT; pos++) {
            if (!m_group[pos]) continue;
            // One stone outside frees the whole group, and since AddFriends takes in whole
            // dragons, a friend that reaches outside is enough.
            if (m_map[pos] == OUTSIDE) return NOT_SURROUNDED;
            stones += m_group[pos] == 1;
            on_ring += m_map[pos] == RING;
        }
        if (on_ring) result = WEAKLY_SURROUNDED;
        // A lone stone on the ring counts as out, whereas a larger group on the ring is still
        // weakly surrounded.
        if (stones == 1 && m_map[m_dragon] == RING) return NOT_SURROUNDED;
        return HasWayOut() ? NOT_SURROUNDED : result;
    }
    int CountInside() const {
        int size = 0;
        for (int pos = 21; pos < POINT_LIMIT; pos++) size += ON_BOARD1(pos) && m_map[pos] == INSIDE;
        return size;
    }
    const signed char* Map() const { return m_map; }

private:
    // OUTSIDE has to be 0: the maps start zeroed and many tests only ask whether a point is
    // marked. Until Fill runs, INSIDE just means a surrounding point.
    enum { OUTSIDE = 0, INSIDE = 1, RING = 2 };
    int m_dragon, m_color;
    signed char m_group[BOARDSIZE] = {};  // 1 the dragon's stones, 2 those of friends that belong to it
    signed char m_map[BOARDSIZE] = {};
    int m_stones[BOARD_POINTS], m_count = 0;  // the surrounding points, clockwise from below the centre

    void MarkOpponents() {
        for (int pos = 21; pos < POINT_LIMIT; pos++) {
            if (board[pos] != OTHER_COLOR(m_color)) continue;
            const dragon_data2& d = dragon2[dragon[m_dragon].id];
            m_map[pos] =
                std::find(d.neighbors, d.neighbors + d.num_neighbors, dragon[pos].id) != d.neighbors + d.num_neighbors;
        }
    }
    // Stones on the second and third line close the way to the edge behind them.
    void ReachTheEdge() {
        // A stone on the second line marks the empty edge point beside it. One on the third line
        // marks the edge point two steps away, and both points must be empty. The marked points
        // then count as surrounding points like stones.
        for (int pos = 21; pos < POINT_LIMIT; pos++) {
            if (!ON_BOARD1(pos) || !m_map[pos]) continue;
            for (int k = 0; k < 4; k++) {
                const int one = pos + delta[k], two = one + delta[k];
                if (!ON_BOARD1(one) || board[one] != EMPTY) continue;
                if (!ON_BOARD1(two)) {
                    m_map[one] = INSIDE;
                } else if (board[two] == EMPTY && !ON_BOARD1(two + delta[k])) {
                    m_map[two] = INSIDE;
                }
            }
        }
    }
    int DistanceToDragon(int pos) const {
        int distance = 10000;
        for (int stone = 21; stone < POINT_LIMIT; stone++) {
            // Distances are squared, and m_group holds only the dragon's own stones at this stage,
            // as friends are added later.
            if (m_group[stone]) distance = std::min(distance, square_dist(pos, stone));
        }
        return distance;
    }
    // A stone behind two nearer ones that stand close to each other surrounds nothing.
    void DropHiddenStones() {
        const int NEAR = 9;
        int distance[BOARD_POINTS];
        for (int pos = 21; pos < POINT_LIMIT; pos++) {
            if (!ON_BOARD1(pos) || !m_map[pos]) continue;
            distance[m_count] = DistanceToDragon(pos);
            m_stones[m_count++] = pos;
        }
        // Point i is hidden if two points are nearer to the dragon than i, and both their
        // distances to i and the distance between them are below distance[i]. If i is at 16,
        // points at 9 and 10 hide it when those three distances are at most 15.
        auto is_hidden = [&](int i) {
            auto hides = [&](int k) {
                return k != i && distance[k] < distance[i] && square_dist(m_stones[k], m_stones[i]) < distance[i];
            };
            for (int k = 0; k < m_count; k++) {
                if (!hides(k)) continue;
                for (int m = k + 1; m < m_count; m++) {
                    if (hides(m) && square_dist(m_stones[k], m_stones[m]) < distance[i]) return true;
                }
            }
            return false;
        };
        for (bool dropped = true; dropped;) {
            dropped = false;
            for (int i = 0; i < m_count; i++) {
                if (distance[i] < NEAR || !is_hidden(i)) continue;
                // Clearing the map keeps the point out of the polygon as well. Both arrays shift
                // together so that they stay parallel, and i steps back because the next point has
                // moved into this slot.
                m_map[m_stones[i]] = OUTSIDE;
                std::copy(m_stones + i + 1, m_stones + m_count, m_stones + i);
                std::copy(distance + i + 1, distance + m_count, distance + i);
                m_count--;
                i--;
                dropped = true;
            }
        }
    }

    // The comparison function takes only two points, so the centre reaches it through this static,
    // which must be set before each sort.
    static inline int s_centre;
    // The order is from below the centre up on the left and down on the right. Above 0 if the first point comes after
    // the second.
    static int CompareAngles(const void* first, const void* second) {
        const int a = *static_cast<const int*>(first), b = *static_cast<const int*>(second);
        // The centre itself has no angle and goes last; handling it here also keeps slope from
        // dividing by zero. A result of 0 means "not after", which covers both earlier and equal
        // points.
        if (a == s_centre) return 1;
        if (b == s_centre) return 0;
        const int rows_a = row_of(a) - row_of(s_centre), columns_a = column_of(a) - column_of(s_centre);
        const int rows_b = row_of(b) - row_of(s_centre), columns_b = column_of(b) - column_of(s_centre);
        auto slope = [](int rows, int columns) {
            // This is the sine of the angle, 1 straight below the centre and -1 straight above, as
            // rows grow downwards. With the centre at row 10, column 10, row 13, column 7 gives
            // 0.71 and row 10, column 7 gives 0, so the latter comes later on the left side.
            return static_cast<float>(rows) / std::sqrt(static_cast<float>(rows * rows + columns * columns));
        };
        if (columns_a == 0) return rows_a < 0 && columns_b <= 0 && (columns_b != 0 || rows_b > 0);
        if (columns_a < 0) return columns_b <= 0 && slope(rows_a, columns_a) < slope(rows_b, columns_b);
        return columns_b <= 0 || slope(rows_b, columns_b) < slope(rows_a, columns_a);
    }
    void SortAroundCentre() {
        int rows = 0, columns = 0, stones = 0;
        for (int pos = 21; pos < POINT_LIMIT; pos++) {
            if (!m_group[pos]) continue;
            rows += row_of(pos);
            columns += column_of(pos);
            stones++;
        }
        // The average is rounded down to a point on the board. The stone at dr is in the group, so
        // stones is at least 1.
        s_centre = point_at(rows / stones, columns / stones);
        zg_sort(m_stones, m_count, sizeof(int), CompareAngles);
    }

    // --- the polygon: two chains from the top row to the bottom row, and all that lies between them

    struct chain {
        int points[MAX_LINES], count;
        // Interpolates between the two chain points around row, which must lie above the chain's
        // last row or the search would run past the end. From row 2, column 5 to row 6, column 3,
        // row 3 gives -2 / 4 + 5 = 4.5.
        float ColumnAt(int row) const {
            int next = 1;
            while (row_of(points[next]) <= row) next++;
            const int from = points[next - 1], to = points[next];
            return static_cast<float>(row - row_of(from)) * static_cast<float>(column_of(to) - column_of(from)) /
                       static_cast<float>(row_of(to) - row_of(from)) +
                   static_cast<float>(column_of(from));
        }
    };
    // side -1 follows the leftmost points, 1 the rightmost
    chain FindChain(int start, int bottom, int side) const {
        // Each step goes to the lower point that leans furthest outwards, which makes the chain
        // convex. For side 1 from row 2, column 5, a point at row 4, column 9 has slope 2 and
        // beats row 5, column 8 with slope 1. On a tie the nearer row stays. Rows strictly
        // increase, so the chain has at most one point per row.
        chain result = {{start}, 1};
        for (int pos = start; row_of(pos) < bottom;) {
            int best = NO_MOVE;
            float best_slope = 0.0f;
            for (int row = row_of(pos) + 1; row <= bottom; row++) {
                for (int i = 0; i < board_size; i++) {
                    const int column = side < 0 ? i : board_size - 1 - i, next = point_at(row, column);
                    if (!m_map[next]) continue;
                    const float slope =
                        static_cast<float>(side * (column - column_of(pos))) / static_cast<float>(row - row_of(pos));
                    if (best != NO_MOVE && slope <= best_slope) continue;
                    best = next;
                    best_slope = slope;
                }
            }
            ZAV_ASSERT(ON_BOARD1(best), "ON_BOARD1(best_found)", best);
            result.points[result.count++] = pos = best;
        }
        return result;
    }
    void FillRow(int row, int left, int right) {
        for (int column = left; column <= right; column++) m_map[point_at(row, column)] = INSIDE;
    }
    void Fill() {
        int top = NO_MOVE, top_right = NO_MOVE, bottom = 0;
        for (int pos = 21; pos < POINT_LIMIT; pos++) {
            if (!ON_BOARD1(pos) || !m_map[pos]) continue;
            // The scan runs row by row from the left, so the first mark is the top left point and
            // the last one gives the bottom row.
            if (top == NO_MOVE) top = pos;
            if (row_of(pos) == row_of(top)) top_right = pos;
            bottom = row_of(pos);
        }
        if (top == NO_MOVE) return;
        const chain left = FindChain(top, bottom, -1), right = FindChain(top_right, bottom, 1);
        FillRow(row_of(top), column_of(top), column_of(top_right));
        FillRow(bottom, column_of(left.points[left.count - 1]), column_of(right.points[right.count - 1]));
        for (int row = row_of(top) + 1; row < bottom; row++) {
            // Rounding inwards keeps out points that the polygon's sides only pass by: a left side
            // at 4.5 starts at column 5. If no column lies between the sides, nothing is filled.
            FillRow(row, static_cast<int>(std::ceil(left.ColumnAt(row))),
                    static_cast<int>(std::floor(right.ColumnAt(row))));
        }
    }
    void MarkRing() {
        for (int pos = 21; pos < POINT_LIMIT; pos++) {
            // Only INSIDE points spread, so points turned into RING during the scan do not widen
            // the ring further.
            for (int k = 0; k < 4 && ON_BOARD1(pos) && m_map[pos] == INSIDE; k++) {
                if (ON_BOARD1(pos + delta[k]) && m_map[pos + delta[k]] == OUTSIDE) m_map[pos + delta[k]] = RING;
            }
        }
    }

    // Neighbours of the same colour inside the area share its fate; so do those on the ring that connect to one inside.
    bool ConnectsInside(int pos) const {
        // A diagonal link over two empty points holds, because if the opponent takes one, the
        // friend can take the other.
        for (int k = 0; k < 4; k++) {
            const int one = pos + delta[k], other = pos + delta[(k + 1) % 4], diagonal = one + delta[(k + 1) % 4];
            if (board[diagonal] == m_color && m_map[diagonal] == INSIDE && board[one] == EMPTY && board[other] == EMPTY)
                return true;
        }
        return false;
    }
    void AddFriends() {
        for (int pos = 21; pos < POINT_LIMIT; pos++) {
            // Friends must neighbour the dragon itself; neighbours of added friends are not
            // followed. The value 2 keeps their stones out of the count of the dragon's own stones
            // in Judge.
            if (board[pos] != m_color || m_group[pos] || !are_neighbor_dragons(pos, m_dragon)) continue;
            if (m_map[pos] == OUTSIDE || (m_map[pos] == RING && !ConnectsInside(pos))) continue;
            for (int stone = 21; stone < POINT_LIMIT; stone++) {
                if (board[stone] == m_color && is_same_dragon(stone, pos)) m_group[stone] = 2;
            }
        }
    }

    // --- the verdict

    int JudgeGaps() const {
        const int WIDE = 28, TOO_WIDE = 61;
        int result = SURROUNDED;
        for (int i = 0; i < m_count; i++) {
            // Neighbours in this list are neighbours around the centre only because it was sorted,
            // and the last point is paired with the first. Two edge points have the board's edge
            // between them, so their gap is skipped. In squared distance, 5 points apart is 25 and
            // tight, 6 is 36 and weak, 8 is 64 and open. An empty list gives SURROUNDED, which
            // leaves the decision to the map.
            const int one = m_stones[i], other = m_stones[(i + 1) % m_count];
            if (is_edge_vertex(one) && is_edge_vertex(other)) continue;
            const int gap = square_dist(one, other);
            if (gap >= TOO_WIDE) return NOT_SURROUNDED;
            if (gap >= WIDE) result = WEAKLY_SURROUNDED;
        }
        return result;
    }
    // Whether there is a friend outside, one free point away
    bool HasWayOut() const {
        for (int pos = 21; pos < POINT_LIMIT; pos++) {
            for (int k = 0; k < 4 && m_group[pos]; k++) {
                const int step = pos + delta[k], side = delta[(k + 1) % 4];
                // The friend may be on the ring or beyond it. Both points beside the step must be
                // on the board and free of enemy stones, so a jump along the edge does not count.
                if (board[step] != EMPTY || board[step + delta[k]] != m_color || m_map[step + delta[k]] == INSIDE)
                    continue;
                auto is_free = [&](int p) { return ON_BOARD1(p) && board[p] != OTHER_COLOR(m_color); };
                if (is_free(step + side) && is_free(step - side)) return true;
            }
        }
        return false;
    }
};

void reset_surround_data() { surround_pointer = 0; }

static void keep_surround_map(int dr, const signed char map[]) {
    // When the table is full, further maps are dropped silently; the verdict itself is not
    // affected.
    if (surround_pointer == std::ssize(surroundings)) return;
    surround_record& record = surroundings[surround_pointer++];
    record.dragon_id = dragon[dr].id;
    std::copy_n(map, POINT_LIMIT, record.map);
}

int compute_surroundings(int pos, int apos, int show_maps, int* surround_size) {
    // Without hostile neighbours the function returns here and leaves surround_size unwritten, so
    // callers need to initialise it.
    if (dragon2[dragon[pos].id].hostile_neighbors == 0) return NOT_SURROUNDED;
    const SurroundedArea area(pos, apos, show_maps == 1);
    const int result = area.Judge();
    if (show_maps == 1 || (show_maps == 2 && result != NOT_SURROUNDED)) show_surround_map(area.Map());
    // A result that depends on a supposed move does not describe the real board, so its map is not
    // kept.
    if (apos == NO_MOVE && result != NOT_SURROUNDED) keep_surround_map(pos, area.Map());
    if (surround_size) *surround_size = area.CountInside();
    return result;
}

}  // namespace zavgo
