#pragma once

#include <cstddef>
#include <cstring>
#include <string>
#include <string_view>

// Text in the fixed fields of records: UTF-8, ended by a zero or by the end of the field.

// The beginning of a text, at most the given number of bytes, without a character cut in two
inline std::string_view CutText(std::string_view text, std::size_t bytes) {
    if (text.size() <= bytes) return text;
    while (bytes > 0 && (static_cast<unsigned char>(text[bytes]) & 0xC0) == 0x80) --bytes;
    return text.substr(0, bytes);
}

template <std::size_t N>
std::string Str(const char (&field)[N]) {
    return std::string(field, strnlen(field, N));
}

// Fills the whole field, so that nothing of an older text is left behind the new one.
template <std::size_t N>
void Put(char (&field)[N], std::string_view text) {
    text = CutText(text.substr(0, text.find('\0')), N - 1);
    std::memset(field, 0, N);
    std::memcpy(field, text.data(), text.size());
}
