/*
 * Plays against the server's computer players, from single decisions up to whole evenings of
 * matches. The first tests call ChooseMove and ChooseGenerated on a bare board with a fixed random
 * seed; others start a TestServer and act through a TestClient, or change its World directly where
 * messages alone would take long to reach a situation. The ComputerGame fixture begins a match
 * before each of its tests: Lay puts down stones and counts them in laid, and Answer reads away
 * that many move messages before it takes the next one as the reply. The last tests deal with the
 * separate thinking process.
 */
#include <sys/wait.h>

#include <csignal>
#include <set>

#include "Engine/Clock.h"
#include "GameLogic/BadukAiEngine/Globals.h"
#include "Opponent/GameEnd.h"
#include "Server/ComputerPlayers.h"
#include "Server/Profile.h"
#include "TestClient.h"

// Each of the ten levels plays one game against itself. All games draw from the same random
// numbers, so a change that uses more or fewer of them in one game can alter the games after it.
TEST(ComputerPlayers, PlaysWholeLegalGamesThatCanBeCounted) {
    std::mt19937 random(7);
    int settled = 0;
    for (int level : {0, 3, 6, 9, 12, 15, 18, 21, 24, 26}) {
        CBadukEngine board;
        board.GameStartSet(0);
        int colour = 1, passes = 0, moves = 0;
        // Colours alternate because 3 - colour turns 1 into 2 and 2 into 1. This also happens
        // after a pass, since continue still runs the loop's last part. The limit of 480 turns
        // stops a game that finds no end; passes is then below 2 and the check after the loop
        // reports it.
        for (; passes < 2 && moves < 480; ++moves, colour = 3 - colour) {
            const Choice choice = ChooseMove(board, colour, level, random);
            if (choice.x == 0) {
                ++passes;
                continue;
            }
            // Only two passes in a row end the game, so a stone starts the count again.
            passes = 0;
            ASSERT_EQ(board.CalcStone_Check(choice.x, choice.y, colour), STONE_ALLOWED) << "move " << moves;
            // A corner point has just two neighbours and is seldom worth a stone. One is accepted
            // here only if it ends an atari.
            const bool in_the_corner = (choice.x == 1 || choice.x == 19) && (choice.y == 1 || choice.y == 19);
            EXPECT_TRUE(!in_the_corner || EndsAtari(board, choice, colour)) << "thrown away, move " << moves;
            board.CalcAddStone(choice.x, choice.y, colour, true);
        }
        EXPECT_EQ(passes, 2) << "level " << level;
        // Passes are counted as moves too, so the two at the end are part of this number.
        EXPECT_GT(moves, 150) << "level " << level;
        settled += Is_Countable(board, 6, END_OPEN_POINTS);
    }
    // Up to three of the ten games may end in a position that cannot be counted yet.
    EXPECT_GE(settled, 7) << "a quick look may leave something open";
}

// Black can capture five stones, far from the last move.
TEST(ComputerPlayers, StrongerLevelsMissACaptureLessOften) {
    static constexpr int kLooks = 200;
    std::mt19937 random(7);
    CBadukEngine board;
    board.GameStartSet(0);
    // White gets five stones in row 10, columns 8 to 12. Black takes row 9 above them, row 11
    // below them except column 12, and then both ends, columns 7 and 13. The white stones are left
    // with one liberty, (12, 11), and that is the capture to be found.
    for (int x = 8; x <= 12; ++x) {
        board.CalcAddStone(x, 9, 1, true);
        if (x < 12) board.CalcAddStone(x, 11, 1, true);
        board.CalcAddStone(x, 10, 2, true);
    }
    board.CalcAddStone(7, 10, 1, true);
    board.CalcAddStone(13, 10, 1, true);
    // This stone has to be added last. Otherwise the last move would be one right beside the
    // capture.
    board.CalcAddStone(3, 17, 2, true);
    // Starting at -1 lets the weakest level find the capture in none of its looks, as 0 is still
    // greater. After that each level must do strictly better than the one before it.
    int before = -1;
    for (int level : {0, 9, 18, 26}) {
        int seen = 0;
        for (int i = 0; i < kLooks; ++i) seen += ChooseMove(board, 1, level, random) == Choice{12, 11};
        EXPECT_GT(seen, before) << "level " << level;
        before = seen;
    }
    // The loop leaves the count of level 26 here, which has to find the capture in all 200 looks.
    EXPECT_EQ(before, kLooks);
}

