#pragma once

#include <set>
#include <string>
#include <string_view>

bool IsGoodNickname(std::string_view nickname);  // whether it has the right length, and every character can be seen
std::string FoldedName(std::string_view name);   // with small letters for capitals

// All the ways in which a name can be read. Names that share one cannot be told apart.
std::set<std::u32string> LooksOf(std::string_view name);
