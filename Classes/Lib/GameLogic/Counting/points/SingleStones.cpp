/*
 * Decides the fate of one stone in atari. SettleStone tries its cases in a fixed order and the
 * first that fits decides: a larger capture, a point enclosed by the defender, a neighbour also in
 * atari, a way out for the defender, and last the plain capture. The results are stones on the
 * working board and marks in maps. Later records and runs read those marks, so the order of cases
 * and of records affects the outcome.
 */
#include "GameLogic/Counting/points/Points.h"

// The settlement of single stones in atari. `p` is the point where they would be captured.

// Whether a larger capture of the other colour comes first. If there is none, a stone away from the edge that is nearly
// enclosed is captured here.
static int IsLeftToLargerCapture(CCalcPoints& engine, const DEAD_READY_INFO& record) {
    const int p = record.m_nCapturePoint, stone = record.m_nStone;
    const int attacker = record.m_nColor, defender = engine.GetAntiColor(attacker);
    // A capture of 3 stones is large enough on the side, where 2 suffice, but not inside, where 4
    // are needed. It does not count if `from` touches p, even diagonally.
    const int from = engine.m_DansuCapturePoint[p], least = engine.IsSidePoint(p) ? 2 : 4;
    const bool larger = engine.m_DansuCaptureMap[p] && engine.m_DansuCaptureColorMap[p] != attacker &&
                        engine.m_DansuCaptureCountMap[p] >= least &&
                        !AnyOf(engine.AllAround(p), [&](int q) { return q == from; });
    if (engine.IsSidePoint(p))
        return larger && engine.IsEnablePoint(from) && !engine.IsAllSameColorHouse(stone, attacker, p);
    if (larger)
        return !engine.IsAllSameColorHouse(stone, attacker, p) && engine.IsOtherCrossOtherColorIndex(stone, defender);

    // This plays the capture yet still returns 0, so SettleStone goes on with its own cases for
    // the same record. Points on the side have returned above and never get here.
    if (engine.IsAllSameColorHouseOverFour(stone, attacker, p) &&
        !engine.IsAllSameColorHouseOverFour(p, defender, stone) && !engine.IsOtherColorPointByDir(p, attacker, stone) &&
        engine.OrgStoneAt(stone) != NO_STONE && engine.OrgStoneAt(p) == NO_STONE)
        engine.m_pBadukEngine->CalcAddStone(p, attacker, false);
    return 0;
}

static int HasKoBesideChain(CCalcPoints& engine, int p, int colour) {
    engine.ClearCheckMask();
    // The walk does not mark p by itself, so without this line ko marks beside p could be missed.
    engine.m_CheckMask[GROWN_STONES][p] = 1;
    engine.m_nCheckColor = colour;
    engine.CheckFourDirFlag1SelfCall(p, 0, 300);
    return AnyOf(engine.Points(), [&](int q) {
        return engine.m_CheckMask[GROWN_STONES][q] && !engine.m_CheckMask[COUNTED_KOS][q] &&
               engine.GetLinkedStonePaeCountSub(q, colour) > 0;
    });
}

// Settles a capture point that the stone's own side encloses: a ko, or the end of an eye. The stone is captured if the
// stones that this puts in atari have no other way out.
static void SettleKo(CCalcPoints& engine, const DEAD_READY_INFO& record) {
    const int p = record.m_nCapturePoint, attacker = record.m_nColor, defender = engine.GetAntiColor(attacker);
    int stones = 0, liberty = CALC_NONE, largest = 0, groups = 0;
    if (!engine.m_pBadukEngine->CheckDansuByInputStone(p, attacker, &stones, &liberty, &largest, &groups)) return;
    IntPlane in_atari = {};
    engine.m_pBadukEngine->GetBackUpMaskCheck(in_atari);
    // One stone on the side with a defender's ko mark diagonal to it, or two inside, ends the
    // matter with nothing changed.
    int ko_points = 0;
    for (int q : engine.Points()) {
        if (!in_atari[q] || !engine.IsCrossPreCheckPaePointIndex(q, defender)) continue;
        if (engine.IsSidePoint(q) || ++ko_points == 2) return;
    }
    if (engine.IsAllSameColorHouse(liberty, defender, CALC_NONE) || engine.m_PaeDeadMap[liberty]) return;
    if (engine.IsRoundPreCheckPaeDeadPoint(liberty) && (stones > 2 || groups == 1)) return;

    // From here the moves are played without a snapshot. If the defender gets out at `liberty`,
    // the three points are put back by hand, which works because the record holds a single
    // captured stone.
    engine.m_pBadukEngine->CalcAddStone(p, attacker, false);
    engine.SetStone(liberty, defender);
    int extended = 0, next = CALC_NONE;
    if (!engine.m_pBadukEngine->CheckDansu2(liberty, &extended, &next) &&
        (!engine.m_pBadukEngine->SelfCapturedCheck(liberty) || HasKoBesideChain(engine, liberty, defender))) {
        engine.SetStone(liberty, NO_STONE);
        engine.SetStone(p, NO_STONE);
        engine.SetStone(record.m_nStone, defender);
        return;
    }
    // If 2 stones in atari grow to 4 by extending, 4 equals 2 + 2 and the defender's stone stays
    // at `liberty`. If 3 grow to 5, the attacker plays on, unless the defender has a chase mark
    // there.
    if ((stones != 2 || extended != stones + 2) &&
        (!engine.m_DansuChaseMap[liberty] || engine.m_DansuChaseColorMap[liberty] != defender)) {
        if (engine.m_NoMakeHouseMap[liberty]) {
            engine.m_pBadukEngine->CalcAddStone(next, attacker, false);
        } else {
            engine.SetStone(liberty, NO_STONE);
            engine.m_pBadukEngine->CalcAddStone(liberty, attacker, false);
        }
    }
    engine.MarkSettled(record);
}

