/*
 * Answers yes-or-no and counting questions about the ataris, trials, added stones and connection
 * points recorded for a cluster. Each method takes a view of one or more record lists through the
 * accessors of CCalcStudyBase and runs a test over the entries, with results as int, where 0 also
 * means no. The methods keep no results of their own, so an answer holds for the records as they
 * stand at the call, and the lists have to be filled before. An empty list usually gives 0, but
 * CheckNoDeadDansuPointGroup then gives 1.
 */
#include "Spare/Counting/ClusterStudy.h"

// An atari on a single stone does not count; the move at p must threaten two stones or more.
int CCalcClusterStudy::IsMakingDansuPointByThisGroup(int c, int p) {
    return AnyOf(Ataris(c), [p](const auto& atari) { return atari.m_nInputPoint == p && atari.m_nStones > 1; });
}

// Answers yes or no rather than a number: one atari on seven or more stones is enough, and further
// ones change nothing.
int CCalcClusterStudy::IsLiveDansuPointCount(int c) {
    return AnyOf(Ataris(c), [](const auto& atari) { return atari.m_nStones > 6; });
}

int CCalcClusterStudy::GetMakeDansuPointInCorner(int c) {
    return CountIf(Ataris(c), [](const auto& atari) { return IsCornerSidePoint(atari.m_nInputPoint); });
}

// How many ataris that its own colour can give have the last liberty in its area
int CCalcClusterStudy::GetMakingDansuPointCountColorMatch(int c) {
    // The last liberty of a record may be no point of the board, so that is tested before the
    // point is used to look into the area.
    return CountIf(Ataris(c), [&](const auto& atari) {
        return atari.m_nColor == ColorOf(c) && IsEnablePoint(atari.m_nDansuPoint) &&
               IsEmptyInGroupIndex(atari.m_nDansuPoint, c);
    });
}

// Whether an atari of t runs through a diagonal connection of c.
int CCalcClusterStudy::IsMakeDansuPointMatchLinkEmpty(int c, int t) {
    // The move and the last liberty must both belong to the same connection. For a connection over
    // 40 and 58, a move at 40 that leaves 58 matches, and so does the reverse, but a move at 40
    // that leaves 41 does not.
    return AnyOf(Ataris(t), [&](const auto& atari) {
        return atari.m_nGroup == c &&
               AnyOf(Entries(m_DolMuri[c].m_nCrossEmptyCount, m_DolMuri[c].m_CrossEmpty), [&](const auto& link) {
                   const std::array<int, 2> between = {link.m_nPoint1, link.m_nPoint2};
                   return Contains(between, atari.m_nInputPoint) && Contains(between, atari.m_nDansuPoint);
               });
    });
}

// Questions about the atari points of the area

int CCalcClusterStudy::IsPrevInsertInsideDansuPoint(int c, int p) { return HasPoint(AreaAtaris(c), p); }

int CCalcClusterStudy::IsPreCheckDansuPoint(int c, int p) {
    return AnyOf(AreaAtaris(c), [&](const auto& atari) { return atari.m_nPoint == p && atari.m_nColor == ColorOf(c); });
}

int CCalcClusterStudy::IsPreCheckDansuPointByExceptGroup(int c, int p, int except) {
    return AnyOf(AreaAtaris(c), [&](const auto& atari) {
        return atari.m_nPoint == p && atari.m_nColor == ColorOf(c) && atari.m_nGroup != except;
    });
}

// LivesByEyes first tests that the cluster exists, so a record without a valid m_nGroup simply
// fails here.
int CCalcClusterStudy::IsDansuPointByOutGroup(int c, int p) {
    return AnyOf(AreaAtaris(c), [&](const auto& atari) { return atari.m_nPoint == p && LivesByEyes(atari.m_nGroup); });
}

// Counts points, not records: two ataris on the same eye point add one.
int CCalcClusterStudy::GetPointMatchAbleEmptyAndDansuPoint(int c) {
    return CountIf(EyePoints(c), [&](int p) { return IsPrevInsertInsideDansuPoint(c, p); });
}

