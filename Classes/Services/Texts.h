#pragma once

#include <cstdint>
#include <string>
#include <type_traits>
#include <vector>

#include "State/Nation.h"
#include "State/Rank.h"
#include "State/TextNames.h"

// Every text that a player reads is in the file of the chosen language, under a key. Main thread only.

std::string Text(Txt);
std::string Get_DataText(const std::string& key);  // "" when there is none

// What a label or a button says: a text of the table by its name, or any string
class Wording : public std::string {
public:
    using std::string::string;
    Wording(std::string text) : std::string(std::move(text)) {}
    Wording(Txt text) : std::string(Text(text)) {}
};

// The text with its %d and %s replaced by the values, in order. Values that are left over are ignored.
std::string FillText(std::string text, const std::vector<std::string>& values);
template <class... A>
std::string Fill(Txt text, const A&... values) {
    const auto put = [](const auto& value) {
        if constexpr (std::is_arithmetic_v<std::decay_t<decltype(value)>>)
            return std::to_string(value);
        else
            return std::string(value);
    };
    return FillText(Text(text), {put(values)...});
}

// A number with its unit. English units are stored in the plural; for the number 1 the s is dropped.
std::string Counted(int number, Txt unit);

// Chooses language, texts and count-down voices. -1: the device's language.
void Load_Language(int nation = -1);

std::string RankText(int code);          // "5 kyu", "3 dan"
std::string Get_GameRankText(int code);  // as RankText(), for record headers, which know codes up to 119

// Characters, not bytes: no text is ever cut inside a character.
int GetUtf8GlyphCount(const std::string& text);
std::string GetUtf8_MaxString(const std::string& text, int characters, bool dots);

bool string_check(const std::string& text);  // whether it has only ASCII letters and digits
int CheckWinGameFlag(uint8_t bits);          // wins in a row, at most 4; bit 0 is the last game
std::string getTodayDate();                  // "3m7d"
std::string getTodayDateAndYear();           // "3m7d2027y"
std::string Get_MarketAddress();             // the app's page in the store
