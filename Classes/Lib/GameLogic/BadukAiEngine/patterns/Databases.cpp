/*
 * Defines the pattern databases with contents that make the matchers find nothing, yet can be
 * scanned without a special case.
 */
#include "../ZavGlobals.h"

namespace zavgo {

// Empty databases until there are patterns

static pattern no_patterns[1];

// The single zeroed record has no patn, which ends a loop over the table at once.
pattern_db pat_db = {-1, 0, no_patterns, nullptr};
pattern_db fusekipat_db = {-1, 0, no_patterns, nullptr};
pattern_db endpat_db = {-1, 0, no_patterns, nullptr};
pattern_db barrierspat_db = {-1, 0, no_patterns, nullptr};
pattern_db influencepat_db = {-1, 0, no_patterns, nullptr};
pattern_db defpat_db = {-1, 0, no_patterns, nullptr};
pattern_db attpat_db = {-1, 0, no_patterns, nullptr};
pattern_db conn_db = {-1, 0, no_patterns, nullptr};
pattern_db owl_defendpat_db = {-1, 0, no_patterns, nullptr};
pattern_db owl_attackpat_db = {-1, 0, no_patterns, nullptr};
pattern_db owl_vital_apat_db = {-1, 0, no_patterns, nullptr};
pattern_db aa_attackpat_db = {-1, 0, no_patterns, nullptr};
// Without a state table, scan_dfa_patterns returns before it looks at the board.
pattern_dfa dfa_owl_defendpat = {"owl_defendpat", nullptr, nullptr};
pattern_dfa dfa_owl_attackpat = {"owl_attackpat", nullptr, nullptr};
pattern_dfa dfa_owl_vital_apat = {"owl_vital_apat", nullptr, nullptr};
pattern_dfa dfa_aa_attackpat = {"aa_attackpat", nullptr, nullptr};
// With top_count at 0, corner_matchpat has no first stone to try.
corner_db joseki_db = {};
// The missing pattern_name ends the book at its first record.
fullboard_pattern fuseki19[1] = {};

}  // namespace zavgo
