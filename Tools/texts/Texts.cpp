// Writes the four language files from the text table, after checking what a player would stumble over:
//   make_texts <table> <font> <output folder>     checks the table, writes Language_<language>.xml
//   make_texts --names <table> <header>           writes the names by which the code asks for the texts
// Every fault is one line; any fault ends the program with status 1, and no file is written.
#include <ft2build.h>
#include FT_FREETYPE_H

#include <algorithm>
#include <array>
#include <cctype>
#include <cmath>
#include <cstdlib>
#include <filesystem>
#include <fstream>
#include <iostream>
#include <iterator>
#include <map>
#include <memory>
#include <regex>
#include <set>
#include <sstream>
#include <string>
#include <vector>

#include "Engine/LineBreaks.h"
#include "Engine/Utf8.h"
#include "GameLogic/RecodeManager.h"
#include "State/Membership.h"
#include "State/Offers.h"
#include "State/Rewards.h"

namespace fs = std::filesystem;

namespace {

struct Language {
    const char* name;
    int face;  // in the font collection: the same characters are drawn differently in each country
};
constexpr std::array<Language, 4> kLanguages{{{"kor", 1}, {"chn", 2}, {"jpn", 0}, {"eng", 0}}};

struct Row {
    std::string key, name;
    int size = 0;   // of the letters; 0: the device draws them
    int width = 0;  // 0: only a part of a line, not measured
    int lines = 1;
    size_t bytes = 0;  // longest text a record or message can hold; 0: any
    std::array<std::string, 4> texts;
};

int faults = 0;

void Fault(const std::string& line) {
    std::cerr << "texts: " << line << "\n";
    ++faults;
}

std::vector<std::string> Split(const std::string& line, char at) {
    std::vector<std::string> cells;
    std::istringstream in(line);
    for (std::string cell; std::getline(in, cell, at);) cells.push_back(cell);
    return cells;
}

// In the table a line break is \n, a blank at an edge \s, and a text that is meant to be empty a lone dash.
std::string Unescape(const std::string& cell) {
    if (cell == "-") return "";
    std::string text;
    for (size_t i = 0; i < cell.size(); ++i) {
        if (cell[i] == '\\' && i + 1 < cell.size() && (cell[i + 1] == 'n' || cell[i + 1] == 's')) {
            text += cell[++i] == 'n' ? '\n' : ' ';
        } else {
            text += cell[i];
        }
    }
    return text;
}

#define NUMBER(name) std::make_pair(#name, name)

// Prices and limits that texts tell
std::map<std::string, int> Numbers() {
    std::map<std::string, int> numbers = {NUMBER(EARLY_MOVES),
                                          NUMBER(PASS_MOVES),
                                          NUMBER(RECONNECT_SECONDS),
                                          NUMBER(KYU_LEAD),
                                          NUMBER(DAN_LEAD),
                                          NUMBER(GAME_COST),
                                          NUMBER(LOWEST_KYU),
                                          NUMBER(FULL_BOARD),
                                          NUMBER(RECORDS_KEPT),
                                          NUMBER(OWN_GAMES_KEPT),
                                          NUMBER(BOOKMARKS_MAX),
                                          NUMBER(PAIR_MINUTES[0]),
                                          NUMBER(PAIR_MINUTES[1]),
                                          NUMBER(kAdvertRow),
                                          NUMBER(WHEEL_COINS),
                                          NUMBER(WHEEL_GOLD),
                                          NUMBER(WHEEL_STARS),
                                          NUMBER(WHEEL_COUNTING_COINS),
                                          NUMBER(COINS_PER_GOLD),
                                          NUMBER(RECORD_PRICE),
                                          NUMBER(THEME_PRICE),
                                          NUMBER(AVATAR_PRICE),
                                          NUMBER(DETAILS_PRICE),
                                          NUMBER(DETAILS_GAMES_MIN),
                                          NUMBER(FAME_TITLES),
                                          NUMBER(FAME_PRICE),
                                          NUMBER(TITLE_PLACES),
                                          NUMBER(TAKE_BACK_PRICE[PAY_COINS]),
                                          NUMBER(TAKE_BACK_PRICE[PAY_GOLD]),
                                          NUMBER(TAKE_BACK_PRICE[PAY_COUPON]),
                                          NUMBER(REVERSES_A_DAY),
                                          NUMBER(RANK_STEPS),
                                          {"HIGHEST_DAN_SOLD", HIGHEST_RANK_SOLD % 100},
                                          NUMBER(kMemberDays),
                                          NUMBER(kThemeTrialDays),
                                          NUMBER(kGradeCoins[0]),
                                          NUMBER(NICKNAME_MIN),
                                          NUMBER(NICKNAME_MAX),
                                          NUMBER(NICKNAME_MAX_WIDE),
                                          NUMBER(PASSWORD_MIN),
                                          NUMBER(PASSWORD_MAX),
                                          NUMBER(PASSWORD_PAUSE)};
    for (int choice = 0; const int minutes : MAIN_MINUTES)
        numbers["MAIN_MINUTES[" + std::to_string(choice++) + "]"] = minutes;
    for (int number = 1; const GOLD_PACKAGE& package : GOLD_PACKAGES) {
        const std::string a = "_A" + std::to_string(number), b = "_B" + std::to_string(number++);
        numbers.insert({{"GOLD" + a, package.a.gold}, {"COINS" + a, package.a.counting_coins}});
        numbers.insert({{"GOLD" + b, package.b.gold}, {"COINS" + b, package.b.counting_coins}});
    }
    return numbers;
}
const std::map<std::string, int> kNumbers = Numbers();

// Whether a price or limit is written out in the text, which would then be wrong as soon as the code has another one.
// Numbers of one digit may belong to a name, as in "9 dan", and do not count.
bool HasOwnNumber(const std::string& cell) {
    static const std::regex from_code(R"(\{[^}]*\}|%[\d.]+)"), number(R"(\d\d)");
    return std::regex_search(std::regex_replace(cell, from_code, ""), number);
}

// "{THEME_PRICE}" becomes the number of that name, "{THEME_PRICE coin}" that many coins in English.
void PutNumbers(std::string& text, const std::string& where) {
    for (size_t at = 0; (at = text.find('{', at)) != text.npos;) {
        const size_t end = std::min(text.find('}', at), text.size());
        const std::string inside = text.substr(at + 1, end - at - 1);
        const size_t blank = std::min(inside.find(' '), inside.size());
        const auto number = kNumbers.find(inside.substr(0, blank));
        if (number == kNumbers.end()) return Fault(where + " has \"{" + inside + "}\", which is no number");
        std::string counted = std::to_string(number->second) + inside.substr(blank);
        if (blank < inside.size() && number->second != 1) counted += 's';
        text.replace(at, end + 1 - at, counted);
    }
}

// A text that says the same as another one is written once: "=Cancel" stands for the text of that name.
void TakeOver(std::vector<Row>& rows) {
    std::map<std::string, Row> written;
    for (const Row& row : rows) written[row.name] = row;
    for (Row& row : rows)
        for (size_t i = 0; i < kLanguages.size(); ++i) {
            if (!row.texts[i].starts_with('=')) continue;
            const auto other = written.find(row.texts[i].substr(1));
            if (other == written.end() || other->second.texts[i].starts_with('='))
                Fault("\"" + row.key + "\" in " + kLanguages[i].name + " has \"" + row.texts[i] +
                      "\", which is no text");
            else
                row.texts[i] = other->second.texts[i];
        }
}

std::vector<Row> ReadTable(const std::string& path) {
    std::ifstream in(path);
    std::vector<Row> rows;
    std::set<std::string> keys, names;
    std::string line;
    std::getline(in, line);
    if (line != "key\tname\tsize\tspace\tbytes\tkor\tchn\tjpn\teng\twhere") {
        Fault(path + " is missing or has other columns");
        return rows;
    }
    while (std::getline(in, line)) {
        const auto cells = Split(line, '\t');
        if (cells.size() != 10) {
            Fault("\"" + cells.front() + "\" has " + std::to_string(cells.size()) + " cells instead of 10");
            continue;
        }
        Row row;
        row.key = cells[0];
        row.name = cells[1];
        row.size = std::atoi(cells[2].c_str());
        row.width = std::atoi(cells[3].c_str());
        if (const auto x = cells[3].find('x'); x != std::string::npos) row.lines = std::atoi(cells[3].c_str() + x + 1);
        row.bytes = std::atoi(cells[4].c_str());
        for (size_t i = 0; i < kLanguages.size(); ++i) {
            if (cells[5 + i].empty()) Fault("\"" + row.key + "\" has no text in " + kLanguages[i].name);
            const std::string where = "\"" + row.key + "\" in " + kLanguages[i].name;
            if (HasOwnNumber(cells[5 + i]))
                Fault(where + " contains a number that should come from the code: see kNumbers");
            row.texts[i] = Unescape(cells[5 + i]);
            PutNumbers(row.texts[i], where);
        }
        if (!keys.insert(row.key).second) Fault("\"" + row.key + "\" is there twice");
        if (!names.insert(row.name).second) Fault("the name " + row.name + " is there twice");
        rows.push_back(row);
    }
    TakeOver(rows);
    return rows;
}

// What a text takes from the program: "%d %s " for "Room %d of %s".
std::string Conversions(const std::string& text) {
    std::string found;
    for (size_t at = 0; (at = text.find('%', at)) != text.npos; ++at) {
        const size_t end = text.find_first_not_of("0123456789.", at + 1);
        if (end != text.npos && std::string("dsuf").find(text[end]) != std::string::npos) {
            found += text.substr(at, end + 1 - at) + " ";
        }
    }
    return found;
}

class Ruler {
public:
    Ruler(FT_Library library, const std::string& font, int index) {
        if (FT_New_Face(library, font.c_str(), index, &face_)) face_ = nullptr;
    }
    bool Ready() const { return face_ != nullptr; }

