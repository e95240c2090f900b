#include "GameLogic/Counting/life/Life.h"

// Checks the eye spaces again and drops the points that the other side can reach. In most cases only the marks are
// cleared; RemoveAbleEmpty corrects the counts as well.

static void ClearAbleEmpty(DOLMURI_INFO& cluster, int p) { cluster.m_AbleEmptyMap[p] = cluster.m_AbleEmptyMap2[p] = 0; }

void CCalcLife::ResearchAbleEmptyHouseGroupAll() {
    for (int c = 0; c < m_nDolMuriCount; ++c) {
        const DOLMURI_INFO& cluster = m_DolMuri[c];
        const int groups = cluster.m_nStoneGroupCount;
        if (cluster.m_nStoneCount > 5) {
            if (cluster.m_nHouseNum > 2) continue;
            const bool solid = groups > 0 && cluster.m_nStoneCount / groups > 5 &&
                               cluster.m_nHouseNum - cluster.m_nSmallHouseNum > 1 && cluster.m_nHousePointCount > 1;
            if (solid && !AnyOf(Entries(cluster.m_nDeleteFromCount, cluster.m_DeleteFrom),
                                [&](int p) { return IsEnablePoint(p) && IsOkZipPoint(c, p, true, true); })) {
                continue;
            }
        }
        const int space = cluster.m_nEmptyCount;
        if ((space >= 1 && space <= 4) || (space <= 6 && groups > 1) || cluster.m_nHouseNum == 1) {
            ResearchAbleEmptyHouseGroup(c);
            ResearchAbleDeathHouseGroup(c);
        }
    }
}

// Whether p lies open on the first line, and the other side can jump in there
static int IsOpenBelow(CCalcLife& engine, int c, int p) {
    return engine.IsSidePoint(p) && engine.OrgStoneAt(p) == NO_STONE &&
           CountIf(engine.Around(p), [&](int q) { return engine.OrgStoneAt(q) == NO_STONE; }) > 2 &&
           engine.IsAbleEmptyDoubleHorceElepantRunCheck(c, p);
}

void CCalcLife::ResearchAbleEmptyHouseGroup(int c) {
    DOLMURI_INFO& cluster = m_DolMuri[c];
    const int colour = cluster.m_nColor;
    for (int p : Points()) {
        if (!cluster.m_AbleEmptyMap[p] || StoneAt(p) != NO_STONE || cluster.m_PreCheckAddValueMap[p] ||
            IsAllSameColorHouse(p, colour, CALC_NONE)) {
            continue;
        }
        if (!ResearchAbleEmptyRoundSearch(c, p) || !IsAllSameColorPointByCross(c, p, colour)) {
            ClearAbleEmpty(cluster, p);
        }
        if (ResearchAbleEmptyCenterByPreDansu(c, p)) RemoveAbleEmpty(cluster, p);
        if (IsSideCornerAbleToEmpty(c, p)) ClearAbleEmpty(cluster, p);
        if (IsSidePoint(p)) {
            if (IsCrossEmtpyAndSideOtherStone(c, p)) ClearAbleEmpty(cluster, p);
            if (cluster.m_nHorseRunClearCount == 0 && cluster.m_nDeadEmptyCount > 0 && IsAbleEmptyHorceRunCheck(c, p)) {
                ClearAbleEmpty(cluster, p);
                ++cluster.m_nHorseRunClearCount;
            }
            if (IsSidePreAddDansuInputPoint(p, colour)) {
                if (m_AtariAnswerMap[p] && m_AtariAnswerColorMap[p] == colour) continue;
                ClearAbleEmpty(cluster, p);
            }
        } else if (!IsCornerPoint(p) && !AnyOf(Around(p), [&](int q) { return cluster.m_AbleEmptyMap[q] != 0; }) &&
                   AnyOf(Around(p), [&](int q) { return IsOpenBelow(*this, c, q); })) {
            ClearAbleEmpty(cluster, p);
        }
        if (cluster.m_nStoneCount <= 5 && ResearchAbleEmptyRoundStoneContact(c, p) == 0) ClearAbleEmpty(cluster, p);
    }
}

void CCalcLife::ResearchAbleDeathHouseGroup(int c) {
    DOLMURI_INFO& cluster = m_DolMuri[c];
    for (int p : Marked(cluster.m_AbleEmptyMap2)) {
        if (IsSidePoint(p) && IsCrossStoneEnableGroup(c, p)) ClearAbleEmpty(cluster, p);
        if (ResearchAbleEmptyCenterByPreDansu(c, p)) RemoveAbleEmpty(cluster, p);
    }
}

// 1 if the other side cannot come near p. See "corner: five in a row, no outside liberties: alive".
int CCalcLife::ResearchAbleEmptyRoundSearch(int c, int p) {
    const DOLMURI_INFO& cluster = m_DolMuri[c];
    for (int direction = 0; direction < 4; ++direction) {
        const int q = Around(p)[direction];
        if (OrgStoneAt(q) != NO_STONE) continue;
        int mode = 2;
        // If p is closed on its other sides, only the points around q matter, not those beyond:
        // "a strip of dead stones in the upper right, and White has the lower right corner".
        if (GetAntiDirCheck(c, p, direction)) {
            mode = IsCornerPoint(p) ? 2 : 1;
        } else if (GetRoundSameColorCount(q, cluster.m_nColor, true) > 4) {
            continue;
        }
        if (!ResearchAbleEmptyRoundSearchColor(c, q, mode) &&
            AnyOf(Around(q), [&](int n) { return IsEnablePoint(n) && !cluster.m_AreaMap[n]; })) {
            return 0;
        }
    }
    return 1;
}

