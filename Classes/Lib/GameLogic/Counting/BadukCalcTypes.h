#pragma once

#include <algorithm>
#include <cstdint>
#include <cstring>
#include <span>
#include <type_traits>

#include "GameLogic/BadukEngine.h"
#include "GameLogic/Counting/BadukCalcCodes.h"

// The records of the counting engine. A "cluster" (dolmuri) is what it judges as one: stones of one colour that hang
// together, and the empty points they enclose. Points are indices of the padded grid of BadukEngine.h; small numbers
// are named in BadukCalcCodes.h. All records are plain data; a cluster takes 36 KB, so none of them belongs on the
// stack.
//
// Words: pan is a board, hogu a tiger's mouth, chocchoc a connection point where the other side can cut, ssanglip a
// bamboo joint, dansu an atari, yang dansu a double one, yundansu a chase, pae a ko, reattack a snapback, okzip a false
// eye, house an eye, able empty a point of the eye space, self point a liberty where the cluster would put itself in
// atari, susang and house battle a race, big a seki, newtral a neutral point, gyega the count, kwi a corner.
//
// In the comments of all these folders, a name in quotation marks is that of a kept position
// (Tests/gamelogic/positions), which the rule beside it decides. The README tells more.

enum { CALC_POINT_MAX = 441, CALC_GROUP_MAX = 24, CALC_LIST_MAX = 8, CALC_NONE = 0xffff };
typedef uint8_t BytePlane[441];
typedef uint16_t WordPlane[441];
typedef int IntPlane[441];
// clang-format off
// planes of m_MapInfo1 to 3
enum { MAP_COLOR, MAP_AREA, MAP_STONE, MAP_EMPTY, MAP_INSIDE_STONE, MAP_ABLE, MAP_ABLE2, MAP_GROUP };

struct POINT_GROUP_INFO { int m_nPoint; int m_nGroup; };  // a point and the cluster on the other side, 0xffff none
struct POINT_VALUE_INFO { int m_nPoint; int m_nValue; };  // a point and a number of stones
struct ATARI_POINT_INFO { int m_nPoint; int m_nColor; int m_nGroup; };  // entry of m_AtariPoint
struct OPEN_HOUSE_INFO { int m_nPoint; int m_nPartner; };  // entry of m_OpenHouseAdd: filled point, partner point
struct INSIDE_GROUP_INFO { int m_nGroup; };  // a cluster lying inside
struct BIG_INFO { int m_nKind; int m_nGroup; };  // seki partner: SEKI_BY_SHAPE or SEKI_BY_LIBERTIES
struct SELF_DEAD_INFO { int m_nPoint; int m_nColor; int m_nStones; int m_nLiberty; };  // self-atari record of stage 1
struct SECOND_LINE_INFO { int m_nPoint; int m_nGroup; int m_nCrossGroup; };  // entry of m_SecondLineCross
struct ROUND_POWER_INFO { int m_nOwner; };  // colour that owns the point, 0 none
// clang-format on

struct HOUSE_BATTLE_INFO {  // one race of a cluster
    int m_nTarget;          // the opponent
    int m_nRestSu;          // the opponent's race value times its eye-space factor
    int m_nTargetLiberty;   // the opponent's m_nLibertyCount at that time
};

struct EMPTY_AREA_INFO {    // one area of the eye space
    int m_nSize;            // points
    int m_nSideStoneCount;  // points with stones of both colours beside them; only stage 4 counts them
    int m_nShape;           // an AREA_ code
    int m_bValid;           // 1 in a used entry
    int m_nSeed;            // the point the area was grown from
    int m_nLast;            // its last point in board order
};

struct LINK_GROUP_INFO {                // link to a touching cluster of the other colour
    int m_nGroupIndex;                  // the linked cluster
    int m_nLinkType;                    // LINK_ENCLOSED or LINK_SHARED
    int m_nSelfPointCount;              // self points on this link
    int m_nRoundPointCount;             // points of m_RoundPointMap
    BytePlane m_RoundPointMap;          // liberties that touch both colours and lead to this link
    BytePlane m_LinkSelfPointTypeMap;   // PLAIN_POINT or SELF_POINT, of each round point
    BytePlane m_LinkSelfPointGroupMap;  // partner cluster of each self point
};

