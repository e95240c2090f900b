#include "GameLogic/Counting/races/Races.h"

// A cluster left alive with at most one eye dies when its eye space is open to the outside.

// How many opponents of c are dead and have more than `stones` stones
static int CountDeadLinks(const CCalcRaces& engine, int c, int stones) {
    return CountIf(
        Entries(engine.m_DolMuri[c].m_nLinkCount, engine.m_DolMuri[c].m_LinkGroup), [&](const LINK_GROUP_INFO& link) {
            const int k = link.m_nGroupIndex;
            return engine.IsEnableGroup(k) && engine.m_DolMuri[k].m_bDead && engine.m_DolMuri[k].m_nStoneCount > stones;
        });
}

// Whether the eye space of c may be too small, or open: "black stones at the bottom are dead, though they have room".
static int IsOpenHouseCandidate(CCalcRaces& engine, int c) {
    const DOLMURI_INFO& cluster = engine.m_DolMuri[c];
    if (cluster.m_nHouseNum == 1) {
        if (cluster.m_nSmallHouseNum == 0) {
            const int loose = CountIf(Entries(cluster.m_nStoneGroupCount, cluster.m_StoneGroup),
                                      [](const STONE_GROUP_INFO& group) { return group.m_nHouseCount == 0; });
            const bool weak =
                cluster.m_nInputStoneCount != 0 || cluster.m_nReadyOkZipCount != 0 || loose > 1 ||
                cluster.m_nNoDeadDansuCount != 0 || cluster.m_nMakeHousePointCount == 0 ||
                engine.GetMakeHousePointCountByOne(c) < 1 ||
                AnyOf(Entries(cluster.m_nDeadAreaCount, cluster.m_DeadArea), [&](const EMPTY_AREA_INFO& area) {
                    return engine.IsEnablePoint(area.m_nSeed) && engine.CheckRoundIsLinkableEmpty(c, area.m_nSeed);
                });
            if (!weak && !engine.IsSeperateGroupByOtherGroupStone(c)) return 0;
        } else if (cluster.m_nHouseCornerFlag > 0) {
            return 0;
        }
        if (cluster.m_nMakeHousePointCount >= 2 && engine.GetMakeHousePointCountByOne(c) >= 1 &&
            cluster.m_nNoDeadDansuCount < 2)
            return 0;
    }
    if (cluster.m_nStoneGroupCount == 1 && cluster.m_nEmptyCount >= 5 && cluster.m_nDeadEmptyCount == 0 &&
        cluster.m_nHouseShape >= SHAPE_CORNER_ZIGZAG_FOUR && cluster.m_nHouseSpaceCount > 3)
        return 0;
    if (cluster.m_nEmptyCount > 8 || cluster.m_nHouseShape == SHAPE_BENT_FOUR) return 0;
    return !(cluster.m_nStoneCount >= 7 && cluster.m_nStoneGroupCount <= 2 && cluster.m_nEmptyCount >= 2 &&
             cluster.m_nInsideOtherStoneCount >= 2 && cluster.m_nMakeHousePointCount >= 1 &&
             engine.IsMakeHouseUnMatchAbleDeathPoint(c));
}

void CCalcRaces::FinalProcessByOpenHouseAll() {
    for (int c = 0; c < m_nDolMuriCount; ++c) {
        DOLMURI_INFO& cluster = m_DolMuri[c];
        if (cluster.m_bDead || cluster.m_nHouseNum >= 2 || CountDeadLinks(*this, c, 0) > 1 ||
            !IsOpenHouseCandidate(*this, c))
            continue;
        if (cluster.m_nHouseSpaceOutCount == 0 && cluster.m_nSafePointCount != 0 &&
            cluster.m_nMakeHouseOnePointCount >= 1) {
            const bool differs =
                AnyOf(Entries(cluster.m_nMakeHouseOnePointCount, cluster.m_MakeHouseOnePoint), [&](int p) {
                    const auto is_other = [p](int q) { return q != p; };
                    return AnyOf(Entries(cluster.m_nSafePointCount, cluster.m_SafePoint), is_other) ||
                           AnyOf(Entries(cluster.m_nInsideOtherStoneCount, cluster.m_InsideOtherStone), is_other);
                });
            if (differs) return;  // ends the whole pass: the clusters after this one keep their lives
        }
        FinalProcessByOpenHouse(c);
        if (cluster.m_bOneHouseLost && !HasDeadLink(c, cluster.m_nBattleTarget)) cluster.m_bDead = 1;
    }
}

