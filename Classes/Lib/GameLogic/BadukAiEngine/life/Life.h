#pragma once

#include "BadukAiEngine/Globals.h"

// Eyes, life and death, races, combinations

namespace zavgo {

// --- Eyes.cpp

void make_domains(eye_data b_eye[], eye_data w_eye[], int owl_call);  // either map may be null
void partition_eyespaces(eye_data eye[], int color);
void propagate_eye(int origin, eye_data eye[]);
// The dragons around an eye space. Returns how many there are, which may be more than max_dragons.
int find_eye_dragons(int origin, eye_data eye[], int eye_color, int dragons[], int max_dragons);
void set_eyevalue(eyevalue* e, int a, int b, int c, int d);                 // a to d in the order of the fields
int min_eyes(const eyevalue* e);                                            // when the opponent moves first
int max_eyes(const eyevalue* e);                                            // when the owner moves first
int max_eye_threat(const eyevalue* e);                                      // when the owner moves twice
void add_eyevalues(const eyevalue* e1, const eyevalue* e2, eyevalue* sum);  // sum may be e1 or e2
int eye_move_urgency(const eyevalue* e);                                    // 0 when a move changes nothing
const char* eyevalue_to_string(const eyevalue* e);                          // static buffer
int is_eye_space(int pos);                                                  // 1 or 0, global maps
int is_proper_eye_space(int pos);
int is_marginal_eye_space(int pos);
int max_eye_value(int pos);
int is_halfeye(const half_eye_data heye[], int pos);
int is_false_eye(const half_eye_data heye[], int pos);

// --- HalfEyes.cpp

// With a find_mask, looks only at the eye spaces whose origin has 2 or more in it.
void find_half_and_false_eyes(int color, eye_data eye[], half_eye_data heye[], const int find_mask[]);
int obvious_false_eye(int pos, int color);  // color: owner of the eye

// --- EyeShapes.cpp; an eye space is named by its origin

void compute_eyes(int pos, eyevalue* value, int* attack_point, int* defense_point, eye_data eye[], half_eye_data heye[],
                  int add_moves);
// Plays the eye space out. Returns 0 if it is too large for that. value must not be null.
int read_eye_space(int origin, eyevalue* value, int* attack_point, int* defense_point, const eye_data eye[],
                   const half_eye_data heye[], int add_moves, int eyefilling_points[]);

// --- EyeEstimate.cpp

// The eyes of a space, with a cautious minimum in pessimistic_min. eyefilling_points may be null.
void compute_eyes_pessimistic(int pos, eyevalue* value, int* pessimistic_min, int* attack_point, int* defense_point,
                              eye_data eye[], half_eye_data heye[], int eyefilling_points[]);
void print_eye_space(int origin, const eye_data eye[], const half_eye_data heye[]);  // trace

// --- Combination.cpp

void combinations(int color);                       // adds reasons; level 0
void add_my_atari_atari_move(int pos, int size);    // a reason to play there: it begins a combination
void add_your_atari_atari_move(int pos, int size);  // a reason to play there: it stops the opponent's combination

// --- CombinationMoves.cpp

void aa_attack_pattern_callback(int anchor, int color, pattern* p, int trans, void* data);  // for aa_attackpat_db

// --- CombinationSearch.cpp

// One node of the search. Returns the size of what the combination captures, 0 if none works.
int do_atari_atari(int color, int* attack_point, int* defense_point, signed char defense_moves[], int last_friendly,
                   int save_verbose, int minsize, signed char goal[]);

// --- CombinationBlunder.cpp

// How much larger the opponent's best combination becomes by the move. defense_points may be null.
int atari_atari_blunder_size(int color, int move, signed char defense_points[], const signed char safe_stones[]);
// Marks the stones of both colours that are safe after the move: 2 for dragons that it saves, otherwise 1.
void mark_safe_stones(int color, int move, const signed char saved_dragons[], const signed char saved_worms[],
                      signed char safe_stones[]);

// --- Owl.cpp

// Queries start at slot 0 of the owl stack: none may be called while another one, or a race reading, runs.
int owl_attack(int target, int* move, int* certain, int* kworm);              // code for the attacker
int owl_defend(int target, int* move, int* certain, int* kworm);              // code for the owner
int owl_does_attack(int move, int target, int* kworm);                        // code for the attacker
int owl_does_defend(int move, int target, int* kworm);                        // code for the owner
int owl_confirm_safety(int move, int target, int* killing_move, int* kworm);  // WIN, LOSS or 0
int owl_connection_defends(int move, int target1, int target2);               // WIN or 0

// --- OwlThreats.cpp

int owl_substantial(int str);                                    // 1 or 0
int owl_threaten_attack(int target, int* move, int* followup);   // 1 or 0; level 0
int owl_threaten_defense(int target, int* move, int* followup);  // WIN or 0; level 0

// --- OwlGoal.cpp

// Prepares the record of a group whose life is to be read. dragon_ids may be null.
void owl_setup_record(owl_data** owl, int target1, int target2, int move, int at_bottom, const int dragon_ids[]);
void owl_push_record(owl_data** owl);  // goes to the next slot and copies the record there
void owl_pop_record(owl_data** owl);   // goes back to the parent's slot
void owl_set_boundary(owl_data* owl);
void owl_set_escape_values(owl_data* owl);
void owl_extend_boundary(int move, owl_data* owl);  // after an attacker's move
// After a move of the owner: adds the new stone, and the stones that it connects, to the group that is read.
void owl_add_to_goal(int move, int same_dragon, int lunch, owl_data* owl, int race,
                     const owl_pattern_match* pattern_data);
void mark_dragon(int pos, signed char marks[], signed char value);

// --- OwlSearch.cpp

int do_owl_attack(int str, int* move, int* worm_index, owl_data* owl, int escape);  // code for the attacker
int do_owl_defend(int str, int* move, int* worm_index, owl_data* owl, int escape);  // code for the owner

// --- OwlPatterns.cpp

// Fills the list with the patterns of db that fit; moves is emptied.
void owl_collect_pattern_moves(matched_patterns_list_data* list, owl_move moves[], int color, owl_data* owl,
                               pattern_db* db);
// Appends the best move that is left in the list to moves. Returns 0 if none reaches the cutoff.
int owl_next_pattern_move(matched_patterns_list_data* list, int color, owl_move moves[], int cutoff, owl_data* owl);
void owl_release_pattern_list(int color, matched_patterns_list_data* list);  // before every return of the node
int owl_pattern_move_ok(int move, int color, pattern* p, int trans);         // 1 or 0, for current_owl_data
void owl_store_pattern_match(int anchor, int color, pattern* p, int trans, void* list);
int owl_value_pattern_combination(matched_patterns_list_data* list, int point);
int owl_escape_value(int pos);   // this and the queries below read current_owl_data
int owl_goal_dragon(int pos);    // 1 or 0
int owl_eyespace(int pos);       // 1 or 0
int owl_big_eyespace(int pos);   // 1 or 0
int owl_mineye(int pos);         // eye count
int owl_maxeye(int pos);         // eye count
int owl_proper_eye(int pos);     // 1 or 0
int owl_eye_size(int pos);       // points
int owl_lunch(int str);          // 1 or 0
int owl_strong_dragon(int pos);  // 1 or 0
int owl_lively(int pos);         // 1 or 0

// --- OwlLife.cpp

// 1 when the group looks alive without further reading; opponent, eyemin, eyemax, eyefilling_points may be null
int owl_assess_life(owl_data* owl, owl_data* opponent, owl_move vital_moves[], const char** live_reason,
                    int attacker_side, eyevalue* probable_eyes, int* eyemin, int* eyemax, int eyefilling_points[]);
void owl_list_insert_move(owl_move moves[], int move, int value, const char* reason, int same_dragon, int lunch,
                          int escape, int defense_pos, int max_moves, const owl_pattern_match* pattern_data);
void owl_vital_pattern_found(int anchor, int color, pattern* p, int trans, void* moves);  // for owl_vital_apat_db
int owl_topological_eye(int pos, int color);                                              // pattern query; color unused
int vital_chain(int pos);                                                                 // pattern query

// --- OwlLunch.cpp

void owl_scan_lunches(owl_data* owl);
void estimate_lunch_eye_value(int lunch, int* min, int* probable, int* max, int owl_variant);  // not null

// --- Race.cpp

// The race between the groups at apos and bpos. First bpos's side, whose colour is color, plays move, unless that is 0.
// Then it is apos's turn. resulta: whether apos survives, resultb: whether bpos dies
void owl_analyze_semeai_after_move(int move, int color, int apos, int bpos, int* resulta, int* resultb,
                                   int* semeai_move, int owl, int* certain, int recompute_dragons);

// --- Semeai.cpp

void semeai();  // races of the position; level 0

}  // namespace zavgo
