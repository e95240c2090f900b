#include "GameLogic/Counting/points/Points.h"

// Stones claim the points around them, less with every line of distance. What they do there tactically corrects the
// sum (PowerPoints.cpp, PowerAtaris.cpp); then the stronger side owns the point.

void CCalcPoints::CheckAllPowerMaskNew() {
    for (int p : Points()) {
        const int colour = StoneAt(p);
        if (colour == NO_COLOR || OrgStoneAt(p) == NO_STONE) continue;
        CheckallRoundPowerMaskCross1(p, colour);
        if (m_RoundStoneCountMap[p] == 0 && GetRoundAntiColorCount(p, colour, false) > 0) continue;
        CheckallRoundPowerMaskCross2(p, colour);
        if (m_RoundStoneCountMap[p] >= 2) CheckallRoundPowerMaskCross3(p, colour);
    }

    for (int p : Points()) {
        if (StoneAt(p) != NO_STONE) {
            if (OrgStoneAt(p) == NO_STONE) AddFilledJointPower(p);
            CalcOnePointCrossStoneAddValue(p);
        } else {
            // Open space belongs to the side that claims more of it, from up to three lines away:
            // "corner: the L group with two legs: alive", "9 lines, one dead stone".
            for (const POWER_MASK_INFO* source : {&m_PowerNear[p], &m_PowerMid[p], &m_PowerFar[p]}) {
                Power(p, BLACK_STONE) += source->m_nBlackPower;
                Power(p, WHITE_STONE) += source->m_nWhitePower;
            }
            CorrectEmptyPointPower(p);
        }
        if (OrgStoneAt(p) == NO_STONE && !IsSidePoint(p)) CalcSelfDeadPosAddValueByRealSelf(p);
    }
    for (int p : Points()) {
        if (StoneAt(p) == NO_STONE) CorrectAtariPairPower(p);  // compares two points, so both must be done
    }

    {
        const CCalcLend lend(this);
        for (int p : Points()) {
            if (IsSidePoint(p)) CorrectFirstLinePower(p);
            if (!IsSidePoint(p) && !IsCornerPoint(p)) CorrectInnerPower(p);
        }
    }

    for (int p : Points()) {
        if (StoneAt(p) != NO_STONE && OrgStoneAt(p) != NO_STONE) continue;
        const int black = Power(p, BLACK_STONE), white = Power(p, WHITE_STONE);
        m_RoundPower[p].m_nOwner = black > white ? BLACK_STONE : white > black ? WHITE_STONE : NO_COLOR;
    }
    for (int p : Points()) {
        if (StoneAt(p) != NO_STONE || Power(p, BLACK_STONE) != Power(p, WHITE_STONE) || m_PowerMask[p].m_bDoubleCross)
            continue;
        m_RoundPower[p].m_nOwner = GetRoundColorAreaByCross3(p);
    }
}

// Adds power at an empty point, less on the first line.
static void AddPower(CCalcPoints& engine, POWER_MASK_INFO* powers, int p, int colour, int inner, int edge) {
    if (engine.StoneAt(p) != NO_STONE) return;
    int& power = colour == BLACK_STONE ? powers[p].m_nBlackPower : powers[p].m_nWhitePower;
    power += engine.IsSidePoint(p) ? edge : inner;
}

// Points beside the stone, and diagonal ones across a point that is not the other side's
void CCalcPoints::CheckallRoundPowerMaskCross1(int p, int colour) {
    for (int q : Around(p)) AddPower(*this, m_PowerNear, q, colour, 200, 100);
    for (int q : Diagonals(p)) {
        const auto is_open = [&](int r) { return StoneAt(r) != GetAntiColor(colour); };
        if (AnyOf(Between(p, q), is_open)) AddPower(*this, m_PowerNear, q, colour, 120, 60);
    }
}

