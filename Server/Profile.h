#pragma once

#include "Server/World.h"
#include "State/Rank.h"

inline constexpr int kLowestRank = LOWEST_KYU, kHighestRank = RANK_NINE_DAN;
inline constexpr int kFullGauge = 10;                    // pieces with which the next rank is reached
inline constexpr int kKyuGauge = kFullGauge - KYU_LEAD;  // pieces that the gauge of a new rank begins with
inline constexpr int kDanGauge = kFullGauge - DAN_LEAD;
inline constexpr int kLuckyLimit = 100;                    // lucky points that one chance needs
inline constexpr SHOP_LAYOUT kShopLayout = SHOP_LAYOUT_A;  // which packages of gold the app offers

// Ranks as steps of strength: 0 is 18 kyu, 26 is 9 dan.
inline int LevelOf(int rank) { return Rank_Strength(rank); }
inline int LevelOf(const User& user) { return LevelOf(user.account->record.rank); }

// A client gets the same record for its own user and for the players of a room. Only the seat differs.
USER_RECORD RecordOf(const Account& account, int number, int seat);
inline USER_RECORD RecordOf(const User& user) { return RecordOf(*user.account, user.number, 0); }

// Sends the user's own record. Call it after every change of goods, rank, name, counts or settings, but not for the
// cost of a game that begins: the client subtracts that by itself. The app counts up `coins_credited` on screen.
void SendRecord(const User& user, int coins_credited = 0);

S_AVATAR_INFO DrawFace(World& world);  // a random face for a new account: friends' lists show no animals
void SetRank(Account& account, int rank);
int StarsFor(int star_points);                // 0 to 5 stars, beside the name of a 9 dan
bool IsRankTestDue(const Account& account);   // false if the test that the app offers could not raise the rank
bool InGame(World& world, const User& user);  // whether they have a seat in a game that opens, runs or waits for them
bool HasAllThemes(const Account& account);    // whether all are free: in the first days, or as a prize of the wheel
bool HasDailyOffer(const World& world, const Account& account);
int FreeCoinMinutes(const Account& account);  // how long until the next free coin
uint16_t ShopVersion();                       // changes with the prices of the shop, which the app keeps

// Some purchases are nothing but an answer: an estimate, a drill, a player's details. If the connection ends before the
// user can have seen the answer, the price is refunded.
void PayForAnswer(World& world, User& user, int coins, int counting_coins);
void GiveAnswerPriceBack(World& world, const User& user, double heard_at);

bool CanPayForGame(const Account& account);
void PayForGame(Account& account);