struct CROSS_LINK_INFO {  // diagonal link to a cluster of the same colour
    int m_nGroup;         // the linked cluster
    int m_nOwnStone;      // own stone of the diagonal pair
    int m_nOtherStone;    // the other stone; 0 in a link found by area
    uint8_t m_bOneEmpty;  // 1 when a point next to both stones is empty
};

struct OKZIP_INFO {            // false eye; make one with NewOkZip
    int m_nPoint;              // the point
    int m_nKind;               // an OKZIP_ code; 0: not classed
    uint16_t m_Target[4];      // the clusters that make it false, 0xffff none
    uint16_t m_TargetPair[2];  // copy of targets 0 and 1 when both sides are known
    int m_TargetWeak[4];       // 1: this target links only to the owner and has fewer than two eyes
    int m_TargetPoint[8];      // where the targets were found; only 0 to 3 are read
};

struct SELF_POINT_INFO {  // self point; those on the first line have only point, owner, partner and size
    int m_nPoint;         // empty point where the cluster's own stone would be in atari
    int m_bWholeAtari;    // 1: the stones in atari are at least as many as the cluster's
    int m_nCapturePointCount;
    int m_CapturePoint[8];  // the only liberty left at each step, as the cluster goes on filling it
    int m_nContinueCount;   // how many steps in a row, from the first on, had three or more stones in atari
    int m_nAtariStoneCount;
    int m_AtariStone[8];  // stones of the group in atari, the point itself included
    int m_nOwner;         // the cluster
    int m_nPartner;       // the opponent it is recorded against, 0xffff none
    int m_nAtariSize;     // stones in atari at the first step
};

struct STONE_GROUP_INFO {         // stones of a cluster that hang together across empty points
    BytePlane m_PointMap;         // points of the group
    uint8_t m_bLinkPrev;          // 1: it touches the entry before
    uint8_t m_bSeparate;          // 1: reached across a diagonal that the other colour cuts; only written
    uint16_t m_nHouseCount;       // eye-space points of the group
    uint16_t m_nGroupPointCount;  // points
    uint16_t m_bWeakCross;        // 1: both points beside the diagonal link are empty; only written
    uint16_t m_nCrossPoint1;      // those two points
    uint16_t m_nCrossPoint2;
    uint16_t m_nMatchPoint;  // empty point next to this group and its neighbour in the list
    uint16_t m_bMatchSide;   // 1: that point is on the first line
};

struct STONE_GROUP_STEP {      // a step from one stone group to the next
    bool m_bCut;               // the other side can cut it
    bool m_bWeak;              // both points beside it are empty
    int m_nPoint1, m_nPoint2;  // those points
};

struct CROSS_EMPTY_INFO {           // diagonal connection inside a cluster
    uint16_t m_nFrom, m_nStone;     // the point reached from and the diagonal stone
    uint16_t m_nPoint1, m_nPoint2;  // the two points next to both
};

struct MAKE_HOUSE_INFO {  // a point that would make an eye
    int m_nPoint;         // the empty point examined
    int m_nMatchCount;    // how many eyes a stone on m_nPoint makes, 0 in an entry for another cluster
    int m_nOpenCount;     // how open m_nMakePoint is (GetRoundEmptyCount)
    int m_nMakePoint;     // the eye
};

struct DANSU_POINT_INFO {  // atari point; entry of m_DansuPoint and m_LifeDansu
    int m_nInputPoint;     // where the stone that gives atari is put
    int m_nStones;         // stones put in atari
    int m_nColor;          // colour of the stone put; not in m_LifeDansu
    int m_nDansuPoint;     // last liberty of the stones in atari
    int m_nGroupCount;     // groups put in atari; not in m_LifeDansu
    int m_nGroup;          // cluster beside the last liberty, in m_LifeDansu also beside the input point; 0xffff none
};

