#pragma once

#include <array>
#include <span>

#include "GameLogic/Counting/BadukCalcData.h"
#include "GameLogic/Counting/BadukCalcTables.h"

// Where in a run a derived engine may take notes (study/)
enum class CalcMoment { Start, BeforeSettling, AfterInsideGroups, BeforeRecount, End };

// Decides at the end of a game which stones are dead, where a seki stands, which points are neutral and whose the rest
// is. Give it a board, call Process, then read the result. It works in nine stages: the first settles small captures on
// a working copy of the board, the next ones gather clusters and their eyes, the sixth and seventh decide which
// clusters are dead, the last two write the map. The position given to it is never changed.
//
// Queries answer 1 for yes and 0 for no, or a number, a point or a cluster; CALC_NONE stands for no point and no
// cluster. Outputs may stay unwritten when the answer is no, so callers set them first.
class CBadukCalcEngine : public BadukCalcSetup, public BadukCalcFindings {
public:
    CBadukCalcEngine();
    virtual ~CBadukCalcEngine() = default;

    // Points and marks. Any number may be asked for: beyond the board everything is border.

    int IsEnablePoint(int p) const {  // on the board
        return static_cast<unsigned>(p) < CALC_POINT_MAX && STONE_AREA_CALC_MAP[p] != ZONE_NONE;
    }
    int IsEnableGroup(int c) const { return c >= 0 && c < m_nDolMuriCount; }
    static int GetAntiColor(int colour) { return colour == BLACK_STONE ? WHITE_STONE : BLACK_STONE; }
    int IsDirPoint(int a, int b) const { return b == a + 1 || b == a - 1 || b == a + m_nWidth || b == a - m_nWidth; }
    bool IsDiagonalPoint(int a, int b) const {
        return std::abs(b - a) == m_nWidth - 1 || std::abs(b - a) == m_nWidth + 1;
    }
    int IsSidePoint(int p) const { return ::IsSidePoint(p, m_nWidth); }
    int Inward(int p) const {  // the step from a point of the first line to the second; 0 elsewhere and in the corners
        const int steps[] = {0, m_nWidth, 1, -m_nWidth, -1};
        return steps[IsSidePoint(p)];
    }

    // All points of the board, row by row. No loop uses another order: the first one found counts.
    std::span<const int> Points() const { return {BADUK_PAN_INDEX_ARRAY2, static_cast<size_t>(m_nPointCount)}; }
    std::array<int, 4> Around(int p) const { return {p + 1, p - 1, p + m_nWidth, p - m_nWidth}; }
    std::array<int, 4> Diagonals(int p) const {
        return {p - m_nWidth + 1, p - m_nWidth - 1, p + m_nWidth - 1, p + m_nWidth + 1};
    }
    std::array<int, 8> AllAround(int p) const {
        const int w = m_nWidth;
        return {p + 1, p - 1, p + w, p - w, p - w + 1, p - w - 1, p + w - 1, p + w + 1};
    }
    // The two points next to both of two diagonal neighbours: above or below p, then beside it
    std::array<int, 2> Between(int p, int q) const {
        const int above = q < p ? p - m_nWidth : p + m_nWidth;
        return {above, p + q - above};
    }
    // Does the test hold for both diagonal neighbours on one side of p?
    template <class Test>
    int IsDiagonalPair(int p, Test test) const {
        const auto [right_up, left_up, left_down, right_down] = Diagonals(p);
        return (test(right_up) || test(left_down)) && (test(left_up) || test(right_down));
    }

    // NO_STONE, a colour, or OFF_BOARD
    int StoneAt(int p) const { return StoneOn(*m_pBadukPan, p); }        // on the working board
    int OrgStoneAt(int p) const { return StoneOn(*m_pOrgBadukPan, p); }  // in the position given to the engine
    int StoneOn(const BADUK_INFO& board, int p) const {
        return !IsEnablePoint(p) ? OFF_BOARD : board.m_Stone[p] ? board.m_Color[p] : NO_STONE;
    }

    // Writes a stone into the working board, or takes one off (NO_COLOR). It captures nothing.
    void SetStone(int p, int colour) {
        m_pBadukPan->m_Stone[p] = colour != NO_COLOR;
        m_pBadukPan->m_Color[p] = static_cast<uint8_t>(colour);
    }

    // Calls step(p) for every marked point p, row by row, again and again until a pass adds no mark. How many there
    // are.
    template <class Step>
    int GrowMask(const uint8_t* mask, Step step) {
        for (int before = CountMask(mask);;) {
            for (int p : Points()) {
                if (mask[p]) step(p);
            }
            const int now = CountMask(mask);
            if (now == before) return now;
            before = now;
        }
    }

    // The same for a step that looks only at the point and at marks that the flood does not change: each point is
    // visited once, which is several times as fast.
    template <class Step>
    int FloodMask(const uint8_t* mask, Step step) {
        BytePlane visited = {};
        int count = 0;
        for (int before = -1; count != before;) {
            before = count;
            for (int p : Points()) {
                if (!mask[p] || visited[p]) continue;
                visited[p] = 1;
                ++count;
                step(p);
            }
        }
        return count;
    }

    // What stands around a point (queries/PointQueries.cpp)
    int IsAllSameColorPoint(int p, int colour);
    int IsAllSameColorPoint(int p);  // any one colour
    int IsCheckHoGuPointOnly(int p, int colour);
    int GetRoundAntiColorCount(int p, int colour, bool withDiagonals);
    int GetRoundEmptyCount(int p);
    int IsOpenDiagonal(int p, int q);
    int GetRoundDirAntiColorCountExcept(int p, int colour, int except);
    int IsTwoColorPoint(int p);
    int IsRoundAllSameColor(int except, int p, int colour, bool withDiagonals);
    int IsRoundMakeOnePoint(int p, int colour);

    // Questions about a cluster, or about c facing t (queries/ClusterQueries.cpp)
    void ClearCheckMask();                                      // clears m_CheckMask and sets m_nHouseMaskCluster to -1
    int GetLinkGroupByStone(int except, int p);                 // cluster of the stone at p; except is passed over
    int GetGroupIndexByStoneArea(int p);                        // first cluster whose area holds p
    int GetLinkListIndex(int c, int t);                         // position of t among c's links
    int IsInsideGroupByThisGroup(int c, int t);                 // t is a weak cluster inside c
    int GetMakingDansuPointCountByGroup(int c);                 // atari points of three or more stones
    int GetSelfDeadPointByTwoGroup(int c, int t, bool strong);  // self points of c facing t
    int GetSelfDeadMatchPointByTwoGroup(int c, int t);          // mutual self points
    int GetChocChocCountByTwoGroup(int c, int t);               // connection points of c facing t
    int GetSideChocChocPointCount(int c);                       // those on the first line
    int GetMultiDansuPointCountTargetGroup(int c, int t);
    int GetAttackYundansuPoint(int c);  // stones of the chase fills
    int GetPaeCountByTwoGroup(int c, int t);
    int GetSideSingleDansuSSangRipPointCountByTwoGroup(int c, int t);  // m_PreInput entries facing t
    int GetNoDeadDansuCountByGroup(int c, int attacker, bool check);
    int GetNoDeadDansuCountAbleDeadPointByOtherGroup(int c);
    int GetCrossGroupCountByEmptyPoint(int c);
    int IsRegistOkZipPoint(int c, int p);
    int IsNonLinkableStoneGroupCount(int c);
    int IsPrevMakeHousePoint(int c, int a, int b);
    int IsEmptyListOnlyOne(int c);
    int IsEmptyDeadAttachTwoFace(int c);
    int IsNotSideAttachGroup(int c);  // no contact with the edge
    int GetOutBoundaryCount(int c);   // open points of the area
    int IsExpectablePaeOkzipPoint(int c, int t, int p);
    int IsOkZipPointIsTargetGroupsMatching(int a, int b, int p);
    int GetAbleEmptyListCountByThisGroup(int c);

