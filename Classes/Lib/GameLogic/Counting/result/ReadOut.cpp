#include <unordered_map>
#include <vector>

#include "GameLogic/Counting/result/Fight.h"
#include "GameLogic/Counting/result/Result.h"

// The earlier stages judge groups by their shape and by counting liberties, which fails where false eyes and cuts work
// together. So a living group with little room is played out: if it is captured even though it moves first, it is dead.
// See "9 lines, three stones hold an eye in place and are taken with it".

static constexpr int kRoom = 8;            // empty points that a fight may have
static constexpr int kPoints = 28;         // points that it may have in all
static constexpr int kMovesOfAll = 20000;  // moves to try for all groups together
static constexpr int kMoves = 6000;        // moves to try for one chain
static constexpr size_t kDepth = 60;

namespace {

// Plays out a fight to see whether a chain is captured.
class CCalcReading {
public:
    CCalcReading(const CALC_FIGHT& fight, POINT_SET target, int side, int* moves)
        : m_Fight(fight), m_nTarget(target), m_nSide(side), m_nMoves(*moves) {
        if (side == BESIEGER) return;
        fight.AnyChain(fight.m_Besiegers, [&](POINT_SET stone) {
            m_Besiegers.emplace_back(fight, stone, BESIEGER, moves);
            return false;
        });
    }

    // Whether the chain is captured although its own side moves first. Also false if finding out takes too many moves.
    bool IsTaken(const FIGHT_POSITION& start) { return Read(start, BESIEGED, 0) && m_nMoves > 0; }

private:
    const CALC_FIGHT& m_Fight;
    const POINT_SET m_nTarget;
    const int m_nSide;  // the side that the target belongs to
    int& m_nMoves;      // how many are left to try
    std::vector<CCalcReading> m_Besiegers;
    std::unordered_map<uint64_t, bool> m_Known;
    std::vector<uint64_t> m_Line;    // the positions on the way to the current one
    int m_nWorked[2][kPoints] = {};  // how often a move has worked, by side and point

    static uint64_t KeyOf(const FIGHT_POSITION& now, int mover) {
        return now.m_Stones[BESIEGED] | now.m_Stones[BESIEGER] << kPoints | uint64_t(mover) << 2 * kPoints;
    }

    // An eye is an empty point that touches nothing but the target's chain.
    bool IsEye(POINT_SET p, POINT_SET chain) const {
        return !(m_Fight.Around(p) & ~chain) && !(p & m_Fight.m_Firm[BESIEGER]);
    }

    // Whether the stones that captured the target are safe from being captured in return.
    bool IsHeld(const FIGHT_POSITION& now) {
        return std::ranges::none_of(m_Besiegers, [&](CCalcReading& one) { return one.Read(now, BESIEGED, 0); });
    }

    // Whether the target is captured when `mover` is to play. Stops early at known positions and at two eyes, and first
    // tries the moves that have worked before. Otherwise "false eyes and cuts kill the white group at the top" takes
    // too many moves.
    bool Read(const FIGHT_POSITION& now, int mover, int passes) {
        if (passes == 2 || m_Line.size() > kDepth || m_nMoves == 0) return false;
        const uint64_t key = KeyOf(now, mover) | uint64_t(std::bit_width(now.m_Ko)) << 58 | uint64_t(passes) << 63;
        if (const auto known = m_Known.find(key); known != m_Known.end()) return known->second;
        --m_nMoves;

        if (!(now.m_Stones[m_nSide] & m_nTarget))
            return m_Known[key] = m_nSide == BESIEGER || (!now.m_Ko && IsHeld(now));

        const POINT_SET chain = m_Fight.ChainOf(m_nTarget, now.m_Stones[m_nSide]);
        if (m_nSide == BESIEGER && chain & m_Fight.m_Firm[BESIEGER]) return false;
        const POINT_SET liberties = m_Fight.Around(chain) & now.m_Empty;
        POINT_SET eyes = 0;
        for (POINT_SET rest = liberties; rest; rest &= rest - 1) {
            if (IsEye(rest & -rest, chain)) eyes |= rest & -rest;
        }
        if (std::popcount(eyes) >= 2) return false;

        const bool wanted = mover != m_nSide;
        const auto promise = [&](int i) { return 2 * m_nWorked[mover][i] + (liberties >> i & 1); };
        bool found = false;
        for (POINT_SET open = now.m_Empty & ~now.m_Ko & ~(wanted ? 0 : eyes); open && !found;) {
            int best = std::countr_zero(open);
            for (POINT_SET rest = open; rest; rest &= rest - 1) {
                const int i = std::countr_zero(rest);
                if (promise(i) > promise(best)) best = i;
            }
            open &= ~(POINT_SET{1} << best);
            found = Plays(now, POINT_SET{1} << best, mover, wanted);
            m_nWorked[mover][best] += found;
        }
        FIGHT_POSITION passed = now;
        passed.m_Ko = 0;
        found = found || Read(passed, 1 - mover, passes + 1) == wanted;
        if (m_nMoves == 0) return false;
        return m_Known[key] = found == wanted;
    }

