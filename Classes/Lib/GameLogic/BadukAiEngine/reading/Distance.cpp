/*
 * Runs a cheapest-first search over the board and leaves its results in the caller's
 * connection_data. A run starts by clearing that data, then seeds a string or a set of goal
 * points, and then spreads from the nearest waiting point. Points with a known cost wait in a
 * queue, while steps that need reading wait in a heap under their lowest possible cost, so that
 * many are overtaken and never read. Since queue, heap and distances live in connection_data and
 * not in the DistanceSpread object, seeding and spreading can be done by separate calls.
 */
#include <algorithm>
#include <cstdio>
#include <iterator>
#include <utility>

#include "BadukAiEngine/board/Board.h"
#include "BadukAiEngine/reading/Reading.h"

// How hard it is for a colour to connect some points to every other one. Distances spread over the board in steps whose
// cost depends on the shape: solid contact is free, links that hold are cheap, open space costs about one unit
// (10,000), opponent stones more. Every point reached also remembers up to two points where the path can be broken.

namespace zavgo {

// Whether a string is lost and cannot even struggle by capturing something
static bool capturable_without_escape(int str) {
    // Any defence found, even by ko, counts as an escape. With two liberties the cheap conditions
    // come first: no neighbouring string in atari, one liberty at most gained by extending either
    // way, and a working ladder. The full defence reading is reached only if all of them hold.
    const int liberties = countlib(str);
    if (liberties > 2) return false;
    // The readings below would add to the global count of variations. It is set to 0 for them and
    // put back before returning, so the caller's count does not change.
    const int variations = std::exchange(count_variations, 0);
    bool lost;
    if (liberties == 1) {
        lost = !find_defense(str, nullptr);
    } else {
        int libs[2], adj[STRING_LIST_ROOM];
        findlib(str, 2, libs);
        lost = chainlinks2(str, adj, 1) == 0 && approxlib(libs[0], board[str], 2, nullptr) == 1 &&
               approxlib(libs[1], board[str], 2, nullptr) == 1 && simple_ladder(str, nullptr) &&
               !find_defense(str, nullptr);
    }
    count_variations = variations;
    return lost;
}

// Returns 1 if, after color plays at move, the opponent could enter pos only by putting himself in
// atari. A move that cannot be played, or a pos that is occupied, gives 0.
int does_secure(int color, int move, int pos) {
    if (!trymove(move, color, "does_secure", NO_MOVE)) return 0;
    const int secure = board[pos] == EMPTY && is_self_atari(pos, OTHER_COLOR(color));
    popgo();
    return secure;
}

// The kinds of step kept in the heap; RunDeferredStep chooses the reading by them.
enum { EMPTY_POINT_STEP, OPPONENT_STRING_STEP, DIAGONAL_STEP };

// Works directly on the caller's connection_data through a reference. The object itself holds just
// the point being looked at and the string being walked.
class DistanceSpread {
public:
    DistanceSpread(int color, connection_data* conn) : m_color(color), m_other(OTHER_COLOR(color)), c(*conn) {}

    void Run() {
        // The stones of a string are finished before anything else, because Take would overwrite
        // m_stones and m_passable. After that the cheaper of queue and heap goes next: a heap step
        // at 11,000 comes before a point at 12,000, but at equal cost the point from the queue
        // goes first. Heap entries that can no longer improve their target are thrown away at the
        // start of each round.
        while (c.queue_start < c.queue_end || c.heap_size > 0 || m_next_stone < m_stone_count) {
            while (c.heap_size > 0 && c.heap[0]->distance >= c.distances[c.heap[0]->target]) PopHeap();
            if (m_next_stone < m_stone_count) {
                const int pos = m_stones[m_next_stone++];
                CopyFromFirstStone(pos);
                if (!Process(pos)) return;
                continue;
            }
            if (c.queue_start < c.queue_end) BringNearestForward();
            if (c.heap_size > 0 &&
                (c.queue_start == c.queue_end || c.heap[0]->distance < c.distances[c.queue[c.queue_start]])) {
                const connection_heap_entry entry = *c.heap[0];
                PopHeap();
                RunDeferredStep(entry);
            } else if (c.queue_start < c.queue_end && !Process(Take())) {
                return;
            }
        }
    }