// The generator's best move is worth four times its second best, and lies far from the last move.
TEST(ComputerPlayers, StrongLevelsSeldomOverlookABigMove) {
    static constexpr int kLooks = 200;
    std::mt19937 random(7);
    CBadukEngine board;
    board.GameStartSet(0);
    // Thirteen stones: even columns get colour 1 in row 4, odd columns colour 2 in row 5. The last
    // one is (16, 4), twelve columns and eleven rows away from the best move at (4, 15).
    for (int x = 4; x <= 16; ++x) board.CalcAddStone(x, x % 2 == 0 ? 4 : 5, 1 + x % 2, true);
    // Fills the generator's global results by hand, so the test does not depend on how it judges
    // this board. The candidates lie side by side in row 15 from column 4 on.
    for (int i = 0; i < zavgo::BEST_MOVES; ++i) {
        zavgo::best_moves[i] = PointOf({4 + i, 15});
        zavgo::best_move_values[i] = i == 0 ? 40 : 10;
    }
    const Choice best = {4, 15};
    const auto seen = [&](int level) {
        int often = 0;
        for (int i = 0; i < kLooks; ++i) often += ChooseGenerated(board, best, 1, level, random) == best;
        return often;
    };
    // More than 150 of 200 looks must find the move at level 21, and fewer than 100 at
    // kFirstReader. Such wide bounds leave room for chance.
    EXPECT_GT(seen(21), kLooks * 3 / 4) << "4 dan";
    EXPECT_LT(seen(kFirstReader), kLooks / 2) << "9 kyu";
}

// A single person finds an opponent of equal strength, plays, and gets a rematch.
TEST(ComputerPlayers, FindsAnOpponentForOnePerson) {
    TestServer server({.computer_players = 4, .pace = 1});
    TestClient client(server);
    client.Join("device-one", "Mira");
    client.Send(MSG_AUTO_MATCH_REGIST_REQ, AUTO_MATCH_REGIST{});
    client.TakeMatch();
    EXPECT_EQ(client.match.players[1 - client.Seat()].rank, 18);
    client.start = client.Await<GAME_START_INFO>(MSG_GAME_START_NTF);
    Room& room = *server.GetWorld().rooms.at(client.match.room.info.room_number);
    int x = 3;
    for (int i = 0; i < 4; ++i) {
        // In seat 1 the person is white, so the opponent's move is read before the person's own.
        // In seat 0 the reply is read afterwards. The Await in between takes the person's own
        // move, which the server sends back. Each round thus reads two moves.
        if (client.Seat() == 1) client.Await(MSG_MOVE);
        // The opponent may have a stone there.
        while (room.board.CalcStone_Check(x, 1, client.Seat() + 1) != STONE_ALLOWED) ++x;
        client.Play(x, 1);
        client.Await(MSG_MOVE);
        if (client.Seat() == 0) client.Await(MSG_MOVE);
    }
    client.Send(MSG_GIVEUP_REQ, client.Request());
    EXPECT_EQ(client.Await<BADUK_ENDGAME>(MSG_GAME_END_NTF).rematch, 1);
    // Only the person asks. The computer player has to agree by itself before the new game can
    // start.
    client.Send(MSG_REMATCH_REQ, REMATCH{0, REMATCH_YES});
    EXPECT_EQ(client.Await<REMATCH>(MSG_REMATCH_NTF).answer, REMATCH_YES);
    client.Await(MSG_GAME_START_NTF);
}

