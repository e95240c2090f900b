/*
 * Decides who dies, or whether both live, when the eye space of c holds seven points or more with
 * t inside. The seven-point code branches on the shape that t's stones make. The eight-point code
 * handles one shape itself and passes most others on to the general code, which goes by eyes and
 * then by liberties. The tests are ordered: a later one relies on the earlier ones having failed.
 * A branch ends in a single KillInside, KillByForce or MakeSeki call, which runs the settlement
 * before it returns, or in a bare VERDICT_ code that settles nothing. Some branches also write
 * race data into c's cluster.
 */
#include "GameLogic/Counting/shapes/Shapes.h"

// The verdict of Verdict.cpp for shapes of seven points and more.

namespace {

// Splits the liberties of c and t into those they share (both) and those that one of them has
// alone (only_c, only_t). The result depends on argument order, so build it with c first.
struct Shared : LIBERTY_COUNTS {
    Shared(CCalcShapes& engine, int c, int t) : LIBERTY_COUNTS(engine.CompareLiberties(c, t)) {}
    // Symmetric: it tells that one side has far more liberties of its own, not which side. With
    // both = 4 a difference of 3 is enough and 2 is not. With both = 1 or 0 it holds even when the
    // two are equal.
    bool Lopsided() const { return std::abs(only_c - only_t) >= both - 1; }
    // The same threshold as Lopsided, but only in c's favour. With both = 3, c needs at least two
    // more liberties of its own than t. Equal counts fail here even when both is 0 or 1.
    bool TrailsBehind() const { return only_t < only_c && only_c - only_t > both - 2; }
};

bool IsOneOf(int value, std::initializer_list<int> list) {
    return std::find(list.begin(), list.end(), value) != list.end();
}

}  // namespace

// The IsEnablePoint test must stay first, so that the board is not read at a point it refuses.
static int IsStonePoint(const CCalcShapes& engine, int p) {
    return engine.IsEnablePoint(p) && engine.StoneAt(p) != NO_STONE;
}

// All false eyes of c are false because of t. If t reaches the first line, both live in seki, otherwise t dies.
static int SettleByOkZip(CCalcShapes& engine, int c, int t) {
    // The loser comes first in KillInside: (t, c) settles t as dead, (c, t) settles c as dead.
    // Swapping the two reverses the verdict.
    return engine.IsOnFirstLine(t) ? engine.MakeSeki(c, t) : engine.KillInside(t, c);
}

