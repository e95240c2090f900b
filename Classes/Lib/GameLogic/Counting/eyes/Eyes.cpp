#include "GameLogic/Counting/eyes/Eyes.h"

// Counts the eyes that a cluster already has. Each is an enclosed area of its eye space.

// Plane of m_CheckMask: points that some area has reached
enum { REACHED = 4 };

// Remembers the marks of the areas grown so far. If the next area turns out to be no eye, TakeBack removes its marks,
// so that its other points are tried.
class CAreaMarks {
public:
    explicit CAreaMarks(CCalcEyes* engine) : m_pEngine(engine) {
        std::memcpy(m_Reached, engine->m_CheckMask[REACHED], sizeof m_Reached);
        std::memcpy(m_EyeAreas, engine->m_CheckMask[EYE_AREAS], sizeof m_EyeAreas);
    }
    void TakeBack() const {
        std::memcpy(m_pEngine->m_CheckMask[REACHED], m_Reached, sizeof m_Reached);
        std::memcpy(m_pEngine->m_CheckMask[EYE_AREAS], m_EyeAreas, sizeof m_EyeAreas);
    }

private:
    CCalcEyes* m_pEngine;
    BytePlane m_Reached, m_EyeAreas;
};

// Counts enclosed areas that are no false eyes and that no other cluster touches. Also counts points from which stones
// of the cluster were taken off, if only its own stones stand around.
int CCalcEyes::GetPerfectHouseNum(int c, bool recount) {
    DOLMURI_INFO& cluster = m_DolMuri[c];
    ClearCheckMask();
    m_nHouseMaskCluster = c;
    cluster.m_nSmallHouseNum = 0;
    cluster.m_nHousePointCount = 0;
    ClearMask(cluster.m_HousePointMap);

    int eyes = 0;
    for (int p : Points()) {
        // Eye space only, and each area of it once:
        // "corner: the L group, no outside liberties: dead", "corner: the L group: dead"
        if ((!cluster.m_AbleEmptyMap[p] && !cluster.m_AbleEmptyMap2[p]) || m_CheckMask[REACHED][p]) continue;
        if (m_DansuPointMap[p] && !m_OkZipMap[p] && !IsCornerPoint(p) && !IsSidePoint(p) &&
            !IsRoundAllSameColor(CALC_NONE, p, cluster.m_nColor, false)) {
            continue;
        }
        // A false eye does not count, such as White's point beside the loose stone in
        // "three liberties lose against four with a loose stone".
        if (IsOkZipPoint(c, p) || !IsNotAttachOtherGroupStone(c, p)) continue;
        if (recount && (m_PreYangDansuMap[p] || AnyOf(Around(p), [&](int q) { return m_PreYangDansuMap[q] != 0; })) &&
            !(cluster.m_nHouseNum >= 1 && m_AtariAnswerMap[p])) {
            cluster.m_AbleEmptyMap[p] = cluster.m_AbleEmptyMap2[p] = 0;
        }

        const CAreaMarks before(this);
        bool small = false;
        if (CheckAllEmptyHouseMask(c, p, &small) == CALC_NONE) {
            before.TakeBack();
            continue;
        }
        const bool alone = !AnyOf(Around(p), [&](int q) { return cluster.m_AbleEmptyMap[q] == 1; });
        if (alone && OrgStoneAt(p) == NO_STONE &&
            (GetRoundSameColorCountByOriginal(c, p) == 0 || !CheckTwoDepthIsSameArea(c, p))) {
            before.TakeBack();
            continue;
        }
        ++eyes;
        AddHousePoints(c);
        if (!small) continue;
        ++cluster.m_nSmallHouseNum;
        if (alone && cluster.m_nEmptyCount > 1 && CountMask(cluster.m_AbleEmptyMap) > 1 &&
            AnyOf(CORNER_EDGE_ARRAY2, [p](int q) { return q == p; })) {
            cluster.m_nHouseCornerFlag = 1;
        }
    }

    for (int p : Marked(cluster.m_StoneMap)) {
        // Only where stones were taken off: "two false eyes do not make one"
        if (StoneAt(p) != NO_STONE || cluster.m_AbleEmptyMap[p] || cluster.m_AbleEmptyMap2[p] ||
            !IsAllSameColorPoint(p, cluster.m_nColor) || IsOkZipPoint(c, p)) {
            continue;
        }
        bool small = false;
        if (CheckAllEmptyHouseMask(c, p, &small) == CALC_NONE) continue;
        ++eyes;
        AddHousePoints(c);
    }
    return eyes;
}

