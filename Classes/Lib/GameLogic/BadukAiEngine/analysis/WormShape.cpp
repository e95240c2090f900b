/*
 * Fills in the shape fields of the string records that find_worms has started. A wave spreading
 * from the stones finds the nearest strings and their effective size, walks over liberties count
 * the higher orders, and a flood around a string counts what it encloses. The steps build on one
 * another, so make_worms must keep their order: find_lunches reads cutstone and the attack codes,
 * and find_inessential_worms reads genus, liberties2, cutstone and lunch. Results go to the
 * origin's record and propagate_worm copies them, which needs an empty reading stack.
 */
#include <algorithm>

#include "BadukAiEngine/analysis/Analysis.h"
#include "BadukAiEngine/board/Board.h"

// What the shape of a string tells: its room, the liberties behind its liberties, whether it cuts or encloses

namespace zavgo {

// --- which strings are closest to a point

// A point has at most this many others at one distance.
const int CLOSE_ROOM = 2 * (MAX_LINES - 1);

// The strings that tie for nearest to one point. The distance is -1 and count is 0 until the wave
// arrives.
struct close_list {
    int distance, count;
    int worms[CLOSE_ROOM];  // origins
};

static void join_close_list(close_list& list, const close_list& nearer) {
    for (int i = 0; i < nearer.count; i++) {
        // Two neighbours of a point often bring the same string. It must be entered once, or the
        // point would be divided among too many.
        if (std::find(list.worms, list.worms + list.count, nearer.worms[i]) != list.worms + list.count) continue;
        ZAV_ASSERT(list.count < CLOSE_ROOM, "nworms[pos] < 2*(board_size-1)", NO_MOVE);
        list.worms[list.count++] = nearer.worms[i];
    }
}

// Every string owns its stones and a share of the empty points that no other string is closer to.
static void share_points(const close_list lists[]) {
    // The lists hold origins, so the sums gather on the origin's record. An empty point with two
    // nearest strings gives each 0.25, and a stone gives 1.0 to its own string.
    for (int pos = 21; pos < POINT_LIMIT; pos++) {
        for (int i = 0; i < lists[pos].count; i++) {
            float& size = worm[lists[pos].worms[i]].effective_size;
            size = static_cast<float>(size + (board[pos] == EMPTY ? 0.5 / lists[pos].count : 1.0));
        }
    }
    for (int pos = 21; pos < POINT_LIMIT; pos++) {
        if (starts_worm(pos)) propagate_worm(pos);
    }
}

// Spreads one step per pass from the stones of the given colours. Stones of a colour not asked for
// are crossed like empty points. The pass for distance d reaches points at d + 1, so a limit of 3
// covers points up to four steps away.
static void compute_close_worms(int colors, int close[][4], int number[], int limit) {
    const int UNREACHED = -1;
    static close_list lists[BOARDSIZE];
    for (int pos = 0; pos < BOARDSIZE; pos++) {
        const bool starts = IS_STONE(board[pos]) && board[pos] & colors;
        lists[pos].distance = starts ? 0 : UNREACHED;
        lists[pos].count = starts;
        lists[pos].worms[0] = worm[pos].origin;
    }
    bool reached = true;
    for (int distance = 0; distance <= limit && reached; distance++) {
        reached = false;
        for (int pos = 21; pos < POINT_LIMIT; pos++) {
            if (!ON_BOARD1(pos) || lists[pos].distance != UNREACHED) continue;
            for (int k = 0; k < 4; k++) {
                // A point reached in this pass already holds distance + 1, so it cannot pass its
                // list on before the next pass.
                if (lists[pos + delta[k]].distance != distance) continue;
                lists[pos].distance = distance + 1;
                join_close_list(lists[pos], lists[pos + delta[k]]);
                reached = true;
            }
        }
    }
    // Only the run for both colours shares out points; otherwise effective_size would be added to
    // three times.
    if (colors == (WHITE | BLACK)) share_points(lists);
    for (int pos = 21; pos < POINT_LIMIT; pos++) {
        // There is room for four strings. A tie of five or more is stored as 0, the same as a
        // point that was not reached.
        number[pos] = lists[pos].count <= 4 ? lists[pos].count : 0;
        std::copy_n(lists[pos].worms, number[pos], close[pos]);
    }
}

void find_close_worms() {
    compute_close_worms(WHITE | BLACK, close_worms, number_close_worms, 3);
    compute_close_worms(BLACK, close_black_worms, number_close_black_worms, 5);
    compute_close_worms(WHITE, close_white_worms, number_close_white_worms, 5);
}

// --- liberties of higher order: points that the string reaches over its liberties and that no opponent touches

struct liberty_walk {
    int color;
    signed char found[BOARDSIZE];  // liberties of lower order
    signed char visited[BOARDSIZE];
    int count;

