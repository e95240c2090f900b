#include "Spare/Counting/StepStudy.h"

// Whether the shape has a point from which the vital step, and one of the others, lead to stones.
static bool HoldsBox(const CCalcStudyBase& study, int vital, std::initializer_list<int> others) {
    return AnyOf(study.Marked(study.m_ShapeMask[SHAPE_POINTS]), [&](int p) {
        const auto stone = [&](int step) {
            return study.IsEnablePoint(p + step) && study.m_ShapeMask[SHAPE_STONES][p + step];
        };
        return stone(vital) && AnyOf(others, stone);
    });
}

int CCalcStepStudy::IsDeathOrBigShape(int code) { return IsLump(code) || code == SHAPE_FLOWER_SIX; }

int CCalcStepStudy::IsBigMatchDeadShapeType(int code) { return code >= SHAPE_T_FOUR && IsDeadShapeType(code); }

// Whether the stones in an eye space of six points on an edge kill it. The edges are 0 left, 1 top, 2 right, 3 bottom.
int CCalcStepStudy::IsDeath6BoxSide(int, int edge) {
    const int w = m_nWidth;
    switch (edge) {
        case 0: return HoldsBox(*this, w + 1, {w, 0, 2 * w});
        case 1: return HoldsBox(*this, w + 1, {1, 0, 2});
        case 2: return HoldsBox(*this, w, {w + 1, 1, 2 * w + 1});
        case 3: return HoldsBox(*this, 1, {w + 1, w, w + 2});
        default: return 0;
    }
}

// The same for an eye space in the middle of the board
int CCalcStepStudy::IsDeath6BoxCenter(int) { return HoldsBox(*this, 1, {m_nWidth + 1}); }

int CCalcStepStudy::GetDeathMask3Shape() { return GetThreeShape(m_ShapeMask[SHAPE_TRIAL], nullptr); }

// The shape that a third stone would make of two
int CCalcStepStudy::GetShapeEmptyAddStone2() {
    for (int p : Marked(m_ShapeMask[SHAPE_POINTS])) {
        if (m_ShapeMask[SHAPE_STONES][p]) continue;
        std::copy_n(m_ShapeMask[SHAPE_STONES], CALC_POINT_MAX, m_ShapeMask[SHAPE_TRIAL]);
        m_ShapeMask[SHAPE_TRIAL][p] = 1;
        if (const int code = GetDeathMask3Shape()) return code;
    }
    return SHAPE_NONE;
}

void CCalcStepStudy::CheckFourDeathMask5(int c, int p) {
    const DOLMURI_INFO& cluster = m_DolMuri[c];
    for (int q : Beside(p)) {
        const bool inside = cluster.m_InsideGroupMap[q] || cluster.m_InsideStoneMap[q];
        if (StoneAt(q) == NO_STONE ? cluster.m_AbleEmptyMap[q] == 1 : inside) AddToShape(q, m_ShapeMask[SHAPE_REACHED]);
    }
}

// Measures the first eye space of c with the stones in it, and returns its shape.
int CCalcStepStudy::GetAbleDeathShapeAndDeathCount(int c, int, int* size, int* stones, int* stoneShape) {
    ResetDeathFlagAll();
    const int seed =
        FirstOf(Points(), [&](int p) { return m_DolMuri[c].m_InsideGroupMap[p] || m_DolMuri[c].m_AbleEmptyMap[p]; });
    if (seed != CALC_NONE) AddToShape(seed, m_ShapeMask[SHAPE_REACHED]);
    *size = FloodMask(m_ShapeMask[SHAPE_REACHED], [&](int p) { CheckFourDeathMask5(c, p); });
    *stones = GetDeathMask2Count();
    int vital = 0, trial = SHAPE_NONE;
    const int code = *size == 2 ? GetShapeType2() : *size == 3 ? GetShapeType3(&vital) : GetShapeOfFourToSix(*size);
    const int raw = GetInsideStoneShape(*size, *stones);
    if (*size == 4 && raw == SHAPE_TWO) trial = GetShapeEmptyAddStone2();
    if (*size == 5) trial = GetShapeEmptyAddStone5();
    if (*size == 6 || *size == 7) trial = GetShapeEmptyAddStone6(0, &vital);
    *stoneShape = trial ? trial : raw;
    return code;
}