// Whether c has two eyes, or one that makes two whoever moves first
int CCalcEyes::IsPerfectSafeHouse(int c) {
    const int eyes = GetPerfectHouseNum(c, true);
    int scratch = 0;
    return eyes > 1 || (eyes == 1 && IsPerfactHouseByOne(c, &scratch));
}

// Adds the area grown last to the points of the eyes.
void CCalcEyes::AddHousePoints(int c) {
    DOLMURI_INFO& cluster = m_DolMuri[c];
    for (int p : Marked(m_CheckMask[GROWN_AREA])) {
        if (cluster.m_HousePointMap[p]) continue;
        cluster.m_HousePointMap[p] = 1;
        Append(cluster.m_nHousePointCount, cluster.m_HousePoint, p);
    }
}

// Counts the points around p with a stone that c has in the given position, or where c can give atari to two or more
// stones. A single point needs some to be an eye: "an inner eye past one stone of the other side".
int CCalcEyes::GetRoundSameColorCountByOriginal(int c, int p) {
    const DOLMURI_INFO& cluster = m_DolMuri[c];
    return CountIf(AllAround(p), [&](int q) {
        return OrgStoneAt(q) == cluster.m_nColor ||
               AnyOf(Entries(cluster.m_nDansuPointCount, cluster.m_DansuPoint),
                     [q](const DANSU_POINT_INFO& atari) { return atari.m_nInputPoint == q && atari.m_nStones > 1; });
    });
}

// Grows the eye space from p and returns its size. If other stones open the area, it is small below four points, and a
// single point is no eye at all.
int CCalcEyes::CheckAllEmptyHouseMask(int c, int p, bool* small) {
    uint8_t* area = m_CheckMask[GROWN_AREA];
    ClearMask(area);
    area[p] = 1;
    bool open = false;
    const int size = FloodMask(area, [&](int q) { open |= !CheckFourDirMaskByHouse(c, q); });
    *small = open && size < 4;
    return open && size < 2 ? int{CALC_NONE} : size;
}

// Adds the points around p that belong to the area. 0 if p has a way out and none of the added points holds a stone.
int CCalcEyes::CheckFourDirMaskByHouse(int c, int p) {
    const DOLMURI_INFO& cluster = m_DolMuri[c];
    bool by_stones = false, open = false;
    for (int q : Around(p)) {
        if (!IsEnablePoint(q) || (StoneAt(q) == NO_STONE && m_CheckMask[GROWN_AREA][q])) continue;
        const int stone = StoneAt(q);
        bool joins = cluster.m_AbleEmptyMap2[q] != 0;
        // A point beside the eye space may join two areas into one eye:
        // "a strip of dead stones in the upper right, and White has the lower right corner".
        if (!joins && stone == NO_STONE) joins = IsAbleEmptySide(c, q);
        if (!joins && stone == cluster.m_nColor) {
            joins =
                !m_DansuDeleteMap[q] && !m_PreOkZipFillMap[q] &&
                AnyOf(Entries(cluster.m_nAtariPointCount, cluster.m_AtariPoint),
                      [&](const ATARI_POINT_INFO& atari) { return atari.m_nPoint == q && atari.m_nColor == stone; });
        }
        // The next point of an eye is no way out: "corner: two points: dead".
        if (joins) {
            m_CheckMask[GROWN_AREA][q] = m_CheckMask[REACHED][q] = m_CheckMask[EYE_AREAS][q] = 1;
            by_stones |= stone != NO_STONE;
        } else {
            open |= stone != cluster.m_nColor;
        }
    }
    // Closed all around: "an inner eye past one stone of the other side"
    return by_stones || !open;
}

