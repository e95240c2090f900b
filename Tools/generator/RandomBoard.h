#pragma once

#include "BadukAiEngine/switched_off/LightBoard.h"

// The board of a random game whose moves are to make sense
class RandomBoard : public zavgo::LightBoard {
public:
    using LightBoard::LightBoard;

    // Of a move at an empty point
    bool IsEye(int pos, int color) const;
    bool Captures(int pos, int color) const;
    int LibertiesAfter(int pos, int color, int most) const;  // at most 4; captured neighbours count one each
    int StonesAfter(int pos, int color) const;

    int Owner(int pos) const;  // at the end of a game, when only eyes are empty
};
