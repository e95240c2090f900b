// First, because the app's function Account() hides the server's type of the same name
#include "server/TestClient.h"

#include "Server/Handlers.h"
#include "connection/BadConnection.h"

#include <map>
#include <thread>
#include <variant>

#include "App/Screens.h"
#include "Engine/Script.h"
#include "FreshState.h"
#include "Java/JavaPart.h"
#include "Net/SocketMng.h"
#include "Popups/Account/Account.h"
#include "Popups/Friends/FriendPlay.h"
#include "Popups/Friends/FriendSearch.h"
#include "Popups/Friends/GiboSend.h"
#include "Popups/Game/ReportPopup.h"
#include "Popups/Game/ResultPopup.h"
#include "Popups/Profile/AnimalSelect.h"
#include "Popups/Profile/AvatarChange.h"
#include "Popups/Profile/Changes.h"
#include "Popups/Profile/MyInfo.h"
#include "Popups/Profile/RankReverse.h"
#include "Popups/Rewards/RewardAD.h"
#include "Popups/Settings/DisplayOption.h"
#include "Popups/Settings/Setting.h"
#include "Popups/Setup/TimeSetup.h"
#include "Popups/Shop/BuyFame.h"
#include "Popups/Shop/Coupon.h"
#include "Popups/Shop/Exchange.h"
#include "Popups/Shop/GoldShop.h"
#include "Popups/Shop/Item.h"
#include "Popups/Shop/MemberShop.h"
#include "Scenes/Lobby/LobbyScene.h"
#include "Scenes/Offline/JungsukScene.h"
#include "Scenes/Online/GameScene.h"
#include "Scenes/Online/GiboView.h"
#include "Services/Bridge.h"
#include "Services/Texts.h"
#include "UI/Confirm.h"
#include "UI/Messages.h"
#include "UI/Parts.h"
#include "engine/EngineTest.h"

namespace {

using Lobby = CLobbyScene;
using Page = CUI_MyInfo;
using Item = CUI_Item_Popup;
using Members = CUI_MemberShopPopup;
using Friend = CUI_Resist_Friend;
using Setting = CUI_SettingPopup;
using Display = CUI_DisplayOption;
using Offer = CUI_GameReWardAD;
using Adverts = CUI_SelectADPopup;

// A step that types. Do() replaces the whole content of the TextField with this tag in one go, so
// the popup that owns the field must be on top by then.
struct Typed {
    int field;
    std::string text;
};
// A board point counted from 1 on the 19-line board, as in {4, 4}. It is a type of its own, so
// that Do() can tell it from Row, which also holds two numbers.
struct Point {
    int x, y;
};
// A place on the screen for things that the tests do not reach by tag. ToEngine() converts it
// before the tap, so a changed layout of that screen needs new numbers here.
struct Row {
    float x, y;
};
// What a user does: press a button of the topmost popup or an answer of a question, type a word, touch a point of the
// board, or tap a row of a list
using Step = std::variant<int, Answer, Typed, Point, Row>;

// Where the awaited request gets lost: kBefore stalls the way up to the server, kAfter the way
// down to the app. With kNever the message is only counted.
enum Cut { kNever, kBefore, kAfter };

// Something that the app asks of the server
struct Request {
    // The message that the last step of the way must send. It also names the test, so two rows of
    // kRequests cannot share it.
    int id;
    // Each entry goes to the server's control as "set anna " plus the text. For the places that
    // need Bert as a friend or opponent, he gets the same values.
    std::vector<std::string> needs{};  // what the account must have: "gold 20"
    // Runs after Prepare() and before the copy of the record is taken, so what these steps cost
    // does not count as a change made by the request.
    std::vector<Step> first{};         // done before, on a good connection
    // Go() may be called with it a second time, when the request is repeated. It then skips to the
    // last step if that button is already on screen.
    std::vector<Step> way;             // the last step sends the request
    enum {
        kLobby,
        kFriends,  // Bert is a friend
        kWanted,   // Bert has sent a friend request
        kInvited,  // Bert has sent a game request
        kGame,     // against Bert; it is the user's move
        kGameOver,
        kDefeat  // in the lobby, after losing to Bert
    } where = kLobby;
    // What happens after the next login. Either the user is told which request was lost, and
    //   kAgain     can repeat it, unless the server has carried it out,
    //   kDrawn     can repeat it too, but what it brings is drawn by lot,
    //   kOver      cannot repeat it.
    // Or the user is told nothing, because
    //   kFree      the request costs and changes nothing,
    //   kByItself  the app repeats it.
    enum { kAgain, kDrawn, kOver, kFree, kByItself } then = kAgain;
    // Relies on the order of the enumerators: kAgain, kDrawn and kOver are told, kFree and
    // kByItself are not. A new value must go on the proper side of kOver.
    bool IsTold() const { return then <= kOver; }
};

// GoogleTest finds this function by the type of the parameter and uses it in failure messages.
// Without it, the message would show the bytes of the struct.
void PrintTo(const Request& request, std::ostream* out) { *out << "message " << request.id; }

// The app and the server, with a connection between them that breaks at the worst moments
class BrokenConnection : public EngineTest {
protected:
    // Begin() restarts this same server for every round, while the two options stay as they were
    // given here. NewPlayer is the fixture that turns auto_join off.
    explicit BrokenConnection(bool auto_join = true) : m_Server({.computer_players = 0, .auto_join = auto_join}) {}

    void SetUp() override {
        EngineTest::SetUp();
        ForgetAll();
        Load_Language(KOREAN);  // the only one with the wheel
        Java::Set("advert", "");
        Java::Set("purchase", "");
        ConnectBridge();
        // Both server settings lead to m_Connection, which passes the traffic on to the real test
        // server. A direct address would bypass the counting and the stalling.
        Config().login.main_server = Config().login.sub_server = m_Address;
        // Runs for each message from the app. The stall begins at the very moment the awaited
        // message comes by, and Break() later cuts the connection. Counting goes on after m_Cut is
        // reset, so m_Asked also shows whether the app has repeated the message by itself.
        m_Connection.on_request = [this](int id) {
            if (id != m_Awaited) return;
            ++m_Asked;
            if (m_Cut != kNever) m_Connection.Do(m_Cut == kBefore ? "stall up" : "stall down");
        };
        // Counts what has been passed to the app. AwaitThread() compares this with the number of
        // frames that the socket thread has taken.
        m_Connection.on_answer = [this](int) { ++m_Answers; };
        // Comes last, because from here on a second thread may connect, and the address and both
        // callbacks must be in place.
        m_Net.CreateSocketThread();
    }
    // A change of screen may still need the network and the server, so it is allowed to finish
    // first. Then the connection is released and its thread stopped, before the base class takes
    // down the engine.
    void TearDown() override {
        Until([] { return !IsLeaving(); });
        m_Net.Release(true);
        m_Net.StopSocketThread();
        EngineTest::TearDown();
    }

