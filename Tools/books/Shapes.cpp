/*
 * Names one move of a line by looking at the board as it stood just before it. BoardAfter replays
 * the earlier moves, and the class below then asks about the new point in a fixed order: what it
 * does to strings, whether it touches the opponent or an own stone, and last how it stands to
 * stones further off. The first test that fits decides, so later tests build on what earlier ones
 * have ruled out, and a new order would give other answers. The hane test also asks for the shape
 * of an earlier move.
 */
#include "Shapes.h"

#include <set>

namespace books {

namespace {

using enum Shape;

Point operator+(Point a, Point b) { return {a.column + b.column, a.row + b.row}; }
Point operator-(Point a, Point b) { return {a.column - b.column, a.row - b.row}; }

// Searches try these in order, so when several stones fit, the direction listed first decides
// which one is found.
constexpr Point kSteps[] = {{1, 0}, {-1, 0}, {0, 1}, {0, -1}};
// The two directions at right angles to a step: for {1, 0} they are {0, 1} and {0, -1}.
std::array<Point, 2> Across(Point step) { return {Swapped(step), Point{0, 0} - Swapped(step)}; }

// Heights as HeightOf gives them, counted from 0, so each is one less than the line it names.
constexpr int kSecondLine = 1, kThirdLine = 2, kFourthLine = 3;
constexpr Point kThreeThree = {2, 2}, kStarPoint = {3, 3};
constexpr size_t kEarly = 7;  // moves

// A move, and the board before it was played
class Move {
public:
    // The line is kept by reference and must outlive this object. The move must exist in it. For
    // move 3 the board holds moves 0, 1 and 2.
    Move(const Line& line, size_t move)
        : m_line(line), m_number(move), m_at(line[move]), m_own(MoverOf(move)), m_board(BoardAfter(line, move)) {}

    Shape Kind() const {
        if (const auto shape = OfStrings()) return *shape;
        const bool by_own = Touches(m_at, m_own), by_other = Touches(m_at, Other(m_own));
        if (by_other) return by_own ? OfPush() : OfContact();
        if (by_own) return OfStretch();
        if (const auto shape = OfCloseRelation()) return *shape;
        return OfWideRelation();
    }

private:
    // A point off the board holds no stone and is not empty either, so callers may step over the
    // edge.
    bool Is(Point point, Stone stone) const { return IsOnBoard(point) && m_board.At(point) == stone; }
    bool IsOwn(Point point) const { return Is(point, m_own); }
    bool IsOthers(Point point) const { return Is(point, Other(m_own)); }
    int CountAround(Point point, Stone stone) const {
        return static_cast<int>(std::ranges::count_if(Neighbours(point), [&](Point next) { return Is(next, stone); }));
    }
    bool Touches(Point point, Stone stone) const { return CountAround(point, stone) > 0; }

    // How many liberties each string of this colour next to the point has
    std::vector<size_t> StringsAround(Point point, Stone stone) const {
        // Holds the stones of strings already counted, so that a string touching the point from
        // two sides is listed once.
        std::set<int> seen;
        std::vector<size_t> liberties;
        for (const Point next : Neighbours(point)) {
            if (!Is(next, stone) || seen.contains(IndexOf(next))) continue;
            const Goban::String string = m_board.StringAt(next);
            for (const Point member : string.stones) seen.insert(IndexOf(member));
            // Counted before the move, so an empty point in question is still among these
            // liberties: 1 means that the string is in atari, 2 that an opponent's move here puts
            // it there.
            liberties.push_back(string.liberties.size());
        }
        return liberties;
    }

    // Finds a stone `along` lines away in one direction and `aside` lines in the other, with no stone between.
    std::optional<Point> Find(Stone stone, int along, int aside) const {
        for (const Point step : kSteps) {
            for (const Point side : Across(step)) {
                const auto at = [&](int i, int k) {
                    return m_at + Point{i * step.column + k * side.column, i * step.row + k * side.row};
                };
                bool is_free = Is(at(along, aside), stone);
                // For 2 along and 1 aside, the point straight ahead and the one beside it must
                // both be empty. For 1 along there is nothing between to check.
                for (int i = 1; i < along; ++i) is_free &= Is(at(i, 0), kEmpty) && Is(at(i, aside), kEmpty);
                if (is_free) return at(along, aside);
            }
        }
        return {};
    }

    bool IsCuttingPoint(Point point) const {
        for (const Point step : kSteps) {
            for (const Point side : Across(step)) {
                // An example that fits: the point {2, 2}, opponents on {3, 2} and {2, 3}, and an
                // own stone on {3, 3}.
                if (!IsOthers(point + step) || !IsOthers(point + side) || !IsOwn(point + step + side)) continue;
                // If both stones belong to one string, they are joined elsewhere and the move cuts
                // nothing.
                if (std::ranges::count(m_board.StringAt(point + step).stones, point + side) == 0) return true;
            }
        }
        return false;
    }

