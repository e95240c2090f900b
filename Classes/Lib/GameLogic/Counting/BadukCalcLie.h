#pragma once

#include "GameLogic/Counting/BadukCalcTypes.h"

// A position can lie on the table in eight ways, and the colours can be exchanged. A count walks the board row by row
// and settles one colour after the other, so some positions are judged differently in another lie. To count them all
// alike, the engine begins with a lie that the sixteen have in common.

enum : int { LIE_COLUMNS = 1, LIE_ROWS = 2, LIE_CROSSED = 4, LIE_COLORS = 8, LIE_COUNT = 16 };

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

int PointShownAt(int p, int lines, int lie);  // which point of the position lies at p
int ColorInLie(int colour, int lie);
int MarkInLie(int mark, int lie);  // of a result
CALC_POSITION Turned(const CALC_POSITION& position, int lie);

// Writes the lies that show what every other lie of the position has, too: one, or several that look the same when the
// position is symmetrical. How many there are. The stones near the corners decide, so that a game keeps its lie.
int FindCommonLies(const CALC_POSITION& position, int (&lies)[LIE_COUNT]);
