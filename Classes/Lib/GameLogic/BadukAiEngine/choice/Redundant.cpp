/*
 * Runs a fixed table of rules over the reasons of one point and sets status bits on those that a
 * rule catches. A rule pairs up to eight reason types with a condition on the point and on the
 * reason's target. Nothing is taken off the list: code that adds up values has to look at the
 * bits, as the strategic sum does when it skips STRATEGICALLY_REDUNDANT. The conditions read worm,
 * dragon and move, so these must be filled in before the rules run.
 */
#include "BadukAiEngine/board/Board.h"
#include "BadukAiEngine/choice/Choice.h"
#include "BadukAiEngine/choice/Reasons.h"
#include "BadukAiEngine/life/Life.h"
#include "BadukAiEngine/reading/Reading.h"

// A move often has several reasons for the same gain. The redundant ones are marked here, so that the gain counts once.

namespace zavgo {

// Owl reasons are asked for by the origin of a group, so the string is mapped to its dragon first.
static int owl_reason_on_worm_dragon_known(int pos, int what) {
    return owl_move_reason_known(pos, dragon[what].origin);
}

// Equal sizes mean that the string is the whole group, so capturing or saving it settles the group
// too. If the string has 5 of the group's 7 stones, the result is 0 and the semeai reason keeps
// its value.
static int tactical_reason_on_whole_dragon_known(int pos, int what) {
    return worm[what].size == dragon[what].size &&
           (attack_move_reason_known(pos, what) || defense_move_reason_known(pos, what));
}

static int one_can_be_captured(const reason_pair& pair) {
    return worm[pair.target1].attack_codes[0] || worm[pair.target2].attack_codes[0];
}

// Here what is an index into either_data, not a point. Only a pair of two attacks can be
// redundant.
static int either_move_redundant(int, int what) {
    const reason_pair& pair = either_data[what];
    return pair.reason1 == REASON_ATTACK && pair.reason2 == REASON_ATTACK && one_can_be_captured(pair);
}

static int all_move_redundant(int, int what) {
    const reason_pair& pair = all_data[what];
    return pair.reason1 == REASON_DEFEND && pair.reason2 == REASON_DEFEND && one_can_be_captured(pair);
}

static int inessential_dragon(int, int what) { return dragon_record(what).safety == INESSENTIAL; }
static int inessential_string(int pos, int what) { return inessential_dragon(pos, what) || worm[what].inessential; }
// Contact with a living stone is enough to keep the reason of an unsafe move. The colour comes
// from current_color, which must be set before the rules run.
static int unsafe_move(int pos, int) { return !move[pos].safety && !adjacent_to_nondead_stone(pos, current_color); }
// A group that is not critical still keeps its owl reasons while the string at the target can be
// captured.
static int dragon_not_critical(int, int what) {
    return dragon[what].status != CRITICAL && worm[what].attack_codes[0] == 0;
}

// Rules that set only TERRITORY_REDUNDANT leave the strategic part of the reason in force.
const int BOTH = TERRITORY_REDUNDANT | STRATEGICALLY_REDUNDANT;

static const struct discard_rule {
    int kinds[8];  // 0: none
    int (*condition)(int pos, int what);
    int flags;
    const char* trace_text;
} discard_rules[] = {
    {{ATTACK_MOVE, ATTACK_MOVE_GOOD_KO, ATTACK_MOVE_BAD_KO, ATTACK_THREAT_MOVE, DEFENSE_MOVE, DEFENSE_MOVE_GOOD_KO,
      DEFENSE_MOVE_BAD_KO, DEFENSE_THREAT_MOVE},
     owl_reason_on_worm_dragon_known,
     TERRITORY_REDUNDANT,
     "  %1m: 0.0 - (threat of) attack/defense of %1m (owl attack/defense as well)\n"},
    {{SEMEAI_MOVE, SEMEAI_THREAT},
     owl_move_reason_known,
     BOTH,
     "  %1m: 0.0 - (threat to) win semeai involving %1m (owl move as well)\n"},
    {{SEMEAI_MOVE, SEMEAI_THREAT},
     tactical_reason_on_whole_dragon_known,
     BOTH,
     "  %1m: 0.0 - (threat to) win semeai involving %1m (tactical move as well)\n"},
    {{EITHER_MOVE},
     either_move_redundant,
     BOTH,
     "  %1m: 0.0 - 'attack either' is redundant at %1m (direct att./def. as well)\n"},
    {{ALL_MOVE},
     all_move_redundant,
     BOTH,
     "  %1m: 0.0 - 'defend both' is redundant at %1m (direct att./def. as well)\n"},
    {{ATTACK_THREAT_MOVE, DEFENSE_THREAT_MOVE},
     inessential_string,
     TERRITORY_REDUNDANT,
     "  %1m: 0.0 - attack/defense threat of %1m (inessential)\n"},
    {{OWL_ATTACK_THREAT_MOVE, OWL_UNCERTAIN_DEFENSE_MOVE},
     inessential_dragon,
     BOTH,
     "  %1m: 0.0 - (uncertain) owl attack/defense of %1m (inessential)\n"},
    {{ATTACK_MOVE, ATTACK_MOVE_GOOD_KO, ATTACK_MOVE_BAD_KO, DEFENSE_MOVE, DEFENSE_MOVE_GOOD_KO, DEFENSE_MOVE_BAD_KO},
     unsafe_move,
     BOTH,
     "  %1m: 0.0 - tactical move vs %1m (unsafe move)\n"},
    {{OWL_ATTACK_MOVE, OWL_ATTACK_MOVE_GOOD_KO, OWL_ATTACK_MOVE_BAD_KO, OWL_DEFENSE_MOVE, OWL_DEFENSE_MOVE_GOOD_KO,
      OWL_DEFENSE_MOVE_BAD_KO},
     dragon_not_critical,
     BOTH,
     "  %1m: 0.0 - owl move vs %1m (non-critical)\n"},
};

void discard_redundant_move_reasons(int pos) {
    for (const discard_rule& rule : discard_rules) {
        for (move_reason& r : reasons_of(pos)) {
            if (std::find(rule.kinds, rule.kinds + 8, r.type) == rule.kinds + 8 || !rule.condition(pos, r.what))
                continue;
            // Bits are added, so a reason caught by several rules keeps the flags of all of them.
            r.status |= rule.flags;
            // Reasons about pairs hold an index, so the trace names the first target of the pair
            // instead.
            const int target = r.type == EITHER_MOVE ? either_data[r.what].target1
                               : r.type == ALL_MOVE  ? all_data[r.what].target1
                                                     : r.what;
            DEBUG_func(TRACE_REASONS, rule.trace_text, pos, target);
        }
    }
}

}  // namespace zavgo
