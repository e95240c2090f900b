#include "GameLogic/Counting/points/Points.h"

// What a stone on each empty point would do: put others in atari, stand in atari itself, or have no liberty at all. The
// marks are read by the settlement, the power of the stones and the eyes.

namespace {

struct Atari {  // the groups that a trial stone puts in atari
    int stones = 0;
    int liberty = CALC_NONE;  // of the last group found
    int largest = 0;
    int groups = 0;
};

}  // namespace

static bool GivesAtari(CCalcPoints& engine, int p, int colour, Atari* atari) {
    return engine.m_pBadukEngine->CheckDansuByInputStone(p, colour, &atari->stones, &atari->liberty, &atari->largest,
                                                         &atari->groups);
}

static void Mark(uint8_t* map, uint8_t* colours, int p, int colour) {
    map[p] = 1;
    colours[p] = static_cast<uint8_t>(colour);
}

// Whether p touches a stone of that colour. Otherwise a stone on p gives atari to none of them.
static bool Touches(const CCalcPoints& engine, int p, int colour) {
    return AnyOf(engine.Around(p), [&](int q) { return engine.StoneAt(q) == colour; });
}

int CCalcPoints::IsSafeStone(int p, int colour) {
    return IsEnablePoint(p) && !m_pBadukEngine->CheckSelfCapture(p, colour) &&
           !m_pBadukEngine->CheckSelfDeathPos(p, colour, nullptr);
}

// Ataris near the edge, where stones have the fewest ways out
void CCalcPoints::PreCheckDansuInfoMake() {
    const CCalcLend lend(this);
    // First and second line: ataris on several stones. At a double point the defender's stones stand all around, and
    // yet a stone thrown in gives atari to one of them.
    for (int i = 0; i < m_nInsideSideCount; ++i) {
        const int p = BADUK_PAN_INSIDE_SIDE_INDEX_ARRAY[i];
        if (OrgStoneAt(p) != NO_STONE) continue;
        for (int defender : {BLACK_STONE, WHITE_STONE}) {
            if (!Touches(*this, p, defender)) continue;
            const int attacker = GetAntiColor(defender);
            const CCalcSnapshot trial(this);
            Atari atari;
            if (!IsSafeStone(p, defender) || !GivesAtari(*this, p, attacker, &atari)) continue;
            if (atari.stones == 1 && IsRoundAllSameColor(CALC_NONE, p, defender, false) && m_nDoublePointCount < 64) {
                m_DoublePointPos[m_nDoublePointCount] = p;
                m_DoublePointDansu[m_nDoublePointCount] = atari.liberty;
                m_DoublePointColor[m_nDoublePointCount++] = static_cast<uint8_t>(attacker);
            }
            if (atari.stones > 1) m_MultiDansuMap[p] = 1;
            // On the first line an atari counts only if the attacker has a stone behind it. Otherwise Black would get a
            // second eye in the corner:
            // "a strip of dead stones in the upper right, and White has the lower right corner".
            if (IsSidePoint(p) && StoneAt(p + Inward(p)) != attacker) break;
            if (atari.stones > 1) m_MultiDansuColorMap[p] = static_cast<uint8_t>(attacker);
        }
    }

    // Second line: ataris on a single stone. Can it still be helped at a liberty of the stone that gives the atari?
    for (int i = 0; i < m_nInsideCount; ++i) {
        const int p = BADUK_PAN_INSIDE_INDEX_ARRAY[i];
        if (StoneAt(p) != NO_STONE) continue;
        for (int defender : {BLACK_STONE, WHITE_STONE}) {
            if (!Touches(*this, p, defender)) continue;
            const int attacker = GetAntiColor(defender);
            const CCalcSnapshot trial(this);
            Atari atari;
            if (!IsSafeStone(p, defender) || !GivesAtari(*this, p, attacker, &atari) || atari.stones != 1) continue;
            if (!m_pBadukEngine->CheckDansu2EmptyPos(p, attacker, nullptr)) {
                m_LineTwoDansuMap[p] = static_cast<uint8_t>(attacker);
                continue;
            }
            int liberties[4] = {-1, -1, -1, -1};
            m_pBadukEngine->GetDansuMaskPositionArray(liberties, 4);
            m_pBadukEngine->CalcAddStone(p, attacker, false);
            if (IsSafeStone(liberties[0], defender) || IsSafeStone(liberties[1], defender))
                Mark(m_LineTwoEscapeMap, m_LineTwoEscapeColorMap, p, defender);
        }
    }
}

