#pragma once

#include <cstddef>
#include <iterator>

// Choices, prices and limits that the app shows and the server applies. Others are in Membership.h and Rewards.h.
// Messages carry the index of a table's entry, so new entries go to the end. Texts in texts.tsv can take the numbers
// from here, for example as {THEME_PRICE}.
//
// An older app goes on showing its own prices. If you change one, here or in the other two files, raise CLIENT_VERSION
// (Records.h), so that nobody is charged more than they have read.

// ---- time of a game, in minutes ----

inline constexpr int MAIN_MINUTES[] = {7, 10, 15, 1, 3, 5};  // USER_RECORD.time_setting
inline constexpr int FRIEND_MINUTES[] = {10, 30, 60};        // S_FRIEND_MATCH_INFO.time_index
inline constexpr int PAIR_MINUTES[] = {10, 30};              // of two players on one device; a third choice is no clock

// A player who resigns before this many moves loses manners points, and the opponent's coin is refunded.
inline constexpr int EARLY_MOVES = 10;

// From this many moves on, the app checks whether the game can be counted, and then offers to pass.
inline constexpr int PASS_MOVES = 81;
inline constexpr int PASS_OPEN_POINTS = 3;

// This many turns after the first pass, *Move* asks for the end of the game. END_OPEN_POINTS may still be open then.
inline constexpr int END_TURNS = 6;
inline constexpr int END_OPEN_POINTS = 2;
inline constexpr int SOLO_OPEN_POINTS = 1;  // of a game on one device

inline constexpr int RECONNECT_SECONDS = 90;  // seconds that a disconnected player has to return to the game

// A player with this many more wins than losses moves up a rank. As many more losses than wins lead a rank down.
inline constexpr int KYU_LEAD = 5, DAN_LEAD = 7;
inline constexpr int LOWEST_KYU = 18;

// ---- goods ----

inline constexpr int GAME_COST = 1;  // coins
inline constexpr int COINS_PER_GOLD = 10;
inline constexpr int FRIENDS_MAX = 30;
inline constexpr int RECORD_PAGE = 30;      // games in one page of a list
inline constexpr int RECORD_PRICE = 5;      // coins for sending a game record to a friend
inline constexpr int OWN_GAMES_KEPT = 300;  // by the server, for gold members
inline constexpr int BOOKMARKS_MAX = 50;
inline constexpr int THEME_PRICE = 10;        // coins
inline constexpr int AVATAR_PRICE = 1;        // gold, once the free changes are used up
inline constexpr int DETAILS_PRICE = 1;       // coins for looking at a player's detailed record
inline constexpr int DETAILS_GAMES_MIN = 10;  // games before a player has such a record
inline constexpr int FAME_TITLES = 10;
inline constexpr int FAME_PRICE = 100;         // stars
inline constexpr int TITLE_PLACES = 5;         // in the queue of challengers for one title
inline constexpr int REVERSES_A_DAY = 3;       // losses that a user can undo
inline constexpr int HIGHEST_RANK_SOLD = 105;  // 5 dan
inline constexpr int RANK_STEPS = 5;           // how far a bought rank may lie from the old one
inline constexpr int LAST_FLAG = 40;           // flags of nations: 0 to this

enum TAKE_BACK_PAYMENT { PAY_COINS = 1, PAY_GOLD, PAY_COUPON };
inline constexpr int TAKE_BACK_PRICE[] = {0, 30, 2, 1};  // by TAKE_BACK_PAYMENT

// ---- what a player types, in characters ----

inline constexpr int NICKNAME_MIN = 2, NICKNAME_MAX = 12;
inline constexpr int NICKNAME_BYTES = 31;                     // of UTF-8: the records hold no more
inline constexpr int NICKNAME_MAX_WIDE = NICKNAME_BYTES / 3;  // of Korean, Chinese or Japanese: three bytes each
inline constexpr int PASSWORD_MIN = 4, PASSWORD_MAX = 12;     // letters and digits
inline constexpr int PASSWORD_PAUSE = 1;                      // minutes to wait after too many wrong passwords

// ---- gold for real money ----

enum SHOP_LAYOUT { SHOP_LAYOUT_A = 0, SHOP_LAYOUT_B = 2 };  // SERVER_OPTION.shop_layout; 1 is like A, above 2 is empty

struct GOLD_GOODS {
    int gold, counting_coins;
};
struct GOLD_PACKAGE {
    const char* product;  // in the store
    GOLD_GOODS a, b;      // what is in it, by layout
    constexpr const GOLD_GOODS& In(int layout) const { return layout == SHOP_LAYOUT_B ? b : a; }
};
// In texts, {GOLD_A2} and {COINS_A2} are the contents of the second package in layout A.
inline constexpr GOLD_PACKAGE GOLD_PACKAGES[] = {
    {"gamegold_3000", {6, 10}, {6, 10}},        {"gamegold_5000", {10, 20}, {10, 20}},
    {"gamegold_10000", {25, 50}, {22, 25}},     {"gamegold_30000", {85, 150}, {75, 100}},
    {"gamegold_50000", {130, 200}, {130, 200}}, {"gamegold_90000", {250, 400}, {250, 400}},
};
