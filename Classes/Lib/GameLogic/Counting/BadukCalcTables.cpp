/*
 * Builds the lookup tables of the padded grid for one board size. SelectCalcTables walks the board
 * once for the tables of points, zones and edges, then expands the corner shapes from their text,
 * and derives the corner codes from those. It has to run before any table is read and again
 * whenever the size changes, because all the tables it fills are shared globals. The corner
 * queries at the end search two of the expanded tables.
 */
#include "GameLogic/Counting/BadukCalcTables.h"

#include <algorithm>
#include <cstring>
#include <iterator>

// The lengths fit 19 lines: 361 points, 4 * 19 - 4 = 72 on the first line, 4 * 19 - 16 = 60 on the
// second. A smaller board fills only the front, so readers need the counts for its size.
int BADUK_PAN_INDEX_ARRAY2[361], BADUK_PAN_SIDE_INDEX_ARRAY[72], BADUK_PAN_INSIDE_INDEX_ARRAY[60];
int BADUK_PAN_INSIDE_SIDE_INDEX_ARRAY[132], STONE_AREA_CALC_MAP[441];
uint8_t ON_BOARD[441], CORNER_OF[441], SIDE_OF[441];
int CORNER_CHECK_POINT[4];
int SSANGLIP_CHECK_ARRAY[16], SSANGLIP_CHECK_ARRAY2[4];
int CORNER_EDGE_ARRAY1[8], CORNER_EDGE_ARRAY2[8], CORNER_EDGE_ARRAY3[8];
int CORNER_EDGE_ARRAY4[8], CORNER_EDGE_ARRAY5[8], CORNER_EDGE_ARRAY6[8];
int SIDE_CORNER_ABLE_ARRAY1[8], SIDE_CORNER_ABLE_ARRAY2[8], SIDE_CORNER_ABLE_ARRAY3[8];
int SIDE_CORNER_ABLE_ARRAY4[8], SIDE_CORNER_ABLE_ARRAY5[8];
int KWIDEATH_CHECK_ARRAY[16], KWIKOKSA_CHECK_ARRAY_POINT[8], KWIKOKSA_CHECK_ARRAY_POINT2[16];
int KWIKOKSA_CHECK_ARRAY[40], KWIKOKSA_CHECK_ARRAY2[40], KWIKOKO_CHECK_ARRAY[40], KWIOMOKO_CHECK_ARRAY[40];
int SIDE_SIX_TABLE_ARRAY[48], SIXBOX_CHECK_ARRAY[56], KWI8BOX_CHECK_ARRAY[80];
// The index is the number of points less one: five points give entry 4, which is 8.
const int REST_SU_COUNT[7] = {0, 1, 3, 5, 8, 12, 17};

