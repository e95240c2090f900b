#include "GameLogic/Counting/eyes/Eyes.h"

// Stage 4: which points in a cluster's area are eye space, and the connected areas that they make.

// Plane of m_CheckMask: every point that some area has reached
enum { ALL_AREAS = 4 };

void CCalcEyes::CalcProcess4() {
    for (int c = 0; c < m_nDolMuriCount; ++c) CheckOneDolMuriByEmpty(c);
    SortDolMuri();
    MakeDolMuriMapInfo2();
    for (int c = 0; c < m_nDolMuriCount; ++c) {
        DOLMURI_INFO& cluster = m_DolMuri[c];
        CheckAllHoGuPoint(c);
        cluster.m_nLibertyCount += cluster.m_nHoGuCount - cluster.m_nChocChocCount - cluster.m_nOtherAtariCount;
    }
    for (int p : Points()) m_DolMuriIndexMap[p] = NO_CLUSTER_BYTE;
    for (int c = 0; c < m_nDolMuriCount; ++c) {
        m_DolMuri[c].m_bActive = 1;
        for (int p : Points()) {
            // Tells later which clusters lie inside others: "a big eye beats as many liberties outside".
            if (m_DolMuri[c].m_AreaMap[p] == 1) m_DolMuriIndexMap[p] = static_cast<uint8_t>(c);
        }
    }
}

static void CountEyeSpace(CCalcEyes& engine, int c) {
    DOLMURI_INFO& cluster = engine.m_DolMuri[c];
    cluster.m_nAbleEmptyCount2 = CountMask(cluster.m_AbleEmptyMap2);
    cluster.m_nEmptyCount = CountMask(cluster.m_AbleEmptyMap);
    cluster.m_nDeadEmptyCount = cluster.m_nAbleEmptyCount2 - cluster.m_nEmptyCount;
}

void CCalcEyes::CheckOneDolMuriByEmpty(int c) {
    DOLMURI_INFO& cluster = m_DolMuri[c];
    for (int p : Marked(cluster.m_EmptyMap)) {
        cluster.m_AbleEmptyMap[p] = static_cast<uint8_t>(GetEnableEmptyType(c, p, cluster.m_nColor));
        cluster.m_nSurroundedEmptyCount += IsRoundAllSameColorAttachOneStone(CALC_NONE, p, cluster.m_nColor, true);
    }
    ListEyeSpace(c);
    if (cluster.m_nAbleEmptyCount2 == 2 && cluster.m_nEmptyCount == 2) {
        AbleEmptyJoinProcess(c);
        CountEyeSpace(*this, c);
    }
}

// The area of the eye space around p. It stays marked in m_CheckMask[GROWN_AREA].
static EMPTY_AREA_INFO GrowEmptyArea(CCalcEyes& engine, int c, int p) {
    uint8_t* area = engine.m_CheckMask[GROWN_AREA];
    ClearMask(area);
    area[p] = 1;
    EMPTY_AREA_INFO info{};
    info.m_nSize = engine.CheckAllEmptyMask(c);
    info.m_nShape = engine.GetMask2Shape();
    info.m_bValid = 1;
    info.m_nSeed = p;
    for (int q : engine.Marked(area)) {
        info.m_nSideStoneCount += engine.IsSideBySideStone(q);
        info.m_nLast = q;
    }
    return info;
}

// Lists the areas of the eye space, and the stones that the other side has lost in it:
// "corner: the L group with a descent, taken in the middle: dead".
void CCalcEyes::ListEyeSpace(int c) {
    DOLMURI_INFO& cluster = m_DolMuri[c];
    for (int p : Points()) {
        if (cluster.m_nEmptyAreaCount == CALC_LIST_MAX) break;
        if (cluster.m_AbleEmptyMap[p])
            Append(cluster.m_nEmptyAreaCount, cluster.m_EmptyArea, GrowEmptyArea(*this, c, p));
    }
    for (int p : Points()) {
        if (cluster.m_nDeadAreaCount == CALC_LIST_MAX) break;
        if (!cluster.m_InsideStoneMap[p]) continue;
        ClearMask(m_CheckMask[GROWN_AREA]);
        m_CheckMask[GROWN_AREA][p] = 1;
        EMPTY_AREA_INFO dead{};
        dead.m_nSize = FloodMask(m_CheckMask[GROWN_AREA], [&](int q) { CheckFourDirMask2_2(c, q); });
        dead.m_nSeed = p;
        Append(cluster.m_nDeadAreaCount, cluster.m_DeadArea, dead);
    }

    for (int p : Points()) {
        // A stone lost inside is part of the eye: "three points that their owners fill in the end".
        if (cluster.m_AbleEmptyMap[p] || cluster.m_InsideStoneMap[p]) cluster.m_AbleEmptyMap2[p] = 1;
    }
    CountEyeSpace(*this, c);
}