    bool MakesMouth() const {
        return std::ranges::any_of(Neighbours(m_at), [&](Point mouth) {
            // The board lacks the move itself, so two own stones here become three around the
            // empty point.
            return Is(mouth, kEmpty) && CountAround(mouth, m_own) == 2 && !Touches(mouth, Other(m_own));
        });
    }

    std::optional<Shape> OfStrings() const {
        // Play changes the board, and the tests that follow need m_board as it was.
        Goban after = m_board;
        if (!after.Play(m_at, m_own)->empty()) return after.Ko() ? TakesKo : Captures;
        const std::vector<size_t> own = StringsAround(m_at, m_own);
        // Own strings with 1 and 4 liberties give ConnectsAtari, a single one with 1 liberty gives
        // Escapes.
        if (std::ranges::count(own, 1u)) return own.size() > 1 ? ConnectsAtari : Escapes;
        const auto ataris = std::ranges::count(StringsAround(m_at, Other(m_own)), 2u);
        if (ataris > 0) return ataris > 1 ? DoubleAtari : IsCuttingPoint(m_at) ? CutsWithAtari : Atari;
        if (IsCuttingPoint(m_at)) return Cuts;
        if (own.size() > 1) return Connects;
        // At most one own string touches the move here, since two have already returned Connects.
        for (const Point step : kSteps) {
            if (IsOthers(m_at + step) && IsOthers(m_at - step)) return own.empty() ? Wedges : PushesThrough;
        }
        return {};
    }

    // The direction of an opponent's stone that the move touches, of the last one played if possible
    Point StepToOther() const {
        // Callers have found that the move touches an opponent's stone, so there is an earlier
        // move to look at, and the search below finds a step.
        const Point to_last = m_line[m_number - 1] - m_at;
        if (abs(to_last.column) + abs(to_last.row) == 1) return to_last;
        return *std::ranges::find_if(kSteps, [&](Point step) { return IsOthers(m_at + step); });
    }

    Shape OfPush() const {
        const Point step = StepToOther();
        for (const Point back : Across(step)) {
            if (!IsOwn(m_at + back)) continue;
            if (IsOwn(m_at + back + step)) return Turns;
            const bool runs_along = HeightOf(m_at) == HeightOf(m_at + back);
            if (!IsOthers(m_at + back + step) || (HeightOf(m_at) <= kSecondLine && !runs_along)) return Blocks;
            // The opponent stands alongside both own stones here. With the move on {5, 1}, an own
            // stone on {4, 1} and opponents on {5, 2} and {4, 2}, the height is 1 and the move
            // crawls. Two lines higher it pushes.
            return HeightOf(m_at) <= kSecondLine ? Crawls : Pushes;
        }
        // No own stone is at either side, so the one that the move touches is directly behind it,
        // opposite the opponent's.
        return Bumps;
    }

    Shape OfContact() const {
        const Point step = StepToOther(), touched = m_at + step;
        for (const Point side : Across(step)) {
            if (!IsOwn(touched + side)) continue;
            if (MakesMouth()) return BlocksWithMouth;
            // The diagonal stone must be the mover's previous move, still without an own
            // neighbour, and a simple hane itself. A TwoStepHane before this one does not count.
            // Each such call goes two moves back, so the chain ends.
            if (m_number > 2 && touched + side == m_line[m_number - 2] && !Touches(touched + side, m_own)) {
                const Shape before = ShapeOf(m_line, m_number - 2);
                if (before == Hane || before == LowHane) return TwoStepHane;
            }
            if (HeightOf(m_at) > kSecondLine) return Hane;
            // Below a stone on {5, 2}, a move on {5, 1} is a LowHane. Next to a stone on {5, 1}, a
            // move on {4, 1} is no lower than it, and blocks.
            return HeightOf(m_at) < HeightOf(touched) ? LowHane : Blocks;
        }
        if (IsOwn(touched + step)) return Clamps;
        // The loop has handled the diagonals next to the touched stone, so this finds one on the
        // far side.
        if (Find(m_own, 1, 1)) return Kicks;
        if (m_at == kThreeThree) return AttachesInCorner;
        const int rise = HeightOf(m_at) - HeightOf(touched);
        return rise < 0 ? AttachesBelow : rise > 0 ? AttachesAbove : Attaches;
    }

    Shape OfStretch() const {
        const Point from = *Find(m_own, 1, 0), step = m_at - from;
        if (HeightOf(m_at) <= kSecondLine && HeightOf(m_at) < HeightOf(from)) return Descends;
        if (!Touches(from, Other(m_own))) return StandsBeside;
        const auto is_ahead = [&](Point side) { return IsOwn(m_at + step + side); };
        // After a move from {3, 3} to {4, 3}, an own stone on {6, 3}, {5, 4} or {5, 2} makes it
        // DrawsBack.
        return IsOwn(m_at + step + step) || std::ranges::any_of(Across(step), is_ahead) ? DrawsBack : Stretches;
    }