    // Counts the empty points next to the string or to its lower liberties. The walk also enters
    // other stones of the same colour that it meets on the way.
    void walk(int pos) {
        visited[pos] = 1;
        for (int k = 0; k < 4; k++) {
            const int next = pos + delta[k];
            if (board[next] != EMPTY || found[next] || visited[next] || has_neighbor(next, OTHER_COLOR(color)))
                continue;
            count++;
            // The visited mark keeps this walk from going on through the new point, while the
            // found mark lets the next order start from it.
            found[next] = visited[next] = 1;
        }
        if (is_ko_point(pos)) return;
        for (int k = 0; k < 4; k++) {
            const int next = pos + delta[k];
            if (!visited[next] && (board[next] == color || (board[next] == EMPTY && found[next]))) walk(next);
        }
    }
};

static void count_higher_liberties(worm_data& w) {
    int libs[ALL_LIBERTIES];
    const int count = findlib(w.origin, ALL_LIBERTIES, libs), other = OTHER_COLOR(w.color);
    ZAV_ASSERT(w.liberties == count, "worm[pos].liberties == lib1", w.origin);
    liberty_walk walk = {w.color, {}, {}, 0};
    auto closed = [&](int pos) { return board[pos] == GRAY || board[pos] == other; };
    for (int i = 0; i < count; i++) {
        const int pos = libs[i];
        // A liberty squeezed between enemy stones or the edge on two opposite sides is not marked,
        // so the walk cannot pass through it.
        const bool passage = (closed(pos + 20) && closed(pos - 20)) || (closed(pos + 1) && closed(pos - 1));
        if (!passage) walk.found[pos] = 1;
    }
    // Only visited is cleared between orders; found must stay, since each order builds on the ones
    // before. A lone stone in the centre of an empty 19x19 board gets 8, 12 and 16.
    for (int* order : {&w.liberties2, &w.liberties3, &w.liberties4}) {
        std::fill_n(walk.visited, BOARDSIZE, 0);
        walk.count = 0;
        walk.walk(w.origin);
        *order = walk.count;
    }
}

// --- strings that cut and strings that enclose

static void find_cutstone(worm_data& w) {
    int first = NO_MOVE, second = NO_MOVE;
    for (int pos = 21; pos < POINT_LIMIT; pos++) {
        if (board[pos] != OTHER_COLOR(w.color) || worm[pos].origin == first || !neighbor_of_string(pos, w.origin))
            continue;
        (first == NO_MOVE ? first : second) = worm[pos].origin;
    }
    if (second == NO_MOVE) return;
    // Neighbours with a common liberty could be joined by one stone there, so such a cut gets the
    // lower grade of 1.
    w.cutstone = count_common_libs(first, second) ? 1 : 2;
    DEBUG_func(TRACE_WORMS, "Worm at %1m has w1 %1m and w2 %1m, cutstone %d\n", w.origin, first, second, w.cutstone);
}

static void mark_non_worm_region(int str, int pos, signed char marks[]) {
    marks[pos] = 1;
    for (int k = 0; k < 4; k++) {
        const int next = pos + delta[k];
        if (ON_BOARD1(next) && !marks[next] && worm[next].origin != str) mark_non_worm_region(str, next, marks);
    }
}

// Floods the points outside the string, whatever lies on them, and leaves one region out as the
// outside. A closed ring of eight stones around one empty point splits the board in two, which
// gives 1.
static int count_enclosed_regions(int str) {
    signed char marks[BOARDSIZE] = {};
    int regions = 0;
    for (int pos = 21; pos < POINT_LIMIT; pos++) {
        if (!ON_BOARD1(pos) || marks[pos] || worm[pos].origin == str) continue;
        regions++;
        mark_non_worm_region(str, pos, marks);
    }
    return regions - 1;
}

void measure_worms() {
    for (int str = 21; str < POINT_LIMIT; str++) {
        if (!starts_worm(str)) continue;
        count_higher_liberties(worm[str]);
        find_cutstone(worm[str]);
        worm[str].genus = count_enclosed_regions(str);
        propagate_worm(str);
    }
}

// --- neighbours that can be taken

static bool touches_in_any_direction(int pos, int str) {
    for (int k = 0; k < 8; k++) {
        if (ON_BOARD1(pos + delta[k]) && worm[pos + delta[k]].origin == str) return true;
    }
    return false;
}

static int best_lunch(int str) {
    int best = NO_MOVE;
    for (int pos = 21; pos < POINT_LIMIT; pos++) {
        const worm_data& w = worm[pos];
        if (board[pos] != OTHER_COLOR(worm[str].color) || !w.attack_codes[0] || !touches_in_any_direction(pos, str) ||
            is_ko_point(pos)) {
            continue;
        }
        // The stronger cut comes first and fewer liberties break a tie: cutstone 2 with five
        // liberties beats cutstone 1 with two.
        if (best == NO_MOVE || w.cutstone > worm[best].cutstone ||
            (w.cutstone == worm[best].cutstone && w.liberties < worm[best].liberties)) {
            best = w.origin;
        }
    }
    return best != NO_MOVE && worm[best].attack_codes[0] >= KO_A ? best : NO_MOVE;
}

void find_lunches() {
    for (int str = 21; str < POINT_LIMIT; str++) {
        if (!starts_worm(str)) continue;
        worm[str].lunch = best_lunch(str);
        if (worm[str].lunch == NO_MOVE) continue;
        DEBUG_func(TRACE_WORMS, "lunch found for %1m at %1m\n", str, worm[str].lunch);
        propagate_worm(str);
    }
}

// --- strings that matter to nobody

struct cavity {
    int str;
    signed char visited[BOARDSIZE];
    int border_colors, edge_points;

