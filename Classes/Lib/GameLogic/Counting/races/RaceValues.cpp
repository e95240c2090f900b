/*
 * Estimates how strong two neighbouring clusters are against each other, as one number per side
 * held in a RACE_INFO. CalcHouseBattleValue sets a base for both sides and then runs the Add steps
 * in a fixed order; these steps change the m_nValue of the sides in place and pass m_nThreats,
 * m_nMutual and m_bInsideGain on to later steps. The pre-check filters the neighbour pairs, has
 * them valued with m_bVerdict off, and stores the results in the m_HouseBattle lists of both
 * clusters. With m_bVerdict on, the same steps take extra branches and may stop early with
 * RACE_FAR_AHEAD.
 */
#include "GameLogic/Counting/races/Races.h"

// What a cluster has in a race against one opponent: its liberties, corrected by eyes, false eyes, self points,
// connection points and the shapes around. The pre-check notes these values for every pair; the decision
// (races/RaceVerdict.cpp) computes them again with a few differences (m_bVerdict).

void CCalcRaces::PreCheckAllHouseNumBattler(int a) {
    for (int i = 0; i < m_DolMuri[a].m_nLinkCount; ++i) {
        const int c = m_DolMuri[a].m_LinkGroup[i].m_nGroupIndex;
        // The link must be known from both ends: c counts only if it is active and lists a as its
        // neighbour too.
        if (!IsEnableGroup(c) || !m_DolMuri[c].m_bActive || GetLinkListIndex(c, a) == CALC_NONE) continue;
        if (IsHouseBattleGroupByCrossSub(a, c) && (m_DolMuri[c].m_bDead || m_DolMuri[c].m_bShapeBattle))
            PreProcessHouseNumBattle(a, c);
    }
}

// Whether no third cluster mirrors one of the two. If one does, its race and this one depend on each other.
int CCalcRaces::IsHouseBattleGroupByCrossSub(int a, int b) {
    // The mirror test only matters between two clusters that are both marked dead; in calculation
    // mode, or if either is not dead, the pair is accepted at once.
    if (m_bCalcMode || !m_DolMuri[a].m_bDead || !m_DolMuri[b].m_bDead) return 1;
    // Both orders are tried, because a cluster cross-linked to a may mirror b, and one
    // cross-linked to b may mirror a.
    for (const auto [x, y] : {std::array{a, b}, std::array{b, a}}) {
        for (const CROSS_LINK_INFO& link : Entries(m_DolMuri[x].m_nCrossLinkCount, m_DolMuri[x].m_CrossLink)) {
            const int c = link.m_nGroup;
            if (!IsEnableGroup(c) || GetLinkListIndex(y, c) == CALC_NONE) continue;
            const DOLMURI_INFO &mirror = m_DolMuri[c], &other = m_DolMuri[y];
            // A mirror needs the same eye count, liberties that differ by at most two (5 and 7
            // pass, 5 and 8 do not), the same self points and at least two in common. A cluster
            // with at most one eye and a single neighbour is never taken for a mirror.
            if (GetPerfectHouseNum(c, true) == other.m_nHouseNum &&
                std::abs(mirror.m_nLibertyCount - other.m_nLibertyCount) <= 2 && HasSameSelfPoints(c, y) &&
                CountCommonSelfPoints(c, y) >= 2 && !(mirror.m_nHouseNum <= 1 && mirror.m_nLinkCount == 1))
                return 0;
        }
    }
    return 1;
}

// Values one pair and notes the result for both clusters. The zeroed RACE_INFO leaves m_bVerdict
// off, so RACE_FAR_AHEAD cannot come back here, and an even race leaves no entry on either side.
void CCalcRaces::PreProcessHouseNumBattle(int a, int b) {
    RACE_INFO race{};
    if (CalcHouseBattleValue(a, b, &race) == RACE_EVEN) return;
    for (const auto [x, y] : {std::array{0, 1}, std::array{1, 0}}) {
        DOLMURI_INFO& cluster = m_DolMuri[race.m_Side[x].m_nGroup];
        const int other = race.m_Side[y].m_nGroup;
        // A pair can be reached from either cluster, so an opponent that is already listed is
        // skipped and the first result stays. The two lists are checked separately.
        if (AnyOf(Entries(cluster.m_nRaceResult, cluster.m_HouseBattle),
                  [other](const HOUSE_BATTLE_INFO& entry) { return entry.m_nTarget == other; }))
            continue;
        // The entry describes the opponent, not the owner of the list: its value is scaled by its
        // able-empty count, so a low number means an opponent that is easy to beat. The product is
        // zero if either factor is.
        Append(cluster.m_nRaceResult, cluster.m_HouseBattle,
               {other, GetAbleEmptyListCountByThisGroup(other) * race.m_Side[y].m_nValue,
                m_DolMuri[other].m_nLibertyCount});
    }
}