// It does not matter what the missing opponent does instead of sitting down.
TEST(ComputerPlayers, TakesTheSeatOfAnOpponentWhoDoesNotCome) {
    TestServer server({.computer_players = 1, .pace = 3600});
    TestClient mira(server), noa(server);
    mira.Join("device-one", "Mira");
    const struct {
        const char* what;
        void (*act)(TestClient&);
    } cases[] = {
        {"stays away", [](TestClient&) {}},
        {"leaves", [](TestClient& noa) { noa.Send(MSG_ROOM_LEAVE_REQ, ROOM_USER{}); }},
        {"closes the app", [](TestClient& noa) { noa.Hang(); }},
    };
    for (const auto& one : cases) {
        SCOPED_TRACE(one.what);
        // Each round uses a new account, named Noas, Noal or Noac after the first letter of the
        // case, so nothing is carried over from the round before.
        noa.Join(std::string("device ") + one.what, std::string("Noa") + one.what[0]);
        const double since = Clock::Now();
        for (TestClient* client : {&mira, &noa}) client->Send(MSG_AUTO_MATCH_REGIST_REQ, AUTO_MATCH_REGIST{});
        noa.match = noa.Await<MATCH_INFO>(MSG_AUTO_MATCH_NTF);
        ASSERT_EQ(Str(noa.match.players[1 - noa.Seat()].nickname), "Mira");
        // Only Mira takes the match. Noa has merely read the message about it, so Noa's seat stays
        // empty.
        mira.TakeMatch();
        one.act(noa);
        mira.start = mira.Await<GAME_START_INFO>(MSG_GAME_START_NTF);
        EXPECT_LT(Clock::Now() - since, 10);
        // After Hang there is no connection left to read from. In the first case Noa never asked
        // to leave, and must still be told that the seat is gone.
        if (noa.IsOpen()) noa.Await(MSG_ROOM_LEAVE_RES);
        mira.Send(MSG_GIVEUP_REQ, mira.Request());
        mira.Send(MSG_ROOM_LEAVE_REQ, ROOM_USER{});
        mira.Await(MSG_ROOM_LEAVE_RES);
    }
}

// The room that the computer player leaves closes, and may be the next in the server's loop over all rooms.
TEST(ComputerPlayers, TakesASeatWhenItsOldRoomClosesWithIt) {
    TestServer server({.computer_players = 4, .pace = 3600});
    TestClient mira(server), noa(server);
    mira.Join("device-one", "Mira");
    noa.Join("device-two", "Noa");
    World& world = server.GetWorld();
    // Needs at least three hosts: two play a game, and the third watches it.
    std::vector<User*> hosts;
    for (const auto& [number, user] : world.users)
        if (user->account->is_computer && IsHost(*user)) hosts.push_back(user.get());
    // Puts off what the hosts do on their own, so that they do not disturb the rooms arranged
    // below.
    for (User* host : hosts) host->act_at = Clock::Now() + 100;
    // Mira blocks all computer players but hosts[2], so no other one can take the empty seat.
    Account& own = world.accounts.Change(*world.accounts.ByName("Mira"));
    for (const auto& [number, user] : world.users)
        if (user->account->is_computer && user.get() != hosts[2]) own.blocked.push_back(user->account->Key());

    const Room* opens =
        OpenRoom(world, *world.FindUser(mira.record.user_serial), *world.FindUser(noa.record.user_serial), {});
    Room* game = OpenRoom(world, *hosts[0], *hosts[1], {});
    // The order of the numbers matters: the loop must reach Mira's room first, while the room that
    // hosts[2] is going to leave still lies ahead of it.
    ASSERT_LT(opens->number, game->number);
    ASSERT_TRUE(EnterRoom(world, *hosts[2], game->number));
    // Once the game is over and both players have gone, hosts[2] is the last one in that room. Its
    // move to Mira's room is what closes the old one.
    EndGame(world, *game, 0, END_GIVEUP);
    for (int i : {0, 1}) LeaveRoom(world, *hosts[i], AWAY_LEFT);
    mira.TakeMatch();
    EXPECT_EQ(Str(mira.Await<GAME_START_INFO>(MSG_GAME_START_NTF).players[1].nickname), hosts[2]->account->Name());
}

namespace {

// A person against the weakest computer player
class ComputerGame : public testing::Test {
protected:
    void SetUp() override {
        client.Join("device-one", "Mira");
        StartMatch();
    }

    void StartMatch() {
        client.Send(MSG_AUTO_MATCH_REGIST_REQ, AUTO_MATCH_REGIST{});
        client.TakeMatch();
        client.start = client.Await<GAME_START_INFO>(MSG_GAME_START_NTF);
    }

