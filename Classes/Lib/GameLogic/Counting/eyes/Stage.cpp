#include "GameLogic/Counting/eyes/Eyes.h"

// Stage 5 links the clusters, counts their eyes and gathers what stage 1 found in their areas. A few stones are played
// on the working board where they settle something. Later steps read what earlier ones changed, so the order matters.

void CCalcEyes::CalcProcess5() {
    const auto each = [this](auto step) {
        for (int c = 0; c < m_nDolMuriCount; ++c) step(c, m_DolMuri[c]);
    };
    MakeAllLinkGroup();
    each([this](int c, DOLMURI_INFO&) { GetAddInputStoneCountProcess(c, false); });
    each([this](int c, DOLMURI_INFO& cluster) {
        if (cluster.m_nEmptyCount > 4) return;
        MakeAllDoublePointHouseSub(c);
        MakeAllThreePointHouseSub(c);
    });
    each([this](int c, DOLMURI_INFO&) { DropEyeSpaceApart(c); });
    CheckAllOpenHouseEdgeProcess();
    each([this](int c, DOLMURI_INFO&) {
        CheckMaskGroupRoundPoint(c);
        CheckAllSelfPointType(c);
    });
    each([this](int c, DOLMURI_INFO& cluster) { cluster.m_nHouseNum = GetPerfectHouseNum(c, false); });
    MakeJointGroupAll();
    each([](int, DOLMURI_INFO& cluster) {
        if (cluster.m_nLinkCount == 2 && cluster.m_nInsideGroupCount == 1) cluster.m_nStage5Type = HOLDS_ONE_OF_TWO;
    });
    CheckFillSelfDeadLastPointAll();
    each([this](int c, DOLMURI_INFO&) {
        CheckAllInsideOkZipIndex(c);
        CheckAllReadyOkzipByOutSideGroup(c);
    });
    each([this](int c, DOLMURI_INFO&) { CheckOneDolMuriByEmptyLast(c); });
    each([this](int c, DOLMURI_INFO& cluster) {
        if (!cluster.m_bInsideGroup && cluster.m_nHouseNum <= 1) CheckAllInsideGroupByOtherOutSide(c, false);
    });
    TakeNotes(CalcMoment::AfterInsideGroups);
    SearchAllEmptyInside();
    each([this](int c, DOLMURI_INFO& cluster) {
        if (GetPerfectHouseNum(c, true) <= 1 && cluster.m_nAbleEmptyCount2 <= 6) CheckAllInsideEmptyByOneHouse(c);
    });
    each([](int, DOLMURI_INFO& cluster) {
        cluster.m_nAddInputCount = cluster.m_nAddStoneCount = cluster.m_nPaeCheckCount = 0;
        cluster.m_nNoDeadDansuCount = cluster.m_nDansuDelete2Count = cluster.m_nCrossPointMapCount = 0;
        cluster.m_nHoguReattackCount = cluster.m_nInputStoneCount = cluster.m_nInputEmptyCount = 0;
        cluster.m_nChaseInputCount = 0;
    });
    each([this](int c, DOLMURI_INFO&) {
        TakeNotes(CalcMoment::BeforeRecount, c);
        GetAddInputStoneCountProcess(c, true);
    });
    MakeDolMuriMapInfo3();
    MakeAllVSGroupToPerfectHouse();
    each([this](int c, DOLMURI_INFO& cluster) {
        if (cluster.m_nHouseNum <= 2) CheckOneLineTwoStoneSelfFill(c);
    });
    CheckAllPreCheckAddValuePoint();
}

// Removes a small eye space that touches none of the cluster's stones. Those in "two false eyes do not make one" and in
// "corner: a zigzag of four: alive" touch some.
void CCalcEyes::DropEyeSpaceApart(int c) {
    DOLMURI_INFO& cluster = m_DolMuri[c];
    if (cluster.m_nEmptyCount < 1 || cluster.m_nEmptyCount > 4) return;
    const auto is_eye_space = [&](int p) { return cluster.m_AbleEmptyMap[p] == 1; };
    if (AnyOf(Points(), [&](int p) { return is_eye_space(p) && CheckAbleEmptyIsSideStone(c, p); })) return;
    for (int p : Points()) {
        if (is_eye_space(p)) cluster.m_AbleEmptyMap[p] = cluster.m_AbleEmptyMap2[p] = 0;
    }
    cluster.m_nEmptyCount = 0;
}

// Plays the stones that close a small open eye space: "the L group is dead".
void CCalcEyes::CheckAllOpenHouseEdgeProcess() {
    for (int c = 0; c < m_nDolMuriCount; ++c) {
        DOLMURI_INFO& cluster = m_DolMuri[c];
        if (cluster.m_nStoneCount <= 4 && cluster.m_nAtariPointCount > 1) continue;
        cluster.m_nHouseNum = GetPerfectHouseNum(c, true);
        int closed = 0;
        const int open = GetOpenHouseNum(c, &closed);
        const auto middling = [](int points) { return points >= 4 && points <= 6; };
        if (cluster.m_nHouseNum <= 1 && open >= 1 && cluster.m_nStoneCount >= 3 &&
            (middling(cluster.m_nEmptyCount) || middling(cluster.m_nAbleEmptyCount2)))
            CheckOpenHouseEdgeProcess(c);
    }
}

