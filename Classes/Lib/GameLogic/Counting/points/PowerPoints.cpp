#include <cstdlib>

#include "GameLogic/Counting/BadukCalcEngine.h"

// What the stones around a point make of it: cuts, links and ataris move its powers.

// A bamboo joint that stage 1 has filled still belongs to its stones when no stone on either gap gives atari.
void CBadukCalcEngine::AddFilledJointPower(int p) {
    for (int colour : {1, 2}) {
        int count = 0, gap = 0;
        if (!IsSSangLipPointByReal(p, colour, &count, &gap)) continue;
        const auto gives_atari = [&](int q, int stone) {
            return m_pBadukEngine->CheckDansuByInputStone(q, stone, nullptr, nullptr, nullptr, nullptr);
        };
        if (gives_atari(p, 2) || gives_atari(gap, 2) || gives_atari(p, 1) || gives_atari(gap, 1)) continue;
        Power(p, colour) += 1000;
        Power(gap, colour) += 1000;
    }
}

void CBadukCalcEngine::CorrectEmptyPointPower(int p) {
    int &black = Power(p, 1), &white = Power(p, 2);
    const auto add = [&](int colour, int value) {
        if (colour == 1) black += value;
        if (colour == 2) white += value;
    };
    const auto gap = [&] { return std::abs(black - white); };

    black += 30 * m_HorseLinkMap[0][p];
    white += 30 * m_HorseLinkMap[1][p];
    if (const int defender = m_DansuPairDefenderMap[p]; defender && GetRoundSameColorCount(p, defender, false) > 1) {
        add(defender, 200);
    }
    if (m_LineTwoEscapeMap[p] == 1) add(m_LineTwoEscapeColorMap[p], 300);
    add(m_LineTwoDansuMap[p], 50);
    add(m_MultiDansuColorMap[p], 200);
    const int black_stones = GetRoundSameColorCount(p, 1, false), white_stones = GetRoundSameColorCount(p, 2, false);
    if (black_stones < white_stones && white_stones > 1) white += 100;
    if (white_stones < black_stones && black_stones > 1) black += 100;

    if (black > 300 && white > 300 && gap() <= 199) {
        const int h = GetRoundSameValuePoint(p);
        const bool white_too = h != CALC_NONE && Power(h, 2) >= Power(h, 1) && black < white;
        const bool black_too = h != CALC_NONE && Power(h, 1) > Power(h, 2) && white < black;
        const bool settled = black > 500 && white > 500 && gap() >= 180;
        if ((white_too || black_too) && !settled) std::swap(black, white);
    }
    add(GetTripleSameColorPoint(p), 300);
    if (gap() <= 39) {
        const int crossed = IsDoubleCrossPoint(p);
        if (crossed == 3) black = white = 0;
        add(crossed, 300);
        if (crossed) m_PowerMask[p].m_bDoubleCross = 1;
    }
    if (gap() <= 9) black = white = 0;
    if (GetRoundEmptyCount(p) <= 2 && GetRoundAntiColorCount(p, 0, false) > 0) CalcSelfDeadPosAddValue(p);
    if (const int cutter = GetColorCrossCutterble(p)) CheckCrossPointAddValueBy2Add(p, cutter);

    if (IsSidePoint(p)) {
        int count = 0, second = 0;
        if (IsSSangLipPointByAll(p, 1, &count, &second)) black += 1000;
        if (IsSSangLipPointByAll(p, 2, &count, &second)) white += 1000;
        add(GetColorByExtendCheck(p), 20);
        if (gap() >= 10 && gap() <= 30) add(GetColorSideStoneByCrossCheck(p), 30);
    }
    if (m_DansuChaseMap[p] == 1) add(m_DansuChaseColorMap[p], 10 * m_DansuChaseCountMap[p]);
    if (IsSecondLinePoint(p) && OrgStoneAt(p) == 0) {
        if (m_pBadukEngine->CheckDansu2EmptyPos(p, 2, nullptr)) {
            black += 100;
        } else if (m_pBadukEngine->CheckDansu2EmptyPos(p, 1, nullptr)) {
            white += 100;
        }
    }
    CorrectAtariPairPower(p);
}

