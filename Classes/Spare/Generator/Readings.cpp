/*
 * Entry points over the reading functions, for callers that want two answers at once, a search
 * with forbidden points, a cheaper search or a plain yes or no. restricted_defend1 and
 * restricted_attack2 call each other, one move deeper each time, and both try their moves through
 * try_unless_forbidden. Several functions work on globals of the engine: the board, the node
 * counters and limits, and the score tables of the move ordering.
 */
#include <algorithm>
#include <span>
#include <string>

#include "BadukAiEngine/life/Life.h"
#include "BadukAiEngine/reading/ConnectionTrial.h"
#include "BadukAiEngine/reading/MoveScores.h"
#include "Spare/Generator/Generator.h"

// Other ways to ask the searches

namespace zavgo {

// The defence is read only when the attack works, so a string that cannot be attacked gives 0 for
// both codes and NO_MOVE as the defence point. Any of the four pointers may be null. The result is
// 1 only when both codes are nonzero.
int attack_and_defend(int str, int* attack_code, int* attack_point, int* defend_code, int* defense_point) {
    int apos = NO_MOVE, dpos = NO_MOVE;
    const int acode = attack(str, &apos), dcode = acode ? find_defense(str, &dpos) : 0;
    ZAV_ASSERT(dcode != WIN || dpos != NO_MOVE, "!(acode != 0 && dcode == WIN && dpos == NO_MOVE)", str);
    if (attack_code) *attack_code = acode;
    if (attack_point) *attack_point = apos;
    if (defend_code) *defend_code = dcode;
    if (defense_point) *defense_point = dpos;
    return acode && dcode;
}

// --- ladders with forbidden points

template <class Reply>
static int try_unless_forbidden(std::span<int> moves, int color, std::span<const int> forbidden, int* move,
                                Reply reply) {
    // remove_if moves the allowed points to the front of the caller's array and leaves the tail
    // unspecified, so only the part before end is tried. With points 5, 8, 9 and 8 forbidden, 5
    // and 9 are left, in that order. The reply gives the opponent's result after a move. *move is
    // written only on success, so it must not be read after a 0.
    reading_node_counter++;
    const auto is_forbidden = [&](int pos) { return std::ranges::count(forbidden, pos) > 0; };
    const auto end = std::remove_if(moves.begin(), moves.end(), is_forbidden);
    ConnectionTrial trial;
    trial.Run(moves.data(), static_cast<int>(end - moves.begin()), color, reply);
    if (trial.result && move) *move = trial.move;
    return trial.result;
}

// The string must be in atari. Besides its last liberty, the moves are those that
// break_chain_moves and set_up_snapback_moves add.
int restricted_defend1(int str, int* move, int num_forbidden, const int forbidden[]) {
    ZAV_ASSERT(countlib(str) == 1, "countlib(str) == 1", str);
    candidate_moves moves = {};
    add_candidate_move(&moves, only_liberty(str), 0, "liberty");
    break_chain_moves(str, &moves);
    set_up_snapback_moves(str, only_liberty(str), &moves);
    order_moves(str, &moves, board[str], NO_MOVE);
    return try_unless_forbidden({moves.point, moves.point + moves.listed}, board[str],
                                {forbidden, forbidden + num_forbidden}, move, [&]() -> int {
                                    // Three or more liberties after the move count as saved, so
                                    // the opponent's result is 0. With one liberty left the string
                                    // is captured, and with two the attack is read on under the
                                    // same forbidden points.
                                    if (countlib(str) == 2)
                                        return restricted_attack2(str, nullptr, num_forbidden, forbidden);
                                    return countlib(str) == 1 ? WIN : 0;
                                });
}

int restricted_attack2(int str, int* move, int num_forbidden, const int forbidden[]) {
    int libs[2];
    const int liberties = findlib(str, 2, libs);
    ZAV_ASSERT(liberties == 2, "countlib(str) == 2", str);
    // Filling one of the two liberties leaves the string in atari, which is what
    // restricted_defend1 requires.
    return try_unless_forbidden(libs, OTHER_COLOR(board[str]), {forbidden, forbidden + num_forbidden}, move,
                                [&] { return restricted_defend1(str, nullptr, num_forbidden, forbidden); });
}

// --- short forms

// It may run inside another connection reading, so it goes on with that reading's count of nodes.
int fast_disconnect(int str1, int str2, int* move) {
    const int SHALLOWER = 3;
    if (move) *move = NO_MOVE;
    // A string that is no longer on the board counts as disconnected, without a search.
    if (board[str1] == EMPTY || board[str2] == EMPTY) return WIN;
    // The lower origin goes first, so the same two strings lead to the same search in either
    // order.
    const auto [first, second] = std::minmax({find_origin(str1), find_origin(str2)});
    const QuieterTrace quieter;
    const int node_limit = connection_node_limit;
    // The limit is a total, so a quarter of it is added to the nodes already counted: with a limit
    // of 2000 and 300 used, this search may go up to 800. Limit and depth values are both put back
    // afterwards, since an outer reading may still need them.
    connection_node_limit = connection_nodes + node_limit / 4;
    modify_depth_values(-SHALLOWER);
    const int result = alternate_disconnect_search(first, second, move, false);
    modify_depth_values(SHALLOWER);
    connection_node_limit = node_limit;
    return result;
}

int confirm_safety(int move, int color, int* defense_point, signed char safe_stones[]) {
    return blunder_size(move, color, defense_point, safe_stones) == 0.0f;
}

int atari_atari_confirm_safety(int color, int move, int* defense, int minsize, const signed char saved_dragons[],
                               const signed char saved_worms[]) {
    // defenses starts at zero and the first marked point is handed out; with none marked the
    // search ends at BOARDSIZE and *defense becomes NO_MOVE. The result is 1 when the size reaches
    // minsize: 8 against a minsize of 5 gives 1.
    signed char safe_stones[BOARDSIZE], defenses[BOARDSIZE] = {};
    mark_safe_stones(color, move, saved_dragons, saved_worms, safe_stones);
    const int size = atari_atari_blunder_size(color, move, defenses, safe_stones);
    const auto first = std::ranges::find_if(defenses, [](int mark) { return mark != 0; }) - defenses;
    if (defense) *defense = first < BOARDSIZE ? static_cast<int>(first) : NO_MOVE;
    return size >= minsize;
}

// With NO_MOVE and EMPTY for move and colour, the semeai is read on the board as it stands.
void owl_analyze_semeai(int apos, int bpos, int* resulta, int* resultb, int* move, int owl, int* certain) {
    owl_analyze_semeai_after_move(NO_MOVE, EMPTY, apos, bpos, resulta, resultb, move, owl, certain, 0);
}

void clearstats() { stats = {}; }

// --- the order of tactical moves

void tune_move_ordering(const int params[]) {
    // params is one flat list, read in the order of this table, and must hold as many numbers as
    // all the spans together. Adding, moving or resizing an entry shifts every value after it. The
    // single scores are spans of one, so that the same loop serves them.
    const struct {
        const char* name;
        std::span<int> values;
    } tables[] = {
        {"defend_lib_score", defend_lib_score},
        {"defend_not_adjacent_lib_score", defend_not_adjacent_lib_score},
        {"defend_capture_score", defend_capture_score},
        {"defend_atari_score", defend_atari_score},
        {"defend_save_score", defend_save_score},
        {"defend_open_score", defend_open_score},
        {"attack_own_lib_score", attack_own_lib_score},
        {"attack_string_lib_score", attack_string_lib_score},
        {"attack_capture_score", attack_capture_score},
        {"attack_save_score", attack_save_score},
        {"attack_open_score", attack_open_score},
        {"defend_not_edge_score", {&defend_not_edge_score, 1}},
        {"attack_not_edge_score", {&attack_not_edge_score, 1}},
        {"attack_ko_score", {&attack_ko_score, 1}},
        {"cannot_defend_penalty", {&cannot_defend_penalty, 1}},
        {"safe_atari_score", {&safe_atari_score, 1}},
    };
    for (const auto& table : tables) {
        std::string name = table.name, numbers;
        for (int& value : table.values) {
            value = *params++;
            numbers += (numbers.empty() ? "" : ", ") + std::to_string(value);
        }
        // A table is printed as an array and a single score as a plain variable: 1, 2, 3 give
        // name[3] = {1, 2, 3}, while 5 alone gives name = 5.
        if (table.values.size() > 1) {
            name += '[' + std::to_string(table.values.size()) + ']';
            numbers = '{' + numbers + '}';
        }
        if (verbose) std::fprintf(stderr, "static int %-32s = %s;\n", name.c_str(), numbers.c_str());
    }
}

}  // namespace zavgo
