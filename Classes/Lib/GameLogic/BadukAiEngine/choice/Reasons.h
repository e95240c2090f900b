#pragma once

#include <algorithm>

#include "BadukAiEngine/board/Board.h"

// What the files that choose a move share

namespace zavgo {

// The reasons of a point in list order, including those that are added during the loop
class reasons_of {
public:
    explicit reasons_of(int pos) : m_slots(zavgo::move[pos].reason) {}

    class iterator {
    public:
        iterator(const int* slot, const int* end) : m_slot(slot), m_end(end) {}
        move_reason& operator*() const { return move_reasons[*m_slot]; }
        move_reason* operator->() const { return &move_reasons[*m_slot]; }
        iterator& operator++() {
            m_slot++;
            return *this;
        }
        bool operator!=(const iterator&) const { return m_slot != m_end && *m_slot >= 0; }

    private:
        const int *m_slot, *m_end;
    };
    iterator begin() const { return {m_slots, m_slots + REASONS_PER_POINT}; }
    iterator end() const { return {m_slots + REASONS_PER_POINT, m_slots + REASONS_PER_POINT}; }

private:
    const int* m_slots;
};

inline bool has_reason(int pos) { return zavgo::move[pos].reason[0] >= 0; }

// Moves of tactics and of life and death come in three forms: sure, by a good ko, by a bad ko.
inline bool is_form_of(int type, int sure_kind) {
    return type == sure_kind || type == sure_kind + 2 || type == sure_kind + 4;
}
inline bool is_attack(int type) { return is_form_of(type, ATTACK_MOVE); }
inline bool is_defense(int type) { return is_form_of(type, DEFENSE_MOVE); }
inline bool is_owl_attack(int type) { return is_form_of(type, OWL_ATTACK_MOVE); }
inline bool is_owl_defense(int type) { return is_form_of(type, OWL_DEFENSE_MOVE); }

inline dragon_data2& dragon_record(int pos) { return dragon2[dragon[pos].id]; }
inline bool is_one_of(int value, std::initializer_list<int> values) {
    return std::find(values.begin(), values.end(), value) != values.end();
}
inline bool starts_dragon(int pos) { return IS_STONE(board[pos]) && dragon[pos].origin == pos; }

// Whether fn holds for one of a dragon's neighbours, given by their origins; color EMPTY asks about both colours
template <class Function>
bool any_neighbor_dragon(int pos, int color, Function fn) {
    const dragon_data2& d = dragon_record(pos);
    return std::any_of(d.neighbors, d.neighbors + d.num_neighbors, [&](int id) {
        const int neighbor = dragon2[id].origin;
        return (color == EMPTY || dragon[neighbor].color == color) && fn(neighbor);
    });
}

// Reasons.cpp: whether an own group next to dr is in danger and the move does not save it. Attacking dr would lose that
// group.
bool leaves_neighbor_in_danger(int move, int color, int dr);

// Strategic.cpp: the groups that a move strengthens or weakens, less the price of an invasion
float strategical_value(int pos, int color, float our_score, bool thrashes);

// ChangedStones.cpp: what the move loses elsewhere, with the stones that its reasons save taken as safe
float blunder_size_with_reasons(int pos, int color);

}  // namespace zavgo
