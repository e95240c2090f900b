#include <tuple>

#include "GameLogic/Counting/life/Life.h"

// How many moves a cluster lasts in a race.

// Masks: stones of the cluster, its liberties on the working board and in the position
enum { STONES = 0, LIBERTIES = 4, ORG_LIBERTIES = 7 };

// Stage 5 has let a living neighbour give atari at p to a loose stone of the eyeless c. That move is not free in a race
// when it takes a liberty from other stones, too. See "three liberties lose against four with a loose stone".
static int IsPlayedAtari(const CCalcLife& engine, int c, int p) {
    if (engine.m_DolMuri[c].m_nHouseNum > 0) return 0;
    if (engine.StoneAt(p) != engine.GetAntiColor(engine.m_DolMuri[c].m_nColor) || engine.OrgStoneAt(p) != NO_STONE)
        return 0;
    return CountIf(engine.Around(p), [&](int q) { return engine.m_DolMuri[c].m_StoneMap[q] != 0; }) > 1 &&
           AnyOf(std::span(engine.m_DolMuri, engine.m_nDolMuriCount),
                 [p](const DOLMURI_INFO& other) { return other.m_InputStoneMap[p] != 0; });
}

// Counts the moves that it takes to capture c. See "an eye takes the shared liberties: three beat four".
void CCalcLife::CheckGroupSuSangJunCount(int c) {
    DOLMURI_INFO& cluster = m_DolMuri[c];
    ClearCheckMask();
    m_nCheckColor = cluster.m_nColor;
    for (int p : Points()) {
        m_CheckMask[STONES][p] = cluster.m_AreaMap[p] && (cluster.m_StoneMap[p] || m_HouseFillMap[p]);
    }
    const auto mark_liberties = [this, c](bool with_captures) {
        for (int p : Marked(m_CheckMask[STONES])) {
            for (int q : Around(p)) {
                if (!IsEnablePoint(q)) continue;
                const bool filled = (m_Stage6FillMap[q] && !m_PaeDeadMap[q]) || IsPlayedAtari(*this, c, q);
                if (StoneAt(q) == NO_STONE || filled || (with_captures && m_SideDansuMap[q]))
                    m_CheckMask[LIBERTIES][q] = 1;
                if (OrgStoneAt(q) == NO_STONE || filled) m_CheckMask[ORG_LIBERTIES][q] = 1;
            }
        }
        return CountMask(m_CheckMask[LIBERTIES]);
    };
    int liberties = mark_liberties(false);
    if (liberties >= 2) liberties = mark_liberties(true);
    if (liberties <= 4) liberties -= GetDoubleDeadPointCount(c);
    cluster.m_nBothLibertyCount = liberties;
    cluster.m_nOrgLibertyCount = CountMask(m_CheckMask[ORG_LIBERTIES]);
    std::copy(m_CheckMask[LIBERTIES], m_CheckMask[LIBERTIES] + CALC_POINT_MAX, cluster.m_RaceLibertyMap);

    // Diagonal steps, cuts and captures cost moves.
    const DOLMURI_INFO& inside = m_DolMuri[cluster.m_InsideGroup[0].m_nGroup];
    if (cluster.m_nInsideGroupCount == 0 || inside.m_nHouseNum >= 2 || inside.m_nEmptyCount >= 3) {
        liberties -= cluster.m_nCrossExtraCount;
    }
    cluster.m_nInsertDansuCount = GetEmptyInsertOtherStoneDansuPoint(c);
    for (int p : Points()) {
        liberties -= cluster.m_EmptyMap[p] && m_SideDansuStoneMap[p];
        if (!cluster.m_CrossStartMap[p]) continue;
        const int open = cluster.m_CrossStartEmpty[p];
        if (IsCornerPoint(p) || IsCornerPoint(cluster.m_CrossStartFrom[p])) {
            liberties -= open == 0 ? 2 : 3 - open;
        } else {
            liberties -= open != 0 ? 5 - open : cluster.m_nStoneGroupCount < 3 ? 3 : 4;
        }
    }
    liberties = std::max(liberties - std::max(cluster.m_nCrossEmptyCount - 1, 0), 0);
    cluster.m_nLibertyCount = liberties + cluster.m_nNonHouseFillCount - GetDoubleAbleEmptyIsOtherGroupCrossPoint(c);
}

