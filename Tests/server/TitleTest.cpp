/*
 * Plays out the fame titles from purchase to match: clients buy a title, queue to challenge its
 * holder, are called to a room, and win, lose or miss the match. Most tests begin with Mira as the
 * holder of title 3 and Noa and Otto in its queue, then steer the clients by messages and compare
 * the replies with the server's own world. The challenger is called first and the holder once the
 * challenger has sat down, so the order of the answers decides who has missed a match. One test
 * does without clients and lets random acts loose on a bare World.
 */
#include <deque>
#include <functional>

#include "Engine/Clock.h"
#include "Server/Handlers.h"
#include "Server/Matching.h"
#include "Server/Profile.h"
#include "Server/Room.h"
#include "TestClient.h"

namespace {

class Titles : public testing::Test {
protected:
    // A 9 dan with plenty of stars and coins
    static Account Strong(const std::string& name) {
        Account account = NewAccount(name, ENGLISH);
        SetRank(account, kHighestRank);
        account.record.stars = account.record.coins = 10'000;
        return account;
    }
    // Puts the account straight into the store, with a device hash made from the name, so that
    // Return needs nothing but the name. Add has to come before Return, and OpenLobby last, since
    // a player whose lobby lists are not loaded cannot be called to a match.
    void Come(TestClient& client, const std::string& name) {
        Account account = Strong(name);
        account.devices = {server.GetWorld().accounts.DeviceHash(name)};
        ASSERT_TRUE(server.GetWorld().accounts.Add(account));
        client.Return(name);
        client.OpenLobby();
    }
    // Waits for the reply, so the purchase is decided when this returns. Titles count from 0 here:
    // title 3 is titles[3] on the server, but 4 in the account's fame_title, where 0 means no
    // title.
    int Buy(TestClient& client, int title) {
        client.Send(MSG_FAME_TITLE_REQ, Option(0, title));
        return client.Await<OPTION_MSG>(MSG_FAME_TITLE_RES).result;
    }
    int Reserve(TestClient& client, int title) {
        client.Send(MSG_TITLE_RESERVE_REQ, Option(0, title));
        return client.Await<TITLE_QUEUE>(MSG_TITLE_RESERVE_RES).result;
    }
    // Mira holds title 3; Noa challenges her first, then Otto
    void QueueForMirasTitle() {
        Come(mira, "Mira");
        Come(noa, "Noa");
        Come(otto, "Otto");
        // Mira buys before anybody challenges, so there is a holder to play against. The order of
        // the two reservations is the order of the queue, so Noa is called first.
        ASSERT_EQ(Buy(mira, 3), 1);
        ASSERT_EQ(Reserve(noa, 3), 1);
        ASSERT_EQ(Reserve(otto, 3), 1);
    }
    // Gives an empty string if no account belongs to the holder's key.
    std::string Holder(int title) {
        const Account* holder = server.GetWorld().accounts.ByKey(server.GetWorld().titles[title].holder);
        return holder ? holder->Name() : "";
    }

    // Takes the next notice that comes, so two calls in a row check two notices and their order.
    static std::string Notice(TestClient& client) {
        return Str(client.Await<SERVER_NOTICE>(MSG_SERVER_NOTICE_NTF).text);
    }
    // Lets two players find each other by the ordinary search.
    void StartGame(TestClient& a, TestClient& b) {
        // Three separate loops, because nobody can be matched before both have registered, and the
        // game cannot start before both have come to the room. A single loop would leave the first
        // client waiting for an opponent who has not asked yet.
        for (TestClient* client : {&a, &b}) client->Send(MSG_AUTO_MATCH_REGIST_REQ, AUTO_MATCH_REGIST{});
        for (TestClient* client : {&a, &b}) client->TakeMatch();
        for (TestClient* client : {&a, &b}) client->Await(MSG_GAME_START_NTF);
    }
    User& UserOf(const TestClient& client) { return *server.GetWorld().FindUser(client.record.user_serial); }
    // Turns the account found by name into one that may be written to. The name must exist, and
    // the change belongs inside Atomically.
    Account& Of(const std::string& name) {
        AccountStore& accounts = server.GetWorld().accounts;
        return accounts.Change(*accounts.ByName(name));
    }
    std::vector<std::string> Queue(int title) {
        std::vector<std::string> names;
        for (const uint64_t key : server.GetWorld().titles[title].queue)
            names.push_back(server.GetWorld().accounts.ByKey(key)->Name());
        return names;
    }

