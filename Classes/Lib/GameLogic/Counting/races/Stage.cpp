#include "GameLogic/Counting/races/Races.h"

// Stage 6 step by step: what each cluster has, which clusters look dead, which of them a race or a seki saves, and
// which were judged alive too easily.

void CCalcRaces::CalcProcess6() {
    const auto each = [this](auto step) {
        for (int c = 0; c < m_nDolMuriCount; ++c) step(c, m_DolMuri[c]);
    };
    const auto count_eyes = [this](int c, DOLMURI_INFO& cluster) { cluster.m_nHouseNum = GetPerfectHouseNum(c, true); };

    // Eye spaces, stone groups, liberties in a race
    each(count_eyes);
    each([this](int c, DOLMURI_INFO&) { FillOutSideOkZipIndex(c); });
    each([this](int c, DOLMURI_INFO& cluster) {
        if (cluster.m_nHouseNum <= 1) FillNonHouseByColor(c);
    });
    each([this](int c, DOLMURI_INFO& cluster) {
        if (GetPerfectHouseNum(c, true) < 2 || cluster.m_nAbleEmptyCount2 <= 5) CheckCrossAndEmptyGroup(c);
    });
    each([this](int c, DOLMURI_INFO&) { CheckGroupSuSangJunCount(c); });
    each([this](int c, DOLMURI_INFO& cluster) {
        if (!cluster.m_bInsideGroup && cluster.m_nHouseNum <= 1) CheckAllInsideGroupByOtherOutSide(c, true);
    });
    ResearchAbleEmptyHouseGroupAll();
    each([this](int c, DOLMURI_INFO& cluster) {
        if (cluster.m_nEmptyCount == 0) ReviveAbleEmptyGroup(c);
    });
    each([this](int c, DOLMURI_INFO& cluster) {
        const int inside = cluster.m_InsideGroup[0].m_nGroup;
        if (cluster.m_nHouseNum == 1 && cluster.m_nEmptyAreaCount == 1 && cluster.m_nInsideGroupCount == 1 &&
            m_DolMuri[inside].m_nStoneCount <= 3) {
            CheckTwoPointHouseDisable(c);
        }
    });
    each([&](int c, DOLMURI_INFO& cluster) {
        if (!cluster.m_bActive) return;
        cluster.m_bLiveByHouse = static_cast<uint8_t>(IsPerfectSafeHouse(c));
        GetMakeHousePoint(c);
        count_eyes(c, cluster);
    });
    each([this](int c, DOLMURI_INFO&) {
        CheckMaskGroupRoundPoint(c);
        CheckAllSelfPointType(c);
    });

    // Each cluster for itself, then those in a race, in seki, and inside others
    m_nInsideDeathCount = 0;
    each([this](int c, DOLMURI_INFO& cluster) {
        for (int i = 0; i < cluster.m_nStoneGroupCount; ++i) {
            STONE_GROUP_INFO& group = cluster.m_StoneGroup[i];
            group.m_nHouseCount += static_cast<uint16_t>(CountIf(Marked(group.m_PointMap), [&](int p) {
                return cluster.m_AbleEmptyMap[p] || cluster.m_AbleEmptyMap2[p];
            }));
        }
        ConfirmDeathDolMuriFlag(c);
    });
    // Without an eye both sides look dead; the race saves the winner: "no eyes, two liberties against three".
    const auto races = [](const DOLMURI_INFO& cluster) {
        return cluster.m_bActive && (cluster.m_bDead || (cluster.m_bShapeBattle && cluster.m_nStoneCount >= 2));
    };
    each([&](int c, DOLMURI_INFO& cluster) {
        if (races(cluster)) PreCheckAllHouseNumBattler(c);
    });
    each([&](int c, DOLMURI_INFO& cluster) {
        if (races(cluster)) CheckAllHouseNumBattler(c);
    });
    SearchAllProcessBig();
    for (int i = 0; i < m_nInsideDeathCount; ++i) {
        if (HasWeakInsideGroup(m_InsideDeathList[i])) InsideDeathCheck(m_InsideDeathList[i]);
    }
    each([this](int c, DOLMURI_INFO& cluster) {
        if (cluster.m_nInsideGroupCount >= 2) SearchDoubleInsideGroupProcess(c);
    });
    each([this](int c, DOLMURI_INFO& cluster) {
        if (cluster.m_nBattleStatus == IN_SEKI) CheckAllInsideBigGroup(c);
    });

    // Clusters that were judged alive too easily
    each([this](int c, DOLMURI_INFO& cluster) {
        if (!cluster.m_bDead) CheckFalseLife(c);
    });
    each([this](int c, DOLMURI_INFO& cluster) {
        const int match = cluster.m_bDead ? int{CALC_NONE} : GetMatchLinkGroup(c);
        if (match != CALC_NONE) cluster.m_bDead = m_DolMuri[match].m_bDead = 1;
    });
    if (m_bCalcMode) {
        each([this](int c, DOLMURI_INFO&) { ReviveInOpenGame(c); });
    } else {
        FinalProcessByOpenHouseAll();
        FinalBigGroupDeathProcessAll();
    }
}
