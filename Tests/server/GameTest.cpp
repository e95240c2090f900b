/*
 * Plays games between two test clients over a real server and checks what each side is told about
 * moves, clocks, lost connections, results, ranks and rematches. TwoPlayers supplies the clients,
 * with black and white pointing to whoever has that colour; ShortGame is the same with very short
 * clocks. Most tests send a request, let the server run for some seconds and then read messages
 * with Await, or use Has to show that none came. Where playing would take too long, they call
 * EndGame or StoreResult on the server's World. Seats count from 0 and colours from 1, so winner 1
 * is seat 0.
 */
#include <bit>

#include "Server/Handlers.h"
#include "Server/Profile.h"
#include "Server/Room.h"
#include "TestClient.h"

namespace {

using Game = TwoPlayers;

class ShortGame : public TwoPlayers {
protected:
    // Without a move, black loses after 10 + 2 * 5 = 20 seconds, apart from what the server allows
    // for the connection.
    ShortGame() : TwoPlayers({.computer_players = 0, .main_seconds = 10, .periods = 2, .period_seconds = 5}) {}
};

}  // namespace

TEST_F(Game, IsPlayedToTheCountedEnd) {
    const GAME_MOVE first = Play(*black, 10, 1);
    EXPECT_EQ(first.states[0].turn, 0);
    EXPECT_EQ(first.states[1].turn, 1);
    Play(*white, 11, 1);
    // The two walls in columns 10 and 11 divide the board: nine empty columns are left for black
    // and eight for white.
    for (int y = 2; y <= 19; ++y) {
        Play(*black, 10, y);
        Play(*white, 11, y);
    }
    Pass(*black);
    Pass(*white);
    for (TestClient* client : {black, white}) {
        const BADUK_ENDGAME end = client->Await<BADUK_ENDGAME>(MSG_GAME_END_NTF);
        EXPECT_EQ(end.winner, 1);
        EXPECT_EQ(end.end_kind, END_COUNT);
        // Scores are in tenths of a point, and only the surrounded points count, not the stones.
        // Black has 9 * 19 = 171 points; white has 8 * 19 = 152 and 6.5 on top, together 158.5.
        EXPECT_EQ(end.black_score, 10 * 9 * 19);
        EXPECT_EQ(end.white_score, 10 * 8 * 19 + 65);
        // The map runs column by column, 19 entries each. Entry 0 is a point of black's area (5),
        // entry 9 * 19 the black stone at the top of column 10 (1), and entry 18 * 19 lies in
        // column 19, in white's area (6).
        EXPECT_EQ(end.map[0], 5);
        EXPECT_EQ(end.map[9 * 19], 1);
        EXPECT_EQ(end.map[18 * 19], 6);
        EXPECT_EQ(client->Await<USER_RECORD>(MSG_USER_RECORD_NTF).wins, client == black ? 1 : 0);
    }
}

// The app asks for the count from the sixth turn after the first pass on. If players could ask earlier, they would do
// it at a moment when they are ahead.
TEST_F(Game, AskingForTheCountTooEarlyIsAPass) {
    // Stones 0 to 18 fill columns 10 and 11, stones 19 to 37 columns 9 and 12. This gives 76 moves
    // and two closed walls.
    for (int stone = 0; stone < 38; ++stone) {
        Play(*black, 10 - stone / 19, 1 + stone % 19);
        Play(*white, 11 + stone / 19, 1 + stone % 19);
    }
    const auto ask = [&] { black->Send(MSG_END_CHECK_REQ, END_CHECK{black->Request(), black->Request().room_number}); };
    // The first request is a pass, and five turns follow it: white, black, white, black, white.
    // The request after the loop is thus the sixth turn after the first pass, and is granted.
    for (int y = 1; y <= 3; ++y) {
        ask();
        for (TestClient* client : {black, white}) client->Await(MSG_PASS_NTF);
        Play(*white, 15, y);
    }
    ask();
    EXPECT_EQ(white->Await<BADUK_ENDGAME>(MSG_GAME_END_NTF).end_kind, END_COUNT);
}

TEST_F(Game, TakesNoMoveThatIsNotAllowed) {
    // Takes the refusal out of the queue, so that the next case cannot mistake it for its own.
    const auto refused = [](TestClient& client) {
        return client.Has(MSG_MOVE_FAIL_RES) && client.Await(MSG_MOVE_FAIL_RES).id;
    };
    white->Play(4, 4);
    EXPECT_TRUE(refused(*white)) << "out of turn";
    Play(*black, 4, 4);
    white->Play(4, 4);
    EXPECT_TRUE(refused(*white)) << "on a stone";
    white->Play(0, 5);
    EXPECT_TRUE(refused(*white)) << "off the board";
    // White is to move and the point is free, so all fields are right for a move by white. Only
    // the connection it comes from is wrong.
    GAME_MOVE forged{};
    forged.user_serial = white->record.user_serial;
    forged.room_number = white->match.room.info.room_number;
    forged.seat = forged.color = 1;
    forged.x = forged.y = 9;
    TestClient stranger(server);
    stranger.Join("device-three", "Otto");
    stranger.Send(MSG_MOVE, forged);
    EXPECT_TRUE(refused(stranger)) << "in somebody else's name";
    // White can still move, so none of the refused attempts has changed the turn.
    Play(*white, 16, 16);
}