    // Members are built in this order and destroyed in reverse, so the clients go before their
    // server, and the server before the folder with its data. Without computer players a search
    // can pair nobody but the test's own clients.
    const TestFolder folder;
    TestServer server{{.data = folder.path, .computer_players = 0}};
    TestClient mira{server}, noa{server}, otto{server}, pia{server};
};

// Four 9 dans without real connections, who do anything at any time
struct Crowd {
    World world;
    std::vector<std::unique_ptr<Connection>> connections;

    // Names, choices and time steps all come from world.Random, so the seed in a failure message
    // tells which run of choices to repeat.
    explicit Crowd(int seed) : world({.computer_players = 0, .seed = seed}) {
        for (int i = 0; i < 4; ++i) Come(connections.emplace_back());
    }
    // Fills an empty slot at the start, and later puts a newcomer in the slot of a player who has
    // withdrawn, so the crowd stays at four.
    void Come(std::unique_ptr<Connection>& connection) {
        Account account = NewAccount("Player" + std::to_string(world.Random(0, 1 << 30)), ENGLISH);
        SetRank(account, kHighestRank);
        account.record.stars = account.record.coins = 100'000;
        connection = std::make_unique<Connection>(-1, false, world.options);
        // Setting lists by hand stands in for opening the lobby, without which the user could not
        // be called to a match.
        world.AddUser(*world.accounts.Add(account), connection.get())->lists = User::kLive;
    }
    template <class Record>
    void Say(Connection& connection, int id, const Record& record) {
        // The record's raw bytes become the message and go directly to Receive, with no socket
        // between. Record must therefore be a plain struct or number.
        const char* bytes = reinterpret_cast<const char*>(&record);
        world.Receive(connection, {id, {bytes, bytes + sizeof(record)}});
    }
    void Act() {
        // A reference, because case 6 replaces the connection in its slot.
        auto& connection = connections[world.Random(0, 3)];
        // Three titles for four players, so holders keep trying for a second one.
        const int title = world.Random(0, 2);
        Room* room = connection->user->room;
        switch (world.Random(0, 9)) {
            case 0: return Say(*connection, MSG_FAME_TITLE_REQ, Option(0, title));
            case 1:
            case 2: return Say(*connection, MSG_TITLE_RESERVE_REQ, Option(0, title));
            case 3: return Say(*connection, MSG_TITLE_CANCEL_REQ, Option(0, title));
            case 4: return Say(*connection, MSG_ROOM_LEAVE_REQ, ROOM_USER{});
            case 5:
                // Ends a running game at once with a random side, instead of playing it out.
                if (room && room->stage == kPlaying) EndGame(world, *room, world.Random(0, 1), END_GIVEUP);
                return;
            case 6:
                // Goes on one time in six, so a withdrawal comes about once in 60 acts, or some 17
                // times in a run of 1000.
                if (world.Random(0, 5) > 0) return;
                Say(*connection, MSG_WITHDRAW_REQ, int32_t{0});
                return Come(connection);
            // Time moves first, then Tick deals with whatever has fallen due.
            case 7: Clock::Step(world.Random(1, 25)); return world.Tick();
            default:
                if (room) Say(*connection, MSG_ROOM_READY_REQ, int32_t{room->number});
        }
    }
    // Compares titles and accounts in both directions: a held title needs an existing account that
    // names it, and an account that names a title must be its holder. Nobody can hold two and
    // pass, as the holder of titles[0] and titles[1] would need a fame_title of both 1 and 2.
    void Check() const {
        for (int i = 0; i < FAME_TITLES; ++i)
            if (const auto holder = world.accounts.All().find(world.titles[i].holder); world.titles[i].holder) {
                ASSERT_NE(holder, world.accounts.All().end());
                ASSERT_EQ(holder->second.record.fame_title, i + 1);
            }
        for (const auto& [key, account] : world.accounts.All())
            if (const int title = account.record.fame_title) { ASSERT_EQ(world.titles[title - 1].holder, key); }
    }
};

}  // namespace