// Whether the other side can come in from outside: "black stones at the bottom are dead, though they have room".
static int HasLeakingEyeSpace(CCalcRaces& engine, int a) {
    return AnyOf(engine.Points(),
                 [&](int p) { return engine.IsEyeSpacePoint(a, p) && engine.IsAbleEmptyOutBoundaryArea(a, p); });
}

// Whether a shares each of its self points with a different weak opponent
static int IsHeldByMirroredSelfPoints(const CCalcRaces& engine, int a) {
    const DOLMURI_INFO& cluster = engine.m_DolMuri[a];
    int last = CALC_NONE, partners = 0, mutual = 0;
    for (const SELF_POINT_INFO& self : Entries(cluster.m_nSelfPointInfoCount, cluster.m_SelfPointInfo)) {
        const int p = self.m_nPartner;
        if (!engine.IsEnableGroup(p) || engine.m_DolMuri[p].m_nHouseNum >= 2) continue;
        const auto its = Entries(engine.m_DolMuri[p].m_nSelfPointInfoCount, engine.m_DolMuri[p].m_SelfPointInfo);
        if (its.empty()) return 0;
        partners += p != last;
        last = p;
        mutual += CountIf(its, [&](const SELF_POINT_INFO& other) {
            return other.m_nPartner == a && other.m_nPoint == self.m_nPoint;
        });
    }
    return partners > 0 && partners == cluster.m_nSelfPointInfoCount && mutual == cluster.m_nSelfPointInfoCount;
}

// Whether a lives by the dead stones around it: "one stone among six points does not kill".
static int LivesByDeadNeighbours(CCalcRaces& engine, int a) {
    const DOLMURI_INFO& cluster = engine.m_DolMuri[a];
    if (CountDeadLinks(engine, a, 0) > 2 || CountDeadLinks(engine, a, 2) > 1 || CountDeadLinks(engine, a, 6) > 0)
        return 1;
    const int least = cluster.m_nHouseNum == 0 ? 7 : 1;
    if (AnyOf(Entries(cluster.m_nInsideGroupCount, cluster.m_InsideGroup), [&](const INSIDE_GROUP_INFO& inside) {
            const int k = inside.m_nGroup;
            return engine.IsEnableGroup(k) && engine.m_DolMuri[k].m_bDead && engine.m_DolMuri[k].m_nStoneCount >= least;
        }))
        return 1;
    // It has no dead neighbour: "black stones at the bottom are dead, though they have room".
    if (!engine.HasDeadLink(a, CALC_NONE)) return 0;
    if (AnyOf(Entries(cluster.m_nRaceResult, cluster.m_HouseBattle), [&](const HOUSE_BATTLE_INFO& race) {
            return race.m_nRestSu == 0 && engine.IsEnableGroup(race.m_nTarget) &&
                   engine.m_DolMuri[race.m_nTarget].m_bDead && engine.GetLinkListIndex(a, race.m_nTarget) != CALC_NONE;
        }))
        return 1;
    const int ataris = cluster.m_nNoDeadDansuCount;
    if (ataris > 2 || (cluster.m_nEmptyCount == 0 && ataris == 2 && cluster.m_nStoneCount < 10)) return 0;
    return cluster.m_nStoneCount < 6 ||
           !AnyOf(Entries(cluster.m_nCrossLinkCount, cluster.m_CrossLink), [&](const CROSS_LINK_INFO& link) {
               const int x = link.m_nGroup;
               if (x == a || !engine.IsEnableGroup(x)) return false;
               const DOLMURI_INFO& other = engine.m_DolMuri[x];
               return other.m_nHouseNum == 0 && other.m_nInsideGroupNum == 0 && other.m_nBattleStatus == IN_SEKI &&
                      AnyOf(Entries(other.m_nBigGroupCount, other.m_BigGroup),
                            [&](int partner) { return partner == cluster.m_nPairGroup; });
           });
}

