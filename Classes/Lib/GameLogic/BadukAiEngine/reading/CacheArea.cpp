/*
 * Works out which points a stored reading result rests on and writes them into its cache entry.
 * The function for each kind of reading seeds a CacheArea with the goal and the moves, grows it
 * ring by ring, and lets write_area turn the marks into board contents. Where a colour is
 * excluded, growth stops at its stones, and AddExcludedStrings must follow the growth because it
 * looks at the finished marks. The entry's points, moves and result have to be filled in
 * beforehand.
 */
#include <algorithm>

#include "BadukAiEngine/board/Board.h"
#include "BadukAiEngine/reading/Reading.h"

// The part of the board that a remembered result depends on. An area holds 3 for a point that does not matter, and
// otherwise the content of the point. For a stone, 4 is added if its string must keep 5 liberties, 8 if it must keep 4.

namespace zavgo {

// Marks are positive inside the area, negative for stones whose liberties do not matter.
class CacheArea {
public:
    signed char marks[BOARDSIZE] = {};

    // With EMPTY, no colour is excluded.
    explicit CacheArea(int excluded = EMPTY) : m_excluded(excluded) {}

    void Copy(const signed char source[]) { std::copy_n(source, POINT_LIMIT, marks); }
    void Mark(int pos, signed char mark) {
        if (IS_STONE(board[pos])) {
            mark_string(pos, marks, mark);
        } else if (pos != NO_MOVE) {
            marks[pos] = mark;
        }
    }
    // Gives the neighbours of points with this mark the next higher one.
    void Grow(signed char from) {
        // One call adds one ring, since new marks are from + 1 and do not match again, but a
        // string that is touched is marked whole. Grow(1) and then Grow(2) reach two steps out.
        for (const int pos : points_on_board) {
            if (IsExcluded(pos) || marks[pos] != 0) continue;
            if (HasNeighbor(pos, [&](int next) { return marks[next] == from; }))
                Mark(pos, static_cast<signed char>(from + 1));
        }
    }
    // Adds the strings of the excluded colour that touch the area. If such a string has few liberties, these are added
    // as well, and so are the strings around it.
    template <class Touched>
    void AddExcludedStrings(int most_liberties, Touched touched) {
        for (const int pos : points_on_board) {
            if (!IsExcluded(pos) || marks[pos] != 0) continue;
            if (HasNeighbor(pos, [&](int next) { return !IsExcluded(next) && touched(marks[next]); })) Mark(pos, 1);
        }
        for (const int pos : points_on_board) {
            if (!IsExcluded(pos) || marks[pos] < 1 || !MarkLiberties(pos, most_liberties)) continue;
            int adj[STRING_LIST_ROOM];
            const int count = chainlinks(pos, adj);
            for (int i = 0; i < count; i++) {
                // This overwrites positive marks too, so write_area adds no liberty flag for these
                // strings. If they have 3 liberties or fewer, the liberties are marked as points
                // instead.
                mark_string(adj[i], marks, -1);
                MarkLiberties(adj[i], 3);
            }
        }
    }
    template <class Test>
    bool HasNeighbor(int pos, Test test) const {
        return std::any_of(delta, delta + 4, [&](int step) { return board[pos + step] != GRAY && test(pos + step); });
    }

private:
    int m_excluded;