// How many self points cost x liberties against y
static int GetRaceThreats(CCalcRaces& engine, int x, int y, bool verdict) {
    const DOLMURI_INFO& cluster = engine.m_DolMuri[x];
    // Only the first atari entry is looked at. If it covers more than two stones, the self points
    // cost nothing.
    if (cluster.m_nDansuPointCount > 0 && cluster.m_DansuPoint[0].m_nStones > 2) return 0;
    // In the verdict, a cluster with more than three able-empty points and no connection points is
    // spared the cost, unless a self point puts a stone in atari that fails the two-cluster test.
    // Without such stones, among_two is true and the answer is 0.
    if (verdict && cluster.m_nAbleEmptyCount2 > 3 && cluster.m_nChocChocCount == 0) {
        const bool among_two =
            !AnyOf(Entries(cluster.m_nSelfPointInfoCount, cluster.m_SelfPointInfo), [&](const SELF_POINT_INFO& self) {
                return AnyOf(Entries(self.m_nAtariStoneCount, self.m_AtariStone), [&](int p) {
                    return engine.IsEnablePoint(p) && !engine.IsOnlyAttachStoneByTwoGroup(x, y, p);
                });
            });
        if (among_two) return 0;
    }
    return engine.GetSelfDeadPointByTwoGroup(x, y, true);
}

// Counts the eyes, and the liberties minus what self points and false eyes cost.
static void SetRaceBase(CCalcRaces& engine, RACE_SIDE* side, int y, const RACE_INFO& race) {
    const int x = side->m_nGroup;
    const DOLMURI_INFO& cluster = engine.m_DolMuri[x];
    // A positive m_nVSHouseNum takes precedence, and m_bVSPerfectHouse then serves as the eye
    // count. Otherwise the verdict deducts the recapture-two count, which the pre-check leaves in.
    side->m_nEyes = cluster.m_nVSHouseNum > 0 ? cluster.m_bVSPerfectHouse
                    : race.m_bVerdict         ? cluster.m_nHouseNum - cluster.m_nRecaptureTwoCount
                                              : cluster.m_nHouseNum;
    side->m_nThreats = GetRaceThreats(engine, x, y, race.m_bVerdict);
    const int outside = engine.GetOutSideOkZipByTwoGroup(x, y);
    // Each unit costs two liberties, limited by the smaller of the threats and the outside false
    // eyes beyond the mutual self points. With 8 liberties, 3 threats, 4 outside false eyes and 2
    // mutual points, min(3, 2) = 2 costs 4 and leaves 4. The inner max keeps a negative difference
    // from adding liberties.
    side->m_nBase =
        std::max(0, cluster.m_nLibertyCount - std::max(0, 2 * std::min(side->m_nThreats, outside - race.m_nMutual)));
    // In the verdict, a side with an eye gets two liberties back for each self point against y
    // that puts three stones in atari and whose first capture point is a false eye of x on the
    // side.
    if (race.m_bVerdict && side->m_nEyes > 0) {
        side->m_nBase += 2 * CountIf(Entries(cluster.m_nSelfPointInfoCount, cluster.m_SelfPointInfo),
                                     [&](const SELF_POINT_INFO& self) {
                                         return self.m_nPartner == y && self.m_nAtariSize == 3 &&
                                                engine.IsSidePoint(self.m_CapturePoint[0]) &&
                                                engine.IsRegistOkZipPoint(x, self.m_CapturePoint[0]);
                                     });
    }
    // The value may fall below zero here; it is not clamped until AddSelfPoints. m_nBase stays
    // unchanged from now on, so that later steps can compare with it or return to it.
    side->m_nValue = side->m_nBase - cluster.m_nAddInputCount + cluster.m_nCrossPointMapCount -
                     2 * engine.GetSideSingleDansuSSangRipPointCountByTwoGroup(x, y);
    // Integer division: three outside false eyes add one.
    if (side->m_nEyes > 0) side->m_nValue += outside / 2;
}

// Whether x leads so clearly that the finer corrections do not matter. If y has 1 race liberty and
// 2 in m_nBothLibertyCount, x needs more than 4 * 3 = 12 after the cost of its self points, so 13
// is enough. A y with one liberty or none never qualifies.
static int IsFarAhead(CCalcRaces& engine, int x, int y) {
    const DOLMURI_INFO& other = engine.m_DolMuri[y];
    return other.m_nBothLibertyCount > 1 &&
           engine.m_DolMuri[x].m_nBothLibertyCount - engine.GetSelfDeadExpandPointCountByTwoGroup(x, y) >
               4 * (other.m_nRaceLibertyCount + other.m_nBothLibertyCount);
}