    // Does one round of everything outside the app: pings, the connection and the server. They all
    // run on the test's own thread, so they move only while Until() or Pause() is running.
    void Turn() {
        // With m_bServed off, neither pings nor messages move, which looks to the app like a
        // server that has gone silent.
        if (!m_bServed) return;
        for (TestClient* client : m_Server.clients) client->Ping();
        // Follows the test's clock, which does not keep pace with real time. At most one ping goes
        // out per 2 seconds of that clock.
        if (Clock::Now() > m_PingAt) {  // the socket thread does it by real time
            m_PingAt = Clock::Now() + 2;
            m_Net.SendPing();
        }
        // Two passes, so that an exchange can be completed within one round: the first brings a
        // request to the server, which works until it has nothing left to do, and the second
        // brings the answer back.
        for (int i = 0; i < 2; ++i) {
            m_Connection.Turn(0);
            while (m_Server.GetLoop().Turn(0)) {}
        }
    }
    // The clock stands while the app's socket thread has messages to take, and goes slowly while there is no
    // connection.
    void AwaitThread() {
        // Nothing can arrive from a server that stands still, so the clock may run on without
        // waiting for the thread.
        if (!m_bServed) return;
        using namespace std::chrono;
        // Just after Break() the app may still believe that it is connected. The unchanged
        // connection number shows that no new connection has replaced the broken one.
        const bool broken = !m_Net.ConnectOK() || m_Net.Connections() == m_Broken;
        // These limits are real time, since the socket thread does not follow the test's clock: 2
        // ms per frame while broken, and at most 200 ms otherwise, so that a frame that never
        // comes cannot hang the test.
        const auto end = steady_clock::now() + milliseconds(broken ? 2 : 200);
        // Sleeps at least once, even if nothing is due. With a connection it stops as soon as the
        // thread has taken as many frames as were passed on; without one it uses up the 2 ms,
        // which gives the thread time to connect again.
        do std::this_thread::sleep_for(microseconds(50));
        while ((broken || m_Net.FramesTaken() != m_Answers) && steady_clock::now() < end);
        m_Answers = m_Net.FramesTaken();  // what was lost with a broken connection does not come any more
    }
    // The number is read before the cut. Read afterwards, it could already be that of the next
    // connection, and AwaitNextConnection() would then wait for one too many.
    void Break() {
        m_Broken = m_Net.Connections();
        m_Connection.Do("cut");
    }
    // Keeps server, connection and app going until the condition holds, and returns false if it
    // does not within this many seconds of the test's clock. The condition is checked after the
    // messages have been delivered and before the next frame, so a condition that holds already
    // costs no frame.
    template <class CONDITION>
    bool Until(CONDITION condition, double seconds = 60) {
        for (const double end = Clock::Now() + seconds; Clock::Now() < end; Director::get().frame(false)) {
            Turn();
            AwaitThread();
            if (condition()) return true;
        }
        return false;
    }
    // The condition is never true, so the full time passes and the result means nothing. Unlike a
    // sleep, this keeps the app and the server working.
    void Pause(double seconds) {
        Until([] { return false; }, seconds);
    }

    // Searches depth first and returns the first match, or nullptr. A hidden node hides all that
    // is below it, so only what the user could see is found.
    template <class NODE>
    static NODE* Find(Node* below, int tag) {
        if (!below->isShown()) return nullptr;
        // The type must fit as well as the tag, because popups reuse small numbers: 2 is both
        // kSetPassword and kCheck in these tests. If only the tag fits, the search goes on among
        // the children.
        if (auto* node = dynamic_cast<NODE*>(below); node && node->tag() == tag) return node;
        for (Node* child : below->children())
            if (NODE* found = Find<NODE>(child, tag)) return found;
        return nullptr;
    }
    // Appends the text of each shown label, parents before children, each with " | " in front.
    // Hidden branches are left out, as in Find().
    static void Texts(const Node* below, std::string& texts) {
        if (!below->isShown()) return;
        if (const auto* label = dynamic_cast<const Label*>(below)) texts += " | " + label->string();
        for (const Node* child : below->children()) Texts(child, texts);
    }
    // More than a text for failures: ComeBack() and the test of the silent server search it for a
    // message. It covers the topmost layer only, so a message behind another popup is not found.
    static std::string What() {
        std::string texts = Director::get().running()->name() + ", " + Top()->className();
        Texts(Top(), texts);
        return texts;
    }
    // With no popup open this is the running screen itself. Prepare() and the joining test compare
    // the two to learn whether a popup is there.
    static Node* Top() { return TopLayer(Director::get().running()); }
    // The name alone is not enough. The button to resign must be shown too, and no change of
    // screen may be under way, so that the next step can be done at once.
    static bool InGame() {
        Node* screen = Director::get().running();
        return !IsLeaving() && screen->name() == "game" && Find<Button>(screen, CGameScene::kGiveUp);
    }
    static bool InLobby() {
        const Scene* screen = Director::get().running();
        return !IsLeaving() && screen->name() == "lobby" && Find<Button>(Director::get().running(), Lobby::kMyInfo);
    }

    // Starts a round from nothing, also in the middle of a test: each cut gets a restarted server
    // and an empty account and settings, so the rounds cannot influence each other. The old
    // connection is released before the server restarts, and the title comes last because it
    // starts the login with what was set above it.
    void Begin() {
        Until([] { return !IsLeaving(); });
        Show();
        m_Net.Release(true);
        m_Server.Restart();
        Account() = {};
        Account().sign_in_key = "anna";
        Config().own = {};
        Stored::TimeSetupDate.Set("");
        ShowTitle();
    }
    void LogIn() {
        // With the choice of account already made, the title goes on to the lobby without asking.
        Stored::SyncType.Set(CHOICE_MADE);
        Begin();
        ASSERT_TRUE(Until(InLobby)) << What();
        Pause(0.5);
        // Looked up anew after each login, because Begin() has restarted the server. Record() and
        // Purse() read through this pointer, so they need a LogIn() before them.
        m_Anna = m_Server.GetWorld().accounts.ByName("anna");
    }
    void AwaitNextConnection() {
        EXPECT_TRUE(Until([this] { return m_Net.Connections() != m_Broken; })) << What();
    }
    // Follows the app from the break through the next login and leaves it in the lobby or in the
    // game. On the way it notes in m_bTold whether the user was told about lost requests, and
    // closes that message.
    void ComeBack() {
        // The title has to be seen first. The old screen stays up until the app notices the break,
        // and without this step the next condition could already hold on that screen.
        ASSERT_TRUE(Until([] { return Director::get().running()->name() == "title"; })) << What();
        const auto replays = [] { return !IsLeaving() && Director::get().running()->name() == "replay"; };
        ASSERT_TRUE(Until([&] { return InLobby() || InGame() || replays(); })) << What();
        Pause(1);
        // An answer that was lost with the old connection must not leave the app waiting for it
        // after the new login.
        EXPECT_FALSE(m_Net.KeepsWaiting());
        m_bTold = What().find(Text(Txt::RequestsLost)) != std::string::npos;
        if (m_bTold) Events::get().key(EventKeyboard::KeyCode::kBack);
        Pause(1);
        // A record that was being replayed opens again after the login. It is left here, so that
        // the checks that follow find the lobby. A game that goes on is left alone.
        if (!replays()) return;
        Go({CGiboView::kExit});
        ASSERT_TRUE(Until(InLobby)) << What();
    }

