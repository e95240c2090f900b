#include "GameLogic/Counting/points/Points.h"

// A point where a stone gives atari, or cuts a bamboo joint, belongs rather to the side that can play there.

// Adds to `value` what a stone of that colour on p is worth for the stones that it puts in atari. `working`: the rules
// engine reads the working board, not the given position.
static void ReadAtariValue(CCalcPoints& engine, int p, int colour, bool working, int* value) {
    CBadukEngine& rules = *engine.m_pBadukEngine;
    const int other = engine.GetAntiColor(colour);
    const bool first_line = engine.IsSidePoint(p) != 0;
    // A side whose stone would be in atari there, or captured, has no claim to the point:
    // "three points that their owners fill in the end".
    if (rules.CheckSelfCapture(p, colour) || rules.CheckSelfDeathPos(p, colour, nullptr)) return;
    if (working && rules.CheckSelfDeathPos(p, other, nullptr)) engine.Power(p, colour) += 1000;

    int stones = 0, escape = 0, groups = 0, more = 0, unused = 0;
    const bool joint = engine.IsSSangLipPoint(p, other, &unused, &unused);
    const bool cut_beside = joint && AnyOf(engine.Around(p), [&engine](int q) {
                                return engine.IsEnablePoint(q) && engine.m_SSangLipCutMap[q];
                            });
    const int outcome =
        cut_beside ? 0 : rules.CheckDansuByInputStoneAddStone(p, colour, &stones, &escape, &groups, &more);
    const int size = stones + more;
    if (joint) {
        if (groups >= 2 || size >= 2) {
            *value += groups >= 2 ? 500 * groups + 100 * size : 800;
            engine.m_SSangLipCutMap[p] = 1;
        } else if (working) {
            engine.Power(p, other) += 1500;
        }
        return;
    }
    if (groups >= 2) {
        *value += 500 * groups + 100 * size;
    } else {
        switch (outcome) {
            case ATARI_ESCAPES:
                if (size >= 2 && rules.CheckDansuCountByAddStone(escape, other, p, colour) < 5)
                    *value += (size >= 3 ? 200 : 100) / (first_line ? 2 : 1);
                break;
            case ATARI_AGAIN:
                if (size >= 3) *value += 200 * size - 200;
                if (size > 5 && !working) engine.m_BigAtariEscapeMap[escape] = 1;
                break;
            case ATARI_CAPTURES: *value += first_line ? 100 : 200 * size; break;
            case ATARI_SINGLE:
                engine.m_OneStoneAtariMap[p] = engine.m_OneStoneAtariCountMap[p] = 1;
                engine.m_OneStoneAtariEscapePoint[p] = static_cast<uint16_t>(escape);
                engine.m_OneStoneAtariColorMap[p] = static_cast<uint8_t>(other);
                if (first_line && rules.CheckSelfCaptureOrDansuByAddStone(escape, other, p, colour)) *value += 250;
                break;
        }
        // Later stages read these ataris. Black lives by some in "White is dead on the right, Black on the left".
        if (outcome >= ATARI_ESCAPES && outcome <= ATARI_CAPTURES) {
            engine.m_AtariPointMap[p] = engine.m_AtariEscapeMap[escape] = 1;
            engine.m_AtariStoneCountMap[p] = static_cast<uint8_t>(stones);
            engine.m_AtariEscapePoint[p] = static_cast<uint16_t>(escape);
            if (!working) engine.m_AtariGroupCountMap[escape] = static_cast<uint8_t>(groups);
            (colour == BLACK_STONE ? engine.m_BlackAtariEscapeMap : engine.m_WhiteAtariEscapeMap)[escape] = 1;
            engine.m_AtariColorMap[p] = static_cast<uint8_t>(colour);
            (colour == BLACK_STONE ? engine.m_BlackAtariPointMap : engine.m_WhiteAtariPointMap)[p] = 1;
            (colour == BLACK_STONE ? engine.m_BlackAtariSizeMap : engine.m_WhiteAtariSizeMap)[p] =
                static_cast<uint8_t>(size);
            (colour == BLACK_STONE ? engine.m_BlackAtariGroupCountMap : engine.m_WhiteAtariGroupCountMap)[p] =
                static_cast<uint8_t>(groups);
            (colour == BLACK_STONE ? engine.m_BlackAtariEscapePoint : engine.m_WhiteAtariEscapePoint)[p] =
                static_cast<uint16_t>(escape);
        }
        if (!working && stones > 1 && first_line) engine.ChangeSidePointValue(p, colour);
    }

    // In a game that has hardly begun, an atari on the second line will be played.
    if (working && engine.m_bCalcMode && stones > 0 && engine.IsSecondLinePoint(p) &&
        !AnyOf(engine.Around(p), [&engine](int q) { return engine.m_LineTwoAtariFillMap[q] != 0; })) {
        rules.CalcAddStone(p, colour, false);
        engine.m_LineTwoAtariFillMap[p] = 1;
    }
}

