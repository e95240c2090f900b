#include "GameLogic/Counting/eyes/Eyes.h"

// Eye spaces that reach a stone of the other side are open. For a weak cluster the closing stones are played out.

enum { VISITED = 4 };  // a plane of m_CheckMask

// Whether enough stones of c stand around p, as in "corner: a zigzag of four: alive"
int CCalcEyes::CheckAbleEmptyIsSideStone(int c, int p) {
    const auto own = [&](int q) { return IsEnablePoint(q) && m_DolMuri[c].m_StoneMap[q]; };
    return AnyOf(Around(p), own) || CountIf(Diagonals(p), own) >= 2;
}

// How many eye spaces are open: "black stones at the bottom are dead, though they have room"
int CCalcEyes::GetOpenHouseNum(int c, int* closed) {
    DOLMURI_INFO& cluster = m_DolMuri[c];
    const auto is_eye_space = [&](int p) { return cluster.m_AbleEmptyMap[p] || cluster.m_AbleEmptyMap2[p]; };
    int open = 0;
    *closed = 0;
    ClearMask(m_CheckMask[VISITED]);
    for (int p : Points()) {
        // Each counts once: "a strip of dead stones in the upper right, and White has the lower right corner".
        if (!is_eye_space(p) || m_CheckMask[VISITED][p]) continue;
        ClearMask(m_CheckMask[GROWN_AREA]);
        m_CheckMask[GROWN_AREA][p] = 1;
        bool meets_other = false;
        FloodMask(m_CheckMask[GROWN_AREA],
                  [&](int q) { meets_other |= !CheckFourDirMaskByHouse2(c, q, cluster.m_nColor); });
        if (!meets_other) {
            ++*closed;
            continue;
        }
        ++open;
        for (int q : Points()) {
            if (m_CheckMask[GROWN_AREA][q] && OrgStoneAt(q) == NO_STONE && cluster.m_AbleEmptyMap[q])
                cluster.m_OpenHouseMap[q] = 1;
        }
    }
    return open;
}

// Where a larger cluster stands beside p: 1 right, 2 left, 3 below, 4 above, 0 nowhere.
// See "corner: the L group with two legs: alive".
int CCalcEyes::GetAnotherGroupArea(int c, int p, int* other) {
    *other = CALC_NONE;
    int direction = 0;
    for (int q : Around(p)) {
        ++direction;
        if (!IsEnablePoint(q) || m_DolMuri[c].m_AreaMap[q]) continue;
        const int stone = GetLinkGroupByStone(c, q), area = GetGroupIndexByStoneArea(q);
        if (IsEnableGroup(stone) && m_DolMuri[stone].m_nStoneCount < 6) continue;
        if (!IsEnableGroup(stone) && (!IsEnableGroup(area) || m_DolMuri[area].m_nStoneCount < 6)) continue;
        *other = area;
        return direction;
    }
    return 0;
}

// An empty point beside p where the area goes on:
// "a strip of dead stones in the upper right, and White has the lower right corner"
int CCalcEyes::GetAnotherInsidePointByThisGroup(int c, int p) {
    for (int q : Around(p)) {
        if (StoneAt(q) == NO_STONE && m_DolMuri[c].m_AreaMap[q]) return q;
    }
    return CALC_NONE;
}

// Whether p can close an eye space. See "black stones at the bottom are dead, though they have room".
int CCalcEyes::IsSameColorSidePointAndEmpty(int c, int p, int colour) {
    return IsSameColorSidePoint(p, colour) ||
           AnyOf(Around(p), [&](int q) { return StoneAt(q) == NO_STONE && !m_DolMuri[c].m_AreaMap[q]; });
}

int CCalcEyes::IsSameColorSidePoint(int p, int colour) {
    return AnyOf(Around(p), [&](int q) { return StoneAt(q) == colour; });
}

int CCalcEyes::IsSameColorCrossPoint(int p, int colour) {
    return AnyOf(Diagonals(p), [&](int q) { return StoneAt(q) == colour; });
}

