#include "GameLogic/Counting/eyes/Eyes.h"

// The liberties that a cluster shares with its opponents, and its self points: liberties where it would put itself in
// atari, so that it cannot come closer without being captured.

enum { LIBERTIES = 4 };             // a plane of m_CheckMask
enum { REACHED = 0, VISITED = 1 };  // planes of m_ShapeMask

// Sorts the liberties of c by the opponent that they lead to.
void CCalcEyes::CheckMaskGroupRoundPoint(int c) {
    DOLMURI_INFO& cluster = m_DolMuri[c];
    ClearCheckMask();
    for (int p : Marked(cluster.m_StoneMap)) CheckFourDirMask3(p);
    for (int p : Marked(m_CheckMask[LIBERTIES])) {
        if (!IsInsideEmptyPoint(p)) continue;
        const int reached = GetLinkGroupByEmpty(c, p, cluster.m_nColor);
        const int entry = GetLinkListIndex(c, IsEnableGroup(reached) ? reached : GetRoundLinkGroupByEmpty(c, p));
        if (entry != CALC_NONE) {
            cluster.m_LinkGroup[entry].m_RoundPointMap[p] = 1;
            ++cluster.m_LinkGroup[entry].m_nRoundPointCount;
        }
        ++cluster.m_nRoundEmptyCount;
    }
}

void CCalcEyes::CheckFourDirMask3(int p) {
    for (int q : Around(p)) {
        if (StoneAt(q) == NO_STONE) m_CheckMask[LIBERTIES][q] = 1;
    }
}

// Whether stones of both colours touch p, not counting stones that are lost inside some area
int CCalcEyes::IsInsideEmptyPoint(int p) {
    const auto touches = [&](int colour) {
        return AnyOf(Around(p), [&](int q) { return StoneAt(q) == colour && !m_MapInfo2[MAP_INSIDE_STONE][q]; });
    };
    return touches(BLACK_STONE) && touches(WHITE_STONE);
}

// The first other cluster that is reached from p over empty points and stones of the colour
int CCalcEyes::GetLinkGroupByEmpty(int c, int p, int colour) {
    for (uint8_t* mask : m_ShapeMask) ClearMask(mask);
    m_ShapeMask[REACHED][p] = 1;
    int found = CALC_NONE;
    for (bool grown = true; grown;) {
        grown = false;
        for (int q : Marked(m_ShapeMask[REACHED])) {
            if (m_ShapeMask[VISITED][q]) continue;
            m_ShapeMask[VISITED][q] = 1;
            grown = true;
            for (int n : Around(q)) {
                if (!IsEnablePoint(n)) continue;
                if (StoneAt(n) == NO_STONE || StoneAt(n) == colour) {
                    m_ShapeMask[REACHED][n] = 1;
                } else if (const int k = GetLinkGroupByStone(c, n); IsEnableGroup(k)) {
                    found = k;
                }
            }
            if (found != CALC_NONE) return found;
        }
    }
    return CALC_NONE;
}

// A linked cluster whose area touches p
int CCalcEyes::GetRoundLinkGroupByEmpty(int c, int p) {
    const auto links = Entries(m_DolMuri[c].m_nLinkCount, m_DolMuri[c].m_LinkGroup);
    for (int q : Around(p)) {
        if (!IsEnablePoint(q)) continue;
        for (const LINK_GROUP_INFO& link : links) {
            if (IsEnableGroup(link.m_nGroupIndex) && m_DolMuri[link.m_nGroupIndex].m_AreaMap[q])
                return link.m_nGroupIndex;
        }
    }
    return CALC_NONE;
}

static int IsBesideAddedStone(const CCalcEyes& engine, int c, int p) {
    return AnyOf(engine.Around(p), [&](int q) {
        return engine.IsEnablePoint(q) && engine.m_AddInputMap[q] &&
               engine.m_AddInputColorMap[q] == engine.m_DolMuri[c].m_nColor;
    });
}

