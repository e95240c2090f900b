#pragma once

#include <string>
#include <vector>

#include "boards/Generator.h"

// Chooses moves in the position on the move generator's board: by the generator at some level, perhaps without some of
// its patterns, by a search with random games, or by chance.
struct Player {
    enum Kind { kGenerator, kSearch, kRandom };

    std::string name;
    Kind kind = kGenerator;
    int strength = 0;  // the level, or the number of random games for each move
    bool joseki = true;
    std::vector<zavgo::pattern_db*> missing;
    std::vector<zavgo::pattern*> missing_patterns;

    bool Read(const std::string& text);  // false if there is no such player
    bool IsWholeGenerator() const {
        return kind == kGenerator && joseki && missing.empty() && missing_patterns.empty();
    }
    int Choose(int color);
    void Forget();  // forgets what was read for earlier moves

private:
    // The generator's caches of readings. Each player has separate ones: otherwise the weaker player would use what the
    // stronger one has read.
    std::vector<std::vector<zavgo::persistent_cache_entry>> m_Memory;

    void Recall();
    void Remember();
};
