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

// The same record tells a client of its own user and of the players of a room; only the seat differs.
USER_RECORD RecordOf(const Account& account, int number, int seat);
inline USER_RECORD RecordOf(const User& user) { return RecordOf(*user.account, user.number, 0); }

// Sends him his own record, after every change of goods, rank, name, counts or settings. But not for the cost of a game
// that begins: the client takes that off by itself. Coins just credited are counted up on screen.
void SendRecord(const User& user, int coins_credited = 0);

S_AVATAR_INFO DrawFace(World& world);  // the face of somebody new: the lists of friends show no animals
void SetRank(Account& account, int rank);
int StarsFor(int star_points);                // 0 to 5 stars, beside the name of a 9 dan
bool InGame(World& world, const User& user);  // as a player; the game may be about to begin, or wait for his return
bool HasAllThemes(const Account& account);    // as everybody in his first days, and who has won them at the wheel
bool HasDailyOffer(const World& world, const Account& account);
int FreeCoinMinutes(const Account& account);  // how long until the next free coin
uint16_t ShopVersion();                       // another one when a price of the shop has changed: the app keeps them

// Some things consist of an answer alone: an estimate, a drill, a player's details. When his line ends before he can
// have seen the answer, he has its price back.
void PayForAnswer(World& world, User& user, int coins, int counting_coins);
void GiveAnswerPriceBack(World& world, const User& user, double heard_at);

bool CanPayForGame(const Account& account);
void PayForGame(Account& account);
