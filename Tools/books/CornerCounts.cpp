/*
 * Tallies which moves are played in each corner position of many games. Every game gets four
 * watchers, one for each corner, which share a single table. For each move they first count it
 * against the position before it, then drop the captured stones and add the new one. Positions are
 * keyed by a number that ignores the order of play, treats mirror images alike and tells the
 * mover's stones from the other side's.
 */
#include <utility>

#include "Corners.h"

namespace books {

namespace {

constexpr size_t kOpeningMoves = 90, kMostStones = 26;
constexpr int kLastLine = 9;  // of a corner's stones and moves
constexpr int kReach = 5;     // from a move to the nearest stone, at most

struct Placed {
    Point point;
    Stone stone;
};

// The last line on which another stone still belongs to the same corner as a stone on this line. A pincer usually does,
// a stone on the star point of the side does not.
int LineBeyond(int line) { return std::max({6, std::min(line + 3, 8), line + 2}); }

// The stones that belong to the corner; none if there are too many, or if they reach too far
std::vector<Placed> StonesOfCorner(const std::vector<Placed>& all, Point& far) {
    std::vector<Placed> inside;
    far = {LineBeyond(0), LineBeyond(0)};
    // Each round takes the stones within the last bounds and widens them, until nothing changes.
    // From bounds of 6, a stone at column 5 moves them to 8, so a stone at column 8 joins in the
    // next round and moves them to 10. The list is rebuilt in playing order, which FamilyOf relies
    // on.
    for (Point before = {0, 0}; before != far;) {
        before = far;
        inside.clear();
        for (const Placed& placed : all) {
            const auto [column, row] = placed.point;
            if (column > before.column || row > before.row) continue;
            if (std::max(column, row) > kLastLine) return {};
            inside.push_back(placed);
            far = {std::max(far.column, LineBeyond(column)), std::max(far.row, LineBeyond(row))};
        }
    }
    return inside.size() <= kMostStones ? inside : std::vector<Placed>{};
}

Family FamilyOf(const std::vector<Placed>& stones) {
    const auto is = [&](size_t i, Point point) {
        return i < stones.size() && (stones[i].point == point || stones[i].point == Swapped(point));
    };
    // The second stone must be the other side's for the knight's family; otherwise the corner
    // falls under kStarOther.
    if (is(0, {3, 3})) return is(1, {5, 2}) && stones[1].stone != stones[0].stone ? kStarKnight : kStarOther;
    if (is(0, {2, 3})) return kThreeFour;
    if (is(0, {4, 2})) return kFiveThree;
    if (is(0, {2, 2})) return kThreeThree;
    return is(0, {4, 3}) ? kFiveFour : kGeneral;
}

// Follows one corner through one game.
class CornerWatch {
public:
    CornerWatch(int view, CornerCounts& counts) : m_view(view), m_counts(counts) {}

    void Put(Point point, Stone stone) {
        const Point seen = Viewed(point, m_view);
        if (std::max(seen.column, seen.row) > LineBeyond(kLastLine)) return;
        m_all.push_back({seen, stone});
        m_stones = StonesOfCorner(m_all, m_far);
    }
    void Take(Point point) {
        std::erase_if(m_all, [&](const Placed& placed) { return placed.point == Viewed(point, m_view); });
    }

    void Count(Point played, Stone mover) {
        if (m_stones.empty()) return;
        CornerStones stones = {{}, {}, m_far};
        for (const auto& [point, stone] : m_stones) (stone == mover ? stones.own : stones.other).push_back(point);
        const unsigned long long number = stones.Number(stones.IsMirrorImage());
        // A position arises once for a colour, however long that colour plays elsewhere while it
        // stays the same. If Black answers only on a later turn, arisen grows by 1,
        // answered_at_once by 0 and the move's own count by 1.
        const bool is_new = std::exchange(m_last_seen[mover], number) != number;
        const Point move = Viewed(played, m_view);
        if (!is_new && !IsLocal(move)) return;
        CornerCount& count = m_counts[number];
        if (count.arisen == 0) count.stones = stones.IsMirrorImage() ? stones.Mirrored() : stones;
        count.arisen += is_new;
        // Different orders of play can reach one position, so its family is put to a vote.
        ++count.families[FamilyOf(m_stones)];
        if (!IsLocal(move)) return;
        count.answered_at_once += is_new;
        ++count.moves[stones.IndexOfMove(move)];
    }

private:
    bool IsLocal(Point move) const {
        // Columns and rows add up: from a stone at column 3, a move at column 8 on the same row is
        // local, one at column 9 is not.
        return std::max(move.column, move.row) <= kLastLine && std::ranges::any_of(m_stones, [&](const Placed& placed) {
                   return abs(placed.point.column - move.column) + abs(placed.point.row - move.row) <= kReach;
               });
    }

    int m_view;
    CornerCounts& m_counts;
    std::vector<Placed> m_all, m_stones;
    Point m_far = {0, 0};
    unsigned long long m_last_seen[3] = {};  // by colour
};

}  // namespace

unsigned long long CornerStones::Number(bool swapped) const {
    unsigned long long number = 0;
    for (const Point point : own) number ^= KeyOf(swapped ? Swapped(point) : point, 1);
    for (const Point point : other) number ^= KeyOf(swapped ? Swapped(point) : point, 2);
    return number;
}

CornerStones CornerStones::Mirrored() const {
    CornerStones image = {own, other, Swapped(far)};
    for (std::vector<Point>* points : {&image.own, &image.other})
        std::ranges::transform(*points, points->begin(), Swapped);
    return image;
}

int CornerStones::IndexOfMove(Point move) const {
    // In a symmetric position a move and its mirror image are the same choice, so both get the
    // smaller index: column 3, row 2 gives 41 and its image 59, and both count as 41.
    if (Number() == Number(true)) return std::min(IndexOf(move), IndexOf(Swapped(move)));
    return IndexOf(IsMirrorImage() ? Swapped(move) : move);
}

int CornerCount::Played() const {
    int sum = 0;
    for (const auto& [index, count] : moves) sum += count;
    return sum;
}

CornerCounts CountCornerMoves(const Games& games) {
    CornerCounts counts;
    for (const games::Record& game : games) {
        CornerWatch corners[] = {{0, counts}, {1, counts}, {2, counts}, {3, counts}};
        Goban board = WithHandicap(game.handicap);
        for (CornerWatch& corner : corners) {
            for (const Point stone : game.handicap) corner.Put(stone, kBlack);
        }
        for (size_t i = 0; i < std::min(game.moves.size(), kOpeningMoves); ++i) {
            const auto taken = board.Play(game.moves[i], MoverOf(game, i));
            // A move that the board refuses ends this game's count, but what was counted before it
            // stays.
            if (!taken) break;
            for (CornerWatch& corner : corners) {
                // Count has to come first, while the watcher still holds the position that the
                // player faced.
                corner.Count(game.moves[i], MoverOf(game, i));
                for (const Point point : *taken) corner.Take(point);
                corner.Put(game.moves[i], MoverOf(game, i));
            }
        }
    }
    return counts;
}

}  // namespace books
