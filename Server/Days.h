#pragma once

#include "Server/World.h"

// What begins and ends with a day: at the first login, and at midnight for whoever is on line then.

void StartDay(Account& account);  // once a day: fills his coins up to the cap, and counts the day's things from 0
void TickDays(World& world, double now);  // starts the new day for who is on line; for who plays, after his game
int MemberDays(const Account& account);   // days that are left of his membership, today included
void TellMembershipEnd(World& world, const User& user);  // when it has ended, and he has not been told

// Clocks are set back, too: yesterday's date is no new day, while one that lies further back tells that the clock was
// wrong before.
inline bool IsNewDay(int last, int today) { return today != last && today != last - 1; }
