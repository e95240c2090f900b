#pragma once

#include <cstdio>

#include "ZavGlobals.h"

// Board, strings, tactical and connection reading, caches. Strings are named by any of their stones. An output pointer
// may be null unless the comment says otherwise; set its variable to 0 before the call, because several searches leave
// it untouched when they fail.

namespace zavgo {

// --- ZavBoard.cpp

void clear_board();                   // empties the board for board_size
void add_stone(int pos, int color);   // setup stone; level 0
void remove_stone(int pos);           // level 0
void play_move(int pos, int color);   // records and plays; level 0; asserts an empty point
int stones_on_board(int color_mask);  // 1 white, 2 black, 3 both; level 0
int get_last_move();                  // 0 for none
// newest recorded point of the other colour
int get_last_opponent_move(int color);
// 1 pushed, 0 refused; counts a node; message and str unused
int trymove(int pos, int color, const char* message, int str);
int tryko(int pos, int color, const char* message);   // as trymove, ko recapture allowed; counts a node
int trymove_core(int pos, int color, int ignore_ko);  // the push itself; counts no node
int reading_room();                                   // 0, with a complaint, when the reading stack takes no more moves
void push_level();                                    // begins a level without a move
void count_trial_move();
void popgo();                                            // takes back the last push
void get_move_from_stack(int k, int* move, int* color);  // not null
int test_gray_border();                                  // -1 when the border is intact

// --- ZavPlacement.cpp

// places one stone with all bookkeeping; the caller has begun the level
void place_stone_incremental(int pos, int color);
int lift_captured_string(int string);        // takes a string (number) off; stones removed
int flood_fill_string(int pos, int origin);  // numbers all stones of a string; how many

// --- ZavStrings.cpp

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
// adjacent strings, then strings at its liberties; room STRING_LIST_ROOM
int extended_chainlinks(int str, int adj[], int own_too);
int count_common_libs(int str1, int str2);                         // shared liberties
int have_common_lib(int str1, int str2, int* lib);                 // 1 with one of them
int count_adjacent_stones(int str1, int str2, int max_stones);     // stones of str1 that touch str2, up to max_stones
void mark_string(int str, signed char marks[], signed char mark);  // writes mark on every stone
// liberties of a stone played there, captures ignored; can exceed max_libs when libs is null, so compare with < and >=
int approxlib(int pos, int color, int max_libs, int* libs);
int accuratelib(int pos, int color, int max_libs, int* libs);  // the same with captures
int is_self_atari(int pos, int color);                         // 1 when at most one liberty remains
int send_two_return_one(int move, int color);                  // 1 for the sacrifice shape
// adds to the counters; not null
void incremental_order_moves(int move, int color, int str, int* edges, int* same_string_neighbors, int* own_neighbors,
                             int* opponent_neighbors, int* captured, int* threatened, int* saved, int* open);
int is_edge_vertex(int pos);          // 1 on the first line
int edge_distance(int pos);           // 0 on the first line
int square_dist(int pos1, int pos2);  // squared distance
void clear_approxlib_cache();         // start-up
void clear_accuratelib_cache();       // start-up

// --- ZavSuperstring.cpp
// A superstring is a string with the own strings that the opponent cannot cut off at once. With a liberty_limit above
// 0, strings with more liberties count only partly.

void find_superstring(int str, int* num_stones, int stones[]);               // room 361
void find_superstring_conservative(int str, int* num_stones, int stones[]);  // fewer joining shapes
// at most 8
void find_superstring_liberties(int str, int* num_libs, int libs[], int liberty_limit);
// without the string's own liberties
void find_proper_superstring_liberties(int str, int* num_libs, int libs[], int liberty_limit);
void find_superstring_stones_and_liberties(int str, int* num_stones, int stones[], int* num_libs, int libs[],
                                           int liberty_limit);
void superstring_chainlinks(int str, int* num_adj, int adj[], int liberty_limit);
// without the string's own neighbours
void proper_superstring_chainlinks(int str, int* num_adj, int adj[], int liberty_limit);

// --- ZavLegal.cpp

int is_legal(int pos, int color);  // current board at any level; a pass is legal; 0 when the reading stack is full
int is_allowed_move(int pos, int color);  // rules of the game; level 0
int is_suicide(int pos, int color);       // empty points only
// pos is the ko point and would be taken back at once
int is_illegal_ko_capture(int pos, int color);
int is_ko(int pos, int color, int* ko_pos);      // 1 when the move captures exactly one stone by ko; its point
int is_ko_point(int pos);                        // 1 or 0
int does_capture_something(int pos, int color);  // 1 or 0
int has_neighbor(int pos, int color);            // 1 when a neighbour holds color
// as trymove under the ko-master scheme; made_conditional_ko not null
int komaster_trymove(int pos, int color, const char* message, int str, int* made_conditional_ko,
                     int allow_conditional_ko);

// --- ZavHash.cpp

void hash_init();                                                           // draws all key tables, once per process
void hash_init_zobrist_array(Hash_data* keys, int count);                   // draws count keys
void hashdata_recalc(Hash_data* h, const signed char cells[], int ko_pos);  // hash of stones and ko point
void zg_srand(unsigned int seed);                                           // seeds the generator
unsigned int zg_urand();                                                    // next 32-bit output
int zg_rand();                                                              // the same without its top bit
double zg_drand();                                                          // in [0, 1)
void reuse_random_seed();                                                   // zg_srand(random_seed)

// --- ZavText.cpp

int gprintf(const char* format, ...);                 // error stream; the engine's conversions; returns 1
int gfprintf(FILE* stream, const char* format, ...);  // to a stream
int DEBUG_func(int flags, const char* format, ...);   // prints when flags and debug share a bit
void dump_stack();                                    // moves on the reading stack, variation, line end
void do_dump_stack();                                 // the moves only
[[noreturn]] void abortgo(const char* file, int line, const char* condition,
                          int pos);  // assertion report, never returns
void showboard(int mode);            // 0 to 4
void simple_showboard(FILE* stream);
void draw_color_char(int row, int column, int c, int color);  // one point of a drawn board
void start_draw_board();                                      // before the points
void end_draw_board();                                        // after them
const char* color_to_string(int color);                       // colours and ko-master states
const char* status_to_string(int status);                     // dragon_status names
const char* result_to_string(int result);                     // "ERROR" outside 0..5
// 0 when it is no point
int string_to_location(int boardsize, const char* text);
int zg_snprintf(char* buffer, int size, const char* format, ...);  // plain bounded formatting
// comb sort, at most 1,000 passes; not stable
void zg_sort(void* base, int count, int width, int (*compare)(const void*, const void*));
float zg_interpolate(const interpolation_data* data, float x);
float soft_cap(float x, float cap);  // x cap / (x + cap)

// --- ZavLevel.cpp

int get_level();
void set_depth_values(int level, int print);  // all limits
void increase_depth_values();                 // raise the eleven depths by one; always paired
void decrease_depth_values();
void modify_depth_values(int n);
double zg_cputime();                                                        // wall-clock seconds
void start_timer(int n);                                                    // n 0 to 3, only with showtime
double time_report(int n, const char* label, int pos, double min_seconds);  // 0 without showtime

// --- ZavCache.cpp

void reading_cache_init(int bytes);  // start-up; sizes ttable; calls hash_init
void reading_cache_clear();          // per move generation
void reading_cache_delete();         // shutdown; also sets bucket_count to 0
// 0 miss, 1 only the move (too shallow), 2 found
int tt_get(Transposition_table* table, int routine, int target1, int target2, int remaining, const Hash_data* area_hash,
           int* value1, int* value2, int* move);
// stores a result
void tt_update(Transposition_table* table, int routine, int target1, int target2, int remaining,
               const Hash_data* area_hash, int value1, int value2, int move);

// --- ZavPersistent.cpp

void persistent_cache_init();    // start-up
void persistent_cache_delete();  // shutdown
// 1 found; result not null
int lookup_persistent_result(persistent_cache* cache, int routine, int apos, int bpos, int cpos, int color,
                             const Hash_data* area_hash, int node_limit, int* result, int* result2, int* move,
                             int* move2, int* certain);
void store_persistent_result(persistent_cache* cache, int routine, int apos, int bpos, int cpos, int color,
                             const Hash_data* area_hash, int result, int result2, int move, int move2, int certain,
                             int node_limit, int cost, const signed char goal[], int goal_color);
int search_persistent_reading_cache(int routine, int str, int* result, int* move);           // attack, find_defense
void store_persistent_reading_cache(int routine, int str, int result, int move, int nodes);  // goal is zav_shadow
// break_in, block_off
int search_persistent_breakin_cache(int routine, int str, const Hash_data* area_hash, int node_limit, int* result,
                                    int* move);
// stores certain 0
void store_persistent_breakin_cache(int routine, int str, const Hash_data* area_hash, int result, int move, int nodes,
                                    int node_limit, const signed char goal[]);
// the nine owl queries
int search_persistent_owl_cache(int routine, int apos, int bpos, int cpos, int* result, int* move, int* move2,
                                int* certain);
void store_persistent_owl_cache(int routine, int apos, int bpos, int cpos, int result, int move, int move2, int certain,
                                int tactical_nodes, const signed char goal[], int goal_color);
// cpos is the first move of the race, color its colour
int search_persistent_semeai_cache(int routine, int apos, int bpos, int cpos, int color, const Hash_data* area_hash,
                                   int* result, int* result2, int* move, int* certain);
void store_persistent_semeai_cache(int routine, int apos, int bpos, int cpos, int color, const Hash_data* area_hash,
                                   int result, int result2, int move, int certain, int nodes, const signed char goal1[],
                                   const signed char goal2[]);
void prune_persistent_cache(persistent_cache* cache);   // level 0
void purge_persistent_caches();                         // prunes all; examine_position starts with it
void rewind_persistent_caches();                        // part of genmove
Hash_data goal_to_hashvalue(const signed char goal[]);  // XOR of goal_keys over marked on-board points

// --- ZavHotspots.cpp

void reading_hotspots(float values[]);
void owl_hotspots(float values[]);

// --- ZavCacheArea.cpp
// Each writes the area of an entry that its cache has just filled.

void reading_cache_area(persistent_cache_entry* entry, const signed char source[], int color);
void breakin_cache_area(persistent_cache_entry* entry, const signed char source[], int color);
void owl_cache_area(persistent_cache_entry* entry, const signed char source[], int color);
void semeai_cache_area(persistent_cache_entry* entry, const signed char source[], int color);

// --- ZavCandidates.cpp

// known point: score added; new point: appended while fewer than 50
void add_candidate_move(candidate_moves* moves, int point, int score, const char* reason);
void add_unless_self_atari(candidate_moves* moves, int point, int color, int score, const char* reason);
// scores and sorts tried..listed; color is the mover; killer 0 for none
void order_moves(int str, candidate_moves* moves, int color, int killer);
void break_chain_moves(int str, candidate_moves* moves);               // liberties of adjacent strings in atari
void set_up_snapback_moves(int str, int lib, candidate_moves* moves);  // str has the one liberty lib

// --- ZavRescue.cpp

int find_easy_defense(int str, int n, const int libs[], int* move);  // 1 with a saving move; libs, move not null
void propose_edge_candidates(int str, const int libs[], int n, candidate_moves* moves, int mover);
void edge_clamp_candidates(int str, candidate_moves* moves);
void special_rescue_candidates(int str, int lib, candidate_moves* moves);
void bamboo_rescue_candidates(int str, int n, const int libs[], candidate_moves* moves);
void superstring_candidates(int str, candidate_moves* moves, int liberty_limit, int attack_flag);
void squeeze_candidates(int str, candidate_moves* moves);

// --- ZavChainBreak.cpp

void break_chain2_efficient_candidates(int str, int adj, candidate_moves* moves);  // adj has exactly 2 liberties
void break_chain2_candidates(int str, candidate_moves* moves, int safe_only, int aggressive);
// k strings
void break_chain3_candidates(const int adj[], int k, candidate_moves* moves, int aggressive, const char* label);
void break_chain4_candidates(int str, candidate_moves* moves, int aggressive);
void superstring_break_chain_candidates(int str, candidate_moves* moves);
void special_rescue5_candidates(int str, const int libs[], candidate_moves* moves);  // 2 or 3 liberties
void double_atari_chain2_candidates(int str, candidate_moves* moves, int with_three);

// --- ZavAttackMoves.cpp

void edge_block_candidates(int str, int lib, candidate_moves* moves);
void find_cap_candidates(int str, candidate_moves* moves);
void edge_closing_backfill_candidates(int str, int lib, candidate_moves* moves);

// --- ZavAttackSearch.cpp

int attack_search(int str, int* move);  // uncached search; *move is the hint for a string of 4 liberties
int simple_ladder(int str, int* move);  // exactly 2 liberties; also ko codes

// --- ZavDefenseSearch.cpp

int defense_search(int str, int* move);  // uncached search; *move is the hint for strings of 3 or 4 liberties

// --- ZavReading.cpp

int attack(int str, int* move);        // 0, KO_B, KO_A, WIN for the opponent of the string, moving first
int find_defense(int str, int* move);  // the same for its owner; WIN with move 0 when no defence is needed
int does_defend(int move, int str);    // 1 when the move saves an attackable string
int defend_both(int astr, int bstr);   // code; strings of one colour
int safe_move(int move, int color);    // 0 illegal or captured, WIN safe, else a ko code; argument order move, colour
int attack_threats(int str, int max_points, int moves[], int codes[]);  // count; codes start at 0
int get_reading_node_counter();                                         // tactical nodes; callers take differences

// --- ZavDistance.cpp

// start set from a goal; does not spread
void init_connection_data(int color, const signed char goal[], int target, int cutoff_distance, connection_data* conn,
                          int speculative);
// from a string, spreads
void compute_connection_distances(int str, int target, int cutoff_distance, connection_data* conn, int speculative);
void spread_connection_distances(int color, connection_data* conn);
void expand_connection_queue(connection_data* conn);  // strings to stones
void sort_connection_queue_tail(connection_data* conn);
void print_connection_distances(const connection_data* conn);  // trace
// 1 when, after color's move, the other colour at pos would be in self-atari; argument order colour, move, point
int does_secure(int color, int move, int pos);

// --- ZavConnectMoves.cpp

// count, best first; moves has CONNECTION_MOVE_ROOM
int connection_move_candidates(int str1, int str2, int color, int moves[], int* total_distance);
// the same; marks break_in_reading_area
int break_in_move_candidates(int str, const signed char goal[], int color, int moves[], int* total_distance);
int linked_vulnerabilities(int a, int b, int color);            // 1 or 0
int cut_stone_capturable(int color, int point, int cut_point);  // 1 when a cut there is caught after color's move

// --- ZavConnect.cpp

int string_connect(int str1, int str2, int* move);  // code; 0 when either point is empty
int disconnect(int str1, int str2, int* move);      // code; WIN when either point is empty

// --- ZavReadUtil.cpp

int double_atari(int move, int color, float* value, signed char safe_stones[]);  // 1 or 0
int does_attack(int move, int str);                 // code, 0 when it is no attack or the string is lost anyway
int defend_against(int move, int color, int apos);  // 1 when, after the move, the opponent cannot safely play apos
int attack_either(int astr, int bstr);              // code for capturing one of them
int playing_into_snapback(int move, int color);     // 1 or 0
int test_symmetry_after_move(int move, int color, int strict);        // 1 or 0; move may be 0
int somewhere(int color, int check_alive, int count, ...);            // count points; check_alive at level 0 only
int visible_along_edge(int color, int apos, int bpos);                // 1 or 0
int play_attack_defend_n(int color, int do_attack, int count, ...);   // count moves, then one string
int play_attack_defend2_n(int color, int do_attack, int count, ...);  // count moves, then two strings
int play_connect_n(int color, int do_connect, int count, ...);        // count moves, then two strings
int play_break_through_n(int color, int count, ...);                  // no flag; count moves, then three points
int play_lib_n(int color, int count, ...);  // no flag; count moves, then one string; liberties
int cut_possible(int pos, int color);       // the other colour's bit of cutting_points[pos]

// --- ZavBreakThrough.cpp

int break_through(int apos, int bpos, int cpos);  // 5, 2 when it only cuts, or 0

// --- ZavBlunder.cpp

// points lost, 0.0 safe; clears lost stones in safe_stones; both may be null
float blunder_size(int move, int color, int* defense_point, signed char safe_stones[]);

// --- ZavBreakIn.cpp

int break_in(int str, const signed char goal[], int* move);   // code for the string, moving first
int block_off(int str, const signed char goal[], int* move);  // code for its opponent, moving first

// --- ZavBreakTerritory.cpp

// erases territory that can be entered; acts from level 10 on
void break_territories(int color_to_move, influence_data* q, int store, int tried_move);
void break_in_move_reasons(int color);  // reasons from break_in_list; part of collect_move_reasons
void clear_break_in_list();             // part of reset_engine

}  // namespace zavgo

// Ends the process with a report when the condition does not hold; pos 0 when no point is meant
#define ZAV_ASSERT(condition, text, pos) \
    ((condition) ? (void)0 : zavgo::abortgo("Classes/Lib/GameLogic/BadukAiEngine/MyZavGoEngine", __LINE__, text, pos))