// Whether too little is left of the eye space
static int IsDeadByOpenHouse(CCalcRaces& engine, int a, int open) {
    const DOLMURI_INFO& cluster = engine.m_DolMuri[a];
    const int points = cluster.m_nEmptyCount, wide = cluster.m_nAbleEmptyCount2, shape = cluster.m_nHouseShape;
    if (cluster.m_nHouseNum == 0) return points <= 3;
    if (open > 1) return 0;
    const int outside = engine.GetOutBoundaryCount(a);
    if ((cluster.m_nStoneCount < 6 && wide - outside <= 3) || (wide <= 6 && cluster.m_nStoneCount - outside <= 2))
        return 1;
    // Four points are too few when they leak: "black stones at the bottom are dead, though they have room".
    if (wide <= 4)
        return points == 4 ? IsLumpOfFour(shape) || shape == SHAPE_CORNER_BENT_FOUR || HasLeakingEyeSpace(engine, a)
                           : points <= 3;
    return cluster.m_nDeadEmptyCount != 0 && points <= 3 && wide != points + cluster.m_nDeadEmptyCount;
}

// a dies unless something shows that its eye space is enough.
void CCalcRaces::FinalProcessByOpenHouse(int a) {
    DOLMURI_INFO& cluster = m_DolMuri[a];
    const int eyes = cluster.m_nHouseNum;
    int areas = 0, size = 0, closed = 0;
    if (eyes > 1) return;
    if (eyes == 1) {
        if (GetVSHouseNum(a, &areas) > cluster.m_nVSFillCount + 1 ||
            (cluster.m_nChocChocByOtherCount >= 2 && IsDansuChocChocPointMatch(a)))
            return;
        if (cluster.m_nSmallHouseNum == 0 && cluster.m_nDoubleHouseFillCount == 0 &&
            cluster.m_nThreeHouseFillCount == 0 && cluster.m_nMakeHousePointCount > 0) {
            if (cluster.m_nVSHouseCount > cluster.m_nVSFillCount + 1) return;
            if (cluster.m_nAbleEmptyCount2 > 3 && cluster.m_nOrgLibertyCount < 2 * cluster.m_nStoneCount &&
                CanConnectOrMakeEye(a))
                return;
        }
        if (!HasLeakingEyeSpace(*this, a) && IsPerfactHouseByOne(a, &size)) return;
    }
    if (IsHeldByMirroredSelfPoints(*this, a)) return;
    const int open = GetOpenHouseNum(a, &closed);
    if (open >= 1 && closed >= 1 && cluster.m_nStoneGroupCount < 2 && AnyOf(Points(), [&](int p) {
            return cluster.m_OpenHouseMap[p] == 1 && GetRoundAntiColorCount(p, cluster.m_nColor, true) == 0;
        }))
        return;
    // A seki needs no eye: "three stones in a bulky five: seki".
    if (cluster.m_nBattleStatus == IN_SEKI) return;

    cluster.m_nEmptyCount = CountIf(Points(), [&](int p) { return cluster.m_AbleEmptyMap[p] == 1; }) -
                            (cluster.m_nAddStoneCount + cluster.m_nAddInputCount) / 3;
    if (LivesByDeadNeighbours(*this, a)) return;
    if (IsDeadByOpenHouse(*this, a, open)) cluster.m_bDead = 1;
}

// Whether the eye space of a is open to the outside at p, as Black's is in
// "black stones at the bottom are dead, though they have room".
int CCalcRaces::IsAbleEmptyOutBoundaryArea(int a, int p) {
    return AnyOf(Around(p), [&](int q) {
        return OrgStoneAt(q) == NO_STONE && m_DolMuri[a].m_AbleEmptyMap[q] != 1 && IsOutBoundaryArea(a, q);
    });
}
