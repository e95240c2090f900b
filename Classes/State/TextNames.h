#pragma once

#include <iterator>

#include "TextTable.h"  // enum class Txt: the column "name" of Assets/texts.tsv

// The key of a text in the language files
constexpr const char* TextKey(Txt text) { return kTextKeys[static_cast<int>(text)].key; }

// The text with another number from the same family: Numbered(Txt::Animal1, 7) is Txt::Animal7. If the family has no
// such number, it is Txt::None, so the number may come from the server.
constexpr Txt Numbered(Txt member, int number) {
    const int from = static_cast<int>(member);
    const long long index = static_cast<long long>(from) + number - kTextKeys[from].number;
    const bool exists = number >= 0 && index >= 0 && index < std::ssize(kTextKeys) && kTextKeys[index].number == number;
    return exists ? static_cast<Txt>(index) : Txt::None;
}
