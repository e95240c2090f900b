/*
 * Moves a game between the host and the generator's global variables. Undo and the saving and
 * restoring of boards assert stackp == 0, so they work on the game itself and not on a position
 * inside a reading. The hash and the strings are derived from the stones, and whatever replaces
 * the whole board must finish with take_up_position. For a score, who_wins asks
 * zavgo_estimate_score, which runs the analysis quietly and then reads the two bounds from
 * globals.
 */
#include <algorithm>
#include <cmath>
#include <iterator>
#include <utility>

#include "BadukAiEngine/board/Board.h"
#include "BadukAiEngine/choice/Choice.h"
#include "Spare/Generator/Generator.h"

// For a host that keeps its game on the generator's board: taking moves back, saved boards, the score

namespace zavgo {

// Call it after the board and the ko point are in place, because both steps derive their results
// from what stands there.
static void take_up_position() {
    hashdata_recalc(&board_hash, board, board_ko_pos);
    rebuild_strings();
}

void remove_stone(int pos) {
    ZAV_ASSERT(IS_STONE(board[pos]), "IS_STONE(board[pos])", pos);
    set_stone(pos, EMPTY);
}

int undo_move(int n) {
    ZAV_ASSERT(stackp == 0, "stackp == 0", NO_MOVE);
    // Zero is accepted and just replays the whole record; a refused count changes nothing.
    if (n < 0 || n > move_history_pointer) return 0;
    move_history_pointer -= n;
    movenum -= n;
    // The record holds colour, point and hash of a move but not the stones it captured, so the
    // position is built anew from the start. With 10 moves and n = 3 the first 7 are replayed.
    replay_from_initial_position(move_history_pointer);
    take_up_position();
    return 1;
}

template <class Value>
static void assign(Value& to, const Value& from) {
    to = from;
}
// Built-in arrays cannot be assigned with =, so this more specialised overload copies them. N is
// deduced from both sides, and arrays of different lengths do not compile.
template <class Value, int N>
static void assign(Value (&to)[N], const Value (&from)[N]) {
    std::copy_n(from, N, to);
}

// Calls visit with each saved value and the global that it stands for.
template <class State, class Visit>
static void pair_with_globals(State& state, Visit visit) {
    // One list serves both directions, so a field added to board_state needs a single line here to
    // be stored and restored.
    ZAV_ASSERT(stackp == 0, "stackp == 0", NO_MOVE);
    visit(state.board_size, board_size);
    visit(state.board, board);
    visit(state.board_ko_pos, board_ko_pos);
    visit(state.black_captured, black_captured);
    visit(state.white_captured, white_captured);
    visit(state.initial_board, initial_board);
    visit(state.initial_board_ko_pos, initial_board_ko_pos);
    visit(state.initial_white_captured, initial_white_captured);
    visit(state.initial_black_captured, initial_black_captured);
    visit(state.move_history_color, move_history_color);
    visit(state.move_history_pos, move_history_pos);
    visit(state.move_history_hash, move_history_hash);
    visit(state.move_history_pointer, move_history_pointer);
    visit(state.komi, komi);
    visit(state.handicap, handicap);
    visit(state.movenum, movenum);
}

void store_board(board_state* state) {
    pair_with_globals(*state, [](auto& saved, const auto& global) { assign(saved, global); });
}

void restore_board(const board_state* state) {
    pair_with_globals(*state, [](const auto& saved, auto& global) { assign(global, saved); });
    // Hash and strings are not part of board_state and would still belong to the previous
    // position.
    take_up_position();
}

// --- who plays

void gameinfo_clear(Gameinfo* info) {
    // The board keeps its present size. Afterwards there is no handicap, Black is to move and the
    // computer plays White.
    zavgo_clear_board(board_size);
    *info = {0, BLACK, WHITE};
}

void gameinfo_print(const Gameinfo* info) {
    // Indexed by computer_side, so the order relies on WHITE being 1 and BLACK 2.
    static const char* const sides[] = {"Both (solo)", "White", "Black"};
    const int side = info->computer_side;
    std::printf("Board Size:   %d\n", board_size);
    std::printf("Handicap      %d\n", info->handicap_count);
    std::printf("Komi:         %.1f\n", static_cast<double>(komi));
    std::printf("Move Number:  %d\n", movenum);
    std::printf("To Move:      %s\n", color_to_string(info->color_to_move));
    std::printf("Computer player: %s\n", side >= 0 && side <= BLACK ? sides[side] : "Nobody");
}

int check_boardsize(int, FILE*) { return 1; }

// --- the score

void silent_examine_position(int stage) {
    if (depth == 0) set_depth_values(get_level(), 0);  // no move was asked for yet
    int* const switches[] = {&verbose, &count_variations, &debug, &printmoyo};
    int saved[std::size(switches)];
    // Each switch is set to 0 while its old value is kept; the loop after the analysis puts the
    // values back.
    for (size_t i = 0; i < std::size(switches); i++) saved[i] = std::exchange(*switches[i], 0);
    examine_position(stage, 0);
    for (size_t i = 0; i < std::size(switches); i++) *switches[i] = saved[i];
}

float zavgo_estimate_score(float* upper, float* lower) {
    silent_examine_position(STAGE_GROUPS);
    if (upper) *upper = white_score;
    if (lower) *lower = black_score;
    // Bounds of 8.5 and 3.5 give 6.0, a lead for White.
    return (white_score + black_score) * 0.5f;
}

void who_wins(int, FILE* out) {
    const double score = zavgo_estimate_score(nullptr, nullptr);
    if (score == 0.0) {
        std::fputs("Result: jigo   ", out);
    } else {
        std::fprintf(out, "Result: %c+%.1f   ", score > 0.0 ? 'W' : 'B', std::fabs(score));
    }
}

}  // namespace zavgo
