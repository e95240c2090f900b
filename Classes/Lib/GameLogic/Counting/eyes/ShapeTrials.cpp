#include "GameLogic/Counting/eyes/Eyes.h"

// What one more stone would make of the shape in m_ShapeMask.

// Adds each empty point of the shape in turn to the stones inside it and calls trial(). Returns the first answer that
// is not 0.
template <class Trial>
static int FirstWithOneMore(CCalcEyes& engine, Trial trial) {
    auto& mask = engine.m_ShapeMask;
    for (int p : engine.Points()) {
        if (!mask[SHAPE_POINTS][p] || mask[SHAPE_STONES][p]) continue;
        std::memcpy(mask[SHAPE_TRIAL], mask[SHAPE_STONES], sizeof mask[SHAPE_TRIAL]);
        mask[SHAPE_TRIAL][p] = 1;
        if (const int code = trial()) return code;
    }
    return 0;
}

// Takes each empty point in turn out of the shape and calls trial(). Returns the largest answer. The stones inside
// stay: "three stones in a bulky five: seki".
template <class Trial>
static int BestWithOneLess(CCalcEyes& engine, Trial trial) {
    auto& mask = engine.m_ShapeMask;
    int best = SHAPE_NONE;
    for (int p : engine.Points()) {
        if (!mask[SHAPE_POINTS][p] || mask[SHAPE_STONES][p]) continue;
        std::memcpy(mask[SHAPE_TRIAL], mask[SHAPE_POINTS], sizeof mask[SHAPE_TRIAL]);
        mask[SHAPE_TRIAL][p] = 0;
        best = std::max(best, trial());
    }
    return best;
}

int CCalcEyes::GetShapeEmptyAddStone3() {
    return FirstWithOneMore(*this, [this] { return GetDeathMask4Shape(); });
}

int CCalcEyes::GetShapeEmptyAddStone4() {
    return FirstWithOneMore(*this, [this] {
        int vital = 0;
        return GetDeathMask5Shape(&vital);
    });
}

int CCalcEyes::GetShapeEmptyAddStone5(int) {
    return BestWithOneLess(*this,
                           [this, first = SHAPE_NONE]() mutable {  // the first shape found counts, not the largest code
                               if (first == SHAPE_NONE) first = GetDeathMask4Shape();
                               return first;
                           });
}

int CCalcEyes::GetShapeEmptyAddStone6(int, int* p) {
    return BestWithOneLess(*this, [&] { return GetDeathMask5Shape(p); });
}

int CCalcEyes::GetShapeEmptyAddStone7(int, int* p1, int* p2, int* p3) {
    struct Trial {
        int code, vital, second;
    } trials[7] = {}, best = {};
    int count = 0;
    BestWithOneLess(*this, [&] {
        const int code = GetDeathMask6Shape(p1, p2);
        const Trial trial = {code, *p1, *p2};
        if (code > best.code) best = trial;
        if (code > SHAPE_NONE && count < 7) trials[count++] = trial;
        return code;
    });
    if (best.code == SHAPE_NONE) return SHAPE_NONE;
    *p1 = best.vital;
    const Trial* other = std::find_if(trials, trials + count, [p2](const Trial& t) { return t.second != *p2; });
    if (other != trials + count) *p3 = other->second;
    return best.code;
}

int CCalcEyes::GetShapeEmptyAddStone8(int, int* p1, int* p2) {
    return BestWithOneLess(*this, [&] { return GetDeathMask7Shape(p1, p2); });
}