// A T of four stones in seven points
static int SettleFourInSeven(CCalcShapes& engine, int c, int t, const DEAD_SHAPE_INFO& shape) {
    const DOLMURI_INFO &cluster = engine.m_DolMuri[c], &target = engine.m_DolMuri[t];
    const auto ataris = Entries(cluster.m_nNoDeadDansuCount, cluster.m_NoDeadDansu);
    // In this first half every path returns, so the atari tests further down see only clusters for
    // which IsEmptyDeadAttachTwoFace failed.
    if (engine.IsEmptyDeadAttachTwoFace(c)) {
        if (!engine.IsEmptyAreaAttachByTwoGroup(c, t)) return engine.MakeSeki(c, t);
        const Shared liberties(engine, c, t);
        // The sum is seven when, for example, t has four stones and shares three liberties with c.
        // Any other sum is settled by liberties and eyes alone.
        if (target.m_nStoneCount + liberties.both != 7) {
            // Lopsided does not say who is ahead, so t's eyes pick the loser: without an eye t
            // dies, otherwise c does. KillInside still runs the settlement here, although the
            // caller is handed VERDICT_OPEN.
            if (liberties.Lopsided())
                return target.m_nHouseNum == 0 ? engine.KillInside(t, c, VERDICT_OPEN)
                                               : engine.KillInside(c, t, VERDICT_OPEN);
            // The liberties are close here, so eyes decide: equal numbers give seki, otherwise the
            // side with fewer eyes dies.
            if (cluster.m_nHouseNum == target.m_nHouseNum) return engine.MakeSeki(c, t);
            return cluster.m_nHouseNum < target.m_nHouseNum ? engine.KillInside(c, t) : engine.KillInside(t, c);
        }
        // With four stones and three shared liberties, c must have at least two more liberties of
        // its own than t to get here. It then wins unless it has no eye and
        // GetNoDeadDansuCountByGroup finds something between the two.
        if (target.m_nStoneCount > 3 && liberties.TrailsBehind()) {
            const bool lost = cluster.m_nHouseNum == 0 && engine.GetNoDeadDansuCountByGroup(c, t, true) > 0;
            return lost ? engine.KillInside(c, t, VERDICT_OPEN) : engine.KillInside(t, c, VERDICT_OPEN);
        }
        // The size test guards the read of the first entry. c loses only to a single atari of
        // value 1 whose attacker is t; two entries already give seki.
        const bool lost = ataris.size() == 1 && ataris[0].m_nValue == 1 && ataris[0].m_nAttacker == t;
        return lost ? engine.KillInside(c, t, VERDICT_OPEN) : engine.MakeSeki(c, t);
    }
    // One entry naming t in either role is enough to lose c. This comes before the seki tests
    // below, which would otherwise keep c alive.
    if (AnyOf(ataris, [t](const NO_DEAD_DANSU_INFO& a) { return a.m_nAttacker == t || a.m_nPointGroup == t; }))
        return engine.KillInside(c, t);
    if (target.m_nOkZipFillCount == 1) return engine.MakeSeki(c, t);
    // Exactly two of t's stones must have such empty points beside them; one or three do not give
    // seki.
    if (shape.m_nStones == 4 && CountIf(engine.Points(), [&](int p) {
                                    return target.m_StoneMap[p] && engine.GetEmptyCountByThisGroupEdgeSideSub(t, p);
                                }) == 2)
        return engine.MakeSeki(c, t);
    if (!engine.IsEmptyAreaAttachByTwoGroup(c, t)) return VERDICT_OPEN;
    const Shared liberties(engine, c, t);
    // Unlike the branch above, a lopsided count goes to c here whoever has the extra liberties.
    if (target.m_nStoneCount + liberties.both != 7)
        return liberties.Lopsided() ? engine.KillInside(t, c) : engine.MakeSeki(c, t);
    const bool won = shape.m_nTrialShape != SHAPE_NONE && target.m_nStoneCount > 3 && liberties.TrailsBehind();
    return won ? engine.KillInside(t, c, VERDICT_OPEN) : engine.MakeSeki(c, t);
}

// A flower whose vital points are still open
static int SettleOpenFlower(CCalcShapes& engine, int c, int t, const DEAD_SHAPE_INFO& shape) {
    DOLMURI_INFO& cluster = engine.m_DolMuri[c];
    const int stones = shape.m_nStones;
    // Two false eyes against t outweigh all that follows, so this test precedes the atari test
    // that would kill c.
    if (engine.GetOkZipCountByTargetGroup(c, t) >= 2) return engine.KillByForce(t, c);
    if (engine.GetNoDeadDansuPointCountByInsideEmpty(c, t) > 0) return engine.KillByForce(c, t);
    // Fills the count only while it is still zero, so a value set earlier survives. The two
    // returns above leave it untouched.
    if (cluster.m_nRaceLibertyCount == 0) cluster.m_nRaceLibertyCount = REST_SU_COUNT[6] - stones;
    // Uses the raw stone shape, not the shape that brought us here. A stone on either trial point
    // is enough to kill c.
    if (stones >= 3 && (shape.m_nRawStoneShape == SHAPE_BENT_THREE || shape.m_nRawStoneShape == SHAPE_SQUARE_FOUR) &&
        (IsStonePoint(engine, shape.m_nTrialPoint1) || IsStonePoint(engine, shape.m_nTrialPoint2)))
        return engine.KillByForce(c, t);
    if (stones >= 5) return cluster.m_nBothLibertyCount == 2 ? engine.KillByForce(c, t) : engine.KillByForce(t, c);
    if (engine.m_DolMuri[t].m_nDansuPointCount >= 3) return engine.KillByForce(c, t);
    // When some of c's false eyes are not due to t, the verdict is kept without running any
    // settlement.
    if (cluster.m_nOkZipCount > 0) return engine.HasOkZipOnlyAgainst(c, t) ? SettleByOkZip(engine, c, t) : VERDICT_KEPT;
    return cluster.m_nRoundEmptyCount > cluster.m_nStoneCount ? engine.KillByForce(c, t) : engine.MakeSeki(c, t);
}