int CCalcClusterStudy::GetPreCheckInsideDansuPointCountByOtherColor(int c) {
    return CountIf(AreaAtaris(c), [&](const auto& atari) { return atari.m_nColor != ColorOf(c); });
}

int CCalcClusterStudy::GetPreCheckInsideDansuPointCountBySideMakeHousePoint(int c) {
    return CountIf(AreaAtaris(c), [&](const auto& atari) {
        return IsEnableGroup(atari.m_nGroup) && atari.m_nColor == ColorOf(c) &&
               IsSidePointMakeHousePoint(c, atari.m_nPoint);
    });
}

int CCalcClusterStudy::GetPreCheckDanduPointMatchChocChocPoint(int c, int t) {
    return AnyOf(AreaAtaris(c), [&](const auto& atari) { return HasPoint(MirroredJoints(t), atari.m_nPoint); });
}

// Questions about ataris that threaten the cluster in its own area

int CCalcClusterStudy::IsPrevInsertDansuPointByLifeGroup(int c, int p) {
    return AnyOf(LifeAtaris(c), [p](const auto& atari) { return atari.m_nInputPoint == p; });
}

int CCalcClusterStudy::GetPointMatchAbleEmptyAndInsideDansu(int c) {
    return CountIf(EyePoints(c), [&](int p) { return IsPrevInsertDansuPointByLifeGroup(c, p); });
}

// The limit itself is left out: with stones = 2, only ataris on three or more count.
int CCalcClusterStudy::GetDansuPointCountByLifeGroupByOver(int c, int stones) {
    return CountIf(LifeAtaris(c), [stones](const auto& atari) { return atari.m_nStones > stones; });
}

int CCalcClusterStudy::GetDansuPointByLifeGroupByExcept(int c, int except) {
    return CountIf(LifeAtaris(c), [except](const auto& atari) { return atari.m_nGroup != except; });
}

// Leaves out an atari whose last liberty is marked in m_PaeDeadMap. A record without a last
// liberty on the board cannot be looked up there, so it still counts if it has enough stones.
int CCalcClusterStudy::GetDansuPointByLifeGroupByCount(int c, int stones) {
    return CountIf(LifeAtaris(c), [&](const auto& atari) {
        return atari.m_nStones > stones && !(IsEnablePoint(atari.m_nDansuPoint) && m_PaeDeadMap[atari.m_nDansuPoint]);
    });
}

// Questions about safe ataris

int CCalcClusterStudy::GetNoDeadDansuPointByStoneOver(int c, int stones) {
    // Two safe ataris are enough whatever their size, so the limit matters only when there is
    // exactly one. With stones = 3, a single record of value 3 gives 0 and one of value 4 gives 1,
    // but two records of value 1 also give 1.
    return SafeAtaris(c).size() > 1 ||
           AnyOf(SafeAtaris(c), [stones](const auto& atari) { return atari.m_nValue > stones; });
}

// A small atari still counts when its last liberty fails IsAllSameColorPoint for the colour of c.
// A record without a last liberty on the board never counts, however large its value.
int CCalcClusterStudy::GetNoDeadDansuPointCountByOver(int c, int stones) {
    return CountIf(SafeAtaris(c), [&](const auto& atari) {
        return IsEnablePoint(atari.m_nDansuPoint) &&
               (atari.m_nValue > stones || !IsAllSameColorPoint(atari.m_nDansuPoint, ColorOf(c)));
    });
}

