#pragma once

#include <cstddef>
#include <cstdint>

// Users, the login and the account. Records.h explains the format and the numbers.

#pragma pack(push, 1)
// clang-format off

// ---- users ----

struct S_AVATAR_INFO {                 // drawn avatar
    int8_t  skin;                      // 0    10..19 male, 20..29 female
    int8_t  hair;                      // 1    0..12
    int8_t  hair_color;                // 2    0..7
    int8_t  eyes;                      // 3    0..12
    int8_t  mouth;                     // 4    0..12
    int8_t  age_lines;                 // 5    0..7
    int8_t  mark;                      // 6    0..8
    int8_t  accessory;                 // 7    0..8
};
static_assert(sizeof(S_AVATAR_INFO) == 8);

constexpr bool IsWhole(const S_AVATAR_INFO& a) {
    const auto within = [](int value, int highest) { return value >= 0 && value <= highest; };
    return a.skin >= 10 && a.skin < 30 && within(a.hair, 12) && within(a.hair_color, 7) && within(a.eyes, 12) &&
           within(a.mouth, 12) && within(a.age_lines, 7) && within(a.mark, 8) && within(a.accessory, 8);
}

struct USER_RECORD {                   // 119; first part of 100; players in 151, 1104, 1114
    uint64_t user_key;                 // 0    account number, not 0
    int32_t user_serial;               // 8    session number 1..2000
    uint8_t rank;                      // 12   rank code 1..18 kyu, 101..109 dan
    uint8_t shown_rank;                // 13   rank code on the record card
    uint8_t pad_14;
    uint8_t device_kind;               // 15   1, 2 phone, 3 and others desktop
    int32_t manner;                    // 16   0..100 and more
    uint8_t pad_20[7];
    int8_t  stars_9dan;                // 27   0..5
    uint8_t no_exit_advert;            // 28   1: no full-size advert on leaving a game
    uint8_t review_done;               // 29   1: no store review question
    uint8_t pad_30[14];
    int32_t join_days;                 // 44   days played
    uint8_t pad_48[8];
    uint8_t fame_title;                // 56   0 none, 1..10
    uint8_t free_avatar_changes;       // 57
    uint8_t pad_58[2];
    int32_t stars;                     // 60
    int32_t counting_coins;            // 64   pay for estimates
    uint8_t pad_68[2];
    uint16_t coupons;                  // 70
    uint8_t coin_flag;                 // 72   lobby start plays the coin sound
    uint8_t pad_73[3];
    int8_t  coupon_stamps;             // 76   0..7 today
    int8_t  rank_reverses;             // 77   0..3 today
    uint8_t full_view_advert;          // 78   1: agreed
    uint8_t time_setting;              // 79   index in MAIN_MINUTES
    char    nickname[32];              // 80
    S_AVATAR_INFO avatar;              // 112
    uint8_t pad_120[8];
    uint8_t owned_themes[4];           // 128  1 = owned
    int8_t  theme;                     // 132  0 none, 1..4 in use
    int8_t  friend_option;             // 133  REQUESTS_FROM
    uint8_t account_type;              // 134  ACCOUNT_TYPE
    int8_t  roulette_state;            // 135  -1 used, 0 ready, 1..6 prize drawn and not shown
    uint8_t pad_136[21];
    uint8_t streak_1;                  // 157  a set bit for each rated game won in a row, up to eight
    uint8_t streak_2;                  // 158  as streak_1, up to two games, or three for dan ranks
    uint8_t animal_avatar;             // 159  0 none yet, 1..12 in use, 101..112 kept behind the drawn avatar
    uint8_t pad_160[2];
    uint16_t ranking;                  // 162  place in the ranking
    uint8_t pad_164[12];
    uint8_t member_grade;              // 176  MEMBER_GRADE
    uint8_t pad_177;
    uint8_t match_type;                // 178  0 own rank, 1 one rank, 2 two ranks away
    uint8_t pad_179;
    int8_t  seat;                      // 180  0 and 1, different for the two players
    uint8_t pad_181;
    uint16_t lucky_points;             // 182
    int32_t gold;                      // 184
    int32_t coins;                     // 188  coin_reward included
    uint8_t coin_reward;               // 192  coins just credited, which the screen counts up
    uint8_t pad_193;
    uint8_t coin_cap;                  // 194
    uint8_t pad_195[2];
    uint8_t nation_flag;               // 197  0..40
    uint8_t pad_198;
    uint8_t lucky_chance;              // 199  1: offer the lucky chance by itself
    uint8_t pad_200;
    uint8_t result_type;               // 201  last rated game: 10 x END_KIND + winner's colour
    uint8_t pad_202;
    uint8_t attendance_days;           // 203  0..7
    uint8_t install_reported;          // 204
    uint8_t pad_205;
    uint8_t rank_test_due;             // 206
    uint8_t pad_207[17];
    int32_t rank_points;               // 224  wins (+) or losses (-) towards the next rank
    int32_t member_days;               // 228
    int32_t recent_results;            // 232  bit 0 = last game, 1 = won
    int32_t recent_mask;               // 236  bits of recent_results that are valid
    int32_t games;                     // 240
    int32_t wins;                      // 244
};
static_assert(sizeof(USER_RECORD) == 248);
static_assert(offsetof(USER_RECORD, nickname) == 80);
static_assert(offsetof(USER_RECORD, member_grade) == 176);
static_assert(offsetof(USER_RECORD, gold) == 184);
static_assert(offsetof(USER_RECORD, games) == 240);

