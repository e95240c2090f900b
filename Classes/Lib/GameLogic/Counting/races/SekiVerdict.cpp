/*
 * Decides the fate of two linked clusters, c and t, by comparing their eyes, self points, kos and
 * liberties. After a set of exclusion tests the pair goes down one of three paths: unequal eye
 * counts, no eyes on either side, or equal counts above zero. The verdict is applied to the engine
 * rather than returned: FinalProcessBig records a seki, ProcessOneHouseDeadProcessByForce takes
 * the loser first and the winner second, and a plain return leaves the pair open. The eyeless path
 * may overwrite the liberty counts in SEKI_COUNT_INFO, so later steps there depend on which
 * recount ran before them. Link entries are indexed directly by GetLinkListIndex, so c and t must
 * be linked to each other.
 */
#include "GameLogic/Counting/races/Races.h"

// The verdict about two clusters whose liberties allow a seki: both live, one of them dies, or nothing is settled yet.

// Whether nothing else has settled the two: "a seki without eyes".
static int PassesVerdictGates(CCalcRaces& engine, int c, int t) {
    const DOLMURI_INFO &cluster = engine.m_DolMuri[c], &target = engine.m_DolMuri[t];
    int size = 0;
    // The calls need somewhere to store a size, but the value is not used; a yes for either
    // cluster is enough to stop.
    if (engine.IsPerfactHouseByOne(c, &size) || engine.IsPerfactHouseByOne(t, &size)) return 0;
    for (const DOLMURI_INFO* x : {&cluster, &target}) {
        if (x->m_nHouseNum == 1 && x->m_nVSHouseNum >= 2 && x->m_nSmallHouseNum == 0) return 0;
    }
    // A liberty gap above 2 stops the pair when at least one side has chase inputs. With 7 against
    // 4 and one chase input the answer is 0; 6 against 4 passes, and so does 7 against 4 without
    // chase inputs.
    if (std::abs(cluster.m_nLibertyCount - target.m_nLibertyCount) > 2 &&
        (cluster.m_nChaseInputCount > 0 || target.m_nChaseInputCount > 0))
        return 0;
    // The link test is skipped for a cluster already marked dead, so an earlier death mark does
    // not close this gate by itself.
    if ((!cluster.m_bDead && engine.IsDeadGroupLink(c, t, true) > 0) ||
        (!target.m_bDead && engine.IsDeadGroupLink(t, c, true) > 0))
        return 0;
    return !engine.IsThisGroupDeadByOkzipHwal(c, t) && !engine.IsThisGroupDeadByOkzipHwal(t, c);
}

// How many points are self points of just one of the two
static int CountOwnSelfPoints(const CCalcRaces& engine, int c, int t) {
    // Counts the points where the two maps differ, so 0 means equal maps. If c has points 10 and
    // 11 and t has 11 and 12, the result is 2.
    return CountIf(engine.Points(), [&](int p) {
        return engine.m_DolMuri[c].m_SelfPointMap[p] != engine.m_DolMuri[t].m_SelfPointMap[p];
    });
}

// Finds the loser by the first self point that c has and t has not. If a living cluster stands there, that decides,
// otherwise the shape of the cluster that lies inside the other. CALC_NONE if neither does.
static int FindLoserBySelfPoint(CCalcRaces& engine, int c, int t) {
    // The search is one-sided: swapping c and t can change the answer. If c's points all lie
    // within t's map there is no such point and the result is CALC_NONE, even though
    // CountOwnSelfPoints may be above 0.
    const auto points = engine.Points();
    const auto point = std::find_if(points.begin(), points.end(), [&](int p) {
        return engine.m_DolMuri[c].m_SelfPointMap[p] && !engine.m_DolMuri[t].m_SelfPointMap[p];
    });
    if (point == points.end()) return CALC_NONE;
    const auto meets_living = [&](int x, int y) {
        // Looks up which cluster x's link to y records at the point. The index is checked with
        // IsEnableGroup before it is used on m_DolMuri, and two houses count as living.
        const int k = engine.m_DolMuri[x].m_LinkGroup[engine.GetLinkListIndex(x, y)].m_LinkSelfPointGroupMap[*point];
        return engine.IsEnableGroup(k) && engine.m_DolMuri[k].m_nHouseNum >= 2;
    };
    // c is asked first, so c loses if both links lead to a living cluster.
    if (meets_living(c, t)) return c;
    if (meets_living(t, c)) return t;
    if (!engine.m_DolMuri[c].m_bInsideGroup && !engine.m_DolMuri[t].m_bInsideGroup) return CALC_NONE;
    // If both clusters carry the inside flag, c's shape is the one that is read.
    const int shape = engine.m_DolMuri[engine.m_DolMuri[c].m_bInsideGroup ? c : t].m_nHouseShape;
    return IsDeadShapeType(shape) ? t : c;
}

