#pragma once

#include <map>
#include <unordered_map>

#include "Books.h"

// What is played in the positions of a corner. All is seen in the upper left corner, by the one who is to move.

namespace books {

// By how the corner was begun
enum Family { kGeneral, kStarKnight, kStarOther, kThreeFour, kFiveThree, kThreeThree, kFiveFour, kFamilies };

struct CornerStones {
    std::vector<Point> own, other;  // in the order in which they were played
    Point far = {0, 0};             // no other stone lies between the corner and this point

    unsigned long long Number(bool swapped = false) const;
    CornerStones Mirrored() const;
    // Of a position and its mirror image the one with the smaller number is counted.
    bool IsMirrorImage() const { return Number(true) < Number(); }
    int IndexOfMove(Point move) const;  // in the one that is counted
};

struct CornerCount {
    CornerStones stones;
    int arisen = 0, answered_at_once = 0;
    std::map<int, int> moves;  // how often, sooner or later
    std::array<int, kFamilies> families = {};

    int Played() const;
    int Played(int index) const { return moves.contains(index) ? moves.at(index) : 0; }
};

using CornerCounts = std::unordered_map<unsigned long long, CornerCount>;
CornerCounts CountCornerMoves(const Games& games);

}  // namespace books