// Neither has an eye, or each has one.
static void AddEqualEyes(CCalcRaces& engine, RACE_INFO* race) {
    const int a = race->m_Side[0].m_nGroup, b = race->m_Side[1].m_nGroup;
    const auto [shared, only_a, only_b] = engine.CompareLiberties(a, b);
    const int only[] = {only_a, only_b};
    const int apart = std::abs(only[0] - only[1]);
    const int inside_a =
        engine.m_DolMuri[a].m_nInsideGroupCount == 1 ? engine.m_DolMuri[a].m_InsideGroup[0].m_nGroup : int{CALC_NONE};
    const int inside_b =
        engine.m_DolMuri[b].m_nInsideGroupCount == 1 ? engine.m_DolMuri[b].m_InsideGroup[0].m_nGroup : int{CALC_NONE};
    // True when each side holds exactly one cluster, these are two different clusters, and neither
    // is the opponent itself. It rules out the large bonus below.
    const bool both_hold =
        inside_a != CALC_NONE && inside_b != CALC_NONE && inside_a != b && inside_b != a && inside_a != inside_b;
    const bool different = race->m_Side[0].m_nThreats != race->m_Side[1].m_nThreats;
    for (int i : {0, 1}) {
        RACE_SIDE& side = race->m_Side[i];
        const int x = side.m_nGroup, y = race->m_Side[1 - i].m_nGroup;
        const DOLMURI_INFO &cluster = engine.m_DolMuri[x], &other = engine.m_DolMuri[y];
        const bool crossed = AnyOf(Entries(other.m_nCrossTrialCount, other.m_CrossTrial),
                                   [x](const CROSS_TRIAL_INFO& trial) { return trial.m_nCrossGroup == x; });
        // The self points are charged in full only to a side that trails in exclusive liberties by
        // at least the shared ones. With 3 shared, 1 own against 5 and 2 threats, 5 - 1 >= 3 holds
        // and x loses 4. In the verdict, a side with an eye is exempt if the opponent's cross
        // trials name it.
        if (different && only[1 - i] - only[i] >= shared && !(race->m_bVerdict && crossed && cluster.m_nHouseNum > 0))
            side.m_nValue -= 2 * side.m_nThreats;
        if (side.m_nThreats == 0 && cluster.m_nBothLibertyCount > only[i] + shared) continue;
        side.m_nValue += engine.GetSelfDeadPointByExceptTargetGroup(x, y);
        int k = CALC_NONE;
        // k is written only when the call succeeds, so it must not be used after a failure.
        if (!engine.IsThisGroupGetInsideAndSelfDead(x, y, &k)) continue;
        // x and the cluster inside it cannot approach each other, which is as good as a win. No known position needs
        // this.
        if (side.m_nEyes == 0 && !both_hold && !(shared != 0 && shared <= 2 * apart)) {
            // Reached with no shared liberties, or with more than twice the gap in exclusive ones:
            // 4 shared and a gap of 1 qualify, 2 shared and a gap of 1 do not. The size-based gain
            // below is then skipped.
            side.m_nValue += 100;
            continue;
        }
        const int size = engine.m_DolMuri[k].m_nBothLibertyCount + engine.m_DolMuri[k].m_nStoneCount;
        int gain = engine.m_DolMuri[k].m_nStoneCount;
        // Below seven, the gain comes from the table, less the stones inside and the smaller
        // liberty count of the two racers. Clamping size to at least 1 keeps the index from going
        // below zero; from seven on, the gain is just the stone count.
        if (size < 7) {
            gain = REST_SU_COUNT[std::max(size, 1) - 1] - gain -
                   std::min(cluster.m_nBothLibertyCount, other.m_nBothLibertyCount);
            // Tells AddEarlierBattles that the inside cluster has been credited, so that the
            // verdict does not count it twice. A negative gain is still added to the value, but
            // leaves this flag off.
            side.m_bInsideGain = gain > 0;
        }
        side.m_nValue += gain;
    }
    const int points_a = engine.m_DolMuri[a].m_nAbleEmptyCount2, points_b = engine.m_DolMuri[b].m_nAbleEmptyCount2;
    // The comparison serves as the index: it picks b if b has more able-empty points, else a. With
    // 3 shared, exclusive counts 4 and 5, and points 2 against 4, the gap of 1 is within 3 and b
    // gains 3.
    if (engine.m_DolMuri[a].m_nVSHouseNum < 2 && engine.m_DolMuri[b].m_nVSHouseNum < 2 && apart <= shared &&
        points_a != points_b && points_a >= 2 && points_b >= 2)
        race->m_Side[points_a < points_b].m_nValue += shared;
}