// The shape of all its eye space; SHAPE_ONE_EYE for a dead one, and for other sizes than four to six
int CCalcStepStudy::GetAbleEmptyShapeByThisGroup(int c) {
    ResetDeathFlagAll();
    for (int p : Points())
        m_ShapeMask[SHAPE_POINTS][p] = m_DolMuri[c].m_AbleEmptyMap[p] == 1 || m_DolMuri[c].m_AbleEmptyMap2[p] == 1;
    const int size = GetDeathMask1Count(), code = GetShapeOfFourToSix(size);
    return size < 4 || size > 6 || IsDeathOrBigShape(code) || IsCornerSix(code) || code == SHAPE_OPEN_FLOWER
               ? SHAPE_ONE_EYE
               : code;
}

// How many parts of the shape hold eye space
int CCalcStepStudy::GetDeathMask1SeperateCount(int c) {
    ClearMask(m_ShapeMask[SHAPE_PARTS]);
    return CountIf(Marked(m_DolMuri[c].m_AbleEmptyMap), [this](int p) {
        if (!m_ShapeMask[SHAPE_POINTS][p] || m_ShapeMask[SHAPE_PARTS][p]) return false;
        m_ShapeMask[SHAPE_PARTS][p] = 1;
        GetDeathMask1SeperateCountSelfCall(p, 0);
        return true;
    });
}

// One step over the stones of a cluster and the empty points around them. Sets `contact` if it meets anything else.
void CCalcStepStudy::CheckFourDeathMask1(int inside, int p, int* contact) {
    const List links = Links(inside);
    for (int q : Beside(p)) {
        if (StoneAt(q) == GetAntiColor(ColorOf(inside))) continue;
        const bool open = IsEmptyInGroupIndex(q, inside) || (!links.empty() && IsEmptyInGroupIndex(q, links[0]));
        if (StoneAt(q) == NO_STONE ? open : m_DolMuri[inside].m_StoneMap[q] != 0) {
            AddToShape(q, m_CheckMask[FLOOD_VISITED]);
        } else {
            *contact = 1;
        }
    }
}

// Grows the visited points up to the stones of c.
int CCalcStepStudy::IsAllInsideEmptyByOneHouse(int c, int, int* stones, int* type) {
    FloodMask(m_CheckMask[FLOOD_VISITED], [&](int p) { CheckFourDeathMask2(c, p); });
    *stones = GetDeathMask2Count();
    *type = GetDeathMask2Type();
    return GetDeathMask1Count();
}

// These functions take points out of the shape.

void CCalcStepStudy::DeleteSideOpenHouseAddPoint(int p) {
    for (int q : Beside(p)) m_ShapeMask[SHAPE_POINTS][q] = 0;
}

void CCalcStepStudy::DeleteReadyOkZipAndSide(int c) {
    for (int p : Points()) {
        if (IsReadyOkzipByThisGroup(c, p)) m_ShapeMask[SHAPE_POINTS][p] = 0;
    }
}

void CCalcStepStudy::DeleteDansuPointByOutGroup(int c) {
    for (int p : Points()) {
        if (IsDansuPointByOutGroup(c, p)) m_ShapeMask[SHAPE_POINTS][p] = 0;
    }
}

void CCalcStepStudy::RecoverBlackWhiteArea() {
    for (int p : Points()) {
        if (!m_ShapeMask[SHAPE_STONES][p] && IsBlackWhiteAttach(p)) m_ShapeMask[SHAPE_POINTS][p] = 0;
    }
}

// Keeps the shape in the record of c. The functions below look at that copy.
void CCalcStepStudy::MakeUpInsideDeadShape(int c) {
    std::copy_n(m_ShapeMask[SHAPE_POINTS], CALC_POINT_MAX, m_DolMuri[c].m_DeathShapeMap);
    std::copy_n(m_ShapeMask[SHAPE_STONES], CALC_POINT_MAX, m_DolMuri[c].m_DeathStoneMap);
}

int CCalcStepStudy::IsEmptyAreaNoOtherGroupStoneByCross(int c, int t) {
    return CountIf(Marked(m_DolMuri[c].m_DeathShapeMap),
                   [&](int p) { return IsEmptyAreaNoOtherGroupStoneByCrossSub(c, t, p); }) < 2;
}

int CCalcStepStudy::IsEmptyAreaIndepensible(int c) {
    return AllOf(Marked(m_DolMuri[c].m_DeathShapeMap),
                 [&](int p) { return OrgStoneAt(p) != NO_STONE || IsEmptyAreaIndepensibleSub(c, p); });
}

// Whether at least this many of its stones lie in one group of six points in a corner.
int CCalcStepStudy::IsDeadStoneIsSideTableOn(int c, int stones) {
    for (std::span<const int> rest = SIDE_SIX_TABLE_ARRAY; !rest.empty(); rest = rest.subspan(6)) {
        if (CountIn(rest.first(6), m_DolMuri[c].m_DeathStoneMap) >= stones) return 1;
    }
    return 0;
}
