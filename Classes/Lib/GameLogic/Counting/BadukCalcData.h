#pragma once

#include "GameLogic/Counting/BadukCalcTypes.h"

// What the counting engine knows of a position. Each stage leaves here what the later ones read.

// clang-format off
// Given before a run, or kept from one to the next.
struct BadukCalcSetup {
    int m_nBoardSize;        // N
    int m_nSideCount;        // 4N - 4, used entries of BADUK_PAN_SIDE_INDEX_ARRAY
    int m_nInsideCount;      // 4N - 16
    int m_nInsideSideCount;  // 8N - 20
    int m_nPointCount;       // N × N
    int m_nWidth;            // W = N + 2
    int m_nPanSize;          // W × W

    BADUK_INFO* m_pBadukPan;       // working board, always &m_BadukPan
    BADUK_INFO* m_pOrgBadukPan;    // reference board; only trial moves touch it, and they are undone
    BADUK_INFO m_BadukPan;         // the engine's copy
    CBadukEngine* m_pBadukEngine;  // rules engine for trial moves
    uint8_t m_bCalcMode;           // 1: a game that has hardly begun is estimated
    uint8_t m_bFinalRequest;       // 1: a game that is still going on is estimated
    uint8_t m_bCornerHouseCheck;   // run CheckAllCornerHouse; off in every count of the app

    uint8_t m_bOneLook;           // 1: look only once, at the board as it lies (for a study)
    BytePlane m_ChangeMap;         // how often the players have marked a stone by hand

    // what the status tests read
    uint8_t m_SaveMap[361], m_SaveMapT[361];  // copies for the status tests
    uint8_t m_nSavePaeCount;                  // ko points of the last two moves; only written
    // scores, prisoners, neutral points; the last is only written
    int m_nSaveScore1, m_nSaveScore2, m_nSaveCapture1, m_nSaveCapture2, m_nSaveNewtralCount;
    uint8_t m_GyegaMap[2][361];               // unsettled points in both layouts
};

// Found by a run; each run starts with all of it cleared.
struct BadukCalcFindings {
    // clusters
    int m_nDolMuriCount; DOLMURI_INFO m_DolMuri[24];          // the cluster table
    int m_nPrevDolMuriCount; DOLMURI_INFO m_PrevDolMuri[24];  // the table of the merge pass before
    int m_nLinkPairCount; int m_LinkPair[64][2];              // pairs (finder, found) of the link search
    int m_nInsideDeathCount; int m_InsideDeathList[32];       // clusters judged by the shapes inside them
    int m_bBigChanged;                                        // a pair was bound or decided: repeat the seki pass
    int m_nCheckPoint;                                        // seed of the stone flood
    int m_nCheckColor;                                        // colour that the floods follow
    int m_nReCheckColor;                                      // colour of the opposing cluster of the re-check
    int m_nHouseMaskCluster;                                  // cluster whose eye areas m_CheckMask[EYE_AREAS] holds, -1 none

    // masks that many steps use
    // scratch. Some marks wait for a later step, see the README: use ClearCheckMask to clear them all
    BytePlane m_CheckMask[8];
    BytePlane m_ShapeMask[8];  // shape under test, see SHAPE_POINTS and so on

    // clusters by point, see MAP_COLOR and so on
    BytePlane m_DolMuriDoneMap;     // stones taken into some cluster
    BytePlane m_DeadStoneMap;       // stones of clusters confirmed dead by stage 3
    BytePlane m_DeadAreaMap;        // empty points of these clusters
    BytePlane m_ConfirmDeadMap;     // stones of m_DeadStoneMap, kept for stage 8
    BytePlane m_MapInfo1[8];        // after stage 3
    BytePlane m_MapInfo2[8];        // rebuilt in stage 4
    BytePlane m_MapInfo3[8];        // rebuilt in stage 5
    BytePlane m_DolMuriIndexMap;    // cluster owning the point, or NO_CLUSTER_BYTE; rewritten by a join
    BytePlane m_SelfPointAllMap;    // points of all self-point records
    BytePlane m_SelfPointOwnerMap;  // cluster holding that record

    // power
    POWER_MASK_INFO m_PowerNear[441], m_PowerMid[441], m_PowerFar[441];  // influence one, two and three lines away
    POWER_MASK_INFO m_PowerMask[441];    // the sum
    ROUND_POWER_INFO m_RoundPower[441];  // owner per point
    BytePlane m_RoundStoneCountMap;      // neighbour count at each stone
    BytePlane m_HorseLinkMap[2];         // knight's-move links of black and white

    // stage 1: snapbacks
    BytePlane m_ReattackPointMap;   // CAPTURE_POINT or RECAPTURE_POINT
    BytePlane m_ReattackCountMap;   // stones the recapture takes
    IntPlane m_ReattackStoneMap;    // colour at each stone a recapture would take
    BytePlane m_RecapturePointMap;  // CAPTURE_POINT or RECAPTURE_POINT of a snapback that was played out
    BytePlane m_RecaptureTwoMap;    // capture points whose recapture takes two stones
    BytePlane m_HoguReattackMap;    // throw-ins into a tiger's mouth that can be recaptured

