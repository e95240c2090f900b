/*
 * Tests how a device gets into its account and what keeps others out: login, taking a session
 * over, nicknames, passwords and limits for guessers and crowded addresses. Most tests let a
 * TestClient talk to a TestServer in the same process, and the server gets on with its work while
 * a client awaits an answer or the test calls Run. A few use World, LooksOf or ReadOptions
 * directly, where a network would add nothing. An account belongs to devices, so a test plays
 * another phone by logging in with another device name.
 */
#include <algorithm>
#include <list>

#include "Engine/Clock.h"
#include "TestClient.h"

TEST(Login, FollowsTheOrderThatOpensTheLobby) {
    TestServer server({.computer_players = 0});
    TestClient client(server);
    client.Join("device-one", "Mira");
    EXPECT_EQ(client.record.rank, 18);
    EXPECT_EQ(Str(client.record.nickname), "Mira");
    EXPECT_GE(client.record.user_serial, 1);

    client.Hang();
    server.Run(1);
    ASSERT_TRUE(client.Connect());
    LOGIN_REQ request{};
    client.Send(MSG_LOGIN_REQ, request);
    EXPECT_EQ(client.Await<LOGIN_FAIL>(MSG_LOGIN_FAIL_RES).code, LOGIN_NOT_VALID) << "without tokens nobody gets in";
}

// The app pings only after hearing nothing for a while, and in a busy lobby it always hears something.
TEST(Login, AnAppThatOnlyListensStaysOnline) {
    TestServer server;
    TestClient client(server);
    client.Join("device-one", "Anna");
    client.OpenLobby();
    client.listens = true;
    server.others_do = [&] { server.Control("ticker 0 news"); };
    // The condition does the work here: the loop has no body, and it ends early if the connection
    // closes, which the check below then reports.
    for (const double end = Clock::Now() + 90; Clock::Now() < end && client.IsOpen();) {}
    EXPECT_TRUE(client.IsOpen());
}

TEST(Login, SecondSessionEndsTheFirstOnlyWhenAsked) {
    TestServer server({.computer_players = 0});
    TestClient first(server), second(server);
    first.Join("device-one", "Mira");
    ASSERT_TRUE(second.Connect());
    EXPECT_EQ(second.Login("device-one"), LOGIN_ELSEWHERE);
    EXPECT_TRUE(first.IsOpen());
    // The refused login leaves the connection open, so the request to force it and the second
    // login go over the same connection.
    second.Send(MSG_FORCE_LOGIN_REQ);
    EXPECT_EQ(second.Login("device-one"), 0);
    EXPECT_FALSE(first.IsOpen());
}

// The app that has lost its session reconnects by itself, before the device that has asked for the account logs in.
TEST(Login, AnAccountIsKeptForTheDeviceThatHasAskedForItLast) {
    TestServer server({.computer_players = 0});
    TestClient old(server), anew(server);
    // Asks for the account and stops short of logging in, so that the account is reserved but
    // unused. It expects LOGIN_ELSEWHERE first, so it fails if the account is neither in use nor
    // kept for another device.
    const auto force = [&](TestClient& client) {
        ASSERT_TRUE(client.Connect());
        ASSERT_EQ(client.Login("device-one"), LOGIN_ELSEWHERE);
        client.Send(MSG_FORCE_LOGIN_REQ);
        server.Run(1);
    };
    old.Join("device-one", "Mira");
    force(anew);
    // The first force has ended the old session and nobody has logged in since, so LOGIN_ELSEWHERE
    // now comes from the reservation for the other device. Each further force moves that
    // reservation, and the last one leaves it with anew.
    force(old);
    force(anew);
    ASSERT_TRUE(old.Connect());
    EXPECT_EQ(old.Login("device-one"), LOGIN_ELSEWHERE);
    EXPECT_EQ(anew.Login("device-one"), 0);

    // A reservation ends with the connection that made it: old has asked last, but it hangs up,
    // and anew gets in.
    force(old);
    old.Hang();
    anew.Return("device-one");

    // This time old stays connected without logging in, and the reservation has to lapse within 20
    // seconds.
    force(old);
    server.Run(20);
    anew.Return("device-one");
}

// With many computer players the server always has something to say, so an app that is still there may itself be
// silent.
TEST(Login, ASessionWhoseConnectionDiedDoesNotBlockALogin) {
    for (const int computer_players : {0, 50}) {
        TestServer server({.computer_players = computer_players});
        TestClient first(server), second(server);
        server.others_do = [&] { server.Control("ticker 0 news"); };
        first.Join("device-one", "Mira");
        first.OpenLobby();
        server.Run(10);
        first.silent = true;
        ASSERT_TRUE(second.Connect());
        // The server has to notice that the first connection is dead while the second waits for
        // its answer. The login then succeeds without MSG_FORCE_LOGIN_REQ, which a living session
        // would have made necessary.
        const double asked = Clock::Now();
        EXPECT_EQ(second.Login("device-one"), 0);
        EXPECT_LT(Clock::Now() - asked, 10);
        second.OpenLobby();
        second.silent = true;
        server.Run(17);
        second.Waiting();
        EXPECT_FALSE(second.IsOpen()) << "nobody waits a minute for this client";
    }
}

