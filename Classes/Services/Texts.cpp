/*
 * Load_Language() fills one table of texts from the XML file of a language and passes the choice
 * on to labels, message boxes, notices and voices. The lookups read that table, so they give empty
 * texts until it is filled. The other functions word ranks, counts and dates, or measure and cut
 * UTF-8 text by characters.
 */
#include "Services/Texts.h"

#include <tinyxml.h>

#include <array>
#include <cstdio>
#include <ctime>
#include <unordered_map>

#include "Engine/Clock.h"
#include "Engine/Director.h"
#include "Engine/Files.h"
#include "Engine/Label.h"
#include "Engine/MessageBox.h"
#include "Engine/Utf8.h"
#include "Services/Addresses.h"
#include "Services/Sounds.h"
#include "State/ConfigInfo.h"

static std::unordered_map<std::string, std::string> g_Texts;

std::string Text(Txt text) { return Get_DataText(TextKey(text)); }

// Drops the plural s after 1: with the unit " wins" it gives "1 win" and "2 wins".
std::string Counted(int number, Txt unit) {
    std::string text = std::to_string(number) + Text(unit);
    if (number == 1 && text.ends_with('s')) text.pop_back();
    return text;
}

std::string Get_DataText(const std::string& key) {
    const auto found = g_Texts.find(key);
    return found == g_Texts.end() ? std::string() : found->second;
}

// Each value replaces the next %d or %s, so "%s: %d" with "A" and "5" becomes "A: 5". Surplus
// values are ignored, and surplus placeholders stay.
std::string FillText(std::string text, const std::vector<std::string>& values) {
    std::size_t at = 0;
    for (const std::string& value : values) {
        while ((at = text.find('%', at)) != std::string::npos && text[at + 1] != 'd' && text[at + 1] != 's') ++at;
        if (at == std::string::npos) break;
        text.replace(at, 2, value);
        // Goes past the inserted value, so that a % inside it is not taken for a placeholder.
        at += value.size();
    }
    return text;
}

// Keeps blanks at the edges of a text: many texts are parts of a line.
static bool ReadTexts(const std::string& language) {
    // Cleared first: after a failure there are no texts, rather than those of the former language.
    g_Texts.clear();
    auto file = Files::Read(Files::FullPath("xml/Language_" + language + ".xml"));
    if (!file) return false;
    // Parse() expects text that ends in a zero byte.
    file->push_back(0);
    // A setting for all of TinyXML, which must be made before Parse().
    TiXmlBase::SetCondenseWhiteSpace(false);
    TiXmlDocument document;
    document.Parse(reinterpret_cast<const char*>(file->data()), nullptr, TIXML_ENCODING_UTF8);
    if (document.Error()) return false;
    // The handle passes a missing element on as null, so a file without the language yields no
    // texts and the result false.
    const TiXmlElement* texts =
        TiXmlHandle(&document).FirstChild("fontdataroot").FirstChild(language.c_str()).Element();
    for (const TiXmlElement* e = texts ? texts->FirstChildElement() : nullptr; e; e = e->NextSiblingElement())
        if (const char* text = e->GetText()) g_Texts.emplace(e->Value(), text);
    return !g_Texts.empty();
}

void Load_Language(int nation) {
    // Must be asked before ReadTexts() empties the table.
    const bool changed = !g_Texts.empty();  // by the user; when the app starts, only the click is preloaded
    SetNationCode(nation >= 0 ? nation : static_cast<int>(Director::get().deviceLanguage()));
    if (!ReadTexts(ByNation("kor", "chn", "jpn", "eng"))) std::fprintf(stderr, "the texts of the app cannot be read\n");
    Label::setFace(ByNation(Label::Face::Korean, Label::Face::Chinese, Label::Face::Japanese, Label::Face::Other));
    MessageBox::setButtonText(Text(Txt::Ok));
    Config().notices.SetTextSource(Text);
    ChangeSoundFileName(changed);
}

static std::string DanText(int number) {
    return number == 1 ? Text(Txt::FirstDan) : std::to_string(number) + Text(Txt::Dan);
}

std::string RankText(int code) {
    const int number = Rank_Index(code);
    return IsDan(code) ? DanText(number) : std::to_string(number) + Text(Txt::Kyu);
}

// Codes 1 to 19 are kyu. 101 to 110 and 111 to 119 both count dan from 1, so 103 and 113 give the
// same text.
std::string Get_GameRankText(int code) {
    if (code >= 1 && code <= 19) return std::to_string(code) + Text(Txt::Kyu);
    if (code >= 101 && code <= 119) return DanText(code - (code > 110 ? 110 : 100));
    return {};
}

int GetUtf8GlyphCount(const std::string& text) {
    int count = 0;
    for (std::string_view rest = text; !rest.empty();) count += Utf8::Take(rest).has_value();
    return count;
}

// The dots come on top of the limit: "abcdef" cut to 4 becomes "abcd...".
std::string GetUtf8_MaxString(const std::string& text, int characters, bool dots) {
    if (GetUtf8GlyphCount(text) <= characters) return text;
    std::string_view rest = text;
    // Ends in time, because the check above found more characters than are taken here.
    for (int count = 0; count < characters;) count += Utf8::Take(rest).has_value();
    return text.substr(0, text.size() - rest.size()) + (dots ? "..." : "");
}

// Accepts ASCII digits and letters only; an empty text passes.
bool string_check(const std::string& text) {
    const auto plain = [](unsigned char c) {
        return (c >= '0' && c <= '9') || (c >= 'A' && c <= 'Z') || (c >= 'a' && c <= 'z');
    };
    for (const char c : text)
        if (!plain(static_cast<unsigned char>(c))) return false;
    return true;
}

// Counts the set bits from the lowest up to the first gap, at most 4: binary 1011 gives 2.
int CheckWinGameFlag(uint8_t bits) {
    int wins = 0;
    while (wins < 4 && bits >> wins & 1) ++wins;
    return wins;
}

static std::tm LocalTime() {
    const std::time_t now = Clock::WallTime();
    std::tm day{};
    localtime_r(&now, &day);
    return day;
}

// 7 March gives "3m7d"; tm_mon counts from 0.
std::string getTodayDate() {
    const std::tm day = LocalTime();
    return std::to_string(day.tm_mon + 1) + "m" + std::to_string(day.tm_mday) + "d";
}

std::string getTodayDateAndYear() { return getTodayDate() + std::to_string(LocalTime().tm_year + 1900) + "y"; }

std::string Get_MarketAddress() { return kStorePage; }
