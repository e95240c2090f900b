#include "GameLogic/Counting/races/Races.h"

// Decides one capturing race. m_Side[0] is the first cluster, m_Side[1] the second; NOBODY leaves them as they
// are.

enum { NOBODY = -1, FIRST = 0, SECOND = 1, GO_ON = 2 };

// The side with the smaller number loses: "three liberties lose against four with a loose stone".
static int LoserByMore(int first, int second) { return first > second ? SECOND : first < second ? FIRST : GO_ON; }

// An earlier stage may have saved stones in atari with a move that nobody has played yet, so the other side is ahead.
static int FindLoserInAtari(CCalcRaces& engine, int a, int b) {
    const CHAIN_LIBERTY_INFO one = engine.GetChainLiberties(a), two = engine.GetChainLiberties(b);
    const auto is_behind = [&engine](int x, const CHAIN_LIBERTY_INFO& own, const CHAIN_LIBERTY_INFO& its) {
        return own.m_nMain == 1 && own.m_nMainWorking > 1 && its.m_nMain > 1 &&
               engine.m_DolMuri[x].m_nInsideGroupCount == 0;
    };
    return is_behind(a, one, two) ? FIRST : is_behind(b, two, one) ? SECOND : GO_ON;
}

// One liberty loses against more, unless the other side cannot simply take it.
static int FindLoserByOneLiberty(CCalcRaces& engine, int a, int b) {
    const int own = engine.m_DolMuri[a].m_nBothLibertyCount, its = engine.m_DolMuri[b].m_nBothLibertyCount;
    if (!(own == 1 && its >= 2) && !(own > 1 && its == 1)) return GO_ON;
    const int x = own == 1 ? a : b, y = own == 1 ? b : a;
    if (engine.HasFilledJoint(y) || engine.GetSideSingleDansuSSangRipPointCountByTwoGroup(y, x) > 0 ||
        engine.GetSelfDeadPointByTwoGroup(x, y, false) > 0 || engine.m_DolMuri[x].m_nOrgLibertyCount > 2)
        return GO_ON;
    return own == 1 ? FIRST : SECOND;
}

// Eye space multiplies the value of a side. A large eye is worth more if the other side's ataris lie inside it.
static void WeighRace(CCalcRaces& engine, RACE_INFO* race) {
    RACE_SIDE &one = race->m_Side[0], &two = race->m_Side[1];
    const auto small_prey = [&engine](int x) {
        return CountIf(Entries(engine.m_DolMuri[x].m_nInsideGroupCount, engine.m_DolMuri[x].m_InsideGroup),
                       [&engine](const INSIDE_GROUP_INFO& inside) {
                           const int k = inside.m_nGroup;
                           return engine.IsEnableGroup(k) &&
                                  (engine.m_DolMuri[k].m_nStoneCount == 2 || engine.m_DolMuri[k].m_nStoneCount == 3) &&
                                  engine.m_DolMuri[k].m_nOrgLibertyCount == 2;
                       });
    };
    one.m_nValue *= engine.GetAbleEmptyListCountByThisGroup(one.m_nGroup);
    two.m_nValue *= engine.GetAbleEmptyListCountByThisGroup(two.m_nGroup);
    if (one.m_nValue == two.m_nValue) {
        const int more = small_prey(one.m_nGroup) - small_prey(two.m_nGroup);
        one.m_nValue += more > 0;
        two.m_nValue += more < 0;
    }
    if (engine.IsEyeAtariOf(one.m_nGroup, two.m_nGroup)) one.m_nValue += 4;
    if (engine.IsEyeAtariOf(two.m_nGroup, one.m_nGroup)) two.m_nValue += 4;
}

// Whether side x wins a race against a third cluster
static int WinsElsewhere(CCalcRaces& engine, const RACE_INFO& race, int x, bool withAtaris) {
    const RACE_SIDE& side = race.m_Side[x];
    const DOLMURI_INFO& cluster = engine.m_DolMuri[side.m_nGroup];
    int limit = side.m_nValue;
    if (withAtaris) {
        limit += std::max(0, cluster.m_nAddStoneCount) +
                 CountIf(Entries(cluster.m_nAtariPointCount, cluster.m_AtariPoint),
                         [&](const ATARI_POINT_INFO& atari) { return atari.m_nColor == cluster.m_nColor; });
    }
    return engine.GetGroupIndexMinimumOtherHouseBattle(side.m_nGroup, race.m_Side[1 - x].m_nGroup, limit) != CALC_NONE;
}

