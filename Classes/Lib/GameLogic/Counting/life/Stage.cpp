/*
 * Decides for each cluster whether it is dead, in a long series of passes over m_DolMuri. The
 * early passes count eyes, fill false ones and count liberties, the middle ones set verdicts from
 * these numbers and settle races and clusters inside others, and the last ones correct verdicts.
 * Everything passes through the shared cluster records, m_bDead above all, so a later step
 * overrides an earlier one and the order of the passes matters. The functions after CalcProcess6
 * are its corrections and the tests that these rely on.
 */
#include "GameLogic/Counting/BadukCalcEngine.h"

void CBadukCalcEngine::CalcProcess6() {
    // A pass ends for all clusters before the next begins, so a step can read what earlier passes
    // have left in other clusters, too.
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
    // FillNonHouseByColor may just have filled eye space, so the eyes are counted afresh here
    // instead of read from m_nHouseNum.
    each([this](int c, DOLMURI_INFO& cluster) {
        if (GetPerfectHouseNum(c, true) < 2 || cluster.m_nAbleEmptyCount2 <= 5) CheckCrossAndEmptyGroup(c);
    });
    // This assigns m_nLibertyCount anew. The false eyes must be filled before, since they enter
    // the sum through m_nNonHouseFillCount and the points marked in m_StoneMap.
    each([this](int c, DOLMURI_INFO&) { CheckGroupSuSangJunCount(c); });
    each([this](int c, DOLMURI_INFO& cluster) {
        if (!cluster.m_bInsideGroup && cluster.m_nHouseNum <= 1) CheckAllInsideGroupByOtherOutSide(c, true);
    });
    ResearchAbleEmptyHouseGroupAll();
    each([this](int c, DOLMURI_INFO& cluster) {
        if (cluster.m_nEmptyCount == 0) ReviveAbleEmptyGroup(c);
    });
    each([this](int c, DOLMURI_INFO& cluster) {
        // The first entry means something only if the count is 1. The condition tests that before
        // it uses the index.
        const int inside = cluster.m_InsideGroup[0].m_nGroup;
        if (cluster.m_nHouseNum == 1 && cluster.m_nEmptyAreaCount == 1 && cluster.m_nInsideGroupCount == 1 &&
            m_DolMuri[inside].m_nStoneCount <= 3) {
            CheckTwoPointHouseDisable(c);
        }
    });
    // GetMakeHousePoint also appends to the lists of neighbours, so a cluster's list is complete
    // only after the whole pass. Inactive clusters keep their earlier eye count.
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
    // m_nHouseCount grows by points of eye space, not by eyes, and a second run would add them
    // again. When c gets its verdict, clusters with a higher index do not have their points yet.
    each([this](int c, DOLMURI_INFO& cluster) {
        for (int i = 0; i < cluster.m_nStoneGroupCount; ++i) {
            STONE_GROUP_INFO& group = cluster.m_StoneGroup[i];
            group.m_nHouseCount += static_cast<uint16_t>(CountIf(Points(), [&](int p) {
                return group.m_PointMap[p] && (cluster.m_AbleEmptyMap[p] || cluster.m_AbleEmptyMap2[p]);
            }));
        }
        ConfirmDeathDolMuriFlag(c);
    });
    // A dead cluster qualifies at any size, one not dead only in a shape battle and with two
    // stones or more. Both passes ask again, so the first can change who takes part in the second.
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

    // What was taken for alive too easily
    each([this](int c, DOLMURI_INFO& cluster) {
        if (!cluster.m_bDead) CheckFalseLife(c);
    });
    // Both partners are marked at once, so a partner with a higher index is skipped when its turn
    // comes.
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

// c has false eyes, no race, and a small weak cluster inside, but not two eyeless ones.
int CBadukCalcEngine::HasWeakInsideGroup(int c) {
    const DOLMURI_INFO& cluster = m_DolMuri[c];
    const auto inside = Entries(cluster.m_nInsideGroupCount, cluster.m_InsideGroup);
    const auto weak = [&](const INSIDE_GROUP_INFO& entry) {
        const DOLMURI_INFO& group = m_DolMuri[entry.m_nGroup];
        return group.m_nHouseNum <= 1 && !group.m_bLiveByHouse &&
               (group.m_nStoneCount < 3 || (group.m_nStoneCount == 3 && cluster.m_nOutSideFillCount == 0));
    };
    // The eyeless ones are counted among all clusters inside, large ones too. A weak pair of
    // stones without an eye beside a large eyeless cluster gives 2, and the answer is no.
    return cluster.m_nOkZipCount >= 1 && cluster.m_nRaceResult == 0 && AnyOf(inside, weak) &&
           CountIf(inside,
                   [this](const INSIDE_GROUP_INFO& entry) { return m_DolMuri[entry.m_nGroup].m_nHouseNum == 0; }) <= 1;
}

void CBadukCalcEngine::CheckFalseLife(int c) {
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
        // m_nHouseNum is 2 here, so exactly two such groups are needed; one or three change
        // nothing. With a single group the loop does not run and lonely stays 0.
        if (lonely == cluster.m_nHouseNum) cluster.m_bDead = 1;
    }

    // Many stones that hardly hang together
    if (cluster.m_nStoneCount > 6 && cluster.m_nRoundEmptyCount > cluster.m_nStoneCount) {
        if (cluster.m_nOrgLibertyCount > 2 * cluster.m_nStoneCount && cluster.m_nAbleEmptyCount2 <= 7) {
            cluster.m_bDead = 1;
            for (const auto& inside : Entries(cluster.m_nInsideGroupCount, cluster.m_InsideGroup)) {
                // Skipping c keeps the verdict just set. A revived cluster with a higher index
                // still goes through CheckFalseLife in this pass, one with a lower index does not.
                if (inside.m_nGroup != c) m_DolMuri[inside.m_nGroup].m_bDead = 0;
            }
        }
        // Fewer than two stones to a group on average: seven stones in four groups pass (7 < 8),
        // eight do not.
        if (cluster.m_nAbleEmptyCount2 >= 5 && cluster.m_nStoneCount < 2 * count &&
            count - IsNonLinkableStoneGroupCount(c) <= 5) {
            cluster.m_bDead = 1;
        }
    }

    // Eyes that are there only until a recapture
    if (cluster.m_nInputStoneCount >= 2 && cluster.m_nInputEmptyCount >= 5 &&
        cluster.m_nHouseNum - cluster.m_nInputStoneCount <= 1 &&
        cluster.m_nAbleEmptyCount2 - cluster.m_nInputEmptyCount <= 3) {
        // For example, three eyes less two input stones leave 1, and eight points less five leave
        // 3: dead.
        cluster.m_bDead = 1;
    }
}

