#pragma once

#include <cstdint>
#include <map>
#include <set>

class World;
struct Account;

// The running line of text in the lobby: games worth watching, titles, prizes. Only users who are in the lobby get it.
struct Ticker {
    std::set<int> rooms;          // numbers of the rooms whose running games it has looked at
    std::set<uint64_t> people;    // accounts that were online at the last tick
    double computer_game_at = 0;  // when the next game between computer players may be announced
    std::map<int, double> at;     // by TICKER_KIND: when the next news of that kind may be announced
};

void TickTicker(World& world, double now);
void TellPrize(World& world, const Account& winner, int coins);
// `title` is 1 to 10. `loser` is nullptr if the title was vacant and has been bought.
void TellTitleTaken(World& world, const Account& winner, const Account* loser, int title);
