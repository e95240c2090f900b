#pragma once

#include <cstdarg>
#include <cstdio>

#include "BadukAiEngine/Globals.h"

// The board, its strings, the stack of trial moves, and the small tools that every folder uses. Strings are named by
// any of their stones. "Level 0" means that no trial move is on the board. Here and in the folders that follow, an
// output pointer may be null unless the comment says otherwise.

namespace zavgo {

// --- Board.cpp

void clear_board();                   // empties the board for board_size
void add_stone(int pos, int color);   // setup stone; level 0
void set_stone(int pos, int color);   // also on an occupied point; EMPTY removes its stone
void play_move(int pos, int color);   // records and plays; level 0; asserts an empty point
int stones_on_board(int color_mask);  // 1 white, 2 black, 3 both; level 0
int get_last_move();                  // 0 for none
// The last move of color's opponent, 0 for none
int get_last_opponent_move(int color);
// Tries a move, and counts it as a node of the search. 1: it is on the board until popgo. 0: it is not allowed. message
// and str are not used.
int trymove(int pos, int color, const char* message, int str);
int tryko(int pos, int color, const char* message);   // like trymove, but a ko may be retaken at once
int trymove_core(int pos, int color, int ignore_ko);  // the push itself; counts no node
int reading_room();                                   // 0, with a complaint, when the reading stack takes no more moves
void push_level();                                    // begins a level without a move
void count_trial_move();
inline unsigned int trymove_counter;                     // trial moves that were accepted
void popgo();                                            // takes back the last push
void get_move_from_stack(int k, int* move, int* color);  // neither pointer may be null
int test_gray_border();                                  // -1 when the border is intact
void rebuild_strings();                                  // level 0
void replay_from_initial_position(int moves);  // the first moves of the record; board_hash is left to the caller

// --- Placement.cpp

// places one stone with all bookkeeping; the caller has begun the level
void place_stone_incremental(int pos, int color);
int lift_captured_string(int string);        // removes the string with this number; returns how many stones
int flood_fill_string(int pos, int origin);  // numbers all stones of a string; returns how many

// --- Strings.cpp

int countlib(int str);                                 // liberties
int findlib(int str, int max_libs, int* libs);         // full count; writes up to max_libs; libs not null
int only_liberty(int str);                             // of a string in atari
int countstones(int str);                              // stones
int findstones(int str, int max_stones, int* stones);  // full count; writes up to max_stones, origin first
int find_origin(int str);                              // smallest point of the string
int same_string(int str1, int str2);                   // 1 or 0
int liberty_of_string(int pos, int str);               // 1 when pos is empty and touches the string
int second_order_liberty_of_string(int pos, int str);  // 1 or 0
int neighbor_of_string(int pos, int str);              // 1 when pos touches the string
int adjacent_strings(int str1, int str2);              // 1 or 0
int chainlinks(int str, int adj[]);                    // number of adjacent opponent strings; their origins
int chainlinks2(int str, int adj[], int lib);          // only those with exactly lib liberties
int chainlinks3(int str, int adj[], int lib);          // only those with at most lib liberties
// The adjacent strings, then those at its liberties (own ones only with own_too). The size of adj is STRING_LIST_ROOM.
int extended_chainlinks(int str, int adj[], int own_too);
int count_common_libs(int str1, int str2);                         // shared liberties
int have_common_lib(int str1, int str2, int* lib);                 // 1 with one of them
int count_adjacent_stones(int str1, int str2, int max_stones);     // stones of str1 that touch str2, up to max_stones
void mark_string(int str, signed char marks[], signed char mark);  // writes mark on every stone
// liberties of a stone played there, captures ignored; can exceed max_libs when libs is null, so compare with < and >=
int approxlib(int pos, int color, int max_libs, int* libs);
int accuratelib(int pos, int color, int max_libs, int* libs);  // counts also what a capture gains
int is_self_atari(int pos, int color);                         // 1 when at most one liberty remains
int send_two_return_one(int move, int color);                  // 1 if it gives up two stones to capture one
// What a move does to the strings around it, by which searches order their moves. Adds to the counters (not null).
void incremental_order_moves(int move, int color, int str, int* edges, int* same_string_neighbors, int* own_neighbors,
                             int* opponent_neighbors, int* captured, int* threatened, int* saved, int* open);
int is_edge_vertex(int pos);          // 1 on the first line
int edge_distance(int pos);           // 0 on the first line
int square_dist(int pos1, int pos2);  // squared distance
void clear_approxlib_cache();         // start-up
void clear_accuratelib_cache();       // start-up

// --- Superstring.cpp
// A superstring is a string with the friendly strings that the opponent cannot cut off at once. With a liberty_limit
// above 0, it takes no liberties from strings that have more, and leaves out neighbours that have more.

void find_superstring(int str, int* num_stones, int stones[]);               // at most 361
void find_superstring_conservative(int str, int* num_stones, int stones[]);  // fewer joining shapes
// at most 8; proper: without the string's own liberties
void find_superstring_liberties(int str, int* num_libs, int libs[], int liberty_limit, bool proper = false);
void find_superstring_stones_and_liberties(int str, int* num_stones, int stones[], int* num_libs, int libs[],
                                           int liberty_limit);
void superstring_chainlinks(int str, int* num_adj, int adj[], int liberty_limit);
// without the string's own neighbours
void proper_superstring_chainlinks(int str, int* num_adj, int adj[], int liberty_limit);

// --- Legal.cpp

int is_legal(int pos, int color);  // current board at any level; a pass is legal; 0 when the reading stack is full
int is_allowed_move(int pos, int color);  // rules of the game; level 0
int is_suicide(int pos, int color);       // empty points only
// 1 when the move retakes a ko at once
int is_illegal_ko_capture(int pos, int color);
int is_ko(int pos, int color, int* ko_pos);      // 1 if the move captures a stone in a ko; ko_pos: where
int is_ko_point(int pos);                        // 1 or 0
int does_capture_something(int pos, int color);  // 1 or 0
int has_neighbor(int pos, int color);            // 1 when a neighbour holds color
// trymove under the ko-master scheme. made_conditional_ko (not null) becomes 1 if the move needs a ko threat first.
int komaster_trymove(int pos, int color, const char* message, int str, int* made_conditional_ko,
                     int allow_conditional_ko);

// --- Hash.cpp

const int KEY_SEED = 12345;  // position keys are the same in every run

void hash_init();                                                           // draws all key tables, once per process
void hash_init_zobrist_array(Hash_data* keys, int count);                   // draws count keys
void hashdata_recalc(Hash_data* h, const signed char cells[], int ko_pos);  // hash of stones and ko point
void zg_srand(unsigned int seed);                                           // seeds the generator
unsigned int zg_urand();                                                    // next 32-bit output
int zg_rand();                                                              // the next 31-bit output
double zg_drand();                                                          // in [0, 1)
void reuse_random_seed();                                                   // zg_srand(random_seed)

struct zg_rand_state {
    unsigned int words[25];
    int index;
};
inline zg_rand_state rand_state;

// --- Text.cpp

int gprintf(const char* format, ...);                 // error stream; the engine's conversions; returns 1
int gfprintf(FILE* stream, const char* format, ...);  // to a stream
int vgprintf(FILE* stream, const char* format, va_list arguments);
int DEBUG_func(int flags, const char* format, ...);  // prints when flags and debug share a bit
void goaldump(const signed char goal[]);             // marked points with their marks, line end
void dump_stack();                                   // moves on the reading stack, variation, line end
void do_dump_stack();                                // the moves only
[[noreturn]] void abortgo(const char* file, int line, const char* condition,
                          int pos);  // assertion report, never returns
void showboard(int mode);            // 0 to 4
void simple_showboard(FILE* stream);
void draw_color_char(int row, int column, int c, int color);  // one point of a drawn board
void start_draw_board();                                      // before the points
void end_draw_board();                                        // after them
template <class Character>
void draw_board(Character character_at) {  // 0 for an empty point
    start_draw_board();
    for (const int pos : points_on_board) draw_color_char(row_of(pos), column_of(pos), character_at(pos), EMPTY);
    end_draw_board();
}
void draw_letter_coordinates(FILE* stream);
char column_letter(int column);
const char* color_to_string(int color);                            // colours and ko-master states
const char* status_to_string(int status);                          // dragon_status names
const char* result_to_string(int result);                          // "ERROR" outside 0..5
const char* location_to_string(int pos);                           // valid until the size of the board changes
void location_to_buffer(int pos, char* buffer);                    // "Pass" or "C3"; at most 5 bytes
int zg_snprintf(char* buffer, int size, const char* format, ...);  // plain bounded formatting
int zg_vsnprintf(char* buffer, int size, const char* format, va_list arguments);
const char* zg_version();
// comb sort, at most 1,000 passes; not stable
void zg_sort(void* base, int count, int width, int (*compare)(const void*, const void*));
float zg_interpolate(const interpolation_data* data, float x);
float soft_cap(float x, float cap);  // x cap / (x + cap)

// Traces say less while one of these exists.
class QuieterTrace {
public:
    QuieterTrace() {
        if (verbose > 0) verbose--;
    }
    ~QuieterTrace() { verbose = m_saved; }
    QuieterTrace(const QuieterTrace&) = delete;
    QuieterTrace& operator=(const QuieterTrace&) = delete;
    int Saved() const { return m_saved; }

private:
    int m_saved = verbose;
};

// Prints while verbose is on
template <class... Arguments>
void trace(const char* format, Arguments... arguments) {
    if (verbose) gprintf(format, arguments...);
}

// --- Level.cpp

inline int clock_level_offset = 0;         // added to the level
inline int min_level = 0, max_level = 10;  // level and offset together stay between them
int get_level();
void set_depth_values(int level, int print);  // all limits
void increase_depth_values();                 // raises nine of the depths by one; always paired with the next
void decrease_depth_values();
void modify_depth_values(int n);

}  // namespace zavgo

// Ends the process with a report when the condition does not hold; pos 0 when no point is meant
#define ZAV_ASSERT(condition, text, pos) ((condition) ? (void)0 : zavgo::abortgo(__FILE__, __LINE__, text, pos))