    // The run (BadukCalcEngine.cpp)
    void ResetAll();  // clears what the run before has found
    int SetBadukPanInfo(BADUK_INFO* board);
    int Process(int size, bool finalMode);  // 1; -1 size outside 9 to 19, -2 even size
    void ProcessReady(int size);
    virtual void TakeNotes(CalcMoment, int /*cluster*/ = CALC_NONE) {}
    void CalcProcess1();
    // own neighbours, diagonal ones by what stands between
    int GetRoundSameColorCount(int p, int colour, bool withDiagonals);

    // Stage 1: snapbacks (points/Snapbacks.cpp)
    void PreCheckInReattackProcess();
    void PreReattackProcess();
    void PlayChainRecapture(int p, int stones, int capture);
    void PlayStoneRecapture(int p, int capture);
    void MarkWalkedGroup();
    void MarkHandledChain(int p);
    void InputRoundEmptyStone(int p, int except, int colour);
    int IsCheckDeadReattackShape(int a, int b, int* map);
    int IsPreCheckCrossPointByDansu(int p, int colour, int* near, int* far);

    // Stage 1: what a stone on each empty point would put in atari (points/Ataris.cpp)
    int IsSafeStone(int p, int colour);  // it has two liberties or more
    void PreCheckDansuInfoMake();
    void PreCheckDansuInfoMakeAll();
    void MarkChase(int p, int t, int next, int attacker, int stones);
    void MarkEscapableAtari(int p, int t, int attacker);
    void PreCheckDoublePointAfter();
    void PreSelfDeadPosInfoMake(int pass);  // pass 0 or 1
    void MarkSelfDead(int p, int colour, int stones, int pass);

    // Stage 1: settling stones in atari on the working board (points/Settling.cpp)
    void PreDansuStoneDelete(int run);  // RUN_CHAINS and so on
    void ListStonesInAtari(int run);
    static int DeadStoneCompare(const void* a, const void* b);
    void PlayFill(int p, int colour);
    void MarkFill(int p, int colour);
    void MarkSettled(const DEAD_READY_INFO& record);
    void MarkCaptured(const DEAD_READY_INFO& record);
    bool IsFree(int p, int colour);
    bool IsJoinedToFriends(int p, int colour, int stones);
    bool IsCaughtByAtaris(int p, int ataris);
    bool CanCaptureNeighbour(int p);
    void SettleChain(const DEAD_READY_INFO& record);
    void SettlePair(const DEAD_READY_INFO& record);

    // Stage 1: single stones in atari (points/SingleStones.cpp)
    void SettleStone(const DEAD_READY_INFO& record, int run);
    int IsLeftToLargerCapture(const DEAD_READY_INFO& record);
    void SettleKo(const DEAD_READY_INFO& record);
    int HasKoBesideChain(int p, int colour);
    void SettleNeighbours(const DEAD_READY_INFO& record, int run);

    // Stage 1: what the settlement asks about a point (points/SettlingQueries.cpp)
    void CheckFourDirStoneMask2SelfCall(int p, int depth);
    int GetLinkedStonePaeCountSub(int p, int colour);
    int IsRoundPreCheckPaeDeadPoint(int p);
    int IsCrossPreCheckPaePointIndex(int p, int colour);
    int IsAllSameColorHouse(int p, int colour, int except);  // except 0xffff for none
    int GetCountCrossMakeHousePoint(int p, int colour);
    void SingleIndexAddProcess(int p, int colour);
    int IsPreSingleDeadReadyInfo(int ignored, int p);
    int GetRoundSameColorStoneCount(int p, int colour, bool withDiagonals);
    int IsOtherCrossOtherColorIndex(int p, int colour);
    int IsAllSameColorHouseOverFour(int p, int colour, int except);
    int IsOtherColorPointByDir(int p, int colour, int except);
    int IsReverseSideHoguPoint(int p, int colour, int from);
    int IsSideSSangLipPoint(int p, int colour, int* ignored, int* joint);
    int IsSafeSameColorPoint(int p, int colour);
    int IsOnlyColorPoint(int p, int colour);
    int IsCrossPreYangDansuPoint(int p, int colour);  // point
    int IsPerfectSameColorPoint(int p, int colour);
    int GetRoundSideStoneIndexByDouble(int p, int colour);  // point
    int GetRoundSideStoneIndexByDoubleSub(int p, int colour);
    int GetRoundSideStoneIndex(int p, int colour);  // point

    // Stage 1: double ataris and pinches (points/DoubleAtaris.cpp)
    void PreCheckYangDansu();
    int AnswerDoubleAtari(int p, int attacker, int stones, int liberty, int stones2, int liberty2);
    void DansuAndMakeOnePoint();
    void PreCheckCrossPointByDansu();
    int CanPinch(int p, int colour, int* atari);
    void PlayPinch(int p, int answer, int colour);
    void PlayOpenPinch(int p, int answer, int colour);

    // Stage 1: pinched stones on the first line (points/SideShapes.cpp)
    void CheckAllSideOnePointByShape();
    int IsOnePointShapeCorrect(int p, int* throwIn);

    // Stage 1: power of the stones, and who owns a point by it (points/Power.cpp)
    int& Power(int p, int colour) {
        return colour == BLACK_STONE ? m_PowerMask[p].m_nBlackPower : m_PowerMask[p].m_nWhitePower;
    }
    void CheckAllPowerMaskNew();
    void CheckallRoundPowerMaskCross1(int p, int colour);
    void CheckallRoundPowerMaskCross2(int p, int colour);
    void CheckallRoundPowerMaskCross3(int p, int colour);
    void CalcOnePointCrossStoneAddValue(int p);
    int IsCrossLinkStoneIndex(int p);
    int GetRoundColorAreaByCross3(int p);  // colour or NO_COLOR

    // Stage 1: what the stones around a point make of it (points/PowerPoints.cpp)
    void AddFilledJointPower(int p);
    void CorrectEmptyPointPower(int p);
    void CorrectAtariPairPower(int p);
    void CorrectFirstLinePower(int p);
    void CorrectInnerPower(int p);
    int IsSecondLinePoint(int p);
    int GetRoundSameValuePoint(int p);   // point
    int GetTripleSameColorPoint(int p);  // colour, NO_COLOR or -1
    int IsDoubleCrossPoint(int p);       // colour, none or both
    int GetColorCrossCutterble(int p);   // colour or NO_COLOR
    void CheckCrossPointAddValueBy2Add(int p, int colour);
    int GetEnableStoneColorByExtend(int p, int step, int* distance);  // colour or NO_COLOR
    int GetColorByExtendCheck(int p);                                 // colour or NO_COLOR
    int GetColorSideStoneByCrossCheck(int p);                         // colour or NO_COLOR
    int IsSideDoubleDansuIndex(int p, int colour);                    // point
    int IsOnlyOneColorPoint(int p);
    int GetJumpPointRoundEmptyPosition(int p);
    int GetDoubleRoundEmptyPosition(int p);
    int GetDoubleRoundColorIndex(int p);  // colour
    int GetRoundPowerCount(int p);        // colour or NO_COLOR

