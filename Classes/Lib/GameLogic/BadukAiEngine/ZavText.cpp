/*
 * Provides text output and small numeric helpers, of which two do real work: abortgo ends the
 * program with a message, and zg_snprintf formats into a buffer. The printing and drawing
 * functions produce no output.
 */
#include <cstdarg>
#include <cstdlib>

#include "ZavServices.h"

namespace zavgo {

// Stand-ins until this file is written

int gprintf(const char*, ...) { return 0; }
int gfprintf(FILE*, const char*, ...) { return 0; }
int DEBUG_func(int, const char*, ...) { return 0; }
void dump_stack() {}
void do_dump_stack() {}
// Does not return. The message goes out first because abort runs no destructors or exit handlers.
void abortgo(const char* file, int line, const char* condition, int) {
    std::fprintf(stderr, "%s:%d: %s\n", file, line, condition);
    std::abort();
}
void showboard(int) {}
void simple_showboard(FILE*) {}
void draw_color_char(int, int, int, int) {}
void start_draw_board() {}
void end_draw_board() {}
const char* color_to_string(int) { return ""; }
const char* status_to_string(int) { return ""; }
const char* result_to_string(int) { return ""; }
int string_to_location(int, const char*) { return 0; }
int zg_snprintf(char* buffer, int size, const char* format, ...) {
    va_list arguments;
    va_start(arguments, format);
    // The result is the length of the full text, not of what fitted: "hello" with size 4 stores
    // "hel" and returns 5. A result of size or more means truncation, a negative one an error.
    const int written = std::vsnprintf(buffer, size, format, arguments);
    va_end(arguments);
    return written;
}
void zg_sort(void*, int, int, int (*)(const void*, const void*)) {}
float zg_interpolate(const interpolation_data*, float) { return 0; }
float soft_cap(float, float) { return 0; }

}  // namespace zavgo
