#include "Spare/Counting/BadukCalcStudy.h"

// The size of a result map, whatever that of the board
static constexpr int kMapLines = 19;

// Who owns the place once a stone with this mark is turned from living to dead or back
static int OwnerAfterToggle(int mark) {
    return IsDeadMark(mark) ? ColorOfDead(mark) : CBadukCalcEngine::GetAntiColor(mark);
}

// x and y from 0
int CBadukCalcStudy::GetDataPosition(int x, int y) {
    return IsOnMap(x, y) ? m_ResultMap[x * kMapLines + y] : MARK_NEUTRAL;
}

bool CBadukCalcStudy::IsOnMap(int x, int y) { return std::min(x, y) >= 0 && std::max(x, y) < m_nBoardSize; }

int CBadukCalcStudy::CountCode(int code) {
    return CountIf(Points(), [&](int p) { return m_ResultCode[p] == code; });
}

// Neutral points
int CBadukCalcStudy::GetAllEmptyArea() { return CountCode(MARK_NEUTRAL); }

// Territory, and by how many stones on the board black leads
void CBadukCalcStudy::GetScoreByInternational(int* black, int* white, int* stoneLead) {
    SaveProcessData();
    *black = m_nSaveScore1;
    *white = m_nSaveScore2;
    *stoneLead = CountCode(MARK_LIVE_BLACK) + CountCode(MARK_DEAD_BLACK) - CountCode(MARK_LIVE_WHITE) -
                 CountCode(MARK_DEAD_WHITE);
}

// Area scoring. An odd neutral point goes to White.
void CBadukCalcStudy::GetScoreByChina(int* black, int* white, int* neutral) {
    *neutral = GetAllEmptyArea();
    *black = CountCode(MARK_LIVE_BLACK) + CountCode(MARK_DEAD_WHITE) + CountCode(MARK_BLACK_TERRITORY) + *neutral / 2;
    *white = m_nPointCount - *black;
}

// groups has CALC_GROUP_MAX records; the unused ones are cleared.
int CBadukCalcStudy::GetLastGroupInfo(OUTPUT_GAME_INFO* game, OUTPUT_GROUP_INFO2* groups) {
    const CBadukEngine& rules = *m_pBadukEngine;
    *game = {rules.m_nInputCount,  rules.m_nLastInputColor, rules.m_nLastIndex,
             rules.m_nLastX,       rules.m_nLastY,          m_nDolMuriCount,
             IsGyegaStatusCount(), rules.m_nHandicap,       rules.GetPaeCount() + rules.GetPrePaeCount()};
    std::fill_n(groups, CALC_GROUP_MAX, OUTPUT_GROUP_INFO2{});
    for (int c : Clusters()) {
        const DOLMURI_INFO& cluster = m_DolMuri[c];
        OUTPUT_GROUP_INFO2& group = groups[c];
        group.m_nColor = static_cast<uint8_t>(cluster.m_nColor);
        group.m_bDead = cluster.m_bDead;
        group.m_nDeadLinkCount = static_cast<uint8_t>(GetRoundDeadGroup(c));
        std::copy_n(cluster.m_StoneMap, m_nPanSize, group.m_StoneMap);
        group.m_nStoneCount = static_cast<int16_t>(cluster.m_nStoneCount);
        group.m_nLibertyCount = static_cast<int16_t>(cluster.m_nLibertyCount);
        group.m_nAreaEmptyCount = static_cast<int16_t>(cluster.m_nAreaEmptyCount);
        group.m_nEmptyCount = static_cast<int16_t>(cluster.m_nEmptyCount);
        group.m_nLinkCount = static_cast<int16_t>(cluster.m_nLinkCount);
        group.m_nHouseNum = static_cast<int16_t>(cluster.m_nHouseNum);
    }
    return 1;
}

// Whether the code changes when the verdict on a stone with the mark is reversed.
int CBadukCalcStudy::GetFindColorInfo(int mark, int code) {
    return IsStoneMark(mark) &&
           (code == MARK_NEUTRAL || code == mark || code == TerritoryMark(GetAntiColor(OwnerAfterToggle(mark))));
}

// What the code becomes when that verdict is reversed
int CBadukCalcStudy::GetChangeColorInfo(int mark, int code) {
    if (!GetFindColorInfo(mark, code)) return MARK_NEUTRAL;
    if (code != mark) return TerritoryMark(OwnerAfterToggle(mark));
    return IsDeadMark(mark) ? LiveMark(ColorOfDead(mark)) : DeadMark(mark);
}

// Reverses the verdict on the stone at x, y and all that goes with it, in the caller's map.
void CBadukCalcStudy::ReplaceResult(int x, int y, OUTPUT_DATA_INFO* data) {
    if (IsOnMap(x, y)) ReplaceResultSelfCall(x, y, data->m_ResultMap[x * kMapLines + y], data);
}

void CBadukCalcStudy::ReplaceResultSelfCall(int x, int y, int mark, OUTPUT_DATA_INFO* data) {
    if (!IsOnMap(x, y)) return;
    uint8_t& code = data->m_ResultMap[x * kMapLines + y];
    if (!GetFindColorInfo(mark, code)) return;
    code = static_cast<uint8_t>(GetChangeColorInfo(mark, code));
    for (const auto& [dx, dy] : {std::pair(1, 0), {-1, 0}, {0, 1}, {0, -1}})
        ReplaceResultSelfCall(x + dx, y + dy, mark, data);
}

// Counts again from stage 7 on, with these clusters alive.
void CBadukCalcStudy::ReverseProcess(const int* clusters, int count) {
    for (int c : std::span(clusters, count)) {
        if (IsEnableGroup(c)) m_DolMuri[c].m_bDead = 0;
    }
    for (int p : Points()) {
        SetResultCode(p, MARK_NEUTRAL);
        m_DeadStoneFlag[p] = m_BigNewtralMap[p] = 0;
    }
    CalcProcess7();
    CalcProcess8();
    CalcProcess9();
    CalcProcess10();
}

// The size of the region of m_DiffMap around p; 0 when it has been measured
int CBadukCalcStudy::GetFinalDiffCountByRound(int p) {
    if (m_DiffVisited[p]) return 0;
    ClearMask(m_DiffRegion);
    m_DiffRegion[p] = m_DiffVisited[p] = 1;
    return FloodMask(m_DiffRegion, [this](int q) { GetFinalDiffCountByRoundSub(q); });
}

void CBadukCalcStudy::GetFinalDiffCountByRoundSub(int p) {
    for (int q : Beside(p)) {
        if (m_DiffMap[q] == 1) m_DiffRegion[q] = m_DiffVisited[q] = 1;
    }
}

int CBadukCalcStudy::GetFinalDiffCountByRoundSubCount() { return CountMask(m_DiffRegion); }