// Points two lines away, where no stone stands between
void CCalcPoints::CheckallRoundPowerMaskCross2(int p, int colour) {
    static const int weights[] = {10, 30, 100, 30, 10};
    const auto holds_stone = [this](int q) { return IsEnablePoint(q) && StoneAt(q) != NO_STONE; };
    for (int step : {1, -1, m_nWidth, -m_nWidth}) {
        const int across = Perpendicular(step);
        if (!IsEnablePoint(p + 2 * step)) continue;
        for (int i = -2; i <= 2; ++i) {
            const int between = std::abs(i) == 2 ? p + step + i / 2 * across : p + step;
            const int weight = weights[i + 2];
            if (!holds_stone(between))
                AddPower(*this, m_PowerMid, p + 2 * step + i * across, colour, weight, weight / 3);
        }
    }
}

// Points three lines away, across open space
void CCalcPoints::CheckallRoundPowerMaskCross3(int p, int colour) {
    static const int weights[] = {2, 5, 10, 20, 10, 5, 2};
    const auto holds_stone = [this](int q) { return IsEnablePoint(q) && StoneAt(q) != NO_STONE; };
    for (int step : {1, -1, m_nWidth, -m_nWidth}) {
        const int across = Perpendicular(step);
        if (StoneAt(p + step) != NO_STONE || StoneAt(p + 2 * step) != NO_STONE || !IsEnablePoint(p + 3 * step) ||
            holds_stone(p + step - across) || holds_stone(p + step + across))
            continue;
        for (int i = -3; i <= 3; ++i) {
            const int column = p % m_nWidth + (across == 1 ? i : 0);
            if (column < 1 || column > m_nWidth - 2) continue;
            const int q = p + 3 * step + i * across, weight = weights[i + 3];
            AddPower(*this, m_PowerFar, q, colour, weight, weight / 3);
        }
    }
}

// A stone between two of its colour on a diagonal claims its two liberties. Otherwise the other side would seem to cut
// there: "9 lines, one dead stone".
void CCalcPoints::CalcOnePointCrossStoneAddValue(int p) {
    if (!IsCrossLinkStoneIndex(p)) return;
    for (int q : Around(p)) {
        if (StoneAt(q) == NO_STONE) Power(q, StoneAt(p)) += 1000;
    }
}

// Whether the stone stands between two of its colour on a diagonal
int CCalcPoints::IsCrossLinkStoneIndex(int p) {
    if (GetRoundEmptyCount(p) != 2) return 0;
    const int w = m_nWidth, colour = StoneAt(p);
    const bool rising = StoneAt(p - w + 1) == colour && StoneAt(p + w - 1) == colour;
    const bool falling = StoneAt(p - w - 1) == colour && StoneAt(p + w + 1) == colour;
    return rising != falling;
}

// A point with equal powers goes to the colour with more stones around it, or with more power in the neighbourhood.
int CCalcPoints::GetRoundColorAreaByCross3(int p) {
    const int black = CountIf(AllAround(p), [this](int q) { return OrgStoneAt(q) == BLACK_STONE; });
    const int white = CountIf(AllAround(p), [this](int q) { return OrgStoneAt(q) == WHITE_STONE; });
    if (black != white) return black > white ? BLACK_STONE : WHITE_STONE;

    int black_sum = 0, white_sum = 0, count = 0;
    for (int y = -3; y <= 3; ++y) {
        for (int x = -3; x <= 3; ++x) {
            const int q = p + y * m_nWidth + x;
            if (p % m_nWidth + x < 1 || p % m_nWidth + x > m_nWidth - 2 || !IsEnablePoint(q)) continue;
            black_sum += Power(q, BLACK_STONE);
            white_sum += Power(q, WHITE_STONE);
            ++count;
        }
    }
    Power(p, BLACK_STONE) = black_sum / count;
    Power(p, WHITE_STONE) = white_sum / count;
    return black_sum > white_sum ? BLACK_STONE : white_sum > black_sum ? WHITE_STONE : NO_COLOR;
}