    // stage 1: atari and self-atari readings
    // double points, where a stone thrown in gives atari: point, last liberty of the stone in atari, attacker
    int m_nDoublePointCount; int m_DoublePointPos[64], m_DoublePointDansu[64]; uint8_t m_DoublePointColor[64];
    int m_nSelfDeadCount; SELF_DEAD_INFO m_SelfDead[64];    // self-atari records
    BytePlane m_SelfDeadMap, m_SelfDeadColorMap, m_SelfDeadCountMap;  // self-atari points: mark, colour, stones
    BytePlane m_SelfDeadColor1Map, m_SelfDeadColor2Map;     // BLACK_STONE in the first, WHITE_STONE in the second
    BytePlane m_SelfCaptureMap;                             // suicide points
    BytePlane m_MultiDansuColorMap;                         // edge points that atari two or more stones: colour
    BytePlane m_LineTwoDansuMap;                            // second-line points that put one stone in atari: attacker
    BytePlane m_LineTwoEscapeMap, m_LineTwoEscapeColorMap;  // those that the defender can answer: mark, defender
    BytePlane m_DansuInputMap;                              // points from which a single stone is put in atari
    BytePlane m_DansuNoEscapeMap, m_DansuNoEscapeColorMap;  // those where it cannot escape
    // last liberty of a single stone in atari: mark, attacker, point of the atari
    BytePlane m_DansuPointMap, m_DansuPointColorMap; WordPlane m_DansuPointFrom;
    // ataris on several stones that can escape, at the point of the atari: mark, attacker, last liberty
    BytePlane m_DansuEscapeMap, m_DansuEscapeColorMap; WordPlane m_DansuEscapePoint;
    BytePlane m_DansuEscapePointMap, m_DansuEscapePointColorMap;  // at that liberty: mark, colour
    BytePlane m_DansuSplitMap;                              // ataris on two or more stones besides the largest group
    // points that are each other's last liberty
    BytePlane m_DansuPairMap, m_DansuPairColorMap; WordPlane m_DansuPairPoint;
    BytePlane m_DansuPairDefenderMap;                       // defender of such a pair
    // groups that an atari captures, at their last liberty: mark, attacker, stones, point of the atari
    BytePlane m_DansuCaptureMap, m_DansuCaptureColorMap, m_DansuCaptureCountMap; WordPlane m_DansuCapturePoint;
    // groups that are in atari again when they extend, at their last liberty: mark, attacker, point of the atari
    BytePlane m_ChasePointMap, m_ChaseColorMap; WordPlane m_ChaseInputPoint;
    BytePlane m_ChaseNextMap;                               // their last liberty after extending
    BytePlane m_ChaseInputMap, m_ChaseInputColorMap;        // the point of the atari: mark, attacker
    // all groups that are in atari again when they extend, at the point of the atari: mark, attacker, stones
    BytePlane m_DansuChaseMap, m_DansuChaseColorMap, m_DansuChaseCountMap;
    BytePlane m_MultiGroupDansuMap, m_MultiGroupColorMap;   // ataris of several groups: mark, colour
    BytePlane m_MultiGroupCountMap;                         // groups, at the last liberty

    // stage 1: settlement of ataris
    int m_nDeadStoneCount; DEAD_READY_INFO m_DeadStone[441];    // stones in atari listed for removal
    BytePlane m_CapturedStoneMap;                               // stones captured by the settlement
    // every stone played by stage 1 or a stage-5 fill, and its colour
    BytePlane m_FillMarkMap, m_FillColorMap;
    BytePlane m_VainJoinMap;                                    // last liberties where connecting saves nothing
    BytePlane m_FillValueMap;                                   // how many stones a capture took
    BytePlane m_PreDansuMarkMap;                                // capture points of groups of three or more stones
    BytePlane m_SideDansuMap;                                   // first-line captures, at the capture point
    BytePlane m_SideDansuStoneMap;                              // first-line captures, at the captured point
    // first-line captures left to the defender: mark, captured point
    BytePlane m_PreInputPointMap; WordPlane m_PreInputPointFrom;
    // settled ataris, at the capture point: mark, captured point
    BytePlane m_PreDansuStoneMap; WordPlane m_DansuRemoveFrom;
    // settled ataris, at the captured point: mark, capturing colour
    BytePlane m_AtariAnswerMap, m_AtariAnswerColorMap;
    BytePlane m_PreDansuBackMap;                                // the point opposite the captured stone
    BytePlane m_DansuDeleteMap, m_DansuDeleteColorMap;          // settled captures and their colour
    BytePlane m_DansuDelete2Map;                                // defender's point of a three-stone settlement
    BytePlane m_NoMakeHouseMap;                                 // capture points where the defender saves a stone
    BytePlane m_PreOkZipFillMap;                                // captures of two stones together
    BytePlane m_PaeDeadMap;                                     // capture points of kos, left unsettled at first
    BytePlane m_PaeCheckMap, m_PaeCheckColorMap;                // their captured point and the capturing colour
    // captured stones that count as alive while the stone at the linked point lives: mark, colour, linked point
    BytePlane m_KeepAliveMap, m_KeepAliveColorMap; WordPlane m_KeepAlivePoint;
    // points of double ataris: mark, attacker, the defender's answer
    BytePlane m_PreYangDansuMap, m_PreYangDansuColorMap; WordPlane m_YangDansuPoint;
    BytePlane m_YangDansuInputMap;                              // the points of those answers
    BytePlane m_CrossPointMap;                                  // points of settled pinches
    BytePlane m_DansuMakeOnePointMap;                           // atari points the defender can answer
    BytePlane m_SingleAddMap, m_SingleAddColorMap;              // points beside a settled capture, and its colour

