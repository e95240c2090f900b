#pragma once

#include <bit>

#include "GameLogic/Counting/queries/Queries.h"
#include "GameLogic/StoneSets.h"

typedef uint64_t POINT_SET;  // a bit for each point of a fight

enum { BESIEGED, BESIEGER };

struct FIGHT_POSITION {
    POINT_SET m_Stones[2], m_Empty;
    POINT_SET m_Ko;  // the point where a ko was just taken: nobody may play there in the next move
};

// A fight on a few points. The stones around them cannot be captured.
struct CALC_FIGHT {
    static constexpr int kMostPoints = 64;

    POINT_SET m_Beside[kMostPoints] = {};       // the points next to each point
    POINT_SET m_Firm[2] = {};                   // the points where a side has a liberty outside the fight
    POINT_SET m_Besieged = 0, m_Besiegers = 0;  // the stones that matter
    FIGHT_POSITION m_Start = {};
    uint8_t m_Number[CALC_POINT_MAX];  // the bit of each point of the board that takes part

    // Takes in the marked points. `owner` tells for which side a point outside is a liberty: BESIEGED, BESIEGER, or any
    // other number for neither.
    template <class Owner>
    void Collect(const CCalcQueries& engine, const uint8_t* inside, int besieged, Owner owner) {
        int next = 0;
        for (int p : engine.Marked(inside)) m_Number[p] = next++;
        for (int p : engine.Marked(inside)) {
            const int stone = engine.OrgStoneAt(p);
            (stone == NO_STONE ? m_Start.m_Empty : m_Start.m_Stones[stone != besieged]) |= At(p);
            for (int q : engine.Around(p)) {
                if (inside[q]) {
                    m_Beside[m_Number[p]] |= At(q);
                } else if (const int side = owner(q); side == BESIEGED || side == BESIEGER) {
                    m_Firm[side] |= At(p);
                }
            }
        }
    }
    POINT_SET At(int p) const { return POINT_SET{1} << m_Number[p]; }  // a point of the board
    POINT_SET Around(POINT_SET points) const {
        POINT_SET around = 0;
        for (POINT_SET rest = points; rest; rest &= rest - 1) around |= m_Beside[std::countr_zero(rest)];
        return around & ~points;
    }
    POINT_SET ChainOf(POINT_SET stone, POINT_SET friends) const {
        return Spread(stone, friends, [this](POINT_SET points) { return Around(points); });
    }
    // Tests one stone of each chain. There is a single chain in "four points in a row live".
    template <class Test>
    bool AnyChain(POINT_SET stones, Test test) const {
        while (stones) {
            const POINT_SET stone = stones & -stones;
            if (test(stone)) return true;
            stones &= ~ChainOf(stone, stones);
        }
        return false;
    }
    // A chain that is safe outside needs no liberty here:
    // "9 lines, three stones hold an eye in place and are taken with it".
    bool HasLiberty(const FIGHT_POSITION& now, POINT_SET chain, int side) const {
        return chain & m_Firm[side] || Around(chain) & now.m_Empty;
    }
    // Puts a stone on the empty point p. False when it would take its own last liberty: "four points in a row live".
    bool Put(FIGHT_POSITION& now, POINT_SET p, int side) const {
        const auto beside = [this](POINT_SET points) { return Around(points); };
        POINT_SET& others = now.m_Stones[1 - side];
        now.m_Stones[side] |= p;
        now.m_Empty &= ~p;
        const POINT_SET taken =
            TakenBy(p, others, beside, [&](POINT_SET chain) { return HasLiberty(now, chain, 1 - side); });
        others &= ~taken;
        now.m_Empty |= taken;
        now.m_Ko = StartsKo(p, taken, others, beside) ? taken : 0;
        return HasLiberty(now, ChainOf(p, now.m_Stones[side]), side);
    }
};
