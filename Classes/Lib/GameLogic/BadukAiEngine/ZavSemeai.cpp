#include "ZavServices.h"

namespace zavgo {

// Stand-ins until this file is written

void semeai() {}

}  // namespace zavgo