TEST_F(Game, WaitsForALostConnectionAndGoesOn) {
    Play(*black, 4, 4);
    black->Hang();
    const CONNECTION_CHANGE lost = white->Await<CONNECTION_CHANGE>(MSG_CONNECTION_LOST_NTF);
    EXPECT_EQ(Str(lost.nickname), Str(black->record.nickname));
    EXPECT_EQ(lost.stage, AWAY_NETWORK);
    white->Play(16, 16);
    EXPECT_TRUE(white->Has(MSG_MOVE_FAIL_RES)) << "the game stands still";

    // A copy, because logging in again replaces the record. The serial number belongs to one login
    // and changes, so the opponent must be told the new one.
    const USER_RECORD before = black->record;
    Return(*black);
    EXPECT_NE(black->record.user_serial, before.user_serial);
    black->OpenLobby();
    const LAST_GAME_RES last = black->Await<LAST_GAME_RES>(MSG_LAST_GAME_RES);
    ASSERT_EQ(last.found, 1);
    EXPECT_EQ(last.room_number, black->match.room.info.room_number);
    black->EnterRoom();
    EXPECT_EQ(black->Await<GAME_CONTINUE>(MSG_GAME_CONTINUE_NTF).states[1].turn, 1);
    const ReceivedMsg moves = black->Await(MSG_GAME_MOVES_NTF);
    // The size shows how many moves were sent: three numbers and a head, then one BDTURN for the
    // single stone.
    EXPECT_EQ(moves.body.size(), 3 * sizeof(int32_t) + sizeof(GAME_MOVES_HEAD) + sizeof(BDTURN)) << "one move";
    EXPECT_EQ(white->Await<CONNECTION_CHANGE>(MSG_CONNECTION_BACK_NTF).user_serial, black->record.user_serial);
    white->Await(MSG_GAME_CONTINUE_NTF);
    Play(*white, 16, 16);
    Pass(*black);
}

// The player's app falls silent, but its connection is not closed. The player comes back on a new connection while the
// server may still believe in the old one.
TEST_F(Game, WaitsForAPlayerWhoseConnectionDied) {
    // After 4 seconds of silence the server has not noticed anything yet; after 17 it has already
    // reported the loss. Coming back must work the same way in both cases.
    for (const int away : {4, 17}) {
        TestClient& gone = away == 4 ? *black : *white;
        TestClient& other = away == 4 ? *white : *black;
        // The clock under test must be the running one. In the first round black is to move; in
        // the second, this stone gives the turn to white.
        if (away == 17) Play(*black, 4, 4);
        const Seat& seat = server.GetWorld().rooms.begin()->second->seats[gone.Seat()];
        server.Run(20);
        const double left = seat.seconds - 20;
        gone.silent = true;
        server.Run(away);
        EXPECT_EQ(other.Has(MSG_CONNECTION_LOST_NTF), away == 17);
        Return(gone);
        gone.silent = false;
        const CONNECTION_CHANGE lost = other.Await<CONNECTION_CHANGE>(MSG_CONNECTION_LOST_NTF);
        EXPECT_EQ(lost.wait_seconds + lost.extra_seconds, 90) << "from now on";
        gone.EnterRoom();
        other.Await(MSG_CONNECTION_BACK_NTF);
        EXPECT_NEAR(seat.seconds, left, 6) << "the clock of an absent player stands still";
    }
}

// An app that keeps hearing from the server may itself say nothing for eight seconds, so this silence does not mean
// that the connection had died.
TEST_F(Game, APlayerWhoClosesTheAppAfterTheEndHasSeenIt) {
    black->listens = true;
    EndGame(server.GetWorld(), *server.GetWorld().rooms.begin()->second, 1, END_GIVEUP);
    // Seven seconds are less than the eight for which a listening app may be silent, so the server
    // has to assume that the result was seen.
    server.Run(7);
    black->Hang();
    Return(*black);
    black->OpenLobby();
    EXPECT_FALSE(black->Has(MSG_SERVER_NOTICE_NTF));
}

TEST_F(Game, APlayerComesBackWhileTheOldConnectionIsStillSentMessages) {
    black->silent = true;
    int step = 0;
    // Runs while the server works, so the old connection keeps getting news, greetings and changes
    // in the room that nobody reads.
    server.others_do = [&] {
        server.Control("ticker 0 news");
        if (++step % 20 != 0) return;
        S_ROOM_CHAT_INFO chat{};
        chat.code = CHAT_GREETING;
        white->Send(MSG_ROOM_CHAT, chat);
        const int32_t room = white->match.room.info.room_number;
        white->Send(MSG_ROOM_LEAVE_REQ, ROOM_USER{});
        white->Send(MSG_ROOM_ENTER_REQ, ROOM_USER{room, 0});
        white->Send(MSG_ROOM_READY_REQ, room);
    };
    // A second client and not a Return of the first, because the old connection has to stay open.
    TestClient anew(server);
    const double came = Clock::Now();
    anew.Return(black == &one ? "device-one" : "device-two");
    anew.OpenLobby();
    // The new client has not been told of the match, and needs the room's number to enter.
    anew.match = black->match;
    anew.EnterRoom();
    EXPECT_LT(Clock::Now() - came, 10);
    // The function refers to step and other local variables. It must be gone before they are,
    // since the server outlives this test's body.
    server.others_do = {};
}

TEST_F(Game, ShortBreaksCostMainTimeAndNotTheGame) {
    const Seat& seat = server.GetWorld().rooms.begin()->second->seats[black->Seat()];
    const double main_time = seat.seconds;
    for (int i = 1; i <= 8; ++i) {
        black->Hang();
        white->Await(MSG_CONNECTION_LOST_NTF);
        server.Run(20);
        Return(*black);
        black->EnterRoom();
        white->Await(MSG_CONNECTION_BACK_NTF);
    }
    // Eight breaks of 20 seconds are 160 seconds. The first 45 are free and the other 115 come off
    // black's main time, give or take 20 for the reconnecting.
    EXPECT_NEAR(seat.seconds, main_time - (8 * 20 - 45), 20);
    white->Play(1, 1);
    EXPECT_TRUE(white->Has(MSG_MOVE_FAIL_RES)) << "it goes on, and black is to move";
}