    // Floods through empty points and the string's own stones. Other stones stop it and leave
    // their colour in border_colors.
    void walk(int pos) {
        ZAV_ASSERT(!visited[pos], "mx[pos] == 0", pos);
        visited[pos] = 1;
        edge_points += board[pos] == EMPTY && is_edge_vertex(pos);
        for (int k = 0; k < 4; k++) {
            const int next = pos + delta[k];
            if (!ON_BOARD1(next) || visited[next]) continue;
            if (board[next] == EMPTY || worm[next].origin == str) {
                walk(next);
            } else {
                border_colors |= board[next];
            }
        }
    }
};

// The colours of the stones around the region in which the string lies, or both colours if there are none
static int examine_cavity(int str, int* edge_points) {
    cavity region = {str, {}, 0, 0};
    region.walk(str);
    *edge_points = region.edge_points;
    // A region without a border counts as having both colours, which makes find_inessential_worms
    // pass over the string.
    return region.border_colors ? region.border_colors : WHITE | BLACK;
}

void find_inessential_worms() {
    for (int str = 21; str < POINT_LIMIT; str++) {
        worm_data& w = worm[str];
        if (!starts_worm(str) || w.genus || w.liberties2 || w.cutstone || w.lunch) continue;
        int edge_points;
        if (examine_cavity(str, &edge_points) == (WHITE | BLACK) || edge_points > 2) continue;
        DEBUG_func(TRACE_WORMS, "Worm %1m identified as inessential.\n", str);
        w.inessential = 1;
        propagate_worm(str);
    }
}

}  // namespace zavgo
