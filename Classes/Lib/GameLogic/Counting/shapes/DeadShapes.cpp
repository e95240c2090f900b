#include "GameLogic/Counting/shapes/Shapes.h"

// The shape that a cluster t makes inside another one, c: its stones, and the empty points around them that belong to
// no third cluster. Whether c can make two eyes of it is decided by what is known about such shapes
// (queries/Shapes.cpp).

// Planes of m_ShapeMask while the parts of a shape are counted
enum { ALL_PARTS = 3, THIS_PART = 4 };

namespace {

// The code of the shape under test, which has `size` points
int ShapeBySize(CCalcShapes& engine, int size) {
    int vital = 0;
    switch (size) {
        case 2: return SHAPE_CORNER_TWO;
        case 3: return SHAPE_STRAIGHT_THREE;
        case 4: return engine.GetShapeType4(&vital);
        case 5: return engine.GetShapeType5(&vital);
        case 6: return engine.GetShapeType6(&vital);
        case 8: return engine.GetDeathShape8();
        default: return SHAPE_NONE;
    }
}

}  // namespace

// Grows the shape from a stone of t. If it stayed empty, c would be judged dead:
// "one stone among six points does not kill".
static void GrowDeadShape(CCalcShapes& engine, int c, int t) {
    const auto points = engine.Points();
    const auto seed = std::find_if(points.begin(), points.end(), [&](int p) {
        return engine.m_DolMuri[t].m_StoneMap[p] && !engine.m_DansuEscapePointMap[p];
    });
    if (seed == points.end()) return;
    ClearMask(engine.m_CheckMask[GROWN_AREA]);
    engine.m_ShapeMask[SHAPE_POINTS][*seed] = engine.m_ShapeMask[SHAPE_STONES][*seed] =
        engine.m_ShapeMask[SHAPE_REACHED][*seed] = 1;
    engine.GrowMask(engine.m_ShapeMask[SHAPE_POINTS], [&](int p) { engine.CheckFourDeathMask4(t, p, 0, c); });

    const DOLMURI_INFO& cluster = engine.m_DolMuri[c];
    for (int p : engine.Points()) {
        const bool saved =
            AnyOf(Entries(cluster.m_nAtariPointCount, cluster.m_AtariPoint), [&](const ATARI_POINT_INFO& atari) {
                return atari.m_nPoint == p && engine.IsEnableGroup(atari.m_nGroup) &&
                       (engine.m_DolMuri[atari.m_nGroup].m_nHouseNum > 1 ||
                        engine.m_DolMuri[atari.m_nGroup].m_bLiveByHouse);
            });
        const bool false_eye = AnyOf(Entries(cluster.m_nReadyOkZipCount, cluster.m_ReadyOkZip),
                                     [p](const OKZIP_INFO& eye) { return eye.m_nPoint == p; });
        if (saved || false_eye) engine.m_ShapeMask[SHAPE_POINTS][p] = 0;
    }
}

// Whether the vital points of a flower of six among seven points are taken, or as good as taken
static int IsFlowerTaken(CCalcShapes& engine, int c, int t, int raw, int p1, int p2, int p3) {
    const int other = engine.GetAntiColor(engine.m_DolMuri[c].m_nColor);
    const auto taken = [&](int p) {
        return engine.IsEnablePoint(p) &&
               (engine.StoneAt(p) == other || engine.IsCheckHoGuPointOnly(p, engine.m_DolMuri[t].m_nColor));
    };
    if (taken(p1) && (taken(p2) || taken(p3))) return 1;
    return IsLump(raw) || engine.IsCornerInnerStone(p1) || engine.IsCornerInnerStone(p2);
}

DEAD_SHAPE_INFO CCalcShapes::GetAbleDeathShapeAndDeathCountByTarget(int c, int t) {
    const CCalcLend lend(this);
    for (uint8_t* mask : m_ShapeMask) ClearMask(mask);
    GrowDeadShape(*this, c, t);

    DEAD_SHAPE_INFO shape{};
    const int size = shape.m_nSize = CountMask(m_ShapeMask[SHAPE_POINTS]);
    shape.m_nStones = CountMask(m_ShapeMask[SHAPE_STONES]);
    shape.m_nCode = ShapeBySize(*this, size);
    const int raw = shape.m_nStoneShape = shape.m_nRawStoneShape = GetInsideStoneShape(size, shape.m_nStones);
    if (!HasWeakOkZipTarget(c)) {
        int third = 0, trial = SHAPE_NONE, *a = &shape.m_nTrialPoint1, *b = &shape.m_nTrialPoint2;
        if (size == 5) trial = GetShapeEmptyAddStone5();
        if (size == 6) trial = GetShapeEmptyAddStone6(0, a);
        if (size == 7) trial = GetShapeEmptyAddStone7(0, a, b, &third);
        if (size == 8) trial = GetShapeEmptyAddStone8(0, a, b);
        shape.m_nTrialShape = trial;
        if (size == 7 && trial == SHAPE_FLOWER_SIX && !IsFlowerTaken(*this, c, t, raw, *a, *b, third))
            trial = SHAPE_OPEN_FLOWER;
        if (trial) shape.m_nStoneShape = trial;
    }
    if (GetDeathMaskGroupCount() > 1) shape.m_nStoneShape = SHAPE_NONE;
    std::memcpy(m_DolMuri[c].m_DeathShapeMap, m_ShapeMask[SHAPE_POINTS], sizeof(BytePlane));
    std::memcpy(m_DolMuri[c].m_DeathStoneMap, m_ShapeMask[SHAPE_STONES], sizeof(BytePlane));
    return shape;
}

