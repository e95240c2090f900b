/*
 * Runs the real connection thread of CSocketMng against two fake servers on a loopback address. A
 * connection goes first to the login server, which names the game server, and then on to that one;
 * ShowTheWay and Connected play this opening, and the tests then break, flood, silence or leave
 * the connection. The manager and the configuration are shared by the whole process, so SetUp and
 * TearDown start and stop the thread around each test, and a test undoes what it changed
 * elsewhere. Waiting goes through Soon or the time limits of the fakes, since the thread works at
 * its own pace.
 */
#include <gtest/gtest.h>

#include <atomic>
#include <chrono>
#include <cstdlib>
#include <thread>

#include "FakeServer.h"
#include "Net/SocketMng.h"
#include "State/ConfigInfo.h"

namespace {

// The pauses of the connection are seconds; here a second lasts 50 milliseconds.
const int g_Fast = setenv("KESTRUNE_SPEED", "20", 1);

constexpr int kGamePort = 52031;

template <class CONDITION>
bool Soon(CONDITION condition) {
    // Up to 4000 tries with 5 milliseconds between them, about 20 seconds. The condition may have
    // effects, such as taking a message, because it is not evaluated again once it has returned
    // true.
    for (int i = 0; i < kHang / 5; ++i) {
        if (condition()) return true;
        std::this_thread::sleep_for(std::chrono::milliseconds(5));
    }
    return false;
}

class Connection : public testing::Test {
protected:
    void SetUp() override {
        // Both login addresses lead to the same fake, so it does not matter which one the client
        // tries. They are set before the thread starts and can read them.
        Config().login.main_server = Config().login.sub_server = address;
        manager.CreateSocketThread();
    }
    void TearDown() override {
        // A test may end while the app still counts as away. As the manager lives on, the absence
        // and the connection are ended here before the thread stops, and the next test begins
        // afresh.
        manager.Set_CallProcess_End();
        manager.Release(true);
        manager.StopSocketThread();
    }

    GAME_SERVER_INFO GameServer() const {
        GAME_SERVER_INFO info{};
        Put(info.address, address);
        info.port = kGamePort;
        return info;
    }
    // Plays the login server's part in a connection that succeeds.
    void ShowTheWay() {
        auto connection = login.Accept();
        ASSERT_TRUE(connection);
        // The login server speaks first. The client answers a fitting version by asking for the
        // game server, and after the reply it closes this connection itself.
        connection->Send(MSG_VERSION_NTF, VERSION_NTF{{}, CLIENT_VERSION});
        ASSERT_EQ(connection->NextId(), MSG_GAME_SERVER_REQ);
        connection->Send(MSG_GAME_SERVER_RES, GameServer());
        EXPECT_TRUE(connection->HasEnded());
    }
    FakeConnection Connected() {
        manager.CheckConnectStatus(true, false);
        ShowTheWay();
        auto connection = game.Accept();
        EXPECT_TRUE(connection && Soon([&] { return manager.LoginOK(); }));
        // ASSERT_ macros cannot leave a function that returns a value, so a failure is only
        // recorded above, and the caller gets a connection without a descriptor, which Close
        // ignores.
        return connection ? std::move(*connection) : FakeConnection(-1);
    }

    // An address of its own for every process, so that tests can run side by side
    const std::string address =
        "127.9." + std::to_string(getpid() / 250 % 250) + "." + std::to_string(getpid() % 250 + 1);
    // Members are initialised in the order of their declaration, so address has to stand above the
    // two servers that listen on it.
    FakeServer login{address, LOGIN_PORT}, game{address, kGamePort};
    CSocketMng& manager = *CSocketMng::GetInst();
};

}  // namespace