// An eye against none: the side without one must fill that eye last.
static void AddEyeAgainstNone(CCalcRaces& engine, RACE_INFO* race) {
    RACE_SIDE &one = race->m_Side[0], &two = race->m_Side[1];
    const int a = one.m_nGroup, b = two.m_nGroup;
    // If neither side has exactly one eye, seer falls to the second side; the test below sends
    // such races away before the roles matter.
    RACE_SIDE &seer = one.m_nEyes == 1 ? one : two, &blind = one.m_nEyes == 1 ? two : one;
    const int x = seer.m_nGroup, y = blind.m_nGroup;
    const DOLMURI_INFO &cluster = engine.m_DolMuri[x], &other = engine.m_DolMuri[y];
    // An eyeless cluster inside the blind side, either a single stone or one that passes the
    // shared empty-area test, could give that side eye space, so the plain eye-against-none rule
    // is not applied.
    const bool holds_prey =
        AnyOf(Entries(other.m_nInsideGroupCount, other.m_InsideGroup), [&](const INSIDE_GROUP_INFO& inside) {
            const int g = inside.m_nGroup;
            return engine.IsEnableGroup(g) && engine.m_DolMuri[g].m_nHouseNum == 0 &&
                   (engine.m_DolMuri[g].m_nStoneCount == 1 || engine.IsEmptyAreaAttachByTwoGroup(y, g));
        });
    // Other races, including those with equal eyes, are corrected only by the side's remaining
    // eyeless opponents. A side with 5 liberties shared with them, against 2 that only they have,
    // gains 3.
    if (one.m_nEyes + two.m_nEyes != 1 || seer.m_nEyes != 1 || holds_prey) {
        int shared = 0, own = 0, its = 0;
        engine.GetSelfRecommandPointByOtherBigGroup(a, b, &shared, &own, &its);
        if (shared > 1 && its < shared) one.m_nValue += shared - its;
        engine.GetSelfRecommandPointByOtherBigGroup(b, a, &shared, &own, &its);
        // The second call has overwritten shared, so this test and the next one look at b's other
        // opponents, although the deduction applies to both sides.
        if (shared < 2 && one.m_nEyes == two.m_nEyes) {
            one.m_nValue -= engine.m_DolMuri[a].m_nInsertDansuCount / 2;
            two.m_nValue -= engine.m_DolMuri[b].m_nInsertDansuCount / 2;
        }
        if (shared >= 2 && its < shared) two.m_nValue += shared - its;
        return;
    }
    const auto [shared, only_x, only_y] = engine.CompareLiberties(x, y);
    // The side without an eye must fill the shared liberties before it can give atari, so they count for the other
    // side: "an eye takes the shared liberties: three beat four".
    seer.m_nValue += shared;
    // The helper reads m_CheckMask[LIBERTY_OWNERS], so at this point that mask must describe x and
    // y, with y as the second cluster.
    if (shared > 0 && std::abs(only_x - only_y) > 1) seer.m_nValue += engine.GetMatchPointAttachOkzipMakeIndex(x, y);
    // With exclusive counts 6 and 3 and two mouths, |6 - 2 - 3| = 1 is within 4, so the mouths
    // become 4.
    int mouths = std::min<int>(cluster.m_nHoGuCount, CALC_LIST_MAX);
    // In a close race the tiger's mouths count double. No known position needs this.
    if (std::abs(only_x - mouths - only_y) <= 2 * mouths) mouths *= 2;

    // The blind side is spared this charge only if it has self points and their number equals its
    // m_nBothLibertyCount, for example 3 and 3.
    if (other.m_nSelfPointInfoCount == 0 || other.m_nSelfPointInfoCount != other.m_nBothLibertyCount)
        blind.m_nValue -= blind.m_nThreats;
    // These decide whether false eyes cost the blind side. With 2 shared, exclusive counts 3 and 6
    // do: the gap of 3 reaches 2, and 3 is not above 4. Counts 5 and 9 do not, since both exceed
    // 4. Any exclusive count below the shared one, or no shared liberties, charges it regardless.
    const bool few = only_x < shared || only_y < shared || shared == 0;
    const bool many = only_x > 2 * shared && only_y > 2 * shared;
    if (few || (shared <= std::abs(only_x - only_y) && !many)) {
        blind.m_nValue -= CountIf(Entries(other.m_nOkZipCount, other.m_OkZip),
                                  [x](const OKZIP_INFO& eye) { return eye.m_Target[0] == x || eye.m_Target[1] == x; });
    }
    // An atari counts if x is behind it and its point is either not a race liberty of x or already
    // holds a stone. Otherwise the point is already part of x's liberties.
    blind.m_nValue -=
        CountIf(Entries(other.m_nNoDeadDansuCount, other.m_NoDeadDansu), [&](const NO_DEAD_DANSU_INFO& atari) {
            const int p = atari.m_nInputPoint;
            return (atari.m_nAttacker == x || atari.m_nPointGroup == x) && engine.IsEnablePoint(p) &&
                   (!cluster.m_RaceLibertyMap[p] || engine.OrgStoneAt(p) != NO_STONE);
        });
    seer.m_nValue +=
        mouths + 2 * engine.GetMultiDansuPointCountTargetGroup(x, y) + 2 * engine.IsEdgeStoneCrossGroup(a, b);
}

