#pragma once

#include "BadukAiEngine/board/LightBoard.h"

// The board for random games whose moves should make sense
class RandomBoard : public zavgo::LightBoard {
public:
    using LightBoard::LightBoard;

    // Questions about a move at an empty point
    bool IsEye(int pos, int color) const;
    bool Captures(int pos, int color) const;
    int LibertiesAfter(int pos, int color, int most) const;  // `most` is at most 4; a captured neighbour counts as one
    int StonesAfter(int pos, int color) const;

    int Owner(int pos) const;  // at the end of a game, when only eyes are empty
};
