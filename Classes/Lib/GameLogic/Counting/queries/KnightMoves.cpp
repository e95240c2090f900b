#include "GameLogic/Counting/queries/Queries.h"

// Stones a knight's move apart, and clusters that can be reached along the first line.

namespace {

// A move in the direction `along` that ends one line to the side
struct Move {
    int along, side;
    int Step() const { return along; }
    int Diagonal() const { return along + side; }
    int Jump() const { return 2 * along; }
    int Knight() const { return 2 * along + side; }
    int LargeKnight() const { return 3 * along + side; }
};

std::array<Move, 8> AllMoves(int w) {
    return {{{1, w}, {1, -w}, {-1, w}, {-1, -w}, {-w, 1}, {-w, -1}, {w, -1}, {w, 1}}};
}

}  // namespace

// Marks the two points between the stone at p and each stone of its colour a knight's move away.
void CCalcQueries::GroupLinkHorceRunSub(int p, int colour) {
    const auto is_free = [this](int q) { return StoneAt(q) == NO_STONE && OrgStoneAt(q) == NO_STONE; };
    for (const Move& move : AllMoves(m_nWidth)) {
        const int q = p + move.Step(), r = p + move.Diagonal(), t = p + move.Knight();
        if (!is_free(q) || !is_free(r) || StoneAt(t) != StoneAt(p) || OrgStoneAt(t) == NO_STONE) continue;
        ++m_HorseLinkMap[colour == BLACK_STONE ? 0 : 1][q];
        ++m_HorseLinkMap[colour == BLACK_STONE ? 0 : 1][r];
    }
}

// The moves that run along the edge of a first-line point; none for any other point
static std::span<const Move> MovesAlongEdge(const std::array<Move, 8>& moves, int side) {
    if (side == NO_SIDE) return {};
    return std::span(moves).subspan(IsLevelSide(side) ? 0 : 4, 4);
}

// Whether the stone at p belongs to another cluster than c that lives: it has two eyes or much eye space.
static int IsLiveGroupAt(CCalcQueries& engine, int c, int p, int enough = 8) {
    const int k = engine.GetLinkGroupByStone(c, p);
    if (k == CALC_NONE) return 0;
    const DOLMURI_INFO& cluster = engine.m_DolMuri[k];
    return cluster.m_nHouseNum > 1 || cluster.m_bLiveByHouse || cluster.m_nEmptyCount >= enough;
}

// How many ways lead along the first line from p to other clusters that live
int CCalcQueries::IsEmptyHorceRunCheck(int c, int p, int) {
    const auto is_other = [&](int q) {
        const int k = GetLinkGroupByStone(c, q);
        return k != CALC_NONE && m_DolMuri[k].m_nColor != m_DolMuri[c].m_nColor;
    };
    const auto holds_stone = [this](int q) { return IsEnablePoint(q) && OrgStoneAt(q) != NO_STONE; };
    const auto moves = AllMoves(m_nWidth);
    int count = 0;
    for (const Move& move : MovesAlongEdge(moves, IsSidePoint(p))) {
        const int q = p + move.Step(), r = p + move.Jump(), t = p + move.Knight();
        if (OrgStoneAt(q) != NO_STONE) continue;
        if (GetLinkGroupByStone(c, q) != CALC_NONE) {
            if (!is_other(q)) continue;
            if (IsLiveGroupAt(*this, c, q)) {
                ++count;
                continue;
            }
        }
        if (!IsEnablePoint(r)) continue;
        const int target = holds_stone(r) && is_other(r) && IsLiveGroupAt(*this, c, r) ? r : t;
        count += holds_stone(target) && is_other(target) && IsLiveGroupAt(*this, c, target);
    }
    for (const Move& move : MovesAlongEdge(moves, IsSidePoint(p))) {
        const int u = p + move.LargeKnight();
        count += OrgStoneAt(p + move.Step()) == NO_STONE && OrgStoneAt(p + move.Knight()) == NO_STONE &&
                 holds_stone(u) && IsLiveGroupAt(*this, c, u);
    }
    return count;
}

int CCalcQueries::IsAbleEmptyHorceRunCheck(int c, int p, int) {
    const auto moves = AllMoves(m_nWidth);
    return AnyOf(MovesAlongEdge(moves, IsSidePoint(p)), [&](const Move& move) {
        const int t = p + move.Knight();
        return OrgStoneAt(p + move.Step()) == NO_STONE && OrgStoneAt(t) != NO_STONE && IsLiveGroupAt(*this, c, t);
    });
}

// Whether both ways along the edge lead to a living cluster
int CCalcQueries::IsAbleEmptyDoubleHorceElepantRunCheck(int c, int p, int) {
    const auto all = AllMoves(m_nWidth);
    const auto moves = MovesAlongEdge(all, IsSidePoint(p));
    int count = 0, last = 0, last_large = 0;  // the ways taken, as steps
    for (const Move& move : moves) {
        const int target = p + move.Jump();
        if (move.along == last || OrgStoneAt(p + move.Step()) != NO_STONE || OrgStoneAt(target) == NO_STONE) continue;
        if (!IsLiveGroupAt(*this, c, target, 7)) continue;
        ++count;
        last = move.along;
    }
    for (const Move& move : moves) {
        const int target = p + move.Knight();
        if (OrgStoneAt(p + move.Step()) != NO_STONE || OrgStoneAt(target) == NO_STONE ||
            !IsLiveGroupAt(*this, c, target, 7))
            continue;
        count += move.along != last;
        last = move.along;
    }
    if (count > 1) return 1;
    for (const Move& move : moves) {
        const int target = p + move.LargeKnight();
        if (OrgStoneAt(p + move.Step()) != NO_STONE || OrgStoneAt(p + move.Knight()) != NO_STONE ||
            OrgStoneAt(target) == NO_STONE)
            continue;
        if (!IsLiveGroupAt(*this, c, target)) continue;
        ++count;
        last_large = move.along;
    }
    return count > 1 && last != last_large;
}

// Whether a large knight's move leads from p across empty points to another cluster that lives
int CCalcQueries::IsDeathStoneElepantRunCheck(int c, int p, int) {
    const auto is_free = [this](int q) { return OrgStoneAt(q) == NO_STONE; };
    const auto moves = AllMoves(m_nWidth);
    return AnyOf(MovesAlongEdge(moves, IsSidePoint(p)), [&](const Move& move) {
        const int u = p + move.LargeKnight();
        return is_free(p + move.Step()) && is_free(p + move.Diagonal()) && is_free(p + move.Jump()) &&
               is_free(p + move.Knight()) && OrgStoneAt(u) != NO_STONE && IsLiveGroupAt(*this, c, u);
    });
}

int CCalcQueries::IsEmptyHorceRunPreCheck(int p, int colour) {
    const auto moves = AllMoves(m_nWidth);
    return AnyOf(MovesAlongEdge(moves, IsSidePoint(p)), [&](const Move& move) {
        return OrgStoneAt(p + move.Step()) == NO_STONE && OrgStoneAt(p + move.Jump()) == NO_STONE &&
               OrgStoneAt(p + move.Diagonal()) == NO_STONE && OrgStoneAt(p + move.Knight()) == colour;
    });
}