    // ---- with Bert ----

    void BefriendBert() {
        // Needs both accounts on the server, so Bert must have logged in before. Both lists change
        // in one atomic step, since a friendship that stands on one side only would be no valid
        // state. Only Anna is sent the new lists, as it is her app that shows them.
        World& world = m_Server.GetWorld();
        const auto *anna = world.accounts.ByName("anna"), *bert = world.accounts.ByName("bert");
        world.Atomically([&] {
            world.accounts.Change(*anna).friends.push_back(bert->Key());
            world.accounts.Change(*bert).friends.push_back(anna->Key());
            SendFriendLists(world, *anna);
        });
    }
    // Leaves the question about Bert's friend request on Anna's screen, where the way of the row
    // answers it. The pause lets the message pass through the server and the popup open.
    void AskAnna() {
        FRIEND_REGIST request{};
        request.kind = BY_NICKNAME;
        Put(request.nickname, "anna");
        m_Bert.Send(MSG_FRIEND_REGIST_REQ, request);
        Pause(1);
    }
    // Needs the friendship first. The invitation is then on top of Anna's screen when the steps of
    // the row begin.
    void InviteAnna() {
        S_FRIEND_MATCH_INFO invitation{};
        Put(invitation.friend_nickname, "anna");
        m_Bert.Send(MSG_FRIEND_MATCH_REQ, invitation);
        Pause(1);
    }
    // Anna's app enters the queue by its button and Bert by a message of his own. The match is
    // settled when her screen is ready and Bert has the start of the game.
    void PlayBert() {
        Go({Lobby::kBigButton});
        m_Bert.Send(MSG_AUTO_MATCH_REGIST_REQ, AUTO_MATCH_REGIST{});
        m_Bert.TakeMatch();
        ASSERT_TRUE(Until(InGame)) << What();
        m_Bert.Await(MSG_GAME_START_NTF);
        Pause(3);
        // Makes it Anna's move in either case. If Bert has seat 1, she plays {16, 4} first and he
        // answers at 4, 4; otherwise he opens there.
        if (m_Bert.Seat() == 1) Go({Point{16, 4}, CGameScene::kPlaceButton});
        m_Bert.Play(4, 4);
        Pause(1);
    }
    // Each place builds on the ones before it and returns as soon as it is reached: friends, then
    // an invitation or a game, then the lost game, then the lobby after it. Only kWanted branches
    // off early, because Bert can hardly ask for a friendship that exists.
    void Prepare(const Request& request) {
        if (request.where == Request::kLobby) return;
        m_Bert.Connect();
        m_Bert.Login("bert");
        m_Bert.OpenLobby();
        if (request.where == Request::kWanted) return AskAnna();
        // Bert gets the same values as Anna, so with "rank 10" both players have that rank when
        // they are matched.
        for (const std::string& need : request.needs) m_Server.Control("set bert " + need);
        BefriendBert();
        if (request.where == Request::kFriends) return;
        if (request.where == Request::kInvited) return InviteAnna();
        PlayBert();
        if (request.where == Request::kGame) return;
        // Anna resigns, so the defeat is hers, which the rows for kDefeat depend on.
        Go({CGameScene::kGiveUp, Answer::Resign});
        Pause(1);
        if (request.where == Request::kGameOver) return;
        // The back key closes one popup at a time until the game screen itself is on top. Only
        // then can the button that leads to the lobby be found, since the steps look at the
        // topmost layer alone.
        for (; Top() != Director::get().running(); Pause(1)) Events::get().key(EventKeyboard::KeyCode::kBack);
        Go({CGameScene::kGreeting});
        ASSERT_TRUE(Until(InLobby)) << What();
        Pause(1);
    }