// The code of the trial shape if it has four points and dies with the stones that are in it, otherwise SHAPE_NONE
int CCalcEyes::GetDeathMask4Shape() {
    const uint8_t *trial = m_ShapeMask[SHAPE_TRIAL], *stones = m_ShapeMask[SHAPE_STONES];
    const auto in_trial = [trial](int p) { return trial[p] != 0; };
    // A fourth stone would make a bent four in the corner: "corner: bent four, three stones thrown in: dead".
    for (int i = 0; i < 8; ++i) {
        if (std::all_of(KWIKOKSA_CHECK_ARRAY + 5 * i, KWIKOKSA_CHECK_ARRAY + 5 * i + 4, in_trial) &&
            stones[KWIKOKSA_CHECK_ARRAY_POINT[i]])
            return SHAPE_CORNER_BENT_FOUR;
    }
    for (int i = 0; i < 8; ++i) {
        if (std::all_of(KWIKOKSA_CHECK_ARRAY2 + 5 * i, KWIKOKSA_CHECK_ARRAY2 + 5 * i + 4, in_trial) &&
            stones[KWIKOKSA_CHECK_ARRAY_POINT2[2 * i]] && stones[KWIKOKSA_CHECK_ARRAY_POINT2[2 * i + 1]])
            return SHAPE_CORNER_ZIGZAG_FOUR;
    }
    int centre = 0;
    const int code = GetFourShape(trial, &centre);
    if (code == SHAPE_T_FOUR) return stones[centre] || IsAllSameColorPoint(centre) ? SHAPE_T_FOUR : SHAPE_NONE;
    return code == SHAPE_SQUARE_FOUR ? SHAPE_SQUARE_FOUR : SHAPE_NONE;
}

// The code of the trial shape if it has five points and dies, otherwise SHAPE_NONE; p is the vital point.
int CCalcEyes::GetDeathMask5Shape(int* p) {
    const uint8_t* trial = m_ShapeMask[SHAPE_TRIAL];
    for (int i = 0; i < 8; ++i) {
        const int* corner = KWIKOKO_CHECK_ARRAY + 5 * i;
        if (std::all_of(corner, corner + 5, [trial](int q) { return trial[q] != 0; })) return SHAPE_CORNER_BENT_FIVE;
    }
    int vital = 0;
    if (GetBulkyFive(trial, &vital) && (m_ShapeMask[SHAPE_STONES][vital] || IsAllSameColorPoint(vital))) {
        *p = vital;
        return SHAPE_BULKY_FIVE;
    }
    return GetCrossFive(trial, p) ? SHAPE_CROSS_FIVE : SHAPE_NONE;
}

int CCalcEyes::GetDeathMask6Shape(int* p, int* p2) {
    const uint8_t* trial = m_ShapeMask[SHAPE_TRIAL];
    if (const int code = GetCornerSix(trial, p)) return code;
    if (GetFlowerSix(trial, p, p2)) return SHAPE_FLOWER_SIX;
    int start = 0;
    const int code = GetRectangleSix(trial, &start);
    if (code == SHAPE_NONE) return SHAPE_NONE;
    *p = CALC_NONE;
    const int place = code == SHAPE_WIDE_SIX ? start / m_nWidth : start % m_nWidth;
    return place == 1 || place == m_nWidth - 3 ? code - SHAPE_WIDE_SIX + SHAPE_EDGE_WIDE_SIX : SHAPE_NONE;
}

int CCalcEyes::GetDeathMask6Shape2(int* p, int* p2) { return GetFlowerSix(m_ShapeMask[SHAPE_NEXT_TRIAL], p, p2); }

int CCalcEyes::GetDeathMask7Shape(int* p, int* p2) {
    bool found = false;
    for (int q : Marked(m_ShapeMask[SHAPE_TRIAL])) {
        std::memcpy(m_ShapeMask[SHAPE_NEXT_TRIAL], m_ShapeMask[SHAPE_TRIAL], sizeof m_ShapeMask[SHAPE_NEXT_TRIAL]);
        m_ShapeMask[SHAPE_NEXT_TRIAL][q] = 0;
        found |= GetDeathMask6Shape2(p, p2) != 0;
    }
    return found && (OrgStoneAt(*p) != NO_STONE || OrgStoneAt(*p2) != NO_STONE) ? SHAPE_TAKEN_FLOWER : SHAPE_NONE;
}

// Whether a shape of two rows of three dies by the stones in it. In the middle of the board both vital points must be
// taken. On an edge or in a corner, one certain point and one of the others near it are enough.
int CCalcEyes::IsDeath6Box(int code) {
    int corner = -1, left = 0, right = 0, top = 0, bottom = 0;
    for (int p : Marked(m_ShapeMask[SHAPE_POINTS])) {
        const int x = p % m_nWidth, y = p / m_nWidth, last = m_nWidth - 2;
        left += x == 1;
        right += x == last;
        top += y == 1;
        bottom += y == last;
        if (IsCornerPoint(p)) corner = (x == last) + 2 * (y == last);
    }
    if (corner >= 0) return IsDeath6BoxCorner(code, corner);

    return AnyOf(Points(), [&](int p) {
        const int w = m_nWidth;
        const auto stone = [&](int step) { return IsEnablePoint(p + step) && m_ShapeMask[SHAPE_STONES][p + step]; };
        if (!m_ShapeMask[SHAPE_POINTS][p]) return false;
        if (left == 3) return stone(w + 1) && (stone(w) || stone(0) || stone(2 * w));
        if (right == 3) return stone(w) && (stone(w + 1) || stone(1) || stone(2 * w + 1));
        if (top == 3) return stone(w + 1) && (stone(1) || stone(0) || stone(2));
        if (bottom == 3) return stone(1) && (stone(w + 1) || stone(w) || stone(w + 2));
        return stone(1) && stone(w + 1);
    });
}

