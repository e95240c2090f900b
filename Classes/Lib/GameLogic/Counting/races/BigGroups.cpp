#include "GameLogic/Counting/races/Races.h"

// Decisions that make sense only for several clusters together: those inside one enclosing cluster, eyeless pairs that
// mirror each other, and sekis that end because a neighbour is dead.

void CCalcRaces::FinalBigGroupDeathProcessAll() {
    for (int pass = 0; pass < 2; ++pass) {
        for (int c = 0; c < m_nDolMuriCount; ++c) {
            // Only a dead cluster can end a seki around it: "three stones in a bulky five: seki".
            if (!m_DolMuri[c].m_bDead) continue;
            FinalBigGroupDeathProcessLinkGroup(c);
            FinalBigGroupDeathProcessCrossGroup(c);
        }
    }
    for (int c = 0; c < m_nDolMuriCount; ++c) {
        const DOLMURI_INFO& cluster = m_DolMuri[c];
        if ((cluster.m_nBattleStatus == IN_SEKI || (cluster.m_nHouseNum <= 1 && !cluster.m_bDead)) &&
            FinalBigGroupDeathProcessByLinkGroup(c))
            m_DolMuri[c].m_bDead = 1;
    }
}

void CCalcRaces::KillSeki(int c) {
    m_DolMuri[c].m_bDead = 1;
    m_DolMuri[c].m_nBattleStatus = NOT_IN_SEKI;
}

static bool HasPartner(const DOLMURI_INFO& cluster, int t) {
    return AnyOf(Entries(cluster.m_nBigGroupCount, cluster.m_BigGroup), [t](int partner) { return partner == t; });
}

// Kills clusters in seki two links away from the dead cluster a, unless another neighbour keeps them alive.
void CCalcRaces::FinalBigGroupDeathProcessLinkGroup(int a) {
    for (const LINK_GROUP_INFO& link : Entries(m_DolMuri[a].m_nLinkCount, m_DolMuri[a].m_LinkGroup)) {
        const int c = link.m_nGroupIndex;
        if (!IsEnableGroup(c) || c == a) continue;
        for (const LINK_GROUP_INFO& next : Entries(m_DolMuri[c].m_nLinkCount, m_DolMuri[c].m_LinkGroup)) {
            const int g = next.m_nGroupIndex;
            if (!IsEnableGroup(g) || g == a || g == c) continue;
            const DOLMURI_INFO& seki = m_DolMuri[g];
            // A cluster that lives without a seki stays alive: "one stone among six points does not kill".
            if (seki.m_nBattleStatus == NOT_IN_SEKI || seki.m_nBigPairCount > 1) continue;
            // Its partner in the seki keeps it alive: "seki with an eye on either side, though one cuts the other".
            const bool held = AnyOf(Entries(seki.m_nLinkCount, seki.m_LinkGroup), [&](const LINK_GROUP_INFO& other) {
                const int l = other.m_nGroupIndex;
                if (!IsEnableGroup(l) || l == g || l == c) return false;
                const DOLMURI_INFO& holder = m_DolMuri[l];
                return holder.m_bDead || (holder.m_nBattleStatus != NOT_IN_SEKI && HasPartner(holder, g)) ||
                       (holder.m_nHouseNum >= 1 && seki.m_nHouseNum >= 1 && GetSelfDeadMatchPointByTwoGroup(g, l) == 0);
            });
            if (!held) KillSeki(g);
        }
    }
}

void CCalcRaces::FinalBigGroupDeathProcessCrossGroup(int a) {
    const DOLMURI_INFO& dead = m_DolMuri[a];
    const auto links = Entries(dead.m_nLinkCount, dead.m_LinkGroup);
    for (const CROSS_LINK_INFO& cross : Entries(dead.m_nCrossLinkCount, dead.m_CrossLink)) {
        const int x = cross.m_nGroup;
        if (!IsEnableGroup(x) || x == a || m_DolMuri[x].m_nBattleStatus != IN_SEKI) continue;
        // Its seki is not with one of a's opponents: "seki with an eye on either side, though one cuts the other".
        if (!AnyOf(links, [&](const LINK_GROUP_INFO& link) { return HasPartner(m_DolMuri[x], link.m_nGroupIndex); }))
            continue;
        KillSeki(x);
        break;
    }
    for (const LINK_GROUP_INFO& link : links) {
        const int c = link.m_nGroupIndex;
        if (!IsEnableGroup(c) || c == a) continue;
        const DOLMURI_INFO& cluster = m_DolMuri[c];
        if (cluster.m_nBattleStatus == IN_SEKI) {
            for (int p : Entries(cluster.m_nBigGroupCount, cluster.m_BigGroup)) {
                if (!IsEnableGroup(p) || p == a) continue;
                if (IsMatchingGroupByCrossMain(c, p, CALC_NONE, CountOpenLinks(c, p) - cluster.m_nInsideGroupCount))
                    KillSeki(p);
            }
        }
    }
    for (const LINK_GROUP_INFO& link : links) {
        const int c = link.m_nGroupIndex;
        if (!IsEnableGroup(c) || c == a) continue;
        for (const LINK_GROUP_INFO& next : Entries(m_DolMuri[c].m_nLinkCount, m_DolMuri[c].m_LinkGroup)) {
            const int g = next.m_nGroupIndex;
            if (!IsEnableGroup(g) || g == a || m_DolMuri[g].m_nBattleStatus != IN_SEKI ||
                m_DolMuri[g].m_nBigPairCount == 0)
                continue;
            const auto [shared, own, its] = CompareLiberties(c, g);
            if (shared != 1 || own > 2 || own != its) continue;
            const int held = CompareLiberties(g, m_DolMuri[g].m_BigPair[0].m_nGroup).both;
            if (held == 1 && IsCrossGroupByThisGroupSelfCall(a, g, a, 0)) KillSeki(g);
        }
    }
}

