#include <gtest/gtest.h>

#include <algorithm>

#include "Spare/Rules/BadukWorkbench.h"
#include "boards/EngineBoard.h"

namespace {

constexpr int kBlack = 1, kWhite = 2;

class Workbench : public testing::Test {
protected:
    int At(char name) const { return IndexOf(board, board.names.at(name)); }
    static int At(int x, int y) { return x + 11 * y; }

    // Must stay above `board`: members are built in the order of their declaration, and building
    // the board puts its stones into this engine.
    CBadukWorkbench engine;
    const DrawnBoard board = SetBoard(engine, R"(
        O O a . . . . X b
        X X . . . . . O X
        . . . . . . . . .
        . . . . . . . . .
        . . . . c . . . .
        . . . . . . . . .
        O . . . . . . . .
        X O . . . . . O O
        X d O . . . O e X)");
};

TEST_F(Workbench, PutsStonesWithoutRulesButNeverOffTheBoard) {
    const std::string before = PrintBoard(GetBoard(engine));
    // Without a check of the column, (14, 3) would pass for a real point: 14 + 11 * 3 = 47 is also
    // 3 + 11 * 4, the point (3, 4).
    for (const auto& [x, y] : {std::pair{0, 3}, {10, 3}, {14, 3}, {3, -1}, {3, 99}}) {
        engine.HandicapInput(x, y, kBlack);
        EXPECT_FALSE(engine.CheckBadukPan(x, y));
    }
    engine.CalcAddStoneByForce(At('c'), 3);
    EXPECT_EQ(PrintBoard(GetBoard(engine)), before);

    EXPECT_TRUE(engine.CheckBadukPan(3, 1));
    engine.HandicapInput(3, 1, kBlack);
    EXPECT_TRUE(engine.CheckCaptureStone(At(1, 1), kBlack)) << "they stand on, without a liberty";
    EXPECT_FALSE(engine.CheckCaptureStone(At(1, 1), kWhite));

    uint8_t map[361];
    engine.GetCurData(map);
    // The map goes by columns, 19 to each, and is 0 beyond the nine lines.
    for (int x = 0; x < 19; ++x)
        for (int y = 0; y < 19; ++y)
            ASSERT_EQ(map[x * 19 + y], x < 9 && y < 9 ? GetBoard(engine).At(x, y) : 0) << x << " " << y;
}

TEST_F(Workbench, DescribesAGroupAsTheReadingsFindIt) {
    const struct {
        int point, stones, inner, liberties, first, only_side;
        bool far_atari, on_side;
    } cases[] = {
        {At(1, 1), 2, 1, 1, At('a'), BADUK_NO_POINT, true, true},
        {At(2, 1), 2, 1, 1, At('a'), At('a'), false, true},
        {At(2, 2), 2, 0, 3, At(3, 2), BADUK_NO_POINT, false, false},
        {At(9, 9), 1, 0, 1, At('e'), At('e'), false, true},
        {At('c'), 0, 0, 0, BADUK_NO_POINT, BADUK_NO_POINT, false, false},
    };
    // The first two cases are stones of one group whose only liberty is a. CheckDansu is true just
    // for (1, 1), which does not touch it, and GetEmptySideByOne finds it just from (2, 1). The
    // stone at (2, 2) has two empty neighbours, so no single one is named. CheckDansu goes first
    // because the getters read what it found.
    for (const auto& test : cases) {
        SCOPED_TRACE(test.point);
        EXPECT_EQ(engine.CheckDansu(test.point), test.far_atari);
        EXPECT_EQ(engine.GetCheckMaskedNum(), test.stones);
        EXPECT_EQ(engine.GetMaskedNum(), test.inner);
        EXPECT_EQ(engine.GetDansuMaskedNum(), test.liberties);
        EXPECT_EQ(engine.GetDansuMaskPosition(), test.first);
        EXPECT_EQ(engine.GetDansuPosition(), test.liberties ? test.first : 255);
        EXPECT_EQ(engine.GetEmptySideByOne(test.point), test.only_side);
        EXPECT_EQ(engine.IsSidePoint(test.point), test.on_side);
    }
    EXPECT_TRUE(engine.IsDirectPointByPoint(At('b'), At(9, 2)));
    EXPECT_FALSE(engine.IsDirectPointByPoint(At('b'), At('b') + 1) || engine.IsDirectPointByPoint(At('b'), At(8, 2)));
}

TEST_F(Workbench, SeesWhatAGroupCouldTakeAndPutsATrialStoneBack) {
    engine.GetLeftDansuCount(At(1, 2));
    EXPECT_FALSE(engine.IsCheckYangDansuRight(kBlack));
    EXPECT_EQ(engine.GetDansuMaskedNum(), 3) << "it is still the group walked last";
    // White's pair on the right can take the stone at (9, 9) by playing e.
    engine.GetLeftDansuCount(At(9, 8));
    EXPECT_TRUE(engine.IsCheckYangDansuRight(kWhite)) << "a single stone only";

    int stones = 0, liberty = 0;
    EXPECT_FALSE(engine.CheckCaptureByOnlyInputAddInfo(At('b'), kBlack, &stones, &liberty));
    // Black on d joins (1, 8) and (1, 9): three stones with white all round them and no liberty
    // left. The trial is taken back, so d is empty again on the next check.
    EXPECT_TRUE(engine.CheckCaptureByOnlyInputAddInfo(At('d'), kBlack, &stones, &liberty));
    EXPECT_EQ(std::pair(stones, liberty), std::pair(3, int{BADUK_NO_POINT}));
    EXPECT_TRUE(engine.CheckBadukPan(2, 9));
    engine.RefairMaskStone(kBlack);
    EXPECT_TRUE(engine.SelfCapturedCheck(At('d')));
}

TEST_F(Workbench, KeepsTheStonesOfSeveralReadingsApart) {
    const auto read = [this](char point, int colour, int place) {
        ASSERT_TRUE(engine.CheckCaptureCountInputStone(At(point), colour, nullptr, nullptr, nullptr));
        engine.BackupDirMask(place);
    };
    EXPECT_TRUE(engine.CheckDansuStone(At(1, 1), kBlack, nullptr, nullptr));
    read('a', kBlack, 0);
    EXPECT_FALSE(engine.CheckDansuStone(At(1, 1), kBlack, nullptr, nullptr)) << "found already";
    read('d', kWhite, 1);
    read('a', kBlack, 3);
    // Places 0 and 3 hold the same two white stones, place 1 the two black ones at the bottom, and
    // place 4 was not written.
    EXPECT_TRUE(engine.IsMatchBackupPointArray(0) && !engine.IsMatchBackupPointArray(1) &&
                !engine.IsMatchBackupPointArray(4));
    engine.RecoverBackupMask();
    int map[BADUK_GRID_MAX] = {};
    engine.ChangePointArray(map, 7);
    // Two white and two black stones; the pair read twice is marked once.
    EXPECT_EQ(std::ranges::count(map, 7), 4);
    engine.ResetBackupDirMask();
    EXPECT_FALSE(engine.IsMatchBackupPointArray(0));

    // The kept mask is compared with the group walked last: (1, 2) belongs to another group, while
    // (2, 1) leads to the same stones as (1, 1).
    engine.GetLeftDansuCount(At(1, 1));
    engine.BackupCheckMask();
    engine.GetLeftDansuCount(At(1, 2));
    EXPECT_FALSE(engine.IsCheckBackupMask());
    engine.GetLeftDansuCount(At(2, 1));
    EXPECT_TRUE(engine.IsCheckBackupMask());
    engine.ResetBackupCheckMask();
    EXPECT_FALSE(engine.IsCheckBackupMask());
}

TEST_F(Workbench, ATrialInsideATrialAndTwoBackupsComeBackApart) {
    const auto drawn = [&] { return PrintBoard(GetBoard(engine)); };
    const std::string before = drawn();
    engine.BackupBadukPan();
    engine.CalcAddStoneReady(At('c'), kBlack);
    const std::string first = drawn();
    engine.BackupLockingBadukPan2();
    engine.CalcAddStoneReady2(At(6, 6), kWhite);
    EXPECT_NE(drawn(), first);
    // The inner trial is undone first, then the outer one. Each has its own place to return to,
    // and so have the two backups: one holds the empty c, the other the stone on it.
    engine.CalcAddStoneReverse2();
    EXPECT_EQ(drawn(), first);
    engine.CalcAddStoneReverse();
    EXPECT_EQ(drawn(), before);
    engine.RestoreLockingBadukPan2();
    EXPECT_EQ(drawn(), first);
    engine.RestoreBadukPan();
    EXPECT_EQ(drawn(), before);
}

TEST(WorkbenchTest, ARecaptureIsReadAfterTheRealMove) {
    CBadukWorkbench engine;
    const DrawnBoard board = SetBoard(engine, R"(
        O a X O . . . . .
        X X O . . . . . .
        . . b . . . . . .
        . . . . . . . . .
        . . . . . . . . .
        . . . . . . . . .
        . . . . . . . . .
        . . . . . . . . .
        . . . . . . . . .)");
    const int a = IndexOf(board, board.names.at('a')), b = IndexOf(board, board.names.at('b'));
    int liberty = 0, stones = 0, map[BADUK_GRID_MAX] = {};
    // White on a takes (3, 1) and then stands there with (1, 1), two stones whose only liberty is
    // the point just emptied, a + 1. Black retakes both there.
    EXPECT_TRUE(engine.CheckReAttackPointByRecvByLocking(a, kBlack, &liberty, map, &stones));
    EXPECT_EQ(std::pair(liberty, stones), std::pair(a + 1, 2)) << "where White has just taken a stone";
    EXPECT_EQ(GetBoard(engine).colours, board.colours);
    EXPECT_FALSE(engine.CheckReAttackPointByRecv(a, kBlack, &liberty, map, &stones)) << "without taking anything";

    engine.CheckDansuByInputStone(b, kBlack, nullptr, nullptr, nullptr, nullptr);
    // b - 11 is the point above b, where white's single stone is left with one liberty at (4, 2).
    EXPECT_EQ(engine.GetSingleStoneIndex(), b - 11);
    engine.CheckDansuByInputStone(b, kWhite, nullptr, nullptr, nullptr, nullptr);
    EXPECT_EQ(engine.GetSingleStoneIndex(), BADUK_NO_POINT);
}

TEST(WorkbenchTest, TheLastStoneOfAReplayHasItsPlaceOnTheFullBoard) {
    CBadukWorkbench engine;
    engine.CalcInit(9, 0, true);
    engine.SetRecordMode(true);
    engine.CalcAddStone(3, 4, kBlack, false);
    engine.CalcAddStone(5, 5, kWhite, false);
    engine.GotoPlayStone(1, false);
    // A row of the full board is 19 + 2 = 21 wide, so the stone is at 87, not at 3 + 4 * 11 = 47
    // as on nine lines.
    EXPECT_EQ(engine.GetLastStoneIndex(), 3 + 4 * 21);
    engine.GotoPlayStone(0, false);
    EXPECT_EQ(engine.GetLastStoneIndex(), BADUK_NO_POINT);
}

}  // namespace
