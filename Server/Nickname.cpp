#include "Server/Nickname.h"

#include <algorithm>
#include <utility>

// Control and format characters, fillers, blanks other than the plain one, surrogates, private use
static constexpr std::pair<char32_t, char32_t> kUnseen[] = {
    {0x0000, 0x001F}, {0x007F, 0x00A0}, {0x00AD, 0x00AD}, {0x034F, 0x034F},   {0x061C, 0x061C},   {0x115F, 0x1160},
    {0x1680, 0x1680}, {0x17B4, 0x17B5}, {0x180B, 0x180F}, {0x2000, 0x200F},   {0x2028, 0x202F},   {0x205F, 0x206F},
    {0x2800, 0x2800}, {0x3000, 0x3000}, {0x3164, 0x3164}, {0xD800, 0xF8FF},   {0xFDD0, 0xFDEF},   {0xFE00, 0xFE0F},
    {0xFEFF, 0xFEFF}, {0xFFA0, 0xFFA0}, {0xFFF0, 0xFFFF}, {0x1BCA0, 0x1BCA3}, {0x1D173, 0x1D17A}, {0xE0000, 0x1FFFFF},
};

// Takes the first character off the text. 0: it is no UTF-8, or longer than it need be.
static char32_t TakeCharacter(std::string_view& text) {
    static constexpr char32_t kLeast[] = {0, 0, 0x80, 0x800, 0x10000};  // by length
    const auto lead = static_cast<unsigned char>(text.front());
    const size_t length = lead < 0x80 ? 1 : lead < 0xC0 ? 0 : lead < 0xE0 ? 2 : lead < 0xF0 ? 3 : lead < 0xF8 ? 4 : 0;
    if (length == 0 || length > text.size()) return 0;
    char32_t character = length == 1 ? lead : lead & 0x7F >> length;
    for (unsigned char byte : text.substr(1, length - 1)) {
        if ((byte & 0xC0) != 0x80) return 0;
        character = character << 6 | (byte & 0x3F);
    }
    text.remove_prefix(length);
    return character >= kLeast[length] ? character : 0;
}

bool IsGoodNickname(std::string_view nickname) {
    if (nickname.size() > 31 || nickname.starts_with(' ') || nickname.ends_with(' ')) return false;
    int characters = 0;
    for (; !nickname.empty(); ++characters) {
        const char32_t character = TakeCharacter(nickname);
        const auto holds = [&](const auto& range) { return character >= range.first && character <= range.second; };
        if (std::ranges::any_of(kUnseen, holds)) return false;
    }
    return characters >= 2 && characters <= 12;
}

std::string FoldedName(std::string_view name) {
    std::string folded(name);
    for (char& c : folded)
        if (c >= 'A' && c <= 'Z') c = static_cast<char>(c - 'A' + 'a');
    return folded;
}
