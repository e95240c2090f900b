/*
 * Answers questions about the points around p and spreads marks along chains. Some tests read
 * StoneAt and follow the working board, others read OrgStoneAt and see only the given position, so
 * swapping the two changes the answers. The chain walks only add marks, so the caller has to clear
 * m_CheckMask first. Lookups that return a point give CALC_NONE when they find none.
 */
#include "GameLogic/Counting/points/Points.h"

// Small questions that the settlement of ataris asks about a point.

// Marks the chain at p in m_CheckMask[GROWN_AREA], as it stands in the position given to the engine. See
// "stones in atari that must connect first lose the race".
void CCalcPoints::CheckFourDirStoneMask2SelfCall(int p, int depth) {
    // Past this depth the walk stops, so the tail of a very long chain can stay unmarked. p gets
    // its own mark only when a friendly neighbour looks back at it; a lone stone marks nothing.
    if (depth > 300) return;
    for (int q : Around(p)) {
        if (OrgStoneAt(q) == NO_STONE || OrgStoneAt(q) != OrgStoneAt(p) || m_CheckMask[GROWN_AREA][q]) continue;
        m_CheckMask[GROWN_AREA][q] = 1;
        CheckFourDirStoneMask2SelfCall(q, depth + 1);
    }
}

// COUNTED_KOS lets each marked point count once until the masks are cleared, so a second call for
// the same p and colour gives 0.
int CCalcPoints::GetLinkedStonePaeCountSub(int p, int colour) {
    int count = 0;
    for (int q : Around(p)) {
        if (!m_PaeCheckMap[q] || m_PaeCheckColorMap[q] != colour || m_CheckMask[COUNTED_KOS][q]) continue;
        m_CheckMask[COUNTED_KOS][q] = 1;
        ++count;
    }
    return count;
}

int CCalcPoints::IsRoundPreCheckPaeDeadPoint(int p) {
    return AnyOf(Diagonals(p), [this](int q) { return IsEnablePoint(q) && (m_PaeCheckMap[q] || m_PaeDeadMap[q]); });
}

int CCalcPoints::IsCrossPreCheckPaePointIndex(int p, int colour) {
    return AnyOf(Diagonals(p),
                 [&](int q) { return IsEnablePoint(q) && m_PaeCheckMap[q] && m_PaeCheckColorMap[q] == colour; });
}

// Whether the points around p nearly make it an eye of that colour
int CCalcPoints::IsAllSameColorHouse(int p, int colour, int except) {
    // The count must exceed this limit: all 3 neighbours in a corner, all 5 on the side, 7 of the
    // 8 inside. `except` counts as friendly whatever stands on it.
    const int enough = IsCornerPoint(p) ? 2 : IsSidePoint(p) ? 4 : 6;
    return CountIf(AllAround(p), [&](int q) { return q == except || StoneAt(q) == colour; }) > enough;
}

// p is passed as the exception, so each empty diagonal point is judged as if a stone of that
// colour already stood at p.
int CCalcPoints::GetCountCrossMakeHousePoint(int p, int colour) {
    return CountIf(Diagonals(p), [&](int q) { return StoneAt(q) == NO_STONE && IsAllSameColorHouse(q, colour, p); });
}

