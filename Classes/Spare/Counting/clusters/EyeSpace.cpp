#include "Spare/Counting/ClusterStudy.h"

int CCalcClusterStudy::GetEnableEmptyNum(int c) { return CountMask(m_DolMuri[c].m_AbleEmptyMap); }

int CCalcClusterStudy::GetEnableEmptyDeathNum(int c) { return CountMask(m_DolMuri[c].m_AbleEmptyMap2); }

int CCalcClusterStudy::GetEnableEmptyDeathStoneNum(int c) {
    return CountIn(Marked(m_DolMuri[c].m_AbleEmptyMap2), m_DolMuri[c].m_InsideStoneMap);
}

int CCalcClusterStudy::LastProcessAbleEmpty(int c) { return static_cast<int>(EyePoints(c).size()); }

// How many points of the eye space are open to the outside
int CCalcClusterStudy::GetOutAbleEmptyBoundaryCount(int c) {
    return CountIf(EyePoints(c), [&](int p) { return IsAbleEmptyOutBoundaryArea(c, p); });
}

int CCalcClusterStudy::GetAbleEmptyRoundEmpty(int c) {
    return SumOf(EyePoints(c), [&](int p) { return GetAbleEmptyRoundEmptySub(c, p); });
}

int CCalcClusterStudy::CheckAllAbleEmptyIsSideStoneSub(int c) {
    return AnyOf(EyePoints(c), [&](int p) { return CheckAbleEmptyIsSideStone(c, p); });
}

// Whether no eye space lies beside p.
int CCalcClusterStudy::IsSoloAbleEmpty(int c, int p) { return !AnyIn(Beside(p), m_DolMuri[c].m_AbleEmptyMap); }

int CCalcClusterStudy::IsCloseSideAbleEmptyArea(int c, int p) {
    return AnyOf(EyePoints(c), [&](int q) { return IsDirPoint(p, q); });
}

// Whether eye space lies at most a jump away from p.
int CCalcClusterStudy::IsCloseMakeHouseAndAbleEmpty(int c, int p) {
    return AnyOf(Points(), [&](int q) {
        return (m_DolMuri[c].m_AbleEmptyMap[q] == 1 || m_DolMuri[c].m_AbleEmptyMap2[q] == 1) && IsCloseTwoPoint(p, q);
    });
}

// Whether an eye area ends at p, by the list with one entry per point.
int CCalcClusterStudy::IsPrevRegistEmptyIndex(int c, int p) {
    return AnyOf(EyeAreas(c), [p](const auto& area) { return area.m_nLast == p; });
}

// Whether an eye area ends at p, by the list with one entry per area.
int CCalcClusterStudy::IsPrevRegistEmptyIndex2(int c, int p) {
    return AnyOf(Entries(m_DolMuri[c].m_nLastAreaCount, m_DolMuri[c].m_LastArea),
                 [p](const auto& area) { return area.m_nLast == p; });
}

int CCalcClusterStudy::IsTwoEmtpyArea(int c, int p) {
    return AnyOf(EyeAreas(c), [p](const auto& area) { return area.m_nSize == 2 && area.m_nSeed == p; });
}

int CCalcClusterStudy::GetMaxEmptyListCount(int c) {
    int largest = 0;
    for (const EMPTY_AREA_INFO& area : EyeAreas(c)) largest = std::max(largest, area.m_nSize);
    return largest;
}

// Whether all that was listed as eye space still is.
int CCalcClusterStudy::IsAllEmptyIsAbleEmpty(int c) {
    return AllOf(EyeAreas(c), [&](const auto& area) {
        return !IsEnablePoint(area.m_nSeed) || m_DolMuri[c].m_AbleEmptyMap[area.m_nSeed];
    });
}

int CCalcClusterStudy::GetCountPerfectHouseEmpty(int c) {
    return CountIf(EyeAreas(c),
                   [&](const auto& area) { return IsEnablePoint(area.m_nSeed) && !IsOkZipPoint(c, area.m_nSeed); });
}

int CCalcClusterStudy::GetEmptyIsPreCheckDansuIndex(int c) {
    return CountIf(EyeAreas(c), [this](const auto& area) {
        return IsEnablePoint(area.m_nSeed) && m_DansuPointMap[area.m_nSeed] == 1;
    });
}

int CCalcClusterStudy::GetAllLastChangeOnePointCount(int c) {
    return CountIn(Marked(m_DolMuri[c].m_EmptyMap), m_LastChangeMap);
}

int CCalcClusterStudy::GetThisGroupCuttingPoint(int c) {
    return CountIf(Marked(m_DolMuri[c].m_EmptyMap), [&](int p) { return GetThisGroupCuttingPointSub(c, p) > 1; });
}

int CCalcClusterStudy::IsCheckHoguPointAllEmptyArea(int c) {
    return AllOf(Marked(m_DolMuri[c].m_EmptyMap), [&](int p) { return IsCheckHoGuPointOnly(p, ColorOf(c)); });
}

