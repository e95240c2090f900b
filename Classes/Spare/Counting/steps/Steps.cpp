/*
 * Applies the checks for one cluster or one point to the whole board, and decides which clusters a
 * check gets to see. The filters rest on eyes, room, links and the verdicts so far, all read from
 * the records in m_DolMuri. The steps write their findings back there, so a later step, or a later
 * cluster in the same loop, works with what earlier ones have left. Some results are maps of the
 * board that other steps read, such as the stone counts from which CheckAllPowerMask starts its
 * rings.
 */
#include "Spare/Counting/StepStudy.h"

// CheckAllPowerMask takes these counts as its starting counters. A stone with count 0 sends out no
// ring, and one with count 1 reaches the first.
void CCalcStepStudy::MakeRoundStoneCountMap() {
    for (int p : Points())
        m_RoundStoneCountMap[p] = static_cast<uint8_t>(StoneAt(p) ? GetRoundSameColorCount(p, StoneAt(p), true) : 0);
}

void CCalcStepStudy::GroupLinkHorceRun() {
    for (int p : Points()) {
        if (StoneAt(p) != NO_STONE) GroupLinkHorceRunSub(p, StoneAt(p));
    }
}

int CCalcStepStudy::SmallStoneGroupToBigGroup() {
    int joined = 0;
    for (int c : Clusters()) {
        if (m_DolMuri[c].m_nStoneCount == 1) joined = SmallStoneGroupToBigGroupSub(c);
    }
    return joined;
}

void CCalcStepStudy::DeleteSameStoneGroup() {
    // The clusters are only marked here and removed together afterwards, so the numbers stay valid
    // during the loop. The assignment also overwrites marks left from before.
    for (int c : Clusters()) m_DolMuri[c].m_bDelete = GetSameStoneGroupIndex(c) != CALC_NONE;
    DeleteMarkedDolMuri();
}

void CCalcStepStudy::DeleteAllPrevDolMuri() {
    // Runs from the last cluster down to 1, as cluster 0 has none before it. The start is read
    // once, so c is tested again in case deletions have left no cluster with that number.
    for (int c = m_nDolMuriCount - 1; c > 0; --c) {
        if (IsEnableGroup(c)) DeleteAllPrevByNext(c);
    }
}

void CCalcStepStudy::CheckAllDolMuriByEmpty() {
    for (int c : Clusters()) CheckOneDolMuriByEmpty(c);
}

void CCalcStepStudy::SearchAllHoGuPoint() {
    for (int c : Clusters()) {
        CheckAllHoGuPoint(c);
        // The count is changed in place. With 6 liberties, 1 and 2 in the first two counts and 1
        // in m_nHoGuCount, 6 - (1 + 2 - 1) leaves 4.
        m_DolMuri[c].m_nLibertyCount -=
            m_DolMuri[c].m_nChocChocCount + m_DolMuri[c].m_nOtherAtariCount - m_DolMuri[c].m_nHoGuCount;
    }
}

void CCalcStepStudy::MakeFirstAreaMapInfo(int c) {
    for (int p : Points()) {
        // Only the mark 1 claims a point. Where areas overlap, the cluster handled last keeps it.
        if (m_DolMuri[c].m_AreaMap[p] == 1) m_DolMuriIndexMap[p] = static_cast<uint8_t>(c);
    }
}

void CCalcStepStudy::AllMakeFirstAreaMapInfo() {
    // Points outside the areas have to read as no cluster, so old entries are wiped first.
    for (int p : Points()) m_DolMuriIndexMap[p] = NO_CLUSTER_BYTE;
    for (int c : Clusters()) MakeFirstAreaMapInfo(c);
}

// Works out no style, but switches the clusters on. MustRace returns 0 for a cluster that is not
// active.
void CCalcStepStudy::GetAllThisGroupStyle() {
    for (int c : Clusters()) m_DolMuri[c].m_bActive = 1;
}

// Steps of stage 5

