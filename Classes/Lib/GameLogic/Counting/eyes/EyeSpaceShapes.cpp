#include "GameLogic/Counting/eyes/Eyes.h"

// Can a cluster with one eye space always make two eyes of it? Its shape decides, the stones already inside, and what
// the other side can play from outside.

static int HasRoomForTwoEyes(CCalcEyes& engine, int c) {
    const DOLMURI_INFO& cluster = engine.m_DolMuri[c];
    const int points = cluster.m_nAbleEmptyCount2;
    if (points - cluster.m_nOpenHouseAddCount <= 3 || cluster.m_nHouseNum == 0 || cluster.m_nDeadEmptyCount != 0 ||
        points - engine.GetNoDeadDansuCountAbleDeadPointByOtherGroup(c) <= 3 ||
        points - 2 * cluster.m_nSecondLineCrossCount <= 3)
        return 0;
    return AnyOf(Entries(cluster.m_nStoneGroupCount, cluster.m_StoneGroup),
                 [](const STONE_GROUP_INFO& group) { return group.m_nHouseCount > 3; });
}

// Whether the eye space makes two eyes even if the other side moves first. `out` is its size if the shape has decided
// so.
int CCalcEyes::IsPerfactHouseByOne(int c, int* out) {
    DOLMURI_INFO& cluster = m_DolMuri[c];
    int size = 0, inner = 0, value = 0, vital = 0, trial1 = 0, trial2 = 0, parts = 0;
    const int shape = IsPerfactHouseByOneSub(c, &size, &inner, &value, &vital, &trial1, &trial2, &parts);
    const int area_shape = GetEmptyAreaShapeByThisGroup(c);

    if (IsOpenSix(shape) && size <= 6 && cluster.m_nRoundEmptyCount >= 2 && cluster.m_nStoneCount <= size &&
        cluster.m_nNoDeadDansuCount > 0)
        return 0;
    if (shape == SHAPE_STRAIGHT_THREE && size == 3 && inner == 0 &&
        CountIf(cluster.m_HousePoint, [this](int p) { return IsEnablePoint(p); }) < 6)
        return 0;
    // Six empty points are enough, two are not. In between, the shape decides.
    if (size >= 6) {
        if (cluster.m_nDeadEmptyCount == 0 && cluster.m_nAddStoneCount == 0) return 1;
    } else {
        if (cluster.m_nSplitDansuCount > 0 || size < 3 || (size == 3 && inner > 0)) return 0;
    }
    // Two stones inside, one of which gets help from two diagonal points
    if (inner == 2 && value == SHAPE_TWO &&
        AnyOf(Points(), [&](int p) { return cluster.m_InsideStoneMap[p] && !IsAllCrossCheckSafety(c, p); }))
        return 0;

    // A bent four lives: it has two middle points, and one of them is enough.
    if (shape == SHAPE_BENT_FOUR && area_shape == SHAPE_BENT_FOUR && OrgStoneAt(vital) == NO_STONE &&
        cluster.m_nDeadEmptyCount == 0 && cluster.m_nSecondLineCrossCount == 0) {
        cluster.m_nHouseShape = SHAPE_BENT_FOUR;
        return 1;
    }
    const bool open_area = area_shape != SHAPE_ONE_EYE;
    if (open_area && HasRoomForTwoEyes(*this, c)) return 1;
    if (shape == SHAPE_BENT_THREE && area_shape == SHAPE_NONE && inner == 0 && cluster.m_nInsideGroupNum == 0) {
        int open = 0;
        for (int p : Points()) open += cluster.m_AbleEmptyMap[p] ? GetAbleEmptyRoundEmptySub(c, p) : 0;
        if (open == 0) return 1;
    }
    if ((open_area && parts > 1) || CheckMakingDansuIsOtherChocChocPoint(c)) return 1;
    // A stone inside that can still get out along the edge
    if (size <= 6 && IsDeathStoneLinkable(c)) return 0;
    if (value == SHAPE_CORNER_BENT_FIVE) {
        const int ataris = CountIf(Entries(cluster.m_nAtariPointCount, cluster.m_AtariPoint),
                                   [&](const ATARI_POINT_INFO& atari) { return atari.m_nColor != cluster.m_nColor; });
        if (size - ataris < 5) return 0;
    }
    // Some shapes die in spite of their size, as do the five points in "the L group is dead".
    if (IsDeadPerfactHouseByOne(c, shape, size, inner, value, vital, 0, 0)) return 0;
    cluster.m_nHouseShape = shape;
    cluster.m_nHouseShapeValue = value;
    cluster.m_nShapePartCount = parts;
    cluster.m_nShapeVitalPoint = vital;
    *out = size;
    return 1;
}

