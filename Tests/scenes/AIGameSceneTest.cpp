/*
 * Plays whole games against the computer through the real scene, by touching points and buttons
 * and reading the texts on screen. Start opens the scene, Play and Click act as the user, Reply
 * answers a popup, and UntilMoves waits for the computer. Settings, saved games, records and
 * messages to the server are shared state, and the tests read them after the scene has acted. To
 * reach the end of a game quickly, some tests save a prepared position, continue it and make the
 * computer pass.
 */
#include "Scenes/Offline/AIGameScene.h"

#include "GameLogic/UnfinishedGame.h"
#include "OfflineTest.h"

namespace {

using Game = CAIGameScene;

class AIGameScene : public OfflineTest {
protected:
    void SetUp() override {
        OfflineTest::SetUp();
        // Marks the help as already seen; otherwise it would lie over the board and take the first
        // touch.
        Stored::PlaceHelp.Set(true);
        Config().ai = {.lines = 9, .level = 0};
    }

    static void Start(const AIEntry& entry = {}) {
        ShowAIGame(entry);
        Arrive();
    }
    static void Play(int x, int y) { OfflineTest::Play(x, y, Game::kPlace); }
    // Waits for the move count on screen and gives up after 2. A false result is useful as well:
    // it shows that the computer did not move.
    static bool UntilMoves(int moves) {
        return Until([=] { return Says("(" + std::to_string(moves) + " played)"); }, 2);
    }
    static void HaveComputerPass() {
        // Without its manager the computer passes instead of looking for a move, so a test can
        // reach the end of a game at will.
        CAIManager::DeInit();
        ASSERT_TRUE(Until([] { return Says("Computer\n" + Text(Txt::Passed)); }, 2));
        Run(1);
    }

    // Two walls on 9 lines. The computer is to move, and passes, unless it is the user's turn.
    static void ContinueWalls(int black_wall, int handicap, bool user_black, bool users_turn = false) {
        // Black's wall stands on column black_wall and White's on the next, 18 stones in all. With
        // black_wall 5, Black has 4 empty columns, 36 points, and White 3 columns, 27 points.
        CUnfinishedGame game{.user_black = user_black, .users_turn = users_turn, .engine = {}};
        game.info.lines = 9;
        game.info.handicap = static_cast<int16_t>(handicap);
        game.engine.CalcInit(9, handicap, true);
        game.engine.SetRecordMode(true);
        for (int y = 1; y <= 9; ++y)
            for (const int color : {1, 2}) game.engine.CalcAddStone(black_wall + color - 1, y, color, false);
        // Saved under the account's name, where a continued game is looked for.
        ASSERT_TRUE(game.Save("mia"));
        Start({.continue_saved = true});
        if (!users_turn) HaveComputerPass();
    }
};

// A click as the window system reports it, to be read in the next frame
void Queue(Vec2 at) {
    for (const Uint32 type : {SDL_MOUSEBUTTONDOWN, SDL_MOUSEBUTTONUP}) {
        SDL_Event event{};
        // SDL_Event is a union, so clearing the button part also clears the type. The type must
        // therefore be set afterwards.
        event.button = {};
        event.type = type;
        event.button.button = SDL_BUTTON_LEFT;
        event.button.x = static_cast<int>(at.x);
        // The scene measures y from the bottom and the window from the top, so it is turned over
        // within a height of 1280.
        event.button.y = static_cast<int>(1280 - at.y);
        SDL_PushEvent(&event);
    }
}

}  // namespace

TEST_F(AIGameScene, BlackBeginsUnlessHandicapStonesStand) {
    // From 2 handicap stones on they stand on the board and White begins; a handicap of 1 only
    // takes the komi away. So the user is first as Black with 0 or 1, and as White with 2 or more.
    const struct {
        bool user_black;
        int handicap;
        bool user_first;
        const char* title;
    } games[] = {{true, 0, true, "Even"},
                 {false, 0, false, "Even"},
                 {true, 1, true, "No komi"},
                 {true, 2, false, "2 stones"},
                 {false, 3, true, "3 stones"}};
    for (const auto& game : games) {
        SCOPED_TRACE(game.title);
        Config().ai.user_black = game.user_black;
        Config().ai.handicap = game.handicap;
        Start();
        EXPECT_TRUE(Says(std::string("Computer game · ") + game.title));
        EXPECT_EQ(StonesOf('X'), game.handicap < 2 ? 0 : game.handicap);
        EXPECT_EQ(bool(Says("You play first")), game.user_first);
        EXPECT_EQ(Find(Game::kTurnMark) != nullptr, game.handicap < 2) << "the panel of the side to move is lit";
        // Where the user is first, this waits in vain for the computer, and the false result is
        // the one expected.
        EXPECT_EQ(UntilMoves(1), !game.user_first);
    }
}

