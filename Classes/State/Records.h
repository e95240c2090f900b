#pragma once

#include "GameLogic/GameRecord.h"
#include "State/AccountRecords.h"
#include "State/Answers.h"
#include "State/LobbyRecords.h"
#include "State/Offers.h"
#include "State/RoomRecords.h"

// The fixed records that client and server exchange: little-endian, packed, the same structs on both sides. Bytes
// called pad_… are written as 0 and never read. Texts are read with Str(field) and written with Put(field, text).
// The numbers after a struct's name are the messages that carry it (MessageIds.h); the number after a field is its
// offset. Rank codes: see Rank.h. Seats and colours: black first.

inline constexpr int CLIENT_VERSION = 1002;   // the login server's first message must name the same version
inline constexpr int PROTOCOL_VERSION = 293;  // sent in LOGIN_REQ; the title shows "Ver 1002-293"
inline constexpr int LOGIN_PORT = 52030;
inline constexpr int LIST_PAGE = 300;         // users or rooms in one page of a list
inline constexpr int USER_NUMBER_MAX = 2000;  // user numbers run from 1
inline constexpr int ROOM_NUMBER_MAX = 799;   // room numbers run from 1

enum ACCOUNT_TYPE { ACCOUNT_PLAIN = 0, ACCOUNT_ALL_THEMES = 10, ACCOUNT_FREE_GAMES = 11 };  // from the wheel, for a day
enum MEMBER_GRADE { MEMBER_NONE, MEMBER_BASIC, MEMBER_BRONZE, MEMBER_SILVER, MEMBER_GOLD };
enum END_KIND { END_DRAW = 2, END_GIVEUP, END_COUNT, END_TIME, END_CONNECTION, END_DECISION, END_VOID };
enum GAME_KIND { GAME_ONLINE = 0, GAME_COMPUTER = 2, GAME_RECEIVED = 3 };
enum ROOM_TYPE { ROOM_NORMAL = 0, ROOM_TITLE_MATCH = 4, ROOM_SET_APART = 5 };
enum ROOM_KIND { ROOM_MASTERS = 10 };                                          // listed with the games of 9 dan
enum CHANGE_KIND { CHANGE_INSERT = 0, CHANGE_DELETE = 1, CHANGE_UPDATE = 2 };  // rooms: 6 deletes too, 3 and 4 update
enum ITEM_KIND { ITEM_ESTIMATE = 1, ITEM_JOSEKI_DRILL = 4, ITEM_INSTALL = 7 };
enum AWAY_KIND { AWAY_APP = 0, AWAY_CALL = 1, AWAY_NETWORK = 2, AWAY_LEFT = 3 };       // also CONNECTION_CHANGE.stage
enum GAME_STAGE { STAGE_OPENING, STAGE_MIDDLE, STAGE_END, STAGE_COUNTING };            // ROOM_MOD_INFO.grade
enum CONNECTION_STATE { CONNECTION_UP = 1, CONNECTION_LOST = 2 };                      // PLAYER_STATE.connection
enum USER_FLAG { USER_WAITS = 0x08, USER_HIDDEN = 0x10, USER_PLAYS = 0x40 };           // SMALLUSERINFO.flags
enum FRIEND_STATE : int { FRIEND_OFFLINE, FRIEND_ONLINE, FRIEND_PLAYS, FRIEND_AWAY };  // MYFRIEND_REGIST_INFO.state
enum REQUESTS_FROM { FROM_EVERYBODY, FROM_FRIENDS, FROM_NOBODY };                      // USER_RECORD.friend_option
enum INVITED_COLOR { COLOR_DRAWN, COLOR_BLACK, COLOR_WHITE };                          // S_FRIEND_MATCH_INFO.color
enum REGIST_KIND { BY_NICKNAME = 1, BY_ID = 2 };              // FRIEND_REGIST.kind: 1 to add or block, 2 to undo that
enum AVATAR_KIND { AVATAR_DRAWN = 1, AVATAR_ANIMAL = 2 };     // the picture shown for a player
inline constexpr int ANIMALS = 12, ANIMAL_BEHIND_FACE = 100;  // in USER_RECORD.animal_avatar: 1..12, and 101..112
enum CHAT_CODE { CHAT_GREETING = 1, CHAT_FAREWELL = 101, CHAT_CHOICES = 4 };  // the first of each kind, and how many
enum TICKER_KIND {                                                            // S_TOTAL_NOTICE_MSG.kind
    TICKER_TEXT,
    TICKER_URGENT,
    TICKER_TOP_GAME,
    TICKER_PRIZE,
    TICKER_HOLDER_ONLINE,
    TICKER_DAN_GAME,
    TICKER_TITLE_TAKEN,
    TICKER_TITLE_LOST,
    TICKER_OTHER_GAME,
};
