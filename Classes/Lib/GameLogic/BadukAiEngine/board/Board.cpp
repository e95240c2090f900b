/*
 * Keeps the stones, the ko point, the captures, the hash and the string records in step with one
 * another. A game move is entered in the history, played, and followed by a rebuild; the initial
 * position plus the history can therefore reproduce the game. A trial move goes from trymove
 * through trymove_core, which checks it, to push_level, which saves the old state, and then
 * changes the strings in place. A trial that returns 1 must be matched by one popgo, and game
 * moves and setup need an empty reading stack.
 */
#include <algorithm>
#include <cstring>

#include "BadukAiEngine/board/Board.h"

// The board has two levels of use. With an empty reading stack it holds the real game, and its strings are built anew
// after every change. Trial moves are pushed on top of that and change it step by step, keeping every old value on an
// undo stack, so that popgo restores the position below exactly.

namespace zavgo {

const int FOLDED_MOVES = 51;  // how many moves leave a full record at once
const int UNDO_ROOM = 4000;   // values; a single move changes fewer
// The deepest stack on which another trial move may still be put, so at most 359 can lie there at
// once.
const int LAST_READING_LEVEL = 358;

// A row takes 20 cells, and row 0 and column 0 are border. Cell 21 is row 1, column 1; cell 40 is
// row 2, column 0, which also closes the right side of row 1 on a 19x19 board.
static bool off_board(int cell) {
    const int row = cell / 20, column = cell % 20;
    return row < 1 || row > board_size || column < 1 || column > board_size;
}

static void keep_as_initial_position() {
    std::copy_n(board, BOARDSIZE, initial_board);
    initial_board_ko_pos = board_ko_pos;
    initial_white_captured = white_captured;
    initial_black_captured = black_captured;
}

static void drop_undo_entries() {
    change_stack_pointer = change_stack;
    cell_stack_pointer = cell_stack;
}

static void find_liberties_and_neighbors(int s) {
    string_record& string = string_table[s];
    // Raising the counters makes the old marks stale at once, without clearing the tables for each
    // string.
    liberty_mark_counter++;
    string_mark_counter++;
    int pos = string.origin;
    do {
        for (int k = 0; k < 4; k++) {
            const int next = pos + delta[k];
            if (board[next] == EMPTY && liberty_marks[next] != liberty_mark_counter) {
                // The list keeps only as many liberties as it has slots, but the count goes on, so
                // liberty_count can be larger than the number of entries stored.
                if (string.liberty_count < STRING_LIBERTY_SLOTS) string_liberty_list[s][string.liberty_count] = next;
                string.liberty_count++;
                liberty_marks[next] = liberty_mark_counter;
            } else if (board[next] == OTHER_COLOR(string.color)) {
                string_record& neighbor = string_table[string_at[next]];
                // Unlike the liberties, neighbours beyond the slots are not counted either.
                if (neighbor.mark == string_mark_counter || string.neighbor_count == STRING_NEIGHBOR_SLOTS) continue;
                string_neighbor_list[s][string.neighbor_count++] = string_at[next];
                neighbor.mark = string_mark_counter;
            }
        }
        pos = next_in_string[pos];
    } while (pos != string.origin);
}

void rebuild_strings() {
    // Tells stones_on_board that its stored counts are out of date.
    position_number++;
    drop_undo_entries();
    std::memset(string_table, 0, sizeof string_table);
    std::memset(liberty_marks, 0, sizeof liberty_marks);
    liberty_mark_counter = string_mark_counter = next_string = 0;
    std::fill_n(string_at, BOARDSIZE, -1);
    for (int pos = 21; pos < POINT_LIMIT; pos++) {
        if (!IS_STONE(board[pos]) || string_at[pos] != -1) continue;
        ZAV_ASSERT(next_string < STRING_RECORD_LIMIT, "next_string < (4 * 19 * 19 / 5)", pos);
        string_at[pos] = next_string;
        string_table[next_string] = {board[pos], flood_fill_string(pos, pos), pos, 0, 0, 0};
        next_string++;
    }
    // This needs a second loop, because a string's neighbours are looked up through string_at,
    // which is complete only when every string has its number.
    for (int s = 0; s < next_string; s++) find_liberties_and_neighbors(s);
}

void clear_board() {
    ZAV_ASSERT(board_size > 0 && board_size <= MAX_LINES, "board_size > 0 && board_size <= 19", NO_MOVE);
    points_on_board.clear();
    for (int cell = 0; cell < BOARDSIZE; cell++) {
        board[cell] = off_board(cell) ? GRAY : EMPTY;
        if (!off_board(cell)) points_on_board.push_back(cell);
    }
    board_ko_pos = white_captured = black_captured = 0;
    keep_as_initial_position();
    komaster = EMPTY;
    kom_pos = NO_MOVE;
    move_history_pointer = movenum = handicap = 0;
    board_hash = 0;
    rebuild_strings();
}

// Gives the first cell outside the board that is no longer GRAY, or -1 if the border is whole.
int test_gray_border() {
    ZAV_ASSERT(board_size > 0 && board_size <= MAX_LINES, "board_size > 0 && board_size <= 19", NO_MOVE);
    for (int cell = 0; cell < BOARDSIZE; cell++) {
        if (off_board(cell) && board[cell] != GRAY) return cell;
    }
    return -1;
}

void set_stone(int pos, int color) {
    ZAV_ASSERT(stackp == 0, "stackp == 0", pos);
    ZAV_ASSERT(ON_BOARD1(pos), "ON_BOARD1(pos)", pos);
    // XOR takes the old stone's key out and puts the new one in. Changing black to white applies
    // both keys; setting the same colour again applies one key twice and leaves the hash as it
    // was.
    for (const int changed : {int{board[pos]}, color}) {
        if (IS_STONE(changed)) board_hash ^= stone_key(pos, changed);
    }
    board[pos] = static_cast<signed char>(color);
    // The edited board becomes the new start and the history is emptied, since replaying older
    // moves would not lead to this position.
    keep_as_initial_position();
    move_history_pointer = 0;
    rebuild_strings();
}

void add_stone(int pos, int color) {
    ZAV_ASSERT(ON_BOARD1(pos), "ON_BOARD1(pos)", pos);
    ZAV_ASSERT(board[pos] == EMPTY, "board[pos] == EMPTY", pos);
    set_stone(pos, color);
}

// A suicide removes the own strings around the point; the stone itself is never placed.
static void play_suicide(int pos, int color) {
    // The board is read afresh for each side, so a string that touches the point twice is lifted
    // once.
    for (int k = 0; k < 4; k++) {
        if (board[pos + delta[k]] == color) lift_captured_string(string_at[pos + delta[k]]);
    }
    // The played stone counts as captured too, although it was never on the board.
    ++(color == WHITE ? white_captured : black_captured);
}

static void play_move_unrecorded(int pos, int color, bool rebuild) {
    // While a ko point is set, its key is part of the hash, so it must come out before the point
    // is forgotten.
    if (board_ko_pos != NO_MOVE) board_hash ^= ko_keys[board_ko_pos];
    board_ko_pos = NO_MOVE;
    if (pos != PASS_MOVE) {
        ZAV_ASSERT(ON_BOARD1(pos), "ON_BOARD1(pos)", pos);
        ZAV_ASSERT(board[pos] == EMPTY, "board[pos] == EMPTY", pos);
        if (is_suicide(pos, color)) {
            play_suicide(pos, color);
        } else {
            place_stone_incremental(pos, color);
        }
    }
    // A replay changes the strings step by step and rebuilds only when the record table is full.
    // The undo entries are dropped either way, since popgo does not take back game moves.
    if (rebuild || next_string == STRING_RECORD_LIMIT) {
        rebuild_strings();
    } else {
        drop_undo_entries();
    }
}

void replay_from_initial_position(int moves) {
    std::copy_n(initial_board, BOARDSIZE, board);
    board_ko_pos = initial_board_ko_pos;
    white_captured = initial_white_captured;
    black_captured = initial_black_captured;
    rebuild_strings();
    for (int i = 0; i < moves; i++) play_move_unrecorded(move_history_pos[i], move_history_color[i], false);
}

// Makes room in a full record: its oldest moves become part of the initial position.
static void fold_oldest_moves() {
    // The replay below overwrites the board, the ko point, the captures and the hash, so the
    // current values are set aside first.
    signed char now[BOARDSIZE];
    std::copy_n(board, BOARDSIZE, now);
    const int ko_pos = board_ko_pos, white = white_captured, black = black_captured;
    const Hash_data hash = board_hash;

    replay_from_initial_position(FOLDED_MOVES);
    // This must come before the history is shifted, because the replay reads the 51 entries that
    // are about to be overwritten.
    keep_as_initial_position();

    // The pointer is lowered first and then serves as the number of entries to move: entry 51
    // becomes entry 0. Copying towards the front is fine although the ranges overlap.
    move_history_pointer -= FOLDED_MOVES;
    std::copy_n(move_history_color + FOLDED_MOVES, move_history_pointer, move_history_color);
    std::copy_n(move_history_pos + FOLDED_MOVES, move_history_pointer, move_history_pos);
    std::copy_n(move_history_hash + FOLDED_MOVES, move_history_pointer, move_history_hash);

    std::copy_n(now, BOARDSIZE, board);
    board_ko_pos = ko_pos;
    white_captured = white;
    black_captured = black;
    board_hash = hash;
    // The strings still describe the position after the 51st move and have to be found again for
    // the restored board.
    rebuild_strings();
}

void play_move(int pos, int color) {
    ZAV_ASSERT(stackp == 0, "stackp == 0", pos);
    ZAV_ASSERT(IS_STONE(color), "color == WHITE || color == BLACK", pos);
    ZAV_ASSERT(pos == PASS_MOVE || ON_BOARD1(pos), "pos == PASS_MOVE || ON_BOARD1(pos)", pos);
    ZAV_ASSERT(pos == PASS_MOVE || board[pos] == EMPTY, "pos == PASS_MOVE || board[pos] == EMPTY", pos);
    ZAV_ASSERT(komaster == EMPTY && kom_pos == NO_MOVE, "komaster == EMPTY && kom_pos == NO_MOVE", pos);
    if (move_history_pointer == HISTORY_LIMIT) fold_oldest_moves();
    move_history_color[move_history_pointer] = color;
    move_history_pos[move_history_pointer] = pos;
    // The ko key is taken out, so the stored hash depends on the stones and not on a ko ban.
    move_history_hash[move_history_pointer] = board_hash ^ (board_ko_pos != NO_MOVE ? ko_keys[board_ko_pos] : 0);
    move_history_pointer++;
    play_move_unrecorded(pos, color, true);
    // Counts on through a fold, whereas move_history_pointer drops by 51 there.
    movenum++;
}

int stones_on_board(int color_mask) {
    static int counted_position = -1, white, black;
    ZAV_ASSERT(stackp == 0, "stackp == 0", NO_MOVE);
    // The colours are counted once per position. Trial moves do not change position_number, which
    // is why the stack must be empty.
    if (counted_position != position_number) {
        counted_position = position_number;
        white = static_cast<int>(std::count(board, board + BOARDSIZE, WHITE));
        black = static_cast<int>(std::count(board, board + BOARDSIZE, BLACK));
    }
    return (color_mask & WHITE ? white : 0) + (color_mask & BLACK ? black : 0);
}

int get_last_move() { return move_history_pointer == 0 ? NO_MOVE : move_history_pos[move_history_pointer - 1]; }

int get_last_opponent_move(int color) {
    for (int i = move_history_pointer - 1; i >= 0; i--) {
        if (move_history_color[i] == OTHER_COLOR(color)) return move_history_pos[i];
    }
    return NO_MOVE;
}

// --- handicap stones

int place_fixed_handicap(int desired_handicap) {
    // Nine places need an odd board of at least nine lines, because the middle points exist only
    // there; other boards from seven lines up have the four corners, and smaller ones none.
    const int most = board_size % 2 == 1 && board_size >= 9 ? 9 : board_size >= 7 ? 4 : 0;
    handicap = desired_handicap < 2 ? 0 : std::min(desired_handicap, most);

    // Rows and columns count from 0 here. On 19 lines near is 3, far is 15 and middle is 9; on 9
    // lines they are 2, 6 and 4.
    const int near = board_size <= 11 ? 2 : 3, far = board_size - 1 - near, middle = board_size / 2;
    const int places[9][2] = {{near, far},   {far, near},    {near, near},  {far, far},      {near, middle},
                              {far, middle}, {middle, near}, {middle, far}, {middle, middle}};
    int remaining = handicap;
    // Five and seven are the centre plus the first four or six places. Six and eight leave the
    // centre empty, and with nine it comes last in the table.
    if (handicap > 0 && (desired_handicap == 5 || desired_handicap == 7)) {
        add_stone(point_at(middle, middle), BLACK);
        remaining--;
    }
    for (int i = 0; i < remaining; i++) add_stone(point_at(places[i][0], places[i][1]), BLACK);
    return handicap;
}

// --- the reading stack

int reading_room() {
    // Two string records and 4000 values must be free on each undo stack before a move starts,
    // because nothing checks for room halfway. When room is short the trial fails like an illegal
    // move.
    if (stackp <= LAST_READING_LEVEL && next_string <= STRING_RECORD_LIMIT - 2 &&
        change_stack_pointer - change_stack <= UNDO_LIMIT - UNDO_ROOM &&
        cell_stack_pointer - cell_stack <= UNDO_LIMIT - UNDO_ROOM) {
        return 1;
    }
    std::fputs("zavgo: Truncating search. This is beyond my reading ability!\n", stderr);
    return 0;
}

void push_level() {
    *change_stack_pointer++ = {nullptr, 0};
    *cell_stack_pointer++ = {nullptr, 0};
    // The entries with a null address above mark where this level begins, so these values must be
    // saved after them to be restored by popgo.
    save_int(&board_ko_pos);
    save_int(&black_captured);
    save_int(&white_captured);
    // The hash is saved while it still contains the ko key, matching the ko point that popgo
    // brings back.
    reading_hashes[stackp++] = board_hash;
    if (board_ko_pos != NO_MOVE) board_hash ^= ko_keys[board_ko_pos];
    board_ko_pos = NO_MOVE;
}

int trymove_core(int pos, int color, int ignore_ko) {
    ZAV_ASSERT(IS_STONE(color), "color == 2 || color == 1", pos);
    if (pos != PASS_MOVE) {
        ZAV_ASSERT(ON_BOARD1(pos), "ON_BOARD1(pos)", pos);
        // Notes the point as tried even if the move is then refused.
        zav_shadow[pos] = 1;
        if (board[pos] != EMPTY || (!ignore_ko && is_illegal_ko_capture(pos, color)) || is_suicide(pos, color))
            return 0;
    }
    if (!reading_room()) return 0;
    // Stored at the present depth, so it has to happen before push_level raises stackp.
    reading_moves[stackp] = pos;
    reading_colors[stackp] = color;
    trymove_counter++;
    push_level();
    if (pos != PASS_MOVE) place_stone_incremental(pos, color);
    return 1;
}

void count_trial_move() {
    stats.nodes++;
    // Zero means that counting is switched off, and it then stays zero.
    if (count_variations) count_variations++;
}

int trymove(int pos, int color, const char*, int) {
    if (!trymove_core(pos, color, 0)) return 0;
    count_trial_move();
    return 1;
}

// Like trymove, but a capture forbidden by ko may be played; occupied points and suicide are still
// refused.
int tryko(int pos, int color, const char*) {
    if (!trymove_core(pos, color, 1)) return 0;
    count_trial_move();
    return 1;
}

void popgo() {
    ZAV_ASSERT(change_stack_pointer - change_stack <= UNDO_LIMIT,
               "change_stack_pointer - change_stack <= (100 * (19 * 19))", NO_MOVE);
    while ((--change_stack_pointer)->address) *change_stack_pointer->address = change_stack_pointer->value;
    // Undoing from the newest entry back means that a cell changed twice ends with its oldest
    // value.
    while ((--cell_stack_pointer)->address) {
        *cell_stack_pointer->address = cell_stack_pointer->value;
        // A point that becomes empty again must also lose its string number, which is reset here
        // instead of being read from the stack.
        if (cell_stack_pointer->value == EMPTY) string_at[cell_stack_pointer->address - board] = -1;
    }
    board_hash = reading_hashes[--stackp];
}

void get_move_from_stack(int k, int* move, int* color) {
    ZAV_ASSERT(k < stackp, "k < stackp", NO_MOVE);
    *move = reading_moves[k];
    *color = reading_colors[k];
}

}  // namespace zavgo