// Both clusters touch every empty point and have the same number of eyes.
static int SettleEqualSeven(CCalcShapes& engine, int c, int t, const DEAD_SHAPE_INFO& shape) {
    const DOLMURI_INFO &cluster = engine.m_DolMuri[c], &target = engine.m_DolMuri[t];
    const auto mouths = Entries(cluster.m_nHoGuCount, cluster.m_HoGu);
    const auto ataris = Entries(cluster.m_nNoDeadDansuCount, cluster.m_NoDeadDansu);
    if (engine.GetOkZipCountByTargetGroup(c, t) > 0 &&
        AnyOf(mouths, [t](const POINT_GROUP_INFO& mouth) { return mouth.m_nGroup == t; }))
        return engine.KillInside(t, c);
    // t has no atari point of its own, while c has one of its own colour inside its area: t dies.
    if (target.m_nDansuPointCount == 0 &&
        AnyOf(Entries(cluster.m_nDansuPointCount, cluster.m_DansuPoint), [&](const DANSU_POINT_INFO& atari) {
            return atari.m_nColor == cluster.m_nColor && engine.IsEnablePoint(atari.m_nDansuPoint) &&
                   cluster.m_AreaMap[atari.m_nDansuPoint];
        }))
        return engine.KillInside(t, c);
    // Parity decides: one or three entries without an attacker kill c, while none or two pass on
    // to the next test.
    if (CountIf(ataris, [](const NO_DEAD_DANSU_INFO& atari) { return atari.m_nAttacker == CALC_NONE; }) % 2 == 1)
        return engine.KillInside(c, t);
    // Three or more stones in a straight three are exempt, so for them this atari count cannot
    // kill c.
    if (!(shape.m_nStones > 2 && shape.m_nStoneShape == SHAPE_STRAIGHT_THREE) &&
        engine.GetNoDeadDansuCountByThreeGroup(c, t) >= 1)
        return engine.KillInside(c, t);
    if (cluster.m_nAddStoneCount >= 1 && cluster.m_nEmptyAreaCount >= 1) return engine.KillInside(t, c);

    const Shared liberties(engine, c, t);
    const int eyes = cluster.m_nMakeHousePointCount;
    // Either t's stones and the shared liberties add up to seven, as with three and four, or t has
    // two stones, four liberties are shared and c has no point for making an eye. That second case
    // adds up to six and is treated alike.
    if (target.m_nStoneCount + liberties.both == 7 || (target.m_nStoneCount == 2 && liberties.both == 4 && eyes == 0)) {
        if (target.m_nDansuPointCount >= 3 || target.m_nMakeHousePointCount > 0) return engine.KillInside(c, t);
        // Looks at the original board, so points filled during the calculation still count as
        // empty.
        const bool split = AnyOf(engine.Points(), [&](int p) {
            return cluster.m_DeathShapeMap[p] && engine.OrgStoneAt(p) == NO_STONE &&
                   !engine.IsEmptyAreaIndepensibleSub(c, p);
        });
        // All four conditions must hold for c to die: an odd number of ataris, no eye, a splitting
        // point, and either at most three shared liberties or a positive
        // GetDoubleEdgeAttachGroup(t). If one fails, it is seki.
        const bool lost = engine.GetNoDeadDansuCountByGroup(c, t, true) % 2 == 1 && cluster.m_nHouseNum == 0 && split &&
                          (liberties.both <= 3 || engine.GetDoubleEdgeAttachGroup(t));
        return lost ? engine.KillInside(c, t) : engine.MakeSeki(c, t);
    }
    // With close liberties false eyes take precedence over points for making an eye, since
    // SettleByOkZip can still give seki where c has such a point.
    if (!liberties.Lopsided()) {
        if (engine.HasOkZipOnlyAgainst(c, t)) return SettleByOkZip(engine, c, t);
        return eyes > 0 ? engine.KillInside(t, c) : engine.MakeSeki(c, t);
    }
    if (target.m_nHoguReattackCount >= 1) return engine.KillInside(c, t);
    // With lopsided liberties the side with more points for making an eye wins. Equal numbers
    // leave the verdict open and settle nothing.
    if (eyes == target.m_nMakeHousePointCount) return VERDICT_OPEN;
    return eyes > target.m_nMakeHousePointCount ? engine.KillInside(t, c) : engine.KillInside(c, t);
}