    // Only a strictly shorter path replaces an earlier one, so of two equal paths the first stays,
    // with its weak points. A point enters the queue when it gets its first distance and is merely
    // updated afterwards, so it has one entry. The parameter delta is the cost noted for the step,
    // which may be less than the increase in distance, and hides the global array of directions.
    void EnqueuePoint(int pos, int distance, int delta, int weak1 = NO_MOVE, int weak2 = NO_MOVE) {
        if (distance >= c.distances[pos]) return;
        if (c.distances[pos] == UNREACHED_DISTANCE) c.queue[c.queue_end++] = pos;
        c.distances[pos] = distance;
        c.deltas[pos] = delta;
        c.coming_from[pos] = m_from;
        c.vulnerable1[pos] = weak1;
        c.vulnerable2[pos] = weak2;
    }
    // The distance is kept at the string's origin; the other stones get theirs when the string is
    // walked. Reaching the target at 14,000 lowers the cutoff to 13,999, so that only points which
    // could still lead to a shorter path are processed. The target must be given as an origin for
    // the comparison to work.
    void EnqueueString(int str, int distance, int delta, int weak1 = NO_MOVE, int weak2 = NO_MOVE) {
        const int origin = find_origin(str);
        if (origin == c.target && distance < c.cutoff_distance) c.cutoff_distance = distance - 1;
        EnqueuePoint(origin, distance, delta, weak1, weak2);
    }

private:
    int m_color, m_other;
    connection_data& c;
    int m_from = NO_MOVE;     // the point whose surroundings are looked at
    bool m_passable = false;  // the string being walked does not stop the spreading
    int m_stones[BOARD_POINTS], m_stone_count = 0, m_next_stone = 0;

    // --- queue and heap

    void BringNearestForward() {
        // Waiting points can still get shorter distances, so the queue is not kept sorted; the
        // nearest is looked up anew each time. The waiting part must not be empty.
        int* nearest = std::min_element(c.queue + c.queue_start, c.queue + c.queue_end,
                                        [this](int a, int b) { return c.distances[a] < c.distances[b]; });
        std::swap(c.queue[c.queue_start], *nearest);
    }
    // Returns the first waiting point; if it is a stone, the rest of its string is set up for Run
    // to walk. m_next_stone starts at 1 because the caller processes the returned stone itself. An
    // opponent's string lets the path through only if it is lost.
    int Take() {
        const int pos = c.queue[c.queue_start++];
        m_passable = board[pos] == EMPTY;
        if (IS_STONE(board[pos])) {
            m_stone_count = findstones(pos, BOARD_POINTS, m_stones);
            m_next_stone = 1;
            m_passable = board[pos] == m_other && capturable_without_escape(pos);
        }
        return pos;
    }
    // Relies on m_stones[0] being the stone that was queued, as that is where the string's values
    // were stored.
    void CopyFromFirstStone(int pos) {
        for (int* field : {c.distances, c.deltas, c.coming_from, c.vulnerable1, c.vulnerable2}) {
            field[pos] = field[m_stones[0]];
        }
    }

