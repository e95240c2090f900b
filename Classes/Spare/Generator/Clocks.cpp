#include <algorithm>
#include <cmath>

#include "BadukAiEngine/board/Board.h"
#include "Spare/Generator/Generator.h"

// Playing against a clock: its settings, what the host says of it, and a level that follows the time left

namespace zavgo {

void clock_settings(int main_seconds, int period_seconds, int period_moves) {
    if (main_seconds >= 0) time_settings.main_seconds = main_seconds;
    if (period_seconds >= 0) time_settings.period_seconds = period_seconds;
    if (period_moves >= 0) time_settings.period_moves = period_moves;
    init_timers();
}

// The host counts in whole seconds, so the generator keeps its own figures where they differ by less.
void update_time_left(int color, int seconds_left, int period_moves_left) {
    clock_record& clock = clock_of(color);
    clock_reading &reported = clock.reported, &estimated = clock.estimated;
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

// How many moves one colour still has to play, if a game takes it a third of the points
static int moves_to_come() {
    const int share = board_size * board_size / 3;
    return std::max(share - movenum / 2, 2 * share / 5);
}

void adjust_level_offset(int color) {
    const clock_reading& own = clock_of(color).estimated;
    const double pace = own.last_move_seconds;
    if (!have_time_settings() || pace < 0) return;
    double left = own.seconds_left;
    int moves = own.period_moves_left;
    if (moves == 0) {
        if (time_settings.HasPeriods()) left += time_settings.period_seconds;
        moves = time_settings.HasPeriods() ? time_settings.period_moves : moves_to_come();
    }

    const double needed = pace * moves, ample = (pace == 0 ? 1 : pace) * (moves + 6);
    for (const double shortage : {pace * (moves + 3), needed, needed * 2 / 3, needed / 2, needed / 3}) {
        clock_level_offset -= left < shortage;
    }
    clock_level_offset += (left > ample) + (left > 2 * ample);
    clock_level_offset = std::max({std::min(get_level(), max_level), min_level, 0}) - level;
    DEBUG_func(TRACE_CLOCK, "New level %d (%d %C %f %f %d)\n", get_level(), movenum / 2, color, pace, left, moves);
}

}  // namespace zavgo