// Seven points in which t makes none of the shapes that are known to be deadly
static int SettleOtherSeven(CCalcShapes& engine, int c, int t, const DEAD_SHAPE_INFO& shape) {
    const DOLMURI_INFO &cluster = engine.m_DolMuri[c], &target = engine.m_DolMuri[t];
    if (cluster.m_nChaseInputCount >= 1) return engine.KillInside(c, t);
    const bool attached = engine.IsEmptyAreaAttachByTwoGroup(c, t);
    // This is what SettleEqualSeven relies on: shared empty points, no cross points for t and
    // equal eyes. Its liberty arithmetic does not check them again.
    if (attached && target.m_nCrossEmptyCount == 0 &&
        engine.GetPerfectHouseNum(c, true) == engine.GetPerfectHouseNum(t, true))
        return SettleEqualSeven(engine, c, t, shape);

    // Entered when t has empty points of its own, c has none, and c is not ahead in the sum of ko
    // checks and liberties.
    if (cluster.m_nEmptyCount == 0 && target.m_nEmptyCount > 0 &&
        cluster.m_nPaeCheckCount + cluster.m_nBothLibertyCount <=
            target.m_nPaeCheckCount + target.m_nBothLibertyCount) {
        const Shared liberties(engine, c, t);
        // Seki needs complete balance, for example one shared liberty, two of its own on each side
        // and equal eyes. Any difference kills c, even one in its favour.
        const bool seki =
            liberties.both == 1 && liberties.only_c == liberties.only_t && cluster.m_nHouseNum == target.m_nHouseNum;
        return seki ? engine.MakeSeki(c, t) : engine.KillInside(c, t);
    }
    if (shape.m_nStones == 1) return engine.KillInside(t, c);
    if (shape.m_nStones == 3) {
        if (cluster.m_nEmptyAreaCount > 0) return engine.KillInside(t, c);
        return target.m_nHouseNum == 1 ? engine.KillInside(c, t) : VERDICT_OPEN;
    }
    const auto trials = Entries(cluster.m_nCrossTrialCount, cluster.m_CrossTrial);
    // IsEnableGroup must come first, because k is then used as an index into m_DolMuri.
    const auto safe = [&engine](const CROSS_TRIAL_INFO& trial) {
        const int k = trial.m_nCrossGroup;
        return engine.IsEnableGroup(k) && (engine.m_DolMuri[k].m_nHouseNum > 1 || engine.m_DolMuri[k].m_bLiveByHouse);
    };
    // The empty test matters: without it a c that has no trials would be killed, since AnyOf finds
    // nothing in an empty list. One neighbour with two eyes or marked as living is enough to avoid
    // this death.
    if (!trials.empty() && !AnyOf(trials, safe)) return engine.KillInside(c, t);
    return attached && cluster.m_nCrossPointCount == 0 && target.m_nHouseNum == 0 ? engine.MakeSeki(c, t)
                                                                                  : VERDICT_SKIPPED;
}

