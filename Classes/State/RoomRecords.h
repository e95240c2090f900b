#pragma once

#include <cstddef>
#include <cstdint>

#include "State/AccountRecords.h"

// Lists of rooms, the room and the game played in it. Records.h explains the format and the numbers.

#pragma pack(push, 1)
// clang-format off

// ---- lists and rooms ----

struct LIST_REQ {                      // 144, 147
    int32_t after;                     // 0    0, or the number of the last record on the previous page
    int32_t page;                      // 4    300
};
static_assert(sizeof(LIST_REQ) == 8);

struct ROOM_MOD_INFO {                 // 127, 131; start of MATCH_ROOM
    uint16_t room_number;              // 0    1..799
    uint8_t pad_2[3];
    uint8_t grade;                     // 5    stage: 0 opening, 1 middle, 2 endgame, 3 counting
    uint8_t pad_6[2];
    char    name_1[32];                // 8    black
    char    name_2[32];                // 40   white
    uint16_t occupants;                // 72   two players and the spectators
    uint8_t pad_74[2];
    uint8_t rank_1;                    // 76   must not be 0: otherwise no list shows the room
    uint8_t rank_2;                    // 77
    uint8_t pad_78[2];
    uint8_t rated;                     // 80   1 rated, 0 friendly
    uint8_t pad_81[4];
    uint8_t second_first;              // 85   1: lists show player 2 first
    uint8_t pad_86[4];
    uint8_t room_type;                 // 90   ROOM_TYPE
    uint8_t room_kind;                 // 91   ROOM_KIND
    uint8_t pad_92[2];
    uint8_t title_1;                   // 94   0 none, 1..5 stars, 10 x fame title + 0..9
    uint8_t title_2;                   // 95
};
static_assert(sizeof(ROOM_MOD_INFO) == 96);

struct ROOM_CHANGE {                   // entry of 131
    uint8_t operation;                 // 0    CHANGE_KIND
    uint8_t pad_1[7];
    ROOM_MOD_INFO room;                // 8
};
static_assert(sizeof(ROOM_CHANGE) == 104);

struct ROOM_MOD_INFO_MINI {
    uint16_t room_number;              // 0
    uint16_t occupants;                // 2
    uint8_t pad_4;
    uint8_t grade;                     // 5
    uint8_t second_first;              // 6
    uint8_t pad_7;
};
static_assert(sizeof(ROOM_MOD_INFO_MINI) == 8);

struct ROOMMODINFO_MINI {              // entry of 209 (staged mode only)
    uint8_t operation;                 // 0
    uint8_t pad_1[2];
    uint8_t room_type;                 // 3
    ROOM_MOD_INFO_MINI room;           // 4
};
static_assert(sizeof(ROOMMODINFO_MINI) == 12);

struct ROOM_USER {                     // 150, 155
    int32_t room_number;               // 0
    int32_t user_serial;               // 4
};
static_assert(sizeof(ROOM_USER) == 8);

struct MATCH_ROOM {                    // room part of the match record
    ROOM_MOD_INFO info;                // 0
    uint8_t pad_96[6];
    uint16_t since_pass;               // 102  moves and passes since the first pass, 0 when none
    uint8_t game_block[64];            // 104  comes back in GAME_REQ: the server's token for the room
    uint8_t pad_168[128];
};
static_assert(sizeof(MATCH_ROOM) == 296);

struct MATCH_INFO {                    // 1104; CConfigInfo keeps the one of the room entered last
    MATCH_ROOM room;                   // 0
    USER_RECORD players[2];            // 296  black first
    uint8_t pad_792[8];
};
static_assert(sizeof(MATCH_INFO) == 800);
static_assert(offsetof(MATCH_INFO, players) == 296);

struct ROOM_ENTER_INFO {               // 151: MATCH_INFO with 4 bytes more in the middle and 8 fewer at the end
    MATCH_ROOM room;                   // 0
    uint8_t pad_296[4];
    USER_RECORD players[2];            // 300
};
static_assert(sizeof(ROOM_ENTER_INFO) == 796);
static_assert(offsetof(ROOM_ENTER_INFO, players) == 300);

struct AUTO_MATCH_REGIST {             // 1184 (both ways), 1224
    int32_t user_serial;               // 0    in the server's refusal: -1, -2, -3, -21
    int32_t zero;                      // 4
};
static_assert(sizeof(AUTO_MATCH_REGIST) == 8);