struct USER_RECORD_TAIL {              // comes with the login only
    uint8_t pad_0[2];
    uint16_t shop_version;             // 2
    uint16_t game_cost;                // 4    coins a game costs
    uint8_t reference_rank;            // 6    highest rank the waiting list shows
    uint8_t lowest_rank;               // 7    lowest rank of the rank-change item
    uint8_t pad_8[7];
    uint8_t lucky_limit;               // 15   lucky points one chance needs
};
static_assert(sizeof(USER_RECORD_TAIL) == 16);

struct SMALLUSERINFO {                 // lobby user list: 121, 123
    uint16_t user_number;              // 0    = user_serial
    uint8_t rank;                      // 2
    uint8_t flags;                     // 3    0x08 waiting, 0x40 playing, 0x10 hidden; 0 = other
    uint8_t pad_4[4];
};
static_assert(sizeof(SMALLUSERINFO) == 8);

struct USER_CHANGE {                   // entry of 123
    uint8_t operation;                 // 0    CHANGE_KIND
    uint8_t pad_1[7];
    SMALLUSERINFO user;                // 8
};
static_assert(sizeof(USER_CHANGE) == 16);

struct S_RES_USER_DETAILINFO {         // 219
    int8_t  result;                    // 0    0 details follow, -2 (254) none
    uint8_t pad_1[39];
    int32_t by_points;                 // 40   games by result
    int32_t by_giveup;                 // 44
    int32_t by_time;                   // 48
    int32_t by_line;                   // 52   ended by a lost connection; account files have this name
    int32_t draws;                     // 56
    int32_t voids;                     // 60
    int32_t games;                     // 64
    uint8_t pad_68[4];
    int32_t moves;                     // 72   of all games
    uint8_t pad_76[4];
    int32_t black_games;               // 80
    int32_t black_wins;                // 84
    int32_t white_games;               // 88
    int32_t white_wins;                // 92
    int32_t manner_96;                 // 96   read by MannerInfo()
    int32_t left_early;                // 100
    int32_t finished;                  // 104
    int32_t manner_108;                // 108  read by MannerInfo()
    int32_t best_streak;               // 112  wins
    int32_t worst_streak;              // 116  losses
    int32_t counted_games;             // 120
    int32_t mean_margin;               // 124  tenths of a point
    int32_t side_black;                // 128  games by side
    int32_t side_white;                // 132
    int32_t side_handicap;             // 136
    uint8_t pad_140[100];
};
static_assert(sizeof(S_RES_USER_DETAILINFO) == 240);

