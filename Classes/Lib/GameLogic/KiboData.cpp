#include "GameLogic/KiboData.h"

#include <charconv>

namespace {

double Number(std::string_view text) {
    while (!text.empty() && (text[0] == ' ' || text[0] == '+')) text.remove_prefix(1);
    double number = 0;
    std::from_chars(text.data(), text.data() + text.size(), number);
    return number >= -1e6 && number <= 1e6 ? number : 0;
}

int Whole(std::string_view text) { return static_cast<int>(Number(text)); }

// "9d" and a professional's "9p" are 109, "15k" is 15.
int RankCode(std::string_view text) {
    const int number = Whole(text);
    return text.find_first_of("dDpP") == text.npos ? number : 100 + number;
}

// Some records write "#N:" before the name.
std::string PlayerName(const std::string& value) {
    const size_t mark = value.find("#N:");
    return mark == value.npos ? value : value.substr(mark + 3);
}

// Whole points as they are, and half points in tenths: 6 for "6", and 65 for "6.5"
int KomiValue(std::string_view text) {
    const int tenths = static_cast<int>(Number(text) * 10);
    return tenths % 10 == 5 || tenths % 10 == -5 ? tenths : tenths / 10;
}

// Returns a value and removes it from the text, which starts behind the opening bracket. The character after a
// backslash is always part of the value.
std::string TakeValue(std::string_view& text) {
    std::string value;
    size_t i = 0;
    for (; i < text.size() && text[i] != ']'; ++i) {
        if (text[i] == '\\' && i + 1 < text.size()) ++i;
        value += text[i];
    }
    text.remove_prefix(i < text.size() ? i + 1 : i);
    return value;
}

}  // namespace

int CKiboData::LoadServerKibodata(const void* data, int length) {
    std::string_view text(static_cast<const char*>(data), length > 0 ? length : 0);
    text = text.substr(0, text.find('\0'));

    // The main line is the first path down the tree. It ends where the first branch is closed.
    std::string name;
    bool named = false;  // the name has had a value, so the next letter starts a new name
    int nodes = 0;
    int colour = 0;
    while (!text.empty()) {
        const char c = text[0];
        text.remove_prefix(1);
        if (c == ';') {
            ++nodes;
            name.clear();
        } else if (c == ')' && nodes > 0) {
            break;
        } else if (c == '[') {
            const std::string value = TakeValue(text);
            if (nodes == 1) ReadRoot(name, value);
            if (nodes > 1) ReadMove(name, value, colour);
            named = true;
        } else if ((c >= 'A' && c <= 'Z') || (c >= 'a' && c <= 'z')) {
            if (named) name.clear();
            named = false;
            name += static_cast<char>(c & ~0x20);
        }
    }
    return nodes > 0;
}

void CKiboData::ReadRoot(std::string_view name, const std::string& value) {
    if (name == "PB") m_BlackName = PlayerName(value);
    if (name == "PW") m_WhiteName = PlayerName(value);
    if (name == "BR") m_nBlackRank = RankCode(value);
    if (name == "WR") m_nWhiteRank = RankCode(value);
    if (name == "HA") m_nHandicap = Whole(value);
    if (name == "SZ") m_nBoardSize = Whole(value);
    if (name == "KM") m_nKomi = KomiValue(value);
    if (name == "TM") m_nMinutes = Whole(value) / 60;
    if (name == "RT") m_nRT = Whole(value);
    if (name == "ZP") m_nZP = Whole(value);
}

void CKiboData::ReadMove(std::string_view name, const std::string& value, int& colour) {
    if (value.size() < 2) return;
    if (name == "B" || name == "AB") {
        colour = 1;
    } else if (name == "W" || name == "AW") {
        colour = 2;
    } else if (name != "M" && name != "X" && name != "Y") {
        return;
    }
    const auto add = [&](int x, int y) {
        m_Moves.push_back({static_cast<uint8_t>(colour), static_cast<uint8_t>(x), static_cast<uint8_t>(y), 0});
    };
    const int x = value[0] - 'a' + 1;
    const int y = value[1] - 'a' + 1;
    if (value[0] == 't' || value[0] == 'T') {  // "tt" is a pass
        add(0, 0);
    } else if (x >= 1 && x <= 19 && y >= 1 && y <= 19) {
        add(x, y);
    }
}
