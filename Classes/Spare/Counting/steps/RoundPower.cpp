#include "Spare/Counting/StepStudy.h"

// What a stone gives to the point beside it, and the lead that makes a point one side's
static constexpr int kStonePower = 30, kOwningLead = 15;

// Adds a ring around p, with a counter that is one higher than that of p.
void CCalcStepStudy::CheckallRoundPowerMask(int p, int* ring, int* counter) {
    for (int q : Beside(p)) {
        if (StoneAt(q) != NO_STONE || m_RoundVisited[q]) continue;
        ring[q] = m_RoundVisited[q] = 1;
        counter[q] = counter[p] + 1;
    }
}

// Marks four rings around the stones that have a friend.
void CCalcStepStudy::CheckAllPowerMask() {
    std::memset(m_RoundMask, 0, sizeof m_RoundMask);
    ClearMask(m_RoundVisited);
    for (int p : Points()) m_RoundCounter[p] = StoneAt(p) != NO_STONE ? m_RoundStoneCountMap[p] : 0;
    for (int ring = 0; ring < std::ssize(m_RoundMask); ++ring) {
        for (int p : Points()) {
            const bool source = ring == 0 ? StoneAt(p) != NO_STONE : m_RoundMask[ring - 1][p] != 0;
            if (source && m_RoundCounter[p] > ring) CheckallRoundPowerMask(p, m_RoundMask[ring], m_RoundCounter);
        }
    }
}

void CCalcStepStudy::CheckRoundPowerByStone(int p, int value) {
    if (StoneAt(p) == NO_STONE) return;
    const auto add = [&](int q, int share) {
        if (StoneAt(q) == NO_STONE)
            (StoneAt(p) == BLACK_STONE ? m_RoundSum[q].m_nBlackRound : m_RoundSum[q].m_nWhiteRound) += share;
    };
    for (int q : Beside(p)) {
        add(q, value);
        if (StoneAt(q) == NO_STONE) add(2 * q - p, value / 2);
    }
    for (int q : Across(p)) add(q, value / 2);
}

void CCalcStepStudy::CheckRoundPowerByMask(int p) {
    // The sums feed each other, so they are held far below the end of an int.
    const auto add = [](int& sum, int more) { sum = std::min(sum + more / 2, 1 << 29); };
    for (int q : Ring(p)) {
        if (StoneAt(q) != NO_STONE) continue;
        add(m_RoundSum[p].m_nBlackRound, m_RoundSum[q].m_nBlackRound);
        add(m_RoundSum[p].m_nWhiteRound, m_RoundSum[q].m_nWhiteRound);
    }
}

// Returns a ROUND_ code.
int CCalcStepStudy::GetCheckResult(int p) {
    const int lead = m_RoundSum[p].m_nBlackRound - m_RoundSum[p].m_nWhiteRound;
    return lead >= kOwningLead ? ROUND_BLACK : lead <= -kOwningLead ? ROUND_WHITE : ROUND_NOBODY;
}

// Gives the empty points their owners. Call CheckAllPowerMask first for the outer rings.
void CCalcStepStudy::CheckAllRoundPower() {
    std::memset(m_RoundSum, 0, sizeof m_RoundSum);
    for (int p : Points()) CheckRoundPowerByStone(p, kStonePower);
    for (const int* ring : std::span(m_RoundMask).subspan(1)) {
        for (int p : MarkedOne(ring)) CheckRoundPowerByMask(p);
    }
    for (int p : Points()) {
        if (StoneAt(p) != NO_STONE) continue;
        const int result = m_RoundSum[p].m_nRoundResult = GetCheckResult(p);
        if (result != ROUND_NOBODY) m_RoundPower[p].m_nOwner = result == ROUND_BLACK ? BLACK_STONE : WHITE_STONE;
    }
}

// Two empty points along two stones of one colour go to that colour.
void CCalcStepStudy::CheckAllSidePower() {
    for (int p : Points()) {
        for (int side : {TOP_SIDE, LEFT_SIDE, BOTTOM_SIDE, RIGHT_SIDE}) {
            const int next = p + AlongOf(side), wall = StoneAt(p + InwardOf(side));
            if (wall == NO_STONE || wall == OFF_BOARD || StoneAt(next + InwardOf(side)) != wall) continue;
            if (CountStones({p, next}, NO_STONE) == 2) m_RoundPower[p].m_nOwner = m_RoundPower[next].m_nOwner = wall;
        }
    }
}
