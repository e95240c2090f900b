#include "GameLogic/Counting/eyes/Eyes.h"

// An eye is false when the other side can force its owner to fill it, because it holds the diagonals around it.

// Whether the stone of t diagonal to p counts against c's eye there. It does not if t is so weak that c will capture
// it.
static int IsHeldDiagonal(CCalcEyes& engine, int c, int t, int p, bool equalHouse) {
    if (!engine.IsInsideGroupByThisGroup(c, t) || engine.m_DolMuri[t].m_bLiveByHouse) return 1;
    const int mine = engine.GetSelfDeadPointByTwoGroup(c, t, false),
              theirs = engine.GetSelfDeadPointByTwoGroup(t, c, false);
    if (mine >= 1 && (theirs == 0 || theirs == mine)) return 1;
    if (engine.m_BigAtariEscapeMap[p]) return 1;
    return equalHouse ? engine.m_DolMuri[c].m_nHouseNum == engine.m_DolMuri[t].m_nHouseNum
                      : engine.m_DolMuri[c].m_nHouseNum < engine.m_DolMuri[t].m_nHouseNum;
}

// Whether the empty point p is a false eye of c. That depends on who holds the diagonal points around it, and on how
// many of them the other side can still enter. equalHouse and linkAny choose how strictly the clusters inside c are
// judged.
int CCalcEyes::IsOkZipPoint(int c, int p, bool equalHouse, bool linkAny) {
    const DOLMURI_INFO& cluster = m_DolMuri[c];
    const int other = GetAntiColor(cluster.m_nColor);
    if (AnyOf(Around(p), [&](int q) { return StoneAt(q) == other && m_DeadStoneFlag[q] == 0; })) return 0;

    int held = 0, weak = 0, entries = 0, entry = CALC_NONE;
    const auto enter = [&](int q) {
        ++entries;
        entry = q;
    };
    for (int q : Diagonals(p)) {
        if (!IsEnablePoint(q)) continue;
        // A diagonal stone of its own does no harm: "one stone among six points does not kill".
        if (StoneAt(q) != NO_STONE && !m_PaeDeadMap[q]) {
            if (StoneAt(q) != other || cluster.m_InsideStoneMap[q]) continue;
            const int t = GetLinkGroupByStone(CALC_NONE, q);
            if (IsEnableGroup(t) && t != c) held += IsHeldDiagonal(*this, c, t, p, equalHouse);
            continue;
        }
        if (!linkAny && m_SelfDeadMap[q] && m_SelfDeadCountMap[q] > 1) continue;
        if ((m_PaeDeadMap[q] && GetRoundAntiColorCount(q, cluster.m_nColor, true) > 0) ||
            !ExapndOkZipCheckPointOneCross(c, q, other)) {
            ++weak;
            continue;
        }
        const int t = GetGroupIndexByStoneAreaExceptGroup(q, c);
        if (!IsEnableGroup(t)) continue;
        if (linkAny) {
            enter(q);
            continue;
        }
        if (AnyOf(Entries(cluster.m_nLinkCount, cluster.m_LinkGroup),
                  [&](const LINK_GROUP_INFO& link) { return m_DolMuri[link.m_nGroupIndex].m_SelfPointMap[q] != 0; })) {
            continue;
        }
        bool open = !IsInsideGroupByThisGroup(c, t);
        if (!open) {
            const int mine = GetSelfDeadPointByTwoGroup(c, t, false), theirs = GetSelfDeadPointByTwoGroup(t, c, false);
            open = !m_DolMuri[t].m_bLiveByHouse && mine >= 1 && mine == theirs;
            weak += m_DolMuri[t].m_bLiveByHouse || (mine >= 1 && theirs == 0) ||
                    cluster.m_nHouseNum < m_DolMuri[t].m_nHouseNum;
        }
        if (open && !ExpandOkZipCheckPoint(c, q, other)) enter(q);
    }

    if (IsCornerPoint(p)) {
        // The one diagonal point is the cluster's own: "a seki with one eye each".
        if (held > 0 || entries == 0) return held > 0;
        const CCalcLend lend(this);
        int stones = 0;
        return !m_pBadukEngine->CheckDansuInputStone(entry, other, &stones);
    }
    // On the first line one point is enough: "three liberties lose against four with a loose stone". Elsewhere it takes
    // two, of which one may still be open, or three open ones: "9 lines, the only eye of a chain turns out false".
    if (IsSidePoint(p)) return held + entries + weak >= 1;
    return held >= 2 || entries + weak >= (held == 1 ? 1 : 3);
}

