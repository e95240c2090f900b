#include "Spare/Counting/ClusterStudy.h"

// Whether the diagonals would make an eye at p false.
int CCalcClusterStudy::IsPreOkZipCheck(int c, int p, int colour) {
    const int other = GetAntiColor(colour);
    if (AnyOf(Beside(p), [&](int q) { return StoneAt(q) == GetAntiColor(ColorOf(c)) && !m_DeadStoneFlag[q]; }))
        return 0;
    const int held =
        CountIf(Across(p), [&](int q) { return StoneAt(q) == other && !m_DolMuri[c].m_InsideStoneMap[q]; });
    return IsOnEdge(p) ? held == 1 : held > 1;
}

int CCalcClusterStudy::GetAnotherEmpty(int c) {
    return AnyOf(Marked(m_DolMuri[c].m_AreaMap), [&](int p) { return StoneAt(p) == NO_STONE && IsOkZipPoint(c, p); });
}

int CCalcClusterStudy::IsPreAddDansuSinglePointIsOkZip(int c) {
    return AnyOf(Entries(m_DolMuri[c].m_nDeleteFromCount, m_DolMuri[c].m_DeleteFrom),
                 [&](int p) { return IsEnablePoint(p) && IsOkZipPoint(c, p, true, true); });
}

int CCalcClusterStudy::IsReadyOkzipByThisGroup(int c, int p) { return HasPoint(ReadyFalseEyes(c), p); }

int CCalcClusterStudy::IsReadyOkzipByThisGroupNoOverOtherGroup(int c, int p) {
    return SumOf(ReadyFalseEyes(c), [&](const auto& eye) {
               return eye.m_nPoint == p ? CountIf(eye.m_Target, [c](int t) { return t != c; }) : 0;
           }) < 2;
}

// Whether t makes an eye at p false, and not merely by an atari on one or two stones.
int CCalcClusterStudy::IsOkZipPointByTargetGroup(int c, int t, int p) {
    return AnyOf(FalseEyes(c), [&](const auto& eye) { return eye.m_nPoint == p && eye.m_Target[0] == t; }) &&
           !IsOkZipPointIsTargetGroupsMatching(c, t, p);
}

int CCalcClusterStudy::IsOkZipPointByOtherGroup(int c, int p) {
    return AnyOf(FalseEyes(c), [&](const auto& eye) { return eye.m_nPoint == p && eye.m_Target[0] != c; });
}

int CCalcClusterStudy::IsOkZipPointByOtherLiveGroup(int c, int p) {
    return LivesByEyes(c) && AnyOf(FalseEyes(c), [&](const auto& eye) {
               return eye.m_nPoint == p && eye.m_Target[0] != c && IsEnableGroup(eye.m_Target[0]);
           });
}

int CCalcClusterStudy::IsInsideOkZipByThisGroupByGroupCheck(int c, int p) {
    const List inside = Insiders(c);
    return inside.size() == 1 &&
           AnyOf(FalseEyes(c), [&](const auto& eye) { return eye.m_nPoint == p && Contains(eye.m_Target, inside[0]); });
}

// Whether a stone of the other colour stands on a false eye or a connection point.
int CCalcClusterStudy::IsInsideDeadStoneIsOkZipMakePoint(int c) {
    return AnyOf(Entries(m_DolMuri[c].m_nInsideOtherStoneCount, m_DolMuri[c].m_InsideOtherStone),
                 [&](int p) { return IsRegistOkZipPoint(c, p) || HasPoint(MirroredJoints(c), p); });
}

int CCalcClusterStudy::GetInsideOkZipCount(int c) {
    return CountIf(FalseEyes(c), [](const auto& eye) { return eye.m_nKind == OKZIP_INSIDE; });
}

int CCalcClusterStudy::GetOutsideOkZipCount(int c) {
    return CountIf(FalseEyes(c), [](const auto& eye) { return eye.m_nKind == OKZIP_OUTSIDE; });
}

// How many weak targets the false eyes have in all
int CCalcClusterStudy::GetOnlyOutsideOkZipCount(int c) {
    return SumOf(FalseEyes(c), [this](const auto& eye) {
        return CountIf(std::array{0, 1, 2, 3},
                       [&](int i) { return IsEnableGroup(eye.m_Target[i]) && eye.m_TargetWeak[i] == 1; });
    });
}

