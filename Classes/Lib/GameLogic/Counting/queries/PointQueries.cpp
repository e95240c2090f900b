#include "GameLogic/Counting/queries/Queries.h"

// How many stones of which colour stand around a point.

namespace {

struct Neighbours {
    int points = 0, own = 0, other = 0;  // on the board; stones of one colour, and of any other
    int Empty() const { return points - own - other; }
};

Neighbours Look(const CCalcQueries& engine, const BADUK_INFO& board, std::span<const int> around, int colour,
                int except = CALC_NONE) {
    Neighbours found;
    for (int q : around) {
        if (q == except || !engine.IsEnablePoint(q)) continue;
        const int stone = engine.StoneOn(board, q);
        ++found.points;
        if (stone) ++(stone == colour ? found.own : found.other);
    }
    return found;
}

}  // namespace

int CCalcQueries::IsAllSameColorPoint(int p, int colour) {
    const Neighbours n = Look(*this, *m_pBadukPan, Around(p), colour);
    return n.own == n.points;
}

int CCalcQueries::IsAllSameColorPoint(int p) {
    const Neighbours n = Look(*this, *m_pBadukPan, Around(p), BLACK_STONE);
    return (n.own == 0 || n.other == 0) && n.own + n.other > (IsSidePoint(p) ? 1 : 2);
}

int CCalcQueries::IsCheckHoGuPointOnly(int p, int colour) {
    if (!IsEnablePoint(p)) return 0;
    const Neighbours n = Look(*this, *m_pBadukPan, Around(p), colour);
    return n.other == 0 && n.own == n.points - 1;
}

int CCalcQueries::GetRoundAntiColorCount(int p, int colour, bool withDiagonals) {
    return withDiagonals ? Look(*this, *m_pBadukPan, AllAround(p), colour).other
                         : Look(*this, *m_pBadukPan, Around(p), colour).other;
}

int CCalcQueries::GetRoundEmptyCount(int p) {
    return IsEnablePoint(p) ? Look(*this, *m_pBadukPan, Around(p), BLACK_STONE).Empty() : 0;
}

int CCalcQueries::GetRoundDirAntiColorCountExcept(int p, int colour, int except) {
    return Look(*this, *m_pBadukPan, Around(p), colour, except).other;
}

int CCalcQueries::IsTwoColorPoint(int p) {
    const Neighbours n = Look(*this, *m_pBadukPan, Around(p), BLACK_STONE);
    return n.own > 0 && n.other > 0;
}

int CCalcQueries::IsRoundAllSameColor(int except, int p, int colour, bool withDiagonals) {
    const Neighbours n = withDiagonals ? Look(*this, *m_pOrgBadukPan, AllAround(p), colour, except)
                                       : Look(*this, *m_pOrgBadukPan, Around(p), colour, except);
    return n.own == n.points;
}

int CCalcQueries::IsRoundMakeOnePoint(int p, int colour) {
    for (int n : Around(p)) {
        if (StoneAt(n) == NO_STONE && IsRoundAllSameColor(p, n, colour, false)) return 1;
    }
    return 0;
}

// Whether both points between two diagonal neighbours are empty
int CCalcQueries::IsOpenDiagonal(int p, int q) {
    const auto [a, b] = Between(p, q);
    return StoneAt(a) == NO_STONE && StoneAt(b) == NO_STONE;
}

// How open p is: counts the points around it without a stone of that colour, straight neighbours twice. Stones that
// only the engine has played are not taken for stones here.
int CCalcQueries::GetRoundEmptyCount(int p, int except, int colour) {
    int open = 0;
    for (int q : AllAround(p)) {
        if (q == except || !IsEnablePoint(q) || (StoneAt(q) == colour && OrgStoneAt(q) != NO_STONE)) continue;
        open += IsDirPoint(p, q) ? 2 : 1;
    }
    return open;
}

int CCalcQueries::GetRoundSameColorCount(int p, int colour, bool withDiagonals) {
    const auto own = [&](int q) { return StoneAt(q) == colour; };
    const auto other = [&](int q) { return StoneAt(q) != NO_STONE && !own(q); };
    int straight = 0;
    for (int q : Around(p)) straight += own(q);
    if (!withDiagonals) return straight;

    // A diagonal stone counts by what stands on the two points between: nothing when the other side holds both.
    int diagonal = 0;
    for (int q : Diagonals(p)) {
        if (!own(q)) continue;
        const auto [above, beside] = Between(p, q);
        if (own(above) || own(beside)) {
            diagonal += 2;
        } else {
            diagonal += 2 - other(above) - other(beside);
        }
    }
    return straight + diagonal / 2;
}
