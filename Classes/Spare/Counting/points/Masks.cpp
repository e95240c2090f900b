#include "Spare/Counting/PointStudy.h"

int CCalcPointStudy::GetCheckFlag1Count() { return CountMask(m_CheckMask[GROWN_STONES]); }

int CCalcPointStudy::GetCheckFlag2Count() { return CountMask(m_CheckMask[FLOOD_EMPTY]); }

int CCalcPointStudy::GetCheckFlag3Count() { return CountMask(m_CheckMask[FLOOD_INSIDE]); }

int CCalcPointStudy::GetCheckFlag4Count() { return CountMask(m_CheckMask[FLOOD_AREA]); }

int CCalcPointStudy::GetProcessMask1Count() { return CountMask(m_CheckMask[FLOOD_VISITED]); }

int CCalcPointStudy::GetProcessMask2Count() { return CountMask(m_CheckMask[GROWN_AREA]); }

int CCalcPointStudy::GetProcessMask4Count() { return CountMask(m_CheckMask[FLOOD_ORG_LIBERTIES]); }

int CCalcPointStudy::GetDeathMask1Count() { return CountMask(m_ShapeMask[SHAPE_POINTS]); }

int CCalcPointStudy::GetDeathMask2Count() { return CountMask(m_ShapeMask[SHAPE_STONES]); }

int CCalcPointStudy::GetDeathMask5Count() { return CountMask(m_ShapeMask[SHAPE_THIS_PART]); }

int CCalcPointStudy::GetCheckFlag2SpaceCount() {
    return GetCheckFlag2Count() - CountIn(Marked(m_CheckMask[FLOOD_EMPTY]), m_CheckMask[GROWN_STONES]);
}

// The first point of the area grown last
int CCalcPointStudy::GetVSHousePoint() { return FirstPoint(m_CheckMask[GROWN_AREA]); }

// The last point of the area grown last, 0 if it has none
int CCalcPointStudy::GetLastEmptyMaskNum() {
    const List area = Marked(m_CheckMask[GROWN_AREA]);
    return area.empty() ? 0 : area.back();
}

// How many points of the area grown last lie between both colours
int CCalcPointStudy::GetSideBySideMaskNum() {
    return CountIf(Marked(m_CheckMask[GROWN_AREA]), [this](int p) { return IsSideBySideStone(p); });
}

void CCalcPointStudy::ResetCheckFlag1() { ClearMask(m_CheckMask[GROWN_STONES]); }

void CCalcPointStudy::ResetCheckFlag2() { ClearMask(m_CheckMask[FLOOD_EMPTY]); }

void CCalcPointStudy::ResetCheckFlag3() { ClearMask(m_CheckMask[FLOOD_INSIDE]); }

void CCalcPointStudy::ResetCheckFlag4() { ClearMask(m_CheckMask[FLOOD_AREA]); }

void CCalcPointStudy::ResetProcessMask1() { ClearMask(m_CheckMask[FLOOD_VISITED]); }

void CCalcPointStudy::ResetProcessMask2() { ClearMask(m_CheckMask[GROWN_AREA]); }

void CCalcPointStudy::ResetProcessMask3() {
    ClearMask(m_CheckMask[EYE_AREAS]);
    m_nHouseMaskCluster = -1;
}

void CCalcPointStudy::ResetDeathFlagAll() { std::memset(m_ShapeMask, 0, sizeof m_ShapeMask); }

void CCalcPointStudy::ResetAddDeathFlagAll() {
    ClearMask(m_DeadStoneMap);
    ClearMask(m_DeadAreaMap);
}

void CCalcPointStudy::ConvertMask1_To_MuriCheck() {
    for (int p : Marked(m_CheckMask[GROWN_STONES])) m_DolMuriDoneMap[p] = 1;
}

void CCalcPointStudy::ChnageMask2ToMask1() {
    for (int p : Marked(m_CheckMask[GROWN_AREA])) m_CheckMask[FLOOD_VISITED][p] = 1;
}

// Marks the group that the rules engine walked last as handled.
void CCalcPointStudy::PreReattackSetCheckMask() {
    for (int p : Marked(m_pBadukEngine->m_pBadukPan->m_CheckMask)) m_CheckMask[HANDLED_STONES][p] = 1;
}

// The chain at p, including diagonal steps. Clears the masks first.
CCalcStudyBase::List CCalcPointStudy::Chain(int p, int colour) {
    ClearCheckMask();
    m_nCheckPoint = p;
    m_nCheckColor = colour;
    if (colour == NO_COLOR) return {};
    m_CheckMask[GROWN_STONES][p] = 1;
    CheckFourDirFlag1SelfCall(p, 0, m_nPointCount);
    return Marked(m_CheckMask[GROWN_STONES]);
}

// `points` needs room for a whole board.
int CCalcPointStudy::GetLinkedStoneArrayByThisStone(int p, int* count, int* points) {
    const List chain = Chain(p, OrgStoneAt(p));
    std::copy(chain.begin(), chain.end(), points);
    return *count = static_cast<int>(chain.size());
}

// One step of the flood of Chain(), in the plane of the stones or in that of the inside.
void CCalcPointStudy::MarkJoinedStones(int p, int plane) {
    for (int q : Ring(p)) {
        if (StoneAt(q) == m_nCheckColor && (IsDirPoint(p, q) || IsOpenDiagonal(p, q))) m_CheckMask[plane][q] = 1;
    }
}

