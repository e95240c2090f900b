/*
 * Sets up the generator's one global board from a drawing. SetPosition parses the text, starts the
 * generator if need be, clears the board and adds the stones; PointOf then finds points on it.
 */
#pragma once

#include <filesystem>
#include <fstream>
#include <iterator>
#include <stdexcept>

#include "BadukAiEngine/MyZavGoTables.h"
#include "BoardText.h"
#include "Generator.h"

// Puts drawn boards on the move generator's board: X is black, O is white.

inline std::vector<unsigned char> ReadTable(const char* name) {
    // Looks beside the running program, whatever the working directory. A file that does not open
    // gives an empty table.
    std::ifstream in(std::filesystem::canonical("/proc/self/exe").parent_path() / "assets" / name, std::ios::binary);
    return {std::istreambuf_iterator<char>(in), {}};
}

inline void StartGenerator() {
    // Runs once; after an exception the next call tries again. `tables` is static so that the
    // pointers stay valid.
    static const bool started = [] {
        static zavgo::StartTables tables;
        if (!tables.Unpack(ReadTable)) throw std::runtime_error("no tables for the move generator beside this program");
        zavgo::ZAVGO_INIT_POINTER pointers = tables.Pointers();
        zavgo::init_zavgo(-1, 1, &pointers);
        return true;
    }();
    (void)started;
}

inline int PointOf(const DrawnBoard& drawn, int place) {
    // On 9 lines place 20 is row 2, column 2, counted from 0.
    return zavgo::point_at(place / drawn.lines, place % drawn.lines);
}
inline int PointOf(const DrawnBoard& drawn, char name) { return PointOf(drawn, drawn.names.at(name)); }

inline void SetPosition(const DrawnBoard& drawn) {
    StartGenerator();
    zavgo::zavgo_clear_board(drawn.lines);
    for (int i = 0; i < drawn.lines * drawn.lines; i++) {
        if (drawn.colours[i]) zavgo::add_stone(PointOf(drawn, i), drawn.colours[i] == 1 ? zavgo::BLACK : zavgo::WHITE);
    }
}

inline DrawnBoard SetPosition(std::string_view text) {
    const DrawnBoard drawn = ParseBoard(text);
    SetPosition(drawn);
    return drawn;
}
