#pragma once

#include "ZavGlobals.h"

// Patterns and the analysis of a position: worms, influence, eyes, dragons, life and death, races. "Level 0" means that
// no trial move is on the board.

namespace zavgo {

// --- patterns/PatternMatch.cpp

void transformation_init();  // start-up
// color WHITE, BLACK, MATCH_OWN_ANCHORS or MATCH_OTHER_ANCHORS; goal may be null
void matchpat_goal_anchor(pattern_callback callback, int color, pattern_db* db, void* data, signed char* goal,
                          int anchor_in_goal);
void prepare_plain_scan(int color);  // rewrites class_reject_mask

// --- patterns/PatternAutomaton.cpp

void build_spiral_order();  // start-up
void dfa_match_init();      // start-up
void prepare_dfa_scan(int color);
void scan_dfa_patterns(pattern_callback callback, int color, int anchor_color, pattern_db* db, void* data,
                       signed char* goal, int anchor_in_goal);

// --- patterns/CornerMatch.cpp

void corner_matchpat(corner_callback callback, int color, corner_db* db);
void fullboard_matchpat(fullboard_callback callback, int color, fullboard_pattern* book);  // odd board sizes, level 0

// --- patterns/ConnectionPatterns.cpp

void find_cuts();         // matches the cutting patterns of conn_db
void find_connections();  // matches the others
void connection_pattern_handler(int anchor, int color, pattern* p, int trans);  // shared by the two callbacks
// for conn_db, cutting patterns only
void cut_pattern_callback(int anchor, int color, pattern* p, int trans, void* data);
void connection_pattern_callback(int anchor, int color, pattern* p, int trans, void* data);  // for conn_db, the others

// --- patterns/PatternHelpers.cpp

int disconnect_helper(int apos, int bpos);  // 1 when they can be cut; adds to cut_list
int distrust_tactics_helper(int str);
void amalgamate_most_valuable_helper(int a, int b, int c);
int connect_and_cut_helper(int apos, int bpos, int cpos);
int connect_and_cut_helper2(int apos, int bpos, int cpos, int color);
int adjacent_to_stone_in_atari(int str);
int adjacent_to_defendable_stone_in_atari(int str);
int defend_against_atari_helper(int move, int str);
int backfill_helper(int apos, int bpos, int cpos);  // always 0
void backfill_replace(int move, int str);
void test_attack_either_move(int move, int color, int worma, int wormb);
int break_mirror_helper(int move, int color);
int finish_ko_helper(int str);
int squeeze_ko_helper(int str);
int bent_four_helper(int str);
int jump_out_helper(pattern* p, int trans, int move, int color);  // named in pattern records, like the six that follow
int jump_out_far_helper(pattern* p, int trans, int move, int color);
int high_handicap_helper(pattern* p, int trans, int move, int color);
int reinforce_helper(pattern* p, int trans, int move, int color);
int throw_in_atari_helper(pattern* p, int trans, int move, int color);
int thrash_around_helper(pattern* p, int trans, int move, int color);
int cutstone2_helper(pattern* p, int trans, int move, int color);

// --- ZavWorm.cpp

void make_worms();                                             // worm table and closest worms; level 0
void propagate_worm(int pos);                                  // copies worm[pos] to its string; level 0
void get_lively_stones(int color, signed char safe_stones[]);  // fills the map

// --- ZavWormTactics.cpp

void find_tactical_moves();  // steps of make_worms, in this order with those of ZavWormShape between them
void find_combined_moves();
void find_threats();
// a known move's code is only ever lowered
void movelist_change_point(int move, int code, int max_points, int points[], int codes[]);
void attack_pattern_callback(int anchor, int color, pattern* p, int trans, void* data);   // for attpat_db
void defense_pattern_callback(int anchor, int color, pattern* p, int trans, void* data);  // for defpat_db

// --- ZavWormShape.cpp

void find_close_worms();
void measure_worms();
void find_lunches();
void find_inessential_worms();

// --- ZavUncond.cpp

void unconditional_life(int unconditional_territory[], int color);  // 1 alive stone, 2 secured point
void find_unconditionally_meaningless_moves(int unconditional_territory[], int color);  // fills the colour's table
// 1 when the table has an entry
int unconditionally_meaningless_move(int pos, int color, int* replacement);
void clear_unconditionally_meaningless_moves();  // part of reset_engine

// --- ZavInfluence.cpp

// territorial record with color to move; strength may be null
void compute_influence(int color, const signed char safe_stones[], const float strength[], influence_data* q, int move,
                       const char* trace_title);
// inhibited, strength, trace_title may be null
void do_compute_influence(const signed char safe_stones[], const signed char inhibited[], const float strength[],
                          influence_data* q, int move, const char* trace_title);
void compute_worm_influence();    // stage 2
void compute_dragon_influence();  // stage 6
void reset_source_permeability(influence_data* q);
void spread_influence(influence_data* q, int source, int color);
void compute_territory_values(influence_data* q);

// --- ZavInfluencePatterns.cpp

// into the active record; the action of the non-territory patterns
void influence_mark_non_territory(int pos, int color);
// for influencepat_db and barrierspat_db
void influence_pattern_match(int anchor, int color, pattern* p, int trans, void* q);
void apply_intrusions(influence_data* q);
// base has a colour to move
void compute_followup_influence(const influence_data* base, influence_data* q, int move, const char* trace_title);
void followup_pattern_match(int anchor, int color, pattern* p, int trans, void* q);  // for barrierspat_db

// --- ZavEscape.cpp

// goal, strength may be null
void compute_escape_influence(int color, const signed char safe_stones[], const signed char goal[],
                              const float strength[], signed char escape_value[]);
int dragon_escape(const signed char goal[], int color, const signed char escape_value[]);  // escape potential

// --- ZavTerritory.cpp

int whose_territory(const influence_data* q, int pos);  // WHITE, BLACK or EMPTY
int whose_moyo(const influence_data* q, int pos);
int whose_moyo_restricted(const influence_data* q, int pos);
int whose_area(const influence_data* q, int pos);
float influence_territory(const influence_data* q, int pos, int color);  // territory value, positive for color
void influence_get_territory_segmentation(influence_data* q, moyo_data* regions);  // uses q->queue
void influence_erase_territory(influence_data* q, int pos, int color);
// gain of color
float influence_delta_territory(const influence_data* base, const influence_data* after, int color, int move);
// 1 found; not null
int retrieve_delta_territory_cache(int move, int color, float* delta, float* followup_delta, const influence_data* base,
                                   Hash_data key);
void store_delta_territory_cache(int move, int color, float delta, float followup_delta, const influence_data* base,
                                 Hash_data key);
float influence_score(const influence_data* q, int area_scoring);   // positive: White leads
float game_status(int color);                                       // 0 start, 1 over
void print_influence_record(influence_data* q, const char* title);  // trace

// --- ZavDragon.cpp

void make_dragons(int stop_before_owl);       // level 0; needs a stone on the board
void initialize_dragon_data();                // resets the dragon tables from the worms; also for the empty board
void join_dragons(int d1, int d2);            // stones of one colour; at level 0 only while the dragons are being built
int current_dragon_origin(int pos);           // while dragons are being joined, at any reading level
void compute_new_dragons(int new_dragons[]);  // reading levels only; dragon origin per point
int is_same_dragon(int d1, int d2);           // a 0 equals only 0
// either list names the other
int are_neighbor_dragons(int d1, int d2);
int lively_dragon_exists(int color);  // 1 or 0
void add_cut(int apos, int bpos, int move);
void copy_dragons_to_stones();  // from their origins

// --- ZavDragonEyes.cpp

void find_dragon_eyes();

// --- ZavDragonNeighbors.cpp

void find_neighbor_dragons();

// --- ZavWeakness.cpp

void compute_dragon_genus(int d, eyevalue* genus, int eye_to_exclude);  // 0 excludes none and also sets heye
// 0..1
float crude_dragon_weakness(int safety, const eyevalue* genus, int has_lunch, float moyo_value, float escape_route);
void compute_refined_dragon_weaknesses();
void compute_strategic_sizes();                                                  // stage 7
void set_strength_data(int color, signed char safe_stones[], float strength[]);  // color may be EMPTY
int dragon_weak(int pos);  // 1 without a record or with weakness above 0.40001
float dragon_weakness(int dr, int ignore_dead);
void show_dragons();  // trace

// --- ZavSurround.cpp

// 0 open, 1 surrounded, 2 weakly; a stone may be tried at apos
int compute_surroundings(int pos, int apos, int show_maps, int* surround_size);

// --- ZavDragonLife.cpp

void dragon_life_stage();  // the rest of make_dragons(0)

// --- ZavEyes.cpp

void make_domains(eye_data b_eye[], eye_data w_eye[], int owl_call);  // either map may be null
void partition_eyespaces(eye_data eye[], int color);
void propagate_eye(int origin, eye_data eye[]);
// count, can exceed max_dragons
int find_eye_dragons(int origin, eye_data eye[], int eye_color, int dragons[], int max_dragons);
void set_eyevalue(eyevalue* e, int a, int b, int c, int d);                 // in field order
int min_eye_threat(const eyevalue* e);                                      // first count
int min_eyes(const eyevalue* e);                                            // second
int max_eyes(const eyevalue* e);                                            // third
int max_eye_threat(const eyevalue* e);                                      // fourth
void add_eyevalues(const eyevalue* e1, const eyevalue* e2, eyevalue* sum);  // sum may be e1 or e2
int eye_move_urgency(const eyevalue* e);                                    // 0 when a move changes nothing
const char* eyevalue_to_string(const eyevalue* e);                          // static buffer
int is_eye_space(int pos);                                                  // 1 or 0, global maps
int is_proper_eye_space(int pos);
int is_marginal_eye_space(int pos);
int max_eye_value(int pos);
int is_halfeye(const half_eye_data heye[], int pos);
int is_false_eye(const half_eye_data heye[], int pos);

// --- ZavHalfEyes.cpp

// find_mask may be null; an eye space counts from 2 on
void find_half_and_false_eyes(int color, eye_data eye[], half_eye_data heye[], const int find_mask[]);
int obvious_false_eye(int pos, int color);  // color: owner of the eye

// --- ZavEyeShapes.cpp; an eye space is named by its origin

void compute_eyes(int pos, eyevalue* value, int* attack_point, int* defense_point, eye_data eye[], half_eye_data heye[],
                  int add_moves);
// 0 for a space that is too large to be played out; value not null
int read_eye_space(int origin, eyevalue* value, int* attack_point, int* defense_point, const eye_data eye[],
                   const half_eye_data heye[], int add_moves, int eyefilling_points[]);

// --- ZavEyeEstimate.cpp

// eyefilling_points may be null
void compute_eyes_pessimistic(int pos, eyevalue* value, int* pessimistic_min, int* attack_point, int* defense_point,
                              eye_data eye[], half_eye_data heye[], int eyefilling_points[]);
void print_eye_space(int origin, const eye_data eye[], const half_eye_data heye[]);  // trace

// --- ZavCombination.cpp

void combinations(int color);                       // adds reasons; level 0
void add_my_atari_atari_move(int pos, int size);    // reason 50
void add_your_atari_atari_move(int pos, int size);  // reason 52

// --- ZavCombinationMoves.cpp

void aa_attack_pattern_callback(int anchor, int color, pattern* p, int trans, void* data);  // for aa_attackpat_db

// --- ZavCombinationSearch.cpp

// one node
int do_atari_atari(int color, int* attack_point, int* defense_point, signed char defense_moves[], int last_friendly,
                   int save_verbose, int minsize, signed char goal[]);

// --- ZavCombinationBlunder.cpp

// argument order colour, move; defense_points may be null
int atari_atari_blunder_size(int color, int move, signed char defense_points[], const signed char safe_stones[]);
// colour, move
void mark_safe_stones(int color, int move, const signed char saved_dragons[], const signed char saved_worms[],
                      signed char safe_stones[]);

// --- ZavOwl.cpp

// Queries start at slot 0 of the owl stack: none may be called while another one, or a race reading, runs.
int owl_attack(int target, int* move, int* certain, int* kworm);              // code for the attacker
int owl_defend(int target, int* move, int* certain, int* kworm);              // code for the owner
int owl_does_attack(int move, int target, int* kworm);                        // code for the attacker
int owl_does_defend(int move, int target, int* kworm);                        // code for the owner
int owl_confirm_safety(int move, int target, int* killing_move, int* kworm);  // WIN, LOSS or 0
int owl_connection_defends(int move, int target1, int target2);               // WIN or 0

// --- ZavOwlThreats.cpp

int owl_substantial(int str);                                    // 1 or 0
int owl_threaten_attack(int target, int* move, int* followup);   // 1 or 0; level 0
int owl_threaten_defense(int target, int* move, int* followup);  // WIN or 0; level 0

// --- ZavOwlGoal.cpp

// dragon_ids may be null
void owl_setup_record(owl_data** owl, int target1, int target2, int move, int at_bottom, const int dragon_ids[]);
void owl_push_record(owl_data** owl);  // next slot, with copies
void owl_pop_record(owl_data** owl);   // back to parent, stack size - 1; after popgo
void owl_set_boundary(owl_data* owl);
void owl_set_escape_values(owl_data* owl);
void owl_extend_boundary(int move, owl_data* owl);  // after an attacker's move
// after an owner's move
void owl_add_to_goal(int move, int same_dragon, int lunch, owl_data* owl, int race,
                     const owl_pattern_match* pattern_data);
void mark_dragon(int pos, signed char marks[], signed char value);

// --- ZavOwlSearch.cpp

int do_owl_attack(int str, int* move, int* worm_index, owl_data* owl, int escape);  // code for the attacker
int do_owl_defend(int str, int* move, int* worm_index, owl_data* owl, int escape);  // code for the owner

// --- ZavOwlPatterns.cpp

// clears moves and list
void owl_collect_pattern_moves(matched_patterns_list_data* list, owl_move moves[], int color, owl_data* owl,
                               pattern_db* db);
// 1 when it wrote the next free entry; argument order list, colour, moves, cutoff, record
int owl_next_pattern_move(matched_patterns_list_data* list, int color, owl_move moves[], int cutoff, owl_data* owl);
void owl_release_pattern_list(int color, matched_patterns_list_data* list);  // before every return of the node
int owl_pattern_move_ok(int move, int color, pattern* p, int trans);         // 1 or 0, on current_owl_data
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

// --- ZavOwlLife.cpp

// 1 looks alive; opponent, eyemin, eyemax, eyefilling_points may be null
int owl_assess_life(owl_data* owl, owl_data* opponent, owl_move vital_moves[], const char** live_reason,
                    int attacker_side, eyevalue* probable_eyes, int* eyemin, int* eyemax, int eyefilling_points[]);
void owl_list_insert_move(owl_move moves[], int move, int value, const char* reason, int same_dragon, int lunch,
                          int escape, int defense_pos, int max_moves, const owl_pattern_match* pattern_data);
void owl_vital_pattern_found(int anchor, int color, pattern* p, int trans, void* moves);  // for owl_vital_apat_db
int owl_topological_eye(int pos, int color);                                              // pattern query; color unused
int vital_chain(int pos);                                                                 // pattern query

// --- ZavOwlLunch.cpp

void owl_scan_lunches(owl_data* owl);
void estimate_lunch_eye_value(int lunch, int* min, int* probable, int* max, int owl_variant);  // not null

// --- ZavRace.cpp

// color is bpos's; apos moves after the move (0: none); resulta: apos survives, resultb: bpos dies
void owl_analyze_semeai_after_move(int move, int color, int apos, int bpos, int* resulta, int* resultb,
                                   int* semeai_move, int owl, int* certain, int recompute_dragons);

// --- ZavSemeai.cpp

void semeai();  // races of the position; level 0

}  // namespace zavgo
