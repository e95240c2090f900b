#include "ZavServices.h"

namespace zavgo {

// Stand-ins until this file is written

void hash_init() {}
void hash_init_zobrist_array(Hash_data*, int) {}
void hashdata_recalc(Hash_data*, const signed char[], int) {}
void zg_srand(unsigned int) {}
unsigned int zg_urand() { return 0; }
int zg_rand() { return 0; }
double zg_drand() { return 0; }
void reuse_random_seed() {}

}  // namespace zavgo
