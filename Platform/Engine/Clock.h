#pragma once
// The one clock of the app and of the server. KESTRUNE_SPEED=8 makes it run eight times as fast, so that a game of two
// minutes is tested in fifteen seconds.
//
// Two more modes keep tests independent of the machine's speed. Programs whose KESTRUNE_CLOCK names the same file share
// one clock, which waits for the slowest of them. And a test inside one program can move the clock itself.

#include <cstdint>
#include <ctime>

namespace Clock {

double Now();                              // seconds since the clock started, never goes back
double Speed();                            // from KESTRUNE_SPEED, 1 without it
std::time_t WallTime();                    // time of day, also for dates that are stored
void MoveWallTime(int64_t seconds);        // for tests: in every program that shares this clock
void Sleep(double seconds);                // of this clock
int64_t RealMilliseconds(double seconds);  // real time that `seconds` of this clock take: for poll() and waits

// Every thread that waits for other programs calls this in its loop, when it has done all that was due until `time`. A
// shared clock never runs more than a fifth of a second ahead of that.
void Reached(double time);

// Stops the clock: from now on only Step and Sleep move it. Every frame of a test takes one step.
void TakeInHand();
void Step(double seconds);  // does nothing while the clock runs by itself

}  // namespace Clock
