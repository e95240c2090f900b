/*
 * Classifies small sets of marked points by comparing a mask with corner tables and with offsets
 * from a starting point. The GetShapeType functions read m_ShapeMask[SHAPE_POINTS], the
 * GetDeathShape functions mainly m_ShapeMask[SHAPE_STONES], and both pass it to shared helpers, so
 * the masks must be filled before any of them is called. Where a size has corner tables, they are
 * tried before the general shapes. The table and offset checks ask only whether the listed points
 * are marked, so a mask with extra points can match too; the caller has to choose the function by
 * the point count.
 */
#include "GameLogic/Counting/queries/Queries.h"

// Names the shape of an eye space, or of the stones inside one, and its vital point.
// Each function expects the number of points in its name.

namespace {

using Steps = std::initializer_list<int>;

// The cast turns a negative index into a huge one, so a single comparison rejects both ends of the
// array. Only the value 1 counts here, while FirstPoint accepts any mark that is not 0.
bool Has(const uint8_t* mask, int p) { return static_cast<unsigned>(p) < CALC_POINT_MAX && mask[p] == 1; }

bool HasAll(const uint8_t* mask, int p, Steps steps) {
    return std::all_of(steps.begin(), steps.end(), [=](int step) { return Has(mask, p + step); });
}

// The entry whose first `points` points are all in the mask, nullptr if there is none
template <size_t N>
const int* FindCorner(const uint8_t* mask, const int (&table)[N], int points) {
    // Every table holds eight entries of equal length, so the entry length follows from the table
    // size: 56 numbers give entries of 7. A table whose size is no multiple of 8 would make the
    // loop step past its end. What follows the first `points` numbers of an entry, such as a vital
    // point, is left to the caller.
    const int size = static_cast<int>(N) / 8;
    for (const int* entry = table; entry != table + N; entry += size) {
        if (std::all_of(entry, entry + points, [mask](int p) { return Has(mask, p); })) return entry;
    }
    return nullptr;
}

void Tell(int* out, int value) {
    if (out) *out = value;
}

}  // namespace

int CCalcQueries::FirstPoint(const uint8_t* mask) {
    const auto points = Points();
    const auto found = std::find_if(points.begin(), points.end(), [mask](int p) { return mask[p] != 0; });
    return found == points.end() ? CALC_NONE : *found;
}

// The first point in row order has no marked point before it, so the partner can only be to the
// right, below, or diagonally below.
static int GetTwoShape(CCalcQueries& engine, const uint8_t* mask) {
    const int w = engine.m_nWidth, p = engine.FirstPoint(mask);
    if (FindCorner(mask, KWIDEATH_CHECK_ARRAY, 2)) return SHAPE_CORNER_TWO;
    if (Has(mask, p + 1) || Has(mask, p + w)) return SHAPE_TWO;
    return Has(mask, p + w + 1) || Has(mask, p + w - 1) ? SHAPE_DIAGONAL_TWO : SHAPE_NONE;
}

int CCalcQueries::GetThreeShape(const uint8_t* mask, int* vital) {
    const int w = m_nWidth, p = FirstPoint(mask);
    // Writes the vital point, if the caller wants it, and returns the code through the comma
    // operator.
    const auto found = [vital](int code, int point) { return Tell(vital, point), code; };
    if (HasAll(mask, p, {1, 2})) return found(SHAPE_STRAIGHT_THREE, p + 1);
    if (HasAll(mask, p, {w, 2 * w})) return found(SHAPE_STRAIGHT_THREE, p + w);
    // The vital point is the middle one, which touches both others. As p comes first in row order,
    // the bend is p itself, the point below it, or the point to its right.
    if (HasAll(mask, p, {w, 1})) return found(SHAPE_BENT_THREE, p);
    if (HasAll(mask, p, {w, w + 1}) || HasAll(mask, p, {w, w - 1})) return found(SHAPE_BENT_THREE, p + w);
    return HasAll(mask, p, {1, w + 1}) ? found(SHAPE_BENT_THREE, p + 1) : SHAPE_NONE;
}

// For shapes away from the corners. SHAPE_NONE if the points do not hang together, or if they stand in a row.
int CCalcQueries::GetFourShape(const uint8_t* mask, int* vital) {
    const auto found = [vital](int code, int point) { return Tell(vital, point), code; };
    const int first = FirstPoint(mask);
    int links = 0, bends = 0, bend = 0;
    for (int p : Marked(mask)) {
        const int across = Has(mask, p - 1) + Has(mask, p + 1);
        const int along = Has(mask, p - m_nWidth) + Has(mask, p + m_nWidth);
        // In four points, one with three neighbours is the centre of a T, so the count can stop
        // here.
        if (across + along == 3) return found(SHAPE_T_FOUR, p);
        // Each contact is counted from both of its ends. A square has four contacts and gives 8;
        // four points joined in a chain have three and give 6; fewer means that they do not hang
        // together.
        links += across + along;
        if (across == 1 && along == 1) {
            ++bends;
            bend = p;
        }
    }
    if (links == 8) return found(SHAPE_SQUARE_FOUR, first);
    // An L has one bend, which becomes its vital point, and a zigzag has two. A chain without a
    // bend is a straight row.
    if (links != 6 || bends == 0) return SHAPE_NONE;
    return bends == 2 ? found(SHAPE_ZIGZAG_FOUR, first) : found(SHAPE_BENT_FOUR, bend);
}

