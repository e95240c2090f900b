/*
 * Answers questions from the string records that the placement of stones keeps, and estimates what
 * a stone not yet played would have. Simple questions read one record or one list; a walk over the
 * stones is needed when a string has more liberties than its list holds. approxlib and accuratelib
 * try a cache, then fastlib, and then collect points with a LibertyCounter. Many functions raise
 * the shared mark counters, so marks last just until the next function that raises the same
 * counter.
 */
#include <algorithm>
#include <bit>
#include <cstdlib>

#include "BadukAiEngine/board/Board.h"

// Questions about strings and about the liberties of a stone not played yet, at any reading level

namespace zavgo {

// The cast turns a negative number into a huge one, so one comparison covers both ends of the
// range. The asserts run when this quick test fails and tell which condition was broken.
static void need_string(int str) {
    if (static_cast<unsigned>(str) < BOARDSIZE && IS_STONE(board[str])) return;
    ZAV_ASSERT(ON_BOARD1(str), "ON_BOARD1(str)", str);
    ZAV_ASSERT(IS_STONE(board[str]), "IS_STONE(board[str])", str);
}

static const string_record& record_of(int str) { return string_table[string_at[str]]; }

// Expects four bits at most, since the last term is not masked: 11 is 1 + 1 + 0 + 1 = 3.
static int how_many(unsigned directions) {
    return static_cast<int>((directions & 1) + (directions >> 1 & 1) + (directions >> 2 & 1) + (directions >> 3));
}

int countlib(int str) {
    need_string(str);
    return record_of(str).liberty_count;
}

int countstones(int str) {
    need_string(str);
    return record_of(str).stone_count;
}

int find_origin(int str) {
    need_string(str);
    return record_of(str).origin;
}

// Writes at most max_libs points but returns the full count: with 12 liberties and max_libs 5,
// five are written and 12 is returned. The caller must not read as many entries as the result says
// unless max_libs allows it.
int findlib(int str, int max_libs, int* libs) {
    need_string(str);
    ZAV_ASSERT(libs != nullptr, "libs != NULL", str);
    const int s = string_at[str];
    const string_record& string = string_table[s];
    const int wanted = std::min(max_libs, string.liberty_count);
    // Even when the string has more liberties than the list holds, the listed ones are real, so
    // they serve a small request.
    if (wanted <= STRING_LIBERTY_SLOTS) {
        std::copy_n(string_liberty_list[s], wanted, libs);
        return string.liberty_count;
    }
    liberty_mark_counter++;
    int found = 0;
    // Needs no test for coming round to the origin: wanted is no more than the liberty count, so
    // enough points turn up before that.
    for (int pos = string.origin; found < wanted; pos = next_in_string[pos]) {
        for (int k = 0; k < 4 && found < wanted; k++) {
            const int next = pos + delta[k];
            if (board[next] != EMPTY || liberty_marks[next] == liberty_mark_counter) continue;
            liberty_marks[next] = liberty_mark_counter;
            libs[found++] = next;
        }
    }
    return string.liberty_count;
}

// Meaningful just for a string in atari; the count is not checked.
int only_liberty(int str) {
    need_string(str);
    return string_liberty_list[string_at[str]][0];
}

// The origin comes first. As in findlib, the result is the full number of stones, not the number
// written.
int findstones(int str, int max_stones, int* stones) {
    need_string(str);
    const string_record& string = record_of(str);
    int pos = string.origin;
    for (int i = 0; i < string.stone_count && i < max_stones; i++) {
        stones[i] = pos;
        pos = next_in_string[pos];
    }
    return string.stone_count;
}

void mark_string(int str, signed char marks[], signed char mark) {
    need_string(str);
    int pos = str;
    do {
        marks[pos] = mark;
        pos = next_in_string[pos];
    } while (pos != str);
}

int same_string(int str1, int str2) {
    need_string(str1);
    need_string(str2);
    return string_at[str1] == string_at[str2];
}

// The point must be empty, unlike in neighbor_of_string, which also accepts points that hold a
// stone.
int liberty_of_string(int pos, int str) {
    ZAV_ASSERT(ON_BOARD1(pos), "ON_BOARD1(pos)", pos);
    need_string(str);
    return board[pos] == EMPTY && touches_string(pos, string_at[str]);
}

int neighbor_of_string(int pos, int str) {
    ZAV_ASSERT(ON_BOARD1(pos), "ON_BOARD1(pos)", pos);
    need_string(str);
    return touches_string(pos, string_at[str]);
}

// True if an empty neighbour of pos is a liberty of the string. pos itself may hold a stone. The
// test for EMPTY comes first, so that points off the board do not reach the assert in
// liberty_of_string.
int second_order_liberty_of_string(int pos, int str) {
    ZAV_ASSERT(ON_BOARD1(pos), "ON_BOARD1(pos)", pos);
    for (int k = 0; k < 4; k++) {
        if (board[pos + delta[k]] == EMPTY && liberty_of_string(pos + delta[k], str)) return 1;
    }
    return 0;
}

int adjacent_strings(int str1, int str2) {
    need_string(str1);
    need_string(str2);
    const int* neighbors = string_neighbor_list[string_at[str1]];
    const int* end = neighbors + record_of(str1).neighbor_count;
    return std::find(neighbors, end, string_at[str2]) != end;
}

// --- adjacent strings

template <class Accept>
static int list_neighbors(int str, int adj[], Accept accept) {
    need_string(str);
    const int s = string_at[str];
    int count = 0;
    for (int i = 0; i < string_table[s].neighbor_count; i++) {
        const string_record& neighbor = string_table[string_neighbor_list[s][i]];
        adj[count] = neighbor.origin;  // overwritten by the next string unless this one is accepted
        count += accept(neighbor.liberty_count);
    }
    return count;
}

int chainlinks(int str, int adj[]) {
    return list_neighbors(str, adj, [](int) { return true; });
}

// Takes strings with exactly lib liberties, while chainlinks3 takes those with lib or fewer.
int chainlinks2(int str, int adj[], int lib) {
    return list_neighbors(str, adj, [lib](int liberties) { return liberties == lib; });
}

int chainlinks3(int str, int adj[], int lib) {
    return list_neighbors(str, adj, [lib](int liberties) { return liberties <= lib; });
}

// Lists the neighbours first and then the strings that touch a liberty of str. The string itself
// is not marked beforehand, so with own_too it appears in the result as well.
int extended_chainlinks(int str, int adj[], int own_too) {
    int count = chainlinks(str, adj);
    string_mark_counter++;
    for (int i = 0; i < count; i++) string_table[string_at[adj[i]]].mark = string_mark_counter;
    int libs[ALL_LIBERTIES];
    // findlib raises the liberty counter and not the string counter, so the marks set above
    // survive the call.
    const int liberties = findlib(str, ALL_LIBERTIES, libs);
    for (int i = 0; i < liberties; i++) {
        for (int k = 0; k < 4; k++) {
            const int next = libs[i] + delta[k];
            if (!IS_STONE(board[next]) || (board[next] == board[str] && !own_too)) continue;
            string_record& string = string_table[string_at[next]];
            if (string.mark == string_mark_counter) continue;
            string.mark = string_mark_counter;
            adj[count++] = string.origin;
        }
    }
    return count;
}

int count_adjacent_stones(int str1, int str2, int max_stones) {
    need_string(str1);
    need_string(str2);
    int count = 0, pos = str1;
    do {
        // Adds one at most for a stone, so with max_stones of 1 or more the result does not go
        // past it.
        count += touches_string(pos, string_at[str2]);
        pos = next_in_string[pos];
    } while (pos != str1 && count < max_stones);
    return count;
}

// --- shared liberties

// Calls found for the shared liberties, until it returns true. Walks the string that has fewer liberties.
template <class Found>
static void walk_common_liberties(int str1, int str2, Found found) {
    need_string(str1);
    need_string(str2);
    // The question is the same from either side, so the shorter walk is taken.
    if (record_of(str2).liberty_count < record_of(str1).liberty_count) std::swap(str1, str2);
    int many[ALL_LIBERTIES];
    const int count = record_of(str1).liberty_count;
    // The list is complete up to STRING_LIBERTY_SLOTS and can be read in place. Above that, all
    // liberties are collected into many first.
    const int* libs = string_liberty_list[string_at[str1]];
    if (count > STRING_LIBERTY_SLOTS) {
        findlib(str1, ALL_LIBERTIES, many);
        libs = many;
    }
    for (int i = 0; i < count; i++) {
        if (touches_string(libs[i], string_at[str2]) && found(libs[i])) return;
    }
}

int count_common_libs(int str1, int str2) {
    int count = 0;
    walk_common_liberties(str1, str2, [&](int) {
        count++;
        return false;
    });
    return count;
}

// Stops at the first shared liberty. lib may be null, and it is left unchanged when there is none.
int have_common_lib(int str1, int str2, int* lib) {
    int first = NO_MOVE;
    walk_common_liberties(str1, str2, [&](int pos) {
        first = pos;
        return true;
    });
    if (first != NO_MOVE && lib) *lib = first;
    return first != NO_MOVE;
}

// --- liberties of a stone not played yet

struct liberty_cache_entry {
    int valid_up_to;  // the count is right for questions up to this many liberties
    int liberty_count;
    Hash_data hash;
};
// One entry for each point and colour, the colour less one being the index. An entry counts only
// while its hash equals board_hash, so a change of position makes it stale without clearing.
static liberty_cache_entry approxlib_cache[BOARDSIZE][2], accuratelib_cache[BOARDSIZE][2];

static void clear_liberty_cache(liberty_cache_entry (&cache)[BOARDSIZE][2]) {
    // Zero is enough to void an entry for any question about at least one liberty.
    for (auto& entries : cache) entries[0].valid_up_to = entries[1].valid_up_to = 0;
}
void clear_approxlib_cache() { clear_liberty_cache(approxlib_cache); }
void clear_accuratelib_cache() { clear_liberty_cache(accuratelib_cache); }

// Liberties gained by capturing the strings around the point, -1 if that is not easy to tell
static int quick_capture_liberties(int pos, int color, bool has_friends) {
    int gained = 0;
    for (int k = 0; k < 4; k++) {
        const int next = pos + delta[k];
        if (board[next] != OTHER_COLOR(color) || record_of(next).liberty_count != 1) continue;
        const int stones = record_of(next).stone_count;
        if (stones > 2 || (stones == 2 && has_friends)) return -1;
        gained++;
    }
    return gained;
}

// The liberties of a stone at pos, if the records of the strings around it are enough to tell, otherwise -1
static int fastlib(int pos, int color, bool skip_captures) {
    const unsigned stones = neighbors_with(pos, color), empty = neighbors_with(pos, EMPTY);
    int friends[2], friend_count = 0;
    // Each round clears the lowest set bit, and the index of that bit is the direction. A string
    // met on two sides is kept once, and a third different string is too much for the formula
    // below.
    for (unsigned left = stones; left; left &= left - 1) {
        const int next = pos + delta[std::countr_zero(left)];
        if (friend_count > 0 && string_at[next] == string_at[friends[0]]) continue;
        if (friend_count > 1 && string_at[next] == string_at[friends[1]]) continue;
        if (friend_count == 2) return -1;
        friends[friend_count++] = next;
    }
    int liberties = skip_captures ? 0 : quick_capture_liberties(pos, color, friend_count > 0);
    if (liberties < 0) return -1;
    if (friend_count == 0) return liberties + how_many(empty);
    for (unsigned left = empty; left; left &= left - 1) {
        const int next = pos + delta[std::countr_zero(left)];
        // An empty neighbour that a friendly string touches is already in that string's count.
        const bool known = touches_string(next, string_at[friends[0]]);
        liberties += !(known | (friend_count == 2 && touches_string(next, string_at[friends[1]])));
    }
    // The point itself was a liberty of the string and is filled by the stone.
    liberties += record_of(friends[0]).liberty_count - 1;
    if (friend_count == 1) return liberties;
    // Friends with 3 and 4 liberties that share the point and one more give 3 - 1 + 4 - 2 = 4. The
    // point is among the shared ones, so it is taken off both counts.
    return liberties + record_of(friends[1]).liberty_count - count_common_libs(friends[0], friends[1]);
}

// Collects distinct points up to a limit
struct LibertyCounter {
    int limit;
    int* list;  // or null
    int count = 0;

