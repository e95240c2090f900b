#include <unordered_map>
#include <vector>

#include "GameLogic/Counting/result/Fight.h"
#include "GameLogic/Counting/result/Result.h"

// The stages judge by shapes and by counted liberties, which fails where false eyes and cuts work together. So a living
// group with little room is played out: when it is taken though it moves first, it is dead. See
// "9 lines, three stones hold an eye in place and are taken with it".

static constexpr int kRoom = 8;            // empty points that a fight may have
static constexpr int kPoints = 28;         // all its points
static constexpr int kMovesOfAll = 20000;  // that one look may try
static constexpr int kMoves = 6000;        // those for one chain
static constexpr size_t kDepth = 60;

namespace {

// Plays out whether a chain is taken.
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

    // The besieged move first. The answer is no as well when there are too many moves to try.
    bool IsTaken(const FIGHT_POSITION& start) { return Read(start, BESIEGED, 0) && m_nMoves > 0; }

private:
    const CALC_FIGHT& m_Fight;
    const POINT_SET m_nTarget;
    const int m_nSide;  // whose it is
    int& m_nMoves;      // that are left to try
    std::vector<CCalcReading> m_Besiegers;
    std::unordered_map<uint64_t, bool> m_Known;
    std::vector<uint64_t> m_Line;    // the positions that have led here
    int m_nWorked[2][kPoints] = {};  // how often a move has, by side and point

    static uint64_t KeyOf(const FIGHT_POSITION& now, int mover) {
        return now.m_Stones[BESIEGED] | now.m_Stones[BESIEGER] << kPoints | uint64_t(mover) << 2 * kPoints;
    }

    // An empty point that only the target's chain touches
    bool IsEye(POINT_SET p, POINT_SET chain) const {
        return !(m_Fight.Around(p) & ~chain) && !(p & m_Fight.m_Firm[BESIEGER]);
    }

    // Those who have taken the target are not taken in turn.
    bool IsHeld(const FIGHT_POSITION& now) {
        return std::ranges::none_of(m_Besiegers, [&](CCalcReading& one) { return one.Read(now, BESIEGED, 0); });
    }

    // Known positions, two eyes and moves that have worked before cut the reading short. Without them it tries too many
    // moves in "false eyes and cuts kill the white group at the top".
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

    // Is a move at p allowed, and does it lead to the wanted end?
    bool Plays(FIGHT_POSITION now, POINT_SET p, int mover, bool wanted) {
        const int other = 1 - mover;
        const POINT_SET before = now.m_Stones[other];
        if (!m_Fight.Put(now, p, mover)) return false;
        const POINT_SET taken = before & ~now.m_Stones[other];

        const uint64_t key = KeyOf(now, mover);
        if (std::ranges::find(m_Line, key) != m_Line.end()) return false;
        // A group that takes one of its besiegers has got away: "three stones in a bulky five: seki".
        if (m_nSide == BESIEGED && other == BESIEGER && taken & m_Fight.m_Besiegers) return !wanted;
        m_Line.push_back(key);
        const bool end = Read(now, other, 0);
        m_Line.pop_back();
        return end == wanted;
    }
};

}  // namespace

// A fight is about living stones: "9 lines, three stones hold an eye in place and are taken with it".
static int IsAliveAt(const CCalcResult& engine, int p, int colour) {
    return engine.OrgStoneAt(p) == colour && !engine.m_FinalDeadMap[p];
}

// The living stones of a colour whose chain has a liberty that is safely its own. An eye in a seki is none:
// "a seki with one eye each". Nor is one where the other side takes stones by playing there, as in a double ko.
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

// Collects what matters to a cluster, from its stones outwards. False when that is more than a little.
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

// Who has room is left alone, "corner: the L group: dead", and one chain that gets away saves a group:
// "four points in a row live".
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
