#pragma once

#include <array>
#include <functional>
#include <vector>

#include "MyZavGoEngine.h"

namespace zavgo {

// The seven tables that the generator starts with, unpacked from the assets. They must stay for as long as it runs.
class StartTables {
public:
    using Reader = std::function<std::vector<unsigned char>(const char* name)>;

    // Calls read with "ai_01.dat" to "ai_07.dat" for the bytes of each, none when it is missing. False when one of the
    // last four is missing or broken; the generator must not be started then. It does without the first three.
    bool Unpack(const Reader& read);
    ZAVGO_INIT_POINTER Pointers() const;

private:
    std::array<std::vector<unsigned int>, 3> m_weights;  // of random games, which are switched off
    std::array<std::vector<unsigned int>, 4> m_automata;
};

// Starts the generator for a host that plays every game to its end: with its books and without komi. The tables are
// unpacked once and kept. False as Unpack says.
bool start_zavgo(const StartTables::Reader& read, float memory, unsigned seed);

}  // namespace zavgo