// A stone on p is read four times: for either colour, on the reference board and on the working board. Its ataris count
// only if they are worth something on both boards.
void CCalcPoints::CalcSelfDeadPosAddValue(int p) {
    POWER_MASK_INFO& power = m_PowerMask[p];
    {
        const CCalcSnapshot snapshot(this);  // the trials would remove a stone that only stage 1 has taken off
        ReadAtariValue(*this, p, WHITE_STONE, false, &power.m_nWhiteAtariValue);
        ReadAtariValue(*this, p, BLACK_STONE, false, &power.m_nBlackAtariValue);
    }
    {
        const CCalcLend lend(this);
        ReadAtariValue(*this, p, WHITE_STONE, true, &power.m_nWhiteAtariValue2);
        if (StoneAt(p) == NO_STONE) ReadAtariValue(*this, p, BLACK_STONE, true, &power.m_nBlackAtariValue2);
    }
    if (power.m_nWhiteAtariValue > 0 && power.m_nWhiteAtariValue2 > 0) {
        power.m_nWhitePower += (power.m_nWhiteAtariValue + power.m_nWhiteAtariValue2) / 2;
        CalcAddRoundEmptyArea(p, WHITE_STONE, power.m_nWhiteAtariValue / 2);
    }
    if (power.m_nBlackAtariValue > 0 && power.m_nBlackAtariValue2 > 0) {
        power.m_nBlackPower += (power.m_nBlackAtariValue + power.m_nBlackAtariValue2) / 2;
        CalcAddRoundEmptyArea(p, BLACK_STONE, power.m_nBlackAtariValue / 2);
    }
}

// If only one side would put three or more of its own stones in atari at p, the other side owns the point.
void CCalcPoints::CalcSelfDeadPosAddValueByRealSelf(int p) {
    if (m_PaeDeadMap[p] || IsAllSameColorPoint(p)) return;
    if (StoneAt(p) != NO_STONE && !m_DansuMakeOnePointMap[p] && !m_CrossPointMap[p]) return;
    for (int colour : {WHITE_STONE, BLACK_STONE}) {
        const int other = GetAntiColor(colour);
        int stones = 0;
        if (GetRoundSameColorCount(p, colour, true) < 1 || !m_pBadukEngine->CheckSelfDeathPos(p, colour, &stones) ||
            stones < 3 || m_pBadukEngine->CheckCaptureByOnlyInput(p, other) ||
            m_pBadukEngine->CheckSelfDeathPos(p, other, nullptr))
            continue;
        Power(p, other) += 500 * stones;
        SetStone(p, NO_STONE);
    }
}

void CCalcPoints::ChangeSidePointValue(int p, int colour) {
    const int inward = Inward(p), along = Perpendicular(inward);
    for (int q : {p - along, p + along}) {
        if (StoneAt(q) == NO_STONE && StoneAt(q + inward) == colour) Power(q, colour) += 300;
    }
}

void CCalcPoints::CalcAddRoundEmptyArea(int p, int colour, int value) {
    for (int q : Around(p)) {
        if (StoneAt(q) == NO_STONE && !IsSidePoint(q)) Power(q, colour) += value;
    }
}

// Bamboo joints: p is one of two gaps between two pairs of stones. See "9 lines, one dead stone".

static int IsJointGap(const CCalcPoints& engine, const BADUK_INFO& board, bool edge_counts, int p, int colour,
                      int* count, int* second) {
    const auto at = [&](int q) { return engine.StoneOn(board, q); };
    if (at(p) != NO_STONE) return 0;
    *count = CountIf(engine.AllAround(p), [&](int q) { return at(q) == CCalcPoints::GetAntiColor(colour); });
    for (int i = 0; i < 4; ++i) {
        // If there is a stone in the other gap, the joint is cut already, and a trial there would remove the stone:
        // "9 lines, a jump into the other side is no stray stone: the group behind it has three eyes".
        if (at(p + SSANGLIP_CHECK_ARRAY2[i]) != NO_STONE) continue;
        if (!AnyOf(std::span(SSANGLIP_CHECK_ARRAY).subspan(4 * i, 4), [&](int step) {
                return at(p + step) != colour && !(edge_counts && !engine.IsEnablePoint(p + step));
            })) {
            *second = p + SSANGLIP_CHECK_ARRAY2[i];
            return 1;
        }
    }
    return 0;
}

int CCalcPoints::IsSSangLipPoint(int p, int colour, int* count, int* second) {
    return IsJointGap(*this, *m_pBadukPan, false, p, colour, count, second);
}

int CCalcPoints::IsSSangLipPointByReal(int p, int colour, int* count, int* second) {
    return IsJointGap(*this, *m_pOrgBadukPan, true, p, colour, count, second);
}

// Whether p is a gap of a bamboo joint that cannot be cut. See "Black fills a point on the left edge in the end".
int CCalcPoints::IsSSangLipPointByAll(int p, int colour, int* count, int* second) {
    const CCalcLend lend(this);
    const bool shape =
        IsSidePoint(p) ? IsSideSSangLipPoint(p, colour, count, second) : IsSSangLipPoint(p, colour, count, second);
    if (!shape) return 0;
    m_SSangLipMap[p] = 1;
    m_SSangLipColorMap[p] = static_cast<uint8_t>(colour);

    const int other = GetAntiColor(colour);
    int stones = 0, escape = 0, groups = 0, more = 0;
    m_pBadukEngine->CheckDansuByInputStoneAddStone(p, other, &stones, &escape, &groups, &more);
    if (stones + more < 2) return 1;
    const CCalcSnapshot snapshot(this);
    m_pBadukEngine->CalcAddStone(p, other, false);
    if (m_pBadukEngine->CheckSelfCapture(escape, colour)) return 0;
    m_pBadukEngine->CalcAddStone(escape, colour, false);
    return !m_pBadukEngine->CheckDansuAndGetInfo(escape, nullptr, nullptr);
}
