#pragma once

#include <bit>
#include <cstddef>
#include <cstdint>
#include <vector>

#include "BadukAiEngine/Globals.h"

namespace zavgo {

// Finds out which patterns of a database may lie at a stone, and in which views. All are tested at once, one bit each.
// The question has six parts: the four rows of the window around the anchor, the anchor's row and its column. For each
// part and each answer to it, a set of bits is made beforehand. A view that is in all six sets is worth a closer look.
class PatternSieve {
public:
    // Takes the patterns with this kind of anchor. They must already be stretched to the present board.
    PatternSieve(pattern* table, int anchor_kind);

    // Calls visit(pattern, symmetry), in the order of the table, for each view whose prefilter accepts the window. With
    // on_board_only, its rectangle must also lie on the board.
    template <class Visit>
    void Sift(unsigned window, int row, int column, bool on_board_only, Visit visit) const {
        const Bits *a = Set(window >> 24), *b = Set(256 + (window >> 16 & 255)), *c = Set(512 + (window >> 8 & 255)),
                   *d = Set(768 + (window & 255));
        const Bits *rows = on_board_only ? Set(ROW_SETS + row) : a,
                   *columns = on_board_only ? Set(COLUMN_SETS + column) : a;
        for (std::size_t i = 0; i < m_words; i++) {
            for (Bits left = a[i] & b[i] & c[i] & d[i] & rows[i] & columns[i]; left; left &= left - 1) {
                const View& view = m_views[64 * i + std::countr_zero(left)];
                visit(view.record, view.trans);
            }
        }
    }

private:
    using Bits = std::uint64_t;
    struct View {
        pattern* record;
        int trans;
    };
    static constexpr unsigned MOST_LINES = 19, ROW_SETS = 4 * 256, COLUMN_SETS = ROW_SETS + MOST_LINES,
                              SETS = COLUMN_SETS + MOST_LINES;

    const Bits* Set(unsigned set) const { return m_sets.data() + set * m_words; }
    void Enter(std::size_t view);

    std::vector<View> m_views;
    std::size_t m_words;  // of one set
    std::vector<Bits> m_sets;
};

// Two opposite corners of a pattern's rectangle under a symmetry, seen from the anchor
struct PatternRange {
    int row1, column1, row2, column2;
};
PatternRange range_of(const pattern* p, int trans);

}  // namespace zavgo
