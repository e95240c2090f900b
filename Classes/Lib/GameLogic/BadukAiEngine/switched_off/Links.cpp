/*
 * Reads how two strings of one colour can be linked, and which moves bring the link about or
 * prevent it. The lowest layer collects liberties, weak opponents and friendly strings nearby; on
 * it rest the links by a single move, then the candidate lists for links further off. Links of two
 * and three moves are proved by playing a threat and checking that every listed answer still
 * leaves a link of a lower order. Trial moves are made on the shared board and taken back, so the
 * functions depend on the position at the moment of the call.
 */
#include "BadukAiEngine/switched_off/Links.h"

#include <bitset>
#include <vector>

#include "BadukAiEngine/reading/Reading.h"

namespace zavgo {

// --- what lies around a string

static bool both_stand(int str1, int str2) { return IS_STONE(board[str1]) && IS_STONE(board[str2]); }

// The braces select the constructor from a pair of iterators, because pointers don't convert to
// int. The result is a copy, so it stays as it was while moves are tried.
static std::vector<int> liberties_of(int str) {
    int libs[ALL_LIBERTIES];
    return {libs, libs + findlib(str, ALL_LIBERTIES, libs)};
}

int find_common_libs(int str1, int str2, int max_libs, int* libs) {
    ZAV_ASSERT(libs != nullptr, "libs != NULL", str1);
    // Only the shorter liberty list has to be walked, as the set of common liberties is the same
    // from either side.
    if (countlib(str2) < countlib(str1)) std::swap(str1, str2);
    int count = 0;
    for (const int lib : liberties_of(str1)) {
        if (!liberty_of_string(lib, str2)) continue;
        if (count < max_libs) libs[count] = lib;
        count++;
    }
    return count;
}

// Strings with fewer liberties than the bound are included too, so callers that need an exact
// number check it themselves.
static std::vector<int> opponents_of(int str, int most_liberties) {
    int adj[STRING_LIST_ROOM];
    return {adj, adj + chainlinks3(str, adj, most_liberties)};
}

// The strings of str's colour next to one of its liberties, other than itself and the one it is to be linked with
static std::vector<int> friends_at(int lib, int str, int partner) {
    // A string that touches lib on two sides appears twice here.
    std::vector<int> friends;
    for (int k = 0; k < 4; k++) {
        const int next = lib + delta[k];
        if (board[next] == board[str] && !same_string(next, str) && !same_string(next, partner))
            friends.push_back(next);
    }
    return friends;
}

// Marks the empty points next to a liberty and all liberties of friendly strings that touch one. A
// liberty of str itself is marked only if it adjoins another liberty or such a friend.
static std::bitset<BOARDSIZE> second_order_liberties(int str) {
    std::bitset<BOARDSIZE> marks;
    for (const int lib : liberties_of(str)) {
        for (int k = 0; k < 4; k++) {
            if (board[lib + delta[k]] == EMPTY) marks.set(lib + delta[k]);
        }
        for (const int other : friends_at(lib, str, str)) {
            for (const int further : liberties_of(other)) marks.set(further);
        }
    }
    return marks;
}

// A string between the two that can be captured for good; NO_MOVE for none
static int cutting_string_in_atari(int str1, int str2) {
    for (const int cutter : opponents_of(str1, 1)) {
        if (adjacent_strings(cutter, str2) && !single_stone_snapback(cutter)) return cutter;
    }
    return NO_MOVE;
}

// Returns the linking point itself: a common liberty if there is one, otherwise the point that
// captures a cutter.
static int immediate_link(int str1, int str2) {
    int lib = NO_MOVE;
    if (have_common_lib(str1, str2, &lib)) return lib;
    const int cutter = cutting_string_in_atari(str1, str2);
    return cutter == NO_MOVE ? NO_MOVE : only_liberty(cutter);
}

// The points where a string is attacked or saved: its liberties, and those of its neighbours in atari
static void add_fighting_points(int list[], int str) {
    for (const int lib : liberties_of(str)) add_link_point(list, lib);
    for (const int weak : opponents_of(str, 1)) add_link_point(list, only_liberty(weak));
}

// --- one move

int single_stone_snapback(int str) {
    if (countstones(str) != 1 || countlib(str) != 1) return 0;
    const int lib = only_liberty(str);
    // After the capture, lib names the captor's new string, so its liberties tell whether it can
    // be retaken. A capture that can't be played gives 0.
    return holds_after(lib, OTHER_COLOR(board[str]), [&] { return countlib(lib) <= 1; }) ? WIN : 0;
}

static int ladder_link(int str1, int str2) {
    for (const int cutter : opponents_of(str1, 2)) {
        int atari = NO_MOVE;
        // Cutters in atari are in the list as well, but immediate_link has already dealt with
        // those, so just the ones with two liberties go to the ladder reading.
        if (countlib(cutter) == 2 && adjacent_strings(cutter, str2) && simple_ladder(cutter, &atari) == WIN)
            return atari;
    }
    return NO_MOVE;
}

int one_move_link_point(int str1, int str2, int* move) {
    if (!both_stand(str1, str2)) return 0;
    int link = immediate_link(str1, str2);
    if (link == NO_MOVE) link = ladder_link(str1, str2);
    if (link == NO_MOVE) return 0;
    // The caller's move is written only on success; on 0 it keeps its old value.
    if (move) *move = link;
    return WIN;
}

int self_atari_link_moves(int list[], int str1, int str2, signed char scratch[]) {
    std::fill_n(scratch, BOARDSIZE, 0);  // the friends that were looked at
    bool found = false;
    for (const int lib : liberties_of(str1)) {
        // If the opponent would be in atari after playing here, the link from str1 to the friend
        // at this point counts as held, and only the step from the friend to str2 needs a move.
        if (!is_self_atari(lib, OTHER_COLOR(board[str1]))) continue;
        for (const int other : friends_at(lib, str1, str2)) {
            if (scratch[other]) continue;
            // The whole string is marked, even if no link follows: the answer depends on the
            // friend and str2 and not on the liberty that led there.
            mark_string(other, scratch, 1);
            const int link = immediate_link(other, str2);
            if (link == NO_MOVE) continue;
            add_link_point(list, link);
            found = true;
        }
    }
    return found;
}

int one_move_link_exists(int str1, int str2) {
    if (!both_stand(str1, str2)) return 0;
    link_list links = {};
    signed char scratch[BOARDSIZE];
    // The third string may lie next to either end, so both directions are tried. They can share
    // scratch because each call clears it first.
    const bool exists = immediate_link(str1, str2) != NO_MOVE || self_atari_link_moves(links, str1, str2, scratch) ||
                        self_atari_link_moves(links, str2, str1, scratch);
    return exists ? WIN : 0;
}

int atari_rescue_moves(int list[], int str) {
    if (countlib(str) != 1) return 0;
    add_fighting_points(list, str);
    return WIN;
}

int cut_moves_one_move_link(int list[], int str1, int str2) {
    if (!both_stand(str1, str2)) return 0;
    int lib = NO_MOVE;
    // Links by way of a third string aren't considered here, so this can return 0 where
    // one_move_link_exists finds a link.
    if (have_common_lib(str1, str2, &lib)) {
        add_link_point(list, lib);
        return WIN;
    }
    const int cutter = cutting_string_in_atari(str1, str2);
    if (cutter == NO_MOVE) return 0;
    // The cutter escapes by extending at its last liberty or by capturing a neighbour that is in
    // atari.
    add_fighting_points(list, cutter);
    return WIN;
}

// --- candidates

static void add_near_points(int list[], int from, int to) {
    for (const int cutter : opponents_of(from, 2)) {
        if (adjacent_strings(cutter, to) || have_common_lib(cutter, to, nullptr)) add_fighting_points(list, cutter);
    }
    for (const int lib : liberties_of(from)) {
        for (int k = 0; k < 4; k++) {
            // Two empty points in a row separate the strings: a stone on either one turns the
            // other into a common liberty.
            if (board[lib + delta[k]] != EMPTY || !liberty_of_string(lib + delta[k], to)) continue;
            add_link_point(list, lib);
            add_link_point(list, lib + delta[k]);
        }
        // A detour over a friend needs two steps, from one string to the friend and from the
        // friend to the other string. Both points are candidates.
        for (const int other : friends_at(lib, from, to)) {
            int link = NO_MOVE;
            if (!one_move_link_point(other, to, &link)) continue;
            add_link_point(list, lib);
            add_link_point(list, link);
        }
    }
}

int link_points_one_move(int list[], int str1, int str2) {
    int lib = NO_MOVE;
    if (have_common_lib(str1, str2, &lib)) {
        add_link_point(list, lib);
        return 1;
    }
    // The search starts from the cutters, liberties and friends of its first string, so it runs
    // once from each end.
    add_near_points(list, str1, str2);
    add_near_points(list, str2, str1);
    return 0;
}

static bool has_empty_neighbor(int pos) {
    return std::any_of(delta, delta + 4, [&](int step) { return board[pos + step] == EMPTY; });
}

// Liberties of the opponent's weak strings at one end, whose capture may lead to the other
static void add_far_captures(int list[], int from, int to, bool open_only) {
    const std::bitset<BOARDSIZE> near_end = second_order_liberties(to);
    const auto links = [&](int other) { return one_move_link_exists(other, to); };
    for (const int cutter : opponents_of(from, 3)) {
        const int liberties = countlib(cutter);
        // Capturing a cutter in atari helps if one of the strings around it can then link to the
        // far end in one move. The links are read only when the cutter is in atari.
        const bool frees_friend = liberties == 1 && std::ranges::any_of(opponents_of(cutter, ALL_LIBERTIES), links);
        const bool reaches_end = have_common_lib(cutter, to, nullptr);
        for (const int lib : liberties_of(cutter)) {
            if (frees_friend || (liberties <= 2 && near_end[lib]) ||
                (reaches_end && (!open_only || has_empty_neighbor(lib)))) {
                add_link_point(list, lib);
            }
        }
    }
}

int cut_moves_deep_link(int list[], int str1, int str2, int open_only) {
    if (link_points_one_move(list, str1, str2)) return 1;
    // The points of link_points_one_move are already in the list. These are added to them: points
    // within the second-order reach of both strings.
    const std::bitset<BOARDSIZE> between = second_order_liberties(str1) & second_order_liberties(str2);
    for (int pos = 21; pos < POINT_LIMIT; pos++) {
        if (between[pos]) add_link_point(list, pos);
    }
    add_far_captures(list, str1, str2, open_only);
    add_far_captures(list, str2, str1, open_only);
    return 0;
}

// Higher is better. A move left with one liberty that captures nothing scores 1 - 10 = -9; if it
// captures two stones it scores 1 + 2 + 5 = 8. The variable unused receives several results at
// once, and its value means nothing.
static int rate_link_move(int pos, int str, int color) {
    int unused = 0, captured = 0, threatened = 0, saved = 0;
    incremental_order_moves(pos, color, str, &unused, &unused, &unused, &unused, &captured, &threatened, &saved,
                            &unused);
    const int liberties = approxlib(pos, color, 10, nullptr);
    int score = std::min(liberties, 4);
    if (liberties == 1 && !captured) score -= 10;
    if (captured) score += captured + 5;
    if (threatened) score += 3;
    if (saved) score += saved + 10;
    return score;
}

void order_connection_move_list(int list[], int str, int color) {
    int scores[BOARDSIZE];
    // Only cells of listed points are filled, and the sort reads no others. Points with equal
    // scores stay in the order in which they were added.
    for (const int pos : points_of(list)) scores[pos] = rate_link_move(pos, str, color);
    std::ranges::stable_sort(points_of(list), [&](int a, int b) { return scores[a] > scores[b]; });
}

// --- two and three moves

typedef bool (*link_test)(int str1, int str2);

static bool within_one_move(int str1, int str2) { return one_move_link_exists(str1, str2); }
static bool within_two_moves(int str1, int str2) { return within_one_move(str1, str2) || two_move_link(str1, str2); }
static bool within_three_moves(int str1, int str2) {
    return within_two_moves(str1, str2) || three_move_link(str1, str2);
}

// Whether a move threatens to link, and a link remains whatever the opponent does against the threat.
static int link_by_threat(int str1, int str2, link_test remains) {
    if (!both_stand(str1, str2)) return 0;
    link_list moves = {};
    if (link_points_one_move(moves, str1, str2)) return WIN;
    const int color = board[str1];
    const int link = first_move_that(moves, str1, color, [&] {
        link_list replies = {};
        // The move must first create a link that the opponent has to answer. It then succeeds if
        // no listed reply breaks the remaining link; a reply that can't be played doesn't count as
        // breaking it, while one that captures either string does.
        return cut_moves_one_move_link(replies, str1, str2) &&
               first_move_that(replies, str1, OTHER_COLOR(color), [&] { return !remains(str1, str2); }) == NO_MOVE;
    });
    return link != NO_MOVE ? WIN : 0;
}

// The recursion ends because each level tests for a shorter link: three moves rest on two, and two
// on one.
int two_move_link(int str1, int str2) { return link_by_threat(str1, str2, within_one_move); }
int three_move_link(int str1, int str2) { return link_by_threat(str1, str2, within_two_moves); }

static void add_cuts(int list[], int candidates[], int str1, int str2, link_test remains) {
    const int other = OTHER_COLOR(board[str1]);
    order_connection_move_list(candidates, str1, other);
    for (const int pos : points_of(candidates)) {
        // Unlike first_move_that, this goes on after a success, as the caller needs all the cuts.
        // The strings are still to move when the link is tested.
        if (holds_after(pos, other, [&] { return !remains(str1, str2); })) add_link_point(list, pos);
    }
}

int cut_moves_two_move_link(int list[], int str1, int str2) {
    if (!two_move_link(str1, str2)) return 0;
    link_list candidates = {};
    link_points_one_move(candidates, str1, str2);
    add_cuts(list, candidates, str1, str2, within_two_moves);
    // WIN with nothing added means that no candidate breaks the link, so the threat has no answer
    // in the list.
    return WIN;
}

int cut_moves_three_move_link(int list[], int str1, int str2) {
    if (!three_move_link(str1, str2)) return 0;
    link_list candidates = {};
    // A link of three moves can be disturbed from further away, hence the wider candidate list,
    // with open_only off.
    cut_moves_deep_link(candidates, str1, str2, 0);
    add_cuts(list, candidates, str1, str2, within_three_moves);
    return WIN;
}

}  // namespace zavgo
