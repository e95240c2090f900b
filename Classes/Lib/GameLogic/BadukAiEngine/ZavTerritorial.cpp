#include "ZavServices.h"

namespace zavgo {

// Stand-ins until this file is written

void value_move_reasons(int, int, float, int) {}

}  // namespace zavgo
