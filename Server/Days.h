#pragma once

#include "Server/World.h"

// What begins and ends with a day: at the first login, and at midnight for whoever is on line then.

void StartDay(Account& account);                         // coins up to the cap, the day's counts from 0; once a day
void TickDays(World& world, double now);                 // whoever plays gets the new day after his game
int MemberDays(const Account& account);                  // how many are left, today included
void TellMembershipEnd(World& world, const User& user);  // once

// Clocks are set back, too: yesterday's date is no new day, while one that lies further back tells that the clock was
// wrong before.
inline bool IsNewDay(int last, int today) { return today != last && today != last - 1; }