struct AUTO_MATCH_DELETE {             // 1185, 1225
    int32_t user_serial;               // 0
    uint8_t pad_4[4];
    char    nickname[32];              // 8
    uint8_t pad_40[32];
};
static_assert(sizeof(AUTO_MATCH_DELETE) == 72);

struct LAST_GAME_RES {                 // 1109
    int32_t found;                     // 0    1: an unfinished game waits
    uint8_t pad_4[8];
    int32_t room_number;               // 12
    uint8_t pad_16[112];
};
static_assert(sizeof(LAST_GAME_RES) == 128);

struct S_ROOM_VIEWER_INFO {            // entry of 203
    char    nickname[32];              // 0
    uint8_t rank;                      // 32
    uint8_t pad_33[7];
    int32_t games;                     // 40
    int32_t wins;                      // 44
};
static_assert(sizeof(S_ROOM_VIEWER_INFO) == 48);

// ---- the game ----

struct PLAYER_STATE {                  // entry 0 black, entry 1 white, always
    uint8_t connection;                // 0    1 connected, 2 disconnected
    uint8_t pad_1[2];
    uint8_t turn;                      // 3    1: to move, this clock runs
    uint8_t is_black;                  // 4    entry 0: 1, entry 1: 0
    uint8_t overtime;                  // 5    1: main time used up
    uint8_t pad_6[2];
    int32_t seconds;                   // 8    left of the main time or of the running period
    uint8_t pad_12[6];
    uint16_t periods;                  // 18   overtime periods left
    uint16_t period_seconds;           // 20   length of one period, shown with " s"
    uint8_t pad_22[10];
};
static_assert(sizeof(PLAYER_STATE) == 32);

struct ROOM_RULES {                    // in 1114 and 1107
    int32_t game_kind;                 // 0    GAME_ONLINE
    uint8_t komi;                      // 4    whole part: 6, or 0 with a handicap code of 1 or more
    uint8_t period_seconds;            // 5    goes into the saved record
    uint8_t periods;                   // 6    goes into the saved record
    uint8_t lines;                     // 7    19: the saved record takes its board size from here
    int32_t main_seconds;              // 8
    char    room_text[20];             // 12   at most 19 bytes; copies take 24, so pad_32 stays 0
    uint8_t pad_32[4];
};
static_assert(sizeof(ROOM_RULES) == 36);

struct GAME_START_INFO {               // 1114
    uint16_t room_number;              // 0
    uint16_t game_id;                  // 2    comes back in GAME_REQ
    uint8_t pad_4[4];
    USER_RECORD players[2];            // 8    black first
    PLAYER_STATE states[2];            // 504
    uint8_t game_kind;                 // 568  = rules.game_kind
    uint8_t komi;                      // 569  = rules.komi
    uint8_t handicap;                  // 570  0 even, 1 no komi, 2..9 stones
    uint8_t pad_571[5];
    ROOM_RULES rules;                  // 576
    uint8_t pad_612[4];
};
static_assert(sizeof(GAME_START_INFO) == 616);
static_assert(offsetof(GAME_START_INFO, states) == 504);
static_assert(offsetof(GAME_START_INFO, rules) == 576);

struct GAME_CONTINUE {                 // 1107
    uint8_t pad_0[8];
    PLAYER_STATE states[2];            // 8
    ROOM_RULES rules;                  // 72
};
static_assert(sizeof(GAME_CONTINUE) == 108);

struct GAME_MOVES_HEAD {               // 1117: int32, int32 length, this head, BDTURN x move_count, int32
    uint8_t pad_0[364];
    int32_t move_count;                // 364  stones only, no passes
    uint8_t pad_368[5];
    uint8_t handicap;                  // 373  as GAME_START_INFO.handicap
    uint8_t pad_374[6];
};
static_assert(sizeof(GAME_MOVES_HEAD) == 380);

struct GAME_MOVE {                     // 1115, both ways
    int32_t user_serial;               // 0    the mover
    int32_t room_number;               // 4
    int32_t seat;                      // 8
    uint8_t pad_12[20];
    uint8_t color;                     // 32   0 black, 1 white
    uint8_t x;                         // 33   from 1, left to right
    uint8_t y;                         // 34   from 1, top to bottom
    uint8_t pad_35[37];
    PLAYER_STATE states[2];            // 72   zero from the client
};
static_assert(sizeof(GAME_MOVE) == 136);

