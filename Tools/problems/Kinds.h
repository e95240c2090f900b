#pragma once

#include "Samples.h"

namespace Problems {

std::string KindOf(const Choice& choice, bool defends);  // "hane on the first line"

}  // namespace Problems
