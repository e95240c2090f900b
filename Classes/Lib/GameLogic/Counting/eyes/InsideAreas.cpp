#include "GameLogic/Counting/eyes/Eyes.h"

// In a race, a cluster that encloses stones has more liberties than it seems: the other side must fill that space
// first.

enum { REACHED = 4 };  // a plane of m_CheckMask

// Adds what the area of the cluster inside is worth to c in a race.
void CCalcEyes::CheckAllInsideGroup(int c, int inside) {
    if (!IsEnableGroup(inside)) return;
    DOLMURI_INFO& cluster = m_DolMuri[c];
    const DOLMURI_INFO& other = m_DolMuri[inside];
    ClearCheckMask();
    for (uint8_t* mask : m_ShapeMask) ClearMask(mask);
    const auto self_points = Entries(cluster.m_nSelfPointInfoCount, cluster.m_SelfPointInfo);
    const bool strong = AnyOf(self_points, [&](const SELF_POINT_INFO& self) {
        return self.m_nPartner == inside && (self.m_nAtariSize > cluster.m_nStoneCount || self.m_nAtariSize > 3);
    });
    if (strong && other.m_nEmptyCount > 0) return;
    for (int p : Marked(other.m_StoneMap)) {
        if (m_CheckMask[REACHED][p]) continue;
        m_ShapeMask[SHAPE_POINTS][p] = m_CheckMask[REACHED][p] = 1;
        int stones = 0, type = 0;
        const int points = IsAllInsideEmpty(inside, c, &stones, &type), size = type == 2 ? points - 2 : points;
        if (size < 2 || size > 7) continue;
        const int rest = size - stones, value = REST_SU_COUNT[size - 1];
        if (strong || other.m_nHouseNum == 0) {
            // The space takes this many moves to fill: "a big eye beats as many liberties outside".
            cluster.m_nRaceLibertyCount += value - stones;
            if (cluster.m_nEmptyCount == 0 && cluster.m_nLibertyCount <= rest) cluster.m_nInsideRaceCount += rest;
        } else if (stones >= 2 && stones <= 4) {
            cluster.m_nRaceLibertyCount += REST_SU_COUNT[stones - 1];
            if (rest < cluster.m_nRaceLibertyCount) cluster.m_nInsideRaceCount += rest;
        } else if (cluster.m_nLibertyCount - 2 * GetSelfDeadPointByTwoGroup(c, inside, false) > other.m_nLibertyCount) {
            cluster.m_nRaceLibertyCount += value - stones;
            cluster.m_nInsideRaceCount += rest;
        } else {
            continue;
        }
        cluster.m_nInsideAreaRest = rest;
        if (strong) continue;
        cluster.m_nInsideAreaStones = stones;
        if (other.m_nHouseNum == 0 || stones < 2 || stones > 4) cluster.m_nInsideAreaSize = size;
    }
}

// Grows the area of the cluster inside from the marked stone, and returns its size. The size is reduced for contacts
// with anything but the stones around: "a big eye beats as many liberties outside".
int CCalcEyes::IsAllInsideEmpty(int inside, int enclosing, int* stones, int* type) {
    const DOLMURI_INFO& cluster = m_DolMuri[inside];
    const int around = cluster.m_nLinkCount > 0 && IsEnableGroup(cluster.m_LinkGroup[0].m_nGroupIndex)
                           ? cluster.m_LinkGroup[0].m_nGroupIndex
                           : enclosing;
    int contacts = 0;
    GrowMask(m_CheckMask[REACHED], [&](int p) {  // each pass counts them again
        bool contact = false;
        for (int q : Around(p)) {
            if (!IsEnablePoint(q) || StoneAt(q) == GetAntiColor(cluster.m_nColor)) continue;
            const bool stone = StoneAt(q) != NO_STONE;
            const bool joins =
                stone ? cluster.m_StoneMap[q] != 0 : cluster.m_AreaMap[q] || m_DolMuri[around].m_AreaMap[q];
            contact |= !joins;
            if (!joins) continue;
            m_ShapeMask[SHAPE_POINTS][q] = m_CheckMask[REACHED][q] = 1;
            if (stone) m_ShapeMask[SHAPE_STONES][q] = 1;
        }
        contacts += contact;
    });
    *stones = CountMask(m_ShapeMask[SHAPE_STONES]);
    *type = GetDeathMask2Type();
    if (cluster.m_nStoneCount >= 2 &&
        AnyOf(Points(), [&](int p) { return m_ShapeMask[SHAPE_POINTS][p] && !CheckOnePointIsInside(inside, p); }))
        return 0;
    return CountMask(m_ShapeMask[SHAPE_POINTS]) - (contacts > 0 ? 2 * contacts + 1 : 0);
}

int CCalcEyes::CheckOnePointIsInside(int c, int p) {
    const DOLMURI_INFO& cluster = m_DolMuri[c];
    return !AnyOf(Around(p), [&](int q) { return StoneAt(q) == cluster.m_nColor && !cluster.m_StoneMap[q]; });
}

// How far the stones fill a corner. If this is 2, two points of the area do not count.
int CCalcEyes::GetDeathMask2Type() {
    int near = 0;
    bool open_corner = false;
    for (int p : Marked(m_ShapeMask[SHAPE_STONES])) {
        const int* corner = std::find(CORNER_EDGE_ARRAY6, CORNER_EDGE_ARRAY6 + 8, p);
        near += IsCornerSidePoint(p) || (corner != CORNER_EDGE_ARRAY6 + 8 && !IsCornerPoint(p));
        open_corner |= IsCornerPoint(p) && OrgStoneAt(p) == NO_STONE;
    }
    return near == 2 && !open_corner ? 1 : near;
}

// Adds what the spaces around the stones inside a cluster with one eye are worth in a race.
void CCalcEyes::CheckAllInsideEmptyByOneHouse(int c) {
    DOLMURI_INFO& cluster = m_DolMuri[c];
    ClearCheckMask();
    for (int p : Marked(cluster.m_InsideGroupMap)) {
        if (m_CheckMask[REACHED][p]) continue;
        for (uint8_t* mask : m_ShapeMask) ClearMask(mask);
        m_ShapeMask[SHAPE_POINTS][p] = m_CheckMask[REACHED][p] = 1;
        FloodMask(m_CheckMask[REACHED], [&](int q) { CheckFourDeathMask2(c, q); });
        const int points = CountMask(m_ShapeMask[SHAPE_POINTS]), stones = CountMask(m_ShapeMask[SHAPE_STONES]);
        const int size = GetDeathMask2Type() == 2 ? points - 2 : points;
        if (size < 2 || size > 6) continue;
        if (size <= 3) cluster.m_nRaceLibertyCount = REST_SU_COUNT[size] - stones - cluster.m_nEmptyCount;
        cluster.m_nLibertyCount += REST_SU_COUNT[size] - size;
    }
}

void CCalcEyes::CheckFourDeathMask2(int c, int p) {
    for (int q : Around(p)) {
        if (!IsEnablePoint(q) || StoneAt(q) == m_DolMuri[c].m_nColor) continue;
        m_ShapeMask[SHAPE_POINTS][q] = m_CheckMask[REACHED][q] = 1;
        if (StoneAt(q) != NO_STONE) m_ShapeMask[SHAPE_STONES][q] = 1;
    }
}
