#pragma once

#include <map>
#include <stdexcept>
#include <string>
#include <string_view>
#include <vector>

// Boards drawn as text, for every test that needs one: one line for each row, `.` empty, `X` black, `O` white. Blanks
// are ignored. A small letter is an empty point with a name.
//
//     . X O .
//     X a X O

struct DrawnBoard {
    int lines = 0;
    std::vector<int> colours;   // row by row from the top: 0 empty, 1 black, 2 white
    std::map<char, int> names;  // index in `colours` of each named point

    int At(int x, int y) const { return colours.at(y * lines + x); }  // both from 0
};

inline DrawnBoard ParseBoard(std::string_view text) {
    DrawnBoard board;
    for (char c : text) {
        if (c == ' ' || c == '\n') continue;
        if (c >= 'a' && c <= 'z') {
            board.names[c] = static_cast<int>(board.colours.size());
        } else if (c != '.' && c != 'X' && c != 'O') {
            throw std::invalid_argument(std::string("no such point on a drawn board: ") + c);
        }
        board.colours.push_back(c == 'X' ? 1 : c == 'O' ? 2 : 0);
    }
    while (board.lines * board.lines < static_cast<int>(board.colours.size())) ++board.lines;
    if (board.lines * board.lines != static_cast<int>(board.colours.size())) {
        throw std::invalid_argument("a drawn board is not square:\n" + std::string(text));
    }
    return board;
}

inline std::string PrintBoard(const DrawnBoard& board) {
    std::string text;
    for (int i = 0; i < board.lines * board.lines; ++i) {
        text += ".XO"[board.colours[i]];
        text += i % board.lines == board.lines - 1 ? '\n' : ' ';
    }
    return text;
}
