#include <array>
#include <cstdlib>

#include "GameLogic/Counting/result/Result.h"

// The answer: the map and the scores, and whether the game can be counted at all.

void CCalcResult::SetResultCode(int p, int code) {
    const int x = p % m_nWidth - 1, y = p / m_nWidth - 1;
    m_ResultMap[x * 19 + y] = m_ResultMapT[y * 19 + x] = static_cast<uint8_t>(code);
    m_ResultCode[p] = code;
}

// Black's stones and territory, the points of White's dead stones, and half of the neutral points. An odd neutral point
// is Black's if it is Black's turn.
static int BlackArea(const CCalcResult& engine) {
    const auto count = [&](int code) {
        return CountIf(engine.Points(), [&](int p) { return engine.m_ResultCode[p] == code; });
    };
    const bool to_move = engine.m_pBadukEngine->m_nLastInputColor != BLACK_STONE;
    return count(MARK_LIVE_BLACK) + count(MARK_DEAD_WHITE) + count(MARK_BLACK_TERRITORY) +
           (count(MARK_NEUTRAL) + to_move) / 2;
}

int CCalcResult::GetLastData(int countMode, uint8_t* map, int* out1, int* out2, int* out3, int* out4, bool transposed) {
    if (!map) return 0;
    SaveProcessData();
    if (countMode != COUNT_TERRITORY && countMode != COUNT_AREA) return 1;
    *out1 = countMode == COUNT_AREA ? BlackArea(*this) : m_nSaveScore1;
    *out2 = countMode == COUNT_AREA ? m_nPointCount - *out1 : m_nSaveScore2;
    *out3 = m_nSaveCapture1;
    *out4 = m_nSaveCapture2;
    std::memcpy(map, transposed ? m_ResultMapT : m_ResultMap, sizeof m_ResultMap);
    return 1;
}

// Keeps what the status tests need. A dead stone counts two: as a prisoner, and for the point that it leaves.
void CCalcResult::SaveProcessData() {
    int points[MARK_COUNT] = {};
    for (uint8_t code : m_ResultMap) ++points[code];
    m_nSaveScore1 = 2 * points[MARK_DEAD_WHITE] + points[MARK_BLACK_TERRITORY];
    m_nSaveScore2 = 2 * points[MARK_DEAD_BLACK] + points[MARK_WHITE_TERRITORY];
    m_nSaveNewtralCount = points[MARK_NEUTRAL];
    m_nSaveCapture1 = m_pBadukEngine->m_pBadukPan->m_nCapture1;
    m_nSaveCapture2 = m_pBadukEngine->m_pBadukPan->m_nCapture2;
    m_nSavePaeCount = static_cast<uint8_t>(m_pBadukEngine->GetPaeCount() + m_pBadukEngine->GetPrePaeCount());
    std::memcpy(m_SaveMap, m_ResultMap, sizeof m_SaveMap);
    std::memcpy(m_SaveMapT, m_ResultMapT, sizeof m_SaveMapT);
}

// Whether one of the last two moves captured a single stone at p, and a stone there would capture a single one in
// return. Once p is filled, or the stone that captured has another liberty, the ko is over.
static int IsOpenPae(CCalcResult& engine, int p) {
    if (engine.OrgStoneAt(p) != NO_STONE ||
        !(engine.m_pOrgBadukPan->m_PaeMask[p] || engine.m_pOrgBadukPan->m_PrePaeMask[p]))
        return 0;
    return AnyOf(std::array{BLACK_STONE, WHITE_STONE}, [&](int colour) {
        int stones = 0;
        return engine.m_pBadukEngine->CheckCaptureCountInputStone(p, colour, &stones, nullptr, nullptr) && stones == 1;
    });
}

// True if no ko can decide the game: there is none, or the margin is too large.
int CCalcResult::IsCheckCriticalBattle(int scoreOffset) {
    const int margin = m_nSaveScore1 + m_nSaveCapture1 - scoreOffset - m_nSaveScore2 - m_nSaveCapture2;
    return std::abs(margin) > 1 || !AnyOf(Points(), [this](int p) { return IsOpenPae(*this, p); });
}