// Whether p can belong to an eye. Enough of its neighbours must be the cluster's, or at least out of reach of the
// others.
int CCalcEyes::IsAbleEmptySide(int c, int p) {
    const DOLMURI_INFO& cluster = m_DolMuri[c];
    const int safe = CountIf(Around(p), [&](int q) {
        return IsEnablePoint(q) &&
               (cluster.m_AbleEmptyMap[q] == 1 || StoneAt(q) == cluster.m_nColor ||
                (GetRoundAntiColorCount(q, cluster.m_nColor, false) == 0 && GetRoundAntiEmptyColorCount(c, q) <= 2));
    });
    if (IsCornerPoint(p)) return safe >= 1;
    // One side may be open, as at the only eye of the dead white stones in
    // "White is dead on the right, Black on the left".
    if (!IsSidePoint(p)) return safe >= 3;
    // A point on the first line may join two areas, too. Otherwise Black would have two eyes in the corner, not one:
    // "a strip of dead stones in the upper right, and White has the lower right corner".
    return safe >= 2 && !AnyOf(Diagonals(p), [&](int q) {
               return StoneAt(q) == GetAntiColor(cluster.m_nColor) && !cluster.m_AbleEmptyMap[q];
           });
}

// Whether no much stronger cluster reaches the empty points beside p. A closed eye has no such points:
// "an inner eye past one stone of the other side".
int CCalcEyes::CheckTwoDepthIsSameArea(int c, int p) {
    return !AnyOf(Around(p), [&](int q) { return OrgStoneAt(q) == NO_STONE && CheckTwoDepthIsSameAreaSub(c, q); });
}

// Whether a cluster beside the empty point p has two eyes or more than twice the liberties of c
int CCalcEyes::CheckTwoDepthIsSameAreaSub(int c, int p) {
    for (int q : Around(p)) {
        const int stone = OrgStoneAt(q);
        if (!IsEnablePoint(q) || stone == m_DolMuri[c].m_nColor) continue;
        const int t = stone == NO_STONE ? GetGroupIndexByStoneArea(q) : GetLinkGroupByStone(CALC_NONE, q);
        if (!IsEnableGroup(t) || t == c || (stone == NO_STONE && !IsTwoStoneAttachByGroup(t, q))) continue;
        if (m_DolMuri[t].m_nHouseNum > 1 || m_DolMuri[t].m_nLibertyCount > 2 * m_DolMuri[c].m_nLibertyCount) return 1;
    }
    return 0;
}

// Whether no stone of another cluster touches p, not even diagonally across two empty points:
// "corner: two points: dead"
int CCalcEyes::IsNotAttachOtherGroupStone(int c, int p) {
    return !AnyOf(AllAround(p), [&](int q) {
        if (StoneAt(q) != GetAntiColor(m_DolMuri[c].m_nColor)) return false;
        // A diagonal stone does no harm if another stone stands between:
        // "an inner eye past one stone of the other side".
        if (!IsDirPoint(p, q)) {
            const auto [a, b] = Between(p, q);
            if (OrgStoneAt(a) != NO_STONE || OrgStoneAt(b) != NO_STONE) return false;
        }
        return GetLinkGroupByStone(c, q) != CALC_NONE;
    });
}

// Enclosed spaces, whichever cluster has their points

// Adds the empty points around p, whichever cluster has them. 0 if there is a stone of the other side outside the eye
// space, as where the corner is open in "the L group is dead".
int CCalcEyes::CheckFourDirMaskByHouse2(int c, int p, int colour) {
    for (int q : Around(p)) {
        if (!IsEnablePoint(q)) continue;
        const int stone = m_DolMuri[c].m_AbleEmptyMap2[q] ? NO_STONE : StoneAt(q);
        if (stone == GetAntiColor(colour)) return 0;
        if (stone == NO_STONE) m_CheckMask[GROWN_AREA][q] = m_CheckMask[REACHED][q] = 1;
    }
    return 1;
}