// Marks an atari at p that can be escaped at t. Two such ataris whose points meet become a pair.
static void MarkEscapableAtari(CCalcPoints& engine, int p, int t, int attacker) {
    if (engine.m_DansuEscapePointMap[t] || engine.m_DansuEscapePointMap[p]) {
        engine.m_DansuPairDefenderMap[t] = static_cast<uint8_t>(engine.GetAntiColor(attacker));
        for (const auto [a, b] : {std::array{p, t}, std::array{t, p}}) {
            engine.m_DansuEscapePointMap[a] = engine.m_DansuEscapePointColorMap[a] = 0;
            Mark(engine.m_DansuPairMap, engine.m_DansuPairColorMap, a, attacker);
            engine.m_DansuPairPoint[a] = static_cast<uint16_t>(b);
        }
        return;
    }
    Mark(engine.m_DansuEscapeMap, engine.m_DansuEscapeColorMap, p, attacker);
    engine.m_DansuEscapePoint[p] = static_cast<uint16_t>(t);
    Mark(engine.m_DansuEscapePointMap, engine.m_DansuEscapePointColorMap, t, attacker);
}

// Marks an atari at p after which extending at t leaves the stones in atari again, now at `next`.
static void MarkChase(CCalcPoints& engine, int p, int t, int next, int attacker, int stones) {
    if (!engine.IsDirPoint(t, next)) {
        Mark(engine.m_ChasePointMap, engine.m_ChaseColorMap, t, attacker);
        engine.m_ChaseNextMap[next] = 1;
        engine.m_ChaseInputPoint[t] = static_cast<uint16_t>(p);
        Mark(engine.m_ChaseInputMap, engine.m_ChaseInputColorMap, p, attacker);
    }
    Mark(engine.m_DansuChaseMap, engine.m_DansuChaseColorMap, p, attacker);
    engine.m_DansuChaseCountMap[p] = static_cast<uint8_t>(stones);
}

// Ataris on the whole board, by what follows: the stones get away, are chased on, or are lost. See
// "corner: the L group with two legs, no outside liberties: alive".
void CCalcPoints::PreCheckDansuInfoMakeAll() {
    const CCalcLend lend(this);
    for (int p : Points()) {
        if (OrgStoneAt(p) != NO_STONE) continue;
        for (int attacker : {WHITE_STONE, BLACK_STONE}) {
            const int defender = GetAntiColor(attacker);
            if (!Touches(*this, p, defender)) continue;
            const CCalcSnapshot trial(this);
            Atari atari;
            if (!IsSafeStone(p, attacker) || !GivesAtari(*this, p, attacker, &atari)) continue;

            const int t = atari.liberty;
            m_pBadukEngine->CalcAddStone(p, attacker, false);
            int stones = atari.stones, next = CALC_NONE;
            const bool lost = m_pBadukEngine->CheckSelfCapture(t, defender) ||
                              m_pBadukEngine->CheckSelfCaptureAndGetInfo(t, defender, &stones, &next);
            if (atari.stones == 1) {
                if (lost) Mark(m_DansuNoEscapeMap, m_DansuNoEscapeColorMap, p, attacker);
                if (lost) m_DansuNoEscapePoint[p] = static_cast<uint16_t>(t);
                Mark(m_DansuInputMap, m_DansuInputColorMap, p, attacker);
                Mark(m_DansuPointMap, m_DansuPointColorMap, t, attacker);
                m_DansuPointFrom[t] = static_cast<uint16_t>(p);
            } else {
                if (!lost) {
                    MarkEscapableAtari(*this, p, t, attacker);
                    if (atari.stones == 2 && m_DansuEscapeColorMap[p] == attacker)
                        Mark(m_DansuTwoMap, m_DansuTwoColorMap, p, attacker);
                } else if (IsEnablePoint(next)) {
                    MarkChase(*this, p, t, next, attacker, stones);
                } else {
                    Mark(m_DansuCaptureMap, m_DansuCaptureColorMap, t, attacker);
                    m_DansuCaptureCountMap[t] = static_cast<uint8_t>(stones);
                    m_DansuCapturePoint[t] = static_cast<uint16_t>(p);
                }
                if (stones - atari.largest >= 2 && atari.groups >= 2)
                    Mark(m_DansuSplitMap, m_DansuSplitColorMap, p, attacker);
            }
            if (atari.groups >= 2) {
                Mark(m_MultiGroupDansuMap, m_MultiGroupColorMap, p, attacker);
                m_MultiGroupCountMap[t] = static_cast<uint8_t>(atari.groups);
            }
        }
    }
}