// Whether an opponent of a, in seki with it or just as weak, has a dead neighbour of several stones to live by. Then a
// dies.
int CCalcRaces::FinalBigGroupDeathProcessByLinkGroup(int a) {
    const DOLMURI_INFO& cluster = m_DolMuri[a];
    const auto is_large_dead = [this](const LINK_GROUP_INFO& link, int except, int stones) {
        const int k = link.m_nGroupIndex;
        return IsEnableGroup(k) && k != except && m_DolMuri[k].m_bDead && m_DolMuri[k].m_nStoneCount > stones;
    };
    return AnyOf(Entries(cluster.m_nLinkCount, cluster.m_LinkGroup), [&](const LINK_GROUP_INFO& link) {
        const int c = link.m_nGroupIndex;
        if (!IsEnableGroup(c)) return false;
        const DOLMURI_INFO& other = m_DolMuri[c];
        const auto its_links = Entries(other.m_nLinkCount, other.m_LinkGroup);
        if (HasBigPair(cluster, c) && HasBigPair(other, a)) {
            for (const LINK_GROUP_INFO& next : its_links) {
                const int z = next.m_nGroupIndex;
                if (!IsEnableGroup(z)) continue;
                const auto is_weak = [&](const LINK_GROUP_INFO& further) {
                    return further.m_nGroupIndex != c && IsEnableGroup(further.m_nGroupIndex) &&
                           m_DolMuri[further.m_nGroupIndex].m_nHouseNum < 2;
                };
                if (other.m_nInsideGroupNum == 0 &&
                    AnyOf(Entries(m_DolMuri[z].m_nLinkCount, m_DolMuri[z].m_LinkGroup), is_weak))
                    return false;
                if (is_large_dead(next, CALC_NONE, 3)) return true;
            }
            return false;
        }
        return other.m_nHouseNum <= 1 && cluster.m_nHouseSpaceCount <= 1 && GetSelfDeadMatchPointByTwoGroup(c, a) > 0 &&
               AnyOf(its_links, [&](const LINK_GROUP_INFO& next) { return is_large_dead(next, a, 2); });
    });
}

// If b, which is in seki, has a dead neighbour, the clusters inside b that lack two eyes die.
void CCalcRaces::CheckAllInsideBigGroup(int b) {
    // Without a dead neighbour the seki stands: "three stones in a bulky five: seki".
    if (!HasDeadLink(b, CALC_NONE)) return;
    for (const LINK_GROUP_INFO& link : Entries(m_DolMuri[b].m_nLinkCount, m_DolMuri[b].m_LinkGroup)) {
        const int c = link.m_nGroupIndex;
        int size = 0;
        if (IsEnableGroup(c) && m_DolMuri[c].m_nLinkCount == 1 && m_DolMuri[c].m_LinkGroup[0].m_nGroupIndex == b &&
            m_DolMuri[c].m_nHouseNum <= 1 && !IsPerfactHouseByOne(c, &size))
            KillSeki(c);
    }
}

// An eyeless cluster diagonal to a that has the same opponents
int CCalcRaces::GetMatchLinkGroup(int a) {
    const DOLMURI_INFO& cluster = m_DolMuri[a];
    if (IsOnFirstLine(a) || cluster.m_nLinkCount >= 3 || cluster.m_nHouseNum != 0 || cluster.m_nCrossLinkCount < 1 ||
        cluster.m_nCrossLinkCount > 2)
        return CALC_NONE;
    for (const CROSS_LINK_INFO& cross : Entries(cluster.m_nCrossLinkCount, cluster.m_CrossLink)) {
        const int x = cross.m_nGroup;
        if (!IsEnableGroup(x)) continue;
        const DOLMURI_INFO& mirror = m_DolMuri[x];
        if (!mirror.m_bDead && mirror.m_nCrossLinkCount < 3 && mirror.m_nHouseNum == 0 &&
            mirror.m_nLinkCount == cluster.m_nLinkCount && !IsOnFirstLine(x) &&
            !AnyOf(Entries(cluster.m_nLinkCount, cluster.m_LinkGroup),
                   [&](const LINK_GROUP_INFO& link) { return GetLinkListIndex(x, link.m_nGroupIndex) == CALC_NONE; }))
            return x;
    }
    return CALC_NONE;
}