// Seki unless a self point tells who loses
static void SettleBySelfPoint(CCalcRaces& engine, int c, int t) {
    const int loser = FindLoserBySelfPoint(engine, c, t);
    if (loser == CALC_NONE) {
        engine.FinalProcessBig(c, t, false);
    } else {
        engine.ProcessOneHouseDeadProcessByForce(loser, loser == c ? t : c);
    }
}

// An eye against none: seki only where the eyeless side can hold out
static void SettleUnequalEyes(CCalcRaces& engine, int c, int t, const SEKI_COUNT_INFO& s) {
    const DOLMURI_INFO& cluster = engine.m_DolMuri[c];
    // The side with fewer houses; the caller has already ruled out equal counts. With 1 house for
    // c and 0 for t, eyeless is t and other is c.
    const int eyeless = s.m_nHouseT > s.m_nHouseC ? c : t, other = eyeless == c ? t : c;
    if (cluster.m_nLinkCount == 1 && engine.HasDeadLink(t, c)) return;
    // When the self points are shared, the eye decides, and the side without it dies before any
    // liberties are counted.
    if (engine.SharesAllSelfPoints(c, t)) {
        engine.ProcessOneHouseDeadProcessByForce(eyeless, other);
        return;
    }
    // Looks for a third cluster that x touches through a self point and that is neither dead nor
    // excluded by the pair and shape tests. Such a contact costs x the fight. c is tried first, so
    // c loses if both sides have one.
    for (const auto& pair : {std::array{c, t}, std::array{t, c}}) {
        const int x = pair[0], y = pair[1];
        const bool held = AnyOf(Entries(engine.m_DolMuri[x].m_nLinkCount, engine.m_DolMuri[x].m_LinkGroup),
                                [&](const LINK_GROUP_INFO& link) {
                                    const int k = link.m_nGroupIndex;
                                    return k != y && engine.IsEnableGroup(k) && !HasBigPair(engine.m_DolMuri[x], k) &&
                                           !engine.m_DolMuri[k].m_bDead && !engine.m_DolMuri[k].m_bShapeSelfMatch &&
                                           AnyOf(engine.Points(),
                                                 [&](int p) { return link.m_LinkSelfPointTypeMap[p] == SELF_POINT; });
                                });
        if (!held) continue;
        engine.ProcessOneHouseDeadProcessByForce(x, y);
        return;
    }
    // Liberties of the side with the eye that are not self points towards the eyeless one: 6
    // liberties with 2 self points on the link leave 4.
    const int free_liberties =
        engine.m_DolMuri[other].m_nLibertyCount -
        engine.m_DolMuri[other].m_LinkGroup[engine.GetLinkListIndex(other, eyeless)].m_nSelfPointCount;
    const bool balanced = CountOwnSelfPoints(engine, c, t) == free_liberties;
    // If t is eyeless, the self points decide at once and the balance is ignored. If c is eyeless,
    // this branch needs both a balance and no loser, so SettleBySelfPoint then ends in a seki.
    // Below this block c is known to be the eyeless side.
    if (eyeless == t || (balanced && FindLoserBySelfPoint(engine, c, t) == CALC_NONE)) {
        SettleBySelfPoint(engine, c, t);
        return;
    }
    // CompareLiberties returns the shared count first, then the count of its first argument, then
    // that of its second. Passing t before c is why only_t comes before only_c.
    const auto [shared, only_t, only_c] = engine.CompareLiberties(t, c);
    const bool mutual_ko = engine.GetPaeCountByTwoGroup(c, t) + engine.GetPaeCountByTwoGroup(t, c) >= 3 && shared == 0;
    // The lead may be as large as the shared count. With 2 shared, own counts of 4 and 2 pass,
    // while 5 and 2 fail. At least one self-dead point found by the engine is needed as well.
    const bool close =
        shared >= 1 && shared >= std::abs(only_c - only_t) && engine.GetSelfDeadPointByExceptTargetGroup(c, t) >= 1;
    // CanOutlastEye works with the counts handed in by the caller, while the ko and closeness
    // tests use the comparison made just above. One success out of the three is enough for a seki,
    // otherwise c dies.
    if (engine.CanOutlastEye(c, t, s.m_nShared, s.m_nOnlyC, s.m_nOnlyT) || mutual_ko || close) {
        engine.FinalProcessBig(c, t, false);
    } else {
        engine.ProcessOneHouseDeadProcessByForce(c, t);
    }
}

