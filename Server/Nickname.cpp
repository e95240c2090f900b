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

// Letters of other scripts and wide ones that look like a Latin letter
static char LatinTwin(char32_t character) {
    static constexpr std::pair<std::u32string_view, std::string_view> kTwins[] = {
        {U"\u0391\u0392\u0395\u0396\u0397\u0399\u039A\u039C\u039D\u039F\u03A1\u03A4\u03A5\u03A7", "abezhikmnoptyx"},
        {U"\u03B1\u03B9\u03BA\u03BD\u03BF\u03C1\u03C5\u03C7", "aikvopux"},
        {U"\u0405\u0406\u0408\u0410\u0412\u0415\u041A\u041C\u041D\u041E\u0420\u0421\u0422\u0423\u0425",
         "sijabekmhopctyx"},
        {U"\u0430\u0435\u043A\u043E\u0440\u0441\u0443\u0445\u0455\u0456\u0458\u04BB\u0501\u051B\u051D",
         "aekopcyxsijhdqw"},
    };
    for (const auto& [letters, twins] : kTwins)
        if (const size_t i = letters.find(character); i != letters.npos) return twins[i];
    const bool is_wide = character >= 0xFF01 && character <= 0xFF5E;
    return is_wide ? static_cast<char>(character - 0xFF01 + '!') : '\0';
}

std::string LookOf(std::string_view name) {
    std::string look;
    while (!name.empty()) {
        std::string_view rest = name;
        const char twin = LatinTwin(TakeCharacter(rest));
        const size_t length = std::max<size_t>(name.size() - rest.size(), 1);  // no UTF-8: byte by byte
        look += twin ? std::string(1, twin) : std::string(name.substr(0, length));
        name.remove_prefix(length);
    }
    return FoldedName(look);
}
