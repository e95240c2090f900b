/*
 * Sends the message for a title match while the player is on another screen and checks what is
 * there after the match. The main test runs a table of screens: a row's begin opens one, Match
 * pulls the player into a room, BeginGame and EndGame play it through and LeaveMatch leads out
 * again. Screens with goes_on must come back with the same stones and texts and still work; the
 * others give way to the lobby. The tests after it cover notices, invitations, stacked popups and
 * requests still open when the match began.
 */
#include "App/TitleScene.h"
#include "OfflineTest.h"
#include "Popups/Game/ResultPopup.h"
#include "Popups/Setup/JosekiChoice.h"
#include "Scenes/Lobby/LobbyScene.h"
#include "Scenes/Offline/AIGameScene.h"
#include "Scenes/Offline/JungsukScene.h"
#include "Scenes/Offline/TogetherGameScene.h"
#include "Scenes/Online/GameScene.h"
#include "Scenes/Online/GiboView.h"
#include "UI/Messages.h"

namespace {

constexpr int kRoom = 8;

// A title match begins while the player does something else.
class CalledAway : public OfflineTest {
protected:
    void SetUp() override {
        // The base goes first, so that the values below have the last word.
        OfflineTest::SetUp();
        for (const Stored::Flag* flag : {&Stored::PlaceHelp, &Stored::PassHelp, &Stored::JudgeUse}) flag->Set(true);
        Config().lobby.friends_to_fetch = false;
        Config().login.unfinished_asked = true;
        // With equal days the lobby asks for no notice; the test that wants the request sets
        // notice_day to -1.
        Config().login.notice_day = Config().own.join_days;
        Config().server.banner = 1;
        Config().ai = {.lines = 9, .level = 0};
        Config().together = {.lines = 9, .handicap = 0, .clock = 0};
        Config().own.coins = Config().own.coin_cap = 20;
        Config().own.account_type = ACCOUNT_FREE_GAMES;
        UserList().active = RoomList().active = true;
    }

    static void Lobby() {
        ShowLobby();
        Arrive();
        // A failed ASSERT ends this helper, not the test that called it; the table's loop catches
        // that with ASSERT_NO_FATAL_FAILURE.
        ASSERT_TRUE(Until([] { return Find(CLobbyScene::kMatchTab) != nullptr; }));
    }
    void Match() {
        MATCH_INFO match{};
        match.room.info.room_number = kRoom;
        match.room.info.room_type = ROOM_TITLE_MATCH;
        Tell(MSG_AUTO_MATCH_NTF, match);
    }
    void LeaveMatch() {
        Tell(MSG_ROOM_LEAVE_RES, int32_t{0});
        // Time for the answer to start the change of scenes; asked at once, IsLeaving() could
        // still be false and the wait would end too early.
        Run(2);
        ASSERT_TRUE(Until([] { return !IsLeaving(); }));
        Pause();
    }
    // All stones and texts on the screen, except the clocks, which go on
    static std::string Picture(const Node* node = Director::get().running()) {
        // A hidden node hides its children too, so the whole branch is left out.
        if (!node->visible()) return {};
        std::string picture;
        if (const auto* board = dynamic_cast<const CBoardView*>(node)) picture = board->describe() + "\n";
        // A colon marks a clock, such as 04:57, but any other label with a colon drops out of the
        // comparison as well.
        if (const auto* label = dynamic_cast<const Label*>(node))
            if (label->string().find(':') == std::string::npos) picture = label->string() + "\n";
        // Children are added in their order, so two texts that change places also change the
        // picture.
        for (const Node* child : node->children()) picture += Picture(child);
        return picture;
    }
    static void JosekiLine(bool drill, CalledAway& test) {
        using Study = CJungsukScene;
        ShowJoseki();
        Arrive();
        const Vec2 first = ToEngine(0, 220);  // the first of the ways to study
        Tap(first.x, first.y);
        Run(1);
        // These six moves play the line to the point where kOffer can be clicked; the drill then
        // starts again from an empty board with the first of them.
        for (const auto& [x, y] : {std::pair{4, 4}, {6, 3}, {3, 6}, {4, 2}, {3, 3}, {9, 3}}) Play(x, y, Study::kPlace);
        Run(1);
        if (!drill) return;
        Click(Study::kOffer);
        test.Tell(MSG_ITEM_USE_RES, ITEM_USE{ITEM_JOSEKI_DRILL, 1});
        Run(1);
        Play(4, 4, Study::kPlace);
        ASSERT_TRUE(Says(Text(Txt::DrillBegin)));
        ASSERT_EQ(StonesOf('X'), 1);
    }
    void BeginGame() {
        GAME_START_INFO game{};
        game.rules.lines = 19;
        Tell(MSG_GAME_START_NTF, game);
        Pause();
    }
    void EndGame() {
        Tell(MSG_GAME_END_NTF, BADUK_ENDGAME{});
        ASSERT_TRUE(Until([] { return Find(CGameScene::kResult) != nullptr; }));
    }
    void EndOnlineGame() {
        Config().match = {};
        ShowGame();
        Arrive();
        BeginGame();
        EndGame();
    }
};

}  // namespace

