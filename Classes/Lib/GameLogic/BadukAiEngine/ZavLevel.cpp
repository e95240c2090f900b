/*
 * Keeps the playing level and offers timer and depth functions that do nothing; set_level stores
 * its argument in level unchecked, while get_level returns 0 without reading it.
 */
#include "ZavServices.h"

namespace zavgo {

// Stand-ins until this file is written

int get_level() { return 0; }
void set_depth_values(int, int) {}
void increase_depth_values() {}
void decrease_depth_values() {}
void modify_depth_values(int) {}
void init_timers() {}
void clock_push_button(int) {}
double zg_cputime() { return 0; }
void start_timer(int) {}
double time_report(int, const char*, int, double) { return 0; }

void set_level(int new_level) { level = new_level; }
int place_fixed_handicap(int) { return 0; }

}  // namespace zavgo
