#include <cstring>

#include "GameLogic/Counting/shapes/Shapes.h"

// Cluster t lies in the eye space of c, which has no complete eye. What shape t makes there decides who dies, or
// whether both live in seki.

int CCalcShapes::KillInside(int loser, int winner, int answer) {
    ProcessOneHouseDeadProcessByForceInside(loser, winner, false, false);
    return answer;
}

int CCalcShapes::KillByForce(int loser, int winner) {
    ProcessOneHouseDeadProcessByForce(loser, winner);
    return VERDICT_DEATH;
}

int CCalcShapes::MakeSeki(int c, int t) {
    FinalProcessBigByInside(c, t);
    return VERDICT_KEPT;
}

int CCalcShapes::IsOnFirstLine(int c) {
    return AnyOf(Points(), [&](int p) { return m_DolMuri[c].m_AreaMap[p] && IsSidePoint(p); });
}

// Whether all false eyes of c are false because of t
int CCalcShapes::HasOkZipOnlyAgainst(int c, int t) {
    return m_DolMuri[c].m_nOkZipCount > 0 && GetOkZipCountByTargetGroup(c, t) == m_DolMuri[c].m_nOkZipCount;
}

// Whether the last false eyes in c's list are false because of t alone
static int EndsWithOkZipAgainst(const CCalcShapes& engine, int c, int t) {
    int count = 0;
    for (const OKZIP_INFO& eye : Entries(engine.m_DolMuri[c].m_nOkZipCount, engine.m_DolMuri[c].m_OkZip)) {
        for (int k : eye.m_Target) {
            if (k == t) ++count;
            if (k == t || k == CALC_NONE) continue;
            count = 0;
            break;
        }
    }
    return count > 0;
}

// Settles some cases before the shape decides. `answer` is then a VERDICT_ code.
static int IsSettledBeforeShape(CCalcShapes& engine, int c, int t, const DEAD_SHAPE_INFO& shape, int* answer) {
    const DOLMURI_INFO &cluster = engine.m_DolMuri[c], &target = engine.m_DolMuri[t];
    const auto settle = [answer](int value) {
        *answer = value;
        return 1;
    };
    // Only a race shows what the false eyes inside c are worth.
    if (shape.m_nSize >= 5 && engine.GetInsideOkZipCountExceptSelfLast(c, t) > 0) return settle(VERDICT_SKIPPED);
    // t jumps out to its friends.
    if (AnyOf(engine.Points(), [&](int p) { return target.m_StoneMap[p] && engine.IsLinkedGroupDoubleCrossSub(t, p); }))
        return settle(engine.KillInside(c, t));
    // A few scattered stones do not disturb a large space.
    if (shape.m_nSize >= 12 && cluster.m_nStoneCount >= 9 && target.m_nStoneCount <= 4 &&
        target.m_nStoneCount <= target.m_nStoneGroupCount)
        return settle(engine.KillInside(t, c, VERDICT_OTHER_DEATH));
    // c is connected only if it captures t, and living clusters stand diagonal to two of t's liberties.
    if (shape.m_nStoneShape == SHAPE_BENT_THREE && target.m_bJointInsideGroup && target.m_nLinkCount > 0) {
        int crossings = 0;
        for (const LINK_GROUP_INFO& link : Entries(target.m_nLinkCount, target.m_LinkGroup)) {
            if (!engine.IsEnableGroup(link.m_nGroupIndex)) continue;
            crossings += CountIf(engine.Points(), [&](int p) {
                return link.m_RoundPointMap[p] && engine.IsCrossLinkedGroupGetDoubleCrossPointSubCheck(t, c, p);
            });
        }
        if (crossings >= 2) return settle(engine.KillInside(c, t));
    }
    // c is many small groups that hardly hang together.
    const int stones = cluster.m_nStoneCount, groups = cluster.m_nStoneGroupCount;
    if (stones < 2 * groups || (groups > 5 && cluster.m_nAbleEmptyCount2 < 4) ||
        (cluster.m_nAreaEmptyCount >= stones && stones <= 3 * groups && cluster.m_nAreaEmptyCount < 8 &&
         cluster.m_nDansuPointCount < groups))
        return settle(engine.KillInside(c, t));
    // c can make an eye out of t's reach.
    if (cluster.m_nMakeHousePointCount > 0 && !engine.IsMakeHousePointThisGroupLink(c, t))
        return settle(engine.KillInside(t, c));
    // t has an eye and c has none, the race is even, and t can give atari to three stones or more.
    if (target.m_nHouseNum == 1 && cluster.m_nHouseNum == 0 && target.m_nAbleEmptyCount2 < 3 &&
        engine.GetMakingDansuPointCountByGroup(t) > 0 &&
        std::abs(cluster.m_nBothLibertyCount - target.m_nBothLibertyCount) <= 2)
        return settle(engine.KillInside(c, t));
    // t has an eye, and c would be in atari after a move on any of its own liberties.
    if (shape.m_nSize > 3 && cluster.m_nSelfPointInfoCount > 0 &&
        cluster.m_nSelfPointInfoCount == cluster.m_nBothLibertyCount && target.m_nHouseNum >= 1 &&
        target.m_nAddStoneCount == 0 && cluster.m_nHouseNum == 0 && engine.GetSelfDeadMatchPointByTwoGroup(c, t) > 0) {
        engine.m_DolMuri[t].m_bShapeSelfMatch = 1;
        return settle(VERDICT_KEPT);
    }
    // Only t makes c's eyes false, and t has no eye itself.
    if (shape.m_nSize >= 3 && target.m_nHouseNum == 0 && engine.IsNotSideAttachGroup(t) &&
        EndsWithOkZipAgainst(engine, c, t) && engine.IsEmptyAreaAttachByTwoGroup(c, t))
        return settle(engine.KillInside(t, c, VERDICT_OTHER_DEATH));
    return 0;
}

