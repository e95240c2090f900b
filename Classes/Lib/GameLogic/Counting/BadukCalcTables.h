#pragma once

#include <bit>
#include <cstdint>
#include <cstring>

#include "GameLogic/Counting/BadukCalcCodes.h"

// Where the edges and corners of the board lie, for the size of the current run. Everything here is an index of the
// padded grid, or a step on it. The corner tables list each corner twice, once along either edge; the shape tables hold
// the points of a shape in each of its eight places.

// clang-format off
extern int BADUK_PAN_INDEX_ARRAY2[361];             // every point, row by row
extern int BADUK_PAN_SIDE_INDEX_ARRAY[72];          // first line
extern int BADUK_PAN_INSIDE_INDEX_ARRAY[60];        // second line without its corners
extern int BADUK_PAN_INSIDE_SIDE_INDEX_ARRAY[132];  // both
extern int STONE_AREA_CALC_MAP[441];                // the zone of each point
extern uint8_t ON_BOARD[441];                       // 0xff at each point, 0 elsewhere
extern uint8_t CORNER_OF[441], SIDE_OF[441];        // TOP_LEFT and so on, TOP_SIDE and so on, 0 elsewhere

extern int CORNER_CHECK_POINT[4];                   // the corners
// bamboo joints: the steps from one gap to the other, in four directions, and for each of them the steps to the four
// stones of the joint
extern int SSANGLIP_CHECK_ARRAY2[4], SSANGLIP_CHECK_ARRAY[16];

// Points of a corner, entry by entry
extern int CORNER_EDGE_ARRAY1[8];       // the corner
extern int CORNER_EDGE_ARRAY2[8];       // beside it on the first line
extern int CORNER_EDGE_ARRAY3[8];       // beside it on the other edge
extern int CORNER_EDGE_ARRAY4[8];       // the 2-2 point
extern int CORNER_EDGE_ARRAY5[8];       // two points away on the first line
extern int CORNER_EDGE_ARRAY6[8];       // the corner and its 2-2 point by turns
extern int SIDE_CORNER_ABLE_ARRAY1[8];  // beside a corner on the first line
extern int SIDE_CORNER_ABLE_ARRAY2[8];  // that corner
extern int SIDE_CORNER_ABLE_ARRAY3[8];  // beside it on the other edge
extern int SIDE_CORNER_ABLE_ARRAY4[8];  // two points away on the other edge
extern int SIDE_CORNER_ABLE_ARRAY5[8];  // above that point, on the second line

// Shapes in a corner
extern int KWIDEATH_CHECK_ARRAY[16];         // the 1-2 and the 2-2 point
extern int KWIKOKSA_CHECK_ARRAY[40];         // bent four, then its vital point
extern int KWIKOKSA_CHECK_ARRAY_POINT[8];    // the vital point of the bent four
extern int KWIKOKSA_CHECK_ARRAY2[40];        // four in a zigzag past the 2-2 point, then a vital point
extern int KWIKOKSA_CHECK_ARRAY_POINT2[16];  // the two vital points of the zigzag
extern int KWIKOKO_CHECK_ARRAY[40];          // bent five
extern int KWIOMOKO_CHECK_ARRAY[40];         // hook of five
extern int SIDE_SIX_TABLE_ARRAY[48];         // two rows of three
extern int SIXBOX_CHECK_ARRAY[56];           // two rows of three, then the 2-2 point
extern int KWI8BOX_CHECK_ARRAY[80];          // three rows of three but for the point farthest from the corner, then two vital points
// clang-format on

extern const int REST_SU_COUNT[7];  // liberties that an eye space of 1 to 7 points is worth in a race

void SelectCalcTables(int lines);

// The first point from p on that is marked in both planes, row by row; 441 if there is none. Looks at eight points at a
// time.
inline int NextMarked(const uint8_t* mask, int p, const uint8_t* among = ON_BOARD) {
    const auto eight = [](const uint8_t* marks) {
        uint64_t bytes;
        std::memcpy(&bytes, marks, sizeof bytes);
        return bytes;
    };
    uint64_t ahead = ~uint64_t{0} << 8 * (p % 8);
    for (int first = p - p % 8; first + 8 < 441; first += 8, ahead = ~uint64_t{0}) {
        const uint64_t marked = eight(mask + first) & eight(among + first) & ahead;
        if (marked) return first + std::countr_zero(marked) / 8;
    }
    return 441;
}

// The points of a mask, row by row
struct MARKED_POINTS {
    struct End {};
    struct Iterator {
        const uint8_t* m_pMask;
        int m_nPoint;
        int operator*() const { return m_nPoint; }
        void operator++() { m_nPoint = NextMarked(m_pMask, m_nPoint + 1); }
        bool operator!=(End) const { return m_nPoint < 441; }
    };
    const uint8_t* m_pMask;
    Iterator begin() const { return {m_pMask, NextMarked(m_pMask, 0)}; }
    End end() const { return {}; }
};

// Corners are TOP_LEFT and so on, 0 for none.
inline int IsCornerPoint(int p) { return static_cast<unsigned>(p) < 441 ? CORNER_OF[p] : 0; }
inline int IsSidePoint(int p) { return static_cast<unsigned>(p) < 441 ? SIDE_OF[p] : NO_SIDE; }  // no corner
int IsCornerSidePoint(int p);      // the corner beside it on the first line
int IsCornerSideSidePoint(int p);  // the corner two points away on the first line