// Whether at most one point around p, not counting those in `direction`, is neither the cluster's nor eye space. See
// "a strip of dead stones in the upper right, and White has the lower right corner".
int CCalcLife::GetAntiDirCheck(int c, int p, int direction) {
    const DOLMURI_INFO& cluster = m_DolMuri[c];
    const int ahead = Around(p)[direction];
    return CountIf(AllAround(p), [&](int q) {
               if (!IsEnablePoint(q) || q == ahead || IsDirPoint(q, ahead)) return false;
               return StoneAt(q) != NO_STONE ? !cluster.m_AreaMap[q] : !cluster.m_AbleEmptyMap[q];
           }) < 2;
}

// 1 if the empty point p is hardly open towards the outside. Mode 2 looks one point further.
int CCalcLife::ResearchAbleEmptyRoundSearchColor(int c, int p, int mode) {
    const DOLMURI_INFO& cluster = m_DolMuri[c];
    const int other = GetAntiColor(cluster.m_nColor);
    int open = 0, last_open = 0;
    for (int q : Around(p)) {
        if (IsEnablePoint(q) && !cluster.m_AreaMap[q]) {
            if (OrgStoneAt(q) == other) open += 2;
            if (OrgStoneAt(q) == NO_STONE) {
                ++open;
                last_open = q;
            }
        }
        const int beyond = 2 * q - p;
        open += mode == 2 && IsEnablePoint(beyond) && !cluster.m_AreaMap[beyond];
    }
    if (!IsSidePoint(p)) return open < 2;

    // Along the first line, where the other side may slide in
    const int inward = Inward(p), along = Perpendicular(inward);
    for (int step : {along, -along}) {
        if (open == 1 && last_open == p + step) return 1;
        const int knight = p + 2 * step + inward;
        open += (OrgStoneAt(p + step) == NO_STONE || OrgStoneAt(p + step + inward) == NO_STONE) &&
                OrgStoneAt(knight) == other && !cluster.m_AreaMap[knight];
    }
    return open < 2;
}

// Whether the other side watches no empty point beside p. Tiger's mouths are safe. See
// "corner: the L group with two legs: alive".
int CCalcLife::IsAllSameColorPointByCross(int c, int p, int colour) {
    return !AnyOf(Around(p), [&](int q) {
        // A stone closes its side, whatever stands behind it: "corner: five in a row, no outside liberties: alive".
        if (StoneAt(q) != NO_STONE || IsCheckHoGuPointOnly(q, colour)) return false;
        const int watching = CountIf(AllAround(q), [&](int n) {
            return StoneAt(n) == GetAntiColor(colour) && !m_DolMuri[c].m_AbleEmptyMap2[n];
        });
        return watching > (IsSidePoint(q) ? 0 : 1);
    });
}

// Whether a point beside p is an atari point, and a living cluster stands next to it
int CCalcLife::ResearchAbleEmptyCenterByPreDansu(int c, int p) {
    const DOLMURI_INFO& cluster = m_DolMuri[c];
    const auto ataris = Entries(cluster.m_nAtariPointCount, cluster.m_AtariPoint);
    if (ataris.size() < 2) return 0;
    return AnyOf(Around(p), [&](int q) {
        if (!AnyOf(ataris, [q](const ATARI_POINT_INFO& atari) { return atari.m_nPoint == q; })) return false;
        return AnyOf(Around(q), [&](int n) {
            const int t = n == p || OrgStoneAt(n) == NO_STONE ? int{CALC_NONE} : GetLinkGroupByStone(c, n);
            return IsEnableGroup(t) && (m_DolMuri[t].m_nHouseNum >= 2 || m_DolMuri[t].m_bLiveByHouse);
        });
    });
}

// Whether p lies beside an open corner, and the other side stands across the corner from it. See
// "corner: the L group: dead".
int CCalcLife::IsSideCornerAbleToEmpty(int c, int p) {
    const int* found = std::find(SIDE_CORNER_ABLE_ARRAY1, SIDE_CORNER_ABLE_ARRAY1 + 8, p);
    const auto entry = found - SIDE_CORNER_ABLE_ARRAY1;
    if (entry == 8 || StoneAt(SIDE_CORNER_ABLE_ARRAY2[entry]) != NO_STONE ||
        StoneAt(SIDE_CORNER_ABLE_ARRAY3[entry]) != NO_STONE) {
        return 0;
    }
    const auto is_outside = [&](int q) {
        return StoneAt(q) == GetAntiColor(m_DolMuri[c].m_nColor) && !m_DolMuri[c].m_AreaMap[q];
    };
    const int near = SIDE_CORNER_ABLE_ARRAY4[entry], far = SIDE_CORNER_ABLE_ARRAY5[entry];
    return is_outside(near) || (StoneAt(near) == NO_STONE && is_outside(far));
}