    // stage 1: trials of the power masks
    BytePlane m_AtariPointMap, m_AtariColorMap;  // empty points whose stone gives atari, and its colour
    // points from which a black stone gives atari: mark, stones, groups, last liberty
    BytePlane m_BlackAtariPointMap, m_BlackAtariSizeMap, m_BlackAtariGroupCountMap; WordPlane m_BlackAtariEscapePoint;
    // points from which a white stone gives atari: mark, stones, groups, last liberty
    BytePlane m_WhiteAtariPointMap, m_WhiteAtariSizeMap, m_WhiteAtariGroupCountMap; WordPlane m_WhiteAtariEscapePoint;
    // ataris of one stone: mark, stones, colour of that stone, last liberty
    BytePlane m_OneStoneAtariMap, m_OneStoneAtariCountMap, m_OneStoneAtariColorMap; WordPlane m_OneStoneAtariEscapePoint;
    BytePlane m_BigAtariEscapeMap;               // escapes into a large self-atari
    BytePlane m_LineTwoAtariFillMap;             // second-line points filled
    BytePlane m_SSangLipMap;                     // bamboo-joint points
    BytePlane m_SSangLipCutMap;                  // gaps of such joints where a cut gives atari to two or more stones

    // marks of stages 4 to 6
    BytePlane m_HouseFillMap;                           // eye-making stones
    BytePlane m_DansuFillMap;                           // defended capture points of several stones
    BytePlane m_OutSideFillMap, m_OutSideFillColorMap;  // capture points played, and their colour
    BytePlane m_AddInputMap, m_AddInputColorMap;        // single-stone capture points connected, and their colour
    BytePlane m_OkZipMap;                               // recorded false eyes
    BytePlane m_Stage6FillMap;                          // false eyes filled by FillOutSideOkZipIndex

    // stages 8 and 9
    // colour whose area the point belongs to; cleared whenever m_MapInfo2 or 3 is rebuilt
    BytePlane m_FinalColorMap;
    BytePlane m_FinalDeadMap;                      // stones counted dead
    IntPlane m_DeadStoneFlag;                      // stones with a dead mark in the result
    uint8_t m_bOneColorBlock;                      // flood state
    int m_nBlockColor;                             // flood state
    BytePlane m_NewtralMap, m_NewtralCopyMap;      // neutral points, and the copy the search consumes
    BytePlane m_NewtralFillMap, m_NewtralHoguMap;  // trial stones; those in tiger's mouths
    BytePlane m_FinalOkZipMap, m_OkZipCheckedMap;  // false eyes of stage 9; points tested without effect
    uint8_t m_nOkZipFound;                         // false eyes of the current pass
    BytePlane m_BigNewtralMap;                     // areas of clusters living in seki

    // result
    uint8_t m_bPaeBattle;  // a ko decides between two clusters
    uint8_t m_ResultMap[361], m_ResultMapT[361];  // result codes at x × 19 + y and at y × 19 + x
    IntPlane m_ResultCode;                        // the same by padded point

    // Only written, for anybody who inspects a run: the colour or the partner point that goes with a mark above
    BytePlane m_ReattackColorMap, m_ConfirmDeadColorMap, m_SSangLipColorMap, m_OkZipColorMap, m_SelfCaptureColorMap;
    BytePlane m_DansuSplitColorMap, m_DansuInputColorMap, m_DansuFillColorMap, m_SideDansuColorMap;
    WordPlane m_SideDansuPoint, m_DansuNoEscapePoint, m_AtariEscapePoint;
    BytePlane m_AtariStoneCountMap;                 // stones that a stone on the point puts in atari
    // last liberties of stones that can be put in atari: mark, groups, mark by the colour that gives the atari
    BytePlane m_AtariEscapeMap, m_AtariGroupCountMap, m_BlackAtariEscapeMap, m_WhiteAtariEscapeMap;
    BytePlane m_MultiDansuMap;                      // points near the edge that atari two or more stones
    BytePlane m_DansuTwoMap, m_DansuTwoColorMap;    // ataris on exactly two stones, which can escape
    BytePlane m_DansuRunMap;                        // capture points of the single stones that were listed
    BytePlane m_OpenHouseFillMap;                   // stones that closed an open eye space
};
// clang-format on