struct NO_DEAD_DANSU_INFO {  // safe atari
    int m_nInputPoint;       // where the stone is put
    int m_nDansuPoint;       // last liberty of the stone in atari
    int m_nOwner;            // the defender, owner of the list
    int m_nAttacker;         // the attacking cluster
    int m_nPointGroup;       // cluster beside the last liberty, 0xffff none
    int m_nValue;            // stones in atari
};

struct CROSS_TRIAL_INFO {  // a trial at a second-line atari
    int m_bAtari;          // the stone put at the last liberty is in atari
    int m_nPoint;          // the point tried
    int m_nCrossGroup;     // cluster of the diagonal stone
    int m_nRoundGroup;     // cluster of that colour around the point; only written
    int m_nValue;          // stones in atari
};

struct DEAD_READY_INFO {    // stones in atari that stage 1 may take off
    int m_nCapturePoint;    // their last liberty
    int m_nColor;           // the capturing colour
    int m_nStones;          // stones captured
    int m_nGroups;          // groups captured
    int m_nNeighbourCount;  // capturing stones around them
    int m_nLibertyType;     // FLANKED_TWICE or FLANKED_ONCE, as CheckDansu2 tells it, 0xffff none
    int m_nLibertyStone;    // their stone beside m_nCapturePoint, 0xffff none
    int m_nEmptyDiagonals;  // empty diagonals of m_nStone
    int m_nStone;           // a captured stone
    int m_nStone2;          // the second of two
    int m_nWidth;           // W
};

struct POWER_MASK_INFO {  // power of a point
    int m_nBlackPower, m_nWhitePower;
    int m_bDoubleCross;                            // settled by the double-cross rule
    int m_nBlackAtariValue, m_nWhiteAtariValue;    // value of a stone there on the reference position
    int m_nBlackAtariValue2, m_nWhiteAtariValue2;  // its value on the working board
};

struct DEAD_SHAPE_INFO {                 // what a cluster makes of the eye space around it
    int m_nCode;                         // the shape
    int m_nSize;                         // its points
    int m_nStones;                       // stones of the cluster among them
    int m_nStoneShape;                   // their shape, or what one more stone makes of it; 0 in several parts
    int m_nRawStoneShape;                // their shape as it stands
    int m_nTrialShape;                   // what one more stone makes
    int m_nTrialPoint1, m_nTrialPoint2;  // its vital points
};

struct CHAIN_LIBERTY_INFO {  // liberties of the chains of a cluster
    int m_nMain;             // of the largest chain in the given position
    int m_nMainWorking;      // of that chain on the working board
    int m_nLeast;            // of the weakest chain in the given position
};

struct RACE_SIDE {      // one cluster in a race
    int m_nGroup;       // the cluster
    int m_nEyes;        // its eyes, as the race counts them
    int m_nThreats;     // self points that cost it liberties
    int m_nBase;        // liberties left after these threats
    int m_nValue;       // the liberties that it races with, after all corrections
    int m_bInsideGain;  // a cluster inside it has raised m_nValue
};

struct RACE_INFO {
    int m_bVerdict;  // 1 for the decision, 0 for the pre-check
    int m_nMutual;   // self points that both have against each other
    RACE_SIDE m_Side[2];
};

struct LIBERTY_COUNTS {  // of two clusters in a race: what they share, and what only one of them has
    int both = 0, only_c = 0, only_t = 0;
};

struct SEKI_COUNT_INFO {                // what the count test of a seki hands to its verdict
    int m_nHouseC, m_nHouseT;           // eyes of both clusters
    int m_nShared, m_nOnlyC, m_nOnlyT;  // liberties: shared, the first cluster's own, the second's own
    int m_nTotalC, m_nTotalT;           // all liberties of each
    int m_bShapeFlag;                   // 1: the shape of the eye space decides
};