// Whether x, which is c or t, is already in seki with a third cluster that leaves no room for a second seki
static int HasThirdOpponent(CCalcRaces& engine, int c, int t, int x) {
    const int y = x == c ? t : c, third = engine.m_DolMuri[x].m_nBattleTarget;
    // Before any fight m_nBattleTarget is 0, which would name the first cluster: "a seki without eyes".
    if (engine.m_DolMuri[x].m_nBattleRole != ROLE_SEKI || !engine.IsEnableGroup(third) || third == y) return 0;
    // With no house on either opponent of x, the existing seki blocks a second one without looking
    // at liberties.
    if (engine.m_DolMuri[y].m_nHouseNum == 0 && engine.m_DolMuri[third].m_nHouseNum == 0) return 1;
    // There is room for a second seki if t shares liberties with both c and the third cluster,
    // both sides have liberties of their own, and the gap stays within the shared count. With 2
    // shared, 3 against 5 passes and 3 against 6 returns 1.
    for (int k : {c, third}) {
        const auto [shared, only_t, only_k] = engine.CompareLiberties(t, k);
        if (shared == 0 || only_t == 0 || only_k == 0 || std::abs(only_t - only_k) > shared) return 1;
    }
    return 0;
}

// Whether every liberty on c's link to t is also on t's link to c
static int HasSameRoundPoints(CCalcRaces& engine, int c, int t) {
    const uint8_t *there = engine.m_DolMuri[c].m_LinkGroup[engine.GetLinkListIndex(c, t)].m_RoundPointMap,
                  *back = engine.m_DolMuri[t].m_LinkGroup[engine.GetLinkListIndex(t, c)].m_RoundPointMap;
    // The point test runs from c to t, so the equal liberty totals are an extra condition.
    // CountMask rejects an empty map, which would otherwise pass because there is no point to
    // contradict it.
    return engine.m_DolMuri[c].m_nRoundEmptyCount == engine.m_DolMuri[t].m_nRoundEmptyCount && CountMask(there) > 0 &&
           !AnyOf(engine.Points(), [&](int p) { return there[p] && !back[p]; });
}

// Called when both have the same self points, so that neither can approach. Whether they are in seki then
static int IsSekiByLinks(CCalcRaces& engine, int c, int t, SEKI_COUNT_INFO* s) {
    const DOLMURI_INFO& cluster = engine.m_DolMuri[c];
    // Equal self point maps do not guarantee this test, which also wants equal counts on the links
    // and a common point. If it fails, the incoming counts are used, and the gap must be strictly
    // smaller than the shared count: 3 against 2 with 1 shared is not enough.
    if (!engine.SharesAllSelfPoints(c, t))
        return HasSameRoundPoints(engine, c, t) || cluster.m_nHouseShapeValue == SHAPE_OPEN_FLOWER ||
               std::abs(s->m_nOnlyC - s->m_nOnlyT) < s->m_nShared;
    // Replaces the caller's counts in s. If neither side then has a liberty of its own, nobody can
    // gain a move and it is a seki.
    engine.GetSelfRecommandPointByTwoGroup(c, t, &s->m_nShared, &s->m_nOnlyC, &s->m_nOnlyT, &s->m_nTotalC,
                                           &s->m_nTotalT);
    if (s->m_nOnlyC == 0 && s->m_nOnlyT == 0) return 1;
    for (const auto& pair : {std::array{c, t}, std::array{t, c}}) {
        const int x = pair[0], y = pair[1];
        const auto races = Entries(engine.m_DolMuri[x].m_nRaceResult, engine.m_DolMuri[x].m_HouseBattle);
        const auto race =
            std::find_if(races.begin(), races.end(), [y](const HOUSE_BATTLE_INFO& r) { return r.m_nTarget == y; });
        // A missing race entry, or one with more than 1 in m_nRestSu, is enough for a seki. The
        // code below is reached when both sides have a race against each other with at most 1
        // left.
        if (race == races.end() || race->m_nRestSu > 1) return 1;
    }
    for (const auto& pair : {std::array{c, t}, std::array{t, c}}) {
        const int x = pair[0], y = pair[1];
        // Now another race can spoil the seki: if x fights a further valid cluster with which it
        // has no matching self-dead point, the answer is 0.
        if (AnyOf(Entries(engine.m_DolMuri[x].m_nRaceResult, engine.m_DolMuri[x].m_HouseBattle),
                  [&](const HOUSE_BATTLE_INFO& race) {
                      return race.m_nTarget != y && engine.IsEnableGroup(race.m_nTarget) &&
                             engine.GetSelfDeadMatchPointByTwoGroup(x, race.m_nTarget) == 0;
                  }))
            return 0;
    }
    return 1;
}