TEST_F(Connection, IsRestoredAfterABreak) {
    FakeConnection connection = Connected();
    Send(MSG_NOTICE_REQ);
    EXPECT_EQ(connection.NextId(), MSG_NOTICE_REQ);
    EXPECT_FALSE(manager.CheckConnectStatus(true, false));

    connection.Close();
    // The test asks the manager for nothing here: the client must notice the break and go through
    // the login server again by itself.
    ShowTheWay();
    auto again = game.Accept();
    ASSERT_TRUE(again && Soon([&] { return manager.LoginOK(); }));
    Send(MSG_NOTICE_REQ);
    EXPECT_EQ(again->NextId(), MSG_NOTICE_REQ);
}

TEST_F(Connection, TellsWhyItHasFailedAndWhetherItTriesAgain) {
    GAME_SERVER_INFO nowhere = GameServer(), endless = GameServer();
    // Port numbers end at 65535. The address below is filled to its last byte, so it has no
    // closing zero, and reading it as a plain C string would run past the field.
    nowhere.port = 70000;
    memset(endless.address, '1', sizeof(endless.address));
    // A version that does not fit is final, as trying again cannot change it: 1003 gives error 3
    // and 1001 gives error 4. The other failures may pass, so there the client must come back.
    // 1002 gets past the version check.
    const struct {
        const char* name;
        std::function<void(FakeConnection&)> play;
        int error;
        bool again;
    } cases[] = {
        {"newer server",
         [](FakeConnection& connection) {
             connection.Send(MSG_VERSION_NTF, VERSION_NTF{{}, 1003});
         },
         3, false},
        {"older server",
         [](FakeConnection& connection) {
             connection.Send(MSG_VERSION_NTF, VERSION_NTF{{}, 1001});
         },
         4, false},
        {"refused", [](FakeConnection& connection) { connection.Send(MSG_GAME_SERVER_FAIL_RES); }, 5, true},
        {"no such port",
         [&](FakeConnection& connection) {
             connection.Send(MSG_VERSION_NTF, VERSION_NTF{{}, 1002});
             connection.NextId();
             connection.Send(MSG_GAME_SERVER_RES, nowhere);
         },
         7, true},
        {"no address",
         [&](FakeConnection& connection) {
             connection.Send(MSG_VERSION_NTF, VERSION_NTF{{}, 1002});
             connection.NextId();
             connection.Send(MSG_GAME_SERVER_RES, endless);
         },
         7, true},
    };
    for (const auto& test : cases) {
        manager.Release(true);
        // Connects from the case before may still wait in the queue of the listener. They are
        // accepted and dropped until 40 milliseconds pass without one, so that the next Accept
        // belongs to this case.
        while (login.Accept(40)) {}  // a connect that was under way
        manager.CheckConnectStatus(true, false);
        auto connection = login.Accept();
        ASSERT_TRUE(connection) << test.name;
        test.play(*connection);
        EXPECT_TRUE(Soon([&] { return manager.Get_ConnectError() == test.error; })) << test.name;
        manager.Set_CallProcess_Start();  // an app that was away must not forget that it is too old
        manager.Set_CallProcess_End();
        // 400 milliseconds are 8 seconds for the client, time enough for its next attempt. Where
        // none may come, the whole time is waited out.
        EXPECT_EQ(login.Accept(400).has_value(), test.again) << test.name;
    }
}