static int SettleFive(CCalcShapes& engine, int c, int t, const DEAD_SHAPE_INFO& shape) {
    const DOLMURI_INFO &cluster = engine.m_DolMuri[c], &target = engine.m_DolMuri[t];
    const int inside = shape.m_nStoneShape, stones = shape.m_nStones;
    // In the corner t makes a bent four or a zigzag, or needs only one more stone for it. That is death and no seki:
    // "corner: bent four, three stones thrown in: dead".
    if (IsCornerFour(inside)) return engine.KillInside(c, t);
    if (IsLumpOfFour(inside)) {
        // Capturing t would not make c's false eyes real:
        // "corner: the L group with a descent, taken in the middle: dead".
        if (!engine.HasOkZipOnlyAgainst(c, t)) {
            const bool lost = cluster.m_nMakeHousePointCount <= 1 || target.m_nBothLibertyCount > 2;
            return lost ? engine.KillInside(c, t) : engine.KillInside(t, c);
        }
        if (!engine.IsOnFirstLine(t)) return engine.KillInside(t, c);
        const bool lost = target.m_nHouseNum > 0 && engine.GetSelfDeadMatchPointByTwoGroup(c, t) > 0;
        return lost ? engine.KillInside(c, t) : engine.MakeSeki(c, t);
    }
    // No fourth stone would turn these three into a deadly shape, so whoever plays on loses. See
    // "three stones in a bulky five: seki".
    if (shape.m_nCode == SHAPE_BULKY_FIVE && stones == 3 && inside == SHAPE_NONE) return engine.MakeSeki(c, t);
    // With t in its middle, a cross or a bulky five is one eye.
    if (IsLumpOfFive(shape.m_nCode)) return engine.KillInside(c, t);
    if (shape.m_nCode == SHAPE_CORNER_HOOK_FIVE) {
        if (inside == SHAPE_STRAIGHT_THREE) {
            engine.ProcessOneHouseDeadProcessByForceInside(c, t, false, true);
            return VERDICT_DEATH;
        }
        return stones == 2 && inside == SHAPE_CORNER_TWO ? engine.KillInside(c, t) : VERDICT_OPEN;
    }
    if (shape.m_nCode == SHAPE_CORNER_BENT_FIVE) {
        return stones == 3 && inside == SHAPE_STRAIGHT_THREE && target.m_nEmptyAreaCount == 2 ? engine.KillInside(c, t)
                                                                                              : VERDICT_OPEN;
    }
    if (stones == 3) {
        const bool attached = engine.IsEmptyAreaAttachByTwoGroup(c, t);
        if (target.m_nCrossLinkCount == 0) return attached ? engine.MakeSeki(c, t) : VERDICT_OPEN;
        return attached && engine.IsNotSideAttachGroup(t) ? engine.MakeSeki(c, t) : engine.KillInside(c, t);
    }
    if (stones == 2) {
        const bool safe = !engine.IsEmptyListOnlyOne(c) && !engine.IsGetSelfDead3PointInside(t) &&
                          target.m_nOpenHoGuCount == 0 && target.m_nCrossLinkCount == 0 &&
                          (cluster.m_nInputStoneCount == 0 || cluster.m_nInputEmptyCount < 2);
        return safe ? VERDICT_OPEN : engine.KillInside(c, t);
    }
    return stones == 1 && cluster.m_nDansuPointCount > 0 ? engine.KillInside(c, t) : VERDICT_OPEN;
}