// Two points that are each other's last liberty after an atari
void CBadukCalcEngine::CorrectAtariPairPower(int p) {
    if (m_DansuPairMap[p] != 1) {
        for (int colour : {1, 2}) {
            if (IsSideDoubleDansuIndex(p, colour) != CALC_NONE) Power(p, colour) += 150;
        }
        return;
    }
    const int colour = m_DansuPairColorMap[p];
    const int beside = IsSideDoubleDansuIndex(p, colour);
    if (beside != CALC_NONE && Power(beside, colour) <= 999) Power(p, colour) += 1000;

    const int partner = m_DansuPairPoint[p];
    const auto in_a_pair = [this](int q) { return IsEnablePoint(q) && m_DansuPairMap[q]; };
    if (!IsEnablePoint(partner) || m_DansuPairPoint[partner] != p || AnyOf(Around(p), in_a_pair) ||
        IsOnlyOneColorPoint(p) || IsOnlyOneColorPoint(partner) ||
        AnyOf(Diagonals(p), [&](int q) { return q == partner; }))
        return;
    for (int side : {1, 2}) {
        const int other = GetAntiColor(side);
        if (Power(partner, side) < Power(partner, other) && Power(p, side) < Power(p, other)) {
            Power(p, side) += 1000;
            break;
        }
    }
}

// An empty stretch along the first line up to a stone, and lone points far from any stone
void CBadukCalcEngine::CorrectFirstLinePower(int p) {
    const int w = m_nWidth, side = IsSidePoint(p);
    const int black = GetRoundSameColorCount(p, 1, true), white = GetRoundSameColorCount(p, 2, true);
    if ((black == 0) != (white == 0)) return;
    const int along = side == 1 || side == 3 ? 1 : w;
    const int inward = side == 1 ? w : side == 2 ? 1 : side == 3 ? -w : -1;
    const auto holds_stone = [this](int q) { return IsEnablePoint(q) && StoneAt(q) != 0; };
    if (holds_stone(p + along) || holds_stone(p - along)) return;
    for (int step : {along, -along}) {
        if (StoneAt(p + step + inward) != 0 || !holds_stone(p + 2 * step)) continue;
        const int colour = StoneAt(p + 2 * step);
        if (!m_pBadukEngine->CheckDansuByInputStone(p + step, GetAntiColor(colour), nullptr, nullptr, nullptr, nullptr))
            Power(p, colour) += 300;
    }
    if (!GetDoubleRoundEmptyPosition(p) || !GetJumpPointRoundEmptyPosition(p)) return;
    const int stronger = GetDoubleRoundColorIndex(p);
    if (!IsEmptyHorceRunPreCheck(p, GetAntiColor(stronger))) Power(p, stronger) += 100;
}

void CBadukCalcEngine::CorrectInnerPower(int p) {
    const int white = GetRoundAntiColorCount(p, 1, true), black = GetRoundAntiColorCount(p, 2, true);
    if (white >= 1 && black == 0 && GetRoundPowerCount(p) == 2) Power(p, 2) += 120;
    if (white == 0 && black >= 1 && GetRoundPowerCount(p) == 1) Power(p, 1) += 120;
}

// Queries

int CBadukCalcEngine::IsSecondLinePoint(int p) {
    const int x = p % m_nWidth, y = p / m_nWidth, last = m_nWidth - 3;
    return IsEnablePoint(p) && !IsSidePoint(p) && !IsCornerPoint(p) && (x == 2 || x == last || y == 2 || y == last);
}

int CBadukCalcEngine::GetRoundSameValuePoint(int p) {
    const auto stone = [this](int colour) { return [this, colour](int q) { return OrgStoneAt(q) == colour; }; };
    if (!AnyOf(Around(p), stone(1)) || !AnyOf(Around(p), stone(2))) return CALC_NONE;
    for (int q : Around(p)) {
        if (OrgStoneAt(q) == 0 && Power(q, 1) > 300 && Power(q, 2) > 300) return q;
    }
    return CALC_NONE;
}

// Three stones of one colour on the next ring but one, with nothing between
int CBadukCalcEngine::GetTripleSameColorPoint(int p) {
    int stones[3] = {};
    for (int step : {m_nWidth, 1, -m_nWidth, -1}) {
        const int across = std::abs(step) == 1 ? m_nWidth : 1;
        for (int i : {-across, 0, across}) {
            if (OrgStoneAt(p + step + i) != 0 || !IsEnablePoint(p + 2 * step + i)) return 0;
            ++stones[OrgStoneAt(p + 2 * step + i)];
        }
    }
    return stones[1] == 3 ? 1 : stones[2] == 3 ? 2 : -1;
}

int CBadukCalcEngine::IsDoubleCrossPoint(int p) {
    const int black = CountIf(Around(p), [this](int q) { return OrgStoneAt(q) == 1; });
    const int white = CountIf(Around(p), [this](int q) { return OrgStoneAt(q) == 2; });
    if (black == 2 && white == 2) return 3;
    return black == 2 && white < 2 ? 1 : white == 2 && black < 2 ? 2 : 0;
}

int CBadukCalcEngine::GetColorCrossCutterble(int p) {
    const int black = CountIf(Around(p), [this](int q) { return OrgStoneAt(q) == 1; });
    const int white = CountIf(Around(p), [this](int q) { return OrgStoneAt(q) == 2; });
    return black + white != 3 ? 0 : white == 2 ? 2 : 1;
}

