#include "BadukAiEngine/board/Board.h"
#include "Spare/Generator/Generator.h"

namespace zavgo {

void mprintf(const char* format, ...) {
    va_list arguments;
    va_start(arguments, format);
    vgprintf(stdout, format, arguments);
    va_end(arguments);
}

void prepare_pattern_profiling() { std::fputs("Warning, no support for pattern profiling in this binary.\n", stderr); }

void report_pattern_profiling() {}

void write_color_char(int, int c) { std::fprintf(stderr, " %c", c); }

int zg_normalize_float2int(float x, float a) { return static_cast<int>(x / a + 0.5f); }
float zg_normalize_float(float x, float a) { return a * static_cast<float>(zg_normalize_float2int(x, a)); }

}  // namespace zavgo