TEST_F(AIGameScene, TheTouchThatClosesTheHelpAlsoDoesWhatTheHelpShows) {
    // Brings the help back, which the fixture has switched off.
    Stored::PlaceHelp.Set(false);
    Start();
    Play(5, 5);
    EXPECT_EQ(StonesOf('X'), 1);
    EXPECT_TRUE(Stored::PlaceHelp.Get());
    EXPECT_TRUE(Says("You play first"));
}

// The hand in the picture lies on this button, which leaves a new game without a question.
TEST_F(AIGameScene, TheTouchThatClosesTheHelpPressesNoOtherButton) {
    Stored::PlaceHelp.Set(false);
    Start();
    // The touch closes the help and is marked as seen, but must not also work as the exit button
    // beneath.
    Press(Game::kExit);
    EXPECT_TRUE(Stored::PlaceHelp.Get());
    Pause(1);
    EXPECT_EQ(Director::get().running()->name(), "computer");
}

TEST_F(AIGameScene, TheUsersStoneIsShownAtOnceAndPressesAreIgnoredWhileTheComputerThinks) {
    Start();
    Play(5, 5);
    // Short enough that the computer is still thinking: its stone is missing and the place button
    // is dimmed. The next Play must therefore leave no stone.
    Pause(0.6);
    EXPECT_EQ(StonesOf('X'), 1);
    EXPECT_EQ(StonesOf('O'), 0);
    EXPECT_LT(Get(Game::kPlace).opacity(), 255);
    Play(1, 1);

    // Presses during the frame in which the computer moves wait in the window's event queue.
    const auto queue_stone = [] {
        Queue(PlaceOf(1, 1));
        Queue(Get(Game::kPlace).pos());
        Run(2);
    };
    ASSERT_TRUE(UntilMoves(2));
    EXPECT_EQ(Get(Game::kPlace).opacity(), 255);
    queue_stone();
    Click(Game::kPlace);
    EXPECT_EQ(StonesOf('X'), 1);
    queue_stone();
    EXPECT_EQ(StonesOf('X'), 2);
}

TEST_F(AIGameScene, CountsAndRecordsTheResult) {
    const struct {
        int black_wall, handicap;
        bool user_black;
        const char* result;
        int winner;
        float margin;
    } games[] = {{5, 0, true, "7.5 points. You win!", 1, 7.5f},  // 36 against 27
                 {5, 1, false, "9.0 points. You lose.", 1, 9},
                 {4, 0, false, "10.5 points. You win!\nPlay again?", 2, 10.5f},
                 {4, 1, true, "9.0 points. You lose.\nPlay again?", 2, 9}};
    for (const auto& game : games) {
        SCOPED_TRACE(game.result);
        ContinueWalls(game.black_wall, game.handicap, game.user_black);
        Click(Game::kPass);
        Pause(3.5);  // the counted board is shown first
        EXPECT_TRUE(Says(game.result));
        // When Black wins, the result stands alone and must be closed before the next question.
        // When White wins, its text already ends in that question.
        if (game.winner == 1) Reply(Answer::ResultSeen);
        Reply(Answer::PlayAgain);
        Reply(Answer::SaveAndPlayAgain);
        Arrive();
        EXPECT_EQ(SceneName(), "computer");
        EXPECT_TRUE(Says("(0 played)"));
        // With the user as White, the computer has to open the new game by itself.
        EXPECT_EQ(UntilMoves(1), !game.user_black) << "the same colours again, and the generator runs";

        const auto [info, moves] = LastRecord();
        // Only the 18 wall stones are recorded; the two passes add no move.
        EXPECT_EQ(moves.size(), 18u);
        EXPECT_EQ(Str(game.user_black ? info.black_name : info.white_name), "Mia");
        // The record keeps a komi of 1.5 even in the games with a handicap of 1, whose margin
        // leaves it out.
        EXPECT_EQ(std::tuple(info.winner, info.end_kind, info.margin, info.komi, info.game_kind),
                  std::tuple(game.winner, END_COUNT, game.margin, 1.5f, GAME_COMPUTER));
        EXPECT_EQ(std::tuple(info.own_color, info.black_rank, info.white_rank),
                  game.user_black ? std::tuple(1, 12, 18) : std::tuple(2, 18, 12));
    }
    EXPECT_TRUE(IsSilent());
}