int CCalcEyes::IsPerfactHouseByOneSub(int c, int* size, int* inner, int* value, int* p, int* trial1, int* trial2,
                                      int* parts) {
    DOLMURI_INFO& cluster = m_DolMuri[c];
    for (uint8_t* mask : m_ShapeMask) ClearMask(mask);
    ClearMask(m_CheckMask[GROWN_AREA]);
    for (int q : Points()) {
        m_ShapeMask[SHAPE_POINTS][q] =
            cluster.m_AbleEmptyMap2[q] && (cluster.m_bInsideGroup || !IsRegistOkZipPoint(c, q));
    }
    FloodMask(m_ShapeMask[SHAPE_POINTS], [&](int q) { CheckFourDeathMask7(c, q); });
    DeleteOpenHouseAddPointBySide(c);

    *size = CountMask(m_ShapeMask[SHAPE_POINTS]);
    *parts = 0;
    for (int q : Marked(cluster.m_AbleEmptyMap)) {
        if (!m_ShapeMask[SHAPE_POINTS][q] || m_ShapeMask[SHAPE_PARTS][q]) continue;
        m_ShapeMask[SHAPE_PARTS][q] = 1;
        GetDeathMask1SeperateCountSelfCall(q, 0);
        ++*parts;
    }

    int shape = SHAPE_NONE, vital = 0, a = 0, b = 0, third = 0;
    switch (*size) {
        case 3: shape = GetShapeType3(&vital); break;
        case 4: shape = GetShapeType4(&vital); break;
        case 5: shape = GetShapeType5(&vital); break;
        case 6: shape = GetShapeType6(&vital); break;
    }
    *inner = CountMask(m_ShapeMask[SHAPE_STONES]);
    const int raw = GetInsideStoneShape(*size, *inner);
    *value = raw;
    if (!HasWeakOkZipTarget(c)) {
        int trial = SHAPE_NONE;
        if (*size == 5) trial = GetShapeEmptyAddStone5();
        if (*size == 6) trial = GetShapeEmptyAddStone6(0, &a);
        if (trial) *value = trial;
        if (*size == 7) {
            trial = GetShapeEmptyAddStone7(0, &a, &b, &third);
            const int other = GetAntiColor(cluster.m_nColor);
            const bool taken = StoneAt(a) == other && StoneAt(b) == other;
            const bool corner = IsCornerInnerStone(a) || IsCornerInnerStone(b);
            *value = taken || IsLump(raw) ? trial : corner ? SHAPE_FLOWER_SIX : SHAPE_OPEN_FLOWER;
        }
    }
    std::memcpy(cluster.m_DeathShapeMap, m_ShapeMask[SHAPE_POINTS], sizeof(BytePlane));
    std::memcpy(cluster.m_DeathStoneMap, m_ShapeMask[SHAPE_STONES], sizeof(BytePlane));
    *p = vital > 0 && a == 0 ? vital : a;
    *trial1 = a;
    *trial2 = b;
    return shape;
}

// Whether the shape holds a 2-2 point and the other side the 3-3 point: then c must connect there as well as close the
// first line.
static int IsCutAboveCorner(const CCalcEyes& engine, int c) {
    const DOLMURI_INFO& cluster = engine.m_DolMuri[c];
    for (int i = 0; i < 8; i += 2) {
        const int corner = CORNER_EDGE_ARRAY6[i], inner = CORNER_EDGE_ARRAY6[i + 1];
        if (cluster.m_DeathShapeMap[inner])
            return engine.OrgStoneAt(2 * inner - corner) == engine.GetAntiColor(cluster.m_nColor);
    }
    return 0;
}

// Four points live in a row or a bend, unless the other side can enter them from outside.
static int IsDeadFour(CCalcEyes& engine, int c, int shape, int inner) {
    DOLMURI_INFO& cluster = engine.m_DolMuri[c];
    const int crossings = cluster.m_nSecondLineCrossCount;
    if (IsLumpOfFour(shape)) return 1;
    if (shape == SHAPE_CORNER_BENT_FOUR) {
        const bool filled = cluster.m_nAddStoneCount == 1 && cluster.m_AddStone[0].m_nValue == 4;
        return filled || inner != 0 || cluster.m_nLibertyCount < 5;
    }
    if (shape == SHAPE_ZIGZAG_FOUR && inner == 0 && engine.IsOutsideAddPointAddIsDieShape(c)) return 1;
    if (shape == SHAPE_CORNER_ZIGZAG_FOUR && cluster.m_nOpenHouseAddCount == 1 && IsCutAboveCorner(engine, c)) return 1;
    if (cluster.m_nOpenHouseAddCount > 1 && cluster.m_nStoneGroupCount > 1) return 1;
    if (crossings > 1 || inner > 1) return 1;
    if (crossings == 1 && cluster.m_nNoDeadDansuCount > 0 && cluster.m_nRoundEmptyCount > 2) return 1;
    if (inner == 1) {
        cluster.m_nRaceLibertyCount = std::max(cluster.m_nRaceLibertyCount, REST_SU_COUNT[3] - 1);
        if (engine.CheckDeadPointSideBySide(c)) return 1;
    }
    return engine.IsOpenHouseAddPointIsLinkableAbleEmpty(c) > 1;
}

