#include "GameLogic/Counting/points/Points.h"

// The settlement of single stones in atari. `p` is the point where they would be captured.

void CCalcPoints::SettleStone(const DEAD_READY_INFO& record, int run) {
    const int p = record.m_nCapturePoint, stone = record.m_nStone;
    const int attacker = record.m_nColor, defender = GetAntiColor(attacker);
    if (m_AtariAnswerMap[p] || IsLeftToLargerCapture(record)) return;

    if (IsAllSameColorPoint(p, defender)) {
        if (run == RUN_LAST) {
            SettleKo(record);
        } else {
            m_PaeDeadMap[p] = m_PaeCheckMap[stone] = 1;
            m_PaeCheckColorMap[stone] = static_cast<uint8_t>(attacker);
        }
        return;
    }

    const bool has_neighbour = !IsCornerSideSidePoint(m_DeadStone[0].m_nCapturePoint) &&
                               AnyOf(std::span(m_DeadStone, m_nDeadStoneCount),
                                     [&](const DEAD_READY_INFO& other) { return IsDirPoint(stone, other.m_nStone); });
    if (has_neighbour) {
        SettleNeighbours(record, run);
        return;
    }

    if (IsReverseSideHoguPoint(p, defender, stone)) return;
    if (m_DansuEscapeMap[p] && m_DansuEscapeColorMap[p] == defender && !IsSidePoint(p)) {
        m_pBadukEngine->CalcAddStone(m_DansuEscapePoint[p], attacker, false);
        return;
    }
    if (IsSidePoint(p) && IsSideSSangLipPoint(p, defender, nullptr, nullptr)) {
        const int side = IsSidePoint(stone) ? IsSidePoint(stone) : IsSidePoint(p);
        const int along = (side % 2 == 0 ? m_nWidth : 1) * (p < stone ? -1 : 1);
        const int next = p + along, after = p + 2 * along;
        if ((StoneAt(after) == attacker && m_pBadukEngine->GetLeftDansuCount(after) == 2) ||
            (IsCheckHoGuPointOnly(next, defender) && IsSafeSameColorPoint(next, defender))) {
            m_PreInputPointMap[p] = 1;
            m_PreInputPointFrom[p] = static_cast<uint16_t>(stone);
            return;
        }
    }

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
    m_PreDansuBackMap[2 * p - stone] = 1;
}

// A larger capture of the other colour comes first. Away from the edge, a stone that is all but enclosed is captured
// here.
int CCalcPoints::IsLeftToLargerCapture(const DEAD_READY_INFO& record) {
    const int p = record.m_nCapturePoint, stone = record.m_nStone;
    const int attacker = record.m_nColor, defender = GetAntiColor(attacker);
    const int from = m_DansuCapturePoint[p], least = IsSidePoint(p) ? 2 : 4;
    const bool larger = m_DansuCaptureMap[p] && m_DansuCaptureColorMap[p] != attacker &&
                        m_DansuCaptureCountMap[p] >= least && !AnyOf(AllAround(p), [&](int q) { return q == from; });
    if (IsSidePoint(p)) return larger && IsEnablePoint(from) && !IsAllSameColorHouse(stone, attacker, p);
    if (larger) return !IsAllSameColorHouse(stone, attacker, p) && IsOtherCrossOtherColorIndex(stone, defender);

    if (IsAllSameColorHouseOverFour(stone, attacker, p) && !IsAllSameColorHouseOverFour(p, defender, stone) &&
        !IsOtherColorPointByDir(p, attacker, stone) && OrgStoneAt(stone) != NO_STONE && OrgStoneAt(p) == NO_STONE)
        m_pBadukEngine->CalcAddStone(p, attacker, false);
    return 0;
}