TEST(Login, NicknamesAreCheckedBeforeAnAccountIsMade) {
    TestServer server({.computer_players = 0});
    TestClient client(server), other(server);
    other.Join("device-one", "Mira");
    ASSERT_TRUE(client.Connect());
    ASSERT_EQ(client.Login("device-two"), LOGIN_NO_ACCOUNT);
    // Length counts characters, not bytes: 12 letters pass and 13 do not, while ten Korean
    // syllables pass with their 30 bytes, and two characters are enough even if one lies beyond
    // U+FFFF. "mira" is taken because case makes no difference. The rows with \x are malformed
    // UTF-8: a broken sequence, an overlong one, a surrogate and a value above U+10FFFF. After
    // them come invisible characters, a no-break space, a Cyrillic letter and a full-width one,
    // with which a name could pass for Mira's.
    const struct {
        const char* nickname;
        int free;
    } cases[] = {{"a", 0},
                 {"ab", 1},
                 {"mira", 0},
                 {"twelve chars", 1},
                 {"thirteen char", 0},
                 {" ab", 0},
                 {"a\nb", 0},
                 {"가나다라마바사아자차", 1},
                 {"\xC3(", 0},
                 {"a\xE0\x80\xAF", 0},
                 {"a\xED\xA0\x80", 0},
                 {"a\xF4\x90\x80\x80", 0},
                 {"Mira\u200B", 0},
                 {"\u3164\u3164", 0},
                 {"Mira\u00A0", 0},
                 {"Mir\u0430", 0},
                 {"\uFF2Dira", 0},
                 {"Zo\u00EB", 1},
                 {"\U00020BB7田", 1}};
    for (const auto& [nickname, free] : cases) {
        NICKNAME_REQ request{};
        Put(request.nickname, nickname);
        client.Send(MSG_NICKNAME_CHECK_REQ, request);
        EXPECT_EQ(client.Await<int32_t>(MSG_NICKNAME_CHECK_RES), free) << nickname;
    }
}

TEST(Login, NamesThatLookTheSameCountAsTheSame) {
    const struct {
        const char *name, *other;
        bool same;
    } cases[] = {{"Alice", "AIice", true},
                 {"Alice", "aiice", false},
                 {"Ilse", "ilse", true},
                 {"Bob", "B0b", true},
                 {"Ada", "\u00C1da", false},
                 {"\u00C1da", "A\u0301da", true},
                 {"\u1EADn", "a\u0302\u0323n", true},
                 {"\uAC01\uAC00", "\u1100\u1161\u11A8\u1100\u1161", true},
                 {"\uAC01\uAC00", "\uAC00\uAC01", false}};
    for (const auto& [name, other, same] : cases) {
        const auto looks = LooksOf(name);
        EXPECT_EQ(std::ranges::any_of(LooksOf(other), [&](const auto& look) { return looks.contains(look); }), same)
            << name << ' ' << other;
    }
}

// Waits for MSG_SYNC_RES alone. A client with too many wrong guesses is answered with
// MSG_SYNC_REFUSED_NTF instead, so a test that expects this has to send the request itself.
static int Sync(TestClient& client, const char* nickname, const char* password) {
    SYNC_REQ request{};
    Put(request.nickname, nickname);
    Put(request.password, password);
    client.Send(MSG_SYNC_REQ, request);
    return client.Await<int32_t>(MSG_SYNC_RES);
}

// Returns 1 if the server has taken the password and 0 if it has refused it, as it does for one
// with a blank.
static int SetPassword(TestClient& client, const char* password) {
    PASSWORD_REQ request{};
    Put(request.password, password);
    client.Send(MSG_PASSWORD_REQ, request);
    return client.Await<int32_t>(MSG_PASSWORD_RES);
}

TEST(Login, NewPlayersGetDifferentFaces) {
    TestServer server({.computer_players = 0});
    std::set<std::string> faces;
    for (const char* name : {"Mira", "Noa", "Otto"}) {
        TestClient client(server);
        client.Join(name, name);
        EXPECT_TRUE(IsWhole(client.record.avatar));
        // The bytes of the avatar serve as the key of the set, so two equal faces would leave
        // fewer than three entries.
        faces.insert(std::string(reinterpret_cast<const char*>(&client.record.avatar), sizeof(S_AVATAR_INFO)));
    }
    EXPECT_EQ(faces.size(), 3);
}

TEST(Login, PasswordMovesAnAccountToAnotherDevice) {
    TestServer server({.computer_players = 0});
    TestClient owner(server), visitor(server);
    owner.Join("device-one", "Mira");
    visitor.Join("device-two", "Noa");
    EXPECT_EQ(Sync(owner, "Mira", "secret7"), SYNC_NO_PASSWORD) << "own account without a password";
    EXPECT_EQ(Sync(visitor, "Mira", ""), SYNC_WRONG) << "nobody takes an account that has no password";
    EXPECT_EQ(SetPassword(owner, "no blanks"), 0);
    EXPECT_EQ(SetPassword(owner, "secret7"), 1);
    EXPECT_EQ(Sync(visitor, "Mira", "secret8"), SYNC_WRONG);
    EXPECT_EQ(Sync(visitor, "Mira", "secret7"), SYNC_TAKEN_OVER);
    // The takeover ties device-two to Mira's account, but the visitor sees it only after a new
    // login. The owner has to leave first, or that login would be answered with LOGIN_ELSEWHERE.
    owner.Hang();
    ASSERT_TRUE(visitor.Connect());
    ASSERT_EQ(visitor.Login("device-two"), 0);
    EXPECT_EQ(Str(visitor.record.nickname), "Mira");
}

