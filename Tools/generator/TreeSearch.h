#pragma once

#include <optional>

#include "Opponent/RandomBoard.h"

// A sparring partner that knows neither groups nor territory: it plays random games and follows the moves that did well
// in them. Its mistakes are not those of the move generator. So it punishes moves that go unpunished when two levels of
// the generator play each other. It plays for points, not only to win.
struct SearchResult {
    int move = 0;                            // 0 when no move gains anything
    double lead = 0;                         // of Black after that move, on the board and without komi
    double black[RandomBoard::kCells] = {};  // for every point, from 1 when it ends as Black's to -1 as White's
};

SearchResult SearchTree(const RandomBoard& board, int color, int games, unsigned seed);

// Searches the position of the game that the move generator has recorded, after one more move if one is given.
SearchResult SearchGame(int color, int games, std::optional<int> after = {});