// Connection points and chases
static void AddConnections(CCalcRaces& engine, RACE_INFO* race) {
    // Counts the entries of m_PreInput whose point is also a connection point of the cluster.
    const auto joined = [&engine](int x) {
        const DOLMURI_INFO& cluster = engine.m_DolMuri[x];
        return CountIf(Entries(cluster.m_nPreInputCount, cluster.m_PreInput), [&](const POINT_GROUP_INFO& entry) {
            return AnyOf(Entries(cluster.m_nChocChocCount, cluster.m_ChocChoc),
                         [&](const POINT_GROUP_INFO& joint) { return joint.m_nPoint == entry.m_nPoint; });
        });
    };
    for (int i : {0, 1}) {
        RACE_SIDE& side = race->m_Side[i];
        const int x = side.m_nGroup, y = race->m_Side[1 - i].m_nGroup;
        const DOLMURI_INFO &cluster = engine.m_DolMuri[x], &other = engine.m_DolMuri[y];
        side.m_nValue += joined(x);
        // Adjusts the single connection point of an eyeless side whose lead, after two per mutual
        // self point, is under three: no match costs one, one match changes nothing. 8 - 2 * 1 - 4
        // = 2 qualifies, and so does a side that is behind.
        if (cluster.m_nHouseNum == 0 && cluster.m_nChocChocCount == 1 &&
            cluster.m_nBothLibertyCount - 2 * race->m_nMutual - other.m_nBothLibertyCount < 3)
            side.m_nValue += joined(x) - 1;
        // The first connection point is free: three against one cost 2, one against none costs
        // nothing.
        if (other.m_nHouseNum >= 1 && cluster.m_nHouseNum == 0 && cluster.m_nChocChocCount > other.m_nChocChocCount)
            side.m_nValue -= cluster.m_nChocChocCount - 1;
        if (race->m_bVerdict && engine.IsChocChocPointMatchYundansuPoint(x)) side.m_nValue -= 3;
        side.m_nValue -= engine.GetAttackYundansuPoint(x);
    }
    if (race->m_Side[0].m_nEyes != 1 || race->m_Side[1].m_nEyes != 1) return;
    for (int i : {0, 1}) {
        const int joints = engine.GetChocChocCountByTwoGroup(race->m_Side[i].m_nGroup, race->m_Side[1 - i].m_nGroup);
        // One joint costs 1, two cost 3 and three cost 5.
        race->m_Side[i].m_nValue -= joints > 1 ? 2 * joints - 1 : joints;
    }
}

// Charges and credits self points, and brings both values up to at least zero. The part after the
// clamp is for two eyeless sides only, and its deductions can take a value below zero again.
static void AddSelfPoints(CCalcRaces& engine, RACE_INFO* race) {
    const int a = race->m_Side[0].m_nGroup, b = race->m_Side[1].m_nGroup;
    for (int i : {0, 1}) {
        RACE_SIDE& side = race->m_Side[i];
        const int x = side.m_nGroup, y = race->m_Side[1 - i].m_nGroup;
        const DOLMURI_INFO& cluster = engine.m_DolMuri[x];
        side.m_nValue -= cluster.m_nVSHouseNum > 0 && cluster.m_nLibertyCount < 3;
        if (cluster.m_nSelfPointInfoCount > 0) {
            side.m_nValue += engine.GetSelfDeadExpandPointCount(x, y);
            // The expansion cost applies only against an opponent with an eye, and only if x
            // cannot get beyond one eye, counting the points where it could still make one.
            if (race->m_Side[1 - i].m_nEyes >= 1 && cluster.m_nMakeHousePointCount + cluster.m_nHouseNum <= 1)
                side.m_nValue -=
                    engine.GetSelfDeadExpandPointCountByTwoGroup(x, y) + engine.GetSelfDeadContinueExceptGroup(x, y);
        }
        side.m_nValue = std::max(0, side.m_nValue);
    }
    if (race->m_Side[0].m_nEyes != 0 || race->m_Side[1].m_nEyes != 0) return;

    const bool common = engine.CountCommonSelfPoints(a, b) > 0;
    for (int i : {0, 1}) {
        RACE_SIDE& side = race->m_Side[i];
        const int x = side.m_nGroup, y = race->m_Side[1 - i].m_nGroup;
        const DOLMURI_INFO& cluster = engine.m_DolMuri[x];
        // An eye point counts as within reach with no open neighbours in the corner, at most one
        // on the side and at most two elsewhere.
        const bool can_make_eye = AnyOf(Entries(cluster.m_nMakeHousePointCount, cluster.m_MakeHousePoint),
                                        [&engine](const MAKE_HOUSE_INFO& eye) {
                                            return eye.m_nOpenCount < (IsCornerPoint(eye.m_nMakePoint)        ? 1
                                                                       : engine.IsSidePoint(eye.m_nMakePoint) ? 2
                                                                                                              : 3);
                                        });
        // The condition is added as a number, so it is worth one liberty, and only while the
        // opponent has no eye-making point of its own.
        side.m_nValue +=
            cluster.m_nBothLibertyCount > 3 && can_make_eye && engine.m_DolMuri[y].m_nMakeHousePointCount == 0;
        if (cluster.m_nBothLibertyCount > 2) side.m_nValue -= 2 * cluster.m_nInputStoneCount;
        if (!common) side.m_nValue += engine.CheckAllRoundPointIsOtherSelfDeath(x, y);
    }
}