// Neither has an eye: seki while nobody is ahead by as many liberties as they share
static void SettleEyelessPair(CCalcRaces& engine, int c, int t, SEKI_COUNT_INFO* s) {
    const DOLMURI_INFO &cluster = engine.m_DolMuri[c], &target = engine.m_DolMuri[t];
    // Refreshes the counts in s on demand. Until it is called, the tests below work with the
    // values passed in by the caller.
    const auto compare = [&] {
        engine.GetSelfRecommandPointByTwoGroup(c, t, &s->m_nShared, &s->m_nOnlyC, &s->m_nOnlyT, &s->m_nTotalC,
                                               &s->m_nTotalT);
    };
    if (target.m_nPaeCheckCount > 0 && cluster.m_nPaeCheckCount == target.m_nPaeCheckCount) {
        // These are references, and their fields are read after both counts are known to be 1,
        // because && stops at the first failure.
        const OKZIP_INFO &own = cluster.m_OkZip[0], &its = target.m_OkZip[0];
        // With equal ko counts above zero, the fight goes on if each side has a single false eye
        // aimed at the other. The kinds start at OKZIP_OUTSIDE, and the limit on their sum admits
        // one outside with one inside.
        const bool matched = cluster.m_nOkZipCount == 1 && target.m_nOkZipCount == 1 && own.m_Target[0] == t &&
                             its.m_Target[0] == c && own.m_nKind >= OKZIP_OUTSIDE && its.m_nKind >= OKZIP_OUTSIDE &&
                             own.m_nKind + its.m_nKind <= OKZIP_OUTSIDE + OKZIP_INSIDE;
        if (!matched) return;
    }
    if (HasThirdOpponent(engine, c, t, c) || HasThirdOpponent(engine, c, t, t)) return;
    if (engine.IsThisGroupIfLive(c, false) && engine.IsThisGroupIfLive(t, false)) compare();
    // From two shared liberties on, the false eyes decide. A seki needs those found side by side
    // to make up the full single count, or the full count, of both clusters. The return follows in
    // either case, so the tests below deal with fewer than two, unless a later recount raises the
    // number.
    if (s->m_nShared >= 2) {
        const int own = engine.GetSideBySideOkZipCount(c, t), its = engine.GetSideBySideOkZipCount(t, c);
        if (cluster.m_nOkZipSingleCount == own && target.m_nOkZipSingleCount == its) engine.FinalProcessBig(c, t, true);
        if (cluster.m_nOkZipCount == own && target.m_nOkZipCount == its) engine.FinalProcessBig(c, t, true);
        return;
    }
    if (cluster.m_nLinkCount == 1 && engine.HasDeadLink(t, c)) return;
    // Equal maps are handed over completely: if IsSekiByLinks says no, the pair stays open instead
    // of going on to the liberty gap.
    if (CountOwnSelfPoints(engine, c, t) == 0) {
        if (IsSekiByLinks(engine, c, t, s)) engine.FinalProcessBig(c, t, true);
        return;
    }
    // Tells whether x has a self point against y with an atari size of 3 or more. When this holds
    // in both directions, the life test below is skipped.
    const auto strong = [&engine](int x, int y) {
        const DOLMURI_INFO& own = engine.m_DolMuri[x];
        return AnyOf(Entries(own.m_nSelfPointInfoCount, own.m_SelfPointInfo),
                     [y](const SELF_POINT_INFO& self) { return self.m_nPartner == y && self.m_nAtariSize > 2; });
    };
    // With no liberties to compare, life itself is tested. The pair is settled here if exactly one
    // side can live, and then the other dies.
    if (!engine.IsLinkedSingle(c, t) && !engine.IsLinkedSingle(t, c) && s->m_nShared + s->m_nOnlyC + s->m_nOnlyT == 0 &&
        !(strong(c, t) && strong(t, c))) {
        const int own = engine.IsThisGroupIfLive(c, true), its = engine.IsThisGroupIfLive(t, true);
        if (own != its) {
            engine.ProcessOneHouseDeadProcessByForce(own ? t : c, own ? c : t);
            return;
        }
    }
    // A zero total may just mean that the first recount was skipped, so clusters of three or more
    // stones are counted now. Exactly one shared liberty leaves the pair open.
    if (s->m_nShared + s->m_nOnlyC + s->m_nOnlyT == 0 && cluster.m_nStoneCount >= 3 && target.m_nStoneCount >= 3) {
        compare();
        if (s->m_nShared == 1) return;
    }
    const int apart = std::abs(s->m_nOnlyC - s->m_nOnlyT);
    // With 1 shared liberty, own counts of 2 and 2 give a seki, 3 and 2 are a tie that the self
    // points break, and 4 and 2 leave the pair open.
    if (s->m_nShared == 0 || s->m_nShared < apart) return;
    if (apart < s->m_nShared) {
        engine.FinalProcessBig(c, t, true);
    } else {
        SettleBySelfPoint(engine, c, t);
    }
}

