#pragma once

#include "BadukAiEngine/analysis/Analysis.h"
#include "BadukAiEngine/board/Board.h"
#include "BadukAiEngine/choice/Choice.h"
#include "BadukAiEngine/life/Life.h"
#include "BadukAiEngine/patterns/Matchers.h"
#include "BadukAiEngine/reading/Reading.h"

// Words that conditions and actions of patterns may use, beside the functions of the move generator. The worm records
// describe the real board, so while reading, the answers are read anew.

namespace zavgo {

// how well the string can be captured
inline int attack_code(int str) { return stackp == 0 ? worm[str].attack_codes[0] : attack(str, nullptr); }
// how well it can be saved
inline int defence_code(int str) { return stackp == 0 ? worm[str].defense_codes[0] : find_defense(str, nullptr); }

inline influence_data* own_influence(int own) {
    return own == WHITE ? &initial_white_influence : &initial_black_influence;
}
// the record that most patterns read
inline influence_data* opponent_influence(int own) { return own_influence(OTHER_COLOR(own)); }

// The owner of a point by the opponent's influence
inline int moyo(int own, int pos) { return whose_moyo(opponent_influence(own), pos); }
inline int area(int own, int pos) { return whose_area(opponent_influence(own), pos); }
inline int territory(int own, int pos) { return whose_territory(opponent_influence(own), pos); }
// The owner of a point by the own influence
inline int own_moyo(int own, int pos) { return whose_moyo(own_influence(own), pos); }
inline int own_area(int own, int pos) { return whose_area(own_influence(own), pos); }
inline int own_territory(int own, int pos) { return whose_territory(own_influence(own), pos); }

// whether strings of this colour can be cut there
inline int cut_mark(int pos, int color) { return cutting_points[pos] & color; }

// What is known of the whole dragon. A dragon without a record counts as weak, and its status as not read.
inline const dragon_data2& dragon2_at(int pos) {
    static const dragon_data2 NOTHING_KNOWN = [] {
        dragon_data2 d = {};
        d.weakness = 1.0f;
        d.safety = d.owl_status = d.owl_threat_status = UNCHECKED;
        return d;
    }();
    const int id = dragon[pos].id;
    return id >= 0 && id < number_of_dragons ? dragon2[id] : NOTHING_KNOWN;
}

// whether the move kills the dragon or threatens to
inline int owl_threat(int move, int pos) {
    const dragon_data2& d = dragon2_at(pos);
    return (d.owl_status == CRITICAL && d.owl_attack_point == move) ||
           (d.owl_threat_status == CAN_THREATEN_ATTACK &&
            (d.owl_attack_point == move || d.owl_2nd_attack_point == move));
}

// whether no string next to this one can be captured
inline int neighbours_safe(int str) {
    int adj[STRING_LIST_ROOM];
    const int count = chainlinks(str, adj);
    for (int i = 0; i < count; i++) {
        if (attack_code(adj[i]) != 0) return 0;
    }
    return 1;
}

}  // namespace zavgo