int CCalcLife::IsCrossEmtpyAndSideOtherStone(int c, int p) {
    return AnyOf(Diagonals(p), [&](int q) { return StoneAt(q) == NO_STONE && IsCrossEmtpyAndSideOtherStoneSub(c, q); });
}

int CCalcLife::IsCrossEmtpyAndSideOtherStoneSub(int c, int p) {
    return AnyOf(Around(p), [&](int q) {
        const int t =
            StoneAt(q) == GetAntiColor(m_DolMuri[c].m_nColor) ? GetLinkGroupByStone(CALC_NONE, q) : int{CALC_NONE};
        return IsEnableGroup(t) && IsPerfectSafeHouse(t);
    });
}

int CCalcLife::IsSidePreAddDansuInputPoint(int p, int colour) {
    return AnyOf(Around(p), [&](int q) {
        return (IsSidePoint(q) || IsCornerPoint(q)) && m_DansuDeleteMap[q] && m_DansuDeleteColorMap[q] == colour;
    });
}

int CCalcLife::ResearchAbleEmptyRoundStoneContact(int c, int p) {
    return CountIf(AllAround(p), [&](int q) { return OrgStoneAt(q) != NO_STONE && m_DolMuri[c].m_StoneMap[q]; });
}

// Whether a stone of the other side diagonal to p has room to live
int CCalcLife::IsCrossStoneEnableGroup(int c, int p) {
    return AnyOf(Diagonals(p), [&](int q) {
        if (OrgStoneAt(q) != GetAntiColor(m_DolMuri[c].m_nColor)) return false;
        const int t = GetLinkGroupByStone(c, q);
        if (!IsEnableGroup(t)) return false;
        const DOLMURI_INFO& other = m_DolMuri[t];
        return other.m_nHouseNum >= 2 || other.m_bLiveByHouse || other.m_nEmptyCount > 6 ||
               other.m_nInsideGroupCount > 1 || (other.m_nEmptyCount > 3 && other.m_nHouseShape == SHAPE_NONE) ||
               (other.m_nHouseNum == 1 && GetMakingDansuPointCountByGroup(t) > 0);
    });
}

// Eye space for a cluster that has lost all of it

void CCalcLife::ReviveAbleEmptyGroup(int c) {
    DOLMURI_INFO& cluster = m_DolMuri[c];
    const int colour = cluster.m_nColor;
    for (int p : Marked(cluster.m_EmptyMap)) {
        bool revived;
        if (IsCornerPoint(p)) {
            revived = IsAllSameColorPointByCorner(c, p, colour);
        } else if (IsSidePoint(p)) {
            const auto self_points = Entries(cluster.m_nSelfPointInfoCount, cluster.m_SelfPointInfo);
            revived = IsAllSameColorPointBySide(c, p, colour) && IsAllSameColorPointByCross(c, p, colour) &&
                      !AnyOf(self_points, [](const SELF_POINT_INFO& self) {
                          return self.m_nCapturePointCount > 0 && IsCornerSidePoint(self.m_CapturePoint[0]);
                      });
        } else {
            revived = IsAllSameColorPoint(p, colour) && IsAllSameColorPointByCross(c, p, colour);
        }
        if (revived && !IsOkZipPoint(c, p)) cluster.m_AbleEmptyMap[p] = 1;
    }
}

int CCalcLife::IsAllSameColorPointBySide(int c, int p, int colour) {
    const int own = CountIf(Around(p), [&](int q) { return StoneAt(q) == colour; });
    const int empty = CountIf(Around(p), [&](int q) { return StoneAt(q) == NO_STONE && m_DolMuri[c].m_AreaMap[q]; });
    return own > 1 && own + empty > 2;
}

int CCalcLife::IsAllSameColorPointByCorner(int, int p, int colour) {
    return CountIf(Around(p), [&](int q) { return StoneAt(q) == colour; }) > 1;
}

// An eye of two points does not count if the other side can give atari from a point beside it.
void CCalcLife::CheckTwoPointHouseDisable(int c) {
    DOLMURI_INFO& cluster = m_DolMuri[c];
    const CCalcLend lend(this);
    for (int p : Points()) {
        int liberty = CALC_NONE;
        if (!cluster.m_EmptyMap[p] || cluster.m_AbleEmptyMap[p] || StoneAt(p) != NO_STONE ||
            !m_pBadukEngine->CheckDansuPointByInput(p, GetAntiColor(cluster.m_nColor), &liberty, nullptr)) {
            continue;
        }
        const auto starts_there = [liberty](const EMPTY_AREA_INFO& area) {
            return area.m_nSize == 2 && area.m_nSeed == liberty;
        };
        if (cluster.m_AbleEmptyMap[liberty] &&
            AnyOf(Entries(cluster.m_nEmptyAreaCount, cluster.m_EmptyArea), starts_there)) {
            RemoveAbleEmpty(cluster, liberty);
        }
    }
}
