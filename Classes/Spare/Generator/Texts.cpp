/*
 * Small helpers for text and numbers: reading a point such as D4, printing to stdout in the
 * engine's own format, and rounding to a step.
 */
#include <cctype>
#include <cstdlib>

#include "BadukAiEngine/board/Board.h"
#include "Spare/Generator/Generator.h"

namespace zavgo {

int string_to_location(int boardsize, const char* text) {
    const char letter = static_cast<char>(std::toupper(static_cast<unsigned char>(text[0])));
    if (letter < 'A' || letter > 'Z' || letter == 'I' || !std::isdigit(static_cast<unsigned char>(text[1]))) return 0;
    // The column letters skip I, and rows are numbered from the bottom: on 19 lines, J4 is column
    // 9 - 1 = 8 and row 19 - 4 = 15.
    const int column = letter - 'A' - (letter > 'I'), number = std::atoi(text + 1);
    if (column >= boardsize || number < 1 || number > boardsize) return 0;
    return point_at(boardsize - number, column);
}

void mprintf(const char* format, ...) {
    va_list arguments;
    va_start(arguments, format);
    vgprintf(stdout, format, arguments);
    va_end(arguments);
}

void prepare_pattern_profiling() { std::fputs("Warning, no support for pattern profiling in this binary.\n", stderr); }

void report_pattern_profiling() {}

void write_color_char(int, int c) { std::fprintf(stderr, " %c", c); }

// Gives the nearest step where x / a is not negative: 7.3 in steps of 0.5 is 14.6, so 15, which
// zg_normalize_float turns into 7.5.
int zg_normalize_float2int(float x, float a) { return static_cast<int>(x / a + 0.5f); }
float zg_normalize_float(float x, float a) { return a * static_cast<float>(zg_normalize_float2int(x, a)); }

}  // namespace zavgo