namespace {

// Points are given by their distance from a corner: "TR 10 01" is one column in from the top right corner, then one
// row.
struct CornerTable {
    // Filled in the order of the text, which must name exactly as many points as the table has
    // entries.
    int* table;
    const char* points;
};

// clang-format off
const CornerTable kCornerTables[] = {
    {CORNER_CHECK_POINT, "TL 00, BL 00, BR 00, TR 00"},
    {CORNER_EDGE_ARRAY1, "TL 00 00, TR 00 00, BL 00 00, BR 00 00"},
    {CORNER_EDGE_ARRAY2, "TL 10 01, TR 10 01, BL 01 10, BR 01 10"},
    {CORNER_EDGE_ARRAY3, "TL 01 10, TR 01 10, BL 10 01, BR 10 01"},
    {CORNER_EDGE_ARRAY4, "TL 11 11, TR 11 11, BL 11 11, BR 11 11"},
    {CORNER_EDGE_ARRAY5, "TL 20 02, TR 20 02, BL 02 20, BR 02 20"},
    {CORNER_EDGE_ARRAY6, "TL 00 11, TR 00 11, BL 00 11, BR 00 11"},
    {SIDE_CORNER_ABLE_ARRAY1, "TL 10 01, TR 10 01, BL 01 10, BR 01 10"},
    {SIDE_CORNER_ABLE_ARRAY2, "TL 00 00, TR 00 00, BL 00 00, BR 00 00"},
    {SIDE_CORNER_ABLE_ARRAY3, "TL 01 10, TR 01 10, BL 10 01, BR 10 01"},
    {SIDE_CORNER_ABLE_ARRAY4, "TL 02 20, TR 02 20, BL 20 02, BR 20 02"},
    {SIDE_CORNER_ABLE_ARRAY5, "TL 12 21, TR 12 21, BL 21 12, BR 21 12"},
    {KWIKOKSA_CHECK_ARRAY_POINT, "TL 10 01, BL 01 10, TR 10 01, BR 01 10"},
    {KWIDEATH_CHECK_ARRAY, "TL 10 11, TL 01 11, BL 01 11, BL 11 10, TR 10 11, TR 11 01, BR 11 01, BR 11 10"},
    {KWIKOKSA_CHECK_ARRAY,
     "TL 01 00 10 20 10, TL 10 00 01 02 01, BL 02 01 00 10 01, BL 01 00 10 20 10, "
     "TR 20 10 00 01 10, TR 10 00 01 02 01, BR 02 01 00 10 01, BR 20 10 00 01 10"},
    {KWIKOKSA_CHECK_ARRAY2,
     "TL 01 11 10 20 10, TL 10 11 01 02 01, BL 02 01 11 10 01, BL 01 11 10 20 10, "
     "TR 20 10 11 01 10, TR 10 11 01 02 01, BR 02 01 11 10 01, BR 20 10 11 01 10"},
    {KWIKOKO_CHECK_ARRAY,
     "TL 01 00 10 20 30, TL 10 00 01 02 03, BL 03 02 01 00 10, BL 01 00 10 20 30, "
     "TR 30 20 10 00 01, TR 10 00 01 02 03, BR 03 02 01 00 10, BR 30 20 10 00 01"},
    {KWIOMOKO_CHECK_ARRAY,
     "TL 00 10 11 02 12, TL 00 01 11 21 20, BL 01 11 21 00 20, BL 02 12 11 00 10, "
     "TR 20 00 21 11 01, TR 10 00 11 12 02, BR 20 21 11 01 00, BR 10 00 11 12 02"},
    {SIDE_SIX_TABLE_ARRAY,
     "TL 00 10 20 01 11 21, TL 00 01 10 11 02 12, BL 01 11 21 00 10 20, BL 02 12 01 11 00 10, "
     "TR 20 10 00 21 11 01, TR 10 00 11 01 12 02, BR 21 11 01 20 10 00, BR 12 02 11 01 10 00"},
    {SIXBOX_CHECK_ARRAY,
     "TL 01 11 21 00 10 20 11, TL 10 00 01 11 02 12 11, BL 01 11 21 00 10 20 11, BL 02 12 01 11 00 10 11, "
     "TR 20 10 00 21 11 01 11, TR 10 00 11 01 12 02 11, BR 21 11 01 20 10 00 11, BR 12 02 11 01 10 00 11"},
    {KWI8BOX_CHECK_ARRAY,
     "TL 00 10 20 01 11 21 02 12 11 10, TL 00 10 20 01 11 21 02 12 11 01, BL 02 12 01 11 21 00 10 20 11 01, BL 02 12 01 11 21 00 10 20 11 10, "
     "TR 20 10 00 21 11 01 12 02 11 10, TR 20 10 00 21 11 01 12 02 11 01, BR 12 02 21 11 01 20 10 00 11 01, BR 12 02 21 11 01 20 10 00 11 10"},
};
// clang-format on

void FillCornerTable(const CornerTable& entry, int lines) {
    // The corner letters stay in force until the next ones, and each pair of digits gives one
    // point. On 19 lines w is 21, so "TR 10 01" gives x 18, y 1 and then x 19, y 2, which are the
    // points 39 and 61.
    const int w = lines + 2;
    int* out = entry.table;
    bool bottom = false, right = false;
    for (const char* c = entry.points; *c; ++c) {
        if (*c == 'T' || *c == 'B') bottom = *c == 'B';
        if (*c == 'L' || *c == 'R') right = *c == 'R';
        if (*c < '0' || *c > '9') continue;
        const int a = c[0] - '0', b = c[1] - '0';
        ++c;
        const int x = right ? lines - a : a + 1, y = bottom ? lines - b : b + 1;
        *out++ = y * w + x;
    }
}

// Works only for tables that list two points per corner in the order of corner_of_pair. A match at
// index 5 gives 5 / 2 = 2, the bottom left; no match gives 0.
int FindIn(const int (&table)[8], int p) {
    const int* found = std::find(std::begin(table), std::end(table), p);
    static const int corner_of_pair[] = {TOP_LEFT, TOP_RIGHT, BOTTOM_LEFT, BOTTOM_RIGHT};
    return found == std::end(table) ? 0 : corner_of_pair[(found - table) / 2];
}

}  // namespace

