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

// Terms that the app shows and the server applies
inline constexpr int FRIENDS_MAX = 30;
inline constexpr int FAME_TITLES = 10;
inline constexpr int RECORD_PAGE = 30;        // games in one page of a list
inline constexpr int RECORD_PRICE = 5;        // coins for sending one to a friend
inline constexpr int THEME_PRICE = 10;        // coins
inline constexpr int REVERSES_A_DAY = 3;      // losses that can be taken back
inline constexpr int DETAILS_GAMES_MIN = 10;  // before a player has a detailed record

enum ACCOUNT_TYPE { ACCOUNT_PLAIN = 0, ACCOUNT_ALL_THEMES = 10, ACCOUNT_FREE_GAMES = 11 };  // the wheel's, for a day
enum MEMBER_GRADE { MEMBER_NONE, MEMBER_BASIC, MEMBER_BRONZE, MEMBER_SILVER, MEMBER_GOLD };
enum SHOP_LAYOUT { SHOP_LAYOUT_B = 2 };  // those before it sell set A, those after it nothing
enum END_KIND { END_DRAW = 2, END_GIVEUP, END_COUNT, END_TIME, END_LINE, END_DECISION, END_VOID };
enum GAME_KIND { GAME_ONLINE = 0, GAME_COMPUTER = 2, GAME_RECEIVED = 3 };
enum ROOM_TYPE { ROOM_NORMAL = 0, ROOM_TITLE_MATCH = 4, ROOM_SET_APART = 5 };
enum ROOM_KIND { ROOM_MASTERS = 10 };                                          // listed with the games of 9 dan
enum CHANGE_KIND { CHANGE_INSERT = 0, CHANGE_DELETE = 1, CHANGE_UPDATE = 2 };  // rooms also: 6 delete, 3 and 4 update
enum ITEM_KIND { ITEM_ESTIMATE = 1, ITEM_JOSEKI_DRILL = 4, ITEM_INSTALL = 7 };
enum AWAY_KIND { AWAY_APP = 0, AWAY_CALL = 1, AWAY_NETWORK = 2, AWAY_LEFT = 3 };  // stage of a lost line
enum GAME_STAGE { STAGE_OPENING, STAGE_MIDDLE, STAGE_END, STAGE_COUNTING };       // ROOM_MOD_INFO.grade
enum CONNECTION_STATE { CONNECTION_UP = 1, CONNECTION_LOST = 2 };                 // PLAYER_STATE.connection
enum USER_FLAG { USER_WAITS = 0x08, USER_HIDDEN = 0x10, USER_PLAYS = 0x40 };      // SMALLUSERINFO.flags
enum CHAT_CODE { CHAT_GREETING = 1, CHAT_FAREWELL = 101, CHAT_CHOICES = 4 };  // the first of each kind, and how many
enum TICKER_KIND {                                                            // S_TOTAL_NOTICE_MSG.kind
    TICKER_TEXT,
    TICKER_URGENT,
    TICKER_TOP_GAME,
    TICKER_PRIZE,
    TICKER_HOLDER_ON_LINE,
    TICKER_DAN_GAME,
    TICKER_TITLE_TAKEN,
    TICKER_TITLE_LOST,
    TICKER_OTHER_GAME,
};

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
enum PLAIN_RESULT { PLAIN_FAILED = -1, PLAIN_NO = 0, PLAIN_YES = 1 };  // of most requests
enum SYNC_RESULT { SYNC_TAKEN_OVER = 1, SYNC_NO_PASSWORD = 10, SYNC_WRONG = -3 };
enum SYNC_REFUSAL { SYNC_NOT_NOW = -11, SYNC_MOVED_RECENTLY = -12, SYNC_IN_USE = -13 };
enum QUEUE_RESULT { QUEUE_FOLLOWS = 0, QUEUE_CLOSED = -1, QUEUE_NO_HOLDER = -2 };  // TITLE_QUEUE.result
enum ITEM_RESULT { ITEM_REFUSED, ITEM_TOOK_COIN, ITEM_ENDS_BOOKING, ITEM_TOOK_COUNTING_COIN = 10 };  // ITEM_USE.value
enum MATCH_REFUSAL { MATCH_TOO_FEW_COINS = -1, MATCH_IN_GAME = -2, MATCH_CLOSED = -3, MATCH_PAUSED = -21 };
enum REMATCH_ANSWER { REMATCH_OPEN = 0, REMATCH_YES = 1, REMATCH_NO = -1, REMATCH_IMPOSSIBLE = -2 };
