/*
 * Reads influence records and answers questions about them. For a single point the answers build
 * on each other: sure territory comes first, then the looser framework tests, then area, and each
 * looser test accepts what the stricter one found. The same territory values, positive for White
 * and negative for Black, feed the region search, the gain of a move, the score and the measure of
 * how settled the game is. Gains are kept in one cache that holds for a single position, colour
 * and base record. The trace functions at the end print the same data to stderr.
 */
#include <algorithm>
#include <cmath>
#include <cstring>

#include "BadukAiEngine/analysis/Analysis.h"
#include "BadukAiEngine/board/Board.h"

// What an influence record says: whose territory, whose framework, what a move gains, who leads

namespace zavgo {

// --- single points, from sure to vague

int whose_territory(const influence_data* q, int pos) {
    ZAV_ASSERT(ON_BOARD1(pos), "ON_BOARD1(pos)", pos);
    const float white = q->white_influence[pos], black = q->black_influence[pos], value = q->territory_value[pos];
    // Black's territory values are negative and White's positive. Besides passing the threshold,
    // the point must be free of enemy influence: even a trace of White influence keeps it from
    // being Black's here.
    if (black > 0.0f && white == 0.0f && value < -territory_threshold) return BLACK;
    if (white > 0.0f && black == 0.0f && value > territory_threshold) return WHITE;
    return EMPTY;
}

// Sure territory is accepted first, so a framework always contains the owner's territory.
// Otherwise a colour needs influence above both the minimum and ratio times the enemy's, while the
// enemy stays under the cap. The two moyo functions differ only in the constants they pass.
static int whose_framework(const influence_data* q, int pos, float ratio, float minimum, float cap) {
    const int owner = whose_territory(q, pos);
    if (owner != EMPTY) return owner;
    const float white = q->white_influence[pos], black = q->black_influence[pos];
    if (black > white * ratio && black > minimum && white < cap) return BLACK;
    if (white > black * ratio && white > minimum && black < cap) return WHITE;
    return EMPTY;
}

int whose_moyo(const influence_data* q, int pos) { return whose_framework(q, pos, moyo_ratio, moyo_minimum, moyo_cap); }

int whose_moyo_restricted(const influence_data* q, int pos) {
    return whose_framework(q, pos, restricted_moyo_ratio, restricted_moyo_minimum, restricted_moyo_cap);
}

int whose_area(const influence_data* q, int pos) {
    const int owner = whose_moyo(q, pos);
    if (owner != EMPTY) return owner;
    const double white = q->white_influence[pos], black = q->black_influence[pos];
    // The loosest test, reached only when the point is in nobody's framework. With Black at 10 and
    // White at 3 the point is Black's, since 10 > 9. With White at 4 it is nobody's, since 10 <
    // 12.
    if (white < 40.0 && black > 1.0 && black > 3.0 * white) return BLACK;
    if (black < 40.0 && white > 1.0 && white > 3.0 * black) return WHITE;
    return EMPTY;
}

// Turns the White-positive value into one that is positive when it favours the given colour: a
// stored -0.8 is 0.8 for Black.
float influence_territory(const influence_data* q, int pos, int color) {
    ZAV_ASSERT(ON_BOARD1(pos), "ON_BOARD1(pos)", pos);
    ZAV_ASSERT(IS_STONE(color), "IS_STONE(color)", pos);
    return color == WHITE ? q->territory_value[pos] : -q->territory_value[pos];
}

// --- regions

void influence_get_territory_segmentation(influence_data* q, moyo_data* regions) {
    regions->number = 0;
    // Segment 0 means that a point is in no region, which is why region numbers start at 1 and
    // entry 0 of the size, owner and value arrays is not written.
    std::fill_n(regions->segmentation, BOARDSIZE, 0);
    for (int start = 21; start < POINT_LIMIT; start++) {
        if (!ON_BOARD1(start) || regions->segmentation[start]) continue;
        const int owner = whose_territory(q, start);
        if (owner == EMPTY) continue;
        const int region = ++regions->number;
        int size = 0, count = 0;
        float value = 0.0f;
        q->queue[count++] = start;
        regions->segmentation[start] = region;
        // Breadth-first fill using the record's own queue. A point gets its region number before
        // it is queued, so it enters the queue once and count cannot exceed the number of points
        // on the board.
        for (int i = 0; i < count; i++) {
            const int pos = q->queue[i];
            // The owner's safe stones hold the region together but add nothing to its size. Empty
            // points and stones that are not the owner's safe ones do count.
            if (board[pos] != owner || !q->safe[pos]) {
                size++;
                if (q->is_territorial_influence) value += std::fabs(q->territory_value[pos]);
            }
            for (int k = 0; k < 4; k++) {
                const int next = pos + delta[k];
                if (!ON_BOARD1(next) || regions->segmentation[next] || whose_territory(q, next) != owner) continue;
                regions->segmentation[next] = region;
                q->queue[count++] = next;
            }
        }
        regions->size[region] = size;
        regions->owner[region] = owner;
        regions->territorial_value[region] = value;
    }
}

void influence_erase_territory(influence_data* q, int pos, int color) {
    ZAV_ASSERT(ON_BOARD1(pos), "ON_BOARD1(pos)", pos);
    ZAV_ASSERT(IS_STONE(color), "IS_STONE(color)", pos);
    // influence_mark_non_territory is not given a record, so the active one is set before the
    // first call. It stays set to q after the return.
    active_influence_record = q;
    // The point itself and its four neighbours lose their territory. Neighbours off the board are
    // skipped.
    for (int point : {pos, pos + delta[0], pos + delta[1], pos + delta[2], pos + delta[3]}) {
        if (!ON_BOARD1(point)) continue;
        q->territory_value[point] = 0.0f;
        influence_mark_non_territory(point, color);
    }
}

// --- what a move gains

float influence_delta_territory(const influence_data* base, const influence_data* after, int color, int move) {
    const float LEAST_TRACED = 0.02f, side = color == WHITE ? 1.0f : -1.0f;
    ZAV_ASSERT(ON_BOARD1(move), "ON_BOARD1(move)", move);
    ZAV_ASSERT(IS_STONE(color), "IS_STONE(color)", move);
    float total = 0.0f;
    for (int pos = 21; pos < POINT_LIMIT; pos++) {
        if (!ON_BOARD1(pos)) continue;
        // Multiplying by side makes a gain for the mover positive. If a point goes from -0.25 to
        // -0.75 with Black to move, before is 0.25, now is 0.75 and the gain is 0.5.
        const float before = side * base->territory_value[pos], now = side * after->territory_value[pos];
        total += now - before;
        // Small changes are left out of the trace only. They have already been added to the total.
        if (std::fabs(now - before) <= LEAST_TRACED) continue;
        DEBUG_func(TRACE_TERRITORY, "  %1m:   - %1m territory change %f (%f -> %f)\n", move, pos, now - before, before,
                   now);
    }
    // The captured field counts in White's favour, like the territory values. A rise from 2 to 5
    // adds 3 for White and takes 3 from Black.
    const float captured = side * static_cast<float>(after->captured - base->captured);
    if (captured != 0.0f) DEBUG_func(TRACE_TERRITORY, "  %1m:   - captured stones %f\n", move, captured);
    return total + captured;
}

// Gains that were computed before, for one colour on one base
static struct {
    int position = -1, color, base;
    float gain[BOARDSIZE], followup[BOARDSIZE];
    Hash_data key[BOARDSIZE];

