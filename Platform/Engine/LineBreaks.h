#pragma once
// Where a text may be broken into lines, in the four languages of the app

#include <cstddef>
#include <span>
#include <string_view>
#include <vector>

namespace LineBreaks {

// How well a line can end before a character: between words, between any two Chinese or Japanese signs, or not at all
enum class End { Word, Sign, None };
End EndBefore(std::u32string_view text, size_t character);

// A line's characters, without the blanks at its end
struct Line {
    size_t from, to;
};

// Breaks a text into lines no wider than `room`; each character has its own advance. Only a word that is wider is cut.
// Balanced lines are as few as possible, end between words if they can, and are about equally long. Unbalanced lines
// are as full as possible.
std::vector<Line> Fold(std::u32string_view text, std::span<const float> advances, float room, bool balanced);

}  // namespace LineBreaks
