/*
 * Measures each colour's thinking time as the gap between two pushes of the clock, and keeps
 * separate stopwatches for traces. init_timers fills both clocks from time_settings; after that, a
 * push charges its gap to the estimated reading and leaves the reported one alone. The time and
 * number of the last push are shared by both colours, because one side's time begins when the
 * other's ends.
 */
#include "BadukAiEngine/board/Clocks.h"

#include <chrono>
#include <ctime>
#include <utility>

#include "BadukAiEngine/board/Board.h"

namespace zavgo {

static double last_push_time = -1.0;
static int last_push_movenum = -1;

double zg_gettimeofday() { return static_cast<double>(std::time(nullptr)); }

void init_timers() {
    const clock_reading start = {static_cast<double>(time_settings.main_seconds), -1.0, 0, 0, 0};
    white_clock = black_clock = {start, start, 0};
    clock_level_offset = 0;
}

int have_time_settings() {
    if (time_settings.period_seconds > 0 && time_settings.period_moves == 0) return 0;
    return time_settings.main_seconds >= 0 || time_settings.period_seconds >= 0;
}

// The move that uses up the main time is the first of a period.
static void charge_move(clock_record& clock, double seconds) {
    clock_reading& own = clock.estimated;
    own.seconds_left -= seconds;
    own.last_move_seconds = seconds;
    own.move_number = movenum;
    if (own.seconds_left < 0 && !own.in_byoyomi && time_settings.HasPeriods()) {
        own.in_byoyomi = 1;
        // With 10 seconds left, a move of 15 and periods of 30 seconds for 5 moves, -5 becomes 25
        // and the countdown below leaves 4 moves. If the sum is still negative, the period is
        // overrun too and the clock is out of time.
        own.seconds_left += time_settings.period_seconds;
        own.period_moves_left = time_settings.period_moves;
    }
    if (own.seconds_left < 0) {
        clock.out_of_time = 1;
    } else if (own.period_moves_left > 0 && --own.period_moves_left == 0) {
        // The last move of a period starts a full new one; unused seconds are not carried over.
        own.seconds_left = time_settings.period_seconds;
        own.period_moves_left = time_settings.period_moves;
    }
}

void clock_push_button_at(int color, double now) {
    if (!have_time_settings()) return;
    clock_record& clock = clock_of(color);
    // Charges only when exactly one move was made since the last push and this clock has not yet
    // been charged for it. Otherwise, as on the first push or after moves were taken back, the
    // push just restarts the measurement.
    if (last_push_movenum >= 0 && movenum == last_push_movenum + 1 && clock.estimated.move_number < movenum) {
        charge_move(clock, now - last_push_time);
    }
    last_push_movenum = movenum;
    last_push_time = now;
}

void clock_push_button(int color) { clock_push_button_at(color, zg_gettimeofday()); }

void note_move_time(int move, double seconds) {
    total_time += seconds;
    if (seconds <= slowest_time) return;
    slowest_time = seconds;
    slowest_move = move;
    slowest_movenum = movenum + 1;
}

// --- stopwatches for traces

const int TIMERS = 4;
static double timer_starts[TIMERS];

double zg_cputime() {
    static bool told = false;
    if (!std::exchange(told, true)) gprintf("%oCPU timing unavailable - returning wall time.\n");
    return std::chrono::duration<double>(std::chrono::steady_clock::now().time_since_epoch()).count();
}

void start_timer(int n) {
    ZAV_ASSERT(n >= 0 && n < TIMERS, "n >= 0 && n < 4", NO_MOVE);
    if (showtime) timer_starts[n] = zg_cputime();
}

double time_report(int n, const char* label, int pos, double min_seconds) {
    ZAV_ASSERT(n >= 0 && n < TIMERS, "n >= 0 && n < 4", NO_MOVE);
    if (!showtime) return 0.0;
    const double now = zg_cputime(), elapsed = now - timer_starts[n];
    if (elapsed > min_seconds) {
        gprintf("%s", label);
        if (pos != NO_MOVE) gprintf("%o%1m", pos);
        gprintf("%o: %f sec\n", elapsed);
    }
    // Restarts the stopwatch even when nothing was printed, so successive reports time successive
    // stages.
    timer_starts[n] = now;
    return elapsed;
}

}  // namespace zavgo