    // Stage 1: power of ataris, bamboo joints (points/PowerAtaris.cpp)
    void CalcSelfDeadPosAddValue(int p);
    void ReadAtariValue(int p, int colour, bool working, int* value);
    void CalcSelfDeadPosAddValueByRealSelf(int p);
    void ChangeSidePointValue(int p, int colour);
    void CalcAddRoundEmptyArea(int p, int colour, int value);
    int IsSSangLipPoint(int p, int colour, int* count, int* second);
    int IsSSangLipPointByReal(int p, int colour, int* count, int* second);
    int IsSSangLipPointByAll(int p, int colour, int* count, int* second);

    // Knight's-move links and reaches (queries/KnightMoves.cpp)
    void GroupLinkHorceRunSub(int p, int colour);
    int IsLiveGroupAt(int c, int p, int enough = 8);
    int IsEmptyHorceRunCheck(int c, int p, int ignored = 0);
    int IsAbleEmptyHorceRunCheck(int c, int p, int ignored = 0);
    int IsAbleEmptyDoubleHorceElepantRunCheck(int c, int p, int ignored = 0);
    int IsDeathStoneElepantRunCheck(int c, int p, int ignored = 0);
    int IsEmptyHorceRunPreCheck(int p, int colour);

    // Stage 2: clusters of stones (clusters/Clusters.cpp)
    void CalcProcess2();
    void SetCheckCurDolMuri();
    DOLMURI_INFO* NewDolMuri(int stones, int liberties);
    void CheckFourDirFlag1SelfCall(int p, int depth, int limit);
    void CheckFourDirFlag2(int p);
    int IsOtherColorStoneDansuCheck(int colour);
    int IsTwoColorStoneAttach(int p);
    static int DolMuriCompare(const void* a, const void* b);
    void SortDolMuri();
    void DeleteMarkedDolMuri();
    int SmallStoneGroupToBigGroupSub(int c);
    int GetBigRoundGroupNum(int c, int p, int* link);  // cluster
    int GetElepantRunPos(int c, int p, int* link);     // cluster

    // Stage 3: clusters that are dead at first sight (clusters/DeadClusters.cpp)
    int SearchRoundFourDir(int p, int deadColour);
    int SetReCheckDolMuri(int start);
    void CheckFourDirFlag4(int p);
    void AddAndDeleteDolMuri();
    void DeletePrevDolMuriByNew(int prev);
    void DeleteAllPrevByNext(int cover);
    void CalcProcess3();
    int ConfirmDeathFlag(int c);  // 1 when a regrowth added a record
    int GetSideOurColorStone(int c, int stone, int colour);
    int GetSideOurColorStoneBySub(int c, int stone, int p, int colour);
    int GetSideOurColorStoneBySub2(int c, int stone, int p, int colour);
    int IsAllSelfDeadPointPrevCheck(int c);
    int GetRoundTracePointCount(int c);
    int GetAllRoundEmptyByThisGroup(int c);
    int GetAllRoundEmptyByThisGroupSub(int c, int p);

    // Stage 4: which cluster has a point (eyes/Maps.cpp)
    void MakeDolMuriMapInfo1();
    int GetMaxGroupNum(int p);  // cluster
    void MakeDolMuriMapInfo2();
    void MakeDolMuriMapInfo3();

    // Stage 4: eye space (eyes/EyeSpace.cpp)
    void CalcProcess4();
    void CheckOneDolMuriByEmpty(int c);
    void ListEyeSpace(int c);
    void CountEyeSpace(int c);
    EMPTY_AREA_INFO GrowEmptyArea(int c, int p);
    int CheckAllEmptyMask(int c);  // points
    int GetMask2Shape();           // an AREA_ code
    int IsSideBySideStone(int p);
    int IsRoundAllSameColorAttachOneStone(int except, int p, int colour, bool withDiagonals);
    void AbleEmptyJoinProcess(int c);
    int CheckOneDolMuriByEmptyLast(int c);  // the last shape code

    // Stage 4: which empty points are eye space (eyes/EmptyTypes.cpp)
    int GetEnableEmptyType(int c, int p, int colour);
    int GetFirstLinePressure(int c, int p, int colour);
    int IsSideOtherColorStone(int c, int p, int colour);
    int IsAllSameColorPointByOrigin(int p, int colour);

    // Stage 4: tiger's mouths on the edge, surroundings of a cluster (eyes/Edge.cpp)
    void CheckAllHoGuPoint(int c);
    int IsCheckHoGuPoint(int p, int colour, int c, int* partner);  // a HOGU_ code
    int IsCheckHoGuPointOnlyByReal(int p, int colour);
    int GetCountRoundSameColorEmpty(int p, int colour, int except);
    int GetAllSameColorPointByCount(int p, int colour);  // -1 with a stone of the other colour
    int IsOtherGroupAttachByCrossCheck(int c, int p, bool sameColour);
    int ChangeAllRoundEmptyByThisGroup(int c);

    // Stage 5: its order, eye points on the edge (eyes/Stage.cpp)
    void CalcProcess5();
    void DropEyeSpaceApart(int c);
    void CheckAllOpenHouseEdgeProcess();
    void CheckFillSelfDeadLastPointAll();
    void SearchAllEmptyInside();
    void MakeAllVSGroupToPerfectHouse();
    void CheckAllPreCheckAddValuePoint();
    int IsEnableGroupLinkedCrossSearchStone(int p, int* open);

    // Stage 5: links between clusters (eyes/Links.cpp)
    void MakeAllLinkGroup();
    void SearchAllLinkGroup(int c);
    int AddLinkGroup(int c, int t);            // type of the new link
    int SearchFourDirLinkGroup(int c, int p);  // cluster
    int SearchFourDirLinkGroupByArea(int p);   // cluster
    int IsRoundStoneCheck(int c, int p);
    void DeleteAllLinkGroupInfo(int c);
    void SearchAllCrossLinkGroup(int c);
    int SearchFourDirCrossLinkGroup(int c, int p, int* stone);  // cluster
    int SearchFourDirCrossLinkGroupByArea(int p);               // cluster
    int IsSameColorOneSideDoubleCrossPoint(int p, int colour);
    int IsSameColorOneSideDoubleCrossEnableGroup(int c, int p, int colour);

    // Stage 5: clusters joined into one (eyes/Joins.cpp)
    void MakeJointGroupAll();
    void MakeJointGroup(int absorbed, int surviving, int small);
    int GetStoneShapeByThisGroup(int c);  // shape code
    int GetStoneShapeIsLinable(int c);
    int IsTouchGroupByStone(int c, int p);

    // Stage 5: counting eyes (eyes/Eyes.cpp)
    // eyes; the caller stores them in m_nHouseNum. true clears eye-space points
    int GetPerfectHouseNum(int c, bool recount);
    int IsPerfectSafeHouse(int c);
    void CheckFourDirMask2_2(int c, int p);
    void CheckFourDeathMask7(int c, int p);
    void AddHousePoints(int c);
    int GetRoundSameColorCountByOriginal(int c, int p);
    int CheckAllEmptyHouseMask(int c, int p, bool* small);  // size or 0xffff
    int CheckFourDirMaskByHouse(int c, int p);
    int IsAbleEmptySide(int c, int p);
    int CheckTwoDepthIsSameArea(int c, int p);
    int CheckTwoDepthIsSameAreaSub(int c, int p);
    int IsNotAttachOtherGroupStone(int c, int p);
    int CheckFourDirMaskByHouse2(int c, int p, int colour);
    int CheckFourDirMaskByHouse3(int c, int p, int colour);
    int CheckVSHouseRound(int c, int p);     // size or 0xffff
    int CheckAllVSHouseRound(int c, int p);  // size or 0xffff
    void GetAbleEmptyCountBySideSub(int c, int p);
    int GetDoubleAbleEmptyIsOtherGroupCrossPointSub(int c, int p);

