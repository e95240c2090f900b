/*
 * Fills the bit sets in which a view, a pattern under one symmetry, is looked up. The constructor
 * numbers the views in table order and then enters each into the sets of window rows and anchor
 * lines that it accepts.
 */
#include "BadukAiEngine/patterns/PatternSieve.h"

#include "BadukAiEngine/patterns/PatternPlacement.h"

namespace zavgo {

PatternRange range_of(const pattern* p, int trans) {
    const int* m = transformation2[trans];
    // The corners are not sorted: under symmetry 2, rows -1 to 2 become 1 to -2.
    return {m[0] * p->row_min + m[1] * p->col_min, m[2] * p->row_min + m[3] * p->col_min,
            m[0] * p->row_max + m[1] * p->col_max, m[2] * p->row_max + m[3] * p->col_max};
}

PatternSieve::PatternSieve(pattern* table, int anchor_kind) {
    for (pattern* p = table; p->patn; p++) {
        for (int t = 0; t < 8; t++) {
            if (p->anchor_kind == anchor_kind && symmetries_of(p) >> t & 1) m_views.push_back({p, t});
        }
    }
    // Rounded up, so 65 views take two words.
    m_words = (m_views.size() + 63) / 64;
    m_sets.resize(SETS * m_words);
    for (std::size_t view = 0; view < m_views.size(); view++) Enter(view);
}

void PatternSieve::Enter(std::size_t view) {
    const auto [p, t] = m_views[view];
    const auto enter = [&](unsigned set) { m_sets[set * m_words + view / 64] |= Bits{1} << view % 64; };
    for (unsigned row = 0; row < 4; row++) {
        const unsigned shift = 24 - 8 * row;
        const unsigned mask = p->prefilter_mask[t] >> shift & 255, value = p->prefilter_value[t] >> shift & 255;
        for (unsigned stones = 0; stones < 256; stones++) {
            // Bits outside the mask are free: a row with mask 0 and value 0 enters all 256 sets.
            if ((stones & mask) == value) enter(256 * row + stones);
        }
    }
    const PatternRange range = range_of(p, t);
    for (int line = 0; line < board_size; line++) {
        if (ON_BOARD2(line + range.row1, line + range.row2)) enter(ROW_SETS + line);
        if (ON_BOARD2(line + range.column1, line + range.column2)) enter(COLUMN_SETS + line);
    }
}

}  // namespace zavgo
