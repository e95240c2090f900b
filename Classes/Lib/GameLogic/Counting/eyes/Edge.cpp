#include "GameLogic/Counting/BadukCalcEngine.h"

void CBadukCalcEngine::CheckAllHoGuPoint(int c) {
    DOLMURI_INFO& cluster = m_DolMuri[c];
    cluster.m_nChocChocCount = 0;
    int partner = CALC_NONE;
    for (int p : Points()) {
        if (StoneAt(p) != 0 || !cluster.m_AreaMap[p] || !IsSidePoint(p)) continue;
        switch (IsCheckHoGuPoint(p, cluster.m_nColor, c, &partner)) {
            case 1: Append(cluster.m_nHoGuCount, cluster.m_HoGu, {p, partner}) || ++cluster.m_nHoGuCount; break;
            case 2:
                if (Append(cluster.m_nChocChocCount, cluster.m_ChocChoc, {p, partner}) && IsEnableGroup(partner)) {
                    Append(m_DolMuri[partner].m_nChocChocByOtherCount, m_DolMuri[partner].m_ChocChocByOther, {p, c});
                }
                break;
            case 3: ++cluster.m_nOpenHoGuCount; break;
        }
    }
}

// An empty point with own stones around it: 1 an open tiger's mouth that a stone of the other side looks into, 2 a
// connection point, because the other side can cut beneath a stone on the edge, 3 an ordinary mouth. For a connection
// point partner is the cluster that can cut.
int CBadukCalcEngine::IsCheckHoGuPoint(int p, int colour, int c, int* partner) {
    const int w = m_nWidth, side = IsSidePoint(p), other = GetAntiColor(colour);
    const int inward = side == 1 ? w : side == 2 ? 1 : side == 3 ? -w : side == 4 ? -1 : 0;
    int own = 0, edge1 = 0, edge2 = 0, open = 0;
    for (int q : Around(p)) {
        const int stone = StoneAt(q);
        if (stone == other) return 0;
        if (stone == 0) open = q;
        if (stone != colour) continue;
        ++own;
        if (IsSidePoint(q) == side || IsCornerPoint(q)) (edge1 ? edge2 : edge1) = q;
    }
    const auto cuts = [&](int q) {
        if (q == 0 || side == 0 || StoneAt(q + inward) != other) return false;
        *partner = GetLinkGroupByStone(c, q + inward);
        return true;
    };
    if (own == 1) return IsCornerPoint(p) != 0;
    if (own == 2) {
        if (open && side && StoneAt(open + inward) == other) return 1;
        return cuts(edge1) ? 2 : open ? 3 : 0;
    }
    return own == 3 && (cuts(edge2) || cuts(edge1)) ? 2 : 0;
}

int CBadukCalcEngine::IsCheckHoGuPointOnlyByReal(int p, int colour) {
    if (!IsEnablePoint(p)) return 0;
    const int own = CountIf(Around(p), [&](int q) { return OrgStoneAt(q) != 0 && StoneAt(q) == colour; });
    return own == (IsCornerPoint(p) ? 1 : IsSidePoint(p) ? 2 : 3);
}

int CBadukCalcEngine::GetCountRoundSameColorEmpty(int p, int colour, int except) {
    return CountIf(Around(p),
                   [&](int q) { return q != except && StoneAt(q) == 0 && GetAllSameColorPointByCount(q, colour) > 1; });
}

int CBadukCalcEngine::GetAllSameColorPointByCount(int p, int colour) {
    if (AnyOf(Around(p), [&](int q) { return StoneAt(q) == GetAntiColor(colour); })) return -1;
    return CountIf(Around(p), [&](int q) { return StoneAt(q) == colour; });
}

// Touches another living cluster diagonally
int CBadukCalcEngine::IsOtherGroupAttachByCrossCheck(int c, int p, bool sameColour) {
    return AnyOf(Diagonals(p), [&](int q) {
        if (!IsEnablePoint(q) || StoneAt(q) == 0 || m_DolMuri[c].m_AreaMap[q]) return false;
        const int found = GetLinkGroupByStone(c, q);
        return found != CALC_NONE && !m_DolMuri[found].m_bDead &&
               (!sameColour || m_DolMuri[found].m_nColor == m_DolMuri[c].m_nColor);
    });
}

int CBadukCalcEngine::ChangeAllRoundEmptyByThisGroup(int c) {
    DOLMURI_INFO& cluster = m_DolMuri[c];
    int count = 0;
    for (int p : Points()) {
        if (!cluster.m_StoneMap[p]) continue;
        for (int q : AllAround(p)) {
            if (OrgStoneAt(q) != 0 || cluster.m_RoundEmptyMap[q]) continue;
            cluster.m_RoundEmptyMap[q] = 1;
            ++count;
        }
    }
    return count;
}