// clang-format off
// A cluster. A list holds at most 8 entries; when it is full, further ones are dropped.
struct DOLMURI_INFO {
    // flags
    uint8_t m_bActive;            // 1 in every valid record from the end of stage 4 on
    uint8_t m_bDead;              // judged dead
    uint8_t m_bShapeBattle;       // second death mark: eyeless and not settled by shape; race losers
    uint8_t m_bWinnerListed;      // set on a race winner when the loser's m_Winner names it
    uint8_t m_bSekiRetest;        // set on every dead cluster of a seki pass
    uint8_t m_bHouseBattleDone;   // both clusters of a decided race; only a study reads it
    uint8_t m_bDecided;           // a settlement has been applied; only written
    uint8_t m_bDelete;            // deletion mark of the table passes
    uint8_t m_bOneHouseDecided;   // both clusters of a one-eye settlement; only written
    uint8_t m_bOneHouseLost;      // the loser of such a settlement
    uint8_t m_bInsideGroup;       // lies inside another cluster
    uint8_t m_bInsideDead;        // killed as one of several inside clusters
    uint8_t m_bLiveByHouse;       // more than one eye, or one eye worth two
    uint8_t m_bDansuFillDone;     // several stones in atari were defended
    uint8_t m_bJointInsideGroup;  // lies inside others that were joined across it
    uint8_t m_bShapeSelfMatch;    // all liberties of its opponent are self points

    // results of races, one-eye fights and seki
    int m_nHouseBattleWinCount;  // races won
    int m_nPairGroup;            // the cluster beaten last
    int m_nPairLostCount;        // races lost; only written
    int m_nBattleRole;           // a ROLE_ code
    int m_nBattleTarget;         // the cluster on the other side, 0xffff for a kill without opponent
    int m_nBattleStatus;         // NOT_IN_SEKI or IN_SEKI

    // liberties and sizes
    int m_nBothLibertyCount;      // sum of the liberties on both boards; from stage 6 on the race liberties
    int m_nOrgLibertyCount;       // race liberties on the reference board
    int m_nInsertDansuCount;      // eye-space points where the other colour would give atari
    int m_nLibertyCount;          // liberties, second sort key of the table; raised again in stage 6
    int m_nRaceLibertyCount;      // liberty value of the inner eye space
    int m_nInsideRaceCount;       // liberties added from inside areas
    int m_nInsideAreaSize;        // points of the last such area
    int m_nInsideAreaStones;      // its inside stones
    int m_nInsideAreaRest;        // its remaining points
    int m_nOtherAtariCount;       // liberties where only the other colour gives atari
    int m_nStoneCount;            // stones, first sort key of the table
    int m_nSurroundedEmptyCount;  // m_EmptyMap points with only own stones around
    int m_nAreaEmptyCount;        // area points that are not own stones
    int m_nColor;                 // BLACK_STONE or WHITE_STONE
    int m_nInsideGroupNum;        // clusters entered as lying inside, counted past the list's eight
    int m_nRoundEmptyCount;       // liberties touching both colours; each run adds to it
    int m_nOneHouseDeadCount;     // seki bindings and forced one-eye decisions of this cluster
    int m_nOkZipSingleCount;      // false-eye records other than OKZIP_OUTSIDE

    // shape of the eye space
    int m_nHouseShape;       // shape code, 0 none
    int m_nHouseShapeSize;   // points of the shape
    int m_nHouseShapeValue;  // shape code of the stones inside
    int m_nShapeDeadCount;   // stones in the shape

    // counters of stages 5 and 6
    int m_nStage5Type;            // HOLDS_ONE_OF_TWO after the joins, otherwise 0
    int m_nOkZipFillCount;        // false eyes the cluster filled itself
    int m_nCrossPointCount;       // stone groups after the first
    int m_nCrossExtraCount;       // extra weight of diagonal connections
    int m_nAddInputCount;         // m_AddInputMap marks in the area
    int m_nDansuDeleteCount;      // m_PreDansuMarkMap marks in the area
    int m_nDansuDelete2Count;     // m_DansuDelete2Map marks in the area
    int m_nHouseNum;              // complete eyes
    int m_nSmallHouseNum;         // small eyes among them; set by each GetPerfectHouseNum
    int m_nHouseCornerFlag;       // 1 once the corner-edge rule applied; never reset
    int m_nVSFillCount;           // trial stones kept by the eye-making trial
    int m_nVSHouseNum;            // eyes reached by that trial, 0 none
    int m_bVSPerfectHouse;        // 1 if that trial succeeded: the number of eyes to use in a race
    int m_nInsideDansuFillCount;  // stones put by the inside atari search
    int m_nNonHouseFillCount;     // fills of FillNonHouseByColor