// The first cluster lies inside the second.
static int FindLoserInside(CCalcRaces& engine, const RACE_INFO& race) {
    const RACE_SIDE &one = race.m_Side[0], &two = race.m_Side[1];
    const DOLMURI_INFO &a = engine.m_DolMuri[one.m_nGroup], &b = engine.m_DolMuri[two.m_nGroup];
    if (one.m_nValue != two.m_nValue) {
        const int loser = one.m_nValue < two.m_nValue ? FIRST : SECOND;
        return WinsElsewhere(engine, race, loser, false) ? NOBODY : loser;
    }
    if (a.m_nHouseNum == 0 && b.m_nHouseNum == 1) return FIRST;
    if (a.m_nHouseNum == 1 && b.m_nHouseNum == 0) {
        const bool has_prey = AnyOf(Entries(b.m_nLinkCount, b.m_LinkGroup), [&](const LINK_GROUP_INFO& link) {
            const int k = link.m_nGroupIndex;
            return k != one.m_nGroup && engine.IsEnableGroup(k) && engine.m_DolMuri[k].m_bDead &&
                   engine.m_DolMuri[k].m_nStoneCount >= 5;
        });
        if (!has_prey) return SECOND;
    }
    int loser = LoserByMore(a.m_nMakeHousePointCount, b.m_nMakeHousePointCount);
    if (loser == GO_ON) loser = LoserByMore(a.m_nBothLibertyCount, b.m_nBothLibertyCount);
    if (loser != GO_ON) return loser;
    engine.ProcessSameHouseDeadProcess(one.m_nGroup, two.m_nGroup);
    return NOBODY;
}

// Marks x dead without naming a winner.
static void KillOutright(CCalcRaces& engine, int x) {
    DOLMURI_INFO& cluster = engine.m_DolMuri[x];
    cluster.m_bDead = cluster.m_bDecided = cluster.m_bOneHouseDecided = cluster.m_bOneHouseLost = 1;
    cluster.m_nBattleRole = ROLE_LOST;
    cluster.m_nBattleTarget = CALC_NONE;
    ++cluster.m_nOneHouseDeadCount;
}

// Loose stones lower the value of a cluster, but its main chain keeps the liberties that it really has. If the better
// chain wins only when these are counted, they decide the race.
static int FindLoserByMainChains(CCalcRaces& engine, const RACE_INFO& race) {
    CHAIN_LIBERTY_INFO chains[2];
    int values[2];
    for (int i : {FIRST, SECOND}) {
        const DOLMURI_INFO& cluster = engine.m_DolMuri[race.m_Side[i].m_nGroup];
        chains[i] = engine.GetChainLiberties(race.m_Side[i].m_nGroup);
        const int real = std::min(chains[i].m_nMainWorking, cluster.m_nBothLibertyCount);
        values[i] = race.m_Side[i].m_nValue + std::max(0, real - cluster.m_nLibertyCount);
    }
    const int loser = LoserByMore(values[FIRST], values[SECOND]);
    if (loser == GO_ON) return GO_ON;
    const int winner = loser == FIRST ? SECOND : FIRST;
    const bool overturns = race.m_Side[winner].m_nValue <= race.m_Side[loser].m_nValue;
    const bool better = chains[winner].m_nLeast > 1 && chains[winner].m_nMainWorking > chains[loser].m_nMainWorking;
    return overturns && better ? loser : GO_ON;
}

// The two share no liberty: eyes decide first, then one count of liberties after the other.
static int FindLoserWithoutShared(const CCalcRaces& engine, const RACE_INFO& race) {
    const RACE_SIDE &one = race.m_Side[0], &two = race.m_Side[1];
    const DOLMURI_INFO &a = engine.m_DolMuri[one.m_nGroup], &b = engine.m_DolMuri[two.m_nGroup];
    // An eye beats no eye, unless the side without one holds stones inside that it can make an eye of.
    const DOLMURI_INFO& blind = one.m_nEyes < two.m_nEyes ? a : b;
    if (one.m_nEyes != two.m_nEyes && blind.m_nInsideGroupCount == 0) return LoserByMore(one.m_nEyes, two.m_nEyes);

    int loser = LoserByMore(a.m_nRaceLibertyCount, b.m_nRaceLibertyCount);
    if (loser != GO_ON) return loser;
    if (b.m_nRaceResult < a.m_nRaceResult && b.m_nEmptyCount == 0) return SECOND;
    if (a.m_nRaceResult < b.m_nRaceResult && a.m_nEmptyCount == 0) return FIRST;
    const auto free = [](const DOLMURI_INFO& x) {
        return x.m_nBothLibertyCount - x.m_nOtherAtariCount - x.m_nAddStoneCount;
    };
    loser = LoserByMore(free(a), free(b));
    if (loser != GO_ON) return loser;
    // The liberty that an atari on a loose stone takes counts after all:
    // "three liberties lose against four with a loose stone".
    const bool few_kos = a.m_nPaeCheckCount < a.m_nBothLibertyCount && b.m_nPaeCheckCount < b.m_nBothLibertyCount;
    const auto with_kos = [few_kos](const DOLMURI_INFO& x) {
        return x.m_nPaeCheckCount + x.m_nBothLibertyCount + (few_kos ? 0 : 2 * x.m_nHouseNum);
    };
    loser = LoserByMore(with_kos(a), with_kos(b));
    if (loser != GO_ON) return loser;
    if (b.m_nHouseNum < a.m_nHouseNum && b.m_nHouseSpaceCount < a.m_nHouseSpaceCount) return SECOND;
    if (b.m_nHouseNum > a.m_nHouseNum && b.m_nHouseSpaceCount > a.m_nHouseSpaceCount) return FIRST;
    return LoserByMore(one.m_nEyes, two.m_nEyes);
}