    bool IsExcluded(int pos) const { return m_excluded != EMPTY && board[pos] == m_excluded; }
    // The room in libs limits most to 4. A string with more liberties than most gets none of them
    // marked.
    bool MarkLiberties(int str, int most) {
        int libs[4];
        const int count = findlib(str, most, libs);
        if (count > most) return false;
        for (int i = 0; i < count; i++) marks[libs[i]] = 1;
        return true;
    }
};

// The limits fit those given to AddExcludedStrings: with 4 there and 5 here, an excluded string of
// up to 4 liberties has them recorded as points, and one with 5 or more gets the flag. A flag of 0
// records no liberty counts.
static void write_area(persistent_cache_entry* entry, const signed char marks[], int flag, int liberties) {
    for (int pos = 0; pos < POINT_LIMIT; pos++) {
        entry->area[pos] = marks[pos] == 0 ? 3 : board[pos];
        if (marks[pos] > 0 && IS_STONE(board[pos]) && flag && countlib(pos) >= liberties) {
            entry->area[pos] = static_cast<signed char>(board[pos] | flag);
        }
    }
}

void reading_cache_area(persistent_cache_entry* entry, const signed char source[], int) {
    CacheArea area;
    area.Copy(source);
    area.Mark(entry->apos, 1);
    // Marks the point alone, and writes 0 if there is no move.
    if (entry->result) area.marks[entry->move] = entry->move != NO_MOVE;
    area.Grow(1);
    // Invincible stones are taken out before the outer rings are added, so nothing spreads from
    // them. Those next to the area can still come back below with mark 4.
    for (const int pos : points_on_board) {
        if (IS_STONE(board[pos]) && worm[pos].invincible) area.marks[pos] = 0;
    }
    for (const int pos : points_on_board) {
        if (board[pos] == EMPTY && area.marks[pos] == 0 &&
            area.HasNeighbor(pos, [&](int next) { return board[next] == EMPTY && area.marks[next] == 2; })) {
            area.marks[pos] = 3;
        }
    }
    for (const int pos : points_on_board) {
        if (area.marks[pos] == 0 &&
            area.HasNeighbor(pos, [&](int next) { return area.marks[next] >= 1 && area.marks[next] <= 3; })) {
            area.marks[pos] = 4;
        }
    }
    // Points played in the current reading count even if they lie far from the area.
    for (int i = 0; i < stackp; i++) area.marks[reading_moves[i]] = 5;
    write_area(entry, area.marks, 0, 0);
}

void breakin_cache_area(persistent_cache_entry* entry, const signed char source[], int) {
    CacheArea area(OTHER_COLOR(board[entry->apos]));
    area.Copy(source);
    area.Mark(entry->apos, 1);
    if (entry->result) area.Mark(entry->move, 1);
    area.Grow(1);
    area.Grow(2);
    // Strings that touch only the outer ring, mark 3, stay out.
    area.AddExcludedStrings(3, [](int mark) { return mark == 1 || mark == 2; });
    write_area(entry, area.marks, 8, 4);
}

void connection_cache_area(persistent_cache_entry* entry, const signed char source[], int) {
    CacheArea area(OTHER_COLOR(board[entry->apos]));
    area.Copy(source);
    for (int pos : {entry->apos, entry->bpos, entry->result ? entry->move : NO_MOVE}) area.Mark(pos, 1);
    area.Grow(1);
    area.Grow(2);
    area.AddExcludedStrings(4, [](int mark) { return mark != 0; });
    // Set last, so that these points draw in nothing around them.
    for (int i = 0; i < stackp; i++) area.marks[reading_moves[i]] = 1;
    write_area(entry, area.marks, 4, 5);
}

static void mark_goal_area(CacheArea& area, const signed char goal[]) {
    for (const int pos : points_on_board) {
        // Goal values are reduced to 1, because the first Grow starts from exactly that mark.
        if (goal[pos]) area.marks[pos] = 1;
    }
    for (signed char mark = 1; mark <= 4; mark++) area.Grow(mark);
    area.AddExcludedStrings(4, [](int mark) { return mark != 0; });
}

void owl_cache_area(persistent_cache_entry* entry, const signed char source[], int color) {
    CacheArea area(OTHER_COLOR(color));
    for (int pos : {entry->move, entry->move2}) {
        if (pos != NO_MOVE) area.marks[pos] = 1;
    }
    mark_goal_area(area, source);
    write_area(entry, area.marks, 4, 5);
}

void semeai_cache_area(persistent_cache_entry* entry, const signed char source[], int) {
    CacheArea black(WHITE), white(BLACK);
    for (int pos : {entry->move, entry->cpos}) {
        if (pos != NO_MOVE) black.marks[pos] = white.marks[pos] = 1;
    }
    mark_goal_area(black, source);
    mark_goal_area(white, source);
    for (int pos = 21; pos < POINT_LIMIT; pos++) {
        // A positive mark from either area wins over -1, and -1 wins over 0: -1 and 2 give 2, 0
        // and -1 give -1.
        if (black.marks[pos] <= 0 && white.marks[pos] != 0) black.marks[pos] = white.marks[pos];
    }
    write_area(entry, black.marks, 4, 5);
}

}  // namespace zavgo