int CCalcShapes::SettleSeven(int c, int t, const DEAD_SHAPE_INFO& shape) {
    const DOLMURI_INFO &cluster = m_DolMuri[c], &target = m_DolMuri[t];
    const int false_eyes = GetOkZipCountByTargetGroup(c, t);
    switch (shape.m_nStoneShape) {
        case SHAPE_SQUARE_FOUR: {
            if (!IsEmptyAreaAttachByTwoGroup(c, t)) return VERDICT_OPEN;
            // The special death needs two of the marked empty points on the side and at least one
            // other that passes the cross check. Side points are counted but not checked for a
            // joining cluster.
            if (ChangeAllRoundEmptyByThisGroup(t) == 3) {
                int edge = 0;
                bool joined = false;
                for (int p : Marked(target.m_RoundEmptyMap)) {
                    if (IsSidePoint(p)) {
                        ++edge;
                    } else {
                        joined |= IsOtherGroupAttachByCrossCheck(t, p, true) != 0;
                    }
                }
                if (edge == 2 && joined) return KillInside(c, t);
            }
            return target.m_nDansuPointCount < 2 ? MakeSeki(c, t) : KillInside(c, t);
        }
        case SHAPE_T_FOUR: return SettleFourInSeven(*this, c, t, shape);
        case SHAPE_CROSS_FIVE:
        case SHAPE_BULKY_FIVE: {
            // The count test guards the first entry. c dies only if that entry's first target
            // point was empty on the original board.
            if (target.m_nOkZipFillCount == 1 && OrgStoneAt(target.m_OkZip[0].m_TargetPoint[0]) == NO_STONE)
                return KillInside(c, t);
            // Walks the table as eight groups of six points. A group matches when at least five of
            // its points are marked in c's m_DeathStoneMap, so one may be missing.
            for (int i = 0; i < 48; i += 6) {
                const std::span<const int> corner(SIDE_SIX_TABLE_ARRAY + i, 6);
                if (CountIf(corner, [&](int p) { return cluster.m_DeathStoneMap[p] != 0; }) < 5) continue;
                // A match kills c only if t has an eye. Leaving the loop leads to the seki below,
                // just as no match does.
                if (target.m_nHouseNum == 0) break;
                ProcessOneHouseDeadProcessByForceInside(c, t, true, false);
                return VERDICT_DEATH;
            }
            return MakeSeki(c, t);
        }
        case SHAPE_EDGE_WIDE_SIX:
        case SHAPE_EDGE_HIGH_SIX:
            // These signs against c are tested before its own points for making an eye, so such a
            // point does not rescue c when one of them holds.
            if (target.m_nOkZipFillCount == 1 || target.m_nHouseNum == 1 || target.m_nOpenHoGuCount == 1 ||
                cluster.m_nCrossTrialCount > 0)
                return KillInside(c, t);
            return cluster.m_nMakeHousePointCount > 0 ? KillInside(t, c) : MakeSeki(c, t);
        case SHAPE_CORNER_WIDE_SIX:
        case SHAPE_CORNER_HIGH_SIX: {
            const int vital = shape.m_nTrialPoint1;
            if (false_eyes > 0) return VERDICT_OPEN;
            // c has room for two eyes: "one stone among six points does not kill".
            if (shape.m_nStones == 1) return KillInside(t, c, VERDICT_OPEN);
            // IsEnablePoint guards the board read. Without a usable vital point the result is
            // seki, whatever GetOutBoundaryCount would say.
            const bool lost = IsEnablePoint(vital) && (StoneAt(vital) != NO_STONE || GetOutBoundaryCount(c) > 1);
            return lost ? KillInside(c, t) : MakeSeki(c, t);
        }
        case SHAPE_OPEN_FLOWER: return SettleOpenFlower(*this, c, t, shape);
        case SHAPE_FLOWER_SIX:
            // Two or more false eyes against t give seki or t's death, and none kills c. Exactly
            // one falls through to the position and the eyes of t.
            if (false_eyes >= 2)
                return GetSelfDeadPointByTwoGroup(c, t, false) > 0 ? MakeSeki(c, t) : KillByForce(t, c);
            if (false_eyes == 0) return KillInside(c, t);
            if (IsNotSideAttachGroup(t)) return KillInside(t, c);
            return target.m_nHouseNum == 0 ? MakeSeki(c, t) : KillInside(c, t);
        default: return SettleOtherSeven(*this, c, t, shape);
    }
}

