/*
 * Plays a spectator's visit to a room through the real scene: server messages go in through Tell
 * and Enter, buttons are pressed by tag, and the tests check both what the scene shows and what it
 * sends. Every test starts with the scene open and its ready request for room 5 already checked.
 * Booking a match always takes the same path, kBook, a pause and kYes, and several tests then cut
 * it short in different ways to see that the search is called off.
 */
#include "Scenes/Online/WatchScene.h"

#include "GameLogic/RecodeManager.h"
#include "Popups/Game/ResultPopup.h"
#include "RoomTest.h"
#include "UI/Confirm.h"

namespace {

using enum CWatchScene::Tag;
// The replay bar's own tags are shifted by kControls within the study board, so its buttons are
// found only by the sum.
constexpr int kStart = CStudyBoard::kControls + CReplayBar::kToStart,
              kBack = CStudyBoard::kControls + CReplayBar::kOneBack;
constexpr int kYes = static_cast<int>(Answer::BookMatch), kSaveButton = CUI_ResultPopup::kSave;

// Opens protected members of the scene to the tests and changes none of its behaviour.
class Watch : public CWatchScene {
public:
    const Node* board() const { return m_pBoard; }
    using CWatchScene::m_Panel;
    using CWatchScene::OnLostConnection;
};

class WatchScene : public RoomTest {
protected:
    void SetUp() override {
        RoomTest::SetUp();
        screen = Open<Watch>();
        Pause();
        EXPECT_EQ(Sent<int32_t>(MSG_ROOM_READY_REQ), 5);
    }
    std::string Stones() const { return ScreenTest::Stones(screen->board(), 19); }
    // Counts the stones that lie on the live board, not the moves played, so a capture lowers it.
    int Shown() const {
        const std::string stones = Stones();
        return static_cast<int>(
            std::count_if(stones.begin(), stones.end(), [](char c) { return c == 'X' || c == 'O'; }));
    }
    // Waits until the board shows one stone for each point. The points must therefore not contain
    // a capture, or the count is never reached.
    void Enter(const std::vector<std::pair<int, int>>& points) {
        RoomTest::Enter(points);
        ASSERT_TRUE(Until([&] { return Shown() == static_cast<int>(points.size()); }));
    }

