#pragma once

#include <iosfwd>

#include "Goban.h"

// What count_books learns from recorded games

namespace books {

using Games = std::vector<games::Record>;

// The move generator's opening book
void CountOpenings(const Games& games, std::ostream& out);

// The move generator's corner patterns, except those that `drawn_file` holds already
void CountCorners(const Games& professionals, const Games& amateurs, const std::string& drawn_file, std::ostream& out);

// The lines of the book that players study
void CountJoseki(const Games& professionals, std::ostream& out);

}  // namespace books
