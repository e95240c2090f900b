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
    std::map<int, double> idle_since;  // when each session was last busy; below 0 once he has been invited
    double challenge_at = 0;           // when the house next challenges a holder
    double tick_at = 0;
};

void OpenCompany(World& world);  // faces for its players, and games for the records
void TickCompany(World& world, double now);
bool ChallengeByHouse(World& world, int title);  // 0..9; false: vacant, or nobody is there to do it
void FreeHousePlayers(World& world, uint64_t holder, uint64_t challenger);  // their match is due
void SendHouseGame(World& world, const Account& new_friend);                // a present for his list of received games