// Megabytes that nobody reads: far more than the queue and the buffers on their way can hold
TEST_F(Connection, NoMessageIsLostWhileNobodyTakesThem) {
    static constexpr std::int32_t kMessages = 2000;
    FakeConnection connection = Connected();
    const std::vector<char> filling(SERVER_BODY_MAX, 'x');
    // Spreads the lengths between 0 and 99999 without chance, so both sides can compute them:
    // message 13 has 102947 % 100000 = 2947 bytes. On average that is about 50 kB, or some 100 MB
    // in all.
    const auto length = [](int i) { return i * 7919 % 100000; };
    // Sending needs its own thread: it blocks once the buffers are full, and only the loop below
    // makes room again.
    std::thread server([&] {
        for (std::int32_t i = 0; i < kMessages; ++i) {
            connection.Send(MSG_IGNORED_163, i);
            CCommMsg message(MSG_MATCH_TYPE);
            message.Push(i).PushData(filling.data(), length(i));
            connection.Send(message);
        }
    });
    // Lets messages pile up before the first one is taken, so that the sender really gets held up.
    EXPECT_TRUE(Soon([&] { return manager.Waiting() > 500; }));
    ReceivedMsg msg;
    for (std::int32_t i = 0, number = -1; i < kMessages; ++i) {
        // The ignored message sent before each numbered one must not turn up here, and number and
        // length together show that nothing was lost, swapped or cut.
        const bool whole = Soon([&] { return manager.ProcessPacket_Game(msg); }) && msg.id == MSG_MATCH_TYPE &&
                           msg.Reader().Take(number) && msg.body.size() == sizeof(i) + length(i);
        EXPECT_TRUE(whole && number == i) << i;
        // After one fault the following numbers would fail too, each perhaps after a full wait.
        if (!whole || number != i) break;
    }
    // Must come before join. If the loop ended early, the server thread may hang in a send, and
    // only the end of the connection lets it return.
    manager.Release(true);
    server.join();
}

TEST_F(Connection, ManyChangesOfAListLeaveOneMessage) {
    FakeConnection connection = Connected();
    // 1200 notices of two kinds: one of each kind and the move make the 3 that may wait.
    for (int i = 0; i < 600; ++i)
        for (const int id : {MSG_USER_CHANGE_NTF, MSG_ROOM_CHANGE_NTF}) connection.Send(id, std::int32_t{0});
    connection.Send(MSG_MOVE, GAME_MOVE{});
    ASSERT_TRUE(Soon([&] { return manager.Waiting() == 3; })) << manager.Waiting();
}

TEST_F(Connection, PingsWhenNothingElseIsSent) {
    FakeConnection connection = Connected();
    const double start = Clock::Now();
    double shortest = 1e9;  // of three pauses, because a busy machine may hold up any ping
    for (int i = 0; i < 3; ++i) {
        const double before = Clock::Now();
        const auto msg = connection.Next();
        ASSERT_TRUE(msg);
        EXPECT_EQ(msg->id, MSG_PING);
        shortest = std::min(shortest, Clock::Now() - before);
    }
    // A busy machine can only lengthen the total, so the lower limit is tested on all three
    // pauses, and the upper one on the shortest alone.
    EXPECT_GE(Clock::Now() - start, 6);
    EXPECT_LT(shortest, 13);
}

// Nothing is closed, but no ping is answered, and then no request of the next login either.
TEST_F(Connection, GivesUpOnAServerThatFallsSilent) {
    // Kept in a variable although it is not used again: its destructor would close the socket, and
    // the client would see a break instead of silence.
    const FakeConnection connection = Connected();
    const auto silent = login.Accept();
    ASSERT_TRUE(silent);
    EXPECT_FALSE(manager.LoggedIn());
    // The second login connection is the proof that the client has also given up on the silent
    // first one.
    EXPECT_TRUE(login.Accept());
}

TEST_F(Connection, TheMinutesUntilACoinGoOnWhileTheComputerSleeps) {
    Config().connection.coin_minutes = 50;
    Clock::MoveWallTime(40 * 60);
    // Of 50 minutes, 40 have passed on the wall clock, so at most 10 may be left. Clock and
    // counter are put back afterwards because later tests share them.
    EXPECT_TRUE(Soon([] { return Config().connection.coin_minutes <= 10; }));
    Clock::MoveWallTime(-40 * 60);
    Config().connection.coin_minutes = 0;
}

