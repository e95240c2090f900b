/*
 * Tests how the server's loop shares its time, memory and connections among clients that flood it,
 * do not read or stay silent. Server and clients run in one process, and the loop advances when a
 * test calls Turn, Step or Run, or waits for something. Tests can therefore count answers per
 * turn, or reach into the World for a user's connection to change its socket or the time it has
 * used.
 */
#include <netinet/in.h>
#include <netinet/tcp.h>
#include <sys/resource.h>
#include <sys/socket.h>

#include <list>

#include "Engine/Clock.h"
#include "Server/Handlers.h"
#include "TestClient.h"

// Measured in turns of the loop and in answers, not in time, so that a slow machine makes no difference.
TEST(Loop, NoConnectionHoldsUpTheOthers) {
    // The field most is the number of answers that one turn may give to all three hostile clients
    // together: a single one for the costly password, and 16 per client for the cheaper request.
    const struct {
        int request, answer, most;
    } floods[] = {{MSG_PASSWORD_REQ, MSG_PASSWORD_RES, 1}, {MSG_PRO_GIBO_REQ, MSG_PRO_GIBO_RES, 3 * 16}};
    for (const auto& [request, answer, most] : floods) {
        TestServer server({.computer_players = 0});
        std::list<TestClient> hostile;
        for (const char* name : {"one", "two", "three"}) hostile.emplace_back(server).Join(name, name);
        TestClient bystander(server);
        bystander.Join("device-four", "Mira");
        PASSWORD_REQ body{};
        Put(body.password, "secret7");
        for (TestClient& client : hostile)
            for (int i = 0; i < 100; ++i) client.Send(request, body);
        bystander.Send(MSG_PING);
        int turns = 0, answers = 0;
        for (; turns < 100 && bystander.Count(MSG_PING) == 0; ++turns) server.GetLoop().Turn(0);
        for (TestClient& client : hostile) answers += client.Count(answer);
        // With 300 requests waiting, a bystander who is answered after two turns allows two
        // password answers or 96 of the others. Without such a limit, the whole flood could be
        // answered before the ping.
        EXPECT_LE(answers, most * turns) << request;
        EXPECT_LT(turns, 100) << request;
        // The flood is slowed down, not thrown away: its answers still come after the bystander
        // has had hers.
        for (int i = 0; i < 5; ++i) hostile.front().Await(answer);
    }
}

// In every turn, a new connection sends a costly message. The player has used more of the server's time than others.
TEST_F(TwoPlayers, NewConnectionsDoNotHoldUpTheEndOfAGame) {
    std::list<TestClient> newcomers;
    // One newcomer is added before every turn, so there is always a connection that has used less
    // of the server's time than the player.
    const auto turn = [&] {
        newcomers.emplace_back(server).Dial(server.GetLoop().GamePort());
        newcomers.back().Send(MSG_PASSWORD_REQ, PASSWORD_REQ{});
        server.GetLoop().Turn(0);
    };
    for (int i = 0; i < 5; ++i) turn();
    // Puts the player an hour behind the others in the order of service. Her request must
    // nevertheless be answered within ten turns.
    server.GetWorld().FindUser(black->record.user_serial)->connection->served_until += 3600;
    black->Send(MSG_END_CHECK_REQ, END_CHECK{black->Request(), black->Request().room_number});
    for (int i = 0; i < 10; ++i) turn();
    EXPECT_EQ(black->Count(MSG_PASS_NTF), 1);
}

// Accounts are kept for ever, so the server limits how fast they are made. Clients that have to wait get pings
// meanwhile.
TEST(Loop, NewAccountsAreMadeAtALimitedRate) {
    static constexpr int kSeconds = 70, kAtOnce = 30;  // the last client waits longer than a silent connection is kept
    TestServer server({.computer_players = 0});
    std::list<TestClient> newcomers;
    NICKNAME_REQ join{};
    const double start = Clock::Now();
    for (int i = 0; i < 200; ++i) {
        TestClient& client = newcomers.emplace_back(server);
        const std::string name = "Guest" + std::to_string(i);
        ASSERT_TRUE(client.Connect());
        ASSERT_EQ(client.Login(name), LOGIN_NO_ACCOUNT);
        Put(join.nickname, name);
        client.Send(MSG_JOIN_REQ, join);
    }
    server.Run(kSeconds);
    // Thirty accounts may be made at once and then one a second, so after 70 seconds there are
    // about 100, and the other half of the clients still waits. The time is taken from the clock
    // because connecting 200 clients may take some of it too.
    EXPECT_NEAR(std::ssize(server.GetWorld().accounts.All()), kAtOnce + Clock::Now() - start, 3);
    for (TestClient& client : newcomers) EXPECT_TRUE(client.Count(MSG_NICKNAME_RES) + client.Count(MSG_PING) > 0);
    EXPECT_TRUE(newcomers.back().IsOpen());
}

