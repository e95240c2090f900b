#include "GameLogic/Counting/result/Fight.h"
#include "GameLogic/Counting/result/Result.h"

// Even on a board where no point is open, the first move may decide whether a group lives. Such groups are found by
// playing two moves of one side against every answer. If that leads to no clear end, the group counts as settled.

static constexpr int kWorth = 4;  // stones; if fewer are at stake, the game can end
static constexpr int kRoom = 24;  // empty points that a fight may have
static constexpr int kMoves = 2;  // moves of the side that has a plan

namespace {

// The plan of one side: the besieged want to live, the besiegers want to capture them.
class CCalcPlan {
public:
    CCalcPlan(const CALC_FIGHT& fight, int side) : m_Fight(fight), m_nSide(side) {}

    // Whether the plan works with this many moves of its own side
    bool Works(const FIGHT_POSITION& now, int mover, int moves) const {
        if (m_nSide == BESIEGED ? Lives(now) : !(now.m_Stones[BESIEGED] & m_Fight.m_Besieged)) return true;
        if (moves == 0) return false;
        const bool own = mover == m_nSide;
        FIGHT_POSITION next = now;
        next.m_Ko = 0;
        if (!own && !Works(next, m_nSide, moves)) return false;  // it fails even when the other side passes
        for (POINT_SET rest = now.m_Empty & ~now.m_Ko; rest; rest &= rest - 1) {
            next = now;
            if (!m_Fight.Put(next, rest & -rest, mover) || (own && next.m_Ko)) continue;  // a ko may be lost
            if (Works(next, 1 - mover, moves - own) == own) return own;
        }
        return !own;
    }

private:
    const CALC_FIGHT& m_Fight;
    const int m_nSide;

    // Whether any of the besieged stones have a way out, or two eyes that nobody can take. A chain that has neither
    // cannot be the wall of an eye.
    bool Lives(const FIGHT_POSITION& now) const {
        const POINT_SET own = now.m_Stones[BESIEGED], others = now.m_Empty | now.m_Stones[BESIEGER];
        POINT_SET living = own, before;
        do {
            before = living;
            living = 0;
            m_Fight.AnyChain(before, [&](POINT_SET stone) {
                const POINT_SET chain = m_Fight.ChainOf(stone, own), far = now.m_Empty & ~m_Fight.Around(chain);
                int eyes = 0;
                const auto is_second_eye = [&](POINT_SET point) {
                    const POINT_SET area = m_Fight.ChainOf(point, others);
                    eyes += !(area & (m_Fight.m_Firm[BESIEGER] | far)) && !(m_Fight.Around(area) & ~before);
                    return eyes == 2;
                };
                if (chain & m_Fight.m_Firm[BESIEGED] || m_Fight.AnyChain(others, is_second_eye)) living |= chain;
                return false;
            });
        } while (living != before);
        return living & m_Fight.m_Besieged;
    }
};

}  // namespace

static void Join(BytePlane& all, const BytePlane& more) {
    for (size_t p = 0; p < sizeof all; ++p) all[p] |= more[p];
}

// Finds the chain at p and its liberties, and returns how many liberties it has.
static int FindChain(CCalcResult& engine, int p, BytePlane& stones, BytePlane& liberties) {
    const int count = engine.m_pBadukEngine->GetLeftDansuCount(p);
    std::memcpy(stones, engine.m_pBadukEngine->m_pBadukPan->m_CheckMask, sizeof stones);
    std::memcpy(liberties, engine.m_pBadukEngine->m_pBadukPan->m_DansuMask, sizeof liberties);
    return count;
}

// Whether a plan about some of the stones inside works. Empty points outside are liberties of the side that has no
// plan.
static bool Works(CCalcResult& engine, const BytePlane& inside, const BytePlane& stones, int colour, int side,
                  int mover) {
    if (CountMask(inside) > CALC_FIGHT::kMostPoints) return false;
    CALC_FIGHT fight;
    fight.Collect(engine, inside, colour, [&](int q) {
        if (!engine.IsEnablePoint(q)) return -1;
        return engine.OrgStoneAt(q) == NO_STONE ? 1 - side : int{OwnerOfMark(engine.m_ResultCode[q]) != colour};
    });
    for (int p : engine.Marked(stones)) fight.m_Besieged |= fight.At(p);
    return std::popcount(fight.m_Start.m_Empty) <= kRoom && CCalcPlan(fight, side).Works(fight.m_Start, mover, kMoves);
}

