#include "../ZavServices.h"

namespace zavgo {

// Stand-ins until this file is written

void corner_matchpat(corner_callback, int, corner_db*) {}
void fullboard_matchpat(fullboard_callback, int, fullboard_pattern*) {}

corner_db joseki_db = {};
fullboard_pattern fuseki19[1] = {};

}  // namespace zavgo