TEST_F(Game, IsLostWhenTheConnectionStaysLost) {
    black->Hang();
    white->Await(MSG_CONNECTION_LOST_NTF);
    const BADUK_ENDGAME end = white->Await<BADUK_ENDGAME>(MSG_GAME_END_NTF);
    EXPECT_EQ(end.winner, 2);
    EXPECT_EQ(end.end_kind, END_CONNECTION);
    EXPECT_EQ(end.rematch, 0);
}

TEST_F(Game, IsVoidWhenBothConnectionsBreakAtOnceAndNobodyComesBack) {
    const int coins = black->record.coins;
    for (TestClient* client : {black, white}) client->Hang();
    // 95 seconds are just more than the 90 that a player may be away.
    server.Run(95);
    for (TestClient* client : {black, white}) {
        Return(*client);
        client->OpenLobby();
        EXPECT_EQ(client->record.coins, coins);
        EXPECT_NE(Str(client->Await<SERVER_NOTICE>(MSG_SERVER_NOTICE_NTF).text).find("coin is back"),
                  std::string::npos);
    }
    StartMatch();
    for (TestClient* client : {black, white}) client->Hang();
    // With 85 seconds, black is back in time and white is not, so the game is no longer void and
    // black wins it.
    server.Run(85);
    Return(*black);
    black->EnterRoom();
    EXPECT_EQ(black->Await<BADUK_ENDGAME>(MSG_GAME_END_NTF).winner, 1);
}

// Players who close the app have left the game, even if the opponent then does the same. If both connections fall
// silent, the server may notice the second some seconds after the first.
TEST_F(Game, OnlyABrokenNetworkExcusesBoth) {
    for (const bool silent : {false, true}) {
        SCOPED_TRACE(silent);
        // Black goes first and white five seconds later. When both close the app, black has lost
        // for that reason; when both fall silent, the order must not matter.
        for (TestClient* client : {black, white}) {
            silent ? void(client->silent = true) : client->Hang();
            server.Run(5);
        }
        server.Run(110);
        for (TestClient* client : {black, white}) {
            client->silent = false;
            Return(*client);
            client->OpenLobby();
            const std::string told = Str(client->Await<SERVER_NOTICE>(MSG_SERVER_NOTICE_NTF).text);
            EXPECT_NE(told.find(silent            ? "coin is back"
                                : client == black ? "have lost"
                                                  : "have won"),
                      std::string::npos)
                << told;
        }
        // The second round would need no further match, so the wait and the new game follow only
        // the first.
        if (silent) break;
        server.Run(300);  // players who leave this early are suspended
        StartMatch();
    }
}

TEST_F(Game, TimeAwayAddsUp) {
    // Each absence takes 40 seconds from the same 90, so 90, 50 and 10 are left. The third one is
    // longer than the rest, and the game ends during it.
    for (int left : {90, 50, 10}) {
        black->Send(MSG_ROOM_LEAVE_REQ, ROOM_USER{});
        const CONNECTION_CHANGE lost = white->Await<CONNECTION_CHANGE>(MSG_CONNECTION_LOST_NTF);
        EXPECT_NEAR(lost.wait_seconds + lost.extra_seconds, left, 2);
        server.Run(40);
        if (left < 40) break;
        black->EnterRoom();
        white->Await(MSG_CONNECTION_BACK_NTF);
    }
    ASSERT_TRUE(white->Has(MSG_GAME_END_NTF));
    EXPECT_EQ(white->Await<BADUK_ENDGAME>(MSG_GAME_END_NTF).end_kind, END_CONNECTION);
}

TEST_F(Game, APassDuringAnInterruptionIsPlayedWhenTheGameGoesOn) {
    white->Hang();
    black->Await(MSG_CONNECTION_LOST_NTF);
    // The pass gets no answer while white is away. It is kept, and both are told of it after
    // white's return, with the turn then at white.
    black->Send(MSG_PASS_REQ, black->Request());
    EXPECT_FALSE(black->Has(MSG_PASS_NTF));
    Return(*white);
    white->EnterRoom();
    for (TestClient* client : {black, white}) EXPECT_EQ(client->Await<GAME_PASS>(MSG_PASS_NTF).states[1].turn, 1);
    Play(*white, 4, 4);
}

TEST_F(Game, APlayerWithAnInterruptedGameGetsIntoAFullServer) {
    World& world = server.GetWorld();
    TestClient stranger(server);
    stranger.Join("device-three", "Otto");
    stranger.Hang();
    black->Hang();
    white->Await(MSG_CONNECTION_LOST_NTF);
    const Account& crowd = *world.accounts.Add(NewAccount("Crowd", KOREAN));
    // Adds users without a connection until the server takes no more. White is still logged in and
    // counts among them.
    while (world.AddUser(crowd, nullptr)) {}
    EXPECT_EQ(world.users.size(), USER_NUMBER_MAX - 1u) << "one number is kept for black, and none for white";
    ASSERT_TRUE(stranger.Connect());
    EXPECT_EQ(stranger.Login("device-three"), LOGIN_FULL);
    Return(*black);
    black->EnterRoom();
    white->Await(MSG_CONNECTION_BACK_NTF);
    Play(*black, 4, 4);
}

