#pragma once
// The one clock of the app and of the server. KESTRUNE_SPEED=8 makes it run eight times as fast, so that a game of two
// minutes is tested in fifteen seconds.

#include <cstdint>
#include <ctime>

namespace Clock {

double Now();                              // seconds since the process started, never goes back
double Speed();                            // from KESTRUNE_SPEED, 1 without it
std::time_t WallTime();                    // time of day, also for dates that are stored
void Sleep(double seconds);                // of this clock
int64_t RealMilliseconds(double seconds);  // how long `seconds` of this clock last on the wall: for poll() and waits

}  // namespace Clock
