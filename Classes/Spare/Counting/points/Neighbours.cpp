#include "Spare/Counting/PointStudy.h"

int CCalcPointStudy::GetEmptyPointThisPoint(int p) {
    return FirstOf(Around(p), [this](int q) { return StoneAt(q) == NO_STONE; });
}

int CCalcPointStudy::IsOnePointEmpty(int p) { return GetRoundEmptyCount(p) == 0; }

int CCalcPointStudy::IsOnePointEmptyByMix(int p) { return IsOnePointEmpty(p) && !IsTwoColorPoint(p); }

// How many diagonals of p are empty
int CCalcPointStudy::GetDeadStoneExtendFlag(int p) { return CountStones(Across(p), NO_STONE); }

// Whether p has exactly two empty neighbours in the given position.
int CCalcPointStudy::IsEmptyAreaShape3PointSub(int p) {
    return CountIf(Around(p), [this](int q) { return OrgStoneAt(q) == NO_STONE; }) == 2;
}

int CCalcPointStudy::IsTripleOpenHouse(int p) {
    const auto empty = [this](int q) { return OrgStoneAt(q) == NO_STONE; };
    return empty(p) && CountIf(Around(p), empty) > 2;
}

// Whether a point between two diagonal neighbours is empty in the given position.
int CCalcPointStudy::IsOneEmptyByTwoPoint(int p, int q) {
    return AnyOf(Between(p, q), [this](int r) { return OrgStoneAt(r) == NO_STONE; });
}

// The edge of p if p has a liberty in the given position, otherwise NO_SIDE
int CCalcPointStudy::GetDoubleEdgeAttachGroupSub(int, int p) {
    return IsSameColorStoneDirPoint(p, NO_STONE) ? IsSidePoint(p) : NO_SIDE;
}

int CCalcPointStudy::IsSameColorStoneDirPoint(int p, int colour) {
    return AnyOf(Around(p), [&](int q) { return OrgStoneAt(q) == colour; });
}

int CCalcPointStudy::IsOtherStoneSidePos(int colour, int p) { return GetRoundAntiColorCount(p, colour, false) > 0; }

// Whether two stones or more are beside p, and none of the colour.
int CCalcPointStudy::IsRoundColorOnlyOne(int p, int colour) {
    return GetStoneCountColor(p, colour) == 0 && GetRoundAntiColorCount(p, colour, false) >= 2;
}

// How many pairs of opposite diagonals hold the colour on both points
int CCalcPointStudy::GetAcrossSameColorCount(int p, int colour) {
    const auto both = [&](int step) { return StoneAt(p + step) == colour && StoneAt(p - step) == colour; };
    return both(m_nWidth - 1) + both(m_nWidth + 1);
}

// Whether a quarter around p is free of stones of the other colour. The quarters have the order of the diagonals.
int CCalcPointStudy::IsQuarterCheckByFlag(int p, int quarter, int colour) {
    const int q = Diagonals(p)[quarter & 3];
    const auto [a, b] = Between(p, q);
    return CountStones({q, a, b}, GetAntiColor(colour)) == 0;
}

int CCalcPointStudy::IsCrossPointCheckByFlag(int p, int colour) {
    return GetRoundAntiColorCount(p, colour, false) <= 2 && IsSameColorOneSideDoubleCrossPoint(p, colour);
}

// How many stones of the given position are in a square around p
int CCalcPointStudy::GetRoundStoneCount(int p, int radius) {
    return CountIf(Points(), [&](int q) {
        return OrgStoneAt(q) != NO_STONE && std::abs(q % m_nWidth - p % m_nWidth) <= radius &&
               std::abs(q / m_nWidth - p / m_nWidth) <= radius;
    });
}

// Follows stones of the colour from p, and returns the first stone of the other colour.
int CCalcPointStudy::GetSearchIndexStepByStep(int p, int step, int colour) {
    for (int q = p + step, left = m_nWidth - 1; left > 0 && IsEnablePoint(q) && StoneAt(q) != NO_STONE;
         q += step, --left) {
        if (StoneAt(q) != colour) return q;
    }
    return CALC_NONE;
}

// Whether the stone on the edge at p and a diagonal one make a tiger's mouth.
int CCalcPointStudy::IsOutSideHoGuPosition(int p, int side) {
    const int inner = p + InwardOf(side), along = AlongOf(side);
    const auto mouth = [&](int step) { return StoneAt(p + step) == NO_STONE && StoneAt(inner + step) == StoneAt(p); };
    return side != NO_SIDE && StoneAt(inner) == NO_STONE && (mouth(-along) || mouth(along));
}

