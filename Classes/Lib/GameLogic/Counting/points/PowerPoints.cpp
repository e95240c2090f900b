#include <cstdlib>

#include "GameLogic/Counting/points/Points.h"

// What the stones around a point make of it: cuts, links and ataris move its powers.

static constexpr int BOTH_COLORS = 3;

// A bamboo joint that stage 1 has filled still belongs to its stones when no stone on either gap gives atari.
void CCalcPoints::AddFilledJointPower(int p) {
    for (int colour : {BLACK_STONE, WHITE_STONE}) {
        int count = 0, gap = 0;
        if (!IsSSangLipPointByReal(p, colour, &count, &gap)) continue;
        const auto gives_atari = [&](int q, int stone) {
            return m_pBadukEngine->CheckDansuByInputStone(q, stone, nullptr, nullptr, nullptr, nullptr);
        };
        if (gives_atari(p, WHITE_STONE) || gives_atari(gap, WHITE_STONE) || gives_atari(p, BLACK_STONE) ||
            gives_atari(gap, BLACK_STONE))
            continue;
        Power(p, colour) += 1000;
        Power(gap, colour) += 1000;
    }
}

// Decides who owns an empty point that stones of both sides reach: whatever helps a side to play there adds to its
// power.
void CCalcPoints::CorrectEmptyPointPower(int p) {
    int &black = Power(p, BLACK_STONE), &white = Power(p, WHITE_STONE);
    const auto add = [&](int colour, int value) {
        if (colour == BLACK_STONE) black += value;
        if (colour == WHITE_STONE) white += value;
    };
    const auto gap = [&] { return std::abs(black - white); };

    // A knight's move links stones, and where two ataris meet, the defender connects. Near the edge, giving atari and
    // escaping from one count as well.
    black += 30 * m_HorseLinkMap[0][p];
    white += 30 * m_HorseLinkMap[1][p];
    if (const int defender = m_DansuPairDefenderMap[p]; defender && GetRoundSameColorCount(p, defender, false) > 1) {
        add(defender, 200);
    }
    if (m_LineTwoEscapeMap[p] == 1) add(m_LineTwoEscapeColorMap[p], 300);
    add(m_LineTwoDansuMap[p], 50);
    add(m_MultiDansuColorMap[p], 200);
    // The side with more stones beside p
    const int black_stones = GetRoundSameColorCount(p, BLACK_STONE, false),
              white_stones = GetRoundSameColorCount(p, WHITE_STONE, false);
    if (black_stones < white_stones && white_stones > 1) white += 100;
    if (white_stones < black_stones && black_stones > 1) black += 100;

    // Two contested points side by side: each side gets one of them.
    if (black > 300 && white > 300 && gap() <= 199) {
        const int h = GetRoundSameValuePoint(p);
        const bool white_too = h != CALC_NONE && Power(h, WHITE_STONE) >= Power(h, BLACK_STONE) && black < white;
        const bool black_too = h != CALC_NONE && Power(h, BLACK_STONE) > Power(h, WHITE_STONE) && white < black;
        const bool settled = black > 500 && white > 500 && gap() >= 180;
        if ((white_too || black_too) && !settled) std::swap(black, white);
    }
    add(GetTripleSameColorPoint(p), 300);
    // If the powers are nearly equal, two stones beside p decide. If both sides have two, nobody owns the point.
    if (gap() <= 39) {
        const int crossed = IsDoubleCrossPoint(p);
        if (crossed == BOTH_COLORS) black = white = 0;
        add(crossed, 300);
        if (crossed) m_PowerMask[p].m_bDoubleCross = 1;
    }
    if (gap() <= 9) black = white = 0;
    // Finds the ataris at p, too. Black lives by some in "White is dead on the right, Black on the left".
    if (GetRoundEmptyCount(p) <= 2 && GetRoundAntiColorCount(p, NO_COLOR, false) > 0) CalcSelfDeadPosAddValue(p);
    if (const int cutter = GetColorCrossCutterble(p)) CheckCrossPointAddValueBy2Add(p, cutter);

    // On the first line: bamboo joints, and stones from which one can extend along the edge
    if (IsSidePoint(p)) {
        int count = 0, second = 0;
        if (IsSSangLipPointByAll(p, BLACK_STONE, &count, &second)) black += 1000;
        if (IsSSangLipPointByAll(p, WHITE_STONE, &count, &second)) white += 1000;
        add(GetColorByExtendCheck(p), 20);
        if (gap() >= 10 && gap() <= 30) add(GetColorSideStoneByCrossCheck(p), 30);
    }
    if (m_DansuChaseMap[p] == 1) add(m_DansuChaseColorMap[p], 10 * m_DansuChaseCountMap[p]);
    // A stone that would have only two liberties there can be caught against the edge.
    if (IsSecondLinePoint(p) && OrgStoneAt(p) == NO_STONE) {
        if (m_pBadukEngine->CheckDansu2EmptyPos(p, WHITE_STONE, nullptr)) {
            black += 100;
        } else if (m_pBadukEngine->CheckDansu2EmptyPos(p, BLACK_STONE, nullptr)) {
            white += 100;
        }
    }
}

