#include "GameLogic/Counting/BadukCalcEngine.h"

namespace {

struct Neighbours {
    int points = 0, own = 0, other = 0;  // on the board; stones of one colour, and of any other
    int Empty() const { return points - own - other; }
};

Neighbours Look(const CBadukCalcEngine& engine, const BADUK_INFO& board, std::span<const int> around, int colour,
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

int CBadukCalcEngine::IsAllSameColorPoint(int p, int colour) {
    const Neighbours n = Look(*this, *m_pBadukPan, Around(p), colour);
    return n.own == n.points;
}

int CBadukCalcEngine::IsAllSameColorPoint(int p) {
    const Neighbours n = Look(*this, *m_pBadukPan, Around(p), BLACK_STONE);
    return (n.own == 0 || n.other == 0) && n.own + n.other > (IsSidePoint(p) ? 1 : 2);
}

int CBadukCalcEngine::IsCheckHoGuPointOnly(int p, int colour) {
    if (!IsEnablePoint(p)) return 0;
    const Neighbours n = Look(*this, *m_pBadukPan, Around(p), colour);
    return n.other == 0 && n.own == n.points - 1;
}

int CBadukCalcEngine::GetRoundAntiColorCount(int p, int colour, bool withDiagonals) {
    return withDiagonals ? Look(*this, *m_pBadukPan, AllAround(p), colour).other
                         : Look(*this, *m_pBadukPan, Around(p), colour).other;
}

int CBadukCalcEngine::GetRoundEmptyCount(int p) {
    return IsEnablePoint(p) ? Look(*this, *m_pBadukPan, Around(p), BLACK_STONE).Empty() : 0;
}

int CBadukCalcEngine::GetRoundDirAntiColorCountExcept(int p, int colour, int except) {
    return Look(*this, *m_pBadukPan, Around(p), colour, except).other;
}

int CBadukCalcEngine::IsTwoColorPoint(int p) {
    const Neighbours n = Look(*this, *m_pBadukPan, Around(p), BLACK_STONE);
    return n.own > 0 && n.other > 0;
}

int CBadukCalcEngine::IsRoundAllSameColor(int except, int p, int colour, bool withDiagonals) {
    const Neighbours n = withDiagonals ? Look(*this, *m_pOrgBadukPan, AllAround(p), colour, except)
                                       : Look(*this, *m_pOrgBadukPan, Around(p), colour, except);
    return n.own == n.points;
}

int CBadukCalcEngine::IsRoundMakeOnePoint(int p, int colour) {
    for (int n : Around(p)) {
        if (StoneAt(n) == NO_STONE && IsRoundAllSameColor(p, n, colour, false)) return 1;
    }
    return 0;
}

// Both points between two diagonal neighbours are empty.
int CBadukCalcEngine::IsOpenDiagonal(int p, int q) {
    const auto [a, b] = Between(p, q);
    return StoneAt(a) == NO_STONE && StoneAt(b) == NO_STONE;
}
