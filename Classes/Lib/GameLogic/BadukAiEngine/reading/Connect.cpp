/*
 * Two searches, one for each side to move, call each other through ConnectionTrial, and in both a
 * WIN is good for the side whose turn it is. Answers visible on the board, captures and the table
 * are tried before the moves from connection_move_candidates. string_connect and disconnect are
 * the entries: they restart the node count and, unless the plain search is chosen, let
 * read_connection scale the node limit for the query and put it back afterwards.
 */
#include <algorithm>
#include <cmath>
#include <utility>

#include "BadukAiEngine/board/Board.h"
#include "BadukAiEngine/reading/ConnectionTrial.h"
#include "BadukAiEngine/reading/Reading.h"
#include "BadukAiEngine/switched_off/SwitchedOff.h"

// Can two strings be connected, can they be cut? Both sides try the moves between the strings by turns. A search that
// runs out of nodes answers for the side that cuts, so a connection is reported only when it was read to the end.

namespace zavgo {

const int CONNECTED_DISTANCE = 10000;  // below it, strings hold together without a move

static int alternate_connect_search(int str1, int str2, int* move, bool has_passed);

static int store(int routine, int str1, int str2, int result, int found, int* move) {
    tt_update(&ttable, routine, str1, str2, depth - stackp, nullptr, result, 0, found);
    if (move) *move = found;
    return result;
}

// Only the code 2 from tt_get counts as a hit. The stored move is handed on only with a nonzero
// result, so otherwise move keeps the NO_MOVE that the searches set at entry.
static bool look_up(int routine, int str1, int str2, int* result, int* move) {
    int unused, found = NO_MOVE;
    if (tt_get(&ttable, routine, str1, str2, depth - stackp, nullptr, result, &unused, &found) != 2) return false;
    if (*result && move) *move = found;
    return true;
}

// count_variations is zero while attack runs and gets its old value back afterwards, so this side
// reading leaves no trace in it.
static int attack_uncounted(int str, int* move) {
    const int variations = std::exchange(count_variations, 0);
    const int result = attack(str, move);
    count_variations = variations;
    return result;
}

// This does the counting, so a search must call it once per position, ahead of its returns.
// connection_nodes is measured against the limit and starts afresh with each query, while
// connection_node_counter runs on.
static bool out_of_nodes() {
    connection_nodes++;
    connection_node_counter++;
    return connection_nodes > connection_node_limit || stackp > connect_depth2;
}

// Where a string that keeps the two apart can be captured, 0 for none
static int capture_between(int str1, int str2) {
    int adj[STRING_LIST_ROOM], capture = NO_MOVE;
    const int count = chainlinks(str1, adj);
    for (int i = 0; i < count; i++) {
        // The string must touch both ends, and a code from attack below WIN is not enough.
        if (adjacent_strings(adj[i], str2) && attack_uncounted(adj[i], &capture) == WIN) return capture;
    }
    return NO_MOVE;
}

static int alternate_connect_search(int str1, int str2, int* move, bool has_passed) {
    if (move) *move = NO_MOVE;
    // The node is charged here, but the limit is applied only after the board was looked at, so
    // ends already captured or joined are still answered correctly when the nodes have run out.
    const bool truncated = out_of_nodes();
    if (board[str1] == EMPTY || board[str2] == EMPTY) return 0;
    if (same_string(str1, str2)) return WIN;
    if (truncated) return 0;
    // Trial moves can merge strings and so change their origin, and the table is keyed by origins.
    str1 = find_origin(str1);
    str2 = find_origin(str2);
    int result, link = NO_MOVE;
    // has_passed is not part of the table key, so after a pass the position is read anew.
    if (!has_passed && look_up(ROUTINE_CONNECT, str1, str2, &result, move)) return result;

    if (have_common_lib(str1, str2, &link)) return store(ROUTINE_CONNECT, str1, str2, WIN, link, move);
    link = capture_between(str1, str2);
    if (link != NO_MOVE) return store(ROUTINE_CONNECT, str1, str2, WIN, link, move);

    int moves[CONNECTION_MOVE_ROOM], distance;
    const int count = connection_move_candidates(str1, str2, board[str1], moves, &distance);
    ConnectionTrial trial;
    trial.Run(moves, count, board[str1], [&] { return alternate_disconnect_search(str1, str2, nullptr, has_passed); });
    // Without a single playable candidate, a distance of 9000 still means connected, while 10000
    // does not.
    if (trial.tried == 0 && distance < CONNECTED_DISTANCE) trial.result = WIN;
    return store(ROUTINE_CONNECT, str1, str2, trial.result, trial.move, move);
}

int alternate_disconnect_search(int str1, int str2, int* move, bool has_passed) {
    if (move) *move = NO_MOVE;
    const bool truncated = out_of_nodes();
    if (board[str1] == EMPTY || board[str2] == EMPTY) return WIN;
    if (same_string(str1, str2)) return 0;
    if (truncated) return WIN;
    str1 = find_origin(str1);
    str2 = find_origin(str2);
    const int ends[2] = {str1, str2};
    int codes[2], captures[2] = {NO_MOVE, NO_MOVE};
    for (int i = 0; i < 2; i++) {
        // A certain capture of either end settles the cut before the table is asked. Weaker codes
        // are remembered, and their captures join the candidates below.
        codes[i] = attack_uncounted(ends[i], &captures[i]);
        if (codes[i] != WIN) continue;
        if (move) *move = captures[i];
        return WIN;
    }
    int result;
    if (look_up(ROUTINE_DISCONNECT, str1, str2, &result, move)) return result;
    for (int end : ends) {
        int capture = NO_MOVE;
        if (capture_end(end, &capture) == WIN) return store(ROUTINE_DISCONNECT, str1, str2, WIN, capture, move);
    }

    const int other = OTHER_COLOR(board[str1]);
    int moves[CONNECTION_MOVE_ROOM], distance;
    int count = connection_move_candidates(str1, str2, other, moves, &distance);
    // moves needs room for two entries beyond the candidates. Searching up to the growing count
    // also keeps the second capture from repeating the first.
    for (int i = 0; i < 2; i++) {
        if (codes[i] && std::find(moves, moves + count, captures[i]) == moves + count) moves[count++] = captures[i];
    }
    ConnectionTrial trial;
    trial.Run(moves, count, other, [&] { return alternate_connect_search(str1, str2, nullptr, has_passed); });
    // With nothing to try, the cutting side passes: if the other side cannot connect even with the
    // move, the cut holds. has_passed prevents a second pass, which would have the searches call
    // each other on an unchanged board.
    if (trial.tried == 0 && distance >= CONNECTED_DISTANCE &&
        (has_passed || !alternate_connect_search(str1, str2, nullptr, true))) {
        trial.result = WIN;
    }
    return store(ROUTINE_DISCONNECT, str1, str2, trial.result, trial.move, move);
}

// The more trial moves are on the board already, the fewer nodes the search may spend.
static int read_connection(int str1, int str2, int* move, double growth, int (*search)(int, int, int*, bool)) {
    const QuieterTrace quieter;
    const int node_limit = connection_node_limit;
    // With growth 1.45 and a limit of 1000, a stackp two below depth_modification allows 2102
    // nodes, and one above it 689. The cap of 2e9 keeps the value within int.
    connection_node_limit = static_cast<int>(std::min(node_limit * std::pow(growth, depth_modification - stackp), 2e9));
    // The order of the ends does not change the question, so sorting them lets both orders share
    // table entries.
    if (str1 > str2) std::swap(str1, str2);
    const int result = search(str1, str2, move, false);
    connection_node_limit = node_limit;
    return result;
}

int string_connect(int str1, int str2, int* move) {
    connection_nodes = 0;
    if (move) *move = NO_MOVE;
    if (board[str1] == EMPTY || board[str2] == EMPTY) return 0;
    if (!alternate_connections) return plain_connect_search(str1, str2, move);
    return read_connection(find_origin(str1), find_origin(str2), move, 1.45, alternate_connect_search);
}

int disconnect(int str1, int str2, int* move) {
    connection_nodes = 0;
    if (move) *move = NO_MOVE;
    if (board[str1] == EMPTY || board[str2] == EMPTY) return WIN;
    if (!alternate_connections) return plain_disconnect(str1, str2, move);
    return read_connection(find_origin(str1), find_origin(str2), move, 1.5, alternate_disconnect_search);
}

}  // namespace zavgo