// In a game that has hardly begun, clusters with room live.
void CBadukCalcEngine::ReviveInOpenGame(int c) {
    DOLMURI_INFO& cluster = m_DolMuri[c];
    int around = 0;
    for (const LINK_GROUP_INFO& link : Entries(cluster.m_nLinkCount, cluster.m_LinkGroup)) {
        around += m_DolMuri[link.m_nGroupIndex].m_nStoneCount;
    }
    // Five empty points are enough whatever stands around. With fewer, three liberties, at most
    // five stones in the linked clusters and an area of five points are needed together.
    if (cluster.m_nEmptyCount >= 5 ||
        (cluster.m_nLibertyCount >= 3 && around <= 5 && CountMask(cluster.m_AreaMap) >= 5)) {
        cluster.m_bDead = 0;
    }
}

// Clusters inside others, clusters cut apart

void CBadukCalcEngine::InsideDeathCheck(int c) {
    for (int i = 0; i < m_DolMuri[c].m_nLinkCount; ++i) {
        const int t = m_DolMuri[c].m_LinkGroup[i].m_nGroupIndex;
        // A big pair spares t only if it holds in both directions.
        if (m_DolMuri[t].m_nLinkCount != 1 || IsPerfectSafeHouse(t) ||
            (HasBigPair(m_DolMuri[c], t) && HasBigPair(m_DolMuri[t], c)))
            continue;
        SettleByShape(c, t);
    }
}

int CBadukCalcEngine::IsSeperateGroupByOtherGroupStone(int c) {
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
        // The search starts over for each link that qualifies, so the last one decides. If no
        // group holds its starting point, cut ends at groups.
        cut = 0;
        while (cut < groups && !cluster.m_StoneGroup[cut].m_PointMap[link.m_nFrom]) ++cut;
    }
    // This also turns away -1, where no link qualified, and groups, where none was found. What
    // remains has a group on either side.
    if (cut <= 0 || cut >= groups - 1) return 0;
    const auto has_eyes = [](const STONE_GROUP_INFO& group) { return group.m_nHouseCount > 0; };
    const auto all = Entries(groups, cluster.m_StoneGroup);
    // The group at cut is left out. With four groups and cut 1, group 0 is compared with groups 2
    // and 3.
    const int before = CountIf(all.first(cut), has_eyes), after = CountIf(all.subspan(cut + 1), has_eyes);
    return before <= 1 && after <= 1 && before + after > 0;
}
