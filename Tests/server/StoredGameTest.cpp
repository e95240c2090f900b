/*
 * Ends games by resignation, restart, shutdown and full disk, and checks that the result counts
 * for both players or for neither. Each test begins in a running game that TwoPlayers has set up.
 * Nothing is served unless the test awaits, steps or runs, so it decides how far the server has
 * got when the disk fills up. Expect restarts the server on the same folder and logs both players
 * in again, so the numbers it compares have outlived the old process state.
 */
#include <sys/stat.h>

#include <filesystem>

#include "Engine/Files.h"
#include "Server/GameRecords.h"
#include "Server/Profile.h"
#include "TestClient.h"

namespace fs = std::filesystem;

// What is left of a game when the server stops, is killed, or finds no room on the disk
class StoredGame : public WithFolder, public TwoPlayers {
protected:
    // WithFolder is the first base, so the options exist before the server is built from them, and
    // the folder is deleted only after the server has gone.
    StoredGame() : TwoPlayers(options) {}

    // Restarts the server, and checks what it knows of both players.
    void Expect(int games, int coins) {
        server.Restart();
        for (TestClient* client : {black, white}) {
            Return(*client);
            EXPECT_EQ(client->record.games, games);
            // White wins whatever game counts here: Expect(1, 19) wants 19 coins and no win for
            // black, but 20 coins and one win for white.
            const int won = client == white ? games : 0;
            EXPECT_EQ(client->record.wins, won);
            EXPECT_EQ(client->record.coins, coins + won) << "black resigns early, and white's coin is refunded";
        }
    }

    bool IsToldInTheLobby(TestClient& client) {
        client.OpenLobby();
        return client.Has(MSG_SERVER_NOTICE_NTF);
    }
};

TEST_F(StoredGame, CountsAfterARestart) {
    black->Send(MSG_GIVEUP_REQ, black->Request());
    white->Await(MSG_GAME_END_NTF);
    Expect(1, 19);
    EXPECT_FALSE(IsToldInTheLobby(*black));
}

TEST_F(StoredGame, IsVoidAfterAKillAndSaysSoOnce) {
    Play(*black, 4, 4);
    // Each round logs in on a new connection, which empties the queue, so the notice of the first
    // round cannot be found again in the second.
    for (bool told : {true, false}) {
        Expect(0, 20);
        EXPECT_EQ(IsToldInTheLobby(*black), told);
    }
}

TEST_F(StoredGame, IsVoidWhenTheServerStops) {
    black->Hang();
    white->Await(MSG_CONNECTION_LOST_NTF);
    EXPECT_TRUE(server.GetLoop().Stop());
    EXPECT_EQ(white->Await<BADUK_ENDGAME>(MSG_GAME_END_NTF).end_kind, END_VOID);
    EXPECT_EQ(white->Await<USER_RECORD>(MSG_USER_RECORD_NTF).coins, 20);
    Expect(0, 20);
    EXPECT_TRUE(IsToldInTheLobby(*black));
}

// The second file cannot be replaced: as if the server had been killed between the two.
TEST_F(StoredGame, IsStoredInBothFilesOrInNeither) {
    // A file cannot take the place of a directory. mkdir fails as long as the name is taken, and
    // then the removal is tried again.
    do fs::remove(File("2.account"));
    while (::mkdir(File("2.account").c_str(), 0700) != 0);
    black->Send(MSG_GIVEUP_REQ, black->Request());
    white->Await(MSG_GAME_END_NTF);
    Expect(1, 19);
    // With the directory gone, the next start can write the file, which is then read from the
    // disk, not asked of the server.
    fs::remove(File("2.account"));
    server.Restart();
    Account account;
    ASSERT_TRUE(ReadAccount(ReadText(File("2.account")), account));
    EXPECT_EQ(account.record.games, 1);
}

TEST_F(StoredGame, WaitsForRoomOnTheDisk) {
    Play(*black, 4, 4);
    {
        const FullDisk full;
        black->Send(MSG_GIVEUP_REQ, black->Request());
        server.Run(10);
        white->Send(MSG_GIVEUP_REQ, white->Request());  // too late
        server.Step();
    }
    // Count does not turn the loop, so it still sees what was sent while the disk was full. The
    // Await does turn it, and black's resignation, which came first, decides for white.
    EXPECT_EQ(white->Count(MSG_GAME_END_NTF), 0);
    EXPECT_EQ(white->Await<BADUK_ENDGAME>(MSG_GAME_END_NTF).winner, 2);
    Expect(1, 19);
}