struct S_SEARCH_USER_INFO {            // entry of 1261
    uint8_t pad_0;
    uint8_t rank;                      // 1
    uint8_t pad_2[6];
    char    nickname[32];              // 8
};
static_assert(sizeof(S_SEARCH_USER_INFO) == 40);

// ---- login server ----

struct VERSION_NTF {                   // 2000
    uint8_t pad_0[2];
    int16_t version;                   // 2    1002
};
static_assert(sizeof(VERSION_NTF) == 4);

struct GAME_SERVER_INFO {              // 2502
    uint8_t pad_0[48];
    char    address[24];               // 48   dotted IPv4 text
    int32_t port;                      // 72
    uint8_t pad_76[4];
    uint16_t token_1;                  // 80   comes back in LOGIN_REQ
    uint16_t token_2;                  // 82
    uint8_t pad_84[4];
};
static_assert(sizeof(GAME_SERVER_INFO) == 88);

// ---- login and account ----

struct LOGIN_REQ {                     // 12
    char    user_id_short[32];         // 0    the first 31 characters
    char    user_id[64];               // 32   account id: the server uses only this one
    uint8_t pad_96[4];
    uint8_t nation_code;               // 100  LANGUAGE
    uint8_t device_code;               // 101  1
    uint8_t pad_102[5];
    uint8_t address_changed;           // 107
    uint8_t pad_108[4];
    uint16_t token_1;                  // 112  from GAME_SERVER_INFO
    uint16_t token_2;                  // 114
    uint8_t pad_116[4];
    uint16_t protocol_version;         // 120  293
    uint16_t one;                      // 122  1
    uint8_t pad_124[4];
};
static_assert(sizeof(LOGIN_REQ) == 128);

struct LOGIN_RES {                     // 100
    USER_RECORD record;                // 0
    uint8_t pad_248[8];
    uint8_t event_popup;               // 256  1: lobby shows its event pop-up once
    uint8_t friends_enabled;           // 257  1: friends tab opens
    uint8_t warning;                   // 258  1: update warning before the lobby
    uint8_t pad_259;
    USER_RECORD_TAIL tail;             // 260
    uint8_t pad_276[4];
};
static_assert(sizeof(LOGIN_RES) == 280);
static_assert(offsetof(LOGIN_RES, tail) == 260);

struct LOGIN_FAIL {                    // 101
    int32_t code;                      // 0    reason
    int32_t minutes;                   // 4    code 3: minutes the account stays blocked
    uint8_t pad_8[256];
};
static_assert(sizeof(LOGIN_FAIL) == 264);

struct RANK_CLASS {                    // one class of 13
    uint8_t pad_0[2];
    uint8_t down;                      // 2    pieces of the rank gauge towards the lower rank, at 0 rank points
    uint8_t up;                        // 3    pieces of the rank gauge towards the higher rank, at 0 rank points
    uint8_t pad_4[4];
};
static_assert(sizeof(RANK_CLASS) == 8);

struct RANK_CLASS_LIST {               // 13
    uint8_t pad_0[4];
    RANK_CLASS classes[30];            // 4    index: 1..18 kyu, 21..29 dan
    uint8_t pad_244[16];
};
static_assert(sizeof(RANK_CLASS_LIST) == 260);

