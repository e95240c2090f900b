#include "Engine/Clock.h"
#include "Server/Handlers.h"
#include "Server/Profile.h"
#include "Server/Room.h"
#include "TestClient.h"

namespace {

class Titles : public testing::Test {
protected:
    // A 9 dan with stars in plenty, who stands in the lobby
    static Account Strong(const std::string& name) {
        Account account = NewAccount(name, 3);
        SetRank(account, kHighestRank);
        account.record.stars = account.record.coins = 10'000;
        return account;
    }
    void Come(TestClient& client, const std::string& name) {
        Account account = Strong(name);
        account.devices = {server.GetWorld().accounts.DeviceHash(name)};
        ASSERT_TRUE(server.GetWorld().accounts.Add(account));
        client.Return(name);
        client.OpenLobby();
    }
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
        ASSERT_EQ(Buy(mira, 3), 1);
        ASSERT_EQ(Reserve(noa, 3), 1);
        ASSERT_EQ(Reserve(otto, 3), 1);
    }
    std::string Holder(int title) {
        const Account* holder = server.GetWorld().accounts.ByKey(server.GetWorld().titles[title].holder);
        return holder ? holder->Name() : "";
    }

    TestServer server{{.house_players = 0}};
    TestClient mira{server}, noa{server}, otto{server};
};

// The same people without lines, who do anything at any time
struct Crowd {
    World world;
    std::vector<std::unique_ptr<Line>> lines;

    explicit Crowd(int seed) : world({.house_players = 0, .seed = seed}) {
        for (int i = 0; i < 4; ++i) Come(lines.emplace_back());
    }
    void Come(std::unique_ptr<Line>& line) {
        Account account = NewAccount("Player" + std::to_string(world.Random(0, 1 << 30)), 3);
        SetRank(account, kHighestRank);
        account.record.stars = account.record.coins = 100'000;
        line = std::make_unique<Line>(-1, false, world.options);
        world.AddUser(*world.accounts.Add(account), line.get())->lists = User::kLive;
    }
    template <class Record>
    void Say(Line& line, int id, const Record& record) {
        const char* bytes = reinterpret_cast<const char*>(&record);
        world.Receive(line, {id, {bytes, bytes + sizeof(record)}});
    }
    void Act() {
        auto& line = lines[world.Random(0, 3)];
        const int title = world.Random(0, 2);
        Room* room = line->user->room;
        switch (world.Random(0, 9)) {
            case 0: return Say(*line, MSG_FAME_TITLE_REQ, Option(0, title));
            case 1:
            case 2: return Say(*line, MSG_TITLE_RESERVE_REQ, Option(0, title));
            case 3: return Say(*line, MSG_TITLE_CANCEL_REQ, Option(0, title));
            case 4: return Say(*line, MSG_ROOM_LEAVE_REQ, ROOM_USER{});
            case 5:
                if (room && room->stage == kPlaying) EndGame(world, *room, world.Random(0, 1), END_GIVEUP);
                return;
            case 6:
                if (world.Random(0, 5) > 0) return;
                Say(*line, MSG_WITHDRAW_REQ, int32_t{0});
                return Come(line);
            case 7: Clock::Step(world.Random(1, 25)); return world.Tick();
            default:
                if (room) Say(*line, MSG_ROOM_READY_REQ, int32_t{room->number});
        }
    }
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

TEST_F(Titles, NobodyHoldsTwoInWhateverOrderTheyAreBoughtAndWon) {
    int taken = 0;
    for (int seed = 1; seed <= 20; ++seed) {
        Crowd crowd(seed);
        std::set<uint64_t> holders;
        for (int i = 0; i < 1000; ++i) {
            crowd.Act();
            ASSERT_NO_FATAL_FAILURE(crowd.Check()) << "seed " << seed << ", step " << i;
            for (const Title& title : crowd.world.titles) taken += title.holder && holders.insert(title.holder).second;
        }
    }
    EXPECT_GT(taken, 100) << "there is nothing to see";
}

TEST_F(Titles, BothAreToldWhatTheyPlayForAndHowItEnded) {
    const auto told = [](TestClient& client) { return Str(client.Await<SERVER_NOTICE>(MSG_SERVER_NOTICE_NTF).text); };
    ASSERT_NO_FATAL_FAILURE(QueueForMirasTitle());
    server.Control("set Noa rank 108");  // no 9 dan any more: he has left the queue
    mira.TakeMatch();
    otto.TakeMatch();
    EXPECT_NE(told(mira).find("at stake"), std::string::npos);
    EXPECT_NE(told(otto).find("is yours"), std::string::npos);
    mira.Send(MSG_GIVEUP_REQ, mira.Request());
    EXPECT_NE(told(mira).find("lost"), std::string::npos);
    EXPECT_NE(told(otto).find("won"), std::string::npos);
    EXPECT_EQ(Holder(3), "Otto");
}

TEST_F(Titles, AHolderWithoutACoinDefendsAllTheSame) {
    ASSERT_NO_FATAL_FAILURE(QueueForMirasTitle());
    server.Control("set Mira coins 0");
    mira.TakeMatch();
    noa.TakeMatch();
    mira.Await(MSG_GAME_START_NTF);
    mira.Send(MSG_GIVEUP_REQ, mira.Request());
    noa.Await(MSG_GAME_END_NTF);
    EXPECT_EQ(Holder(3), "Noa");
}

TEST_F(Titles, AHolderWhoDodgesTwiceHasLost) {
    ASSERT_NO_FATAL_FAILURE(QueueForMirasTitle());
    for (int time : {1, 2}) {
        EXPECT_EQ(Holder(3), "Mira") << time;
        mira.Await(MSG_AUTO_MATCH_NTF);
        noa.TakeMatch();  // and not Otto, who comes after him
        mira.Send(MSG_ROOM_LEAVE_REQ, ROOM_USER{});
        noa.Await(MSG_ROOM_LEAVE_RES);
    }
    EXPECT_EQ(Holder(3), "Noa");
    EXPECT_EQ(noa.Await<FAME_TITLE_CHANGE>(MSG_FAME_TITLE_NTF).index, 3);
}

TEST_F(Titles, ChallengersWhoHaveGoneMakeRoomInAFullQueue) {
    Come(mira, "Mira");
    Come(noa, "Noa");
    ASSERT_EQ(Buy(mira, 3), 1);
    for (int i = 0; i < 5; ++i)
        EXPECT_TRUE(ReserveTitleMatch(server.GetWorld(),
                                      *server.GetWorld().accounts.Add(Strong("Gone" + std::to_string(i))), 3));
    EXPECT_EQ(Reserve(noa, 3), 1);
    EXPECT_EQ(server.GetWorld().titles[3].queue.size(), 5u);
}
