/*
 * Plays whole games for two on one device and checks the turns, clocks, count and saved record.
 * Moves go through each side's own button, and the texts, stones and crosses are read from the
 * drawn scene, so a test sees what the players would see. A game runs from Start through moves to
 * the count, and then to a rematch or out by the exit. Leaving with saving gives back the record's
 * info, against which the result on the screen can be checked.
 */
#include "Scenes/Offline/TogetherGameScene.h"

#include "OfflineTest.h"

namespace {

using Game = CTogetherGameScene;

class TogetherGameScene : public OfflineTest {
protected:
    static void Start(const PairSetup& setup) {
        Config().together = setup;
        ShowTogether();
        Arrive();
    }
    static void Black(int x, int y) { Play(x, y, Game::kBlackPlace); }
    static void White(int x, int y) { Play(x, y, Game::kWhitePlace); }
    static std::string Shown(int tag) { return Page(First<CScreen>()->child(tag)); }
    // Shown ends each text with a line break, so one is added before comparing.
    static bool UntilShown(int tag, const std::string& text, double seconds) {
        return Until([&] { return Shown(tag) == text + "\n"; }, seconds);
    }
    // Builds two full columns side by side in 18 moves, black first, so it must be black's turn.
    // Walls(5) leaves black 4 columns with 36 points and white 3 with 27. The lead of 9 less the
    // komi of 1.5 gives the 7.5 points expected below.
    static void Walls(int black_wall) {
        for (int y = 1; y <= 9; ++y) {
            Black(black_wall, y);
            White(black_wall + 1, y);
        }
    }
    static int Crosses(const Node* node = Director::get().running()) {
        int found = node->describe().find("XFlag") != std::string::npos;
        for (const Node* child : node->children()) found += Crosses(child);
        return found;
    }
    static CGiboInfo LeaveSaving() {
        Click(Game::kExit);
        Reply(Answer::LeaveSaving);
        Arrive();
        return LastRecord().info;
    }
};

}  // namespace

TEST_F(TogetherGameScene, AGameIsKeptWithItsClocksWhenTheWindowCloses) {
    Start({.lines = 9, .clock = 1});
    Pause(5);
    Black(5, 5);
    White(6, 5);
    Pause(3);
    const std::string board = Board(), time = Shown(Game::kBlackTime);
    Show();  // the window closes
    // With the set-up cleared, the size and the clocks can only come from the game that was kept.
    Config().together = {};
    ShowTogether(true);
    Arrive();
    EXPECT_EQ(Board(), board);
    EXPECT_EQ(Shown(Game::kBlackTime), time);
    White(1, 1);
    EXPECT_EQ(StonesOf('O'), 1) << "it is black's turn";
    Black(1, 1);
    EXPECT_EQ(StonesOf('X'), 2);
}

TEST_F(TogetherGameScene, AFinishedGameThatIsContinuedCanBeCounted) {
    Start({.lines = 9});
    Walls(5);
    Show();
    ShowTogether(true);
    Arrive();
    Click(Game::kCount);
    EXPECT_TRUE(Says("Black wins by 7.5 points"));
}

TEST_F(TogetherGameScene, OnlyTheMoversButtonPlacesAndOnlyWhereTheRulesAllow) {
    Start({.lines = 9, .handicap = 2});
    Black(1, 1);
    EXPECT_EQ(StonesOf('X'), 2) << "white begins";
    White(1, 1);
    // This stone and the one at (1, 2) take white's corner stone, which gives black its one
    // capture. When white then tries the corner again, the stone would have no liberty, so only
    // the one at (9, 9) is left.
    Black(2, 1);
    TouchPoint(5, 5);
    White(2, 1);
    EXPECT_EQ(StonesOf('O'), 1) << "a touch on a stone takes the preview away";
    White(9, 9);
    Black(1, 2);
    EXPECT_EQ(Shown(Game::kBlackCaptures) + Shown(Game::kWhiteCaptures), "1\n0\n");
    White(1, 1);
    EXPECT_EQ(StonesOf('O'), 1) << "suicide";
}

TEST_F(TogetherGameScene, TheClockRunsThroughThreePeriodsAndDoesNotEndTheGame) {
    Start({.lines = 9});
    // Ten minutes of main time end at 600 seconds. Looking for 598 in vain and then finding the
    // text within 3 more pins that down from both sides.
    EXPECT_FALSE(UntilShown(Game::kBlackPeriods, "30s 2x", 598));
    ASSERT_TRUE(UntilShown(Game::kBlackPeriods, "30s 2x", 3));
    EXPECT_EQ(Shown(Game::kBlackTime) + Shown(Game::kWhiteTime), "00:30\n10:00\n");
    // In the last seconds the button counts down in place of its caption. A move within the period
    // gives back the full 30 seconds and uses up none, so 2x stays.
    ASSERT_TRUE(UntilShown(Game::kBlackPlace, "5", 26));
    Black(3, 3);
    Pause(3);
    White(7, 7);
    EXPECT_EQ(Shown(Game::kBlackTime) + Shown(Game::kBlackPeriods), "00:30\n30s 2x\n");
    EXPECT_EQ(Shown(Game::kWhiteTime), "09:57\n");
    EXPECT_EQ(Shown(Game::kBlackPlace), "Move\n");
    EXPECT_EQ(Caption(First<CScreen>(), Game::kBlackPlace)->opacity(), 255);

    // Three periods of 30 seconds make 90, which lies between 88 and 92. Black can still place a
    // stone afterwards.
    EXPECT_FALSE(UntilShown(Game::kBlackTime, "Over", 88));
    ASSERT_TRUE(UntilShown(Game::kBlackTime, "Over", 4));
    Black(4, 4);
    EXPECT_EQ(StonesOf('X'), 2);
    EXPECT_EQ(Shown(Game::kBlackTime), "Over\n");
}