TEST_F(AIGameScene, AContinuedGameWithNothingLeftToPlayCanBeEndedAtOnce) {
    // It is the user's turn and the computer has not passed, so a single pass must be enough.
    ContinueWalls(5, 0, true, true);
    EXPECT_TRUE(Says(Text(Txt::PassEndsGame)));
    Click(Game::kPass);
    Pause(3.5);
    EXPECT_TRUE(Says("7.5 points. You win!"));
}

// The count says that Black leads by 55 points, but White can still save most of the white stones.
TEST_F(AIGameScene, AFightCannotBeEndedByAPass) {
    // Two letters make one move, column and then row, with a as 1: "cg" is column 3, row 7.
    static constexpr std::string_view kMoves =
        "cgdhdcbcgghhgegfgdfcedebdbfbbbcccbfdegefgchdhfffbhbfcebdbabecfcddfdgfeheghfhhgfgchehbidihiihifid";
    CUnfinishedGame game{.user_black = true, .users_turn = true, .engine = {}};
    game.info.lines = 9;
    game.engine.CalcInit(9, 0, true);
    // i goes up by 2 for each move, so i % 4 == 0 picks every second move, beginning with the
    // first, for Black.
    game.engine.SetRecordMode(true);
    for (size_t i = 0; i < kMoves.size(); i += 2)
        game.engine.CalcAddStone(kMoves[i] - 'a' + 1, kMoves[i + 1] - 'a' + 1, i % 4 == 0 ? 1 : 2, false);
    ASSERT_TRUE(game.Save("mia"));
    Start({.continue_saved = true});
    Click(Game::kPass);
    EXPECT_TRUE(Says(Text(Txt::NotOverYet)));
}

TEST_F(AIGameScene, NoMoveFollowsAResignation) {
    Start();
    // On an empty board nothing is decided, so the pass is refused and the user can still play.
    Click(Game::kPass);
    EXPECT_TRUE(Says(Text(Txt::NotOverYet)));
    Play(5, 5);
    Click(Game::kGiveUp);
    Reply(Answer::Resign);
    // The computer was due to answer the stone at 5, 5, but the resignation must stop it.
    EXPECT_FALSE(UntilMoves(2));
    Reply(Answer::AgainAfterResigning);
    Arrive();
    // Whatever the answer's name suggests, it leads to the lobby, and the record is there
    // afterwards.
    EXPECT_EQ(SceneName(), "lobby");
    const CGiboInfo info = LastRecord().info;
    EXPECT_EQ(std::tuple(info.winner, info.end_kind, info.move_count), std::tuple(2, END_GIVEUP, 1));
}

TEST_F(AIGameScene, APassedRankTestIsReportedToTheServer) {
    for (const auto& [type, kyu] : {std::pair{0, 9}, {1, 1}}) {
        // Chosen to differ from what a test uses, so the check below shows that the test sets its
        // own board of 19 lines, level 2 and no handicap.
        Config().ai = {.lines = 9, .level = 0, .handicap = 4, .user_black = false};
        Config().own.rank_test_due = 1;
        Config().shop.info.rank_price = 10;
        Stored::CertFlag.Set(1);
        Start({.rank_test = true, .type = type});
        EXPECT_EQ(std::tuple(Config().ai.lines, Config().ai.level, StonesOf('X')), std::tuple(19, 2, 0));
        Click(Game::kExit);
        EXPECT_FALSE(First<CUI_ConfirmPopup>() || IsLeaving()) << "a test cannot be put off";
        EXPECT_TRUE(Says(Text(Txt::RankTestLeave)));
        // A single black stone is enough to win, since the computer then passes and White has
        // nothing on the board.
        Play(10, 10);
        HaveComputerPass();
        Click(Game::kPass);
        EXPECT_FALSE(Says(Text(Txt::Computer) + "\n" + Text(Txt::Passed))) << "it would cover the counted board";
        Pause(3.5);
        EXPECT_TRUE(Says("Your certified rank is " + std::to_string(kyu) + " kyu."));
        EXPECT_TRUE(Says("Change Rank on your profile page (10 gold)"));
        // The rank is sent in the second byte: 9 kyu becomes 2304 and 1 kyu becomes 256.
        EXPECT_EQ(Sent<int32_t>(MSG_RANK_CERT_REQ), kyu << 8);
        // Passing clears the flag set above and stores the rank, and the test is no longer due.
        EXPECT_EQ(std::tuple(Stored::CertFlag.Get(), Stored::CertRank.Get()), std::tuple(0, kyu));
        EXPECT_EQ(Config().own.rank_test_due, 0);
        Reply(Answer::ResultSeen);
        Pause();
        // The same button that was refused during the test works once the result is known.
        Click(Game::kExit);
        Reply(Answer::LeaveWithoutSaving);
        Arrive();
        EXPECT_EQ(SceneName(), "lobby");
        Show();
    }
}

