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
    uint64_t challenger = 0;  // who plays for it now: unless that is decided, he comes first again
    std::vector<uint64_t> queue;
    std::vector<uint64_t> stored;  // the two before, as the accounts have them
    double match_at = 0;           // no match begins before: whoever has just reserved may still withdraw
    int dodged = 0;                // by the holder, one match after the other
    double dodged_at = 0;          // the last one

    bool operator==(const Title&) const = default;
};

void OpenTitles(World& world);
void TickTitles(World& world, double now);  // begins the matches that are due
bool ReserveTitleMatch(World& world, const Account& challenger, int title);
void TitleMatchOver(World& world, int title, uint64_t winner);  // 0: nobody has won
void TitleMatchMissed(World& world, const Room& room);          // it closes before its game has begun
void LeaveTitles(World& world, const Account& account);         // his account ends
bool IsCalled(const User& user);                                // a title match waits only for the end of his game
void KeepQueues(World& world);                                  // puts the places that have changed into the accounts
