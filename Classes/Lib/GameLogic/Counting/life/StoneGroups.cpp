#include "GameLogic/Counting/life/Life.h"

// Firmly connected stones of a cluster make a stone group. The groups of a cluster are linked by diagonal steps and by
// jumps along the edge, which the other side may be able to cut.

// Masks: points reached, those of them that belong to some group
enum { REACHED = 0, GROUPED = 4 };

// Describes the step between two stones. A jump along the edge never counts as cut. A diagonal step does if the other
// side holds one of the two points between and can play on the other.
static void StepToStoneGroup(CCalcLife& engine, int c, int from, int to, STONE_GROUP_STEP* step) {
    DOLMURI_INFO& cluster = engine.m_DolMuri[c];
    step->m_bCut = step->m_bWeak = false;
    if (cluster.m_nCrossEmptyCount == CALC_LIST_MAX || !engine.IsDiagonalPoint(from, to)) return;
    const auto [below, beside] = engine.Between(std::min(from, to), std::max(from, to));
    if (engine.StoneAt(below) == NO_STONE || engine.StoneAt(beside) == NO_STONE) {
        Append(cluster.m_nCrossEmptyCount, cluster.m_CrossEmpty,
               {static_cast<uint16_t>(from), static_cast<uint16_t>(to), static_cast<uint16_t>(beside),
                static_cast<uint16_t>(below)});
        if (cluster.m_nStoneGroupCount > 0) {
            const uint8_t* group = cluster.m_StoneGroup[cluster.m_nStoneGroupCount - 1].m_PointMap;
            for (int p : engine.Marked(group)) {
                if (!engine.IsDiagonalPoint(p, from)) continue;
                const auto between = engine.Between(std::min(p, from), std::max(p, from));
                step->m_nPoint1 = between[0];
                step->m_nPoint2 = between[1];
                break;
            }
            step->m_bWeak = engine.StoneAt(step->m_nPoint1) == NO_STONE && engine.StoneAt(step->m_nPoint2) == NO_STONE;
        }
    }
    const auto cuts = [&](int held, int open) {
        return engine.OrgStoneAt(held) == engine.GetAntiColor(cluster.m_nColor) &&
               !engine.IsCheckHoGuPointOnly(open, cluster.m_nColor) &&
               !engine.IsAllSameColorPoint(open, cluster.m_nColor) &&
               !AnyOf(std::span(engine.m_SelfDead).first(engine.m_nSelfDeadCount),
                      [open](const SELF_DEAD_INFO& self) { return self.m_nPoint == open; });
    };
    step->m_bCut = cuts(beside, below) || cuts(below, beside);
}

void CCalcLife::CheckCrossAndEmptyGroup(int c) {
    DOLMURI_INFO& cluster = m_DolMuri[c];
    const int eyes = GetPerfectHouseNum(c, true);
    ClearCheckMask();
    const CCalcLend lend(this);
    uint8_t *reached = m_CheckMask[REACHED], *grouped = m_CheckMask[GROUPED];
    const auto points = Points();

    STONE_GROUP_STEP step{};
    bool stepped = false;  // the stones looked at were reached by a step
    bool waiting = false;  // the stones marked in `singles` have no group yet
    BytePlane singles = {};
    int last = 0;
    for (bool first = true;; first = false) {
        const auto start = std::find_if(points.begin(), points.end(), [&](int p) {
            return cluster.m_AreaMap[p] && cluster.m_StoneMap[p] && StoneAt(p) == cluster.m_nColor && !reached[p];
        });
        if (start == points.end()) return;
        reached[*start] = 1;
        if (!first) {
            ++cluster.m_nCrossPointCount;
            cluster.m_CrossStartMap[*start] = 1;
            cluster.m_CrossStartFrom[*start] = last;
            cluster.m_CrossStartEmpty[*start] = static_cast<uint8_t>(GetRoundEmptyCount(*start));
        }
        for (int before = -1;;) {
            FloodMask(reached, [&](int p) {
                if (step.m_bCut) grouped[p] = 1;
                cluster.m_nCrossExtraCount += CheckFourDirMask5(c, p, eyes);
            });
            if (waiting && !stepped) {
                AddCurStoneToStoneGroup(c, singles, step);
                waiting = false;
            }
            if (!AddCurStoneToStoneGroup(c, grouped, step)) {
                std::copy(reached, reached + CALC_POINT_MAX, singles);
                waiting = true;
            }

            int weight = 0, from = 0, to = 0;
            FloodMask(reached, [&](int p) {
                if (weight > 0) return;
                from = p;
                weight = CheckFourDirMask6(c, p, &to);
            });
            stepped = weight > 0;
            if (stepped) {
                cluster.m_nCrossExtraCount += weight - 1;
                StepToStoneGroup(*this, c, from, to, &step);
                cluster.m_CrossLinkPointMap[from] = 1;
            } else {
                step.m_bCut = step.m_bWeak = false;
                for (int p : points) last = reached[p] ? p : last;
            }
            const int count = CountMask(grouped);
            if (count == before) break;
            before = count;
        }
    }
}