    // planes
    BytePlane m_AreaMap;              // own stones and the empty points they enclose
    BytePlane m_StoneMap;             // own stones
    BytePlane m_EmptyMap;             // area points without an own stone
    BytePlane m_InsideStoneMap;       // stones of the other colour inside the area
    BytePlane m_InsideGroupMap;       // stones of the clusters lying inside
    BytePlane m_SelfPointMap;         // points of self-point records with a partner
    BytePlane m_AbleEmptyMap;         // eye-space type per empty area point, 1 counts toward eyes
    BytePlane m_AbleEmptyMap2;        // m_AbleEmptyMap with the inside stones
    BytePlane m_InsideGroupFillMap;   // outside fills of the inside-group step
    BytePlane m_PreCheckAddValueMap;  // eye points added on the first line
    BytePlane m_SelfPointTypeMap;     // PLAIN_POINT or SELF_POINT, per examined liberty
    BytePlane m_DeathShapeMap;        // the dead shape under judgement
    BytePlane m_RoundEmptyMap;        // empty points near the cluster
    BytePlane m_DeathStoneMap;        // target stones in that shape
    BytePlane m_CrossStartMap;        // first stone of each stone group after the first
    BytePlane m_CrossStartEmpty;      // its empty neighbours
    BytePlane m_RaceLibertyMap;       // the liberties counted last
    BytePlane m_VSHouseMap;           // one-point eyes that one more stone would make
    BytePlane m_LibertyMap;           // liberties on the working board
    BytePlane m_OnePointHouseMap;     // points that a fill beside them would make an eye
    BytePlane m_HousePointMap;        // points of the counted eyes
    BytePlane m_OpenHouseMap;         // points of open eye spaces
    BytePlane m_StoneGroupMap;        // points already given to a stone group
    BytePlane m_DeleteFromMap;        // m_DansuDeleteMap points already listed
    IntPlane m_CrossStartFrom;        // last point of the stone group before, at each start stone
    IntPlane m_InputStoneMap;         // stones played on the second line by stage 5

    // eye space
    int m_nEmptyCount;            // points of m_AbleEmptyMap
    int m_nAbleEmptyCount2;       // points of m_AbleEmptyMap2
    int m_nDeadEmptyCount;        // m_nAbleEmptyCount2 minus m_nEmptyCount, may be -1
    int m_nHouseSpaceCount;       // eye-space points; of clusters up to three stones only corners
    int m_nHouseSpaceOutCount;    // eye-space points with a diagonal outside the area
    int m_nOpenHoGuCount;         // ordinary first-line tiger's mouths
    int m_nOpenHouseFillCount;    // open-house fills a neighbour placed against it
    int m_nRecaptureTwoCount;     // m_RecaptureTwoMap marks
    int m_nCrossPointMapCount;    // m_CrossPointMap marks
    int m_nHoguReattackCount;     // m_HoguReattackMap marks
    int m_nInputStoneCount;       // recapture points
    int m_nInputEmptyCount;       // stones those recaptures take
    int m_nHorseRunClearCount;    // edge points cleared by the knight's-move test
    int m_nVSHouseCount;          // eyes that one more stone would make
    int m_nDoubleHouseFillCount;  // stones of the two-point eye fills
    int m_nThreeHouseFillCount;   // stones of the three-point eye fills