// Neither can approach, at the same points. For a seki their eye spaces must be worth about the same:
// "a seki with one eye each".
static int IsSekiByEyeSpace(CCalcRaces& engine, int c, int t) {
    const DOLMURI_INFO &cluster = engine.m_DolMuri[c], &target = engine.m_DolMuri[t];
    // The value of an eye space: 0 or 1 points count as they are, larger ones come from the table
    // less the dead points, and added stones go on top. 4 points read entry 3; 7 or more read
    // entry 6, which keeps the index bounded.
    const auto worth = [](const DOLMURI_INFO& x) {
        const int points = x.m_nAbleEmptyCount2;
        return x.m_nAddStoneCount +
               (points <= 1 ? points : REST_SU_COUNT[std::min(points - 1, 6)] - x.m_nDeadEmptyCount);
    };
    const int own = worth(cluster), its = worth(target);
    if (std::abs(own - its) > 2) return 0;
    // Dead points matter once one side has more than 2: 3 against 1 fails, 3 against 2 passes, and
    // 2 against 0 is not tested.
    if ((cluster.m_nDeadEmptyCount > 2 || target.m_nDeadEmptyCount > 2) &&
        std::abs(cluster.m_nDeadEmptyCount - target.m_nDeadEmptyCount) > 1)
        return 0;
    if ((cluster.m_nDansuDelete2Count == 0) != (target.m_nDansuDelete2Count == 0)) return 0;
    // An eye space is closed if no self point record has a capture point inside it or starts its
    // capture list at a corner side point. The list is checked for being empty before its first
    // entry is read.
    const auto closed = [&engine](const DOLMURI_INFO& x) {
        return !AnyOf(Entries(x.m_nSelfPointInfoCount, x.m_SelfPointInfo), [&](const SELF_POINT_INFO& self) {
            const auto points = Entries(self.m_nCapturePointCount, self.m_CapturePoint);
            return (!points.empty() && IsCornerSidePoint(points[0])) ||
                   AnyOf(points, [&](int p) { return engine.IsEnablePoint(p) && x.m_AbleEmptyMap[p]; });
        });
    };
    // A closed space of 4 or more points against fewer than 3 is too uneven: 4 against 2 fails, 4
    // against 3 goes on.
    if (cluster.m_nAbleEmptyCount2 >= 4 && closed(cluster) && target.m_nAbleEmptyCount2 < 3) return 0;
    if (target.m_nAbleEmptyCount2 >= 4 && closed(target) && cluster.m_nAbleEmptyCount2 < 3) return 0;
    // The values are compared once more without the edge false eyes. Values 5 and 3 with 1 and 2
    // such eyes become 4 and 1, a gap of 3, so there is no seki although the first test passed.
    return std::abs(std::abs(own - engine.CountEdgeOkZip(c, t)) - std::abs(its - engine.CountEdgeOkZip(t, c))) <= 2;
}

