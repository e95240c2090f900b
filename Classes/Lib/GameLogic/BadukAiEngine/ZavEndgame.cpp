#include "ZavServices.h"

namespace zavgo {

// Stand-ins until this file is written

void endgame(int) {}
int fill_liberty(int*, int) { return 0; }

}  // namespace zavgo
