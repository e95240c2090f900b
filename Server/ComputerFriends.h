#pragma once

#include <cstdint>
#include <map>
#include <set>

class World;
struct Account;

// What computer players do for a person who is alone on the server: they become friends, invite to games, discuss the
// terms and play for titles. With `no_offers` they only answer, and never begin anything.
struct ComputerFriends {
    std::set<uint64_t> asked;          // people whom a computer player has asked to be friends
    std::map<int, double> idle_since;  // by User::number: when the user was last busy; below 0 after an invitation
    double challenge_at = 0;           // when a computer player next challenges a title holder
    double tick_at = 0;
};

// On a new server: draws faces for the computer players, and stores their first games.
void OpenComputerFriends(World& world);
void TickComputerFriends(World& world, double now);
bool ChallengeByComputer(World& world, int title);  // title 0 to 9; false if it is vacant, or if nobody can challenge
void SendComputerGame(World& world, const Account& new_friend);  // sends one of the best games as a present