void CCalcStepStudy::MakeAllDoublePointHouse() {
    for (int c : Clusters()) {
        // A cluster with five or more empty points is left out of both checks.
        if (m_DolMuri[c].m_nEmptyCount > 4) continue;
        MakeAllDoublePointHouseSub(c);
        MakeAllThreePointHouseSub(c);
    }
}

void CCalcStepStudy::CheckAllAbleEmptyIsSideStone() {
    for (int c : Clusters()) DropEyeSpaceApart(c);
}

void CCalcStepStudy::SearchAllSelfPointType() {
    for (int c : Clusters()) {
        CheckMaskGroupRoundPoint(c);
        CheckAllSelfPointType(c);
    }
}

void CCalcStepStudy::CheckAllInsideOkZipAll() {
    for (int c : Clusters()) {
        CheckAllInsideOkZipIndex(c);
        CheckAllReadyOkzipByOutSideGroup(c);
    }
}

void CCalcStepStudy::SearchAllInsideGroupByOhterOutSide(bool stage6) {
    for (int c : Clusters()) {
        if (IsNoInsideGroup(c) && !HasTwoEyes(c)) CheckAllInsideGroupByOtherOutSide(c, stage6);
    }
}

// Marks the outside liberties of c for filling.
void CCalcStepStudy::CheckGroupOutSide(int c) {
    for (int p : Stones(c)) CheckOutSideAreaPoint(c, p, ColorOf(c));
}

// Removes the stones that have filled the outside liberties of c.
void CCalcStepStudy::ReverseSideByInsideGroup(int c) {
    for (int p : Marked(m_DolMuri[c].m_InsideGroupFillMap)) {
        // The fill map may cover stones of c itself, and these have to stay on the board.
        if (!m_DolMuri[c].m_StoneMap[p]) SetStone(p, NO_STONE);
    }
}

void CCalcStepStudy::CheckAllEmtpyInside(int c) {
    for (int k : Links(c)) {
        if (LinkTo(c, k)->m_nLinkType == LINK_ENCLOSED) CheckAllInsideGroup(c, k);
    }
}

void CCalcStepStudy::CheckAllEmptyByOneHouse(int c) {
    if (m_DolMuri[c].m_nAbleEmptyCount2 <= 6) CheckAllInsideEmptyByOneHouse(c);
}

void CCalcStepStudy::SearchAllEmptyByOneHouse() {
    for (int c : Clusters()) {
        if (GetPerfectHouseNum(c, true) <= 1) CheckAllEmptyByOneHouse(c);
    }
}

// Resets what is counted again when the findings of stage 1 are gathered for the second time.
void CCalcStepStudy::PreDeleteAll(int c) {
    DOLMURI_INFO& d = m_DolMuri[c];
    // Fields that are not in this list keep their values from the first gathering. A further count
    // that is gathered twice has to be added here, or the second round would be added to the
    // first.
    for (int* count : {&d.m_nAddInputCount, &d.m_nAddStoneCount, &d.m_nPaeCheckCount, &d.m_nNoDeadDansuCount,
                       &d.m_nDansuDelete2Count, &d.m_nCrossPointMapCount, &d.m_nHoguReattackCount,
                       &d.m_nInputStoneCount, &d.m_nInputEmptyCount, &d.m_nChaseInputCount})
        *count = 0;
}

void CCalcStepStudy::CheckAllOneLineTwoStoneSelfFill() {
    for (int c : Clusters()) {
        if (EyesOf(c) <= 2) CheckOneLineTwoStoneSelfFill(c);
    }
}

// Steps of stage 6

void CCalcStepStudy::FillOutSideOkZipAll() {
    for (int c : Clusters()) FillOutSideOkZipIndex(c);
}

void CCalcStepStudy::AllFillNonHouseByColor() {
    for (int c : Clusters()) {
        if (!HasTwoEyes(c)) FillNonHouseByColor(c);
    }
}

void CCalcStepStudy::CheckAllCrossAndEmptyGroup() {
    for (int c : Clusters()) {
        // A cluster is passed over only if it has both two perfect houses and at least six points
        // in m_nAbleEmptyCount2. With two houses and five points it is still checked.
        if (GetPerfectHouseNum(c, true) < 2 || m_DolMuri[c].m_nAbleEmptyCount2 <= 5) CheckCrossAndEmptyGroup(c);
    }
}