TEST_F(CalledAway, FromEveryScreenToTheMatchAndBack) {
    using Computer = CAIGameScene;
    using Pair = CTogetherGameScene;
    const auto play_computer = [](const AIEntry& entry) {
        ShowAIGame(entry);
        Arrive();
        Play(entry.rank_test ? 4 : 5, entry.rank_test ? 4 : 5, Computer::kPlace);
        // The computer needs time to think, hence a limit of 60 instead of the usual one.
        ASSERT_TRUE(Until([] { return StonesOf('O') == 1; }, 60));
    };
    const auto play_pair = [] {
        ShowTogether();
        Arrive();
        Play(5, 5, Pair::kBlackPlace);
        Play(3, 3, Pair::kWhitePlace);
    };
    const struct {
        const char* what;
        std::function<void()> begin;
        const char* back;
        std::function<bool()> goes_on{};  // set for screens that come back: whether this one still works
    } cases[] = {
        {"the lobby", [] { Lobby(); }, "lobby"},
        {"a popup of the lobby",
         [] {
             Lobby();
             Press(CLobbyScene::kSettings);
             ASSERT_TRUE(First<UI_PopupWindowBase>());
         },
         "lobby"},
        {"the search for an opponent",
         [] {
             Lobby();
             Press(CLobbyScene::kBigButton);
         },
         "lobby"},
        {"a game against the computer", [&] { play_computer({}); }, "computer",
         [] {
             Play(2, 2, Computer::kPlace);
             return Until([] { return StonesOf('O') == 2; }, 60);
         }},
        {"a question during it",
         [&] {
             play_computer({});
             Click(Computer::kGiveUp);
             Pause();
         },
         "computer",
         [] {
             // The question was open when the match came; answering it now shows that it still
             // reaches its game.
             Reply(Answer::Resign);
             return Until([] { return Find(Computer::kStateLabel) != nullptr; });
         }},
        {"its result",
         [&] {
             play_computer({});
             Click(Computer::kGiveUp);
             Reply(Answer::Resign);
             Pause();
         },
         "computer",
         [] {
             Reply(Answer::AgainAfterResigning);
             Arrive();
             return SceneName() == "lobby";
         }},
        {"the rank test", [&] { play_computer({.rank_test = true}); }, "computer",
         [] {
             Play(10, 10, Computer::kPlace);  // the computer may have played in a corner
             return Until([] { return StonesOf('O') == 2; }, 60);
         }},
        {"a game of two", play_pair, "together",
         [] {
             Play(7, 7, Pair::kBlackPlace);
             return StonesOf('X') == 2;
         }},
        {"a joseki", [&] { JosekiLine(false, *this); }, "joseki",
         [] { return Find(CJungsukScene::kOffer) != nullptr; }},
        {"the drill", [&] { JosekiLine(true, *this); }, "joseki",
         [] {
             // The second point of the line, where the drill puts a white stone.
             Play(6, 3, CJungsukScene::kPlace);
             return StonesOf('O') == 1;
         }},
        {"a replay",
         [] {
             g_RecodeManager.m_Current = {};
             g_RecodeManager.m_Current.info.lines = 9;
             g_RecodeManager.m_Current.moves = {{1, 4, 4, 0}, {2, 2, 2, 0}};
             ShowReplay();
             Arrive();
             // Takes back White's stone, so the picture holds a position in the middle of the
             // record; one step forward must later bring the stone back. The unary plus turns the
             // tag into a plain integer before a tag of another class is added.
             Press(+CGiboView::kControls + CReplayBar::kOneBack);
         },
         "replay",
         [] {
             Press(+CGiboView::kControls + CReplayBar::kOneForward);
             Pause();
             return StonesOf('O') == 1;
         }},
        {"a game that the user watches",
         [] {
             ShowWatch();
             Arrive();
         },
         "lobby"},
        {"the result of the user's own game", [&] { EndOnlineGame(); }, "lobby"},
        {"a question at the title",
         [] {
             ShowTitle();
             Run(1);
             ASSERT_TRUE(Until([] { return !IsLeaving(); }));
         },
         "lobby"},
    };
    for (const auto& one : cases) {
        SCOPED_TRACE(one.what);
        // Off before each case, so that the value read below comes from the screen itself and not
        // from the case before.
        Config().adverts.banner_on = false;
        ASSERT_NO_FATAL_FAILURE(one.begin());
        Pause(one.goes_on ? 3 : 0);  // until the greetings have gone
        const std::string before = Picture();
        const bool banner = Config().adverts.banner_on;
        Match();
        Run(2);
        ASSERT_TRUE(Until([] { return !IsLeaving(); }));
        ASSERT_EQ(SceneName(), "game");
        EXPECT_EQ(Config().match.room.info.room_number, kRoom);
        BeginGame();
        Config().notices.PutServerNotice("Title match!");
        Pause();
        EXPECT_TRUE(Says("Title match!"));
        // The promise to return is shown exactly when the row has goes_on; an empty std::function
        // compares equal to nullptr.
        EXPECT_EQ(Says(Text(Txt::ReturnsAfterMatch)), one.goes_on != nullptr);
        EndGame();
        LeaveMatch();
        ASSERT_EQ(SceneName(), one.back);
        if (!one.goes_on) continue;
        EXPECT_EQ(Picture(), before);
        EXPECT_EQ(Config().adverts.banner_on, banner);
        // Last, because it changes the screen that has just been compared.
        EXPECT_TRUE(one.goes_on());
    }
}

