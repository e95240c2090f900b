#include "ZavServices.h"

namespace zavgo {

// Stand-ins until this file is written

void break_territories(int, influence_data*, int, int) {}
int break_in(int, const signed char[], int*) { return 0; }
int block_off(int, const signed char[], int*) { return WIN; }
void break_in_move_reasons(int) {}
void clear_break_in_list() {}
void mark_break_in_area(int, int, const connection_data*, const signed char[], signed char[]) {}

}  // namespace zavgo
