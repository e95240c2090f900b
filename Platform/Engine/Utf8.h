#pragma once
// Reading and writing texts by characters. What is damaged, longer than it need be or half a surrogate pair is none.

#include <optional>
#include <string>
#include <string_view>

namespace Utf8 {

std::optional<char32_t> Take(std::string_view& text);  // its first character, or a byte that belongs to none, comes off
std::u32string Decode(std::string_view text);          // with U+FFFD for each byte that belongs to no character
std::string Encode(std::u32string_view text);          // the same for what is no character

}  // namespace Utf8
