/*
 * Exercises computer play at three levels: the move chooser on a bare board, a server whose house
 * players meet a single client, and a Thinker that works in a child process. The first and last
 * tests ask CalcStone_Check about the chosen moves, where 0 means that the move can be played.
 */
#include <unistd.h>

#include <csignal>

#include "Server/ChooseMove.h"
#include "Server/Count.h"
#include "Server/Room.h"
#include "Server/Thinker.h"
#include "TestClient.h"

TEST(House, PlaysAWholeLegalGameThatCanBeCounted) {
    std::mt19937 random(7);
    CBadukEngine board;
    board.GameStartSet(0);
    int colour = 1, passes = 0, moves = 0;
    // A pass uses up a move too, and a stone resets the count, so only two passes in a row end the
    // game. The limit of 480 stops a game that never ends, and the check for two passes then
    // fails.
    for (; passes < 2 && moves < 480; ++moves, colour = 3 - colour) {
        const Choice choice = ChooseMove(board, colour, 18, random);
        if (choice.x == 0) {
            ++passes;
            continue;
        }
        passes = 0;
        ASSERT_EQ(board.CalcStone_Check(choice.x, choice.y, colour), 0) << "move " << moves;
        board.CalcAddStone(choice.x, choice.y, colour, true);
    }
    EXPECT_EQ(passes, 2);
    EXPECT_GT(moves, 150);
    EXPECT_TRUE(IsSettled(board, 6));
}

// One person alone finds an opponent of his strength, plays, and gets a second game.
TEST(House, FindsAnOpponentForOnePerson) {
    TestServer server({.house_players = 4, .pace = 1});
    TestClient client(server);
    client.Join("device-one", "Mira");
    client.Send(MSG_AUTO_MATCH_REGIST_REQ, AUTO_MATCH_REGIST{});
    client.TakeMatch();
    EXPECT_EQ(client.match.players[1 - client.Seat()].rank, 18);
    client.start = client.Await<GAME_START_INFO>(MSG_GAME_START_NTF);
    // The client also hears its own move, so each round takes two MSG_MOVE: in seat 1 the
    // opponent's comes first, in seat 0 the reply comes last.
    for (int x = 3; x <= 6; ++x) {
        if (client.Seat() == 1) client.Await(MSG_MOVE);
        client.Play(x, 1);
        client.Await(MSG_MOVE);
        if (client.Seat() == 0) client.Await(MSG_MOVE);
    }
    client.Send(MSG_GIVEUP_REQ, client.Request());
    EXPECT_EQ(client.Await<BADUK_ENDGAME>(MSG_GAME_END_NTF).rematch, 1);
    client.Send(MSG_REMATCH_REQ, REMATCH{0, 1});
    EXPECT_EQ(client.Await<REMATCH>(MSG_REMATCH_NTF).answer, 1);
    client.Await(MSG_GAME_START_NTF);
}

// The move generator answers from a process of its own, and from a new one when that has died.
TEST(House, ThinksBesideTheServer) {
    Room room;
    room.board.GameStartSet(0);
    const auto play = [&](int x, int y) {
        room.board.CalcAddStone(x, y, room.turn + 1, true);
        // The board counts from 1 and the record from 0, so a stone at 4, 4 is stored as 3, 3.
        room.moves.push_back({static_cast<uint8_t>(room.turn + 1), static_cast<uint8_t>(x - 1),
                              static_cast<uint8_t>(y - 1), 0});
        room.turn = 1 - room.turn;
    };
    for (const auto& [x, y] : {std::pair{4, 4}, {16, 16}, {16, 4}, {4, 16}, {3, 14}}) play(x, y);
    Thinker thinker;
    for (int process = 0; process < 2; ++process) {
        Choice choice;
        thinker.Ask(room, 2);
        for (int i = 0; i < 2000 && !thinker.Take(room, choice); ++i) usleep(10000);
        ASSERT_NE(choice.x, 0);
        EXPECT_EQ(room.board.CalcStone_Check(choice.x, choice.y, 2), 0);
        // Take is called until the death is noticed, or the second Ask could still go to the
        // killed process.
        kill(thinker.Process(), SIGKILL);
        while (thinker.Process() > 0) thinker.Take(room, choice);
    }
}
