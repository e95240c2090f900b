#pragma once

#include "Pictures.h"

// Ways to look at the pictures without the app.
int MakeSheet(const std::vector<Picture>&, const Drawings&, const std::string& word, const std::string& file);
int MakeSheets(const std::vector<Picture>&, const Drawings&, const std::string& folder);  // for each group of the table
// A layout file has one thing a line, from back to front, in units from the middle of a 720 x 1280 screen, y down:
//   picture X Y PATH [SCALE [TINT]]        text X Y SIZE COLOUR left|centre|right WORDS...
int Compose(const std::vector<Picture>&, const Drawings&, const std::string& layout, const std::string& file);
int CheckContrast(const std::vector<Picture>&, const Drawings&);