// Counts a holder once per seed, so the last check demands more than five different holders per
// world on average. The first four players cannot reach that alone; newcomers have to win titles
// too.
TEST_F(Titles, NobodyEverHoldsTwo) {
    int taken = 0;
    for (int seed = 1; seed <= 20; ++seed) {
        Crowd crowd(seed);
        std::set<uint64_t> holders;
        for (int i = 0; i < 1000; ++i) {
            crowd.Act();
            // A failed ASSERT in Check leaves only Check, so the test itself has to be stopped
            // here.
            ASSERT_NO_FATAL_FAILURE(crowd.Check()) << "seed " << seed << ", step " << i;
            for (const Title& title : crowd.world.titles) taken += title.holder && holders.insert(title.holder).second;
        }
    }
    EXPECT_GT(taken, 100) << "there is nothing to see";
}

TEST_F(Titles, BothAreToldWhatTheyPlayForAndHowItEnded) {
    ASSERT_NO_FATAL_FAILURE(QueueForMirasTitle());
    server.Control("set Noa rank 108");  // no longer 9 dan, so Noa leaves the queue
    server.Control("set Otto time_setting 2");
    // Otto sits down first, and Mira's call follows from that.
    otto.TakeMatch();
    mira.TakeMatch();
    EXPECT_EQ(mira.Await<GAME_START_INFO>(MSG_GAME_START_NTF).rules.main_seconds, 15 * 60) << "Otto's choice";
    EXPECT_NE(Notice(mira).find("at stake"), std::string::npos);
    EXPECT_NE(Notice(otto).find("is yours"), std::string::npos);
    mira.Send(MSG_GIVEUP_REQ, mira.Request());
    EXPECT_NE(Notice(mira).find("lost"), std::string::npos);
    EXPECT_NE(Notice(otto).find("won"), std::string::npos);
    EXPECT_EQ(Holder(3), "Otto");
}

TEST_F(Titles, AHolderWithoutACoinDefendsAllTheSame) {
    ASSERT_NO_FATAL_FAILURE(QueueForMirasTitle());
    // A challenger without a coin is passed over, but a holder must not escape a match that way.
    server.Control("set Mira coins 0");
    noa.TakeMatch();
    mira.TakeMatch();
    mira.Await(MSG_GAME_START_NTF);
    mira.Send(MSG_GIVEUP_REQ, mira.Request());
    // The end has to reach Noa before the holder is read, or the title might not have changed
    // hands yet.
    noa.Await(MSG_GAME_END_NTF);
    EXPECT_EQ(Holder(3), "Noa");
}

// Leaving at once and staying away are both a missed match.
TEST_F(Titles, AHolderWhoMissesTwoMatchesInARowHasLost) {
    ASSERT_NO_FATAL_FAILURE(QueueForMirasTitle());
    // In the first round Mira leaves, in the second she does nothing until the server gives up on
    // her. Checking the holder at the start of each round shows that a single miss does not cost
    // the title.
    for (const bool leaves : {true, false}) {
        EXPECT_EQ(Holder(3), "Mira");
        noa.TakeMatch();  // not Otto, who is second in the queue
        mira.Await(MSG_AUTO_MATCH_NTF);
        if (leaves) mira.Send(MSG_ROOM_LEAVE_REQ, ROOM_USER{});
        noa.Await(MSG_ROOM_LEAVE_RES);
        // Her matches are ten minutes apart, so this skips most of the wait for the second one,
        // and TakeMatch waits out the rest.
        if (leaves) server.Run(570);
    }
    EXPECT_EQ(Holder(3), "Noa");
    EXPECT_EQ(noa.Await<FAME_TITLE_CHANGE>(MSG_FAME_TITLE_NTF).index, 3);
}

