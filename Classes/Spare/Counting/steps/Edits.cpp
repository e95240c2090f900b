#include "Spare/Counting/StepStudy.h"

void CCalcStepStudy::InsertInsideGroupInfo(int c, int inside) {
    if (!HasInsideGroup(m_DolMuri[c], inside))
        Append(m_DolMuri[c].m_nInsideGroupCount, m_DolMuri[c].m_InsideGroup, {inside});
}

// Lists and counts a cluster as one inside c, but only if c is the larger one.
void CCalcStepStudy::InsertInsideGroup(int inside, int c) {
    if (!IsEnableGroup(inside) || inside >= c || HasInsideGroup(m_DolMuri[c], inside)) return;
    InsertInsideGroupInfo(c, inside);
    ++m_DolMuri[c].m_nInsideGroupNum;
}

// Records that c lies inside its first link.
void CCalcStepStudy::IfSingleLinkGroupCheck(int c) {
    const List links = Links(c);
    if (links.empty() || HasInsideGroup(m_DolMuri[links[0]], c)) return;
    m_DolMuri[c].m_bInsideGroup = 1;
    InsertInsideGroupInfo(links[0], c);
}

void CCalcStepStudy::InsideGroupConvert(int c, int inside) {
    for (int p : Stones(inside)) m_DolMuri[c].m_InsideGroupMap[p] = 1;
}

void CCalcStepStudy::InsertChocChocPointInfo(int c, int p, int t) {
    if (!Append(m_DolMuri[c].m_nChocChocCount, m_DolMuri[c].m_ChocChoc, {p, t}) || !IsEnableGroup(t)) return;
    Append(m_DolMuri[t].m_nChocChocByOtherCount, m_DolMuri[t].m_ChocChocByOther, {p, c});
}

// Removes the connection points at p. Lists of seven and more stay as they are.
void CCalcStepStudy::DeleteChocChocPointInfo(int c, int p) {
    DOLMURI_INFO& cluster = m_DolMuri[c];
    if (cluster.m_nChocChocCount > 6) return;
    const std::span joints(cluster.m_ChocChoc, Joints(c).size());
    const auto end = std::remove_if(joints.begin(), joints.end(), [p](auto& joint) { return joint.m_nPoint == p; });
    cluster.m_nChocChocCount -= static_cast<int>(joints.end() - end);
}

void CCalcStepStudy::InsertMultiPointInfo(int c, int p, int t) {
    DOLMURI_INFO& cluster = m_DolMuri[c];
    const bool listed = AnyOf(Entries(cluster.m_nMultiPointCount, cluster.m_MultiPoint),
                              [&](const auto& entry) { return entry.m_nPoint == p && entry.m_nGroup == t; });
    if (!listed) Append(cluster.m_nMultiPointCount, cluster.m_MultiPoint, {p, t});
}

void CCalcStepStudy::InsertOutSideFillPointInfo(int c, int p) {
    DOLMURI_INFO& cluster = m_DolMuri[c];
    if (!HasPoint(Entries(cluster.m_nOutSideFillCount, cluster.m_OutSideFill), p))
        Append(cluster.m_nOutSideFillCount, cluster.m_OutSideFill, {p, CALC_NONE});
}

// Records the group walked last as the stones that self point i leaves in atari.
void CCalcStepStudy::ConvertSelfDeadStoneArray(int c, int i) {
    SELF_POINT_INFO& self = m_DolMuri[c].m_SelfPointInfo[i];
    for (int p : Marked(m_pBadukPan->m_CheckMask)) Append(self.m_nAtariStoneCount, self.m_AtariStone, p);
}

void CCalcStepStudy::DisableAllAbleEmpty(int c) {
    for (int p : EyePoints(c)) m_DolMuri[c].m_AbleEmptyMap[p] = m_DolMuri[c].m_AbleEmptyMap2[p] = 0;
    m_DolMuri[c].m_nEmptyCount = 0;
}

void CCalcStepStudy::ChangeDeadAreaToAbleEmpty(int c, const int* map) {
    DOLMURI_INFO& cluster = m_DolMuri[c];
    for (int p : MarkedOne(map)) {
        cluster.m_AreaMap[p] = cluster.m_AbleEmptyMap[p] = cluster.m_AbleEmptyMap2[p] = 1;
        m_MapInfo1[MAP_GROUP][p] = static_cast<uint8_t>(c);
        m_MapInfo1[MAP_COLOR][p] = static_cast<uint8_t>(cluster.m_nColor);
    }
}

// Marks the eye space in the area grown last as open.
void CCalcStepStudy::ConvertOpenHousePosition(int c) {
    for (int p : EyePoints(c)) {
        if (OrgStoneAt(p) == NO_STONE && m_CheckMask[GROWN_AREA][p]) m_DolMuri[c].m_OpenHouseMap[p] = 1;
    }
}

// Removes the eyes that a trial stone on p has made, except the real ones of the colour.
void CCalcStepStudy::MakeVSGroupToPerfectHouseReverseExcept(int c, int p, int colour) {
    DOLMURI_INFO& cluster = m_DolMuri[c];
    for (int q : Beside(p)) {
        if (!cluster.m_LibertyMap[q] || (IsAllSameColorPoint(q, colour) && !IsOkZipPoint(c, q))) continue;
        cluster.m_LibertyMap[q] = cluster.m_AbleEmptyMap[q] = cluster.m_AbleEmptyMap2[q] = 0;
    }
}

// Removes all eyes that a trial stone on p has made.
void CCalcStepStudy::MakeVSGroupToPerfectHouseReverse(int c, int p) {
    MakeVSGroupToPerfectHouseReverseExcept(c, p, OFF_BOARD);
}

// Stones taken off in the area of c no longer count as liberties.
void CCalcStepStudy::ConvertDeleteStoneCount(int c) {
    m_DolMuri[c].m_nLibertyCount -=
        CountIf(Marked(m_DolMuri[c].m_AreaMap), [this](int p) { return m_PreDeleteCheckMap[p] || m_MaskDeleteMap[p]; });
}

void CCalcStepStudy::PreDeleteStoneRePair() {
    for (int c : Clusters()) ConvertDeleteStoneCount(c);
}