// Plays the attacker's stone behind a double point if the next one captures two single stones at once and the defender
// cannot recapture.
void CCalcPoints::PreCheckDoublePointAfter() {
    const CCalcLend lend(this);
    for (int i = 0; i < m_nDoublePointCount; ++i) {
        const int p = m_DoublePointPos[i], t = m_DoublePointDansu[i], attacker = m_DoublePointColor[i];
        bool stays = false;
        {
            const CCalcSnapshot trial(this);
            if (IsSafeStone(t, attacker)) {
                int stones = 0, groups = 0;
                m_pBadukEngine->CalcAddStone(t, attacker, false);
                stays = m_pBadukEngine->CheckCaptureCountInputStone(p, attacker, &stones, &groups, nullptr) &&
                        groups == 2 && stones == 2 &&
                        m_pBadukEngine->CheckSelfDeathPos(p, GetAntiColor(attacker), nullptr);
            }
        }
        if (stays) m_pBadukEngine->CalcAddStone(t, attacker, false);
    }
}

// `stones`: how many each colour would lose there. If both would lose some in the second pass, the marks go when three
// or more are at stake, and stay as they are when fewer.
static void MarkSelfDead(CCalcPoints& engine, int p, const int (&stones)[3], int pass) {
    const int marked = engine.m_SelfDeadMap[p] ? engine.m_SelfDeadColorMap[p] : NO_STONE;
    const auto claim = [&](int colour) {
        return stones[colour] == 0 && marked == colour ? engine.m_SelfDeadCountMap[p] : stones[colour];
    };
    const int black = claim(BLACK_STONE), white = claim(WHITE_STONE);
    if (pass == 1 && black > 0 && white > 0) {
        if (std::max(black, white) < 3) return;
        engine.m_SelfDeadMap[p] = engine.m_SelfDeadCountMap[p] = engine.m_SelfDeadColorMap[p] = 0;
        engine.m_SelfDeadColor1Map[p] = engine.m_SelfDeadColor2Map[p] = 0;
        return;
    }
    for (int colour : {WHITE_STONE, BLACK_STONE}) {
        if (stones[colour] == 0) continue;
        Mark(engine.m_SelfDeadMap, engine.m_SelfDeadColorMap, p, colour);
        engine.m_SelfDeadCountMap[p] = static_cast<uint8_t>(stones[colour]);
        (colour == BLACK_STONE ? engine.m_SelfDeadColor1Map : engine.m_SelfDeadColor2Map)[p] =
            static_cast<uint8_t>(colour);
    }
}

// Marks the points where a side would put two or more of its stones in atari, or leave them without a liberty. The
// second pass sees the settled board and removes marks that both colours claim.
void CCalcPoints::PreSelfDeadPosInfoMake(int pass) {
    const CCalcLend lend(this);
    for (int p : Points()) {
        if (StoneAt(p) != NO_STONE || !IsTwoColorPoint(p) || GetRoundEmptyCount(p) > 2) continue;
        int lost[3] = {};
        for (int colour : {WHITE_STONE, BLACK_STONE}) {
            int stones = 0, liberty = CALC_NONE;
            bool in_atari = false;
            {
                const CCalcSnapshot trial(this);
                m_pBadukEngine->CalcAddStone(p, colour, false);
                in_atari = m_pBadukEngine->CheckSelfCaptureAndGetInfo(p, colour, &stones, &liberty);
            }
            if (in_atari && stones > 1 && m_nSelfDeadCount < 64) {
                m_SelfDead[m_nSelfDeadCount++] = {p, colour, stones, liberty};
                lost[colour] = stones;
            }
            const CCalcSnapshot trial(this);
            if (m_pBadukEngine->CheckSelfCapture(p, colour) && CountMask(m_pBadukPan->m_CheckMask) > 1)
                Mark(m_SelfCaptureMap, m_SelfCaptureColorMap, p, colour);
        }
        MarkSelfDead(*this, p, lost, pass);
    }
}
