#include "GameLogic/Counting/result/Result.h"

// Stage 8: from clusters to points. Who owns each point, and which stones are dead?

int g_ChangePointArray[500][2];
int g_ChangePointCount = 0;
bool g_bHandOverFlag = false;
int g_nHandOverLine = 19;

// Masks of a block: empty points and dead stones that lie together
enum { BLOCK = 0, REVIVAL = 1, VISITED = 4, BOUNDARY = 5 };

void CCalcResult::CalcProcess8() {
    MakeFinalStoneMap();
    ReadOutGroups();  // reads this map and may kill clusters, so the map is made again
    MakeFinalStoneMap();
    MinimumStoneToReviveAll();
    FinalCheckAllEmptyBlock();
}

// Finds the owner of every point, and the stones that are dead: "corner: the L group: dead"
void CCalcResult::MakeFinalStoneMap() {
    ClearMask(m_FinalColorMap);
    ClearMask(m_FinalDeadMap);
    for (int c = 0; c < m_nDolMuriCount; ++c) {
        const DOLMURI_INFO& cluster = m_DolMuri[c];
        const auto own = static_cast<uint8_t>(cluster.m_nColor), other = static_cast<uint8_t>(GetAntiColor(own));
        for (int p : Marked(cluster.m_AreaMap)) {
            const int stone = OrgStoneAt(p);
            m_FinalColorMap[p] = cluster.m_bDead ? other : own;
            if (stone == (cluster.m_bDead ? own : other)) m_FinalDeadMap[p] = 1;
        }
    }
    for (int p : Points()) {
        if (m_FinalColorMap[p]) continue;
        for (int q : Around(p)) {
            if (!IsEnablePoint(q) || !m_FinalColorMap[q]) continue;
            m_FinalColorMap[p] = m_FinalColorMap[q];
            break;
        }
    }

    // Stones that a recapture would take. A dead cluster stays dead: "corner: two points, no outside liberties: dead".
    for (int p : Points()) {
        const int stone = OrgStoneAt(p);
        const int c = stone ? GetGroupIndexByStoneArea(p) : int{CALC_NONE};
        if (c == CALC_NONE || m_DolMuri[c].m_bDead) continue;
        if (stone != m_DolMuri[c].m_nColor) m_FinalDeadMap[p] = 1;
        if (m_ReattackStoneMap[p] == 0) continue;
        if (m_ReattackStoneMap[p] == m_DolMuri[c].m_nColor) {
            m_FinalColorMap[p] = static_cast<uint8_t>(stone);
        } else {
            m_FinalColorMap[p] = static_cast<uint8_t>(GetAntiColor(stone));
            m_FinalDeadMap[p] = 1;
        }
    }
}

// Dead stones come back to life if the area around them has at most seven points, since nobody can live in so small an
// area. The one around "corner: the L group: dead" is larger.
void CCalcResult::MinimumStoneToReviveAll() {
    ClearCheckMask();
    uint8_t* area = m_CheckMask[REVIVAL];
    for (int p : Points()) {
        const int stone = StoneAt(p), owner = m_FinalColorMap[p];
        if (stone == NO_STONE || !m_FinalDeadMap[p] || owner == stone) continue;
        ClearMask(area);
        area[p] = 1;
        int size = 1;
        for (int before = 0; size != before && size <= 7; size = CountMask(area)) {
            before = size;
            for (int q : Marked(area)) CheckFourDirByTotalArea(q, owner);
        }
        if (size > 7) continue;
        for (int q : Marked(area)) {
            m_FinalColorMap[q] = static_cast<uint8_t>(stone);
            m_FinalDeadMap[q] = 0;
        }
    }
}

// The area grows outwards from the dead stones: "corner: the L group: dead".
void CCalcResult::CheckFourDirByTotalArea(int p, int colour) {
    for (int q : Around(p)) {
        if (IsEnablePoint(q) && m_FinalColorMap[q] == colour) m_CheckMask[REVIVAL][q] = 1;
    }
}

// Dead stones and the empty points around them are judged together: "corner: two points: dead".
void CCalcResult::FinalCheckAllEmptyBlock() {
    ClearCheckMask();
    std::memset(m_ShapeMask, 0, sizeof m_ShapeMask);
    for (int p : Points()) {
        const bool empty = OrgStoneAt(p) == NO_STONE;
        if (empty) SetStone(p, NO_STONE);  // takes away stones that an earlier stage has tried
        if (m_CheckMask[VISITED][p] || (!empty && !m_FinalDeadMap[p])) continue;
        ClearMask(m_CheckMask[BLOCK]);
        m_CheckMask[BLOCK][p] = m_CheckMask[VISITED][p] = 1;
        FinalCheckEmptyBlock(p);
    }
    for (int p : Points()) {
        const int stone = OrgStoneAt(p), owner = m_FinalColorMap[p];
        if (owner == NO_COLOR) continue;
        if (stone == NO_STONE) {
            if (m_RecapturePointMap[p] == RECAPTURE_POINT) SetResultCode(p, TerritoryMark(owner));
        } else {
            SetResultCode(p, stone == owner ? LiveMark(stone) : DeadMark(stone));
            if (stone != owner) m_DeadStoneFlag[p] = 1;
        }
    }
}

// Codes the block of p. One that meets the other colour is coded point by point, neutral where they meet:
// "corner: the L group with two legs: alive".
void CCalcResult::FinalCheckEmptyBlock(int p) {
    m_nBlockColor = m_FinalColorMap[p];
    m_bOneColorBlock = 1;
    FloodMask(m_CheckMask[BLOCK], [this](int q) { CheckFourDeathMask6(q); });
    for (int q : Points()) {
        const int owner = m_bOneColorBlock ? m_nBlockColor : m_FinalColorMap[q];
        if (m_CheckMask[BLOCK][q]) {
            const int stone = OrgStoneAt(q);
            SetResultCode(q, owner == NO_COLOR           ? MARK_NEUTRAL
                             : m_bOneColorBlock && stone ? PrisonerMark(owner)
                                                         : TerritoryMark(owner));
            if (m_bOneColorBlock && stone) m_DeadStoneFlag[q] = 1;
            if (!m_bOneColorBlock) m_CheckMask[VISITED][q] = 0;
        }
        if (!m_bOneColorBlock && m_CheckMask[BOUNDARY][q]) {
            SetResultCode(q, MARK_NEUTRAL);
            m_CheckMask[BOUNDARY][q] = 0;
        }
    }
}

// Dead stones belong to a block, as in "corner: the L group: dead". It ends at the other side's points:
// "corner: the L group with two legs: alive".
void CCalcResult::CheckFourDeathMask6(int p) {
    for (int q : Around(p)) {
        const int stone = OrgStoneAt(q);
        if (!IsEnablePoint(q) || (stone != NO_STONE && stone == m_nBlockColor)) continue;
        const bool joins = stone == NO_STONE ? m_FinalColorMap[q] == NO_COLOR || m_FinalColorMap[q] == m_nBlockColor
                                             : m_FinalDeadMap[q] || StoneAt(q) == NO_STONE || m_ConfirmDeadMap[q];
        if (joins) {
            m_CheckMask[BLOCK][q] = m_CheckMask[VISITED][q] = 1;
        } else {
            m_CheckMask[BOUNDARY][p] = m_CheckMask[BOUNDARY][q] = 1;
            m_bOneColorBlock = 0;
        }
    }
}