// The extra point of a bulky five decides which point of the square is the vital one.
int CCalcQueries::GetBulkyFive(const uint8_t* mask, int* vital) {
    const int w = m_nWidth;
    // Each pair is an outside point and the corner of the square that it touches, both as offsets
    // from the upper left point p. An extra at p + 2 touches p + 1, so p + 1 is the vital point.
    const std::array<int, 2> extras[] = {{-w, 0},    {-w + 1, 1},        {-1, 0},        {2, 1},
                                         {2 * w, w}, {2 * w + 1, w + 1}, {w + 2, w + 1}, {w - 1, w}};
    for (int p : Points()) {
        if (!HasAll(mask, p, {0, 1, w, w + 1})) continue;
        for (const auto [extra, corner] : extras) {
            if (!Has(mask, p + extra)) continue;
            Tell(vital, p + corner);
            return 1;
        }
    }
    return 0;
}

int CCalcQueries::GetCrossFive(const uint8_t* mask, int* vital) {
    const int w = m_nWidth;
    for (int p : Points()) {
        if (!HasAll(mask, p, {0, -w, -1, 1, w})) continue;
        Tell(vital, p);
        return 1;
    }
    return 0;
}

// A square with two more points on the outer sides of one of its corners. `vital` is that corner: with stones there and
// at `second`, the other side leaves a dead shape.
int CCalcQueries::GetFlowerSix(const uint8_t* mask, int* vital, int* second) {
    const int w = m_nWidth;
    struct Flower {
        int arm1, arm2, corner;
        int free1, free2, second, otherwise;
    };
    // Offsets from the upper left point of the square. In the first row the arms lie above and to
    // the left of p, so the corner is p itself.
    const Flower flowers[] = {{-w, -1, 0, -w + 1, w + 1, 1, w},
                              {2, -w + 1, 1, -w, w, 0, w + 1},
                              {2 * w, w - 1, w, 1, 2 * w + 1, w + 1, 0},
                              {w + 2, 2 * w + 1, w + 1, 0, 2 * w, w, 1}};
    for (int p : Points()) {
        if (!HasAll(mask, p, {0, 1, w, w + 1})) continue;
        for (const Flower& f : flowers) {
            if (!HasAll(mask, p, {f.arm1, f.arm2})) continue;
            // The two free points lie above and below the square's other point in the corner's
            // row. If both are empty on the working board, that point becomes `second`; otherwise
            // it is the one in the corner's column. For corner p the choice is between p + 1 and p
            // + w.
            const bool free = StoneAt(p + f.free1) == NO_STONE && StoneAt(p + f.free2) == NO_STONE;
            Tell(vital, p + f.corner);
            Tell(second, p + (free ? f.second : f.otherwise));
            return SHAPE_FLOWER_SIX;
        }
    }
    return 0;
}

int CCalcQueries::GetCornerSix(const uint8_t* mask, int* vital) {
    const int* entry = FindCorner(mask, SIXBOX_CHECK_ARRAY, 6);
    if (!entry) return SHAPE_NONE;
    Tell(vital, entry[6]);
    // Wide and high entries alternate in the table. The entry at offset 21 is number 3, which is
    // odd, so it is a high one.
    return (entry - SIXBOX_CHECK_ARRAY) / 7 % 2 == 0 ? SHAPE_CORNER_WIDE_SIX : SHAPE_CORNER_HIGH_SIX;
}

// SHAPE_WIDE_SIX, SHAPE_HIGH_SIX or 0; `start` is the first point.
int CCalcQueries::GetRectangleSix(const uint8_t* mask, int* start) {
    const int w = m_nWidth;
    for (int p : Points()) {
        // Unlike the vital points, `start` must not be null. It is written for every square found,
        // even if the result is 0 in the end.
        if (!HasAll(mask, p, {0, 1, w, w + 1})) continue;
        *start = p;
        if (HasAll(mask, p, {2, w + 2})) return SHAPE_WIDE_SIX;
        if (HasAll(mask, p, {2 * w, 2 * w + 1})) return SHAPE_HIGH_SIX;
    }
    return 0;
}

int CCalcQueries::GetShapeType2() { return GetTwoShape(*this, m_ShapeMask[SHAPE_POINTS]); }
int CCalcQueries::GetShapeType3(int* vital) { return GetThreeShape(m_ShapeMask[SHAPE_POINTS], vital); }

