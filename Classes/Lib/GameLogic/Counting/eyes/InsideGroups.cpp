/*
 * Plays out on the board how a cluster that encloses weak enemies is hemmed in, then recomputes
 * its eye space from the position that results. After an entry test, the outside liberties are
 * marked in m_InsideGroupFillMap or, where a stone would stand in atari, played at once. The
 * marked points are then filled, and the atari searches run on that board. Last, the stones on
 * marked points are lifted and the cluster's maps are rebuilt. The steps depend on this order,
 * because each reads the marks and stones left by the one before.
 */
#include "GameLogic/Counting/eyes/Eyes.h"

// A cluster that encloses weak clusters may be surrounded itself. The other side fills its outside liberties, both play
// the ataris around the clusters inside, then its eye space is looked at again.

// Whether c has at most one eye and holds others inside, and no neighbour is easier to capture
static int CanBeSurrounded(CCalcEyes& engine, int c, bool stage6) {
    const DOLMURI_INFO& cluster = engine.m_DolMuri[c];
    const int liberties = cluster.m_nLibertyCount, self_points = cluster.m_nSelfPointInfoCount;
    if (liberties < 2 || cluster.m_nLinkCount == 1) return 0;
    const int inside = cluster.m_nInsideGroupCount == 1 ? cluster.m_InsideGroup[0].m_nGroup : int{CALC_NONE};
    if (engine.IsEnableGroup(inside)) {
        const DOLMURI_INFO& other = engine.m_DolMuri[inside];
        if (stage6 && cluster.m_nOutSideFillCount > 0 &&
            (other.m_nStoneCount >= 6 || (other.m_nStoneCount == 3 && other.m_nStoneGroupCount == 1 &&
                                          other.m_nRoundEmptyCount == 2 && engine.HasOutSideFillBetween(c, inside))))
            return 0;
        // The gap must be at least two: with 5 liberties for c, an enclosed cluster with 3 stops
        // the search here (3 < 4), while one with 4 does not.
        if (other.m_nLibertyCount < liberties - 1 &&
            AnyOf(Entries(cluster.m_nOkZipCount, cluster.m_OkZip),
                  [](const OKZIP_INFO& eye) { return eye.m_nKind == OKZIP_INSIDE; }))
            return 0;
    }
    const int eyes = engine.GetPerfectHouseNum(c, true);
    if (eyes > 1) return 0;
    const bool weak_inside =
        AnyOf(Entries(cluster.m_nLinkCount, cluster.m_LinkGroup), [&](const LINK_GROUP_INFO& link) {
            const int g = link.m_nGroupIndex;
            if (!engine.IsEnableGroup(g) || !engine.IsInsideGroupByThisGroup(c, g)) return false;
            const int its_eyes = engine.GetPerfectHouseNum(g, true);
            int size = 0;
            return its_eyes == 0 || (its_eyes == 1 && !engine.IsPerfactHouseByOne(g, &size));
        });
    // More than one eye has already been refused. So a weak cluster inside counts only while c has
    // no eye, and without such a cluster one eye is tolerated but an enemy stone must stand in the
    // area.
    if (weak_inside ? eyes == 1 : !engine.HasOtherStoneInside(c)) return 0;
    // Reached with every liberty a self point, c goes on only if it has no house and at least one
    // of those points is not wedged against the enclosed cluster.
    if (liberties == self_points &&
        (cluster.m_nHouseNum != 0 || engine.GetAllSelfPointIsInsideGroupAttach(c) == liberties))
        return 0;
    return engine.IsThisGroupIsMinRestCountByDirGroup(c) &&
           !(self_points != 0 && self_points == cluster.m_nBothLibertyCount);
}

