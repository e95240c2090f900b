#include "ZavServices.h"

namespace zavgo {

// Stand-ins until this file is written

int do_owl_attack(int, int*, int*, owl_data*, int) { return 0; }
int do_owl_defend(int, int*, int*, owl_data*, int) { return WIN; }
void owl_extend_boundary(int, owl_data*) {}
void owl_add_to_goal(int, int, int, owl_data*, int, const owl_pattern_match*) {}

}  // namespace zavgo
