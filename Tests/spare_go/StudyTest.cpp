/*
 * Puts single questions to CBadukCalcStudy on small drawn boards whose answers can be checked by
 * eye. Look sets up a drawing in `rules` and counts it with `study`; LookAfresh then gives the
 * study its original stones back, for operations that read or play on the working board. Expect
 * sends each line of text through Ask and compares the whole list of numbers that comes back.
 * Points are named by column letter, without I, and by row from the bottom. Later tests call the
 * study directly, where a step changes it or a result map is edited.
 */
#include <gtest/gtest.h>

#include <memory>

#include "boards/CountedBoard.h"
#include "counting/StudyOperations.h"

namespace {

// Black's corner holds a dead white pair; white's large group touches three edges.
const char kCorner[] = R"(
    9  . . . X O . . . .
    8  O O . X O . . . .
    7  X X X X O . . . .
    6  . . . X O . . . .
    5  . . . X O . . . .
    4  . . . X . O . . .
    3  . . . X O O . . .
    2  . . . X O . . . .
    1  . . . X O . . . .)";

// A seki without eyes in the upper left corner
const char kSeki[] = R"(
    9  O . X O . . . . .
    8  O . X O . . . . .
    7  O X X O . . . . .
    6  X O O O . . . . .
    5  X X X O . . . . .
    4  . . X O . . . . .
    3  . . X O . . . . .
    2  . . X O . . . . .
    1  . . X O . . . . .)";

// A ko at E5, a stone in atari at A2, a double atari at G8, five stones on the second line
const char kFights[] = R"(
    9  . . . . . X . X .
    8  . . . . . O . . .
    7  . . . . . X O X .
    6  . . . . X O . . .
    5  . . . X . X O . .
    4  . . . . X O . . .
    3  X . . . . . . . .
    2  O X X X X X . . .
    1  . . . . . . . . .)";

// Above, black has an eye and a false one at C9; below, an empty bulky five. White joins the two.
const char kEyes[] = R"(
    9  . X . X O . . . .
    8  X X X O O . . . .
    7  O O O O . . . . .
    6  . . . O . . . . .
    5  . . . O . . . . .
    4  O O O O . . . . .
    3  X X X O O . . . .
    2  . . X X O . . . .
    1  . . . X O . . . .)";

// A snapback at C2; above, a white stone on the 3-2 point looks into black's corner.
const char kThrowIn[] = R"(
    9  . . . . X O . . .
    8  X X . . X O . . .
    7  O O X X X O . . .
    6  . O O O O O . . .
    5  . . . . . . . . .
    4  . . . . . . . . .
    3  X X O O . . . . .
    2  X O . O . . . . .
    1  X O . X X . . . .)";

// The question is an operation's name followed by its arguments; the answers are all the numbers
// it gives, in order, so {1, 4, 3} is one reply of three numbers.
struct Case {
    const char* question;
    std::vector<int> answers;
};

class Study : public testing::Test {
protected:
    CountedBoard Look(std::string drawing) {
        // The row labels are there for the reader; SetBoard gets the stones and dots without them.
        std::erase_if(drawing, [](char c) { return c >= '0' && c <= '9'; });
        SetBoard(rules, drawing);
        return Count(*study, rules);
    }

    // The working board as it was given, without what the stages have played
    void LookAfresh(const char* drawing) {
        Look(drawing);
        study->SetBadukPanInfo(rules.m_pBadukPan);
    }

    void Expect(const std::vector<Case>& cases) {
        // A wrong answer does not end the loop, so one run lists all the questions that fail.
        for (const Case& one : cases) EXPECT_EQ(Ask(*study, one.question), one.answers) << one.question;
    }

    // At and ClusterAt ask the study about the board it holds, so they come after Look.
    int At(const char* name) const { return PointNamed(*study, name); }
    int ClusterAt(const char* name) const { return study->OwnerOf(At(name)); }

    std::unique_ptr<CBadukCalcStudy> study = std::make_unique<CBadukCalcStudy>();
    CBadukEngine rules;
};

}  // namespace

