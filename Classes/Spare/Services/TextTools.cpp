/*
 * Reads numbers from the language file, builds names of gold packs and pictures, and converts or
 * checks texts that come from outside. The functions keep no state of their own; the exception to
 * plain input and output is the purchase, which Convert_JsonData_OneStore() reads and fills in
 * place.
 */
#include "Spare/Services/TextTools.h"

#include <tinyxml.h>

#include <charconv>
#include <cstdio>

#include "Engine/Utf8.h"
#include "Services/Texts.h"
#include "State/Account.h"

bool Is_Data(const std::string& key) { return !Get_DataText(key).empty(); }

int Get_DataInt(const std::string& key) {
    const std::string text = Get_DataText(key);
    // from_chars accepts neither leading spaces nor a plus sign, so they are skipped: " +12
    // points" gives 12. If nothing else is there, the range is empty and `number` stays 0, as it
    // does when the value overflows.
    const std::size_t first = std::min(text.find_first_not_of(" +"), text.size());
    int number = 0;
    std::from_chars(text.data() + first, text.data() + text.size(), number);
    return number;
}

std::optional<std::string> Get_ItemName(int pack) {
    static constexpr int kPacks[] = {3000, 5000, 10000, 30000, 50000, 90000};
    if (pack < 0 || pack >= std::ssize(kPacks)) return std::nullopt;
    return "gamegold_" + std::to_string(kPacks[pack]);
}

std::string Get_AvatarFileName(int number) {
    char file[64];
    std::snprintf(file, sizeof file, "common/avatar/avatar_%03d.webp", number);
    return file;
}

std::string UnicodeToUTF8(std::u16string_view text) {
    constexpr char32_t kHigh = 0xD800, kLow = 0xDC00;
    const auto half = [text](std::size_t at, char32_t kind) { return at < text.size() && (text[at] & 0xFC00) == kind; };
    std::u32string characters;
    for (std::size_t at = 0; at < text.size(); ++at) {
        // Joins a high and a low half into one character: D83D DE00 gives 0x10000 + 0xF400 + 0x200
        // = 0x1F600. A half without its partner goes to the encoder as it is.
        if (half(at, kHigh) && half(at + 1, kLow)) {
            characters += 0x10000 + ((text[at] - kHigh) << 10) + (text[at + 1] - kLow);
            ++at;
        } else {
            characters += text[at];
        }
    }
    return Utf8::Encode(characters);
}

bool XmlGetInfo(const std::string& xml) {
    TiXmlDocument document;
    document.Parse(xml.c_str(), nullptr, TIXML_ENCODING_UTF8);
    return !document.Error() && document.FirstChildElement("api-value");
}

void Convert_JsonData_OneStore() {
    CBuyItemInfo& item = Purchase();
    const std::string text = item.purchase_text.substr(0, 1023);
    for (const auto& [key, field] : {std::pair{"id", &item.order_id}, {"name", &item.product_id}}) {
        const size_t at = text.find(key);
        if (at == text.npos) return;
        // On the last line find_first_of() gives npos; npos - at is still large enough for
        // substr() to reach the end. What follows the first colon is taken unchanged, so "id:42"
        // yields "42".
        const std::string line = text.substr(at, text.find_first_of("\r\n", at) - at);
        const size_t colon = line.find(':');
        if (colon == line.npos || colon + 1 == line.size()) return;
        *field = line.substr(colon + 1);
    }
}