    // Finds a node that must be there. If it is missing, the exception ends only this test.
    template <class NODE>
    static NODE& Get(int tag) {
        if (NODE* node = Find<NODE>(Top(), tag)) return *node;
        throw std::runtime_error("nothing with tag " + std::to_string(tag) + " on " + What());
    }
    // Board points count from 1 and the view from 0, so {4, 4} is asked for as 3, 3. The result is
    // in the app's coordinates and must be converted before the tap.
    void Touch(const Point& point) {
        int x = 0, y = 0;
        Get_Al_ViewPos_ByMultiLine(point.x - 1, point.y - 1, x, y, kNormal, 19);
        const Vec2 at = ToEngine(static_cast<float>(x), static_cast<float>(y));
        Tap(at.x, at.y);
    }
    // Carries out one step on whatever is on top at that moment. It does not wait for the effect;
    // Go() does that.
    void Do(const Step& step) {
        if (const auto* point = std::get_if<Point>(&step)) return Touch(*point);
        if (const auto* row = std::get_if<Row>(&step)) {
            const Vec2 at = ToEngine(row->x, row->y);
            return Tap(at.x, at.y);
        }
        if (const auto* typed = std::get_if<Typed>(&step)) {
            return Get<TextField>(typed->field).setString(typed->text);
        }
        // Buttons of a popup and answers of a question are both found by tag, so an Answer is
        // simply used as its number.
        const int tag = std::holds_alternative<int>(step) ? std::get<int>(step) : int(std::get<Answer>(step));
        // A button is preferred, because another kind of node may carry the same tag. If no node
        // has it at all, Get() ends the test with an exception.
        const Node* button = Find<Button>(Top(), tag);
        if (!button) button = &Get<Node>(tag);  // a tab
        Tap(*button);
    }
    // If the button of the last step is on screen already, the steps that lead to it are left out.
    void Go(const std::vector<Step>& way) {
        // Only steps given as a plain number can be seen on screen. An Answer, a text, a point or
        // a row never counts as standing.
        const auto stands = [](const Step& step) {
            const int* tag = std::get_if<int>(&step);
            return tag && Find<Node>(Top(), *tag);
        };
        // Decided once, before the first step. For example, if the app has come back with the
        // nickname popup open, kMyInfo is not within reach but kCheck is, and only kCheck is
        // pressed. The way to MSG_AUTO_MATCH_DELETE_REQ ends with kBigButton, which the lobby
        // shows from the start; as its first button stands there too, all three steps are done.
        const bool awaits = way.size() > 1 && std::get_if<int>(&way[0]) && !stands(way[0]) && stands(way.back());
        for (const Step& step : way) {
            // Compares addresses rather than values, because a way may hold the same step twice,
            // such as kBigButton followed by kBigButton.
            if (awaits && &step != &way.back()) continue;
            Do(step);
            // Gives a popup time to open or close. If the step changes the screen instead, the
            // next line waits for that to end, however long it takes within the limit of Until().
            Pause(0.6);
            Until([] { return !IsLeaving(); });
        }
    }
    // Takes the steps to the request, and checks that the app sends it exactly once.
    void Ask(const Request& request, Cut cut = kNever) {
        // Set before the steps, because the request may leave during Go(). They stay set
        // afterwards, so that repeats over the next connection are still counted.
        m_Awaited = request.id;
        m_Asked = 0;
        m_Cut = cut;
        Go(request.way);
        ASSERT_TRUE(Until([this] { return m_Asked > 0; }, 20)) << What();
        // Long enough for a second, unwanted request to show up. With kAfter it also gives the
        // server time to carry out the request before the connection is cut.
        Pause(0.3);
        EXPECT_EQ(m_Asked, 1);
        // The stall has held the message or its answer back until now, and cutting the connection
        // loses it for good. Resetting m_Cut then lets the same message pass over the next
        // connection.
        if (cut != kNever) Break();
        m_Cut = kNever;
    }
    // Any reply but "ok" fails the test, so a misspelt name in a row's needs does not go
    // unnoticed.
    void Set(const std::string& values) { EXPECT_EQ(m_Server.Control("set anna " + values), "ok") << values; }
    // A reference to the server's live record, which changes with each request. Whoever wants to
    // compare with an earlier state must take a copy.
    const USER_RECORD& Record() const { return m_Anna->record; }
    // The choices that both the app and the server keep. The two lists must be equal after coming
    // back, or the app would show something that the server does not have. A new setting of this
    // kind belongs here.
    static std::vector<int> Choices(const USER_RECORD& own) {
        return {own.nation_flag,  own.match_type,       own.theme,         own.friend_option,
                own.time_setting, own.full_view_advert, own.animal_avatar, own.avatar.hair};
    }
    // All that can be paid or won, as one text, so that two rounds can be compared at once and a
    // failure shows every amount. The casts give the list a single type.
    std::string Purse() {
        const USER_RECORD& own = Record();
        std::string text;
        for (const int value : {own.gold, own.coins, int{own.counting_coins}, own.stars, int{own.coupons}})
            text += std::to_string(value) + " ";
        return text;
    }

    // Declared before Bert and the connection, which both take something from it when they are
    // constructed. Members are destroyed in reverse order, so the server also outlives them.
    TestServer m_Server;
    TestClient m_Bert{m_Server};
    // A loopback address made from the low 16 bits of the process number, so that test processes
    // running side by side do not meet. For process 4660, which is 18 * 256 + 52, the last two
    // parts are 18 and 52.
    const std::string m_Address =
        "127.78." + std::to_string(getpid() >> 8 & 255) + "." + std::to_string(getpid() & 255);
    BadConnection m_Connection{m_Address, m_Server.GetWorld().game_address};
    // The word struct is needed, because here the plain name Account means the app's function.
    const struct Account* m_Anna = nullptr;  // Anna's account on the server
    int m_Awaited = 0, m_Asked = 0;          // a message of the app, and how often it has come
    Cut m_Cut = kNever;
    bool m_bServed = true;  // if not, the server stands still
    bool m_bTold = false;   // whether the app has said which requests were lost
    double m_PingAt = 0;
    int m_Broken = -1;       // the last connection that broke, by CSocketMng::Connections()
    unsigned m_Answers = 0;  // how many the app's socket thread should have taken
    CSocketMng& m_Net = *CSocketMng::GetInst();
};

// Runs its test once for each row of kRequests.
class Requests : public BrokenConnection, public testing::WithParamInterface<Request> {};

// For tests that begin with the choice of an account instead of in the lobby. The server has
// auto_join off, so Anna's account is not simply there.
class NewPlayer : public BrokenConnection {
protected:
    NewPlayer() : BrokenConnection(false) {}
};

}  // namespace

// The connection breaks before the server gets the request, or before the answer arrives. Either way the user comes
// back to a lobby that shows what is true, and can repeat the request. Its price is paid once.
TEST_P(Requests, SurviveALostConnection) {
    const Request& request = GetParam();
    // The purse at the end of each round: index 0 for the cut before the server, 1 for the cut
    // after it.
    std::string paid[2];
    // Marks the explanations as already given, so that none of them opens on top of the screen and
    // gets in the way of the steps.
    for (const Stored::Flag* explained : {&Stored::PlaceHelp, &Stored::PassHelp, &Stored::JudgeUse})
        explained->Set(true);
    for (const Cut cut : {kBefore, kAfter}) {
        SCOPED_TRACE(cut == kBefore ? "before the server has it" : "before the answer is there");
        LogIn();
        for (const std::string& need : request.needs) Set(need);
        Pause(0.5);
        Prepare(request);
        Go(request.first);
        // A copy, taken after all preparations, so that any later difference comes from the
        // request. Comparing all the bytes saves a list of fields here.
        const USER_RECORD before = Record();
        const auto changed = [&] { return std::memcmp(&Record(), &before, sizeof before) != 0; };
        Ask(request, cut);
        ComeBack();
        if (request.then == Request::kByItself) {
            // If the server never got the request, the app must have sent it again: once for the
            // lost one and at least once more. If only the answer was lost, the server already has
            // it and no repeat is demanded.
            EXPECT_TRUE(cut == kAfter || m_Asked > 1) << What();
        } else {
            // Nothing may have changed if the server never got the request, nor if the request is
            // a free one, whichever way it was cut.
            EXPECT_FALSE((cut == kBefore || request.then == Request::kFree) && changed()) << Purse();
            // Exchanging gold for coins shows both rounds. Cut before, the record is unchanged and
            // the user asks again; cut after, the exchange is done and must not be repeated. Both
            // ways it is paid once, and the purses are equal.
            const bool is_done = cut == kAfter && changed();
            if (!is_done && request.then != Request::kOver) Ask(request);
        }
        EXPECT_EQ(m_bTold, request.IsTold()) << What();
        EXPECT_EQ(Choices(Config().own), Choices(Record())) << "what the app shows and what the server has";
        paid[cut == kAfter] = Purse();
    }
    // What is drawn by lot may differ between the rounds, so those purses cannot be compared.
    if (request.then != Request::kDrawn) { EXPECT_EQ(paid[0], paid[1]); }
}