// Whether there are empty areas, all of them single points or such that stones of both colours touch each point
static int HasOnlySmallAreas(const CCalcEyes& engine, int c) {
    const auto areas = Entries(engine.m_DolMuri[c].m_nEmptyAreaCount, engine.m_DolMuri[c].m_EmptyArea);
    return !areas.empty() && !AnyOf(areas, [](const EMPTY_AREA_INFO& area) {
        return area.m_nSize >= 2 && area.m_nSize != area.m_nSideStoneCount;
    });
}

// Five points die if a single stone reduces them to one eye, or if enough stones are inside.
static int IsDeadFive(CCalcEyes& engine, int c, int shape, int inner, int value) {
    const DOLMURI_INFO& cluster = engine.m_DolMuri[c];
    const bool whole = inner == 0 && cluster.m_nAbleEmptyCount2 == 5;
    // A cluster that had to use a move to close five points in the corner leaves the vital point to the other side:
    // "the L group is dead". Away from the corner the open ends are worth more.
    const bool corner = AnyOf(CORNER_CHECK_POINT, [&](int p) { return cluster.m_DeathShapeMap[p] != 0; });
    if (IsLumpOfFive(shape) && whole && corner && cluster.m_nOpenHouseAddCount > 0) return 1;
    if (IsCornerFour(value)) return !whole || cluster.m_nDansuDeleteCount != 0;
    if (IsLumpOfFour(value)) {
        if (cluster.m_nOutSideFillCount != 0) return 1;
        if (!whole) return cluster.m_nAbleEmptyCount2 < 6;
        return cluster.m_nDansuDeleteCount != 0 ||
               AnyOf(Entries(cluster.m_nLifeDansuCount, cluster.m_LifeDansu),
                     [&](const DANSU_POINT_INFO& atari) { return engine.IsEyeSpacePoint(c, atari.m_nInputPoint); }) ||
               AnyOf(Entries(cluster.m_nAtariPointCount, cluster.m_AtariPoint),
                     [&](const ATARI_POINT_INFO& atari) { return engine.IsEyeSpacePoint(c, atari.m_nPoint); });
    }
    if (IsLumpOfFive(shape)) return inner != 0 || cluster.m_nDansuDeleteCount != 0;
    if (shape == SHAPE_CORNER_HOOK_FIVE)
        return inner == 3 ? value == SHAPE_STRAIGHT_THREE : inner == 2 && value == SHAPE_CORNER_TWO;
    if (shape == SHAPE_CORNER_BENT_FIVE) return inner == 3 && value == SHAPE_STRAIGHT_THREE;
    if (inner != 2) return 0;
    if (!HasOnlySmallAreas(engine, c)) return cluster.m_nHoguReattackCount > 0;
    return cluster.m_nEmptyAreaCount < 3 ||
           AnyOf(Entries(cluster.m_nEmptyAreaCount, cluster.m_EmptyArea), [&](const EMPTY_AREA_INFO& area) {
               return engine.IsEnablePoint(area.m_nSeed) && !cluster.m_AbleEmptyMap[area.m_nSeed];
           });
}

static int IsDeadSix(CCalcEyes& engine, int c, int shape, int inner, int value, int p) {
    if (shape == SHAPE_FLOWER_SIX || (IsLumpOfFive(value) && engine.IsEnablePoint(p) && engine.StoneAt(p) != NO_STONE))
        return 1;
    if (IsRectangleOfSix(shape)) return engine.IsDeath6Box(shape);
    if (IsLumpOfFour(value)) return 1;
    return inner == 3 && value == SHAPE_BENT_THREE && HasOnlySmallAreas(engine, c);
}

