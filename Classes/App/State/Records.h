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