// Makes a group of the marked points that belong to none yet. 0 if there are no such points. See
// "seki with an eye on either side, though one cuts the other".
int CCalcLife::AddCurStoneToStoneGroup(int c, const uint8_t* points, const STONE_GROUP_STEP& step) {
    DOLMURI_INFO& cluster = m_DolMuri[c];
    const int entry = cluster.m_nStoneGroupCount;
    if (entry == CALC_LIST_MAX) return 1;
    STONE_GROUP_INFO& group = cluster.m_StoneGroup[entry];
    for (int p : Marked(points)) {
        if (cluster.m_StoneGroupMap[p]) continue;
        group.m_PointMap[p] = cluster.m_StoneGroupMap[p] = 1;
        ++group.m_nGroupPointCount;
        group.m_nHouseCount += cluster.m_AbleEmptyMap2[p] != 0;
    }
    if (group.m_nGroupPointCount == 0) return 0;

    group.m_bLinkPrev = !step.m_bCut && (entry == 0 || GetNextLinkFlagByIndex(c, entry));
    group.m_bSeparate = step.m_bCut;
    group.m_bWeakCross = step.m_bWeak;
    group.m_nCrossPoint1 = static_cast<uint16_t>(step.m_nPoint1);
    group.m_nCrossPoint2 = static_cast<uint16_t>(step.m_nPoint2);
    ++cluster.m_nStoneGroupCount;
    if (entry == 0 || step.m_bCut) return 1;
    STONE_GROUP_INFO& previous = cluster.m_StoneGroup[entry - 1];
    const int match = GetMatchPointTwoGroupStoneCross(previous.m_PointMap, group.m_PointMap);
    if (match == CALC_NONE) return 1;
    previous.m_nMatchPoint = group.m_nMatchPoint = static_cast<uint16_t>(match);
    if (IsSidePoint(match)) previous.m_bMatchSide = 1;
    return 1;
}

// Adds what is connected to p: stones, empty points that the cluster controls, bamboo joints. 1 if one of those joints
// is under pressure.
int CCalcLife::CheckFourDirMask5(int c, int p, int eyes) {
    const DOLMURI_INFO& cluster = m_DolMuri[c];
    const int colour = cluster.m_nColor, other = GetAntiColor(colour);
    uint8_t* grouped = m_CheckMask[GROUPED];
    int extra = 0;
    for (int q : Around(p)) {
        if (!cluster.m_AreaMap[q] || OrgStoneAt(q) == other || grouped[q]) continue;
        int stones = 0, pressure = 0, gap = 0;
        const bool firm =
            StoneAt(q) == colour || IsAllSameColorPointByThisGroup(c, q, colour) ||
            (StoneAt(q) == NO_STONE && m_pBadukEngine->CheckSelfDeathPos(q, other, &stones) && stones > 2);
        if (!firm) {
            if (!IsSSangLipPoint(q, colour, &pressure, &gap)) continue;
            extra = eyes <= 1 && pressure >= 1;
        }
        m_CheckMask[REACHED][q] = grouped[q] = grouped[p] = 1;
    }
    return extra;
}

// Adds the stones diagonal to p, and on the edge those one point away. Returns the weight of the steps that the other
// side could cut: 1 across empty points, 2 past one of its stones, 3 along the edge. `to` is the last stone reached by
// such a step.
int CCalcLife::CheckFourDirMask6(int c, int p, int* to) {
    const DOLMURI_INFO& cluster = m_DolMuri[c];
    const int colour = cluster.m_nColor;
    uint8_t* grouped = m_CheckMask[GROUPED];
    // Each stone counts once: "three liberties lose against four with a loose stone".
    const auto joins = [&](int q) {
        if (StoneAt(q) != colour || !cluster.m_AreaMap[q] || grouped[q]) return false;
        m_CheckMask[REACHED][q] = grouped[q] = grouped[p] = 1;
        return true;
    };
    int weight = 0;
    for (int q : Diagonals(p)) {
        if (!joins(q)) continue;
        const auto [a, b] = Between(p, q);
        if ((IsCheckHoGuPointOnly(a, colour) && StoneAt(b) == NO_STONE) ||
            (IsCheckHoGuPointOnly(b, colour) && StoneAt(a) == NO_STONE)) {
            continue;
        }
        weight += StoneAt(a) == GetAntiColor(colour) || StoneAt(b) == GetAntiColor(colour) ? 2 : 1;
        *to = q;
    }
    if (!IsSidePoint(p)) return weight;
    for (int between : Around(p)) {
        const int q = 2 * between - p;
        if (!IsSidePoint(between) || !IsSidePoint(q) || StoneAt(between) != NO_STONE ||
            StoneAt(between + Inward(between)) != NO_STONE || !joins(q) || !IsCheckHoGuPointOnly(between, colour)) {
            continue;
        }
        weight += 3;
        *to = q;
    }
    return weight;
}

int CCalcLife::GetNextLinkFlagByIndex(int c, int entry) {
    const STONE_GROUP_INFO* group = &m_DolMuri[c].m_StoneGroup[entry];
    return AnyOf(Points(), [&](int p) {
        return group[-1].m_PointMap[p] && AnyOf(AllAround(p), [&](int q) { return group->m_PointMap[q] != 0; });
    });
}

// An empty point that touches both groups, at least diagonally
int CCalcLife::GetMatchPointTwoGroupStoneCross(const uint8_t* a, const uint8_t* b) {
    for (int p : Marked(b)) {
        for (int q : AllAround(p)) {
            if (OrgStoneAt(q) == NO_STONE && AnyOf(AllAround(q), [a](int n) { return a[n] != 0; })) return q;
        }
    }
    return CALC_NONE;
}
