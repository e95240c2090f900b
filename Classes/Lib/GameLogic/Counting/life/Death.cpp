#include "GameLogic/Counting/life/Life.h"

// Is a cluster dead, looked at by itself? Two eyes live. With fewer it needs room for them, a way out, or stones of the
// other side that it can take.

// Whether c, which has no eye, is dead. If other clusters lie inside it, their shapes decide which side captures the
// other.
static int IsDeadWithoutEye(CCalcLife& engine, int c) {
    DOLMURI_INFO& cluster = engine.m_DolMuri[c];
    if (cluster.m_nEmptyCount >= 8 && cluster.m_nInsideOtherStoneCount > 0) return 0;
    int one_point_areas = 0;
    if (engine.GetVSHouseNum(c, &one_point_areas) > 3) return 0;

    bool decided = false, open_partner = false;
    int partner = CALC_NONE, answer = CALC_NONE;
    for (int i = 0; i < cluster.m_nLinkCount; ++i) {
        const int t = cluster.m_LinkGroup[i].m_nGroupIndex;
        const DOLMURI_INFO& inside = engine.m_DolMuri[t];
        // A cluster with other neighbours does not lie inside c:
        // "three liberties lose against four with a loose stone".
        if (inside.m_nLinkCount != 1) continue;
        const int eyes = engine.GetPerfectHouseNum(t, true);
        int scratch = 0;
        if (eyes > 1 || (eyes == 1 && engine.IsPerfactHouseByOne(t, &scratch))) continue;
        answer = engine.SettleByShape(c, t);
        if (engine.m_nInsideDeathCount < 32) engine.m_InsideDeathList[engine.m_nInsideDeathCount++] = c;
        if (IsVerdictGiven(answer)) {
            decided |= eyes == 0 || answer == VERDICT_OTHER_DEATH ||
                       (cluster.m_nBattleRole == ROLE_SEKI && inside.m_nBattleRole == ROLE_SEKI);
            continue;
        }
        decided = true;
        if (inside.m_nHouseNum != 1) continue;
        partner = t;
        open_partner |= answer == VERDICT_OPEN;
    }
    // There is nothing inside to make an eye of: "an eye takes the shared liberties: three beat four".
    if (!decided) return 1;
    if (answer != VERDICT_SKIPPED && !open_partner) return 0;

    cluster.m_bShapeBattle = 1;
    if (partner == CALC_NONE || engine.m_DolMuri[partner].m_nVSHouseNum < 2) return 0;
    if (cluster.m_nHouseNum == 0 && cluster.m_nVSHouseNum == 0) engine.m_DolMuri[partner].m_bDead = 0;
    return 1;
}

static int HasRoomForEyes(CCalcLife& engine, int c) {
    const DOLMURI_INFO& cluster = engine.m_DolMuri[c];
    const bool has_eye = cluster.m_nHouseNum >= 1;

    // Stones inside that cannot reduce the eye space
    if (cluster.m_nInsideGroupNum >= 1) {
        if (cluster.m_nDansuDelete2Count > 0) return 1;
        const auto harmless = [&](const INSIDE_GROUP_INFO& entry) {
            const DOLMURI_INFO& group = engine.m_DolMuri[entry.m_nGroup];
            return entry.m_nGroup != c && group.m_nHouseNum <= 1 && group.m_nAbleEmptyCount2 <= 1 &&
                   group.m_nStoneCount >= 3 && group.m_nStoneCount + group.m_nAreaEmptyCount >= 6 &&
                   (group.m_nNoDeadDansuCount > 0 || has_eye);
        };
        if (AnyOf(Entries(cluster.m_nInsideGroupCount, cluster.m_InsideGroup), harmless)) return 1;
    }
    if (cluster.m_nStoneGroupCount == 1 && cluster.m_nStoneCount >= 6 && cluster.m_nSurroundedEmptyCount >= 7 &&
        AnyOf(Entries(cluster.m_nEmptyAreaCount, cluster.m_EmptyArea),
              [](const EMPTY_AREA_INFO& area) { return area.m_nSize > 7; })) {
        return 1;
    }

    // It can cut others in more places than they can mend at once: "White is dead on the right, Black on the left"
    const auto joints = Entries(cluster.m_nChocChocByOtherCount, cluster.m_ChocChocByOther);
    const int single_joints = CountIf(joints, [&](const POINT_GROUP_INFO& joint) {
        return !AnyOf(joints,
                      [&](const POINT_GROUP_INFO& next) { return engine.IsDirPoint(joint.m_nPoint, next.m_nPoint); });
    });
    if (single_joints >= 2 && engine.IsDansuChocChocPointMatch(c)) return 1;
    return has_eye && cluster.m_nSmallHouseNum >= 1 &&
           ((cluster.m_nVSHouseNum > 1 && cluster.m_nHousePointCount > 1) || cluster.m_nHouseCornerFlag >= 1);
}