TEST_F(CalledAway, TheScreenThatComesBackTellsWhyNoMatchBegan) {
    ShowTogether();
    Arrive();
    Match();
    Run(2);
    ASSERT_EQ(SceneName(), "game");
    // No game has begun here: the notice arrives while the room is open and has to outlive it.
    Config().notices.PutServerNotice("Nobody came");
    LeaveMatch();
    EXPECT_EQ(SceneName(), "together");
    EXPECT_TRUE(Says("Nobody came"));
}

TEST_F(CalledAway, AnOpenInvitationIsDeclinedWhenTheMatchBegins) {
    g_RecodeManager.m_Current = {};
    g_RecodeManager.m_Current.info.lines = 9;
    ShowReplay();
    Arrive();
    S_FRIEND_MATCH_INFO invitation{};
    invitation.kind = 1;
    Put(invitation.user_id, "nina");
    Put(invitation.nickname, "nina");
    Tell(MSG_FRIEND_MATCH_NTF, invitation);
    Pause();
    ASSERT_TRUE(First<UI_PopupWindowBase>());
    Match();
    Run(2);
    ASSERT_EQ(SceneName(), "game");
    LeaveMatch();
    ASSERT_EQ(SceneName(), "replay");
    // Unlike the questions in the table above, this popup must not come back, and the refusal has
    // been sent by then.
    EXPECT_FALSE(First<UI_PopupWindowBase>());
    EXPECT_TRUE(Asked(MSG_FRIEND_MATCH_NO));
}

TEST_F(CalledAway, APopupOnAPopupIsOnTopAgain) {
    ShowTogether();
    Arrive();
    // These pointers are used again after the match, which works because the same nodes come back
    // rather than a screen built anew.
    Node* screen = Director::get().running()->children()[0];
    Show_Message(screen, {.text = Txt::Notice, .tag = 900});
    Pause();
    auto* lower = First<UI_PopupWindowBase>();
    ASSERT_TRUE(lower);
    Show_Message(lower, {.text = Txt::Notice, .tag = 901});
    Pause();
    const Node* top = TopLayer(screen);
    // Makes sure that the second popup really is the top one; otherwise the last comparison could
    // pass with the lower.
    EXPECT_NE(top, lower);
    Match();
    Run(2);
    LeaveMatch();
    EXPECT_EQ(SceneName(), "together");
    EXPECT_EQ(TopLayer(screen), top);
}

TEST_F(CalledAway, TheNextLobbyAsksAgainForWhatTheMatchHasClosed) {
    // Undoes the value from SetUp, so that this lobby asks for a notice.
    Config().login.notice_day = -1;
    Lobby();
    ASSERT_TRUE(Asked(MSG_NOTICE_REQ));
    NOTICE_TEXT notice{};
    Put(notice.text, "Closed on Monday");
    Tell(MSG_NOTICE_RES, notice);
    const int outside = Config().away.seconds_outside;
    Tell(MSG_GOLD_SHOP_RES, int32_t{0});
    ASSERT_TRUE(Until([] { return Find(CLobbyScene::kGoldShop) != nullptr; }));
    EXPECT_TRUE(Says("Closed on Monday"));
    EXPECT_GT(Config().away.seconds_outside, outside) << "the store is another app";
    Match();
    ASSERT_TRUE(Asked(MSG_ROOM_READY_REQ));
    LeaveMatch();
    EXPECT_TRUE(Asked(MSG_NOTICE_REQ)) << "it has not been read";
    // The store has raised the value; once the match has closed it, the old one must return.
    EXPECT_EQ(Config().away.seconds_outside, outside);
}

TEST_F(CalledAway, ADrillThatWasRefusedMeanwhileCanBeAskedForAgain) {
    JosekiLine(false, *this);
    Click(CJungsukScene::kOffer);
    ASSERT_TRUE(Asked(MSG_ITEM_USE_REQ));
    Match();
    ASSERT_TRUE(Asked(MSG_ROOM_READY_REQ));
    // The refusal arrives while the joseki is off the screen. If it were lost, the study would go
    // on waiting for its answer and the next click would send nothing.
    Tell(MSG_ITEM_USE_RES, ITEM_USE{ITEM_JOSEKI_DRILL, ITEM_REFUSED});
    LeaveMatch();
    Click(CJungsukScene::kOffer);
    EXPECT_TRUE(Asked(MSG_ITEM_USE_REQ));
}
