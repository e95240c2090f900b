#include "GameLogic/Counting/eyes/Eyes.h"

// Whether an empty point in the area of a cluster is eye space, or the other side can still get there

// How strongly the other side presses on p with stones that can slide there along the first line. What they reach is no
// eye: "three liberties lose against four with a loose stone".
static int GetFirstLinePressure(CCalcEyes& engine, int c, int p, int colour) {
    const DOLMURI_INFO& cluster = engine.m_DolMuri[c];
    const int w = engine.m_nWidth, other = engine.GetAntiColor(colour);
    const auto is_live = [&](int q, int stone) { return engine.StoneAt(q) == stone && !cluster.m_InsideStoneMap[q]; };
    const auto on_second_line = [&engine](int q) {
        const int x = q % engine.m_nWidth, y = q / engine.m_nWidth;
        return x == 2 || y == 2 || x == engine.m_nWidth - 3 || y == engine.m_nWidth - 3;
    };
    int pressure = 0;

    if (const int corner = IsCornerPoint(p)) {
        const int beside = corner <= BOTTOM_LEFT ? 1 : -1, above = corner == TOP_LEFT || corner == TOP_RIGHT ? w : -w;
        for (const auto& [along, inward] : {std::pair(beside, above), std::pair(above, beside)}) {
            const int q = p + 2 * along + inward;
            if (!is_live(p + along, colour) && is_live(q, other) && on_second_line(q)) pressure += 5;
        }
        return pressure;
    }

    const int inward = engine.Inward(p), along = engine.Perpendicular(inward);
    for (int step : {-along, along}) {
        const int q = p + 2 * step + inward;
        // A stone of c beside p stops them: "corner: bent four with two outside liberties: alive".
        if (!engine.IsEnablePoint(p + step) || is_live(p + step, colour) || !engine.IsEnablePoint(q)) continue;
        const bool taken_off = engine.StoneAt(q) == NO_STONE && engine.OrgStoneAt(q) == other && IsCornerSidePoint(q) &&
                               !cluster.m_InsideStoneMap[q] && !engine.m_AtariAnswerMap[q] &&
                               !engine.m_CapturedStoneMap[q];
        if (taken_off || is_live(q, other)) pressure += 5;
        const int next = p + 2 * step;
        if (engine.StoneAt(q) == NO_STONE && on_second_line(q) && engine.IsEnablePoint(next) &&
            !is_live(next, colour) && is_live(p + 3 * step + inward, other))
            pressure += 3;
    }
    return pressure;
}

// Whether an empty point in the area of a cluster counts as its eye space. It does not if the other side touches it,
// nor if there are too many stones of the other side nearby: "two false eyes do not make one". There are few enough in
// "corner: the L group with two legs: alive".
int CCalcEyes::GetEnableEmptyType(int c, int p, int colour) {
    const DOLMURI_INFO& cluster = m_DolMuri[c];
    const int w = m_nWidth, other = GetAntiColor(colour);
    const auto is_live = [&](int q, int stone) { return StoneAt(q) == stone && !cluster.m_InsideStoneMap[q]; };

    for (int step : {1, -1, w, -w}) {
        const int n = p + step, across = Perpendicular(step);
        if (!IsEnablePoint(n)) continue;
        if (is_live(n, other)) return 0;
        // What stands behind a stone does not matter: "corner: rectangular six with two outside liberties: alive".
        if (StoneAt(n) != NO_STONE) {
            if (m_PreDansuStoneMap[n] && !m_AtariAnswerMap[p] && !IsRoundAllSameColor(n, p, colour, false)) return 0;
            continue;
        }
        if (!m_MapInfo1[MAP_AREA][n] || m_MapInfo1[MAP_COLOR][n] == other) return 0;
        if (is_live(n - across, other) || is_live(n + across, other)) return 0;
        if (IsEnablePoint(n + step) && (is_live(n + step, other) || IsSideOtherColorStone(c, n, colour))) return 0;
    }

    const bool first_line = IsSidePoint(p) || IsCornerPoint(p);
    int pressure = first_line ? GetFirstLinePressure(*this, c, p, colour) : 0;
    for (int q : Diagonals(p)) {
        if (is_live(q, other)) pressure += 5;
        // The other side cannot play where a stone stands: "four points in a row live".
        if (StoneAt(q) != NO_STONE || (m_PreDansuBackMap[q] && IsAllSameColorPointByOrigin(q, colour)) ||
            IsCheckHoGuPointOnly(q, colour))
            continue;
        const CCalcLend lend(this);
        if (OrgStoneAt(q) == NO_STONE) {
            m_pBadukEngine->ResetDansuMask();
            SetStone(q, other);
            const bool lost = m_pBadukEngine->CheckDansuNotOne(q, other);
            SetStone(q, NO_STONE);
            if (lost) continue;
        }
        // The other side can still play there: "9 lines, the only eye of a chain turns out false"
        if (!m_pBadukEngine->CheckSelfDeathPos(q, other, nullptr) && IsSideOtherColorStone(c, q, colour)) pressure += 3;
    }
    return pressure < (first_line ? 5 : 8);
}

// Whether the other side has a stone beside p that is not lost. See "9 lines, the only eye of a chain turns out false".
int CCalcEyes::IsSideOtherColorStone(int c, int p, int colour) {
    if (m_SelfPointAllMap[p] && m_SelfPointOwnerMap[p] != c) return 0;
    return AnyOf(Around(p),
                 [&](int q) { return StoneAt(q) == GetAntiColor(colour) && !m_DolMuri[c].m_InsideStoneMap[q]; });
}

int CCalcEyes::IsAllSameColorPointByOrigin(int p, int colour) {
    return !AnyOf(AllAround(p), [&](int q) { return OrgStoneAt(q) == GetAntiColor(colour); });
}
