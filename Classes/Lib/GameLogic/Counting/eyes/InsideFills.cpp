#include "GameLogic/Counting/eyes/Eyes.h"

// Ataris in the area of a cluster that encloses others: it defends its stones there, or takes what it can.

// Whether anything lies inside c that could cost it an eye
static int HasInsideToSearch(CCalcEyes& engine, int c) {
    const DOLMURI_INFO& cluster = engine.m_DolMuri[c];
    if (cluster.m_nDeadEmptyCount != 0) return 1;
    const bool weak_inside =
        AnyOf(Entries(cluster.m_nLinkCount, cluster.m_LinkGroup), [&engine](const LINK_GROUP_INFO& link) {
            const int g = link.m_nGroupIndex;
            if (!engine.IsEnableGroup(g) || !engine.m_DolMuri[g].m_bInsideGroup) return false;
            const int eyes = engine.GetPerfectHouseNum(g, true);
            int areas = 0, size = 0;
            return eyes == 0 ||
                   (eyes == 1 && engine.GetVSHouseNum(g, &areas) <= 1 && !engine.IsPerfactHouseByOne(g, &size));
        });
    return weak_inside || engine.HasOtherStoneInside(c);
}

// Where the other side would put a large group on the edge in atari, the cluster plays first.
int CCalcEyes::SearchInsideDansuPointAndFill(int c) {
    DOLMURI_INFO& cluster = m_DolMuri[c];
    const int other = GetAntiColor(cluster.m_nColor);
    if (cluster.m_nInsideDansuFillCount > 0 || !HasInsideToSearch(*this, c)) return 0;
    const CCalcLend lend(this);
    for (int p : Points()) {
        int side = CALC_NONE;
        // A trial on a point with a stone would remove it: "corner: bent four, three stones thrown in: dead".
        if (cluster.m_SelfPointMap[p] || IsCornerPoint(p) || IsSidePoint(p) || !cluster.m_AreaMap[p] ||
            StoneAt(p) != NO_STONE || cluster.m_InsideGroupFillMap[p] || m_DansuFillMap[p] || !IsSafeStone(p, other) ||
            IsNotSideLinkStone(p, other, &side) || side == CALC_NONE)
            continue;
        const int steps[] = {m_nWidth, 1, -m_nWidth, -1}, step = steps[side];
        const int q = p + step, across = Perpendicular(step);
        if (!IsEnablePoint(q) || !cluster.m_StoneMap[q] ||
            (StoneAt(q - across) != other && StoneAt(q + across) != other))
            continue;
        int stones = 0;
        SetStone(p, other);
        const bool in_atari = m_pBadukEngine->CheckDansu2(q, &stones, nullptr);
        SetStone(p, NO_STONE);
        if (!in_atari || stones < 5) continue;
        m_pBadukEngine->CalcAddStone(p, cluster.m_nColor, false);
        ++cluster.m_nInsideDansuFillCount;
        cluster.m_StoneMap[p] = 1;
        cluster.m_AbleEmptyMap[p] = 0;
        return 1;
    }
    return 0;
}

// Whether none of the clusters of the colour beside p both reaches the first line and is in one piece. `side` is the
// edge that the cluster looked at last reaches, counted from 0.
int CCalcEyes::IsNotSideLinkStone(int p, int colour, int* side) {
    for (int q : Around(p)) {
        const int k = StoneAt(q) == colour ? GetLinkGroupByStone(CALC_NONE, q) : int{CALC_NONE};
        if (!IsEnableGroup(k)) continue;
        const DOLMURI_INFO& cluster = m_DolMuri[k];
        *side = CALC_NONE;
        for (int s : Marked(cluster.m_StoneMap)) {
            if (!IsSidePoint(s)) continue;
            *side = IsSidePoint(s) - 1;
            break;
        }
        if (*side != CALC_NONE && cluster.m_nCrossPointCount == 0 && cluster.m_nCrossExtraCount == 0) return 0;
    }
    return 1;
}

static void MarkOutSideFill(CCalcEyes& engine, int c, int p) {
    DOLMURI_INFO& cluster = engine.m_DolMuri[c];
    if (!AnyOf(Entries(cluster.m_nOutSideFillCount, cluster.m_OutSideFill),
               [p](const POINT_GROUP_INFO& fill) { return fill.m_nPoint == p; }))
        Append(cluster.m_nOutSideFillCount, cluster.m_OutSideFill, {p, CALC_NONE});
    engine.m_OutSideFillMap[p] = 1;
    engine.m_OutSideFillColorMap[p] = static_cast<uint8_t>(cluster.m_nColor);
}

