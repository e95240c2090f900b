#pragma once

#include "GameLogic/GameRecord.h"
#include "State/AccountRecords.h"
#include "State/LobbyRecords.h"
#include "State/RoomRecords.h"

// The fixed records that client and server exchange: little-endian, packed, the same structs on both sides. Bytes
// called pad_… are written as 0 and never read. Texts are read with Str(field) and written with Put(field, text).
// Rank codes: 1..18 kyu (18 the weakest), 101..109 dan. Seats and colours: black first.

inline constexpr int CLIENT_VERSION = 1002;   // the login server's first word must carry it
inline constexpr int PROTOCOL_VERSION = 293;  // LOGIN_REQ carries it; the title shows "Ver 1002-293"
inline constexpr int LOGIN_PORT = 52030;
inline constexpr int LIST_PAGE = 300;         // users or rooms in one page of a list
inline constexpr int USER_NUMBER_MAX = 2000;  // user numbers run from 1
inline constexpr int ROOM_NUMBER_MAX = 799;   // room numbers run from 1

enum END_KIND { END_DRAW = 2, END_GIVEUP, END_COUNT, END_TIME, END_LINE, END_DECISION, END_VOID };
enum GAME_KIND { GAME_ONLINE = 0, GAME_COMPUTER = 2, GAME_RECEIVED = 3 };
enum ROOM_TYPE { ROOM_NORMAL = 0, ROOM_TITLE_MATCH = 4 };
enum CHANGE_KIND { CHANGE_INSERT = 0, CHANGE_DELETE = 1, CHANGE_UPDATE = 2 };  // rooms also: 6 delete, 3 and 4 update
enum ITEM_KIND { ITEM_ESTIMATE = 1, ITEM_JOSEKI_DRILL = 4, ITEM_INSTALL = 7 };
enum AWAY_KIND { AWAY_APP = 0, AWAY_CALL = 1, AWAY_NETWORK = 2, AWAY_LEFT = 3 };  // stage of a lost line
enum GAME_STAGE { STAGE_OPENING, STAGE_MIDDLE, STAGE_END, STAGE_COUNTING };       // ROOM_MOD_INFO.grade
enum CONNECTION_STATE { CONNECTION_UP = 1, CONNECTION_LOST = 2 };                 // PLAYER_STATE.connection
enum USER_FLAG { USER_WAITS = 0x08, USER_HIDDEN = 0x10, USER_PLAYS = 0x40 };      // SMALLUSERINFO.flags
enum CHAT_CODE { CHAT_GREETING = 1, CHAT_FAREWELL = 101, CHAT_CHOICES = 4 };  // the first of each kind, and how many

// What the server answers
enum LOGIN_RESULT {  // LOGIN_FAIL.code
    LOGIN_UNKNOWN = 1,
    LOGIN_NOT_VALID = 2,
    LOGIN_BLOCKED = 3,
    LOGIN_FULL = 4,
    LOGIN_IN_SERVICE = 5,
    LOGIN_AGAIN = 6,
    LOGIN_DEVICE_BLOCKED = 7,
    LOGIN_REFUSED = 8,
    LOGIN_NO_ACCOUNT = 10,
    LOGIN_ELSEWHERE = 14,
    LOGIN_NO_DEVICE = 41,
    LOGIN_OLD_CLIENT = 101,
};
enum PLAIN_RESULT { PLAIN_NO = 0, PLAIN_YES = 1 };  // of joining, a nickname, a password, a report
enum SYNC_RESULT { SYNC_TAKEN_OVER = 1, SYNC_NO_PASSWORD = 10, SYNC_WRONG = -3 };
enum MATCH_REFUSAL { MATCH_TOO_FEW_COINS = -1, MATCH_IN_GAME = -2, MATCH_CLOSED = -3, MATCH_PAUSED = -21 };
enum REMATCH_ANSWER { REMATCH_OPEN = 0, REMATCH_YES = 1, REMATCH_NO = -1, REMATCH_IMPOSSIBLE = -2 };