// Everything is even so far, so the first difference decides. The last one is whose turn it is.
static int FindLoserByTies(CCalcRaces& engine, const RACE_INFO& race) {
    const RACE_SIDE &one = race.m_Side[0], &two = race.m_Side[1];
    const DOLMURI_INFO &a = engine.m_DolMuri[one.m_nGroup], &b = engine.m_DolMuri[two.m_nGroup];
    const auto weakest_other = [&engine](const DOLMURI_INFO& x, int opponent) {
        int least = CALC_NONE;
        for (const HOUSE_BATTLE_INFO& entry : Entries(x.m_nRaceResult, x.m_HouseBattle)) {
            if (engine.IsEnableGroup(entry.m_nTarget) && entry.m_nTarget != opponent)
                least = std::min(least, entry.m_nRestSu);
        }
        return least;
    };
    const auto holds_prey = [&engine](const DOLMURI_INFO& x) {
        return AnyOf(Entries(x.m_nInsideGroupCount, x.m_InsideGroup), [&engine](const INSIDE_GROUP_INFO& inside) {
            const int k = inside.m_nGroup;
            return engine.IsEnableGroup(k) &&
                   (engine.m_DolMuri[k].m_nStoneCount == 2 || engine.m_DolMuri[k].m_nStoneCount == 3);
        });
    };
    const auto cross_space = [&engine](const DOLMURI_INFO& x) {
        int sum = 0;
        for (const CROSS_LINK_INFO& link : Entries(x.m_nCrossLinkCount, x.m_CrossLink)) {
            if (engine.IsEnableGroup(link.m_nGroup)) sum += engine.m_DolMuri[link.m_nGroup].m_nEmptyCount;
        }
        return sum;
    };
    const bool scattered = std::abs(a.m_nStoneGroupCount - b.m_nStoneGroupCount) > 2;
    const int next = engine.m_pBadukEngine->m_nNextColor;
    const std::array<int, 2> ties[] = {
        {one.m_nEyes, two.m_nEyes},
        {a.m_nVSHouseNum, b.m_nVSHouseNum},
        {-weakest_other(a, two.m_nGroup), -weakest_other(b, one.m_nGroup)},
        {holds_prey(a), holds_prey(b)},
        {scattered ? -a.m_nStoneGroupCount : 0, scattered ? -b.m_nStoneGroupCount : 0},
        {a.m_nMakeHousePointCount, b.m_nMakeHousePointCount},
        {a.m_nAbleEmptyCount2, b.m_nAbleEmptyCount2},
        {-a.m_nSmallHouseNum, -b.m_nSmallHouseNum},
        {a.m_nHoGuCount, b.m_nHoGuCount},
        {cross_space(a), cross_space(b)},
        {a.m_nColor == next, b.m_nColor == next},
    };
    for (const auto [first, second] : ties) {
        if (first != second) return LoserByMore(first, second);
    }
    return NOBODY;
}

// Equal values, as when a loose stone makes four liberties worth three:
// "three liberties lose against four with a loose stone".
static int FindLoserOfEven(CCalcRaces& engine, const RACE_INFO& race) {
    const int x = race.m_Side[0].m_nGroup, y = race.m_Side[1].m_nGroup;
    const DOLMURI_INFO &a = engine.m_DolMuri[x], &b = engine.m_DolMuri[y];
    const auto [shared, only_a, only_b] = engine.CompareLiberties(x, y);
    if (shared == 0) {
        if (WinsElsewhere(engine, race, SECOND, true) || WinsElsewhere(engine, race, FIRST, true)) return NOBODY;
        const int loser = FindLoserWithoutShared(engine, race);
        return loser == GO_ON ? FindLoserByTies(engine, race) : loser;
    }
    const bool close = shared > std::abs(only_a - only_b);
    if (!close) {
        const auto threatens = [&engine](int owner, int attacker) {
            return AnyOf(Entries(engine.m_DolMuri[owner].m_nNoDeadDansuCount, engine.m_DolMuri[owner].m_NoDeadDansu),
                         [attacker](const NO_DEAD_DANSU_INFO& atari) { return atari.m_nAttacker == attacker; });
        };
        if (threatens(y, x) && a.m_nBothLibertyCount > b.m_nBothLibertyCount) return SECOND;
        if (threatens(x, y) && a.m_nBothLibertyCount < b.m_nBothLibertyCount) return FIRST;
    }
    const bool first_wins = WinsElsewhere(engine, race, FIRST, false),
               second_wins = WinsElsewhere(engine, race, SECOND, false);
    if (first_wins != second_wins) return second_wins ? FIRST : SECOND;
    if (close && shared >= 3 && a.m_nStoneGroupCount != b.m_nStoneGroupCount)
        return a.m_nStoneGroupCount < b.m_nStoneGroupCount ? SECOND : FIRST;
    return FindLoserByTies(engine, race);
}