// Whether the dead stones around p can live if they move first. In the territory where they lie they may capture a few
// besiegers that are in atari or have no liberty elsewhere:
// "9 lines, White lives in the corner when he takes two stones first".
static bool CanBeSaved(CCalcResult& engine, int p, BytePlane& stones) {
    const int colour = engine.OrgStoneAt(p), taker = engine.GetAntiColor(colour);
    BytePlane inside = {}, liberties;
    inside[p] = 1;
    engine.GrowMask(inside, [&](int q) {
        for (int r : engine.Around(q)) {
            if (!engine.IsEnablePoint(r) || inside[r] || OwnerOfMark(engine.m_ResultCode[r]) != taker) continue;
            inside[r] = engine.m_ResultCode[r] != LiveMark(taker);
            if (inside[r]) continue;
            const int count = FindChain(engine, r, stones, liberties);
            const auto is_elsewhere = [&](int l) { return liberties[l] && !inside[l]; };
            if (CountMask(stones) >= kWorth || (count > 1 && AnyOf(engine.Points(), is_elsewhere))) continue;
            Join(inside, stones);
            Join(inside, liberties);
        }
    });
    for (int q = 0; q < CALC_POINT_MAX; ++q) stones[q] = inside[q] && engine.m_ResultCode[q] == DeadMark(colour);
    return CountMask(stones) >= kWorth && Works(engine, inside, stones, colour, BESIEGED, BESIEGED);
}

// Whether a living chain with two liberties can be captured:
// "9 lines, four black stones are cut off when White moves first". Besiegers with as few liberties may be captured
// first. A chain without territory is left alone, since it may be in a seki, where nobody begins:
// "9 lines, a seki around five stones".
static bool CanBeTaken(CCalcResult& engine, const BytePlane& chain, const BytePlane& liberties, int colour) {
    static constexpr int two_eyes = 7;  // captured stones that leave room for two eyes
    const auto is_own = [&](int p) { return liberties[p] && engine.m_ResultCode[p] == TerritoryMark(colour); };
    if (!AnyOf(engine.Points(), is_own)) return false;
    // If only dead stones surround the chain, they gain nothing by capturing fewer than seven stones:
    // "9 lines, five stones in the only eye of a dead group".
    bool gains = CountMask(chain) >= two_eyes;
    BytePlane inside = {}, stones, around;
    Join(inside, chain);
    Join(inside, liberties);
    for (int p : engine.Marked(chain)) {
        for (int q : engine.Around(p)) {
            if (inside[q] || !engine.IsEnablePoint(q)) continue;
            gains |= OwnerOfMark(engine.m_ResultCode[q]) != colour;
            if (FindChain(engine, q, stones, around) > 2) continue;
            Join(inside, stones);
            Join(inside, around);
        }
    }
    for (int p : engine.Marked(liberties)) {
        for (int q : engine.Around(p)) inside[q] |= engine.IsEnablePoint(q) && engine.OrgStoneAt(q) == NO_STONE;
    }
    return gains && Works(engine, inside, chain, colour, BESIEGER, BESIEGER);
}

// Whether a group that has only a small eye space dies if the other side begins there:
// "9 lines, three points in a row are two eyes only when Black moves first". Prisoners and neutral points count as a
// large one.
static bool CanBeKilled(CCalcResult& engine, int p) {
    static constexpr int largest = 4;  // space that two moves surely fill
    const int colour = engine.OrgStoneAt(p);
    BytePlane inside = {};
    inside[p] = 1;
    int space = 0;
    engine.FloodMask(inside, [&](int q) {
        const int mark = engine.m_ResultCode[q];
        if (mark != LiveMark(colour)) space += mark == TerritoryMark(colour) ? 1 : largest + 1;
        for (int r : engine.Around(q)) {
            if (engine.IsEnablePoint(r) && OwnerOfMark(engine.m_ResultCode[r]) != engine.GetAntiColor(colour))
                inside[r] = 1;
        }
    });
    return space > 0 && space <= largest && CountMask(inside) <= CALC_FIGHT::kMostPoints &&
           !Works(engine, inside, inside, colour, BESIEGED, BESIEGER);
}

// Marks the stones that live or die by who moves first, and returns how many there are.
int CCalcResult::MarkStonesAtStake() {
    BytePlane seen = {}, stones, liberties;
    int count = 0;
    for (int p : Points()) {
        const int colour = OrgStoneAt(p);
        if (colour == NO_STONE || seen[p]) continue;
        const int open = FindChain(*this, p, stones, liberties);
        const bool at_stake = m_ResultCode[p] == DeadMark(colour)
                                  ? CanBeSaved(*this, p, stones)
                                  : CanBeKilled(*this, p) || (open <= 2 && CountMask(stones) >= kWorth &&
                                                              CanBeTaken(*this, stones, liberties, colour));
        Join(seen, stones);
        if (!at_stake) continue;
        for (int q : Marked(stones)) MarkUnsettled(q);
        count += CountMask(stones);
    }
    return count;
}