// Another stone in atari stands beside this one. It is captured unless the defender can save it by playing at p. Before
// the last run, the defender can only do so if that spoils no eye of the attacker diagonal to p.
static void SettleNeighbours(CCalcPoints& engine, const DEAD_READY_INFO& record, int run) {
    const int p = record.m_nCapturePoint, attacker = record.m_nColor, defender = engine.GetAntiColor(attacker);
    if (run == RUN_LAST) {
        if (engine.m_pBadukEngine->CheckSelfDeathPos(p, attacker, nullptr)) return;
    } else {
        int stones = 0;
        const bool small_self_atari = !engine.IsPreSingleDeadReadyInfo(0, p) &&
                                      engine.m_pBadukEngine->CheckSelfDeathPos(p, defender, &stones) && stones <= 2;
        if (small_self_atari) {
            if (IsCornerPoint(p) && !engine.m_SelfCaptureMap[p])
                engine.m_pBadukEngine->CalcAddStone(p, defender, false);
            return;
        }
    }
    {
        // The braces end this trial before the attacker plays at p below. SettleKo reads the mark
        // set here and then plays at `next` instead of `liberty`.
        const CCalcSnapshot trial(&engine);
        engine.m_pBadukEngine->CalcAddStone(p, defender, false);
        const bool saved = !engine.m_pBadukEngine->CheckDansu2(p, nullptr, nullptr);
        if (saved && (run == RUN_LAST || engine.GetCountCrossMakeHousePoint(p, attacker) == 0)) {
            engine.m_NoMakeHouseMap[p] = 1;
            return;
        }
    }
    engine.m_pBadukEngine->CalcAddStone(p, attacker, false);
    engine.MarkSettled(record);
    engine.MarkCaptured(record);
    engine.SingleIndexAddProcess(p, attacker);
}

void CCalcPoints::SettleStone(const DEAD_READY_INFO& record, int run) {
    const int p = record.m_nCapturePoint, stone = record.m_nStone;
    const int attacker = record.m_nColor, defender = GetAntiColor(attacker);
    // MarkCaptured marks the place of a captured stone. If 60 was taken by a move at 61, a later
    // record that would take 61 by playing at 60 stops here.
    if (m_AtariAnswerMap[p] || IsLeftToLargerCapture(*this, record)) return;

    if (IsAllSameColorPoint(p, defender)) {
        if (run == RUN_LAST) {
            SettleKo(*this, record);
        } else {
            m_PaeDeadMap[p] = m_PaeCheckMap[stone] = 1;
            m_PaeCheckColorMap[stone] = static_cast<uint8_t>(attacker);
        }
        return;
    }

    // This looks at the head of the sorted list, not at this record: one such corner point there
    // turns the neighbour case off for the whole list.
    const bool has_neighbour = !IsCornerSideSidePoint(m_DeadStone[0].m_nCapturePoint) &&
                               AnyOf(std::span(m_DeadStone, m_nDeadStoneCount),
                                     [&](const DEAD_READY_INFO& other) { return IsDirPoint(stone, other.m_nStone); });
    if (has_neighbour) {
        SettleNeighbours(*this, record, run);
        return;
    }

    if (IsReverseSideHoguPoint(p, defender, stone)) return;
    if (m_DansuEscapeMap[p] && m_DansuEscapeColorMap[p] == defender && !IsSidePoint(p)) {
        m_pBadukEngine->CalcAddStone(m_DansuEscapePoint[p], attacker, false);
        return;
    }
    if (IsSidePoint(p) && IsSideSSangLipPoint(p, defender, nullptr, nullptr)) {
        const int side = IsSidePoint(stone) ? IsSidePoint(stone) : IsSidePoint(p);
        // The steps lead away from the stone: with an odd side number, the stone at 45 and p at
        // 46, `along` is 1, `next` 47 and `after` 48.
        const int along = (side % 2 == 0 ? m_nWidth : 1) * (p < stone ? -1 : 1);
        const int next = p + along, after = p + 2 * along;
        if ((StoneAt(after) == attacker && m_pBadukEngine->GetLeftDansuCount(after) == 2) ||
            (IsCheckHoGuPointOnly(next, defender) && IsSafeSameColorPoint(next, defender))) {
            m_PreInputPointMap[p] = 1;
            m_PreInputPointFrom[p] = static_cast<uint16_t>(stone);
            return;
        }
    }

    // True when no attacker's stone touches p, so the capturing stone has no direct support. Only
    // then are the marks at the end set.
    const bool only_defender = IsOnlyColorPoint(p, defender);
    m_pBadukEngine->CalcAddStone(p, attacker, false);
    MarkSettled(record);
    MarkCaptured(record);
    if (!only_defender) {
        SingleIndexAddProcess(p, attacker);
        return;
    }
    if (IsSidePoint(p) && !m_pBadukEngine->CheckDansu2(p, nullptr, nullptr)) {
        m_SideDansuMap[p] = m_SideDansuStoneMap[stone] = 1;
        m_SideDansuColorMap[p] = static_cast<uint8_t>(attacker);
        m_SideDansuPoint[p] = static_cast<uint16_t>(stone);
    }
    if (const int point = IsCrossPreYangDansuPoint(p, attacker); point != CALC_NONE) {
        m_KeepAliveMap[stone] = 1;
        m_KeepAliveColorMap[stone] = static_cast<uint8_t>(defender);
        m_KeepAlivePoint[stone] = m_YangDansuPoint[point];
    }
    // This is the point opposite the captured stone: for stone 45 and p 46 it is 47.
    m_PreDansuBackMap[2 * p - stone] = 1;
}
