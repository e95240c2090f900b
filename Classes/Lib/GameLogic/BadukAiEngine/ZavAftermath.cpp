#include "ZavServices.h"

namespace zavgo {

// Stand-ins until this file is written

int aftermath_genmove(int, int, int[]) { return 0; }

}  // namespace zavgo