// What the app requests until the lobby is open, beginning with the login
static constexpr int kOpening[] = {MSG_LOGIN_REQ,     MSG_SHOP_INFO_REQ,     MSG_ROOM_LIST_REQ,
                                   MSG_USER_LIST_REQ, MSG_LAST_GAME_REQ,     MSG_NOTICE_AD_PICTURE_REQ,
                                   MSG_RANKING_REQ,   MSG_LEVEL_RANKING_REQ, MSG_FRIEND_LISTS_REQ};

// Tags for which the app has no public names
enum { kCloseSettings = 3, kPayForDetails = 24, kPasswordField = 10000, kSetPassword = 2 };

// One test per row. A row without a place starts in the lobby, and one without an outcome counts
// as kAgain, the strictest case: the user must be told and must be able to repeat it. The needs
// have to cover the price, or the app would not send the request and Ask() would fail.
static const Request kRequests[] = {
    {.id = MSG_COIN_CHANGE_REQ,
     .needs = {"gold 20"},
     .way = {Lobby::kCoins, CUI_CoinChangePopup::kExchange, Answer::GoldToCoins}},
    {.id = MSG_STAR_CHANGE_REQ,
     .needs = {"rank 109", "gold 20"},
     .way = {Lobby::kMyInfo, Page::kStars, CUI_StarChangePopup::kExchange, Answer::GoldToStars}},
    {.id = MSG_FAME_TITLE_REQ,
     .needs = {"rank 109", "stars 5000"},
     .way = {Lobby::kMyInfo, Page::kFameTitle, CUI_BuyFamePopup::kFirstTitle + 7, Answer::BuyFameTitle}},
    {.id = MSG_MEMBER_JOIN_REQ,
     .needs = {"gold 500"},
     .way = {Lobby::kMember, Members::RowTag(Members::kJoinPage, 1), Members::kOpenPage, Members::kJoin}},
    {.id = MSG_MEMBER_CHANGE_REQ,
     .needs = {"gold 500"},
     .first = {Lobby::kMember, Members::RowTag(Members::kJoinPage, 1), Members::kOpenPage, Members::kJoin},
     .way = {Lobby::kMember, Members::RowTag(Members::kChangePage, 3), Members::kOpenPage, Members::kChange}},
    {.id = MSG_MEMBER_EXTEND_REQ,
     .needs = {"gold 500"},
     .first = {Lobby::kMember, Members::RowTag(Members::kJoinPage, 1), Members::kOpenPage, Members::kJoin},
     .way = {Lobby::kMember, Members::RowTag(Members::kExtendPage, 1), Members::kExtend}},
    {.id = MSG_RANK_CHANGE_REQ,
     .needs = {"gold 20"},
     .way = {Lobby::kMyInfo, Page::kRank, Item::kChangeRank, CUI_RankChangePopup::kStronger,
             CUI_RankChangePopup::kChange}},
    {.id = MSG_NICKNAME_CHECK_REQ,
     .needs = {"gold 20"},
     .way = {Lobby::kMyInfo, Page::kNickname, Item::kChangeNickname, Typed{CUI_NickChangePopup::kField, "Berta"},
             CUI_NickChangePopup::kCheck},
     .then = Request::kFree},
    {.id = MSG_RECORD_RESET_REQ,
     .needs = {"gold 20", "games 12"},
     .way = {Lobby::kMyInfo, Page::kResetRecord, Item::kResetRecord, Answer::ResetRecord}},
    {.id = MSG_DETAIL_RESET_REQ,
     .needs = {"gold 20", "games 12", "finished 12", "rank_test_due 0"},
     .way = {Lobby::kMyInfo, Page::kResetDetails, Item::kResetDetails, Answer::ResetDetails}},
    {.id = MSG_USER_DETAIL_REQ,
     .needs = {"games 12", "finished 12"},
     .way = {Lobby::kMyInfo, Page::kDetails, kPayForDetails},
     .then = Request::kFree},
    {.id = MSG_NATION_FLAG_REQ,
     .way = {Lobby::kMyInfo, Page::kFlag, CUI_Change_Flag::kRight, CUI_Change_Flag::kChange},
     .then = Request::kByItself},
    {.id = MSG_COUPON_REQ,
     .way = {Lobby::kMyInfo, Page::kCoupon, Typed{CUI_CouponPopup::kField, "STONESANDTEA"}, CUI_CouponPopup::kRedeem}},
    {.id = MSG_TIME_SETUP_REQ,
     .way = {Lobby::kGameTime, CUI_TimeSetupPopup::kChoice + 4, CUI_TimeSetupPopup::kSave},
     .then = Request::kByItself},
    {.id = MSG_FRIEND_OPTION_REQ,
     .way = {Lobby::kSettings, Setting::kFriendOption + 2, kCloseSettings},
     .then = Request::kByItself},
    {.id = MSG_NOTICE_REQ, .way = {Lobby::kSettings, Setting::kNotices}, .then = Request::kFree},
    {.id = MSG_PASSWORD_REQ,
     .way = {Lobby::kSettings, Setting::kPassword, Typed{kPasswordField, "secret123"}, kSetPassword},
     .then = Request::kByItself},
    {.id = MSG_THEME_BUY_REQ,
     .needs = {"join_days 30", "coins 900"},
     .way = {Lobby::kDisplay, Display::kThemeTab, Display::kTheme + 2, Display::kOk, CUI_DisplayShop::kBuy}},
    {.id = MSG_THEME_USE_REQ,
     .way = {Lobby::kDisplay, Display::kThemeTab, Display::kTheme + 2, Display::kOk},
     .then = Request::kByItself},
    {.id = MSG_GOLD_SHOP_REQ, .way = {Lobby::kCoins, CUI_CoinChangePopup::kGoldShop}, .then = Request::kFree},
    {.id = MSG_PURCHASE_REQ,
     .way = {Lobby::kCoins, CUI_CoinChangePopup::kGoldShop, CUI_ShopPopup::kFirstOfSetA + 1, Answer::BuyGold},
     .then = Request::kByItself},
    {.id = MSG_AD_TIMER_REQ, .way = {Lobby::kFreeCoin, Offer::kWatchTimer}, .then = Request::kByItself},
    {.id = MSG_AD_DAILY_REQ, .way = {Lobby::kAdvertChoice, Adverts::kCoins, Offer::kWatchEvenCoin}},
    {.id = MSG_AD_COUPON_REQ,
     .way = {Lobby::kAdvertChoice, Adverts::kCoupon, Offer::kWatchStamp},
     .then = Request::kByItself},
    {.id = MSG_AD_FULL_VIEW_REQ,
     .way = {Lobby::kAdvertChoice, Adverts::kFullView, CUI_OpeningADPopup::kAgree},
     .then = Request::kByItself},
    {.id = MSG_USER_SEARCH_REQ,
     .way = {Lobby::kFriendTab, Lobby::kBigButton, Friend::kSearch, Typed{kNameField, "an"},
             CUI_Register_Search::kSearch},
     .then = Request::kFree},
    {.id = MSG_FRIEND_REGIST_REQ,
     .way = {Lobby::kFriendTab, Lobby::kBigButton, Typed{kNameField, "Bert"}, Friend::kAdd, Friend::kAddNow},
     .then = Request::kByItself},
    {.id = MSG_FRIEND_BLOCK_REQ,
     .way = {Lobby::kFriendTab, Lobby::kBigButton, Typed{kNameField, "Bert"}, Friend::kBlock, Friend::kBlockNow},
     .then = Request::kByItself},
    {.id = MSG_AUTO_MATCH_REGIST_REQ, .way = {Lobby::kMatchTab, Lobby::kBigButton}, .then = Request::kFree},
    {.id = MSG_AUTO_MATCH_DELETE_REQ,
     .way = {Lobby::kMatchTab, Lobby::kBigButton, Lobby::kBigButton},
     .then = Request::kFree},
    {.id = MSG_FRIEND_LIST_REQ, .way = {Lobby::kMatchTab, Lobby::kFriendTab}, .then = Request::kFree},
    {.id = MSG_RECV_GIBO_REQ, .way = {Lobby::kRecordTab, Lobby::kRecordLists + 2}, .then = Request::kFree},
    {.id = MSG_PRO_GIBO_REQ, .way = {Lobby::kRecordTab}, .then = Request::kFree},
    {.id = MSG_FRIEND_ANSWER_REQ, .way = {Answer::AcceptFriend}, .where = Request::kWanted, .then = Request::kByItself},
    {.id = MSG_FRIEND_MATCH_REQ,
     .way = {Lobby::kFriendTab, CFriendTable::kPlayButton, CUI_FriendPlay::kPlay},
     .where = Request::kFriends},
    {.id = MSG_MOVE,
     .way = {Point{10, 10}, CGameScene::kPlaceButton},
     .where = Request::kGame,
     .then = Request::kByItself},
    {.id = MSG_GIVEUP_REQ,
     .way = {CGameScene::kGiveUp, Answer::Resign},
     .where = Request::kGame,
     .then = Request::kByItself},
    {.id = MSG_NICKNAME_REQ,
     .needs = {"gold 20"},
     .way = {Lobby::kMyInfo, Page::kNickname, Item::kChangeNickname, Typed{CUI_NickChangePopup::kField, "Berta"},
             CUI_NickChangePopup::kCheck, CUI_NickChangePopup::kChange}},
    {.id = MSG_AVATAR_SWITCH_REQ,
     .needs = {"animal_avatar 105"},
     .way = {Lobby::kMyInfo, Page::kChangeAvatar, CUI_CheckAvatarChange::kUseAnimal},
     .then = Request::kByItself},
    {.id = MSG_LUCKY_CHANCE_REQ,
     .needs = {"lucky_points 100"},
     .way = {Lobby::kMyInfo, Page::kLuckyChance, CUI_Lucky_Chance::kTry},
     .then = Request::kDrawn},
    {.id = MSG_ROULETTE_REQ, .way = {Lobby::kAdvertChoice, Adverts::kWheel, Offer::kSpin}, .then = Request::kDrawn},
    {.id = MSG_GIBO_SEND_REQ,
     .needs = {"coins 90", "rank 10"},
     .first = {CUI_RankReverse::kClose},
     .way = {Lobby::kRecordTab, Row{-160, -172}, Lobby::kBigButton, CGiboView::kSend, Row{0, -190},
             CUI_GiboSendPopup::kSend},
     .where = Request::kDefeat},
    {.id = MSG_RANK_REVERSE_REQ,
     .needs = {"rank 10", "coins 90"},
     .way = {CUI_RankReverse::kTakeBack},
     .where = Request::kDefeat},
    {.id = MSG_ITEM_USE_REQ, .way = {CGameScene::kJudge}, .where = Request::kGame, .then = Request::kFree},
    {.id = MSG_MATCH_TYPE, .way = {Row{-223, -310}}, .then = Request::kByItself},
    {.id = MSG_AVATAR_REQ,
     .needs = {"gold 20", "animal_avatar 105"},
     .way = {Lobby::kMyInfo, Page::kChangeAvatar, CUI_CheckAvatarChange::kEdit, CUI_AvatarChange::kNext,
             CUI_AvatarChange::kNext, CUI_AvatarChange::kNext, CUI_AvatarChange::kNext, CUI_AvatarChange::kNext,
             CUI_AvatarChange::kNext, CUI_AvatarChange::kNext, CUI_AvatarChange::kNext, CUI_AvatarChange::kDone},
     .then = Request::kByItself},
    {.id = MSG_REPORT_REQ,
     .way = {CUI_ResultPopup::kReport, Row{-240, -200}, CUI_Singo_Popup::kReport},
     .where = Request::kGameOver,
     .then = Request::kOver},
    {.id = MSG_FRIEND_MATCH_OK_REQ, .way = {CUI_FriendPlay::kPlay}, .where = Request::kInvited, .then = Request::kOver},
    {.id = MSG_FRIEND_MATCH_CHANGE_REQ,
     .way = {Row{135, -255}, CUI_FriendPlay::kPlay},
     .where = Request::kInvited,
     .then = Request::kOver},
};