// The other side could capture a single stone of c at p. c connects there, but not in a false eye; if the only cluster
// inside makes the eye false, the other side captures.
static void DefendSingleStone(CCalcEyes& engine, int c, int p) {
    DOLMURI_INFO& cluster = engine.m_DolMuri[c];
    const int inside = cluster.m_nInsideGroupCount == 1 ? cluster.m_InsideGroup[0].m_nGroup : int{CALC_NONE};
    if (engine.IsEnableGroup(inside) &&
        AnyOf(Entries(cluster.m_nOkZipCount, cluster.m_OkZip),
              [&](const OKZIP_INFO& eye) { return eye.m_nPoint == p && eye.m_Target[0] == inside; })) {
        engine.m_pBadukEngine->CalcAddStone(p, engine.GetAntiColor(cluster.m_nColor), false);
        return;
    }
    if (engine.IsOkZipPointOnly(c, p)) return;
    engine.m_pBadukEngine->CalcAddStone(p, cluster.m_nColor, false);
    MarkOutSideFill(engine, c, p);
    engine.m_AddInputMap[p] = 1;
    ++cluster.m_nDansuFillCount;
    engine.m_AddInputColorMap[p] = static_cast<uint8_t>(cluster.m_nColor);
}

// Defends several stones at p. The cluster gains the points of the stones that this captures, and no more:
// "13 lines, a double atari in the upper side that nobody has played".
static void DefendStones(CCalcEyes& engine, int c, int p) {
    DOLMURI_INFO& cluster = engine.m_DolMuri[c];
    MarkOutSideFill(engine, c, p);
    engine.MarkFill(p, cluster.m_nColor);
    engine.m_DansuFillMap[p] = cluster.m_bDansuFillDone = 1;
    engine.m_DansuFillColorMap[p] = static_cast<uint8_t>(cluster.m_nColor);
    if (engine.m_pBadukEngine->CalcAddStoneExceptSelfDead(p, cluster.m_nColor) == 0) return;
    IntPlane taken = {};
    engine.m_pBadukEngine->GetBackUpMaskArray(taken);
    for (int q : engine.Points()) {
        if (!taken[q]) continue;
        cluster.m_AreaMap[q] = cluster.m_AbleEmptyMap[q] = cluster.m_AbleEmptyMap2[q] = 1;
        engine.m_MapInfo1[MAP_COLOR][q] = static_cast<uint8_t>(cluster.m_nColor);
        engine.m_MapInfo1[MAP_GROUP][q] = static_cast<uint8_t>(c);
    }
}

// Keeps the other side from capturing in the area of c. Returns 1 as soon as several stones were saved at once.
int CCalcEyes::SearchDansuPointAndFill(int c) {
    DOLMURI_INFO& cluster = m_DolMuri[c];
    const int other = GetAntiColor(cluster.m_nColor);
    if (!HasInsideToSearch(*this, c)) return 0;
    const CCalcLend lend(this);
    for (int p : Points()) {
        IntPlane captured = {};
        // A trial on a point with a stone would remove it:
        // "black stones at the bottom are dead, though they have room".
        if (cluster.m_SelfPointMap[p] || !cluster.m_AreaMap[p] || StoneAt(p) != NO_STONE ||
            cluster.m_InsideGroupFillMap[p] || m_DansuFillMap[p] || IsSafeSameColorPoint(p, cluster.m_nColor) ||
            !m_pBadukEngine->CheckCaptureInputStone(p, other, captured))
            continue;
        const auto stones = std::count_if(captured, captured + CALC_POINT_MAX, [](int mark) { return mark != 0; });
        if (stones == 1) {
            DefendSingleStone(*this, c, p);
        } else if (!AnyOf(Diagonals(p), [&](int q) { return IsEnablePoint(q) && cluster.m_InputStoneMap[q]; })) {
            DefendStones(*this, c, p);
            return 1;
        }
    }
    return 0;
}

// Whether p is a false eye, judged only by the points diagonal to it
int CCalcEyes::IsOkZipPointOnly(int c, int p) {
    const DOLMURI_INFO& cluster = m_DolMuri[c];
    const int other = GetAntiColor(cluster.m_nColor);
    const auto links = Entries(cluster.m_nLinkCount, cluster.m_LinkGroup);
    int held = 0, open = 0, entry = CALC_NONE;
    for (int q : Diagonals(p)) {
        if (!IsEnablePoint(q)) continue;
        if (StoneAt(q) != NO_STONE) {
            held += StoneAt(q) == other && !cluster.m_InsideStoneMap[q];
            continue;
        }
        if (AnyOf(links, [&](const LINK_GROUP_INFO& link) {
                return IsEnableGroup(link.m_nGroupIndex) && m_DolMuri[link.m_nGroupIndex].m_SelfPointMap[q];
            }))
            continue;
        const bool reachable = AnyOf(Around(q), [&](int n) {
            const int k = StoneAt(n) == other ? GetLinkGroupByStone(CALC_NONE, n) : int{CALC_NONE};
            return IsEnableGroup(k) && !m_DolMuri[k].m_bDead;
        });
        if (!reachable) continue;
        ++open;
        entry = q;
    }
    if (IsCornerPoint(p)) {
        if (held >= 1 || open == 0) return held >= 1;
        const CCalcLend lend(this);
        return !m_pBadukEngine->CheckDansuInputStone(entry, other, nullptr);
    }
    return IsSidePoint(p) ? held + open >= 1 : held >= 2 || (held == 1 && open >= 1);
}
