#pragma once
// Where a text may be folded, in the four languages of the app

#include <cstddef>
#include <span>
#include <string_view>
#include <vector>

namespace LineBreaks {

// How well a line can end before a character: between words, anywhere between Chinese and Japanese signs, or not at all
enum class End { Word, Sign, None };
End EndBefore(std::u32string_view text, size_t character);

// A line's characters, without the blanks at its end
struct Line {
    size_t from, to;
};

// Folds a text into lines no wider than `room`; each character has its own advance. A word that is wider alone is cut.
// Balanced lines are as few as can be, end between words and are about equally long; the others are as full as can be.
std::vector<Line> Fold(std::u32string_view text, std::span<const float> advances, float room, bool balanced);

}  // namespace LineBreaks
