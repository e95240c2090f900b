#pragma once

#include <string>
#include <string_view>

bool IsGoodNickname(std::string_view nickname);  // 2 to 12 characters that can be seen, within 31 bytes
std::string FoldedName(std::string_view name);   // without capitals
std::string LookOf(std::string_view name);       // the same for names that nobody can tell apart