    // Stage 5: false eyes (eyes/FalseEyes.cpp)
    int IsOkZipPoint(int c, int p, bool equalHouse = false, bool linkAny = false);
    int IsHeldDiagonal(int c, int t, int p, bool equalHouse);
    int ExapndOkZipCheckPointOneCross(int c, int p, int colour);
    int ExpandOkZipCheckPoint(int c, int p, int colour);
    int GetGroupIndexByStoneAreaExceptGroup(int p, int except);  // cluster; the point comes first
    int IsSideDoublePointOkzip(int c, int p, int colour);
    int GetRoundEmtpyResult(int p, int colour);  // 0 to 8
    int IsSideDeathStoneFirst(int p);
    void CheckAllInsideOkZipIndex(int c);
    OKZIP_INFO FindOkZipTargets(int c, int p);
    int IsFreeTarget(int c, int t);
    void CheckAllReadyOkzipByOutSideGroup(int c);
    int GetOkZipTargetGroupAndArray(int c, int p, int targets[4], int points[8]);  // 0 to 4

    // Stage 5: what stage 1 found, sorted by cluster (eyes/Records.cpp)
    void GetAddInputStoneCountProcess(int c, bool secondRun);
    void RecordStones(int c, int p);
    void RecordSettledAtaris(int c, int p);
    void RecordAtariPoints(int c, int p);
    void AddLifeDansu(int c, int p, int stones, int liberty, int by);
    void PlayLineTwoAtari(int c, int p);
    int GetNeighbourGroup(int c, int p);  // cluster
    void RecordSelfAtaris(int c, int p);
    bool RecordSafeAtaris(int c, int p);
    void TryCrossing(int c, int p, int liberty, int stones);
    void InsertDansuPointInfo(int c, int p, int stones, int colour, int second, int groups);
    void InsertNoDeadDansuPointInfo(int c, int attacker, int other, int p, int value, int second, bool keep);
    void AddNoDeadDansu(int c, int attacker, int other, int p, int value, int second);
    int IsMatchChocChocCountByTwoGroup(int a, int b);
    int IsAttachPoint(int a, int b);
    int IsMultiStoneGroupAndIsHoguPoint(int c);

    // Stage 5: shared liberties and self points (eyes/SelfPoints.cpp)
    void CheckMaskGroupRoundPoint(int c);
    void CheckFourDirMask3(int p);
    int IsInsideEmptyPoint(int p);
    int GetLinkGroupByEmpty(int c, int p, int colour);  // cluster
    int GetRoundLinkGroupByEmpty(int c, int p);         // cluster
    void CheckAllSelfPointType(int c);
    void AddSelfPoint(int c, LINK_GROUP_INFO* link, int p, int liberty, int stones);
    int IsAllOnlyColorPoint(int p);
    int IsNotAddInputPointByRound(int c, int p);
    int GetSelfPointType(int c, int p, int* liberty, int* stones);  // PLAIN_POINT or SELF_POINT
    void CheckContinueProcessSelfPointType(int c, int p, int record, int filled);

    // Stage 5: clusters at a point, safe ataris, chases (eyes/Lookups.cpp)
    int GetGroupIndexByRoundSameColor(int p, int colour);                  // cluster
    int GetCrossPointGroupIndex(int c, int p);                             // cluster
    int GetPaeCheckOtherGroupIndex(int c, int p);                          // cluster
    int GetGroupIndexByCommonEmptyByCross(int c, int p);                   // cluster
    int GetRoundEnableGroupByExceptNoCheckFlag(int c, int except, int p);  // cluster
    int IsOnlyAttachStoneByTwoGroup(int a, int b, int p);
    int IsTwoStoneAttachByGroup(int c, int p);
    int IsRoundOutSideFillPoint(int c, int p);
    int IsPerfectSafelyPoint(int p, int colour);
    int GetNoDeadDansuPointCountByInsideEmpty(int c, int attacker);
    int GetNoDeadDansuCountByThreeGroup(int c, int attacker);
    void IfFillYunDansuProcess(int c, int p);
    int IsChocChocPointMatchYundansuPoint(int c);

    // Stage 5: stones that make an eye of two or three points (eyes/EyeFills.cpp)
    void FillEyeSpace(int c, int p, int* count);
    void MakeAllDoublePointHouseSub(int c);
    int GetAllSameColorPointHouse(int c, int p);
    int GetAllSameColorPointHouseSub(int c, int p, int colour, int except);
    void MakeAllThreePointHouseSub(int c);
    int IsThreePointEmptyEdgeSide(int c, int p);
    int CheckEnableThreePointEmptyEdgeSide(int c, int p);
    int CheckAllSameColorPointMakeHouseSub(int c, int p, int colour, int except);
    int IsSafeForEye(int c, int q, int p, int colour);
    int GetAllSameColorPointOnlyEnable(int p, int colour);

    // Stage 5: a stone that makes a second eye (eyes/EyeTrials.cpp)
    void ConvertAbleEmptyToDisableByDoubleSideOkzip(int c);
    int GetThisGroupCuttingPointSub(int c, int p);
    void MakeVSGroupToPerfectHouse(int c);
    int MakeVSGroupToPerfectHouseSub(int c, int p, int* made);
    int IsLiveCornerInsideArea(int c, int p, int* out);
    int GetRoundLinkGroupByEmptyAddCross(int c, int p);  // cluster
    int IsOkZipPointPreCheckWithGroupIndex(int c, int colour, int p, int* kind);

    // Stage 5: eye spaces that are still open (eyes/OpenSpaces.cpp)
    int CheckAbleEmptyIsSideStone(int c, int p);
    int GetOpenHouseNum(int c, int* closed);  // open eye spaces
    int GetAnotherGroupArea(int c, int p, int* other);
    int GetAnotherInsidePointByThisGroup(int c, int p);  // point
    int IsSameColorSidePointAndEmpty(int c, int p, int colour);
    int IsSameColorSidePoint(int p, int colour);
    int IsSameColorCrossPoint(int p, int colour);
    void CheckOpenHouseEdgeProcess(int c);
    void CloseOwnSide(int c, int p, int inner, int other);
    void CloseOtherSide(int c, int p, int inner, int other);
    void TakeIntoGroup(int c, int p);

    // Stage 5: clusters inside others, and their outside (eyes/InsideGroups.cpp)
    void CheckAllInsideGroupByOtherOutSide(int c, bool stage6);
    int CanBeSurrounded(int c, bool stage6);
    int HasOtherStoneInside(int c);
    int HasOutSideFillBetween(int c, int t);
    int GetAllSelfPointIsInsideGroupAttach(int c);
    int IsThisGroupIsMinRestCountByDirGroup(int c);
    void CheckOutSideAreaPoint(int c, int p, int colour);
    int IsOtherColorStoneSide(int c, int p, int colour);
    int IsInsideGroupEmpty(int c, int p);
    int IsDansuedPointOtherColorCross(int c, int p, int colour);
    void FillOutSideByInsideGroup(int c, int colour);
    int IsCheckHoGuAndFill(int p, int colour, int* open);
    int IsOkZipCrossRoundByThisGroup(int c, int p);
    void ReCheckOneDolMuriByEmpty(int c);
    int IsSideDoublePointOkzipBySide(int c, int p, int colour);