// Without a shared liberty, both are in seki if each has the same number of false eyes, kos or contacts.
static void SettleWithoutShared(CCalcRaces& engine, int c, int t) {
    const DOLMURI_INFO &cluster = engine.m_DolMuri[c], &target = engine.m_DolMuri[t];
    const auto inner_false_eyes = [&engine](int x, int y) {
        return CountIf(Entries(engine.m_DolMuri[x].m_nOkZipCount, engine.m_DolMuri[x].m_OkZip),
                       [y](const OKZIP_INFO& eye) {
                           return (eye.m_nKind == OKZIP_INSIDE || eye.m_nKind == OKZIP_MIXED) &&
                                  AnyOf(eye.m_Target, [y](int k) { return k == y; });
                       });
    };
    const int own = inner_false_eyes(c, t), its = inner_false_eyes(t, c);
    const int outside = engine.GetOutSideOkZipByTwoGroup(c, t);
    // Equal counts need at least one on each side, since 0 against 0 is no evidence of a seki.
    if ((own >= 1 && own == its) || (outside >= 1 && outside == engine.GetOutSideOkZipByTwoGroup(t, c))) {
        engine.FinalProcessBig(c, t, true);
        return;
    }
    if (cluster.m_nPaeCheckCount > 0 && target.m_nPaeCheckCount > 0 && cluster.m_nBothLibertyCount < 3 &&
        target.m_nBothLibertyCount < 3) {
        // The side with more kos in its own direction loses: 2 from c to t against 1 back gives 1,
        // so c dies.
        const int kos = engine.GetPaeCountByTwoGroup(c, t) - engine.GetPaeCountByTwoGroup(t, c);
        if (kos == 0) {
            engine.FinalProcessBig(c, t, true);
        } else {
            engine.ProcessOneHouseDeadProcessByForce(kos > 0 ? c : t, kos > 0 ? t : c);
        }
        return;
    }
    const int there = engine.m_DolMuri[c].m_LinkGroup[engine.GetLinkListIndex(c, t)].m_nRoundPointCount;
    const int back = engine.m_DolMuri[t].m_LinkGroup[engine.GetLinkListIndex(t, c)].m_nRoundPointCount;
    bool seki = false;
    if (HasSameRoundPoints(engine, c, t)) {
        // The same surrounding points make a seki, except that a single liberty also needs at
        // least two round points on both links, in equal number.
        seki = cluster.m_nRoundEmptyCount != 1 || (there == back && there >= 2);
    } else if (cluster.m_nOkZipSingleCount == 1 && target.m_nOkZipSingleCount == 1) {
        seki = true;
    } else {
        // A mark in m_nDansuDelete2Count weighs as much as two liberties. 5 liberties with one
        // mark against 7 with none give 5 - 7 + 2 = 0, which counts as level.
        const int distance = cluster.m_nLibertyCount - target.m_nLibertyCount +
                             2 * (cluster.m_nDansuDelete2Count - target.m_nDansuDelete2Count);
        seki = distance == 0 && there >= 2 && there == back &&
               std::abs(cluster.m_nRoundEmptyCount - target.m_nRoundEmptyCount) <= there;
    }
    if (seki) engine.FinalProcessBig(c, t, false);
}

// Whether their eye spaces are worth about the same, and neither can break the other by an atari
static int CanBeSekiAtEqualLiberties(CCalcRaces& engine, int c, int t) {
    const DOLMURI_INFO &cluster = engine.m_DolMuri[c], &target = engine.m_DolMuri[t];
    // Equal sums skip the size limits. Otherwise both sides must stay small: 3 empty points with 1
    // dead and no marks give 2 and pass, while the same 3 without a dead point fail.
    if (cluster.m_nAbleEmptyCount2 + cluster.m_nDansuDelete2Count !=
        target.m_nAbleEmptyCount2 + target.m_nDansuDelete2Count) {
        for (int x : {c, t}) {
            const DOLMURI_INFO& side = engine.m_DolMuri[x];
            if ((side.m_nAbleEmptyCount2 > 3 && !engine.IsInsideEmptyTypeReattackShape(x)) ||
                side.m_nAbleEmptyCount2 - side.m_nDeadEmptyCount + side.m_nDansuDelete2Count > 2 ||
                side.m_nSmallHouseNum != 0)
                return 0;
        }
    }
    for (const auto& pair : {std::array{c, t}, std::array{t, c}}) {
        const int x = pair[0], y = pair[1];
        const auto ataris = Entries(engine.m_DolMuri[y].m_nDansuPointCount, engine.m_DolMuri[y].m_DansuPoint);
        // An atari from y's list aimed at x breaks the seki if its two points are one of x's cross
        // links. The points may be stored in either order, so both are compared.
        if (AnyOf(Entries(engine.m_DolMuri[x].m_nCrossEmptyCount, engine.m_DolMuri[x].m_CrossEmpty),
                  [&](const CROSS_EMPTY_INFO& link) {
                      return AnyOf(ataris, [&](const DANSU_POINT_INFO& atari) {
                          const int a = atari.m_nInputPoint, b = atari.m_nDansuPoint;
                          return atari.m_nGroup == x && ((link.m_nPoint1 == a && link.m_nPoint2 == b) ||
                                                         (link.m_nPoint1 == b && link.m_nPoint2 == a));
                      });
                  }))
            return 0;
    }
    return 1;
}