    // A step that needs reading waits in the heap until its least cost is the next to come.
    void Defer(int step, int pos, int distance) {
        // A step whose least cost is no improvement is not stored. Neither is one for which there
        // is no room: entries in heap_data are not reused until the data is cleared.
        if (distance >= c.distances[pos] || c.heap_data_size == std::ssize(c.heap_data) ||
            c.heap_size == std::ssize(c.heap)) {
            return;
        }
        connection_heap_entry* entry = &c.heap_data[c.heap_data_size++];
        *entry = {distance, m_from, pos, step};
        int slot = c.heap_size++;
        // Moves larger parents down until the new entry fits. From slot 5 the parents are slots 2
        // and 0.
        for (; slot > 0 && distance < c.heap[(slot - 1) / 2]->distance; slot = (slot - 1) / 2) {
            c.heap[slot] = c.heap[(slot - 1) / 2];
        }
        c.heap[slot] = entry;
    }
    // Removes the top entry, so the heap must not be empty. The last entry is sunk from the root,
    // each time past the smaller of the two children, until neither is smaller.
    void PopHeap() {
        connection_heap_entry* moved = c.heap[--c.heap_size];
        int slot = 0;
        for (int child = 1; child < c.heap_size; child = 2 * slot + 1) {
            if (child + 1 < c.heap_size && c.heap[child + 1]->distance < c.heap[child]->distance) child++;
            if (c.heap[child]->distance >= moved->distance) break;
            c.heap[slot] = c.heap[child];
            slot = child;
        }
        c.heap[slot] = moved;
    }

    // False when everything that is left lies beyond the cutoff.
    bool Process(int pos) {
        if (c.distances[pos] > c.cutoff_distance) return false;
        m_from = pos;
        for (int k = 0; k < 4; k++) {
            if (board[pos] == m_color) {
                LinkFromStone(pos, delta[k], delta[(k + 1) % 4]);
            } else if (m_passable) {
                CrossOpenSpace(pos, delta[k], delta[(k + 1) % 4]);
            }
        }
        return true;
    }

    // --- steps from a stone of the connecting colour

    bool Own(int pos) const { return board[pos] == m_color; }
    bool Empty(int pos) const { return board[pos] == EMPTY; }
    bool Opponent(int pos) const { return board[pos] == m_other; }
    // Whether the opponent cannot break the path to pos and the next link, which depends on x and y, by a single move
    bool ClearOf(int pos, int x, int y) const {
        for (int weak : {c.vulnerable1[pos], c.vulnerable2[pos]}) {
            if (linked_vulnerabilities(weak, x, m_color) || linked_vulnerabilities(weak, y, m_color)) return false;
        }
        return true;
    }

    // Process calls this for four directions, each with the next one as right, so every neighbour
    // and every diagonal is covered once. The checks against GRAY come before the steps that look
    // farther out. Jumps need only side to be on the board, which is why they are also tried along
    // the edge.
    void LinkFromStone(int pos, int up, int right) {
        const int d = c.distances[pos];
        const int ahead = pos + up, side = pos + right;
        if (board[ahead] != GRAY) {
            if (Empty(ahead)) {
                LinkToEmptyNeighbor(pos, ahead, d);
            } else if (Opponent(ahead)) {
                LinkThroughOpponent(ahead, d);
            }
        }
        if (board[side] == GRAY) return;
        if (board[ahead] != GRAY) LinkDiagonally(pos, up, right, d);
        LinkByJump(pos, up, right, d);
        if (board[ahead] != GRAY) ReachAround(pos, up, right, d);
        if (countlib(pos) > 2) {
            ReachAlongEdge(pos, up, right, d);
            ReachAlongEdge(pos, -up, right, d);
        }
    }

    // Three grades of safety. From d = 10,000 the point costs nothing more if the opponent cannot
    // enter, 11,000 if he would be in atari there, and otherwise at least 16,000 after reading.
    // Once a cheaper grade is recorded, the later ones are refused because they are no
    // improvement.
    void LinkToEmptyNeighbor(int pos, int ahead, int d) {
        if (is_suicide(ahead, m_other)) EnqueuePoint(ahead, d, 0, ahead);
        if (d + 1000 < c.distances[ahead] && is_self_atari(ahead, m_other)) {
            const auto [weak1, weak2] = WeakPointsBehind(pos, ahead);
            if (ClearOf(pos, weak1, weak2)) EnqueuePoint(ahead, d + 1000, 1000, weak1, weak2);
        }
        Defer(EMPTY_POINT_STEP, ahead, d + 6000);
    }