static int CanMakeSecondEye(CCalcLife& engine, int c) {
    DOLMURI_INFO& cluster = engine.m_DolMuri[c];
    const int groups = cluster.m_nStoneGroupCount, space = cluster.m_nEmptyCount, space2 = cluster.m_nAbleEmptyCount2;
    const bool has_eye = cluster.m_nHouseNum >= 1;
    int one_point_areas = 0;
    cluster.m_nVSHouseCount = engine.GetVSHouseNum(c, &one_point_areas);
    const int new_eyes = cluster.m_nVSHouseCount - one_point_areas;
    if (new_eyes > 1 && groups > 1) return 1;
    if (space >= 3 && (cluster.m_nHouseShape == SHAPE_STRAIGHT_THREE || cluster.m_nHouseShape == SHAPE_BENT_THREE) &&
        cluster.m_nDansuPointCount == 0 && cluster.m_nHousePointCount > 3 && engine.IsAbleEmptyGetSideCornerPoint(c)) {
        for (int i = 0; i < 8; i += 2) {
            if (cluster.m_AbleEmptyMap[CORNER_EDGE_ARRAY6[i]] && cluster.m_AbleEmptyMap[CORNER_EDGE_ARRAY6[i + 1]]) {
                return 1;
            }
        }
    }
    const auto two_or_three_stones = [&engine](const INSIDE_GROUP_INFO& entry) {
        return engine.m_DolMuri[entry.m_nGroup].m_nStoneCount == 2 ||
               engine.m_DolMuri[entry.m_nGroup].m_nStoneCount == 3;
    };
    if (cluster.m_nSafePointCount > 0 &&
        AnyOf(Entries(cluster.m_nInsideGroupCount, cluster.m_InsideGroup), two_or_three_stones)) {
        return 1;
    }
    if (has_eye && cluster.m_nMakeHousePointCount >= 2 && space2 >= 3 &&
        (new_eyes > 1 || engine.GetMakeHousePointCountByOne(c) > 0)) {
        return 1;
    }
    if (space > 7 || (space == 7 && engine.m_bFinalRequest && space2 >= 6 && cluster.m_nDeadEmptyCount == 0 &&
                      cluster.m_nNoDeadDansuCount == 0 && groups == 1)) {
        return 1;
    }
    if (cluster.m_nSmallHouseNum > 0 || cluster.m_nMakeHousePointCount == 0) return 0;

    // The points that make an eye cannot be spoilt, or the cluster gets out another way.
    const auto linkable = [&](const EMPTY_AREA_INFO& area) {
        return engine.CheckRoundIsLinkableEmpty(c, area.m_nSeed) != 0;
    };
    if (has_eye && cluster.m_nInputStoneCount == 0 && cluster.m_nReadyOkZipCount == 0 &&
        cluster.m_nNoDeadDansuCount == 0 && engine.IsNonLinkableStoneGroupCount(c) <= 1 &&
        engine.GetMakeHousePointCountByOne(c) >= 1 &&
        !AnyOf(Entries(cluster.m_nDeadAreaCount, cluster.m_DeadArea), linkable) &&
        !engine.IsSeperateGroupByOtherGroupStone(c)) {
        return 1;
    }
    if (engine.GetCrossGroupCountByEmptyPoint(c) > 0 || engine.IsMakeHouseUnMatchAbleDeathPoint(c)) return 1;
    const auto makes_eye = [&](const ATARI_POINT_INFO& atari) {
        return atari.m_nGroup != CALC_NONE && atari.m_nColor == cluster.m_nColor &&
               AnyOf(Entries(cluster.m_nMakeHousePointCount, cluster.m_MakeHousePoint),
                     [&](const MAKE_HOUSE_INFO& eye) {
                         return engine.IsAttachPoint(eye.m_nMakePoint, atari.m_nPoint) != 0;
                     });
    };
    return AnyOf(Entries(cluster.m_nAtariPointCount, cluster.m_AtariPoint), makes_eye);
}

// One eye is death, unless a second one is certain. See "a seki with one eye each" and
// "White is dead on the right, Black on the left".
static int IsDeadWithOneEye(CCalcLife& engine, int c) {
    if (HasRoomForEyes(engine, c) || CanMakeSecondEye(engine, c)) return 0;
    const DOLMURI_INFO& cluster = engine.m_DolMuri[c];
    int closed = 0;
    if (engine.GetOpenHouseNum(c, &closed) == 1) {
        const auto safe = [&](int p) {
            return cluster.m_OpenHouseMap[p] && engine.GetRoundAntiColorCount(p, cluster.m_nColor, true) == 0;
        };
        if (closed >= 1 && cluster.m_nStoneGroupCount < 2 && AnyOf(engine.Points(), safe)) return 0;
        if (cluster.m_nEmptyCount <= 2 && cluster.m_nAbleEmptyCount2 <= 2 && cluster.m_nAreaEmptyCount <= 5) return 1;
    }
    int scratch = 0;
    return !engine.IsPerfactHouseByOne(c, &scratch);
}

// A cluster that is judged dead here can still win a race or live in seki: "a seki with one eye each".
void CCalcLife::ConfirmDeathDolMuriFlag(int c) {
    DOLMURI_INFO& cluster = m_DolMuri[c];
    if (!cluster.m_bActive) return;
    const bool bare = cluster.m_nAbleEmptyCount2 <= 6 && cluster.m_nInsideGroupCount == 0;
    const bool scattered = cluster.m_nCrossPointCount >= 1 && cluster.m_nShapeDeadCount == 0;
    if (bare && (cluster.m_nStoneCount <= 3 || (cluster.m_nStoneCount <= 5 && scattered))) {
        cluster.m_bDead = 1;
        return;
    }
    const int eyes = GetPerfectHouseNum(c, true);
    // Without an eye, the stones inside decide and not the room:
    // "corner: the L group with a descent, taken in the middle: dead".
    if (eyes <= 1 && (eyes == 0 ? IsDeadWithoutEye(*this, c) : IsDeadWithOneEye(*this, c))) cluster.m_bDead = 1;
}

int CCalcLife::SettleByShape(int c, int t) {
    return SetDeathFlagByShapeByTarget(c, t, GetAbleDeathShapeAndDeathCountByTarget(c, t));
}