    Watch* screen = nullptr;
};

// White's stone in the corner is captured while the spectator looks at something else.
TEST_F(WatchScene, StudyingNeverTouchesTheLiveGame) {
    Enter({{2, 1}, {1, 1}, {4, 4}, {16, 16}});
    Press(kStudy);
    Press(kBack);
    Press(kStart);
    const Vec2 centre = ToEngine(0, -182);
    Tap(centre.x, centre.y);
    Run(1);
    // The stone at 1,1 has two neighbours, 2,1 and 1,2. The first was taken by Enter, so this move
    // captures it: 4 + 1 - 1 leaves the 4 stones expected below.
    Play(0, 1, 2);
    EXPECT_TRUE(Until([&] { return Stones()[0] == '.'; }));

    Press(kReturn);
    EXPECT_EQ(Shown(), 4);
    EXPECT_EQ(screen->m_Panel[0].captures->string(), "1");
    EXPECT_EQ(screen->m_Panel[1].captures->string(), "0");
    EXPECT_TRUE(Find(kWatchers));
    EXPECT_TRUE(Find(kStudy));
    EXPECT_FALSE(Find(kReturn));
}

// Coins fly one after another, and the next record comes before the last has arrived.
TEST_F(WatchScene, ShowsTheUsersCoinsHoweverFastTheyChange) {
    enum { kCoins = 98, kCountingCoins = 100 };
    const auto shows = [](const char* coins, const char* counting) {
        return Get<Label>(kCoins).string() == coins && Get<Label>(kCountingCoins).string() == counting;
    };
    USER_RECORD own = Config().own;
    own.coin_cap = 20;
    // Covers a repeated record, a change of one number alone and, from 18, 3 to 19, 2, a change of
    // both. Only the last pair may remain in the end.
    for (const auto& [coins, counting] : {std::pair{17, 5}, {17, 5}, {17, 4}, {18, 4}, {18, 3}, {19, 2}}) {
        own.coins = coins;
        own.counting_coins = counting;
        Tell(MSG_USER_RECORD_NTF, own);
        Pause(0.7);
    }
    Pause(8);
    EXPECT_TRUE(shows("19/20", "2")) << Script::Dump();
}

TEST_F(WatchScene, BooksAMatchAndCancelsIt) {
    // Looks the button up anew on each call, so it also works after the scene has rebuilt it.
    const auto caption = [] { return Caption(Get(kBook).parent(), kBook)->string(); };
    Press(kBook);  // asks first
    Pause();
    Press(kYes);
    EXPECT_EQ(Sent<AUTO_MATCH_REGIST>(MSG_AUTO_MATCH_REGIST_REQ).user_serial, 9);
    EXPECT_EQ(caption(), "Cancel");
    Pause();
    Press(kBook);  // cancels at once
    EXPECT_EQ(Sent<AUTO_MATCH_DELETE>(MSG_AUTO_MATCH_DELETE_REQ).user_serial, 9);
    EXPECT_EQ(caption(), "Play\nNext");

    // Without coins the confirmation can still be answered, but the caption must not turn to
    // "Cancel".
    Config().own.coins = 0;
    Press(kBook);
    Pause();
    Press(kYes);
    EXPECT_EQ(caption(), "Play\nNext");

    Config().own.coins = 20;
    Pause();
    Press(kBook);
    Pause();
    Press(kYes);
    Sent<AUTO_MATCH_REGIST>(MSG_AUTO_MATCH_REGIST_REQ);
    Tell(MSG_AUTO_MATCH_REGIST_REQ, AUTO_MATCH_REGIST{-3, 0});  // refused
    EXPECT_TRUE(Until([&] { return caption() == "Play\nNext"; }));

    // The scene has to notice the flag by itself, withdraw the booking and clear the flag.
    Config().away.returned = true;  // a booking ends when the user was away
    Run(1);
    Sent<AUTO_MATCH_DELETE>(MSG_AUTO_MATCH_DELETE_REQ);
    EXPECT_FALSE(Config().away.returned);
}

TEST_F(WatchScene, LeavingEndsTheSearchForAMatch) {
    Press(kBook);
    Pause();
    Press(kYes);
    Sent<AUTO_MATCH_REGIST>(MSG_AUTO_MATCH_REGIST_REQ);
    Pause();
    Press(kExit);
    Press(kExit);
    Sent<AUTO_MATCH_DELETE>(MSG_AUTO_MATCH_DELETE_REQ);
    EXPECT_EQ(Sent<ROOM_USER>(MSG_ROOM_LEAVE_REQ).room_number, 5);
}

TEST_F(WatchScene, ALostConnectionLeadsBackToTheGameUnlessTheUserWasLeaving) {
    Enter({{4, 4}});
    Press(kBook);
    Pause();
    Press(kYes);
    for (const int room : {5, -1}) {
        // Reset in each round, so that a 5 can only come from OnLostConnection. The first round
        // expects room 5 and a notice; after kExit, the second expects neither.
        Config().login.watched_room = -1;
        screen->OnLostConnection();
        EXPECT_EQ(Config().login.watched_room, room);
        EXPECT_EQ(Config().notices.TakeServerNotice(), room < 0 ? "" : Text(Txt::BookingEnded));
        Press(kExit);
    }
}

TEST_F(WatchScene, BeingSentBackToTheLobbyEndsTheSearchForAMatch) {
    Press(kBook);
    Pause();
    Press(kYes);
    Sent<AUTO_MATCH_REGIST>(MSG_AUTO_MATCH_REGIST_REQ);
    Tell(MSG_ROOM_LEAVE_RES, int32_t{0});
    Sent<AUTO_MATCH_DELETE>(MSG_AUTO_MATCH_DELETE_REQ);
}

// The players may begin the next game before the spectator has decided whether to save the last one. Then the last one
// is saved, and the new one is shown.
TEST_F(WatchScene, KeepsTheGameThatHasEnded) {
    g_FRecodeManager.Release();
    g_FRecodeManager.Init("watched");
    Enter({{4, 4}, {16, 16}, {4, 16}});
    Tell(MSG_GAME_END_NTF, End(END_COUNT));
    ASSERT_TRUE(Until([] { return Find(kSaveButton); }));
    Pause();
    // Only one name is filled in, "Bram" for seat 0. The record checked below must still have
    // "Anna" as Black, which shows that it was not mixed with this game.
    GAME_START_INFO next{};
    Put(next.players[0].nickname, "Bram");
    Tell(MSG_GAME_START_NTF, next);
    ASSERT_TRUE(Until([&] { return Shown() == 0; }));
    EXPECT_TRUE(Until([] { return !Find(kSaveButton); }));

    ASSERT_TRUE(g_FRecodeManager.Load_File(0));
    const CKestruneOneRecodeData& kept = g_FRecodeManager.m_Current;
    EXPECT_EQ(kept.moves.size(), 3u);
    EXPECT_EQ(Str(kept.info.black_name) + " " + Str(kept.info.white_name), "Anna Bram");
    EXPECT_EQ(kept.info.black_rank, 3);
    EXPECT_EQ(kept.info.white_rank, 101);
    EXPECT_EQ(kept.info.own_color, 0);
    EXPECT_EQ(kept.info.winner, 2);
    EXPECT_EQ(kept.info.margin, 6.5f);
    EXPECT_EQ(kept.info.lines, 19);
    g_FRecodeManager.Release();
}

TEST_F(WatchScene, AGameThatDoesNotCountCannotBeKept) {
    Enter({{4, 4}});
    Tell(MSG_GAME_END_NTF, End(END_VOID));
    // Waits for the popup first. Otherwise the next check would pass simply because nothing is
    // open yet.
    EXPECT_TRUE(Until([] { return Find(CUI_ResultPopup::kOk) != nullptr; }));
    EXPECT_FALSE(Find(kSaveButton));
}

}  // namespace