// The number of the message becomes the name of the test. GoogleTest demands unique names, so
// there can be one row per message.
INSTANTIATE_TEST_SUITE_P(InTheLobby, Requests, testing::ValuesIn(kRequests),
                         [](const auto& one) { return std::to_string(one.param.id); });

// The server may answer again while the user reads that it is silent.
TEST_F(NewPlayer, CanChooseAnAccountAfterTheServerWasSilent) {
    Begin();
    // From here on the connection is not served at all, while the app's clock runs on until it
    // gives up waiting.
    m_bServed = false;
    ASSERT_TRUE(Until([] { return What().find(Text(Txt::ServerSilent)) != std::string::npos; }, 90)) << What();
    m_bServed = true;
    // The message about the silence may still be open when the server answers. The choice must
    // nevertheless come up, without any step by the user.
    EXPECT_TRUE(Until([] { return Find<Button>(Top(), CUI_Synchronize::kNewAccount); })) << What();
}

// Bert's account moves to this device. It must not see notices for the account that was used here before, nor repeat
// that account's last request.
TEST_F(NewPlayer, CanMoveAnAccountDespiteALostConnection) {
    enum { kName = 10000, kPassword = 20000, kLogIn = 5 };
    // Signs in to an existing account by name and password. Bert must have set that password
    // before, which each round does anew because the server was restarted.
    const Request move{
        .id = MSG_SYNC_REQ,
        .way = {CUI_Synchronize::kOtherAccount, Typed{kName, "bert"}, Typed{kPassword, "secret123"}, kLogIn}};
    // The round with kNever shows that the move works on a good connection, and that the leftovers
    // below do no harm there either.
    for (const Cut cut : {kNever, kBefore, kAfter}) {
        SCOPED_TRACE(cut);
        Stored::SyncType.Set(CHOICE_OPEN);
        Begin();
        m_Bert.Join("device-bert", "bert");
        PASSWORD_REQ password{};
        Put(password.password, "secret123");
        m_Bert.Send(MSG_PASSWORD_REQ, password);
        // The answer proves that the server has the password. Hanging up earlier could lose it,
        // and the move would fail for the wrong reason.
        m_Bert.Await(MSG_PASSWORD_RES);
        m_Bert.Hang();
        const auto choice = [] { return Find<Button>(Top(), CUI_Synchronize::kOtherAccount) != nullptr; };
        ASSERT_TRUE(Until(choice)) << What();
        Pause(0.5);
        // Three leftovers of the previous user: a notice, a watched room and an unanswered
        // request. The checks at the end look for each of them: no notice, no word of a finished
        // game, and a flag other than 7.
        Config().notices.PutServerNotice("Your game was void");
        Config().login.watched_room = 1;
        Send(MSG_NATION_FLAG_REQ, int32_t{7});  // as a closing screen may, on a connection without a login
        Ask(move, cut);
        // The server has not moved anything yet, so the choice comes back and the same steps must
        // work a second time.
        if (cut == kBefore) {
            ASSERT_TRUE(Until(choice)) << What();
            Pause(0.5);
            Ask(move);
        } else if (cut == kAfter) {
            // The server has already moved the account and only its answer was lost. The choice
            // appears again, and keeping the account that this device now has must lead to Bert's
            // lobby.
            ASSERT_TRUE(Until(choice)) << What();
            Pause(0.5);
            Go({CUI_Synchronize::kKeepAccount, CUI_Existing_Mobile::kKeep});
        }
        EXPECT_TRUE(Until([] { return Director::get().running()->name() == "lobby"; })) << What();
        EXPECT_EQ(Str(Config().own.nickname), "bert");
        EXPECT_EQ(Config().notices.TakeServerNotice(), "");
        Pause(1);
        EXPECT_EQ(Script::Dump().find(Text(Txt::TheGameIsOver)), std::string::npos);
        // The flag request was sent before any login. Repeated after the move, it would have
        // changed Bert's flag.
        EXPECT_NE(Config().own.nation_flag, 7);
    }
}

