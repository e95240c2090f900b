#include "GameLogic/Counting/eyes/Eyes.h"

// Points that a cluster fills itself: two lost stones on the first line, false eyes, and liberties that it could not
// approach.

// If the other side has two lost stones on the first line, c fills their liberties and then their places.
void CCalcEyes::CheckOneLineTwoStoneSelfFill(int c) {
    DOLMURI_INFO& cluster = m_DolMuri[c];
    for (int i = 0; i < m_nSideCount; ++i) {
        const int p = BADUK_PAN_SIDE_INDEX_ARRAY[i];
        // Living stones are left alone: "Black fills a point on the left edge in the end".
        if (!cluster.m_AreaMap[p] || OrgStoneAt(p) != GetAntiColor(cluster.m_nColor)) continue;
        ClearMask(m_CheckMask[GROWN_STONES]);
        m_CheckMask[GROWN_STONES][p] = 1;
        m_nCheckPoint = p;
        m_nCheckColor = OrgStoneAt(p);
        CheckFourDirFlag1SelfCall(p, 0, 300);
        if (CountMask(m_CheckMask[GROWN_STONES]) != 2) continue;
        int points[4] = {};  // two liberties, then the stones
        std::copy_if(Points().begin(), Points().end(), points + 2,
                     [this](int q) { return m_CheckMask[GROWN_STONES][q] != 0; });
        if (!IsCheckOneLineTwoStonePos(c, points + 2, points)) continue;
        const CCalcLend lend(this);
        for (int q : points) {
            m_pBadukEngine->CalcAddStone(q, cluster.m_nColor, false);
            RemoveAbleEmpty(cluster, q);
        }
    }
}

// Whether both liberties of the two stones are closed, and a living cluster stands diagonal to them
int CCalcEyes::IsCheckOneLineTwoStonePos(int c, const int* stones, int* liberties) {
    int count = 0;
    bool live = false;
    for (int s : std::span(stones, 2)) {
        for (int q : Around(s)) {
            if (OrgStoneAt(q) != NO_STONE) continue;
            if (count == 2 || AnyOf(Around(q), [this](int n) { return StoneAt(n) == NO_STONE; })) return 0;
            liberties[count++] = q;
        }
        live |= AnyOf(Diagonals(s), [&](int q) {
            const int k = IsEnablePoint(q) && OrgStoneAt(q) != NO_STONE ? GetLinkGroupByStone(c, q) : int{CALC_NONE};
            return IsEnableGroup(k) && m_DolMuri[k].m_nHouseNum > 1;
        });
    }
    return count == 2 && live;
}

// Fills the false eyes that the cluster cannot keep, because it cannot capture the clusters that make them false.
void CCalcEyes::FillOutSideOkZipIndex(int c) {
    DOLMURI_INFO& cluster = m_DolMuri[c];
    const CCalcLend lend(this);
    for (int p : Marked(cluster.m_AreaMap)) {
        // A trial on a point with a stone would remove it:
        // "stones that gain enough liberties by connecting are still a move behind".
        if (OrgStoneAt(p) != NO_STONE || StoneAt(p) != NO_STONE) continue;
        // The other side cannot play there, so it is an eye, but a false one:
        // "three liberties lose against four with a loose stone", "two false eyes do not make one"
        if (!m_pBadukEngine->CheckCaptureByOnlyInput(p, GetAntiColor(cluster.m_nColor)) || !IsOkZipPoint(c, p, true))
            continue;
        int targets[4] = {CALC_NONE, CALC_NONE, CALC_NONE, CALC_NONE}, points[8] = {};
        GetOkZipTargetGroupAndArray(c, p, targets, points);
        const auto free = [&](int t) { return IsEnableGroup(t) && IsFreeTarget(c, t); };
        const auto held = [&](int t) { return IsEnableGroup(t) && !IsFreeTarget(c, t); };
        const bool lost =
            IsSidePoint(p) ? free(targets[0]) || free(targets[1]) : !held(targets[0]) && !held(targets[1]);
        if (!lost) continue;
        m_pBadukEngine->CalcAddStone(p, cluster.m_nColor, false);
        ++cluster.m_nOkZipFillCount;
        cluster.m_StoneMap[p] = m_Stage6FillMap[p] = 1;

        const int joints = cluster.m_nChocChocCount;
        if (cluster.m_nLibertyCount < 3 || joints < 1 || joints > 6 || cluster.m_nLibertyCount <= joints + 1 ||
            cluster.m_nHouseNum != 0)
            continue;
        POINT_GROUP_INFO* end = std::remove_if(cluster.m_ChocChoc, cluster.m_ChocChoc + joints,
                                               [p](const POINT_GROUP_INFO& joint) { return joint.m_nPoint == p; });
        cluster.m_nChocChocCount = static_cast<int>(end - cluster.m_ChocChoc);
    }
}

int CCalcEyes::GetOkZipCountByTargetGroup(int c, int t) {
    return CountIf(Entries(m_DolMuri[c].m_nOkZipCount, m_DolMuri[c].m_OkZip),
                   [&](const OKZIP_INFO& eye) { return IsOkZipAgainst(eye, c, t); });
}

int CCalcEyes::IsOkZipAgainst(const OKZIP_INFO& eye, int c, int t) {
    if (CountIf(eye.m_Target, [&](int k) { return IsEnableGroup(k) && k != c && k != t; }) > 1) return 0;
    return IsSidePoint(eye.m_nPoint) ? eye.m_Target[0] == t && eye.m_Target[1] == CALC_NONE
                                     : eye.m_Target[0] == t || eye.m_Target[1] == t;
}

// The last liberty behind a self point is filled where that is safe.
void CCalcEyes::CheckFillSelfDeadLastPoint(int c) {
    DOLMURI_INFO& cluster = m_DolMuri[c];
    if (cluster.m_nDansuPointCount > 0) return;
    const CCalcLend lend(this);
    for (const SELF_POINT_INFO& self : Entries(cluster.m_nSelfPointInfoCount, cluster.m_SelfPointInfo)) {
        const int p = self.m_nCapturePointCount > 0 ? self.m_CapturePoint[0] : int{CALC_NONE};
        const bool beside_joint = AnyOf(
            Entries(cluster.m_nChocChocCount, cluster.m_ChocChoc),
            [&](const POINT_GROUP_INFO& joint) { return joint.m_nPoint == p || IsAttachPoint(p, joint.m_nPoint); });
        if (beside_joint || !IsEnablePoint(p) || StoneAt(p) != NO_STONE ||
            m_pBadukEngine->CheckSelfCaptureOrDansu(p, cluster.m_nColor))
            continue;
        m_pBadukEngine->CalcAddStone(p, cluster.m_nColor, false);
        cluster.m_RaceLibertyMap[p] = 0;
        --cluster.m_nBothLibertyCount;
        --cluster.m_nLibertyCount;
        RemoveAbleEmpty(cluster, p);
    }
}
