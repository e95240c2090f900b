#pragma once

#include <map>
#include <unordered_map>

#include "Books.h"

// What is played in the positions of a corner. Every corner is turned to the upper left, and `own` are the stones of
// the player who is to move.

namespace books {

// How the corner was begun
enum Family { kGeneral, kStarKnight, kStarOther, kThreeFour, kFiveThree, kThreeThree, kFiveFour, kFamilies };

struct CornerStones {
    std::vector<Point> own, other;  // in the order in which they were played
    Point far = {0, 0};             // no other stone lies between the corner and this point

    unsigned long long Number(bool swapped = false) const;
    CornerStones Mirrored() const;
    // A position and its mirror image are counted together, as the one with the smaller number.
    bool IsMirrorImage() const { return Number(true) < Number(); }
    int IndexOfMove(Point move) const;  // in the position that is counted
};

struct CornerCount {
    CornerStones stones;
    int arisen = 0, answered_at_once = 0;
    std::map<int, int> moves;  // how often each was played, at once or later
    std::array<int, kFamilies> families = {};

    int Played() const;
    int Played(int index) const { return moves.contains(index) ? moves.at(index) : 0; }
};

using CornerCounts = std::unordered_map<unsigned long long, CornerCount>;
CornerCounts CountCornerMoves(const Games& games);

}  // namespace books
