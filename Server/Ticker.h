#pragma once

#include <cstdint>
#include <map>
#include <set>

class World;
struct Account;

// The running line of the lobby: games worth watching, titles, prizes. Only those who stand in the lobby hear of them.
struct Ticker {
    std::set<int> rooms;        // numbers of the rooms whose running games it has looked at
    std::set<uint64_t> people;  // accounts that were on line at the last tick
    double house_at = 0;        // from then on a game of the house may be told again
    std::map<int, double> at;   // by TICKER_KIND: from then on news of that kind may be told again
};

void TickTicker(World& world, double now);
void TellPrize(World& world, const Account& winner, int coins);
// The title is 1 to 10. No loser: it was vacant, and has been bought.
void TellTitleTaken(World& world, const Account& winner, const Account* loser, int title);