    // Stage 5: ataris around clusters inside (eyes/InsideFills.cpp)
    int HasInsideToSearch(int c);
    int SearchInsideDansuPointAndFill(int c);
    int IsNotSideLinkStone(int p, int colour, int* side);
    int SearchDansuPointAndFill(int c);
    void MarkOutSideFill(int c, int p);
    void DefendStones(int c, int p);
    void DefendSingleStone(int c, int p);
    int IsOkZipPointOnly(int c, int p);

    // Stage 5: what enclosed areas are worth in a race (eyes/InsideAreas.cpp)
    void CheckAllInsideGroup(int c, int inside);
    int IsAllInsideEmpty(int inside, int enclosing, int* stones, int* type);  // area value
    int CheckOnePointIsInside(int c, int p);
    int GetDeathMask2Type();  // corner type
    void CheckAllInsideEmptyByOneHouse(int c);
    void CheckFourDeathMask2(int c, int p);

    // Stage 5: false eyes and first-line stones filled in (eyes/Fills.cpp)
    void CheckOneLineTwoStoneSelfFill(int c);
    int IsCheckOneLineTwoStonePos(int c, const int* stones, int* liberties);
    void FillOutSideOkZipIndex(int c);
    int GetOkZipCountByTargetGroup(int c, int t);
    int IsOkZipAgainst(const OKZIP_INFO& eye, int c, int t);
    void CheckFillSelfDeadLastPoint(int c);

    // Shapes of eye spaces and of the stones inside them (shapes/Shapes.cpp)
    int GetShapeType2();  // shape codes
    int GetShapeType3(int* vital);
    int GetShapeType4(int* vital);
    int GetShapeType5(int* vital);
    int GetShapeType6(int* vital);
    void SetReAttackChiJungSu(int* map, int colour);
    int IsOkZipPointPreCheck(int colour, int p, int* kind);  // the colour comes first
    int GetDeathShape2();
    int GetDeathShape3();
    int GetDeathShape4();
    int GetDeathShape5();
    int GetDeathShape6();
    int GetDeathShape8();
    int FirstPoint(const uint8_t* mask);
    int GetTwoShape(const uint8_t* mask);
    int GetThreeShape(const uint8_t* mask, int* vital);
    int GetFourShape(const uint8_t* mask, int* vital);
    int GetCrossFive(const uint8_t* mask, int* vital);
    int GetBulkyFive(const uint8_t* mask, int* vital);
    int GetFlowerSix(const uint8_t* mask, int* vital, int* second);
    int GetCornerSix(const uint8_t* mask, int* vital);
    int GetRectangleSix(const uint8_t* mask, int* start);

    // Shapes after one more stone (shapes/ShapeTrials.cpp)
    int GetShapeEmptyAddStone3();
    int GetShapeEmptyAddStone4();
    int GetShapeEmptyAddStone5(int ignored = 0);
    int GetShapeEmptyAddStone6(int ignored, int* p);
    int GetShapeEmptyAddStone7(int ignored, int* p1, int* p2, int* p3);
    int GetShapeEmptyAddStone8(int ignored, int* p1, int* p2);
    int GetDeathMask4Shape();
    int GetDeathMask5Shape(int* p);
    int GetDeathMask6Shape(int* p, int* p2);
    int GetDeathMask6Shape2(int* p, int* p2);
    int GetDeathMask7Shape(int* p, int* p2);
    int IsDeath6Box(int code);
    int IsDeath6BoxCorner(int code, int corner);

    // The shape that one cluster holds inside another (shapes/DeadShapes.cpp)
    DEAD_SHAPE_INFO GetAbleDeathShapeAndDeathCountByTarget(int c, int t);
    int GetInsideStoneShape(int size, int stones);
    int HasWeakOkZipTarget(int c);
    int IsFlowerTaken(int c, int t, int raw, int p1, int p2, int p3);
    int IsCornerInnerStone(int p);
    void GrowDeadShape(int c, int t);
    void CheckFourDeathMask4(int t, int p, int ignored, int c);
    int IsOpenToDeadShape(int c, int t, int p);
    int JoinsDeadShape(int c, int t, int p);
    int JoinsDeadShapeAcross(int c, int t, int p);
    int GetDeathMaskGroupCount();
    void CheckFourDeadMaskSub1(int p);
    void GetDeathMask1SeperateCountSelfCall(int p, int depth);

    // Eye spaces worth two eyes (shapes/EyeSpaceShapes.cpp)
    int IsPerfactHouseByOne(int c, int* out);
    int HasRoomForTwoEyes(int c);
    // shape code
    int IsPerfactHouseByOneSub(int c, int* size, int* inner, int* value, int* p, int* trial1, int* trial2, int* parts);
    int IsDeadPerfactHouseByOne(int c, int shape, int size, int inner, int value, int p, int ignored1, int ignored2);
    int IsDeadFour(int c, int shape, int inner);
    int IsCutAboveCorner(int c);
    int IsDeadFive(int c, int shape, int inner, int value);
    int IsDeadSix(int c, int shape, int inner, int value, int p);
    int HasOnlySmallAreas(int c);
    int GetEmptyAreaShapeByThisGroup(int c);  // shape code
    int GetShapeOfFourToSix(int size);
    int IsEyeSpacePoint(int c, int p);
    int IsAllCrossCheckSafety(int c, int p);
    int GetAbleEmptyRoundEmptySub(int c, int p);  // 0 to 4
    int CheckMakingDansuIsOtherChocChocPoint(int c);
    int IsDeathStoneLinkable(int c);
    int IsOutsideAddPointAddIsDieShape(int c);
    int IsOpenHouseAddPointIsLinkableAbleEmpty(int c);
    int IsOpenHouseAddPointIsLinkableAbleEmptySub(int c, int p);
    void DeleteOpenHouseAddPointBySide(int c);

    // Life or death by the shape between two clusters (shapes/Verdict.cpp)
    // a VERDICT_ code
    int SetDeathFlagByShapeByTarget(int c, int t, const DEAD_SHAPE_INFO& shape);
    int KillInside(int loser, int winner, int answer = VERDICT_DEATH);
    int KillByForce(int loser, int winner);
    int MakeSeki(int c, int t);
    int IsOnFirstLine(int c);
    int HasOkZipOnlyAgainst(int c, int t);
    int IsSettledBeforeShape(int c, int t, const DEAD_SHAPE_INFO& shape, int* answer);
    int EndsWithOkZipAgainst(int c, int t);
    int SettleFive(int c, int t, const DEAD_SHAPE_INFO& shape);
    int SettleSix(int c, int t, const DEAD_SHAPE_INFO& shape);
    int CountTakenFives(int c);
    int SettleFiveInSix(int c, int t, const DEAD_SHAPE_INFO& shape, bool attached);

    // The same for seven and more points (shapes/VerdictLarge.cpp)
    int IsStonePoint(int p);
    int SettleByOkZip(int c, int t);
    int SettleSeven(int c, int t, const DEAD_SHAPE_INFO& shape);
    int SettleOpenFlower(int c, int t, const DEAD_SHAPE_INFO& shape);
    int SettleFourInSeven(int c, int t, const DEAD_SHAPE_INFO& shape);
    int SettleOtherSeven(int c, int t, const DEAD_SHAPE_INFO& shape);
    int SettleEqualSeven(int c, int t, const DEAD_SHAPE_INFO& shape);
    int SettleEight(int c, int t, const DEAD_SHAPE_INFO& shape);
    int SettleLarge(int c, int t, const DEAD_SHAPE_INFO& shape);
    int SettleEyeBehind(int c, int t);
    int SettleEyeless(int c, int t, const DEAD_SHAPE_INFO& shape);
    int HasOnlyJoinedAtaris(int t);
    int HoldsInsideGroup(int c);

