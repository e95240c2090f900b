/*
 * Builds filled-in server records, so that a test names just the values it cares about. Each
 * builder starts from a value-initialised record, sets some fields, lets Put fill in the texts and
 * returns the record by value, so fields that are not mentioned stay zero and no two rows share
 * state.
 */
#pragma once

#include <string>

#include "State/Records.h"

// Rows of the lobby's lists, as the server sends them

inline MYFRIEND_REGIST_INFO FriendRow(const std::string& name, int state = FRIEND_ONLINE, int room = -1) {
    MYFRIEND_REGIST_INFO user{};
    Put(user.user_id, "id-" + name);
    Put(user.nickname, name);
    user.rank = 12;
    // Any room from 0 up puts the friend in a game; the default of -1 leaves the friend outside.
    user.state = static_cast<uint8_t>(state);
    user.in_game = room >= 0;
    user.room_number = room;
    user.avatar = {21, 2, 1, 3, 4, 0, 0, 0};
    return user;
}

// Black has won by 6.5 points.
inline GIBOLIST_SET_2 ServerGame(const std::string& black, const std::string& moves = ";B[dd];W[pp]") {
    GIBOLIST_SET_2 game{};
    Put(game.black_id, black);
    Put(game.black_name, black);
    Put(game.white_id, "Wim");
    Put(game.white_name, "Wim");
    game.black_rank = game.white_rank = 109;
    // The last digit names the winner, 1 for black, and the rest tells how the game ended. The
    // margin below is in tenths: 65 for 6.5 points.
    game.result_code = 10 * END_COUNT + 1;
    game.komi = 6.5f;
    game.margin = 65;
    game.time = {2024, 11, 0, 28, 20, 48, 0, 0};
    Put(game.sgf, "(;GM[1]SZ[19]" + moves + ")");
    return game;
}

// Rows of black and of white stones, all of them alive
inline std::string FullBoard() {
    // The code of 'a' is 97, so odd rows are black: ten black rows and nine white ones. Columns a
    // and s stay empty, which leaves each row of 17 stones a liberty at both ends. The colours do
    // not alternate from move to move.
    std::string moves;
    for (char y = 'a'; y <= 's'; ++y)
        for (char x = 'b'; x <= 'r'; ++x) moves += std::string(y % 2 ? ";B[" : ";W[") + x + y + "]";
    return moves;
}

inline S_USERGIBO_INFO GoldEntry(int number, const std::string& black, int winner = 1, int end_kind = END_COUNT) {
    S_USERGIBO_INFO entry{};
    entry.number = number;
    Put(entry.black_name, black);
    Put(entry.white_name, "Wim");
    entry.black_rank = entry.white_rank = 5;
    entry.komi = 6;
    entry.winner = static_cast<uint8_t>(winner);
    entry.end_kind = entry.end_kind_2 = static_cast<uint8_t>(end_kind);
    entry.move_count = 248;
    entry.margin = 125;
    entry.time = {2024, 11, 0, 28, 20, 48, 0, 0};
    return entry;
}

template <class ROW>
ROW Ranker(const std::string& name) {
    ROW row{};
    Put(row.name, name);
    return row;
}