// Whether the eye space dies in spite of its size
int CCalcEyes::IsDeadPerfactHouseByOne(int c, int shape, int size, int inner, int value, int p, int, int) {
    DOLMURI_INFO& cluster = m_DolMuri[c];
    cluster.m_nHouseShape = shape;
    cluster.m_nHouseShapeSize = size;
    cluster.m_nHouseShapeValue = value;
    cluster.m_nShapeDeadCount = inner;
    switch (size) {
        case 0:
        case 1:
        case 2: return 1;
        case 3:
            return !(shape == SHAPE_STRAIGHT_THREE && inner == 0 && cluster.m_nDansuPointCount == 0 &&
                     cluster.m_nEmptyAreaCount >= 4 && cluster.m_nEmptyCount >= 4);
        case 4: return IsDeadFour(*this, c, shape, inner);
        case 5: return IsDeadFive(*this, c, shape, inner, value);
        case 6: return IsDeadSix(*this, c, shape, inner, value, p);
        case 7:
            return value == SHAPE_FLOWER_SIX ||
                   CountIf(Entries(cluster.m_nSecondLineCrossCount, cluster.m_SecondLineCross),
                           [this](const SECOND_LINE_INFO& atari) {
                               return IsSidePoint(atari.m_nPoint) || IsSecondLinePoint(atari.m_nPoint);
                           }) >= 2;
        default: return 0;
    }
}

// The shape of the eye space with the empty points beside it, SHAPE_ONE_EYE if that is small or dead
int CCalcEyes::GetEmptyAreaShapeByThisGroup(int c) {
    const DOLMURI_INFO& cluster = m_DolMuri[c];
    for (uint8_t* mask : m_ShapeMask) ClearMask(mask);
    for (int p : Points()) {
        const bool beside = cluster.m_EmptyMap[p] && AnyOf(Around(p), [&](int q) { return IsEyeSpacePoint(c, q); });
        m_ShapeMask[SHAPE_POINTS][p] = beside || cluster.m_AbleEmptyMap2[p];
    }
    const int size = CountMask(m_ShapeMask[SHAPE_POINTS]);
    if (size < 4) return SHAPE_ONE_EYE;
    const int shape = GetShapeOfFourToSix(size);
    static const int dead[] = {SHAPE_SQUARE_FOUR,     SHAPE_T_FOUR,          SHAPE_CROSS_FIVE,  SHAPE_BULKY_FIVE,
                               SHAPE_CORNER_WIDE_SIX, SHAPE_CORNER_HIGH_SIX, SHAPE_OPEN_FLOWER, SHAPE_FLOWER_SIX};
    return AnyOf(dead, [shape](int code) { return code == shape; }) ? SHAPE_ONE_EYE : shape;
}

int CCalcEyes::GetShapeOfFourToSix(int size) {
    int vital = 0;
    return size == 4   ? GetShapeType4(&vital)
           : size == 5 ? GetShapeType5(&vital)
           : size == 6 ? GetShapeType6(&vital)
                       : SHAPE_NONE;
}

// Whether p belongs to the eye space of c. Black's has four points, but is open to the outside in
// "black stones at the bottom are dead, though they have room".
int CCalcEyes::IsEyeSpacePoint(int c, int p) { return IsEnablePoint(p) && m_DolMuri[c].m_AbleEmptyMap[p] == 1; }

// Whether at most one diagonal neighbour of p can hurt a stone there
int CCalcEyes::IsAllCrossCheckSafety(int c, int p) {
    const int other = GetAntiColor(m_DolMuri[c].m_nColor);
    return CountIf(Diagonals(p), [&](int q) {
               if (!IsEnablePoint(q)) return false;
               if (StoneAt(q) != other) return m_DansuChaseMap[q] && m_DansuChaseColorMap[q] == other;
               const int k = GetLinkGroupByStone(c, q);
               return IsEnableGroup(k) && !m_DolMuri[k].m_bDead;
           }) < 2;
}

int CCalcEyes::GetAbleEmptyRoundEmptySub(int c, int p) {
    const int other = GetAntiColor(m_DolMuri[c].m_nColor);
    return CountIf(Around(p), [&](int q) {
        if (OrgStoneAt(q) != NO_STONE) return OrgStoneAt(q) == other;
        return !m_DolMuri[c].m_AbleEmptyMap[q] && (!IsSidePoint(q) || IsEmptyHorceRunCheck(c, q) > 1);
    });
}