TEST_F(TogetherGameScene, PlayGoesOnUnderAnEstimateAndStopsWithTheCount) {
    Start({.lines = 9});
    Black(2, 2);
    Click(Game::kCount);
    // With a single stone on the board the count gives no result, so play can go on.
    EXPECT_FALSE(Says("wins by"));
    Click(Game::kJudge);
    Reply(Answer::ShowCount);
    Pause();
    EXPECT_TRUE(Says("Komi"));
    // White's button is still free while the estimate is shown. This move also makes it black's
    // turn again, as Walls needs.
    White(8, 8);
    Black(7, 7);
    EXPECT_EQ(StonesOf('X'), 1) << "the button lies below the panel";
    Click(Game::kJudgeClose);
    Walls(5);
    Click(Game::kCount);
    EXPECT_TRUE(Says("Black wins by 7.5 points"));

    const std::string clock = Shown(Game::kBlackTime), board = Board();
    Black(1, 1);
    Pause(3);
    EXPECT_EQ(Shown(Game::kBlackTime), clock);
    EXPECT_EQ(Board(), board);

    const CGiboInfo info = LeaveSaving();
    // The 20 moves are one each before the walls and 18 for them. Black's stone at (1, 1) came
    // after the count and is not among them.
    EXPECT_EQ(std::tuple(info.winner, info.end_kind, info.komi, info.margin, info.move_count),
              std::tuple(1, END_COUNT, 1.5f, 7.5f, 20));
    EXPECT_TRUE(Str(info.white_name).starts_with("Two Players_White"));
}

TEST_F(TogetherGameScene, ADrawIsRecordedAsOne) {
    Start({.lines = 9, .handicap = 1});
    for (int y = 1; y <= 9; ++y) {  // black's wall steps back half-way, and leaves a point to nobody
        // Black gets 16 points in rows 1 to 4, 3 in row 5 and 12 below, white 12, 3 and 16. At 31
        // each it is a draw only because a handicap of 1 brings no komi.
        Black(y <= 4 ? 5 : 4, y);
        White(y <= 5 ? 6 : 5, y);
    }
    Click(Game::kCount);
    const CGiboInfo info = LeaveSaving();
    EXPECT_EQ(std::tuple(info.winner, info.end_kind, info.margin), std::tuple(0, END_DRAW, 0.f));
}

TEST_F(TogetherGameScene, MarksChangeTheCountOfThisGameAlone) {
    Start({.lines = 9});
    Walls(4);
    Click(Game::kCount);
    Click(Game::kMark);
    EXPECT_TRUE(Reads(Text(Txt::MarkHow))) << "though it has just been told that the game was counted";
    EXPECT_EQ(Crosses(), 0);
    // Touches black's wall, white's, an empty point, and black's wall again, which takes its mark away.
    for (const auto& [x, y, crosses] : {std::tuple{4, 1, 9}, {5, 1, 18}, {1, 1, 18}, {4, 9, 9}}) {
        TouchPoint(x, y);
        EXPECT_EQ(Crosses(), crosses) << "what is seen is what counts";
    }
    Click(Game::kCountAgain);
    // White's wall is still marked as dead, which puts black 81 points ahead, or 79.5 after komi.
    EXPECT_TRUE(Says("Black wins by 79.5 points"));
    Click(Game::kJudgeClose);
    EXPECT_FALSE(Says("wins by"));
    Click(Game::kJudge);
    EXPECT_TRUE(Says("Black wins by 79.5 points")) << "a second look at the result forgets the marks";
    TouchPoint(4, 1);
    EXPECT_EQ(LeaveSaving().margin, 79.5f) << "what was marked since has not been counted";

    // The new game must not inherit the marks: 27 points against 36 and the komi of 1.5 give white
    // 10.5.
    Start({.lines = 9});
    Walls(4);
    Click(Game::kCount);
    EXPECT_TRUE(Says("White wins by 10.5 points"));
}

TEST_F(TogetherGameScene, ARematchBeginsAfreshAndAnUncountedGameIsNotSaved) {
    Start({.lines = 13, .handicap = 3, .clock = 1});
    White(7, 7);
    Pause(5);
    Click(Game::kRematch);
    Reply(Answer::NewGameForTwo);
    Reply(Answer::NewGame);
    Arrive();
    // The three black stones are the handicap, laid out anew. The clock is back at its full 30
    // minutes although five seconds were played.
    EXPECT_EQ(std::tuple(StonesOf('X'), StonesOf('O'), Shown(Game::kBlackTime)), std::tuple(3, 0, "30:00\n"));
    Click(Game::kExit);
    Reply(Answer::LeaveUncounted);
    Arrive();
    EXPECT_EQ(SceneName(), "lobby");
    EXPECT_EQ(g_FRecodeManager.Get_TotalFileNum(), 0);
}