TEST(Login, AnAccountForgetsTheOldestOfManyDevices) {
    World world({.computer_players = 0});
    // This refers to the account inside the store, so the changes by MoveDevice show in it, and
    // ByDevice can be compared with it by address.
    const Account& account = *world.accounts.Add(NewAccount("Mira", ENGLISH));
    for (int device = 0; device < 100; ++device) world.accounts.MoveDevice(std::to_string(device), account);
    EXPECT_LE(account.devices.size(), 20u);
    EXPECT_EQ(world.accounts.ByDevice("99"), &account);
    EXPECT_FALSE(world.accounts.ByDevice("0"));
}

TEST(Login, WrongGuessesDoNotLockOutTheRightPassword) {
    TestServer server({.computer_players = 0});
    TestClient owner(server);
    owner.Join("device-one", "Mira");
    ASSERT_EQ(SetPassword(owner, "secret7"), PLAIN_YES);
    // A list, because its elements stay where they are while it grows.
    std::list<TestClient> guessing;
    for (int i = 0; i < 10; ++i) {
        TestClient& client = guessing.emplace_back(server);
        ASSERT_TRUE(client.Connect());
        client.Login("guesser" + std::to_string(i));
        for (int tries = 0; tries < 5; ++tries) EXPECT_EQ(Sync(client, "Mira", "wrong"), SYNC_WRONG);
    }
    SYNC_REQ right{};
    Put(right.nickname, "Mira");
    Put(right.password, "secret7");
    // This client has used up its five guesses, so even the right password is put off. The limit
    // belongs to the guesser and not to the account: after 50 wrong guesses in all, a fresh device
    // still gets in at once.
    guessing.back().Send(MSG_SYNC_REQ, right);
    EXPECT_EQ(guessing.back().Await<int32_t>(MSG_SYNC_REFUSED_NTF), SYNC_NOT_NOW) << "it is not called wrong";
    TestClient anew(server);
    ASSERT_TRUE(anew.Connect());
    anew.Login("device-new");
    EXPECT_EQ(Sync(anew, "Mira", "secret7"), SYNC_TAKEN_OVER);
}

TEST(Login, OneAddressCannotFillTheServer) {
    World world({.computer_players = 0, .auto_join = true});
    // The connections have no socket (-1), and their messages go straight to World::Receive. Users
    // refer to their connections, and a deque does not move its elements when it grows at the end.
    std::deque<Connection> connections;
    const auto login = [&](uint32_t address) {
        Connection& connection = connections.emplace_back(-1, false, world.options);
        connection.address = address;
        connection.admitted = true;
        LOGIN_REQ request{};
        Put(request.user_id, "guest" + std::to_string(connections.size()));
        request.protocol_version = PROTOCOL_VERSION;
        const char* bytes = reinterpret_cast<const char*>(&request);
        world.Receive(connection, {MSG_LOGIN_REQ, {bytes, bytes + sizeof(request)}});
        return connection.user != nullptr;
    };
    // Counts the logins from one address until one is refused. A thousand must fit, since many
    // people can share an address, but if it could take all USER_NUMBER_MAX places, the login from
    // address 2 would fail.
    int in = 0;
    while (in < USER_NUMBER_MAX && login(1)) ++in;
    EXPECT_GE(in, 1000);
    EXPECT_TRUE(login(2));
}

TEST(Login, AccountsSurviveARestart) {
    // Declared before the server, so that it is destroyed after it and is still there for the
    // restart.
    const TestFolder folder;
    TestServer server({.data = folder.path, .computer_players = 0});
    TestClient client(server);
    client.Join("device-one", "Mira Lee");
    const bool stored = SetPassword(client, "secret7");
    EXPECT_TRUE(stored);
    client.Hang();
    server.Restart();
    ASSERT_TRUE(client.Connect());
    EXPECT_EQ(client.Login("device-one"), 0);
    EXPECT_EQ(Str(client.record.nickname), "Mira Lee");
    EXPECT_EQ(Sync(client, "Mira Lee", "secret7"), 1);
}

TEST(Login, OnlyLoopbackAddressesAreTaken) {
    const auto taken = [](std::string address) {
        std::string name = "--address";
        char* const words[] = {name.data(), address.data()};
        Options options;
        return ReadOptions(words, options).empty();
    };
    EXPECT_TRUE(taken("127.3.2.1"));
    for (const char* address : {"0.0.0.0", "192.168.1.127", "localhost"}) EXPECT_FALSE(taken(address)) << address;
}
