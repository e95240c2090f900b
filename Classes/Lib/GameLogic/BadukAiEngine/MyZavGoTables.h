#pragma once

#include <array>
#include <functional>
#include <vector>

#include "MyZavGoEngine.h"

namespace zavgo {

// The seven tables that the generator starts with, unpacked from the assets. They must stay in memory while it runs.
class StartTables {
public:
    using Reader = std::function<std::vector<unsigned char>(const char* name)>;

    // Calls read for "ai_01.dat" to "ai_07.dat". It returns the bytes of the file, or none if the file is missing.
    // False if one of the last four is missing or broken: then the generator must not be started. It can do without the
    // first three.
    bool Unpack(const Reader& read);
    ZAVGO_INIT_POINTER Pointers() const;

private:
    std::array<std::vector<unsigned int>, 3> m_weights;  // for random games, which are switched off
    std::array<std::vector<unsigned int>, 4> m_automata;
};

// Starts the generator for a host that plays every game to its end: it uses its opening books, never resigns, and
// counts without komi. The tables are unpacked once and kept. False if Unpack fails.
bool start_zavgo(const StartTables::Reader& read, float memory, unsigned seed);

}  // namespace zavgo
