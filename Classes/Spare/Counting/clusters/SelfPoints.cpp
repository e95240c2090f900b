#include "Spare/Counting/ClusterStudy.h"

// Whether c has a self point facing t that leaves more than this many stones in atari.
static bool Faces(const CCalcStudyBase& study, int c, int t, int stones = 0) {
    return AnyOf(study.SelfPoints(c),
                 [&](const auto& self) { return self.m_nPartner == t && self.m_nAtariSize > stones; });
}

// The cluster that c faces at p
static int FacedAt(const CCalcStudyBase& study, int c, int p) {
    const SELF_POINT_INFO* self = study.SelfPointAt(c, p);
    return self ? self->m_nPartner : int{CALC_NONE};
}

int CCalcClusterStudy::IsSelfDeathPointByThisGroup(int c, int p) { return SelfPointAt(c, p) != nullptr; }

int CCalcClusterStudy::IsPrevInsertSideSelfDeadPoint(int c, int p) {
    return HasPoint(Entries(m_DolMuri[c].m_nSideSelfPointCount, m_DolMuri[c].m_SideSelfPoint), p);
}

int CCalcClusterStudy::IsThisPointSelfDeadPointByThisGroup(int c, int p, int* liberty) {
    if (!m_DolMuri[c].m_SelfPointMap[p]) return 0;
    if (const SELF_POINT_INFO* self = SelfPointAt(c, p)) *liberty = self->m_CapturePoint[0];
    return 1;
}

int CCalcClusterStudy::IsThisPointSelfDeadPointByThisLinkGroup(int c, int p) {
    return AnyOf(Links(c), [&](int k) { return m_DolMuri[k].m_SelfPointMap[p]; });
}

// Whether all liberties of c are self points.
int CCalcClusterStudy::IsAllSelfDeadHouse(int c) {
    return !SelfPoints(c).empty() && std::ssize(SelfPoints(c)) == m_DolMuri[c].m_nBothLibertyCount;
}

// Whether p is the last liberty that a stone on a self point leaves, with more than two stones in atari.
int CCalcClusterStudy::IsThisPointSelfDeadLastPointByThisGroup(int c, int p) {
    return AnyOf(SelfPoints(c), [p](const auto& self) { return self.m_CapturePoint[0] == p && self.m_nAtariSize > 2; });
}

int CCalcClusterStudy::IsSelfDeadLastPointIsCornerSide(int c) {
    return AnyOf(SelfPoints(c), [](const auto& self) { return IsCornerSidePoint(self.m_CapturePoint[0]); });
}

int CCalcClusterStudy::IsSelfDeadLastPointIsAbleEmpty(int c) {
    return AnyOf(SelfPoints(c), [&](const auto& self) {
        return AnyOf(Entries(self.m_nCapturePointCount, self.m_CapturePoint),
                     [&](int p) { return IsEnablePoint(p) && m_DolMuri[c].m_AbleEmptyMap[p]; });
    });
}

int CCalcClusterStudy::IsMakeHouseNotSelfDeadTargetPoint(int c) {
    if (SelfPoints(c).size() != 1) return 1;
    const int liberty = SelfPoints(c)[0].m_CapturePoint[0];
    return IsEnablePoint(liberty) && m_DolMuri[c].m_HousePointMap[liberty];
}

// The last liberty that t keeps if it plays the first self point that it shares with c
int CCalcClusterStudy::GetSelfDeadMatchLastPointByTwoGroup(int c, int t) {
    for (const SELF_POINT_INFO& self : SelfPoints(c)) {
        if (self.m_nPartner == t && FacedAt(*this, t, self.m_nPoint) == c)
            return SelfPointAt(t, self.m_nPoint)->m_CapturePoint[0];
    }
    return CALC_NONE;
}

// How many self points facing t would cost c all its stones, or at least four
int CCalcClusterStudy::GetSelfAllDeadPointByTwoGroup(int c, int t) {
    return CountIf(SelfPoints(c), [&](const auto& self) {
        return self.m_nPartner == t && self.m_nAtariSize > std::min(m_DolMuri[c].m_nStoneCount, 3);
    });
}

int CCalcClusterStudy::GetSelfDeadPointByTwoGroupExceptInsideDansu(int c, int t) {
    return CountIf(SelfPoints(c), [&](const auto& self) {
        return self.m_nPartner == t && (self.m_nCapturePointCount >= 2 ||
                                        (self.m_nAtariSize > 2 && !HasPoint(AreaAtaris(c), self.m_CapturePoint[0])));
    });
}