    bool IsPeep() const {
        return std::ranges::any_of(kSteps, [&](Point step) {
            const Point gap = m_at + step, side = Swapped(step);
            if (!Is(gap, kEmpty) || CountAround(gap, Other(m_own)) < 2 || HeightOf(gap) == 0) return false;
            const bool is_between = IsOthers(gap + side) && IsOthers(gap - side);
            // Stones of a single string cannot be separated at the gap, so two strings are needed.
            return StringsAround(gap, Other(m_own)).size() > 1 && (is_between || IsCuttingPoint(gap));
        });
    }

    std::optional<Shape> OfCloseRelation() const {
        const int height = HeightOf(m_at);
        if (MakesMouth()) return TigersMouth;
        if (IsPeep()) return Peeps;
        if (m_at == kThreeThree) return Find(m_own, 1, 1) || Find(m_own, 2, 0) ? TakesCorner : InvadesCorner;
        if (Find(m_own, 1, 1)) return Diagonal;
        const std::optional<Point> shoulder = Find(Other(m_own), 1, 1);
        const bool is_above = shoulder && HeightOf(*shoulder) < height;
        // Must come before the jumps, which would also fit. With an own stone on {4, 2} and the
        // move on {6, 2}, the gap is 6 - 4 - 1 = 1.
        if (height == kThirdLine && NeighbourOnSide() == std::pair(m_own, 1) && Find(m_own, 2, 0)) return ExtendsOne;
        if (Find(m_own, 2, 0)) return height > kFourthLine ? JumpsOut : height <= kSecondLine ? JumpsLow : Jumps;
        if (const auto from = Find(m_own, 2, 1)) {
            return height <= kSecondLine && height < HeightOf(*from) ? Slides : is_above ? Presses : Knight;
        }
        if (is_above) return ShoulderHit;
        return {};
    }

    // The nearest stone towards the corner, along the side and up to the fourth line, and how many empty lines are
    // between
    std::pair<Stone, int> NeighbourOnSide() const {
        const bool on_top = m_at.column > m_at.row;
        const int from = std::max(m_at.column, m_at.row);
        for (int along = from - 1; along >= kThirdLine; --along) {
            // If several stones stand equally far along, the one on the third line is preferred.
            for (const int height : {kThirdLine, kFourthLine, kSecondLine}) {
                const Stone stone = m_board.At(on_top ? Point{along, height} : Point{height, along});
                if (stone != kEmpty) return {stone, from - along - 1};
            }
        }
        // The gap means nothing here. Callers compare the stone with a colour first.
        return {kEmpty, 0};
    }

    // Whether it is early in the line, the opponent has a single stone on this side, and none on the diagonal holds the
    // corner.
    bool IsAloneOnSide() const {
        const auto is_on_side = [&](Point stone) {
            return IsOthers(stone) && (stone.column > stone.row) == (m_at.column > m_at.row);
        };
        const bool holds_corner = m_own == kWhite && m_line[0] == Swapped(m_line[0]);
        return m_number < kEarly && !holds_corner &&
               std::count_if(m_line.begin(), m_line.begin() + m_number, is_on_side) == 1;
    }

    Shape OfWideRelation() const {
        const int height = HeightOf(m_at);
        if (height <= kSecondLine) return Find(m_own, 3, 1) ? Slides : Undermines;
        const auto [neighbour, gap] = NeighbourOnSide();
        if (height <= kFourthLine && neighbour == m_own && gap >= 2) {
            return gap > 2 ? ExtendsWide : height == kThirdLine ? ExtendsTwo : ExtendsHigh;
        }
        if (Find(m_own, 3, 1)) return LargeKnight;
        if (Find(m_own, 3, 0)) return JumpsFar;
        if (height <= kFourthLine && neighbour == Other(m_own)) {
            if (m_line[0] == kStarPoint && m_number == 3 && gap <= 2 && m_at.column < m_at.row &&
                m_line[2].column > m_line[2].row)
                return ApproachesAgain;
            // A pincer needs an answer in the line, so its last move is never called one.
            if (!IsAloneOnSide() || m_number + 1 == m_line.size()) return Checks;
            return height == kFourthLine ? HighPincer : gap < 2 ? ClosePincer : WidePincer;
        }
        return height > kFourthLine && Find(Other(m_own), 2, 0) ? Caps : Loose;
    }

    const Line& m_line;
    const size_t m_number;
    const Point m_at;
    const Stone m_own;
    const Goban m_board;
};

}  // namespace

// Needs at least that many moves in the line. Zero moves give the board as it starts.
Goban BoardAfter(const Line& line, size_t moves) {
    Goban board;
    for (size_t i = 0; i < moves; ++i) {
        if (!board.Play(line[i], MoverOf(i))) throw std::runtime_error("not allowed: " + Digits(line, i + 1));
    }
    return board;
}

Shape ShapeOf(const Line& line, size_t move) { return Move(line, move).Kind(); }

}  // namespace books
