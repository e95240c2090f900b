#pragma once

#include "BadukAiEngine/Globals.h"

// Tactical and connection reading, and their caches. Set an output variable to 0 before the call, because several
// searches leave it untouched when they fail.

namespace zavgo {

// --- Cache.cpp

void reading_cache_init(int bytes);  // start-up; sizes ttable; calls hash_init
void reading_cache_clear();          // per move generation
void reading_cache_delete();         // shutdown; also sets bucket_count to 0
// 2: the result is known. 1: only the move is, from a search that was too shallow. 0: nothing is known.
int tt_get(Transposition_table* table, int routine, int target1, int target2, int remaining, const Hash_data* area_hash,
           int* value1, int* value2, int* move);
void tt_update(Transposition_table* table, int routine, int target1, int target2, int remaining,
               const Hash_data* area_hash, int value1, int value2, int move);

// --- Persistent.cpp

void persistent_cache_init();    // start-up
void persistent_cache_delete();  // shutdown
void persistent_free(persistent_cache* cache);
extern persistent_cache connection_cache;
extern persistent_cache* const persistent_caches[5];
// 1 when the result is known; result is not null
int lookup_persistent_result(persistent_cache* cache, int routine, int apos, int bpos, int cpos, int color,
                             const Hash_data* area_hash, int node_limit, int* result, int* result2, int* move,
                             int* move2, int* certain);
void store_persistent_result(persistent_cache* cache, int routine, int apos, int bpos, int cpos, int color,
                             const Hash_data* area_hash, int result, int result2, int move, int move2, int certain,
                             int node_limit, int cost, const signed char goal[], int goal_color);
int search_persistent_reading_cache(int routine, int str, int* result, int* move);  // for attack and find_defense
void store_persistent_reading_cache(int routine, int str, int result, int move, int nodes);  // goal is zav_shadow
// For break_in and block_off
int search_persistent_breakin_cache(int routine, int str, const Hash_data* area_hash, int node_limit, int* result,
                                    int* move);
// Their results are never marked as certain.
void store_persistent_breakin_cache(int routine, int str, const Hash_data* area_hash, int result, int move, int nodes,
                                    int node_limit, const signed char goal[]);
// For the nine owl queries of life/Life.h
int search_persistent_owl_cache(int routine, int apos, int bpos, int cpos, int* result, int* move, int* move2,
                                int* certain);
void store_persistent_owl_cache(int routine, int apos, int bpos, int cpos, int result, int move, int move2, int certain,
                                int tactical_nodes, const signed char goal[], int goal_color);
// cpos is the first move of the race, color the side that plays it
int search_persistent_semeai_cache(int routine, int apos, int bpos, int cpos, int color, const Hash_data* area_hash,
                                   int* result, int* result2, int* move, int* certain);
void store_persistent_semeai_cache(int routine, int apos, int bpos, int cpos, int color, const Hash_data* area_hash,
                                   int result, int result2, int move, int certain, int nodes, const signed char goal1[],
                                   const signed char goal2[]);
void prune_persistent_cache(persistent_cache* cache);   // level 0
void purge_persistent_caches();                         // prunes all; examine_position starts with it
Hash_data goal_to_hashvalue(const signed char goal[]);  // XOR of goal_keys over marked on-board points

// --- CacheReports.cpp: to the error stream

void showstats();
const char* routine_id_to_string(int routine);
void print_persistent_cache_entry(const persistent_cache_entry& entry);

// --- Hotspots.cpp

void reading_hotspots(float values[]);
void owl_hotspots(float values[]);

// --- CacheArea.cpp
// Each writes the area of an entry that its cache has just filled.

void reading_cache_area(persistent_cache_entry* entry, const signed char source[], int color);
void breakin_cache_area(persistent_cache_entry* entry, const signed char source[], int color);
void owl_cache_area(persistent_cache_entry* entry, const signed char source[], int color);
void semeai_cache_area(persistent_cache_entry* entry, const signed char source[], int color);
void connection_cache_area(persistent_cache_entry* entry, const signed char source[], int color);

// --- Candidates.cpp

// Adds the score to a point that is listed already. Otherwise it appends the point, as long as there are fewer than 50.
void add_candidate_move(candidate_moves* moves, int point, int score, const char* reason);
void add_unless_self_atari(candidate_moves* moves, int point, int color, int score, const char* reason);
// Rates and sorts the moves that have not been tried yet. color is the side to move; killer is tried early, 0 for none.
void order_moves(int str, candidate_moves* moves, int color, int killer);
void break_chain_moves(int str, candidate_moves* moves);               // liberties of adjacent strings in atari
void set_up_snapback_moves(int str, int lib, candidate_moves* moves);  // str has the one liberty lib

// --- Rescue.cpp

int find_easy_defense(int str, int n, const int libs[], int* move);  // 1 if move saves it; libs, move not null
void propose_edge_candidates(int str, const int libs[], int n, candidate_moves* moves, int mover);
void edge_clamp_candidates(int str, candidate_moves* moves);
void special_rescue_candidates(int str, int lib, candidate_moves* moves);
void bamboo_rescue_candidates(int str, int n, const int libs[], candidate_moves* moves);
void superstring_candidates(int str, candidate_moves* moves, int liberty_limit, int attack_flag);
void squeeze_candidates(int str, candidate_moves* moves);

// --- ChainBreak.cpp

void break_chain2_efficient_candidates(int str, int adj, candidate_moves* moves);  // adj has exactly 2 liberties
void break_chain2_candidates(int str, candidate_moves* moves, int safe_only, int aggressive);
// adj: k strings with 3 liberties, all of one colour
void break_chain3_candidates(const int adj[], int k, candidate_moves* moves, int aggressive, const char* label);
void break_chain4_candidates(int str, candidate_moves* moves, int aggressive);
void superstring_break_chain_candidates(int str, candidate_moves* moves);
void special_rescue5_candidates(int str, const int libs[], candidate_moves* moves);  // 2 or 3 liberties
void double_atari_chain2_candidates(int str, candidate_moves* moves, int with_three);

// --- AttackMoves.cpp

void edge_block_candidates(int str, int lib, candidate_moves* moves);
void find_cap_candidates(int str, candidate_moves* moves);
void edge_closing_backfill_candidates(int str, int lib, candidate_moves* moves);

// --- AttackSearch.cpp

int attack_search(int str, int* move);  // uncached search; *move is the hint for a string of 4 liberties
int simple_ladder(int str, int* move);  // exactly 2 liberties; also ko codes

// --- DefenseSearch.cpp

int defense_search(int str, int* move);  // uncached search; *move is the hint for strings of 3 or 4 liberties

// --- Reading.cpp

int attack(int str, int* move);        // what the opponent gets by moving first: 0, KO_B, KO_A or WIN
int find_defense(int str, int* move);  // what its owner gets by moving first; WIN with move 0 when no defence is needed
int does_defend(int move, int str);    // 1 when the move saves an attackable string
int defend_both(int astr, int bstr);   // code; strings of one colour
int safe_move(int move, int color);    // 0 illegal or captured, WIN safe, else a ko code
int attack_threats(int str, int max_points, int moves[], int codes[]);  // how many; fill codes with 0 before
const int EXPENSIVE_READING = 1000;                                     // nodes from which a trace mentions it

// --- Distance.cpp

// Begins at the points of goal; spread_connection_distances goes on from there.
void init_connection_data(int color, const signed char goal[], int target, int cutoff_distance, connection_data* conn,
                          int speculative);
// The distances from a string to everything within the cutoff
void compute_connection_distances(int str, int target, int cutoff_distance, connection_data* conn, int speculative);
void spread_connection_distances(int color, connection_data* conn);
void expand_connection_queue(connection_data* conn);  // lists all stones of a string instead of its origin
void sort_connection_queue_tail(connection_data* conn);
inline double in_units(int distance) { return distance / 10000.0; }  // as traces show it
void print_connection_distances(const connection_data* conn);
// 1 if the other colour could play at pos only in self-atari after color's move
int does_secure(int color, int move, int pos);

// --- ConnectMoves.cpp

// Returns how many there are, the best one first; moves has CONNECTION_MOVE_ROOM entries.
int connection_move_candidates(int str1, int str2, int color, int moves[], int* total_distance);
// Like connection_move_candidates, for a string that wants to reach goal; also marks break_in_reading_area.
int break_in_move_candidates(int str, const signed char goal[], int color, int moves[], int* total_distance);
int linked_vulnerabilities(int a, int b, int color);            // 1 or 0
int cut_stone_capturable(int color, int point, int cut_point);  // 1 when a cut there is caught after color's move

// --- Connect.cpp

int string_connect(int str1, int str2, int* move);  // code; 0 when either point is empty
int disconnect(int str1, int str2, int* move);      // code; WIN when either point is empty
int alternate_disconnect_search(int str1, int str2, int* move, bool has_passed);

// --- ReadUtil.cpp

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
int play_break_through_n(int color, int count, ...);                  // has no flag; count moves, then three points
int play_lib_n(int color, int count, ...);  // has no flag; count moves, then a string; returns its liberties

// --- BreakThrough.cpp

int break_through(int apos, int bpos, int cpos);  // WIN, 2 if the opponent gets through without capturing, or 0

// --- Blunder.cpp

// The points that the move loses elsewhere, 0.0 for a safe one. Lost stones are cleared in safe_stones.
float blunder_size(int move, int color, int* defense_point, signed char safe_stones[]);

// --- BreakIn.cpp

int break_in(int str, const signed char goal[], int* move);   // code for the string, moving first
int block_off(int str, const signed char goal[], int* move);  // code for its opponent, moving first

// --- BreakTerritory.cpp

// Erases territory that the opponent can enter; only from playing level 10 on.
void break_territories(int color_to_move, influence_data* q, int store, int tried_move);
void break_in_move_reasons(int color);  // reasons from break_in_list; part of collect_move_reasons
void clear_break_in_list();             // part of reset_engine

}  // namespace zavgo