int CCalcQueries::GetShapeType4(int* vital) {
    const uint8_t* mask = m_ShapeMask[SHAPE_POINTS];
    const int* corner = FindCorner(mask, KWIKOKSA_CHECK_ARRAY, 4);
    const int* zigzag = corner ? nullptr : FindCorner(mask, KWIKOKSA_CHECK_ARRAY2, 4);
    if (corner || zigzag) {
        *vital = (corner ? corner : zigzag)[4];
        return corner ? SHAPE_CORNER_BENT_FOUR : SHAPE_CORNER_ZIGZAG_FOUR;
    }
    // A local point keeps *vital untouched when the shape is rejected below.
    int point = 0;
    const int code = GetFourShape(mask, &point);
    // A bent four does not count if a stone stood on one of its points in the position given to
    // the engine.
    if (code == SHAPE_BENT_FOUR && AnyOf(Points(), [&](int p) { return mask[p] && OrgStoneAt(p) != NO_STONE; }))
        return SHAPE_NONE;
    if (code != SHAPE_NONE) *vital = point;
    return code;
}

int CCalcQueries::GetShapeType5(int* vital) {
    const uint8_t* mask = m_ShapeMask[SHAPE_POINTS];
    const bool corner = FindCorner(mask, KWIKOKO_CHECK_ARRAY, 5);
    if (corner || FindCorner(mask, KWIOMOKO_CHECK_ARRAY, 5)) {
        *vital = CALC_NONE;
        return corner ? SHAPE_CORNER_BENT_FIVE : SHAPE_CORNER_HOOK_FIVE;
    }
    // If nothing matches, *vital stays as the caller set it.
    return GetCrossFive(mask, vital) ? SHAPE_CROSS_FIVE : GetBulkyFive(mask, vital) ? SHAPE_BULKY_FIVE : SHAPE_NONE;
}

int CCalcQueries::GetShapeType6(int* vital) {
    const uint8_t* mask = m_ShapeMask[SHAPE_POINTS];
    // Relies on SHAPE_NONE being 0. The corner table goes first, so that a shape listed there gets
    // its corner code and vital point.
    if (const int code = GetCornerSix(mask, vital)) return code;
    if (GetFlowerSix(mask, vital, nullptr)) return SHAPE_FLOWER_SIX;
    int start = 0;
    const int code = GetRectangleSix(mask, &start);
    // A rectangle is recognised but has no single vital point, so the caller must check for
    // CALC_NONE.
    if (code) *vital = CALC_NONE;
    return code;
}

int CCalcQueries::GetDeathShape2() { return GetTwoShape(*this, m_ShapeMask[SHAPE_STONES]); }
int CCalcQueries::GetDeathShape3() { return GetThreeShape(m_ShapeMask[SHAPE_STONES], nullptr); }

int CCalcQueries::GetDeathShape4() {
    if (FindCorner(m_ShapeMask[SHAPE_STONES], KWIKOKSA_CHECK_ARRAY, 4)) return SHAPE_CORNER_BENT_FOUR;
    if (FindCorner(m_ShapeMask[SHAPE_STONES], KWIKOKSA_CHECK_ARRAY2, 4)) return SHAPE_CORNER_ZIGZAG_FOUR;
    const int code = GetFourShape(m_ShapeMask[SHAPE_STONES], nullptr);
    // Of the general fours, only those that IsLumpOfFour accepts are reported for stones.
    return IsLumpOfFour(code) ? code : SHAPE_NONE;
}

// Tests fewer shapes than GetShapeType5: neither the corner hook nor the cross is looked for among
// stones.
int CCalcQueries::GetDeathShape5() {
    if (FindCorner(m_ShapeMask[SHAPE_STONES], KWIKOKO_CHECK_ARRAY, 5)) return SHAPE_CORNER_BENT_FIVE;
    return GetBulkyFive(m_ShapeMask[SHAPE_STONES], nullptr) ? SHAPE_BULKY_FIVE : SHAPE_NONE;
}

int CCalcQueries::GetDeathShape6() {
    if (const int code = GetCornerSix(m_ShapeMask[SHAPE_STONES], nullptr)) return code;
    if (GetFlowerSix(m_ShapeMask[SHAPE_STONES], nullptr, nullptr)) return SHAPE_FLOWER_SIX;
    int start = 0;
    return GetRectangleSix(m_ShapeMask[SHAPE_STONES], &start);
}

// Matches the eight points against the eye space, not the stones. The ninth number of the entry is
// a point that must also carry a mark in the stone mask.
int CCalcQueries::GetDeathShape8() {
    const int* entry = FindCorner(m_ShapeMask[SHAPE_POINTS], KWI8BOX_CHECK_ARRAY, 8);
    return entry && m_ShapeMask[SHAPE_STONES][entry[8]] ? SHAPE_CORNER_EIGHT : SHAPE_NONE;
}