    // Width of one letter at size 1, in hundredths as the app's labels count; negative for a letter that the font
    // lacks.
    double Width(char32_t letter) {
        const auto [it, added] = widths_.try_emplace(letter, -1);
        if (added) {
            const FT_UInt glyph = FT_Get_Char_Index(face_, letter);
            if (glyph && !FT_Load_Glyph(face_, glyph, FT_LOAD_NO_SCALE)) {
                it->second = std::ceil(100.0 * face_->glyph->metrics.horiAdvance / face_->units_per_EM) / 100;
            }
        }
        return it->second;
    }

private:
    FT_Face face_ = nullptr;
    std::map<char32_t, double> widths_;
};

// How many lines the text takes when a label folds it at `width`; 0 if that cuts a word
int CountLines(Ruler& ruler, const std::u32string& text, double size, double width) {
    std::vector<float> advances;
    for (char32_t letter : text) advances.push_back(letter == '\n' ? 0 : static_cast<float>(ruler.Width(letter)));
    const auto lines = LineBreaks::Fold(text, advances, static_cast<float>(width / size), false);
    const auto cut = [&](const LineBreaks::Line& line) {
        return line.to < text.size() && text[line.to] != ' ' && text[line.to] != '\n' &&
               LineBreaks::EndBefore(text, line.to) == LineBreaks::End::None;
    };
    return std::ranges::any_of(lines, cut) ? 0 : static_cast<int>(lines.size());
}

void CheckRow(const Row& row, std::vector<Ruler>& rulers) {
    const std::string wanted = Conversions(row.texts.back());
    for (size_t i = 0; i < kLanguages.size(); ++i) {
        const std::string& text = row.texts[i];
        const std::string name = "\"" + row.key + "\" in " + kLanguages[i].name;
        if (Conversions(text) != wanted) {
            Fault(name + " takes \"" + Conversions(text) + "\", in " + kLanguages.back().name + " \"" + wanted + "\"");
        }
        if (row.bytes && text.size() > row.bytes) {
            Fault(name + " has " + std::to_string(text.size()) + " bytes, " + std::to_string(row.bytes) + " fit");
        }
        const std::u32string letters = Utf8::Decode(text);
        for (char32_t letter : letters) {
            if (letter != U'\n' && rulers[i].Width(letter) < 0) Fault(name + " has a character the font lacks");
        }
        if (row.width && row.size) {
            const int lines = CountLines(rulers[i], letters, row.size, row.width);
            if (lines == 0 || lines > row.lines) {
                Fault(name + " does not fit into " + std::to_string(row.lines) + " line(s) of " +
                      std::to_string(row.width) + " at size " + std::to_string(row.size));
            }
        }
    }
}

// The reader of these files drops blanks and line breaks at the edges and joins those inside, unless they are written
// as numbers.
std::string Escape(const std::string& text) {
    std::string xml;
    for (size_t i = 0; i < text.size(); ++i) {
        const bool edge = i == 0 || i + 1 == text.size() || text[i - 1] == ' ' || text[i - 1] == '\n';
        switch (text[i]) {
            case '&': xml += "&amp;"; break;
            case '<': xml += "&lt;"; break;
            case '>': xml += "&gt;"; break;
            case '\n': xml += "&#10;"; break;
            case ' ': xml += edge ? "&#32;" : " "; break;
            default: xml += text[i];
        }
    }
    return xml;
}

void Write(const std::vector<Row>& rows, size_t language, const fs::path& folder) {
    const std::string name = kLanguages[language].name;
    std::ofstream out(folder / ("Language_" + name + ".xml"), std::ios::binary);
    out << "<?xml version=\"1.0\" encoding=\"UTF-8\"?>\n<fontdataroot>\n<" << name << ">\n";
    for (const Row& row : rows) {
        out << "<" << row.key << ">" << Escape(row.texts[language]) << "</" << row.key << ">\n";
    }
    out << "</" << name << ">\n</fontdataroot>\n";
    if (!out.flush()) Fault("cannot write into " + folder.string());
}

int MakeFiles(const std::string& table, const std::string& font, const std::string& folder) {
    const std::vector<Row> rows = ReadTable(table);
    FT_Library opened = nullptr;
    FT_Init_FreeType(&opened);
    const std::unique_ptr<FT_LibraryRec_, decltype(&FT_Done_FreeType)> library(opened, FT_Done_FreeType);
    std::vector<Ruler> rulers;
    for (const Language& language : kLanguages) rulers.emplace_back(library.get(), font, language.face);
    if (!std::all_of(rulers.begin(), rulers.end(), [](const Ruler& ruler) { return ruler.Ready(); })) {
        Fault("cannot read the font " + font);
        return 1;
    }
    for (const Row& row : rows) CheckRow(row, rulers);
    if (faults) return 1;
    fs::create_directories(folder);
    for (size_t i = 0; i < kLanguages.size(); ++i) Write(rows, i, folder);
    return faults ? 1 : 0;
}

// "Animal12" is number 12 of the family "Animal"; a name without a number has -1.
std::pair<std::string, int> FamilyAndNumber(const std::string& name) {
    const size_t digits = name.find_last_not_of("0123456789") + 1;
    return {name.substr(0, digits), digits < name.size() ? std::stoi(name.substr(digits)) : -1};
}

// The header changes only when a name or a key does, so that a new wording does not make anything compile again.
int MakeNames(const std::string& table, const fs::path& header) {
    std::vector<Row> rows = ReadTable(table);
    std::ranges::sort(rows, {}, [](const Row& row) { return FamilyAndNumber(row.name); });
    std::string names, keys;
    std::pair<std::string, int> before;
    for (const Row& row : rows) {
        const auto [family, number] = FamilyAndNumber(row.name);
        if (family == before.first && before.second >= 0 && number != before.second + 1) {
            Fault("the numbers before " + row.name + " have a gap");
        }
        before = {family, number};
        names += "    " + row.name + ",\n";
        keys += "    {\"" + row.key + "\", " + std::to_string(number) + "},\n";
    }
    if (faults) return 1;
    const std::string text =
        "#pragma once\n// Written by make_texts from Assets/texts.tsv\n\nenum class Txt {\n    None,\n" + names +
        "};\n\ninline constexpr struct {\n    const char* key;\n    int number;\n" +
        "} kTextKeys[] = {\n    {\"\", -1},\n" + keys + "};\n";
    std::ifstream old(header);
    if (std::string(std::istreambuf_iterator<char>(old), {}) == text) return 0;
    fs::create_directories(header.parent_path());
    if (!(std::ofstream(header) << text).flush()) Fault("cannot write " + header.string());
    return faults ? 1 : 0;
}

}  // namespace

int main(int count, char** words) {
    const std::vector<std::string> arguments(words + 1, words + count);
    if (arguments.size() == 3 && arguments[0] == "--names") return MakeNames(arguments[1], arguments[2]);
    if (arguments.size() == 3) return MakeFiles(arguments[0], arguments[1], arguments[2]);
    std::cerr << "usage: make_texts <table> <font> <output folder>\n       make_texts --names <table> <header>\n";
    return 2;
}
