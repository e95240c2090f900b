#pragma once

#include <cstddef>
#include <cstdint>

#include "GameLogic/GameRecord.h"
#include "State/AccountRecords.h"

// What the lobby shows and asks for: friends, game records, rankings, notices, shop and rewards. Records.h explains the
// format and the numbers.

#pragma pack(push, 1)
// clang-format off

// ---- friends ----

struct MYFRIEND_REGIST_INFO {          // 235, 239
    char    user_id[64];               // 0    public id made by the server, never an account id
    char    nickname[32];              // 64   not empty
    uint8_t pad_96;
    uint8_t rank;                      // 97
    uint8_t state;                     // 98   FRIEND_STATE
    uint8_t in_game;                   // 99   1: shown as playing
    int32_t room_number;               // 100  -1 without a room
    S_AVATAR_INFO avatar;              // 104
};
static_assert(sizeof(MYFRIEND_REGIST_INFO) == 112);

struct FRIEND_REGIST {                 // 196, 198, 199, 236
    uint8_t kind;                      // 0    REGIST_KIND
    uint8_t accept;                    // 1    199: 1 accept, 0 refuse
    uint8_t unblock;                   // 2    1 in the unblocking 236
    uint8_t pad_3[5];
    char    sign_in[64];               // 8    with BY_ID: sender's sign-in text; zero in 198
    char    from_nickname[32];         // 72   198: the user who asks
    char    user_id[64];               // 104  with BY_ID: the other user's public id
    char    nickname[32];              // 168  the other user
};
static_assert(sizeof(FRIEND_REGIST) == 200);

struct S_FRIEND_MATCH_INFO {           // 1178, 1179, 1180, 1181, 1182
    int8_t  kind;                      // 0    in 1179: an INVITATION, below 0 a refusal
    uint8_t handicap;                  // 1    0..9
    uint8_t color;                     // 2    INVITED_COLOR of the sender
    uint8_t time_index;                // 3    index in FRIEND_MINUTES
    uint8_t pad_4[12];
    char    nickname[32];              // 16   sender
    char    friend_nickname[32];       // 48   the other user
    char    first_seat[32];            // 80   the sender if they have chosen black, otherwise the other user
    char    second_seat[32];           // 112
    char    user_id[64];               // 144  sender
    char    friend_id[64];             // 208  the other user
};
static_assert(sizeof(S_FRIEND_MATCH_INFO) == 272);

// ---- game records ----

struct RECORD_TIME {                   // local time of a game
    uint16_t year;                     // 0    full year
    uint16_t month;                    // 2    1..12
    uint16_t weekday;                  // 4    not read
    uint16_t day;                      // 6
    uint16_t hour;                     // 8
    uint16_t minute;                   // 10
    uint16_t second;                   // 12   not read
    uint16_t millisecond;              // 14   not read
};
static_assert(sizeof(RECORD_TIME) == 16);

struct GIBO_SEND {                     // 1170
    char    room_text[24];             // 0
    char    user_id[64];               // 24   sender's account id: the server drops it
    char    friend_id[64];             // 88   MYFRIEND_REGIST_INFO.user_id of the receiver
    char    black_name[32];            // 152
    char    white_name[32];            // 184
    int16_t black_rank;                // 216
    int16_t white_rank;                // 218
    uint8_t game_kind;                 // 220
    uint8_t pad_221;
    uint8_t result_code;               // 222  10 x END_KIND + winner
    uint8_t komi;                      // 223  whole part
    uint8_t period_seconds;            // 224
    uint8_t periods;                   // 225
    uint8_t handicap;                  // 226
    uint8_t pad_227;
    float   margin;                    // 228  tenths
    uint16_t main_seconds;             // 232
    uint16_t move_count;               // 234  at most 500
    BDTURN  moves[500];                // 236  record form
    RECORD_TIME time;                  // 2236 weekday, second and millisecond 0
};
static_assert(sizeof(GIBO_SEND) == 2252);
static_assert(offsetof(GIBO_SEND, moves) == 236);

