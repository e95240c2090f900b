#pragma once

#include "Server/World.h"

// What changes with a new day: at the first login, or at midnight for users who are online.

void StartDay(Account& account);          // once a day: fills up the coins to the cap, and resets the daily counters
void TickDays(World& world, double now);  // starts the new day for users who are online; for players after their game
int MemberDays(const Account& account);   // days that are left of the membership, including today
void TellMembershipEnd(World& world, const User& user);  // if it has ended and the user has not been told

// A clock may be set back. If today is the day before the last visit, no new day begins. If it is earlier than that,
// the clock was wrong before, and a new day begins.
inline bool IsNewDay(int last, int today) { return today != last && today != last - 1; }