void CCalcEyes::CheckAllInsideGroupByOtherOutSide(int c, bool stage6) {
    // A cluster with nothing inside is left alone: "no eyes, two liberties against three".
    if (!CanBeSurrounded(*this, c, stage6)) return;
    DOLMURI_INFO& cluster = m_DolMuri[c];
    for (int p : Marked(cluster.m_StoneMap)) CheckOutSideAreaPoint(c, p, cluster.m_nColor);
    FillOutSideByInsideGroup(c, GetAntiColor(cluster.m_nColor));
    // The first pass runs even if m_bDansuFillDone is already set. After that the flag, which
    // DefendStones sets when several stones are saved, ends the loop, and four passes are the
    // limit.
    for (int pass = 0; pass == 0 || (pass < 4 && !cluster.m_bDansuFillDone); ++pass) {
        SearchInsideDansuPointAndFill(c);
        SearchDansuPointAndFill(c);
    }
    // Lifts the fill stones of both colours, since c's own fill stones are not in m_StoneMap yet.
    // Stones played without a mark stay and shape the new eye space. This must come before the
    // recheck, which reads the board and rewrites m_StoneMap.
    for (int p : Points()) {
        if (cluster.m_InsideGroupFillMap[p] && !cluster.m_StoneMap[p]) SetStone(p, NO_STONE);
    }
    ReCheckOneDolMuriByEmpty(c);
}

int CCalcEyes::HasOtherStoneInside(int c) {
    const DOLMURI_INFO& cluster = m_DolMuri[c];
    return AnyOf(Points(), [&](int p) { return cluster.m_AreaMap[p] && StoneAt(p) == GetAntiColor(cluster.m_nColor); });
}

// Whether a capture point that stage 5 has played lies between c and t
int CCalcEyes::HasOutSideFillBetween(int c, int t) {
    const DOLMURI_INFO& cluster = m_DolMuri[c];
    return AnyOf(Entries(cluster.m_nOutSideFillCount, cluster.m_OutSideFill), [&](const POINT_GROUP_INFO& fill) {
        // The first cluster met stays in first, while each later one overwrites last. The pair may
        // come in either order.
        int first = CALC_NONE, last = CALC_NONE;
        for (int q : Around(fill.m_nPoint)) {
            const int k = IsEnablePoint(q) && OrgStoneAt(q) != NO_STONE ? GetGroupIndexByStoneArea(q) : int{CALC_NONE};
            if (IsEnableGroup(k)) (first == CALC_NONE ? first : last) = k;
        }
        return (first == c && last == t) || (first == t && last == c);
    });
}

// Counts the self points that have around them both a stone of the enclosed cluster and either a
// stone of c or the edge of the board.
int CCalcEyes::GetAllSelfPointIsInsideGroupAttach(int c) {
    const DOLMURI_INFO& cluster = m_DolMuri[c];
    const int t = cluster.m_nInsideGroupCount == 1 ? cluster.m_InsideGroup[0].m_nGroup : int{CALC_NONE};
    // The full liberty count serves as the answer "all of them", so without exactly one enclosed
    // cluster, or with unequal house numbers, CanBeSurrounded refuses c when every liberty is a
    // self point.
    if (!IsEnableGroup(t) || m_DolMuri[t].m_nHouseNum != cluster.m_nHouseNum) return cluster.m_nLibertyCount;
    return CountIf(Entries(cluster.m_nSelfPointInfoCount, cluster.m_SelfPointInfo), [&](const SELF_POINT_INFO& self) {
        const auto around = AllAround(self.m_nPoint);
        return AnyOf(around, [&](int q) { return !IsEnablePoint(q) || cluster.m_StoneMap[q]; }) &&
               AnyOf(around, [&](int q) { return IsEnablePoint(q) && m_DolMuri[t].m_StoneMap[q]; });
    });
}

