#pragma once

#include "GameLogic/Counting/BadukCalcTypes.h"

// There are sixteen ways to look at a position: the board can be turned and mirrored in eight ways, and the colours can
// be exchanged. A count walks the board row by row and settles one colour after the other, so it judges some positions
// differently in another orientation. To count all sixteen alike, the engine first turns each of them into the same
// one.

enum : int {
    ORIENTATION_COLUMNS = 1,
    ORIENTATION_ROWS = 2,
    ORIENTATION_CROSSED = 4,
    ORIENTATION_COLORS = 8,
    ORIENTATION_COUNT = 16
};

// Everything that the verdict on a position depends on
struct CALC_POSITION {
    int m_nLines;
    int m_nNextColor;  // whose turn it is, 0 unknown
    BADUK_INFO m_Board;
};

struct CALC_VERDICT {
    BytePlane m_Marks;     // of the result, by point
    uint8_t m_bPaeBattle;  // a ko decides between two clusters
    int m_nOpen;           // unsettled points
    int m_nLead;           // Black's points minus White's, stones included
};

int PointShownAt(int p, int lines, int orientation);  // the point of the position that this orientation shows at p
int ColorInOrientation(int colour, int orientation);
int MarkInOrientation(int mark, int orientation);  // of a result
CALC_POSITION Turned(const CALC_POSITION& position, int orientation);

// Finds the orientation in which the engine looks at a position first. All sixteen views of a position lead to the same
// one. A symmetrical position has several that look the same: all of them are written. Returns how many. The stones
// near the corners decide, so that a game keeps its orientation.
int FindCommonOrientations(const CALC_POSITION& position, int (&orientations)[ORIENTATION_COUNT]);
