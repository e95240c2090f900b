#include "GameLogic/Counting/races/Races.h"

// What the earlier rules cannot see: a double seki, life by false eyes that the cluster inside can never fill, and a
// few stray stones that are dead.

enum { CLOSED_AREA = 0, SEEN = 1 };  // planes of m_CheckMask

static constexpr int kMostStrayStones = 5;

// A few stones in a wide area that the other side has closed off. There may be room for life, but the game is over and
// nobody has made use of it: "9 lines, four points in a row live in a corner, two stones astray do not". A larger
// cluster that only reaches into the area is not astray.
static void KillStrayStones(CCalcRaces& engine) {
    uint8_t *area = engine.m_CheckMask[CLOSED_AREA], *seen = engine.m_CheckMask[SEEN];
    engine.ClearCheckMask();
    for (int p : engine.Points()) {
        const int colour = engine.OrgStoneAt(p), other = engine.GetAntiColor(colour);
        if (colour == NO_COLOR || seen[p]) continue;
        const auto is_closed = [&](int q) {  // by a stone, or by two with one point between
            const auto held = [&](int step) {
                return engine.OrgStoneAt(q + step) == other && engine.OrgStoneAt(q - step) == other;
            };
            return engine.OrgStoneAt(q) == other ||
                   (engine.OrgStoneAt(q) == NO_STONE && (held(1) || held(engine.m_nWidth)));
        };
        ClearMask(area);
        area[p] = 1;
        const int size = engine.FloodMask(area, [&](int q) {
            for (int next : engine.Around(q)) area[next] |= engine.IsEnablePoint(next) && !is_closed(next);
        });
        int stones = 0;
        for (int q : engine.Marked(area)) {
            if (engine.OrgStoneAt(q) == NO_STONE) continue;
            seen[q] = 1;
            ++stones;
        }
        // In a small area the stones may hold each other, as in "three stones in a bulky five: seki".
        if (stones > kMostStrayStones || size < 10 * stones || 3 * size > 2 * engine.m_nPointCount) continue;
        for (int c = 0; c < engine.m_nDolMuriCount; ++c) {
            DOLMURI_INFO& cluster = engine.m_DolMuri[c];
            if (cluster.m_nColor == colour && cluster.m_nStoneCount <= kMostStrayStones &&
                AnyOf(engine.Marked(cluster.m_StoneMap), [&](int q) { return area[q] != 0; }))
                cluster.m_bDead = 1;
        }
    }
}

void CCalcRaces::CalcProcess7() {
    for (int c = 0; c < m_nDolMuriCount; ++c) {
        if (m_DolMuri[c].m_nHouseNum == 0) CheckProcessYangBig(c);
    }
    ProcessOkJipHwal();
    KillStrayStones(*this);
    // A double atari keeps stones alive only while the stone that they are linked to lives.
    for (int p : Points()) {
        if (!m_KeepAliveMap[p]) continue;
        const int stone = m_KeepAlivePoint[p];
        const int c = GetLinkGroupByStone(CALC_NONE, stone);
        if (StoneAt(stone) == NO_STONE ||
            (IsEnableGroup(c) && (m_DolMuri[c].m_nColor != m_KeepAliveColorMap[p] || m_DolMuri[c].m_bDead)))
            m_KeepAliveMap[p] = 0;
    }
}

// An eyeless cluster between two opponents with one eye each: nobody can attack.
void CCalcRaces::CheckProcessYangBig(int a) {
    const DOLMURI_INFO& cluster = m_DolMuri[a];
    if (FinalBigGroupDeathProcessByLinkGroup2(a)) return;
    int first = CALC_NONE, second = CALC_NONE;
    for (const LINK_GROUP_INFO& link : Entries(cluster.m_nLinkCount, cluster.m_LinkGroup)) {
        const int c = link.m_nGroupIndex;
        if (!IsEnableGroup(c) || m_DolMuri[c].m_nHouseNum != 1) continue;
        const DOLMURI_INFO& other = m_DolMuri[c];
        const bool has_prey =
            AnyOf(Entries(other.m_nInsideGroupCount, other.m_InsideGroup),
                  [this](const INSIDE_GROUP_INFO& inside) {
                      const int k = inside.m_nGroup;
                      return IsEnableGroup(k) && m_DolMuri[k].m_bDead &&
                             (m_DolMuri[k].m_nHouseNum == 0 || m_DolMuri[k].m_nBothLibertyCount <= 2);
                  }) ||
            AnyOf(Entries(other.m_nLinkCount, other.m_LinkGroup), [&](const LINK_GROUP_INFO& next) {
                const int k = next.m_nGroupIndex;
                return k != a && IsEnableGroup(k) && m_DolMuri[k].m_bDead && m_DolMuri[k].m_nStoneCount > 2;
            });
        if (has_prey) continue;
        const auto [shared, only_a, only_c] = CompareLiberties(a, c);
        const int liberties = other.m_nLibertyCount, filled = other.m_nOkZipFillCount;
        const bool tight = GetSelfDeadMatchPointByTwoGroup(a, c) == 1 && other.m_nAbleEmptyCount2 <= 2 &&
                           (liberties == 2 || liberties - filled == 2 || liberties - 2 * filled == 2);
        const bool even = shared >= 2 && std::abs(only_a - only_c) < shared && other.m_nEmptyCount < 3;
        // A race that is won is no seki: "an eye against none".
        if (!tight && !even) continue;
        if (first == CALC_NONE) {
            first = c;
        } else if (tight || second == CALC_NONE) {
            second = c;
        }
    }
    if (second == CALC_NONE) return;
    if (AnyOf(Entries(cluster.m_nLinkCount, cluster.m_LinkGroup), [&](const LINK_GROUP_INFO& link) {
            const int k = link.m_nGroupIndex;
            return k != first && k != second && IsEnableGroup(k) && m_DolMuri[k].m_bDead;
        }))
        return;
    for (int c : {a, first, second}) {
        m_DolMuri[c].m_bDead = 0;
        m_DolMuri[c].m_nBattleStatus = IN_SEKI;
    }
}

