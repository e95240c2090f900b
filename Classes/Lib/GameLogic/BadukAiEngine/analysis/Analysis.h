#pragma once

#include "BadukAiEngine/Globals.h"

// The analysis of a position: worms, influence, territory, dragons

namespace zavgo {

// --- Worm.cpp

void make_worms();             // worm table and closest worms; level 0
void propagate_worm(int pos);  // copies worm[pos] to its string; level 0
// Marks with 1 the strings that cannot be captured if color moves first.
void get_lively_stones(int color, signed char safe_stones[]);

// --- WormTactics.cpp

void find_tactical_moves();  // these three are steps of make_worms, with those of WormShape.cpp in between
void find_combined_moves();
void find_threats();
// a known move's code is only ever lowered
void movelist_change_point(int move, int code, int max_points, int points[], int codes[]);
int movelist_move_known(int move, int max_points, const int points[], const int codes[]);  // its code, or 0
int attack_move_known(int move, int str);
int defense_move_known(int move, int str);
void update_tactical_list(int str, int move, int code, int points[], int codes[]);        // str is an origin
void attack_pattern_callback(int anchor, int color, pattern* p, int trans, void* data);   // for attpat_db
void defense_pattern_callback(int anchor, int color, pattern* p, int trans, void* data);  // for defpat_db

// --- WormShape.cpp

void find_close_worms();
void measure_worms();
void find_lunches();
void find_inessential_worms();

// --- Uncond.cpp

// What color keeps even if it never answers: its living stones get 1, the points that they secure 2.
void unconditional_life(int unconditional_territory[], int color);
// Notes the moves of color that gain nothing, because the point is settled or another move secures it as well.
void find_unconditionally_meaningless_moves(int unconditional_territory[], int color);
// 1 for a move that was noted; replacement: the better one, or 0
int unconditionally_meaningless_move(int pos, int color, int* replacement);
void clear_unconditionally_meaningless_moves();  // part of reset_engine

// --- Influence.cpp

// The influence by which territory is counted, with color to move. strength may be null.
void compute_influence(int color, const signed char safe_stones[], const float strength[], influence_data* q, int move,
                       const char* trace_title);
// Like compute_influence, for any record. inhibited, strength and trace_title may be null.
void do_compute_influence(const signed char safe_stones[], const signed char inhibited[], const float strength[],
                          influence_data* q, int move, const char* trace_title);
void compute_worm_influence();    // stage 2
void compute_dragon_influence();  // stage 6
void reset_source_permeability(influence_data* q);
void spread_influence(influence_data* q, int source, int color);
void compute_territory_values(influence_data* q);

// --- InfluencePatterns.cpp

// Patterns call it: color gets no territory at pos in the record that is being computed.
void influence_mark_non_territory(int pos, int color);
// The callback for influencepat_db and barrierspat_db
void influence_pattern_match(int anchor, int color, pattern* p, int trans, void* q);
void apply_intrusions(influence_data* q);
// What the mover could do next if the opponent does not answer the move. base is the record after the move.
void compute_followup_influence(const influence_data* base, influence_data* q, int move, const char* trace_title);
void followup_pattern_match(int anchor, int color, pattern* p, int trans, void* q);  // for barrierspat_db

// --- Escape.cpp

// How well each point serves a group of color that flees. goal and strength may be null.
void compute_escape_influence(int color, const signed char safe_stones[], const signed char goal[],
                              const float strength[], signed char escape_value[]);
int dragon_escape(const signed char goal[], int color, const signed char escape_value[]);  // escape potential

// --- Territory.cpp

int whose_territory(const influence_data* q, int pos);  // WHITE, BLACK or EMPTY
int whose_moyo(const influence_data* q, int pos);
int whose_moyo_restricted(const influence_data* q, int pos);
int whose_area(const influence_data* q, int pos);
float influence_territory(const influence_data* q, int pos, int color);  // territory value, positive for color
void influence_get_territory_segmentation(influence_data* q, moyo_data* regions);  // uses q->queue
void influence_erase_territory(influence_data* q, int pos, int color);
// The territory that color gains from base to after, with the captured stones
float influence_delta_territory(const influence_data* base, const influence_data* after, int color, int move);
// 1 when the gain of the move is known from an earlier pass; delta and followup_delta are not null
int retrieve_delta_territory_cache(int move, int color, float* delta, float* followup_delta, const influence_data* base,
                                   Hash_data key);
void store_delta_territory_cache(int move, int color, float delta, float followup_delta, const influence_data* base,
                                 Hash_data key);
float influence_score(const influence_data* q, int area_scoring);   // positive: White leads
float game_status(int color);                                       // 0 start, 1 over
void print_influence_record(influence_data* q, const char* title);  // trace

// --- Dragon.cpp

void make_dragons(int stop_before_owl);       // level 0; needs a stone on the board
void initialize_dragon_data();                // resets the dragon tables from the worms; also for the empty board
void join_dragons(int d1, int d2);            // stones of one colour; at level 0 only while the dragons are being built
int current_dragon_origin(int pos);           // while dragons are being joined, at any reading level
void compute_new_dragons(int new_dragons[]);  // reading levels only; dragon origin per point
int is_same_dragon(int d1, int d2);           // NO_MOVE matches only NO_MOVE
// 1 when one of them is in the other's list of neighbours
int are_neighbor_dragons(int d1, int d2);
int lively_dragon_exists(int color);  // 1 or 0
void add_cut(int apos, int bpos, int move);
void copy_dragons_to_stones();  // each stone gets the record of its dragon's origin

// --- DragonEyes.cpp

void find_dragon_eyes();

// --- DragonNeighbors.cpp

void find_neighbor_dragons();

// --- Weakness.cpp

void compute_dragon_genus(int d, eyevalue* genus, int eye_to_exclude);  // 0 excludes none and also sets heye
// From 0 for a safe dragon to 1 for a lost one
float crude_dragon_weakness(int safety, const eyevalue* genus, int has_lunch, float moyo_value, float escape_route);
void compute_refined_dragon_weaknesses();
void compute_strategic_sizes();                                                  // stage 7
void set_strength_data(int color, signed char safe_stones[], float strength[]);  // color may be EMPTY
int dragon_weak(int pos);  // 1 without a record or with weakness above 0.40001
void show_dragons();       // trace
void mark_inessential_stones(int color, signed char safe_stones[]);

// --- Surround.cpp

// How far the opponent has closed in the dragon at pos, as a surround_status. apos: a point to count as one more
// surrounding stone, or 0
int compute_surroundings(int pos, int apos, int show_maps, int* surround_size);
// Maps of the first dragons that were found to be surrounded: 1 inside, 2 on the ring, 0 outside.
struct surround_record {
    int dragon_id;
    signed char map[POINT_LIMIT];
};
inline surround_record surroundings[10];
inline int surround_pointer;  // how many there are
void reset_surround_data();

// --- DragonLife.cpp

void dragon_life_stage();  // the rest of make_dragons(0)

}  // namespace zavgo