// The title's next match is announced to everybody before the holder is called, so a modified client could use that to
// get away in time.
TEST_F(Titles, AHolderWhoGoesAsTheChallengerIsCalledMissesTheMatch) {
    ASSERT_NO_FATAL_FAILURE(QueueForMirasTitle());
    for (int match = 1; match <= 2; ++match) {
        EXPECT_EQ(Holder(3), "Mira");
        // Await and not TakeMatch, which would sit down as well and leave Mira no gap to go in.
        noa.match = noa.Await<MATCH_INFO>(MSG_AUTO_MATCH_NTF);
        mira.Hang();
        // Gives the server time to see that Mira is gone. Noa still sits down soon enough, so the
        // miss counts against Mira.
        server.Run(1);
        noa.Send(MSG_ROOM_READY_REQ, int32_t{noa.match.room.info.room_number});
        noa.Await(MSG_ROOM_LEAVE_RES);
        mira.Return("Mira");
        mira.OpenLobby();
        if (match == 1) server.Run(570);
    }
    EXPECT_EQ(Holder(3), "Noa");
}

// Otherwise a modified client could sit down as soon as the holder has closed the app, and win the title that way.
TEST_F(Titles, AChallengerWhoSitsDownLateHasMissedTheMatch) {
    ASSERT_NO_FATAL_FAILURE(QueueForMirasTitle());
    const int32_t room = noa.Await<MATCH_INFO>(MSG_AUTO_MATCH_NTF).room.info.room_number;
    // Eight seconds are too late to sit down, whereas one second, in the test above, is still in
    // time.
    server.Run(8);
    mira.Hang();
    noa.Send(MSG_ROOM_READY_REQ, room);
    EXPECT_NE(Notice(noa).find("lost your place"), std::string::npos);
    EXPECT_FALSE(server.GetWorld().titles[3].warned) << "nobody has called Mira";
}

// However the challenger misses the match, the holder is called for it once at most, and keeps the title.
TEST_F(Titles, AChallengerWhoDoesNotComeLosesTheirPlace) {
    const auto stay_away = [](TestClient& noa) { noa.Await(MSG_AUTO_MATCH_NTF); };
    const auto leave = [](TestClient& noa) {
        noa.Await(MSG_AUTO_MATCH_NTF);
        noa.Send(MSG_ROOM_LEAVE_REQ, ROOM_USER{});
    };
    ASSERT_NO_FATAL_FAILURE(QueueForMirasTitle());
    // Noa queues again behind Otto after each miss. Without a coin he is passed over, so she is
    // the one to be called again.
    server.Control("set Otto coins 0");
    // The plus turns each lambda, which has a type of its own, into a function pointer, so that
    // both fit in one list.
    for (const auto& miss : {+stay_away, +leave}) {
        miss(noa);
        EXPECT_NE(Notice(noa).find("lost your place"), std::string::npos);
        EXPECT_FALSE(mira.Has(MSG_AUTO_MATCH_NTF)) << "nobody waits for her there";
        EXPECT_EQ(Reserve(noa, 3), RESERVE_DONE);
        server.Run(250);  // until Noa is no longer suspended
    }
    // A third way to miss the match: Noa sits down, which gets Mira called, and then leaves before
    // the game.
    noa.TakeMatch();
    mira.Await(MSG_AUTO_MATCH_NTF);
    noa.Send(MSG_ROOM_LEAVE_REQ, ROOM_USER{});  // while Mira is on the way to the room
    mira.Await(MSG_ROOM_LEAVE_RES);
    EXPECT_NE(Notice(mira).find("has not begun"), std::string::npos);
    server.Control("set Otto coins 9");
    server.Run(500);
    EXPECT_FALSE(otto.Has(MSG_AUTO_MATCH_NTF)) << "her matches are ten minutes apart";
    otto.TakeMatch();
    mira.TakeMatch();
    mira.Await(MSG_GAME_START_NTF);
    EXPECT_EQ(Holder(3), "Mira");
}

TEST_F(Titles, SpectatorsDoNotCallTheHolder) {
    QueueForMirasTitle();
    const int32_t room = noa.Await<MATCH_INFO>(MSG_AUTO_MATCH_NTF).room.info.room_number;  // Noa does not sit down
    // Otto is in the queue, but only a guest in this room. If his ready passed for Noa's, Mira
    // would be called to a match without her opponent.
    otto.Send(MSG_ROOM_ENTER_REQ, ROOM_USER{room, 0});
    otto.Await(MSG_ROOM_ENTER_RES);
    otto.Send(MSG_ROOM_READY_REQ, room);
    EXPECT_FALSE(mira.Has(MSG_AUTO_MATCH_NTF));
}

