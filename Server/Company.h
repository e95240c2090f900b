#pragma once

#include <cstdint>
#include <map>
#include <set>

class World;
struct Account;

// What the house does to keep a person company who is alone on the server: its players make friends, invite, haggle
// over terms and fight for titles. With `no_offers` they only answer, and never begin anything.
struct Company {
    std::set<uint64_t> asked;          // people who have been asked to be friends
    std::map<int, double> idle_since;  // by User::number: when he was last busy; below 0 once he has been invited
    double challenge_at = 0;           // when the house next challenges a holder
    double tick_at = 0;
};

void OpenCompany(World& world);  // gives the players of a new house faces, and the records their first games
void TickCompany(World& world, double now);
bool ChallengeByHouse(World& world, int title);  // title 0..9; false: it is vacant, or none of the house can
void FreeHousePlayers(World& world, uint64_t holder, uint64_t challenger);  // from their games: their match is due
void SendHouseGame(World& world, const Account& new_friend);                // a present for his list of received games