    // Works only while the room of the latest match is open, because at() throws for a number that
    // is not there.
    Room& GetRoom() { return *server.GetWorld().rooms.at(client.match.room.info.room_number); }

    // Plays these stones, the person's last, so that it is the computer player's turn.
    void Lay(const std::vector<Choice>& computer, const std::vector<Choice>& person) {
        Room& room = GetRoom();
        for (const auto* stones : {&computer, &person})
            for (const Choice& stone : *stones) {
                // The turn is set by hand before each stone, because all stones of one side are
                // laid in a row and would otherwise be out of turn. Comparing the addresses tells
                // which list is being laid.
                room.turn = stones == &person ? client.Seat() : 1 - client.Seat();
                ASSERT_TRUE(PlayMove(server.GetWorld(), room, stone.x, stone.y));
                ++laid;
            }
    }

    // Must follow Lay, whose stones reach the client as move messages as well. They are read away
    // first, and laid is 0 afterwards, so a second call waits for a new move.
    GAME_MOVE Answer() {
        for (; laid > 0; --laid) client.Await(MSG_MOVE);
        return client.Await<GAME_MOVE>(MSG_MOVE);
    }

    // Gives full columns from row 1 to row 19: Columns(2, 9) is 8 * 19 = 152 stones.
    static std::vector<Choice> Columns(int from, int to) {
        std::vector<Choice> stones;
        for (int x = from; x <= to; ++x)
            for (int y = 1; y <= 19; ++y) stones.push_back({x, y});
        return stones;
    }

    // Declared before the client, which is built with it. Members are destroyed in reverse order,
    // so the client goes first.
    TestServer server{{.computer_players = 2}};
    TestClient client{server};
    int laid = 0;
};

}  // namespace

TEST_F(ComputerGame, AnswersAnAtariAtOnce) {
    // The computer player gets columns 14 to 18 and nine stones in row 10, columns 4 to 12, which
    // cut through the person's columns. The person's last stone at (3, 10) leaves these nine with
    // one liberty, (13, 10). Playing there joins them to column 14.
    std::vector<Choice> computer = Columns(14, 18), person = Columns(2, 13);
    for (int x = 4; x <= 12; ++x) computer.push_back({x, 10});
    std::erase_if(person, [](Choice stone) { return stone.y == 10 && stone.x > 2; });
    person.push_back({3, 10});
    Lay(computer, person);
    const double asked = Clock::Now();
    const GAME_MOVE move = Answer();
    EXPECT_EQ(std::pair(int{move.x}, int{move.y}), std::pair(13, 10));
    EXPECT_LT(Clock::Now() - asked, 1.3);
}

TEST_F(ComputerGame, PassesWhenNothingIsLeft) {
    // Columns 1 and 19 stay empty, and each touches stones of one colour only. A stone there would
    // fill a player's own points or be lost.
    Lay(Columns(2, 9), Columns(10, 18));
    EXPECT_EQ(client.Await<GAME_PASS>(MSG_PASS_NTF).seat, 1 - client.Seat());
}

// The generator judges the position, in the middle of a real game.
TEST_F(ComputerGame, ResignsAHopelessGame) {
    // The person's twelve columns keep 6 * 9 = 54 holes, in the odd columns from 7 to 17 and the
    // even rows. Against this wall the computer player has three stones.
    std::vector<Choice> person = Columns(6, 17);
    std::erase_if(person, [](Choice stone) { return stone.x > 6 && stone.y % 2 == 0 && stone.x % 2 == 1; });
    Lay({{2, 4}, {2, 10}, {2, 16}}, person);
    server.Run(10);  // a move or a pass
    // The person fills holes in column 7, which changes little, and gives the computer player up
    // to nine more turns. It needs several, since Decide does not resign on one or two bad
    // judgements.
    for (int y = 2; y <= 18 && GetRoom().stage == kPlaying; y += 2) {
        client.Play(7, y);
        server.Run(10);
    }
    const BADUK_ENDGAME end = client.Await<BADUK_ENDGAME>(MSG_GAME_END_NTF);
    EXPECT_EQ(end.end_kind, END_GIVEUP);
    EXPECT_EQ(end.winner, client.Seat() + 1);
}

