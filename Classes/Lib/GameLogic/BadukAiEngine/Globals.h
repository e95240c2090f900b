#pragma once

#include <vector>

#include "BadukAiEngine/Types.h"

// The settings and the shared state of the move generator. An argument called move, level, depth or board hides the
// global of that name; where both are needed, write zavgo::move[pos].

namespace zavgo {

// --- settings

inline int mandated_semeai_node_limit = -1;

inline int verbose = 0;     // 1: traces the choice of a move, 2: the analysis before it and read connections as well
inline int printboard = 0;  // showboard's mode
inline int printmoyo = 0;   // PRINT_ bits
inline int showtime = 0, printworms = 0, showscore = 0, showstatistics = 0;
inline int allpats = 0;        // examine every pattern match, for tracing
inline int doing_scoring = 0;  // nothing sets it
inline int disable_threat_computation = 0, disable_endgame_patterns = 0;
inline int experimental_owl_ext = 0;
inline int experimental_break_in = 1;
inline int cosmic_zavgo = 0;
inline int ko_rule = SIMPLE_KO, suicide_rule = SUICIDE_FORBIDDEN;  // of the real board
inline int limit_search = 0;  // 1: genmove only considers the points of search_mask

// --- switches for the code in switched_off/

inline int use_monte_carlo_genmove = 0, mc_games_per_level = 8000;
inline int alternate_connections = 1;  // 0: the plain reading of connections
inline int large_scale = 0;
inline int play_mirror_go = 0, mirror_stones_limit = -1;

// --- level, depths and node limits: rewritten by set_depth_values before every move

inline int level = 10;

// A depth is the last reading level (stackp) at which a search still looks at something. For strings:
inline int depth;              // strings with three liberties; far beyond it, only ladders are read
inline int fourlib_depth;      // strings with four liberties
inline int branch_depth;       // more than one move for a string with three or four liberties
inline int backfill_depth;     // backfill: moves that have to come before the one that is wanted
inline int backfill2_depth;    // backfill for strings with three liberties, and other rare moves
inline int break_chain_depth;  // attacks on surrounding strings that have liberties to spare
inline int superstring_depth;  // the strings that a string is linked to
inline int ko_depth;           // kos that can only be taken after a threat
inline int depth_offset, depth_modification;

inline int aa_depth;            // combinations
inline int owl_reading_depth;   // life and death: beyond it, a group counts as alive
inline int owl_distrust_depth;  // beyond it, likely eyes count as made
inline int owl_branch_depth;    // up to it, more than one move of each kind is tried
inline int owl_node_limit;
// Races: a second move is tried up to the first depth, a third one up to the second.
inline int semeai_branch_depth, semeai_branch_depth2, semeai_node_limit;
inline int connect_depth2, connection_node_limit, breakin_depth, breakin_node_limit;
inline int connect_depth;  // for the plain reading of connections, which is switched off

// --- board, record and reading stack

const int delta[8] = {20, -1, -20, 1, 19, -21, -19, 21};  // south, west, north, east, then the diagonals
const int deltai[8] = {1, 0, -1, 0, 1, -1, -1, 1};        // row steps
const int deltaj[8] = {0, -1, 0, 1, -1, -1, 1, 1};        // column steps
inline int board_size = 19;
inline signed char board[BOARDSIZE];
inline std::vector<int> points_on_board;                  // row by row
inline int board_ko_pos, white_captured, black_captured;  // how many stones of that colour were captured
inline int handicap, movenum;
inline int remaining_handicap_stones = -1, total_handicap_stones = -1;  // -1 unless they are being placed freely
inline signed char initial_board[BOARDSIZE];
inline int initial_board_ko_pos, initial_white_captured, initial_black_captured;
inline int move_history_color[HISTORY_LIMIT], move_history_pos[HISTORY_LIMIT], move_history_pointer;
inline Hash_data move_history_hash[HISTORY_LIMIT];
inline Hash_data board_hash;  // stones, ko point, ko-master state; restored by popgo
inline int position_number;   // raised by every change of the real board
inline int stackp;            // reading level, 0 the real board
// the trial moves, by reading level
inline int reading_moves[READING_LEVELS], reading_colors[READING_LEVELS];
inline Hash_data reading_hashes[READING_LEVELS];
inline int komaster, kom_pos;  // ko-master state of the reading
inline int count_variations;   // counts trial moves unless it is 0; the race search uses it as its node counter
inline reading_stats stats;
inline signed char zav_shadow[BOARDSIZE];  // points that trial moves touched
inline string_record string_table[STRING_RECORD_LIMIT];
inline int next_string;
inline int string_liberty_list[STRING_RECORD_LIMIT][STRING_LIBERTY_SLOTS];
inline int string_neighbor_list[STRING_RECORD_LIMIT][STRING_NEIGHBOR_SLOTS];  // string numbers, not points
inline int string_at[BOARDSIZE];       // string number of the stone on a point, -1 where there is none
inline int next_in_string[BOARDSIZE];  // ring through the stones of a string
inline int liberty_marks[BOARDSIZE];
inline int liberty_mark_counter, string_mark_counter;
inline change_entry change_stack[UNDO_LIMIT];
inline change_entry* change_stack_pointer;
inline cell_entry cell_stack[UNDO_LIMIT];
inline cell_entry* cell_stack_pointer;

// --- keys, random numbers, caches, counters

inline Hash_data black_stone_keys[POINT_LIMIT], white_stone_keys[POINT_LIMIT], ko_keys[POINT_LIMIT];
inline Hash_data komaster_keys[NUM_KOMASTER_STATES], kom_pos_keys[POINT_LIMIT], goal_keys[POINT_LIMIT];
inline unsigned int random_seed;
inline Transposition_table ttable;
inline Hash_data target1_keys[POINT_LIMIT], target2_keys[POINT_LIMIT], routine_keys[NUM_ROUTINES];
extern persistent_cache reading_cache, breakin_cache, owl_cache, semeai_cache;
inline int reading_node_counter, reading_node_mark;  // tactical nodes
inline int connection_nodes, connection_node_counter;
inline break_in_entry break_in_list[BREAK_IN_LIMIT];
inline int break_in_list_size;
inline signed char break_in_reading_area[BOARDSIZE];

// --- patterns and start-up tables

extern const int transformation2[8][4];
inline int transformation[GRID_POINTS][8];  // the offset on the board, by grid index and symmetry
inline int spiral[GRID_POINTS][8];          // offsets on the automaton board
extern const int point_code_mask[3][8], point_code_value[3][8];
inline int class_reject_mask[4][3];
extern pattern_db pat_db, fusekipat_db, endpat_db, barrierspat_db, influencepat_db, defpat_db, attpat_db, conn_db,
    handipat_db, owl_defendpat_db, owl_attackpat_db, owl_vital_apat_db, aa_attackpat_db;
extern corner_db joseki_db;
extern fullboard_pattern fuseki19[];
extern pattern_dfa dfa_owl_defendpat, dfa_owl_attackpat, dfa_owl_vital_apat, dfa_aa_attackpat;
inline const dfa_state *state_owl_defendpat, *state_owl_attackpat;
inline const dfa_match_link *idx_owl_defendpat, *idx_owl_attackpat;
inline const unsigned int *montezav_classic_values, *second_classic_values, *uniform_values;
inline mc_pattern_set mc_pattern_databases[4];

// --- analysis of the position

inline worm_data worm[BOARDSIZE];  // describes the real board only
inline int close_worms[BOARDSIZE][4], number_close_worms[BOARDSIZE];
inline int close_black_worms[BOARDSIZE][4], number_close_black_worms[BOARDSIZE];
inline int close_white_worms[BOARDSIZE][4], number_close_white_worms[BOARDSIZE];
inline influence_data initial_white_influence, initial_black_influence;  // the position with White, with Black to move
inline influence_data followup_influence;
inline influence_data* active_influence_record;
inline int influence_id_counter, debug_influence_point;
inline float territory_threshold, moyo_ratio, moyo_minimum, moyo_cap;
inline float restricted_moyo_ratio, restricted_moyo_minimum, restricted_moyo_cap;
inline interpolation_data territory_min_influence;
// The point to play instead, 0 if the move gains nothing, -1 if it may gain something
inline int meaningless_black_moves[BOARDSIZE], meaningless_white_moves[BOARDSIZE];
inline dragon_data dragon[BOARDSIZE];
// by dragon[pos].id; test 0 <= id < number_of_dragons first
inline dragon_data2* dragon2;
inline int number_of_dragons;
inline int next_worm[BOARDSIZE];       // the next worm of the same dragon, beginning at its origin; 0 ends the list
inline int cutting_points[BOARDSIZE];  // colour bits
inline cut_entry cut_list[CUT_LIMIT];
inline int num_cuts;
inline int false_eye_territory[BOARDSIZE], forced_backfilling_moves[BOARDSIZE];
inline int lively_white_dragons, lively_black_dragons;
inline int thrashing_dragon;
inline signed char thrashing_stone[BOARDSIZE];
inline eye_data black_eye[BOARDSIZE], white_eye[BOARDSIZE];
inline half_eye_data half_eye[BOARDSIZE];
inline vital_eye_points black_vital_points[BOARDSIZE], white_vital_points[BOARDSIZE];
inline owl_data *current_owl_data, *opponent_owl_data;
inline owl_data* owl_stack[OWL_STACK_ROOM];
inline int owl_stack_size, owl_stack_allocated;
inline int owl_search_nodes, owl_node_counter;
inline signed char owl_result_certain;
inline int owl_goal_worms[GOAL_WORMS], goal_worms_recorded;
inline signed char opponent_goal_in_eyespace;  // read by owl_lively

// --- choice of a move

inline int current_color;  // to move
inline float potential_moves[BOARDSIZE];
inline int search_mask[BOARDSIZE];
inline move_data move[BOARDSIZE];  // by point
inline move_reason move_reasons[REASON_LIMIT];
inline int next_reason;
inline int conn_worm1[CONNECTION_PAIRS], conn_worm2[CONNECTION_PAIRS], next_connection;
inline reason_pair either_data[REASON_PAIRS], all_data[REASON_PAIRS];
inline int next_either, next_all;
inline int semeai_target1[SEMEAI_PAIRS], semeai_target2[SEMEAI_PAIRS], next_semeai;
inline int lunch_dragon[722], lunch_worm[722], next_lunch;
inline int replacement_map[BOARDSIZE], known_safe_moves[BOARDSIZE], good_attack_threats[BOARDSIZE][GOOD_THREATS];
inline float territorial_weight, strategical_weight, attack_dragon_weight, invasion_malus_weight, followup_weight,
    minimum_value_weight, maximum_value_weight;  // 1.0
inline int best_moves[BEST_MOVES];
inline float best_move_values[BEST_MOVES];

// --- small helpers

inline int ON_BOARD1(int pos) { return static_cast<unsigned>(pos) < BOARDSIZE && board[pos] != GRAY; }
inline int ON_BOARD2(int row, int column) {
    return static_cast<unsigned>(row) < static_cast<unsigned>(board_size) &&
           static_cast<unsigned>(column) < static_cast<unsigned>(board_size);
}
inline int IS_STONE(int value) { return value == WHITE || value == BLACK; }
inline int OTHER_COLOR(int color) { return 3 - color; }
inline int used_cells() { return 20 * (board_size + 2) + 1; }  // of board[]: the lines in play and their border
inline int row_of(int pos) { return pos / 20 - 1; }
inline int point_at(int row, int column) { return 21 + 20 * row + column; }
inline int column_of(int pos) { return pos % 20 - 1; }
inline bool starts_worm(int pos) { return worm[pos].size > 0 && worm[pos].origin == pos; }
// One bit for each direction in which the neighbour of the point has this content
inline unsigned neighbors_with(int pos, int content) {
    unsigned found = 0;
    for (int k = 0; k < 4; k++) found |= static_cast<unsigned>(board[pos + delta[k]] == content) << k;
    return found;
}
inline Hash_data stone_key(int pos, int color) {
    return color == WHITE ? white_stone_keys[pos] : black_stone_keys[pos];
}

// Whether a stone next to the point belongs to the string with this number
inline bool touches_string(int pos, int string) {
    bool touches = false;
    // without a branch, which the processor could not predict
    for (int k = 0; k < 4; k++) touches |= string_at[pos + delta[k]] == string;
    return touches;
}

// While reading, call save_int before you overwrite string data, the ko point, a count or the ko-master state, and
// save_cell before you change the board, so that popgo can restore them.
inline void save_int(int* address) { *change_stack_pointer++ = {address, *address}; }
inline void save_cell(int pos) { *cell_stack_pointer++ = {&board[pos], board[pos]}; }

}  // namespace zavgo