// Like CheckFourDirMaskByHouse2, but leaves out the areas that were measured before. Space that reaches the other side
// is no eye:
// "White is dead on the right, Black on the left".
int CCalcEyes::CheckFourDirMaskByHouse3(int c, int p, int colour) {
    for (int q : Around(p)) {
        if (!IsEnablePoint(q) || m_CheckMask[EYE_AREAS][q]) continue;
        const int stone = m_DolMuri[c].m_AbleEmptyMap2[q] ? NO_STONE : StoneAt(q);
        if (stone == GetAntiColor(colour)) return 0;
        if (stone == NO_STONE) m_CheckMask[GROWN_AREA][q] = m_CheckMask[REACHED][q] = 1;
    }
    return 1;
}

int CCalcEyes::CheckVSHouseRound(int c, int p) {
    uint8_t* area = m_CheckMask[GROWN_AREA];
    ClearMask(area);
    area[p] = 1;
    bool closed = true;
    const int size =
        FloodMask(area, [&](int q) { closed = closed && CheckFourDirMaskByHouse3(c, q, m_DolMuri[c].m_nColor); });
    // Open space is no eye. Otherwise the dead white stones could still make three in
    // "White is dead on the right, Black on the left".
    if (!closed) return CALC_NONE;
    for (int q : Points()) m_CheckMask[EYE_AREAS][q] |= area[q];
    return size;
}

// The size of a closed space next to p. Only empty points are tried, because a point beyond the edge would pass for
// such a space: "three liberties lose against four with a loose stone".
int CCalcEyes::CheckAllVSHouseRound(int c, int p) {
    for (int q : Around(p)) {
        if (StoneAt(q) != NO_STONE || m_CheckMask[EYE_AREAS][q]) continue;
        if (const int size = CheckVSHouseRound(c, q); size != CALC_NONE) return size;
    }
    return CALC_NONE;
}

// Steps of floods

void CCalcEyes::CheckFourDirMask2_2(int c, int p) {
    for (int q : Around(p)) {
        if (IsEnablePoint(q) && StoneAt(q) != NO_STONE && m_DolMuri[c].m_InsideStoneMap[q]) {
            m_CheckMask[GROWN_AREA][q] = m_CheckMask[REACHED][q] = 1;
        }
    }
}

// The shape ends where the eye space does: "corner: the L group with a leg, after the hane on the other side: dead".
void CCalcEyes::CheckFourDeathMask7(int c, int p) {
    for (int q : Around(p)) {
        if (!IsEnablePoint(q) || !m_DolMuri[c].m_AbleEmptyMap2[q]) continue;
        m_ShapeMask[SHAPE_POINTS][q] = m_ShapeMask[SHAPE_REACHED][q] = 1;
        if (!m_DolMuri[c].m_AbleEmptyMap[q]) m_ShapeMask[SHAPE_STONES][q] = 1;
    }
}

void CCalcEyes::GetAbleEmptyCountBySideSub(int c, int p) {
    for (int q : Around(p)) {
        if (m_DolMuri[c].m_AbleEmptyMap[q] == 1 || m_DolMuri[c].m_EmptyMap[q])
            m_CheckMask[SEEN_SPACES][q] = m_CheckMask[THIS_SPACE][q] = 1;
    }
}

// Whether both points of the area in m_CheckMask[THIS_SPACE] touch the outside
int CCalcEyes::GetDoubleAbleEmptyIsOtherGroupCrossPointSub(int c, int p) {
    const int colour = m_DolMuri[c].m_nColor;
    int open = GetRoundAntiColorOrNetralAreaCount(c, p, colour) > 0;
    for (int q : Around(p)) {
        if (IsSidePoint(p) && (IsSidePoint(q) || IsCornerPoint(q))) continue;
        open += m_DolMuri[c].m_AbleEmptyMap[q] == 1 && m_CheckMask[THIS_SPACE][q] &&
                GetRoundAntiColorOrNetralAreaCount(c, q, colour) > 0;
    }
    return open > 1;
}
