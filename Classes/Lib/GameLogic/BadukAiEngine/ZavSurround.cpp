#include "ZavServices.h"

namespace zavgo {

// Stand-ins until this file is written

int compute_surroundings(int, int, int, int*) { return 0; }
void reset_surround_data() {}

}  // namespace zavgo