    // Whether a move at p is legal and leads to the wanted result.
    bool Plays(FIGHT_POSITION now, POINT_SET p, int mover, bool wanted) {
        const int other = 1 - mover;
        const POINT_SET before = now.m_Stones[other];
        if (!m_Fight.Put(now, p, mover)) return false;
        const POINT_SET taken = before & ~now.m_Stones[other];

        const uint64_t key = KeyOf(now, mover);
        if (std::ranges::find(m_Line, key) != m_Line.end()) return false;
        // A group that captures one of its besiegers has escaped: "three stones in a bulky five: seki".
        if (m_nSide == BESIEGED && other == BESIEGER && taken & m_Fight.m_Besiegers) return !wanted;
        m_Line.push_back(key);
        const bool end = Read(now, other, 0);
        m_Line.pop_back();
        return end == wanted;
    }
};

}  // namespace

// Only living stones take part in a fight: "9 lines, three stones hold an eye in place and are taken with it".
static int IsAliveAt(const CCalcResult& engine, int p, int colour) {
    return engine.OrgStoneAt(p) == colour && !engine.m_FinalDeadMap[p];
}

// Marks the living stones of a colour whose chain has a liberty that the other side cannot take. An eye in a seki is no
// such liberty ("a seki with one eye each"), nor is a point where the other side captures stones by playing there, as
// in a double ko.
static void FindFirmStones(CCalcResult& engine, int colour, uint8_t* firm) {
    const auto is_safe = [&](int p) {
        return engine.OrgStoneAt(p) == NO_STONE && engine.m_FinalColorMap[p] == colour &&
               !AnyOf(engine.Around(p), [&](int q) { return IsAliveAt(engine, q, engine.GetAntiColor(colour)); }) &&
               !engine.m_pBadukEngine->CheckCaptureCountInputStone(p, engine.GetAntiColor(colour), nullptr, nullptr,
                                                                   nullptr);
    };
    const auto is_in_seki = [&engine](int p) {
        const int c = engine.GetLinkGroupByStone(CALC_NONE, p);
        return c != CALC_NONE && engine.m_DolMuri[c].m_nBattleStatus == IN_SEKI;
    };
    for (int p = 0; p < CALC_POINT_MAX; ++p) {
        firm[p] = IsAliveAt(engine, p, colour) && AnyOf(engine.Around(p), is_safe) && !is_in_seki(p);
    }
    engine.FloodMask(firm, [&](int p) {
        for (int q : engine.Around(p)) firm[q] |= IsAliveAt(engine, q, colour);
    });
}

// Collects the points that matter to a cluster, from its stones outwards. False if there is nothing to play out, or too
// much.
static bool FindFight(CCalcResult& engine, const DOLMURI_INFO& cluster, const uint8_t* firm, CALC_FIGHT& fight) {
    const int own = cluster.m_nColor, other = engine.GetAntiColor(own);
    BytePlane inside = {};
    for (int p : engine.Marked(cluster.m_StoneMap)) inside[p] = engine.OrgStoneAt(p) == own;
    engine.FloodMask(inside, [&](int p) {
        const bool besieger = IsAliveAt(engine, p, other);
        for (int q : engine.Around(p)) {
            if (!engine.IsEnablePoint(q) || firm[q]) continue;
            inside[q] |= !besieger || engine.OrgStoneAt(q) == NO_STONE || IsAliveAt(engine, q, other);
        }
    });
    const int room = CountIf(engine.Points(), [&](int p) { return inside[p] && engine.OrgStoneAt(p) == NO_STONE; });
    if (room > kRoom || CountMask(inside) > kPoints) return false;

    fight = {};
    fight.Collect(engine, inside, own, [&](int q) { return firm[q] ? BESIEGER : -1; });
    for (int p : engine.Marked(inside)) {
        // In "a seki without eyes" each side besieges the other.
        if (IsAliveAt(engine, p, other)) fight.m_Besiegers |= fight.At(p);
        if (IsAliveAt(engine, p, own)) fight.m_Besieged |= fight.At(p);
    }
    return (fight.m_Firm[BESIEGER] || fight.m_Besiegers) && std::popcount(fight.m_Besieged) > 1;
}

// Groups with enough room are left alone, as in "corner: the L group: dead". A group lives if one of its chains
// escapes: "four points in a row live".
void CCalcResult::ReadOutGroups() {
    BytePlane firm[2];
    for (int colour : {BLACK_STONE, WHITE_STONE}) FindFirmStones(*this, colour, firm[colour - BLACK_STONE]);
    int left = kMovesOfAll;
    for (DOLMURI_INFO& cluster : std::span(m_DolMuri).first(m_nDolMuriCount)) {
        CALC_FIGHT fight;
        if (cluster.m_bDead || cluster.m_nStoneCount > kPoints ||
            !FindFight(*this, cluster, firm[GetAntiColor(cluster.m_nColor) - BLACK_STONE], fight))
            continue;
        cluster.m_bDead = !fight.AnyChain(fight.m_Besieged, [&](POINT_SET stone) {
            int moves = std::min(kMoves, left);
            left -= moves;
            const bool taken = CCalcReading(fight, stone, BESIEGED, &moves).IsTaken(fight.m_Start);
            left += moves;
            return !taken;
        });
    }
}