// The main chain is the largest one, and of equally large chains the one with more liberties.
CHAIN_LIBERTY_INFO CCalcLife::GetChainLiberties(int c) {
    const DOLMURI_INFO& cluster = m_DolMuri[c];
    std::tuple<int, int, int> main{0, 0, CALC_NONE};  // stones, liberties, a point
    int least = CALC_POINT_MAX;
    BytePlane seen = {};
    for (int p : Points()) {
        if (seen[p] || !cluster.m_StoneMap[p] || OrgStoneAt(p) != cluster.m_nColor) continue;
        const int liberties = m_pBadukEngine->GetLeftDansuCount(p);
        for (int q : Points()) seen[q] |= m_pOrgBadukPan->m_CheckMask[q];
        main = std::max(main, {CountMask(m_pOrgBadukPan->m_CheckMask), liberties, p});
        least = std::min(least, liberties);
    }
    const auto [stones, liberties, point] = main;
    const CCalcLend lend(this);
    return {liberties, StoneAt(point) == cluster.m_nColor ? m_pBadukEngine->GetLeftDansuCount(point) : 0, least};
}

// How many liberties the other side can take with an atari that c cannot escape: c extends and is in atari again
int CCalcLife::GetDoubleDeadPointCount(int c) {
    const DOLMURI_INFO& cluster = m_DolMuri[c];
    const int other = GetAntiColor(cluster.m_nColor);
    const CCalcLend lend(this);
    return CountIf(Points(), [&](int p) {
        if (!m_CheckMask[LIBERTIES][p] || StoneAt(p) != NO_STONE || m_pBadukEngine->CheckSelfCaptureOrDansu(p, other)) {
            return false;
        }
        const auto around = Around(p);
        const auto stone = std::find_if(around.begin(), around.end(),
                                        [&](int q) { return IsEnablePoint(q) && cluster.m_StoneMap[q]; });
        if (stone == around.end()) return false;
        const CCalcSnapshot snapshot(this);
        int stones = 0, liberty = 0;
        m_pBadukEngine->CalcAddStone(p, other, false);
        if (!m_pBadukEngine->CheckDansuAndGetInfo(*stone, &stones, &liberty) || stones <= 1) return false;
        m_pBadukEngine->CalcAddStone(liberty, cluster.m_nColor, false);
        return m_pBadukEngine->CheckDansuAndGetInfo(*stone, &stones, &liberty) &&
               (stones > 3 || stones >= cluster.m_nStoneCount - 1);
    });
}

// From how many points of the eye space the other side gives atari to two stones or more
int CCalcLife::GetEmptyInsertOtherStoneDansuPoint(int c) {
    const DOLMURI_INFO& cluster = m_DolMuri[c];
    return CountIf(Points(), [&](int p) {
        int stones = 0;
        return cluster.m_AbleEmptyMap[p] && OrgStoneAt(p) == NO_STONE && !IsCheckHoGuPointOnly(p, cluster.m_nColor) &&
               m_pBadukEngine->CheckDansuByInputStone(p, GetAntiColor(cluster.m_nColor), &stones, nullptr, nullptr,
                                                      nullptr) &&
               stones > 1;
    });
}

// How many eye spaces have two points that both touch the outside
int CCalcLife::GetDoubleAbleEmptyIsOtherGroupCrossPoint(int c) {
    int count = 0;
    ClearCheckMask();
    for (int p : Marked(m_DolMuri[c].m_AbleEmptyMap)) {
        if (m_CheckMask[SEEN_SPACES][p]) continue;
        ClearMask(m_CheckMask[THIS_SPACE]);
        m_CheckMask[SEEN_SPACES][p] = m_CheckMask[THIS_SPACE][p] = 1;
        const int size = FloodMask(m_CheckMask[THIS_SPACE], [&](int q) { GetAbleEmptyCountBySideSub(c, q); });
        count += size == 2 && GetDoubleAbleEmptyIsOtherGroupCrossPointSub(c, p);
    }
    ClearCheckMask();
    return count;
}

