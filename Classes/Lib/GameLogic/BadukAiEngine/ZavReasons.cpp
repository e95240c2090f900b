/*
 * Accepts the calls that report reasons and values for moves and keeps nothing from them: the add,
 * set, register and remove functions have empty bodies. The queries are therefore independent of
 * call order and answer 0 even for a move that was just reported. No state is shared between the
 * functions, so clearing has nothing to undo. The two functions that list saved stones do write to
 * the caller's memory, and they hand back a map without marks.
 */
#include <algorithm>

#include "ZavServices.h"

namespace zavgo {

// Stand-ins until this file is written

void clear_move_reasons() {}
void add_move_reason(int, int, int) {}
void add_attack_move(int, int, int) {}
void add_defense_move(int, int, int) {}
void add_attack_threat_move(int, int, int) {}
void add_defense_threat_move(int, int, int) {}
void add_owl_attack_move(int, int, int, int) {}
void add_owl_defense_move(int, int, int) {}
void add_loss_move(int, int, int) {}
void add_owl_attack_threat_move(int, int, int) {}
void add_owl_defense_threat_move(int, int, int) {}
void add_owl_prevent_threat_move(int, int) {}
void add_owl_uncertain_attack_move(int, int) {}
void add_owl_uncertain_defense_move(int, int) {}
void add_strategical_attack_move(int, int) {}
void add_strategical_defense_move(int, int) {}
void add_semeai_move(int, int) {}
void add_semeai_threat(int, int) {}
void add_potential_semeai_attack(int, int, int) {}
void add_potential_semeai_defense(int, int, int) {}
void add_potential_semeai_move(int, int, int, int) {}
void add_expand_territory_move(int) {}
void add_expand_moyo_move(int) {}
void add_invasion_move(int) {}
void add_antisuji_move(int) {}
void add_connection_move(int, int, int) {}
void add_cut_move(int, int, int) {}
void add_either_move(int, int, int, int, int) {}
void add_all_move(int, int, int, int, int) {}
// Gives 0 for each pair, also for one that was just passed to add_connection_move, so the result
// can't serve as a unique number for a pair.
int find_connection(int, int) { return 0; }
int set_minimum_move_value(int, float) { return 0; }
void set_maximum_move_value(int, float) {}
void set_minimum_territorial_value(int, float) {}
void set_maximum_territorial_value(int, float) {}
void add_followup_value(int, float) {}
void add_reverse_followup_value(int, float) {}
void add_shape_value(int, float) {}
void scale_randomness(int, float) {}
void add_worthwhile_threat_move(int) {}
int move_reason_known(int, int, int) { return 0; }
int attack_move_reason_known(int, int) { return 0; }
int defense_move_reason_known(int, int) { return 0; }
int owl_attack_move_reason_known(int, int) { return 0; }
int owl_defense_move_reason_known(int, int) { return 0; }
int owl_move_reason_known(int, int) { return 0; }
int semeai_move_reason_known(int, int) { return 0; }
int is_antisuji_move(int) { return 0; }
// The count of 0 goes with an array that is left unwritten, so the caller must not read an entry
// beyond the returned count.
int get_attack_threats(int, int, int[]) { return 0; }
int get_biggest_owl_target(int) { return 0; }
void remove_attack_threat_move(int, int) {}
void add_lunch(int, int) {}
void add_replacement_move(int, int, int) {}
void register_known_safe_move(int) {}
int is_known_safe_move(int) { return 0; }
void register_good_attack_threat(int, int) {}
int is_known_good_attack_threat(int, int) { return 0; }
int list_move_reasons(FILE*, int) { return 0; }
// Overwrites POINT_LIMIT entries, so the buffer must be at least that long; it may be
// uninitialised on entry, and old marks in it are lost.
void get_saved_worms(int, signed char saved[]) { std::fill_n(saved, POINT_LIMIT, 0); }
void get_saved_dragons(int, signed char saved[]) { std::fill_n(saved, POINT_LIMIT, 0); }
// Unlike the two functions above, this leaves the caller's arrays exactly as they were, so they
// must be initialised beforehand.
void mark_changed_string(int, signed char[], float[], int) {}
void mark_changed_dragon(int, int, int, int, int, signed char[], float[], float*) {}

}  // namespace zavgo