// A gauge of ten pieces begins with five of them at a kyu rank, and with three at a dan rank.
TEST_F(Game, RankChangesWhenTheGaugeIsFull) {
    // A win adds one point and a loss takes one away. At kyu rank 10, 3 + 1 = 4 changes nothing,
    // but 4 + 1 = 5 makes the winner 9 and the loser 11. At dan rank 103 it takes seven: 5 + 1 is
    // too few, 6 + 1 leads to 104 and 102.
    const struct {
        int rank, points, winner_s, loser_s;
    } cases[] = {{10, 3, 10, 10}, {10, 4, 9, 11}, {103, 2, 103, 103}, {103, 5, 103, 103}, {103, 6, 104, 102}};
    World& world = server.GetWorld();
    const Room& room = *world.rooms.begin()->second;
    const auto record_of = [&](int seat) -> USER_RECORD& {
        return world.accounts.Change(*room.seats[seat].account).record;
    };
    USER_RECORD &winner = record_of(0), &loser = record_of(1);
    for (const auto& [rank, points, winner_s, loser_s] : cases) {
        // Both records are set afresh for each case, so the result of one case does not reach the
        // next.
        winner.rank = loser.rank = static_cast<uint8_t>(rank);
        winner.rank_points = points;
        loser.rank_points = -points;
        StoreResult(world, room, 0, END_COUNT, 5);
        EXPECT_EQ(winner.rank, winner_s) << rank << " with " << points;
        EXPECT_EQ(loser.rank, loser_s) << rank << " with " << -points;
    }
}

// What the profile page makes of Black's record: how the last rated game ended, and the wins in a row.
TEST_F(Game, TheProfileTellsTheTruthAfterEveryEnd) {
    enum { kRated, kFriendly, kTakenBack };
    // Each step builds on those before it. A friendly game changes nothing, and taking back a loss
    // restores the state before that loss. A void game shows as the last one but leaves the wins
    // in a row; a draw ends them. The last column is the same row of wins, counted up to three.
    const struct {
        int what, winner;
        END_KIND kind;
        const char* last;
        int wins, of_three;
    } steps[] = {
        {kRated, 0, END_COUNT, "4 won", 1, 1},     {kRated, 0, END_GIVEUP, "3 won", 2, 2},
        {kFriendly, 1, END_GIVEUP, "3 won", 2, 2}, {kRated, 0, END_TIME, "5 won", 3, 3},
        {kRated, 0, END_DECISION, "7 won", 4, 3},  {kRated, 1, END_CONNECTION, "6 lost", 0, 0},
        {kTakenBack, 0, END_VOID, "7 won", 4, 3},  {kFriendly, 0, END_COUNT, "7 won", 4, 3},
        {kRated, -1, END_VOID, "8", 4, 3},         {kRated, 1, END_TIME, "5 lost", 0, 0},
        {kRated, -1, END_VOID, "8", 0, 0},         {kTakenBack, 0, END_VOID, "8", 4, 3},
        {kRated, 1, END_GIVEUP, "3 lost", 0, 0},   {kRated, 1, END_COUNT, "4 lost", 0, 0},
        {kTakenBack, 0, END_VOID, "3 lost", 0, 0}, {kRated, 0, END_CONNECTION, "6 won", 1, 1},
        {kRated, -1, END_DRAW, "2", 0, 0},
    };
    World& world = server.GetWorld();
    Room& room = *world.rooms.begin()->second;
    Account& account = world.accounts.Change(*room.seats[0].account);
    account.record.rank = 103;
    room.stage = kOver;
    for (const auto& step : steps) {
        SCOPED_TRACE(std::to_string(&step - steps) + ": " + step.last);
        room.rated = step.what == kRated;
        if (step.what == kTakenBack) {
            // Gives exactly the price of one return and clears the number of returns used, so that
            // each such step can be paid for and is not refused because of an earlier one.
            account.record.gold = TAKE_BACK_PRICE[PAY_GOLD];
            account.record.rank_reverses = 0;
            black->Send(MSG_RANK_REVERSE_REQ, OPTION_MSG{PAY_GOLD, 0, 0, 0});
            EXPECT_EQ(black->Await<int32_t>(MSG_RANK_REVERSE_RES), 1);
        } else {
            StoreResult(world, room, step.winner, step.kind, 5);
        }
        const USER_RECORD record = RecordOf(account, 1, 0);
        // The tens of result_type are the kind of ending, the number at the start of the expected
        // text.
        const int kind = record.result_type / 10;
        const bool decided = record.recent_mask && kind != END_DRAW && kind != END_VOID;
        // The lowest bit belongs to the latest game: 1 means won. A draw or a void game has no
        // winner, so only its number is compared.
        EXPECT_EQ(std::to_string(kind) + (!decided ? "" : record.recent_results & 1 ? " won" : " lost"), step.last);
        // Counts the ones from the lowest bit up to the first zero, so a value ending in 0111
        // means three wins in a row.
        EXPECT_EQ(std::countr_one(record.streak_1), step.wins);
        EXPECT_EQ(std::countr_one(record.streak_2), step.of_three);
    }
    EXPECT_EQ(account.details.worst_streak, 1) << "two in a row, and the second one taken back";
}

// The profile page divides by this number to show "Games finished" in percent and "Moves per game".
TEST_F(Game, TheDetailedRecordCountsUnratedGamesToo) {
    World& world = server.GetWorld();
    Room& room = *world.rooms.begin()->second;
    for (int game = 0; game < 40; ++game) {
        // Only the first DETAILS_GAMES_MIN games are rated and the rest are not, yet all 40 must
        // appear in both numbers.
        room.rated = game < DETAILS_GAMES_MIN;
        StoreResult(world, room, 0, END_COUNT, 5);
    }
    world.accounts.Change(*room.seats[0].account).record.coins = DETAILS_PRICE;
    black->Send(MSG_USER_DETAIL_REQ, USER_DETAIL_REQ{0, 1, {}, room.seats[0].number});
    const auto details = black->Await<S_RES_USER_DETAILINFO>(MSG_USER_DETAIL_RES);
    EXPECT_EQ(details.finished, 40);
    EXPECT_EQ(details.games, 40);
}

