#pragma once

#include "GameLogic/Counting/BadukCalcTypes.h"

// A position can be laid on the table in eight ways, and the colours can be exchanged. A count walks the board row by
// row and settles one colour after the other, so some positions are judged differently in another orientation. To count
// them all alike, the engine begins with an orientation that the sixteen have in common.

enum : int {
    ORIENTATION_COLUMNS = 1,
    ORIENTATION_ROWS = 2,
    ORIENTATION_CROSSED = 4,
    ORIENTATION_COLORS = 8,
    ORIENTATION_COUNT = 16
};

// All that the verdict on a position depends on
struct CALC_POSITION {
    int m_nLines;
    int m_nNextColor;  // whose turn it is, 0 unknown
    BADUK_INFO m_Board;
};

struct CALC_VERDICT {
    BytePlane m_Marks;     // of the result, by point
    uint8_t m_bPaeBattle;  // a ko decides between two clusters
    int m_nOpen;           // unsettled points
    int m_nLead;           // what Black has more than White, stones included
};

int PointShownAt(int p, int lines, int orientation);  // which point of the position stands at p
int ColorInOrientation(int colour, int orientation);
int MarkInOrientation(int mark, int orientation);  // of a result
CALC_POSITION Turned(const CALC_POSITION& position, int orientation);

// Writes the orientations that show what every other orientation of the position has, too: one, or several that look
// the same when the position is symmetrical. How many there are. The stones near the corners decide, so that a game
// keeps its orientation.
int FindCommonOrientations(const CALC_POSITION& position, int (&orientations)[ORIENTATION_COUNT]);