// Whether no neighbour that must fight for its life has fewer liberties than c
int CCalcEyes::IsThisGroupIsMinRestCountByDirGroup(int c) {
    const DOLMURI_INFO& cluster = m_DolMuri[c];
    return !AnyOf(Entries(cluster.m_nLinkCount, cluster.m_LinkGroup), [&](const LINK_GROUP_INFO& link) {
        const int g = link.m_nGroupIndex;
        if (!IsEnableGroup(g) || IsInsideGroupByThisGroup(c, g) || GetPerfectHouseNum(g, true) > 1) return false;
        const DOLMURI_INFO& other = m_DolMuri[g];
        // A neighbour with this much room, or one that can put more than six stones in atari, is
        // not in a race with c, so its liberties are not compared.
        if (other.m_nAbleEmptyCount2 > 6 || (other.m_nAbleEmptyCount2 == 5 && other.m_nHouseShape == SHAPE_NONE) ||
            AnyOf(Entries(other.m_nDansuPointCount, other.m_DansuPoint),
                  [](const DANSU_POINT_INFO& atari) { return atari.m_nStones > 6; }))
            return false;
        // The neighbour is also passed over if a third cluster has a self point facing it, unless
        // that third cluster has more houses than the neighbour or lives with more than six
        // points.
        for (int m = 0; m < m_nDolMuriCount; ++m) {
            const DOLMURI_INFO& third = m_DolMuri[m];
            if (m == g || m == c || third.m_nHouseNum > other.m_nHouseNum ||
                (third.m_bLiveByHouse && third.m_nHouseSpaceCount > 6))
                continue;
            if (AnyOf(Entries(third.m_nSelfPointInfoCount, third.m_SelfPointInfo),
                      [g](const SELF_POINT_INFO& self) { return self.m_nPartner == g; }))
                return false;
        }
        // Equal liberties do not count against c: 4 against 4 passes, 4 against 3 fails.
        return cluster.m_nLibertyCount > other.m_nLibertyCount;
    });
}

// Marks the liberties of the stone at p that lead outside, so that they are filled. Where a stone would stand in atari,
// it is played out here. If others were filled, White would die in "one stone among six points does not kill".
void CCalcEyes::CheckOutSideAreaPoint(int c, int p, int colour) {
    DOLMURI_INFO& cluster = m_DolMuri[c];
    const int other = GetAntiColor(colour);
    for (int q : Around(p)) {
        // A trial on a point with a stone would remove it: "9 lines, a seki around five stones".
        if (StoneAt(q) != NO_STONE ||
            (!IsOtherColorStoneSide(c, q, colour) && !IsDansuedPointOtherColorCross(c, q, colour)))
            continue;
        const CCalcLend lend(this);
        if (cluster.m_SelfPointMap[q]) {
            const auto points = Entries(cluster.m_nSelfPointInfoCount, cluster.m_SelfPointInfo);
            const auto self = std::find_if(points.begin(), points.end(),
                                           [q](const SELF_POINT_INFO& entry) { return entry.m_nPoint == q; });
            const int next = self == points.end() ? 0 : self->m_CapturePoint[0];
            m_pBadukEngine->CalcAddStone(q, other, false);
            // The reply is left out only when it would be self-capture or self-atari for c but not
            // for the other side.
            if (IsEnablePoint(next) && (!m_pBadukEngine->CheckSelfCaptureOrDansu(next, colour) ||
                                        m_pBadukEngine->CheckSelfCaptureOrDansu(next, other)))
                m_pBadukEngine->CalcAddStone(next, colour, false);
        } else if (m_pBadukEngine->CheckDansuByOne(q, other, nullptr, nullptr)) {
            m_pBadukEngine->CalcAddStone(q, colour, false);
        } else {
            // Only marked here; FillOutSideByInsideGroup decides later which stone, if any, goes
            // on the point.
            cluster.m_InsideGroupFillMap[q] = 1;
            if (!IsCornerSidePoint(q)) continue;
            // The first table is read in pairs, and entry ^ 1 gives the other half of a pair: 0
            // and 1, 6 and 7. The point must be among the eight entries, as a miss would give
            // entry 8 and index beyond them.
            const auto entry =
                std::find(SIDE_CORNER_ABLE_ARRAY1, SIDE_CORNER_ABLE_ARRAY1 + 8, q) - SIDE_CORNER_ABLE_ARRAY1;
            cluster.m_InsideGroupFillMap[SIDE_CORNER_ABLE_ARRAY1[entry ^ 1]] = 1;
            cluster.m_InsideGroupFillMap[SIDE_CORNER_ABLE_ARRAY2[entry]] = 1;
        }
    }
}