// The other side's stone on p can be caught with a stone two points further.
void CBadukCalcEngine::CheckCrossPointAddValueBy2Add(int p, int colour) {
    for (int step : {1, -1, m_nWidth, -m_nWidth}) {
        if (OrgStoneAt(p + step) != 0 || OrgStoneAt(p + 2 * step) != 0) continue;
        const CCalcSnapshot snapshot(this);
        BADUK_INFO& board = *m_pBadukEngine->m_pBadukPan;
        board.m_Stone[p] = board.m_Stone[p + 2 * step] = 1;
        board.m_Color[p] = static_cast<uint8_t>(GetAntiColor(colour));
        board.m_Color[p + 2 * step] = static_cast<uint8_t>(colour);
        int stones = 0, liberty = 0;
        if (m_pBadukEngine->CheckDansuAndGetInfo(p, &stones, &liberty) && stones >= 2) Power(p, colour) += 200;
    }
}

// The next stone along the first line and how far it is; none when one stands above the way.
int CBadukCalcEngine::GetEnableStoneColorByExtend(int p, int step, int* distance) {
    if (OrgStoneAt(p + step) != 0) return 0;
    const int side = IsSidePoint(p);
    const int inward = side == 1 ? m_nWidth : side == 2 ? 1 : side == 3 ? -m_nWidth : -1;
    for (int i = 2; IsEnablePoint(p + i * step); ++i) {
        const int q = p + i * step;
        if (const int colour = StoneAt(q)) {
            *distance = i;
            return colour;
        }
        if (IsCornerPoint(q) || StoneAt(q + inward) != 0) return 0;
    }
    return 0;
}

int CBadukCalcEngine::GetColorByExtendCheck(int p) {
    const int side = IsSidePoint(p);
    if (!side) return 0;
    const int along = side == 1 || side == 3 ? 1 : m_nWidth;
    int before = 0, after = 0;
    const int colour = GetEnableStoneColorByExtend(p, -along, &before);
    if (colour == 0 || GetEnableStoneColorByExtend(p, along, &after) != colour) return 0;
    return (before == 2) != (after == 2) ? colour : 0;
}

int CBadukCalcEngine::GetColorSideStoneByCrossCheck(int p) {
    int stones[4] = {};
    for (int q : Diagonals(p)) {
        if (!IsEnablePoint(q)) continue;
        const int above = q < p ? p - m_nWidth : p + m_nWidth;
        if (OrgStoneAt(above) != 0 || OrgStoneAt(p + q - above) != 0) return 0;
        ++stones[OrgStoneAt(q)];
    }
    return stones[1] > stones[2] ? 1 : stones[2] > stones[1] ? 2 : 0;
}

int CBadukCalcEngine::IsSideDoubleDansuIndex(int p, int colour) {
    if (!AnyOf(Around(p), [&](int q) { return OrgStoneAt(q) == colour; })) return CALC_NONE;
    for (int q : Around(p)) {
        if (IsEnablePoint(q) && m_DansuPairMap[q] && m_DansuPairColorMap[q] == colour) return q;
    }
    return CALC_NONE;
}

int CBadukCalcEngine::IsOnlyOneColorPoint(int p) {
    int stones[4] = {};
    for (int q : Around(p)) ++stones[OrgStoneAt(q)];
    return stones[0] == 0 && ((stones[2] == 3 && stones[1] <= 1) || (stones[1] == 3 && stones[2] <= 1));
}

int CBadukCalcEngine::GetJumpPointRoundEmptyPosition(int p) {
    const auto holds_stone = [this](int q) { return IsEnablePoint(q) && OrgStoneAt(q) != 0; };
    return !AnyOf(Around(p), [&](int q) { return holds_stone(q) || (IsEnablePoint(q) && holds_stone(2 * q - p)); });
}

int CBadukCalcEngine::GetDoubleRoundEmptyPosition(int p) {
    return !AnyOf(AllAround(p), [this](int q) { return IsEnablePoint(q) && OrgStoneAt(q) != 0; });
}

int CBadukCalcEngine::GetDoubleRoundColorIndex(int p) {
    int black = 0, white = 0;
    for (int q : AllAround(p)) {
        if (IsSidePoint(q) || OrgStoneAt(q) != 0) continue;
        black += Power(q, 1) > Power(q, 2);
        white += Power(q, 2) > Power(q, 1);
    }
    return black > white ? 1 : 2;
}

int CBadukCalcEngine::GetRoundPowerCount(int p) {
    int black = 0, white = 0;
    for (int q : AllAround(p)) {
        if (!IsEnablePoint(q)) continue;
        black += Power(q, 1) > Power(q, 2);
        white += Power(q, 2) > Power(q, 1);
    }
    return black > white ? 1 : white > black ? 2 : 0;
}