// Makes p a stone of the cluster, and takes it out of the eye space: out of the maps and of the counts.
static void TakeIntoGroup(CCalcEyes& engine, int c, int p) {
    DOLMURI_INFO& cluster = engine.m_DolMuri[c];
    RemoveAbleEmpty(cluster, p);
    cluster.m_AreaMap[p] = cluster.m_StoneMap[p] = engine.m_OpenHouseFillMap[p] = 1;
    cluster.m_EmptyMap[p] = 0;
}

// c closes its eye space at p. The point behind, `inner`, then becomes eye space.
static void CloseOwnSide(CCalcEyes& engine, int c, int p, int inner, int other) {
    DOLMURI_INFO& cluster = engine.m_DolMuri[c];
    engine.PlayFill(p, cluster.m_nColor);
    Append(cluster.m_nOpenHouseAddCount, cluster.m_OpenHouseAdd, {p, inner});
    if (engine.IsEnableGroup(other)) ++engine.m_DolMuri[other].m_nOpenHouseFillCount;
    TakeIntoGroup(engine, c, p);
    // Eye space already: "black stones at the bottom are dead, though they have room"
    if (cluster.m_AbleEmptyMap[inner] || engine.StoneAt(inner) != NO_STONE) return;
    cluster.m_nAbleEmptyCount2 += cluster.m_AbleEmptyMap2[inner] == 0;
    cluster.m_AbleEmptyMap2[inner] = cluster.m_AbleEmptyMap[inner] = 1;
    ++cluster.m_nEmptyCount;
}

// The other side closes the eye space at p, and c may have to answer at `inner`.
static void CloseOtherSide(CCalcEyes& engine, int c, int p, int inner, int other) {
    DOLMURI_INFO& cluster = engine.m_DolMuri[c];
    const int colour = cluster.m_nColor, enemy = engine.GetAntiColor(colour);
    const bool edge = engine.IsSidePoint(p) || IsCornerPoint(p);
    if (engine.IsSameColorSidePoint(p, enemy) || (edge && engine.IsSameColorCrossPoint(p, enemy))) {
        engine.PlayFill(p, edge && cluster.m_nHouseNum >= 1 ? colour : enemy);
        Append(cluster.m_nOpenHouseAddCount, cluster.m_OpenHouseAdd, {p, 0});
        if (engine.IsEnableGroup(other)) ++engine.m_DolMuri[other].m_nOpenHouseFillCount;
        TakeIntoGroup(engine, c, p);
    }
    if (engine.IsSameColorSidePoint(inner, colour) || (edge && engine.IsSameColorCrossPoint(p, enemy))) {
        engine.m_pBadukEngine->CalcAddStone(inner, colour, false);
        TakeIntoGroup(engine, c, inner);
    }
}

// The closing stones come in pairs: the first is the cluster's, the second belongs to the side that gets there. See
// "corner: the L group: dead" and "the L group is dead".
void CCalcEyes::CheckOpenHouseEdgeProcess(int c) {
    const DOLMURI_INFO& cluster = m_DolMuri[c];
    if (cluster.m_nAddInputCount + cluster.m_nAddStoneCount > 0) return;
    const CCalcLend lend(this);
    const int colour = cluster.m_nColor;
    bool second = false;
    for (int p : Points()) {
        if (StoneAt(p) != NO_STONE || !cluster.m_AreaMap[p] || !IsSameColorSidePointAndEmpty(c, p, colour)) continue;
        int other = CALC_NONE;
        const int direction = GetAnotherGroupArea(c, p, &other);
        if (direction == 0) continue;
        int inner = 2 * p - Around(p)[direction - 1];
        if (!IsEnablePoint(inner)) continue;
        if (StoneAt(inner) != NO_STONE) inner = GetAnotherInsidePointByThisGroup(c, p);
        if (inner == CALC_NONE) continue;
        if (!second || IsCheckHoGuPointOnly(p, colour)) {
            if (!second || IsSameColorSidePoint(p, colour)) CloseOwnSide(*this, c, p, inner, other);
        } else {
            CloseOtherSide(*this, c, p, inner, other);
        }
        second = !second;
    }
}
