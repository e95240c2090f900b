/*
 * Grows living clusters anew over the eyeless clusters that they enclose.
 * SearchAllNoneHouseGroupByInside looks for a cluster without eyes that has a single link. If that
 * link lives by its eyes, it is flooded again from one of its stones, across the eyeless stones,
 * and the result replaces what it covers. If the link has no eyes either, only the liberties of
 * the eyeless cluster are listed. The floods share m_CheckMask and m_ShapeMask, so these are
 * cleared before marks are set.
 */
#include "Spare/Counting/StepStudy.h"

// The mark of eye space that is found by growing a cluster anew
static constexpr int kRegrownEyeSpace = 2;

// Lists the liberties of c, area by area.
void CCalcStepStudy::MakeEmptyListByTwoGroup(int c) {
    ResetDeathFlagAll();
    ClearCheckMask();
    for (int p : Stones(c)) MakeMaskCheckFourSide(p);
    for (int p : Marked(m_CheckMask[SEEN_SPACES])) {
        if (m_CheckMask[FLOOD_VISITED][p]) continue;
        ResetProcessMask2();
        Grow(p);
        EMPTY_AREA_INFO area{};
        area.m_nSize = MakeAllEmtpyMaskGroup();
        area.m_nShape = GetMask2Shape();
        area.m_nSeed = p;
        area.m_nLast = GetLastEmptyMaskNum();
        Append(m_DolMuri[c].m_nEmptyAreaCount, m_DolMuri[c].m_EmptyArea, area);
    }
}

// One step of the growth, which passes over the stones of the shape under test
void CCalcStepStudy::CheckFourDeathMask3(int c, int p) {
    const int colour = ColorOf(c);
    uint8_t* area = m_CheckMask[FLOOD_AREA];
    for (int q : Beside(p)) {
        if (StoneAt(q) == colour) {
            m_CheckMask[GROWN_STONES][q] = area[q] = 1;
        } else if (StoneAt(q) == NO_STONE) {
            // An empty point counts as a liberty even when the growth does not go on through it.
            m_CheckMask[FLOOD_EMPTY][q] = 1;
            if (m_RoundPower[q].m_nOwner == colour || IsFourDeathStone(q)) area[q] = 1;
        } else if (m_ShapeMask[SHAPE_POINTS][q]) {
            // An enemy stone outside the shape under test gets no mark, so the growth stops there.
            m_CheckMask[FLOOD_INSIDE][q] = area[q] = 1;
        }
    }
    for (int q : Across(p)) {
        if (StoneAt(q) == colour && IsOpenDiagonal(p, q)) m_CheckMask[GROWN_STONES][q] = area[q] = 1;
    }
}

// Rates p as eye space for colour. In the middle of the board one hostile diagonal still gives 2
// and two give 0, while on an edge a single one gives 0. Stones in m_InsideStoneMap are not
// hostile, so that map has to be filled first.
int CCalcStepStudy::GetEnableEmptyType2(int c, int p, int colour) {
    const auto hostile = [&](int q) { return StoneAt(q) == GetAntiColor(colour) && !m_DolMuri[c].m_InsideStoneMap[q]; };
    if (AnyOf(Beside(p),
              [&](int q) { return hostile(q) || (StoneAt(q) == NO_STONE && m_RoundPower[q].m_nOwner != colour); }))
        return 0;
    return CountIf(Across(p), hostile) < (IsOnEdge(p) ? 1 : 2) ? kRegrownEyeSpace : 0;
}

void CCalcStepStudy::CheckOneDolMuriByEmpty2(int c) {
    for (int p : Marked(m_DolMuri[c].m_EmptyMap))
        m_DolMuri[c].m_AbleEmptyMap[p] = static_cast<uint8_t>(GetEnableEmptyType2(c, p, ColorOf(c)));
    ListEyeSpace(c);
}

// Grows c from its stone at p, and replaces all clusters that it covers.
void CCalcStepStudy::ResearchGroupByInside(int c, int p) {
    if (StoneAt(p) != ColorOf(c)) return;
    std::memset(m_PrevDolMuri, 0, sizeof m_PrevDolMuri);
    // Starting from a copy keeps the fields of c that are not worked out again below.
    DOLMURI_INFO& grown = m_PrevDolMuri[0] = m_DolMuri[c];
    m_CheckMask[GROWN_STONES][p] = m_CheckMask[FLOOD_AREA][p] = 1;
    const int points = FloodMask(m_CheckMask[FLOOD_AREA], [&](int q) { CheckFourDeathMask3(c, q); });
    grown.m_nStoneCount = GetCheckFlag1Count();
    grown.m_nLibertyCount = GetCheckFlag2Count();
    // This includes enclosed enemy stones: an area of 20 points with 12 own stones gives 8.
    grown.m_nAreaEmptyCount = points - grown.m_nStoneCount;
    std::copy_n(m_CheckMask[GROWN_STONES], CALC_POINT_MAX, grown.m_StoneMap);
    std::copy_n(m_CheckMask[FLOOD_AREA], CALC_POINT_MAX, grown.m_AreaMap);
    std::copy_n(m_CheckMask[FLOOD_EMPTY], CALC_POINT_MAX, grown.m_EmptyMap);
    std::copy_n(m_CheckMask[FLOOD_INSIDE], CALC_POINT_MAX, grown.m_InsideStoneMap);

    // The clusters have new numbers now, so each link is found again by one of its stones.
    std::vector<std::pair<LINK_GROUP_INFO, int>> links;
    for (int k : Links(c)) links.emplace_back(*LinkTo(c, k), FirstPoint(m_DolMuri[k].m_StoneMap));
    DeletePrevDolMuriByNew(0);
    grown.m_nLinkCount = 0;
    for (auto& [link, stone] : links) {
        link.m_nGroupIndex = OwnerOf(stone);
        if (IsEnableGroup(link.m_nGroupIndex)) Append(grown.m_nLinkCount, grown.m_LinkGroup, link);
    }
    if (m_nDolMuriCount == CALC_GROUP_MAX) return;
    m_DolMuri[m_nDolMuriCount] = grown;
    // The count is already raised when the call runs, so the new cluster is part of the list by
    // then.
    CheckOneDolMuriByEmpty2(m_nDolMuriCount++);
}

void CCalcStepStudy::CheckAllNoneHouseGroupByInside(int inside, int c) {
    ResetDeathFlagAll();
    ClearCheckMask();
    for (int p : Stones(inside)) m_ShapeMask[SHAPE_POINTS][p] = 1;
    ResearchGroupByInside(c, FirstPoint(m_DolMuri[c].m_StoneMap));
}

// Merges every eyeless cluster into the living one around it.
void CCalcStepStudy::SearchAllNoneHouseGroupByInside() {
    for (int before = CALC_GROUP_MAX + 1; m_nDolMuriCount < before;) {
        before = m_nDolMuriCount;
        for (int c : Clusters()) {
            const List links = Links(c);
            if (EyesOf(c) != 0 || links.size() != 1) continue;
            if (LivesByEyes(links[0])) {
                CheckAllNoneHouseGroupByInside(c, links[0]);
                // The merge has changed the cluster numbers, so the scan has to start again.
                break;
            }
            if (EyesOf(links[0]) != 0) continue;
            // With the count at 0, Append writes the list from its start instead of adding to an
            // old one.
            m_DolMuri[c].m_nEmptyAreaCount = 0;
            MakeEmptyListByTwoGroup(c);
        }
    }
}
