#pragma once

#include <numeric>
#include <vector>

#include "GameLogic/Counting/BadukCalcEngine.h"

// What a study notes about a cluster beyond its record
struct ClusterNotes {
    BytePlane m_EmptyPointTypeMap;   // 1 at one-point eyes where a stone of the cluster recaptures several stones
    BytePlane m_EmptyPointGroupMap;  // the other cluster beside that eye
    int m_nEmptyPointTypeCount;
    BytePlane m_DansuStoneMap;  // stones that stand in atari
    int m_nDansuStoneCount;
    int m_CapturePoint[CALC_LIST_MAX];  // by link: moves that the linked cluster needs to take this one
    BytePlane m_CandidateMap;           // points of a large dead cluster that the other side does not watch
    int m_bCandidate;                   // 1: m_CandidateMap has been filled
};

struct RoundPowerNotes {
    int m_nBlackRound, m_nWhiteRound;
    int m_nRoundResult;  // a ROUND_ code
};

inline constexpr int ROUND_NOBODY = 0, ROUND_BLACK = 1, ROUND_WHITE = 7;

// No stage reads any of this, and each run starts with all of it cleared.
struct BadukCalcNotes {
    ClusterNotes m_Notes[CALC_GROUP_MAX];
    BytePlane m_NoEscapeMap;  // captures of single stones that give an atari without escape

    // stones played or taken off by Fills.cpp, and their colour
    BytePlane m_PaeStoneMap, m_LineTwoStraightMap;
    BytePlane m_SelfDeathFillMap, m_SelfDeathFillColorMap;
    BytePlane m_MaskDeleteMap, m_MaskDeleteColorMap;

    // the plain measure of power: the four rings around the stones, how far they carry, the sums
    IntPlane m_RoundMask[4], m_RoundCounter;
    BytePlane m_RoundVisited;
    RoundPowerNotes m_RoundSum[CALC_POINT_MAX];

    BytePlane m_FinalGroupMap;  // the cluster that MakeFinalMap has given a point to
    BytePlane m_FinalEmptyMap;  // neutral points of MakeFinalEmptyMap

    // marks that the caller sets
    BytePlane m_PreDeleteCheckMap;  // points that count as taken off
    BytePlane m_LastChangeMap;      // points that have changed
    IntPlane m_DiffMap;             // 1 where two counts differ

    BytePlane m_DiffVisited;  // points of m_DiffMap whose region was measured
    BytePlane m_DiffRegion;   // the region measured last
};

// Planes of m_CheckMask and m_ShapeMask, as the floods of a study use them
inline constexpr int FLOOD_EMPTY = 1, FLOOD_INSIDE = 2, FLOOD_AREA = 3, FLOOD_VISITED = 4, FLOOD_ORG_LIBERTIES = 7;
inline constexpr int SHAPE_THIS_PART = 4;

template <class List, class Test>
bool AllOf(const List& list, Test test) {
    return std::all_of(std::begin(list), std::end(list), test);
}

template <class List, class Value>
int SumOf(const List& list, Value value) {
    int sum = 0;
    for (const auto& entry : list) sum += value(entry);
    return sum;
}

// The first point or cluster that passes, or CALC_NONE
template <class List, class Test>
int FirstOf(const List& list, Test test) {
    const auto found = std::find_if(std::begin(list), std::end(list), test);
    return found == std::end(list) ? int{CALC_NONE} : *found;
}

// The place of a value in a list, or -1
template <class List>
int PlaceIn(const List& list, int value) {
    const auto found = std::find(std::begin(list), std::end(list), value);
    return found == std::end(list) ? -1 : static_cast<int>(found - std::begin(list));
}

template <class List>
bool Contains(const List& list, int value) {
    return PlaceIn(list, value) >= 0;
}

// Whether some record of the list is about p.
template <class List>
bool HasPoint(const List& list, int p) {
    return AnyOf(list, [p](const auto& entry) { return entry.m_nPoint == p; });
}

// How many of the points are marked
template <class List, class Mark>
int CountIn(const List& points, const Mark* plane) {
    return CountIf(points, [plane](int p) { return plane[p] != 0; });
}

template <class List, class Mark>
bool AnyIn(const List& points, const Mark* plane) {
    return CountIn(points, plane) > 0;
}

// The engine's data as lists, for the questions of the classes that follow. A cluster in a question must exist, and a
// point must be on the board.
class CCalcStudyBase : public CBadukCalcEngine, public BadukCalcNotes {
public:
    using List = std::vector<int>;  // of points or of clusters

    CCalcStudyBase() : BadukCalcNotes() { m_bOneLook = 1; }

