// Makes a file of games (GameFile.h) from records in SGF:
//   collect_games LINES FOLDER... > FILE
// Reads the records in the order of their paths, and each game up to its first pass. Leaves out games of fewer than
// 3 * LINES moves, games that came before, and records with branches, illegal moves or white stones set up.

#include <filesystem>
#include <iostream>
#include <iterator>
#include <optional>
#include <set>

#include <zlib.h>

#include "Replay.h"

namespace {

using games::Record;

// Whether all moves can be played. A ko may be retaken at once, because a few records do so.
bool IsPlayable(const Record& game, int lines) {
    using namespace zavgo;
    if (!games::SetPosition(game, lines, 0)) return false;
    for (size_t i = 0; i < game.moves.size(); i++) {
        const int move = games::PointOf(game.moves[i]), color = games::ColorOf(game, i);
        if (board[move] != EMPTY || is_suicide(move, color)) return false;
        zavgo_play_move(move, color);
    }
    return true;
}

std::optional<Record> ReadSgf(std::string text, int lines) {
    // Only texts have escaped characters, and no text is needed.
    for (size_t at = 0; (at = text.find('\\', at)) != std::string::npos;) text.erase(at, 2);
    std::istringstream in(text);
    Record game;
    std::string name;
    int size = 19, branches = 0;
    bool passed = false;
    for (std::string before, value; std::getline(in, before, '[') && std::getline(in, value, ']');) {
        branches += static_cast<int>(std::ranges::count(before, '('));
        std::erase_if(before, [](char c) { return c < 'A' || c > 'Z'; });
        if (!before.empty()) name = before;  // otherwise the property has several values
        if (name == "SZ") size = std::atoi(value.c_str());
        if (name == "RE" && (value.starts_with("B+") || value.starts_with("W+"))) game.winner = value[0];
        if (name == "AW" || (name == "AB" && !games::ReadPoints(value, lines, game.handicap))) return {};
        if (passed || (name != "B" && name != "W")) continue;
        passed = value.size() != 2 || !games::ReadPoints(value, lines, game.moves);
        if (!passed && game.IsBlacks(game.moves.size() - 1) != (name == "B")) return {};
    }
    if (size != lines || branches != 1 || std::ssize(game.moves) < 3 * lines || !IsPlayable(game, lines)) return {};
    return game;
}

std::string Letters(const std::vector<games::Point>& points) {
    std::string letters;
    for (const auto [column, row] : points) letters += {static_cast<char>('a' + column), static_cast<char>('a' + row)};
    return letters;
}

// Nothing is learnt from a tenth of the games.
bool IsKeptApart(const std::string& moves) {
    return crc32(0, reinterpret_cast<const Bytef*>(moves.data()), moves.size()) % 10 == 0;
}

}  // namespace

int main(int count, char** arguments) try {
    const int lines = count > 2 ? std::atoi(arguments[1]) : 0;
    if (lines < 5 || lines > 19) throw std::runtime_error("collect_games LINES FOLDER... > FILE");
    std::set<std::string> seen;
    for (int i = 2; i < count; i++) {
        std::set<std::string> paths;
        for (const auto& entry : std::filesystem::recursive_directory_iterator(arguments[i])) {
            if (entry.is_regular_file() && entry.path().extension() == ".sgf") paths.insert(entry.path());
        }
        for (const std::string& path : paths) {
            std::ifstream in(path);
            if (!in) throw std::runtime_error("cannot read " + path);
            const auto game = ReadSgf({std::istreambuf_iterator<char>(in), {}}, lines);
            const std::string moves = game ? Letters(game->moves) : "";
            if (!game || !seen.insert(moves).second || IsKeptApart(moves)) continue;
            std::cout << (game->handicap.empty() ? "-" : Letters(game->handicap)) << ' ' << game->winner << ' ' << moves
                      << '\n';
        }
    }
    if (seen.empty()) throw std::runtime_error("no game on " + std::to_string(lines) + " lines");
    if (!std::cout.flush()) throw std::runtime_error("cannot write the games");
    return 0;
} catch (const std::exception& fault) {
    std::cerr << fault.what() << "\n";
    return 2;
}
