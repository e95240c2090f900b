#pragma once

#include "BadukAiEngine/Globals.h"

// The matchers that find patterns on the board, and what the functions of patterns may ask

namespace zavgo {

// --- PatternMatch.cpp

void transformation_init();  // start-up
// color WHITE, BLACK, MATCH_OWN_ANCHORS or MATCH_OTHER_ANCHORS; goal may be null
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
// for conn_db, cutting patterns only
void cut_pattern_callback(int anchor, int color, pattern* p, int trans, void* data);
void connection_pattern_callback(int anchor, int color, pattern* p, int trans, void* data);  // for conn_db, the others

// --- PatternHelpers.cpp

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
int free_handicap_remaining_stones();  // both only while handicap stones are placed freely
int free_handicap_total_stones();

}  // namespace zavgo
