/*
 * Measures the thinking time of both colours and turns it into an offset to the playing level.
 * clock_settings stores the limits and resets the clocks; each push of the button then charges the
 * time since the previous push to the colour that moved. update_time_left corrects these estimates
 * by the host's figures. adjust_level_offset compares the time left with the recent pace, and
 * works from the estimated reading, not the reported one.
 */
#include <algorithm>
#include <cmath>
#include <ctime>

#include "BadukAiEngine/board/Board.h"
#include "BadukAiEngine/workshop/Workshop.h"

// A clock for each colour: a main time, then periods in which so many moves must be made. The level can follow it.

namespace zavgo {

static struct {
    int main_seconds = -1, period_seconds = -1, period_moves = -1;  // -1: not set

    bool HasPeriods() const { return period_seconds > 0 && period_moves > 0; }
} settings;

static double last_push_time = -1.0;
static int last_push_movenum = -1;

static clock_record& clock_of(int color) { return color == WHITE ? white_clock : black_clock; }

double zg_gettimeofday() { return static_cast<double>(std::time(nullptr)); }

void init_timers() {
    const clock_reading start = {static_cast<double>(settings.main_seconds), -1.0, 0, 0, 0};
    white_clock = black_clock = {start, start, 0};
    clock_level_offset = 0;
}

// A negative argument leaves that setting as it was. The clocks start again in either case.
void clock_settings(int main_seconds, int period_seconds, int period_moves) {
    if (main_seconds >= 0) settings.main_seconds = main_seconds;
    if (period_seconds >= 0) settings.period_seconds = period_seconds;
    if (period_moves >= 0) settings.period_moves = period_moves;
    init_timers();
}

int have_time_settings() {
    // By the convention of the Go Text Protocol, a period with time but no moves means that there
    // is no limit.
    if (settings.period_seconds > 0 && settings.period_moves == 0) return 0;
    return settings.main_seconds >= 0 || settings.period_seconds >= 0;
}

// The move that uses up the main time is the first of a period.
static void charge_move(clock_record& clock, double seconds) {
    clock_reading& own = clock.estimated;
    own.seconds_left -= seconds;
    own.last_move_seconds = seconds;
    own.move_number = movenum;
    // With 5 seconds of main time left, a move of 8 and periods of 30 seconds for 5 moves, -3
    // becomes 27. The count starts at 5 and drops to 4 below, as this move belongs to the period.
    if (own.seconds_left < 0 && !own.in_byoyomi && settings.HasPeriods()) {
        own.in_byoyomi = 1;
        own.seconds_left += settings.period_seconds;
        own.period_moves_left = settings.period_moves;
    }
    if (own.seconds_left < 0) {
        // Still below zero: there are no periods, or the move overran the period too.
        clock.out_of_time = 1;
    } else if (own.period_moves_left > 0 && --own.period_moves_left == 0) {
        // A finished period is replaced by a full one; seconds left over from it are lost.
        own.seconds_left = settings.period_seconds;
        own.period_moves_left = settings.period_moves;
    }
}

void clock_push_button_at(int color, double now) {
    if (!have_time_settings()) return;
    clock_record& clock = clock_of(color);
    // Charges only if the last push was for the move just before, so the first push or a jump in
    // the game merely starts the measuring. A reading that already carries this move number was
    // set by update_time_left and is not charged twice.
    if (last_push_movenum >= 0 && movenum == last_push_movenum + 1 && clock.estimated.move_number < movenum) {
        charge_move(clock, now - last_push_time);
    }
    last_push_movenum = movenum;
    last_push_time = now;
}

void clock_push_button(int color) { clock_push_button_at(color, zg_gettimeofday()); }

// The host counts in whole seconds, so the generator keeps its own figures where they differ by less.
void update_time_left(int color, int seconds_left, int period_moves_left) {
    clock_record& clock = clock_of(color);
    clock_reading &reported = clock.reported, &estimated = clock.estimated;
    // If the host goes from 300 to 293, used is 7. An estimate of 7.4 for the move stays, one of
    // 9.2 becomes 7. When a new period raises the time, the drop is negative and the estimate
    // stays.
    const double drop = reported.seconds_left - seconds_left, used = std::trunc(drop);
    clock.out_of_time = seconds_left < 1;
    if (used >= 1 && std::fabs(used - estimated.last_move_seconds) >= 1) estimated.last_move_seconds = used;
    if (std::fabs(estimated.seconds_left - seconds_left) >= 1) estimated.seconds_left = seconds_left;
    reported.last_move_seconds = drop;
    reported.seconds_left = seconds_left;
    for (clock_reading* reading : {&reported, &estimated}) {
        reading->period_moves_left = period_moves_left;
        reading->move_number = movenum;
        reading->in_byoyomi = period_moves_left > 0;
    }
}

// --- the level

void set_max_level(int highest) { max_level = highest; }
void set_min_level(int lowest) { min_level = lowest; }

// Of one colour, when a third of the points is taken as its share of a game
static int moves_to_come() {
    const int share = board_size * board_size / 3;
    // movenum counts both colours, hence the half. On 19 lines the share is 120: at move 100 this
    // gives 70, at move 200 the lower bound of 48.
    return std::max(share - movenum / 2, 2 * share / 5);
}

void adjust_level_offset(int color) {
    const clock_reading& own = clock_of(color).estimated;
    const double pace = own.last_move_seconds;
    // A negative pace means that no move has been timed yet.
    if (!have_time_settings() || pace < 0) return;
    double left = own.seconds_left;
    int moves = own.period_moves_left;
    // Still in main time: the first period is counted as a reserve if there is one.
    if (moves == 0) {
        if (settings.HasPeriods()) left += settings.period_seconds;
        moves = settings.HasPeriods() ? settings.period_moves : moves_to_come();
    }

    const double needed = pace * moves, ample = (pace == 0 ? 1 : pace) * (moves + 6);
    // Each limit missed lowers the level by one. With a pace of 10 and 20 moves to go the limits
    // are 230, 200, 133, 100 and 67, so 120 seconds left cost three levels. More than 260 raises
    // it by one, more than 520 by two.
    for (const double shortage : {pace * (moves + 3), needed, needed * 2 / 3, needed / 2, needed / 3}) {
        clock_level_offset -= left < shortage;
    }
    clock_level_offset += (left > ample) + (left > 2 * ample);
    // Stored as a difference from level, so that the sum lies within the limits. Should they
    // contradict each other, min_level wins over max_level.
    clock_level_offset = std::max({std::min(get_level(), max_level), min_level, 0}) - level;
    DEBUG_func(TRACE_CLOCK, "New level %d (%d %C %f %f %d)\n", get_level(), movenum / 2, color, pace, left, moves);
}

void note_move_time(int move, double seconds) {
    total_time += seconds;
    // A tie keeps the earlier move.
    if (seconds <= slowest_time) return;
    slowest_time = seconds;
    slowest_move = move;
    slowest_movenum = movenum + 1;
}

}  // namespace zavgo