    // Empty areas in such a shape (shapes/EmptyAreas.cpp)
    int IsEmptyAreaAttachByTwoGroup(int c, int t);
    int IsSingleEmptyAreaAttachByTwoGroup(int c, int t);
    int IsSideInsideEmpty(int c, int p);
    int IsEmptyAreaIndepensibleSub(int c, int p);
    int IsEmptyAreaShape3Point(int c, int ignored = 0);
    int IsEmptyAreaNoOtherGroupStoneByCrossSub(int c, int t, int p);
    int IsRestPointSplit(int c);
    int GetEdgeSideEmptyGroup(int c);
    int GetEmptyCountByThisGroupEdgeSideSub(int ignored, int p);
    int IsGetSelfDead3PointInside(int c);
    int IsCorner3CurvePointDeadShape(int c, int t);
    int IsThisEmptyTouchDoubleGroup(int c, int p, int t);
    int IsThisEmptyTouchOtherGroup(int c, int p);
    int IsHoguEmptyAndReattackEmpty(int c, int t);
    int IsRoundStoneMatchTargetGroup(int p, int t);
    int GetCountEmptyAreayThisStone(int c, int p, int* a, int* b);  // a count; a and b are in and out

    // Settling a fight for one eye (shapes/Settlements.cpp)
    void ProcessOneHouseDeadProcessByForceInside(int loser, int winner, bool noRole, bool skipSelfCheck);
    void ProcessOneHouseDeadProcessByForce(int loser, int winner);  // whatever the liberties say
    void FinalProcessBigByInside(int c, int t);
    int IsLinkedGroupDoubleCrossSub(int c, int p);
    int IsCrossLinkedGroupGetDoubleCrossPointSubCheck(int c, int t, int p);
    int IsMakeHousePointThisGroupLink(int c, int t);
    int IsJumpPoint(int a, int b);
    int GetInsideOkZipCountExceptSelfLast(int c, int t);
    int GetSelfDeadPointByExceptTargetGroupWithDouble(int c, int t);
    int GetDoubleEdgeAttachGroup(int c);
    int CheckDeadPointSideBySideSub(int c, int p);

    // Liberties of two clusters in a race (races/SharedLiberties.cpp)
    int IsFalseLiberty(int c, int t, int p);
    // the last two may be null; writes m_CheckMask[LIBERTY_OWNERS]
    void GetSelfRecommandPointByTwoGroup(int c, int t, int* shared, int* onlyC, int* onlyT, int* totalC, int* totalT);
    int IsDeadGroupLink(int c, int t, bool mirrorCheck);  // a count; t = NO_CLUSTER_BYTE for none
    int HasOnlyMirroredSelfPoints(int k);
    int IsSameDeadGroupLink(int c, int t);

    // Stage 6: its order, clusters dead inside others (life/Stage.cpp)
    void CalcProcess6();
    int HasWeakInsideGroup(int c);
    void CheckFalseLife(int c);
    void ReviveInOpenGame(int c);
    void InsideDeathCheck(int c);
    int IsSeperateGroupByOtherGroupStone(int c);

    // Stage 6: is a cluster dead? (life/Death.cpp)
    void ConfirmDeathDolMuriFlag(int c);
    int IsDeadWithoutEye(int c);
    int IsDeadWithOneEye(int c);
    int HasRoomForEyes(int c);
    int CanMakeSecondEye(int c);
    int SettleByShape(int c, int t);  // answer of SetDeathFlagByShapeByTarget

    // Stage 6: points that would make an eye (life/MakeEyes.cpp)
    void GetMakeHousePoint(int c);
    int IsCornerHeld(int c, int p);
    void AddMakeHousePoint(int c, int t, int p);
    int CheckSameColorPointHouse(int c, int p, int* makePoint);
    int IsAbleEmptyPointSide(int c, int p);
    int GetRoundEmptyCount(int p, int except, int colour);  // weighted
    int IsMakeHousePointEnable(int p);
    int GetMakeHousePointCountByOne(int c);
    int IsRoundAllSameColorCrossCount(int c, int except, int p, int colour);
    int IsMakeHouseUnMatchAbleDeathPoint(int c);
    int IsDansuChocChocPointMatch(int c);
    int IsAddDansuMatchMakeDansuPoint(int c);
    int IsAbleEmptyGetSideCornerPoint(int c);
    int CheckRoundIsLinkableEmpty(int c, int p);
    int IsThisEmptyTouchLiveGroup(int c, int p);

    // Stage 6: eye space looked at again (life/EyeSpaceResearch.cpp)
    void ResearchAbleEmptyHouseGroupAll();
    void ResearchAbleEmptyHouseGroup(int c);
    int IsOpenBelow(int c, int p);
    void ResearchAbleDeathHouseGroup(int c);
    void ReviveAbleEmptyGroup(int c);
    void CheckTwoPointHouseDisable(int c);
    int ResearchAbleEmptyRoundSearch(int c, int p);
    int GetAntiDirCheck(int c, int p, int direction);               // direction 0 to 3
    int ResearchAbleEmptyRoundSearchColor(int c, int p, int mode);  // mode 1 or 2
    int IsAllSameColorPointByCross(int c, int p, int colour);
    int ResearchAbleEmptyCenterByPreDansu(int c, int p);
    int IsSideCornerAbleToEmpty(int c, int p);
    int IsCrossEmtpyAndSideOtherStone(int c, int p);
    int IsCrossEmtpyAndSideOtherStoneSub(int c, int p);
    int IsSidePreAddDansuInputPoint(int p, int colour);
    int ResearchAbleEmptyRoundStoneContact(int c, int p);
    int IsCrossStoneEnableGroup(int c, int p);
    int IsAllSameColorPointBySide(int c, int p, int colour);
    int IsAllSameColorPointByCorner(int c, int p, int colour);

    // Stage 6: stones that hang together across empty points (life/StoneGroups.cpp)
    void CheckCrossAndEmptyGroup(int c);
    int AddCurStoneToStoneGroup(int c, const uint8_t* points, const STONE_GROUP_STEP& step);
    void StepToStoneGroup(int c, int from, int to, STONE_GROUP_STEP* step);
    int CheckFourDirMask5(int c, int p, int eyes);
    int CheckFourDirMask6(int c, int p, int* to);
    int GetNextLinkFlagByIndex(int c, int entry);
    int GetMatchPointTwoGroupStoneCross(const uint8_t* a, const uint8_t* b);  // point
    int GetRoundAntiColorOrNetralAreaCount(int c, int p, int colour);
    int GetRoundAntiEmptyColorCount(int c, int p);

    // Stage 6: liberties in a race, false eyes filled, shared eyes (life/RaceCounts.cpp)
    void CheckGroupSuSangJunCount(int c);
    int IsPlayedAtari(int c, int p);
    CHAIN_LIBERTY_INFO GetChainLiberties(int c);
    int GetDoubleDeadPointCount(int c);
    int GetEmptyInsertOtherStoneDansuPoint(int c);
    int GetDoubleAbleEmptyIsOtherGroupCrossPoint(int c);
    void FillNonHouseByColor(int c);
    void AddFilledOkZip(int c, int p, bool hasEye);
    int GetOkZipTargetGroup(int c, int p, int targets[4]);  // 0 to 4
    int GetVSHouseNum(int c, int* onePointAreas);
    int IsOnePointVSHouse(int c, int p, int* onePointAreas);