// Fills the last liberties of clusters with one eye that touch a single other cluster, unless they are threatened.
void CCalcEyes::CheckFillSelfDeadLastPointAll() {
    for (int c = 0; c < m_nDolMuriCount; ++c) {
        const DOLMURI_INFO& cluster = m_DolMuri[c];
        if (cluster.m_nHouseNum != 1 || cluster.m_nLinkCount != 1) continue;
        const bool threatened =
            AnyOf(Entries(cluster.m_nNoDeadDansuCount, cluster.m_NoDeadDansu),
                  [&](const NO_DEAD_DANSU_INFO& atari) {
                      return IsEnablePoint(atari.m_nDansuPoint) &&
                             (!IsAllSameColorPoint(atari.m_nDansuPoint, cluster.m_nColor) || atari.m_nValue > 1);
                  }) ||
            AnyOf(Entries(cluster.m_nLifeDansuCount, cluster.m_LifeDansu),
                  [](const DANSU_POINT_INFO& atari) { return atari.m_nStones > 1; });
        if (!threatened) CheckFillSelfDeadLastPoint(c);
    }
}

// Adds what an eye space is worth in a race: "a big eye beats as many liberties outside".
void CCalcEyes::SearchAllEmptyInside() {
    for (int c = 0; c < m_nDolMuriCount; ++c) {
        DOLMURI_INFO& cluster = m_DolMuri[c];
        const int points = cluster.m_nAbleEmptyCount2;
        if (points > 7) continue;
        if (cluster.m_nInsideGroupCount >= 1) {
            for (int i = 0; i < cluster.m_nLinkCount; ++i) {
                const LINK_GROUP_INFO& link = cluster.m_LinkGroup[i];
                if (link.m_nLinkType == LINK_ENCLOSED) CheckAllInsideGroup(c, link.m_nGroupIndex);
            }
        } else if (points >= 3 && cluster.m_nHouseNum == 1) {
            cluster.m_nRaceLibertyCount = std::max(cluster.m_nRaceLibertyCount + REST_SU_COUNT[points - 1] - points, 0);
        }
    }
}

// Looks for a second eye of the clusters that have one and cannot be cut.
void CCalcEyes::MakeAllVSGroupToPerfectHouse() {
    for (int c = 0; c < m_nDolMuriCount; ++c) {
        const DOLMURI_INFO& cluster = m_DolMuri[c];
        ConvertAbleEmptyToDisableByDoubleSideOkzip(c);
        if (GetPerfectHouseNum(c, true) != 1 || cluster.m_nEmptyCount > 5 || cluster.m_nAddStoneCount != 0 ||
            cluster.m_nAddInputCount != 0)
            continue;
        const bool can_be_cut =
            AnyOf(Points(), [&](int p) { return cluster.m_EmptyMap[p] && GetThisGroupCuttingPointSub(c, p) > 1; });
        if (!can_be_cut) MakeVSGroupToPerfectHouse(c);
    }
}

// Plays the ataris on two or more stones that settle the first line. The point beside such a stone becomes eye space of
// the cluster there.
void CCalcEyes::CheckAllPreCheckAddValuePoint() {
    const CCalcLend lend(this);
    for (int i = 0; i < m_nSideCount; ++i) {
        const int p = BADUK_PAN_SIDE_INDEX_ARRAY[i], colour = m_MultiDansuColorMap[p];
        if (colour == NO_COLOR || IsCornerPoint(p)) continue;
        const int c = GetGroupIndexByStoneArea(p);
        int open = CALC_NONE;
        if (!IsEnableGroup(c) || m_DolMuri[c].m_nEmptyAreaCount == 0 || !IsEnableGroupLinkedCrossSearchStone(p, &open))
            continue;
        m_pBadukEngine->CalcAddStone(p, colour, false);
        DOLMURI_INFO& cluster = m_DolMuri[c];
        if (!IsEnablePoint(open) || cluster.m_AbleEmptyMap[open] || IsEmptyHorceRunCheck(c, p)) continue;
        cluster.m_PreCheckAddValueMap[open] = cluster.m_AbleEmptyMap[open] = cluster.m_AbleEmptyMap2[open] = 1;
        ++cluster.m_nEmptyCount;
        ++cluster.m_nAbleEmptyCount2;
    }
}

// Whether stones of the other colour stand in a row along the edge, from p to a cluster that lives. `open` is the point
// on the other side of p.
int CCalcEyes::IsEnableGroupLinkedCrossSearchStone(int p, int* open) {
    const int colour = m_MultiDansuColorMap[p];
    if (!IsSidePoint(p)) return 0;
    const int along = Perpendicular(Inward(p));
    const bool after = StoneAt(p + along) != NO_STONE, before = StoneAt(p - along) != NO_STONE;
    if (after == before) return 0;
    const int step = after ? along : -along, other = StoneAt(p + step);
    if (other == colour || GetRoundAntiColorCount(p - step, colour, true) > 0) return 0;
    int end = p + step;
    while (StoneAt(end) == other && IsEnablePoint(end)) end += step;
    if (!IsEnablePoint(end) || StoneAt(end) == NO_STONE) return 0;
    const int c = GetLinkGroupByStone(CALC_NONE, end);
    if (!IsEnableGroup(c)) return 0;
    const int eyes = GetPerfectHouseNum(c, true);
    int size = 0;
    if (eyes < 2 && !(eyes == 1 && IsPerfactHouseByOne(c, &size))) return 0;
    *open = p - step;
    return 1;
}
