#include "StudyOperations.h"

#include <sstream>
#include <stdexcept>
#include <tuple>
#include <utility>

namespace {

// Gives an operation the arguments that its parameter types ask for.
struct Arguments {
    std::span<const int> numbers;
    IntPlane outputs[3] = {}, stone_map = {};
    BytePlane stone_mask = {};
    int written = 0;

    template <class T>
    T Next() {
        if constexpr (std::is_same_v<T, int*>) {
            return outputs[written++];
        } else if constexpr (std::is_same_v<T, const int*>) {
            return stone_map;
        } else if constexpr (std::is_same_v<T, const uint8_t*>) {
            return stone_mask;
        } else {
            return std::exchange(numbers, numbers.subspan(1)).front();
        }
    }
};

template <class Result, class Class, class... Types>
StudyOperation Operation(const char* name, Result (Class::*method)(Types...)) {
    const auto call = [method](CBadukCalcStudy& study, std::span<const int> numbers) {
        Arguments given{numbers};
        for (int p : study.Points()) given.stone_map[p] = given.stone_mask[p] = study.OrgStoneAt(p) == BLACK_STONE;
        const std::tuple<Class*, Types...> arguments{&study, given.Next<Types>()...};
        std::vector<int> answers;
        if constexpr (std::is_void_v<Result>) {
            std::apply(method, arguments);
        } else {
            answers.push_back(std::apply(method, arguments));
        }
        for (int i = 0; i < given.written; ++i) answers.push_back(given.outputs[i][0]);
        return answers;
    };
    return {name, "", false, call};
}

struct Family {
    const char* kinds;
    std::vector<StudyOperation> operations;
};

#define OP(name) Operation(#name, &CBadukCalcStudy::name)

// clang-format off
const Family kQuestions[] = {
    {"", {OP(CheckMakeDolMuriMapMaked), OP(ChnageMask2ToMask1), OP(ConvertMask1_To_MuriCheck), OP(GetCaptureStoneCount),
        OP(GetCheckFlag1Count), OP(GetCheckFlag2Count), OP(GetCheckFlag2SpaceCount), OP(GetCheckFlag3Count),
        OP(GetCheckFlag4Count), OP(GetDeathMask1Count), OP(GetDeathMask2Count), OP(GetDeathMask5Count),
        OP(GetDeathMaskGroupCountSub), OP(GetLastEmptyMaskNum), OP(GetProcessMask1Count), OP(GetProcessMask2Count),
        OP(GetProcessMask4Count), OP(GetSideBySideMaskNum), OP(GetStoneAreaMatchGroup), OP(GetVSHousePoint),
        OP(IsInPaeStoneIndex), OP(IsProcess2EndCheck), OP(MakeAllEmtpyMaskGroup), OP(PreReattackSetCheckMask),
        OP(ResetAddDeathFlagAll), OP(ResetCheckFlag1), OP(ResetCheckFlag2), OP(ResetCheckFlag3), OP(ResetCheckFlag4),
        OP(ResetCheckFlagAll), OP(ResetDeathFlagAll), OP(ResetProcessMask1), OP(ResetProcessMask2),
        OP(ResetProcessMask3)}},
    {"_p", {OP(GetDoubleEdgeAttachGroupSub)}},
    {"_pc", {OP(IsCheckCornerHouseByAntiPoint)}},
    {"_pk", {OP(ExpandOkZipCheckPointOnly), OP(GetOtherSelfPointType)}},
    {"c", {OP(CheckAllAbleEmptyIsSideStoneSub), OP(CheckAllDeathMask), OP(CheckGetDeadInsideGroupByThisGroup),
        OP(CheckIsDeadInsideGroupByThisGroup), OP(CheckIsInsideGroupTwoThreeByThisGroup),
        OP(CheckMakingDansuPointTargetSelfPoint), OP(CheckNoDeadDansuPointGroup),
        OP(CheckNoDeadDansuPointGroupByYunDansu), OP(CheckPreBigCheck), OP(GetAbleEmptyCrossGroupByThisGroup),
        OP(GetAbleEmptyRoundEmpty), OP(GetAllEmptyCrossStoneCount), OP(GetAllLastChangeOnePointCount),
        OP(GetAllLinkGroupStoneCount), OP(GetAllStoneGroupIsAbleEmpty), OP(GetAnotherEmpty),
        OP(GetBigCrossLinkGroupByOpenHouse), OP(GetCountPerfectHouseEmpty), OP(GetCrossGroupCount),
        OP(GetCrossGroupCountDead), OP(GetDeadLinkGroupByOpenHouse), OP(GetDeadLinkGroupCount),
        OP(GetDeathGroupCountByLinkGroup), OP(GetEmptyCountByThisGroupEdgeSide), OP(GetEmptyIsPreCheckDansuIndex),
        OP(GetEnableEmptyDeathNum), OP(GetEnableEmptyDeathStoneNum), OP(GetEnableEmptyNum),
        OP(GetExceptDoubleInsideGroupCount), OP(GetInsideGroupDeadable), OP(GetInsideGroupIndex), OP(GetInsideGroupNum),
        OP(GetInsideInDansuPointSideMatchCount), OP(GetInsideLinkGroupCountNoHouse), OP(GetInsideOkZipCount),
        OP(GetLiveOpenHousePosition), OP(GetMajorStoneGroup), OP(GetMakeDansuPointInCorner),
        OP(GetMakeHousePointIsCheckEnableEmpty), OP(GetMakingDansuPointCountColorMatch), OP(GetMaxEmptyListCount),
        OP(GetMyTotalAreaCount), OP(GetNoDeadDansuCountByNotGroup), OP(GetNoDeadDansuCountByOtherGroup),
        OP(GetNoDeadDansuCountIsUnMatchChocChocPoint), OP(GetNoRestSuLinkGroup), OP(GetNonHouseInsideGroupNum),
        OP(GetOkZipCountByFourSide), OP(GetOnlyOutsideOkZipCount), OP(GetOtherStoneCountByThisGroup),
        OP(GetOutAbleEmptyBoundaryCount), OP(GetOutsideOkZipCount), OP(GetPointMatchAbleEmptyAndDansuPoint),
        OP(GetPointMatchAbleEmptyAndInsideDansu), OP(GetPreAddInputPointCount),
        OP(GetPreCheckInsideDansuPointCountByOtherColor), OP(GetPreCheckInsideDansuPointCountBySideMakeHousePoint),
        OP(GetProcessMask1CountByCross), OP(GetRealMakeHousePointCount), OP(GetRoundDeadGroup),
        OP(GetSameStoneGroupIndex), OP(GetSingleChocChocPointCount), OP(GetStoneGroupCountWithAbleEmpty),
        OP(GetThisGroupCuttingPoint), OP(IsAbleEmptyCornerAndCornerInside), OP(IsAllDeathStoneSafety),
        OP(IsAllEmptyIsAbleEmpty), OP(IsAllSelfDeadHouse), OP(IsAllSelfDeathGroupIsIfDeath), OP(IsBigHouseBigType),
        OP(IsCheckHoguPointAllEmptyArea), OP(IsChocChockMatchSideSingleDansuSSangRipPoint), OP(IsCornerAbleEmptyGroup),
        OP(IsCrossOtherStoneEnablePoint), OP(IsCrossPanThisGroup), OP(IsCrossSidePanThisGroup),
        OP(IsDeadStoneLinkableOtherGroup), OP(IsDoubleCrossLinkStoneEnableGroup), OP(IsDoubleCrossLinkStoneGroup),
        OP(IsDoubleEdgeStoneGroup), OP(IsDoubleSideCheckAndOneOtherLinkPoint), OP(IsEdgeGroup),
        OP(IsEdgeSideStoneGroup), OP(IsEdgeStoneGroup), OP(IsEmptyAreaSplit), OP(IsHouseBattleWinGroupOK),
        OP(IsInsideDeadStoneIsOkZipMakePoint), OP(IsInsideDeathStoneUnderGroup), OP(IsInsideGroup),
        OP(IsInsideGroupDeadable), OP(IsLinkedGroupDoubleCross), OP(IsLiveDansuPointCount),
        OP(IsMakeHouseNotSelfDeadTargetPoint), OP(IsMakeHouseUnMatchSingleMakeHousePoint),
        OP(IsMakeOneHouseByInputEmptyPoint), OP(IsMatchSelfDeadPointAllLinkGroup), OP(IsNoInsideGroup),
        OP(IsOneStoneGroupGetAbleEmpty), OP(IsPreAddDansuSinglePointIsOkZip), OP(IsSafeFirstLowStone),
        OP(IsSafeForLowStone), OP(IsSelfDeadLastPointIsAbleEmpty), OP(IsSelfDeadLastPointIsCornerSide),
        OP(IsSideGroupByThisGroup), OP(IsSideStoneDolMuri), OP(IsStoneSideAttachGroup), OP(IsTargetGroupIsLive),
        OP(IsThisGroupStoneDoubleRoundEmtpy), OP(IsTotalLiveHouseCheck), OP(LastProcessAbleEmpty)}},
    {"c_", {OP(IsNotSideLinkStoneSub)}},
    {"c_c_", {OP(GetWinGroupByBig)}},
    {"cb", {OP(GetSelfDeadAndOkzipPointMatch)}},
    {"cc", {OP(CheckLiveGroupAndOtherGroupSelfPoint), OP(CheckNoDeadDansuPointGroupByOutGroup), OP(CheckYangBig),
        OP(GetCommonGroupIndexByTwoGroup), OP(GetCountDeadGroupByThisGroup), OP(GetDansuPointByLifeGroupByExcept),
        OP(GetDeadInsideLinkGroupCount), OP(GetDeathGroupCountByLinkGroupExcept), OP(GetExceptTargetGroupCount),
        OP(GetGroupCountWithSelfDeadPointByThisGroup), OP(GetHoguPointCountByTarget), OP(GetInSideOkZipByTwoGroup),
        OP(GetIndexByTargetGroup), OP(GetInsideInDansuPointCount), OP(GetLinkGroupType),
        OP(GetNoDeadDansuPointGroupByTarget), OP(GetOkZipCountByJustTargetGroup), OP(GetOkZipCountByTwoGroup),
        OP(GetOkZipPointByTwoGroup), OP(GetOutSideFillPointCountByTwoGroup),
        OP(GetPreCheckDanduPointMatchChocChocPoint), OP(GetPrePaeCheckByEachOther), OP(GetReattackablePointCount),
        OP(GetRestSuCountWithTwoGroup), OP(GetRoundPointCount), OP(GetSelfAllDeadPointByTwoGroup),
        OP(GetSelfDeadAndOkzipPointMatchByTargetGroup), OP(GetSelfDeadMatchLastPointByTwoGroup),
        OP(GetSelfDeadPointByTwoGroupExceptInsideDansu), OP(GetSelfDeathPointCountByTwoGroup),
        OP(GetTwoGroupMatchSelfPoint), OP(GetTwoGroupMatchSelfPointStoneOver), OP(GetTwoGroupNonMatchSelfPoint),
        OP(GetTwoGroupNonMatchSelfPosition), OP(IsCrossLinkChainedGroupMain), OP(IsCrossLinkGroupByTwoGroup),
        OP(IsCrossLinkedGroupGetDoubleCrossPoint), OP(IsDoubleInsideGetGroupByTwoGroup), OP(IsDoubleInsideGroupIndex),
        OP(IsDoubleMatchBigGroup), OP(IsGetDeathAnotherGroup), OP(IsGetHouseBattleLinkRestSuOnlyOne),
        OP(IsGetTotalDeadSelfDeadPointGroup), OP(IsHouseBattleLoseWithOtherGroup),
        OP(IsHouseBattleWinOtherGroupAndExceptThis), OP(IsInsideGroupByCheckGroup), OP(IsInsideGroupCheckDetail),
        OP(IsLinkGroupBySelfFunc), OP(IsLiveLinkGroupBySelfPoint), OP(IsMakeDansuPointMatchLinkEmpty),
        OP(IsMakeHousePointMatchOtherDansuPoint), OP(IsMatchChocChocCountByTwoGroupOnly), OP(IsOneSideMatchSelfPoint),
        OP(IsPreLinkCrossGroup), OP(IsPreLinkGroup), OP(IsPrevInsertBigInfo), OP(IsSelfDeadStoneAllLinkTargetGroup),
        OP(IsSelfDeathPointMatch), OP(IsSelfPointCheckByAnotherTargetGroup), OP(IsTargetBigGroupByThisGroup),
        OP(IsTargetGroupIsSandwitchGroup), OP(IsTwoGroupOkZipKindMatch)}},
    {"cc_", {OP(GetGroupIndexMinimumHouseBattle)}},
    {"ccb", {OP(GetNoDeadDansuPointCountByGroup), OP(GetOkZipCountByTwoGroupByDouble)}},
    {"ccc", {OP(GetCountGroupTouchEmpty), OP(IsAllLiveGroupExceptDoubleInsideGroup), OP(IsDoubleInsideGroup),
        OP(IsDoubleMatchGroupSelfDeadPointByTwoGroup), OP(IsMatchGroupSelfDeadPointByTwoGroup)}},
    {"ccccnn", {OP(IsCrossLinkGroupBySelfFunc)}},
    {"ccn", {OP(GetGroupIndexMinimumOtherHouseBattleSub2)}},
    {"ccp", {OP(GetSelfDeadLastPointMatchOkzip), OP(IsOkZipPointByTargetGroup), OP(IsOnlyAttachPointByTwoGroup)}},
    {"ck", {OP(CheckAllEmptyHouseMask2), OP(CheckAllEmptyHouseMask3)}},
    {"cn", {OP(GetDansuPointByLifeGroupByCount), OP(GetDansuPointCountByLifeGroupByOver), OP(GetInsideGroupDeadCount),
        OP(GetInsideGroupUnderCount), OP(GetLinkGroupDeadCount), OP(GetNoDeadDansuPointByStoneOver),
        OP(GetNoDeadDansuPointCountByOver)}},
    {"cici", {OP(IsMatchRoundStone), OP(IsMatchRoundStone2), OP(IsMatchSelfDeathStone)}},
    {"cp", {OP(CheckFourDirMask2), OP(CheckOnePointIsInsideByOneHouse), OP(CheckVSHouseFlagRound),
        OP(GetAbleEmptyCountBySide), OP(GetGroupIndexByCommonEmpty), OP(GetGroupIndexByStone),
        OP(GetOtherGroupCountByCrossCheck), OP(GetProcessMask1CountByCrossSub), OP(GetRoundDeathStoneCount),
        OP(GetRoundEnableGroupByExcept), OP(GetRoundSameAreaCount), OP(IsAddDansuCrossPointByOpenHousePoint),
        OP(IsAddDansuInputPointByThisGroup), OP(IsChocChocPointByThisGroup), OP(IsCloseMakeHouseAndAbleEmpty),
        OP(IsCloseSideAbleEmptyArea), OP(IsDansuPointByOutGroup), OP(IsInsideGroupStone), OP(IsInsideInDansuPoint),
        OP(IsInsideOkZipByThisGroupByGroupCheck), OP(IsMakingDansuPointByThisGroup),
        OP(IsMatchDeadWeekPointAndChocChoc), OP(IsNotSameGroupStone), OP(IsOkZipPointByOtherGroup),
        OP(IsOkZipPointByOtherLiveGroup), OP(IsOpenHouseByThisGroup), OP(IsOpenHouseCrossPointByAddDansu),
        OP(IsPointMatchAbleEmptyAndDansuPoint), OP(IsPointMatchAbleEmptyAndInsideDansu),
        OP(IsPreAddInputPointSideAndWithHouse), OP(IsPreCheckDansuPoint), OP(IsPreCheckPaePoint),
        OP(IsPreRegistNoDeadDansuInfo), OP(IsPrevInsertDansuPointByLifeGroup), OP(IsPrevInsertInsideDansuPoint),
        OP(IsPrevInsertSelfDeadPoint), OP(IsPrevInsertSideSelfDeadPoint), OP(IsPrevRegistEmptyIndex),
        OP(IsPrevRegistEmptyIndex2), OP(IsReadyOkzipByThisGroup), OP(IsReadyOkzipByThisGroupNoOverOtherGroup),
        OP(IsRegistSideSingleDansuSSangRipPoint), OP(IsRoundDeadAreaByThisGroup), OP(IsRoundOneSideDansuPointNot),
        OP(IsRoundStoneAreaByThisGroup), OP(IsRoundSuSangJunArea), OP(IsSelfDeathPointByThisGroup),
        OP(IsSideChocChocPointByThisPoint), OP(IsSidePointMakeHousePoint), OP(IsSidePointThisGroup),
        OP(IsSingleAbleEmptyPoint), OP(IsSoloAbleEmpty), OP(IsThisGroupAttachEmpty),
        OP(IsThisHouseLinkableStoneGroupAttach), OP(IsThisPointSelfDeadLastPointByThisGroup),
        OP(IsThisPointSelfDeadPointByThisGroup), OP(IsThisPointSelfDeadPointByThisLinkGroup), OP(IsTwoEmtpyArea),
        OP(ResearchAbleEmptyRoundSearchSub), OP(SearchFourDirCrossLinkGroupByEmpty)}},
    {"cpc", {OP(GetThisEmptyTouchTargetGroup), OP(IsPreCheckDansuPointByExceptGroup)}},
    {"cpk", {OP(GetEmptyExpandRoundStone), OP(IsAllSameColorPointByCrossSub), OP(IsJumpPointOtherColor),
        OP(IsPreOkZipCheck)}},
    {"cpn", {OP(GetDoublePointPrevStoneGroupLinkPoint)}},
    {"cpp", {OP(ResearchAbleEmptyCenterByPreDansuSub)}},
    {"cppk", {OP(GetSideOurColorStoneBySubByTotal), OP(GetSideOurColorStoneBySubByTotal2)}},
    {"k", {OP(GetReAttackOkzipPoint), OP(IsThisStoneArrayAttachPaePoint)}},
    {"kp", {OP(IsOtherStoneSidePos)}},
    {"n", {OP(IsAntiCornerEdgeSideIndex)}},
    {"p", {OP(ChangeLinkedStoneToCheckMask1), OP(CheckFourDirFlag1), OP(CheckFourDirFlag3), OP(CheckFourDirMask4),
        OP(CheckFourDirStoneMask2), OP(GetAntiSideCornerPoint), OP(GetCornerPointBySide), OP(GetDeadStoneExtendFlag),
        OP(GetEmptyPointThisPoint), OP(GetInCornerPoint), OP(GetLinkedStoneArrayByThisStone),
        OP(GetPreCheckSelfPosIndex), OP(GetPreCheckSelfPosLastIndex), OP(GetSideInPoint), OP(GetSideOutPoint),
        OP(IsBlackWhiteAttach), OP(IsCheckOneLineJumpOK), OP(IsCheckPointSidePrevEmptyCheck),
        OP(IsClosePointByAddInputPoint), OP(IsCornerEdgeIndex), OP(IsCornerEdgeSideIndex),
        OP(IsCornerEdgeSideIndexByArray), OP(IsDansuedPoint), OP(IsDeadGroupStone), OP(IsDeathStoneSidePos),
        OP(IsEdgeDeadIndex), OP(IsEdgeSidePos), OP(IsEmptyAreaShape3PointSub), OP(IsEnableArea),
        OP(IsFourCornerPreDansuPoint), OP(IsFourDeathStone), OP(IsGroupLiveByStone), OP(IsInAreaPoint),
        OP(IsInCornerPoint), OP(IsInputAndTwoDansuPoint), OP(IsLinkedDoubleDansuIndex), OP(IsNoneCheckCalcAddStoneFlag),
        OP(IsNotSideSSangRipCheckPoint), OP(IsOnePointEmpty), OP(IsOnePointEmptyByMix), OP(IsOneStoneByDansuBySide),
        OP(IsOneStoneBySide), OP(IsOnlyEmptyPoint), OP(IsOutSideBigPostion), OP(IsOutSidePostion), OP(IsPreStoneIndex),
        OP(IsSecondPostion), OP(IsSideAttachPointByDoubleDansu), OP(IsSideCornerIndex), OP(IsSideOnePoint),
        OP(IsSidePreYangDansuPoint), OP(IsTripleOpenHouse), OP(MakeMaskCheckFourSide),
        OP(PreCheckAllOneStoneBattleBySide)}},
    {"pb", {OP(CheckFourDirMask1), OP(GetCornerSidePoint)}},
    {"pc", {OP(GetPosIndexSidePositionByThisGroup), OP(IsEmptyInGroupIndex)}},
    {"pcc", {OP(IsSelfDeathPointMatchByTwoGroup), OP(IsStoneAttachByTwoGroup), OP(IsStoneInTwoGroup)}},
    {"pk", {OP(CheckYangDansuByVirtualPan), OP(GetAcrossSameColorCount), OP(GetLinkedStonePaeCount),
        OP(GetRoundBlackWhiteStoneByPaeBySub), OP(GetSelfPointTypeByOtherStone), OP(IsAllSameColorPointOnlyEnable),
        OP(IsCheckPrevDansuInputStone), OP(IsColorStoneAttachArea), OP(IsCrossPointCheckByFlag),
        OP(IsRoundColorOnlyOne), OP(IsSameColorStoneDirPoint)}},
    {"pkb", {OP(GetRoundAntiColorEnableGroupCount)}},
    {"pkc", {OP(GetGroupIndexByRoundSameColorExcept)}},
    {"pn", {OP(GetRoundStoneCount), OP(IsOneSideEmptyPosition), OP(IsOutSideHoGuPosition)}},
    {"pnk", {OP(IsQuarterCheckByFlag)}},
    {"pnn", {OP(GetRoundBlackWhiteStoneByPae)}},
    {"pp", {OP(GetAntiSidePointByOneCross), OP(GetAntiSidePointByTwoCross), OP(GetCrossTwoPointByTwoPoint),
        OP(GetSideBySideStoneIndex), OP(IsCloseTwoPoint), OP(IsCrossAttachPoint), OP(IsEdgeStone), OP(IsHoguPointClose),
        OP(IsOneEmptyByTwoPoint), OP(IsRoundPoint), OP(IsSideByTwoPoint)}},
    {"psk", {OP(GetSearchIndexStepByStep)}},
};

const Family kSteps[] = {
    {"ci", {OP(ConvertSelfDeadStoneArray)}},
    {"", {OP(AllFillNonHouseByColor), OP(AllMakeFirstAreaMapInfo), OP(CheckAllAbleEmptyIsSideStone),
        OP(CheckAllCrossAndEmptyGroup), OP(CheckAllDolMuriByEmpty), OP(CheckAllInsideOkZipAll),
        OP(CheckAllOneLineTwoStoneSelfFill), OP(CheckAllPowerMask), OP(CheckAllRoundPower), OP(CheckAllSidePower),
        OP(CheckAllTwoPointHouseDisable), OP(CheckDeadGroupAfterHouseBattle), OP(CheckStraitStoneByLineTwo),
        OP(CheckTwoPointArray), OP(DeleteAllCheckMaskStone), OP(DeleteAllPrevDolMuri), OP(DeleteSameStoneGroup),
        OP(FillOutSideOkZipAll), OP(GetAllEmptyArea), OP(GetAllThisGroupStyle), OP(GetDeathMask3Shape),
        OP(GetFinalDiffCountByRoundSubCount), OP(GetScoreByChina), OP(GetScoreByInternational),
        OP(GetShapeEmptyAddStone2), OP(GroupLinkHorceRun), OP(HandGameOverCheck), OP(KillMatchLinkGroup),
        OP(MakeAllDoublePointHouse), OP(MakeCandidateAll), OP(MakeFinalEmptyMap), OP(MakeRoundStoneCountMap),
        OP(PreDansuStoneDeleteByPae), OP(PreDeleteStoneRePair), OP(PreFillPaeStonePosition),
        OP(PreReattackProcessByInput), OP(PreSearchAllHouseNumBattle), OP(PreSearchSelfDeathPos),
        OP(PreSelfDeathPosByOtherStone), OP(ProcessYangBigAll), OP(ReCheckAllSuSangJunCount),
        OP(ReCheckPreYangDansuArea), OP(ReInputInReAttackPoint), OP(RecoverBlackWhiteArea), OP(ReverseAllOutSideOkZip),
        OP(ReviveAbleEmptyGroupAll), OP(ReviveDeathStones), OP(SearchAllDansuPointType),
        OP(SearchAllDeleteAddStoneInsideGroup), OP(SearchAllDoubleInsideGroupProcess), OP(SearchAllEmptyByOneHouse),
        OP(SearchAllEmptyPointType), OP(SearchAllHoGuPoint), OP(SearchAllHouseNumBattle),
        OP(SearchAllInsideBigGroupProcess), OP(SearchAllLinkHouseNumBattleByResult),
        OP(SearchAllNoneHouseGroupByInside), OP(SearchAllSelfPointType), OP(SetCornerSideEdgePaeInput),
        OP(SmallStoneGroupToBigGroup), OP(TransferReAttckNewtral)}},
    {"_", {OP(IsDeath6BoxCenter)}},
    {"_n", {OP(IsDeath6BoxSide)}},
    {"b", {OP(SearchAllInsideGroupByOhterOutSide)}},
    {"bc", {OP(MakeFinalMap)}},
    {"c", {OP(ChangeDeadAreaToAbleEmpty), OP(CheckAllDansuPointType), OP(CheckAllDeleteAddStoneInsideGroup),
        OP(CheckAllEmptyByOneHouse), OP(CheckAllEmptyPointType), OP(CheckAllEmtpyInside), OP(CheckAllLinkHouseByResult),
        OP(CheckDeadPointSideBySide), OP(CheckGroupOutSide), OP(CheckOneDolMuriByEmpty2),
        OP(CheckStoneGroupAbleEmptyPointCount), OP(ConvertDeleteStoneCount), OP(ConvertMakeHouseFlag),
        OP(ConvertOpenHousePosition), OP(DeleteDansuPointByOutGroup), OP(DeleteReadyOkZipAndSide),
        OP(DisableAllAbleEmpty), OP(FinalBigGroupDeathProcessLinkGroupBySelfDeath), OP(FinalCalcCapturePoint), OP(FinalProcessBig),
        OP(FinalDeadProcessInsideForceDeadFlagHouse), OP(GetAbleEmptyShapeByThisGroup), OP(GetDeathMask1SeperateCount),
        OP(IfSingleLinkGroupCheck), OP(IsEmptyAreaIndepensible), OP(MakeCandidatePoint),
        OP(MakeDoubleCheckMakeHousePoint), OP(MakeEmptyListByTwoGroup), OP(MakeFirstAreaMapInfo),
        OP(MakeUpInsideDeadShape), OP(PreDeleteAll), OP(ProcessOneHouseDeadProcess), OP(ReplaceLinkBigGroupNone),
        OP(ReverseSideByInsideGroup), OP(ReviveInsideGroup)}},
    {"c_", {OP(GetAbleDeathShapeAndDeathCount), OP(IsAllInsideEmptyByOneHouse)}},
    {"cc", {OP(CheckAllNoneHouseGroupByInside), OP(InsertInsideGroup), OP(InsertInsideGroupInfo),
        OP(InsideGroupConvert), OP(IsEmptyAreaNoOtherGroupStoneByCross), OP(ReviveGroupByInside)}},
    {"cn", {OP(IsDeadStoneIsSideTableOn)}},
    {"cp", {OP(CheckFourDeathMask1), OP(CheckFourDeathMask3), OP(CheckFourDeathMask5), OP(DeleteChocChocPointInfo),
        OP(GetEmptyPointType), OP(InsertOutSideFillPointInfo), OP(MakeVSGroupToPerfectHouseReverse),
        OP(ResearchGroupByInside), OP(SearchCandidatePoint)}},
    {"cpc", {OP(InsertChocChocPointInfo), OP(InsertMultiPointInfo)}},
    {"cpk", {OP(GetEnableEmptyType2), OP(MakeVSGroupToPerfectHouseReverseExcept)}},
    {"cppk", {OP(IsIfInputStoneBeSaved)}},
    {"k", {OP(MinimumStoneConvert)}},
    {"n", {OP(IsBigMatchDeadShapeType), OP(IsDeathOrBigShape), OP(ReverseProcess)}},
    {"ncnnn", {OP(SetDeathFlagByShape)}},
    {"nn", {OP(GetChangeColorInfo), OP(GetDataPosition), OP(GetFindColorInfo)}},
    {"nps", {OP(CheckStraitStoneByLineTwoSub)}},
    {"npsnnk", {OP(FillStraitStoneByLineTwo)}},
    {"p", {OP(CheckRoundPowerByMask), OP(CheckSideNewtralPoint), OP(CheckallRoundPowerMask),
        OP(DeleteSideOpenHouseAddPoint), OP(GetCheckResult), OP(GetFinalDiffCountByRound),
        OP(GetFinalDiffCountByRoundSub), OP(GetRoundColorCalcHouse), OP(GetRoundColorHouse), OP(GetSideTotalAreaColor),
        OP(IsRoundColorCheck), OP(PreCheckSelfDeathPos)}},
    {"pk", {OP(MinimumStoneToRevive)}},
    {"pkb", {OP(IsRoundAllMyColor)}},
    {"pn", {OP(CheckRoundPowerByStone)}},
    {"psn", {OP(GetRoundColorCalcHouseSub)}},
};
// clang-format on

int ReadArgument(CBadukCalcStudy& study, char kind, const std::string& word) {
    const bool named = word[0] >= 'A' && word[0] <= 'T';
    int value = word == "black"   ? BLACK_STONE
                : word == "white" ? WHITE_STONE
                : named           ? PointNamed(study, word)
                                  : std::stoi(word);
    if (kind == 'c' && named) value = study.OwnerOf(value);
    const bool fits = kind == 'c'   ? study.IsEnableGroup(value)
                      : kind == 'p' ? study.IsEnablePoint(value)
                      : kind == 'k' ? value == BLACK_STONE || value == WHITE_STONE
                      : kind == 'i' ? value >= 0 && value < CALC_LIST_MAX
                                    : value > -CALC_POINT_MAX && value < CALC_POINT_MAX && (kind == 's' || value >= 0);
    if (!fits) throw std::invalid_argument(word + " is no argument of kind " + kind);
    return value;
}

}  // namespace