void CCalcPointStudy::CheckFourDirFlag1(int p) { MarkJoinedStones(p, GROWN_STONES); }

void CCalcPointStudy::CheckFourDirFlag3(int p) { MarkJoinedStones(p, FLOOD_INSIDE); }

void CCalcPointStudy::CheckFourDirStoneMask2(int p) {
    for (int q : Beside(p)) {
        if (OrgStoneAt(q) != NO_STONE && OrgStoneAt(q) == OrgStoneAt(p)) m_CheckMask[GROWN_AREA][q] = 1;
    }
}

// Marks the liberties of p on both boards, with captures on the first line if asked for.
void CCalcPointStudy::CheckFourDirMask1(int p, bool withFills) {
    for (int q : Beside(p)) {
        if (StoneAt(q) == NO_STONE || (withFills && m_SideDansuMap[q])) m_CheckMask[FLOOD_VISITED][q] = 1;
        if (OrgStoneAt(q) == NO_STONE) m_CheckMask[FLOOD_ORG_LIBERTIES][q] = 1;
    }
}

// Adds p to the area that is being grown.
void CCalcPointStudy::Grow(int p) { m_CheckMask[GROWN_AREA][p] = m_CheckMask[FLOOD_VISITED][p] = 1; }

// Adds p to the shape under test, and to what its flood has reached.
void CCalcPointStudy::AddToShape(int p, uint8_t* reached) {
    m_ShapeMask[SHAPE_POINTS][p] = reached[p] = 1;
    if (StoneAt(p) != NO_STONE) m_ShapeMask[SHAPE_STONES][p] = 1;
}

// Marks the liberties of p. CheckFourDirMask4 and MakeAllEmtpyMaskGroup grow an area over such marks.
void CCalcPointStudy::MakeMaskCheckFourSide(int p) {
    for (int q : Beside(p)) {
        if (StoneAt(q) == NO_STONE) m_CheckMask[SEEN_SPACES][q] = 1;
    }
}

void CCalcPointStudy::CheckFourDirMask4(int p) {
    for (int q : Beside(p)) {
        if (m_CheckMask[SEEN_SPACES][q]) Grow(q);
    }
}

int CCalcPointStudy::MakeAllEmtpyMaskGroup() {
    return FloodMask(m_CheckMask[GROWN_AREA], [this](int p) { CheckFourDirMask4(p); });
}

void CCalcPointStudy::CheckFourDirMask2(int c, int p) {
    const DOLMURI_INFO& cluster = m_DolMuri[c];
    for (int q : Beside(p)) {
        const bool owned = cluster.m_AbleEmptyMap[q] || m_RoundPower[q].m_nOwner == cluster.m_nColor;
        if (StoneAt(q) == NO_STONE ? owned : cluster.m_AbleEmptyMap2[q] != 0) Grow(q);
    }
}

// Grows the area over the stones inside c.
int CCalcPointStudy::CheckAllDeathMask(int c) {
    return FloodMask(m_CheckMask[GROWN_AREA], [&](int p) { CheckFourDirMask2_2(c, p); });
}

// Grows the area over empty points. Returns its size, or CALC_NONE if it meets the other colour.
int CCalcPointStudy::CheckAllEmptyHouseMask2(int c, int colour) {
    bool closed = true;
    const int size =
        FloodMask(m_CheckMask[GROWN_AREA], [&](int p) { closed &= CheckFourDirMaskByHouse2(c, p, colour) != 0; });
    return closed ? size : int{CALC_NONE};
}

// Like CheckAllEmptyHouseMask2, but leaves out the eyes that are counted already.
int CCalcPointStudy::CheckAllEmptyHouseMask3(int c, int colour) {
    bool closed = true;
    const int size =
        FloodMask(m_CheckMask[GROWN_AREA], [&](int p) { closed = closed && CheckFourDirMaskByHouse3(c, p, colour); });
    return closed ? size : int{CALC_NONE};
}

// The size of the eye space around p
int CCalcPointStudy::GetAbleEmptyCountBySide(int c, int p) {
    ClearMask(m_CheckMask[THIS_SPACE]);
    m_CheckMask[THIS_SPACE][p] = m_CheckMask[SEEN_SPACES][p] = 1;
    return FloodMask(m_CheckMask[THIS_SPACE], [&](int q) { GetAbleEmptyCountBySideSub(c, q); });
}

int CCalcPointStudy::GetDeathMaskGroupCountSub() {
    return FloodMask(m_ShapeMask[SHAPE_THIS_PART], [this](int p) { CheckFourDeadMaskSub1(p); });
}

// How many visited diagonals of p the other side has cut off
int CCalcPointStudy::CountCrossCuts(int c, int p) {
    return CountIf(Across(p), [&](int q) {
        return m_CheckMask[FLOOD_VISITED][q] &&
               AllOf(Between(p, q), [&](int r) { return StoneAt(r) == GetAntiColor(ColorOf(c)); });
    });
}

int CCalcPointStudy::GetProcessMask1CountByCrossSub(int c, int p) { return CountCrossCuts(c, p) > 0; }

int CCalcPointStudy::GetProcessMask1CountByCross(int c) {
    return CountIf(Marked(m_CheckMask[FLOOD_VISITED]), [&](int p) { return CountCrossCuts(c, p) == 1; });
}
