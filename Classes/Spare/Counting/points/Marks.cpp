#include "Spare/Counting/PointStudy.h"

int CCalcPointStudy::IsSideAttachPointByDoubleDansu(int p) { return AnyIn(Beside(p), m_DansuPairMap); }

int CCalcPointStudy::IsLinkedDoubleDansuIndex(int p, int* partner) {
    const int q = m_DansuPairPoint[p];
    if (!IsEnablePoint(q) || m_DansuPairPoint[q] != p) return 0;
    *partner = q;
    return 1;
}

int CCalcPointStudy::IsNotSideSSangRipCheckPoint(int p) { return AnyIn(Beside(p), m_SSangLipCutMap); }

int CCalcPointStudy::IsNoneCheckCalcAddStoneFlag(int p) { return AnyIn(Beside(p), m_LineTwoAtariFillMap); }

int CCalcPointStudy::IsSidePreYangDansuPoint(int p) {
    return m_PreYangDansuMap[p] || AnyIn(Beside(p), m_PreYangDansuMap);
}

// Whether no stone has been filled in beside p.
int CCalcPointStudy::IsClosePointByAddInputPoint(int p) { return !AnyIn(Beside(p), m_FillMarkMap); }

// Whether a capture has been settled beside p.
int CCalcPointStudy::IsFourCornerPreDansuPoint(int p) { return AnyIn(Beside(p), m_DansuDeleteMap); }

// Whether no capture of that colour has been settled around p.
int CCalcPointStudy::IsCheckPrevDansuInputStone(int p, int colour) {
    return !AnyOf(Ring(p), [&](int q) { return m_DansuDeleteMap[q] && m_DansuDeleteColorMap[q] == colour; });
}

// Whether the same capture is listed already.
int CCalcPointStudy::IsPreDeadStoneInfoCheck(const DEAD_READY_INFO* record) {
    return AnyOf(std::span(m_DeadStone, m_nDeadStoneCount), [record](const auto& listed) {
        return listed.m_nStones == record->m_nStones && listed.m_nColor == record->m_nColor &&
               listed.m_nCapturePoint == record->m_nCapturePoint;
    });
}

int CCalcPointStudy::IsOtherStoneSideOnDeadList(const DEAD_READY_INFO* first, int count, int p) {
    if (count < 1 || IsCornerSideSidePoint(first->m_nCapturePoint)) return 0;
    return AnyOf(std::span(first, count), [&](const auto& record) { return IsAttachPoint(p, record.m_nStone); });
}

// Whether a single stone that is listed for capture stands beside p.
int CCalcPointStudy::IsEdgeDeadIndex(int p) {
    return AnyOf(std::span(m_DeadStone, m_nDeadStoneCount),
                 [&](const auto& record) { return record.m_nStones == 1 && IsAttachPoint(p, record.m_nStone); });
}

int CCalcPointStudy::GetPreCheckSelfPosIndex(int p, int*) {
    return HasPoint(std::span(m_SelfDead, m_nSelfDeadCount), p);
}

// Whether p is the last liberty after a self-atari, and where that is played.
int CCalcPointStudy::GetPreCheckSelfPosLastIndex(int p, int* played) {
    for (const SELF_DEAD_INFO& record : std::span(m_SelfDead, m_nSelfDeadCount)) {
        if (record.m_nLiberty != p) continue;
        *played = record.m_nPoint;
        return 1;
    }
    return 0;
}

// How many kos of the colour are beside the chain at p
int CCalcPointStudy::GetLinkedStonePaeCount(int p, int colour) {
    return SumOf(Chain(p, colour),
                 [&](int q) { return m_CheckMask[COUNTED_KOS][q] ? 0 : GetLinkedStonePaeCountSub(q, colour); });
}

// Whether one of the marked stones touches a ko and is on the first line, or two of them touch one anywhere.
int CCalcPointStudy::IsThisStoneArrayAttachPaePoint(const int* map, int colour) {
    return SumOf(MarkedOne(map), [&](int p) {
               return !IsCrossPreCheckPaePointIndex(p, colour) ? 0 : IsSidePoint(p) ? 2 : 1;
           }) >= 2;
}

int CCalcPointStudy::IsInPaeStoneIndex(const uint8_t* mask) {
    return CountIf(Marked(m_PaeStoneMap), [mask](int p) { return mask[p] == 1; });
}

int CCalcPointStudy::GetCaptureStoneCount(const int* map) {
    return CountIf(Points(), [map](int p) { return map[p] > 0; });
}

// Whether every stone is in a cluster.
int CCalcPointStudy::IsProcess2EndCheck() {
    return AllOf(Points(),
                 [this](int p) { return StoneAt(p) == NO_STONE || m_DolMuriDoneMap[p] || m_MaskDeleteMap[p]; });
}

// Whether every point is in an area.
int CCalcPointStudy::CheckMakeDolMuriMapMaked() { return CountIn(Points(), m_MapInfo1[MAP_AREA]) == m_nPointCount; }

// The cluster to which the stone belonged in the previous merge pass
int CCalcPointStudy::IsPreStoneIndex(int p) {
    for (int c = 0; c < m_nPrevDolMuriCount; ++c) {
        if (m_PrevDolMuri[c].m_StoneMap[p]) return c;
    }
    return CALC_NONE;
}

int CCalcPointStudy::IsColorStoneAttachArea(int p, int colour) {
    return AnyOf(Beside(p), [&](int q) { return m_MapInfo2[MAP_COLOR][q] == colour; });
}

int CCalcPointStudy::IsDeathStoneSidePos(int p) { return AnyIn(Beside(p), m_MapInfo2[MAP_INSIDE_STONE]); }

// Whether the stones beside p, except those inside the shape, are all of one colour.
int CCalcPointStudy::IsBlackWhiteAttach(int p) {
    const auto has = [&](int colour) {
        return AnyOf(Beside(p), [&](int q) {
            return m_MapInfo3[MAP_STONE][q] && !m_ShapeMask[SHAPE_STONES][q] && m_MapInfo3[MAP_COLOR][q] == colour;
        });
    };
    return has(BLACK_STONE) != has(WHITE_STONE);
}

int CCalcPointStudy::IsFourDeathStone(int p) { return AnyIn(Beside(p), m_ShapeMask[SHAPE_POINTS]); }

int CCalcPointStudy::IsCheckPointSidePrevEmptyCheck(int p) { return AnyIn(Beside(p), m_CheckMask[EYE_AREAS]); }