// The capture point is enclosed by the stone's own side: a ko, or the end of an eye. It is taken when what it puts in
// atari has no other way out.
void CCalcPoints::SettleKo(const DEAD_READY_INFO& record) {
    const int p = record.m_nCapturePoint, attacker = record.m_nColor, defender = GetAntiColor(attacker);
    int stones = 0, liberty = CALC_NONE, largest = 0, groups = 0;
    if (!m_pBadukEngine->CheckDansuByInputStone(p, attacker, &stones, &liberty, &largest, &groups)) return;
    IntPlane in_atari = {};
    m_pBadukEngine->GetBackUpMaskCheck(in_atari);
    int ko_points = 0;
    for (int q : Points()) {
        if (!in_atari[q] || !IsCrossPreCheckPaePointIndex(q, defender)) continue;
        if (IsSidePoint(q) || ++ko_points == 2) return;
    }
    if (IsAllSameColorHouse(liberty, defender, CALC_NONE) || m_PaeDeadMap[liberty]) return;
    if (IsRoundPreCheckPaeDeadPoint(liberty) && (stones > 2 || groups == 1)) return;

    m_pBadukEngine->CalcAddStone(p, attacker, false);
    SetStone(liberty, defender);
    int extended = 0, next = CALC_NONE;
    if (!m_pBadukEngine->CheckDansu2(liberty, &extended, &next) &&
        (!m_pBadukEngine->SelfCapturedCheck(liberty) || HasKoBesideChain(liberty, defender))) {
        SetStone(liberty, NO_STONE);
        SetStone(p, NO_STONE);
        SetStone(record.m_nStone, defender);
        return;
    }
    if ((stones != 2 || extended != stones + 2) &&
        (!m_DansuChaseMap[liberty] || m_DansuChaseColorMap[liberty] != defender)) {
        if (m_NoMakeHouseMap[liberty]) {
            m_pBadukEngine->CalcAddStone(next, attacker, false);
        } else {
            SetStone(liberty, NO_STONE);
            m_pBadukEngine->CalcAddStone(liberty, attacker, false);
        }
    }
    MarkSettled(record);
}

int CCalcPoints::HasKoBesideChain(int p, int colour) {
    ClearCheckMask();
    m_CheckMask[GROWN_STONES][p] = 1;
    m_nCheckColor = colour;
    CheckFourDirFlag1SelfCall(p, 0, 300);
    return AnyOf(Points(), [&](int q) {
        return m_CheckMask[GROWN_STONES][q] && !m_CheckMask[COUNTED_KOS][q] && GetLinkedStonePaeCountSub(q, colour) > 0;
    });
}

// Another stone in atari stands beside this one. It is captured unless the defender saves it and makes an eye.
void CCalcPoints::SettleNeighbours(const DEAD_READY_INFO& record, int run) {
    const int p = record.m_nCapturePoint, attacker = record.m_nColor, defender = GetAntiColor(attacker);
    if (run == RUN_LAST) {
        if (m_pBadukEngine->CheckSelfDeathPos(p, attacker, nullptr)) return;
    } else {
        int stones = 0;
        const bool small_self_atari =
            !IsPreSingleDeadReadyInfo(0, p) && m_pBadukEngine->CheckSelfDeathPos(p, defender, &stones) && stones <= 2;
        if (small_self_atari) {
            if (IsCornerPoint(p) && !m_SelfCaptureMap[p]) m_pBadukEngine->CalcAddStone(p, defender, false);
            return;
        }
    }
    {
        const CCalcSnapshot trial(this);
        m_pBadukEngine->CalcAddStone(p, defender, false);
        const bool saved = !m_pBadukEngine->CheckDansu2(p, nullptr, nullptr);
        if (saved && (run == RUN_LAST || GetCountCrossMakeHousePoint(p, attacker) == 0)) {
            m_NoMakeHouseMap[p] = 1;
            return;
        }
    }
    m_pBadukEngine->CalcAddStone(p, attacker, false);
    MarkSettled(record);
    MarkCaptured(record);
    SingleIndexAddProcess(p, attacker);
}