    // The record is matched by its id, not by its address. The initial position of -1 marks a
    // cache that has not been filled yet.
    bool holds_for(int mover, const influence_data* q) const {
        return position == position_number && color == mover && base == q->id;
    }
} delta_territory_cache;

int retrieve_delta_territory_cache(int move, int color, float* delta, float* followup_delta, const influence_data* base,
                                   Hash_data key) {
    ZAV_ASSERT(ON_BOARD1(move), "ON_BOARD1(move)", move);
    const auto& cache = delta_territory_cache;
    // A hit needs the same position, colour and base, a stored gain for this move and an equal
    // key. On a miss 0 is returned and the two outputs are left untouched.
    if (!cache.holds_for(color, base) || cache.gain[move] == DELTA_TERRITORY_EMPTY || cache.key[move] != key) return 0;
    *delta = cache.gain[move];
    *followup_delta = cache.followup[move];
    return 1;
}

void store_delta_territory_cache(int move, int color, float delta, float followup_delta, const influence_data* base,
                                 Hash_data key) {
    ZAV_ASSERT(ON_BOARD1(move), "ON_BOARD1(move)", move);
    auto& cache = delta_territory_cache;
    // The first store for a new position, colour or base drops all old entries. Resetting the
    // gains is enough, because the lookup checks the gain before it uses the key or the follow-up
    // value.
    if (!cache.holds_for(color, base)) {
        std::fill_n(cache.gain, BOARDSIZE, DELTA_TERRITORY_EMPTY);
        cache.position = position_number;
        cache.color = color;
        cache.base = base->id;
    }
    cache.gain[move] = delta;
    cache.followup[move] = followup_delta;
    cache.key[move] = key;
}

// --- the whole board

float influence_score(const influence_data* q, int area_scoring) {
    float score = 0.0f;
    for (int pos = 21; pos < POINT_LIMIT; pos++) {
        if (ON_BOARD1(pos)) score += q->territory_value[pos];
    }
    // Positive scores favour White. If the territory sums to -4, komi is 6.5, and 3 black and 1
    // white stones were captured, the result without area scoring is -4 + 6.5 + 2 = 4.5.
    score += komi;
    if (!area_scoring) return score + static_cast<float>(black_captured - white_captured);
    // Area scoring counts the stones now on the board, so trial moves must have been taken back or
    // they would be counted too.
    ZAV_ASSERT(stackp == 0, "stackp == 0", NO_MOVE);
    return score + static_cast<float>(stones_on_board(WHITE) - stones_on_board(BLACK) + handicap);
}

float game_status(int color) {
    const influence_data *own = &initial_white_influence, *other = &initial_black_influence;
    if (color == BLACK) std::swap(own, other);
    int settled = 0;
    for (int pos = 21; pos < POINT_LIMIT; pos++) {
        if (!ON_BOARD1(pos)) continue;
        // Each point scores 10, 3, 1 or 0, by the first test that fits. Territory must show up in
        // both initial records to count as settled, while framework and area are looked up in the
        // other colour's record alone.
        if (own->safe[pos] || (whose_territory(own, pos) != EMPTY && whose_territory(other, pos) != EMPTY)) {
            settled += 10;
        } else if (whose_moyo(other, pos) != EMPTY) {
            settled += 3;
        } else if (whose_area(other, pos) != EMPTY) {
            settled += 1;
        }
    }
    // The result runs from 0 for an open board to 1 for a settled one. On 9x9, 40 settled points,
    // 20 in frameworks and 10 in areas give 470 / 810, about 0.58.
    return static_cast<float>(settled) / static_cast<float>(10 * board_size * board_size);
}

// --- traces

// Small letters for Black's points, capitals for White's: territory, moyo, area
static void print_regions(const influence_data* q) {
    start_draw_board();
    for (int pos = 21; pos < POINT_LIMIT; pos++) {
        if (!ON_BOARD1(pos)) continue;
        int (*const questions[])(const influence_data*, int) = {whose_territory, whose_moyo, whose_area};
        char mark = 0;
        // Goes from the vaguest question to the surest, so the surest answer overwrites the
        // others: a point of White's territory is also moyo and area, but ends as T.
        for (int i = 2; i >= 0; i--) {
            const int owner = questions[i](q, pos);
            if (owner != EMPTY) mark = (owner == WHITE ? "TMA" : "tma")[i];
        }
        // Safe stones replace the letter of their region. Other stones keep it, so a stone
        // standing in enemy territory shows up as such.
        if (q->safe[pos]) mark = board[pos] == WHITE ? 'O' : 'X';
        draw_color_char(row_of(pos), column_of(pos), mark, EMPTY);
    }
    end_draw_board();
}

static void print_spaced_letters(int width) {
    std::fputs("   ", stderr);
    for (int column = 0; column < board_size; column++) {
        std::fprintf(stderr, "%*c ", width, location_to_string(point_at(0, column))[0]);
    }
    std::fputs("\n", stderr);
}

static void print_numeric_map(const influence_data* q, const float map[], const char* format, int width,
                              int show_stones, int show_eps) {
    print_spaced_letters(width);
    for (int row = 0; row < board_size; row++) {
        std::fprintf(stderr, "%2d ", board_size - row);
        for (int column = 0; column < board_size; column++) {
            const int pos = point_at(row, column);
            char text[16];
            std::snprintf(text, sizeof text, format, static_cast<double>(map[pos]));
            // Small positive values would look like 0 in a format without decimals, so they are
            // shown as eps. The stone test comes afterwards and wins over both number and eps.
            if (show_eps && map[pos] > 0.0f && map[pos] < 1.0f) std::strcpy(text, "eps");
            if (show_stones && q->safe[pos]) std::strcpy(text, board[pos] == WHITE ? "O" : "X");
            std::fprintf(stderr, "%*s ", width, text);
        }
        std::fprintf(stderr, "%2d \n", board_size - row);
    }
    print_spaced_letters(width);
}

void print_influence_record(influence_data* q, const char* title) {
    // Strengths in a territorial record are printed as whole numbers with eps for small ones;
    // other records show one decimal.
    const bool whole = q->is_territorial_influence;
    const struct {
        int bit;
        const char* heading;
        const float* values;
        const char* format;
        int width = 5;
        bool stones = false, eps = false;
    } maps[] = {
        {PRINT_ATTENUATION, "white attenuation (%s):\n", q->white_attenuation, "%3.2f", 4},
        {PRINT_ATTENUATION, "black attenuation (%s):\n", q->black_attenuation, "%3.2f", 4},
        {PRINT_PERMEABILITY, "white permeability:\n", q->white_permeability, "%3.1f", 3},
        {PRINT_PERMEABILITY, "black permeability:\n", q->black_permeability, "%3.1f", 3},
        {PRINT_STRENGTH, "white strength:\n", q->white_strength, whole ? "%3.0f" : "%5.1f", whole ? 3 : 5, false,
         whole},
        {PRINT_STRENGTH, "black strength:\n", q->black_strength, whole ? "%3.0f" : "%5.1f", whole ? 3 : 5, false,
         whole},
        {PRINT_INFLUENCE, "white influence (%s):\n", q->white_influence, "%5.1f", 5, true},
        {PRINT_INFLUENCE, "black influence (%s):\n", q->black_influence, "%5.1f", 5, true},
        {PRINT_REGIONS, "influence regions (%s):\n", nullptr, nullptr},
        {PRINT_TERRITORY, "territory (%s)\n", q->territory_value, "%5.2f"},
    };
    for (const auto& map : maps) {
        if (!(printmoyo & map.bit)) continue;
        // Some headings have no %s. printf ignores the surplus title there, so one call serves
        // every map.
        std::fprintf(stderr, map.heading, title);
        // An entry without values stands for the map of regions, which is worked out from the
        // record by the single-point questions.
        if (map.values) {
            print_numeric_map(q, map.values, map.format, map.width, map.stones, map.eps);
        } else {
            print_regions(q);
        }
    }
}

}  // namespace zavgo