int CCalcShapes::SettleEight(int c, int t, const DEAD_SHAPE_INFO& shape) {
    const DOLMURI_INFO &cluster = m_DolMuri[c], &target = m_DolMuri[t];
    if (shape.m_nStoneShape != SHAPE_TAKEN_FLOWER) {
        // For these five shapes seki needs all the further conditions. If one fails, the general
        // code decides, and it has its own branch for some of the same shapes.
        const bool seki = IsOneOf(shape.m_nStoneShape, {SHAPE_SQUARE_FOUR, SHAPE_T_FOUR, SHAPE_CROSS_FIVE,
                                                        SHAPE_BULKY_FIVE, SHAPE_FLOWER_SIX}) &&
                          target.m_nHouseNum == 0 && IsEmptyDeadAttachTwoFace(c) && IsEmptyAreaAttachByTwoGroup(c, t);
        return seki ? MakeSeki(c, t) : SettleLarge(c, t, shape);
    }
    if (cluster.m_nOkZipCount > 0 && target.m_nHouseNum == 0) {
        if (HasOkZipOnlyAgainst(c, t)) {
            if (IsOnFirstLine(t)) return MakeSeki(c, t);
            const Shared liberties(*this, c, t);
            // Every liberty that c has alone must be accounted for: with one mouth and one false
            // eye only_c must be 2. Besides, t may have no liberty of its own, at least two must
            // be shared, and c may have no point for making an eye.
            const bool seki = cluster.m_nHoGuCount + cluster.m_nOkZipCount == liberties.only_c &&
                              liberties.only_t == 0 && liberties.both >= 2 && cluster.m_nMakeHousePointCount == 0;
            return seki ? MakeSeki(c, t) : KillInside(t, c);
        }
        // c dies only if t has exactly one false eye and it lies on the second line. The count
        // test guards the read of that entry.
        const bool lost = target.m_nOkZipCount == 1 && IsSecondLinePoint(target.m_OkZip[0].m_nPoint);
        return lost ? KillInside(c, t) : MakeSeki(c, t);
    }
    if ((target.m_nOkZipFillCount == 1 && (target.m_nSelfPointInfoCount == 0 || target.m_nSelfPointInfoCount == 2)) ||
        target.m_nHouseNum == 1) {
        // t's liberties count double, and c loses two for each matching self point. With three for
        // t and one such point, c needs nine: 6 < 9 - 2 holds, whereas 6 < 8 - 2 does not.
        const bool won =
            2 * target.m_nLibertyCount < cluster.m_nLibertyCount - 2 * GetSelfDeadMatchPointByTwoGroup(c, t);
        return won ? KillInside(t, c, VERDICT_OTHER_DEATH) : KillInside(c, t);
    }
    if (cluster.m_nMakeHousePointCount > 1) return KillInside(t, c);
    // Looks for an atari in c's list between two different clusters, neither of which is c. One
    // such entry turns the seki into c's death.
    const bool third =
        AnyOf(Entries(cluster.m_nNoDeadDansuCount, cluster.m_NoDeadDansu), [c](const NO_DEAD_DANSU_INFO& atari) {
            return atari.m_nAttacker != atari.m_nPointGroup && atari.m_nAttacker != c && atari.m_nPointGroup != c;
        });
    return third ? KillInside(c, t) : MakeSeki(c, t);
}

// t has an eye, c none: a race that c wins only with many more liberties.
static int SettleEyeBehind(CCalcShapes& engine, int c, int t) {
    DOLMURI_INFO& cluster = engine.m_DolMuri[c];
    const DOLMURI_INFO& target = engine.m_DolMuri[t];
    const Shared liberties(engine, c, t);
    // With no shared liberty there is no common fight. The halving rounds down, so for five stones
    // two cross points are enough to let c win; otherwise c is marked for a race and the verdict
    // skipped.
    if (liberties.both < 1) {
        if (cluster.m_nCrossEmptyCount >= cluster.m_nStoneCount / 2) return engine.KillInside(t, c);
        cluster.m_bShapeBattle = 1;
        return VERDICT_SKIPPED;
    }
    const int own = cluster.m_nLibertyCount, its = target.m_nLibertyCount;
    if (its - liberties.only_t < own - liberties.only_c) {
        // The flag is set only if c is not clearly ahead. With six liberties of which two are
        // shared and no self points, c is marked against a t with four but not against one with
        // three.
        if (own - liberties.both <= its || own - liberties.both - 2 * cluster.m_nSelfPointInfoCount < its)
            cluster.m_bShapeBattle = 1;
        return VERDICT_OPEN;
    }
    // Doubles what t has left after its m_nLifeDansuCount. With two shared liberties, three for t
    // and nothing to subtract, c needs at least nine: 2 + 2 * 3 < 9.
    const bool won = liberties.both + 2 * (its - target.m_nLifeDansuCount) < own;
    return won ? engine.KillInside(t, c, VERDICT_OTHER_DEATH) : engine.KillInside(c, t);
}