TEST_F(Game, CanBeWatchedFromTheMiddle) {
    TestClient viewer(server);
    viewer.Join("device-three", "Otto");
    Play(*black, 4, 4);
    const int32_t number = black->match.room.info.room_number;
    viewer.Send(MSG_ROOM_ENTER_REQ, ROOM_USER{number, 0});
    const ROOM_ENTER_INFO info = viewer.Await<ROOM_ENTER_INFO>(MSG_ROOM_ENTER_RES);
    EXPECT_TRUE(info.players[0].user_key == black->record.user_key);
    EXPECT_EQ(info.room.info.occupants, 3);
    Play(*white, 16, 16);
    EXPECT_FALSE(viewer.Has(MSG_MOVE)) << "the spectator's screen is not ready yet";
    viewer.Send(MSG_ROOM_READY_REQ, number);
    viewer.Await(MSG_GAME_CONTINUE_NTF);
    // Two stones have been played, at four bytes each. The one that was held back before the
    // screen was ready is among them.
    EXPECT_EQ(viewer.Await(MSG_GAME_MOVES_NTF).body.size(), 392u + 8u);
    Play(*black, 10, 10);
    EXPECT_EQ(viewer.Await<GAME_MOVE>(MSG_MOVE).x, 10);
    black->Send(MSG_VIEWER_LIST_REQ);
    EXPECT_EQ(black->Await<int32_t>(MSG_VIEWER_LIST_RES), 1);

    white->Send(MSG_GIVEUP_REQ, white->Request());
    EXPECT_EQ(viewer.Await<BADUK_ENDGAME>(MSG_GAME_END_NTF).winner, 1);
    for (TestClient* client : {black, white}) client->Send(MSG_ROOM_LEAVE_REQ, ROOM_USER{number, 0});
    // Fourteen times five seconds are 70. The players' departure must not put the spectator out
    // during this time.
    for (int i = 0; i < 14; ++i) {
        server.Run(5);
        EXPECT_FALSE(viewer.Has(MSG_ROOM_LEAVE_RES)) << "the spectator still looks at the result";
    }
    viewer.Send(MSG_ROOM_LEAVE_REQ, ROOM_USER{number, 0});
    viewer.Await(MSG_ROOM_LEAVE_RES);
}

// The spectator's screen is ready only after the end of the game, and still shows the result.
TEST_F(Game, CanBeEnteredInItsLastSecond) {
    TestClient viewer(server);
    viewer.Join("device-three", "Otto");
    Play(*black, 4, 4);
    const int32_t number = black->match.room.info.room_number;
    viewer.Send(MSG_ROOM_ENTER_REQ, ROOM_USER{number, 0});
    viewer.Await(MSG_ROOM_ENTER_RES);
    white->Send(MSG_GIVEUP_REQ, white->Request());
    white->Await(MSG_GAME_END_NTF);
    // The end of the game is held back like a move, until the spectator's screen is ready.
    EXPECT_FALSE(viewer.Has(MSG_GAME_END_NTF));
    viewer.Send(MSG_ROOM_READY_REQ, number);
    EXPECT_EQ(viewer.Await(MSG_GAME_MOVES_NTF).body.size(), 392u + 4u);
    EXPECT_EQ(viewer.Await<BADUK_ENDGAME>(MSG_GAME_END_NTF).winner, 1);
}

TEST_F(Game, ARankTestDuringTheGameChangesNoRank) {
    black->Send(MSG_RANK_CERT_REQ, OPTION_MSG{0, 9, 0, 0});
    server.Run(1);
    EXPECT_EQ(server.GetWorld().rooms.begin()->second->seats[0].account->record.rank, 18);
}

TEST_F(Game, TellsNobodyWhatThePlayersOwn) {
    // A large amount, so that a record which still carries it cannot pass for an empty one.
    server.Control("set Noa gold 777");
    TestClient viewer(server);
    viewer.Join("device-three", "Otto");
    viewer.Send(MSG_ROOM_ENTER_REQ, ROOM_USER{black->match.room.info.room_number, 0});
    const auto info = viewer.Await<ROOM_ENTER_INFO>(MSG_ROOM_ENTER_RES);
    // The players' records reach others in three ways: with the match, with the start of the game
    // and on entering the room. All three must leave out the amounts.
    const USER_RECORD* const told[] = {black->match.players, black->start.players, info.players};
    for (const USER_RECORD* players : told)
        for (int seat : {0, 1}) EXPECT_EQ(players[seat].coins + players[seat].gold + players[seat].counting_coins, 0);
}

TEST_F(Game, TheLogShowsOneReportByEachPlayer) {
    // Sends 50 reports and returns how many lines they added to the log. Each is answered with
    // yes, so the sender cannot tell whether it was written down.
    const auto lines_after_reports = [](TestClient& client) {
        testing::internal::CaptureStdout();
        for (int i = 0; i < 50; ++i) {
            client.Send(MSG_REPORT_REQ, int32_t{2});
            EXPECT_EQ(client.Await<int32_t>(MSG_REPORT_RES), PLAIN_YES);
        }
        return std::ranges::count(testing::internal::GetCapturedStdout(), '\n');
    };
    for (const int lines : {1, 0}) {  // the second time, it is still the same game
        black->Send(MSG_ROOM_LEAVE_REQ, ROOM_USER{black->match.room.info.room_number, 0});
        black->Await(MSG_ROOM_LEAVE_RES);
        EXPECT_EQ(lines_after_reports(*black), 0) << "black has left the game";
        black->EnterRoom();
        EXPECT_EQ(lines_after_reports(*black), lines);
    }
    black->Send(MSG_GIVEUP_REQ, black->Request());
    black->Send(MSG_ROOM_LEAVE_REQ, ROOM_USER{black->match.room.info.room_number, 0});
    // The room is closed by now, so white's report must be matched to the finished game in some
    // other way than through the room.
    server.Run(70);
    EXPECT_TRUE(server.GetWorld().rooms.empty());
    EXPECT_EQ(lines_after_reports(*white), 1) << "the app still shows the result";
}