// Whether fewer than two living stones of that colour stand beyond the empty neighbours of p. See
// "corner: bent four with two outside liberties: alive".
int CCalcEyes::ExapndOkZipCheckPointOneCross(int c, int p, int colour) {
    return CountIf(Around(p), [&](int q) {
               const int beyond = 2 * q - p;
               // A stone between keeps them off: "black stones at the bottom are dead, though they have room".
               if (StoneAt(q) != NO_STONE || StoneAt(beyond) != colour) return false;
               const int t = GetGroupIndexByStoneArea(beyond);
               return IsEnableGroup(t) && t != c && !m_DolMuri[t].m_bDead;
           }) < 2;
}

// Whether every living cluster of that colour beside p is a weak one inside c
int CCalcEyes::ExpandOkZipCheckPoint(int c, int p, int colour) {
    return !AnyOf(Around(p), [&](int q) {
        const int t = StoneAt(q) == colour ? GetLinkGroupByStone(CALC_NONE, q) : int{CALC_NONE};
        return IsEnableGroup(t) && t != c && !m_DolMuri[t].m_bDead && !IsInsideGroupByThisGroup(c, t);
    });
}

// A cluster with a stone beside p; stones that the engine itself has played don't count.
// See "9 lines, the only eye of a chain turns out false".
int CCalcEyes::GetGroupIndexByStoneAreaExceptGroup(int p, int except) {
    int found = CALC_NONE;
    if (!IsEnablePoint(p)) return found;
    for (int q : Around(p)) {
        if (!IsEnablePoint(q) || StoneAt(q) == NO_STONE || m_FillMarkMap[q]) continue;
        if (const int t = GetLinkGroupByStone(except, q); t != CALC_NONE) found = t;
    }
    return found;
}

int CCalcEyes::IsSideDoublePointOkzip(int c, int p, int colour) {
    return IsDiagonalPair(p, [&](int q) {
        const int t = StoneAt(q) == GetAntiColor(colour) ? GetLinkGroupByStone(c, q) : int{CALC_NONE};
        return IsEnableGroup(t) && m_DolMuri[t].m_nHouseNum > 1;
    });
}

// The list of a cluster's false eyes

static OKZIP_INFO FindOkZipTargets(CCalcEyes& engine, int c, int p) {
    OKZIP_INFO eye = NewOkZip(p);
    int targets[4] = {CALC_NONE, CALC_NONE, CALC_NONE, CALC_NONE};
    engine.GetOkZipTargetGroupAndArray(c, p, targets, eye.m_TargetPoint);
    std::copy(targets, targets + 4, eye.m_Target);
    return eye;
}

