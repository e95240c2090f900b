#include "ZavServices.h"

namespace zavgo {

// Stand-ins until this file is written

void value_moves(int, float, float, int) {}

}  // namespace zavgo
