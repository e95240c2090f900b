#pragma once

#include "BadukAiEngine/Globals.h"

// A clock for each colour: a main time, then periods, in each of which a number of moves must be made

namespace zavgo {

struct TimeSettings {
    int main_seconds = -1, period_seconds = -1, period_moves = -1;  // -1: not set

    bool HasPeriods() const { return period_seconds > 0 && period_moves > 0; }
};
inline TimeSettings time_settings;
int have_time_settings();  // periods without moves mean that there is no limit

struct clock_reading {
    double seconds_left;
    double last_move_seconds;  // -1 before the first measurement
    int period_moves_left, move_number, in_byoyomi;
};
struct clock_record {
    clock_reading reported, estimated;  // as reported by the host, as measured by the generator
    int out_of_time;
};
inline clock_record white_clock, black_clock;
inline clock_record& clock_of(int color) { return color == WHITE ? white_clock : black_clock; }

void init_timers();
void clock_push_button(int color);  // call it after color's move; does nothing without time settings
void clock_push_button_at(int color, double now);
double zg_gettimeofday();  // whole seconds

// of the moves made with showtime
inline double total_time, slowest_time;
inline int slowest_move, slowest_movenum;
void note_move_time(int move, double seconds);

// --- stopwatches for traces

double zg_cputime();                                                        // wall-clock seconds
void start_timer(int n);                                                    // n 0 to 3, only with showtime
double time_report(int n, const char* label, int pos, double min_seconds);  // 0 without showtime

// The tactical nodes that a query takes, and its time if traces are on
class QueryCost {
public:
    int Nodes() const { return reading_node_counter - m_nodes; }
    double Seconds() const { return debug ? zg_cputime() - m_start : 0.0; }

private:
    int m_nodes = reading_node_counter;
    double m_start = debug ? zg_cputime() : 0.0;
};

}  // namespace zavgo
