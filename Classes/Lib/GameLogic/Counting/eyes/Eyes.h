#pragma once

#ifdef BEFORE_EYES
#error "eyes/ comes later in a count than the folder that includes this"
#endif

#include "GameLogic/Counting/clusters/Clusters.h"

// Stages 4 and 5: eye space, links, eyes, false eyes
class CCalcEyes : public CCalcClusters {
public:
    // Eye space (EyeSpace.cpp)
    void CalcProcess4();
    void CheckOneDolMuriByEmpty(int c);
    void ListEyeSpace(int c);
    int CheckAllEmptyMask(int c);  // points
    int GetMask2Shape();           // an AREA_ code
    int IsSideBySideStone(int p);
    int IsRoundAllSameColorAttachOneStone(int except, int p, int colour, bool withDiagonals);
    void AbleEmptyJoinProcess(int c);
    int CheckOneDolMuriByEmptyLast(int c);  // the last shape code

    // Which empty points are eye space (EmptyTypes.cpp)
    int GetEnableEmptyType(int c, int p, int colour);
    int IsSideOtherColorStone(int c, int p, int colour);
    int IsAllSameColorPointByOrigin(int p, int colour);

    // Tiger's mouths on the edge, surroundings of a cluster (Edge.cpp)
    void CheckAllHoGuPoint(int c);
    int IsCheckHoGuPoint(int p, int colour, int c, int* partner);  // a HOGU_ code
    int IsCheckHoGuPointOnlyByReal(int p, int colour);
    int IsOtherGroupAttachByCrossCheck(int c, int p, bool sameColour);
    int ChangeAllRoundEmptyByThisGroup(int c);

    // The order of stage 5, eye points on the edge (Stage.cpp)
    void CalcProcess5();
    void DropEyeSpaceApart(int c);
    void CheckAllOpenHouseEdgeProcess();
    void CheckFillSelfDeadLastPointAll();
    void SearchAllEmptyInside();
    void MakeAllVSGroupToPerfectHouse();
    void CheckAllPreCheckAddValuePoint();
    int IsEnableGroupLinkedCrossSearchStone(int p, int* open);

    // Links between clusters (Links.cpp)
    void MakeAllLinkGroup();
    void SearchAllLinkGroup(int c);
    int SearchFourDirLinkGroup(int c, int p);  // cluster
    int SearchFourDirLinkGroupByArea(int p);   // cluster
    int IsRoundStoneCheck(int c, int p);
    void DeleteAllLinkGroupInfo(int c);
    void SearchAllCrossLinkGroup(int c);
    int SearchFourDirCrossLinkGroup(int c, int p, int* stone);  // cluster
    int SearchFourDirCrossLinkGroupByArea(int p);               // cluster
    int IsSameColorOneSideDoubleCrossEnableGroup(int c, int p, int colour);

    // Clusters joined into one (Joins.cpp)
    void MakeJointGroupAll();
    void MakeJointGroup(int absorbed, int surviving, int small);
    int GetStoneShapeByThisGroup(int c);  // shape code
    int GetStoneShapeIsLinable(int c);
    int IsTouchGroupByStone(int c, int p);

    // Counting eyes (Eyes.cpp)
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

    // False eyes (FalseEyes.cpp)
    int IsOkZipPoint(int c, int p, bool equalHouse = false, bool linkAny = false);
    int ExapndOkZipCheckPointOneCross(int c, int p, int colour);
    int ExpandOkZipCheckPoint(int c, int p, int colour);
    int GetGroupIndexByStoneAreaExceptGroup(int p, int except);  // cluster; the point comes first
    int IsSideDoublePointOkzip(int c, int p, int colour);
    void CheckAllInsideOkZipIndex(int c);
    int IsFreeTarget(int c, int t);
    void CheckAllReadyOkzipByOutSideGroup(int c);
    int GetOkZipTargetGroupAndArray(int c, int p, int targets[4], int points[8]);  // 0 to 4

    // What stage 1 found, sorted by cluster (Records.cpp)
    void GetAddInputStoneCountProcess(int c, bool secondRun);
    void InsertDansuPointInfo(int c, int p, int stones, int colour, int second, int groups);
    void InsertNoDeadDansuPointInfo(int c, int attacker, int other, int p, int value, int second, bool keep);
    int IsMatchChocChocCountByTwoGroup(int a, int b);
    int IsAttachPoint(int a, int b);
    int IsMultiStoneGroupAndIsHoguPoint(int c);

