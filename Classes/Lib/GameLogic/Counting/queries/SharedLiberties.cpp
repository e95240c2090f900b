#include "GameLogic/Counting/queries/Queries.h"

// Two clusters compared by their liberties in a race: the shared ones decide between a kill and a seki.

// Whether the liberty p of c does not count against t, because t makes it a false eye. It does count if t can give
// atari there.
static int IsFalseLiberty(const CCalcQueries& engine, int c, int t, int p) {
    const DOLMURI_INFO &cluster = engine.m_DolMuri[c], &other = engine.m_DolMuri[t];
    const bool false_eye = AnyOf(Entries(cluster.m_nOkZipCount, cluster.m_OkZip),
                                 [&](const OKZIP_INFO& eye) { return eye.m_nPoint == p && eye.m_Target[0] == t; });
    return false_eye && engine.m_MultiGroupCountMap[p] <= 1 &&
           !AnyOf(Entries(other.m_nDansuPointCount, other.m_DansuPoint), [&](const DANSU_POINT_INFO& atari) {
               return atari.m_nDansuPoint == p && atari.m_nGroup == c && atari.m_nStones <= 2;
           });
}

// Counts the liberties of both clusters, and marks in m_CheckMask[LIBERTY_OWNERS] whose they are; c is the first. The
// outputs are written only if both clusters exist.
void CCalcQueries::GetSelfRecommandPointByTwoGroup(int c, int t, int* shared, int* onlyC, int* onlyT, int* totalC,
                                                   int* totalT) {
    ClearMask(m_CheckMask[LIBERTY_OWNERS]);
    if (!IsEnableGroup(c) || !IsEnableGroup(t)) return;

    struct Side {
        int group, other, mark, only, total, mouth;
    } sides[] = {{c, t, FIRST_LIBERTY, 0, 0, CALC_NONE}, {t, c, SECOND_LIBERTY, 0, 0, CALC_NONE}};
    int both = 0;
    for (int p : Points()) {
        if (StoneAt(p) != NO_STONE && OrgStoneAt(p) != NO_STONE && !m_Stage6FillMap[p]) continue;
        for (Side& side : sides) {
            if (!m_DolMuri[side.group].m_RaceLibertyMap[p]) continue;
            ++side.total;
            if (IsFalseLiberty(*this, side.group, side.other, p)) continue;
            m_CheckMask[LIBERTY_OWNERS][p] = static_cast<uint8_t>(side.mark);
            ++side.only;
            if (IsCheckHoGuPointOnly(p, m_DolMuri[side.group].m_nColor)) side.mouth = p;
        }
        if (!m_DolMuri[c].m_RaceLibertyMap[p] || !m_DolMuri[t].m_RaceLibertyMap[p]) continue;
        ++both;
        m_CheckMask[LIBERTY_OWNERS][p] = SHARED_LIBERTY;
        for (Side& side : sides) {
            --side.only;
            --side.total;
        }
    }
    // Each cluster has a tiger's mouth beside the other's: whichever plays there gives up its own.
    const int a = sides[0].mouth, b = sides[1].mouth;
    if (a != CALC_NONE && b != CALC_NONE && IsDirPoint(a, b)) {
        if (sides[0].only == sides[1].only) {
            both += 2;
        } else if (!IsCornerPoint(a) && !IsCornerPoint(b)) {
            ++both;
        }
    }
    *shared = both;
    *onlyC = std::max(sides[0].only, 0);
    *onlyT = std::max(sides[1].only, 0);
    if (totalC) *totalC = sides[0].total;
    if (totalT) *totalT = sides[1].total;
}

LIBERTY_COUNTS CCalcQueries::CompareLiberties(int c, int t) {
    LIBERTY_COUNTS counts;
    GetSelfRecommandPointByTwoGroup(c, t, &counts.both, &counts.only_c, &counts.only_t, nullptr, nullptr);
    return counts;
}

// Whether k has several self points, and its opponents would put themselves in atari on each of them, too
static int HasOnlyMirroredSelfPoints(CCalcQueries& engine, int k) {
    const DOLMURI_INFO& cluster = engine.m_DolMuri[k];
    const auto points = Entries(cluster.m_nSelfPointInfoCount, cluster.m_SelfPointInfo);
    if (points.size() < 2) return 0;
    const auto partner_lives = [&engine](const SELF_POINT_INFO& self) {
        return engine.IsEnableGroup(self.m_nPartner) && engine.m_DolMuri[self.m_nPartner].m_nHouseNum > 1;
    };
    if (cluster.m_nStoneCount < 6 && AnyOf(points, partner_lives)) return 0;
    return !AnyOf(points, [&](const SELF_POINT_INFO& self) {
        if (!engine.IsEnableGroup(self.m_nPartner)) return true;
        const DOLMURI_INFO& partner = engine.m_DolMuri[self.m_nPartner];
        return !AnyOf(Entries(partner.m_nSelfPointInfoCount, partner.m_SelfPointInfo),
                      [&](const SELF_POINT_INFO& its) { return its.m_nPoint == self.m_nPoint; });
    });
}

// How many dead clusters are linked to c and share no liberty with t
int CCalcQueries::IsDeadGroupLink(int c, int t, bool mirrorCheck) {
    return CountIf(Entries(m_DolMuri[c].m_nLinkCount, m_DolMuri[c].m_LinkGroup), [&](const LINK_GROUP_INFO& link) {
        const int k = link.m_nGroupIndex;
        if (!IsEnableGroup(k) || k == c || k == t) return false;
        if (mirrorCheck && HasOnlyMirroredSelfPoints(*this, k)) return false;
        if (IsEnableGroup(t) && IsSameDeadGroupLink(k, t)) return false;
        const DOLMURI_INFO& other = m_DolMuri[k];
        const auto is_dead = [&](const INSIDE_GROUP_INFO& inside) {
            return inside.m_nGroup != k && IsEnableGroup(inside.m_nGroup) && m_DolMuri[inside.m_nGroup].m_bDead;
        };
        if (CountIf(Entries(other.m_nInsideGroupCount, other.m_InsideGroup), is_dead) > 1) return false;
        const auto [shared, only_k, only_t] = CompareLiberties(k, t);
        return shared == 0 && other.m_bDead &&
               AnyOf(Points(), [&](int p) { return other.m_StoneMap[p] && StoneAt(p) != NO_STONE; });
    });
}

// Whether both are linked to the same eyeless cluster
int CCalcQueries::IsSameDeadGroupLink(int c, int t) {
    for (const int k : {c, t}) {
        const DOLMURI_INFO& cluster = m_DolMuri[k];
        if (cluster.m_nStoneCount < 4 || cluster.m_bInsideGroup || cluster.m_nInsideGroupCount > 0 ||
            cluster.m_nAbleEmptyCount2 > 0)
            return 0;
    }
    const DOLMURI_INFO& other = m_DolMuri[t];
    return AnyOf(Entries(m_DolMuri[c].m_nLinkCount, m_DolMuri[c].m_LinkGroup), [&](const LINK_GROUP_INFO& link) {
        const int k = link.m_nGroupIndex;
        return IsEnableGroup(k) && m_DolMuri[k].m_nHouseNum == 0 && m_DolMuri[k].m_nHouseBattleWinCount == 0 &&
               AnyOf(Entries(other.m_nLinkCount, other.m_LinkGroup),
                     [k](const LINK_GROUP_INFO& its) { return its.m_nGroupIndex == k; });
    });
}