TEST(ComputerPlayers, PlaysOnWhileThereIsHope) {
    // The leads are given to Decide one after another, and only the last deed counts. Four times
    // -50 after 200 moves means resigning, but a 3 in between starts the count again, and two more
    // are too few. A lead of -12 is not hopeless, 40 moves are too early even at -90, and with
    // nine handicap stones 100 moves are too early as well.
    const struct {
        size_t moves;
        int handicap;
        std::vector<float> leads;
        Deed last;
    } cases[] = {{200, 0, {-50, -50, -50, -50}, Deed::Resign}, {200, 0, {-50, -50, 3, -50, -50}, Deed::Move},
                 {240, 0, {-12, -12, -12, -12}, Deed::Move},   {40, 0, {-90, -90, -90, -90}, Deed::Move},
                 {100, 0, {-90, -90, -90, -90}, Deed::Resign}, {100, 9, {-90, -90, -90, -90}, Deed::Move}};
    for (const auto& [moves, handicap, leads, last] : cases) {
        // A new room for each case, so that judgements from the case before do not count.
        Room room;
        room.moves.resize(moves);
        room.handicap = handicap;
        room.turn = 1;
        Deed deed{};
        for (float lead : leads) deed = Decide(room, {.move = {4, 4}, .value = 10, .lead = lead});
        EXPECT_EQ(deed, last) << moves << " moves, " << handicap << " stones, " << leads.back();
    }
}

TEST_F(ComputerGame, ReturnsGreetingAndFarewellOnce) {
    const auto answers = [&](int code) {
        S_ROOM_CHAT_INFO chat{};
        chat.code = code;
        for (int i = 0; i < 2; ++i) {
            client.Send(MSG_ROOM_CHAT, chat);
            server.Run(3);
        }
        std::vector<int> kinds;
        // The person's own lines are left out by their seat. The answers are reduced to their
        // kind, so the computer player is free in its choice of words.
        while (client.Has(MSG_ROOM_CHAT))
            if (chat = client.Await<S_ROOM_CHAT_INFO>(MSG_ROOM_CHAT); chat.seat != client.Seat())
                kinds.push_back(chat.code < CHAT_FAREWELL ? CHAT_GREETING : CHAT_FAREWELL);
        return kinds;
    };
    EXPECT_EQ(answers(CHAT_GREETING + 1), std::vector<int>{CHAT_GREETING});
    client.Send(MSG_GIVEUP_REQ, client.Request());
    EXPECT_EQ(answers(CHAT_FAREWELL), std::vector<int>{CHAT_FAREWELL});
}

// Two games an evening for ten evenings. The server is started anew once.
TEST(ComputerPlayers, AMonthBringsManyOpponents) {
    const TestFolder folder;
    TestServer server({.data = folder.path, .pace = 3600});
    for (const int rank : {18, 9, 109}) {
        SCOPED_TRACE("rank " + std::to_string(rank));
        const std::string name = "Mira" + std::to_string(rank);
        TestClient(server).Join(name, name);
        std::map<std::string, int> met;
        for (int evening = 0; evening < 10; ++evening) {
            // Restarts before this evening's client connects. Whom the player has met must be
            // remembered from the data folder.
            if (evening == 5) server.Restart();
            TestClient client(server);
            client.Return(name);
            // The player resigns all twenty games. Without a fresh rank and fresh coins each
            // evening, the rank would drop, other opponents would become suitable, and the coins
            // could run out.
            server.Control("set " + name + " rank " + std::to_string(rank));
            server.Control("set " + name + " coins 9");
            for (int game = 0; game < 2; ++game) {
                client.Send(MSG_AUTO_MATCH_REGIST_REQ, AUTO_MATCH_REGIST{});
                client.TakeMatch();
                const USER_RECORD& opponent = client.match.players[1 - client.Seat()];
                // Ranks cannot be subtracted directly: a kyu rank gets smaller as a player
                // improves, a dan rank above 100 gets larger. LevelOf puts both on one scale.
                EXPECT_LE(std::abs(LevelOf(opponent.rank) - LevelOf(rank)), 2);
                ++met[Str(opponent.nickname)];
                client.Await(MSG_GAME_START_NTF);
                client.Send(MSG_GIVEUP_REQ, client.Request());
                client.Send(MSG_ROOM_LEAVE_REQ, ROOM_USER{});
                client.Await(MSG_ROOM_LEAVE_RES);
            }
        }
        // Twenty games with at most four against the same opponent already need five of them; six
        // are asked for.
        EXPECT_GE(met.size(), 6u);
        for (const auto& [opponent, games] : met) EXPECT_LE(games, 4) << opponent;
    }
}

