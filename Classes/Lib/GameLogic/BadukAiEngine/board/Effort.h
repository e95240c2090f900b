#pragma once

#include <algorithm>
#include <limits>

// Every search has a limit of its own, but a board full of fights asks for any number of searches. So a whole move has
// a limit too, far above what games need. It counts work, not time: the same position gives the same move everywhere.

namespace zavgo {

const long long ENDLESS_EFFORT = std::numeric_limits<long long>::max();
const int OWL_NODE_EFFORT = 30;  // a look at a group's eyes; a trial move is 1, and takes about a microsecond

inline long long effort_spent, effort_limit = ENDLESS_EFFORT;
inline int mandated_effort_limit = -1;

enum haste_stage {
    UNHURRIED,
    HURRIED,      // from the limit on: searches get a quarter of their nodes, and nothing is remembered for later moves
    OUT_OF_TIME,  // from one and a half times: groups, races, combinations and break-ins are not read any more
    EXHAUSTED     // from twice the limit: strings are read along one line only
};

inline haste_stage haste() {
    if (effort_spent < effort_limit) return UNHURRIED;
    return static_cast<haste_stage>(std::min<long long>(2 * effort_spent / effort_limit - 1, EXHAUSTED));
}

// What a search may use of its node limit
inline int allowed_nodes(int limit) { return haste() == UNHURRIED ? limit : haste() == HURRIED ? limit / 4 : 0; }

// The limit holds for as long as this lives.
class EffortLimit {
public:
    explicit EffortLimit(int level) {
        effort_spent = 0;
        effort_limit = mandated_effort_limit > 0 ? mandated_effort_limit : 600000 + 300000LL * level;
    }
    ~EffortLimit() { effort_limit = ENDLESS_EFFORT; }
    EffortLimit(const EffortLimit&) = delete;
    EffortLimit& operator=(const EffortLimit&) = delete;
};

}  // namespace zavgo
