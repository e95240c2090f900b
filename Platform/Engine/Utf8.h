#pragma once
// Reading and writing texts by characters. Damaged or overlong bytes, and half a surrogate pair, are no characters.

#include <optional>
#include <string>
#include <string_view>

namespace Utf8 {

std::optional<char32_t> Take(std::string_view& text);  // removes the first character, or a byte that belongs to none
std::u32string Decode(std::string_view text);          // with U+FFFD for each byte that belongs to no character
std::string Encode(std::u32string_view text);          // with U+FFFD for what is no character

}  // namespace Utf8