// Records that c would be in atari on p: against which cluster, with how many stones, and how it would go on from
// there.
static void AddSelfPoint(CCalcEyes& engine, int c, LINK_GROUP_INFO* link, int p, int liberty, int stones) {
    DOLMURI_INFO& cluster = engine.m_DolMuri[c];
    int partner = CALC_NONE;
    for (int q : engine.Around(p)) {
        if (!engine.IsEnablePoint(q) || engine.m_MapInfo2[MAP_GROUP][q] == c) continue;
        partner = engine.m_MapInfo2[MAP_GROUP][q];
        break;
    }
    if (!engine.IsEnableGroup(partner)) return;
    link->m_LinkSelfPointGroupMap[p] = static_cast<uint8_t>(partner);
    ++link->m_nSelfPointCount;
    cluster.m_SelfPointMap[p] = engine.m_SelfPointAllMap[p] = 1;
    engine.m_SelfPointOwnerMap[p] = static_cast<uint8_t>(c);
    if (cluster.m_nSelfPointInfoCount == CALC_LIST_MAX) return;

    const int record = cluster.m_nSelfPointInfoCount;
    SELF_POINT_INFO& self = cluster.m_SelfPointInfo[record];
    self = {};
    for (int q : engine.Marked(engine.m_pBadukPan->m_CheckMask)) Append(self.m_nAtariStoneCount, self.m_AtariStone, q);
    self.m_nPoint = p;
    self.m_nOwner = c;
    self.m_nPartner = partner;
    self.m_nAtariSize = stones;
    self.m_bWholeAtari = stones >= cluster.m_nStoneCount;
    self.m_nContinueCount = stones >= 3;
    Append(self.m_nCapturePointCount, self.m_CapturePoint, liberty);
    const CCalcSnapshot trial(&engine);
    engine.SetStone(p, cluster.m_nColor);
    engine.CheckContinueProcessSelfPointType(c, p, record, liberty);
    ++cluster.m_nSelfPointInfoCount;
}

// Finds the liberties on which c would stand in atari.
void CCalcEyes::CheckAllSelfPointType(int c) {
    const CCalcLend lend(this);
    DOLMURI_INFO& cluster = m_DolMuri[c];
    int eyes = -1;  // not counted yet
    for (int i = 0; i < cluster.m_nLinkCount; ++i) {
        LINK_GROUP_INFO& link = cluster.m_LinkGroup[i];
        for (int p : Points()) {
            if (StoneAt(p) != NO_STONE || !link.m_RoundPointMap[p] || IsAllOnlyColorPoint(p)) continue;
            if (AnyOf(Entries(cluster.m_nSelfPointInfoCount, cluster.m_SelfPointInfo),
                      [p](const SELF_POINT_INFO& self) { return self.m_nPoint == p; }))
                continue;
            if (eyes < 0) eyes = GetPerfectHouseNum(c, true);
            if (eyes > 0 && IsBesideAddedStone(*this, c, p)) continue;
            int liberty = CALC_NONE, stones = 0;
            const int type = GetSelfPointType(c, p, &liberty, &stones);
            link.m_LinkSelfPointTypeMap[p] = cluster.m_SelfPointTypeMap[p] = static_cast<uint8_t>(type);
            if (type == SELF_POINT) AddSelfPoint(*this, c, &link, p, liberty, stones);
        }
    }
}

int CCalcEyes::IsAllOnlyColorPoint(int p) {
    const bool black = AnyOf(AllAround(p), [this](int q) { return StoneAt(q) == BLACK_STONE; });
    const bool white = AnyOf(AllAround(p), [this](int q) { return StoneAt(q) == WHITE_STONE; });
    return black != white;
}

int CCalcEyes::GetSelfPointType(int c, int p, int* liberty, int* stones) {
    if (OrgStoneAt(p) != NO_STONE) return PLAIN_POINT;
    const CCalcLend lend(this);
    return m_pBadukEngine->CheckDansuByOne(p, m_DolMuri[c].m_nColor, stones, liberty) ? SELF_POINT : PLAIN_POINT;
}

// The cluster goes on filling its last liberty, from `filled` on, for as long as it has just one.
void CCalcEyes::CheckContinueProcessSelfPointType(int c, int p, int record, int filled) {
    SELF_POINT_INFO& self = m_DolMuri[c].m_SelfPointInfo[record];
    int stones = 0, liberty = CALC_NONE;
    SetStone(filled, m_DolMuri[c].m_nColor);
    if (!m_pBadukEngine->CheckDansuAndGetInfo(p, &stones, &liberty)) return;
    if (stones > 2 && self.m_nContinueCount == self.m_nCapturePointCount && self.m_nCapturePointCount < CALC_LIST_MAX)
        ++self.m_nContinueCount;
    Append(self.m_nCapturePointCount, self.m_CapturePoint, liberty);
    CheckContinueProcessSelfPointType(c, p, record, liberty);
}
