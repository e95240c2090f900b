#pragma once

#include "BadukAiEngine/Constants.h"

// The records of the move generator. A status, a colour or a code is kept in an int, because some fields also hold -1.

namespace zavgo {

struct pattern;
struct corner_pattern;
struct fullboard_pattern;
struct pattern_dfa;

typedef unsigned long long Hash_data;  // 64 bits, combined by XOR only; 0 for an empty board or set

// A string of stones, by its number
struct string_record {
    int color;  // WHITE or BLACK
    int stone_count;
    int origin;          // smallest point of the string
    int liberty_count;   // exact
    int neighbor_count;  // entries of string_neighbor_list
    int mark;            // equals string_mark_counter when visited
};

// Undo entries: an old value and where it belongs. A null address begins a move.
struct change_entry {
    int* address;
    int value;
};
struct cell_entry {
    signed char* address;
    signed char value;
};

struct reading_stats {
    int nodes, results_entered, result_hits, trusted_hits;
};

// The moves a search node wants to try
struct candidate_moves {
    int point[CANDIDATE_LIST_SIZE];
    int score[CANDIDATE_LIST_SIZE];
    const char* reason[CANDIDATE_LIST_SIZE];  // trace text
    int listed = 0;                           // entries in use
    int tried = 0;                            // entries already tried
};

// A reading result; data holds depth in bits 0-4, cost 5-8, move 9-18, value2 19-22, value1 23-26
struct tt_slot {
    Hash_data key;
    unsigned int data;
};

struct alignas(32) tt_bucket {  // within one line of the processor's cache
    tt_slot slot[2];            // the more valuable first
};

struct Transposition_table {
    int bucket_count;  // 0: no table
    tt_bucket* bucket_array;
    int clean;
};

// A result that holds as long as the stones in its area stay
struct persistent_cache_entry {
    int size;  // board_size when stored
    int movenum;
    int ko_pos;  // board_ko_pos when stored
    // 3 for a point outside; inside, the content 0 to 2, plus 4 if the string there must keep 5 liberties, or 8 if 4
    signed char area[POINT_LIMIT];
    int stack[5], stack_colors[5];  // first moves of the reading stack, then 0
    int routine;                    // routine_id
    int apos, bpos, cpos;           // targets, 0 for none
    int target_color;               // colour argument of the routine, 0 for none
    Hash_data area_hash;            // 0 when the routine gives none
    int result, result2;
    int result_certain;  // 1 certain, 0 cut short by the node limit, -1 no limit
    int depth_left, node_limit;
    int move, move2;
    int cost, score;
};
typedef void (*cache_area_function)(persistent_cache_entry* entry, const signed char source[], int color);

// One of the caches that outlive a move
struct persistent_cache {
    int capacity;
    int deepest_level;  // the last reading level whose results are stored
    float aging;        // the share of its score that an entry keeps from one position to the next
    const char* name;
    cache_area_function area_function;
    persistent_cache_entry* entries;
    int used;
    int pruned_at;  // position_number of the last pruning
};

struct connection_heap_entry {
    int distance, coming_from, target;
    int step;  // which of the three deferred steps
};

// Distances from a string or a goal. About 38 kB; every node of a connection search fills two of them.
struct connection_data {
    int distances[BOARDSIZE];    // 10000 is one unit
    int deltas[BOARDSIZE];       // cost of the last step
    int coming_from[BOARDSIZE];  // 0 for start points
    int vulnerable1[BOARDSIZE];
    int vulnerable2[BOARDSIZE];
    int queue[POINT_LIMIT];
    int queue_start, queue_end;  // at most 361 used
    int heap_data_size, heap_size;
    connection_heap_entry heap_data[1600];
    connection_heap_entry* heap[400];
    int target, cutoff_distance, speculative;
};

struct break_in_entry {
    int str, move;
};

// A function made of `count` straight pieces. They need count + 2 values, of which the last is 0.
struct interpolation_data {
    int count;
    float lower, upper;
    float values[10];
};

struct pattern_point {
    short grid_index;  // relative to the anchor
    unsigned char point_code;
};

// A list of these ends with PA_LIST_END
struct pattern_attr_entry {
    int attr_type;
    float attr_value;
    int attr_point;  // relative to the move
};

// The constraint and action function generated for a pattern; action is PATTERN_CONSTRAINT and its like
typedef int (*pattern_function)(int trans, int move, int color, int action);
typedef int (*pattern_helper)(pattern* p, int trans, int move, int color);  // 0 rejects
typedef void (*pattern_callback)(int anchor, int color, pattern* p, int trans, void* data);
typedef void (*corner_callback)(int move, int color, corner_pattern* p, int trans, int* stones, int stone_count);
typedef void (*fullboard_callback)(int move, fullboard_pattern* record, int trans);

// A shape to look for. A table of them ends with a null patn.
struct pattern {
    const pattern_point* patn;
    int point_count;
    int symmetry_count;  // how many symmetries to try, from number 0; 5 stands for the numbers 2 to 5
    const char* pattern_name;
    int row_min, col_min, row_max, col_max, row_span, col_span, edge_bits;
    int move_index;  // grid index of the move, relative to the anchor
    unsigned int prefilter_mask[8], prefilter_value[8];
    unsigned int zav_class;  // PC_ bits
    float pattern_value;
    const pattern_attr_entry* attr_list;  // null in databases without attributes
    int code_flags;                       // FN_ bits
    pattern_helper named_helper;          // or null
    pattern_function generated_fn;        // or null
    int anchor_kind;                      // ANCHOR_OWN, ANCHOR_OPPONENT
    float check_cost;                     // constraints below 0.45 run before the owl's safety test
};

struct pattern_db {
    int adjusted_size;           // the board size that the patterns are stretched to; -1 in the tables
    int default_anchor_in_goal;  // 0 everywhere; callers pass it on
    pattern* pattern_table;
    pattern_dfa* automaton;  // null for the plain matcher
};

// 10 bytes, read in place from an asset
struct dfa_state {
    short step[4];
    unsigned short first_link;
};

// 4 bytes, read in place
struct dfa_match_link {
    short pattern_index;
    unsigned short next_link;
};

struct pattern_dfa {
    char dfa_name[80];
    const dfa_state* state_table;
    const dfa_match_link* link_table;
};

struct corner_pattern {
    int far_corner, diagonal_symmetric;
    unsigned int corner_class;
    const char* pattern_name;
    const pattern_attr_entry* attr_list;
    int code_flags;
    pattern_function generated_fn;
};

struct corner_tree_node {
    int node_point;
    signed char colour_flip, stones_in_rect;
    unsigned char child_count;
    const corner_tree_node* children;
    corner_pattern* node_pattern;
};

struct corner_db {
    int area_width, area_height;
    unsigned char top_count;
    const corner_tree_node* top_nodes;
};

// A position of the opening book and a move there. The book ends with a null name.
struct fullboard_pattern {
    Hash_data position_hash;
    int stone_count;
    const char* pattern_name;
    int move_index, weight;
};

// A string as the analysis sees it. Every stone holds the record of its string.
struct worm_data {
    int color, size;
    float effective_size;  // with a share of the empty points that it is closest to
    int origin;            // smallest point of the string, as string_record::origin
    int liberties;
    int liberties2, liberties3, liberties4;   // reached over the ones before, and next to no opponent
    int lunch;                                // origin of a capturable neighbour, 0 for none
    int cutstone;                             // 1: it separates two strings that share a liberty, 2: that share none
    int cutstone2;                            // how often it would cut if saved; only for strings that may be lost
    int genus;                                // how many regions it encloses
    int inessential, invincible;              // not worth saving; cannot be captured
    int unconditional_status;                 // dragon_status
    int attack_points[10], attack_codes[10];  // sorted by code, a code of 0 ends the list
    int defense_points[10], defense_codes[10];
    int attack_threat_points[10], attack_threat_codes[10];
    int defense_threat_points[10], defense_threat_codes[10];
};

// How many eyes a space gives when one side moves first, or twice in a row. Traces show it as four digits.
struct eyevalue {
    unsigned char attacker_twice;  // min_eye_threat()
    unsigned char attacker_first;  // min_eyes()
    unsigned char defender_first;  // max_eyes()
    unsigned char defender_twice;  // max_eye_threat()
};

// A group of strings that live or die together. Every stone holds the record of its dragon.
struct dragon_data {
    int color;
    int id;  // index into dragon2, -1 for none
    int origin, size;
    float effective_size;
    int crude_status, status;  // dragon_status: guessed before reading, and found by it
};

// What is known of a whole dragon
struct dragon_data2 {
    int origin;
    int neighbors[DRAGON_NEIGHBOR_ROOM];  // dragon ids
    int num_neighbors, hostile_neighbors;
    int moyo_size;
    float moyo_territorial_value;
    int safety;              // dragon_status, -1 before the life-and-death stage
    float weakness;          // 0 to 1
    float weakness_pre_owl;  // before the life-and-death stage
    float strategic_size;    // its own size, and a share of the weak opponents around it
    int escape_route;        // how far it can run
    eyevalue genus;          // its eyes
    int heye, lunch;         // where it makes another eye, what it can take; 0 for none
    int surround_status, surround_size;
    int semeais;  // how many races it is in
    int semeai_defense_code, semeai_defense_point, semeai_defense_certain, semeai_defense_target;
    int semeai_attack_code, semeai_attack_point, semeai_attack_certain, semeai_attack_target;
    int owl_threat_status, owl_status;
    int owl_attack_point, owl_attack_code, owl_attack_certain, owl_attack_node_count, owl_2nd_attack_point;
    int owl_defense_point, owl_defense_code, owl_defense_certain, owl_2nd_defense_point;
    int owl_attack_kworm, owl_defense_kworm;  // the string that is captured while the rest lives
};

struct cut_entry {
    int apos, bpos;  // smaller point first
    int move;
};

struct eye_data {
    int color;         // WHITE, BLACK, GRAY contested, 0 none
    int esize, msize;  // points, marginal points of the eye space
    int origin;        // first point of the space, 0 for none
    eyevalue value;
    unsigned char marginal, neighbor_count, marginal_neighbor_count;
};

struct half_eye_data {
    float value;         // topological eye value
    unsigned char type;  // 0, FALSE_EYE, HALF_EYE
    int num_attacks, attack_point[4], num_defenses, defense_point[4];
};

struct vital_eye_points {
    int attack_points[3], defense_points[3];
};

// Regions number from 1
struct moyo_data {
    int number, segmentation[BOARDSIZE], size[BOARD_POINTS + 1], owner[BOARD_POINTS + 1];
    float territorial_value[BOARD_POINTS + 1];
};

// A goal, and what is known of it at one node of the search
struct owl_data {
    signed char goal[BOARDSIZE];  // 0, 1 as set up, 2 added
    signed char boundary[BOARDSIZE], accumulated_goal[BOARDSIZE], neighbor_marks[BOARDSIZE], escape_values[BOARDSIZE];
    int color;  // colour of the goal
    eye_data eyes[BOARDSIZE];
    half_eye_data half_eyes[BOARDSIZE];
    int lunch[OWL_LUNCHES], lunch_attack_code[OWL_LUNCHES], lunch_attack_point[OWL_LUNCHES],
        lunch_defend_code[OWL_LUNCHES], lunch_defense_point[OWL_LUNCHES];  // a lunch of 0 ends the lists
    signed char inessential[BOARDSIZE];
    int lunches_are_current;
    signed char safe_move_cache[BOARDSIZE];  // 0 unknown, 1 unsafe, 2 safe
    owl_data* parent;
};

// One matched pattern
struct owl_pattern_match {
    int move, value, transform, anchor;
    struct pattern* pattern;  // null once it failed
    int next_in_chain;        // -1 ends
};

// An empty entry has pos 0, value -1, same_dragon 2, and 0 in the rest.
struct owl_move {
    int pos, value;
    const char* name;
    int same_dragon;  // 0 not connected to the goal, 1 maybe, 2 connected, 3 with the pattern's stones
    int lunch, escape;
    int defense_pos;  // where the owner should answer
    int cuts[5];
    const owl_pattern_match* pattern_data;
};

// One for each node. Set initialized to 0 before use.
struct matched_patterns_list_data {
    int initialized, count, used, list_size;
    owl_pattern_match* pattern_list;
    int first_pattern_at[BOARDSIZE];
    int heap_size;
    owl_pattern_match** pattern_heap;
};

// What is known of a point as a move
struct move_data {
    float value, final_value, ko_threat_value, territorial_value, strategical_value;
    float max_positive_shape, max_negative_shape;
    int positive_shape_count, negative_shape_count;
    float followup_value, territorial_followup_value, reverse_followup_value, secondary_value;
    float min_value, max_value, min_territory, max_territory;  // bounds; max start at 3610.0
    float randomness_scaling;
    int reason[REASONS_PER_POINT];  // indexes into move_reasons, -1 ends
    int safety, worthwhile_threat;
    float random_number;
};

struct move_reason {
    int type, what;
    int status;  // redundancy bits
};

struct reason_pair {
    int reason1, target1, reason2, target2;
};

struct mc_pattern_set {
    const char* name;
    const unsigned int* values;
};

}  // namespace zavgo