// How many empty points can be taken away so that a cross or a bulky five remains whose vital point is occupied
static int CountTakenFives(CCalcShapes& engine, int c) {
    uint8_t* mask = engine.m_ShapeMask[SHAPE_POINTS];
    BytePlane kept;
    std::memcpy(kept, mask, sizeof kept);
    int count = 0;
    for (int p : engine.Marked(engine.m_DolMuri[c].m_DeathShapeMap)) {
        if (engine.StoneAt(p) != NO_STONE) continue;
        std::memcpy(mask, engine.m_DolMuri[c].m_DeathShapeMap, sizeof kept);
        mask[p] = 0;
        int vital = 0;
        const int code = engine.GetShapeType5(&vital);
        count += IsLumpOfFive(code) && engine.StoneAt(vital) != NO_STONE;
    }
    std::memcpy(mask, kept, sizeof kept);
    return count;
}

// Six points that become a cross or a bulky five when one empty point is taken away
static int SettleFiveInSix(CCalcShapes& engine, int c, int t, const DEAD_SHAPE_INFO& shape, bool attached) {
    const DOLMURI_INFO &cluster = engine.m_DolMuri[c], &target = engine.m_DolMuri[t];
    if (engine.GetOkZipCountByTargetGroup(c, t) > 0) {
        if (!engine.IsOnFirstLine(t)) return engine.KillInside(t, c);
        if (target.m_nHouseNum == 0) return engine.MakeSeki(c, t);
        if (engine.GetSelfDeadMatchPointByTwoGroup(c, t) > 0) return engine.KillInside(c, t);
        const bool lost = engine.GetMakingDansuPointCountByGroup(t) > 0 && cluster.m_nLibertyCount < 3 &&
                          cluster.m_nOrgLibertyCount > 2;
        return lost ? engine.KillInside(c, t) : engine.MakeSeki(c, t);
    }
    if (cluster.m_nOkZipCount > 0 && engine.GetEdgeSideEmptyGroup(c)) return engine.KillInside(t, c);

    if (shape.m_nStones == 2) {
        int corner = 0, touching = 0, edge_touching = 0;
        const bool free = !AnyOf(engine.Points(), [&](int p) {
            if (!target.m_StoneMap[p]) return false;
            const bool open = engine.GetCountEmptyAreayThisStone(t, p, &corner, &touching) == 3;
            if (engine.IsSidePoint(p)) edge_touching |= touching > 0;
            return !open;
        });
        if (free) {
            if (corner > 0 || edge_touching) return engine.KillInside(c, t);
            return target.m_nDansuPointCount == 0 ? engine.MakeSeki(c, t) : engine.KillInside(c, t, VERDICT_KEPT);
        }
    }
    if (attached) {
        const int own = engine.GetSelfDeadPointByTwoGroup(c, t, false);
        if (own > 0 && own == engine.GetSelfDeadPointByTwoGroup(t, c, false) &&
            engine.GetSelfDeadPointByExceptTargetGroupWithDouble(c, t) > 0)
            return VERDICT_KEPT;
    }
    if (shape.m_nStoneShape == SHAPE_CROSS_FIVE) return engine.KillInside(c, t);
    const int outside = CountIf(engine.Points(), [&](int p) {
        return cluster.m_DeathShapeMap[p] && engine.IsEmptyAreaNoOtherGroupStoneByCrossSub(c, t, p);
    });
    if (cluster.m_nInsideAreaRest == 4 && engine.IsNotSideAttachGroup(t) && engine.IsEmptyAreaShape3Point(c) &&
        shape.m_nCode != SHAPE_FLOWER_SIX && outside < 2)
        return engine.MakeSeki(c, t);
    const bool connected = shape.m_nStones == 5 && engine.IsMatchChocChocCountByTwoGroup(c, t) &&
                           AnyOf(Entries(cluster.m_nChocChocByOtherCount, cluster.m_ChocChocByOther),
                                 [&](const POINT_GROUP_INFO& joint) { return joint.m_nPoint == shape.m_nTrialPoint1; });
    return connected ? engine.KillInside(t, c) : engine.KillInside(c, t);
}