    // Points of the board
    List Beside(int p) const;
    List Across(int p) const;  // the diagonal neighbours
    List Ring(int p) const;    // all eight neighbours
    List Marked(const uint8_t* plane) const;
    List MarkedOne(const int* plane) const;
    List Stones(int c) const { return Marked(m_DolMuri[c].m_StoneMap); }
    List EyePoints(int c) const;   // the empty points that count toward eyes
    List SelfAtaris(int c) const;  // liberties where its own stone would be in atari
    bool IsOnEdge(int p) const { return IsSidePoint(p) || IsCornerPoint(p); }
    int InwardOf(int side) const;  // the step away from that edge
    int AlongOf(int side) const { return IsLevelSide(side) ? 1 : m_nWidth; }
    int CountStones(const List& points, int colour) const;  // on the working board
    void Play(int p, int colour);                           // a move on the working board, with captures

    // Clusters, and those that a cluster refers to, as far as they exist
    List Clusters() const;
    List Links(int c) const;
    List CrossLinks(int c) const;
    List Insiders(int c) const;
    List Rivals(int c) const;  // opponents in races
    int OwnerOf(int p) { return GetLinkGroupByStone(CALC_NONE, p); }
    int ColorOf(int c) const { return m_DolMuri[c].m_nColor; }
    int EyesOf(int c) const { return m_DolMuri[c].m_nHouseNum; }
    bool IsDead(int c) const { return IsEnableGroup(c) && m_DolMuri[c].m_bDead; }
    bool HasTwoEyes(int c) const { return IsEnableGroup(c) && EyesOf(c) > 1; }
    bool LivesByEyes(int c) const { return HasTwoEyes(c) || (IsEnableGroup(c) && m_DolMuri[c].m_bLiveByHouse); }

    // The records of a cluster
    auto SelfPoints(int c) const { return Entries(m_DolMuri[c].m_nSelfPointInfoCount, m_DolMuri[c].m_SelfPointInfo); }
    auto FalseEyes(int c) const { return Entries(m_DolMuri[c].m_nOkZipCount, m_DolMuri[c].m_OkZip); }
    auto ReadyFalseEyes(int c) const { return Entries(m_DolMuri[c].m_nReadyOkZipCount, m_DolMuri[c].m_ReadyOkZip); }
    auto Ataris(int c) const { return Entries(m_DolMuri[c].m_nDansuPointCount, m_DolMuri[c].m_DansuPoint); }
    auto AreaAtaris(int c) const { return Entries(m_DolMuri[c].m_nAtariPointCount, m_DolMuri[c].m_AtariPoint); }
    auto LifeAtaris(int c) const { return Entries(m_DolMuri[c].m_nLifeDansuCount, m_DolMuri[c].m_LifeDansu); }
    auto SafeAtaris(int c) const { return Entries(m_DolMuri[c].m_nNoDeadDansuCount, m_DolMuri[c].m_NoDeadDansu); }
    auto CrossTrials(int c) const { return Entries(m_DolMuri[c].m_nCrossTrialCount, m_DolMuri[c].m_CrossTrial); }
    auto SecondLineAtaris(int c) const {
        return Entries(m_DolMuri[c].m_nSecondLineCrossCount, m_DolMuri[c].m_SecondLineCross);
    }
    auto Joints(int c) const { return Entries(m_DolMuri[c].m_nChocChocCount, m_DolMuri[c].m_ChocChoc); }
    auto MirroredJoints(int c) const {
        return Entries(m_DolMuri[c].m_nChocChocByOtherCount, m_DolMuri[c].m_ChocChocByOther);
    }
    auto EyeAreas(int c) const { return Entries(m_DolMuri[c].m_nEmptyAreaCount, m_DolMuri[c].m_EmptyArea); }
    auto MakeEyes(int c) const { return Entries(m_DolMuri[c].m_nMakeHousePointCount, m_DolMuri[c].m_MakeHousePoint); }
    auto OpenFills(int c) const { return Entries(m_DolMuri[c].m_nOpenHouseAddCount, m_DolMuri[c].m_OpenHouseAdd); }
    auto AddedStones(int c) const { return Entries(m_DolMuri[c].m_nAddStoneCount, m_DolMuri[c].m_AddStone); }
    auto StoneGroups(int c) const { return Entries(m_DolMuri[c].m_nStoneGroupCount, m_DolMuri[c].m_StoneGroup); }
    auto Races(int c) const { return Entries(m_DolMuri[c].m_nRaceResult, m_DolMuri[c].m_HouseBattle); }
    auto SekiPartners(int c) const { return Entries(m_DolMuri[c].m_nBigGroupCount, m_DolMuri[c].m_BigGroup); }
    const LINK_GROUP_INFO* LinkTo(int c, int t);  // null without one
    const SELF_POINT_INFO* SelfPointAt(int c, int p) const;
    const HOUSE_BATTLE_INFO* RaceWith(int c, int t) const;

private:
    List OnBoard(std::span<const int> points) const;
    template <class Records, class Member>
    List Named(const Records& records, Member member) const;
};
