/*
 * Prepares Config for a room before a screen opens, and builds the records with which a test moves
 * the game along. A test opens its screen, calls Enter for the moves so far and Play for each
 * later one. Nothing here remembers the position between calls, so the turn flags are worked out
 * from the arguments alone.
 */
#pragma once

#include "ScreenTest.h"

// A screen in room 5, where Anna has black and Bram white. The test is the server that tells of their game.
class RoomTest : public ScreenTest {
protected:
    void SetUp() override {
        ScreenTest::SetUp();
        Config().own.user_serial = 9;
        Config().own.coins = 20;
        Config().limits.game_cost = 1;
        Config().match.room.info.room_number = 5;
        USER_RECORD* players = Config().match.players;
        Put(players[0].nickname, "Anna");
        Put(players[1].nickname, "Bram");
        players[0].rank = 3;
        players[1].rank = 101;
        for (int seat : {0, 1}) {
            players[seat].user_key = 70 + seat;
            // The serials become 7 and 8. Neither is the user's own 9, so the user starts out as
            // no player of this game.
            players[seat].user_serial = 7 + seat;
            players[seat].seat = static_cast<int8_t>(seat);
        }
    }

    static PLAYER_STATE State(bool black, bool turn) {
        PLAYER_STATE state{};
        state.connection = CONNECTION_UP;
        state.is_black = black;
        state.turn = turn;
        state.seconds = 300;
        state.periods = 3;
        return state;
    }

    // The screen comes into a game in which these moves have been made, black first; points count from 1.
    void Enter(const std::vector<std::pair<int, int>>& points, int handicap = 0) {
        // Black has the even indices, so an odd count such as 3 leaves white to move. The handicap
        // does not enter into it.
        const bool white = points.size() % 2 == 1;
        GAME_CONTINUE game{};
        game.states[0] = State(true, !white);
        game.states[1] = State(false, white);
        game.rules.lines = 19;
        Tell(MSG_GAME_CONTINUE_NTF, game);
        GAME_MOVES_HEAD head{};
        head.move_count = static_cast<int32_t>(points.size());
        head.handicap = static_cast<uint8_t>(handicap);
        CCommMsg message(MSG_GAME_MOVES_NTF);
        // The length counts the head and four bytes a move, so it must change along with BDTURN.
        message.Push(int32_t{0}).Push(int32_t(sizeof head + 4 * points.size())).Push(head);
        for (size_t i = 0; i < points.size(); ++i)
            message.Push(BDTURN{uint8_t(i % 2), uint8_t(points[i].first), uint8_t(points[i].second), 0});
        Tell(message.Push(int32_t{0}));
    }

    void Play(int color, int x, int y) {
        GAME_MOVE move{};
        move.color = static_cast<uint8_t>(color);
        move.x = static_cast<uint8_t>(x);
        move.y = static_cast<uint8_t>(y);
        // Color 0 is black here: after its move only white's turn flag is set.
        move.states[0] = State(true, color == 1);
        move.states[1] = State(false, color == 0);
        Tell(MSG_MOVE, move);
    }

    static BADUK_ENDGAME End(int kind) {
        BADUK_ENDGAME end{};
        end.winner = 2;
        end.end_kind = kind;
        end.white_score = 65;
        Put(end.black_name, "Anna");
        Put(end.white_name, "Bram");
        return end;
    }
};
