#include "GameLogic/Counting/result/Result.h"

// Stage 10 corrects marks that contradict the stones on the board.

void CCalcResult::CalcProcess10() {
    LastCheckDiferent();
    if (m_bCornerHouseCheck) CheckAllCornerHouse();
    if (m_bCalcMode) {
        LastCalcModeCheck();
        LastCalcModeCheck2();
    }
    TakeNotes(CalcMoment::End);
}

// Every point with a stone gets the code of a stone: "corner: the L group: dead".
void CCalcResult::LastCheckDiferent() {
    for (int p : Points()) {
        if (m_BigNewtralMap[p]) continue;
        const int stone = OrgStoneAt(p), filled = StoneAt(p), code = m_ResultCode[p];
        if (stone != NO_STONE) {
            // A stone that was taken for the other side's territory, or in whose place the other side has played
            const int other = GetAntiColor(stone);
            if (code == TerritoryMark(other) || code == LiveMark(other))
                SetResultCode(p, m_KeepAliveMap[p] ? LiveMark(stone) : DeadMark(stone));
            if (code == DeadMark(other)) SetResultCode(p, LiveMark(stone));
        } else if (filled != NO_STONE) {
            int others = 0;
            if (GetRoundCheckByDeadStone(p, filled, &others) > 0) continue;
            const int limit = IsCornerPoint(p) ? 2 : IsSidePoint(p) ? 3 : 4;
            if (code != MARK_NEUTRAL) {
                SetResultCode(p, TerritoryMark(others < limit ? filled : GetAntiColor(filled)));
            } else if (others == 0 && m_FillMarkMap[p]) {
                SetResultCode(p, TerritoryMark(filled));
            }
        }
    }
}

// How many dead stones of the colour are around p. `out` gets the number of living stones and territory of the other
// colour.
int CCalcResult::GetRoundCheckByDeadStone(int p, int colour, int* out) {
    const int other = GetAntiColor(colour);
    const auto count = [&](int code) {
        return CountIf(AllAround(p), [&](int q) { return IsEnablePoint(q) && m_ResultCode[q] == code; });
    };
    *out = count(LiveMark(other)) + count(TerritoryMark(other));
    return count(DeadMark(colour));
}

// A 2-3 point is no territory while another living cluster stands on the 3-2 point and nothing guards it.
void CCalcResult::CheckAllCornerHouse() {
    for (int i = 0; i < 8; ++i) {
        const int corner = CORNER_EDGE_ARRAY1[i];
        const int along = CORNER_EDGE_ARRAY2[i] - corner, across = CORNER_EDGE_ARRAY3[i] - corner;
        const int p = corner + 2 * along + across, stone = corner + along + 2 * across;
        if (OrgStoneAt(p) != NO_STONE || OrgStoneAt(stone) == NO_STONE || OrgStoneAt(corner + across) == NO_STONE)
            continue;
        const int owner = m_ResultCode[p] == MARK_BLACK_TERRITORY ? BLACK_STONE : WHITE_STONE;
        if (m_ResultCode[p] != TerritoryMark(owner) || OrgStoneAt(corner + 3 * along) == owner) continue;
        if (IsCheckHoGuPointOnlyByReal(p, owner) || IsRoundAllSameColor(CALC_NONE, p, owner, false)) continue;
        const int c = GetGroupIndexByStoneArea(p), t = GetLinkGroupByStone(CALC_NONE, stone);
        const auto lives = [this](int k) { return IsEnableGroup(k) && !m_DolMuri[k].m_bDead; };
        if (lives(c) && m_DolMuri[c].m_nHouseNum > 0 && t != c && lives(t)) SetResultCode(p, MARK_NEUTRAL);
    }
}

// In a game that has hardly begun, territory needs stones nearby, the more the further it lies from the edges.
void CCalcResult::LastCalcModeCheck() {
    const auto stones_within = [this](int p, int radius) {
        int count = 0;
        for (int y = -radius; y <= radius; ++y) {
            for (int x = std::max(-radius, 1 - p % m_nWidth); x <= std::min(radius, m_nBoardSize - p % m_nWidth); ++x) {
                const int q = p + y * m_nWidth + x;
                count += IsEnablePoint(q) && OrgStoneAt(q) != NO_STONE;
            }
        }
        return count;
    };
    for (int p : Points()) {
        if (OrgStoneAt(p) != NO_STONE || m_ResultCode[p] == MARK_NEUTRAL) continue;
        const int zone = STONE_AREA_CALC_MAP[p], wide = stones_within(p, 3);
        const bool kept = zone == ZONE_CORNER ? wide >= 1
                          : zone == ZONE_SIDE ? wide >= 2 || stones_within(p, 2) >= 1
                                              : wide >= 4 || stones_within(p, 2) >= 3 || stones_within(p, 1) >= 2;
        if (!kept) SetResultCode(p, MARK_NEUTRAL);
    }
}

// Neutral points on the first line go to the side whose territory they touch.
void CCalcResult::LastCalcModeCheck2() {
    for (int pass = 0; pass < 3; ++pass) {
        for (int p : std::span(BADUK_PAN_SIDE_INDEX_ARRAY).first(m_nSideCount)) {
            if (m_ResultCode[p] != MARK_NEUTRAL) continue;
            const auto touching = [&](int code) {
                return CountIf(Around(p), [&](int q) { return IsEnablePoint(q) && m_ResultCode[q] == code; });
            };
            const int black = touching(MARK_BLACK_TERRITORY), white = touching(MARK_WHITE_TERRITORY);
            if (black >= 2 && white == 0) SetResultCode(p, MARK_BLACK_TERRITORY);
            if (white >= 2 && black == 0) SetResultCode(p, MARK_WHITE_TERRITORY);
        }
    }
}
