/*
 * Computes influence and territory for a position. do_compute_influence is the core: it sets the
 * parameters, places the living stones as sources, lets patterns add to them, adjusts
 * permeability, spreads every source over the board and turns the sums into territory values
 * between White's plus and Black's minus. All working data lives in the influence_data that the
 * caller passes, except for the parameters, which are globals set afresh on each run.
 * compute_influence wraps the core for territory, and the functions at the end fill the two
 * initial records, first from worms, then from dragons.
 */
#include <algorithm>
#include <cmath>
#include <vector>

#include "BadukAiEngine/analysis/Analysis.h"
#include "BadukAiEngine/analysis/Influence.h"
#include "BadukAiEngine/board/Board.h"
#include "BadukAiEngine/reading/Reading.h"

// How strongly each colour's living stones radiate over the board. Influence spreads from sources, loses strength with
// every step and is held back by the other colour; where only one colour's influence arrives, and enough of it, the
// point counts as territory.

namespace zavgo {

// The result points into q, so writing through it changes q itself.
colour_influence influence_of(influence_data* q, int color) {
    if (color == WHITE) return {q->white_influence, q->white_strength, q->white_attenuation, q->white_permeability};
    return {q->black_influence, q->black_strength, q->black_attenuation, q->black_permeability};
}

// What cosmic_zavgo adds fades as the game goes on. It pauses for two moves in every four, so that each colour takes
// territory too.
static float importance_of_frameworks() {
    const float LAST_MOVE = 150.0f, progress = static_cast<float>(movenum) / LAST_MOVE;
    // The bit test is set for moves 2 and 3, 6 and 7, and so on. Move 60 passes it and gives 1 -
    // 0.4 * 0.4 = 0.84; from move 150 on nothing is left.
    if (board_size != MAX_LINES || movenum < 3 || movenum & 2) return 0.0f;
    return std::max(0.0f, 1.0f - progress * progress);
}

static void blend_influence_parameters() {
    const float CENTRE_DISCOUNT = 0.75f;  // a point becomes territory with less influence
    cosmic_importance = importance_of_frameworks();
    moyo_ratio = restricted_moyo_ratio = cosmic_blend(5.0f, 15.0f);
    moyo_minimum = restricted_moyo_minimum = 5.0f;
    moyo_cap = restricted_moyo_cap = 30.0f;
    // Starts at 1, so the value for the corner keeps its full height.
    for (int i = 1; i <= territory_min_influence.count; i++) {
        territory_min_influence.values[i] *= cosmic_blend(1.0f, CENTRE_DISCOUNT);
    }
}

static void set_influence_parameters() {
    territory_threshold = 0.95f;
    moyo_ratio = 7.0f;
    moyo_minimum = 5.0f;
    moyo_cap = 10.0f;
    restricted_moyo_ratio = 10.0f;
    restricted_moyo_minimum = 10.0f;
    restricted_moyo_cap = 10.0f;
    // Written anew on each run, because blend_influence_parameters multiplies the values in place
    // and the discounts would otherwise pile up.
    territory_min_influence = {6, 0.0f, 24.0f, {6.0f, 15.0f, 26.0f, 36.0f, 45.0f, 50.0f, 55.0f}};
    if (cosmic_zavgo) blend_influence_parameters();
}

// A dead stone neither radiates nor lets its own colour's influence through.
static void place_sources(influence_data* q, const float strength[]) {
    const float SOURCE_STRENGTH = 100.0f;
    const float attenuation = q->is_territorial_influence ? cosmic_blend(2.4f, 2.2f) : cosmic_blend(6.0f, 5.4f);
    for (const int pos : points_on_board) {
        for (int color : {WHITE, BLACK}) {
            const colour_influence side = influence_of(q, color);
            const bool own = board[pos] == color, safe = IS_STONE(board[pos]) && q->safe[pos];
            side.influence[pos] = 0.0f;
            side.attenuation[pos] = attenuation;
            side.strength[pos] = !own || !safe ? 0.0f : strength ? strength[pos] : SOURCE_STRENGTH;
            // Own and safe differ in two cases, an own dead stone and a living stone of the other
            // colour, and both block. An own living stone and a dead stone of the other colour let
            // influence pass.
            side.permeability[pos] = IS_STONE(board[pos]) && own != safe ? 0.0f : 1.0f;
        }
        q->non_territory[pos] = 0;
        // After this, safe alone marks a living stone, and later steps can test it without looking
        // at the board.
        if (!IS_STONE(board[pos])) q->safe[pos] = 0;
    }
}

// Influence passes with difficulty between stones of the other colour, unless one of them is dead.
static void lower_permeabilities(influence_data* q) {
    const float ORTHOGONAL = 0.25f, DIAGONAL = 0.65f;
    for (const int pos : points_on_board) {
        if (q->safe[pos]) continue;
        for (int color : {WHITE, BLACK}) {
            float passing = 1.0f;
            bool dead_neighbor = false;
            for (int k = 0; k < 8; k++) {
                const int next = pos + delta[k];
                if (board[next] != OTHER_COLOR(color)) continue;
                // One dead stone beside the point cancels the whole reduction, not just its own
                // share.
                if (!q->safe[next]) dead_neighbor = true;
                // Two direct stones leave 0.25 * 0.25 = 0.0625, one direct and one diagonal about
                // 0.16. The product is multiplied in, so a point that is already blocked stays at
                // 0.
                passing *= k < 4 ? ORTHOGONAL : DIAGONAL;
            }
            if (!dead_neighbor) influence_of(q, color).permeability[pos] *= passing;
        }
    }
}

void reset_source_permeability(influence_data* q) {
    for (const int pos : points_on_board) {
        if (q->safe[pos]) continue;
        for (int color : {WHITE, BLACK}) {
            const colour_influence side = influence_of(q, color);
            // A source that is not a living stone would be choked by its own point, since
            // spreading starts by multiplying with the permeability there. This must therefore
            // follow lower_permeabilities.
            if (side.strength[pos] <= 0.0f || side.permeability[pos] == 1.0f) continue;
            DEBUG_func(TRACE_INFLUENCE, "  %s block removed from %1m\n", color_to_string(OTHER_COLOR(color)), pos);
            side.permeability[pos] = 1.0f;
        }
    }
}

namespace {

// How influence leaves a point that lies at some offset from its source: only outward, and less to the sides
struct Outflow {
    struct Step {
        short to, to_outflow;           // added to the point, and to its place in the table of outflows
        short along_column, along_row;  // the two points that a diagonal step passes between
        float share;
    };
    float square_distance = 1.0f;
    int straight_steps = 0, steps = 0;  // the straight ones come first
    Step step[8];
};

// Offsets run from -19 to 19 both ways, and the middle entry, 760, is the source itself.
const int OFFSETS = 39, AT_SOURCE = OFFSETS * OFFSETS / 2;

std::vector<Outflow> make_outflows() {
    std::vector<Outflow> outflows(OFFSETS * OFFSETS);
    for (int i = 0; i < OFFSETS * OFFSETS; i++) {
        Outflow& flow = outflows[i];
        const int rows = i / OFFSETS - OFFSETS / 2, columns = i % OFFSETS - OFFSETS / 2;
        if (i != AT_SOURCE) flow.square_distance = static_cast<float>(rows * rows + columns * columns);
        for (int k = 0; k < 8; k++) {
            const int outward = deltai[k] * rows + deltaj[k] * columns;
            if (i != AT_SOURCE && outward <= 0) continue;
            // Divided by the square distance, this is the squared cosine of the angle between the
            // step and the direction from the source; the half makes up for the length of a
            // diagonal. At offset 2, 1 the straight step along the 2 gets 4/5, the one along the 1
            // gets 1/5, and the diagonal between them 4.5/5.
            const float share = i == AT_SOURCE ? 1.0f : static_cast<float>(outward * outward) * (k < 4 ? 1.0f : 0.5f);
            flow.step[flow.steps++] = {static_cast<short>(delta[k]),
                                       static_cast<short>(OFFSETS * deltai[k] + deltaj[k]),
                                       static_cast<short>(20 * deltai[k]), static_cast<short>(deltaj[k]), share};
            flow.straight_steps += k < 4;
        }
    }
    return outflows;
}

}  // namespace

void spread_influence(influence_data* q, int source, int color) {
    const float LEAST_STEP = 0.02f, LEAST_SUM = 0.0202f;
    static const std::vector<Outflow> outflows = make_outflows();
    static float arriving[POINT_LIMIT];  // all 0 between two calls
    const colour_influence side = influence_of(q, color);
    const float attenuation = side.attenuation[source], diagonal = q->is_territorial_influence ? 1.7f : 2.0f;
    struct {
        int pos, outflow;
    } queue[BOARD_POINTS + 1];
    int count = 0;
    queue[count++] = {source, AT_SOURCE};
    arriving[source] = side.strength[source];

    for (int i = 0; i < count; i++) {
        const auto [pos, outflow] = queue[i];
        const Outflow& flow = outflows[outflow];
        // With strength 100 and attenuation 2.4, about 41.7 leaves a free source. A straight
        // neighbour receives all of that, a diagonal one 41.7 / 1.7, or about 24.5.
        const float leaving = side.permeability[pos] * arriving[pos] / attenuation / flow.square_distance;
        // A share divided by the square distance is never above 1, so if even the full amount
        // stays below the least step, no direction can succeed. The 0.99 leaves room for rounding.
        if (leaving * flow.square_distance < 0.99f * LEAST_STEP) continue;  // no step has a larger share
        for (int k = 0; k < flow.steps; k++) {
            const Outflow::Step& way = flow.step[k];
            const int next = pos + way.to;
            if (board[next] == GRAY) continue;
            float step = leaving * way.share;
            if (k >= flow.straight_steps) {
                // A diagonal step gets through if either of the two points beside it is open; it
                // is stopped only when both are blocked.
                step *= std::max(side.permeability[pos + way.along_column], side.permeability[pos + way.along_row]) /
                        diagonal;
            }
            const int arrives = (step > LEAST_STEP) & !q->safe[next];  // used without a branch, which is faster
            queue[count] = {next, outflow + way.to_outflow};
            // Has to come before the addition below: a sum of 0 is what shows that the point is
            // not queued yet. Steps above LEAST_STEP guarantee that it is no longer 0 afterwards.
            count += arrives & (arriving[next] == 0.0f);
            arriving[next] += step * static_cast<float>(arrives);
        }
    }
    for (int i = 0; i < count; i++) {
        const int pos = queue[i].pos;
        // A tiny sum counts only where this colour had nothing before, so that many faint sources
        // do not add up.
        if (arriving[pos] > LEAST_SUM || side.influence[pos] == 0.0f) side.influence[pos] += arriving[pos];
        // Only queued points were touched, so clearing these restores the empty table that the
        // next call expects.
        arriving[pos] = 0.0f;
    }
}

// --- territory

// 0 in a corner, at most 21 in the middle, which takes more stones to secure
static int centrality(int pos) {
    int rows = std::min(row_of(pos), board_size - 1 - row_of(pos));
    int columns = std::min(column_of(pos), board_size - 1 - column_of(pos));
    int& larger = rows > columns ? rows : columns;
    // Only the larger distance is capped at 4. On 19 lines the centre gives 2 * 4 + 9 + 4 = 21, a
    // point three lines in from both edges 12, and the middle of an edge 4.
    larger = std::min(larger, 4);
    return 2 * std::min(rows, columns) + rows + columns;
}

static float territory_estimate(const influence_data* q, int pos) {
    static const interpolation_data territory_confidence = {5, 0.0f, 1.0f, {0.0f, 0.25f, 0.45f, 0.65f, 0.85f, 1.0f}};
    // Living stones never get here, so a stone is a dead one and counts fully for the other
    // colour: plus for White, minus for Black.
    if (board[pos] != EMPTY) return board[pos] == BLACK ? 1.0f : -1.0f;
    const float white = q->white_influence[pos], black = q->black_influence[pos];
    // Without this, a point that no influence reaches would divide 0 by 0.
    if (white + black == 0.0f) return 0.0f;
    const float lead = (white - black) / (white + black);
    const bool alone = white == 0.0f || black == 0.0f;
    const float enough = zg_interpolate(&territory_min_influence, static_cast<float>(centrality(pos)));
    const float ratio = doing_scoring && alone ? 1.0f : std::max(white, black) / enough;
    // The cube keeps the sign and flattens small leads: 30 against 10 is a lead of 0.5 and gives
    // 0.125, before the second factor lowers it where the influence is too thin.
    return lead * lead * lead * zg_interpolate(&territory_confidence, ratio);
}

// A point is worth no more than the neighbours over which the opponent may come.
static float smoothed_territory(const influence_data* q, int pos, const float estimate[]) {
    float value = estimate[pos];
    for (int k = 0; k < 4; k++) {
        const int next = pos + delta[k];
        if (!ON_BOARD1(next) || q->safe[next]) continue;
        const float passing = value > 0.0f ? q->black_permeability[next] : q->white_permeability[next];
        // With an estimate of 0.8 here, 0.2 next door and a permeability of 0.5, the value falls
        // to 0.5. It can sink to 0 but never change sides.
        const float mixed = (1.0f - passing) * estimate[pos] + passing * estimate[next];
        value = value > 0.0f ? std::max(0.0f, std::min(value, mixed)) : std::min(0.0f, std::max(value, mixed));
    }
    return value;
}

void compute_territory_values(influence_data* q) {
    float estimate[POINT_LIMIT];
    auto is_valued = [&](int pos) { return ON_BOARD1(pos) && !q->safe[pos]; };
    for (int pos = 21; pos < POINT_LIMIT; pos++) {
        q->territory_value[pos] = 0.0f;
        // All estimates are made before any smoothing, since smoothing reads the raw estimates of
        // the neighbours. Living stones get none and are skipped there too.
        if (is_valued(pos)) estimate[pos] = territory_estimate(q, pos);
    }
    for (int pos = 21; pos < POINT_LIMIT; pos++) {
        if (!is_valued(pos)) continue;
        float value = smoothed_territory(q, pos, estimate);
        if ((value > 0.0f && q->non_territory[pos] & WHITE) || (value < 0.0f && q->non_territory[pos] & BLACK))
            value = 0.0f;
        // A dead stone is worth the point under it and the prisoner as well, so the value can
        // reach 2 either way.
        if (IS_STONE(board[pos])) value += board[pos] == BLACK ? 1.0f : -1.0f;
        q->territory_value[pos] = value;
    }
}

// --- barriers around a source of the colour to move: where there are two or more, the weakest is removed

static int weakest_block(const influence_data* q, int source, const float permeability[]) {
    // Turns the sum round so that it is low where the colour to move is well off; the block in its
    // best surroundings is the weakest.
    const float side = q->color_to_move == WHITE ? -1.0f : 1.0f;
    float least = 4 * BOARD_POINTS;
    int weakest = NO_MOVE, blocks = 0;
    for (int k = 0; k < 4; k++) {
        const int block = source + delta[k];
        if (board[block] != EMPTY || permeability[block] != 0.0f) continue;
        blocks++;
        float sum = q->territory_value[block];
        for (int m = 0; m < 4; m++) {
            if (ON_BOARD1(block + delta[m])) sum += q->territory_value[block + delta[m]];
        }
        // The small margin lets the first of nearly equal blocks stand, so that rounding does not
        // pick between them.
        if (side * sum + 0.0005f >= least) continue;
        least = side * sum;
        weakest = block;
    }
    return blocks >= 2 ? weakest : NO_MOVE;
}

static bool remove_blocks(influence_data* q, const signed char inhibited[]) {
    const int MOST_BLOCKS = 20;
    const colour_influence side = influence_of(q, q->color_to_move);
    int blocks[MOST_BLOCKS], count = 0;
    for (int pos = 21; pos < POINT_LIMIT && count < MOST_BLOCKS; pos++) {
        if (board[pos] != EMPTY || (inhibited && inhibited[pos]) || side.strength[pos] <= 0.0f) continue;
        const int block = weakest_block(q, pos, side.permeability);
        // Blocks are collected first and opened afterwards, so that one removal cannot affect the
        // choice at another source.
        if (block != NO_MOVE) blocks[count++] = block;
    }
    for (int i = 0; i < count; i++) {
        DEBUG_func(TRACE_INFLUENCE, "Removing block for %s at %1m.\n", color_to_string(q->color_to_move), blocks[i]);
        side.permeability[blocks[i]] = 1.0f;
    }
    return count > 0;
}

// --- whole computations

bool influence_is_shown(int move) {
    // A debug_influence_point of 0 means that no move has been picked out.
    return (move == NO_MOVE && printmoyo & PRINT_INITIAL_INFLUENCE) ||
           (debug_influence_point && debug_influence_point == move);
}

void do_compute_influence(const signed char safe_stones[], const signed char inhibited[], const float strength[],
                          influence_data* q, int move, const char* trace_title) {
    set_influence_parameters();
    q->intrusion_counter = 0;
    q->captured = black_captured - white_captured;
    // Copied because place_sources clears the marks on empty points, and the caller's array must
    // not change.
    std::copy_n(safe_stones, POINT_LIMIT, q->safe);
    place_sources(q, strength);

    modify_depth_values(stackp - 1);  // patterns read as deep as after one move
    match_influence_patterns(q);
    if (q->is_territorial_influence) apply_intrusions(q);
    lower_permeabilities(q);
    // Order matters here: patterns and intrusions may add sources, neighbouring stones then lower
    // permeability, and only after that can the sources be freed.
    reset_source_permeability(q);
    // Takes back exactly what was added above, so the reading depth is unchanged for the caller.
    modify_depth_values(1 - stackp);

    for (const int pos : points_on_board) {
        if (inhibited && inhibited[pos]) continue;
        if (q->white_strength[pos] > 0.0f) spread_influence(q, pos, WHITE);
        if (q->black_strength[pos] > 0.0f) spread_influence(q, pos, BLACK);
    }
    compute_territory_values(q);
    // Influence is not spread again. The opened blocks matter only in the smoothing, where the
    // opponent's territory now leaks through them.
    if (IS_STONE(q->color_to_move) && remove_blocks(q, inhibited)) compute_territory_values(q);
    if (influence_is_shown(move)) print_influence_record(q, trace_title);
}

void compute_influence(int color, const signed char safe_stones[], const float strength[], influence_data* q, int move,
                       const char* trace_title) {
    const int traces = debug;
    // Silences the influence traces unless this very move is to be shown; the flags are put back
    // at the end.
    if (!influence_is_shown(move)) debug &= ~TRACE_INFLUENCE;
    q->is_territorial_influence = 1;
    q->color_to_move = color;
    q->id = ++influence_id_counter;
    do_compute_influence(safe_stones, nullptr, strength, q, move, trace_title);
    debug = traces;
}

void compute_worm_influence() {
    signed char safe_stones[BOARDSIZE];
    get_lively_stones(BLACK, safe_stones);
    // No strengths are passed, so every living stone radiates with the same default strength.
    compute_influence(BLACK, safe_stones, nullptr, &initial_black_influence, NO_MOVE, "initial black influence");
    get_lively_stones(WHITE, safe_stones);
    compute_influence(WHITE, safe_stones, nullptr, &initial_white_influence, NO_MOVE, "initial white influence");
}

static void compute_dragon_influence(int color, influence_data* q, const char* trace_title) {
    signed char safe_stones[BOARDSIZE];
    float strength[BOARDSIZE];
    set_strength_data(color, safe_stones, strength);
    compute_influence(color, safe_stones, strength, q, NO_MOVE, trace_title);
    // Works on the finished influence, so it has to come last.
    break_territories(color, q, 1, NO_MOVE);
}

void compute_dragon_influence() {
    // Replaces the records made from the worms. Code that reads them, such as the growth of
    // dragons towards their neighbours, sees whichever version was written last.
    compute_dragon_influence(BLACK, &initial_black_influence, "initial black influence, dragons known");
    compute_dragon_influence(WHITE, &initial_white_influence, "initial white influence, dragons known");
}

}  // namespace zavgo