// Marks the points beside a settled capture. A point beside two captures of the same colour is filled.
void CCalcPoints::SingleIndexAddProcess(int p, int colour) {
    // The first colour to reach a point keeps it: a later capture of the other colour changes
    // nothing there, and one of the same colour plays the stone.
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

int CCalcPoints::IsPreSingleDeadReadyInfo(int, int p) {
    return AnyOf(std::span(m_DeadStone, m_nDeadStoneCount), [&](const DEAD_READY_INFO& record) {
        return record.m_nStones == 1 && IsDirPoint(p, record.m_nCapturePoint);
    });
}

int CCalcPoints::GetRoundSameColorStoneCount(int p, int colour, bool withDiagonals) {
    const auto own = [&](int q) { return StoneAt(q) == colour; };
    return withDiagonals ? CountIf(AllAround(p), own) : CountIf(Around(p), own);
}

int CCalcPoints::IsOtherCrossOtherColorIndex(int p, int colour) {
    const auto [right_up, left_up, left_down, right_down] = Diagonals(p);
    return (StoneAt(right_up) == colour && StoneAt(left_down) == colour) ||
           (StoneAt(left_up) == colour && StoneAt(right_down) == colour);
}

// Stricter than IsAllSameColorHouse: it holds only away from the edge, tolerates one enemy on the
// diagonals, and wants all four direct neighbours except `except` in that colour.
int CCalcPoints::IsAllSameColorHouseOverFour(int p, int colour, int except) {
    const int other = GetAntiColor(colour);
    if (IsSidePoint(p) || IsCornerPoint(p)) return 0;
    if (CountIf(Diagonals(p), [&](int q) { return OrgStoneAt(q) == other; }) > 1) return 0;
    return !AnyOf(Around(p), [&](int q) { return q != except && OrgStoneAt(q) != colour; });
}

int CCalcPoints::IsOtherColorPointByDir(int p, int colour, int except) {
    return AnyOf(Around(p), [&](int q) { return q != except && OrgStoneAt(q) == colour; });
}

// Whether a stone next to p on the first line, on the side away from `from`, would leave a tiger's mouth
int CCalcPoints::IsReverseSideHoguPoint(int p, int colour, int from) {
    // `far` mirrors `from` through p: with `from` 49 and p 50 it is 51.
    const int inward = Inward(p), far = 2 * p - from;
    if (IsCornerPoint(far)) return 0;
    if (IsEnablePoint(far) && GetCountRoundSameColorEmpty(far, colour, p) > 1) return 1;
    if (inward == 0) return 0;
    const int inner = far + inward;
    if (std::abs(from - p) == std::abs(inward) || !IsEnablePoint(inner)) return 0;
    if (StoneAt(far) != NO_STONE || StoneAt(inner) != NO_STONE) return 0;
    const CCalcSnapshot trial(this);
    m_pBadukEngine->CalcAddStone(far, colour, false);
    return IsCheckHoGuPointOnly(inner, colour);
}

int CCalcPoints::IsSideSSangLipPoint(int p, int colour, int*, int* joint) {
    if (!IsSidePoint(p)) return 0;
    const auto own = [&](int step) { return StoneAt(p + step) == colour; };
    for (int i = 0; i < 4; ++i) {
        // Each case has four offsets in the table, forming two pairs. One pair is enough, but both
        // of its stones must be friendly.
        const int* pairs = SSANGLIP_CHECK_ARRAY + 4 * i;
        const int point = p + SSANGLIP_CHECK_ARRAY2[i];
        if (!IsEnablePoint(point) || StoneAt(point) != NO_STONE) continue;
        if (!(own(pairs[0]) && own(pairs[1])) && !(own(pairs[2]) && own(pairs[3]))) continue;
        if (joint) *joint = point;
        return 1;
    }
    return 0;
}

int CCalcPoints::IsSafeSameColorPoint(int p, int colour) {
    if (!IsEnablePoint(p)) return 0;
    const int others = GetRoundSameColorStoneCount(p, GetAntiColor(colour), true);
    return others <= (IsSidePoint(p) || IsCornerPoint(p) ? 0 : 1);
}

int CCalcPoints::IsOnlyColorPoint(int p, int colour) {
    return GetRoundSameColorStoneCount(p, GetAntiColor(colour), false) == 0;
}

int CCalcPoints::IsCrossPreYangDansuPoint(int p, int colour) {
    for (int q : Diagonals(p)) {
        if (IsEnablePoint(q) && m_PreYangDansuMap[q] && m_PreYangDansuColorMap[q] == colour) return q;
    }
    return CALC_NONE;
}

int CCalcPoints::IsPerfectSameColorPoint(int p, int colour) {
    return IsEnablePoint(p) && !AnyOf(AllAround(p), [&](int q) { return IsEnablePoint(q) && StoneAt(q) != colour; });
}

// For three stones in a row, asking from an end gives the middle one, which has two friends beside
// it. Asking from the middle gives CALC_NONE, and SettleChain then uses that stone itself.
int CCalcPoints::GetRoundSideStoneIndexByDouble(int p, int colour) {
    for (int q : Around(p)) {
        if (OrgStoneAt(q) == colour && GetRoundSideStoneIndexByDoubleSub(q, colour) == 2) return q;
    }
    return CALC_NONE;
}

int CCalcPoints::GetRoundSideStoneIndexByDoubleSub(int p, int colour) {
    return CountIf(Around(p), [&](int q) { return OrgStoneAt(q) == colour; });
}

int CCalcPoints::GetRoundSideStoneIndex(int p, int colour) {
    for (int q : Around(p)) {
        if (OrgStoneAt(q) == colour) return q;
    }
    return CALC_NONE;
}

// Marks the chain of p, and the stones that touch it diagonally across two empty points.
void CCalcPoints::CheckFourDirFlag1SelfCall(int p, int, int) {
    // The caller sets m_nCheckColor beforehand. The array serves as queue and result, and `seen`
    // lets each point in once, so 361 places suffice for a 19x19 board.
    uint8_t* mask = m_CheckMask[GROWN_STONES];
    std::array<int16_t, 361> chain;
    BytePlane seen = {};
    int count = 0;
    chain[count++] = static_cast<int16_t>(p);
    seen[p] = 1;
    for (int i = 0; i < count; ++i) {
        for (int q : Around(chain[i])) {
            if (StoneAt(q) != m_nCheckColor || seen[q]) continue;
            seen[q] = mask[q] = 1;
            chain[count++] = static_cast<int16_t>(q);
        }
    }
    // This goes one step only: a stone reached diagonally is marked, but its own chain is not
    // followed.
    for (int i = 0; i < count; ++i) {
        for (int q : Diagonals(chain[i])) {
            if (StoneAt(q) == m_nCheckColor && IsOpenDiagonal(chain[i], q)) mask[q] = 1;
        }
    }
}

int CCalcPoints::GetCountRoundSameColorEmpty(int p, int colour, int except) {
    return CountIf(Around(p), [&](int q) {
        return q != except && StoneAt(q) == NO_STONE && GetAllSameColorPointByCount(q, colour) > 1;
    });
}

int CCalcPoints::GetAllSameColorPointByCount(int p, int colour) {
    // Any enemy contact gives -1, which fails the test for more than one friend in
    // GetCountRoundSameColorEmpty.
    if (AnyOf(Around(p), [&](int q) { return StoneAt(q) == GetAntiColor(colour); })) return -1;
    return CountIf(Around(p), [&](int q) { return StoneAt(q) == colour; });
}
