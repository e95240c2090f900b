#pragma once

#include "BadukAiEngine/Globals.h"

// The matchers that find patterns on the board, and what the functions of patterns may ask

namespace zavgo {

// --- PatternMatch.cpp

void transformation_init();  // start-up
// Calls back for each pattern of db that fits somewhere, and touches goal if there is one.
// color: WHITE, BLACK, MATCH_OWN_ANCHORS or MATCH_OTHER_ANCHORS
void matchpat_goal_anchor(pattern_callback callback, int color, pattern_db* db, void* data, signed char* goal,
                          int anchor_in_goal);
void prepare_plain_scan(int color);  // rewrites class_reject_mask

// --- PatternAutomaton.cpp

void build_spiral_order();  // start-up
void dfa_match_init();      // start-up
void prepare_dfa_scan(int color);
void scan_dfa_patterns(pattern_callback callback, int color, int anchor_color, pattern_db* db, void* data,
                       signed char* goal, int anchor_in_goal);

// --- CornerMatch.cpp

void corner_matchpat(corner_callback callback, int color, corner_db* db);

// --- OpeningBook.cpp

void fullboard_matchpat(fullboard_callback callback, int color, fullboard_pattern* book);  // odd board sizes, level 0

// --- ConnectionPatterns.cpp

void find_cuts();         // matches the cutting patterns of conn_db
void find_connections();  // matches the others
void connection_pattern_handler(int anchor, int color, pattern* p, int trans);  // shared by the two callbacks
// The callback for the cutting patterns of conn_db
void cut_pattern_callback(int anchor, int color, pattern* p, int trans, void* data);
void connection_pattern_callback(int anchor, int color, pattern* p, int trans, void* data);  // for conn_db, the others

// --- PatternHelpers.cpp

int disconnect_helper(int apos, int bpos);                  // 1 when they can be cut, which is added to cut_list
int distrust_tactics_helper(int str);                       // 1 when a capture that reading finds would not last
void amalgamate_most_valuable_helper(int a, int b, int c);  // joins b to the larger one of the dragons of a and c
// The opponent cuts the string at apos by a move at bpos, and the string extends. 1 if a move at cpos then captures one
// of the cutting stones.
int connect_and_cut_helper(int apos, int bpos, int cpos);
int connect_and_cut_helper2(int apos, int bpos, int cpos, int color);  // like the first, after a push at apos
int adjacent_to_stone_in_atari(int str);                               // 1 when a string beside it can be taken at once
int adjacent_to_defendable_stone_in_atari(int str);  // 1 when a string beside it can be taken or saved
int defend_against_atari_helper(int move, int str);  // values the atari that move prevents; 0 without one
// Gives a small value to the answer that is forced if the owner of cpos plays at apos and the opponent at bpos. Always
// returns 0.
int backfill_helper(int apos, int bpos, int cpos);
void backfill_replace(int move, int str);  // replaces move by the answer that str would need to an atari there
void test_attack_either_move(int move, int color, int worma, int wormb);  // a reason if only one can be saved then
int break_mirror_helper(int move, int color);                             // 1 for the centre when Black copies White
int finish_ko_helper(int str);                                            // 1 when str can take a ko beside it
int squeeze_ko_helper(int str);  // 1 when the opponent takes a ko by filling a liberty of str
int bent_four_helper(int str);   // 1 for four stones bent around a corner

// Named in pattern records
int jump_out_helper(pattern* p, int trans, int move, int color);        // the move leaves the own area
int jump_out_far_helper(pattern* p, int trans, int move, int color);    // the move leaves the own area for nobody's
int high_handicap_helper(pattern* p, int trans, int move, int color);   // the opponent has no stone yet
int reinforce_helper(pattern* p, int trans, int move, int color);       // the opponent has no living group
int throw_in_atari_helper(pattern* p, int trans, int move, int color);  // a sacrifice takes a liberty
int thrash_around_helper(pattern* p, int trans, int move, int color);   // White has no living group, and plays on
int cutstone2_helper(pattern* p, int trans, int move, int color);       // counts cuts for worm_data::cutstone2

int free_handicap_remaining_stones();  // these two only while handicap stones are placed freely
int free_handicap_total_stones();

}  // namespace zavgo
