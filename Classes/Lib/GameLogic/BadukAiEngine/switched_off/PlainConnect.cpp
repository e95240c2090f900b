#include <initializer_list>

#include "BadukAiEngine/reading/Reading.h"
#include "BadukAiEngine/switched_off/Links.h"
#include "BadukAiEngine/switched_off/SwitchedOff.h"

// The second reading of connections. It knows no distances and no ko: it proves a connection by a row of threats to
// link within three moves, and takes what it cannot prove for cut.

namespace zavgo {

static bool out_of_reach() {
    connection_nodes++;
    connection_node_counter++;
    return connection_nodes > connection_node_limit || stackp >= connect_depth;
}

static int answer_with(int found, int* move) {
    if (move) *move = found;
    return found != NO_MOVE ? WIN : 0;
}

// If one of the ends is in atari, keeps only the moves that also save it.
static void keep_rescues(int moves[], std::initializer_list<int> ends) {
    link_list rescues = {};
    for (const int end : ends) atari_rescue_moves(rescues, end);
    if (points_of(rescues).empty()) return;
    const auto idle = [&](int pos) { return std::ranges::count(points_of(rescues), pos) == 0; };
    const std::span<int> points = points_of(moves);
    moves[0] = static_cast<int>(std::remove_if(points.begin(), points.end(), idle) - points.begin());
}

// The first move that threatens to link the two strings, and still connects after each answer that the threat forces
template <class Connects>
static int find_forcing_link(int moves[], int str1, int str2, Connects connects) {
    const int color = board[str1];
    return first_move_that(moves, str1, color, [&] {
        link_list forced = {};
        const bool threatens = cut_moves_one_move_link(forced, str1, str2) ||
                               cut_moves_two_move_link(forced, str1, str2) ||
                               cut_moves_three_move_link(forced, str1, str2);
        return threatens && first_move_that(forced, str1, OTHER_COLOR(color), [&] { return !connects(); }) == NO_MOVE;
    });
}

// Without any point between the strings, no move is needed to keep them apart.
template <class Connects>
static int find_cut(int moves[], int str, int* move, Connects connects) {
    if (points_of(moves).empty()) return WIN;
    return answer_with(first_move_that(moves, str, OTHER_COLOR(board[str]), [&] { return !connects(); }), move);
}

// --- two strings

int plain_connect_search(int str1, int str2, int* move) {
    if (move) *move = NO_MOVE;
    if (board[str1] == EMPTY || board[str2] == EMPTY) return 0;
    if (same_string(str1, str2)) return WIN;
    if (out_of_reach()) return 0;
    if (one_move_link_point(str1, str2, move)) return WIN;
    link_list moves = {};
    cut_moves_deep_link(moves, str1, str2, 1);
    keep_rescues(moves, {str1, str2});
    const auto connects = [&] { return plain_connect_search(str1, str2, nullptr); };
    return answer_with(find_forcing_link(moves, str1, str2, connects), move);
}

int plain_disconnect(int str1, int str2, int* move) {
    if (same_string(str1, str2)) return 0;
    link_list moves = {};
    cut_moves_deep_link(moves, str1, str2, 0);
    return find_cut(moves, str1, move, [&] { return plain_connect_search(str1, str2, nullptr); });
}

// --- three strings, of which str2 is the middle one

// Every common liberty counts here: one of them may serve both links.
static void add_link_candidates(int moves[], int str1, int str2, int open_only) {
    if (same_string(str1, str2) || !cut_moves_deep_link(moves, str1, str2, open_only)) return;
    int libs[ALL_LIBERTIES];
    const int count = find_common_libs(str1, str2, ALL_LIBERTIES, libs);
    for (int i = 0; i < count; i++) add_link_point(moves, libs[i]);
}

static bool any_captured(int str1, int str2, int str3) {
    return board[str1] == EMPTY || board[str2] == EMPTY || board[str3] == EMPTY;
}
static bool all_joined(int str1, int str2, int str3) { return same_string(str1, str2) && same_string(str2, str3); }

int plain_three_string_connect(int str1, int str2, int str3, int* move) {
    if (move) *move = NO_MOVE;
    if (any_captured(str1, str2, str3)) return 0;
    if (same_string(str1, str2)) return plain_connect_search(str2, str3, move);
    if (same_string(str2, str3) || same_string(str1, str3)) return plain_connect_search(str1, str2, move);
    if (out_of_reach()) return 0;
    link_list moves = {};
    add_link_candidates(moves, str1, str2, 1);
    add_link_candidates(moves, str2, str3, 1);
    keep_rescues(moves, {str1, str2, str3});
    const auto connects = [&] { return plain_three_string_connect(str1, str2, str3, nullptr); };
    return answer_with(find_forcing_link(moves, str1, str3, connects), move);
}

int non_transitivity(int str1, int str2, int str3, int* move) {
    connection_nodes = 0;
    if (move) *move = NO_MOVE;
    if (any_captured(str1, str2, str3)) return WIN;
    if (all_joined(str1, str2, str3)) return 0;
    link_list moves = {};
    add_link_candidates(moves, str1, str2, 0);
    add_link_candidates(moves, str2, str3, 0);
    return find_cut(moves, str1, move, [&] { return plain_three_string_connect(str1, str2, str3, nullptr); });
}

}  // namespace zavgo