    // Shared liberties and self points (SelfPoints.cpp)
    void CheckMaskGroupRoundPoint(int c);
    void CheckFourDirMask3(int p);
    int IsInsideEmptyPoint(int p);
    int GetLinkGroupByEmpty(int c, int p, int colour);  // cluster
    int GetRoundLinkGroupByEmpty(int c, int p);         // cluster
    void CheckAllSelfPointType(int c);
    int IsAllOnlyColorPoint(int p);
    int GetSelfPointType(int c, int p, int* liberty, int* stones);  // PLAIN_POINT or SELF_POINT
    void CheckContinueProcessSelfPointType(int c, int p, int record, int filled);

    // Clusters at a point, safe ataris, chases (Lookups.cpp)
    int GetCrossGroupCountByEmptyPoint(int c);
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
    int GetRoundAntiColorOrNetralAreaCount(int c, int p, int colour);
    int GetRoundAntiEmptyColorCount(int c, int p);
    int GetVSHouseNum(int c, int* onePointAreas);

    // Stones that make an eye of two or three points (EyeFills.cpp)
    void MakeAllDoublePointHouseSub(int c);
    int GetAllSameColorPointHouse(int c, int p);
    int GetAllSameColorPointHouseSub(int c, int p, int colour, int except);
    void MakeAllThreePointHouseSub(int c);
    int IsThreePointEmptyEdgeSide(int c, int p);
    int CheckEnableThreePointEmptyEdgeSide(int c, int p);
    int CheckAllSameColorPointMakeHouseSub(int c, int p, int colour, int except);
    int GetAllSameColorPointOnlyEnable(int p, int colour);

    // A stone that makes a second eye (EyeTrials.cpp)
    void ConvertAbleEmptyToDisableByDoubleSideOkzip(int c);
    int GetThisGroupCuttingPointSub(int c, int p);
    void MakeVSGroupToPerfectHouse(int c);
    int MakeVSGroupToPerfectHouseSub(int c, int p, int* made);
    int IsLiveCornerInsideArea(int c, int p, int* out);
    int GetRoundLinkGroupByEmptyAddCross(int c, int p);  // cluster
    int IsOkZipPointPreCheckWithGroupIndex(int c, int colour, int p, int* kind);

    // Eye spaces that are still open (OpenSpaces.cpp)
    int CheckAbleEmptyIsSideStone(int c, int p);
    int GetOpenHouseNum(int c, int* closed);  // open eye spaces
    int GetAnotherGroupArea(int c, int p, int* other);
    int GetAnotherInsidePointByThisGroup(int c, int p);  // point
    int IsSameColorSidePointAndEmpty(int c, int p, int colour);
    int IsSameColorSidePoint(int p, int colour);
    int IsSameColorCrossPoint(int p, int colour);
    void CheckOpenHouseEdgeProcess(int c);

    // Clusters inside others, and their outside (InsideGroups.cpp)
    void CheckAllInsideGroupByOtherOutSide(int c, bool stage6);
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

    // Ataris around clusters inside (InsideFills.cpp)
    int SearchInsideDansuPointAndFill(int c);
    int IsNotSideLinkStone(int p, int colour, int* side);
    int SearchDansuPointAndFill(int c);
    int IsOkZipPointOnly(int c, int p);

    // What enclosed areas are worth in a race (InsideAreas.cpp)
    void CheckAllInsideGroup(int c, int inside);
    int IsAllInsideEmpty(int inside, int enclosing, int* stones, int* type);  // area value
    int CheckOnePointIsInside(int c, int p);
    int GetDeathMask2Type();  // corner type
    void CheckAllInsideEmptyByOneHouse(int c);
    void CheckFourDeathMask2(int c, int p);

    // False eyes and first-line stones filled in (Fills.cpp)
    void CheckOneLineTwoStoneSelfFill(int c);
    int IsCheckOneLineTwoStonePos(int c, const int* stones, int* liberties);
    void FillOutSideOkZipIndex(int c);
    int GetOkZipCountByTargetGroup(int c, int t);
    int IsOkZipAgainst(const OKZIP_INFO& eye, int c, int t);
    void CheckFillSelfDeadLastPoint(int c);

    // Shapes after one more stone (ShapeTrials.cpp)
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
    int GetInsideStoneShape(int size, int stones);
    int HasWeakOkZipTarget(int c);
    int IsCornerInnerStone(int p);
    void GetDeathMask1SeperateCountSelfCall(int p, int depth);

    // Eye spaces worth two eyes (EyeSpaceShapes.cpp)
    int IsPerfactHouseByOne(int c, int* out);
    // shape code
    int IsPerfactHouseByOneSub(int c, int* size, int* inner, int* value, int* p, int* trial1, int* trial2, int* parts);
    int IsDeadPerfactHouseByOne(int c, int shape, int size, int inner, int value, int p, int ignored1, int ignored2);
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
};