void CCalcStepStudy::ReCheckAllSuSangJunCount() {
    for (int c : Clusters()) CheckGroupSuSangJunCount(c);
}

void CCalcStepStudy::ReviveAbleEmptyGroupAll() {
    for (int c : Clusters()) {
        if (m_DolMuri[c].m_nEmptyCount == 0) ReviveAbleEmptyGroup(c);
    }
}

void CCalcStepStudy::CheckAllTwoPointHouseDisable() {
    for (int c : Clusters()) {
        const List inside = Insiders(c);
        // The size of the list is tested before inside[0] is read, so an empty list is never
        // indexed.
        if (EyesOf(c) == 1 && EyeAreas(c).size() == 1 && inside.size() == 1 && m_DolMuri[inside[0]].m_nStoneCount <= 3)
            CheckTwoPointHouseDisable(c);
    }
}

void CCalcStepStudy::CheckStoneGroupAbleEmptyPointCount(int c) {
    DOLMURI_INFO& cluster = m_DolMuri[c];
    for (STONE_GROUP_INFO& group : std::span(cluster.m_StoneGroup, StoneGroups(c).size())) {
        // A point adds 1 at most, even if it is in both maps or carries the mark 2. The sum goes
        // on top of what m_nHouseCount holds, so a second call would count the points again.
        for (int p : Marked(group.m_PointMap))
            group.m_nHouseCount += cluster.m_AbleEmptyMap[p] || cluster.m_AbleEmptyMap2[p];
    }
}

// Whether c is dead unless it wins a race.
int CCalcStepStudy::MustRace(int c) {
    // A living cluster qualifies too if its shape is contested, but then it needs two stones or
    // more.
    return m_DolMuri[c].m_bActive && (IsDead(c) || (m_DolMuri[c].m_bShapeBattle && m_DolMuri[c].m_nStoneCount >= 2));
}

void CCalcStepStudy::PreSearchAllHouseNumBattle() {
    for (int c : Clusters()) {
        if (MustRace(c)) PreCheckAllHouseNumBattler(c);
    }
}

void CCalcStepStudy::SearchAllHouseNumBattle() {
    for (int c : Clusters()) {
        // The question is put afresh for each cluster, so a verdict changed by an earlier battle
        // counts here.
        if (MustRace(c)) CheckAllHouseNumBattler(c);
    }
}

void CCalcStepStudy::SearchAllDoubleInsideGroupProcess() {
    for (int c : Clusters()) {
        if (Insiders(c).size() >= 2) SearchDoubleInsideGroupProcess(c);
    }
}

void CCalcStepStudy::SearchAllInsideBigGroupProcess() {
    for (int c : Clusters()) {
        if (m_DolMuri[c].m_nBattleStatus == IN_SEKI) CheckAllInsideBigGroup(c);
    }
}

void CCalcStepStudy::KillMatchLinkGroup() {
    for (int c : Clusters()) {
        // This also skips a partner that was killed earlier in the loop.
        if (IsDead(c)) continue;
        if (const int match = GetMatchLinkGroup(c); match != CALC_NONE)
            m_DolMuri[c].m_bDead = m_DolMuri[match].m_bDead = 1;
    }
}

// Steps of stage 7

void CCalcStepStudy::ProcessYangBigAll() {
    for (int c : Clusters()) {
        if (EyesOf(c) == 0) CheckProcessYangBig(c);
    }
}

void CCalcStepStudy::ReCheckPreYangDansuArea() {
    // A mark lasts only while its stone is on the board and the cluster of that stone is not dead.
    // If the stone has a cluster, its colour must also still be the recorded one.
    for (int p : Marked(m_KeepAliveMap)) {
        const int stone = m_KeepAlivePoint[p], c = OwnerOf(stone);
        if (StoneAt(stone) == NO_STONE || IsDead(c) || (IsEnableGroup(c) && ColorOf(c) != m_KeepAliveColorMap[p]))
            m_KeepAliveMap[p] = 0;
    }
}