static void AddFilledOkZip(CCalcLife& engine, int c, int p, bool hasEye) {
    DOLMURI_INFO& cluster = engine.m_DolMuri[c];
    if (engine.IsRegistOkZipPoint(c, p)) return;
    engine.m_OkZipMap[p] = 1;
    engine.m_OkZipColorMap[p] = static_cast<uint8_t>(cluster.m_nColor);
    if (cluster.m_nOkZipCount == CALC_LIST_MAX) return;
    OKZIP_INFO eye = NewOkZip(p);
    int targets[4];
    int weak = 0, free = 0;
    const int count = engine.GetOkZipTargetGroup(c, p, targets);
    for (int i = 0; i < count; ++i) {
        eye.m_Target[i] = static_cast<uint16_t>(targets[i]);
        eye.m_TargetWeak[i] = engine.IsInsideGroupByThisGroup(c, targets[i]);
        ++(eye.m_TargetWeak[i] ? weak : free);
    }
    if (free >= (engine.IsSidePoint(p) ? 1 : 2)) {
        eye.m_nKind = OKZIP_OUTSIDE;
    } else if (weak > 0) {
        eye.m_nKind = free == 0 ? OKZIP_INSIDE : OKZIP_MIXED;
    }
    cluster.m_nOkZipSingleCount += eye.m_nKind != OKZIP_OUTSIDE;
    if (count >= 2) {
        if (hasEye) std::copy(eye.m_Target, eye.m_Target + 2, eye.m_TargetPair);
        eye.m_Target[0] = eye.m_Target[1] = CALC_NONE;
    }
    Append(cluster.m_nOkZipCount, cluster.m_OkZip, eye);
}

// Adds a liberty for each false eye that the cluster will have to fill itself. If it has a real eye, it fills them now.
void CCalcLife::FillNonHouseByColor(int c) {
    DOLMURI_INFO& cluster = m_DolMuri[c];
    const bool has_eye = GetPerfectHouseNum(c, true) >= 1;
    if (cluster.m_nHouseNum == 1 && cluster.m_nSmallHouseNum == 1) return;
    const CCalcLend lend(this);
    for (int p : Points()) {
        // A trial on a point with a stone would remove it: "corner: rectangular six with two outside liberties: alive".
        // Where the other side can play, c has a liberty already:
        // "three liberties lose against four with a loose stone".
        // Real eyes stay open: "two false eyes do not make one".
        if (!cluster.m_AreaMap[p] || StoneAt(p) != NO_STONE ||
            !m_pBadukEngine->CheckCaptureByOnlyInput(p, GetAntiColor(cluster.m_nColor)) || !IsOkZipPoint(c, p)) {
            continue;
        }
        if (has_eye) {
            const bool inside_corner = AnyOf(CORNER_EDGE_ARRAY4, [p](int q) { return q == p; });
            if (inside_corner) continue;
            SetStone(p, cluster.m_nColor);
            RemoveAbleEmpty(cluster, p);
            ++cluster.m_nNonHouseFillCount;
        } else {
            cluster.m_StoneMap[p] = 1;
        }
        ++cluster.m_nLibertyCount;
        AddFilledOkZip(*this, c, p, has_eye);
    }
}

// Finds the clusters that have a stone diagonal to p. If there is at most one, those whose area holds an empty diagonal
// point are added.
int CCalcLife::GetOkZipTargetGroup(int c, int p, int targets[4]) {
    int count = 0;
    const auto add = [&](int t) {
        if (IsEnableGroup(t) && count < 4) targets[count++] = t;
    };
    for (int q : Diagonals(p)) {
        if (StoneAt(q) == GetAntiColor(m_DolMuri[c].m_nColor)) add(GetLinkGroupByStone(CALC_NONE, q));
    }
    if (count > 1) return count;
    for (int q : Diagonals(p)) {
        if (StoneAt(q) == NO_STONE) add(GetGroupIndexByStoneArea(q));
    }
    return count;
}
