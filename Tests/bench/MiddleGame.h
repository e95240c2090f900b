#pragma once

#include <random>
#include <vector>

#include "boards/DrawnPosition.h"

// Positions to measure the move generator on

// Stones at random, none of them in atari when it was played
inline std::vector<int> SetMiddleGame(int lines, int moves, int level) {
    using namespace zavgo;
    StartGenerator();
    set_level(level);
    set_depth_values(level, 0);
    zavgo_clear_board(lines);
    std::mt19937 random(19);
    for (int i = 0; i < moves; i++) {
        const int color = i % 2 ? WHITE : BLACK;
        int pos;
        do {
            pos = point_at(static_cast<int>(random() % lines), static_cast<int>(random() % lines));
        } while (board[pos] != EMPTY || !is_allowed_move(pos, color) || is_self_atari(pos, color));
        play_move(pos, color);
    }
    std::vector<int> strings;
    for (int pos = 21; pos < POINT_LIMIT; pos++) {
        if (IS_STONE(board[pos]) && find_origin(pos) == pos) strings.push_back(pos);
    }
    return strings;
}

inline void ForgetReadings() {
    zavgo::reading_cache_clear();
    zavgo::reading_cache.used = 0;
}