int CCalcClusterStudy::IsMakeOneHouseByInputEmptyPoint(int c) {
    return AnyOf(Marked(m_DolMuri[c].m_EmptyMap), [&](int p) { return IsMakeOneHouseByInputEmptyPointSub(c, p); });
}

int CCalcClusterStudy::IsAllDeathStoneSafety(int c) {
    return AllOf(Marked(m_DolMuri[c].m_InsideStoneMap), [&](int p) { return IsAllCrossCheckSafety(c, p); });
}

int CCalcClusterStudy::IsDeadStoneLinkableOtherGroup(int c) {
    return AnyOf(Entries(m_DolMuri[c].m_nDeadAreaCount, m_DolMuri[c].m_DeadArea), [&](const auto& area) {
        return IsEnablePoint(area.m_nSeed) && CheckRoundIsLinkableEmpty(c, area.m_nSeed);
    });
}

// Whether a corner and its 2-2 point are both eye space.
int CCalcClusterStudy::IsAbleEmptyCornerAndCornerInside(int c) {
    const List points = EyePoints(c);
    return AnyOf(CORNER_CHECK_POINT,
                 [&](int p) { return Contains(points, p) && Contains(points, GetInCornerPoint(p)); });
}

// Whether more than three points of its area lie beside a corner.
int CCalcClusterStudy::IsCornerAbleEmptyGroup(int c) {
    return CountIn(SIDE_CORNER_ABLE_ARRAY1, m_DolMuri[c].m_AreaMap) > 3;
}

// Whether its eye space is a square of four in a corner.
int CCalcClusterStudy::IsBigHouseBigType(int c) {
    const DOLMURI_INFO& cluster = m_DolMuri[c];
    return cluster.m_nAbleEmptyCount2 <= 4 && cluster.m_nMultiPointCount == 0 &&
           cluster.m_nHouseShape == SHAPE_SQUARE_FOUR &&
           (AnyIn(CORNER_CHECK_POINT, cluster.m_AbleEmptyMap) || AnyIn(CORNER_CHECK_POINT, cluster.m_AbleEmptyMap2));
}

// Whether c has two eyes, or one and the means for another.
int CCalcClusterStudy::IsTotalLiveHouseCheck(int c) {
    const int eyes = GetPerfectHouseNum(c, true);
    int scratch = 0;
    return eyes > 1 || (eyes == 1 && (GetVSHouseNum(c, &scratch) > 1 || IsPerfactHouseByOne(c, &scratch)));
}

int CCalcClusterStudy::GetRealMakeHousePointCount(int c) {
    return CountIf(m_DolMuri[c].m_HousePoint, [this](int p) { return IsEnablePoint(p); });
}

// How many points of its open eye space have no stone of the other colour near
int CCalcClusterStudy::GetLiveOpenHousePosition(int c) {
    return CountIf(Marked(m_DolMuri[c].m_OpenHouseMap),
                   [&](int p) { return GetRoundAntiColorCount(p, ColorOf(c), true) == 0; });
}

int CCalcClusterStudy::IsOpenHouseByThisGroup(int c, int p) { return HasPoint(OpenFills(c), p); }

int CCalcClusterStudy::IsOpenHouseCrossPointByAddDansu(int c, int p) {
    return AnyOf(Across(p), [&](int q) { return IsOpenHouseByThisGroup(c, q); });
}

int CCalcClusterStudy::IsSidePointMakeHousePoint(int c, int p) {
    return AnyOf(MakeEyes(c), [&](const auto& eye) { return IsAttachPoint(p, eye.m_nPoint); });
}

// How many of the eyes that c could make are nearly closed
int CCalcClusterStudy::GetMakeHousePointIsCheckEnableEmpty(int c) {
    return CountIf(MakeEyes(c),
                   [this](const auto& eye) { return eye.m_nOpenCount < std::ssize(Beside(eye.m_nMakePoint)) - 1; });
}

int CCalcClusterStudy::IsMakeHouseUnMatchSingleMakeHousePoint(int c) {
    const DOLMURI_INFO& cluster = m_DolMuri[c];
    return cluster.m_nSafePointCount > 0 &&
           AnyOf(Entries(cluster.m_nMakeHouseOnePointCount, cluster.m_MakeHouseOnePoint), [&](int p) {
               const auto differs = [p](int q) { return q != p; };
               return AnyOf(Entries(cluster.m_nSafePointCount, cluster.m_SafePoint), differs) ||
                      AnyOf(Entries(cluster.m_nInsideOtherStoneCount, cluster.m_InsideOtherStone), differs);
           });
}

// Whether t gives atari inside the large eye of c, and the last liberty lies there too.
int CCalcClusterStudy::IsMakeHousePointMatchOtherDansuPoint(int c, int t) {
    const auto eye = Entries(m_DolMuri[c].m_nHousePointCount, m_DolMuri[c].m_HousePoint);
    return eye.size() >= 5 && AnyOf(Ataris(t), [&](const auto& atari) { return Contains(eye, atari.m_nInputPoint); }) &&
           AnyOf(Ataris(t), [&](const auto& atari) { return Contains(eye, atari.m_nDansuPoint); });
}