// How many safe ataris t has a part in. With `check`, those given from a liberty of t do not count.
int CCalcClusterStudy::GetNoDeadDansuPointCountByGroup(int c, int t, bool check) {
    return CountIf(SafeAtaris(c), [&](const auto& atari) {
        const int p = atari.m_nInputPoint;
        // The test for a point on the board must come first, because p is then used as an index
        // into m_RaceLibertyMap. With `check`, a record without such a point is dropped; without
        // it, the record can still count.
        if (check && (!IsEnablePoint(p) || (m_DolMuri[t].m_RaceLibertyMap[p] && OrgStoneAt(p) == NO_STONE)))
            return false;
        // A record in which t has both parts counts once.
        return atari.m_nAttacker == t || atari.m_nPointGroup == t;
    });
}

// Counts ataris in which c itself has no part and two different clusters do. For c = 2, attacker 4
// with point group 6 counts; 4 with 4, or 2 with 6, does not.
int CCalcClusterStudy::GetNoDeadDansuCountByOtherGroup(int c) {
    return CountIf(SafeAtaris(c), [c](const auto& atari) {
        return atari.m_nAttacker != atari.m_nPointGroup && atari.m_nAttacker != c && atari.m_nPointGroup != c;
    });
}

int CCalcClusterStudy::GetNoDeadDansuCountByNotGroup(int c) { return GetNoDeadDansuCountByGroup(c, CALC_NONE, false); }

// Whether there are safe ataris and connection points, all on the same point.
int CCalcClusterStudy::GetNoDeadDansuCountIsUnMatchChocChocPoint(int c) {
    // Both lists are tested for entries first, since AllOf is true for an empty list and would
    // otherwise answer yes with nothing to compare. After that, a single pair on different points
    // makes the answer 0.
    return !SafeAtaris(c).empty() && !Joints(c).empty() && AllOf(SafeAtaris(c), [&](const auto& atari) {
        return AllOf(Joints(c), [&](const auto& joint) { return joint.m_nPoint == atari.m_nDansuPoint; });
    });
}

int CCalcClusterStudy::CheckNoDeadDansuPointGroupByOutGroup(int c, int t) {
    return FalseEyes(c).empty() && m_DolMuri[t].m_nStoneCount >= 2 && GetNoDeadDansuCountByGroup(c, t, false) > 0;
}

// Questions about ataris on the second line, and the trials there

int CCalcClusterStudy::IsInsideInDansuPoint(int c, int p) { return HasPoint(SecondLineAtaris(c), p); }

int CCalcClusterStudy::GetInsideInDansuPointCount(int c, int t) {
    return CountIf(SecondLineAtaris(c), [t](const auto& atari) { return atari.m_nGroup == t; });
}

int CCalcClusterStudy::GetInsideInDansuPointSideMatchCount(int c) {
    return CountIf(SecondLineAtaris(c), [this](const auto& atari) {
        return IsSidePoint(atari.m_nPoint) || IsSecondLinePoint(atari.m_nPoint);
    });
}

int CCalcClusterStudy::IsPreRegistNoDeadDansuInfo(int c, int p) { return HasPoint(CrossTrials(c), p); }

int CCalcClusterStudy::GetNoDeadDansuPointGroupByTarget(int c, int t) {
    return CountIf(CrossTrials(c), [t](const auto& trial) { return trial.m_nCrossGroup == t; });
}

// Without a trial the answer is 1, the same as with a trial against a cluster that lives by its
// eyes. It is 0 only when there are trials and none of them meets such a cluster.
int CCalcClusterStudy::CheckNoDeadDansuPointGroup(int c) {
    return CrossTrials(c).empty() ||
           AnyOf(CrossTrials(c), [this](const auto& trial) { return LivesByEyes(trial.m_nCrossGroup); });
}

// 0 without a trial, 1 if the first ended in atari, otherwise 2
int CCalcClusterStudy::CheckNoDeadDansuPointGroupByYunDansu(int c) {
    // The test for an empty list must come before the access to entry 0. Later trials have no
    // influence on the result.
    return CrossTrials(c).empty() ? 0 : CrossTrials(c)[0].m_bAtari ? 1 : 2;
}

// Questions about stones that stage 1 has added

int CCalcClusterStudy::IsAddDansuInputPointByThisGroup(int c, int p) { return HasPoint(AddedStones(c), p); }

