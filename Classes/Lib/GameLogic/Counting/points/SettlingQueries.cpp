#include "GameLogic/Counting/BadukCalcEngine.h"

// Small questions that the settlement of ataris asks about a point.

// Marks the chain at p in m_CheckMask[GROWN_AREA], as it stands in the position given to the engine.
void CBadukCalcEngine::CheckFourDirStoneMask2SelfCall(int p, int depth) {
    if (depth > 300) return;
    for (int q : Around(p)) {
        if (OrgStoneAt(q) == NO_STONE || OrgStoneAt(q) != OrgStoneAt(p) || m_CheckMask[GROWN_AREA][q]) continue;
        m_CheckMask[GROWN_AREA][q] = 1;
        CheckFourDirStoneMask2SelfCall(q, depth + 1);
    }
}

int CBadukCalcEngine::GetLinkedStonePaeCountSub(int p, int colour) {
    int count = 0;
    for (int q : Around(p)) {
        if (!m_PaeCheckMap[q] || m_PaeCheckColorMap[q] != colour || m_CheckMask[COUNTED_KOS][q]) continue;
        m_CheckMask[COUNTED_KOS][q] = 1;
        ++count;
    }
    return count;
}

int CBadukCalcEngine::IsRoundPreCheckPaeDeadPoint(int p) {
    return AnyOf(Diagonals(p), [this](int q) { return IsEnablePoint(q) && (m_PaeCheckMap[q] || m_PaeDeadMap[q]); });
}

int CBadukCalcEngine::IsCrossPreCheckPaePointIndex(int p, int colour) {
    return AnyOf(Diagonals(p),
                 [&](int q) { return IsEnablePoint(q) && m_PaeCheckMap[q] && m_PaeCheckColorMap[q] == colour; });
}

// The points around p all but make an eye of that colour.
int CBadukCalcEngine::IsAllSameColorHouse(int p, int colour, int except) {
    const int enough = IsCornerPoint(p) ? 2 : IsSidePoint(p) ? 4 : 6;
    return CountIf(AllAround(p), [&](int q) { return q == except || StoneAt(q) == colour; }) > enough;
}

int CBadukCalcEngine::GetCountCrossMakeHousePoint(int p, int colour) {
    return CountIf(Diagonals(p), [&](int q) { return StoneAt(q) == NO_STONE && IsAllSameColorHouse(q, colour, p); });
}

// A point beside two settled captures of the same colour is filled.
void CBadukCalcEngine::SingleIndexAddProcess(int p, int colour) {
    for (int q : Around(p)) {
        if (!IsEnablePoint(q)) continue;
        if (!m_SingleAddMap[q]) {
            m_SingleAddMap[q] = 1;
            m_SingleAddColorMap[q] = static_cast<uint8_t>(colour);
        } else if (m_SingleAddColorMap[q] == colour) {
            m_pBadukEngine->CalcAddStone(q, colour, false);
        }
    }
}

int CBadukCalcEngine::IsPreSingleDeadReadyInfo(int, int p) {
    return AnyOf(std::span(m_DeadStone, m_nDeadStoneCount), [&](const DEAD_READY_INFO& record) {
        return record.m_nStones == 1 && IsDirPoint(p, record.m_nCapturePoint);
    });
}

int CBadukCalcEngine::GetRoundSameColorStoneCount(int p, int colour, bool withDiagonals) {
    const auto own = [&](int q) { return StoneAt(q) == colour; };
    return withDiagonals ? CountIf(AllAround(p), own) : CountIf(Around(p), own);
}

int CBadukCalcEngine::IsOtherCrossOtherColorIndex(int p, int colour) {
    const auto [right_up, left_up, left_down, right_down] = Diagonals(p);
    return (StoneAt(right_up) == colour && StoneAt(left_down) == colour) ||
           (StoneAt(left_up) == colour && StoneAt(right_down) == colour);
}