// Whether p leads outside. See "one stone among six points does not kill".
int CCalcEyes::IsOtherColorStoneSide(int c, int p, int colour) {
    const DOLMURI_INFO& cluster = m_DolMuri[c];
    return AnyOf(Around(p), [&](int q) {
        // An empty neighbour leads outside only if it is neither in the area of c nor next to a
        // cluster that c encloses.
        if (StoneAt(q) == NO_STONE) return !cluster.m_AreaMap[q] && !IsInsideGroupEmpty(c, q);
        if (StoneAt(q) != GetAntiColor(colour) || cluster.m_InsideStoneMap[q]) return false;
        const int k = GetLinkGroupByStone(c, q);
        // A stone with no usable cluster counts as outside.
        return !IsEnableGroup(k) || !IsInsideGroupByThisGroup(c, k);
    });
}

int CCalcEyes::IsInsideGroupEmpty(int c, int p) {
    return AnyOf(Around(p), [&](int q) {
        const int k = IsEnablePoint(q) && StoneAt(q) != NO_STONE ? GetLinkGroupByStone(c, q) : int{CALC_NONE};
        return IsEnableGroup(k) && IsInsideGroupByThisGroup(c, k);
    });
}

// Whether stones of clusters that c touches nowhere else stand on one side of p
int CCalcEyes::IsDansuedPointOtherColorCross(int c, int p, int colour) {
    const DOLMURI_INFO& cluster = m_DolMuri[c];
    const auto is_stranger = [&](int q) {
        const int k = OrgStoneAt(q) == GetAntiColor(colour) ? GetLinkGroupByStone(c, q) : int{CALC_NONE};
        return IsEnableGroup(k) && GetLinkListIndex(c, k) == CALC_NONE;
    };
    const auto is_open = [&](int q) {
        return OrgStoneAt(q) == NO_STONE && !IsCheckHoGuPointOnly(q, colour) && !cluster.m_EmptyMap[q];
    };
    for (int step : {1, -1, m_nWidth, -m_nWidth}) {
        const int across = Perpendicular(step);
        const int far = p + 2 * step, a = p + step - across, b = p + step + across;
        if (!IsEnablePoint(far) || !IsEnablePoint(a) || !IsEnablePoint(b)) continue;
        // With two strangers, the test needs one at far and one at a or b, with the remaining
        // diagonal open. If a and b were the two, neither would be empty and the sum would be 0.
        const int strangers = is_stranger(far) + is_stranger(a) + is_stranger(b);
        if (strangers > 2 || (strangers == 2 && is_open(a) + is_open(b) == 1)) return 1;
    }
    return 0;
}