struct GIBOLIST_SET_2 {                // 1193, 1195, 1405
    uint64_t black_key;                // 0    not read by the app: Black's account, 0 in older files
    uint8_t pad_8[16];
    char    black_id[64];              // 24   in 1195, the app takes the nickname from here: at most 31 bytes
    char    black_name[40];            // 88   in 1193 and 1405, the app takes the nickname from here
    char    white_id[64];              // 128
    char    white_name[40];            // 192
    int16_t black_rank;                // 232
    int16_t white_rank;                // 234
    int32_t game_kind;                 // 236
    uint8_t pad_240[4];
    int32_t result_code;               // 244  10 x END_KIND + winner
    float   komi;                      // 248
    int32_t margin;                    // 252  tenths
    int32_t period_seconds;            // 256
    int32_t periods;                   // 260
    int32_t main_seconds;              // 264
    uint8_t pad_268[8];
    int32_t handicap;                  // 276
    int32_t move_count;                // 280
    uint8_t pad_284[100];
    char    sgf[8000];                 // 384  NUL-terminated: at most 7,999 bytes
    RECORD_TIME time;                  // 8384
};
static_assert(sizeof(GIBOLIST_SET_2) == 8400);
static_assert(offsetof(GIBOLIST_SET_2, sgf) == 384);
static_assert(offsetof(GIBOLIST_SET_2, time) == 8384);

struct S_USERGIBO_INFO {               // entry of 1401
    int64_t number;                    // 0    record number on the server, below 2^31
    char    black_name[64];            // 8
    char    white_name[64];            // 72
    uint8_t black_rank;                // 136
    uint8_t white_rank;                // 137
    uint8_t handicap;                  // 138
    uint8_t pad_139[3];
    uint8_t game_kind;                 // 142
    uint8_t komi;                      // 143  6 for an even game, otherwise 0
    uint8_t winner;                    // 144  0 none, 1 black, 2 white
    uint8_t end_kind;                  // 145  shown in the row
    uint8_t end_kind_2;                // 146  = end_kind; goes into the opened record
    uint8_t pad_147;
    int32_t move_count;                // 148
    uint8_t pad_152[4];
    float   margin;                    // 156  tenths
    RECORD_TIME time;                  // 160
};
static_assert(sizeof(S_USERGIBO_INFO) == 176);

struct GOLD_GIBO_REQ {                 // 1402
    int64_t number;                    // 0
    uint8_t pad_8[8];
};
static_assert(sizeof(GOLD_GIBO_REQ) == 16);

struct GOLD_GIBO_HEAD {                // 1403: this head, then length bytes of SGF text
    uint8_t pad_0[16];
    int32_t length;                    // 16   with the NUL
};
static_assert(sizeof(GOLD_GIBO_HEAD) == 20);

// ---- rankings and titles ----

struct S_MULTIRANKER_INFO {            // win rate: 1232, 1808
    char    name[32];                  // 0    empty: vacant
    int8_t  title_icon;                // 32   icon number - 1
    uint8_t pad_33;
    uint16_t win_rate;                 // 34   percent
};
static_assert(sizeof(S_MULTIRANKER_INFO) == 36);

struct S_GAMERANKER_INFO {             // star points: 1232
    char    name[32];                  // 0
    int32_t points;                    // 32
};
static_assert(sizeof(S_GAMERANKER_INFO) == 36);

struct S_TITLENAME_INFO {              // fame titles, ten rows: 1232
    char    name[32];                  // 0    holder, empty: vacant
    uint8_t pad_32[2];
    uint16_t defences;                 // 34
};
static_assert(sizeof(S_TITLENAME_INFO) == 36);

struct S_LEVEL_RANKER_INFO {           // level ranking: 1270
    char    name[32];                  // 0
    uint16_t points;                   // 32
};
static_assert(sizeof(S_LEVEL_RANKER_INFO) == 34);

struct LEVEL_RANKING {                 // 1270
    S_LEVEL_RANKER_INFO rows[30];      // 0
    uint8_t pad_1020[34];
};
static_assert(sizeof(LEVEL_RANKING) == 1054);

struct WIN_RANKING {                   // 1808
    uint8_t pad_0[8];
    S_MULTIRANKER_INFO rows[30];       // 8
};
static_assert(sizeof(WIN_RANKING) == 1088);

