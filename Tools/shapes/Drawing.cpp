/*
 * Converts between a grid of contents centred on a move and a text pattern with marked edges, and
 * names a move by the stones around it. The grid knows edges only below and to the left, so
 * Patterns::Transform maps its coordinates into the pattern's under a numbered view. FromPattern
 * tries the views in turn and checks each by drawing it back with ToPattern. NearestFirst fixes
 * the order of points on which the chains and the naming rest.
 */
#include <algorithm>
#include <cstdlib>

#include "Learning.h"

namespace Shapes {

namespace {

// The index is the content value: ToPattern indexes the string and FromPattern searches it. The
// search stops at the first match, so '?' reads back as 0, though 6 is written as '?' too.
const std::string_view kSigns = "?.OoXx?~";  // by content

int Far(Place p) { return p.row * p.row + p.column * p.column; }

// Sorted by squared distance; the stable sort keeps ties in row order. Only the centre has
// distance 0, so it comes first and can be erased by position.
const std::vector<Place>& NearestFirst() {
    static const std::vector<Place> places = [] {
        std::vector<Place> all;
        for (int i = 0; i < kWidth * kWidth; i++) all.push_back({i / kWidth - kReach, i % kWidth - kReach});
        std::ranges::stable_sort(all, {}, Far);
        all.erase(all.begin());  // the move
        return all;
    }();
    return places;
}

unsigned EdgeTowards(Place step) {
    using namespace Patterns;
    return step.row > 0 ? kBottom : step.row < 0 ? kTop : step.column > 0 ? kRight : kLeft;
}

}  // namespace

bool Drawing::CanHold(Place p) const {
    // below and left count the lines from the move to the edge: with left at 1, column -1 fits and
    // -2 does not.
    return std::abs(p.row) <= kReach && std::abs(p.column) <= kReach && (below == kNoEdge || p.row <= below) &&
           (left == kNoEdge || -p.column <= left);
}

std::vector<Place> Drawing::Points(uint8_t content) const {
    std::vector<Place> points;
    std::ranges::copy_if(NearestFirst(), std::back_inserter(points), [&](Place p) { return (*this)[p] == content; });
    return points;
}

// Yields the nearest stone of each chain, since Points lists the nearest first. The move is not
// among the points, so stones joined only through it stay in separate chains, which is how
// KindOfMove sees cuts and connections.
std::vector<Place> Drawing::Chains(uint8_t stone) const {
    std::vector<Place> chains, rest = Points(stone);
    while (!rest.empty()) {
        std::vector<Place> chain = {rest.front()};
        for (size_t i = 0; i < chain.size(); i++) {
            const Place from = chain[i];
            std::erase(rest, from);
            std::ranges::copy_if(rest, std::back_inserter(chain), [&](Place p) { return Far(p - from) == 1; });
        }
        chains.push_back(chain.front());
    }
    return chains;
}

std::pair<Place, Place> Drawing::Corners() const {
    // The box holds the move and reaches to each known edge, because FromPattern measures edge
    // distances by the pattern's size.
    Place first = {0, -std::max(left, 0)}, last = {std::max(below, 0), 0};
    for (const Place p : NearestFirst()) {
        if ((*this)[p] == kAnything) continue;
        first = {std::min(first.row, p.row), std::min(first.column, p.column)};
        last = {std::max(last.row, p.row), std::max(last.column, p.column)};
    }
    return {first, last};
}

Patterns::Pattern Drawing::ToPattern(int view) const {
    const auto [first, last] = Corners();
    const Place a = Patterns::Transform(first, view), b = Patterns::Transform(last, view);
    Patterns::Pattern pattern;
    // A view can reverse the corners, hence the minimum of both. With a = {-1, -2} and b = {0, 1}
    // the move lands at {1, 2} in 2 rows of 4.
    pattern.move = {-std::min(a.row, b.row), -std::min(a.column, b.column)};
    pattern.rows.assign(std::abs(a.row - b.row) + 1, std::string(std::abs(a.column - b.column) + 1, '~'));
    for (int row = first.row; row <= last.row; row++) {
        for (int column = first.column; column <= last.column; column++) {
            const Place p = Patterns::Transform({row, column}, view);
            pattern.rows[pattern.move.row + p.row][pattern.move.column + p.column] = kSigns[(*this)[{row, column}]];
        }
    }
    pattern.rows[pattern.move.row][pattern.move.column] = '.';
    if (below != kNoEdge) pattern.edges |= EdgeTowards(Patterns::Transform({1, 0}, view));
    if (left != kNoEdge) pattern.edges |= EdgeTowards(Patterns::Transform({0, -1}, view));
    return pattern;
}

Drawing Drawing::FromPattern(const Patterns::Pattern& pattern) {
    const auto lines_to_edge = [&](Place step) {
        const unsigned edge = EdgeTowards(step);
        if (!(pattern.edges & edge)) return kNoEdge;
        const int before = step.row ? pattern.move.row : pattern.move.column;
        // With the bottom edge marked, height 5 and the move in row 1, 5 - 1 - 1 = 3 lines remain
        // below.
        return step.row + step.column < 0 ? before : (step.row ? pattern.Height() : pattern.Width()) - 1 - before;
    };
    Drawing drawing;
    for (const int view : {0, 7, 1, 2, 3, 4, 5, 6}) {
        drawing.below = lines_to_edge(Patterns::Transform({1, 0}, view));
        drawing.left = lines_to_edge(Patterns::Transform({0, -1}, view));
        for (const Place p : NearestFirst()) {
            const Place step = Patterns::Transform(p, view);
            const char sign = pattern.At({pattern.move.row + step.row, pattern.move.column + step.column});
            drawing[p] = static_cast<uint8_t>(kSigns.find(sign));
        }
        // A lone edge must end up below: a view that puts it on the left reproduces the edges but
        // is passed over.
        const bool lies_below = !pattern.edges || drawing.below != kNoEdge;
        if (lies_below && drawing.ToPattern(view).edges == pattern.edges) break;
    }
    return drawing;
}

std::string Drawing::KindOfMove() const {
    const auto at = [&](int far, uint8_t stone) {
        std::vector<Place> points = Points(stone);
        std::erase_if(points, [&](Place p) { return Far(p) != far; });
        return points;
    };
    const std::vector<Place> own = at(1, kOwn), opp = at(1, kOpp), own_diagonal = at(2, kOwn);
    const auto touch = [](const std::vector<Place>& some, const std::vector<Place>& others, int far) {
        return std::ranges::any_of(some, [&](Place p) {
            return std::ranges::any_of(others, [&](Place other) { return Far(p - other) == far; });
        });
    };
    const auto apart = [&](uint8_t stone) { return std::ranges::count(Chains(stone), 1, Far) >= 2; };
    // The first row that holds decides, so later rows rely on earlier ones having failed. Separate
    // opposing chains at {0, 1} and {1, 0} make a cut, but at {0, -1} and {0, 1} a wedge or push.
    // Bump is likewise left with stones on opposite sides, as Block has taken the diagonal pairs.
    const std::pair<bool, const char*> contacts[] = {
        {apart(kOwn), "Solid connection"},
        {apart(kOpp) && touch(opp, opp, 2), "Cut"},
        {apart(kOpp), own.empty() ? "Wedge" : "Push through"},
        {touch(own, opp, 2), "Block"},
        {!own.empty() && !opp.empty(), "Bump"},
        {touch(own, at(2, kOpp), 1), "Push or stretch along a stone"},
        {!own.empty(), "Stretch"},
        {touch(own_diagonal, opp, 1), "Hane"},
        {touch(at(4, kOwn), opp, 1), "Clamp"},
        {!opp.empty(), own_diagonal.empty() ? "Attachment" : "Diagonal attachment"},
        {touch(own_diagonal, own_diagonal, 4), "Tiger's mouth"}};
    for (const auto& [holds, name] : contacts) {
        if (holds) return name;
    }
    static const std::map<int, std::pair<const char*, const char*>> kByDistance = {
        {2, {"Diagonal move", "Shoulder hit or peep"}}, {4, {"One-point jump", "Cap or one-point approach"}},
        {5, {"Knight's move", "Knight's approach"}},    {8, {"Diagonal jump", "Diagonal approach"}},
        {9, {"Two-point jump", "Two-point approach"}},  {10, {"Large knight's move", "Large knight's approach"}}};
    const std::vector<Place> friends = Points(kOwn), foes = Points(kOpp);
    // No stone is adjacent by now. An own stone within a knight's move (1 + 4 = 5) wins even over
    // a nearer opponent; farther out, 8 against 5 counts as an approach.
    const bool from_friend = !friends.empty() && (foes.empty() || Far(friends[0]) <= std::max(Far(foes[0]), 5));
    const auto name = kByDistance.find(Far((from_friend ? friends : foes)[0]));
    if (name == kByDistance.end()) return from_friend ? "Wide extension" : "Distant approach";
    return from_friend ? name->second.first : name->second.second;
}

}  // namespace Shapes