// White can capture four stones, far from the last move.
TEST_F(AIGameScene, TheOpponentOfARankTestOverlooksMovesLikeItsRank) {
    static constexpr int kTests = 6;
    CUnfinishedGame game{.user_black = true, .users_turn = false, .engine = {}};
    game.info.lines = 19;
    game.engine.CalcInit(19, 0, true);
    game.engine.SetRecordMode(true);
    // Four black stones on row 2 are shut in by White on rows 1 and 3 and at the left end, so a
    // white stone at 6, 2 takes them all. The black stone at 16, 16 is added last to draw
    // attention away.
    game.engine.CalcAddStone(1, 2, 2, false);
    for (int x = 2; x <= 5; ++x)
        for (const auto& [y, color] : {std::pair{1, 2}, {2, 1}, {3, 2}}) game.engine.CalcAddStone(x, y, color, false);
    game.engine.CalcAddStone(16, 16, 1, false);
    int captured = 0;
    for (int i = 0; i < kTests; ++i) {
        // Saved again for each round, so that every round starts from the same 14 stones and the
        // computer's move is the 15th.
        ASSERT_TRUE(game.Save(Account().RankTestName()));
        Start({.rank_test = true, .continue_saved = true});
        EXPECT_TRUE(Says("10k"));
        ASSERT_TRUE(UntilMoves(15));
        // Of 5 black stones only the one at 16, 16 is left after the capture.
        captured += StonesOf('X') == 1;
    }
    // One miss in six rounds is enough, because the choice varies from round to round.
    EXPECT_LT(captured, kTests);
}

TEST_F(AIGameScene, AFailedRankTestCanBeRepeatedAndIsNotReported) {
    Stored::CertFlag.Set(1);
    Start({.rank_test = true});
    // Resigning is the quick way to fail. The second attempt is played to the end and lost by
    // count, so both ways are covered.
    Click(Game::kGiveUp);
    Reply(Answer::Resign);
    EXPECT_TRUE(Says("You did not pass"));
    Reply(Answer::PlayAgain);
    Arrive();

    Play(1, 1);
    ASSERT_TRUE(UntilMoves(2));
    // Time must pass before the next stone, because touches in the frame of the computer's move
    // are dropped.
    Run(1);
    Play(19, 19);
    HaveComputerPass();
    Click(Game::kPass);
    Pause(3.5);
    EXPECT_TRUE(Says("You lose.\nYou did not pass the rank test.\nPlay again?"));
    Reply(Answer::StopPlaying);
    EXPECT_TRUE(Says("Save the game record?"));
    // Nothing was sent, the flag is still set and no record exists, so the test can be taken
    // again.
    EXPECT_TRUE(IsSilent());
    EXPECT_EQ(Stored::CertFlag.Get(), 1);
    EXPECT_EQ(g_FRecodeManager.Get_TotalFileNum(), 0);
}

TEST_F(AIGameScene, AGameLeftOnTheComputersTurnGoesOnWithItsMove) {
    // With 3 stones standing, White begins, so the user moves first and the computer is to move
    // when the user leaves.
    Config().ai = {.lines = 13, .level = 0, .handicap = 3, .user_black = false};
    Start();
    Play(7, 7);
    const std::string left = Board();
    Click(Game::kExit);
    Reply(Answer::SaveForLater);
    Arrive();

    // The settings are cleared, so the 13 lines must come from the saved game.
    Config().ai = {};
    Start({.continue_saved = true});
    EXPECT_EQ(Board(), left);
    EXPECT_EQ(Config().ai.level, 0);
    EXPECT_TRUE(UntilMoves(2));
    // Three handicap stones and the computer's one move.
    EXPECT_EQ(StonesOf('X'), 4);
}

