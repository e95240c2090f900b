#pragma once

#include <set>
#include <string>
#include <string_view>

bool IsGoodNickname(std::string_view nickname);  // 2 to 12 characters that can be seen, within 31 bytes
std::string FoldedName(std::string_view name);   // without capitals

// How a name can be read. Names that have one in common cannot be told apart.
std::set<std::u32string> LooksOf(std::string_view name);