TEST(Loop, ConnectionsThatDoNotReadShareALimitedBuffer) {
    static constexpr size_t kConnections = 50;
    TestServer server({.computer_players = 0, .auto_join = true});
    std::list<TestClient> silent;
    for (size_t i = 0; i < kConnections; ++i) silent.emplace_back(server).Return("guest" + std::to_string(i));
    const auto& users = server.GetWorld().users;
    // One round adds 50 times 90 kB, or 4.5 MB, so the seventh would pass 30 MB if nobody were
    // disconnected. After ten rounds a client that is still there has been sent 900 kB, and about
    // 33 of those fit, which is why more than half should remain.
    const std::vector<char> news(90'000);
    for (int i = 0; i < 10; ++i) {
        size_t unread = 0;
        for (const auto& [number, user] : users) {
            const int little = 4096;  // bytes that the system buffers for a client
            ::setsockopt(user->connection->socket, SOL_SOCKET, SO_SNDBUF, &little, sizeof(little));
            user->connection->Send(MSG_NOTICE_RES, news.data(), news.size());
        }
        // The limit is enforced while the loop runs, so the unread bytes are counted after this
        // step, and users who had to go are no longer among them.
        server.Step();
        for (const auto& [number, user] : users) unread += user->connection->Unread();
        EXPECT_LE(unread, 30'000'000u);
    }
    EXPECT_LT(users.size(), kConnections);
    EXPECT_GT(users.size(), kConnections / 2) << "no more had to go";
}

TEST(Loop, AConnectionGetsOneToken) {
    TestServer server({.computer_players = 0});
    TestClient client(server);
    ASSERT_TRUE(client.Dial(LOGIN_PORT));
    // Every request is answered, but the connection holds one token however often it asks, so
    // repeating the request does not make the table grow.
    for (int i = 0; i < 20; ++i) client.Send(MSG_GAME_SERVER_REQ, int64_t{0});
    server.Run(1);
    EXPECT_EQ(client.Count(MSG_GAME_SERVER_RES), 20);
    EXPECT_EQ(server.GetWorld().tokens.size(), 1u);
}

TEST(Loop, SilentConnectionsMakeRoomAndEnd) {
    rlimit usual{};
    ::getrlimit(RLIMIT_NOFILE, &usual);
    // The low limit holds while the server is made, which is when it works out how many
    // connections it can take. The usual one has to return before the clients come, because their
    // more than 100 sockets belong to the same process.
    const rlimit few = {128, usual.rlim_max};  // which leaves 64 for connections
    ::setrlimit(RLIMIT_NOFILE, &few);
    TestServer server({.computer_players = 0});
    ::setrlimit(RLIMIT_NOFILE, &usual);
    TestClient player(server), newcomer(server);
    player.Join("device-one", "Mira");
    std::list<TestClient> silent;
    for (int i = 0; i < 100; ++i) ASSERT_TRUE(silent.emplace_back(server).Dial(server.GetLoop().GamePort()));
    // A hundred silent connections do not fit into 64 places, so the oldest of them give way to
    // newer ones, while the player who has logged in keeps her place.
    server.Step();
    newcomer.Join("device-two", "Noa");
    EXPECT_TRUE(player.IsOpen());
    EXPECT_FALSE(silent.front().IsOpen());
    EXPECT_TRUE(silent.back().IsOpen());
    server.Run(61);
    EXPECT_FALSE(silent.back().IsOpen());
}

TEST(Loop, AnswersLeaveAtOnce) {
    TestServer server({.computer_players = 0});
    TestClient client(server);
    client.Join("device-one", "Mira");
    int at_once = 0;
    socklen_t size = sizeof(at_once);
    // Asks the server's own end of the connection. Without TCP_NODELAY, the system may hold a
    // small message back until earlier ones are acknowledged.
    const Connection& connection = *server.GetWorld().FindUser(client.record.user_serial)->connection;
    ::getsockopt(connection.socket, IPPROTO_TCP, TCP_NODELAY, &at_once, &size);
    EXPECT_TRUE(at_once);
}

TEST(Loop, ACrowdGetsTheChangesOfTheListsToo) {
    TestServer server({.computer_players = 0, .auto_join = true});
    std::list<TestClient> crowd;
    for (int i = 0; i < 120; ++i) crowd.emplace_back(server).Return("guest" + std::to_string(i));
    for (TestClient& client : crowd) {
        client.Send(MSG_USER_LIST_REQ, LIST_REQ{0, LIST_PAGE});
        client.Send(MSG_LAST_GAME_REQ);
    }
    // The requests for the lists have to be handled before somebody leaves. The departure is then
    // a single change, and each of the 119 others should hear of it once.
    server.Step();
    crowd.pop_back();
    server.Run(1);
    for (TestClient& client : crowd) EXPECT_EQ(client.Count(MSG_USER_CHANGE_NTF), 1);
}

TEST(Loop, EndsSomeTimeAfterTheLastClient) {
    TestServer server({.computer_players = 10, .ends_after = 20});
    TestClient first(server), last(server);
    // True if the loop becomes deserted about when the given seconds are over: it must not be so
    // one second before, and is asked again one second after.
    const auto lasts = [&](double seconds) {
        server.Run(seconds - 1);
        EXPECT_FALSE(server.GetLoop().IsDeserted());
        server.Run(2);
        return server.GetLoop().IsDeserted();
    };
    server.Run(15);  // nobody has come yet
    ASSERT_TRUE(first.Dial(LOGIN_PORT));
    first.Hang();
    // The two waits of 15 seconds add up to more than the 20 after which the server ends, so the
    // short visit between them has to start the count again.
    server.Run(15);
    ASSERT_TRUE(first.Dial(LOGIN_PORT));
    ASSERT_TRUE(last.Dial(LOGIN_PORT));
    first.Hang();
    // One client is still connected, so even twice the time does not end the server.
    EXPECT_FALSE(lasts(40));
    last.Hang();
    EXPECT_TRUE(lasts(20));
}