TEST_F(Study, KnowsWhereAPointLies) {
    Look(kCorner);
    // The second argument chooses the neighbour of a corner along the row (0) or along the column
    // (1); B9 is no corner and has none. The "anti" point of B1 is A2, the other neighbour of
    // corner A1. From A5 over A4 two steps further lead to A2, from E1 over D1 one step further to
    // C1. C3 and C5 are close, being one apart in a line; C3 and D4 are diagonal and share C4 and
    // D3 instead.
    Expect({{"GetCornerSidePoint A9 0", {At("B9")}},
            {"GetCornerSidePoint J1 0", {At("H1")}},
            {"GetCornerSidePoint J1 1", {At("J2")}},
            {"GetCornerSidePoint B9 0", {CALC_NONE}},
            {"IsCornerEdgeIndex J9", {2}},
            {"IsCornerEdgeIndex H9", {0}},
            {"IsInCornerPoint H8", {TOP_RIGHT}},
            {"GetAntiSideCornerPoint B1", {At("A2")}},
            {"GetAntiSideCornerPoint C1", {0}},
            {"IsOutSideBigPostion J2", {1}},
            {"IsSideOnePoint H5", {RIGHT_SIDE}},
            {"IsSideOnePoint B9", {0}},
            {"GetSideOutPoint E2", {At("E1")}},
            {"GetAntiSidePointByTwoCross A5 A4", {At("A2")}},
            {"GetAntiSidePointByOneCross E1 D1", {At("C1")}},
            {"IsCloseTwoPoint C3 C5", {1}},
            {"IsCloseTwoPoint C3 D4", {0}},
            {"GetCrossTwoPointByTwoPoint C3 D4", {At("C4"), At("D3")}}});
}

TEST_F(Study, ReadsWhatStandsAroundAPoint) {
    LookAfresh(kFights);
    // Black on G8 leaves F8 only E8 and G7 only G6, hence the double atari; White there threatens
    // nothing. F8 is a single stone but has two liberties, which separates the two questions about
    // it. From G2 leftwards the walk passes the five black stones and ends on white A2; from A2
    // rightwards the row ends at empty G2, and the answer is CALC_NONE.
    Expect({{"IsOnePointEmptyByMix E5", {1}},
            {"IsOnePointEmpty G8", {0}},
            {"GetRoundBlackWhiteStoneByPae E5 4 3", {1, 4, 3}},
            {"GetRoundBlackWhiteStoneByPae G8 4 3", {0, 0, 0}},
            {"IsOneStoneByDansuBySide A2", {1}},
            {"IsOneStoneByDansuBySide F8", {0}},
            {"IsOneStoneBySide F8", {1}},
            {"PreCheckAllOneStoneBattleBySide A1", {1}},
            {"CheckYangDansuByVirtualPan G8 black", {1}},
            {"CheckYangDansuByVirtualPan G8 white", {0}},
            {"GetSelfPointTypeByOtherStone A1 white", {2}},
            {"GetSelfPointTypeByOtherStone E1 black", {0}},
            {"IsCheckOneLineJumpOK G9", {1, BLACK_STONE}},
            {"GetSearchIndexStepByStep G2 -1 black", {At("A2")}},
            {"GetSearchIndexStepByStep A2 1 black", {CALC_NONE}},
            {"GetRoundStoneCount A1 1", {2}},
            {"GetLinkedStoneArrayByThisStone D2", {5, 5, At("B2")}}});
}

TEST_F(Study, TellsOfClustersAndTheirLinks) {
    Look(kCorner);
    // E4 touches both black D4 and white E5, so it attaches to the two clusters, while G4 touches
    // no black stone. White's 34 points are the 36 of columns F to J less the stones on F3 and F4;
    // E4 is not among them.
    Expect({{"IsCrossPanThisGroup D5", {1}},
            {"IsEdgeSideStoneGroup E9", {0}},
            {"IsGroupLiveByStone D5", {1}},
            {"IsGroupLiveByStone G5", {0}},
            {"GetPosIndexSidePositionByThisGroup E4 D5", {At("D4")}},
            {"IsStoneAttachByTwoGroup E4 D5 E5", {1}},
            {"IsStoneAttachByTwoGroup G4 D5 E5", {0}},
            {"IsOnlyAttachPointByTwoGroup D5 E5 G4", {0}},
            {"IsTotalLiveHouseCheck E5", {1}},
            {"GetEnableEmptyNum E5", {34}},
            {"GetIndexByTargetGroup E5 D5", {0}}});
}

TEST_F(Study, TellsOfASeki) {
    Look(kSeki);
    // White's A7 to A9 and the black stones around C9 have just B8 and B9 as liberties, and share
    // both. Whoever fills one can be taken at the other, so the question about B8 names B9 in
    // return. D9 shares neither point with A9, but both touch the black cluster, which is
    // therefore their common one.
    Expect({{"GetSelfDeathPointCountByTwoGroup A9 C9", {2}},
            {"IsSelfDeathPointMatch A9 C9", {1, 2}},
            {"IsSelfDeathPointMatch A9 D9", {0, 0}},
            {"GetTwoGroupMatchSelfPointStoneOver A9 C9", {1}},
            {"IsOneSideMatchSelfPoint A9 C9", {0}},
            {"GetSelfDeadMatchLastPointByTwoGroup A9 C9", {At("B8")}},
            {"IsThisPointSelfDeadPointByThisGroup C9 B8", {1, At("B9")}},
            {"GetSelfAllDeadPointByTwoGroup A9 C9", {2}},
            {"CheckYangBig A9 C9", {1}},
            {"CheckYangBig C9 D9", {0}},
            {"CheckPreBigCheck C9", {1}},
            {"GetRoundPointCount A9 C9", {4}},  // gathered in stage 5 and again in stage 6

            {"GetRoundPointCount A9 D9", {CALC_NONE}},
            {"IsLinkGroupBySelfFunc A9 D9", {1}},
            {"GetCommonGroupIndexByTwoGroup A9 D9", {ClusterAt("C9")}},
            {"IsCrossLinkGroupByTwoGroup A9 D9", {1}},
            {"IsCrossOtherStoneEnablePoint A9", {1}},
            {"IsDoubleMatchBigGroup A9 C9", {1}},
            {"IsDoubleMatchBigGroup C9 D9", {0}},
            {"GetAllEmptyArea", {2}}});
}

