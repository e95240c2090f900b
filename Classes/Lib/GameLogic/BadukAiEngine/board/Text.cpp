/*
 * Turns the engine's state into text for people: traces, board drawings and the report printed
 * when an assertion fails. The trace functions hand their arguments to vgprintf, which lets
 * format_text build one string, with points and colours spelled by the naming functions, and then
 * writes it out. Drawings go row by row from the top and read the global board. abortgo ties these
 * parts together: it prints the condition, the reading stack, the board and a game record, and
 * then ends the process. The numeric helpers at the end stand apart.
 */
#include <algorithm>
#include <cstdarg>
#include <cstdlib>
#include <cstring>
#include <string>
#include <string_view>

#include "BadukAiEngine/board/Board.h"
#include "BadukAiEngine/reading/Reading.h"

// What traces are written with: names, formats for points and colours, drawn boards. Also small tools that belong
// nowhere else.

namespace zavgo {

const char* zg_version() { return "3.9.1"; }

// --- names

const char* color_to_string(int color) {
    // The value itself is the index, so the order must follow the numbering that colours and
    // komaster states share.
    static const char* const names[NUM_KOMASTER_STATES] = {"empty",      "white",      "black",  "gray",
                                                           "gray_white", "gray_black", "weak_ko"};
    ZAV_ASSERT(color < NUM_KOMASTER_STATES, "color < NUM_KOMASTER_STATES", NO_MOVE);
    return names[color];
}

const char* status_to_string(int status) {
    // The status goes straight to the index, so a caller must pass one that has a name here, and a
    // new status needs its name at the matching place.
    static const char* const names[] = {"dead",
                                        "alive",
                                        "critical",
                                        "unknown",
                                        "unchecked",
                                        "can threaten attack",
                                        "can threaten defense",
                                        "inessential",
                                        "tactically dead",
                                        "alive in seki",
                                        "strongly alive",
                                        "invincible",
                                        "insubstantial",
                                        "white_territory",
                                        "black_territory",
                                        "dame"};
    return names[status];
}

const char* result_to_string(int result) {
    static const char* const names[] = {"0", "KO_B", "LOSS", "GAIN", "KO_A", "WIN"};
    // A result outside the table gives "ERROR" instead of reading past its ends.
    return result >= 0 && result <= WIN ? names[result] : "ERROR";
}

// Columns are lettered without I.
char column_letter(int column) { return static_cast<char>('A' + column + (column >= 8)); }

// Rows are stored from the top but named from the bottom. On a 19x19 board, row 3 and column 15
// give 'A' + 15 + 1 = Q and 19 - 3 = 16, so Q16.
static std::string point_name(int row, int column) { return column_letter(column) + std::to_string(board_size - row); }

void location_to_buffer(int pos, char* buffer) {
    // Writes at most five bytes with the closing zero, which is the room a caller must provide;
    // "Pass" fills it completely.
    std::snprintf(buffer, sizeof "Pass", "%s",
                  pos == PASS_MOVE ? "Pass" : point_name(row_of(pos), column_of(pos)).c_str());
}

const char* location_to_string(int pos) {
    // With a slot for each point, a returned name stays valid, and names of several points can be
    // used in one call without overwriting each other.
    static char names[BOARDSIZE][5];
    ZAV_ASSERT(pos >= 0 && pos < BOARDSIZE, "pos >= 0 && pos < BOARDSIZE", NO_MOVE);
    location_to_buffer(pos, names[pos]);
    return names[pos];
}

// --- traces
//
// Beside %d, %x, %c, %s and %f (with two decimals) there are %H for a hash, %C for a colour, %1m for a point, and %m
// for a row and a column. With M instead of m, a name fills three characters. A text is indented by the reading level
// unless it starts with %o.

static std::string point_text(int pos) {
    if (pos == PASS_MOVE) return "PASS";
    // A position off the board is shown as its bare index in brackets, so a trace can still print
    // it.
    return ON_BOARD1(pos) ? point_name(row_of(pos), column_of(pos)) : '[' + std::to_string(pos) + ']';
}

static std::string point_text(int row, int column) {
    if (row == -1 && column == -1) return "PASS";
    if (ON_BOARD2(row, column)) return point_name(row, column);
    return '[' + std::to_string(row) + ',' + std::to_string(column) + ']';
}

// Walks the format once and takes one argument for each code, or two for a point given as row and
// column. Codes have no width or precision, so something like %5d counts as unknown.
static std::string format_text(const char* format, va_list arguments) {
    std::string text;
    char number[32];
    if (std::strncmp(format, "%o", 2) == 0) {
        format += 2;
    } else {
        // Two blanks for each reading level, but no more than 32, which is reached at level 16.
        text.append(std::min(2 * stackp, 32), ' ');
    }
    for (; *format; format++) {
        if (*format != '%') {
            text += *format;
            continue;
        }
        switch (*++format) {
            case 'd': text += std::to_string(va_arg(arguments, int)); break;
            case 'c': text += static_cast<char>(va_arg(arguments, int)); break;
            case 's': text += va_arg(arguments, const char*); break;
            case 'C': text += color_to_string(va_arg(arguments, int)); break;
            case 'x':
                std::snprintf(number, sizeof number, "%x", va_arg(arguments, unsigned int));
                text += number;
                break;
            case 'f':
                std::snprintf(number, sizeof number, "%.2f", va_arg(arguments, double));
                text += number;
                break;
            case 'H':
                std::snprintf(number, sizeof number, "%llx", va_arg(arguments, Hash_data));
                text += number;
                break;
            case '1':
            case '2':
            case 'm':
            case 'M': {
                // A bare m or M counts as 2, so %m and %2m take the same path; a written digit is
                // stepped over to reach the letter.
                const char numbers = std::isdigit(*format) ? *format++ : '2';
                if (*format != 'm' && *format != 'M')
                    return text + "\n\nUnknown format string '" + numbers + *format + "'\n";
                // The row is read in a statement of its own because C++ does not fix the order in
                // which function arguments are evaluated; reading both inside the call could swap
                // row and column.
                const int first = va_arg(arguments, int);
                std::string name = numbers == '1' ? point_text(first) : point_text(first, va_arg(arguments, int));
                if (*format == 'M' && name.size() == 2) name += ' ';
                text += name;
                break;
            }
            // The text ends here, since the type of the argument is unknown and the ones behind it
            // could not be read correctly either.
            default: text += "\n\nUnknown format character '" + std::string(1, *format) + "'\n"; return text;
        }
    }
    return text;
}

int vgprintf(FILE* stream, const char* format, va_list arguments) {
    return std::fputs(format_text(format, arguments).c_str(), stream);
}

int gfprintf(FILE* stream, const char* format, ...) {
    va_list arguments;
    va_start(arguments, format);
    vgprintf(stream, format, arguments);
    va_end(arguments);
    return 1;
}

int gprintf(const char* format, ...) {
    va_list arguments;
    va_start(arguments, format);
    vgprintf(stderr, format, arguments);
    va_end(arguments);
    return 1;
}

int DEBUG_func(int flags, const char* format, ...) {
    // One shared bit between flags and debug is enough to print. The test comes before the
    // formatting, so a trace that is switched off costs little beyond its arguments.
    if (!(debug & flags)) return 1;
    va_list arguments;
    va_start(arguments, format);
    vgprintf(stderr, format, arguments);
    va_end(arguments);
    return 1;
}

// Takes the standard formats, not the codes for points and colours above. As with vsnprintf, the
// return value is the length the full text would have, so a value of size or more means that it
// was cut.
int zg_vsnprintf(char* buffer, int size, const char* format, va_list arguments) {
    return std::vsnprintf(buffer, static_cast<size_t>(size), format, arguments);
}

int zg_snprintf(char* buffer, int size, const char* format, ...) {
    va_list arguments;
    va_start(arguments, format);
    const int length = zg_vsnprintf(buffer, size, format, arguments);
    va_end(arguments);
    return length;
}

void do_dump_stack() {
    // The moves stand on one line from the first to the latest, for example "B:Q16 W:D4 ". Each
    // call starts with %o because the indentation would otherwise be repeated before every move.
    for (int i = 0; i < stackp; i++) gprintf("%o%s:%1m ", reading_colors[i] == BLACK ? "B" : "W", reading_moves[i]);
}

void dump_stack() {
    do_dump_stack();
    if (count_variations) gprintf("%o (variation %d)", count_variations - 1);
    gprintf("%o\n");
    std::fflush(stderr);
}

void goaldump(const signed char goal[]) {
    for (const int pos : points_on_board) {
        if (goal[pos]) gprintf("%o%1m (%d)  ", pos, goal[pos]);
    }
    gprintf("%o\n");
}

// --- boards

static bool is_hoshi_point(int row, int column) {
    // Folds the board onto one quarter by taking the distance to the nearer side, so one test
    // covers all symmetric points: on 19x19, row 15 becomes 3, just like row 3.
    const int i = std::min(row, board_size - 1 - row), j = std::min(column, board_size - 1 - column);
    // Even sizes have no middle line; -1 then matches no distance, since distances are never
    // negative.
    const int middle = board_size % 2 == 1 ? board_size / 2 : -1;
    // Distance of the corner points from the side: 1 on 5x5, 2 from size 6 to 11, 3 above that,
    // and none on the other small boards. Together with the middle this gives five points on 9x9
    // and, with the sides, nine on 19x19.
    const int edge = board_size == 5 ? 1 : board_size < 6 ? -1 : board_size <= 11 ? 2 : 3;
    const bool side = board_size > 11 && ((i == edge && j == middle) || (i == middle && j == edge));
    return (i == edge && j == edge && edge > 0) || (i == middle && j == middle) || side;
}

void draw_letter_coordinates(FILE* stream) {
    std::fputs("  ", stream);
    for (int column = 0; column < board_size; column++) std::fprintf(stream, " %c", column_letter(column));
}

static char point_character(int row, int column, int color) {
    return color == WHITE ? 'O' : color == BLACK ? 'X' : is_hoshi_point(row, column) ? '+' : '.';
}

void simple_showboard(FILE* stream) {
    // The two capture lines stand beside this row and the next. On boards up to 9x9 these are the
    // last two rows, so both still find a place.
    const int captures_row = board_size > 9 ? 8 : board_size - 2;
    draw_letter_coordinates(stream);
    for (int row = 0; row < board_size; row++) {
        std::fprintf(stream, "\n%2d", board_size - row);
        for (int column = 0; column < board_size; column++) {
            std::fprintf(stream, " %c", point_character(row, column, board[point_at(row, column)]));
        }
        std::fprintf(stream, " %d", board_size - row);
        // black_captured counts the black stones that were taken, so it is White's score, and the
        // other way round below.
        if (row == captures_row) std::fprintf(stream, "     WHITE (O) has captured %d stones", black_captured);
        if (row == captures_row + 1) std::fprintf(stream, "     BLACK (X) has captured %d stones", white_captured);
    }
    std::fputs("\n", stream);
    draw_letter_coordinates(stream);
}

// A letter for each dragon (modes 1 and 2) or worm, capitals for Black's; after Z they begin again.
static void show_labelled_board(int mode) {
    const int LETTERS = 26;
    // Labels are kept by origin, and 0 means that none was given yet. The first stone met of a
    // dragon or worm chooses the letter and the others find it through the shared origin.
    int labels[BOARDSIZE] = {}, given[BLACK + 1] = {};
    draw_board([&](int pos) {
        const int color = board[pos];
        if (color == EMPTY) return 0;
        int& label = labels[mode <= 2 ? dragon[pos].origin : worm[pos].origin];
        // Each colour counts for itself, so both begin with the first letter, and the 27th group
        // of a colour gets the first one again.
        if (!label) label = (color == BLACK ? 'A' : 'a') + given[color]++ % LETTERS;
        return label;
    });
}

void showboard(int mode) {
    if (mode != 0) return show_labelled_board(mode);
    simple_showboard(stderr);
    std::fputs("\n", stderr);
}

void start_draw_board() { draw_letter_coordinates(stderr); }

// Draws one cell and relies on being called from left to right: the first column starts the line
// with the row number and the last one closes it. A c of 0 draws the point as empty.
void draw_color_char(int row, int column, int c, int) {
    if (column == 0) std::fprintf(stderr, "\n%2d", board_size - row);
    std::fprintf(stderr, " %c", c ? c : point_character(row, column, EMPTY));
    if (column == board_size - 1) std::fprintf(stderr, " %-2d", board_size - row);
}

void end_draw_board() {
    std::fputs("\n", stderr);
    draw_letter_coordinates(stderr);
    std::fputs("\n", stderr);
}

// --- the report of a failed assertion, with all that is needed to play the game again

static std::string sgf_point(int pos) {
    if (pos == PASS_MOVE) return "[]";
    // Game records write the column first, count rows from the top and do not skip the letter i:
    // row 3 and column 15 become [pd].
    return {'[', static_cast<char>('a' + column_of(pos)), static_cast<char>('a' + row_of(pos)), ']'};
}

static void print_setup(int color, char letter) {
    std::string stones;
    int count = 0;
    for (int pos = 21; pos < POINT_LIMIT; pos++) {
        if (initial_board[pos] != color) continue;
        // The break comes before the 17th, 33rd and so on, so the list never ends with an empty
        // line.
        if (count > 0 && count % 16 == 0) stones += '\n';
        stones += sgf_point(pos);
        count++;
    }
    if (count > 0) std::fprintf(stderr, "A%c%s\n", letter, stones.c_str());
}

static void print_record() {
    std::fprintf(stderr, "(;GM[1]FF[4]SZ[%d]KM[%.1f]HA[%d]GN[ZAV Go %s stepped on a bug]\n", board_size, komi, handicap,
                 zg_version());
    // The starting stones belong to the opening node and must be written before the first move,
    // whose semicolon begins a new node.
    print_setup(WHITE, 'W');
    print_setup(BLACK, 'B');
    for (int i = 0; i < move_history_pointer; i++) {
        std::fprintf(stderr, ";%c%s", move_history_color[i] == WHITE ? 'W' : 'B',
                     sgf_point(move_history_pos[i]).c_str());
        // Breaks the line after twelve moves and after the last one, so the closing bracket stands
        // on its own line.
        if (i % 12 == 11 || i == move_history_pointer - 1) std::fputs("\n", stderr);
    }
    std::fputs(")\n", stderr);
}

void abortgo(const char* file, int line, const char* condition, int pos) {
    const size_t place = std::string_view(file).rfind("Classes/");  // leaves out where the clone stands
    if (place != std::string_view::npos) file += place;
    gprintf("%o\n\n***assertion failure:\n%s:%d - %s near %1m***\n\n", file, line, condition, pos);
    dump_stack();
    simple_showboard(stderr);
    std::fputs("\n", stderr);
    print_record();
    std::fprintf(stderr, "zavgo %s (seed %u): You stepped on a bug.\n", zg_version(), random_seed);
    if (board_size >= 9) {
        std::fputs("Please mail this message, including the debug output above, to whoever maintains this program.\n",
                   stderr);
    }
    std::fputs("\n", stderr);
    // A null stream flushes all open output streams; abort does not promise to do so, and the
    // report could be lost.
    std::fflush(nullptr);
    std::abort();
}

// --- numbers

void zg_sort(void* base, int count, int width, int (*compare)(const void*, const void*)) {
    const int MOST_PASSES = 1000;  // if a comparison contradicted itself, sorting would never end
    char* items = static_cast<char*>(base);
    int gap = count;
    bool swapped = true;
    for (int pass = 0; pass < MOST_PASSES && (gap > 1 || swapped); pass++) {
        // The gap shrinks by about 1.3 each pass: ten items are compared at distances 7, 5, 4, 3,
        // 2 and 1. At 1 it stays there, and passes go on until one of them swaps nothing. Equal
        // items may change their order.
        gap = (10 * gap + 3) / 13;
        swapped = false;
        for (int i = 0; i + gap < count; i++) {
            char *one = items + i * width, *other = one + gap * width;
            if (compare(one, other) <= 0) continue;
            // Swaps byte by byte, so items of any width can be sorted as long as they may be moved
            // as plain memory.
            std::swap_ranges(one, one + width, other);
            swapped = true;
        }
    }
}

// The table holds count + 1 values at equal distances from lower to upper, and x outside the range
// gets the value at the nearer end.
float zg_interpolate(const interpolation_data* data, float x) {
    if (x <= data->lower) return data->values[0];
    if (x >= data->upper) return data->values[data->count];
    // Scales x to table steps. With lower 0, upper 10 and count 5, x = 3 gives t = 1.5, so the
    // result lies halfway between values[1] and values[2].
    const float t = (x - data->lower) * static_cast<float>(data->count) / (data->upper - data->lower);
    const int k = static_cast<int>(t);
    const float part = t - static_cast<float>(k);
    return (1 - part) * data->values[k] + part * data->values[k + 1];
}

// For positive x and cap the result stays below both and nears cap as x grows: x = 10 with cap =
// 30 gives 300 / 40 = 7.5, and x equal to cap gives half of it.
float soft_cap(float x, float cap) { return x * cap / (x + cap); }

}  // namespace zavgo
