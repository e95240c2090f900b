/*
 * Drives the replay view through its buttons and board touches, and checks the board, the slider
 * and what goes to the server. Game builds a record, Show stores it in g_RecodeManager.m_Current
 * and opens the view on it, then the tests press tags or touch points and compare Stones and
 * Slider. Positions are compared as printed text, the slider as a string such as "3 of 0..5": the
 * current move and the range. The tests about friends set up Config, feed server messages in with
 * Tell and take the app's requests out with Sent.
 */
#include "Scenes/Online/GiboView.h"

#include <cmath>
#include <map>

#include "Popups/Friends/FriendPlay.h"
#include "Popups/Friends/GiboSend.h"
#include "ScreenTest.h"

namespace {

using enum CGiboView::Tag;
using Controls = CReplayBar;
// The replay bar numbers its buttons from 0 and the view adds kControls to each, so kStart, which
// is kControls itself, is the button with offset 0.
constexpr int kStart = kControls, kBack = kStart + Controls::kOneBack, kForward = kStart + Controls::kOneForward,
              kEnd = kStart + Controls::kToEnd, kAuto = kStart + Controls::kAutoPlay,
              kStop = kStart + Controls::kStopPlay, kSlider = kStart + Controls::kSlider;
// The send button of the friend list also serves as the sign that this popup is open.
constexpr int kPicked = CUI_GiboSendPopup::kSend;

class Replay : public CGiboView {
public:
    const Node* board() const {
        // Only direct children are searched. The first board view is returned, or null if there is
        // none.
        for (const Node* child : children())
            if (dynamic_cast<const CBoardView*>(child)) return child;
        return nullptr;
    }
};

class GiboView : public ScreenTest {
protected:
    // Moves as they follow each other, black first; points are counted from 0
    static CKestruneOneRecodeData Game(int lines, std::initializer_list<std::pair<int, int>> points) {
        // The colour follows from the number of moves so far: 0 % 2 + 1 = 1 is black, 1 % 2 + 1 =
        // 2 is white. An empty list gives a record without moves.
        CKestruneOneRecodeData game;
        for (const auto& [x, y] : points)
            game.moves.push_back(
                {static_cast<uint8_t>(game.moves.size() % 2 + 1), static_cast<uint8_t>(x), static_cast<uint8_t>(y), 0});
        game.info.lines = static_cast<int16_t>(lines);
        // A test that appends moves to the result afterwards leaves this count at the earlier
        // number.
        game.info.move_count = static_cast<int32_t>(game.moves.size());
        return game;
    }
    Replay* Show(const CKestruneOneRecodeData& game) {
        // The view gets its record from here, so this has to come before Open. Since screen is
        // replaced on each call, Stones reads the newest view.
        g_RecodeManager.m_Current = game;
        return screen = Open<Replay>();
    }
    std::string Stones(int lines = 9) const { return ScreenTest::Stones(screen->board(), lines); }
    static std::string Slider() { return Get(kSlider).describe(); }
    void Touch(int x, int y) {  // from 0
        int px = 0, py = 0;
        // The layout is fixed to the compact 9-line board, so Touch fits only games of that size.
        // The resulting pixel still has to be turned into engine coordinates before the tap.
        Get_Al_ViewPos_ByMultiLine(x, y, px, py, kCompact, 9);
        const Vec2 at = ToEngine(static_cast<float>(px), static_cast<float>(py));
        Tap(at.x, at.y);
        Run(1);
    }

