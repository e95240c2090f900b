/*
 * Drives the online game scene by touches, button presses and messages sent in place of the
 * server, then checks what it shows and sends. A test usually calls Open, which enters room 5 as
 * Anna or Bram, then Start for an empty board or Enter for a list of moves. Touch chooses a point
 * and Press(kPlaceButton) asks for it; the stone counts as played once Play delivers the server's
 * message. Much state lives in Config() and outlasts a scene, so tests that open several reset
 * what matters to them.
 */
#include "Scenes/Online/GameScene.h"

#include "GameLogic/RecodeManager.h"
#include "Popups/Game/Disconnect.h"
#include "Popups/Game/ReportPopup.h"
#include "Popups/Game/ResultPopup.h"
#include "RoomTest.h"

namespace {

using Result = CUI_ResultPopup;
constexpr int kNumber = 10;  // tag of the number over the button, which counts the last seconds

// Opened in place of CGameScene, so that tests can reach the board and both read and set the
// running clocks.
class Game : public CGameScene {
public:
    using CGameScene::m_Clock;
    const Node* board() const { return m_pBoard; }
};

class GameScene : public RoomTest {
protected:
    void SetUp() override {
        RoomTest::SetUp();
        for (const Stored::Flag* help : {&Stored::PlaceHelp, &Stored::PassHelp}) help->Set(true);
        Config().lobby.friends_to_fetch = false;
        Config().own = Config().match.players[0];
        Config().own.coins = Config().own.coin_cap = 20;
    }

    // The user is Anna, who has black, or Bram with `side` 1.
    void Open(int side = 0) {
        // Anna is 70 and 7, Bram 71 and 8; messages below name the players by 7 and 8.
        Config().own.user_key = 70 + side;
        Config().own.user_serial = 7 + side;
        Put(Config().own.nickname, side ? "Bram" : "Anna");
        screen = ScreenTest::Open<Game>();
        Pause();
        EXPECT_EQ(Sent<int32_t>(MSG_ROOM_READY_REQ), 5);
    }
    void Start() {
        GAME_START_INFO game{};
        std::copy_n(Config().match.players, 2, game.players);
        game.game_id = 77;
        // State's first argument says whether the side has black, the second whether it is to
        // move.
        game.states[0] = State(true, true);
        game.states[1] = State(false, false);
        game.rules.lines = 19;
        game.rules.main_seconds = 300;
        Tell(MSG_GAME_START_NTF, game);
        ASSERT_TRUE(Until([&] { return Reads("(0 played)"); }));
    }
    void Touch(int x, int y) {  // from 1
        int px = 0, py = 0;
        // Touches name points from 1, the view function from 0; its result is then turned into
        // engine coordinates.
        Get_Al_ViewPos_ByMultiLine(x - 1, y - 1, px, py, kNormal, 19);
        const Vec2 at = ToEngine(static_cast<float>(px), static_cast<float>(py));
        Tap(at.x, at.y);
        Run(1);
    }
    std::string Scene() const { return Director::get().running()->name(); }