int CCalcClusterStudy::IsAddDansuCrossPointByOpenHousePoint(int c, int p) {
    return AnyOf(Across(p), [&](int q) { return IsAddDansuInputPointByThisGroup(c, q); });
}

int CCalcClusterStudy::IsPreAddInputPointSideAndWithHouse(int c, int p) {
    // The opponent's cluster is looked up around the added stone q, not around p. If the lookup
    // finds no existing cluster, LivesByEyes is false and q does not count.
    return AnyOf(Beside(p), [&](int q) {
        return IsAddDansuInputPointByThisGroup(c, q) &&
               LivesByEyes(GetGroupIndexByRoundSameColor(q, GetAntiColor(ColorOf(c))));
    });
}

// Adds the area ataris of the cluster's own colour to its added stones: 5 area ataris, 2 of them
// by the other colour, and 3 added stones give 6. The result cannot fall below zero, because the
// part taken off is counted from the same list.
int CCalcClusterStudy::GetPreAddInputPointCount(int c) {
    return static_cast<int>(AreaAtaris(c).size() + AddedStones(c).size()) -
           GetPreCheckInsideDansuPointCountByOtherColor(c);
}

int CCalcClusterStudy::IsPreCheckPaePoint(int c, int p) {
    return HasPoint(Entries(m_DolMuri[c].m_nPaeCheckCount, m_DolMuri[c].m_PaeCheck), p);
}

// Adds the counts of both directions, so swapping c and t gives the same sum.
int CCalcClusterStudy::GetPrePaeCheckByEachOther(int c, int t) {
    return GetPaeCountByTwoGroup(c, t) + GetPaeCountByTwoGroup(t, c);
}

// Questions about tiger's mouths and connection points

int CCalcClusterStudy::GetHoguPointCountByTarget(int c, int t) {
    return CountIf(Entries(m_DolMuri[c].m_nHoGuCount, m_DolMuri[c].m_HoGu),
                   [t](const auto& mouth) { return mouth.m_nGroup == t; });
}

int CCalcClusterStudy::IsChocChocPointByThisGroup(int c, int p) { return HasPoint(Joints(c), p); }

int CCalcClusterStudy::IsSideChocChocPointByThisPoint(int c, int p) {
    return AnyOf(Joints(c), [&](const auto& joint) { return joint.m_nPoint == p || IsAttachPoint(p, joint.m_nPoint); });
}

int CCalcClusterStudy::IsMatchDeadWeekPointAndChocChoc(int c, int p) { return HasPoint(MirroredJoints(c), p); }

int CCalcClusterStudy::IsMatchChocChocCountByTwoGroupOnly(int c, int t) {
    return !MirroredJoints(c).empty() && !Joints(t).empty();
}

// Counts the mirrored connection points that have no other one directly beside them. On a board of
// width 19, points 40, 41 and 80 give 1: the first two are neighbours and rule each other out.
int CCalcClusterStudy::GetSingleChocChocPointCount(int c) {
    return CountIf(MirroredJoints(c), [&](const auto& joint) {
        return !AnyOf(Beside(joint.m_nPoint), [&](int q) { return HasPoint(MirroredJoints(c), q); });
    });
}

int CCalcClusterStudy::IsRegistSideSingleDansuSSangRipPoint(int c, int p) {
    return HasPoint(Entries(m_DolMuri[c].m_nPreInputCount, m_DolMuri[c].m_PreInput), p);
}

// Gives a number, not just yes or no: one for each m_PreInput record whose point is also a
// connection point of c.
int CCalcClusterStudy::IsChocChockMatchSideSingleDansuSSangRipPoint(int c) {
    return CountIf(Entries(m_DolMuri[c].m_nPreInputCount, m_DolMuri[c].m_PreInput),
                   [&](const auto& input) { return IsChocChocPointByThisGroup(c, input.m_nPoint); });
}