// t has more liberties than c.
static void SettleBehind(CCalcRaces& engine, int c, int t, int shared) {
    const DOLMURI_INFO &cluster = engine.m_DolMuri[c], &target = engine.m_DolMuri[t];
    const int kos = engine.GetPaeCountByTwoGroup(c, t) + engine.GetPaeCountByTwoGroup(t, c);
    const int behind = target.m_nLibertyCount - cluster.m_nLibertyCount;
    const int marks = target.m_nDansuDelete2Count - cluster.m_nDansuDelete2Count;
    const int small = cluster.m_nSmallHouseNum - target.m_nSmallHouseNum;
    bool lost = false;
    if (small != 0) {
        lost = behind - kos + 2 * marks + (small < 0 ? -2 : 2) > shared;
    } else {
        const int edge = engine.GetSideChocChocPointCount(t) - engine.GetSideChocChocPointCount(c);
        // With equal small house counts, kos reduce the gap after edge points and marks have been
        // included. A deficit of 3 with 1 edge point, no marks and 1 ko gives 2 - 1 = 1, which
        // does not exceed 1 shared liberty, so c is not lost yet.
        lost = std::abs(behind - edge + 2 * marks) - kos > shared;
    }
    if (lost) {
        engine.ProcessOneHouseDeadProcessByForce(c, t);
        return;
    }
    if (small == 0) {
        const auto unsettled = [](const DOLMURI_INFO& x) {
            return x.m_nAbleEmptyCount2 + x.m_nDansuDelete2Count - x.m_nDeadEmptyCount > 2 || x.m_nSmallHouseNum != 0;
        };
        // An eye space with at least 4 points left after taking off the corner ataris, and nothing
        // counted outside, is too roomy to be called a seki, so the pair stays open.
        const auto has_open_space = [](const DOLMURI_INFO& x) {
            const int corner =
                CountIf(Entries(x.m_nDansuPointCount, x.m_DansuPoint),
                        [](const DANSU_POINT_INFO& atari) { return IsCornerSidePoint(atari.m_nInputPoint) != 0; });
            return x.m_nHouseSpaceCount - corner >= 4 && x.m_nHouseSpaceOutCount == 0;
        };
        // This is the sum test of CanBeSekiAtEqualLiberties rearranged: the condition holds when
        // empty points plus marks differ between the two.
        if (cluster.m_nAbleEmptyCount2 - target.m_nAbleEmptyCount2 != marks &&
            (unsettled(cluster) || unsettled(target)))
            return;
        if (has_open_space(cluster) || has_open_space(target)) return;
    }
    engine.FinalProcessBig(c, t, true);
}