// Adds what another fight of the cluster, or the eye space that it holds, is worth in this race.
static void AddEarlierBattles(CCalcRaces& engine, RACE_INFO* race) {
    for (int i : {0, 1}) {
        RACE_SIDE &side = race->m_Side[i], &opponent = race->m_Side[1 - i];
        const int x = side.m_nGroup, y = opponent.m_nGroup;
        const DOLMURI_INFO &cluster = engine.m_DolMuri[x], &other = engine.m_DolMuri[y];
        // Without a cluster inside, a side is considered only if it has one eye and fewer empty
        // points than able-empty ones.
        if (cluster.m_nInsideGroupCount == 0 &&
            !(side.m_nEyes == 1 && cluster.m_nEmptyCount < cluster.m_nAbleEmptyCount2))
            continue;
        if (cluster.m_bInsideGroup || cluster.m_nBattleRole == ROLE_NONE) {
            // The opponent's own stones inside x are what this race is about, so they earn no
            // extra eye space here.
            const bool holds_opponent = cluster.m_nInsideGroupCount == 1 && cluster.m_InsideGroup[0].m_nGroup == y;
            if (!holds_opponent && !(race->m_bVerdict && side.m_bInsideGain))
                side.m_nValue += cluster.m_nRaceLibertyCount - cluster.m_nInsideAreaRest;
            continue;
        }
        const int t = cluster.m_nBattleTarget;
        if (!engine.IsEnableGroup(t) || t == y) continue;
        const DOLMURI_INFO& target = engine.m_DolMuri[t];
        const auto [shared, only_x, only_t] = engine.CompareLiberties(x, t);
        // An eyeless side whose remaining liberties are fewer than those it shares with a target
        // that has an eye gets nothing: with 5 liberties and 3 shared, 2 < 3.
        if (side.m_nEyes == 0 && target.m_nHouseNum > 0 && cluster.m_nLibertyCount - shared < shared) continue;
        // The other fight counts only if it is not a standoff, that is, if the shared liberties
        // are not exactly the mutual self points. Three shared with three mutual is a standoff,
        // three with two is not. At two shared, a target of under four stones, or no exclusive
        // liberties on either side, counts as settled anyway.
        const bool settled = shared < 2 || shared != engine.GetSelfDeadMatchPointByTwoGroup(x, t) ||
                             (shared == 2 && ((only_x == 0 && only_t == 0) || target.m_nStoneCount < 4));
        if (!settled) continue;
        if (cluster.m_nHouseNum == 0 && target.m_nMakeHousePointCount > 0) {
            // Sizes 3 to 7 read table entries 1 to 5, less the stones already inside; other sizes
            // fall back on the race liberties. A worth of 5 with 1 shared liberty adds 3, while a
            // worth below 3 is ignored.
            const int size = cluster.m_nInsideAreaSize;
            const int worth = size >= 3 && size <= 7 ? REST_SU_COUNT[size - 2] - cluster.m_nInsideAreaStones
                                                     : cluster.m_nRaceLibertyCount;
            if (worth >= 3) side.m_nValue += worth - 2 * shared;
        } else if (other.m_nHouseNum <= 1 &&
                   !(other.m_nMakeHousePointCount > 0 && (other.m_nHouseNum > 0 || other.m_nMakeHousePointCount > 2))) {
            if (!race->m_bVerdict) {
                side.m_nValue += cluster.m_nRaceLibertyCount;
                continue;
            }
            // The inside race count is deducted only while the value still equals the base, which
            // can also happen when earlier corrections cancel out.
            if (!side.m_bInsideGain)
                side.m_nValue +=
                    cluster.m_nRaceLibertyCount - (side.m_nValue == side.m_nBase ? cluster.m_nInsideRaceCount : 0);
            // Takes from the opponent what it gained over its original liberties. On the first
            // pass this alters the second side before its own turn, and so may affect its
            // comparison with the base.
            opponent.m_nValue -= std::max(0, other.m_nBothLibertyCount - other.m_nOrgLibertyCount);
        }
    }
}

