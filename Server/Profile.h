#pragma once

#include "Server/World.h"
#include "State/Rank.h"

inline constexpr int kLowestRank = LOWEST_KYU, kHighestRank = RANK_NINE_DAN;
inline constexpr int kFullGauge = 10;                    // the rank changes
inline constexpr int kKyuGauge = kFullGauge - KYU_LEAD;  // pieces that the gauge of a new rank shows
inline constexpr int kDanGauge = kFullGauge - DAN_LEAD;
inline constexpr int kLuckyLimit = 100;                    // lucky points that one chance needs
inline constexpr SHOP_LAYOUT kShopLayout = SHOP_LAYOUT_A;  // which packages of gold the app offers

// Ranks as steps of strength: 0 is 18 kyu, 26 is 9 dan.
inline int LevelOf(int rank) { return Rank_Strength(rank); }
inline int LevelOf(const User& user) { return LevelOf(user.account->record.rank); }

// One record serves as one's own and as a player's of a room; only the seat differs.
USER_RECORD RecordOf(const Account& account, int number, int seat);
inline USER_RECORD RecordOf(const User& user) { return RecordOf(*user.account, user.number, 0); }

// His own record, after every change of goods, rank, name, counts or settings. Never between the start and the end of
// a game for its cost: the client takes that off by itself. Coins just credited are counted up on screen.
void SendRecord(const User& user, int coins_credited = 0);

S_AVATAR_INFO DrawFace(World& world);  // the face of somebody new: the lists of friends show no animals
void SetRank(Account& account, int rank);
int StarsFor(int star_points);                // beside the name of a 9 dan, 0 to 5
bool InGame(World& world, const User& user);  // as a player, also of one that opens or waits for his return
bool HasAllThemes(const Account& account);    // everybody has in his first days, and who won them at the wheel
bool HasDailyOffer(const World& world, const Account& account);
int FreeCoinMinutes(const Account& account);  // how long until the next free coin
uint16_t ShopVersion();                       // the app keeps the shop's prices until it changes, as they do
// For an answer that is all he gets: an estimate, a drill, a player's details. When his line ends before he can have
// seen it he has his price back.
void PayForAnswer(World& world, User& user, int coins, int counting_coins);
void GiveAnswerPriceBack(World& world, const User& user, double heard_at);

bool CanPayForGame(const Account& account);
void PayForGame(Account& account);