struct GAME_REQ {                      // 1118, 1120; 1121 adds an int32 room number
    int32_t game_id;                   // 0    GAME_START_INFO.game_id
    int32_t room_number;               // 4
    int32_t user_serial;               // 8
    int32_t seat;                      // 12
    uint64_t user_key;                 // 16
    uint8_t pad_24[64];
    uint8_t game_block[64];            // 88   MATCH_ROOM.game_block
    int32_t seat_2;                    // 152  = seat
    uint8_t one;                       // 156  1
    uint8_t pad_157[3];
};
static_assert(sizeof(GAME_REQ) == 160);

struct GAME_PASS {                     // 1119
    uint8_t pad_0[8];
    int32_t seat;                      // 8    of the player who passed
    uint8_t pad_12[12];
    char    nickname[32];              // 24   of the player who passed
    uint8_t pad_56[32];
    PLAYER_STATE states[2];            // 88
};
static_assert(sizeof(GAME_PASS) == 152);

struct GAME_OVERTIME {                 // 1126
    uint8_t pad_0[4];
    int32_t user_serial;               // 4    whose period began
    uint8_t pad_8[8];
    int32_t periods;                   // 16   left
    uint8_t pad_20[68];
    PLAYER_STATE states[2];            // 88
    uint8_t pad_152[4];
};
static_assert(sizeof(GAME_OVERTIME) == 156);

struct CONNECTION_CHANGE {             // 1105 lost, 1106 back
    uint8_t pad_0[8];
    int32_t user_serial;               // 8    1106: the new session number
    uint8_t pad_12[4];
    int32_t extra_seconds;             // 16   1105: runs when wait_seconds is over
    uint8_t pad_20[60];
    char    nickname[32];              // 80
    int32_t stage;                     // 112  1105: AWAY_KIND
    int32_t wait_seconds;              // 116  1105: runs first
    uint8_t pad_120[96];
};
static_assert(sizeof(CONNECTION_CHANGE) == 216);

struct BADUK_ENDGAME {                 // 1128
    uint8_t pad_0[4];
    int32_t winner;                    // 4    0 none, 1 black, 2 white
    int32_t end_kind;                  // 8    END_KIND
    uint8_t pad_12[4];
    char    white_name[32];            // 16
    char    black_name[32];            // 48
    uint8_t map[361];                  // 80   19 x + y; 1, 2 live, 3, 4 dead, 5, 6 territory of black, white, 0 neutral
    uint8_t pad_441;
    uint8_t rematch;                   // 442  1: offer another game
    uint8_t lucky_points;              // 443  won by this game
    uint8_t pad_444[2];
    uint16_t cert_user;                // 446  user_serial of the player who sees the rank certification notice, 0 none
    int32_t black_score;               // 448  tenths
    int32_t white_score;               // 452  tenths, komi included
    uint8_t pad_456[64];
};
static_assert(sizeof(BADUK_ENDGAME) == 520);
static_assert(offsetof(BADUK_ENDGAME, map) == 80);
static_assert(offsetof(BADUK_ENDGAME, black_score) == 448);

struct REMATCH {                       // 1199, 1200
    int32_t user_serial;               // 0    0 from the client
    int32_t answer;                    // 4    1 yes, -1 no; 1200 with the receiver's own serial: -2 not possible
};
static_assert(sizeof(REMATCH) == 8);

struct S_ROOM_CHAT_INFO {              // 171, both ways
    int32_t room_number;               // 0
    int32_t user_serial;               // 4
    int32_t seat;                      // 8
    int32_t code;                      // 12   1..4 greetings, 101..104 farewells
    uint8_t pad_16[64];
};
static_assert(sizeof(S_ROOM_CHAT_INFO) == 80);

struct ITEM_USE {                      // 1136, 1137, 1197
    int32_t item;                      // 0    ITEM_KIND
    int32_t value;                     // 4    0; answer: 0 refused, 1 paid with a coin, 10 with a counting coin
};
static_assert(sizeof(ITEM_USE) == 8);

struct USER_DETAIL_REQ {               // 218
    uint8_t pad_0;
    uint8_t pay_coin;                  // 1    1: own details, paid with a coin
    uint8_t pad_2[2];
    int32_t user_serial;               // 4    whose details
};
static_assert(sizeof(USER_DETAIL_REQ) == 8);

// clang-format on
#pragma pack(pop)