TEST_F(Study, TellsOfEyesAndTheirShapes) {
    Look(kEyes);
    // C9 is false because white D8 stands on its diagonal and D9 is in atari, whereas the only
    // diagonal point of A9 is black's own B8. Below, the five points are the square A1, A2, B1, B2
    // with C1 added, so the reply names the square four as well.
    Expect({{"GetOutsideOkZipCount B9", {1}},
            {"GetInsideOkZipCount B9", {0}},
            {"GetAnotherEmpty B9", {1}},
            {"GetAnotherEmpty C2", {0}},
            {"GetOkZipCountByTwoGroup B9 D8", {1}},
            {"GetOkZipPointByTwoGroup B9 C2", {0}},
            {"IsPreOkZipCheck B9 C9 black", {1}},
            {"IsPreOkZipCheck B9 A9 black", {0}},
            {"IsAbleEmptyCornerAndCornerInside C2", {1}},
            {"IsAbleEmptyCornerAndCornerInside B9", {0}},
            {"GetAbleDeathShapeAndDeathCount C2", {SHAPE_BULKY_FIVE, 5, 0, SHAPE_SQUARE_FOUR}},
            {"GetAbleEmptyShapeByThisGroup C2", {SHAPE_ONE_EYE}},
            {"GetDeathMask1SeperateCount C2", {1}}});
}

// Wherever six points lie, and whichever two stones stand in them
TEST_F(Study, JudgesSixPointsAsTheStagesDo) {
    Look(kCorner);
    const int w = study->m_nWidth;
    const struct {
        const char* first;
        int edge;
    } boxes[] = {{"A6", 0}, {"D9", 1}, {"H6", 2}, {"D2", 3}, {"D6", -1}};
    for (const auto& [first, edge] : boxes) {
        // The box is three points long and two wide. Along the left and right edges (0 and 2) its
        // length runs down the column, otherwise along the row; -1 % 2 is -1, so the box in the
        // centre lies flat too.
        const int along = edge % 2 == 0 ? w : 1, across = w + 1 - along;
        const auto point = [&, p = At(first)](int i) { return p + i / 2 * along + i % 2 * across; };
        // Two digits in base six place the stones: 8 means points 1 and 2, for the first box B6
        // and A5. Equal digits, as in 7, leave a single stone.
        for (int stones = 0; stones < 36; ++stones) {
            study->ResetDeathFlagAll();
            for (int i = 0; i < 6; ++i) study->m_ShapeMask[SHAPE_POINTS][point(i)] = 1;
            for (int i : {stones / 6, stones % 6}) study->m_ShapeMask[SHAPE_STONES][point(i)] = 1;
            EXPECT_EQ(edge < 0 ? study->IsDeath6BoxCenter() : study->IsDeath6BoxSide(0, edge),
                      study->IsDeath6Box(SHAPE_WIDE_SIX))
                << first << " " << stones;
        }
    }
}

TEST_F(Study, GrowsAClusterOverTheDeadOneInside) {
    Look(kCorner);
    study->CheckAllNoneHouseGroupByInside(ClusterAt("A8"), ClusterAt("D5"));
    // Black and the white outside remain; the pair has gone into black's cluster, whose 36 points
    // are the whole of columns A to D.
    EXPECT_EQ(study->m_nDolMuriCount, 2);
    Expect({{"GetEnableEmptyDeathStoneNum D5", {2}},
            {"GetMyTotalAreaCount D5", {36}},
            {"GetIndexByTargetGroup D5 E5", {0}},
            {"GetIndexByTargetGroup E5 D5", {0}}});
}

TEST_F(Study, TakesAnUnguardedCornerPointOnlyWhenAskedTo) {
    for (bool check : {false, true}) {
        // Has to be set before Look, which runs the count that reads it. The replacement puts a
        // black stone on B9.
        study->m_bCornerHouseCheck = check;
        Look(std::string(kThrowIn).replace(std::string(kThrowIn).find("9  . ."), 6, "9  . X"));
        EXPECT_EQ(study->m_ResultCode[At("C8")], check ? MARK_NEUTRAL : MARK_BLACK_TERRITORY);
    }
}