// The number of false eyes if each is held on its four diagonals by a single cluster, otherwise 0
int CCalcClusterStudy::GetOkZipCountByFourSide(int c) {
    const bool all = AllOf(FalseEyes(c), [](const auto& eye) {
        return AllOf(std::array{1, 2, 3}, [&](int i) {
            return eye.m_Target[i] == eye.m_Target[0] && eye.m_TargetPoint[i] != eye.m_TargetPoint[0];
        });
    });
    return all ? m_DolMuri[c].m_nOkZipCount : 0;
}

// How many false eyes t has a part in
int CCalcClusterStudy::GetOkZipPointByTwoGroup(int c, int t) {
    return CountIf(FalseEyes(c), [t](const auto& eye) { return Contains(eye.m_Target, t); });
}

// How many false eyes t has a part in, without those that are held only from outside
int CCalcClusterStudy::GetInSideOkZipByTwoGroup(int c, int t) {
    return CountIf(FalseEyes(c), [t](const auto& eye) {
        return (eye.m_nKind == OKZIP_INSIDE || eye.m_nKind == OKZIP_MIXED) && Contains(eye.m_Target, t);
    });
}

// How many false eyes on the first line have t as their first target
int CCalcClusterStudy::GetOkZipCountByTwoGroup(int c, int t) {
    return CountIf(FalseEyes(c), [&](const auto& eye) { return IsSidePoint(eye.m_nPoint) && eye.m_Target[0] == t; });
}

// How often t is a target in the false eyes that follow the last one with another cluster among its targets
int CCalcClusterStudy::GetOkZipCountByJustTargetGroup(int c, int t) {
    int count = 0;
    for (const OKZIP_INFO& eye : FalseEyes(c)) {
        const bool other = AnyOf(eye.m_Target, [t](int k) { return k != t && k != CALC_NONE; });
        count = other ? 0 : count + CountIf(eye.m_Target, [t](int k) { return k == t; });
    }
    return count;
}

int CCalcClusterStudy::GetOkZipCountByTwoGroupByDouble(int c, int t, bool withPairs) {
    if (withPairs && IsEnableGroup(t) && m_DolMuri[t].m_nCrossLinkCount > 0) return 0;
    return SumOf(FalseEyes(c), [&](const auto& eye) {
        return (eye.m_Target[0] == t || eye.m_Target[1] == t) + (withPairs && Contains(eye.m_TargetPair, t));
    });
}

// Whether each has one false eye against the other, and one of the two is held from outside.
int CCalcClusterStudy::IsTwoGroupOkZipKindMatch(int c, int t) {
    const auto one = FalseEyes(c), two = FalseEyes(t);
    if (one.size() != 1 || two.size() != 1 || one[0].m_Target[0] != t || two[0].m_Target[0] != c) return 0;
    return std::min(one[0].m_nKind, two[0].m_nKind) == OKZIP_OUTSIDE &&
           std::max(one[0].m_nKind, two[0].m_nKind) <= OKZIP_INSIDE;
}

// How many false eyes lie at p, unless t can hope for a ko there (IsExpectablePaeOkzipPoint)
int CCalcClusterStudy::GetSelfDeadLastPointMatchOkzip(int c, int t, int p) {
    return CountIf(FalseEyes(c),
                   [&](const auto& eye) { return eye.m_nPoint == p && !IsExpectablePaeOkzipPoint(c, t, p); });
}

// How many self points have a false eye as their last liberty. With `large`, only those that leave at least three
// stones in atari.
int CCalcClusterStudy::GetSelfDeadAndOkzipPointMatch(int c, bool large) {
    return SumOf(SelfPoints(c), [&](const auto& self) {
        return CountIf(FalseEyes(c), [&](const auto& eye) {
            return eye.m_nPoint == self.m_CapturePoint[0] && (!large || self.m_nAtariSize > 2);
        });
    });
}

// How many self points have a false eye as their last liberty that t has no part in
int CCalcClusterStudy::GetSelfDeadAndOkzipPointMatchByTargetGroup(int c, int t) {
    return SumOf(SelfPoints(c), [&](const auto& self) {
        return CountIf(FalseEyes(c), [&](const auto& eye) {
            return eye.m_nPoint == self.m_CapturePoint[0] && !Contains(eye.m_Target, t);
        });
    });
}

// How many self points would cost c three stones, captured by t at a false eye on the first line
int CCalcClusterStudy::GetReattackablePointCount(int c, int t) {
    return CountIf(SelfPoints(c), [&](const auto& self) {
        return self.m_nPartner == t && self.m_nAtariSize == 3 && IsRegistOkZipPoint(c, self.m_CapturePoint[0]) &&
               IsSidePoint(self.m_CapturePoint[0]);
    });
}
