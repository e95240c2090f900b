#pragma once

#include "Goban.h"

// Lines of the joseki book. They lie in the upper left corner, and Black begins.

namespace books {

using Line = std::vector<Point>;

inline Stone MoverOf(size_t move) { return move % 2 ? kWhite : kBlack; }

inline Line Mirrored(Line line) {
    std::ranges::transform(line, line.begin(), Swapped);
    return line;
}

// "33 52 25": column and row of each move
inline Line ReadLine(const std::string& text) {
    Line line;
    std::istringstream words(text);
    for (std::string word; words >> word;) {
        if (word.size() != 2 || word.find_first_not_of("012345678") != std::string::npos) {
            throw std::runtime_error("no point of the corner: " + word);
        }
        line.push_back({word[0] - '0', word[1] - '0'});
    }
    return line;
}

inline std::string Digits(const Line& line, size_t moves) {
    std::string text;
    for (size_t i = 0; i < moves; ++i) {
        text += (i ? " " : "") + std::to_string(line[i].column) + std::to_string(line[i].row);
    }
    return text;
}

// --- MoveNames.cpp: comments on a move as a Go book would, from its shape; on the last one, also how the corner ends
std::string CommentOn(const Line& line, size_t move);

}  // namespace books
