#pragma once

#include <string>
#include <vector>

#include "boards/Generator.h"

// Somebody who chooses moves in the position on the move generator's board: the generator at some level, perhaps with
// patterns taken away, a search by random games, or chance.
struct Player {
    enum Kind { kGenerator, kSearch, kRandom };

    std::string name;
    Kind kind = kGenerator;
    int strength = 0;  // the level, or the number of random games a move
    bool joseki = true;
    std::vector<zavgo::pattern_db*> missing;
    std::vector<zavgo::pattern*> missing_patterns;

    bool Read(const std::string& text);  // false when it names nobody
    bool IsWholeGenerator() const {
        return kind == kGenerator && joseki && missing.empty() && missing_patterns.empty();
    }
    int Choose(int color);
    void Forget();  // what he has read at earlier moves

private:
    // The generator's caches of readings. Each player has his own, or the weaker would use what the stronger has read.
    std::vector<std::vector<zavgo::persistent_cache_entry>> m_Memory;

    void Recall();
    void Remember();
};