struct SERVER_OPTION {                 // 201
    uint8_t lucky_chance;              // 0    1: button on the profile page
    uint8_t pad_1;
    uint8_t warning_kind;              // 2    if LOGIN_RES.warning is 1: not 0 says that this version will stop working
    uint8_t report_all;                // 3    1: everybody may report the opponent
    uint8_t pad_4;
    uint8_t roulette_offer;            // 5
    uint8_t pad_6;
    uint8_t coupon_advert;             // 7
    uint8_t pad_8[3];
    uint8_t lowest_rank;               // 11   rank code: waiting list, rank change while a rank test is due
    uint8_t pad_12;
    uint8_t game_away_seconds;         // 13   how long a client in the background stays connected during a game
    uint8_t pad_14;
    uint8_t room_list_mode;            // 15   0 normal, 1 staged (209)
    uint8_t pad_16[3];
    uint8_t new_advert_layout;         // 19   1: advert chooser and time-setting button
    uint8_t pad_20[2];
    uint16_t newest_version;           // 22   293; 294 and more show the download button
    uint8_t pad_24[2];
    uint8_t member_coins;              // 26   membership footer: free coins a day of bronze members
    uint8_t member_coin_cap;           // 27   membership footer: free coins a day of gold members
    uint8_t grade_coins[4];            // 28   free coins a day of grades 0..3
    uint8_t pad_32[4];
    int32_t advert_minutes;            // 36   pause of the timed advert
    uint8_t pad_40[44];
    uint8_t avatar_switch;             // 84   1: switch between animal and drawn avatar
    uint8_t all_themes;                // 85
    uint8_t pad_86[2];
    uint8_t banner;                    // 88
    uint8_t giveup_warning;            // 89   1: second line of the give-up question
    uint8_t advert_buttons;            // 90
    uint8_t shop_layout;               // 91   0, 1 or 2 only
    uint8_t daily_reward;              // 92   1: offer after the notice
    uint8_t detail;                    // 93   1: player details can be asked for
    uint8_t pad_94;
    uint8_t advert_timer;              // 95   1: free-coin button
};
static_assert(sizeof(SERVER_OPTION) == 96);

struct SHOP_INFO {                     // 180, also in "PalvoraShopInfo.dat"
    int32_t coins_per_gold;            // 0
    int32_t nickname_price;            // 4    gold
    int32_t rank_price;                // 8    gold
    int32_t reset_price;               // 12   gold
    int32_t amount_16;                 // 16   on a page of the shop that no button opens
    uint8_t pad_20[2];
    uint16_t count_22;                 // 22   on the same page as amount_16
    uint16_t count_24;                 // 24   on the same page as amount_16
    uint16_t friend_slot_price;        // 26   gold; no button sells one
    int32_t stars_per_gold;            // 28
    uint8_t pad_32[32];
};
static_assert(sizeof(SHOP_INFO) == 64);

struct NICKNAME_REQ {                  // 1100, 1156, 1158, 1260
    int32_t zero;                      // 0
    int32_t kind;                      // 4    9 in 1100, otherwise 0
    char    nickname[32];              // 8
};
static_assert(sizeof(NICKNAME_REQ) == 40);

struct SYNC_REQ {                      // 18
    char    nickname[32];              // 0    may fill the field without a NUL
    char    password[64];              // 32   may fill the field without a NUL
    char    user_id[64];               // 96   may fill the field without a NUL
};
static_assert(sizeof(SYNC_REQ) == 160);

struct SYNC_DEVICE {                   // 16
    uint8_t pad_0[64];
    char    device_key[64];            // 64
    int32_t result;                    // 128
    uint8_t pad_132[8];
};
static_assert(sizeof(SYNC_DEVICE) == 140);

struct SYNC_PC_REQ {                   // 20
    char    nickname[32];              // 0
    char    password[64];              // 32
    uint8_t device_code;               // 96
    uint8_t nation_code;               // 97
    uint8_t check;                     // 98
    uint8_t pad_99[5];
};
static_assert(sizeof(SYNC_PC_REQ) == 104);

struct PASSWORD_REQ {                  // 1206
    char    nickname[32];              // 0
    char    password[32];              // 32
    char    user_id[64];               // 64
};
static_assert(sizeof(PASSWORD_REQ) == 128);

struct AWAY_REQ {                      // 204
    uint16_t user_serial;              // 0
    uint16_t room_number;              // 2
    uint16_t seat;                     // 4
    uint8_t away_kind;                 // 6    AWAY_KIND 0, 1, 3; 100 not known yet
    uint8_t pad_7;
};
static_assert(sizeof(AWAY_REQ) == 8);

// clang-format on
#pragma pack(pop)
