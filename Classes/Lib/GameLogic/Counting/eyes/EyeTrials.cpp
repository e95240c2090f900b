#include "GameLogic/Counting/eyes/Eyes.h"

// A cluster with one eye tries each point of its eye space: where a stone makes a second eye, it stays.

// A single point of the eye space does not count if an empty point beside it lies between two diagonal stones of living
// clusters.
void CCalcEyes::ConvertAbleEmptyToDisableByDoubleSideOkzip(int c) {
    DOLMURI_INFO& cluster = m_DolMuri[c];
    for (int p : Points()) {
        if (IsEyeSpacePoint(c, p) && !AnyOf(Around(p), [&](int q) { return IsEyeSpacePoint(c, q); }) &&
            IsSideDoublePointOkzipBySide(c, p, cluster.m_nColor))
            cluster.m_AbleEmptyMap[p] = cluster.m_AbleEmptyMap2[p] = 0;
    }
}

// How many stones of living clusters of the other side stand around p
int CCalcEyes::GetThisGroupCuttingPointSub(int c, int p) {
    return CountIf(AllAround(p), [&](int q) {
        const int k = StoneAt(q) == GetAntiColor(m_DolMuri[c].m_nColor) ? GetLinkGroupByStone(c, q) : int{CALC_NONE};
        return IsEnableGroup(k) && m_DolMuri[k].m_nHouseNum > 1;
    });
}

void CCalcEyes::MakeVSGroupToPerfectHouse(int c) {
    DOLMURI_INFO& cluster = m_DolMuri[c];
    const CCalcLend lend(this);
    for (int p : Points()) {
        if (StoneAt(p) != NO_STONE || !cluster.m_EmptyMap[p]) continue;
        const int* corner = std::find(CORNER_EDGE_ARRAY6, CORNER_EDGE_ARRAY6 + 8, p);
        int open = CALC_NONE;
        // Behind an enclosed 2-2 point one stone closes the corner.
        if (corner != CORNER_EDGE_ARRAY6 + 8 && !IsCornerPoint(p) && IsLiveCornerInsideArea(c, p, &open) &&
            IsEnablePoint(open)) {
            m_pBadukEngine->CalcAddStone(open, cluster.m_nColor, false);
            continue;
        }
        if (IsSidePoint(p) && GetRoundLinkGroupByEmptyAddCross(c, p) != CALC_NONE) continue;
        if (m_pBadukEngine->CheckSelfDeathPos(p, cluster.m_nColor, nullptr)) continue;

        int made[4] = {}, eyes = 0;
        SetStone(p, cluster.m_nColor);
        cluster.m_StoneMap[p] = 1;
        const int count = MakeVSGroupToPerfectHouseSub(c, p, made);
        if (count > 0) eyes = GetPerfectHouseNum(c, true);
        for (int q : std::span(made, count)) {
            const bool stays = eyes > 1 && IsAllSameColorPoint(q, cluster.m_nColor) && !IsOkZipPoint(c, q);
            if (!stays) cluster.m_AbleEmptyMap[q] = cluster.m_AbleEmptyMap2[q] = cluster.m_LibertyMap[q] = 0;
        }
        if (eyes > 1) {
            cluster.m_bVSPerfectHouse = 1;
            cluster.m_nVSHouseNum = eyes;
            ++cluster.m_nVSFillCount;
            return;
        }
        SetStone(p, NO_STONE);
        cluster.m_StoneMap[p] = 0;
    }
}

// Makes eye space of the neighbours of p that its stone turns into eyes. Returns how many there are.
int CCalcEyes::MakeVSGroupToPerfectHouseSub(int c, int p, int* made) {
    DOLMURI_INFO& cluster = m_DolMuri[c];
    const int colour = cluster.m_nColor;
    int count = 0;
    for (int q : Around(p)) {
        if (StoneAt(q) != NO_STONE || cluster.m_HousePointMap[q] || !cluster.m_EmptyMap[q] ||
            cluster.m_AbleEmptyMap[q] || cluster.m_AbleEmptyMap2[q])
            continue;
        int kind = 0;
        if (!IsAllSameColorPoint(q, colour) || IsOkZipPointPreCheckWithGroupIndex(c, colour, q, &kind) ||
            IsSideDoublePointOkzipBySide(c, q, colour))
            continue;
        cluster.m_AbleEmptyMap[q] = cluster.m_AbleEmptyMap2[q] = cluster.m_LibertyMap[q] = 1;
        made[count++] = q;
    }
    return count;
}

// Whether own stones enclose the 2-2 point p and the corner behind it is open enough. `out` is an open point diagonal
// to p.
int CCalcEyes::IsLiveCornerInsideArea(int c, int p, int* out) {
    const DOLMURI_INFO& cluster = m_DolMuri[c];
    if (AnyOf(Around(p), [&](int q) { return OrgStoneAt(q) != cluster.m_nColor; })) return 0;
    int open = 0, weak = 0;
    for (int q : Diagonals(p)) {
        if (OrgStoneAt(q) == NO_STONE) {
            open += !IsCornerPoint(q);
            if (cluster.m_AbleEmptyMap[q]) continue;
            ++weak;
            *out = q;
        } else {
            weak += OrgStoneAt(q) != cluster.m_nColor;
        }
    }
    return weak < 3 && open >= 2;
}

int CCalcEyes::GetRoundLinkGroupByEmptyAddCross(int c, int p) {
    for (int q : AllAround(p)) {
        if (StoneAt(q) != GetAntiColor(m_DolMuri[c].m_nColor)) continue;
        const int k = GetLinkGroupByStone(c, q);
        if (IsEnableGroup(k) &&
            (m_DolMuri[k].m_nHouseNum > 1 || m_DolMuri[k].m_nEmptyCount > 7 || m_DolMuri[k].m_bLiveByHouse))
            return k;
    }
    return CALC_NONE;
}

// Whether p could be a false eye; `kind` tells why.
int CCalcEyes::IsOkZipPointPreCheckWithGroupIndex(int c, int colour, int p, int* kind) {
    const int other = GetAntiColor(colour);
    const int touching = CountIf(Around(p), [&](int q) { return StoneAt(q) == other; });
    int weak = CountIf(Around(p), [&](int q) { return StoneAt(q) == NO_STONE; }), open = 0;
    for (int q : Diagonals(p)) {
        weak += StoneAt(q) == other || (StoneAt(q) == NO_STONE && !m_DolMuri[c].m_AreaMap[q]);
        open += StoneAt(q) == NO_STONE;
    }
    weak += open / 2;
    if (touching == 0 && weak < (IsSidePoint(p) || IsCornerPoint(p) ? 1 : 2)) return 0;
    *kind = touching > 0 ? FALSE_BY_CONTACT : FALSE_BY_DIAGONALS;
    return 1;
}