int CBadukCalcEngine::IsAllSameColorHouseOverFour(int p, int colour, int except) {
    const int other = GetAntiColor(colour);
    if (IsSidePoint(p) || IsCornerPoint(p)) return 0;
    if (CountIf(Diagonals(p), [&](int q) { return OrgStoneAt(q) == other; }) > 1) return 0;
    return !AnyOf(Around(p), [&](int q) { return q != except && OrgStoneAt(q) != colour; });
}

int CBadukCalcEngine::IsOtherColorPointByDir(int p, int colour, int except) {
    return AnyOf(Around(p), [&](int q) { return q != except && OrgStoneAt(q) == colour; });
}

// On the first line: a stone on the far side of p, seen from `from`, would leave a tiger's mouth.
int CBadukCalcEngine::IsReverseSideHoguPoint(int p, int colour, int from) {
    const int inward = Inward(p), far = 2 * p - from;
    if (inward == 0 || IsCornerPoint(far)) return 0;
    if (IsEnablePoint(far) && GetCountRoundSameColorEmpty(far, colour, p) > 1) return 1;
    const int inner = far + inward;
    if (std::abs(from - p) == std::abs(inward) || !IsEnablePoint(inner)) return 0;
    if (StoneAt(far) != NO_STONE || StoneAt(inner) != NO_STONE) return 0;
    const CCalcSnapshot trial(this);
    m_pBadukEngine->CalcAddStone(far, colour, false);
    return IsCheckHoGuPointOnly(inner, colour);
}

int CBadukCalcEngine::IsSideSSangLipPoint(int p, int colour, int*, int* joint) {
    if (!IsSidePoint(p)) return 0;
    const auto own = [&](int step) { return StoneAt(p + step) == colour; };
    for (int i = 0; i < 4; ++i) {
        const int* pairs = SSANGLIP_CHECK_ARRAY + 4 * i;
        const int point = p + SSANGLIP_CHECK_ARRAY2[i];
        if (!IsEnablePoint(point) || StoneAt(point) != NO_STONE) continue;
        if (!(own(pairs[0]) && own(pairs[1])) && !(own(pairs[2]) && own(pairs[3]))) continue;
        if (joint) *joint = point;
        return 1;
    }
    return 0;
}

int CBadukCalcEngine::IsSafeSameColorPoint(int p, int colour) {
    if (!IsEnablePoint(p)) return 0;
    const int others = GetRoundSameColorStoneCount(p, GetAntiColor(colour), true);
    return others <= (IsSidePoint(p) || IsCornerPoint(p) ? 0 : 1);
}

int CBadukCalcEngine::IsOnlyColorPoint(int p, int colour) {
    return GetRoundSameColorStoneCount(p, GetAntiColor(colour), false) == 0;
}

int CBadukCalcEngine::IsCrossPreYangDansuPoint(int p, int colour) {
    for (int q : Diagonals(p)) {
        if (IsEnablePoint(q) && m_PreYangDansuMap[q] && m_PreYangDansuColorMap[q] == colour) return q;
    }
    return CALC_NONE;
}

int CBadukCalcEngine::IsPerfectSameColorPoint(int p, int colour) {
    return IsEnablePoint(p) && !AnyOf(AllAround(p), [&](int q) { return IsEnablePoint(q) && StoneAt(q) != colour; });
}

int CBadukCalcEngine::GetRoundSideStoneIndexByDouble(int p, int colour) {
    for (int q : Around(p)) {
        if (OrgStoneAt(q) == colour && GetRoundSideStoneIndexByDoubleSub(q, colour) == 2) return q;
    }
    return CALC_NONE;
}

int CBadukCalcEngine::GetRoundSideStoneIndexByDoubleSub(int p, int colour) {
    return CountIf(Around(p), [&](int q) { return OrgStoneAt(q) == colour; });
}

int CBadukCalcEngine::GetRoundSideStoneIndex(int p, int colour) {
    for (int q : Around(p)) {
        if (OrgStoneAt(q) == colour) return q;
    }
    return CALC_NONE;
}