static int CanLiveInside(CCalcRaces& engine, int y, int b) {
    const DOLMURI_INFO& cluster = engine.m_DolMuri[y];
    int size = 0, areas = 0;
    // A cluster with two eyes lives anywhere: "9 lines, a chain in atari joins its friends at the last liberty". One
    // that surrounds b has room outside: "corner: the L group with a descent, taken in the middle: dead".
    if (cluster.m_nHouseNum >= 2 || engine.IsPerfactHouseByOne(y, &size)) return 1;
    if (cluster.m_nStoneCount == 2 && AnyOf(engine.Points(), [&](int p) {
            return cluster.m_StoneMap[p] && engine.IsSameColorOneSideDoubleCrossEnableGroup(y, p, cluster.m_nColor);
        }))
        return 1;
    if (cluster.m_nHouseNum == 0)
        return cluster.m_nBattleStatus != NOT_IN_SEKI && cluster.m_nBattleRole != ROLE_SEKI &&
               engine.HasSameSelfPoints(y, b);
    if (engine.GetVSHouseNum(y, &areas) > 1) return 1;
    if (cluster.m_nSmallHouseNum == 0 && cluster.m_nMakeHousePointCount > 0 && cluster.m_nAbleEmptyCount2 >= 4 &&
        cluster.m_nOrgLibertyCount < 2 * cluster.m_nStoneCount && engine.CanConnectOrMakeEye(y))
        return 1;
    if (engine.m_bFinalRequest && cluster.m_nEmptyCount >= 7 && cluster.m_nAbleEmptyCount2 >= 6 &&
        cluster.m_nDeadEmptyCount == 0 && cluster.m_nNoDeadDansuCount == 0 && cluster.m_nStoneGroupCount == 1)
        return 1;
    return cluster.m_nMakeHouseOnePointCount >= 1 &&
           AnyOf(Entries(cluster.m_nStoneGroupCount, cluster.m_StoneGroup),
                 [](const STONE_GROUP_INFO& group) { return group.m_nHouseCount != 0; });
}

// Two or more clusters inside b that cannot live: they die, b lives.
void CCalcRaces::SearchDoubleInsideGroupProcess(int b) {
    DOLMURI_INFO& cluster = m_DolMuri[b];
    const auto links = Entries(cluster.m_nLinkCount, cluster.m_LinkGroup);
    if (CountIf(links, [this](const LINK_GROUP_INFO& link) {
            return IsEnableGroup(link.m_nGroupIndex) && m_DolMuri[link.m_nGroupIndex].m_nLinkCount == 1;
        }) < 2)
        return;
    int marked = 0;
    for (const INSIDE_GROUP_INFO& inside : Entries(cluster.m_nInsideGroupCount, cluster.m_InsideGroup)) {
        const int y = inside.m_nGroup;
        if (!IsEnableGroup(y) || m_DolMuri[y].m_nLinkCount >= 2 || m_DolMuri[y].m_nColor == cluster.m_nColor ||
            CanLiveInside(*this, y, b))
            continue;
        m_DolMuri[y].m_bInsideGroup = m_DolMuri[y].m_bInsideDead = 1;
        ++marked;
    }
    // One alone may be in seki with b: "three stones in a bulky five: seki".
    if (marked < 2) return;
    for (const LINK_GROUP_INFO& link : links) {
        if (!IsEnableGroup(link.m_nGroupIndex)) continue;
        DOLMURI_INFO& other = m_DolMuri[link.m_nGroupIndex];
        if (other.m_bInsideGroup && other.m_bInsideDead) other.m_bDead = 1;
    }
    cluster.m_bDead = 0;
}

// Whether c, which has one eye, can connect to friends that live or make a second eye
int CCalcRaces::CanConnectOrMakeEye(int c) {
    const DOLMURI_INFO& cluster = m_DolMuri[c];
    const auto lives = [this](const CROSS_LINK_INFO& link) {
        const int x = link.m_nGroup;
        if (!link.m_bOneEmpty || !IsEnableGroup(x)) return false;
        const int eyes = m_DolMuri[x].m_nHouseNum >= 2 ? 2 : GetPerfectHouseNum(x, true);
        int size = 0;
        return eyes >= 2 || (eyes == 1 && IsPerfactHouseByOne(x, &size));
    };
    if (AnyOf(Entries(cluster.m_nCrossLinkCount, cluster.m_CrossLink), lives) || IsMakeHouseUnMatchAbleDeathPoint(c))
        return 1;
    return AnyOf(Entries(cluster.m_nAtariPointCount, cluster.m_AtariPoint), [&](const ATARI_POINT_INFO& atari) {
        return atari.m_nGroup != CALC_NONE && atari.m_nColor == cluster.m_nColor &&
               AnyOf(Entries(cluster.m_nMakeHousePointCount, cluster.m_MakeHousePoint),
                     [&](const MAKE_HOUSE_INFO& eye) { return IsAttachPoint(atari.m_nPoint, eye.m_nMakePoint); });
    });
}