// Whether c can give an atari that is answered at a connection point of another cluster, while c also stands diagonal
// to a second one, a jump away
int CCalcEyes::CheckMakingDansuIsOtherChocChocPoint(int c) {
    const DOLMURI_INFO& cluster = m_DolMuri[c];
    bool meets = false, jumps = false;
    int joint = CALC_NONE;
    for (const DANSU_POINT_INFO& atari : Entries(cluster.m_nDansuPointCount, cluster.m_DansuPoint)) {
        const int p = atari.m_nDansuPoint;
        if (!IsEnablePoint(p) || cluster.m_AreaMap[p] || atari.m_nStones <= 1) continue;
        const int k = GetGroupIndexByStoneArea(p);
        if (!IsEnableGroup(k) || m_DolMuri[k].m_nChocChocCount <= 1) continue;
        for (const POINT_GROUP_INFO& entry : Entries(m_DolMuri[k].m_nChocChocCount, m_DolMuri[k].m_ChocChoc)) {
            if (entry.m_nPoint == p) {
                meets = true;
                joint = p;
            } else if (GetCrossPointGroupIndex(k, entry.m_nPoint) == c) {
                jumps = jumps || IsJumpPoint(entry.m_nPoint, joint);
            }
        }
    }
    return meets && jumps;
}

int CCalcEyes::IsDeathStoneLinkable(int c) {
    const DOLMURI_INFO& cluster = m_DolMuri[c];
    const EMPTY_AREA_INFO& area = cluster.m_DeadArea[0];
    return cluster.m_nDeadAreaCount == 1 && area.m_nSize == 1 && IsSidePoint(area.m_nSeed) &&
           IsDeathStoneElepantRunCheck(c, area.m_nSeed);
}

// Whether one more point from outside would make a shape that dies
int CCalcEyes::IsOutsideAddPointAddIsDieShape(int c) {
    const DOLMURI_INFO& cluster = m_DolMuri[c];
    if (cluster.m_nOpenHouseAddCount < 2) return 0;
    return AnyOf(Entries(cluster.m_nOpenHouseAddCount, cluster.m_OpenHouseAdd), [&](const OPEN_HOUSE_INFO& fill) {
        if (!IsEnablePoint(fill.m_nPartner)) return false;
        for (uint8_t* mask : m_ShapeMask) ClearMask(mask);
        for (int p : Points())
            m_ShapeMask[SHAPE_POINTS][p] = cluster.m_AbleEmptyMap[p] == 1 || cluster.m_AbleEmptyMap2[p] == 1;
        m_ShapeMask[SHAPE_POINTS][fill.m_nPartner] = 1;
        const int shape = GetShapeOfFourToSix(CountMask(m_ShapeMask[SHAPE_POINTS]));
        return IsLumpOfFive(shape) || shape == SHAPE_FLOWER_SIX;
    });
}

// How many of the stones that closed the eye space stand where a living cluster beside them could enter it
int CCalcEyes::IsOpenHouseAddPointIsLinkableAbleEmpty(int c) {
    const DOLMURI_INFO& cluster = m_DolMuri[c];
    const int other = GetAntiColor(cluster.m_nColor);
    return CountIf(Entries(cluster.m_nOpenHouseAddCount, cluster.m_OpenHouseAdd), [&](const OPEN_HOUSE_INFO& fill) {
        if (!IsEnablePoint(fill.m_nPoint) || !IsOpenHouseAddPointIsLinkableAbleEmptySub(c, fill.m_nPoint)) return false;
        for (int q : Around(fill.m_nPoint)) {
            if (StoneAt(q) != other) continue;
            const int k = GetLinkGroupByStone(c, q);
            return IsEnableGroup(k) && (m_DolMuri[k].m_nHouseNum > 1 || m_DolMuri[k].m_bLiveByHouse);
        }
        return false;
    });
}

int CCalcEyes::IsOpenHouseAddPointIsLinkableAbleEmptySub(int c, int p) {
    return AnyOf(Around(p), [&](int q) {
        const int beyond = 2 * q - p;
        return OrgStoneAt(q) == NO_STONE && OrgStoneAt(beyond) == NO_STONE && m_DolMuri[c].m_AbleEmptyMap[beyond] == 1;
    });
}

// If more than two stones had to close the eye space, the points beside the first, the third and so on do not count.
void CCalcEyes::DeleteOpenHouseAddPointBySide(int c) {
    const DOLMURI_INFO& cluster = m_DolMuri[c];
    const auto fills = Entries(cluster.m_nOpenHouseAddCount, cluster.m_OpenHouseAdd);
    if (fills.size() <= 2) return;
    for (size_t i = 0; i < fills.size(); i += 2) {
        if (!IsEnablePoint(fills[i].m_nPoint)) continue;
        for (int q : Around(fills[i].m_nPoint)) m_ShapeMask[SHAPE_POINTS][q] = 0;
    }
}
