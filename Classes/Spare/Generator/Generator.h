#pragma once

#include <cstdio>

#include "BadukAiEngine/board/Board.h"
#include "BadukAiEngine/board/Clocks.h"
#include "BadukAiEngine/patterns/Matchers.h"

// Functions of the move generator for tools, and for programs that need more of it than the app does

namespace zavgo {

// --- Game.cpp; all at level 0

int undo_move(int n);  // takes back the last n recorded moves; 0 when there are fewer
void remove_stone(int pos);

struct board_state {
    int board_size;
    signed char board[BOARDSIZE];
    int board_ko_pos, black_captured, white_captured;
    signed char initial_board[BOARDSIZE];
    int initial_board_ko_pos, initial_white_captured, initial_black_captured;
    int move_history_color[HISTORY_LIMIT], move_history_pos[HISTORY_LIMIT];
    Hash_data move_history_hash[HISTORY_LIMIT];
    int move_history_pointer;
    float komi;
    int handicap, movenum;
};
void store_board(board_state* state);
void restore_board(const board_state* state);

struct Gameinfo {
    int handicap_count, color_to_move;
    int computer_side;  // 0 both, WHITE, BLACK, otherwise none
};
void gameinfo_clear(Gameinfo* info);  // also the board and the clocks
void gameinfo_print(const Gameinfo* info);
int check_boardsize(int size, FILE* out);  // always 1: the caller, not the generator, decides which sizes it offers

void silent_examine_position(int stage);                 // examine_position without traces
float zavgo_estimate_score(float* upper, float* lower);  // the mean of both; positive when White leads
void who_wins(int color, FILE* out);                     // color is not used

class MyZavGoEngine {};  // the generator has no objects: its state is global

// --- Clocks.cpp

void clock_settings(int main_seconds, int period_seconds, int period_moves);  // a negative argument keeps its setting
void update_time_left(int color, int seconds_left, int period_moves_left);    // 0 moves in the main time
void adjust_level_offset(int color);  // plays faster when time runs short, better when there is plenty
void set_max_level(int highest);
void set_min_level(int lowest);

// --- BoardQueries.cpp

inline int is_pass(int pos) { return pos == PASS_MOVE; }
inline int get_komaster() { return komaster; }
inline int get_kom_pos() { return kom_pos; }
inline int get_depth_modification() { return depth_modification; }
int get_last_player();                       // EMPTY for none
int move_in_stack(int pos, int from_level);  // 1 when it was tried at that reading level or above
int are_neighbors(int pos1, int pos2);       // a stone stands for its string
int is_corner_vertex(int pos);
// at most 8 liberties of the strings that hold together with this one, without its own
inline void find_proper_superstring_liberties(int str, int* num_libs, int libs[], int liberty_limit) {
    find_superstring_liberties(str, num_libs, libs, liberty_limit, true);
}

// The symmetries of the board, numbered by rot; (-1, -1) and a pass stay as they are
const int SYMMETRIES = 8;
void rotate(int i, int j, int* ri, int* rj, int size, int rot);
void inv_rotate(int i, int j, int* ri, int* rj, int size, int rot);
int rotate1(int pos, int rot);

// --- Keys.cpp

inline void hashdata_clear(Hash_data* h) { *h = 0; }
inline void hashdata_invert_ko(Hash_data* h, int pos) { *h ^= ko_keys[pos]; }
inline void hashdata_invert_komaster(Hash_data* h, int state) { *h ^= komaster_keys[state]; }
inline void hashdata_invert_kom_pos(Hash_data* h, int pos) { *h ^= kom_pos_keys[pos]; }
void hashdata_invert_stone(Hash_data* h, int pos, int color);
// gives the same key however the position is turned or mirrored
void hashdata_calc_orientation_invariant(Hash_data* h, const signed char cells[], int ko_pos);
const char* hashdata_to_string(const Hash_data* h);  // static buffer

inline void zg_get_rand_state(zg_rand_state* state) { *state = rand_state; }
inline void zg_set_rand_state(const zg_rand_state* state) { rand_state = *state; }
inline unsigned int get_random_seed() { return random_seed; }
void set_random_seed(unsigned int seed);
void update_random_seed();  // replaces the seed by one that follows from it

// --- Readings.cpp

// 1 when the string can be both captured and saved
int attack_and_defend(int str, int* attack_code, int* attack_point, int* defend_code, int* defense_point);
// Read a ladder in which neither side plays on the forbidden points: of a string with one liberty, and with two.
int restricted_defend1(int str, int* move, int num_forbidden, const int forbidden[]);
int restricted_attack2(int str, int* move, int num_forbidden, const int forbidden[]);
int fast_disconnect(int str1, int str2, int* move);  // three moves less deep, with a quarter of the nodes
int confirm_safety(int move, int color, int* defense_point, signed char safe_stones[]);  // 1 when it is no blunder
// Not what its name says: 1 if the move allows the opponent a combination of at least minsize.
int atari_atari_confirm_safety(int color, int move, int* defense, int minsize, const signed char saved_dragons[],
                               const signed char saved_worms[]);
// The group at apos moves first. resulta: whether it survives, resultb: whether the group at bpos dies
void owl_analyze_semeai(int apos, int bpos, int* resulta, int* resultb, int* move, int owl, int* certain);

const int ORDERING_PARAMETERS = 67;
void tune_move_ordering(const int params[]);  // the numbers of reading/MoveScores.h in their order

// Counters: reset one, ask a question, and read what it cost
void clearstats();
inline void reset_trymove_counter() { trymove_counter = 0; }
inline int get_trymove_counter() { return static_cast<int>(trymove_counter); }
inline void reset_reading_node_counter() { reading_node_counter = 0; }
inline int get_reading_node_counter() { return reading_node_counter; }
inline void reset_connection_node_counter() { connection_node_counter = 0; }
inline int get_connection_node_counter() { return connection_node_counter; }
inline void reset_owl_node_counter() { owl_node_counter = 0; }
inline int get_owl_node_counter() { return owl_node_counter; }

// --- Caches.cpp

void clear_persistent_caches();
int search_persistent_connection_cache(int routine, int str1, int str2, int* result, int* move);
void store_persistent_connection_cache(int routine, int str1, int str2, int result, int move, int tactical_nodes,
                                       const signed char goal[]);
void print_persistent_cache(const persistent_cache* cache);
void tt_free(Transposition_table* table);
inline float reading_cache_default_size() { return 10.681152f; }  // megabytes

// --- Groups.cpp: the results of the analysis

void change_attack(int str, int move, int code);  // enter a move in a list of the worm
void change_defense(int str, int move, int code);
void change_attack_threat(int str, int move, int code);
void change_defense_threat(int str, int move, int code);
int attack_threat_move_known(int move, int str);  // its code, or 0
int defense_threat_move_known(int move, int str);
inline int is_worm_origin(int pos, int origin) { return worm[pos].origin == origin; }
inline int is_same_worm(int a, int b) { return worm[a].origin == worm[b].origin; }

inline int first_worm_in_dragon(int pos) { return dragon[pos].origin; }
int next_worm_in_dragon(int w);  // 0 after the last
dragon_data2* dragon2_func(int pos);
inline int crude_status(int pos) { return dragon[pos].crude_status; }
inline int dragon_status(int pos) { return dragon[pos].status; }
void change_dragon_status(int dr, int status);
int size_of_biggest_critical_dragon();

inline int min_eye_threat(const eyevalue* e) { return e->attacker_twice; }

int is_surrounded(int dr);            // 0 no, 1 yes, 2 weakly
int surround_map(int dr, int pos);    // 1 inside, 2 on the ring, 0 outside; -1 when no map of the dragon is kept
int does_surround(int move, int dr);  // is_surrounded after the move; 0 for a dragon that is surrounded without it

// the opponent's strings can be cut apart there
inline int cut_possible(int pos, int color) { return (cutting_points[pos] & OTHER_COLOR(color)) != 0; }
float dragon_weakness(int dr, int ignore_dead);  // 0 to 1

// matches patterns in the way that their database asks for
inline void matchpat(pattern_callback callback, int color, pattern_db* db, void* data, signed char* goal) {
    matchpat_goal_anchor(callback, color, db, data, goal, db->default_anchor_in_goal);
}

// --- PatternHelpers.cpp: helpers that no pattern uses. To use one, add it to Tools/patterns/Terms.cpp.

int seki_helper(int str);  // no string next to it can be captured
// A hane on the first line by the colour of cpos: is it answered, because its follow-up at bpos cuts?
int edge_double_sente_helper(int move, int apos, int bpos, int cpos);
void threaten_to_save_helper(int move, int str);
void prevent_attack_threat_helper(int move, int str);
int owl_threatens_attack(int move, int pos);  // the move kills the dragon or threatens to

// --- Influence.cpp

int influence_considered_lively(const influence_data* q, int pos);
// regions: 4 a stone, 3 territory, 2 moyo, 1 area; negative for Black
void get_influence(const influence_data* q, float white_influence[], float black_influence[], float white_strength[],
                   float black_strength[], float white_attenuation[], float black_attenuation[],
                   float white_permeability[], float black_permeability[], float territory_value[],
                   int influence_regions[], int non_territory[]);
// the influence after this move is printed whenever it is computed, as far as printmoyo asks
inline void debug_influence_move(int pos) { debug_influence_point = pos; }

// --- Choices.cpp

int genmove_conservative(int color, float* value);       // gives no value to mere threats
int genmove_restricted(int color, int allowed_moves[]);  // chooses among the marked points

// Add reasons for moves. The analysis never finds the first two, and adds the others with add_potential_semeai_move.
void add_owl_uncertain_attack_move(int pos, int dr);
void add_semeai_threat(int pos, int dr);
void add_potential_semeai_attack(int pos, int dr1, int dr2);
void add_potential_semeai_defense(int pos, int dr1, int dr2);

// While the search is limited, genmove chooses among the points of the mask.
inline void set_limit_search(int value) { limit_search = value; }
inline void set_search_mask(int pos, int value) { search_mask[pos] = value; }
void reset_search_mask();
inline int within_search_area(int pos) { return limit_search ? search_mask[pos] : 1; }
void set_search_diamond(int pos);  // limits it to six steps from pos

// after a move was generated
int get_defense_threats(int pos, int max, int threats[]);   // count
void prepare_move_influence_debugging(int pos, int color);  // leaves the influence after pos in move_influence
float* compute_move_probabilities(float values[]);          // of each point to be chosen, over all seeds

int choose_mc_patterns(const char* name);  // null for the first set; 0 when there is no such set
void list_mc_patterns();

// --- FreeHandicap.cpp

int place_free_handicap(int desired_handicap);  // on the empty board, 0 or at least 2; stones placed

// --- EyeGraph.cpp, EyeFillings.cpp: tools for work on the eyes. Both overwrite the board, which should have 19 lines.

// Reads out an eye space of White's. Rows end with %; . is a point, X one with a black stone, ! and $ the same but
// marginal; | - + are edges. analysis gets the rows again, with < > * (marginal: ( ) @) where the attacker, the owner
// or both must play; it needs room for them all at full width. Ko threats are White's, Black's when negative. 0 when
// there is no room behind the marginal points.
int analyze_eyegraph(const char* graph, eyevalue* value, char* analysis, int outer_liberties, int ko_threats);
void test_eyeshape(int eyesize, const int eye_vertices[]);  // prints where the search contradicts itself

// --- Reports.cpp, Pictures.cpp: to the error stream unless they take another

void ascii_report_worm(const char* point);  // "D4"
void ascii_report_dragon(const char* point);
void report_dragon(FILE* out, int pos);
void dump_pattern_list(const matched_patterns_list_data* list);

void draw_reading_shadow();  // x, o and , where the last tactical reading looked
void draw_search_area();
void draw_char(int row, int column, int c);

// --- Texts.cpp

int string_to_location(int boardsize, const char* text);  // of "D4"; 0 when it is no point
void mprintf(const char* format, ...);                    // gprintf on the standard output
float zg_normalize_float(float x, float a);               // the nearest multiple of a, for an x from 0 on
int zg_normalize_float2int(float x, float a);             // x divided by a, rounded

void prepare_pattern_profiling();  // tells that there is none
void report_pattern_profiling();

// Terminal colours are not supported.
void write_color_char(int color, int c);
inline void write_color_char_no_space(int, int) {}
inline void write_color_string(int, const char*) {}
inline void zg_init_color() {}

}  // namespace zavgo