// A challenger also counts as gone if the app is online, but has never loaded the lobby's lists and cannot be called.
TEST_F(Titles, ChallengersWhoHaveGoneMakeRoomInAFullQueue) {
    // The scene is set by hand, because others have to fill the queue before Noa and Otto ask for
    // a place.
    Come(mira, "Mira");
    Come(noa, "Noa");
    Come(otto, "Otto");
    ASSERT_EQ(Buy(mira, 3), 1);
    // A deque does not move its elements when it grows at the end, so the clients stay where they
    // were built.
    std::deque<TestClient> clients;
    for (int i = 0; i < 5; ++i) {
        Account account = Strong("Gone" + std::to_string(i));
        account.devices = {server.GetWorld().accounts.DeviceHash(account.Name())};
        const Account* added = server.GetWorld().accounts.Add(account);
        EXPECT_TRUE(ReserveTitleMatch(server.GetWorld(), *added, 3));
        // Four of them are online without an open lobby and the fifth never connects, so both
        // kinds of absence occur.
        if (i < 4) clients.emplace_back(server).Return(added->Name());
    }
    for (TestClient* client : {&noa, &otto}) EXPECT_EQ(Reserve(*client, 3), RESERVE_DONE);
    // Each newcomer has taken the place of somebody who was gone, so the queue is as long as
    // before.
    EXPECT_EQ(server.GetWorld().titles[3].queue.size(), 5u);
}

TEST_F(Titles, AHolderIsCalledFromWhereverHeIs) {
    ASSERT_NO_FATAL_FAILURE(QueueForMirasTitle());
    TestClient paul{server};
    Come(paul, "Paul");
    const auto open = [](TestClient& client, const char* name) {
        client.Return(name);
        client.OpenLobby();
    };
    const struct {
        const char* where;
        std::function<void()> go;
        double most;  // seconds until Mira is called
    } cases[] = {
        {"in the lobby, or on a screen that the server does not know of", [&] { mira.OpenLobby(); }, 25},
        {"before a game of others",
         [&] {
             mira.OpenLobby();
             StartGame(otto, paul);
             mira.Send(MSG_ROOM_ENTER_REQ, ROOM_USER{otto.match.room.info.room_number, 0});
             mira.Await(MSG_ROOM_ENTER_RES);
         },
         25},
        {"before a result",
         [&] {
             mira.OpenLobby();
             StartGame(mira, paul);
             mira.Send(MSG_GIVEUP_REQ, mira.Request());
             mira.Await(MSG_GAME_END_NTF);
         },
         30},
    };
    for (const auto& one : cases) {
        SCOPED_TRACE(one.where);
        server.Restart();  // games in progress are void, and Noa is first in the queue again
        open(noa, "Noa");
        open(otto, "Otto");
        open(paul, "Paul");
        mira.Return("Mira");
        ASSERT_NO_FATAL_FAILURE(one.go());
        // The time counts from when Mira has got where the case wants her, not from the restart.
        const double since = Clock::Now();
        while (!mira.Has(MSG_AUTO_MATCH_NTF) && Clock::Now() - since < one.most) {
            // Noa has to sit down when she is called, or she misses the match and Mira is not
            // called at all.
            if (noa.Has(MSG_AUTO_MATCH_NTF)) noa.TakeMatch();
            for (TestClient* client : {&otto, &paul}) client->Has(0);  // keeps them online
        }
        EXPECT_TRUE(mira.Has(MSG_AUTO_MATCH_NTF));
    }
}

