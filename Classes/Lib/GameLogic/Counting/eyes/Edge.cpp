#include "GameLogic/Counting/eyes/Eyes.h"

// Tiger's mouths on the first line. In some of them the other side can cut off a stone.

// Only points of its own area concern a cluster: "white stones are dead in the lower left corner".
void CCalcEyes::CheckAllHoGuPoint(int c) {
    DOLMURI_INFO& cluster = m_DolMuri[c];
    cluster.m_nChocChocCount = 0;
    int partner = CALC_NONE;
    for (int p : Points()) {
        if (StoneAt(p) != NO_STONE || !cluster.m_AreaMap[p] || !IsSidePoint(p)) continue;
        switch (IsCheckHoGuPoint(p, cluster.m_nColor, c, &partner)) {
            case HOGU_WATCHED:
                cluster.m_HoGuMap[p] = 1;
                Append(cluster.m_nHoGuCount, cluster.m_HoGu, {p, partner}) || ++cluster.m_nHoGuCount;
                break;
            case HOGU_JOINT:
                cluster.m_ChocChocMap[p] = 1;
                // A cluster that can cut may live by it: "White is dead on the right, Black on the left".
                if (Append(cluster.m_nChocChocCount, cluster.m_ChocChoc, {p, partner}) && IsEnableGroup(partner)) {
                    Append(m_DolMuri[partner].m_nChocChocByOtherCount, m_DolMuri[partner].m_ChocChocByOther, {p, c});
                }
                break;
            case HOGU_PLAIN: ++cluster.m_nOpenHoGuCount; break;
        }
    }
}

// What kind of tiger's mouth the empty point is. For a connection point, partner is the cluster that can cut.
int CCalcEyes::IsCheckHoGuPoint(int p, int colour, int c, int* partner) {
    const int side = IsSidePoint(p), inward = Inward(p), other = GetAntiColor(colour);
    int own = 0, edge1 = 0, edge2 = 0, open = 0;
    for (int q : Around(p)) {
        const int stone = StoneAt(q);
        if (stone == other) return HOGU_NONE;
        if (stone == NO_STONE) open = q;
        if (stone != colour) continue;
        ++own;
        if (IsSidePoint(q) == side || IsCornerPoint(q)) (edge1 ? edge2 : edge1) = q;
    }
    const auto cuts = [&](int q) {
        // Only a stone of the other side next to q, on the second line, can cut:
        // "three liberties lose against four with a loose stone".
        if (q == 0 || side == NO_SIDE || StoneAt(q + inward) != other) return false;
        *partner = GetLinkGroupByStone(c, q + inward);
        return true;
    };
    if (own == 1) return IsCornerPoint(p) ? HOGU_WATCHED : HOGU_NONE;
    if (own == 2) {
        if (open && side && StoneAt(open + inward) == other) return HOGU_WATCHED;
        return cuts(edge1) ? HOGU_JOINT : open ? HOGU_PLAIN : HOGU_NONE;
    }
    // An enclosed point is a joint as well if a stone beside it can be cut off. Black lives by two of them in
    // "White is dead on the right, Black on the left".
    return own == 3 && (cuts(edge2) || cuts(edge1)) ? HOGU_JOINT : HOGU_NONE;
}

int CCalcEyes::IsCheckHoGuPointOnlyByReal(int p, int colour) {
    if (!IsEnablePoint(p)) return 0;
    const int own = CountIf(Around(p), [&](int q) { return OrgStoneAt(q) != NO_STONE && StoneAt(q) == colour; });
    return own == (IsCornerPoint(p) ? 1 : IsSidePoint(p) ? 2 : 3);
}

// Whether p touches a stone of another living cluster diagonally
int CCalcEyes::IsOtherGroupAttachByCrossCheck(int c, int p, bool sameColour) {
    return AnyOf(Diagonals(p), [&](int q) {
        if (!IsEnablePoint(q) || StoneAt(q) == NO_STONE || m_DolMuri[c].m_AreaMap[q]) return false;
        const int found = GetLinkGroupByStone(c, q);
        return found != CALC_NONE && !m_DolMuri[found].m_bDead &&
               (!sameColour || m_DolMuri[found].m_nColor == m_DolMuri[c].m_nColor);
    });
}

// Marks the empty points around the stones of c in m_RoundEmptyMap. Returns how many of them are new.
int CCalcEyes::ChangeAllRoundEmptyByThisGroup(int c) {
    DOLMURI_INFO& cluster = m_DolMuri[c];
    int count = 0;
    for (int p : Marked(cluster.m_StoneMap)) {
        for (int q : AllAround(p)) {
            if (OrgStoneAt(q) != NO_STONE || cluster.m_RoundEmptyMap[q]) continue;
            cluster.m_RoundEmptyMap[q] = 1;
            ++count;
        }
    }
    return count;
}