std::vector<StudyOperation> StudyOperations() {
    std::vector<StudyOperation> all;
    for (bool step : {false, true}) {
        for (const Family& family : step ? std::span<const Family>(kSteps) : kQuestions) {
            for (const StudyOperation& one : family.operations) all.push_back({one.name, family.kinds, step, one.call});
        }
    }
    return all;
}

std::vector<int> Choices(const CBadukCalcStudy& study, char kind) {
    const int w = study.m_nWidth;
    switch (kind) {
        case 'c': return study.Clusters();
        case 'p': return {study.Points().begin(), study.Points().end()};
        case 'k': return {BLACK_STONE, WHITE_STONE};
        case 'b': return {0, 1};
        case 's': return {1, -1, w, -w};
        case '_': return {0};
        default: return {0, 1, 2, 3, 4, 5, 7};
    }
}

int PointNamed(const CBadukCalcEngine& engine, const std::string& name) {
    const int x = name[0] - 'A' + (name[0] < 'I'), row = std::stoi(name.substr(1));
    const bool on_board = name[0] != 'I' && x <= engine.m_nBoardSize && row >= 1 && row <= engine.m_nBoardSize;
    return on_board ? (engine.m_nWidth - 1 - row) * engine.m_nWidth + x : int{CALC_NONE};
}

std::vector<int> Ask(CBadukCalcStudy& study, const std::string& question) {
    static const std::vector<StudyOperation> all = StudyOperations();
    std::istringstream words(question);
    std::string word;
    words >> word;
    const auto operation = std::ranges::find(all, word, &StudyOperation::name);
    if (operation == all.end()) throw std::invalid_argument("no such operation: " + word);
    std::vector<int> numbers;
    for (char kind : operation->kinds) {
        if (kind != '_' && !(words >> word))
            throw std::invalid_argument(operation->name + " takes " + operation->kinds);
        numbers.push_back(kind == '_' ? 0 : ReadArgument(study, kind, word));
    }
    return operation->call(study, numbers);
}