static int IsOpenToDeadShape(CCalcShapes& engine, int c, int t, int p) {
    if (engine.m_PaeDeadMap[p] || engine.m_OutSideFillMap[p]) return 0;
    if (!engine.m_DolMuri[t].m_AreaMap[p] && !engine.m_DolMuri[c].m_AreaMap[p] && engine.m_MapInfo3[MAP_AREA][p])
        return 0;
    return engine.IsEmptyAnotherGroupAttach(p, t, c);
}

// Whether the empty point p, which is next to a point of the shape, belongs to the shape too
static int JoinsDeadShape(CCalcShapes& engine, int c, int t, int p) {
    if (engine.m_DansuEscapePointMap[p] && engine.m_DansuEscapePointColorMap[p] == engine.m_DolMuri[t].m_nColor)
        return 0;
    if (engine.IsSidePoint(p) && engine.GetStoneAttachOutSideGroup(p, t, c) > 0) return 0;
    // Without this test the whole board would join: "corner: the L group with a descent, taken in the middle: dead".
    if (!IsOpenToDeadShape(engine, c, t, p)) return 0;
    // Points beside a cut stay out. If all did, only the two stones would be left of the shape in
    // "two stones among six points, only one of them in the way".
    return engine.IsInsideOkZipByThisGroup(c, p) || !engine.IsPreCheckInsideDansuPointSide(c, p);
}

// Whether the empty point p, which is diagonal to a point of the shape, belongs to the shape too
static int JoinsDeadShapeAcross(CCalcShapes& engine, int c, int t, int p) {
    const DOLMURI_INFO &cluster = engine.m_DolMuri[c], &target = engine.m_DolMuri[t];
    if (engine.m_AtariAnswerMap[p] || engine.m_DansuEscapePointMap[p]) return 0;
    if (engine.GetStoneAttachOutSideGroup(p, t, c) > (engine.IsSidePoint(p) ? 0 : 1)) return 0;
    if (!IsOpenToDeadShape(engine, c, t, p)) return 0;
    if (!engine.IsInsideOkZipByThisGroup(c, p)) {
        return !engine.IsOkZipPoint(c, p) && !(engine.IsSidePoint(p) && engine.IsPreCheckInsideDansuPointSide(c, p));
    }
    const bool by_others = AnyOf(Entries(cluster.m_nOkZipCount, cluster.m_OkZip),
                                 [&](const OKZIP_INFO& eye) { return eye.m_nPoint == p && eye.m_Target[0] != c; });
    if (!by_others || target.m_nHouseNum < 1 || target.m_nSelfPointInfoCount == 0) return 1;
    return !AnyOf(Entries(target.m_nSelfPointInfoCount, target.m_SelfPointInfo), [&](const SELF_POINT_INFO& mine) {
        return mine.m_nPartner == c &&
               AnyOf(Entries(cluster.m_nSelfPointInfoCount, cluster.m_SelfPointInfo),
                     [&](const SELF_POINT_INFO& its) { return its.m_nPartner == t && its.m_nPoint == mine.m_nPoint; });
    });
}

// Adds the points around p that belong to the shape. The stones of t do:
// "corner: bent four, three stones thrown in: dead",
// "corner: bent four, three stones thrown in, no outside liberties: dead".
void CCalcShapes::CheckFourDeathMask4(int t, int p, int, int c) {
    const int colour = m_DolMuri[t].m_nColor;
    for (int n : AllAround(p)) {
        if (!IsEnablePoint(n) || m_ShapeMask[SHAPE_REACHED][n]) continue;
        if (m_DansuDeleteMap[n] && m_DansuDeleteColorMap[n] != colour) continue;
        if (StoneAt(n) != NO_STONE) {
            if (m_DolMuri[t].m_StoneMap[n])
                m_ShapeMask[SHAPE_POINTS][n] = m_ShapeMask[SHAPE_STONES][n] = m_ShapeMask[SHAPE_REACHED][n] = 1;
        } else if (IsDirPoint(p, n) ? JoinsDeadShape(*this, c, t, n) : JoinsDeadShapeAcross(*this, c, t, n)) {
            m_ShapeMask[SHAPE_POINTS][n] = m_ShapeMask[SHAPE_REACHED][n] = 1;
        }
    }
}

// How many separate parts the shape has. Its stones form a shape of their own only if there is a single part:
// "corner: bent four, three stones thrown in: dead".
int CCalcShapes::GetDeathMaskGroupCount() {
    int parts = 0;
    ClearMask(m_ShapeMask[ALL_PARTS]);
    for (int p : Marked(m_ShapeMask[SHAPE_POINTS])) {
        if (m_ShapeMask[ALL_PARTS][p]) continue;
        ClearMask(m_ShapeMask[THIS_PART]);
        m_ShapeMask[ALL_PARTS][p] = m_ShapeMask[THIS_PART][p] = 1;
        FloodMask(m_ShapeMask[THIS_PART], [this](int q) { CheckFourDeadMaskSub1(q); });
        ++parts;
    }
    ClearMask(m_ShapeMask[ALL_PARTS]);
    ClearMask(m_ShapeMask[THIS_PART]);
    return parts;
}

void CCalcShapes::CheckFourDeadMaskSub1(int p) {
    for (int q : Around(p)) {
        if (IsEnablePoint(q) && m_ShapeMask[SHAPE_POINTS][q]) m_ShapeMask[ALL_PARTS][q] = m_ShapeMask[THIS_PART][q] = 1;
    }
}