// Ataris cost liberties, and a cluster that is cut in two keeps only half of its value.
static void AddAtaris(CCalcRaces& engine, RACE_INFO* race) {
    RACE_SIDE &one = race->m_Side[0], &two = race->m_Side[1];
    const int eyes = one.m_nEyes + two.m_nEyes;
    for (int i : {0, 1}) {
        RACE_SIDE& side = race->m_Side[i];
        const int x = side.m_nGroup, y = race->m_Side[1 - i].m_nGroup;
        // Halved once even if both tests hold, and rounded towards zero, so 7 becomes 3. It comes
        // before the atari deductions, which therefore count in full.
        if (engine.IsSeperateGroupByOtherGroupStone(x) || engine.IsCrossSeperateGroupByTargetStone(x, y))
            side.m_nValue /= 2;
    }
    if (one.m_nEyes == two.m_nEyes) {
        for (int i : {0, 1}) {
            RACE_SIDE& side = race->m_Side[i];
            const int y = race->m_Side[1 - i].m_nGroup;
            const DOLMURI_INFO& cluster = engine.m_DolMuri[side.m_nGroup];
            // With equal eyes the sum is even, so a sum of 2 means one eye each; there, five or
            // more able-empty points make a side immune to these deductions.
            if (cluster.m_nInsideGroupCount > 0 || eyes > 2 || (eyes == 2 && cluster.m_nAbleEmptyCount2 >= 5)) continue;
            side.m_nValue -=
                CountIf(Entries(cluster.m_nLifeDansuCount, cluster.m_LifeDansu), [&](const DANSU_POINT_INFO& atari) {
                    // Between eyeless sides the verdict leaves out ataris whose group is the
                    // opponent, while the pre-check counts them too. With one eye each, only
                    // ataris on more than two stones count, at usable points outside m_PaeDeadMap.
                    if (eyes == 0) return !race->m_bVerdict || atari.m_nGroup != y;
                    return atari.m_nStones > 2 && engine.IsEnablePoint(atari.m_nDansuPoint) &&
                           !engine.m_PaeDeadMap[atari.m_nDansuPoint];
                });
        }
        return;
    }
    // Unequal eyes with another total, such as two against none, get no atari correction.
    if (eyes != 1 || one.m_nEyes * two.m_nEyes != 0) return;
    RACE_SIDE &seer = one.m_nEyes == 1 ? one : two, &blind = one.m_nEyes == 1 ? two : one;
    const int x = seer.m_nGroup, y = blind.m_nGroup;
    if (engine.m_DolMuri[x].m_nDeleteFromCount > 0) seer.m_nValue += 2 * engine.GetChocChocCountByTwoGroup(x, y);
    blind.m_nValue -= engine.m_DolMuri[y].m_nLifeDansuCount + engine.IsMultiStoneGroupAndIsHoguPoint(y);
    // Either side's filled joint helps the seer, by one at most.
    seer.m_nValue += engine.HasFilledJoint(x) || engine.HasFilledJoint(y);
}

