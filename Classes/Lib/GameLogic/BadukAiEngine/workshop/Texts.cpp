/*
 * Small helpers for printing text and locations, and for rounding numbers to a step.
 */
#include "BadukAiEngine/board/Board.h"
#include "BadukAiEngine/workshop/Workshop.h"

namespace zavgo {

void mprintf(const char* format, ...) {
    va_list arguments;
    va_start(arguments, format);
    vgprintf(stdout, format, arguments);
    va_end(arguments);
}

const char* location_to_string(int pos) {
    // One buffer for each point, so several names can stand in a single print call.
    static char names[BOARDSIZE][5];
    ZAV_ASSERT(pos >= 0 && pos < BOARDSIZE, "pos >= 0 && pos < BOARDSIZE", NO_MOVE);
    location_to_buffer(pos, names[pos]);
    return names[pos];
}

void write_color_char(int, int c) { std::fprintf(stderr, " %c", c); }

// Rounds x to whole steps of a: 0.37 with a step of 0.25 gives 1.
int zg_normalize_float2int(float x, float a) { return static_cast<int>(x / a + 0.5f); }
float zg_normalize_float(float x, float a) { return a * static_cast<float>(zg_normalize_float2int(x, a)); }

}  // namespace zavgo