// Whether t would simply connect after every safe atari against it: the last liberty is always its connection point.
static int HasOnlyJoinedAtaris(const CCalcShapes& engine, int t) {
    const DOLMURI_INFO& cluster = engine.m_DolMuri[t];
    const auto ataris = Entries(cluster.m_nNoDeadDansuCount, cluster.m_NoDeadDansu);
    const auto joints = Entries(cluster.m_nChocChocCount, cluster.m_ChocChoc);
    // Every atari is compared with every connection point, so all of them must be one and the same
    // point. Two different connection points always give false, and so does an empty list on
    // either side.
    return !ataris.empty() && !joints.empty() && !AnyOf(ataris, [&](const NO_DEAD_DANSU_INFO& atari) {
        return AnyOf(joints, [&](const POINT_GROUP_INFO& joint) { return joint.m_nPoint != atari.m_nDansuPoint; });
    });
}

// Whether c is tied to a cluster inside it by false eyes or by two connection points
static int HoldsInsideGroup(CCalcShapes& engine, int c) {
    const DOLMURI_INFO& cluster = engine.m_DolMuri[c];
    const auto links = Entries(cluster.m_nLinkCount, cluster.m_LinkGroup);
    // Only the first valid link to an inside cluster is examined; later ones are not tried if it
    // fails.
    const auto link = std::find_if(links.begin(), links.end(), [&engine](const LINK_GROUP_INFO& l) {
        return engine.IsEnableGroup(l.m_nGroupIndex) && engine.m_DolMuri[l.m_nGroupIndex].m_bInsideGroup;
    });
    // The end test must precede the dereference. It also covers a c that has no links.
    if (link == links.end() || !engine.IsNotSideAttachGroup(link->m_nGroupIndex)) return 0;
    const int g = link->m_nGroupIndex;
    // False eyes count as a tie only when g has no cross links. Otherwise, or with fewer than two
    // false eyes held, it takes two connection points.
    if (engine.m_DolMuri[g].m_nCrossLinkCount < 1) {
        if (engine.CountOkZipHeldBy(c, g) > 1) return 1;
    }
    return engine.GetChocChocCountByTwoGroup(c, g) >= 2;
}

// Neither has an eye, so liberties decide, and points where one of them can still make an eye.
static int SettleEyeless(CCalcShapes& engine, int c, int t, const DEAD_SHAPE_INFO& shape) {
    DOLMURI_INFO& cluster = engine.m_DolMuri[c];
    const DOLMURI_INFO& target = engine.m_DolMuri[t];
    const int own = cluster.m_nLibertyCount, its = target.m_nLibertyCount;
    const bool more_eyes = target.m_nMakeHousePointCount == 0 && cluster.m_nMakeHousePointCount > 0;
    if (cluster.m_nStoneCount > 6 && engine.IsOnFirstLine(c) && more_eyes) return engine.KillInside(t, c);

    const bool attached = engine.IsEmptyAreaAttachByTwoGroup(c, t);
    const auto points = engine.Points();
    const bool open_point =
        AnyOf(points, [&](int p) { return target.m_EmptyMap[p] && !engine.IsCheckHoGuPointOnly(p, target.m_nColor); });
    // Covers positions where c cannot rely on shared empty points alone. Every path inside
    // returns, so the code below may assume that the two clusters are attached and c has no cross
    // points.
    if (!attached || cluster.m_nCrossPointCount != 0 ||
        (open_point && target.m_nCrossEmptyCount != 0 && target.m_nCrossEmptyCount != target.m_nHoGuCount)) {
        // Two liberties more are enough for c; one more is enough only with at least two entries
        // in m_ChocChocByOther. Against four liberties that means six, or five with those entries.
        if (own > its + 1 || (own == its + 1 && cluster.m_nChocChocByOtherCount > 1))
            return attached && HasOnlyJoinedAtaris(engine, t) ? engine.MakeSeki(c, t)
                                                              : engine.KillInside(t, c, VERDICT_KEPT);
        if (attached) return engine.MakeSeki(c, t);
        // Neither ahead nor attached: c is marked for a race and no settlement is run.
        cluster.m_bShapeBattle = 1;
        return VERDICT_SKIPPED;
    }
    if ((more_eyes && cluster.m_nMakeHousePointCount > 1) || target.m_nCrossPointCount > 0)
        return engine.KillInside(t, c);

    const auto false_eyes = Entries(cluster.m_nOkZipCount, cluster.m_OkZip);
    // If t has three in m_nBothLibertyCount, c needs at least six liberties. Even then a deadly
    // raw shape gives seki, unless c is tied to a cluster inside it.
    if (own >= 2 * target.m_nBothLibertyCount) {
        const bool dead_shape =
            IsOneOf(shape.m_nRawStoneShape,
                    {SHAPE_SQUARE_FOUR, SHAPE_T_FOUR, SHAPE_CROSS_FIVE, SHAPE_BULKY_FIVE, SHAPE_WIDE_SIX,
                     SHAPE_HIGH_SIX, SHAPE_EDGE_WIDE_SIX, SHAPE_EDGE_HIGH_SIX, SHAPE_OPEN_FLOWER});
        return dead_shape && !HoldsInsideGroup(engine, c) ? engine.MakeSeki(c, t) : engine.KillInside(t, c);
    }
    const auto against_t = [t](const OKZIP_INFO& eye) { return eye.m_Target[0] == t || eye.m_Target[1] == t; };
    if (target.m_nChocChocCount > 1 || (AnyOf(false_eyes, against_t) && engine.IsNotSideAttachGroup(t)))
        return engine.KillInside(t, c);
    // c loses when its one liberty is the whole of its count, or when t has more than twice as
    // many: five against two is enough, four is not.
    if ((cluster.m_nBothLibertyCount == 1 && own == 1) || its > 2 * own) return engine.KillInside(c, t);
    if (cluster.m_nMakeHousePointCount > 0 && cluster.m_nDansuPointCount > 0) return engine.KillInside(t, c);
    if (shape.m_nSize > 9 || target.m_nOkZipCount == 0) return engine.MakeSeki(c, t);
    // Holds when, in each of t's false eyes, all four targets are one cluster and the last three
    // target points differ from the first. The line above ensures that t has at least one false
    // eye, so an empty list cannot pass as true.
    const bool one_holder = !AnyOf(Entries(target.m_nOkZipCount, target.m_OkZip), [](const OKZIP_INFO& eye) {
        for (int i = 1; i < 4; ++i) {
            if (eye.m_Target[i] != eye.m_Target[0] || eye.m_TargetPoint[i] == eye.m_TargetPoint[0]) return true;
        }
        return false;
    });
    return one_holder ? engine.KillInside(c, t) : engine.MakeSeki(c, t);
}

