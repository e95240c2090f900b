#pragma once

#include "Samples.h"

namespace Problems {

std::string KindOf(const Choice& choice, bool defends);  // such as "hane on the first line"

}  // namespace Problems