bool CCalcResult::IsGyegaStatus(int size, int limit, int* count, uint8_t* map, int scoreOffset, bool transposed) {
    const int early = size * size / 5;
    if (m_pBadukEngine->m_nRecordCount < early && m_pBadukEngine->m_nInputCount < early) {
        *count = UNSETTLED_EARLY;
        return false;
    }
    const int allowed = IsCheckCriticalBattle(scoreOffset) ? limit : 0;
    *count = IsGyegaStatusCount();
    if (*count <= allowed) *count += MarkStonesAtStake();
    std::memcpy(map, m_GyegaMap[transposed ? 1 : 0], sizeof m_GyegaMap[0]);
    if (*count > allowed) return false;
    if (!m_bPaeBattle) return true;
    *count = UNSETTLED_KO;
    return false;
}

// Whether everything around the neutral point p is one side's, and the other side cannot capture there yet. See
// "black stones at the bottom are dead, though they have room".
static int IsOwnFill(CCalcResult& engine, int p) {
    return AnyOf(std::array{BLACK_STONE, WHITE_STONE}, [&](int owner) {
        const auto is_foreign = [&](int q) {
            const int mark = engine.m_ResultCode[q];
            return engine.IsEnablePoint(q) && mark != LiveMark(owner) && mark != TerritoryMark(owner) &&
                   mark != PrisonerMark(owner);
        };
        return !AnyOf(engine.Around(p), is_foreign) && !engine.m_pBadukEngine->CheckCaptureCountInputStone(
                                                           p, engine.GetAntiColor(owner), nullptr, nullptr, nullptr);
    });
}

// Counts where territory and dead stones lie open to a neutral point. Points that their owner will fill in the end do
// not keep the game from ending, unless something else is open. A high count shows that the engine has misjudged a
// group: "black stones at the bottom are dead, though they have room".
int CCalcResult::IsGyegaStatusCount() {
    std::memset(m_GyegaMap, 0, sizeof m_GyegaMap);
    const auto is_open = [this](int p) {
        return OrgStoneAt(p) == NO_STONE && m_ResultCode[p] == MARK_NEUTRAL &&
               AnyOf(Around(p), [this](int q) { return IsScoringMark(m_ResultCode[q]); }) && !IsOwnFill(*this, p);
    };
    if (!AnyOf(Points(), is_open)) return 0;
    int count = 0;
    for (int p : Points()) {
        if (IsScoringMark(m_ResultCode[p]) && CheckRoundPosEmptyArea(p)) count += CheckRoundPosNewtralArea(p);
    }
    return count;
}

// Whether a neutral point lies beside p. A look that misjudges a group leaves such points around it:
// "black stones at the bottom are dead, though they have room".
int CCalcResult::CheckRoundPosEmptyArea(int p) {
    return AnyOf(Around(p), [this](int q) { return OrgStoneAt(q) == NO_STONE && m_ResultCode[q] == MARK_NEUTRAL; });
}

void CCalcResult::MarkUnsettled(int p) {
    const int x = p % m_nWidth - 1, y = p / m_nWidth - 1;
    m_GyegaMap[0][x * 19 + y] = m_GyegaMap[1][y * 19 + x] = 1;
}

// Marks the neutral points around p as unsettled and returns their number. If others counted, the game would seem to go
// on, and the engine would look at it from three sides instead of five:
// "a strip of dead stones in the upper right, and White has the lower right corner".
int CCalcResult::CheckRoundPosNewtralArea(int p) {
    int count = 0;
    for (int q : Around(p)) {
        if (OrgStoneAt(q) != NO_STONE || m_ResultCode[q] != MARK_NEUTRAL) continue;
        MarkUnsettled(q);
        ++count;
    }
    return count;
}

// Whether a ko stands between two weak clusters that are close in their race
int CCalcResult::IsPaePointByBattle() {
    return AnyOf(Points(), [this](int p) {
        if (!IsOpenPae(*this, p)) return false;
        const int c = GetGroupIndexByStoneArea(p);
        if (c == CALC_NONE) return false;
        const int t = GetPaeCheckOtherGroupIndex(c, p);
        if (!IsEnableGroup(t)) return false;
        const DOLMURI_INFO &one = m_DolMuri[c], &two = m_DolMuri[t];
        return one.m_nHouseNum <= 1 && two.m_nHouseNum <= 1 && one.m_nEmptyCount >= 1 && two.m_nEmptyCount >= 1 &&
               std::abs(one.m_nOrgLibertyCount - two.m_nOrgLibertyCount) < 6;
    });
}