    // What stands around a point, and whose false eyes (queries/PointTests.cpp)
    int IsInsideOkZipByThisGroup(int c, int p);
    int IsPreCheckInsideDansuPointSide(int c, int p);
    int GetStoneAttachOutSideGroup(int p, int t, int c);  // 0 to 4; the point comes first
    int IsEmptyAnotherGroupAttach(int p, int t, int c);   // the point comes first
    int GetPointByTwoPointCross(int a, int b);            // point
    int IsPerfectSafelyPointSub(int p, int colour);
    int IsAllSameColorPointByThisGroup(int c, int p, int colour);
    int IsAllSameColorPointByThisGroupSub(int c, int p, int colour);
    int GetManyStoneColor(int p);                               // colour
    int GetStoneCountColor(int p, int colour);                  // 0 to 4
    int GetSideOurColorStoneByTotal(int c, int p, int colour);  // 0 to 8

    // Two clusters side by side (queries/PairTests.cpp)
    int IsCrossSeperateGroupByTargetStone(int a, int b);
    int GetSelfDeadContinueExceptGroup(int a, int b);                       // a sum
    int GetGroupIndexMinimumOtherHouseBattle(int a, int b, int limit);      // cluster
    int GetGroupIndexMinimumOtherHouseBattleSub1(int c, int a, int limit);  // cluster
    int GetOutSideOkZipByTwoGroup(int a, int b);
    int GetSelfDeadPointByExceptTargetGroup(int a, int b);
    int GetSelfDeadExpandPointCountByTwoGroup(int a, int b);
    int GetSelfDeadExpandPointCount(int a, int b);
    int IsThisGroupGetInsideAndSelfDead(int a, int b, int* inside);
    int GetMatchPointAttachOkzipMakeIndex(int a, int b);  // reads m_CheckMask[LIBERTY_OWNERS]
    int IsEdgeStoneCrossGroup(int a, int b);
    void GetSelfRecommandPointByOtherBigGroup(int a, int t, int* shared, int* onlyA, int* onlyOther);
    int CheckAllRoundPointIsOtherSelfDeath(int a, int b);

    // Two clusters and the false eyes between them (queries/PairFalseEyes.cpp)
    int GetOkZipBehindSelfPoints(int x, int atariSize);
    int IsPaeCheckPoint(int x, int p);
    int GetOkZipCountExceptTargetGroup(int x, int y);
    int GetOkZipCountIncludeTargetGroup(int x, int y, int k);
    int GetOkZipCountByTargetGroupAndCheckSelfDead(int x, int y, int* strong, int* rest);
    int GetOkZipCountByTargetGroupGetInfo(int x, int y, int* p);
    int GetSideBySideOkZipCount(int x, int y);
    int IfFillMatchPointDansuOkzipCount(int x, int y);
    int GetEmptyAttachSideAndOtherGroup(int x);
    int IsThisGroupIfLive(int x, bool cornerRule);
    int IsThisGroupDeadByOkzipHwal(int x, int y);
    int IsInsideEmptyTypeReattackShape(int x);
    int IsMakeOneHouseByInputEmptyPointSub(int x, int p);

    // Two clusters and those around them (queries/PairCrossings.cpp)
    int IsPlainLink(int x, int c);
    int CountOpenLinks(int x, int except);
    int CheckBigProcessEnableByTwoGroup(int x, int y);
    int IsMatchingGroupByCrossSub(int x, int y);
    int IsCrossLinked(int c, int k);
    int HasSameSelfPoints(int a, int b);
    int IsMatchingGroupByCrossMain(int x, int y, int except, int length);
    int IsMatchingGroupByCrossSub2(int x, int b, int z, int except, int depth);  // chain length
    int IsCrossGroupByThisGroupSelfCall(int x, int target, int from, int depth);

    // Capturing races: values and pre-check (races/RaceValues.cpp)
    void PreCheckAllHouseNumBattler(int a);
    int IsHouseBattleGroupByCrossSub(int a, int b);
    void PreProcessHouseNumBattle(int a, int b);
    int CalcHouseBattleValue(int a, int b, RACE_INFO* race);
    int IsFarAhead(int x, int y);
    int GetRaceThreats(int x, int y, bool verdict);
    void SetRaceBase(RACE_SIDE* side, int y, const RACE_INFO& race);
    void AddEqualEyes(RACE_INFO* race);
    void AddEyeAgainstNone(RACE_INFO* race);
    void AddConnections(RACE_INFO* race);
    void AddSelfPoints(RACE_INFO* race);
    void AddEarlierBattles(RACE_INFO* race);
    void AddAtaris(RACE_INFO* race);
    int HasFilledJoint(int x);
    int AddLastCorrections(RACE_INFO* race);

    // Capturing races: who races whom, and what follows (races/Races.cpp)
    int CountStonesLeft(int c);
    void CheckAllHouseNumBattler(int a);
    static int LinkGroupCompare(const void* a, const void* b);
    int HangsOnOne(int c);
    int IsDeadShell(int c);
    void ReviveByCapture(int a, int v);
    int CanRace(int a, int v);
    int EscapesFrom(int owner, int small);
    int IsThisGroupOtherSelfDeadStatus(int a, int t);  // 0, 1, 2
    int IsSelfPointMatchByAnotherTargetGroup(int a, int t);
    void ProcessOneHouseDeadProcessByTargetHouseBattle(int loser, int winner);
    void SaveRaceWinner(int c);
    void ProcessSameHouseDeadProcess(int a, int b);

    // Capturing races: who wins (races/RaceVerdict.cpp)
    void ProcessHouseNumBattle(int a, int b);
    int FindLoserInAtari(int a, int b);
    int FindLoserByOneLiberty(int a, int b);
    int FindLoserByMainChains(const RACE_INFO& race);
    void WeighRace(RACE_INFO* race);
    int WinsElsewhere(const RACE_INFO& race, int x, bool withAtaris);
    int FindRaceLoser(RACE_INFO* race);
    void KillOutright(int x);
    int FindLoserInside(const RACE_INFO& race);
    int FindLoserOfEven(const RACE_INFO& race);
    int FindLoserWithoutShared(const RACE_INFO& race);
    int FindLoserByTies(const RACE_INFO& race);

    // Seki: the passes, pairs that cannot stand in seki (races/Seki.cpp)
    void SearchAllProcessBig();
    void CheckAllProcessBig(int c);
    int IsCutBesides(int a, int b);
    int HasDeadLink(int a, int except);
    int CanTestSeki(int c, int t);
    int IsEyeAtariOf(int x, int y);
    int CanMakeMoreEyes(int c, int t);
    int PassesEyeGates(int c, int t, int houseC, int houseT);
    int PassesEyelessGates(int c, int t);
    int CoversAllLinks(int x);
    int FacesStrongThird(int x, int y);
    int IsHeldByWeakPartners(int x);
    void FinalProcessBig(int a, int b, bool force);