TEST_F(StoredGame, IsVoidWhenTheDiskStaysFull) {
    {
        const FullDisk full;
        black->Send(MSG_GIVEUP_REQ, black->Request());
        EXPECT_EQ(white->Await<BADUK_ENDGAME>(MSG_GAME_END_NTF).end_kind, END_VOID);
        server.Run(5);
        // Takes out the records sent so far, which still lack the stake, so that the Await below
        // can only find a later one.
        while (white->Count(MSG_USER_RECORD_NTF) > 0)
            EXPECT_EQ(white->Await<USER_RECORD>(MSG_USER_RECORD_NTF).coins, 19);
    }
    EXPECT_EQ(white->Await<USER_RECORD>(MSG_USER_RECORD_NTF).coins, 20) << "as soon as it can be stored";
    Expect(0, 20);
}

// If something cannot be stored for a computer player or for somebody who leaves, other people's games go on.
TEST_F(StoredGame, GoesOnWhileOthersChangesCannotBeStored) {
    World& world = server.GetWorld();
    const auto add = [&](const std::string& name) {
        Account account = NewAccount(name, ENGLISH);
        SetRank(account, kHighestRank);
        account.devices = {world.accounts.DeviceHash(name)};
        return world.accounts.Add(account);
    };
    const Account *holder = add("Otto"), *first = add("Paul"), *second = add("Rosa");
    world.titles[0].holder = holder->Key();
    TestClient otto(server), paul(server);
    for (TestClient* client : {&otto, &paul}) {
        client->Return(client == &otto ? "Otto" : "Paul");
        client->OpenLobby();
    }
    ASSERT_TRUE(ReserveTitleMatch(world, *first, 0));
    paul.TakeMatch();
    otto.Await(MSG_AUTO_MATCH_NTF);

    const FullDisk full;
    otto.Hang();
    while (world.FindOnline(*holder)) server.GetLoop().Turn(0);
    Play(*black, 4, 4);
    ASSERT_TRUE(ReserveTitleMatch(world, *second, 0));
    server.Run(1);
    // Play waits until both clients have the move, so it fails if the changes that cannot be
    // stored hold up this room.
    Play(*white, 16, 16);
}

TEST_F(StoredGame, DoesNotBeginWhenItsStakesCannotBeStored) {
    black->Send(MSG_GIVEUP_REQ, black->Request());
    white->Await(MSG_GAME_END_NTF);
    server.Run(300);  // players who resign this early are suspended
    const FullDisk full;
    for (TestClient* client : {black, white}) client->Send(MSG_AUTO_MATCH_REGIST_REQ, AUTO_MATCH_REGIST{});
    for (TestClient* client : {black, white}) client->TakeMatch();
    EXPECT_TRUE(black->Has(MSG_ROOM_LEAVE_RES));
    // StartMatch took the start of the first game out of the queue, so one found here would belong
    // to the second.
    EXPECT_FALSE(black->Has(MSG_GAME_START_NTF));
}

// Games that the server has listed when it started stay listed, even if its first change cannot be stored.
TEST_F(StoredGame, StaysListedAfterAStartOnAFullDisk) {
    Play(*black, 4, 4);
    black->Send(MSG_GIVEUP_REQ, black->Request());
    white->Await(MSG_GAME_END_NTF);
    {
        const FullDisk full;
        server.Restart();
    }
    // Fetched only now, because the restart has replaced the World.
    World& world = server.GetWorld();
    const uint64_t game = world.accounts.ByKey(white->record.user_key)->games.front();
    Return(*black);
    black->Send(MSG_WITHDRAW_REQ, int32_t{0});
    EXPECT_FALSE(black->IsOpen());
    EXPECT_TRUE(world.games.Load(game)) << "white still lists it";
}

// By the name, the app finds out which colour the user had.
TEST_F(StoredGame, IsListedUnderTheNicknameThatBlackHasNow) {
    Play(*black, 4, 4);
    black->Send(MSG_GIVEUP_REQ, black->Request());
    black->Await(MSG_GAME_END_NTF);
    NICKNAME_REQ request{};
    Put(request.nickname, "Kitty");
    black->Send(MSG_NICKNAME_REQ, request);
    EXPECT_EQ(black->Await<int32_t>(MSG_NICKNAME_RES), 1);
    black->Send(MSG_GOLD_GIBO_LIST_REQ, int32_t{1});
    struct List {
        int32_t page, count;
        S_USERGIBO_INFO game;
    };
    EXPECT_EQ(Str(black->Await<List>(MSG_GOLD_GIBO_LIST_RES).game.black_name), "Kitty");
}

TEST_F(StoredGame, AStopThatCannotStoreSaysSo) {
    // SetUp has left a game running, so the stop has something to store.
    const FullDisk full;
    EXPECT_FALSE(server.GetLoop().Stop());
}
