#include "ZavServices.h"

namespace zavgo {

// Stand-ins until this file is written

void fuseki(int) {}
void shapes(int) {}
void endgame_shapes(int) {}
void shapes_callback(int, int, pattern*, int, void*) {}
void joseki_callback(int, int, corner_pattern*, int, int*, int) {}

}  // namespace zavgo