    // Seki: the liberties compared (races/SekiCounts.cpp)
    // SEKI_NEXT_LINK, SEKI_PASS or SEKI_END
    int CheckProcessBigCount(int c, int t, SEKI_COUNT_INFO* s);
    int CountCommonSelfPoints(int a, int b);
    int IsLinkedSingle(int a, int b);
    int ScreenShapes(int c, int t, SEKI_COUNT_INFO* s);
    int IsLargeForShape(int c, int t, bool target);
    int CountEdgeOkZip(int a, int b);
    int ComparePointsOfBoth(int x, int y, const SEKI_COUNT_INFO& s);
    void CountSekiLiberties(int x, int y, SEKI_COUNT_INFO* s);
    int CorrectSekiLiberties(int x, int y, int shared);
    int CompareFirst(int c, int t, SEKI_COUNT_INFO* s);
    int PassesOneShared(int c, int t, int apart);
    int IsCornerSquare(int x);
    int PassesTwoShared(int c, int t, const SEKI_COUNT_INFO& s);
    int PassesAreaRule(int c, int t, bool close);
    int PassesKoCount(int c, int t, SEKI_COUNT_INFO* s);
    int CanOutlastEye(int a, int b, int shared, int onlyA, int onlyB);
    int CompareSecond(int c, int t, SEKI_COUNT_INFO* s);

    // Seki: the verdict (races/SekiVerdict.cpp)
    int CheckProcessBigVerdict(int c, int t, SEKI_COUNT_INFO* s);  // phase as above
    int PassesVerdictGates(int c, int t);
    int CountOwnSelfPoints(int c, int t);
    int SharesAllSelfPoints(int c, int t);
    int FindLoserBySelfPoint(int c, int t);  // cluster
    void SettleBySelfPoint(int c, int t);
    void SettleUnequalEyes(int c, int t, const SEKI_COUNT_INFO& s);
    int HasThirdOpponent(int c, int t, int x);
    void SettleEyelessPair(int c, int t, SEKI_COUNT_INFO* s);
    int IsSekiByLinks(int c, int t, SEKI_COUNT_INFO* s);
    int HasSameRoundPoints(int c, int t);
    int SettleOneEyedPair(int c, int t);
    void SettleBehind(int c, int t, int shared);
    int CanBeSekiAtEqualLiberties(int c, int t);
    int IsSekiByEyeSpace(int c, int t);
    void SettleWithoutShared(int c, int t);

    // Decisions about several clusters together (races/BigGroups.cpp)
    void FinalBigGroupDeathProcessAll();
    void KillSeki(int c);
    void FinalBigGroupDeathProcessLinkGroup(int a);
    void FinalBigGroupDeathProcessCrossGroup(int a);
    int FinalBigGroupDeathProcessByLinkGroup(int a);
    void CheckAllInsideBigGroup(int b);
    int GetMatchLinkGroup(int a);  // cluster
    void SearchDoubleInsideGroupProcess(int b);
    int CanLiveInside(int y, int b);
    int CanConnectOrMakeEye(int c);

    // Clusters with an open eye space (races/OpenHouses.cpp)
    void FinalProcessByOpenHouseAll();
    int CountDeadLinks(int c, int stones);
    int IsOpenHouseCandidate(int c);
    void FinalProcessByOpenHouse(int a);
    int HasLeakingEyeSpace(int a);
    int IsHeldByMirroredSelfPoints(int a);
    int LivesByDeadNeighbours(int a);
    int IsDeadByOpenHouse(int a, int open);
    int IsOutBoundaryArea(int a, int p);
    int IsAbleEmptyOutBoundaryArea(int a, int p);

    // Stage 7: life by false eyes, double seki (races/SecondLook.cpp)
    void CalcProcess7();
    void CheckProcessYangBig(int a);
    int FinalBigGroupDeathProcessByLinkGroup2(int a);
    void ProcessOkJipHwal();
    void KillStrayStones();
    int CountOkZipHeldBy(int c, int g);

    // Stage 8: the final map (result/FinalMap.cpp)
    void CalcProcess8();
    void MakeFinalStoneMap();
    void MinimumStoneToReviveAll();
    void CheckFourDirByTotalArea(int p, int colour);
    void FinalCheckAllEmptyBlock();
    void FinalCheckEmptyBlock(int p);
    void CheckFourDeathMask6(int p);

    // Stage 9: neutral points (result/Neutral.cpp)
    void CalcProcess9();
    void RestoreVainJoin(int p);
    void CheckAllNewtralInfo();
    void TransferAllNewtralPoint();
    int IsSideNewtralPoint(int p, bool withDiagonals);
    void TransferBigHouseNewtral();
    void TransferPaeStoneNewtral();
    int IsOneDeathPaeStone(int p, int colour);
    void NewtralSidePoint(int p);
    void ExpandReviveDeathStone(int p, int code);
    void CheckReviveDeathStone(int p, int code);
    int GetCheckReviveNewtralPoint(int c);  // c or 0xffff
    int GetRoundCheckNewtral(int p, int* out);
    void ReviveCheckFlagStone(int c);  // c or 0xffff
    void NewtralCheckAllPoint(int p, int c);

    // Stage 9: false eyes inside territory (result/TerritoryFalseEyes.cpp)
    void SearchAllOkZip();
    void FillNewtralPoint(int p, int colour);
    void FillAllNewtralPoints();
    int GetCutPointColor(int p, int q);
    void CheckAllOkZipInfo(int c);
    int IsRoundDeadStone(int p);
    int GetSideRoundColor(int p);             // colour
    int GetSideRoundColor2(int p, int edge);  // colour
    int GetRoundColorByStone(int p);          // colour
    int IsXCrossNewtralPoint(int p, int* diagonal);
    int IsDoubleXCrossNewtralPoint(int p, int* colour);
    int GetAXCrossNewtralPoint(int p);
    int IsAcrossNewtralPoint(int p, int* neutral);
    int IsCrossOverOtherCheckPoint(int p, int* colour);

    // The closing checks (result/LastChecks.cpp)
    void CalcProcess10();
    void LastCheckDiferent();
    void CheckAllCornerHouse();
    int GetRoundCheckByDeadStone(int p, int colour, int* out);
    void LastCalcModeCheck();
    void LastCalcModeCheck2();

    // The result for the caller (result/Result.cpp)
    // 0 for a null map, else 1
    int GetLastData(int countMode, uint8_t* map, int* out1, int* out2, int* out3, int* out4, bool transposed);
    void SaveProcessData();
    void SetResultCode(int p, int code);
    bool IsGyegaStatus(int size, int limit, int* count, uint8_t* map, int scoreOffset, bool transposed);
    int IsGyegaStatusCount();
    int CheckRoundPosEmptyArea(int p);
    int CheckRoundPosNewtralArea(int p);  // marks made
    int IsCheckCriticalBattle(int scoreOffset);
    int IsPaePointByBattle();
};

// Makes the rules engine work on the working board while it lives, unless somebody has lent it a board already.
class CCalcLend {
public:
    explicit CCalcLend(CBadukCalcEngine* engine) : m_pRules(engine->m_pBadukEngine), m_bMine(!m_pRules->m_bLocked) {
        if (m_bMine) m_pRules->LockBadukPan(engine->m_pBadukPan);
    }
    ~CCalcLend() {
        if (m_bMine) m_pRules->UnLockBadukPan();
    }
    CCalcLend(const CCalcLend&) = delete;
    CCalcLend& operator=(const CCalcLend&) = delete;

private:
    CBadukEngine* m_pRules;
    bool m_bMine;
};

// Keeps the board that the rules engine works on, and puts it back as it was.
class CCalcSnapshot {
public:
    explicit CCalcSnapshot(CBadukCalcEngine* engine)
        : m_pBoard(engine->m_pBadukEngine->m_pBadukPan), m_Kept(*m_pBoard) {}
    ~CCalcSnapshot() { *m_pBoard = m_Kept; }
    CCalcSnapshot(const CCalcSnapshot&) = delete;
    CCalcSnapshot& operator=(const CCalcSnapshot&) = delete;

private:
    BADUK_INFO* m_pBoard;
    BADUK_INFO m_Kept;
};