TEST_F(Game, TheLogSaysWhatHappenedButNoSecrets) {
    PASSWORD_REQ password{};
    Put(password.password, "secret7");
    black->Send(MSG_PASSWORD_REQ, password);
    black->Await(MSG_PASSWORD_RES);
    SYNC_REQ wrong{};
    // Written in small letters, while the log must show the name as the account has it.
    Put(wrong.nickname, black == &one ? "mira" : "noa");
    Put(wrong.password, "secret8");

    testing::internal::CaptureStdout();
    black->Send(MSG_REPORT_REQ, int32_t{2});
    black->Send(MSG_GIVEUP_REQ, black->Request());
    white->Await(MSG_GAME_END_NTF);
    TestClient other(server);
    ASSERT_TRUE(other.Connect());
    EXPECT_EQ(other.Login("device-one"), LOGIN_ELSEWHERE);
    // The refused login is followed by a new connection before the next attempt.
    ASSERT_TRUE(other.Connect());
    EXPECT_EQ(other.Login("device-three"), LOGIN_NO_ACCOUNT);
    other.Send(MSG_SYNC_REQ, wrong);
    other.Await(MSG_SYNC_RES);
    const std::string log = testing::internal::GetCapturedStdout();

    const std::string own = black == &one ? "Mira" : "Noa", opponent = black == &one ? "Noa" : "Mira";
    for (const std::string& line :
         {own + " reports " + opponent, "Game of " + own + " and " + opponent + ": white has won by resignation",
          std::string("Mira cannot log in: already logged in on another device"),
          own + " cannot log in: a wrong password"})
        EXPECT_NE(log.find(line), std::string::npos) << line << " is missing in:\n" << log;
    for (const char* secret : {"secret", "device-"}) EXPECT_EQ(log.find(secret), std::string::npos) << log;
    // The log begins with the date, year first, taken from the server's clock.
    const std::time_t now = Clock::WallTime();
    char date[20];
    std::strftime(date, sizeof date, "%F", std::localtime(&now));
    EXPECT_TRUE(log.starts_with(date)) << log;
}

TEST_F(Game, RematchChangesColours) {
    black->Send(MSG_GIVEUP_REQ, black->Request());
    for (TestClient* client : {black, white}) EXPECT_EQ(client->Await<BADUK_ENDGAME>(MSG_GAME_END_NTF).rematch, 1);
    black->Send(MSG_REMATCH_REQ, REMATCH{0, REMATCH_YES});
    EXPECT_EQ(white->Await<REMATCH>(MSG_REMATCH_NTF).answer, REMATCH_YES);
    white->Send(MSG_REMATCH_REQ, REMATCH{0, REMATCH_YES});
    const GAME_START_INFO start = white->Await<GAME_START_INFO>(MSG_GAME_START_NTF);
    EXPECT_TRUE(start.players[0].user_key == white->record.user_key);
    EXPECT_EQ(start.states[0].turn, 1);

    black->Send(MSG_ROOM_LEAVE_REQ, ROOM_USER{});
    black->Await(MSG_ROOM_LEAVE_RES);
    // The new game has begun, so leaving it is an interruption, and the seat stays black's for the
    // time being.
    EXPECT_EQ(white->Await<CONNECTION_CHANGE>(MSG_CONNECTION_LOST_NTF).stage, AWAY_LEFT);
    black->Send(MSG_AUTO_MATCH_REGIST_REQ, AUTO_MATCH_REGIST{});
    // The reply uses the field for the serial number to carry the reason for the refusal.
    EXPECT_EQ(black->Await<AUTO_MATCH_REGIST>(MSG_AUTO_MATCH_REGIST_REQ).user_serial, MATCH_IN_GAME)
        << "the player's game still runs";
}

// Otherwise two players who let each other win could climb to any rank.
TEST_F(Game, RematchFollowsTheRanksAsTheSearchDoes) {
    const std::string winner = Str(white->record.nickname);
    black->Send(MSG_GIVEUP_REQ, black->Request());
    white->Await(MSG_GAME_END_NTF);
    // White now has rank 16 against 18. The two ranks of difference become two handicap stones,
    // and colours follow strength instead of simply changing.
    server.Control("set " + winner + " rank 16");
    for (TestClient* client : {black, white}) client->Send(MSG_REMATCH_REQ, REMATCH{0, REMATCH_YES});
    const GAME_START_INFO start = white->Await<GAME_START_INFO>(MSG_GAME_START_NTF);
    EXPECT_EQ(start.handicap, 2);
    EXPECT_EQ(Str(start.players[1].nickname), winner) << "the weaker one is black";

    white->start = start;
    white->Send(MSG_GIVEUP_REQ, white->Request());
    white->Await(MSG_GAME_END_NTF);
    // Rank 15 against 18 is a difference of three, too much for a rematch even though both have
    // agreed.
    server.Control("set " + winner + " rank 15");
    white->Send(MSG_REMATCH_REQ, REMATCH{0, REMATCH_YES});
    EXPECT_EQ(white->Await<REMATCH>(MSG_REMATCH_NTF).answer, REMATCH_YES) << "black's, of the first time";
    EXPECT_EQ(white->Await<REMATCH>(MSG_REMATCH_NTF).answer, REMATCH_IMPOSSIBLE);
}

TEST_F(Game, ARematchIsOfferedOnlyIfBothCanPayForIt) {
    server.Control("set " + Str(black->record.nickname) + " coins 0");
    black->Send(MSG_GIVEUP_REQ, black->Request());
    for (TestClient* client : {black, white}) EXPECT_EQ(client->Await<BADUK_ENDGAME>(MSG_GAME_END_NTF).rematch, 0);
}