// Loses either the check of the name or the joining itself. Both times the new player must reach
// the lobby without typing the name again.
TEST_F(NewPlayer, CanJoinDespiteALostConnection) {
    enum { kField = 10000, kCheck = 2 };
    // The way to MSG_JOIN_REQ passes through the name check. Only the message in id is stalled, so
    // the check still works in those rounds.
    const Request requests[] = {{.id = MSG_NICKNAME_CHECK_REQ, .way = {Typed{kField, "anna"}, kCheck}},
                                {.id = MSG_JOIN_REQ, .way = {Typed{kField, "anna"}, kCheck, CUI_Join_Popup::kJoin}}};
    for (const Request& request : requests)
        for (const Cut cut : {kBefore, kAfter}) {
            SCOPED_TRACE(testing::Message() << request.id << (cut == kBefore ? " before" : " after"));
            Stored::SyncType.Set(CHOICE_OPEN);
            Begin();
            ASSERT_TRUE(Until([] { return Top() != Director::get().running(); })) << What();
            Pause(0.5);
            Go({CUI_Synchronize::kNewAccount, CUI_ClausePopup::kAgree});
            Ask(request, cut);
            // ComeBack() would not fit here: it expects the title and a login into an account,
            // while this player has yet to join.
            AwaitNextConnection();
            // After a lost check the user still has to press the button to join. After a lost
            // MSG_JOIN_REQ nothing is pressed, so the app must get there by itself.
            if (request.id == MSG_NICKNAME_CHECK_REQ) Do(CUI_Join_Popup::kJoin);
            EXPECT_TRUE(Until([] { return Director::get().running()->name() == "lobby"; })) << What();
        }
}

// Cuts the connection at each message of kOpening in turn, on the way up and on the way down. No
// user step is involved: the app alone has to connect again and open the lobby.
TEST_F(BrokenConnection, TheLobbyOpensWhicheverOfItsRequestsIsLost) {
    for (const int id : kOpening)
        for (const Cut cut : {kBefore, kAfter}) {
            SCOPED_TRACE(testing::Message() << id << (cut == kBefore ? " before" : " after"));
            Stored::SyncType.Set(CHOICE_MADE);
            // Shop data and pictures kept from an earlier round could spare the app a request.
            // Every round must send the message it waits for, so both are cleared before the
            // login.
            Config().shop = {};
            for (const auto& file : std::filesystem::directory_iterator(Files::Writable()))
                if (file.path().extension() == ".webp") std::filesystem::remove(file);
            // Ask() cannot be used, because these messages are sent during the login and not by a
            // step. So its settings are made by hand, before Begin() starts the login.
            m_Awaited = id;
            m_Asked = 0;
            m_Cut = cut;
            Begin();
            ASSERT_TRUE(Until([this] { return m_Asked > 0; })) << What();
            Pause(0.3);
            m_Cut = kNever;
            Break();
            AwaitNextConnection();
            EXPECT_TRUE(Until(InLobby)) << What();
        }
}

