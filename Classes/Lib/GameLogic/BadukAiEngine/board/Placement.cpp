/*
 * Updates the board and the string records for one new stone. place_stone_incremental looks at the
 * four neighbours, lifts enemy strings that lose their last liberty, and then starts, extends or
 * joins strings, depending on whether the stone touches no, one or several friendly strings. Two
 * counters serve as cheap marks: raising liberty_mark_counter or string_mark_counter unmarks all
 * points or strings at once. flood_fill_string stands apart and builds a string from stones
 * already on the board.
 */
#include "BadukAiEngine/board/Board.h"

// What placing a stone changes, string by string. A string keeps a list of its liberties while it has at most 8; beyond
// that, they are counted anew from its stones. Every value that existed before the move is saved before it changes. The
// record of a string that the move itself makes is not, because taking the move back lowers next_string.

namespace zavgo {

// Neither looks for duplicates nor saves anything, so the caller must know that the point is new
// and must have saved the count of an older string. Past 8 liberties the count goes on but the
// list does not: with a count of 10, eight of them are listed.
static void add_liberty(int s, int pos) {
    string_record& string = string_table[s];
    if (string.liberty_count < STRING_LIBERTY_SLOTS) string_liberty_list[s][string.liberty_count] = pos;
    string.liberty_count++;
}

static void recount_string_liberties(int s) {
    string_record& string = string_table[s];
    // Saves the entries in use, because the recount writes over the list from its start.
    for (int i = 0; i < string.liberty_count && i < STRING_LIBERTY_SLOTS; i++) save_int(&string_liberty_list[s][i]);
    save_int(&string.liberty_count);
    string.liberty_count = 0;
    // A fresh counter value makes the older marks void, so a liberty shared by several stones is
    // counted once.
    liberty_mark_counter++;
    int pos = string.origin;
    do {
        for (int k = 0; k < 4; k++) {
            const int next = pos + delta[k];
            if (board[next] != EMPTY || liberty_marks[next] == liberty_mark_counter) continue;
            liberty_marks[next] = liberty_mark_counter;
            add_liberty(s, next);
        }
        pos = next_in_string[pos];
    } while (pos != string.origin);
}

// Called once the point holds a stone. It is not in the list any more if a capture has had the liberties counted anew.
static void remove_liberty(int s, int pos) {
    string_record& string = string_table[s];
    // The list is incomplete here and could not be repaired by striking one point: going from 9 to
    // 8, the unlisted liberty has to be found again.
    if (string.liberty_count > STRING_LIBERTY_SLOTS) {
        recount_string_liberties(s);
        return;
    }
    int* list = string_liberty_list[s];
    int i = 0;
    while (i < string.liberty_count && list[i] != pos) i++;
    if (i == string.liberty_count) return;
    save_int(&string.liberty_count);
    save_int(&list[i]);
    // The last entry fills the gap, so the order of the list is not kept: striking a from {a, b,
    // c} leaves {c, b}.
    list[i] = list[--string.liberty_count];
    save_int(&list[string.liberty_count]);  // the free entry may be used again
}

// Either both strings list each other, or neither does.
static void link_neighbors(int s, int t) {
    // Both lists are tested before either is written, so that a full one cannot leave a link in
    // one direction. Duplicates are not looked for; the callers prevent them with marks.
    if (string_table[s].neighbor_count == STRING_NEIGHBOR_SLOTS ||
        string_table[t].neighbor_count == STRING_NEIGHBOR_SLOTS) {
        return;
    }
    save_int(&string_table[s].neighbor_count);
    save_int(&string_table[t].neighbor_count);
    string_neighbor_list[s][string_table[s].neighbor_count++] = t;
    string_neighbor_list[t][string_table[t].neighbor_count++] = s;
}

// Strikes s off the list of its neighbour h.
static void forget_neighbor(int h, int s) {
    int* list = string_neighbor_list[h];
    int& count = string_table[h].neighbor_count;
    int i = 0;
    while (i < count && list[i] != s) i++;
    ZAV_ASSERT(i < count, "done", string_table[s].origin);
    save_int(&count);
    save_int(&list[i]);
    list[i] = list[--count];
    save_int(&list[count]);  // the free entry may be used again
}

// Takes the string off the board and gives its points to its neighbours as liberties. The string's
// own record and lists stay untouched, so taking the move back has to restore just the points and
// the neighbours. Returns the number of stones.
int lift_captured_string(int s) {
    const string_record& string = string_table[s];
    int pos = string.origin;
    // All stones must be gone before the neighbours are looked at, because
    // recount_string_liberties reads the board and would miss points that still hold a stone.
    do {
        save_int(&string_at[pos]);
        save_int(&next_in_string[pos]);
        save_cell(pos);
        string_at[pos] = -1;
        board[pos] = EMPTY;
        board_hash ^= stone_key(pos, string.color);
        pos = next_in_string[pos];
    } while (pos != string.origin);

    // The links were saved but not cleared, so the circle can still be followed. For a single
    // stone, second is the origin itself.
    const int second = next_in_string[string.origin];
    for (int i = 0; i < string.neighbor_count; i++) {
        const int h = string_neighbor_list[s][i];
        forget_neighbor(h, s);
        // For one or two stones it is cheaper to test the freed points one by one. They held
        // stones until now, so they cannot be in a neighbour's list yet.
        if (string.stone_count > 2) {
            recount_string_liberties(h);
            continue;
        }
        save_int(&string_table[h].liberty_count);
        if (touches_string(string.origin, h)) add_liberty(h, string.origin);
        if (string.stone_count == 2 && touches_string(second, h)) add_liberty(h, second);
    }
    (string.color == WHITE ? white_captured : black_captured) += string.stone_count;
    return string.stone_count;
}

// Merges the string of the stone into the new string n.
static void absorb_string(int n, int stone) {
    const int s = string_at[stone];
    string_record& grown = string_table[n];
    const string_record& absorbed = string_table[s];
    grown.stone_count += absorbed.stone_count;

    // The stones are relabelled in one walk, and last ends as the stone before the origin. Its
    // link is the one to redirect when the circle is spliced in behind n's origin.
    int last = absorbed.origin;
    for (int pos = absorbed.origin;;) {
        save_int(&string_at[pos]);
        string_at[pos] = n;
        last = pos;
        pos = next_in_string[pos];
        if (pos == absorbed.origin) break;
    }
    save_int(&next_in_string[last]);
    save_int(&next_in_string[grown.origin]);
    next_in_string[last] = next_in_string[grown.origin];
    next_in_string[grown.origin] = absorbed.origin;
    // The lower of the two points stays the origin, as in extend_string.
    if (absorbed.origin < grown.origin) grown.origin = absorbed.origin;

    if (absorbed.liberty_count > STRING_LIBERTY_SLOTS) {
        // The absorbed stones are already linked into n, so this counts the whole of n as built so
        // far. It raises the mark counter but marks all of n's liberties again, so the checks in
        // join_strings still hold afterwards.
        recount_string_liberties(n);
    } else {
        for (int i = 0; i < absorbed.liberty_count; i++) {
            const int liberty = string_liberty_list[s][i];
            // The list may still hold the point just played, since place_stone_incremental does
            // not strike it from friendly strings. The board test drops it, and the mark drops
            // liberties n already has.
            if (board[liberty] != EMPTY || liberty_marks[liberty] == liberty_mark_counter) continue;
            liberty_marks[liberty] = liberty_mark_counter;
            add_liberty(n, liberty);
        }
    }

    for (int i = 0; i < absorbed.neighbor_count; i++) {
        const int h = string_neighbor_list[s][i];
        // Must come before the mark test, as h has to lose its link to s even when it is already
        // linked to n. It also frees an entry in h's list for the new link.
        forget_neighbor(h, s);
        if (string_table[h].mark == string_mark_counter) continue;
        string_table[h].mark = string_mark_counter;
        link_neighbors(n, h);
    }
}

// The four sides are different points, so the liberties need no marks here. An enemy string can
// touch two sides, so strings do.
static void start_string(int pos, int color, int captured) {
    const int n = next_string - 1;
    string_mark_counter++;
    for (int k = 0; k < 4; k++) {
        const int next = pos + delta[k];
        if (board[next] == EMPTY) {
            add_liberty(n, next);
        } else if (board[next] == OTHER_COLOR(color) && string_table[string_at[next]].mark != string_mark_counter) {
            string_table[string_at[next]].mark = string_mark_counter;
            link_neighbors(n, string_at[next]);
        }
    }
    // A lone stone that took exactly one stone and has one liberty can be retaken at once. That
    // liberty is the point of the captured stone, and it becomes part of the hash.
    if (captured == 1 && string_table[n].liberty_count == 1) {
        board_ko_pos = string_liberty_list[n][0];
        board_hash ^= ko_keys[board_ko_pos];
    }
}

// The stone is linked in before its liberties are handled, because a recount walks the links and
// must reach it.
static void extend_string(int s, int pos, int color) {
    string_record& string = string_table[s];
    save_int(&next_in_string[string.origin]);
    next_in_string[pos] = next_in_string[string.origin];
    next_in_string[string.origin] = pos;
    save_int(&string.stone_count);
    string.stone_count++;
    if (pos < string.origin) {
        save_int(&string.origin);
        string.origin = pos;
    }

    // Noted before remove_liberty changes the count. Above 8 that call counts everything anew, the
    // new stone's liberties included, and adding them below would count them twice.
    const bool counted_anew = string.liberty_count > STRING_LIBERTY_SLOTS;
    remove_liberty(s, pos);
    string_mark_counter++;
    // Marks the neighbours already listed, so that the loop links just the new ones.
    for (int i = 0; i < string.neighbor_count; i++) string_table[string_neighbor_list[s][i]].mark = string_mark_counter;
    for (int k = 0; k < 4; k++) {
        const int next = pos + delta[k];
        if (board[next] == EMPTY) {
            if (!counted_anew && !touches_string(next, s)) add_liberty(s, next);
        } else if (board[next] == OTHER_COLOR(color) && string_table[string_at[next]].mark != string_mark_counter) {
            string_table[string_at[next]].mark = string_mark_counter;
            link_neighbors(s, string_at[next]);
        }
    }
    string_at[pos] = s;  // only now: touches_string above must not see the new stone
}

static void join_strings(int pos, int color) {
    const int n = next_string - 1;
    liberty_mark_counter++;
    // n carries the mark itself. Once a friendly string is absorbed its stones point to n, so
    // meeting it again on another side is skipped.
    string_table[n].mark = ++string_mark_counter;
    for (int k = 0; k < 4; k++) {
        const int next = pos + delta[k];
        if (board[next] == EMPTY) {
            if (liberty_marks[next] == liberty_mark_counter) continue;
            liberty_marks[next] = liberty_mark_counter;
            add_liberty(n, next);
        } else if (board[next] != GRAY && string_table[string_at[next]].mark != string_mark_counter) {
            if (board[next] == color) {
                absorb_string(n, next);
            } else {
                string_table[string_at[next]].mark = string_mark_counter;
                link_neighbors(n, string_at[next]);
            }
        }
    }
}

// Legality is not tested here. Friendly strings are counted once each through the marks, and the
// ones with several friends get a new record, so that the absorbed records keep their contents for
// taking the move back.
void place_stone_incremental(int pos, int color) {
    save_cell(pos);
    board[pos] = static_cast<signed char>(color);
    board_hash ^= stone_key(pos, color);
    string_at[pos] = -1;

    int friends = 0, friendly_string = -1, captured = 0;
    string_mark_counter++;
    for (int k = 0; k < 4; k++) {
        const int next = pos + delta[k];
        if (!IS_STONE(board[next])) continue;
        const int s = string_at[next];
        string_record& string = string_table[s];
        if (string.mark == string_mark_counter) continue;
        if (board[next] == color) {
            friends++;
            // An enemy string with fewer than two liberties has just lost its last one to this
            // stone. Its points turn empty, so another side that touched it is passed over without
            // a mark.
            friendly_string = s;
        } else if (string.liberty_count < 2) {
            captured += lift_captured_string(s);
            continue;
        } else {
            remove_liberty(s, pos);
        }
        string.mark = string_mark_counter;
    }

    if (friends == 1) {
        extend_string(friendly_string, pos, color);
        return;
    }
    ZAV_ASSERT(next_string < STRING_RECORD_LIMIT, "s < (4 * 19 * 19 / 5)", pos);
    save_int(&next_string);
    next_in_string[pos] = pos;
    string_at[pos] = next_string;
    string_table[next_string++] = {color, 1, pos, 0, 0, 0};
    if (friends == 0) {
        start_string(pos, color, captured);
    } else {
        join_strings(pos, color);
    }
}

// The caller sets string_at[origin] first, and the other stones of the string must hold -1. That
// -1 is what tells unvisited stones apart and ends the recursion. Each stone is linked in right
// behind the origin, and nothing is saved for taking back. Returns the number of stones found.
int flood_fill_string(int pos, int origin) {
    if (pos == origin) {
        next_in_string[pos] = pos;
    } else {
        string_at[pos] = string_at[origin];
        next_in_string[pos] = next_in_string[origin];
        next_in_string[origin] = pos;
    }
    int count = 1;
    for (int k = 0; k < 4; k++) {
        const int next = pos + delta[k];
        if (board[next] == board[pos] && string_at[next] == -1) count += flood_fill_string(next, origin);
    }
    return count;
}

}  // namespace zavgo