// This holds for a game found by searching, and for a rematch.
TEST_F(Game, TakesTheLongerMainTimeOfTheTwo) {
    server.Control("set Mira time_setting 3");  // 1 minute
    server.Control("set Noa time_setting 2");   // 15 minutes
    black->Send(MSG_GIVEUP_REQ, black->Request());
    white->Await(MSG_GAME_END_NTF);
    for (TestClient* client : {black, white}) client->Send(MSG_REMATCH_REQ, REMATCH{0, REMATCH_YES});
    white->start = white->Await<GAME_START_INFO>(MSG_GAME_START_NTF);
    // Mira's one minute gives way to Noa's fifteen, so the clock begins with 900 seconds.
    EXPECT_EQ(white->start.rules.main_seconds, 15 * 60);
    white->Send(MSG_GIVEUP_REQ, white->Request());
    for (TestClient* client : {black, white}) client->Send(MSG_ROOM_LEAVE_REQ, ROOM_USER{});
    server.Run(300);  // players who resign this early are suspended
    // Takes the start of the rematch out of black's queue, so that it is not mistaken for the
    // start of the next match.
    black->Await(MSG_GAME_START_NTF);
    StartMatch();
    EXPECT_EQ(white->start.rules.main_seconds, 15 * 60);
}

TEST_F(Game, RematchEndsTheWaitForAnotherOpponent) {
    black->Send(MSG_GIVEUP_REQ, black->Request());
    // Black is now waiting for a new opponent and can still agree to the rematch. The entry in the
    // search has to vanish with it, or Otto would be paired with somebody who is playing.
    black->Send(MSG_AUTO_MATCH_REGIST_REQ, AUTO_MATCH_REGIST{});
    black->Await(MSG_GAME_END_NTF);
    for (TestClient* client : {black, white}) client->Send(MSG_REMATCH_REQ, REMATCH{0, REMATCH_YES});
    black->Await(MSG_GAME_START_NTF);
    TestClient third(server);
    third.Join("device-three", "Otto");
    third.Send(MSG_AUTO_MATCH_REGIST_REQ, AUTO_MATCH_REGIST{});
    EXPECT_FALSE(third.Has(MSG_AUTO_MATCH_NTF));
}

TEST_F(Game, RematchWithSomebodyWhoHasLeft) {
    black->Send(MSG_GIVEUP_REQ, black->Request());
    white->Await(MSG_GAME_END_NTF);
    black->Send(MSG_ROOM_LEAVE_REQ, ROOM_USER{});
    const REMATCH answer = white->Await<REMATCH>(MSG_REMATCH_NTF);
    EXPECT_EQ(answer.answer, REMATCH_IMPOSSIBLE);
    EXPECT_EQ(answer.user_serial, white->record.user_serial);
    for (const bool closed : {false, true}) {  // the app still shows the result after the room has closed
        if (closed) server.Run(70);
        EXPECT_EQ(server.GetWorld().rooms.empty(), closed);
        // A refusal needs no reply, whether the room is still there or not. Only the wish for a
        // rematch, further down, is told that it is impossible.
        white->Send(MSG_REMATCH_REQ, REMATCH{0, REMATCH_NO});
        EXPECT_FALSE(white->Has(MSG_REMATCH_NTF)) << "white does not want a rematch";
    }
    white->Send(MSG_REMATCH_REQ, REMATCH{0, REMATCH_YES});
    EXPECT_EQ(white->Await<REMATCH>(MSG_REMATCH_NTF).answer, REMATCH_IMPOSSIBLE);
}

TEST_F(ShortGame, AMoveThatIsOnItsWayAtTheEndOfAPeriodIsInTime) {
    // The main time ended 1.5 seconds ago. The move still counts as played within it, so both
    // periods are left. Later black moves one second after the end of a five-second period, and
    // keeps that one as well.
    server.Run(11.5);
    const GAME_MOVE move = Play(*black, 4, 4);
    EXPECT_EQ(std::pair(move.states[0].periods + 0, move.states[0].seconds), std::pair(2, 5)) << "the first one begins";
    Play(*white, 16, 4);
    EXPECT_EQ(white->Await<GAME_OVERTIME>(MSG_OVERTIME_NTF).periods, 1);
    server.Run(6);
    EXPECT_EQ(Play(*black, 4, 16).states[0].periods, 1);
}

// Only the app knows whether the stone was placed in time. So a player loses on time only after the server has heard
// from the app again.
TEST_F(ShortGame, AMoveCountsThoughTheConnectionFailsInTheLastSeconds) {
    // After the second message black is in the last period, with five seconds to go.
    white->Await(MSG_OVERTIME_NTF);
    white->Await(MSG_OVERTIME_NTF);
    server.Run(1);
    // The ping has to go out before the silence: it is the last sign of life that the server gets
    // from black.
    black->Send(MSG_PING);
    black->silent = true;
    // Together with the second before, 9.9 seconds have passed in a period of five. The move
    // counts because the app had no way to deliver it earlier.
    server.Run(8.9);
    EXPECT_EQ(Play(*black, 4, 4).states[0].periods, 1);
    EXPECT_TRUE(white->Has(MSG_GAME_CONTINUE_NTF)) << "otherwise the app would have given up its own connection";
    black->silent = false;
    Play(*white, 16, 4);
    EXPECT_EQ(white->Await<BADUK_ENDGAME>(MSG_GAME_END_NTF).end_kind, END_TIME) << "who only keeps silent has lost";
}