// One eye each. 1 if c needs no test against its other opponents.
static int SettleOneEyedPair(CCalcRaces& engine, int c, int t) {
    const DOLMURI_INFO &cluster = engine.m_DolMuri[c], &target = engine.m_DolMuri[t];
    if (engine.SharesAllSelfPoints(c, t)) {
        if (IsSekiByEyeSpace(engine, c, t)) engine.FinalProcessBig(c, t, true);
        return 0;
    }
    auto [shared, only_t, only_c] = engine.CompareLiberties(t, c);
    // The matching points are added before the test for zero, so they alone can keep the pair out
    // of SettleWithoutShared.
    shared += engine.IsMatchChocChocCountByTwoGroup(c, t);
    if (shared == 0) {
        SettleWithoutShared(engine, c, t);
        return 0;
    }
    const int own = cluster.m_nAbleEmptyCount2, its = target.m_nAbleEmptyCount2;
    // A short cut for two or more shared liberties, no marks and equal own liberties. Returning 1
    // here makes the caller stop going through c's links.
    if (shared != 1 && cluster.m_nDansuDelete2Count == 0 && target.m_nDansuDelete2Count == 0 && only_c == only_t) {
        const int larger = own < its ? t : c;
        if (own != its && engine.IsCornerSquare(larger)) {
            // Two shared liberties and a corner square without dead points leave the result open,
            // so no seki is recorded.
            if (shared == 2 && engine.m_DolMuri[larger].m_nDeadEmptyCount == 0) return 0;
            engine.FinalProcessBig(c, t, true);
            return 1;
        }
        // 4 against 2 points is a seki straight away; 5 against 2 goes on to the liberty
        // comparison below.
        if (std::abs(own - its) < 3) {
            engine.FinalProcessBig(c, t, true);
            return 1;
        }
    }
    const int ahead = cluster.m_nLibertyCount - target.m_nLibertyCount;
    const int marks = cluster.m_nDansuDelete2Count - target.m_nDansuDelete2Count;
    if (ahead == 0) {
        // The same number of liberties, and similar eyes: "seki with an eye on either side, though one cuts the other".
        if (CanBeSekiAtEqualLiberties(engine, c, t)) engine.FinalProcessBig(c, t, true);
    } else if (ahead > 0) {
        // The lead of c is corrected by false eyes, fill points and double marks. A lead of 2 with
        // one more false eye from t towards c gives 3: a seki with 3 shared liberties, but with 2
        // shared t dies. A mark on c rules out the seki, and t dies whatever the distance.
        const int distance = engine.GetOkZipCountByTargetGroup(t, c) - engine.GetOkZipCountByTargetGroup(c, t) -
                             engine.IfFillMatchPointDansuOkzipCount(c, t) +
                             engine.IfFillMatchPointDansuOkzipCount(t, c) + ahead + 2 * marks;
        if (cluster.m_nDansuDelete2Count < 1 && distance <= shared) {
            engine.FinalProcessBig(c, t, true);
        } else {
            engine.ProcessOneHouseDeadProcessByForce(t, c);
        }
    } else {
        SettleBehind(engine, c, t, shared);
    }
    return 0;
}

// The gates must come first, since the settling routines change the engine's state. SEKI_END is
// returned just when SettleOneEyedPair gives 1; the other outcomes, settled or open, return
// SEKI_NEXT_LINK.
int CCalcRaces::CheckProcessBigVerdict(int c, int t, SEKI_COUNT_INFO* s) {
    if (!PassesVerdictGates(*this, c, t)) return SEKI_NEXT_LINK;
    if (s->m_nHouseC != s->m_nHouseT) {
        SettleUnequalEyes(*this, c, t, *s);
        return SEKI_NEXT_LINK;
    }
    if (s->m_nHouseC == 0) {
        SettleEyelessPair(*this, c, t, s);
        return SEKI_NEXT_LINK;
    }
    return SettleOneEyedPair(*this, c, t) ? SEKI_END : SEKI_NEXT_LINK;
}

// Whether both links have the same number of self points, and every self point of c is also one of t
int CCalcRaces::SharesAllSelfPoints(int c, int t) {
    const LINK_GROUP_INFO &there = m_DolMuri[c].m_LinkGroup[GetLinkListIndex(c, t)],
                          &back = m_DolMuri[t].m_LinkGroup[GetLinkListIndex(t, c)];
    const uint8_t *own = m_DolMuri[c].m_SelfPointTypeMap, *its = m_DolMuri[t].m_SelfPointTypeMap;
    // The map is checked from c to t alone, with equal link counts standing in for the reverse
    // direction. The common point is required because two sides without self points would pass the
    // other conditions. This reads the type maps, whereas CountOwnSelfPoints reads m_SelfPointMap,
    // so the two tests can disagree.
    return there.m_nSelfPointCount == back.m_nSelfPointCount && CountCommonSelfPoints(c, t) > 0 &&
           !AnyOf(Points(), [&](int p) { return own[p] == SELF_POINT && its[p] != SELF_POINT; });
}
