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
    uint64_t challenger = 0;       // whose match is on; he is out of the queue, and first in it again if nobody wins
    std::vector<uint64_t> queue;   // those who wait for a match
    std::vector<uint64_t> stored;  // challenger and queue, as the accounts have them
    double match_at = 0;           // nobody is called before: whoever has just reserved may still withdraw
    bool warned = false;           // the holder has missed a match: when he misses the next, too, it is lost

    bool operator==(const Title&) const = default;
};

// Titles.cpp: who holds them, and who waits for a match
void OpenTitles(World& world);
bool ReserveTitleMatch(World& world, const Account& challenger, int title);
void TitleMatchOver(World& world, int title, uint64_t winner);  // account key of the winner; 0: nobody has won
void LeaveTitles(World& world, const Account& account);         // takes him out of all of them: his account ends
void LosePlace(World& world, uint64_t key);                     // tells him that he is in no queue any more
void KeepQueues(World& world);                                  // puts the places that have changed into the accounts

// TitleMatch.cpp: how a match begins
void TickTitles(World& world, double now);
void CallHolder(World& world, Room& room);                // once his challenger sits at the board
void AnnounceTitleMatch(World& world, const Room& room);  // once it has begun
void TitleMatchMissed(World& world, const Room& room);    // when its room closes before it has begun
bool CanChallenge(World& world, const Account& account);  // could be called to a match, now or after a running game