// Screens that need nothing from the server come back as they were, and lead back to where they were opened.
TEST_F(BrokenConnection, StudyAndReplayComeBackAsTheyWere) {
    // The replay view adds kControls to the tags of its bar, so the button's own number alone
    // would not find it.
    constexpr int kOneBack = int{CGiboView::kControls} + CReplayBar::kOneBack;
    // For each screen: its name, how it is opened, the steps that bring its board into a state
    // worth keeping, and the button that leaves it.
    const struct {
        std::string name;
        void (*open)();
        std::vector<Step> way;
        int leave;
    } screens[] = {{"joseki", ShowJoseki, {Row{0, 220}, Point{4, 4}, CJungsukScene::kPlace}, CJungsukScene::kLeave},
                   {"replay", ShowReplay, {kOneBack}, CGiboView::kExit}};
    LogIn();
    // Gives Anna one friend, so that the check of the friend list further down can tell whether
    // the list is there again after the new login.
    m_Bert.Connect();
    m_Bert.Login("bert");
    BefriendBert();
    // The lobby is left from the records tab, and the last check of the loop expects to find that
    // tab open again.
    Go({Lobby::kRecordTab});
    const auto stands = [](const std::string& name) {
        return !IsLeaving() && Director::get().running()->name() == name;
    };
    // Joins the descriptions of all boards below a node. A lambda cannot call itself by name, so
    // it is handed to itself as the first argument, and the recursion needs the stated return
    // type.
    const auto board = [](const auto& self, const Node* below) -> std::string {
        if (const auto* view = dynamic_cast<const CBoardView*>(below)) return view->describe();
        std::string boards;
        for (const Node* child : below->children()) boards += self(self, child);
        return boards;
    };
    for (const auto& [name, open, way, leave] : screens) {
        g_RecodeManager.m_Current = {};
        // Two moves, so that one step back leaves a position between the beginning and the end. A
        // replay that came back at either of these would show a different board.
        g_RecodeManager.m_Current.moves = {{1, 4, 4, 0}, {2, 2, 2, 0}};
        open();
        ASSERT_TRUE(Until([&] { return stands(name); })) << What();
        Pause(0.5);
        Go(way);
        const Scene* screen = Director::get().running();
        const std::string before = board(board, screen);
        // At least one stone must be there, or the comparison after the break would also succeed
        // with two empty boards.
        EXPECT_NE(before.find('X'), before.npos) << before;
        Break();
        // Seeing the title proves that the app has noticed the break. The screen's own name would
        // still fit before that.
        ASSERT_TRUE(Until([&] { return stands("title"); })) << What();
        ASSERT_TRUE(Until([&] { return stands(name); })) << What();
        // The very same screen object must return, not a new one that was built to look like it.
        EXPECT_EQ(Director::get().running(), screen);
        EXPECT_EQ(board(board, screen), before);
        Pause(1);
        EXPECT_EQ(Config().lobby.friends.size(), 1u) << "nobody to send a record to";
        Go({leave});
        ASSERT_TRUE(Until(InLobby)) << What();
        EXPECT_TRUE(Find<Button>(Top(), Lobby::kRecordLists)) << What();
    }
}

// Requests that are not tried here, and why nothing waits for their answer once the connection has broken
static const std::map<int, std::string> kNothingWaits = {
    {MSG_PING, "only shows that the app is there"},
    {MSG_GAME_SERVER_REQ, "the socket thread asks again"},
    {MSG_FORCE_LOGIN_REQ, "the next login asks whether to end the other one"},
    {MSG_LOGOUT_REQ, "the app ends"},
    {MSG_WITHDRAW_REQ, "the app ends"},
    {MSG_AWAY_REQ, "the app is in the background"},
    {MSG_RANK_MATCH_REGIST_REQ, "the screen closes with the connection"},
    {MSG_RANK_MATCH_DELETE_REQ, "the screen closes with the connection"},
    {MSG_ROOM_ENTER_REQ, "the waiting lobby closes with the connection"},
    {MSG_ROOM_READY_REQ, "the next screen sends it again"},
    {MSG_ROOM_LEAVE_REQ, "losing the connection leaves the room as well"},
    {MSG_PASS_REQ, "the user can pass again when the game goes on"},
    {MSG_END_CHECK_REQ, "the user can ask again when the game goes on"},
    {MSG_ROOM_CHAT, "nobody greets in a game that goes on"},
    {MSG_VIEWER_LIST_REQ, "the list closes with the connection"},
    {MSG_REMATCH_REQ, "the room of a finished game closes with the connection"},
    {MSG_ANIMAL_REQ, "the user is asked at every login until the server has an animal"},
    {MSG_REVIEW_REQ, "the user is asked at every login until the server has an answer"},
    {MSG_RANK_CERT_REQ, "sent at every login until the account has the rank"},
    {MSG_AD_COIN_REQ, "the offer stays until the server has the request"},
    {MSG_AD_CLOSED_REQ, "the offer stays until the server has the request"},
    {MSG_AD_GAME_REQ, "no screen offers that advert"},
    {MSG_FRIEND_MATCH_NO, "the invitation ends with the connection"},
    {MSG_TITLE_QUEUE_REQ, "the lobby closes with the connection"},
    {MSG_TITLE_RESERVE_REQ, "the user is told after the next login, as for a purchase"},
    {MSG_TITLE_CANCEL_REQ, "the user is told after the next login, as for a purchase"},
    {MSG_GOLD_GIBO_LIST_REQ, "the next lobby asks for the list from its beginning"},
    {MSG_GOLD_GIBO_REQ, "the lobby closes with the connection"},
};

// Makes sure that nobody adds a message without deciding what happens when it is lost. Each one
// must either be tried or have a reason in kNothingWaits.
TEST(RequestTable, HasEveryMessageOfTheApp) {
    for (const int id : HandledMessages()) {
        // Joining and moving an account have tests of their own and stand in neither table, so
        // they are added by hand.
        const bool tried = std::ranges::count(kRequests, id, &Request::id) + std::ranges::count(kOpening, id) +
                               (id == MSG_JOIN_REQ || id == MSG_SYNC_REQ) >
                           0;
        // Exactly one of the two must be true. MSG_MOVE has a row and no reason, MSG_PING a reason
        // and no row; a message with neither fails, and so does one with both, whose reason is out
        // of date.
        EXPECT_NE(tried, kNothingWaits.contains(id)) << "message " << id;
    }
}
