/*
 * Answers questions about a move before it is played, by looking at the neighbours of the point
 * and the strings they belong to. Nothing here changes the board, so random games can test many
 * points cheaply before they play one.
 */
#include "Opponent/RandomBoard.h"

#include <algorithm>
#include <span>

// The step table starts with the four direct neighbours and ends with the four diagonal ones.
static constexpr auto kSides = std::span(RandomBoard::kSteps).first<4>();
static constexpr auto kCorners = std::span(RandomBoard::kSteps).last<4>();

static bool IsStone(int cell) { return cell == RandomBoard::kWhite || cell == RandomBoard::kBlack; }

bool RandomBoard::IsEye(int pos, int color) const {
    for (const int step : kSides) {
        // A wall stone in atari could be captured, so the point is not yet an eye.
        if (At(pos + step) != kEdge && (At(pos + step) != color || InAtari(pos + step))) return false;
    }
    int spoiled = 0, edge = 0;
    for (const int step : kCorners) {
        spoiled += At(pos + step) == 3 - color;
        edge |= At(pos + step) == kEdge;
    }
    return spoiled + edge < 2;
}

bool RandomBoard::Captures(int pos, int color) const {
    return std::ranges::any_of(kSides, [&](int step) { return At(pos + step) == 3 - color && InAtari(pos + step); });
}

int RandomBoard::LibertiesAfter(int pos, int color, int most) const {
    int found[8], count = 0;
    for (const int step : kSides) {
        const int next = pos + step;
        if (At(next) == kEmpty || (At(next) == 3 - color && InAtari(next))) found[count++] = next;
    }
    for (const int step : kSides) {
        // Stops early once enough liberties are known.
        if (count < most && At(pos + step) == color) count = AddLiberties(pos + step, pos, most, found, count);
    }
    // The first loop can find four even if fewer were asked for.
    return std::min(count, most);
}

int RandomBoard::StonesAfter(int pos, int color) const {
    int seen[4], count = 0, stones = 1;
    for (const int step : kSides) {
        const int next = pos + step;
        // A string that touches the point twice is counted once.
        if (At(next) != color || std::find(seen, seen + count, StringOf(next)) != seen + count) continue;
        seen[count++] = StringOf(next);
        stones += Stones(next);
    }
    return stones;
}

int RandomBoard::Owner(int pos) const {
    if (At(pos) != kEmpty) return At(pos);
    int colors = 0;
    for (const int step : kSides) colors |= IsStone(At(pos + step)) ? At(pos + step) : 0;
    // Both colours combined match neither, so a point between them belongs to nobody.
    return IsStone(colors) ? colors : kEmpty;
}