// Whether three stones or more are at stake for c, but not for t.
int CCalcClusterStudy::IsOneSideMatchSelfPoint(int c, int t) { return Faces(*this, c, t, 2) && !Faces(*this, t, c, 2); }

// Whether three stones or more are at stake for both.
int CCalcClusterStudy::GetTwoGroupMatchSelfPointStoneOver(int c, int t) {
    return Faces(*this, c, t, 2) && Faces(*this, t, c, 2);
}

// Whether t and k both face c.
int CCalcClusterStudy::IsMatchGroupSelfDeadPointByTwoGroup(int c, int t, int k) {
    return Faces(*this, t, c) && Faces(*this, k, c);
}

// Whether c faces both t and k.
int CCalcClusterStudy::IsDoubleMatchGroupSelfDeadPointByTwoGroup(int c, int t, int k) {
    return Faces(*this, c, t) && Faces(*this, c, k);
}

// How many clusters no stronger than c have a self point facing it
int CCalcClusterStudy::GetGroupCountWithSelfDeadPointByThisGroup(int c, int except) {
    return CountIf(Clusters(), [&](int k) {
        const bool roomy = m_DolMuri[k].m_bLiveByHouse && m_DolMuri[k].m_nHouseSpaceCount > 6;
        return k != c && k != except && EyesOf(k) <= EyesOf(c) && !roomy && Faces(*this, k, c);
    });
}

// How many self points are recorded for both
int CCalcClusterStudy::GetTwoGroupMatchSelfPoint(int c, int t) {
    return CountIn(Marked(m_DolMuri[c].m_SelfPointMap), m_DolMuri[t].m_SelfPointMap);
}

// How many self points are recorded for only one of the two
int CCalcClusterStudy::GetTwoGroupNonMatchSelfPoint(int c, int t) {
    return CountIf(Points(), [&](int p) { return !m_DolMuri[c].m_SelfPointMap[p] != !m_DolMuri[t].m_SelfPointMap[p]; });
}

// The first self point that only c has
int CCalcClusterStudy::GetTwoGroupNonMatchSelfPosition(int c, int t) {
    return FirstOf(Marked(m_DolMuri[c].m_SelfPointMap), [&](int p) { return !m_DolMuri[t].m_SelfPointMap[p]; });
}

// Whether c faces a cluster without two eyes at the first self point that t does not share.
int CCalcClusterStudy::IsSelfPointCheckByAnotherTargetGroup(int c, int t) {
    if (!IsEnableGroup(c) || !IsEnableGroup(t) || !LinkTo(t, c)) return 0;
    const int faced = FacedAt(*this, c, GetTwoGroupNonMatchSelfPosition(c, t));
    return IsEnableGroup(faced) && !HasTwoEyes(faced);
}

// Which of the two is favoured by the first self point that only c has
int CCalcClusterStudy::GetWinGroupByBig(int c, int, int t, int) {
    const int p = GetTwoGroupNonMatchSelfPosition(c, t);
    if (p == CALC_NONE) return CALC_NONE;
    if (HasTwoEyes(FacedAt(*this, c, p))) return c;
    if (HasTwoEyes(FacedAt(*this, t, p))) return t;
    const int inside = FirstOf(std::array{c, t}, [this](int k) { return m_DolMuri[k].m_bInsideGroup; });
    return inside == CALC_NONE ? inside : IsDeadShapeType(m_DolMuri[inside].m_nHouseShape) ? t : c;
}

// Whether a stone of c and a stone of t would both be in atari at p.
int CCalcClusterStudy::IsSelfDeathPointMatchByTwoGroup(int p, int c, int t) {
    return m_DolMuri[c].m_SelfPointTypeMap[p] == SELF_POINT && m_DolMuri[t].m_SelfPointTypeMap[p] == SELF_POINT;
}

int CCalcClusterStudy::GetSelfDeathPointCountByTwoGroup(int c, int t) {
    return CountIf(Points(), [&](int p) { return IsSelfDeathPointMatchByTwoGroup(p, c, t); });
}

// Whether a stone of c would be in atari at the same points as a stone of t. `count` is their number, at least 1.
int CCalcClusterStudy::IsSelfDeathPointMatch(int c, int t, int* count) {
    const List points = SelfAtaris(c);
    if (points.empty() || points != SelfAtaris(t)) return 0;
    *count = static_cast<int>(points.size());
    return 1;
}