// Whether a large dead cluster that has an opponent in common with a is linked to it by diagonals
int CCalcRaces::FinalBigGroupDeathProcessByLinkGroup2(int a) {
    const DOLMURI_INFO& cluster = m_DolMuri[a];
    const auto links = Entries(cluster.m_nLinkCount, cluster.m_LinkGroup);
    const auto is_tied = [&](int g) {
        return IsCrossLinked(a, g) ||
               AnyOf(Entries(cluster.m_nCrossLinkCount, cluster.m_CrossLink), [&](const CROSS_LINK_INFO& link) {
                   return link.m_nGroup != a && IsEnableGroup(link.m_nGroup) && IsCrossLinked(link.m_nGroup, g);
               });
    };
    return AnyOf(links, [&](const LINK_GROUP_INFO& link) {
        const int c = link.m_nGroupIndex;
        if (!IsEnableGroup(c)) return false;
        return AnyOf(Entries(m_DolMuri[c].m_nLinkCount, m_DolMuri[c].m_LinkGroup), [&](const LINK_GROUP_INFO& next) {
            const int g = next.m_nGroupIndex;
            if (!IsEnableGroup(g) || g == a || m_DolMuri[g].m_nLinkCount <= 1 || !m_DolMuri[g].m_bDead ||
                m_DolMuri[g].m_nStoneCount < 4 || !is_tied(g))
                return false;
            const auto common = std::find_if(links.begin(), links.end(), [&](const LINK_GROUP_INFO& l) {
                return IsEnableGroup(l.m_nGroupIndex) && GetLinkListIndex(g, l.m_nGroupIndex) != CALC_NONE;
            });
            return common != links.end() && GetSelfDeadMatchPointByTwoGroup(a, common->m_nGroupIndex) > 0;
        });
    });
}

// A dead cluster that closes a ring around another lives by the eyes that only the other makes false.
void CCalcRaces::ProcessOkJipHwal() {
    for (int c = 0; c < m_nDolMuriCount; ++c) {
        DOLMURI_INFO& cluster = m_DolMuri[c];
        const auto links = Entries(cluster.m_nLinkCount, cluster.m_LinkGroup);
        const auto link = std::find_if(links.begin(), links.end(), [this](const LINK_GROUP_INFO& l) {
            return IsEnableGroup(l.m_nGroupIndex) && m_DolMuri[l.m_nGroupIndex].m_bInsideGroup;
        });
        if (!cluster.m_bDead || link == links.end()) continue;
        const int g = link->m_nGroupIndex;
        const DOLMURI_INFO& inside = m_DolMuri[g];
        // False eyes suffice for a closed ring, and the edge opens it:
        // "9 lines, the only eye of a chain turns out false".
        if (inside.m_nHouseNum == 0 || inside.m_nCrossLinkCount > 0 || !IsNotSideAttachGroup(g)) continue;
        if (inside.m_nHouseNum == 1) {
            const auto [shared, only_c, only_g] = CompareLiberties(c, g);
            if (inside.m_nAbleEmptyCount2 > 3 || (shared <= 1 && inside.m_nEmptyCount >= 2)) continue;
        }
        const int held = CountOkZipHeldBy(c, g);
        if (held >= (inside.m_nHouseNum == 1 || cluster.m_nHouseNum == 1 ? 1 : 2)) cluster.m_bDead = 0;
    }
}
