#include "../ZavServices.h"

namespace zavgo {

// Stand-ins until this file is written

void find_cuts() {}
void find_connections() {}
void connection_pattern_handler(int, int, pattern*, int) {}
void cut_pattern_callback(int, int, pattern*, int, void*) {}
void connection_pattern_callback(int, int, pattern*, int, void*) {}
int disconnect_helper(int, int) { return 0; }
int distrust_tactics_helper(int) { return 0; }
void amalgamate_most_valuable_helper(int, int, int) {}
int connect_and_cut_helper(int, int, int) { return 0; }
int connect_and_cut_helper2(int, int, int, int) { return 0; }
int adjacent_to_stone_in_atari(int) { return 0; }
int adjacent_to_defendable_stone_in_atari(int) { return 0; }
int defend_against_atari_helper(int, int) { return 0; }
int backfill_helper(int, int, int) { return 0; }
void backfill_replace(int, int) {}
void test_attack_either_move(int, int, int, int) {}
int break_mirror_helper(int, int) { return 0; }
int finish_ko_helper(int) { return 0; }
int squeeze_ko_helper(int) { return 0; }
int bent_four_helper(int) { return 0; }
int jump_out_helper(pattern*, int, int, int) { return 0; }
int jump_out_far_helper(pattern*, int, int, int) { return 0; }
int high_handicap_helper(pattern*, int, int, int) { return 0; }
int reinforce_helper(pattern*, int, int, int) { return 0; }
int throw_in_atari_helper(pattern*, int, int, int) { return 0; }
int thrash_around_helper(pattern*, int, int, int) { return 0; }
int cutstone2_helper(pattern*, int, int, int) { return 0; }

}  // namespace zavgo