    bool Full() const { return count >= limit; }
    void Add(int pos) {
        // Works with the current value of the mark counter, so the points are distinct from the
        // moment AddSurroundings raises it.
        if (Full() || liberty_marks[pos] == liberty_mark_counter) return;
        liberty_marks[pos] = liberty_mark_counter;
        if (list) list[count] = pos;
        count++;
    }
    void AddString(int str) {
        const int s = string_at[str];
        // The limit must be below the number of slots and not equal to it, because the point
        // played may be one of those listed and is not counted. With limit 7, eight listed points
        // leave seven; with limit 8 they could fall one short.
        if (string_table[s].liberty_count <= STRING_LIBERTY_SLOTS || limit < STRING_LIBERTY_SLOTS) {
            const int listed = std::min(string_table[s].liberty_count, STRING_LIBERTY_SLOTS);
            for (int i = 0; i < listed; i++) Add(string_liberty_list[s][i]);
            return;
        }
        int pos = str;
        do {
            for (int k = 0; k < 4; k++) {
                if (board[pos + delta[k]] == EMPTY) Add(pos + delta[k]);
            }
            pos = next_in_string[pos];
        } while (pos != str && !Full());
    }
    // Adds the empty neighbours, and the liberties of the friendly strings around the point. These strings stay marked.
    void AddSurroundings(int pos, int color) {
        liberty_mark_counter++;
        string_mark_counter++;
        // Marks the point to be played, so that it is never counted as a liberty of its own stone.
        liberty_marks[pos] = liberty_mark_counter;
        for (int k = 0; k < 4 && !Full(); k++) {
            const int next = pos + delta[k];
            if (board[next] == EMPTY) Add(next);
            if (board[next] != color || record_of(next).mark == string_mark_counter) continue;
            AddString(next);
            string_table[string_at[next]].mark = string_mark_counter;
        }
    }
};

static void need_free_point(int pos, int color) {
    ZAV_ASSERT(board[pos] == EMPTY, "board[pos] == EMPTY", pos);
    ZAV_ASSERT(IS_STONE(color), "IS_STONE(color)", pos);
}

// A cached count will do if it belongs to this position and was found with at least as high a
// limit. fastlib does not stop at a limit, so its count holds for larger questions too, and the
// answer may exceed max_libs.
static bool answer_quickly(liberty_cache_entry& entry, int pos, int color, int max_libs, bool skip_captures) {
    if (entry.hash == board_hash && entry.valid_up_to >= max_libs) return true;
    const int count = fastlib(pos, color, skip_captures);
    if (count >= 0) entry = {ALL_LIBERTIES, count, board_hash};
    return count >= 0;
}

// Leaves out liberties gained by captures, which accuratelib includes. When libs is given the
// points themselves are needed, so the cache is not asked, though it is still filled.
int approxlib(int pos, int color, int max_libs, int* libs) {
    need_free_point(pos, color);
    liberty_cache_entry& entry = approxlib_cache[pos][color - 1];
    if (!libs && answer_quickly(entry, pos, color, max_libs, true)) return entry.liberty_count;
    LibertyCounter counter{max_libs, libs};
    counter.AddSurroundings(pos, color);
    // A full counter stopped early and proves no more than max_libs: 3 found with limit 3 must be
    // counted again for a limit of 4, but 2 found with limit 3 is exact.
    entry = {counter.Full() ? max_libs : ALL_LIBERTIES, counter.count, board_hash};
    return counter.count;
}

// Relies on the marks that AddSurroundings leaves, so string_mark_counter must not be raised in
// between.
static bool touches_marked_friend(int pos, int color) {
    for (int k = 0; k < 4; k++) {
        if (board[pos + delta[k]] == color && record_of(pos + delta[k]).mark == string_mark_counter) return true;
    }
    return false;
}

int accuratelib(int pos, int color, int max_libs, int* libs) {
    need_free_point(pos, color);
    liberty_cache_entry& entry = accuratelib_cache[pos][color - 1];
    if (!libs && answer_quickly(entry, pos, color, max_libs, false)) return entry.liberty_count;
    LibertyCounter counter{max_libs, libs};
    counter.AddSurroundings(pos, color);
    for (int k = 0; k < 4 && !counter.Full(); k++) {
        const int next = pos + delta[k];
        // pos is empty and next to this string, so a single liberty can be no other point, and the
        // move captures it.
        if (board[next] != OTHER_COLOR(color) || record_of(next).liberty_count != 1) continue;
        int captured = next;
        do {
            // A captured stone becomes a liberty if it is next to the point or touches a friendly
            // string that the new stone joins. A string that touches the point on two sides is
            // walked twice, and the marks in Add keep its stones from counting double.
            if (captured == next || touches_marked_friend(captured, color)) counter.Add(captured);
            captured = next_in_string[captured];
        } while (captured != next && !counter.Full());
    }
    entry = {counter.Full() ? max_libs : ALL_LIBERTIES, counter.count, board_hash};
    return counter.count;
}

// Returns 1 if the stone would end up with fewer than two liberties, which includes none. Cheap
// counts settle the clear cases, and accuratelib decides the rest.
int is_self_atari(int pos, int color) {
    ZAV_ASSERT(ON_BOARD1(pos), "ON_BOARD1(pos)", pos);
    need_free_point(pos, color);
    const int empty = how_many(neighbors_with(pos, EMPTY));
    if (empty >= 2) return 0;
    string_mark_counter++;
    int captures = 0, two_liberties = 0;
    for (int k = 0; k < 4; k++) {
        const int next = pos + delta[k];
        if (!IS_STONE(board[next])) continue;
        string_record& string = string_table[string_at[next]];
        if (board[next] == color) {
            // The string loses this point and still has at least two liberties left.
            if (string.liberty_count > 2) return 0;
            two_liberties += string.liberty_count == 2;
        } else if (string.liberty_count == 1 && string.mark != string_mark_counter) {
            string.mark = string_mark_counter;
            captures++;
        }
    }
    // Each captured string leaves at least one point next to the stone, and a friend with two
    // liberties keeps its other one. These are different points, since the captured ones held
    // stones.
    if (empty + captures >= 2 || (two_liberties > 0) + captures >= 2) return 0;
    // Without captures, one empty side or one friend with two liberties gives a single liberty,
    // and neither gives none. With both, the two liberties may be the same point, so accuratelib
    // has to tell.
    if (captures == 0 && empty + two_liberties <= 1) return 1;
    return accuratelib(pos, color, 2, nullptr) < 2;
}

// Returns 1 if the move makes a string of two stones which the opponent can take, and the stone
// that takes them can be taken back at once. The move itself must have no empty neighbour, capture
// nothing and touch one single stone with two liberties.
int send_two_return_one(int move, int color) {
    ZAV_ASSERT(board[move] == EMPTY, "board[move] == EMPTY", move);
    int friendly = NO_MOVE;
    for (int k = 0; k < 4; k++) {
        const int next = move + delta[k];
        if (board[next] == EMPTY) return 0;
        if (board[next] == OTHER_COLOR(color) && record_of(next).liberty_count == 1) return 0;
        if (board[next] != color) continue;
        if (friendly != NO_MOVE) return 0;
        friendly = next;
    }
    if (friendly == NO_MOVE || record_of(friendly).stone_count != 1 || record_of(friendly).liberty_count != 2) return 0;
    const int* libs = string_liberty_list[string_at[friendly]];
    // After the move this is the last liberty of the two stones, and so the point where the
    // opponent would take them.
    const int other_lib = libs[0] == move ? libs[1] : libs[0];
    for (int k = 0; k < 4; k++) {
        const int next = other_lib + delta[k];
        // An empty point or an enemy stone here would give the capturing stone more support than
        // the two points it gains. A friendly string with fewer than two liberties would be
        // captured as well.
        if (board[next] == EMPTY || board[next] == OTHER_COLOR(color)) return 0;
        if (board[next] == color && record_of(next).liberty_count < 2) return 0;
    }
    return 1;
}

// Adds to the caller's counters instead of setting them, so they must hold a value beforehand.
// Looks at the position as it is and plays nothing.
void incremental_order_moves(int move, int color, int str, int* edges, int* same_string_neighbors, int* own_neighbors,
                             int* opponent_neighbors, int* captured, int* threatened, int* saved, int* open) {
    string_mark_counter++;
    const int target = string_at[str];
    int same = 0, captures = 0, threats = 0, saves = 0;
    for (int k = 0; k < 4; k++) same += string_at[move + delta[k]] == target;
    const unsigned empty = neighbors_with(move, EMPTY), own = neighbors_with(move, color),
                   opponent = neighbors_with(move, OTHER_COLOR(color));
    for (unsigned left = own; left; left &= left - 1) {
        const string_record& string = string_table[string_at[move + delta[std::countr_zero(left)]]];
        saves += (string.liberty_count == 1) * string.stone_count;
    }
    for (unsigned left = opponent; left; left &= left - 1) {
        const int s = string_at[move + delta[std::countr_zero(left)]];
        string_record& string = string_table[s];
        // The mark guards just the threats: a string of 3 stones in two liberties that touches the
        // move on two sides adds 3 once. Captures and saves are added for each side.
        threats += ((string.liberty_count == 2) & (string.mark != string_mark_counter)) * string.stone_count;
        string.mark = string_mark_counter;
        if (string.liberty_count != 1) continue;
        captures += string.stone_count;
        // Taking this string also relieves its neighbours that are in atari, so their stones count
        // as saved.
        for (int i = 0; i < string.neighbor_count; i++) {
            const string_record& rescued = string_table[string_neighbor_list[s][i]];
            if (rescued.liberty_count == 1) saves += rescued.stone_count;
        }
    }
    *open += how_many(empty);
    *edges += how_many(15 & ~(empty | own | opponent));
    *same_string_neighbors += same;
    *own_neighbors += how_many(own);
    *opponent_neighbors += how_many(opponent);
    *captured += captures;
    *threatened += threats;
    *saved += saves;
}

// --- places on the board

int is_edge_vertex(int pos) { return edge_distance(pos) == 0; }

// Counts from 0 at the edge: on a 9-line board, row 2 and column 7 give the least of 2, 7, 6 and
// 1, which is 1.
int edge_distance(int pos) {
    const int row = row_of(pos), column = column_of(pos);
    return std::min({row, column, board_size - 1 - row, board_size - 1 - column});
}

// The squared distance, kept whole by leaving out the root: 3 rows and 4 columns apart give 25.
int square_dist(int pos1, int pos2) {
    const int rows = row_of(pos1) - row_of(pos2), columns = column_of(pos1) - column_of(pos2);
    return rows * rows + columns * columns;
}

}  // namespace zavgo
