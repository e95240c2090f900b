#include "../ZavServices.h"

namespace zavgo {

// Stand-ins until this file is written

void transformation_init() {}
void build_spiral_order() {}
void matchpat_goal_anchor(pattern_callback, int, pattern_db*, void*, signed char*, int) {}
void prepare_plain_scan(int) {}
void dfa_match_init() {}
void prepare_dfa_scan(int) {}
void scan_dfa_patterns(pattern_callback, int, int, pattern_db*, void*, signed char*, int) {}

}  // namespace zavgo