    // only written, for anybody who inspects a run
    BytePlane m_HoGuMap, m_ChocChocMap, m_PaeCheckListMap;  // the points of those lists, also past their eight
    BytePlane m_CrossLinkPointMap;  // points from which a step leads to another stone group
    int m_nDansuFillCount;          // single stones that it connected in stage 5
    int m_nLineTwoDansuCount;       // its second-line ataris, counted by each gathering
    int m_nLifeValueCount;          // ataris of several groups in its area
    int m_nJoinEmptyCount;          // points added between two diagonal ones of the eye space
    int m_nShapePartCount;          // parts of the shape under judgement
    int m_nShapeVitalPoint;         // its vital point, 0 none

    // lists: a count and at most 8 entries
    int m_nHoGuCount; POINT_GROUP_INFO m_HoGu[8];               // watched tiger's mouths; the count goes past 8
    int m_nOpenHouseAddCount; OPEN_HOUSE_INFO m_OpenHouseAdd[8];  // open-house fills
    // own stage-1 fills in the area; other fills lower the count
    int m_nAddStoneCount; POINT_VALUE_INFO m_AddStone[8];
    int m_nEmptyAreaCount; EMPTY_AREA_INFO m_EmptyArea[8];      // one entry per eye-space point
    int m_nLastAreaCount; EMPTY_AREA_INFO m_LastArea[8];        // one entry per area
    int m_nDeadAreaCount; EMPTY_AREA_INFO m_DeadArea[8];        // one entry per inside stone
    int m_nLinkCount; LINK_GROUP_INFO m_LinkGroup[8];           // touching clusters of the other colour
    // diagonal links; the second count goes past 8
    int m_nCrossLinkCount; int m_nCrossLinkNum; CROSS_LINK_INFO m_CrossLink[8];
    int m_nInsideGroupCount; INSIDE_GROUP_INFO m_InsideGroup[8];  // clusters lying inside
    int m_nLifeDansuCount; DANSU_POINT_INFO m_LifeDansu[8];     // ataris that threaten the cluster in its own area
    int m_nAtariPointCount; ATARI_POINT_INFO m_AtariPoint[8];   // atari points of the area
    // captured points of settled ataris; the count goes past 8
    int m_nDeleteFromCount; int m_DeleteFrom[8];
    int m_nHousePointCount; int m_HousePoint[8];                // points of the counted eyes
    int m_nPreInputCount; POINT_GROUP_INFO m_PreInput[8];       // first-line captures left to the defender
    int m_nChaseInputCount;                                     // chase inputs of the other colour (no list)
    int m_nYunDansuFillCount; POINT_VALUE_INFO m_YunDansuFill[8];  // chase fills: point, stones in atari before
    int m_nStoneGroupCount; STONE_GROUP_INFO m_StoneGroup[8];   // stone groups
    int m_nCrossEmptyCount; CROSS_EMPTY_INFO m_CrossEmpty[8];   // diagonal connections
    // capture points played by stage 5; only the point is used
    int m_nOutSideFillCount; POINT_GROUP_INFO m_OutSideFill[8];
    // connection points of other clusters where this one can cut
    int m_nChocChocByOtherCount; POINT_GROUP_INFO m_ChocChocByOther[8];
    int m_nChocChocCount; POINT_GROUP_INFO m_ChocChoc[8];       // connection points of its own area
    int m_nDansuPointCount; DANSU_POINT_INFO m_DansuPoint[8];   // atari points of the cluster
    int m_nMultiPointCount; POINT_GROUP_INFO m_MultiPoint[8];   // ataris of several groups
    int m_nReadyOkZipCount; OKZIP_INFO m_ReadyOkZip[8];         // false eyes held by two or more live clusters
    int m_nOkZipCount; OKZIP_INFO m_OkZip[8];                   // false eyes
    int m_nSideSelfPointCount; SELF_POINT_INFO m_SideSelfPoint[8];  // self points on the first line
    int m_nSelfPointInfoCount; SELF_POINT_INFO m_SelfPointInfo[8];  // self points
    int m_nRaceResult; HOUSE_BATTLE_INFO m_HouseBattle[8];      // races against each opponent
    int m_nBigPairCount; BIG_INFO m_BigPair[8];                 // seki partners with their kind
    int m_nBigGroupCount; int m_BigGroup[8];                    // seki partners
    int m_nWinnerCount; int m_Winner[8];                        // clusters that beat it in a race
    int m_nDeadLinkCount;                                       // dead links met by the seki pass
    int m_nMakeHouseCornerCount;                                // make-eye points that are corners
    int m_nMakeHousePointCount; MAKE_HOUSE_INFO m_MakeHousePoint[8];  // make-eye points
    int m_nMakeHouseOnePointCount; int m_MakeHouseOnePoint[8];  // make-eye points with one opening
    int m_nPaeCheckCount; POINT_GROUP_INFO m_PaeCheck[8];       // ko points and the other cluster
    int m_nCrossTrialCount; CROSS_TRIAL_INFO m_CrossTrial[8];   // trials at second-line ataris
    int m_nNoDeadDansuCount; NO_DEAD_DANSU_INFO m_NoDeadDansu[8];  // safe ataris
    int m_nSecondLineCrossCount; SECOND_LINE_INFO m_SecondLineCross[8];  // where stones on the second line give atari
    int m_nInsideOtherStoneCount; int m_InsideOtherStone[8];    // area points with a stone of the other colour
    int m_nSafePointCount; int m_SafePoint[8];                  // safe empty area points
    int m_nSplitDansuCount; int m_SplitDansu[8];                // split-atari points
};
// clang-format on