// A player's clock starts when the opponent's move reaches the app. So some time is left when the server's clock has
// run out, even if several pings arrive at once.
TEST_F(ShortGame, AConnectionThatFailsAsTheOpponentMovesCostsNoTime) {
    white->Await(MSG_OVERTIME_NTF);
    white->Await(MSG_OVERTIME_NTF);
    Play(*black, 4, 4);
    black->silent = true;
    white->Play(16, 4);
    white->Await(MSG_MOVE);
    // For the server black's last period is now over, but black has not seen the move yet. The
    // app's clock starts with the Await below, and 4.3 + 0.2 = 4.5 seconds later black is still in
    // time.
    server.Run(5);
    black->silent = false;
    black->Await(MSG_MOVE);
    server.Run(4.3);
    for (int i = 0; i < 3; ++i) black->Send(MSG_PING);  // held up during those five seconds
    server.Run(0.2);
    EXPECT_EQ(Play(*black, 4, 16).states[0].periods, 1);

    black->hides_its_clock = true;
    Play(*white, 16, 16);
    const double moved = Clock::Now();
    EXPECT_EQ(white->Await<BADUK_ENDGAME>(MSG_GAME_END_NTF).end_kind, END_TIME);
    EXPECT_LT(Clock::Now() - moved, 18) << "a modified client has ten seconds more at most";
}

// The last period is over, but the server no longer hears from the player's app.
TEST_F(ShortGame, NobodyLosesOnTimeWhileTheirConnectionIsDead) {
    white->Await(MSG_OVERTIME_NTF);
    EXPECT_EQ(white->Await<GAME_OVERTIME>(MSG_OVERTIME_NTF).periods, 1);
    black->silent = true;
    white->Await(MSG_CONNECTION_LOST_NTF);
    EXPECT_FALSE(white->Has(MSG_GAME_END_NTF));
}

TEST_F(Game, ARematchCanBeAgreedOnTenMinutesAfterTheEnd) {
    // A ping from both sides every 30 seconds keeps the connections alive, so only the age of the
    // result is tested.
    const auto look = [&](int minutes) {
        for (int i = 0; i < 2 * minutes; ++i) {
            for (TestClient* client : {black, white}) client->Send(MSG_PING);
            server.Run(30);
        }
    };
    black->Send(MSG_GIVEUP_REQ, black->Request());
    for (TestClient* client : {black, white}) client->Await(MSG_GAME_END_NTF);
    look(10);
    black->Send(MSG_REMATCH_REQ, REMATCH{0, REMATCH_YES});
    EXPECT_EQ(white->Await<REMATCH>(MSG_REMATCH_NTF).answer, REMATCH_YES);
    server.Run(30);
    white->Send(MSG_REMATCH_REQ, REMATCH{0, REMATCH_YES});
    for (TestClient* client : {black, white}) client->Await(MSG_GAME_START_NTF);
    // White's answer is read away here, so the checks below see only replies to the new requests.
    black->Await(MSG_REMATCH_NTF);

    black->Send(MSG_GIVEUP_REQ, black->Request());
    black->Await(MSG_GAME_END_NTF);
    for (int times = 0; times < 2; ++times) {
        black->Send(MSG_REMATCH_REQ, REMATCH{0, REMATCH_YES});
        // The first request waits for an answer until the time for a rematch is over. The second
        // is sent after that and must be refused without a further wait.
        if (times == 0) look(11);
        EXPECT_EQ(black->Await<REMATCH>(MSG_REMATCH_NTF).answer, REMATCH_IMPOSSIBLE) << times;
    }
}

TEST_F(Game, TheWinnersCoinIsRefundedIfTheOpponentResignsBeforeTheTenthMove) {
    for (const int moves : {0, 9, 10}) {
        const auto coins = [&](const TestClient& client) {
            // Read from the server's account, since the client's own record may be older. The
            // match has already started, so the price of this game has been paid before these
            // numbers are taken.
            return server.GetWorld().accounts.ByKey(client.record.user_key)->record.coins;
        };
        const int loser = coins(*black), winner = coins(*white);
        // Black begins and the colours alternate along row 4, up to column 13 for ten moves.
        for (int i = 0; i < moves; ++i) Play(i % 2 ? *white : *black, 4 + i, 4);
        black->Send(MSG_GIVEUP_REQ, black->Request());
        for (TestClient* client : {black, white}) client->Await(MSG_GAME_END_NTF);
        EXPECT_EQ(coins(*black), loser) << moves;
        // With 0 or 9 moves the winner gets one coin back; with 10 the game counts as played and
        // nothing is returned.
        EXPECT_EQ(coins(*white), winner + (moves < 10)) << moves;
        for (TestClient* client : {black, white}) client->Send(MSG_ROOM_LEAVE_REQ, ROOM_USER{});
        server.Run(300);  // players who resign this early are suspended
        StartMatch();
    }
}

TEST_F(ShortGame, GoesThroughOvertimeToTheLossOnTime) {
    for (int periods : {2, 1}) {
        const GAME_OVERTIME overtime = white->Await<GAME_OVERTIME>(MSG_OVERTIME_NTF);
        EXPECT_EQ(overtime.user_serial, black->record.user_serial);
        EXPECT_EQ(overtime.periods, periods);
        EXPECT_EQ(overtime.states[0].overtime, 1);
        EXPECT_EQ(overtime.states[0].seconds, 5);
    }
    // Three of the five seconds are used up before the move. The last period can be used again and
    // again, as long as each move comes within it.
    server.Run(3);
    EXPECT_EQ(Play(*black, 4, 4).states[0].seconds, 5) << "a move brings the whole period back";
    Play(*white, 16, 16);
    const BADUK_ENDGAME end = white->Await<BADUK_ENDGAME>(MSG_GAME_END_NTF);
    EXPECT_EQ(end.winner, 2);
    EXPECT_EQ(end.end_kind, END_TIME);
}
