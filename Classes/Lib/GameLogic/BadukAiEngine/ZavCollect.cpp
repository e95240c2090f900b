#include "ZavServices.h"

namespace zavgo {

// Stand-ins until this file is written

void collect_move_reasons(int) {}
void discard_redundant_move_reasons(int) {}

}  // namespace zavgo