struct TITLE_HOLDER {                  // 1807
    uint8_t pad_0[3];
    uint8_t index;                     // 3    0..9
    uint8_t pad_4[2];
    uint16_t defences;                 // 6
    char    name[32];                  // 8
};
static_assert(sizeof(TITLE_HOLDER) == 40);

struct FAME_TITLE_CHANGE {             // 1228
    int32_t held;                      // 0    1 new holder, 0 vacant
    int32_t index;                     // 4    0..9
    char    name[32];                  // 8
};
static_assert(sizeof(FAME_TITLE_CHANGE) == 40);

struct TITLE_MATCH_STATE {             // 1245
    uint8_t pad_0[4];
    int32_t star_count;                // 4    a title-match room shows one star more
    uint8_t pad_8[448];
};
static_assert(sizeof(TITLE_MATCH_STATE) == 456);

struct TITLE_MATCH_INFO {              // 1806
    char    name_1[32];                // 0    holder
    char    name_2[32];                // 32   challenger
    uint8_t pad_64;
    int8_t  title;                     // 65   0..9
    uint8_t pad_66[6];
    int32_t defences;                  // 72
    int32_t room_number;               // 76
    int32_t games_1;                   // 80
    int32_t wins_1;                    // 84
    int32_t games_2;                   // 88
    int32_t wins_2;                    // 92
    uint8_t pad_96[8];
};
static_assert(sizeof(TITLE_MATCH_INFO) == 104);

struct TITLE_RESERVE {                 // one place of a queue
    char    nickname[40];              // 0    empty: free; at most 31 bytes
    uint8_t rank;                      // 40
    int8_t  stars_9dan;                // 41
    int8_t  fame_title;                // 42
    uint8_t pad_43[5];
};
static_assert(sizeof(TITLE_RESERVE) == 48);

struct TITLE_QUEUE {                   // 1801, 1803
    int8_t  result;                    // 0
    uint8_t index;                     // 1    1801: title 0..9
    uint8_t pad_2[6];
    TITLE_RESERVE places[5];           // 8
};
static_assert(sizeof(TITLE_QUEUE) == 248);

struct TITLE_QUEUE_SHORT {             // 1805: as TITLE_QUEUE, but the places begin four bytes earlier
    int8_t  result;                    // 0
    uint8_t pad_1[3];
    TITLE_RESERVE places[5];           // 4
};
static_assert(sizeof(TITLE_QUEUE_SHORT) == 244);

// ---- notices ----

struct SERVER_NOTICE {                 // 164
    uint8_t pad_0[8];
    char    text[256];                 // 8
};
static_assert(sizeof(SERVER_NOTICE) == 264);

struct NOTICE_TEXT {                   // 174
    uint8_t pad_0[8];
    char    text[1024];                // 8    empty: no notice
};
static_assert(sizeof(NOTICE_TEXT) == 1032);

struct SHUTDOWN_WARNING {              // 166
    int32_t kind;                      // 0    -1 now; 1, 2, 3, 10 with the number
    int32_t number;                    // 4    minutes
};
static_assert(sizeof(SHUTDOWN_WARNING) == 8);

struct S_TOTAL_NOTICE_MSG {            // 1212
    int8_t  kind;                      // 0    TICKER_KIND; from 2 on worded by the lobby
    uint8_t value_1;                   // 1    kinds 2, 5, 8: rank 1; 3: coins; 6, 7: fame title
    uint8_t value_2;                   // 2    kinds 2, 5, 8: rank 2; 4: fame title
    uint8_t title_1;                   // 3    kind 2: fame title of player 1
    uint8_t title_2;                   // 4    kind 2: fame title of player 2
    uint8_t pad_5[3];
    int32_t room_number;               // 8    kinds 2, 5, 8: the room that a tap on the notice enters
    uint8_t pad_12[4];
    char    text[128];                 // 16   kinds 0, 1: the text; others: name 1 at text, name 2 at text + 64
};
static_assert(sizeof(S_TOTAL_NOTICE_MSG) == 144);

struct S_NOTICE_AD_TOTAL_INFO {        // head of 249
    int32_t banner_value;              // 0    above 9: show a server banner once
    int32_t active;                    // 4    both values 0: no pictures
    uint8_t pad_8[4];
    int8_t  count;                     // 12
    uint8_t pad_13[3];
    char    link[256];                 // 16   default link
};
static_assert(sizeof(S_NOTICE_AD_TOTAL_INFO) == 272);

