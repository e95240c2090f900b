#include "Utf8.h"

static constexpr char32_t kUnknown = 0xFFFD;

static bool IsCharacter(char32_t code) { return code < 0xD800 || (code > 0xDFFF && code < 0x110000); }

static size_t Length(char32_t code) { return code < 0x80 ? 1 : code < 0x800 ? 2 : code < 0x10000 ? 3 : 4; }

std::optional<char32_t> Utf8::Take(std::string_view& text) {
    const auto lead = static_cast<unsigned char>(text.front());
    const size_t length = lead < 0x80 ? 1 : lead < 0xC0 ? 0 : lead < 0xE0 ? 2 : lead < 0xF0 ? 3 : lead < 0xF8 ? 4 : 0;
    char32_t code = length == 1 ? lead : lead & 0x7F >> length;
    size_t read = 1;
    for (; read < length && read < text.size() && (text[read] & 0xC0) == 0x80; ++read)
        code = code << 6 | (text[read] & 0x3F);
    const bool whole = read == length && Length(code) == length && IsCharacter(code);
    text.remove_prefix(whole ? length : 1);
    return whole ? std::optional(code) : std::nullopt;
}

std::u32string Utf8::Decode(std::string_view text) {
    std::u32string all;
    while (!text.empty()) all += Take(text).value_or(kUnknown);
    return all;
}

std::string Utf8::Encode(std::u32string_view text) {
    static constexpr unsigned char kLeads[] = {0, 0, 0xC0, 0xE0, 0xF0};  // by length
    std::string all;
    for (char32_t code : text) {
        if (!IsCharacter(code)) code = kUnknown;
        size_t more = Length(code);
        all += static_cast<char>(kLeads[more] | code >> 6 * (more - 1));
        while (--more > 0) all += static_cast<char>(0x80 | (code >> 6 * (more - 1) & 0x3F));
    }
    return all;
}