// Six points in a corner die when the other side holds the 2-2 point and one more.
int CCalcEyes::IsDeath6BoxCorner(int code, int corner) {
    if (!IsCornerSix(code)) return 0;
    return AnyOf(Points(), [&](int p) {
        const int w = m_nWidth;
        const auto stone = [&](int step) { return IsEnablePoint(p + step) && m_ShapeMask[SHAPE_STONES][p + step]; };
        const auto any = [&](std::initializer_list<int> steps) { return AnyOf(steps, stone); };
        if (!m_ShapeMask[SHAPE_POINTS][p]) return false;
        switch (4 * (code - SHAPE_CORNER_WIDE_SIX) + corner) {
            case 0: return stone(w + 1) && any({1, 0, 2, w});
            case 1: return stone(w + 1) && any({1, 0, 2, w + 2});
            case 2: return stone(1) && any({w + 1, w, w + 2, 0});
            case 3: return stone(1) && any({w + 1, w, w + 2, 2});
            case 4: return stone(w + 1) && any({w, 0, 2 * w, 1});
            case 5: return stone(w) && any({w + 1, 1, 2 * w + 1, 0});
            case 6: return stone(w + 1) && any({w, 0, 2 * w, 2 * w + 1});
            default: return stone(w) && any({w + 1, 1, 2 * w + 1, 2 * w});
        }
    });
}

// The shape of the stones inside. For a few shapes it is what one more stone makes of them.
int CCalcEyes::GetInsideStoneShape(int size, int stones) {
    switch (stones) {
        case 2: return GetDeathShape2();
        case 3: {
            const int code = GetDeathShape3(),
                      next = size == 5 && code != SHAPE_NONE ? GetShapeEmptyAddStone3() : SHAPE_NONE;
            return next ? next : code;
        }
        case 4: {
            const int code = GetDeathShape4(),
                      next = size == 6 && code == SHAPE_CORNER_ZIGZAG_FOUR ? GetShapeEmptyAddStone4() : SHAPE_NONE;
            return next ? next : code;
        }
        case 5: return GetDeathShape5();
        case 6: return GetDeathShape6();
        default: return SHAPE_NONE;
    }
}

// Whether a cluster that is linked to c alone, and has fewer than two eyes, makes an eye of c false
int CCalcEyes::HasWeakOkZipTarget(int c) {
    return AnyOf(Entries(m_DolMuri[c].m_nOkZipCount, m_DolMuri[c].m_OkZip), [this](const OKZIP_INFO& eye) {
        for (int i = 0; i < 4; ++i) {
            if (IsEnableGroup(eye.m_Target[i]) && eye.m_TargetWeak[i] == 1) return true;
        }
        return false;
    });
}

int CCalcEyes::IsCornerInnerStone(int p) {  // a stone on a 2-2 point
    for (int i = 1; i < 8; i += 2) {
        if (p == CORNER_EDGE_ARRAY6[i]) return StoneAt(p) != NO_STONE;
    }
    return 0;
}

// Marks in m_ShapeMask[SHAPE_PARTS] the part of the shape that hangs together with p, at most 20 steps away.
void CCalcEyes::GetDeathMask1SeperateCountSelfCall(int p, int depth) {
    if (depth > 19) return;
    for (int q : {p - 1, p + 1, p - m_nWidth, p + m_nWidth}) {
        if (!IsEnablePoint(q) || !m_ShapeMask[SHAPE_POINTS][q] || m_ShapeMask[SHAPE_PARTS][q]) continue;
        m_ShapeMask[SHAPE_PARTS][q] = 1;
        GetDeathMask1SeperateCountSelfCall(q, depth + 1);
    }
}
