#pragma once

#include <cstdint>
#include <map>
#include <set>

class World;
struct Account;

// The running line of the lobby: games worth watching, titles, prizes. Only those who stand in the lobby hear of them.
struct Ticker {
    std::set<int> rooms;        // those whose games have been looked at
    std::set<uint64_t> people;  // those who were on line at the last look
    double house_at = 0;        // from then on a game of the house may be told again
    std::map<int, double> at;   // the same by kind, for all news
};

void TickTicker(World& world, double now);
void TellPrize(World& world, const Account& winner, int coins);
void TellTitleTaken(World& world, const Account& winner, const Account* loser, int title);  // 1..10; no loser: bought