// Last corrections, which tip an even race. It stays even if both sides have the same number of self points that
// endanger many stones.
static int AddLastCorrections(CCalcRaces& engine, RACE_INFO* race) {
    RACE_SIDE &one = race->m_Side[0], &two = race->m_Side[1];
    const DOLMURI_INFO &a = engine.m_DolMuri[one.m_nGroup], &b = engine.m_DolMuri[two.m_nGroup];
    if (one.m_nValue == two.m_nValue) {
        if (one.m_nEyes == two.m_nEyes && one.m_nThreats == two.m_nThreats && one.m_nThreats >= 1) {
            one.m_nValue += a.m_nHoGuCount;
            two.m_nValue += b.m_nHoGuCount;
        }
        // The tie is not tested again after the tiger's mouths are added, so these corrections
        // apply even if the mouths have already broken it.
        one.m_nValue += a.m_nDansuDelete2Count;
        two.m_nValue += b.m_nDansuDelete2Count;
        const int own = a.m_nHoGuCount + a.m_nOkZipCount, its = b.m_nHoGuCount + b.m_nOkZipCount;
        // One of the two counts is zero here, so only the side without mouths and false eyes can
        // gain: with 0 against 4 it gets 2.
        if (one.m_nEyes == 0 && two.m_nEyes == 0 && (own == 0 || its == 0)) {
            one.m_nValue += its / 2;
            two.m_nValue += own / 2;
        }
    }
    one.m_nValue += a.m_nInsideGroupCount > 1;
    two.m_nValue += b.m_nInsideGroupCount > 1;

    // A self point is large if it puts more than three stones in atari, or more stones than the
    // cluster itself has.
    const auto large_threats = [&engine](int x, int y) {
        const DOLMURI_INFO& cluster = engine.m_DolMuri[x];
        return CountIf(
            Entries(cluster.m_nSelfPointInfoCount, cluster.m_SelfPointInfo), [&](const SELF_POINT_INFO& self) {
                return self.m_nPartner == y && (self.m_nAtariSize > 3 || self.m_nAtariSize > cluster.m_nStoneCount);
            });
    };
    const int threats = large_threats(one.m_nGroup, two.m_nGroup);
    // Returning here skips the loop below, and in the pre-check it means that neither cluster
    // records the race.
    if (threats >= 1 && one.m_nValue == two.m_nValue && one.m_nEyes == two.m_nEyes &&
        threats == large_threats(two.m_nGroup, one.m_nGroup))
        return RACE_EVEN;
    for (int i : {0, 1}) {
        RACE_SIDE& side = race->m_Side[i];
        const DOLMURI_INFO &cluster = engine.m_DolMuri[side.m_nGroup],
                           &other = engine.m_DolMuri[race->m_Side[1 - i].m_nGroup];
        const int liberties = cluster.m_nBothLibertyCount;
        // Matches when all liberties but one are accounted for by self points, for example 1 self
        // point, 2 side self points and 4 liberties. The value is then replaced, not adjusted,
        // unless the opponent has no eye and the side has at least two empty points.
        if (cluster.m_nInsideGroupCount == 0 && cluster.m_nSideSelfPointCount > 1 && liberties > 2 &&
            liberties == cluster.m_nSelfPointInfoCount + cluster.m_nSideSelfPointCount + 1)
            side.m_nValue = other.m_nHouseNum > 0 ? 0 : cluster.m_nEmptyCount < 2 ? -1 : side.m_nValue - 2;
        // Runs after the replacement above, so a value set to 0 can still rise. With 1 connection
        // point and 3 liberties left of 6, |1 - 6 + 3| / 2 adds 1.
        if (liberties < cluster.m_nOrgLibertyCount)
            side.m_nValue += std::abs(cluster.m_nChocChocCount - cluster.m_nOrgLibertyCount + liberties) / 2;
    }
    return RACE_VALUED;
}

// Answers with a RACE_ code.
int CCalcRaces::CalcHouseBattleValue(int a, int b, RACE_INFO* race) {
    RACE_SIDE &one = race->m_Side[0], &two = race->m_Side[1];
    one.m_nGroup = a;
    two.m_nGroup = b;
    // Must be set before the bases, which deduct it from the outside false eyes.
    race->m_nMutual = GetSelfDeadMatchPointByTwoGroup(a, b);
    SetRaceBase(*this, &one, b, *race);
    SetRaceBase(*this, &two, a, *race);
    // Drops the corrections that SetRaceBase made after the base, and skips the Add steps.
    if (race->m_bVerdict && (IsFarAhead(*this, a, b) || IsFarAhead(*this, b, a))) {
        one.m_nValue = one.m_nBase;
        two.m_nValue = two.m_nBase;
        return RACE_FAR_AHEAD;
    }
    // The order matters: this step sets m_bInsideGain for AddEarlierBattles, and AddSelfPoints
    // clamps whatever the steps before it have left.
    if (one.m_nEyes == two.m_nEyes && one.m_nEyes <= 1) AddEqualEyes(*this, race);
    AddEyeAgainstNone(*this, race);
    AddConnections(*this, race);
    AddSelfPoints(*this, race);
    AddEarlierBattles(*this, race);
    AddAtaris(*this, race);
    return AddLastCorrections(*this, race);
}

// Whether a false eye or a connection point of x holds a stone of the other side
int CCalcRaces::HasFilledJoint(int x) {
    const DOLMURI_INFO& cluster = m_DolMuri[x];
    // The stones come from m_InsideOtherStone; one on either kind of joint is enough, and an empty
    // list gives 0.
    return AnyOf(Entries(cluster.m_nInsideOtherStoneCount, cluster.m_InsideOtherStone), [&](int p) {
        return IsRegistOkZipPoint(x, p) || AnyOf(Entries(cluster.m_nChocChocByOtherCount, cluster.m_ChocChocByOther),
                                                 [p](const POINT_GROUP_INFO& joint) { return joint.m_nPoint == p; });
    });
}
