/*
 * Counts which of the points around a point meet a condition as seen from one cluster of
 * m_DolMuri. These three counts only read the stones and the cluster's maps, so the record at c
 * must be filled before. The other methods change nothing and return CALC_NONE or 0.
 */
#include "GameLogic/Counting/BadukCalcEngine.h"

// Neutral bodies: these rules are still to be written.

void CBadukCalcEngine::CheckCrossAndEmptyGroup(int) {}
void CBadukCalcEngine::AddCurStoneToStoneGroup(int, bool, bool, int, int, bool) {}
int CBadukCalcEngine::CheckFourDirMask5(int, int, int*, int) { return CALC_NONE; }
int CBadukCalcEngine::CheckFourDirMask6(int, int, int*, int*) { return CALC_NONE; }
int CBadukCalcEngine::GetNextLinkFlagByIndex(int, int) { return 0; }
int CBadukCalcEngine::GetMatchPointTwoGroupStoneCross(const uint8_t*, const uint8_t*) { return CALC_NONE; }

// What stands around a point, seen from a cluster

int CBadukCalcEngine::GetRoundAntiColorOrNetralAreaCount(int c, int p, int colour) {
    return CountIf(AllAround(p), [&](int q) {
        // A neighbour off the board is not looked up in the maps; IsDirPoint alone decides whether
        // it counts.
        return IsEnablePoint(q) ? StoneAt(q) == GetAntiColor(colour) && !m_DolMuri[c].m_AreaMap[q] : IsDirPoint(p, q);
    });
}

int CBadukCalcEngine::GetRoundAntiEmptyColorCount(int c, int p, int, bool withDiagonals) {
    const auto around = AllAround(p);
    // Relies on AllAround listing the four direct neighbours before the diagonal ones.
    return CountIf(std::span(around).first(withDiagonals ? 8 : 4),
                   [&](int q) { return StoneAt(q) == 0 && !m_DolMuri[c].m_AreaMap[q]; });
}

int CBadukCalcEngine::GetRoundSameAreaCount(int c, int p) {
    const DOLMURI_INFO& cluster = m_DolMuri[c];
    // One hit here outweighs any number of friendly points.
    if (GetRoundAntiColorCount(p, cluster.m_nColor, false) > 0) return 0;
    return CountIf(AllAround(p), [&](int q) {
        // An empty point needs a mark in m_AbleEmptyMap, but a stone counts by colour alone, even
        // from another cluster: three such stones and two marked empties give 5.
        return StoneAt(q) == 0 ? cluster.m_AbleEmptyMap[q] != 0 : StoneAt(q) == cluster.m_nColor;
    });
}
