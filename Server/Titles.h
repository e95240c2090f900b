#pragma once

#include <cstdint>
#include <vector>

#include "Server/Account.h"

class World;
struct Room;
struct User;

// One of the ten fame titles. It has one holder at most, and a queue of challengers.
struct Title {
    uint64_t holder = 0;
    uint64_t challenger = 0;       // whose match is on; not in the queue, but first in it again if nobody wins
    std::vector<uint64_t> queue;   // players who wait for a match
    std::vector<uint64_t> stored;  // challenger and queue, as the accounts have them
    double match_at = 0;           // nobody is called before this, so that a new challenger can still withdraw
    bool warned = false;           // the holder has missed a match, and loses the title if they miss the next

    bool operator==(const Title&) const = default;
};

// Titles.cpp: who holds them, and who waits for a match
void OpenTitles(World& world);
bool ReserveTitleMatch(World& world, const Account& challenger, int title);
void TitleMatchOver(World& world, int title, uint64_t winner);  // account key of the winner; 0: nobody has won
void LeaveTitles(World& world, const Account& account);         // when the account is being deleted
void LosePlace(World& world, uint64_t key);                     // tells the player about a lost place in a queue
void KeepQueues(World& world);                                  // stores changed places in the accounts

// TitleMatch.cpp: how a match begins
void TickTitles(World& world, double now);
void CallHolder(World& world, Room& room);                // once the challenger sits at the board
void AnnounceTitleMatch(World& world, const Room& room);  // once it has begun
void TitleMatchMissed(World& world, const Room& room);    // when its room closes before it has begun
bool CanChallenge(World& world, const Account& account);  // whether a match is possible, now or after a running game
