#include "../ZavServices.h"

namespace zavgo {

// Stand-ins until this file is written

void corner_matchpat(corner_callback, int, corner_db*) {}
void fullboard_matchpat(fullboard_callback, int, fullboard_pattern*) {}

}  // namespace zavgo