// Otherwise a few beginners who lose would raise the rank of their opponent, and the next beginner would find none.
TEST_F(ComputerGame, AComputerPlayerWhoWaitsForPeopleGetsItsRankBack) {
    const Room& room = GetRoom();
    const int seat = 1 - client.Seat(), rank = room.seats[seat].account->record.rank;
    // Refers to the account and not to the room, because it is read again after the person has
    // left.
    const Account& host = *room.seats[seat].account;
    // The computer player wins nine times, stored directly without playing.
    for (int game = 0; game < 9; ++game) StoreResult(server.GetWorld(), room, seat, END_GIVEUP, 0);
    EXPECT_NE(host.record.rank, rank);
    client.Send(MSG_GIVEUP_REQ, client.Request());
    client.Send(MSG_ROOM_LEAVE_REQ, ROOM_USER{});
    server.Run(14);
    EXPECT_EQ(host.record.rank, rank);
}

TEST(ComputerPlayers, TopGamesGetASmallShareOfAProcessor) {
    static constexpr double kSeconds = 100;
    TestServer server({.top_games = 2});
    World& world = server.GetWorld();
    server.Run(kSeconds);
    clockid_t clock{};
    timespec used{};
    // The thinker is a process of its own, so its processor time has to be read from that
    // process's clock.
    ASSERT_EQ(clock_getcpuclockid(world.thinker.Process(), &clock), 0);
    clock_gettime(clock, &used);
    // The limit is 0.05 * 100 + 5 = 10 seconds. Fractions are dropped, so 9.9 seconds count as 9.
    EXPECT_LT(used.tv_sec, 0.05 * kSeconds + 5) << "and what its last thought may have cost";
    // A thinker that never ran would also pass the limit above, so this shows that it has worked.
    EXPECT_GT(world.thinker_rests_until, Clock::Now() - kSeconds) << "it has thought";
    int top_games = 0;
    for (const auto& [number, room] : world.rooms) {
        if (!room->top_game) continue;
        ++top_games;
        EXPECT_EQ(room->seats[0].account->record.rank, 109);
    }
    EXPECT_EQ(top_games, 2);
}

TEST(ComputerPlayers, AThinkerThatDiesOrHangsIsReplaced) {
    Clock::TakeInHand();
    Thinker thinker;
    const auto thinks = [&] {
        thinker.Ask({}, "Noa and Otto");
        thinker.Await();
        const auto answer = thinker.Take();
        return answer && answer->thought.move.x != 0;
    };
    // Four kills in a row show that replacing works repeatedly. SIGSTOP leaves a process that
    // exists but does not answer.
    for (int signal : {SIGKILL, SIGKILL, SIGKILL, SIGKILL, SIGTERM, SIGSTOP}) {
        ASSERT_TRUE(thinks());
        kill(thinker.Process(), signal);
        // Waits until the signal has taken effect, so that the next question surely meets a dead
        // or stopped process. WNOWAIT leaves the exit status in place, so the Thinker can still
        // collect it and learn how its process ended.
        waitid(P_PID, thinker.Process(), nullptr, WEXITED | WSTOPPED | WNOWAIT);
        testing::internal::CaptureStderr();
        thinker.Ask({}, "Noa and Otto");
        Clock::Step(61 * Clock::Speed());
        EXPECT_FALSE(thinker.Take());
        const std::string log = testing::internal::GetCapturedStderr();
        EXPECT_NE(log.find("at move 1 of Noa and Otto"), std::string::npos) << log;
        EXPECT_EQ(log.find("(signal 15)") != std::string::npos, signal == SIGTERM) << log;
        Clock::Step(2);
    }
    EXPECT_TRUE(thinks());
}