TEST_F(Titles, MatchComesBeforeAnyOtherGame) {
    ASSERT_NO_FATAL_FAILURE(QueueForMirasTitle());
    // With Noa out of coins, Otto is the challenger who is due.
    server.Control("set Noa coins 0");
    TestClient paul{server};
    Come(paul, "Paul");
    StartGame(mira, paul);
    otto.Send(MSG_AUTO_MATCH_REGIST_REQ, AUTO_MATCH_REGIST{});
    server.Run(25);
    EXPECT_FALSE(otto.Has(MSG_SERVER_NOTICE_NTF)) << "the challenger would wait in vain";
    // With this many stones on the board, Otto is kept for Mira: he is told why he waits, and
    // CanBegin refuses him another game.
    PlayStones(server.GetWorld(), *UserOf(mira).room, 150);
    EXPECT_NE(Notice(otto).find("still playing"), std::string::npos);
    EXPECT_FALSE(CanBegin(server.GetWorld(), UserOf(otto), true));
    paul.Send(MSG_GIVEUP_REQ, paul.Request());
    mira.Await(MSG_GAME_END_NTF);
    // Both want a rematch and are refused, because Otto comes first.
    for (TestClient* client : {&mira, &paul}) client->Send(MSG_REMATCH_REQ, REMATCH{0, REMATCH_YES});
    EXPECT_EQ(mira.Await<REMATCH>(MSG_REMATCH_NTF).answer, REMATCH_IMPOSSIBLE);
    otto.TakeMatch();
    // Saved before mira.match is overwritten, as the late request to leave has to name this room.
    // Carried out on the new room, it would cost Mira the match.
    const int32_t old = mira.match.room.info.room_number;
    mira.match = mira.Await<MATCH_INFO>(MSG_AUTO_MATCH_NTF);
    EXPECT_NE(mira.match.room.info.room_number, old);
    mira.Send(MSG_ROOM_LEAVE_REQ, ROOM_USER{old, 0});  // pressed before Mira could see the new room
    mira.Send(MSG_ROOM_READY_REQ, int32_t{mira.match.room.info.room_number});
    mira.Await(MSG_GAME_START_NTF);
    EXPECT_FALSE(mira.Has(MSG_ROOM_LEAVE_RES));
}

TEST_F(Titles, MatchWaitsWhileTheHolderLooksAtTheResultOfAShortGame) {
    ASSERT_NO_FATAL_FAILURE(QueueForMirasTitle());
    server.Control("set Noa coins 0");
    TestClient paul{server};
    Come(paul, "Paul");
    StartGame(mira, paul);
    PlayStones(server.GetWorld(), *UserOf(mira).room, 20);
    server.Run(25);
    paul.Send(MSG_GIVEUP_REQ, paul.Request());
    mira.Await(MSG_GAME_END_NTF);
    // Otto and Paul search at the same time and could be paired with each other. The room type
    // shows that Otto was kept for Mira instead.
    for (TestClient* client : {&otto, &paul}) client->Send(MSG_AUTO_MATCH_REGIST_REQ, AUTO_MATCH_REGIST{});
    otto.TakeMatch();
    EXPECT_EQ(otto.match.room.info.room_type, ROOM_TITLE_MATCH);
}

TEST_F(Titles, AHolderWhoPlaysFriendsMeetsTheChallenger) {
    ASSERT_NO_FATAL_FAILURE(QueueForMirasTitle());
    TestClient paul{server};
    Come(paul, "Paul");
    S_FRIEND_MATCH_INFO offer{};
    Put(offer.friend_nickname, "Mira");
    paul.Send(MSG_FRIEND_MATCH_REQ, offer);
    // Mira accepts by sending the offer back as it came.
    mira.Send(MSG_FRIEND_MATCH_OK_REQ, mira.Await<S_FRIEND_MATCH_INFO>(MSG_FRIEND_MATCH_NTF));
    for (TestClient* client : {&mira, &paul}) client->TakeMatch();
    for (TestClient* client : {&mira, &paul}) client->start = client->Await<GAME_START_INFO>(MSG_GAME_START_NTF);
    server.Run(25);
    paul.Send(MSG_GIVEUP_REQ, paul.Request());
    mira.Await(MSG_GAME_END_NTF);
    for (TestClient* client : {&mira, &paul}) client->Send(MSG_REMATCH_REQ, REMATCH{0, REMATCH_YES});
    EXPECT_EQ(mira.Await<REMATCH>(MSG_REMATCH_NTF).answer, REMATCH_IMPOSSIBLE);
    noa.TakeMatch();
    mira.TakeMatch();
    mira.Await(MSG_GAME_START_NTF);
}

