#pragma once

#include "BadukAiEngine/board/Board.h"
#include "BadukAiEngine/board/Clocks.h"
#include "BadukAiEngine/life/Life.h"
#include "BadukAiEngine/reading/Reading.h"

// What the questions about groups and the searches behind them share

namespace zavgo {

// While an object of this class exists, trial moves are not counted: tactical readings and pattern matchers are not
// moves of the search that uses them.
class UncountedMoves {
public:
    UncountedMoves() { count_variations = 0; }
    ~UncountedMoves() { count_variations = m_saved; }
    UncountedMoves(const UncountedMoves&) = delete;
    UncountedMoves& operator=(const UncountedMoves&) = delete;

private:
    int m_saved = count_variations;
};

// Shape moves from one of the databases, found when they are asked for
class OwlShapeMoves {
public:
    owl_move moves[OWL_MOVES];

    explicit OwlShapeMoves(int color) : m_color(color) { m_list.initialized = 0; }
    ~OwlShapeMoves() { owl_release_pattern_list(m_color, &m_list); }
    OwlShapeMoves(const OwlShapeMoves&) = delete;
    OwlShapeMoves& operator=(const OwlShapeMoves&) = delete;

    void Collect(owl_data* owl, pattern_db* db) { owl_collect_pattern_moves(&m_list, moves, m_color, owl, db); }
    bool FindNext(owl_data* owl) { return owl_next_pattern_move(&m_list, m_color, moves, 1, owl); }

private:
    int m_color;
    matched_patterns_list_data m_list;
};

inline void give(int* output, int value) {
    if (output) *output = value;
}

const owl_move NO_OWL_MOVE = {0, -1, nullptr, 2, 0, 0, 0, {}, nullptr};

// Returns the record in a slot of the owl stack, and makes that slot the top
owl_data* owl_record_at(int slot);
inline bool owl_stack_is_full() { return owl_stack_size >= OWL_STACK_ROOM - 2; }

// Whether the group can run away. owl_has_escaped says no for the first moves of a search, so that they are read.
bool owl_can_escape(const owl_data* owl);
inline bool owl_has_escaped(const owl_data* owl) { return stackp >= 3 && owl_can_escape(owl); }

// The eyes that a group gains by capturing a lunch
struct LunchEyes {
    int min, probable, max;
};
LunchEyes owl_lunch_eye_value(int lunch, const owl_data* owl);

// A record for a query that asks about the dragons at one or two targets
owl_data* set_up_query(int target1, int target2, int move);
// Like set_up_query, with a first look at the group's eyes, for searches that begin on the board as it stands
owl_data* set_up_query_with_eyes(int target);

}  // namespace zavgo