// Whether the first and the second line are empty on one side of p.
int CCalcPointStudy::IsOneSideEmptyPosition(int p, int side) {
    const auto open = [&](int q) { return StoneAt(q) == NO_STONE && StoneAt(q + InwardOf(side)) == NO_STONE; };
    return side != NO_SIDE && (open(p - AlongOf(side)) || open(p + AlongOf(side)));
}

// Whether p is on the first line between two stones of one colour.
int CCalcPointStudy::IsCheckOneLineJumpOK(int p, int* flanking) {
    const int side = IsSidePoint(p), stone = StoneAt(p - AlongOf(side));
    if (side == NO_SIDE || stone == NO_STONE || StoneAt(p + AlongOf(side)) != stone) return 0;
    *flanking = stone;
    return 1;
}

// Whether p is a single stone between exactly two of the other colour.
int CCalcPointStudy::IsOneStoneBySide(int p) {
    const int stone = StoneAt(p);
    return stone != NO_STONE && GetStoneCountColor(p, stone) == 0 && GetRoundAntiColorCount(p, stone, false) == 2;
}

int CCalcPointStudy::IsOneStoneByDansuBySide(int p) { return IsOneStoneBySide(p) && IsDansuedPoint(p); }

int CCalcPointStudy::PreCheckAllOneStoneBattleBySide(int p) {
    return AnyOf(Beside(p), [this](int q) { return IsOneStoneByDansuBySide(q); });
}

// Whether the stone at p is in atari on the board that the rules engine works on.
int CCalcPointStudy::IsDansuedPoint(int p) {
    int stones = 0, liberty = 0;
    return m_pBadukEngine->CheckDansu2(p, &stones, &liberty);
}

// Whether a stone on p gives a double atari on the working board.
int CCalcPointStudy::CheckYangDansuByVirtualPan(int p, int colour) {
    const CCalcLend lend(this);
    const CCalcSnapshot trial(this);
    return m_pBadukEngine->CheckYangDansuByInput(p, colour, nullptr, nullptr, nullptr, nullptr);
}

// The colour whose stone on p would have two liberties, white first; OFF_BOARD for neither
int CCalcPointStudy::IsInputAndTwoDansuPoint(int p) {
    const CCalcSnapshot trial(this);
    for (int colour : {WHITE_STONE, BLACK_STONE}) {
        if (m_pBadukEngine->CheckDansu2EmptyPos(p, colour, nullptr)) return colour;
    }
    return OFF_BOARD;
}

// How many stones a stone on p would leave in atari, itself included
int CCalcPointStudy::GetSelfPointTypeByOtherStone(int p, int colour) {
    if (OrgStoneAt(p) != NO_STONE) return 0;
    const CCalcLend lend(this);
    const CCalcSnapshot trial(this);
    int stones = 0;
    m_pBadukEngine->CheckDansuByOne(p, colour, &stones, nullptr);
    return stones;
}

// SELF_POINT when a stone on p would be in atari, and one on its last liberty instead would be too
int CCalcPointStudy::GetOtherSelfPointType(int, int p, int colour) {
    if (OrgStoneAt(p) != NO_STONE) return PLAIN_POINT;
    const CCalcLend lend(this);
    const CCalcSnapshot trial(this);
    SetStone(p, colour);
    m_pBadukEngine->ResetDansuMask();
    return m_pBadukEngine->CheckDansuNotOne(p, colour) ? SELF_POINT : PLAIN_POINT;
}

// Whether no stone of the other colour is beside p, and how many of this colour are.
int CCalcPointStudy::GetRoundBlackWhiteStoneByPaeBySub(int p, int* stones, int colour) {
    if (IsOtherStoneSidePos(colour, p)) return 0;
    *stones = GetStoneCountColor(p, colour);
    return 1;
}

// Looks for a ko: `own` stones around p, one of which has `other` stones of the other colour around it. Returns whether
// the two numbers differ by one.
int CCalcPointStudy::GetRoundBlackWhiteStoneByPae(int p, int* ownFound, int* otherFound, int own, int other) {
    for (int q : Beside(p)) {
        const int colour = StoneAt(q);
        int around = 0, against = 0;
        if (colour == NO_STONE || !GetRoundBlackWhiteStoneByPaeBySub(p, &around, colour) || around != own) continue;
        if (!GetRoundBlackWhiteStoneByPaeBySub(q, &against, GetAntiColor(colour)) || against != other) continue;
        *ownFound = own;
        *otherFound = other;
        return std::abs(own - other) == 1;
    }
    return 0;
}

// The first marked point that a stone of the colour could only hold as a false eye
int CCalcPointStudy::GetReAttackOkzipPoint(const int* map, int colour) {
    int kind = 0;
    return FirstOf(MarkedOne(map), [&](int p) { return IsOkZipPointPreCheck(colour, p, &kind); });
}