int CCalcEyes::CheckAllEmptyMask(int c) {
    const DOLMURI_INFO& cluster = m_DolMuri[c];
    return FloodMask(m_CheckMask[GROWN_AREA], [&](int p) {
        for (int q : Around(p)) {
            if (!IsEnablePoint(q)) continue;
            const bool joins = StoneAt(q) != NO_STONE
                                   ? cluster.m_AbleEmptyMap2[q] != 0
                                   : cluster.m_AbleEmptyMap[q] || m_RoundPower[q].m_nOwner == cluster.m_nColor;
            // Points side by side are one area: "a big eye beats as many liberties outside".
            if (joins) m_CheckMask[GROWN_AREA][q] = m_CheckMask[ALL_AREAS][q] = 1;
        }
    });
}

// The form of the area in m_CheckMask[GROWN_AREA]: an AREA_ code
int CCalcEyes::GetMask2Shape() {
    const uint8_t* area = m_CheckMask[GROWN_AREA];
    const int size = CountMask(area);
    if (size == 1) return AREA_POINT;
    if (size >= 5) return AREA_OTHER;
    int shape = AREA_OTHER;
    for (int p : Marked(area)) {
        const bool right = area[p + 1], left = area[p - 1], down = area[p + m_nWidth], up = area[p - m_nWidth];
        if ((right && left) || (down && up)) shape = AREA_STRAIGHT;
        if ((right || left) && (down || up)) shape = AREA_BENT;
    }
    return shape;
}

int CCalcEyes::IsSideBySideStone(int p) { return IsTwoColorPoint(p); }

// Whether no stone of the other colour stands around p, and at least one of this colour does
int CCalcEyes::IsRoundAllSameColorAttachOneStone(int except, int p, int colour, bool withDiagonals) {
    int own = 0;
    const auto around = AllAround(p);
    for (int q : std::span(around).first(withDiagonals ? 8 : 4)) {
        if (q == except) continue;
        const int stone = OrgStoneAt(q);
        if (stone == GetAntiColor(colour)) return 0;
        own += stone == colour;
    }
    return own > 0;
}

// If two points of the eye space touch diagonally, one of the points between them is added to it.
void CCalcEyes::AbleEmptyJoinProcess(int c) {
    DOLMURI_INFO& cluster = m_DolMuri[c];
    const int w = m_nWidth;
    for (int p : Marked(cluster.m_AbleEmptyMap)) {
        for (const auto& [a, b] : {std::pair(1, -w), std::pair(-1, -w), std::pair(-1, w), std::pair(1, w)}) {
            if (OrgStoneAt(p + a) != NO_STONE || OrgStoneAt(p + b) != NO_STONE || !cluster.m_AbleEmptyMap[p + a + b])
                continue;
            if (IsOnlyColorPoint(p + a, cluster.m_nColor)) {
                cluster.m_AbleEmptyMap[p + a] = 1;
                ++cluster.m_nJoinEmptyCount;
            } else if (IsOnlyColorPoint(p + b, cluster.m_nColor)) {
                cluster.m_AbleEmptyMap[p + b] = 1;
                ++cluster.m_nJoinEmptyCount;
            }
            return;
        }
    }
}

// Lists the areas again, each of them once: "a big eye beats as many liberties outside".
int CCalcEyes::CheckOneDolMuriByEmptyLast(int c) {
    DOLMURI_INFO& cluster = m_DolMuri[c];
    int shape = AREA_POINT;
    for (int p : Marked(cluster.m_AbleEmptyMap)) {
        const EMPTY_AREA_INFO area = GrowEmptyArea(*this, c, p);
        shape = area.m_nShape;
        const bool listed = AnyOf(Entries(cluster.m_nLastAreaCount, cluster.m_LastArea),
                                  [&](const EMPTY_AREA_INFO& entry) { return entry.m_nLast == area.m_nLast; });
        if (!listed) Append(cluster.m_nLastAreaCount, cluster.m_LastArea, area);
    }
    return shape;
}
