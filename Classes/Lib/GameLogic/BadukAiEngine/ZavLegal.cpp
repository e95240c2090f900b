/*
 * Answers 0 to every question about legality, ko, captures and neighbours without reading the
 * board, and leaves the output variables of is_ko and komaster_trymove unwritten.
 */
#include "ZavServices.h"

namespace zavgo {

// Stand-ins until this file is written

int is_legal(int, int) { return 0; }
int is_allowed_move(int, int) { return 0; }
int is_suicide(int, int) { return 0; }
int is_illegal_ko_capture(int, int) { return 0; }
int is_ko(int, int, int*) { return 0; }
int is_ko_point(int) { return 0; }
int does_capture_something(int, int) { return 0; }
int has_neighbor(int, int) { return 0; }
int komaster_trymove(int, int, const char*, int, int*, int) { return 0; }

}  // namespace zavgo
