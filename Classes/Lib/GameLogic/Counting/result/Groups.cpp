#include "GameLogic/Counting/result/Result.h"

// Two people who share one board can reverse the verdict on a group. This changes the finished map, so that it also
// works for stones that an earlier stage has taken off the board.

// Marks everything that changes hands with the stone at p: a living group with all that it owns, or dead stones with
// the territory around them.
static void FindGroup(CCalcResult& engine, const IntPlane& marks, int p, uint8_t* group) {
    const int owner = OwnerOfMark(marks[p]);
    const bool lives = owner == engine.OrgStoneAt(p);
    ClearMask(group);
    group[p] = 1;
    engine.FloodMask(group, [&](int q) {
        for (int r : engine.Around(q)) {
            if (OwnerOfMark(marks[r]) == owner && (lives || marks[r] != LiveMark(owner))) group[r] = 1;
        }
    });
}

// Gives each area of marked points to the side that surrounds it. It is neutral if both sides touch it.
static void SettleEmptyPoints(CCalcResult& engine, const uint8_t* points) {
    BytePlane settled = {};
    for (int p : engine.Marked(points)) {
        if (settled[p]) continue;
        BytePlane area = {};
        area[p] = 1;
        int sides = NO_COLOR;
        engine.FloodMask(area, [&](int q) {
            settled[q] = 1;
            for (int r : engine.Around(q)) {
                if (points[r]) {
                    area[r] = 1;
                } else {
                    sides |= OwnerOfMark(engine.m_ResultCode[r]);
                }
            }
        });
        const int mark = sides == BLACK_STONE || sides == WHITE_STONE ? TerritoryMark(sides) : MARK_NEUTRAL;
        for (int q : engine.Marked(area)) engine.SetResultCode(q, mark);
    }
}

// Makes a living group dead. Everything it owned goes to the other side, and so do the neutral points around it, unless
// they touch another living group of its colour.
static void TakeGroup(CCalcResult& engine, const uint8_t* group, int colour) {
    const int other = engine.GetAntiColor(colour);
    BytePlane neutral = {};
    const auto mark_neutral = [&](int p) {
        for (int q : engine.Around(p)) neutral[q] |= engine.IsEnablePoint(q) && engine.m_ResultCode[q] == MARK_NEUTRAL;
    };
    for (int p : engine.Marked(group)) {
        const int stone = engine.OrgStoneAt(p);
        engine.SetResultCode(p, stone == NO_STONE ? TerritoryMark(other)
                                : stone == other  ? LiveMark(other)
                                                  : DeadMark(colour));
        mark_neutral(p);
    }
    engine.FloodMask(neutral, mark_neutral);
    SettleEmptyPoints(engine, neutral);
}

// Makes dead stones alive. The empty points between them and the other side become neutral.
static void ReviveGroup(CCalcResult& engine, const uint8_t* group, int colour) {
    BytePlane empty = {};
    for (int p : engine.Marked(group)) {
        empty[p] = engine.OrgStoneAt(p) == NO_STONE;
        if (!empty[p]) engine.SetResultCode(p, LiveMark(colour));
    }
    SettleEmptyPoints(engine, empty);
}

// Reverses the verdict on each group that the players have marked by hand. Marking it again restores the first verdict.
void CCalcResult::TurnMarkedGroups() {
    IntPlane judged;
    std::memcpy(judged, m_ResultCode, sizeof judged);
    BytePlane seen = {}, group;
    for (int p : Marked(m_ChangeMap)) {
        const int colour = OrgStoneAt(p);
        if (colour == NO_STONE || seen[p]) continue;
        FindGroup(*this, judged, p, group);
        int marks = 0;
        for (int q : Marked(group)) {
            if (judged[q] != judged[p]) continue;
            marks += m_ChangeMap[q];
            seen[q] = 1;
        }
        if (marks % 2 == 0) continue;
        if (judged[p] == LiveMark(colour)) {
            TakeGroup(*this, group, colour);
        } else {
            ReviveGroup(*this, group, colour);
        }
    }
}