    // An opponent's stone at ahead would be captured, unless the opponent has first played at one of the points
    // returned.
    std::pair<int, int> WeakPointsBehind(int pos, int ahead) const {
        // The early return matters because lib is filled only if there is a liberty. That liberty
        // is a weak point if an opponent's stone there would have more than two liberties.
        int lib;
        if (approxlib(ahead, m_other, 1, &lib) == 0) return {NO_MOVE, NO_MOVE};
        const int weak1 = approxlib(lib, m_other, 3, nullptr) > 2 ? lib : NO_MOVE;
        // A string with two liberties can also be caught through a forcing move next to lib. Each
        // such move is played out, and the first that catches the string becomes the second weak
        // point.
        if (countlib(pos) != 2) return {weak1, NO_MOVE};
        for (int k = 0; k < 4; k++) {
            const int next = lib + delta[k];
            if (!Empty(next) || next == ahead || !trymove(next, m_other, "distance-A", pos)) continue;
            const bool caught = IsCaughtNow(pos);
            popgo();
            if (caught) return {weak1, next};
        }
        return {weak1, NO_MOVE};
    }
    static bool IsCaughtNow(int str) {
        // With more than two liberties the string counts as not caught, and no reading is done.
        const int liberties = countlib(str);
        return liberties == 1 ? attack(str, nullptr) != 0 : liberties == 2 && simple_ladder(str, nullptr);
    }

    void LinkThroughOpponent(int ahead, int d) {
        int adj[STRING_LIST_ROOM];
        // The cheap link needs an opponent's string in atari that cannot gain a second liberty by
        // extending and has no neighbour in atari to capture. All others are put off at their
        // lowest cost of 3,000.
        if (d + 1000 < c.distances[ahead] && countlib(ahead) == 1 &&
            accuratelib(only_liberty(ahead), m_other, 2, nullptr) <= 1 && chainlinks2(ahead, adj, 1) == 0) {
            EnqueueString(ahead, d + 1000, 1000);
        }
        Defer(OPPONENT_STRING_STEP, ahead, d + 3000);
    }

    void LinkDiagonally(int pos, int up, int right, int d) {
        const int ahead = pos + up, side = pos + right, corner = ahead + right;
        if (Own(ahead) && Empty(corner) && Own(corner + right) && Empty(side) && Own(side + right)) {  // bamboo joint
            EnqueuePoint(corner, d + 1000, 1000);
            EnqueuePoint(side, d + 1000, 1000);
        }
        // The two stones connect through either point between them, so the opponent needs both.
        // The link is refused if a weak point on the path so far is linked to one of the two, as a
        // single move might then threaten both.
        if (Own(corner) && Empty(ahead) && Empty(side) && ClearOf(pos, ahead, side)) {
            EnqueueString(corner, d + 1000, 1000, ahead, side);
        }
    }

    // Whether a one-point jump holds on one side, which is enough.
    bool JumpHolds(int pos, int up, int right) const {
        const int ahead = pos + up, side = pos + right, corner = ahead + right, landing = side + right;
        if (!Empty(corner) || approxlib(corner, m_color, 3, nullptr) <= 2) return false;
        // The point above a stone is held if it is friendly, or if it is empty, the stone has more
        // than two liberties and the opponent would get at most two by playing there.
        auto held = [&](int above, int stone) {
            return Own(above) || (Empty(above) && countlib(stone) > 2 && ClearOf(pos, above, side) &&
                                  approxlib(above, m_other, 3, nullptr) <= 2);
        };
        return held(ahead, pos) && held(corner + right, landing);
    }