void SelectCalcTables(int lines) {
    const int w = lines + 2;
    // Clears what a larger board may have left behind, since a smaller one does not reach every
    // entry.
    std::fill(std::begin(BADUK_PAN_INDEX_ARRAY2), std::end(BADUK_PAN_INDEX_ARRAY2), 0);
    std::fill(std::begin(STONE_AREA_CALC_MAP), std::end(STONE_AREA_CALC_MAP), 0);
    for (auto* table : {&ON_BOARD, &CORNER_OF, &SIDE_OF}) std::memset(*table, 0, sizeof *table);
    int* all = BADUK_PAN_INDEX_ARRAY2;
    int* side = BADUK_PAN_SIDE_INDEX_ARRAY;
    int* inside = BADUK_PAN_INSIDE_INDEX_ARRAY;
    for (int y = 0; y < lines; ++y) {
        for (int x = 0; x < lines; ++x) {
            const int p = (y + 1) * w + x + 1;
            const int dx = std::min(x, lines - 1 - x), dy = std::min(y, lines - 1 - y);
            // Counts the directions in which the point lies within the outer third. On 19 lines
            // that means a distance below 6: the centre counts 0, the middle of an edge 1, a
            // corner 2.
            const int near = (dx < lines / 3) + (dy < lines / 3);
            *all++ = p;
            ON_BOARD[p] = 0xff;
            STONE_AREA_CALC_MAP[p] = ZONE_MIDDLE - near;
            // Corners count as first line. The 2-2 points have dx and dy both 1 and go into
            // neither list.
            if (dx == 0 || dy == 0) {
                *side++ = p;
            } else if ((dx == 1 || dy == 1) && dx != dy) {
                *inside++ = p;
            }
        }
    }
    // The inner copy runs first and returns its end, so the first line comes before the second.
    std::copy(BADUK_PAN_INSIDE_INDEX_ARRAY, inside,
              std::copy(BADUK_PAN_SIDE_INDEX_ARRAY, side, BADUK_PAN_INSIDE_SIDE_INDEX_ARRAY));

    for (int i = 1; i <= lines; ++i) {
        SIDE_OF[w + i] = TOP_SIDE;
        SIDE_OF[lines * w + i] = BOTTOM_SIDE;
        SIDE_OF[i * w + 1] = LEFT_SIDE;
        SIDE_OF[i * w + lines] = RIGHT_SIDE;
    }
    // Must come before the steps below, which read CORNER_CHECK_POINT and KWIDEATH_CHECK_ARRAY.
    for (const CornerTable& entry : kCornerTables) FillCornerTable(entry, lines);
    // CORNER_CHECK_POINT runs top left, bottom left, bottom right, top right, and the corner codes
    // must count up in that order. The loop above gave each corner a side, which is taken back
    // here.
    for (int i = 0; i < 4; ++i) {
        CORNER_OF[CORNER_CHECK_POINT[i]] = static_cast<uint8_t>(TOP_LEFT + i);
        SIDE_OF[CORNER_CHECK_POINT[i]] = NO_SIDE;
    }
    std::copy(std::begin(KWIDEATH_CHECK_ARRAY), std::end(KWIDEATH_CHECK_ARRAY), KWIKOKSA_CHECK_ARRAY_POINT2);

    // Four steps for each entry of straight, in the same order. For the step w the gaps are p and
    // p + w, and the stones stand at p + 1, p + w + 1, p - 1 and p + w - 1.
    const int joints[] = {1, w + 1, -1, w - 1, 1, -w + 1, -1, -w - 1, w, w - 1, -w, -w - 1, w, w + 1, -w, -w + 1};
    std::copy(std::begin(joints), std::end(joints), SSANGLIP_CHECK_ARRAY);
    const int straight[] = {w, -w, -1, 1};
    std::copy(std::begin(straight), std::end(straight), SSANGLIP_CHECK_ARRAY2);
}

int IsCornerSidePoint(int p) { return FindIn(SIDE_CORNER_ABLE_ARRAY1, p); }

// On 19 lines, point 24 lies at x 3, y 1 and gives the top left corner.
int IsCornerSideSidePoint(int p) { return FindIn(CORNER_EDGE_ARRAY5, p); }