// Adds an entry to a list of 8. False if the list was full, which drops the entry.
template <class T>
bool Append(int& count, T (&list)[CALC_LIST_MAX], const std::type_identity_t<T>& entry) {
    if (count >= CALC_LIST_MAX) return false;
    list[count++] = entry;
    return true;
}

// The used entries of a list, even if the count has run past its end
template <class T>
std::span<const T> Entries(int count, const T (&list)[CALC_LIST_MAX]) {
    return {list, static_cast<size_t>(std::clamp<int>(count, 0, CALC_LIST_MAX))};
}

template <class List, class Test>
int CountIf(const List& list, Test test) {
    int count = 0;
    for (auto&& entry : list) count += static_cast<bool>(test(entry));
    return count;
}

template <class List, class Test>
bool AnyOf(const List& list, Test test) {
    for (auto&& entry : list) {
        if (test(entry)) return true;
    }
    return false;
}

inline bool HasInsideGroup(const DOLMURI_INFO& cluster, int t) {
    return AnyOf(Entries(cluster.m_nInsideGroupCount, cluster.m_InsideGroup),
                 [t](const INSIDE_GROUP_INFO& inside) { return inside.m_nGroup == t; });
}

inline bool HasBigPair(const DOLMURI_INFO& cluster, int t) {
    return AnyOf(Entries(cluster.m_nBigPairCount, cluster.m_BigPair),
                 [t](const BIG_INFO& partner) { return partner.m_nGroup == t; });
}

// Takes p out of the eye space.
inline void RemoveAbleEmpty(DOLMURI_INFO& cluster, int p) {
    cluster.m_nEmptyCount -= cluster.m_AbleEmptyMap[p] != 0;
    cluster.m_nAbleEmptyCount2 -= cluster.m_AbleEmptyMap2[p] != 0;
    cluster.m_AbleEmptyMap[p] = cluster.m_AbleEmptyMap2[p] = 0;
}

inline void ClearMask(uint8_t* mask) { std::memset(mask, 0, sizeof(BytePlane)); }

inline int CountMask(const uint8_t* mask) {
    return CALC_POINT_MAX - static_cast<int>(std::count(mask, mask + CALC_POINT_MAX, 0));
}

inline OKZIP_INFO NewOkZip(int point) {
    OKZIP_INFO info{};
    info.m_nPoint = point;
    std::fill(std::begin(info.m_Target), std::end(info.m_Target), uint16_t{CALC_NONE});
    std::fill(std::begin(info.m_TargetPair), std::end(info.m_TargetPair), uint16_t{CALC_NONE});
    return info;
}