int CCalcClusterStudy::CheckPreBigCheck(int c) {
    int count = 0;
    return AnyOf(Links(c), [&](int k) { return IsSelfDeathPointMatch(c, k, &count); });
}

// Whether link i of c and link j of t have equally many self points, and t shares all of c's.
int CCalcClusterStudy::IsMatchSelfDeathStone(int c, int i, int t, int j) {
    const int shared = GetSelfDeathPointCountByTwoGroup(c, t);
    return m_DolMuri[c].m_LinkGroup[i].m_nSelfPointCount == m_DolMuri[t].m_LinkGroup[j].m_nSelfPointCount &&
           shared > 0 && shared == std::ssize(SelfAtaris(c));
}

// Whether c and t have equally many self points against each other, and more than one.
int CCalcClusterStudy::CheckYangBig(int c, int t) {
    const LINK_GROUP_INFO *there = LinkTo(c, t), *back = LinkTo(t, c);
    return there && back && there->m_nSelfPointCount > 1 && there->m_nSelfPointCount == back->m_nSelfPointCount;
}

// Whether each self point of c is mirrored by a weak cluster, and never twice in a row by the same one.
int CCalcClusterStudy::IsMatchSelfDeadPointAllLinkGroup(int c) {
    int before = CALC_NONE;
    for (const SELF_POINT_INFO& self : SelfPoints(c)) {
        const int t = self.m_nPartner;
        if (!IsEnableGroup(t) || t == before || HasTwoEyes(t) || FacedAt(*this, t, self.m_nPoint) != c) return 0;
        before = t;
    }
    return 1;
}

int CCalcClusterStudy::IsAllSelfDeathGroupIsIfDeath(int c) {
    return !AnyOf(SelfPoints(c), [this](const auto& self) { return HasTwoEyes(self.m_nPartner); });
}

// Whether c has a self point facing a strong third cluster.
int CCalcClusterStudy::CheckLiveGroupAndOtherGroupSelfPoint(int c, int t) {
    return Insiders(c).empty() && Insiders(t).empty() && AnyOf(SelfPoints(c), [&](const auto& self) {
               const int k = self.m_nPartner;
               return k != t && LivesByEyes(k) &&
                      (HasTwoEyes(k) || m_DolMuri[k].m_nLibertyCount > 6 || m_DolMuri[k].m_nHouseSpaceCount > 6);
           });
}

// Whether c has a self point facing a living cluster, other than t, with which it is not in seki.
int CCalcClusterStudy::IsLiveLinkGroupBySelfPoint(int c, int t) {
    return AnyOf(Links(c), [&](int k) {
        return k != t && !IsPrevInsertBigInfo(c, k) && !IsDead(k) && !m_DolMuri[k].m_bShapeSelfMatch &&
               Contains(LinkTo(c, k)->m_LinkSelfPointTypeMap, SELF_POINT);
    });
}

// Whether c would lose all its stones to a third cluster with one eye that cannot play there either.
int CCalcClusterStudy::IsGetTotalDeadSelfDeadPointGroup(int c, int t) {
    return AnyOf(SelfPoints(c), [&](const auto& self) {
        const int k = self.m_nPartner;
        return k != t && IsEnableGroup(k) && EyesOf(k) == 1 && self.m_nAtariSize >= m_DolMuri[c].m_nStoneCount &&
               IsSelfDeathPointMatchByTwoGroup(self.m_nPoint, c, k);
    });
}

// Whether no third cluster touches the stones that a self point of c leaves in atari.
int CCalcClusterStudy::IsSelfDeadStoneAllLinkTargetGroup(int c, int t) {
    return AllOf(SelfPoints(c), [&](const auto& self) {
        return AllOf(Entries(self.m_nAtariStoneCount, self.m_AtariStone),
                     [&](int p) { return IsOnlyAttachStoneByTwoGroup(c, t, p); });
    });
}

// Whether every linked cluster has a self point where c gives atari.
int CCalcClusterStudy::CheckMakingDansuPointTargetSelfPoint(int c) {
    return m_DolMuri[c].m_nLinkCount >= 2 && AllOf(Links(c), [&](int k) {
               return AnyOf(Ataris(c),
                            [&](const auto& atari) { return SelfPointAt(k, atari.m_nInputPoint) != nullptr; });
           });
}