    Replay* screen = nullptr;
};

// Black captures a white stone in the corner with the fifth move.
const auto kCapture = {std::pair{1, 0}, {0, 0}, {4, 4}, {8, 8}, {0, 1}};
// Parsing the picture and printing it again gives it the same form as the text from Stones, so
// both can be compared as strings. White at 0,0 still has one liberty here, at 0,1.
const std::string kBeforeIt = PrintBoard(ParseBoard(R"(
    O X . . . . . . .
    . . . . . . . . .
    . . . . . . . . .
    . . . . . . . . .
    . . . . X . . . .
    . . . . . . . . .
    . . . . . . . . .
    . . . . . . . . .
    . . . . . . . . O)"));
const std::string kAfterIt = PrintBoard(ParseBoard(R"(
    . X . . . . . . .
    X . . . . . . . .
    . . . . . . . . .
    . . . . . . . . .
    . . . . X . . . .
    . . . . . . . . .
    . . . . . . . . .
    . . . . . . . . .
    . . . . . . . . O)"));

TEST_F(GiboView, WalksThroughTheGameFromItsEnd) {
    // The view opens on the last move, with the capture already carried out. Forward at the end
    // and back at the start go past the limits on purpose: the slider must stay at 5 and at 0.
    Show(Game(9, kCapture));
    EXPECT_EQ(Stones(), kAfterIt);
    Press(kForward);  // nothing follows
    EXPECT_EQ(Slider(), "5 of 0..5");
    Press(kBack);
    EXPECT_EQ(Stones(), kBeforeIt);
    Press(kStart);
    Press(kBack);
    EXPECT_EQ(Slider(), "0 of 0..5");
    EXPECT_EQ(Stones().find_first_of("XO"), std::string::npos);
    Press(kForward);
    EXPECT_EQ(Slider(), "1 of 0..5");
    Press(kEnd);
    EXPECT_EQ(Stones(), kAfterIt);
}

TEST_F(GiboView, PlaysByItselfToTheLastMove) {
    Show(Game(9, kCapture));
    Press(kStart);
    Press(kAuto);
    // The stop button is there only while the replay runs, so its disappearance marks the end of
    // the automatic play.
    EXPECT_TRUE(Until([] { return !Find(kStop); }));
    EXPECT_EQ(Slider(), "5 of 0..5");
}

TEST_F(GiboView, TriedMovesLeaveTheRecordAsItWas) {
    Show(Game(9, kCapture));
    Touch(5, 5);  // not yet trying
    EXPECT_EQ(Stones(), kAfterIt);
    // Two steps back from move 5 leave black 1,0, white 0,0 and black 4,4, so white is the first
    // to be tried.
    Press(kBack);
    Press(kBack);
    Press(kTry);
    Touch(4, 4);  // a stone is there
    EXPECT_EQ(Slider(), "3 of 0..5");
    // A tried move hides what followed in the record: 3 + 1 moves remain, and the range shrinks
    // from 0..5 to 0..4.
    Touch(7, 7);
    EXPECT_EQ(Slider(), "4 of 0..4");
    Touch(0, 1);
    EXPECT_EQ(Stones()[0], '.');  // captures as the game's own move did
    Touch(0, 0);                  // no liberty for white
    EXPECT_EQ(Slider(), "5 of 0..5");
    // Returning leads to move 3, where trying began, and brings back the range of five moves.
    Press(kReturn);
    EXPECT_EQ(Slider(), "3 of 0..5");
    Press(kEnd);
    EXPECT_EQ(Stones(), kAfterIt);
}

TEST_F(GiboView, AfterHandicapStonesWhiteIsTriedFirst) {
    auto game = Game(9, {});
    game.info.handicap = 2;
    Show(game);
    Press(kTry);
    Touch(4, 4);
    // Printed points are two characters apart and run row by row, so 4,4 on 9 lines is at 2 * (4 *
    // 9 + 4) = 80.
    EXPECT_EQ(Stones()[2 * (4 * 9 + 4)], 'O');
}

// Files get damaged, and friends send what they like.
TEST_F(GiboView, ShowsWhatCanBeReadOfADamagedRecord) {
    struct {
        const char* what;
        void (*damage)(CKestruneOneRecodeData&);
    } const cases[] = {
        {"no size", [](auto& game) { game.info.lines = 0; }},
        {"a size without a board", [](auto& game) { game.info.lines = 10; }},
        {"a huge size", [](auto& game) { game.info.lines = 30000; }},
        {"moves beside the board",
         [](auto& game) {
             // Valid coordinates on 19 lines are 0 to 18, so 19 is the first one outside and 255
             // the largest that a uint8_t can hold.
             game.moves.push_back({2, 19, 3, 0}), game.moves.push_back({1, 255, 255, 0});
         }},
        {"moves of no colour",
         [](auto& game) {
             game.moves.push_back({0, 3, 3, 0}), game.moves.push_back({77, 4, 4, 0});
         }},
        {"a stone on a stone",
         [](auto& game) {
             game.moves.push_back({2, 0, 0, 0});
         }},
        {"a strange handicap", [](auto& game) { game.info.handicap = -7; }},
        {"names without an end", [](auto& game) { std::memset(game.info.black_name, 'n', 64); }},
        {"no number for a margin",
         [](auto& game) { game.info.margin = NAN, game.info.end_kind = 4, game.info.winner = 1; }},
        {"an unknown end", [](auto& game) { game.info.end_kind = 1 << 30, game.info.winner = -5; }},
    };
    for (const auto& test : cases) {
        SCOPED_TRACE(test.what);
        // Each case starts from a fresh record with one good move, black at 0,0. Whatever the
        // damage, exactly this stone must be shown and the slider must count one move; with an
        // unusable size the board still has to appear with 19 lines.
        auto game = Game(19, {{0, 0}});
        test.damage(game);
        Show(game);
        const std::string shown = Stones(19);
        EXPECT_EQ(shown[0], 'X');
        EXPECT_EQ(shown.find_first_of("XO", 1), std::string::npos);
        EXPECT_EQ(Slider(), "1 of 0..1");
    }
}

TEST_F(GiboView, TheLongestGameHasNoRoomForAnotherMove) {
    CKestruneOneRecodeData game;
    CBadukEngine engine;
    engine.CalcInit(9, 0, true);
    engine.SetRecordMode(true);
    // Pseudo-random points are tried until the record is full. Coordinates run from 0 to 15, and a
    // point that is not recorded leaves m_nRecordCount as it was, so the same colour tries again
    // with the next seed. The fixed first seed gives the same game on every run.
    for (unsigned seed = 1; engine.m_nRecordCount < BADUK_RECORD_MAX; seed = seed * 1103515245 + 12345)
        engine.CalcAddStone(static_cast<int>(seed >> 16 & 15), static_cast<int>(seed >> 24 & 15),
                            engine.m_nRecordCount % 2 + 1, false);
    game.moves.assign(std::begin(engine.m_Record), std::end(engine.m_Record));
    game.info.lines = 9;
    Show(game);
    const std::string end = Stones();
    Press(kTry);
    // i % 9 and i / 9 visit all 81 points. With a full record not one of them may change the
    // board, even where a move would be legal.
    for (int i = 0; i < 81; ++i) Touch(i % 9, i / 9);
    EXPECT_EQ(Stones(), end);
    Press(kBack);
    // One step back makes room for a single move: 499 + 1 = 500. Once a touch has filled it, the
    // remaining ones must be refused again.
    for (int i = 0; i < 81; ++i) Touch(i % 9, i / 9);
    EXPECT_EQ(Slider(), "500 of 0..500");
}

TEST_F(GiboView, SendsTheRecordToTheChosenFriend) {
    auto game = Game(19, {{3, 3}, {15, 15}, {2, 16}});
    Put(game.info.black_name, "Anna");
    Put(game.info.white_name, "Bram");
    game.info.black_rank = 5;
    game.info.white_rank = 101;
    game.info.winner = 1;
    game.info.end_kind = END_COUNT;
    game.info.komi = 6.5f;
    game.info.margin = 2.5f;
    game.info.main_seconds = 600;
    // The order is second, minute, hour, day, month, year, so this is 17:08:59 on 26 December
    // 2026. Unlike in the C struct tm, month and year are stored without an offset.
    const int32_t time[] = {59, 8, 17, 26, 12, 2026, 6, 359, 0};
    std::copy(std::begin(time), std::end(time), game.info.save_time);
    MYFRIEND_REGIST_INFO katya{};
    Put(katya.nickname, "Katya");
    Put(katya.user_id, "u77");
    Config().lobby.friends = {katya};

    // One coin too few keeps the friend list closed. The price is checked at each press, so
    // raising the coins below is enough without opening the view again.
    Config().own.coins = RECORD_PRICE - 1;
    Show(game);
    Press(kSend);
    EXPECT_FALSE(Find(kPicked));
    Config().own.coins = RECORD_PRICE;
    Press(kSend);
    Pause();
    EXPECT_TRUE(Reads("Choose the friend who gets this record.\nIt costs " + std::to_string(RECORD_PRICE) + " coins."));
    Press(kPicked);  // nobody chosen
    ASSERT_TRUE(Find(kPicked));
    // The tap falls on the first row of the list, which is Katya, the only friend.
    const Vec2 first = ToEngine(0, -190);
    Tap(first.x, first.y);
    Run(1);
    Press(kPicked);

    const auto sent = Sent<GIBO_SEND>(MSG_GIBO_SEND_REQ);
    EXPECT_EQ(Str(sent.friend_id), "u77");
    EXPECT_EQ(Str(sent.black_name) + " " + Str(sent.white_name), "Anna Bram");
    EXPECT_EQ(sent.black_rank, 5);
    EXPECT_EQ(sent.white_rank, 101);
    EXPECT_EQ(sent.result_code, 41);
    // The message holds whole numbers: komi 6.5 loses its half point, while the margin is sent in
    // tenths, so 2.5 becomes 25.
    EXPECT_EQ(sent.komi, 6);
    EXPECT_EQ(sent.margin, 25);
    EXPECT_EQ(sent.main_seconds, 600);
    // Several fields are joined in one number to be checked together: 2026 * 10000 + 12 * 100 +
    // 26.
    EXPECT_EQ(sent.time.year * 10000 + sent.time.month * 100 + sent.time.day, 20261226);
    EXPECT_EQ(sent.time.hour * 100 + sent.time.minute, 1708);
    ASSERT_EQ(sent.move_count, 3);
    // The third move is black's again: colour 1, x 2 and y 16 give 10000 + 200 + 16.
    EXPECT_EQ(sent.moves[2].color * 10000 + sent.moves[2].x * 100 + sent.moves[2].y, 10216);
    EXPECT_TRUE(Until([] { return !Find(kPicked); }));

    Pause(2);  // until the last toast has gone
    // Success is reported once the server's new user record shows the price taken off, so the test
    // has to deliver that record itself.
    USER_RECORD paid = Config().own;
    paid.coins -= RECORD_PRICE;
    Tell(MSG_USER_RECORD_NTF, paid);
    EXPECT_TRUE(Until([] { return Reads("The record has been sent."); }));
}

// Only the end of a counted game is treated as finished. In any other position, open areas belong to nobody.
TEST_F(GiboView, TheEstimateDoesNotTreatAnOpenGameAsFinished) {
    enum { kJudge = 7, kJudgeClose = 9 };
    // Opens the estimate, joins the text of its point labels into one string and closes it again,
    // so two estimates can be compared without knowing their values.
    const auto estimate = [] {
        Press(kJudge);
        std::string found;
        // The search calls itself for each child, which needs a named std::function; a lambda
        // declared with auto could not refer to itself.
        const std::function<void(const Node*)> look = [&](const Node* node) {
            const auto* label = dynamic_cast<const Label*>(node);
            if (label && label->string().ends_with(" pts")) found += label->string();  // both sides' points, and komi
            for (const Node* child : node->children()) look(child);
        };
        look(Director::get().running());
        Press(kJudgeClose);
        return found;
    };
    auto game = Game(9, {{4, 4}, {4, 6}, {3, 6}, {5, 6}, {6, 4}});
    std::map<int, std::string> last;
    for (const int kind : {END_GIVEUP, END_COUNT}) {
        // The same moves are shown once as resigned and once as counted. The map keeps the
        // estimate at the end under kind, one move earlier under 10 + kind, and after a tried move
        // under 20 + kind.
        game.info.end_kind = kind;
        Show(game);
        last[kind] = estimate();
        Press(kTry);
        EXPECT_EQ(estimate(), last[kind]) << "nothing has been tried yet";
        // The step back is made while trying, so black's tried move at 6,3 takes the place of the
        // fifth move.
        Press(kBack);
        Touch(6, 3);
        const std::string tried = estimate();
        Press(kReturn);
        // Returning leads to move 5, where trying began, so one more step back is needed to reach
        // the recorded position after four moves.
        Press(kBack);
        last[10 + kind] = estimate();
        last[20 + kind] = tried;
    }
    // The kind of end may matter at the last move only. One move earlier, or after a tried move,
    // both kinds must give the same estimate.
    EXPECT_NE(last[END_COUNT], last[END_GIVEUP]);
    EXPECT_EQ(last[10 + END_COUNT], last[10 + END_GIVEUP]);
    EXPECT_EQ(last[20 + END_COUNT], last[20 + END_GIVEUP]);
}

// The request names the friend's colour, and the answer names the user's.
TEST_F(GiboView, AnswersAFriendWhoWantsToPlay) {
    constexpr int kMoreHandicap = CUI_FriendPlay::kHandicap + 1, kAccept = CUI_FriendPlay::kPlay;
    struct {
        int presses;
        MessageId answer;
        int8_t kind;
        const char* line;
    } const cases[] = {{0, MSG_FRIEND_MATCH_OK_REQ, 1, "Katya invites you to a game."},
                       {1, MSG_FRIEND_MATCH_CHANGE_REQ, 3, "Katya proposes other settings."},
                       {10, MSG_FRIEND_MATCH_OK_REQ, 1, "Katya invites you to a game."}};
    Show(Game(9, kCapture));
    for (const auto& test : cases) {
        S_FRIEND_MATCH_INFO request{};
        request.kind = test.kind;
        request.color = 1;
        request.handicap = 9;
        request.time_index = 2;
        Put(request.nickname, "Katya");
        Put(request.user_id, "u77");
        Tell(MSG_FRIEND_MATCH_NTF, request);
        ASSERT_TRUE(Until([] { return Find(kGameRequest) && Find(kAccept); }));
        EXPECT_TRUE(Reads(test.line));
        Pause();
        // The handicap runs from 0 to 9 and wraps. One press turns 9 into 0 and makes the answer a
        // change, while ten presses come back to 9 and the answer is a plain acceptance again: the
        // final value decides, not whether a button was used.
        for (int i = 0; i < test.presses; ++i) Press(kMoreHandicap);
        Press(kAccept);
        const auto answer = Sent<S_FRIEND_MATCH_INFO>(test.answer);
        EXPECT_EQ(answer.color, 2);
        EXPECT_EQ(answer.handicap, test.presses == 1 ? 0 : 9);
        EXPECT_EQ(answer.time_index, 2);
        EXPECT_EQ(Str(answer.friend_id), "u77");
        EXPECT_EQ(Str(answer.first_seat), "Katya");
        // The popup has to be gone before the next request arrives, or the wait at the top of the
        // loop would find the old one.
        Until([] { return !Find(kAccept); });
    }
}

}  // namespace