TEST_F(Study, PlaysFurtherFillsOnTheWorkingBoard) {
    const struct {
        const char *drawing, *step, *point;
        int colour;
    } fills[] = {{kFights, "PreFillPaeStonePosition", "E5", BLACK_STONE},
                 {kFights, "CheckStraitStoneByLineTwo", "B1", BLACK_STONE},
                 {kFights, "PreSearchSelfDeathPos", "A1", BLACK_STONE},
                 {kThrowIn, "PreReattackProcessByInput", "C2", BLACK_STONE},
                 {kThrowIn, "ReInputInReAttackPoint", "C2", BLACK_STONE}};
    for (const auto& fill : fills) {
        // Each step gets the given stones anew, or it would find the fill of the step before.
        LookAfresh(fill.drawing);
        Ask(*study, fill.step);
        EXPECT_EQ(study->StoneAt(At(fill.point)), fill.colour) << fill.step;
        // F1 is empty in both drawings and no business of these steps, so a stone there would mean
        // that a step fills too much.
        EXPECT_EQ(study->StoneAt(At("F1")), NO_STONE) << fill.step;
    }
}

TEST_F(Study, MeasuresPowerPlainly) {
    LookAfresh(kCorner);
    study->CheckAllRoundPower();
    Expect({{"GetCheckResult C4", {ROUND_BLACK}},
            {"GetCheckResult G3", {ROUND_WHITE}},
            {"GetCheckResult J6", {ROUND_NOBODY}}});
    // J6 lies four columns from the nearest white stone and belongs to nobody until the power mask
    // is made. The round power has to be worked out again afterwards, as GetCheckResult reads its
    // last outcome.
    study->CheckAllPowerMask();
    study->CheckAllRoundPower();
    Expect({{"GetCheckResult A3", {ROUND_BLACK}}, {"GetCheckResult J6", {ROUND_WHITE}}});
}

TEST_F(Study, CorrectsAMapByHandWithinTheBoard) {
    Look(kCorner);
    OUTPUT_DATA_INFO data;
    std::ranges::copy(study->m_ResultMap, data.m_ResultMap);
    const auto count = [&](int mark) { return std::ranges::count(data.m_ResultMap, mark); };
    study->ReplaceResult(0, 1, &data);  // the pair lives, and has the corner
    EXPECT_EQ(count(MARK_DEAD_WHITE), 0);
    // The map has 19 entries to a column whatever the size of the board: 2 * 19 + 0 is column 2,
    // row 0 from the top, which is C9.
    EXPECT_EQ(data.m_ResultMap[2 * 19 + 0], MARK_WHITE_TERRITORY);
    study->ReplaceResult(0, 1, &data);
    EXPECT_TRUE(std::ranges::equal(data.m_ResultMap, study->m_ResultMap));
    study->ReplaceResult(4, 0, &data);  // white's wall dies
    EXPECT_EQ(count(MARK_LIVE_WHITE) + count(MARK_WHITE_TERRITORY), 0);
    // The 280 entries off the board are neutral as well, so this total leaves no neutral point on
    // the board itself.
    EXPECT_EQ(count(MARK_NEUTRAL), 361 - 81);
}

TEST_F(Study, CountsAgainWithAClusterRevived) {
    Look(kSeki);
    const int black = ClusterAt("C9");
    study->ReviveGroupByInside(black, ClusterAt("A9"));
    // Revived over the black cluster, white's three stones now live and black is dead. Naming
    // black in the second call turns the same position round again.
    study->ReverseProcess(nullptr, 0);
    EXPECT_EQ(study->m_ResultCode[At("C9")], MARK_DEAD_BLACK);
    OUTPUT_GAME_INFO game;
    OUTPUT_GROUP_INFO2 groups[CALC_GROUP_MAX];
    study->GetLastGroupInfo(&game, groups);
    EXPECT_EQ(game.m_nGroupCount, 4);
    EXPECT_EQ(groups[ClusterAt("D9")].m_nDeadLinkCount, 1);
    study->ReverseProcess(&black, 1);
    EXPECT_EQ(study->m_ResultCode[At("C9")], MARK_LIVE_BLACK);
}

TEST_F(Study, RefusesQuestionsThatItCannotPut) {
    Look(kCorner);
    // In turn: an unknown name, a missing argument, a point without a cluster, a cluster number
    // too high for this board, and a column beyond J.
    for (const char* question :
         {"IsNothing", "IsEdgeGroup", "IsEdgeGroup G5", "IsEdgeGroup 23", "IsOnePointEmpty K1"}) {
        EXPECT_THROW(Ask(*study, question), std::invalid_argument) << question;
    }
}