int CCalcShapes::SettleLarge(int c, int t, const DEAD_SHAPE_INFO& shape) {
    DOLMURI_INFO& cluster = m_DolMuri[c];
    const DOLMURI_INFO& target = m_DolMuri[t];
    const bool one_eye_behind = cluster.m_nHouseNum == 0 && target.m_nHouseNum == 1;
    if (IsOneOf(shape.m_nStoneShape, {SHAPE_SQUARE_FOUR, SHAPE_BULKY_FIVE, SHAPE_FLOWER_SIX})) {
        if (IsEmptyListOnlyOne(c)) return MakeSeki(c, t);
        // A square four skips the liberty comparison. For the two others a shared liberty marks c
        // for a race, but a bulky five with two or more kills c at once.
        if (one_eye_behind && shape.m_nStoneShape != SHAPE_SQUARE_FOUR) {
            const int both = Shared(*this, c, t).both;
            if (both > 1 && shape.m_nStoneShape == SHAPE_BULKY_FIVE) return KillInside(c, t);
            if (both > 0) cluster.m_bShapeBattle = 1;
        }
        // Two false eyes and open mouths together let c win, provided t has no cross links.
        // Otherwise the verdict stays open, even if the race flag was just set.
        const bool open = cluster.m_nOkZipCount + cluster.m_nOpenHoGuCount < 2 || target.m_nCrossLinkCount > 0;
        return open ? VERDICT_OPEN : KillInside(t, c);
    }
    // Subtracts t's stones and the snapback points from the space. Ten points with four stones and
    // one such point leave five, which is still too few for c.
    if (cluster.m_nInputStoneCount > 0 && shape.m_nSize - shape.m_nStones - cluster.m_nInputEmptyCount <= 5)
        return KillInside(c, t);
    // The order matters: once these two tests have passed, neither side has an eye, which
    // SettleEyeless takes for granted when it lets liberties decide.
    if (one_eye_behind) return SettleEyeBehind(*this, c, t);
    if (cluster.m_nHouseNum > 0 || target.m_nHouseNum > 0) return VERDICT_OPEN;
    return SettleEyeless(*this, c, t, shape);
}
