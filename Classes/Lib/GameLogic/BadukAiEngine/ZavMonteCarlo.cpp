#include "ZavServices.h"

namespace zavgo {

// Stand-ins until this file is written

void mc_init_patterns(const unsigned int*) {}
void uct_genmove(int, int*, int[], int[], int, float[], int[]) {}

}  // namespace zavgo