// Who loses the race: special cases first, then the values
static int FindRaceLoser(CCalcRaces& engine, RACE_INFO* race) {
    const RACE_SIDE &one = race->m_Side[0], &two = race->m_Side[1];
    DOLMURI_INFO &a = engine.m_DolMuri[one.m_nGroup], &b = engine.m_DolMuri[two.m_nGroup];
    if (std::abs(a.m_nBothLibertyCount - b.m_nBothLibertyCount) <= 1 && std::abs(one.m_nValue - two.m_nValue) <= 1) {
        if (b.m_nHouseNum > 0 && b.m_nSmallHouseNum < b.m_nHouseNum && b.m_nMakeHousePointCount > 0 &&
            a.m_nSmallHouseNum == a.m_nHouseNum && a.m_nInsideGroupCount == 0)
            return FIRST;
        if (a.m_nHouseNum > 0 && a.m_nSmallHouseNum < a.m_nHouseNum && a.m_nMakeHousePointCount > 0 &&
            b.m_nSmallHouseNum == b.m_nHouseNum && b.m_nInsideGroupCount == 0)
            return SECOND;
    }
    if (a.m_nLinkCount == 1) return FindLoserInside(engine, *race);
    if (one.m_nEyes >= 2 || two.m_nEyes >= 2) {
        if (one.m_nEyes <= 1 || two.m_nEyes <= 1) KillOutright(engine, one.m_nEyes <= 1 ? one.m_nGroup : two.m_nGroup);
        return NOBODY;
    }
    if (const int loser = FindLoserByMainChains(engine, *race); loser != GO_ON) return loser;
    if (one.m_nValue == two.m_nValue) return FindLoserOfEven(engine, *race);
    const int loser = one.m_nValue < two.m_nValue ? FIRST : SECOND;
    // The plain race: "no eyes, two liberties against three".
    if (!WinsElsewhere(engine, *race, loser, true)) return loser;
    engine.m_DolMuri[race->m_Side[loser].m_nGroup].m_bDead = 0;
    return NOBODY;
}

// An atari decides at once. Otherwise the values decide: "no eyes, two liberties against three".
void CCalcRaces::ProcessHouseNumBattle(int a, int b) {
    const auto has_hangers_on = [&](int x) {
        return CountIf(Entries(m_DolMuri[x].m_nInsideGroupCount, m_DolMuri[x].m_InsideGroup),
                       [&](const INSIDE_GROUP_INFO& inside) {
                           const int k = inside.m_nGroup;
                           return IsEnableGroup(k) && k != a && k != b && m_DolMuri[k].m_nHouseNum == 0 &&
                                  m_DolMuri[k].m_nLinkCount == 1;
                       }) >= 2;
    };
    const int role_a = m_DolMuri[a].m_nBattleRole, role_b = m_DolMuri[b].m_nBattleRole;
    if (has_hangers_on(a) || has_hangers_on(b) || (role_a == ROLE_SEKI && role_b == ROLE_SEKI)) return;
    if (role_a != ROLE_NONE && role_b != ROLE_NONE && role_a + role_b == ROLE_LOST + ROLE_WON &&
        m_DolMuri[a].m_nBattleTarget == b && m_DolMuri[b].m_nBattleTarget == a)
        return;

    int loser = FindLoserInAtari(*this, a, b);
    if (loser == GO_ON) loser = FindLoserByOneLiberty(*this, a, b);
    if (loser == GO_ON) {
        RACE_INFO race{};
        race.m_bVerdict = 1;
        const int phase = CalcHouseBattleValue(a, b, &race);
        if (phase == RACE_EVEN) return;
        if (phase == RACE_VALUED) WeighRace(*this, &race);
        loser = FindRaceLoser(*this, &race);
    }
    if (loser != NOBODY) ProcessOneHouseDeadProcessByTargetHouseBattle(loser == FIRST ? a : b, loser == FIRST ? b : a);
}