    void LinkByJump(int pos, int up, int right, int d) {
        const int side = pos + right, landing = side + right;
        // Jumping over a single opponent stone adds 20,000 to the distance but is noted as a step
        // of 10,000.
        if (Opponent(side) && countstones(side) == 1 && Empty(landing)) EnqueuePoint(landing, d + 20000, 10000);
        if (!Empty(side)) return;
        if (Own(landing) && d + 2000 < c.distances[landing] && approxlib(side, m_other, 3, nullptr) <= 2) {
            // The first side that holds is enough. Of the points above the two stones only the
            // empty ones are noted as weak, two at most.
            for (int way : {up, -up}) {
                if (!JumpHolds(pos, way, right)) continue;
                int weak[2] = {NO_MOVE, NO_MOVE}, count = 0;
                for (int above : {pos + way, landing + way}) {
                    if (Empty(above)) weak[count++] = above;
                }
                EnqueueString(landing, d + 2000, 2000, weak[0], weak[1]);
                break;
            }
        }
        if (!Empty(landing) || d + 11000 >= c.distances[landing]) return;
        // If this records 11,000, the bamboo shape below cannot replace it at the same cost, so
        // the weak point at side stays noted.
        if (does_secure(m_color, landing, side)) EnqueuePoint(landing, d + 11000, 10000, side);
        for (int way : {up, -up}) {
            if (Own(pos + way) && Empty(side + way) && Own(landing + way)) EnqueuePoint(landing, d + 11000, 10000);
        }
    }

    // Longer steps to the diagonal point and beyond
    void ReachAround(int pos, int up, int right, int d) {
        const int ahead = pos + up, side = pos + right, corner = ahead + right;
        if (Empty(corner)) {
            // Prices for an empty diagonal point: 11,000 if playing there secures a point between,
            // 13,000 if both points between are empty, and from 12,000 with reading. The put-off
            // step may still improve on the 13,000 but not on the 11,000.
            for (int between : {ahead, side}) {
                if (Empty(between) && d + 11000 < c.distances[corner] && does_secure(m_color, corner, between)) {
                    EnqueuePoint(corner, d + 11000, 10000, between);
                }
            }
            if (Empty(ahead) && Empty(side)) EnqueuePoint(corner, d + 13000, 10000, ahead, side);
            if (Empty(ahead) || Empty(side)) Defer(DIAGONAL_STEP, corner, d + 12000);
        }
        if (!Opponent(ahead) || !Opponent(side)) return;
        // Liberties shared by the two opponent stones count twice. A sum of 6, such as 3 and 3,
        // lets the path through to an empty corner but not to a friendly stone, which needs 5 or
        // less.
        const int liberties = countlib(ahead) + countlib(side);
        if (Empty(corner) && liberties <= 6) EnqueuePoint(corner, d + 20000, 10000);
        if (Own(corner) && liberties <= 5) EnqueueString(corner, d + 20000, 10000);
    }

    // A large knight's move on the first or second line
    void ReachAlongEdge(int pos, int up, int right, int d) {
        const int ahead = pos + up, side = pos + right, corner = ahead + right, landing = side + right;
        if (!Empty(ahead) || !Empty(corner) || !Empty(side) || !Empty(landing) || !Empty(corner + right)) return;
        // Either up leads to the first line and pos is on the second, or pos is on the first line
        // and up leads inwards.
        if (board[ahead + up] != GRAY && board[pos - up] != GRAY) return;
        EnqueuePoint(corner + right, d + 13000, 10000);
        EnqueuePoint(landing, d + 13000, 10000);
    }

    // --- steps from an empty point or from stones that are lost

    void CrossOpenSpace(int pos, int up, int right) {
        // A friendly string is reached at no further cost and takes over the weak points of the
        // path, since no new link was made.
        const int d = c.distances[pos], ahead = pos + up, side = pos + right, corner = ahead + right;
        if (board[ahead] == GRAY) return;
        if (Own(ahead)) {
            EnqueueString(ahead, d, 0, c.vulnerable1[pos], c.vulnerable2[pos]);
        } else if (Opponent(ahead)) {
            EnqueueString(ahead, d + 10000, 10000);
        } else {
            // The more liberties the opponent would have there, the dearer the point: 8,500 with
            // one liberty, 11,000 with six or more.
            const int cost = 8000 + 500 * std::min(approxlib(ahead, m_other, 6, nullptr), 6);
            EnqueuePoint(ahead, d + cost, cost);
            if (!Empty(side)) return;
            if (Empty(corner)) EnqueuePoint(corner, d + 15000, 10000);
            if (Own(corner)) EnqueueString(corner, d + 13000, 10000);
        }
    }