TEST_F(AIGameScene, AGameIsKeptWhenTheWindowClosesUntilTheUserEndsIt) {
    // Gives the number of recorded moves in the saved game, or -1 if none can be loaded.
    const auto kept = [] {
        CUnfinishedGame game;
        return game.Load("mia") ? game.engine.m_nRecordCount : -1;
    };
    Start();
    Play(5, 5);
    Show();  // the window closes, and nobody has asked the user
    EXPECT_EQ(kept(), 1);
    Start({.continue_saved = true});
    Show();
    EXPECT_EQ(kept(), 1) << "a game that is continued, too";
    // The rank test has a stone of its own when the window closes, yet the ordinary game saved
    // before it must remain.
    Start({.rank_test = true});
    Play(10, 10);
    Show();
    EXPECT_EQ(kept(), 1) << "a test cannot be continued, and takes the place of no game";
    for (const bool resigned : {false, true}) {
        Start();
        Play(5, 5);
        ASSERT_TRUE(UntilMoves(2));
        // The game is saved after the computer's answer already, and not only on leaving.
        EXPECT_EQ(kept(), 2) << "not only the window ends: so may the machine";
        Run(1);
        Click(resigned ? Game::kGiveUp : Game::kExit);
        if (resigned) Reply(Answer::Resign);
        Reply(resigned ? Answer::AgainAfterResigning : Answer::Discard);
        Arrive();
        // Discarding and resigning both end the game for good, so nothing may be left to continue.
        EXPECT_EQ(kept(), -1);
    }
}

TEST_F(AIGameScene, StaysWhenItCannotBeSaved) {
    const std::string unfinished = Path("Record_AI_mia.sav"), record = Path("Recode_offline_0000000000.sav");
    // A directory with the file's name makes writing fail, while the rest of the folder still
    // works.
    for (const std::string& file : {unfinished, record})
        std::filesystem::create_directory(file);  // so that no file can be written there
    Start();
    Play(5, 5);
    ASSERT_TRUE(Until([] { return Says(Text(Txt::GameNotSaved)); }, 2)) << "the user is told at once";
    // The same text is looked for again further down, hence the long pauses in between.
    Pause(5);
    Click(Game::kExit);
    Reply(Answer::SaveForLater);
    Pause();
    // The failed save must not lose the game: the scene stays open, and the user can choose again.
    EXPECT_TRUE(Says(Text(Txt::GameNotSaved)) && SceneName() == "computer");
    Pause(5);
    Click(Game::kGiveUp);
    Reply(Answer::Resign);
    Reply(Answer::AgainAfterResigning);
    Pause();
    EXPECT_TRUE(Says(Text(Txt::GameNotSaved) + "\n" + Text(Txt::AskSaveRecord)) && SceneName() == "computer");
    // Only the record can be written from here on. That is enough to leave, although the
    // unfinished game's file is still blocked.
    std::filesystem::remove(record);
    Reply(Answer::SaveAndLeave);
    Arrive();
    EXPECT_EQ(SceneName(), "lobby");
    EXPECT_EQ(LastRecord().info.end_kind, END_GIVEUP);
}

TEST_F(AIGameScene, ADamagedSavedGameStartsANewOne) {
    // The file exists but holds no game, so loading it fails. The computer's answer as move 2
    // shows that a fresh game with the user first has taken its place.
    ASSERT_TRUE(Files::Write(Path("Record_AI_mia.sav"), "no game"));
    Start({.continue_saved = true});
    Play(5, 5);
    EXPECT_TRUE(UntilMoves(2));
}

TEST_F(AIGameScene, FollowsTheAccountAndShowsNotices) {
    Start();
    USER_RECORD own = Config().own;
    own.coins = 12;
    own.coin_reward = 2;
    Tell(MSG_USER_RECORD_NTF, own);
    Config().notices.PutServerNotice("Back at noon");
    Pause();
    // The new total is taken as it comes: 12, and not 12 + 2 for the reward.
    EXPECT_EQ(Config().own.coins, 12) << "the lobby counts nothing up";
    EXPECT_TRUE(Says("Back at noon"));
    EXPECT_EQ(SceneName(), "computer");
}

TEST_F(AIGameScene, ANoticeWaitsUntilTheResultIsAnswered) {
    Start();
    Play(5, 5);
    Click(Game::kGiveUp);
    Reply(Answer::Resign);
    Config().notices.PutServerNotice("Back at noon");
    Pause(1);
    EXPECT_FALSE(Says("Back at noon")) << "it would cover the result";
    // This answer closes the last question about the game, and only then may the waiting notice
    // appear.
    Reply(Answer::DropRecord);
    Pause();
    EXPECT_TRUE(Says("Back at noon"));
}