TEST_F(Titles, TheQueueSurvivesARestartEvenDuringAMatch) {
    ASSERT_NO_FATAL_FAILURE(QueueForMirasTitle());
    const std::vector<std::string> both{"Noa", "Otto"};
    server.Restart();
    EXPECT_EQ(Queue(3), both);
    for (TestClient* client : {&mira, &noa}) {
        client->Return(client == &mira ? "Mira" : "Noa");
        client->OpenLobby();
    }
    for (TestClient* client : {&noa, &mira}) client->TakeMatch();
    mira.Await(MSG_GAME_START_NTF);
    // Noa is out of the queue once her match begins. The restart voids the game and puts her back
    // in front of Otto, not behind him.
    EXPECT_EQ(Queue(3), std::vector<std::string>{"Otto"});
    server.Restart();
    EXPECT_EQ(Queue(3), both);
    // After a cancellation the next restart must not bring back the place that the last one
    // restored.
    noa.Return("Noa");
    noa.Send(MSG_TITLE_CANCEL_REQ, Option(0, 3));
    noa.Await(MSG_TITLE_CANCEL_RES);
    server.Restart();
    EXPECT_EQ(Queue(3), std::vector<std::string>{"Otto"});
}

TEST_F(Titles, ComputerPlayersDoNotResumeTheirMatchWithEachOther) {
    ASSERT_NO_FATAL_FAILURE(QueueForMirasTitle());
    // Both flags change in one transaction. After the restart Noa's place is gone, while Otto, who
    // is no computer player, keeps his.
    ASSERT_TRUE(server.GetWorld().Atomically([&] { Of("Mira").is_computer = Of("Noa").is_computer = true; }));
    server.Restart();
    EXPECT_EQ(Queue(3), std::vector<std::string>{"Otto"});
}

TEST_F(Titles, APlaceThatCannotBeStoredIsNeitherGivenNorTaken) {
    ASSERT_NO_FATAL_FAILURE(QueueForMirasTitle());
    // Pia has to be stored before the disk is full, which it stays until the end of the test.
    Come(pia, "Pia");
    const FullDisk full;
    EXPECT_EQ(Reserve(pia, 3), RESERVE_FAILED);
    noa.Send(MSG_TITLE_CANCEL_REQ, Option(0, 3));
    EXPECT_EQ(noa.Await<TITLE_QUEUE_SHORT>(MSG_TITLE_CANCEL_RES).result, PLAIN_FAILED);
    EXPECT_EQ(Queue(3), (std::vector<std::string>{"Noa", "Otto"}));
}

TEST_F(Titles, AMatchThatIsMissedWhileNothingCanBeStoredKeepsNobodyWaiting) {
    ASSERT_NO_FATAL_FAILURE(QueueForMirasTitle());
    noa.Await(MSG_AUTO_MATCH_NTF);
    {
        // The block ends the shortage: the miss falls in a time when nothing can be stored, and
        // Otto and Mira must be able to play afterwards.
        const FullDisk full;
        noa.Send(MSG_ROOM_LEAVE_REQ, ROOM_USER{});
        server.Run(2);
    }
    otto.TakeMatch();
    mira.TakeMatch();
    mira.Await(MSG_GAME_START_NTF);
}

// The notices come when the lobby opens again.
TEST_F(Titles, AHolderWhoLostWhileAwayIsTold) {
    ASSERT_NO_FATAL_FAILURE(QueueForMirasTitle());
    for (TestClient* client : {&noa, &mira}) client->TakeMatch();
    mira.Await(MSG_GAME_START_NTF);
    mira.Hang();
    EXPECT_EQ(noa.Await<BADUK_ENDGAME>(MSG_GAME_END_NTF).end_kind, END_CONNECTION);
    EXPECT_EQ(Holder(3), "Noa");
    mira.Return("Mira");
    mira.OpenLobby();
    EXPECT_NE(Notice(mira).find("have lost your last game"), std::string::npos);
    EXPECT_NE(Notice(mira).find("lost your fame title"), std::string::npos);
    // A second return shows that notices are dropped once they have been delivered.
    mira.Return("Mira");
    mira.OpenLobby();
    EXPECT_FALSE(mira.Has(MSG_SERVER_NOTICE_NTF)) << "once is enough";
}