    // --- steps that were put off

    void RunDeferredStep(const connection_heap_entry& entry) {
        // Restores the point from which the step was put off, because EnqueuePoint records m_from
        // as the origin of the path.
        m_from = entry.coming_from;
        switch (entry.step) {
            case EMPTY_POINT_STEP: EnterEmptyPoint(entry.target, entry.distance); break;
            case OPPONENT_STRING_STEP: {
                // The stored distance already contains 3,000. A string that is not lost therefore
                // costs 11,000 in all, or 10,000 when speculative is set.
                const int extra = capturable_without_escape(entry.target) ? 0 : c.speculative ? 7000 : 8000;
                EnqueueString(entry.target, entry.distance + extra, 3000 + extra);
                break;
            }
            case DIAGONAL_STEP: EnterDiagonal(entry.coming_from, entry.target, entry.distance); break;
        }
    }

    // Plays an opponent's stone at pos to see whether it can be caught. Only a clear WIN counts,
    // not a ko; if the opponent cannot play there at all, the point stays safe.
    void EnterEmptyPoint(int pos, int distance) {
        bool safe = true;
        if (trymove(pos, m_other, "distance-B", NO_MOVE)) {
            const int liberties = countlib(pos);
            safe = (liberties == 1 && attack(pos, nullptr) == WIN) ||
                   (liberties == 2 && simple_ladder(pos, nullptr) == WIN);
            popgo();
        }
        if (safe) {
            EnqueuePoint(pos, distance, 6000, pos);
            return;
        }
        const int liberties = approxlib(pos, m_other, 5, nullptr),
                  cost = liberties >= 5 ? 11000 : 8500 + 500 * liberties;
        // Takes back the 6,000 assumed when the step was put off and charges the real cost. From d
        // = 10,000 the stored distance is 16,000; with three liberties the cost is 10,000 and the
        // result 20,000.
        EnqueuePoint(pos, distance - 6000 + cost, cost);
    }

