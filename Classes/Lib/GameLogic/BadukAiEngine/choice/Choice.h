#pragma once

#include <cstdio>

#include "BadukAiEngine/Globals.h"

// The choice of a move: the driver, reasons for moves, their values

namespace zavgo {

// --- Genmove.cpp

// The move for color. allowed_moves may be null.
int do_genmove(int color, int allowed_moves[], float* value, int* resign, int* count, int best[],
               float pure_threat_value);
void move_considered(int pos, float value);  // raises potential_moves[pos]

// --- Examine.cpp

void reset_engine();                                 // start of every move generation
void examine_position(int stage, int area_scoring);  // an examination; level 0
void compute_score_estimates(int area_scoring);      // white_score, black_score

// --- Reasons.cpp

void clear_move_reasons();                          // part of reset_engine
void add_move_reason(int pos, int type, int what);  // called by the functions below
// Each of these adds the reason of its name. A code chooses the form: sure, by a good ko, by a bad ko.
void add_attack_move(int pos, int ww, int code);
void add_defense_move(int pos, int ww, int code);
void add_attack_threat_move(int pos, int ww, int code);
void add_defense_threat_move(int pos, int ww, int code);
void add_owl_attack_move(int pos, int dr, int kworm, int code);  // with GAIN it takes only kworm
void add_owl_defense_move(int pos, int dr, int code);            // LOSS goes to add_loss_move
void add_loss_move(int pos, int target1, int target2);           // OWL_DEFENSE_MOVE_LOSS: saves target1, loses target2
void add_owl_attack_threat_move(int pos, int dr, int code);      // also a worthwhile threat
void add_owl_defense_threat_move(int pos, int dr, int code);     // also a worthwhile threat
void add_owl_prevent_threat_move(int pos, int dr);
void add_owl_uncertain_defense_move(int pos, int dr);
void add_strategical_attack_move(int pos, int dr);
void add_strategical_defense_move(int pos, int dr);
void add_semeai_move(int pos, int dr);
void add_potential_semeai_move(int pos, int type, int dr1, int dr2);  // POTENTIAL_SEMEAI_ATTACK or _DEFENSE
void add_expand_territory_move(int pos);
void add_expand_moyo_move(int pos);
void add_invasion_move(int pos);
void add_antisuji_move(int pos);
void add_connection_move(int pos, int w1, int w2);
void add_cut_move(int pos, int w1, int w2);
void add_either_move(int pos, int reason1, int target1, int reason2, int target2);  // both reasons REASON_ATTACK
void add_all_move(int pos, int reason1, int target1, int reason2, int target2);     // both reasons REASON_DEFEND
int find_connection(int w1, int w2);               // index in the connection table, appended when absent
int set_minimum_move_value(int pos, float value);  // 1 when it raised the bound
void set_maximum_move_value(int pos, float value);
void set_minimum_territorial_value(int pos, float value);
void set_maximum_territorial_value(int pos, float value);
void add_followup_value(int pos, float value);          // the largest one counts
void add_reverse_followup_value(int pos, float value);  // the largest one counts
void add_shape_value(int pos, float value);
void scale_randomness(int pos, float value);  // the largest one counts
void add_worthwhile_threat_move(int pos);
int move_reason_known(int pos, int type, int what);       // a negative what means any target
int attack_move_reason_known(int pos, int what);          // WIN, KO_A, KO_B or 0
int defense_move_reason_known(int pos, int what);         // WIN, KO_A, KO_B or 0
int owl_attack_move_reason_known(int pos, int what);      // WIN, KO_A, KO_B or 0; what is a dragon origin
int owl_defense_move_reason_known(int pos, int what);     // WIN, KO_A, KO_B or 0; what is a dragon origin
int owl_move_reason_known(int pos, int what);             // 1 or 0
int semeai_move_reason_known(int pos, int what);          // 1 or 0
int is_antisuji_move(int pos);                            // 1 or 0
int get_attack_threats(int pos, int max, int threats[]);  // count
int get_biggest_owl_target(int pos);                      // dragon origin, -1 for none
void remove_attack_threat_move(int pos, int ww);
void add_lunch(int eater, int food);
void add_replacement_move(int from, int to, int color);
void register_known_safe_move(int pos);
int is_known_safe_move(int pos);
void register_good_attack_threat(int pos, int target);
int is_known_good_attack_threat(int pos, int target);

// --- ReasonList.cpp

int list_move_reasons(FILE* out, int pos);  // trace; pos 0 lists all

// --- ChangedStones.cpp

void get_saved_worms(int pos, signed char saved[]);                                               // fills the map
void get_saved_dragons(int pos, signed char saved[]);                                             // fills the map
void mark_changed_string(int affected, signed char changed[], float strength[], int new_status);  // 0 or 2
void mark_changed_dragon(int pos, int color, int affected, int affected2, int type, signed char changed[],
                         float strength[], float* effective_size);

// --- Collect.cpp

void collect_move_reasons(int color);  // level 0

// --- Review.cpp

// 1 with a move, 0 without; allowed_moves may be null
int review_move_reasons(int* the_move, float* value, int color, float pure_threat_value, float our_score,
                        int allowed_moves[], int use_thrashing_dragon_heuristics);

// --- Value.cpp

// Adds up the shapes of a move: the best and the worst one, and a little for each further one.
float sum_of_shapes(float best, float worst, int good, int bad);
float shape_factor(float sum);  // the factor for the move's value
float shape_factor(const move_data& m);
float shaped_value(float value, float territory, float factor);  // points of territory beyond 15 do not depend on shape
float value_of_threats(float total, float followup, float reverse);  // what they add to a move that is worth total
// writes move[].value
void value_moves(int color, float pure_threat_value, float our_score, int use_thrashing_dragon_heuristics);

// --- Redundant.cpp

void discard_redundant_move_reasons(int pos);  // sets status bits

// --- Territorial.cpp

void value_move_reasons(int pos, int color, float our_score, int no_cache);

// --- TopMoves.cpp

void choose_strategy(int color, float our_score, float game_status);  // the seven weights
void record_top_move(int move, float value);                          // also sets final_value
void remove_top_move(int move);
void redistribute_points();
int adjacent_to_nondead_stone(int pos, int color);  // 1 or 0; asks about the real board at any reading level

// --- Fuseki.cpp

const float BOOK_VALUE = 75.0f;  // of a move out of the opening book

void fuseki(int color);

// --- Shapes.cpp

void shapes(int color);
void endgame_shapes(int color);                                                  // matches endpat_db
void shapes_callback(int anchor, int color, pattern* p, int trans, void* data);  // for pat_db, fusekipat_db, endpat_db
void joseki_callback(int move, int color, corner_pattern* p, int trans, int* stones, int num_stones);  // for joseki_db

// --- Endgame.cpp

void endgame(int color);  // level 0

// --- FillLiberty.cpp

int fill_liberty(int* move, int color);  // 1 with a move; not null

// --- Aftermath.cpp

int aftermath_genmove(int color, int do_capture_dead, int allowed_moves[]);  // a point or 0; allowed_moves may be null

}  // namespace zavgo
