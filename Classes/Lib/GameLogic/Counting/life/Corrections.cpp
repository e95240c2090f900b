#include "GameLogic/Counting/life/Life.h"

// Verdicts that are looked at again once races and sekis are settled: clusters inside others, eyes that do not hold
// together, and groups that still have room while the game has hardly begun.

// Whether c has false eyes, has raced nobody, and holds a small weak cluster inside, but at most one without an eye
int CCalcLife::HasWeakInsideGroup(int c) {
    const DOLMURI_INFO& cluster = m_DolMuri[c];
    const auto inside = Entries(cluster.m_nInsideGroupCount, cluster.m_InsideGroup);
    const auto weak = [&](const INSIDE_GROUP_INFO& entry) {
        const DOLMURI_INFO& group = m_DolMuri[entry.m_nGroup];
        return group.m_nHouseNum <= 1 && !group.m_bLiveByHouse &&
               (group.m_nStoneCount < 3 || (group.m_nStoneCount == 3 && cluster.m_nOutSideFillCount == 0));
    };
    return cluster.m_nOkZipCount >= 1 && cluster.m_nRaceResult == 0 && AnyOf(inside, weak) &&
           CountIf(inside,
                   [this](const INSIDE_GROUP_INFO& entry) { return m_DolMuri[entry.m_nGroup].m_nHouseNum == 0; }) <= 1;
}

// Marks c dead if it only seemed to live.
void CCalcLife::CheckFalseLife(int c) {
    DOLMURI_INFO& cluster = m_DolMuri[c];
    const auto groups = Entries(cluster.m_nStoneGroupCount, cluster.m_StoneGroup);
    const int count = cluster.m_nStoneGroupCount;

    // Two eyes in parts of the cluster that the other side has cut apart
    if (cluster.m_nHouseNum == 2 && cluster.m_nAbleEmptyCount2 < 6 && IsSeperateGroupByOtherGroupStone(c) &&
        !AnyOf(Entries(cluster.m_nLinkCount, cluster.m_LinkGroup),
               [this](const LINK_GROUP_INFO& link) { return m_DolMuri[link.m_nGroupIndex].m_bDead != 0; })) {
        int lonely = 0;
        for (int i = 0; i < count && count > 1; ++i) {
            lonely += groups[i].m_nHouseCount != 0 && (i == 0 || !groups[i - 1].m_bLinkPrev) &&
                      (i == count - 1 || !groups[i + 1].m_bLinkPrev);
        }
        if (lonely == cluster.m_nHouseNum) cluster.m_bDead = 1;
    }

    // Many stones that hardly hang together
    if (cluster.m_nStoneCount > 6 && cluster.m_nRoundEmptyCount > cluster.m_nStoneCount) {
        if (cluster.m_nOrgLibertyCount > 2 * cluster.m_nStoneCount && cluster.m_nAbleEmptyCount2 <= 7) {
            cluster.m_bDead = 1;
            for (const auto& inside : Entries(cluster.m_nInsideGroupCount, cluster.m_InsideGroup)) {
                if (inside.m_nGroup != c) m_DolMuri[inside.m_nGroup].m_bDead = 0;
            }
        }
        if (cluster.m_nAbleEmptyCount2 >= 5 && cluster.m_nStoneCount < 2 * count &&
            count - IsNonLinkableStoneGroupCount(c) <= 5) {
            cluster.m_bDead = 1;
        }
    }

    // Eyes that are there only until a recapture
    if (cluster.m_nInputStoneCount >= 2 && cluster.m_nInputEmptyCount >= 5 &&
        cluster.m_nHouseNum - cluster.m_nInputStoneCount <= 1 &&
        cluster.m_nAbleEmptyCount2 - cluster.m_nInputEmptyCount <= 3) {
        cluster.m_bDead = 1;
    }
}

// In a game that has hardly begun, clusters with room live.
void CCalcLife::ReviveInOpenGame(int c) {
    DOLMURI_INFO& cluster = m_DolMuri[c];
    int around = 0;
    for (const LINK_GROUP_INFO& link : Entries(cluster.m_nLinkCount, cluster.m_LinkGroup)) {
        around += m_DolMuri[link.m_nGroupIndex].m_nStoneCount;
    }
    if (cluster.m_nEmptyCount >= 5 ||
        (cluster.m_nLibertyCount >= 3 && around <= 5 && CountMask(cluster.m_AreaMap) >= 5)) {
        cluster.m_bDead = 0;
    }
}

// Decides again which of them lives, c or the clusters inside it.
void CCalcLife::InsideDeathCheck(int c) {
    for (int i = 0; i < m_DolMuri[c].m_nLinkCount; ++i) {
        const int t = m_DolMuri[c].m_LinkGroup[i].m_nGroupIndex;
        if (m_DolMuri[t].m_nLinkCount != 1 || IsPerfectSafeHouse(t) ||
            (HasBigPair(m_DolMuri[c], t) && HasBigPair(m_DolMuri[t], c)))
            continue;
        SettleByShape(c, t);
    }
}

// Whether the other side cuts c at a diagonal step, and neither part has eye space in more than one place
int CCalcLife::IsSeperateGroupByOtherGroupStone(int c) {
    const DOLMURI_INFO& cluster = m_DolMuri[c];
    const int groups = cluster.m_nStoneGroupCount;
    if (cluster.m_nCrossEmptyCount < 2 || groups < 3 || IsNonLinkableStoneGroupCount(c) == 0) return 0;
    int cut = -1;
    for (const CROSS_EMPTY_INFO& link : Entries(cluster.m_nCrossEmptyCount, cluster.m_CrossEmpty)) {
        const int between = GetPointByTwoPointCross(link.m_nFrom, link.m_nStone);
        if (between == CALC_NONE || IsCheckHoGuPointOnly(between, cluster.m_nColor) ||
            !IsThisEmptyTouchOtherGroup(c, between)) {
            continue;
        }
        cut = 0;
        while (cut < groups && !cluster.m_StoneGroup[cut].m_PointMap[link.m_nFrom]) ++cut;
    }
    if (cut <= 0 || cut >= groups - 1) return 0;
    const auto has_eyes = [](const STONE_GROUP_INFO& group) { return group.m_nHouseCount > 0; };
    const auto all = Entries(groups, cluster.m_StoneGroup);
    const int before = CountIf(all.first(cut), has_eyes), after = CountIf(all.subspan(cut + 1), has_eyes);
    return before <= 1 && after <= 1 && before + after > 0;
}
