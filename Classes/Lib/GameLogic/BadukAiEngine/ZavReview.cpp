#include "ZavServices.h"

namespace zavgo {

// Stand-ins until this file is written

int review_move_reasons(int*, float*, int, float, float, int[], int) { return 0; }

}  // namespace zavgo