TEST_F(Connection, EndsAfterAnAbsenceAndComesBack) {
    FakeConnection connection = Connected();
    Config().connection.away_notice = AWAY_REQ{7, 12, 1, AWAY_CALL, 0};
    // With the speed used here, these 10 seconds are over after half a second.
    Config().connection.away_seconds = 10;
    manager.Set_CallProcess_Start();
    EXPECT_EQ(connection.NextId(), MSG_AUTO_MATCH_DELETE_REQ);
    // Next does not skip pings as NextId does, so the notice has to follow the first message
    // directly.
    auto notice = connection.Next();
    ASSERT_TRUE(notice);
    ASSERT_EQ(notice->id, MSG_AWAY_REQ);
    AWAY_REQ away;
    ASSERT_TRUE(notice->Reader().Take(away));
    EXPECT_EQ(away.away_kind, AWAY_CALL);

    EXPECT_TRUE(connection.HasEnded());
    EXPECT_FALSE(login.Accept(400)) << "nobody is there to talk to";
    manager.Set_CallProcess_End();
    EXPECT_TRUE(login.Accept());
}

TEST_F(Connection, StaysDownOnceGivenUpOrLoggedOut) {
    FakeConnection connection = Connected();
    ASSERT_TRUE(manager.GameSv_SendLogOut());
    ASSERT_EQ(connection.NextId(), MSG_LOGOUT_REQ);
    // The same break that is repaired in the first test must stay unrepaired after a logout.
    connection.Close();
    EXPECT_FALSE(login.Accept(400)) << "logged out";

    // Also lifts the logout, otherwise Connected could not get a new connection.
    manager.Release(true);
    FakeConnection second = Connected();
    // This message may be on its way or already queued when the connection is given up; neither
    // may reach the screens later.
    second.Send(MSG_MATCH_TYPE, std::int32_t{1});
    manager.Release(true);
    EXPECT_FALSE(login.Accept(400)) << "given up";
    ReceivedMsg msg;
    EXPECT_FALSE(manager.ProcessPacket_Game(msg)) << "a message of the old connection";
}

// Mainly for the thread sanitizer: screens send, give up and connect again while the thread reads, pings and ends.
TEST_F(Connection, ManyThreadsMayUseIt) {
    std::atomic<bool> stop{false};
    std::atomic<int> logins{0};
    std::thread server([&] {
        while (!stop) {
            // The waits in this thread are short, because the client may drop a connection at any
            // step and the thread must soon look at stop again.
            auto connection = login.Accept(20);
            if (!connection) continue;
            connection->Send(MSG_VERSION_NTF, VERSION_NTF{{}, CLIENT_VERSION});
            if (!connection->Next(100)) continue;
            connection->Send(MSG_GAME_SERVER_RES, GameServer());
            auto room = game.Accept(100);
            if (!room) continue;
            ++logins;
            for (int i = 0; i < 200 && room->Next(5); ++i) room->Send(MSG_PING);
        }
    });
    const auto end = std::chrono::steady_clock::now() +
                     std::chrono::seconds(std::getenv("SOAK") ? std::atoi(std::getenv("SOAK")) : 1);
    // Runs for a second, or for the number of seconds in SOAK, and goes on until more than 3
    // logins were seen. The limit on i keeps a client that never gets through from running for
    // ever.
    for (int i = 0; std::chrono::steady_clock::now() < end || (logins <= 3 && i < kHang); ++i) {
        manager.CheckConnectStatus(true, false);
        ReceivedMsg msg;
        if (manager.ConnectOK()) Send(MSG_MOVE, GAME_MOVE{});
        while (manager.ProcessPacket_Game(msg)) Send(MSG_PING);
        if (i % 100 == 50) manager.Set_CallProcess_Start();
        if (i % 100 == 70) manager.Set_CallProcess_End();
        // In every 100 rounds the app is away from 50 to 70, and the connection is released twice:
        // with false at 49 and with true at 99.
        if (i % 50 == 49) manager.Release(i % 100 == 99);
        std::this_thread::sleep_for(std::chrono::milliseconds(1));
    }
    stop = true;
    server.join();
    EXPECT_GT(logins, 3);
}
