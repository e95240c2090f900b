/*
 * Scans the surroundings of a group's goal stones for opponent strings and reads out attack and
 * defence for them. A string that can be captured goes into the parallel lunch tables of owl_data,
 * while one that is sealed in and harmless is marked in inessential instead. The second half turns
 * a lunch into a minimum, probable and maximum number of eyes, first from its size and corners,
 * then from the group's surroundings. Code that uses the tables can check lunches_are_current,
 * which the scan sets when it ends.
 */
#include <algorithm>

#include "BadukAiEngine/analysis/Analysis.h"
#include "BadukAiEngine/board/Board.h"
#include "BadukAiEngine/life/Life.h"
#include "BadukAiEngine/life/OwlQuery.h"
#include "BadukAiEngine/reading/Reading.h"

// Lunches: opponent strings beside a group that it can capture, and the eyes that the captures bring

namespace zavgo {

// --- finding them

// Whether the group seals off the point, as long as its stones are safe: an opponent who plays there gains nothing.
static bool is_sealed(const owl_data* owl, int lib, const signed char superstring[]) {
    bool touches_goal = false, touches_empty = false;
    for (int k = 0; k < 4; k++) {
        const int next = lib + delta[k];
        if (board[next] == owl->color) {
            // A friendly stone outside the goal breaks the seal, since the point then borders on
            // something other than the group.
            if (!owl->goal[next]) return false;
            touches_goal = true;
        } else if (board[next] == EMPTY) {
            touches_empty = true;
        } else if (board[next] != GRAY && !superstring[next]) {
            return false;
        }
    }
    if (touches_goal) return true;
    int corners = 0, off_board = 0;
    for (int k = 4; k < 8; k++) {
        if (board[lib + delta[k]] == GRAY) {
            off_board++;
        } else {
            corners += owl->goal[lib + delta[k]];  // a stone added in the search counts twice
        }
    }
    // With no goal stone beside it the point needs two corners, and the edge of the board stands
    // for one: a point on the side has two corners off the board, so one goal corner is enough
    // there. An empty neighbour would leave a way in.
    return corners + (off_board > 1) >= 2 && !touches_empty;
}

static bool is_safe(int str) { return !attack(str, nullptr); }

// Stones inside the group that never need to be captured; their superstring is marked in inessential. Most strings fail
// the tests that need no reading, so whether the group's own stones are safe is read last.
static bool mark_if_inessential(owl_data* owl, int str, bool whole_superstring_only) {
    int adj[STRING_LIST_ROOM];
    const int neighbors = chainlinks(str, adj);
    if (!std::all_of(adj, adj + neighbors, [&](int neighbor) { return owl->goal[neighbor] != 0; })) return false;
    int stones[BOARD_POINTS], libs[ALL_LIBERTIES], stone_count = 0, lib_count = 0;
    find_superstring_stones_and_liberties(str, &stone_count, stones, &lib_count, libs, 0);
    signed char superstring[BOARDSIZE] = {};
    for (int i = 0; i < stone_count; i++) superstring[stones[i]] = 1;
    // An equal stone count shows that the superstring is this string alone, with no friends joined
    // to it.
    if (whole_superstring_only && stone_count != countstones(str)) return false;
    if (!std::all_of(libs, libs + lib_count, [&](int lib) { return is_sealed(owl, lib, superstring); })) return false;
    if (!std::all_of(adj, adj + neighbors, is_safe)) return false;
    const bool sealed_safely = std::all_of(libs, libs + lib_count, [&](int lib) {
        return std::all_of(delta, delta + 4,
                           [&](int step) { return board[lib + step] != owl->color || is_safe(lib + step); });
    });
    if (!sealed_safely) return false;
    // The whole superstring is marked, so owl_scan_lunches later skips its other strings without
    // reading them.
    for (int i = 0; i < stone_count; i++) owl->inessential[stones[i]] = 1;
    DEBUG_func(TRACE_OWL, "Inessential string found at %1m.\n", str);
    return true;
}

// Whether the defence costs the string liberties, or brings it a friend or new room. If not, it remains shut in.
static bool defense_matters(int str, int defense) {
    const int color = board[str];
    if (approxlib(defense, color, 5, nullptr) < countlib(str)) return true;
    for (int k = 0; k < 8; k++) {
        if (board[defense + delta[k]] == color && !same_string(defense + delta[k], str)) return true;
    }
    // The defence is a liberty of the string, as may_be_inessential has checked, so it does not
    // count as new room itself: two connected empty points beyond it are needed.
    auto is_new_room = [&](int pos) { return board[pos] == EMPTY && !liberty_of_string(pos, str); };
    return std::any_of(delta, delta + 4, [&](int step) {
        const int next = defense + step;
        return is_new_room(next) &&
               std::any_of(delta, delta + 4, [&](int further) { return is_new_room(next + further); });
    });
}

// Whether the group can capture the string without losing stones of its own.
static bool may_capture(const owl_data* owl, int attack_point) {
    const bool beside_goal =
        std::any_of(delta, delta + 4, [&](int step) { return owl->goal[attack_point + step] != 0; });
    return !beside_goal || safe_move(attack_point, owl->color);
}

// Deals with a string that can be captured but also saved outright. If the saving move is not on
// one of its liberties, the attack has to be; otherwise defense_matters decides.
static bool may_be_inessential(int str, int attack_point, int defense_code, int defense_point) {
    if (defense_code != WIN || defense_point == NO_MOVE) return false;
    if (!liberty_of_string(defense_point, str)) return liberty_of_string(attack_point, str);
    return !defense_matters(str, defense_point);
}

void owl_scan_lunches(owl_data* owl) {
    const UncountedMoves uncounted;
    int count = 0;
    // Lookups stop at the first NO_MOVE in lunch, so entries of an earlier scan must not remain
    // behind the new ones.
    std::fill_n(owl->lunch, OWL_LUNCHES, 0);
    std::fill_n(owl->inessential, BOARDSIZE, 0);
    signed char examined[BOARDSIZE] = {};

    auto examine = [&](int str) {
        int attack_point = NO_MOVE, defense_point = NO_MOVE;
        const int attack_code = attack(str, &attack_point);
        if (!attack_code || !may_capture(owl, attack_point)) {
            // What cannot be captured is no lunch, but it may still be inessential, here together
            // with the friends in its superstring.
            mark_if_inessential(owl, str, false);
            return;
        }
        const int defense_code = find_defense(str, &defense_point);
        ZAV_ASSERT(!(defense_code == WIN && defense_point == NO_MOVE),
                   "!(acode != 0 && dcode == WIN && dpos == NO_MOVE)", str);
        if (may_be_inessential(str, attack_point, defense_code, defense_point) && mark_if_inessential(owl, str, true)) {
            return;
        }
        ZAV_ASSERT(board[attack_point] == EMPTY, "board[apos] == EMPTY", attack_point);
        ZAV_ASSERT(board[defense_point] == EMPTY || defense_code == 0, "board[dpos] == EMPTY", defense_point);
        owl->lunch[count] = str;
        owl->lunch_attack_code[count] = attack_code;
        owl->lunch_attack_point[count] = attack_point;
        owl->lunch_defend_code[count] = defense_code;
        // NO_MOVE tells is_lost_lunch that nothing saves the string.
        owl->lunch_defense_point[count] = defense_code ? defense_point : NO_MOVE;
        count++;
    };
    for (int pos = 21; pos < POINT_LIMIT && count < OWL_LUNCHES; pos++) {
        if (!ON_BOARD1(pos) || !owl->goal[pos]) continue;
        for (int k = 0; k < 8 && count < OWL_LUNCHES; k++) {
            int place = pos + delta[k];
            // A straight step passes over one empty point, so strings at a distance of one gap are
            // found too; on the diagonals only the touching point counts.
            if (k < 4 && board[place] == EMPTY) place += delta[k];
            if (board[place] != OTHER_COLOR(owl->color)) continue;
            const int str = find_origin(place);
            // Marking by origin lets a string that touches several goal stones be read once.
            if (examined[str] || owl->inessential[str]) continue;
            examined[str] = 1;
            examine(str);
        }
    }
    owl->lunches_are_current = 1;
}

// --- what a capture is worth

// Whether the capture of a stone would leave an eye: its corners must not spoil it by more than three.
static bool leaves_eye(int pos, int color) {
    // In the open, one corner stone that cannot be captured gives 2 and still leaves an eye, while
    // two give 4 and do not. On the side the two corners beyond the edge already give 2, so one
    // such stone spoils the eye.
    int sum = 0;
    for (int k = 4; k < 8 && sum <= 3; k++) {
        const int row = row_of(pos) + deltai[k], column = column_of(pos) + deltaj[k];
        // A corner that is off the board in both directions costs nothing, so a stone in the
        // corner of the board starts at 2, just like one on the side.
        const bool row_off = row < 0 || row >= board_size, column_off = column < 0 || column >= board_size;
        if (row_off != column_off) {
            sum++;
        } else if (!row_off && board[pos + delta[k]] == color && !attack(pos + delta[k], nullptr)) {
            sum += 2;
        }
    }
    return sum <= 3;
}

// With 19 lines, row 0 and column 1 give the distances 0 and 1 and pass. The corner itself gives 0
// and 0, and row 1, column 1 gives 1 and 1, so both fail.
static bool is_beside_corner(int pos) {
    const int last = board_size - 1, row = row_of(pos), column = column_of(pos);
    const int rows = std::min(row, last - row), columns = std::min(column, last - column);
    return std::min(rows, columns) == 0 && std::max(rows, columns) == 1;
}

static LunchEyes eyes_by_shape(int str, bool owl_variant) {
    int stones[2];
    // findstones returns the full size although it stores at most two stones. The array is
    // therefore complete for the strings of one or two stones that get past the size tests.
    const int size = findstones(str, 2, stones), color = board[str];
    if (size >= 7) return {2, 2, 2};
    if (size >= 5) return {1, 2, 2};
    if (size >= 3) return {0, 1, 2};
    const bool corner = size == 2 && owl_variant && std::any_of(stones, stones + 2, is_beside_corner);
    const auto is_eye = [&](int stone) { return leaves_eye(stone, color); };
    if (corner || std::all_of(stones, stones + size, is_eye)) return {0, 1, 1};
    return {0, 0, 0};
}

void estimate_lunch_eye_value(int lunch, int* min, int* probable, int* max, int owl_variant) {
    ZAV_ASSERT(ON_BOARD1(lunch), "ON_BOARD1(str)", lunch);
    ZAV_ASSERT(IS_STONE(board[lunch]), "IS_STONE(board[str])", lunch);
    const LunchEyes eyes = eyes_by_shape(lunch, owl_variant);
    *min = eyes.min;
    *probable = eyes.probable;
    *max = eyes.max;
}

// Whether a liberty of the lunch leads away from the group.
static bool leads_outside(const owl_data* owl, int lunch) {
    int libs[ALL_LIBERTIES];
    const int count = findlib(lunch, ALL_LIBERTIES, libs);
    return std::any_of(libs, libs + count, [&](int lib) {
        return owl->escape_values[lib] > 0 && !is_self_atari(lib, owl->color) &&
               std::none_of(delta, delta + 8, [&](int step) { return owl->goal[lib + step] != 0; });
    });
}

static int corners_in_doubt(const owl_data* owl, int lunch) {
    int stones[BOARD_POINTS], bonus = 0;
    const int size = findstones(lunch, BOARD_POINTS, stones);
    for (int i = 0; i < size; i++) {
        for (int k = 4; k < 8; k++) {
            // A corner shared by two stones of the lunch counts once for each of them.
            const int corner = stones[i] + delta[k];
            if (ON_BOARD1(corner) && (is_halfeye(owl->half_eyes, corner) || is_false_eye(owl->half_eyes, corner)))
                bonus++;
        }
    }
    return bonus;
}

// The capture may join the group to strings that can run.
static void add_escape(const owl_data* owl, int lunch, LunchEyes& eyes) {
    signed char joined[BOARDSIZE];
    // The joined strings are marked in a copy, because the goal itself is still needed for the
    // comparison and belongs to the search.
    std::copy_n(owl->goal, BOARDSIZE, joined);
    int adj[STRING_LIST_ROOM];
    const int count = chainlinks(lunch, adj);
    bool joins = false;
    for (int i = 0; i < count; i++) {
        if (owl->goal[adj[i]]) continue;
        joins = true;
        mark_string(adj[i], joined, 1);
    }
    if (!joins) return;
    const int before = dragon_escape(owl->goal, owl->color, owl->escape_values);
    const int after = dragon_escape(joined, owl->color, owl->escape_values);
    // A rise from 2 to 5 is just enough and can add one to the maximum; a rise from 0 to 5 makes
    // both the probable and the maximum value 2. The minimum stays, as the escape is not certain.
    if (before > 4 || after - before < 3) return;
    if (after > 7 || (before == 0 && after >= 5)) {
        eyes.probable = eyes.max = 2;
    } else if (eyes.max <= 1) {
        eyes.max++;
    }
}

LunchEyes owl_lunch_eye_value(int lunch, const owl_data* owl) {
    ZAV_ASSERT(IS_STONE(board[lunch]), "IS_STONE(board[lunch])", lunch);
    LunchEyes eyes = {2, 2, 2};
    // A lunch whose boundary mark is 2, or that has a way out, counts as two full eyes without a
    // look at its shape.
    if (owl->boundary[lunch] != 2 && !leads_outside(owl, lunch)) {
        eyes = eyes_by_shape(lunch, true);
        if (eyes.min <= 1) {
            const int bonus = corners_in_doubt(owl, lunch);
            // A pair worth 0, 1, 1 with one doubtful corner becomes 0, 2, 2: a single corner does
            // not yet raise the minimum, because bonus / 2 rounds down.
            eyes.min += bonus / 2;
            eyes.probable += bonus;
            eyes.max += (bonus + 1) / 2;
        }
        if (eyes.probable <= 1 && !is_ko_point(lunch)) add_escape(owl, lunch, eyes);
    }
    return eyes;
}

}  // namespace zavgo
