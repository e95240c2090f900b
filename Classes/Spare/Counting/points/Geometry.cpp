#include "Spare/Counting/PointStudy.h"

// 1 to 4 for the pair of a corner table that holds p, otherwise 0
static int PairIn(const int (&table)[8], int p) { return (PlaceIn(table, p) + 2) / 2; }

// The point beyond b as seen from a, along the edge on which one of them lies
static int AwayAlongEdge(const CCalcStudyBase& study, int a, int b, int distance) {
    const int side = study.IsSidePoint(a) ? study.IsSidePoint(a) : study.IsSidePoint(b);
    return side == NO_SIDE ? 0 : b + (b < a ? -distance : distance) * study.AlongOf(side);
}

// One of the two neighbours of the corner p; `flag` tells which
int CCalcPointStudy::GetCornerSidePoint(int p, int flag) {
    const int entry = PlaceIn(CORNER_EDGE_ARRAY1, p);
    return entry < 0 ? int{CALC_NONE} : CORNER_EDGE_ARRAY2[entry + ((flag != 0) != (IsCornerPoint(p) == BOTTOM_RIGHT))];
}

// The number of the corner p in reading order, from 1; 0 for other points
int CCalcPointStudy::IsCornerEdgeIndex(int p) { return PairIn(CORNER_EDGE_ARRAY1, p); }

// The number of the corner beside p, in the same order
int CCalcPointStudy::IsCornerEdgeSideIndex(int p) { return PairIn(CORNER_EDGE_ARRAY2, p); }

int CCalcPointStudy::IsCornerEdgeSideIndexByArray(int p) { return PlaceIn(CORNER_EDGE_ARRAY2, p) + 1; }

int CCalcPointStudy::IsAntiCornerEdgeSideIndex(int entry) {
    return entry >= 0 && entry < 8 ? CORNER_EDGE_ARRAY2[entry ^ 1] : 0;
}

// The other point beside the same corner
int CCalcPointStudy::GetAntiSideCornerPoint(int p) { return IsAntiCornerEdgeSideIndex(PlaceIn(CORNER_EDGE_ARRAY2, p)); }

int CCalcPointStudy::GetCornerPointBySide(int p) {
    const int entry = PlaceIn(SIDE_CORNER_ABLE_ARRAY1, p);
    return entry < 0 ? 0 : SIDE_CORNER_ABLE_ARRAY2[entry];
}

// The 2-2 point of the corner p
int CCalcPointStudy::GetInCornerPoint(int p) {
    return IsCornerPoint(p) ? CORNER_EDGE_ARRAY4[PlaceIn(CORNER_EDGE_ARRAY1, p)] : 0;
}

// The corner whose 2-2 point p is
int CCalcPointStudy::IsInCornerPoint(int p) {
    const int entry = PlaceIn(CORNER_EDGE_ARRAY4, p);
    return entry < 0 ? 0 : IsCornerPoint(CORNER_EDGE_ARRAY1[entry]);
}

int CCalcPointStudy::IsSideCornerIndex(int p) { return IsCornerSidePoint(p) != 0; }

int CCalcPointStudy::IsOutSidePostion(int p) { return IsSidePoint(p) != NO_SIDE; }

// The edge to whose second row or column p belongs
int CCalcPointStudy::IsSecondPostion(int p) {
    const int x = p % m_nWidth, y = p / m_nWidth, last = m_nWidth - 3;
    return x == 2 ? LEFT_SIDE : x == last ? RIGHT_SIDE : y == 2 ? TOP_SIDE : y == last ? BOTTOM_SIDE : NO_SIDE;
}

// The edge on whose second line p lies
int CCalcPointStudy::IsSideOnePoint(int p) { return IsOnEdge(p) ? NO_SIDE : IsSecondPostion(p); }

// If p is on the first line, the point next to it on the second line, otherwise 0
int CCalcPointStudy::GetSideInPoint(int p) { return Inward(p) ? p + Inward(p) : 0; }

// If p is on the second line, the point next to it on the first line, otherwise 0
int CCalcPointStudy::GetSideOutPoint(int p) { return IsSideOnePoint(p) ? p - InwardOf(IsSideOnePoint(p)) : 0; }

int CCalcPointStudy::GetAntiSidePointByOneCross(int p, int q) { return AwayAlongEdge(*this, p, q, 1); }

int CCalcPointStudy::GetAntiSidePointByTwoCross(int p, int q) { return AwayAlongEdge(*this, p, q, 2); }

int CCalcPointStudy::IsRoundPoint(int p, int q) { return IsDirPoint(p, q) || IsDiagonalPoint(p, q); }

// Whether both are in one row or column, with at most one point between them.
int CCalcPointStudy::IsCloseTwoPoint(int p, int q) {
    const int dx = std::abs(p % m_nWidth - q % m_nWidth), dy = std::abs(p / m_nWidth - q / m_nWidth);
    return std::min(dx, dy) == 0 && std::max(dx, dy) < 3;
}

// The points between two diagonal neighbours: beside the upper one, and below it
void CCalcPointStudy::GetCrossTwoPointByTwoPoint(int p, int q, int* beside, int* below) {
    const int upper = std::min(p, q), lower = std::max(p, q);
    *beside = upper + (upper % m_nWidth < lower % m_nWidth ? 1 : -1);
    *below = upper + m_nWidth;
}

// Whether p is on the grid, including its border.
int CCalcPointStudy::IsInAreaPoint(int p) { return p >= 0 && p < m_nPanSize; }