// Lists the false eyes of c, and whether c could simply capture the clusters that make them false.
void CCalcEyes::CheckAllInsideOkZipIndex(int c) {
    DOLMURI_INFO& cluster = m_DolMuri[c];
    const CCalcLend lend(this);
    for (int p : Marked(cluster.m_AreaMap)) {
        // A trial on a point with a stone would remove it:
        // "stones that gain enough liberties by connecting are still a move behind".
        if (OrgStoneAt(p) != NO_STONE || StoneAt(p) != NO_STONE) continue;
        // A point where the other side can play is not an eye: "corner: a bulky five, taken in the middle: dead".
        if (!m_pBadukEngine->CheckCaptureByOnlyInput(p, GetAntiColor(cluster.m_nColor))) continue;
        if (!IsOkZipPoint(c, p, true)) continue;
        OKZIP_INFO eye = FindOkZipTargets(*this, c, p);

        // Outside if c can capture none of the clusters that make it false; on the edge, one that it cannot capture is
        // enough.
        const bool inner = !IsCornerPoint(p) && !IsSidePoint(p);
        const bool first = IsEnableGroup(eye.m_Target[0]) ? IsFreeTarget(c, eye.m_Target[0]) : inner;
        bool outside = first;
        if (IsEnableGroup(eye.m_Target[1])) {
            const bool second = IsFreeTarget(c, eye.m_Target[1]);
            outside = inner ? first && second : first || second;
        }
        eye.m_nKind = outside ? OKZIP_OUTSIDE : OKZIP_INSIDE;
        if (!Append(cluster.m_nOkZipCount, cluster.m_OkZip, eye)) continue;
        m_OkZipMap[p] = 1;
        m_OkZipColorMap[p] = static_cast<uint8_t>(cluster.m_nColor);
    }
}

// Whether c cannot simply capture t
int CCalcEyes::IsFreeTarget(int c, int t) {
    if (t == c) return 0;
    const DOLMURI_INFO& target = m_DolMuri[t];
    if (target.m_nLinkCount != 1 || target.m_LinkGroup[0].m_nGroupIndex != c) return 1;
    return target.m_nLibertyCount > 2 &&
           !(target.m_nSelfPointInfoCount > 0 && m_DolMuri[c].m_nSelfPointInfoCount == 0 &&
             target.m_nSelfPointInfoCount + 2 * GetOkZipCountByTargetGroup(t, c) == target.m_nLibertyCount);
}

// Lists the false eyes that two or more living clusters hold.
void CCalcEyes::CheckAllReadyOkzipByOutSideGroup(int c) {
    DOLMURI_INFO& cluster = m_DolMuri[c];
    for (int p : Points()) {
        if (cluster.m_nReadyOkZipCount == CALC_LIST_MAX) return;
        if (!cluster.m_AreaMap[p] || OrgStoneAt(p) != NO_STONE || StoneAt(p) != NO_STONE) continue;
        if (!IsOkZipPoint(c, p, true)) continue;
        OKZIP_INFO eye = FindOkZipTargets(*this, c, p);
        eye.m_nKind = OKZIP_OUTSIDE;
        const int live = CountIf(eye.m_Target, [&](int t) {
            return IsEnableGroup(t) && t != c && !(HasInsideGroup(cluster, t) && m_DolMuri[t].m_nLinkCount == 1) &&
                   (m_DolMuri[t].m_nHouseNum > 1 || m_DolMuri[t].m_bLiveByHouse);
        });
        if (live >= 2) Append(cluster.m_nReadyOkZipCount, cluster.m_ReadyOkZip, eye);
    }
}

// Finds the clusters that make p a false eye, and the diagonal points where they do. First come clusters with a stone
// on such a point. If there is at most one, clusters beside the empty diagonal points are added. If that makes two, so
// are the clusters in whose area those points lie.
int CCalcEyes::GetOkZipTargetGroupAndArray(int c, int p, int targets[4], int points[8]) {
    int count = 0;
    const auto add = [&](int t, int q) {
        if (!IsEnableGroup(t) || count == 4) return;
        targets[count] = t;
        points[count++] = q;
    };
    for (int q : Diagonals(p)) {
        if (StoneAt(q) == GetAntiColor(m_DolMuri[c].m_nColor)) add(GetLinkGroupByStone(CALC_NONE, q), q);
    }
    if (count <= 1) {
        for (int q : Diagonals(p)) {
            if (StoneAt(q) == NO_STONE) add(GetGroupIndexByStoneAreaExceptGroup(q, c), q);
        }
    }
    if (count == 2) {
        for (int q : Diagonals(p)) {
            if (StoneAt(q) == NO_STONE) add(GetGroupIndexByStoneArea(q), q);
        }
    }
    return count;
}