struct S_NOTICE_AD_INFO {              // entry of 249
    uint8_t pad_0[4];
    char    file_name[32];             // 4    plain picture name
    char    link[512];                 // 36
};
static_assert(sizeof(S_NOTICE_AD_INFO) == 548);

struct PICTURE_REQ {                   // 250
    int32_t index;                     // 0
    int32_t zero;                      // 4
};
static_assert(sizeof(PICTURE_REQ) == 8);

struct PICTURE_HEAD {                  // 251: this head, then size bytes
    int32_t index;                     // 0    below 0: no picture
    int32_t size;                      // 4
};
static_assert(sizeof(PICTURE_HEAD) == 8);

struct HELP_VIDEO {                    // entry of 1264
    char    title[64];                 // 0
    char    link[128];                 // 64
};
static_assert(sizeof(HELP_VIDEO) == 192);

struct VOTE_RESULT {                   // 1205
    int32_t yes;                       // 0
    int32_t no;                        // 4
};
static_assert(sizeof(VOTE_RESULT) == 8);

// ---- shop, profile, rewards ----

struct OPTION_MSG {                    // the many 4-byte bodies made of single bytes
    int8_t  result;                    // 0    0 in a request
    uint8_t value;                     // 1
    uint8_t extra;                     // 2
    uint8_t pad_3;
};
static_assert(sizeof(OPTION_MSG) == 4);
constexpr OPTION_MSG OptionRequest(int value) { return {0, static_cast<uint8_t>(value), 0, 0}; }

struct FRIEND_RESULT {                 // 197
    int8_t  result;                    // 0
    uint8_t pad_1[7];
};
static_assert(sizeof(FRIEND_RESULT) == 8);

struct AVATAR_REQ {                    // 229
    int32_t zero;                      // 0
    S_AVATAR_INFO avatar;              // 4
};
static_assert(sizeof(AVATAR_REQ) == 12);

struct PURCHASE_REPORT {               // 188
    int32_t nation;                    // 0    nation code + 1
    uint8_t pad_4[20];
    char    order_id[80];              // 24
    char    product_id[64];            // 104
    char    package_name[80];          // 168
    char    purchase_token[512];       // 248
    char    purchase_text[512];        // 760
    char    signature[512];            // 1272
};
static_assert(sizeof(PURCHASE_REPORT) == 1784);

struct PURCHASE_RESULT {               // 189
    uint16_t result;                   // 0    1 paid
    uint8_t pad_2[14];
};
static_assert(sizeof(PURCHASE_RESULT) == 16);

struct STAR_CHANGE_REQ {               // 1229
    int32_t zero;                      // 0
    int32_t amount;                    // 4    gold to spend
};
static_assert(sizeof(STAR_CHANGE_REQ) == 8);

struct STAR_CHANGE_RES {               // 1230
    int8_t  result;                    // 0    STARS_RESULT
    uint8_t pad_1[3];
    int32_t stars;                     // 4    stars that the user has now
};
static_assert(sizeof(STAR_CHANGE_RES) == 8);

struct MEMBER_REQ {                    // 1233, 1235, 1237
    uint8_t pad_0[8];
    int32_t level;                     // 8    member_grade wanted, 2..4
    uint8_t pad_12[4];
};
static_assert(sizeof(MEMBER_REQ) == 16);

struct MEMBER_RES {                    // 1234, 1236, 1238
    uint8_t pad_0;
    int8_t  result;                    // 1    1 done, -1 too little gold
    uint8_t pad_2[10];
    int32_t days;                      // 12   membership days now
};
static_assert(sizeof(MEMBER_RES) == 16);

struct COUPON_REQ {                    // 207
    uint8_t pad_0[16];
    char    code[24];                  // 16   12 bytes
};
static_assert(sizeof(COUPON_REQ) == 40);

struct COUPON_RES {                    // 208
    int32_t result;                    // 0    COUPON_RESULT
    uint8_t pad_4[4];
    int32_t coins;                     // 8
    int32_t gold;                      // 12
};
static_assert(sizeof(COUPON_RES) == 16);

// clang-format on
#pragma pack(pop)