// Two points that are each other's last liberty after an atari. See
// "a strip of dead stones in the upper right, and White has the lower right corner".
void CCalcPoints::CorrectAtariPairPower(int p) {
    if (m_DansuPairMap[p] != 1) {
        for (int colour : {BLACK_STONE, WHITE_STONE}) {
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
    for (int side : {BLACK_STONE, WHITE_STONE}) {
        const int other = GetAntiColor(side);
        if (Power(partner, side) < Power(partner, other) && Power(p, side) < Power(p, other)) {
            Power(p, side) += 1000;
            break;
        }
    }
}

// Adds power to empty points that lead along the first line to a stone, and to points far from any stone. See
// "9 lines, a chain of 24 stones with one eye".
void CCalcPoints::CorrectFirstLinePower(int p) {
    const int black = GetRoundSameColorCount(p, BLACK_STONE, true),
              white = GetRoundSameColorCount(p, WHITE_STONE, true);
    if ((black == 0) != (white == 0)) return;
    const int inward = Inward(p), along = Perpendicular(inward);
    const auto holds_stone = [this](int q) { return IsEnablePoint(q) && StoneAt(q) != NO_STONE; };
    if (holds_stone(p + along) || holds_stone(p - along)) return;
    for (int step : {along, -along}) {
        if (StoneAt(p + step + inward) != NO_STONE || !holds_stone(p + 2 * step)) continue;
        const int colour = StoneAt(p + 2 * step);
        if (!m_pBadukEngine->CheckDansuByInputStone(p + step, GetAntiColor(colour), nullptr, nullptr, nullptr, nullptr))
            Power(p, colour) += 300;
    }
    if (!GetDoubleRoundEmptyPosition(p) || !GetJumpPointRoundEmptyPosition(p)) return;
    const int stronger = GetDoubleRoundColorIndex(p);
    if (!IsEmptyHorceRunPreCheck(p, GetAntiColor(stronger))) Power(p, stronger) += 100;
}

void CCalcPoints::CorrectInnerPower(int p) {
    const int white = GetRoundAntiColorCount(p, BLACK_STONE, true),
              black = GetRoundAntiColorCount(p, WHITE_STONE, true);
    if (white >= 1 && black == 0 && GetRoundPowerCount(p) == WHITE_STONE) Power(p, WHITE_STONE) += 120;
    if (white == 0 && black >= 1 && GetRoundPowerCount(p) == BLACK_STONE) Power(p, BLACK_STONE) += 120;
}

// Queries

int CCalcPoints::IsSecondLinePoint(int p) {
    const int x = p % m_nWidth, y = p / m_nWidth, last = m_nWidth - 3;
    return IsEnablePoint(p) && !IsSidePoint(p) && !IsCornerPoint(p) && (x == 2 || x == last || y == 2 || y == last);
}

// A contested point beside p, if stones of both sides touch p
int CCalcPoints::GetRoundSameValuePoint(int p) {
    const auto stone = [this](int colour) { return [this, colour](int q) { return OrgStoneAt(q) == colour; }; };
    if (!AnyOf(Around(p), stone(BLACK_STONE)) || !AnyOf(Around(p), stone(WHITE_STONE))) return CALC_NONE;
    for (int q : Around(p)) {
        if (OrgStoneAt(q) == NO_STONE && Power(q, BLACK_STONE) > 300 && Power(q, WHITE_STONE) > 300) return q;
    }
    return CALC_NONE;
}

// The colour with just three stones two lines away from p, if all points around p are empty
int CCalcPoints::GetTripleSameColorPoint(int p) {
    int stones[3] = {};
    for (int step : {m_nWidth, 1, -m_nWidth, -1}) {
        const int across = Perpendicular(step);
        for (int i : {-across, 0, across}) {
            if (OrgStoneAt(p + step + i) != NO_STONE || !IsEnablePoint(p + 2 * step + i)) return 0;
            ++stones[OrgStoneAt(p + 2 * step + i)];
        }
    }
    return stones[BLACK_STONE] == 3 ? BLACK_STONE : stones[WHITE_STONE] == 3 ? WHITE_STONE : -1;
}

int CCalcPoints::IsDoubleCrossPoint(int p) {
    const int black = CountIf(Around(p), [this](int q) { return OrgStoneAt(q) == BLACK_STONE; });
    const int white = CountIf(Around(p), [this](int q) { return OrgStoneAt(q) == WHITE_STONE; });
    if (black == 2 && white == 2) return BOTH_COLORS;
    return black == 2 && white < 2 ? BLACK_STONE : white == 2 && black < 2 ? WHITE_STONE : NO_COLOR;
}

int CCalcPoints::GetColorCrossCutterble(int p) {
    const int black = CountIf(Around(p), [this](int q) { return OrgStoneAt(q) == BLACK_STONE; });
    const int white = CountIf(Around(p), [this](int q) { return OrgStoneAt(q) == WHITE_STONE; });
    return black + white != 3 ? NO_COLOR : white == 2 ? WHITE_STONE : BLACK_STONE;
}

// Gives the colour power at p if, after a stone of the other side there, it could put two or more stones in atari from
// two points away.
void CCalcPoints::CheckCrossPointAddValueBy2Add(int p, int colour) {
    for (int step : {1, -1, m_nWidth, -m_nWidth}) {
        if (OrgStoneAt(p + step) != NO_STONE || OrgStoneAt(p + 2 * step) != NO_STONE) continue;
        const CCalcSnapshot snapshot(this);
        BADUK_INFO& board = *m_pBadukEngine->m_pBadukPan;
        board.m_Stone[p] = board.m_Stone[p + 2 * step] = 1;
        board.m_Color[p] = static_cast<uint8_t>(GetAntiColor(colour));
        board.m_Color[p + 2 * step] = static_cast<uint8_t>(colour);
        int stones = 0, liberty = 0;
        if (m_pBadukEngine->CheckDansuAndGetInfo(p, &stones, &liberty) && stones >= 2) Power(p, colour) += 200;
    }
}

// The colour of the next stone along the first line, and how far it is. NO_COLOR if a stone on the second line comes
// first.
int CCalcPoints::GetEnableStoneColorByExtend(int p, int step, int* distance) {
    if (OrgStoneAt(p + step) != NO_STONE) return 0;
    const int inward = Inward(p);
    for (int i = 2; IsEnablePoint(p + i * step); ++i) {
        const int q = p + i * step;
        if (const int colour = StoneAt(q)) {
            *distance = i;
            return colour;
        }
        if (IsCornerPoint(q) || StoneAt(q + inward) != NO_STONE) return 0;
    }
    return 0;
}

// The colour whose stones come next on both sides of p along the first line, if just one of them is two points away
int CCalcPoints::GetColorByExtendCheck(int p) {
    if (!IsSidePoint(p)) return 0;
    const int along = Perpendicular(Inward(p));
    int before = 0, after = 0;
    const int colour = GetEnableStoneColorByExtend(p, -along, &before);
    if (colour == NO_COLOR || GetEnableStoneColorByExtend(p, along, &after) != colour) return 0;
    return (before == 2) != (after == 2) ? colour : 0;
}

// The colour with more stones diagonal to p. NO_COLOR if any stone touches p on the way to them.
int CCalcPoints::GetColorSideStoneByCrossCheck(int p) {
    int stones[4] = {};
    for (int q : Diagonals(p)) {
        if (!IsEnablePoint(q)) continue;
        if (AnyOf(Between(p, q), [this](int r) { return OrgStoneAt(r) != NO_STONE; })) return 0;
        ++stones[OrgStoneAt(q)];
    }
    return stones[BLACK_STONE] > stones[WHITE_STONE]   ? BLACK_STONE
           : stones[WHITE_STONE] > stones[BLACK_STONE] ? WHITE_STONE
                                                       : NO_COLOR;
}

int CCalcPoints::IsSideDoubleDansuIndex(int p, int colour) {
    if (!AnyOf(Around(p), [&](int q) { return OrgStoneAt(q) == colour; })) return CALC_NONE;
    for (int q : Around(p)) {
        if (IsEnablePoint(q) && m_DansuPairMap[q] && m_DansuPairColorMap[q] == colour) return q;
    }
    return CALC_NONE;
}

int CCalcPoints::IsOnlyOneColorPoint(int p) {
    int stones[4] = {};
    for (int q : Around(p)) ++stones[OrgStoneAt(q)];
    return stones[NO_STONE] == 0 && ((stones[WHITE_STONE] == 3 && stones[BLACK_STONE] <= 1) ||
                                     (stones[BLACK_STONE] == 3 && stones[WHITE_STONE] <= 1));
}

int CCalcPoints::GetJumpPointRoundEmptyPosition(int p) {
    const auto holds_stone = [this](int q) { return IsEnablePoint(q) && OrgStoneAt(q) != NO_STONE; };
    return !AnyOf(Around(p), [&](int q) { return holds_stone(q) || (IsEnablePoint(q) && holds_stone(2 * q - p)); });
}

int CCalcPoints::GetDoubleRoundEmptyPosition(int p) {
    return !AnyOf(AllAround(p), [this](int q) { return IsEnablePoint(q) && OrgStoneAt(q) != NO_STONE; });
}

int CCalcPoints::GetDoubleRoundColorIndex(int p) {
    int black = 0, white = 0;
    for (int q : AllAround(p)) {
        if (IsSidePoint(q) || OrgStoneAt(q) != NO_STONE) continue;
        black += Power(q, BLACK_STONE) > Power(q, WHITE_STONE);
        white += Power(q, WHITE_STONE) > Power(q, BLACK_STONE);
    }
    return black > white ? BLACK_STONE : WHITE_STONE;
}

int CCalcPoints::GetRoundPowerCount(int p) {
    int black = 0, white = 0;
    for (int q : AllAround(p)) {
        if (!IsEnablePoint(q)) continue;
        black += Power(q, BLACK_STONE) > Power(q, WHITE_STONE);
        white += Power(q, WHITE_STONE) > Power(q, BLACK_STONE);
    }
    return black > white ? BLACK_STONE : white > black ? WHITE_STONE : NO_COLOR;
}