static int SettleSix(CCalcShapes& engine, int c, int t, const DEAD_SHAPE_INFO& shape) {
    const DOLMURI_INFO &cluster = engine.m_DolMuri[c], &target = engine.m_DolMuri[t];
    const int inside = shape.m_nStoneShape, stones = shape.m_nStones;
    const bool attached = engine.IsEmptyAreaAttachByTwoGroup(c, t);
    // A snapback in its eye space costs c the eye.
    if (cluster.m_nInputStoneCount > 0) return engine.KillInside(c, t);
    if (IsLumpOfFive(inside)) {
        // One or two stones leave room for two eyes, unless they hold the vital point of what remains whichever end c
        // gives up. See "two stones among six points, only one of them in the way".
        const bool has_room =
            shape.m_nCode == SHAPE_NONE && (stones == 1 || (stones == 2 && CountTakenFives(engine, c) < 2));
        return has_room ? engine.KillInside(t, c, VERDICT_OPEN) : SettleFiveInSix(engine, c, t, shape, attached);
    }
    if (shape.m_nCode == SHAPE_FLOWER_SIX)
        return engine.GetOkZipCountByTargetGroup(c, t) > 0 ? engine.MakeSeki(c, t) : engine.KillInside(c, t);
    if (IsRectangleOfSix(shape.m_nCode))
        return engine.IsDeath6Box(shape.m_nCode) ? engine.KillInside(c, t) : VERDICT_OPEN;
    if (inside == SHAPE_CORNER_BENT_FOUR) return attached ? engine.MakeSeki(c, t) : VERDICT_OPEN;
    if (inside == SHAPE_T_FOUR) {
        if (engine.IsEmptyDeadAttachTwoFace(c)) return engine.KillInside(c, t, VERDICT_OPEN);
        return attached ? engine.MakeSeki(c, t) : engine.KillInside(c, t);
    }
    if (inside == SHAPE_SQUARE_FOUR) return engine.KillInside(c, t);
    switch (stones) {
        case 1: return engine.KillInside(t, c, VERDICT_OPEN);
        case 2: {
            if (!attached) return engine.KillInside(t, c);
            const bool seki = cluster.m_nCrossEmptyCount < 4 &&
                              (cluster.m_nLibertyCount < 3 || !engine.IsHoguEmptyAndReattackEmpty(c, t));
            return seki ? engine.MakeSeki(c, t) : engine.KillInside(c, t);
        }
        case 3:
            if (inside == SHAPE_BENT_THREE) {
                if (engine.IsEmptyListOnlyOne(c) || engine.IsCorner3CurvePointDeadShape(t, c))
                    return engine.KillInside(c, t);
                return engine.IsSingleEmptyAreaAttachByTwoGroup(c, t) ? engine.MakeSeki(c, t) : VERDICT_OPEN;
            }
            if (inside != SHAPE_STRAIGHT_THREE) return VERDICT_OPEN;
            if (cluster.m_nMakeHousePointCount > 0) return engine.KillInside(t, c);
            return engine.IsRestPointSplit(t) ? engine.MakeSeki(c, t) : VERDICT_OPEN;
        default: break;
    }
    const bool linked = engine.IsOnFirstLine(t) && target.m_nSelfPointInfoCount > 0 &&
                        AnyOf(Entries(target.m_nCrossLinkCount, target.m_CrossLink), [&](const CROSS_LINK_INFO& link) {
                            const auto stands = [&engine](int p) {
                                return engine.IsEnablePoint(p) && engine.OrgStoneAt(p) != NO_STONE;
                            };
                            return stands(link.m_nOwnStone) && stands(link.m_nOtherStone) && !link.m_bOneEmpty;
                        });
    if (linked || (cluster.m_nEmptyCount == 0 && target.m_nEmptyCount > 0)) return engine.KillInside(c, t);
    const bool equal = engine.GetSelfDeadPointByTwoGroup(c, t, false) == engine.GetSelfDeadPointByTwoGroup(t, c, false);
    return attached && equal ? engine.MakeSeki(c, t) : VERDICT_OPEN;
}

int CCalcShapes::SetDeathFlagByShapeByTarget(int c, int t, const DEAD_SHAPE_INFO& shape) {
    DOLMURI_INFO &cluster = m_DolMuri[c], &target = m_DolMuri[t];
    target.m_nHouseShape = shape.m_nCode;
    target.m_nHouseShapeSize = shape.m_nSize;
    target.m_nHouseShapeValue = shape.m_nStoneShape;
    target.m_nShapeDeadCount = shape.m_nStones;
    int answer = VERDICT_OPEN;
    if (IsSettledBeforeShape(*this, c, t, shape, &answer)) return answer;
    switch (shape.m_nSize) {
        case 0:
        case 1:
        case 2:
        case 3: return KillInside(c, t);  // one eye at most
        case 4:
            if (IsLumpOfFour(shape.m_nCode) || IsCornerFour(shape.m_nCode)) return KillInside(c, t);
            if (cluster.m_nOpenHouseFillCount > 0 || shape.m_nStones >= 2) return KillInside(c, t);
            if (shape.m_nStones == 0) return VERDICT_OPEN;
            return CheckDeadPointSideBySide(c) ? KillInside(c, t) : VERDICT_OPEN;
        case 5: return SettleFive(*this, c, t, shape);
        case 6: return SettleSix(*this, c, t, shape);
        case 7: return SettleSeven(c, t, shape);
        case 8: return shape.m_nCode == SHAPE_CORNER_EIGHT ? KillInside(c, t) : SettleEight(c, t, shape);
        default: return SettleLarge(c, t, shape);
    }
}