// Fills the outside liberties of c. Inner liberties stay open: "one stone among six points does not kill".
void CCalcEyes::FillOutSideByInsideGroup(int c, int colour) {
    DOLMURI_INFO& cluster = m_DolMuri[c];
    const CCalcLend lend(this);
    for (int p : Points()) {
        // Points where the filling stone would itself be captured are left open.
        if (!cluster.m_InsideGroupFillMap[p] || cluster.m_StoneMap[p] || StoneAt(p) != NO_STONE ||
            m_pBadukEngine->CheckSelfCapture(p, colour))
            continue;
        int open = CALC_NONE;
        // An enemy stone at p would have a single liberty, so c takes p and the other side takes
        // the one open neighbour instead. That neighbour is marked too, so that its stone is
        // lifted with the rest.
        if (IsCheckHoGuAndFill(p, cluster.m_nColor, &open)) {
            SetStone(p, cluster.m_nColor);
            // The helper judged this point by OrgStoneAt, but the fill may have put a stone on it
            // since.
            if (StoneAt(open) != NO_STONE) continue;
            SetStone(open, colour);
            cluster.m_InsideGroupFillMap[open] = 1;
        } else if (!IsOnlyColorPoint(p, colour) && !(m_OneStoneAtariMap[p] && m_OneStoneAtariColorMap[p] == colour &&
                                                     IsOkZipCrossRoundByThisGroup(c, p))) {
            SetStone(p, colour);
        }
    }
    // c closes a false eye itself when the cluster it faces has two or more houses or lives by its
    // house. The mark makes this stone temporary.
    for (const OKZIP_INFO& eye : Entries(cluster.m_nOkZipCount, cluster.m_OkZip)) {
        const int g = eye.m_Target[0];
        if (!IsEnablePoint(eye.m_nPoint) || !IsEnableGroup(g) || m_AtariAnswerMap[eye.m_nPoint] ||
            StoneAt(eye.m_nPoint) != NO_STONE || (m_DolMuri[g].m_nHouseNum <= 1 && !m_DolMuri[g].m_bLiveByHouse))
            continue;
        SetStone(eye.m_nPoint, cluster.m_nColor);
        cluster.m_InsideGroupFillMap[eye.m_nPoint] = 1;
    }
}

// Returns 1 if exactly one neighbour on the board is empty and the others have the colour; points
// off the board are ignored, so in a corner one stone and one empty point are enough. *open is
// meaningful only after a 1, as it is also written before a second empty point makes the answer 0.
int CCalcEyes::IsCheckHoGuAndFill(int p, int colour, int* open) {
    int empty = 0;
    for (int q : Around(p)) {
        if (!IsEnablePoint(q) || OrgStoneAt(q) == colour) continue;
        if (OrgStoneAt(q) != NO_STONE || ++empty > 1) return 0;
        *open = q;
    }
    return empty == 1;
}

int CCalcEyes::IsOkZipCrossRoundByThisGroup(int c, int p) {
    return AnyOf(Diagonals(p), [&](int q) { return IsEnablePoint(q) && IsRegistOkZipPoint(c, q); });
}

// Finds the eye space of c again, on the board as it is now.
void CCalcEyes::ReCheckOneDolMuriByEmpty(int c) {
    DOLMURI_INFO& cluster = m_DolMuri[c];
    for (int p : Points()) {
        // Both maps are limited to m_AreaMap, so stones played outside the area do not join the
        // cluster.
        cluster.m_StoneMap[p] = cluster.m_AreaMap[p] && StoneAt(p) == cluster.m_nColor;
        cluster.m_EmptyMap[p] = cluster.m_AreaMap[p] && StoneAt(p) == NO_STONE;
        cluster.m_AbleEmptyMap[p] = cluster.m_AbleEmptyMap2[p] = 0;
    }
    // Points are classified only after the maps are complete, so the result does not rest on a mix
    // of old and new entries.
    for (int p : Points()) {
        if (cluster.m_EmptyMap[p] && !IsSideDoublePointOkzipBySide(c, p, cluster.m_nColor))
            cluster.m_AbleEmptyMap[p] = static_cast<uint8_t>(GetEnableEmptyType(c, p, cluster.m_nColor));
    }
    ListEyeSpace(c);
}

int CCalcEyes::IsSideDoublePointOkzipBySide(int c, int p, int colour) {
    return AnyOf(Around(p), [&](int q) {
        // Points in m_FillMarkMap are judged by StoneAt, the rest by OrgStoneAt.
        return IsEnablePoint(q) && (m_FillMarkMap[q] ? StoneAt(q) : OrgStoneAt(q)) == 0 &&
               IsSideDoublePointOkzip(c, q, colour);
    });
}