    void EnterDiagonal(int from, int pos, int distance) {
        // Finds the two points next to both ends of a diagonal. From 105 to 126 they are 125 and
        // 106.
        const int between[2] = {std::min(from, pos) + 20, std::max(from, pos) - 20};
        for (int cut : between) {
            if (!Empty(cut) || !cut_stone_capturable(m_color, pos, cut)) continue;
            EnqueuePoint(pos, distance, 10000, cut);
            return;
        }
        // The stored distance includes 12,000, the price if a cutting stone could be captured. The
        // remaining cases bring the step to 15,000 or 18,000, so nothing is left to do if the
        // cheaper of them is no improvement.
        if (distance + 3000 >= c.distances[pos]) return;
        for (int i = 0; i < 2; i++) {
            if (!Empty(between[i]) || !Opponent(between[1 - i]) || countlib(between[1 - i]) > 3) continue;
            EnqueuePoint(pos, distance + 3000, 10000, between[i]);
            return;
        }
        EnqueuePoint(pos, distance + 6000, 9000);
    }
};

// --- what the readers use

static void clear_connection_data(connection_data* conn, int target, int cutoff_distance, int speculative) {
    // EnqueuePoint recognises a new point by UNREACHED_DISTANCE, so all distances must be reset
    // before seeding. The queue and heap contents can stay, as their counters are set to 0.
    std::fill_n(conn->distances, BOARDSIZE, UNREACHED_DISTANCE);
    for (int* field : {conn->deltas, conn->coming_from, conn->vulnerable1, conn->vulnerable2})
        std::fill_n(field, BOARDSIZE, 0);
    conn->queue_start = conn->queue_end = conn->heap_data_size = conn->heap_size = 0;
    conn->target = target;
    conn->cutoff_distance = cutoff_distance;
    conn->speculative = speculative;
}

// Prepares a spread without running it. Friendly strings in the goal start at 0 and empty points
// at 10,000; opponent stones are passed over. One marked stone brings in its whole string, and
// further stones of the same string change nothing.
void init_connection_data(int color, const signed char goal[], int target, int cutoff_distance, connection_data* conn,
                          int speculative) {
    clear_connection_data(conn, target, cutoff_distance, speculative);
    DistanceSpread spread(color, conn);
    for (int pos = 21; pos < POINT_LIMIT; pos++) {
        if (!goal[pos]) continue;
        if (board[pos] == color) spread.EnqueueString(pos, 0, 0);
        if (board[pos] == EMPTY) spread.EnqueuePoint(pos, 10000, 10000);
    }
}

void compute_connection_distances(int str, int target, int cutoff_distance, connection_data* conn, int speculative) {
    clear_connection_data(conn, target, cutoff_distance, speculative);
    DistanceSpread spread(board[str], conn);
    spread.EnqueueString(str, 0, 0);
    spread.Run();
}

// Continues from the queue and heap found in conn, which must have been prepared before.
void spread_connection_distances(int color, connection_data* conn) { DistanceSpread(color, conn).Run(); }

// Replaces each string in the queue by all its stones, while keeping the border between processed
// and waiting entries. If a string of three stones and an empty point have been processed,
// queue_start goes from 2 to 4.
void expand_connection_queue(connection_data* conn) {
    int expanded[POINT_LIMIT], count = 0, start = 0;
    for (int i = 0; i < conn->queue_end; i++) {
        if (i == conn->queue_start) start = count;
        if (IS_STONE(board[conn->queue[i]])) {
            count += findstones(conn->queue[i], BOARD_POINTS, expanded + count);
        } else {
            expanded[count++] = conn->queue[i];
        }
    }
    // If nothing is waiting, the loop never meets queue_start, so the border is the new end.
    conn->queue_start = conn->queue_start < conn->queue_end ? start : count;
    conn->queue_end = count;
    std::copy_n(expanded, count, conn->queue);
}

// Sorts the waiting entries by distance and leaves the processed ones where they are.
void sort_connection_queue_tail(connection_data* conn) {
    for (int i = conn->queue_start; i < conn->queue_end - 1; i++) {
        int* nearest = std::min_element(conn->queue + i, conn->queue + conn->queue_end,
                                        [conn](int a, int b) { return conn->distances[a] < conn->distances[b]; });
        std::swap(conn->queue[i], *nearest);
    }
}

void print_connection_distances(const connection_data* conn) {
    gprintf("%o  ");
    for (int column = 0; column < board_size; column++) gprintf("%o  %c ", column_letter(column));
    for (const int pos : points_on_board) {
        if (column_of(pos) == 0) std::fprintf(stderr, "\n%2d ", board_size - row_of(pos));
        // A point that was not reached shows what stands on it instead of a distance.
        if (conn->distances[pos] == UNREACHED_DISTANCE) {
            std::fprintf(stderr, " %c  ", ".OX"[board[pos]]);
        } else {
            std::fprintf(stderr, "%3.1f ", in_units(conn->distances[pos]));
        }
    }
    gprintf("%o\n\nVulnerable:\n");
    for (const int pos : points_on_board) {
        const int weak[2] = {conn->vulnerable1[pos], conn->vulnerable2[pos]};
        if (conn->distances[pos] == UNREACHED_DISTANCE || (weak[0] == NO_MOVE && weak[1] == NO_MOVE)) continue;
        gprintf("%o %1m:", pos);
        for (const int point : weak) {
            if (point != NO_MOVE) gprintf("%o %1m", point);
        }
        gprintf("%o\n");
    }
}

}  // namespace zavgo