    Game* screen = nullptr;
};

TEST_F(GameScene, AMemberWhoPressesTwiceSeesTheDetailsOnce) {
    enum { kRecordOfWhite = 98, kDetails = 27 };
    Config().server.detail = 1;
    Config().own.member_grade = MEMBER_GOLD;
    Open();
    Start();
    Pause(3);
    Press(kRecordOfWhite);
    for (int times = 0; times < 2; ++times) Press(kDetails);
    for (int times = 0; times < 2; ++times) Tell(MSG_USER_DETAIL_RES, S_RES_USER_DETAILINFO{});
    EXPECT_TRUE(Until([] { return Reads("- Bram -"); }));
    Pause();
    // Both presses and both answers have been handled by now. Were there two popups, one press of
    // the back key would leave the second and the name would still be readable.
    Events::get().key(EventKeyboard::KeyCode::kBack);
    Pause();
    EXPECT_FALSE(Reads("- Bram -"));
}

TEST_F(GameScene, ATouchOnAPlayersCardChoosesNoPointBelowIt) {
    enum { kRecordOfWhite = 98 };
    Open();
    Start();
    Pause(3);
    Touch(4, 4);
    Press(kRecordOfWhite);
    Touch(15, 17);
    Press(Game::kPlaceButton);
    const auto move = Sent<GAME_MOVE>(MSG_MOVE);
    // x and y in one number: 404 is the point chosen first, while 1517 would mean that the touch
    // went through the card.
    EXPECT_EQ(move.x * 100 + move.y, 404);
}

TEST_F(GameScene, SendsOnlyStonesThatMayBePlayed) {
    Open();
    Start();
    Press(Game::kPlaceButton);  // no stone is chosen
    Touch(4, 4);
    EXPECT_TRUE(Find(Game::kPreview));
    Touch(16, 4);  // the user thinks again
    Press(Game::kPlaceButton);
    Press(Game::kPlaceButton);
    auto move = Sent<GAME_MOVE>(MSG_MOVE);
    EXPECT_EQ(move.x * 100 + move.y, 1604);
    EXPECT_EQ(move.color, 0);
    Tell(MSG_MOVE_FAIL_RES, int32_t{0});
    ASSERT_TRUE(Until([] { return !Find(Game::kPreview); }));  // choose again
    Touch(3, 3);
    Press(Game::kPlaceButton);
    EXPECT_EQ(Sent<GAME_MOVE>(MSG_MOVE).x, 3);
    Play(0, 3, 3);
    ASSERT_TRUE(Until([&] { return Reads("(1 played)"); }));
    Touch(5, 5);  // the opponent's turn
    EXPECT_FALSE(Find(Game::kPreview));
    Play(1, 16, 16);
    ASSERT_TRUE(Until([&] { return Reads("(2 played)"); }));
    Touch(16, 16);  // a stone is there
    EXPECT_FALSE(Find(Game::kPreview));
    Press(Game::kPlaceButton);
    EXPECT_TRUE(IsSilent());
}

// A ko in the upper left corner, where White may not retake at once, and a point without liberties on the right
TEST_F(GameScene, SaysWhyNothingCanBePlayed) {
    Open(1);
    // Black's last stone at (3,2) takes White's at (2,2), whose other neighbours (2,1), (1,2) and
    // (2,3) are black. It stands between White's (3,1), (4,2) and (3,3), so White could take it
    // straight back: the ko. In the corner (18,1) and (19,2) are black and leave (19,1) no free
    // neighbour.
    Enter({{2, 1}, {3, 1}, {1, 2}, {4, 2}, {2, 3}, {3, 3}, {18, 1}, {2, 2}, {19, 2}, {10, 10}, {3, 2}});
    ASSERT_TRUE(Until([] { return Reads("(11 played)"); }));
    const struct {
        int x, y;
        Txt answer;
    } touches[] = {{2, 2, Txt::KoForbidden}, {19, 1, Txt::NoFreePointThere}, {3, 2, Txt::ChoosePointFirst}};
    for (const auto& touch : touches) {
        Touch(touch.x, touch.y);
        EXPECT_FALSE(Find(Game::kPreview));
        Press(Game::kPlaceButton);
        EXPECT_TRUE(Reads(Text(touch.answer))) << touch.x;
    }
    Press(Game::kPass);
    EXPECT_TRUE(Reads(Text(Txt::PassNotYet)));
    EXPECT_TRUE(IsSilent());
}

// Two walls divide the board, and each side has played in its own half.
std::vector<std::pair<int, int>> SettledGame() {
    // Listed in turns, Black first: 19 rows of wall give 38 stones, and 4 rows of 5 columns with
    // their mirror image at 21 - x give 40. The total of 78 is even, so Black is to move.
    std::vector<std::pair<int, int>> points;
    for (int y = 1; y <= 19; ++y) points.insert(points.end(), {{10, y}, {11, y}});
    for (int y : {3, 7, 11, 15})
        for (int x : {2, 3, 5, 7, 8}) points.insert(points.end(), {{x, y}, {21 - x, y}});
    return points;
}

TEST_F(GameScene, TheLastStonesAskWhetherTheGameIsOver) {
    const struct {
        int since_pass, x, y;
        MessageId sent;
    } cases[] = {{5, 2, 5, MSG_MOVE}, {6, 2, 5, MSG_END_CHECK_REQ}, {6, 0, 0, MSG_END_CHECK_REQ}, {6, 17, 9, MSG_MOVE}};
    // Black's half is on the left. With since_pass at 6, a stone into it, or no stone at all,
    // turns into the question whether the game is over; with 5, or with a stone into White's half,
    // the move goes out.
    for (const auto& test : cases) {
        SCOPED_TRACE(test.since_pass * 100 + test.x);
        Config().match.room.since_pass = static_cast<uint16_t>(test.since_pass);
        // A stone without an answer is kept and sent again by the next scene, so the one from the
        // case before has to be forgotten.
        Config().pressed = {};
        Open();
        Enter(SettledGame());
        ASSERT_TRUE(Until([&] { return Reads("(78 played)"); }));
        if (test.x) Touch(test.x, test.y);
        Press(Game::kPlaceButton);
        EXPECT_EQ(Sent<int32_t>(test.sent), test.sent == MSG_MOVE ? 7 : 0);
    }
    // While something is left to play, the stone is sent as usual.
    auto open = SettledGame();
    // Items 10 to 19 are the wall on rows 6 to 10, two stones a row, so 68 remain and (10,7) lies
    // in the gap. The last case has set since_pass to 6, so the gap is what makes the difference.
    open.erase(open.begin() + 10, open.begin() + 20);
    Config().pressed = {};
    Open();
    Enter(open);
    ASSERT_TRUE(Until([&] { return Reads("(68 played)"); }));
    Touch(10, 7);
    Press(Game::kPlaceButton);
    Sent<GAME_MOVE>(MSG_MOVE);
}

TEST_F(GameScene, TheOpenQuestionTellsWhatResigningCostsNow) {
    Config().server.giveup_warning = 1;
    Open();
    // Nine moves still count as early; the tenth, below, must change the text of the question
    // while it is open.
    Enter({{1, 1}, {3, 1}, {5, 1}, {7, 1}, {9, 1}, {11, 1}, {13, 1}, {15, 1}, {17, 1}});
    ASSERT_TRUE(Until([] { return Reads("(9 played)"); }));
    Press(Game::kGiveUp);
    EXPECT_TRUE(Reads(Text(Txt::ResignEarlyWarning)));
    Play(1, 17, 9);
    EXPECT_TRUE(Until([] { return Reads(Text(Txt::ResignWarning)); }));
    EXPECT_FALSE(Reads(Text(Txt::ResignEarlyWarning)));
}

TEST_F(GameScene, CanBeResignedOnceItHasBegun) {
    Open();
    Press(Game::kGiveUp);
    EXPECT_FALSE(Reads(Text(Txt::AskResign)));
    Start();
    Press(Game::kGiveUp);
    EXPECT_TRUE(Reads(Text(Txt::AskResign)));
}

TEST_F(GameScene, ComesBackToItsOwnBoardAndTurn) {
    Config().own.user_serial = 2;
    Open(1);
    Enter({{4, 4}, {16, 16}, {4, 16}}, 0);
    ASSERT_TRUE(Until([&] { return Reads("(3 played)"); }));
    Touch(10, 10);
    EXPECT_TRUE(Find(Game::kPreview));
    Press(Game::kPlaceButton);
    const auto move = Sent<GAME_MOVE>(MSG_MOVE);
    EXPECT_EQ(move.color, 1);
    EXPECT_EQ(move.seat, 1);
    Play(1, 10, 10);
    ASSERT_TRUE(Until([&] { return Reads("(4 played)"); }));
    Touch(11, 11);
    EXPECT_FALSE(Find(Game::kPreview));
}

TEST_F(GameScene, DropsListsOfMovesThatAreNotWhole) {
    Open();
    Enter({{4, 4}, {16, 16}});
    ASSERT_TRUE(Until([&] { return Reads("(2 played)"); }));
    const std::string before = Stones(screen->board(), 19);
    // Each message carries two moves, so none of these counts matches: one is negative, one is two
    // too many, and the others would read far past the end if they were believed.
    for (const int count : {-1, 4, 501, 1 << 30}) {
        GAME_MOVES_HEAD head{};
        head.move_count = count;
        CCommMsg message(MSG_GAME_MOVES_NTF);
        Tell(message.Push(int32_t{0}).Push(int32_t{0}).Push(head).Push(BDTURN{0, 3, 3, 0}).Push(BDTURN{1, 5, 5, 0}));
    }
    // Points outside the board and a colour that does not exist are dropped too.
    Play(0, 0, 77);
    Play(9, 3, 3);
    Pause();
    EXPECT_EQ(Stones(screen->board(), 19), before);
}

TEST_F(GameScene, AMoveIsSeenWithinASecondWhateverCameBeforeIt) {
    Open();
    Start();
    S_ROOM_CHAT_INFO greeting{};
    greeting.code = 1;
    // Handled one per frame at sixty frames a second, 500 messages would take over eight seconds;
    // the move behind them has to show within one.
    for (int i = 0; i < 500; ++i) Tell(MSG_ROOM_CHAT, greeting);
    Play(0, 4, 4);
    EXPECT_TRUE(Until([&] { return Reads("(1 played)"); }, 1));
}

// ---- time ----

TEST_F(GameScene, ItsClocksKeepTimeBetweenTwoMessages) {
    Open();
    Start();
    ASSERT_TRUE(Until([&] { return Reads("04:57"); }));  // the first picture of a game takes a while
    const double start = Clock::Now();
    ASSERT_TRUE(Until([&] { return Reads("04:50"); }));
    EXPECT_NEAR(Clock::Now() - start, 7, 2);
    EXPECT_TRUE(Reads("05:00"));
    Play(0, 4, 4);  // the server tells its own time
    // White's clock is running now, so the 05:00 read next is Black's, taken from the server in
    // place of his 04:50.
    ASSERT_TRUE(Until([&] { return Reads("04:59"); }));
    EXPECT_TRUE(Reads("05:00"));
    Clock::Step(10);  // the program slept, the server did not
    const double woken = Clock::Now();
    // 04:59 less the ten seconds slept is 04:49, so 04:48 is due about a second after waking.
    ASSERT_TRUE(Until([&] { return Reads("04:48"); }));
    EXPECT_LT(Clock::Now() - woken, 3);
}

// The number over the button comes with the voices of the last ten seconds.
TEST_F(GameScene, CountsTheLastSecondsOfItsLastPeriods) {
    // Anna is side 0. The number needs her turn, overtime and three periods left, not four; each
    // later row breaks one of these conditions.
    const struct {
        int turn, overtime, periods;
        bool counts;
    } cases[] = {{0, 1, 3, true}, {0, 1, 4, false}, {0, 0, 3, false}, {1, 1, 3, false}};
    Open();
    for (const auto& test : cases) {
        SCOPED_TRACE(test.turn * 100 + test.overtime * 10 + test.periods);
        GAME_CONTINUE game{};
        for (int side : {0, 1}) {
            game.states[side] = State(side == 0, side == test.turn);
            game.states[side].seconds = 9;
            game.states[side].overtime = static_cast<uint8_t>(test.overtime);
            game.states[side].periods = static_cast<uint16_t>(test.periods);
        }
        Tell(MSG_GAME_CONTINUE_NTF, game);
        // Waits until the message has replaced the clocks, else the number of the case before
        // could be taken for this one's.
        ASSERT_TRUE(Until([&] { return std::memcmp(screen->m_Clock.state, game.states, sizeof game.states) == 0; }));
        ASSERT_TRUE(Until([] { return !Find(kNumber); }));  // the number of the case before
        EXPECT_EQ(Until([] { return Find(kNumber); }, 3), test.counts);
    }
}

TEST_F(GameScene, PingsWhileTheUsersClockShowsZero) {
    Open();
    Start();
    screen->m_Clock.state[0].seconds = 2;
    ASSERT_TRUE(Until([&] { return screen->m_Clock.state[0].seconds == 0; }));
    pings = 0;
    // IsSilent leaves pings out, so it holds although they are sent; the two calls are also the
    // time in which they are counted.
    for (int i = 0; i < 2; ++i) EXPECT_TRUE(IsSilent());
    EXPECT_GE(pings, 3) << "within four seconds";
}

TEST_F(GameScene, AStoneLostWithTheConnectionIsSentAgain) {
    const std::vector<std::pair<int, int>> moves = {{4, 4}, {16, 16}};
    Open();
    Enter(moves);
    ASSERT_TRUE(Until([] { return Reads("(2 played)"); }));
    Touch(10, 10);
    Press(Game::kPlaceButton);
    EXPECT_EQ(Sent<GAME_MOVE>(MSG_MOVE).x, 10);
    // A new scene stands for the return after a lost connection. The list lacks the stone and it
    // is Black's turn, so the stone must go out again without a touch.
    Open();
    Enter(moves);
    EXPECT_EQ(Sent<GAME_MOVE>(MSG_MOVE).x, 10);
    Play(0, 10, 10);
    Play(1, 5, 5);
    ASSERT_TRUE(Until([] { return Reads("(4 played)"); }));
    // The same position as before, but the server has answered the stone, so it must not be sent a
    // third time.
    Open();
    Enter(moves);
    ASSERT_TRUE(Until([] { return Reads("(2 played)"); }));
    EXPECT_TRUE(IsSilent()) << "it has been answered";
}

struct Silence {
    const char* what;
    int seconds;  // on the user's clock
    bool over;
    const char* scene;  // where the app is twenty seconds later
};
class GameSceneSilence : public GameScene, public testing::WithParamInterface<Silence> {};

TEST_P(GameSceneSilence, GivesUpTheConnectionWhenTheServerDoesNotAnswer) {
    Open();
    Start();
    screen->m_Clock.state[0].seconds = GetParam().seconds;
    if (GetParam().over) {
        Tell(MSG_GAME_END_NTF, End(END_GIVEUP));
        ASSERT_TRUE(Until([] { return Find(Game::kResult); }));
    }
    const double start = Clock::Now();
    // The result is not checked here, as the finished game is not expected to reach the title; the
    // line below compares the scene.
    Until([&] { return Scene() == "title"; }, 20);
    EXPECT_EQ(Scene(), GetParam().scene);
    // The limit of 12 applies to the row whose clock starts at 2; the others pass by their 300.
    EXPECT_TRUE(GetParam().seconds > 5 || Clock::Now() - start < 12);
}
INSTANTIATE_TEST_SUITE_P(Server, GameSceneSilence,
                         testing::Values(Silence{"a clock has run out", 2, false, "title"},
                                         Silence{"it says nothing", 300, false, "title"},
                                         Silence{"the game is over", 300, true, "test"}),
                         [](const auto& test) { return std::to_string(test.index); });

TEST_F(GameScene, CountsDownWhileTheOpponentIsDisconnected) {
    Open();
    Start();
    Press(Game::kGiveUp);
    CONNECTION_CHANGE change{};
    change.wait_seconds = 2;
    change.extra_seconds = 1;
    change.stage = AWAY_CALL;
    Put(change.nickname, "Bram");
    Tell(MSG_CONNECTION_LOST_NTF, change);
    ASSERT_TRUE(Until([] { return Find(Game::kDisconnect); }));
    const int clock = screen->m_Clock.state[0].seconds;
    // The waiting time runs out first, then the extra time: 2 and 1 become 1 and 1, then 0 and 1,
    // then 0 and 0.
    const char* const expected[][2] = {{"1", "1"}, {"0", "1"}, {"0", "0"}};
    // wait and extra are structured bindings, which a lambda could not capture by plain name
    // before C++20, hence the copies.
    for (const auto& [wait, extra] : expected)
        EXPECT_TRUE(Until(
            [wait = wait, extra = extra] {
                return Reads("Waiting time: " + std::string(wait) + "s") &&
                       Reads("Extra time: " + std::string(extra) + "s");
            },
            3))
            << wait << " " << extra;
    // The game clock must stand still while the opponent is away.
    EXPECT_EQ(screen->m_Clock.state[0].seconds, clock);

    Press(CUI_Disconnect::kGiveUp, Game::kDisconnect);
    EXPECT_TRUE(Reads(Text(Txt::AskResignWhileAway)));
    change.user_serial = 99;
    Tell(MSG_CONNECTION_BACK_NTF, change);
    EXPECT_TRUE(Until([] { return !Find(Game::kDisconnect); }));
    EXPECT_TRUE(Until([] { return !Reads(Text(Txt::AskResignWhileAway)); })) << "the opponent is back";
    EXPECT_TRUE(Reads(Text(Txt::AskResign))) << "the question from before";
    EXPECT_TRUE(Until([&] { return screen->m_Clock.state[0].seconds < clock; }, 5));
}

// ---- the end ----

TEST_F(GameScene, AnswersAnOfferedRematchOnce) {
    struct {
        int button, answer;
    } const cases[] = {{Result::kClose, -1}, {Result::kOk, -1}, {Result::kAgain, 1}};
    Config().server.report_all = 1;
    for (const auto& test : cases) {
        SCOPED_TRACE(test.button);
        Open();
        Start();
        BADUK_ENDGAME end = End(END_GIVEUP);
        end.rematch = 1;
        Tell(MSG_GAME_END_NTF, end);
        ASSERT_TRUE(Until([] { return Find(Game::kResult); }));
        Pause();
        // Opening and closing the report must not count as closing the result, which would decline
        // the rematch.
        Press(Result::kReport, Game::kResult);
        Pause();
        Press(CUI_Singo_Popup::kClose, Game::kReport);
        EXPECT_TRUE(IsSilent()) << "the result is still open";
        Pause();
        Press(test.button, Game::kResult);
        EXPECT_EQ(Sent<REMATCH>(MSG_REMATCH_REQ).answer, test.answer);
        EXPECT_TRUE(IsSilent());
        EXPECT_EQ(Reads(Text(Txt::RematchAsked)), test.answer == 1);
    }
}

TEST_F(GameScene, ARematchCanBeAskedForOnlyWhileItIsPossible) {
    const struct {
        const char* what;
        int coins;
        std::optional<int> opponent;  // the opponent's answer, if there is one
        bool asks;
    } cases[] = {
        {"declined", 20, REMATCH_NO, false}, {"wanted", 20, REMATCH_YES, true}, {"too dear", 0, std::nullopt, false}};
    for (const auto& test : cases) {
        SCOPED_TRACE(test.what);
        Config().own.coins = test.coins;
        Open();
        Start();
        BADUK_ENDGAME end = End(END_GIVEUP);
        end.rematch = 1;
        Tell(MSG_GAME_END_NTF, end);
        ASSERT_TRUE(Until([] { return Find(Game::kResult); }));
        // 8 is Bram's serial. In the row without an answer from him the price alone decides: no
        // coins, no request.
        if (test.opponent) Tell(MSG_REMATCH_NTF, REMATCH{8, *test.opponent});
        Pause();
        Press(Result::kAgain, Game::kResult);
        EXPECT_EQ(IsSilent(), !test.asks);
        EXPECT_EQ(Find(Game::kResult) == nullptr, test.asks) << "the result stays open until it has been read";
    }
}

// The user leaves just when the opponent agrees to a rematch. The next lobby must find the new game.
TEST_F(GameScene, ARematchThatHasBegunIsFoundAgain) {
    Open();
    Start();
    // As if the lobby had asked already; the game that starts during the exit has to clear this,
    // or the next lobby would not look for it.
    Config().login.unfinished_asked = true;
    Tell(MSG_GAME_END_NTF, End(END_GIVEUP));
    ASSERT_TRUE(Until([] { return Find(Game::kResult); }));
    Pause();
    Press(Result::kOk, Game::kResult);
    Pause();
    Press(Game::kGreeting);  // it is the exit now
    EXPECT_EQ(Sent<ROOM_USER>(MSG_ROOM_LEAVE_REQ).room_number, 5);
    Start();
    Tell(MSG_ROOM_LEAVE_RES, int32_t{0});
    ASSERT_TRUE(Until([&] { return Scene() == "lobby"; }));
    EXPECT_FALSE(Config().login.unfinished_asked);
}

// The server tells the new points after the end; they are shown once the result has been read.
TEST_F(GameScene, TellsOfLuckyPointsAfterTheResult) {
    Open();
    Start();
    BADUK_ENDGAME end = End(END_GIVEUP);
    end.lucky_points = 5;
    Tell(MSG_GAME_END_NTF, end);
    USER_RECORD record = Config().own;
    record.lucky_points += 5;
    Tell(MSG_USER_RECORD_NTF, record);
    // Once the points are in Config(), the record has been handled, so the text missing below is
    // held back and not merely late.
    ASSERT_TRUE(Until([&] { return Config().own.lucky_points == record.lucky_points; }));
    const std::string text = "Lucky points: 5 earned in this game.";
    EXPECT_FALSE(Reads(text));
    Pause();
    Press(Result::kOk, Game::kResult);
    EXPECT_TRUE(Until([&] { return Reads(text); }));
}

TEST_F(GameScene, RemindsAPlayerOfTheRankTestLast) {
    Open();
    Start();
    BADUK_ENDGAME end = End(END_GIVEUP);
    // 7 is Anna, so the reminder is meant for the user; it has to wait until the result is closed.
    end.cert_user = 7;
    Tell(MSG_GAME_END_NTF, end);
    ASSERT_TRUE(Until([] { return Find(Game::kResult) != nullptr; }));
    Pause();
    EXPECT_FALSE(Reads(Text(Txt::NotCertifiedTitle)));
    Press(Result::kOk, Game::kResult);
    EXPECT_TRUE(Reads(Text(Txt::NotCertifiedTitle)));
}

TEST_F(GameScene, OnlyRewardedCoinsAreCountedUp) {
    Open();
    Start();
    Pause(2);
    USER_RECORD record = Config().own;
    record.coins = 119;  // bought with gold
    Tell(MSG_USER_RECORD_NTF, record);
    Run(2);
    EXPECT_TRUE(Reads("119"));
    // The assignment on the right runs first: the reward becomes 3, then the coins 122. The
    // display starts from 119 and climbs.
    record.coins += record.coin_reward = 3;
    Tell(MSG_USER_RECORD_NTF, record);
    Run(2);
    EXPECT_TRUE(Reads("119"));
    EXPECT_TRUE(Until([] { return Reads("122"); }, 3));
}

TEST_F(GameScene, APassThatWasNotPlayedCanBeRepeated) {
    Open();
    Start();
    GAME_PASS pass{};
    pass.seat = 1;
    pass.states[0] = State(true, true);
    pass.states[1] = State(false, false);
    Tell(MSG_PASS_NTF, pass);
    Pause();
    for (int i = 0; i < 2; ++i) {
        Press(Game::kPass);
        EXPECT_TRUE(Asked(MSG_PASS_REQ));
        // Instead of a pass the server sends the state of the game again, with Black still to
        // move; the button has to work a second time.
        GAME_CONTINUE game{};
        game.states[0] = State(true, true);
        game.states[1] = State(false, false);
        game.rules.lines = 19;
        Tell(MSG_GAME_CONTINUE_NTF, game);
        Pause();
    }
}

TEST_F(GameScene, ThePlayerWhoComesFirstIsToldToWaitAndCanLeave) {
    Open();
    Pause(4);
    // The text that waits for a rematch also serves the player who is alone in the room.
    EXPECT_TRUE(Reads(Text(Txt::RematchAsked)));
    Start();
    EXPECT_FALSE(Reads(Text(Txt::RematchAsked)));
    EXPECT_FALSE(Reads(Text(Txt::Exit)));

    Open();
    Pause(3);
    Tell(MSG_PING, int32_t{0});
    Pause(3);  // by now the number of spectators would be shown
    EXPECT_TRUE(Reads(Text(Txt::RematchAsked)));
    Press(CGameScene::kGreeting);
    EXPECT_TRUE(Asked(MSG_ROOM_LEAVE_REQ));
}

TEST_F(GameScene, TakesNoSecondMatch) {
    Open();
    Start();
    // An empty match has room number 0, so the 5 below shows that nothing has been taken over from
    // it.
    Tell(MSG_AUTO_MATCH_NTF, MATCH_INFO{});
    Run(3);
    EXPECT_FALSE(IsLeaving());
    EXPECT_EQ(Config().match.room.info.room_number, 5);
}

TEST_F(GameScene, SavesTheGameUnlessItIsVoid) {
    for (const int kind : {END_COUNT, END_VOID}) {
        g_RecodeManager.Release();
        // Each kind gets records of its own, so the total below is 1 for the counted game and 0
        // for the void one.
        g_RecodeManager.Init("game" + std::to_string(kind));
        Open(1);
        Start();
        Play(0, 4, 4);
        Tell(MSG_GAME_END_NTF, End(kind));
        ASSERT_TRUE(Until([] { return Find(Game::kResult); }));
        ASSERT_EQ(g_RecodeManager.Get_TotalFileNum(), kind == END_COUNT);
        if (kind == END_VOID) continue;
        const CGiboInfo& kept = g_RecodeManager.Get_List(0)->info;
        EXPECT_EQ(Str(kept.black_name) + " " + Str(kept.white_name), "Anna Bram");
        EXPECT_EQ(kept.black_rank * 1000 + kept.white_rank, 3101);
        // Colours count from 1 in a record but from 0 in the moves sent to the server: White is 2
        // here and 1 there.
        EXPECT_EQ(kept.own_color, 2);
        EXPECT_EQ(kept.margin, 6.5f);
        EXPECT_EQ(kept.lines, 19);
        EXPECT_EQ(kept.move_count, 1);
        EXPECT_EQ(kept.main_seconds, 300);
    }
    // The void game is still open here, since it came last; it can be left like any other.
    Pause();
    Press(Result::kClose, Game::kResult);
    Pause();
    Press(Game::kGreeting);
    Press(Game::kGreeting);
    EXPECT_EQ(Sent<ROOM_USER>(MSG_ROOM_LEAVE_REQ).room_number, 5);
    Tell(MSG_ROOM_LEAVE_RES, int32_t{0});
    EXPECT_TRUE(Until([&] { return Scene() == "lobby"; }));
    g_RecodeManager.Release();
}

// ---- what costs coins ----

TEST_F(GameScene, TellsThePriceOfAnEstimateBeforeItAsks) {
    // With the flag cleared, the first estimate on a board with a stone tells the price and sends
    // nothing; the press after it sends the request.
    Stored::JudgeUse.Set(false);
    Open();
    Start();
    Press(Game::kJudge);  // an empty board
    Play(0, 4, 4);
    ASSERT_TRUE(Until([&] { return Reads("(1 played)"); }));
    Press(Game::kJudge);
    EXPECT_TRUE(IsSilent());
    for (int granted : {0, 1}) {  // after a refusal the user may ask again
        Press(Game::kJudge);
        EXPECT_EQ(Sent<ITEM_USE>(MSG_ITEM_USE_REQ).item, ITEM_ESTIMATE);
        Tell(MSG_ITEM_USE_RES, ITEM_USE{ITEM_ESTIMATE, granted});
        Run(5);
    }
    EXPECT_TRUE(Until([&] { return Reads("Komi"); }));
}

}  // namespace
