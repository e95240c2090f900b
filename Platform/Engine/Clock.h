#pragma once
// The one clock of the app and of the server. KESTRUNE_SPEED=8 makes it run eight times as fast, so that a game of two
// minutes is tested in fifteen seconds.
//
// Two more ways to run keep tests from depending on the machine. Programs whose KESTRUNE_CLOCK names the same file
// share one clock, which waits for the slowest of them. And a test inside one program takes the clock in hand.

#include <cstdint>
#include <ctime>

namespace Clock {

double Now();                              // seconds since the clock started, never goes back
double Speed();                            // from KESTRUNE_SPEED, 1 without it
std::time_t WallTime();                    // time of day, also for dates that are stored
void MoveWallTime(int64_t seconds);        // for tests: in every program that shares this clock
void Sleep(double seconds);                // of this clock
int64_t RealMilliseconds(double seconds);  // how long `seconds` of this clock last on the wall: for poll() and waits

// A main loop has done all that was due until then. A shared clock is never more than a second ahead of it.
void Reached(double time);

// From now on the clock stands, and only Step and Sleep move it. Every frame of a test takes one step.
void TakeInHand();
void Step(double seconds);  // nothing while the clock runs by itself

}  // namespace Clock
