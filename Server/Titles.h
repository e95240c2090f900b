#pragma once

#include <cstdint>
#include <vector>

#include "Server/Account.h"

class World;
struct Room;
struct User;

// The ten fame titles: each has one holder at most, and a queue of those who challenge him.
struct Title {
    uint64_t holder = 0;
    uint64_t challenger = 0;  // is called to his match, or plays it: unless that is decided, he comes first again
    std::vector<uint64_t> queue;
    std::vector<uint64_t> stored;  // the two before, as the accounts have them
    double match_at = 0;           // nobody is called before: whoever has just reserved may still withdraw
    bool warned = false;           // the holder has missed his last match: the next one that he misses is lost

    bool operator==(const Title&) const = default;
};

// Titles.cpp: who holds them, and who waits for a match
void OpenTitles(World& world);
bool ReserveTitleMatch(World& world, const Account& challenger, int title);
void TitleMatchOver(World& world, int title, uint64_t winner);  // 0: nobody has won
void LeaveTitles(World& world, const Account& account);         // his account ends
void LosePlace(World& world, uint64_t key);                     // he hears that he is in no queue any more
void KeepQueues(World& world);                                  // puts the places that have changed into the accounts

// TitleMatch.cpp: how a match begins
void TickTitles(World& world, double now);
void CallHolder(World& world, Room& room);                // his challenger sits at the board
void AnnounceTitleMatch(World& world, const Room& room);  // it has begun
void TitleMatchMissed(World& world, const Room& room);    // its room closes before that
bool HearsCalls(const User& user);                        // his app can take him to a match
