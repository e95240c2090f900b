/*
 * Reads the recorded games and plays new ones with the generator. Both use the same form, a board
 * size and a string of moves on each line, so printed games can be read back.
 */
#include <cstdio>
#include <fstream>
#include <iostream>
#include <stdexcept>

#include "Parts.h"
#include "boards/Games.h"
#include "generator/Player.h"

std::vector<PlayedGame> ReadGames() {
    std::ifstream in(GAME_FILE);
    std::vector<PlayedGame> games;
    // Stops at the first pair that cannot be read, so what follows a malformed size is left out.
    for (PlayedGame game; in >> game.lines >> game.moves;) games.push_back(game);
    if (games.empty()) throw std::runtime_error("no games in " GAME_FILE);
    return games;
}

// In every other game, one move in ten is random: mistakes lead to shapes that good play avoids.
static std::string PlayOne(int lines, unsigned seed) {
    using namespace zavgo;
    std::srand(seed);
    random_seed = seed;
    Player player;
    player.Read(std::to_string(seed % 3));
    Game game(lines);
    std::string moves;
    while (!game.IsOver()) {
        const int color = game.ToMove();
        // The first four moves are always random. After that the seed decides in blocks of 16:
        // seeds 16 to 31 mix in random moves, 32 to 47 do not.
        const bool by_lot = game.Moves() < 4 || (seed / 16 % 2 && std::rand() % 10 == 0);
        const int move = by_lot ? RandomMove(color) : player.Choose(color);
        // Two characters for each move, column first: column 2, row 3 is "cd".
        moves += move == PASS_MOVE
                     ? "--"
                     : std::string{static_cast<char>('a' + column_of(move)), static_cast<char>('a' + row_of(move))};
        game.Play(move);
    }
    return moves;
}

void PlayGames(int number, unsigned seed) {
    static constexpr int kLines[] = {19, 9, 9, 13, 9, 9, 11, 9, 9, 13, 9, 9, 17, 9, 9, 15};
    StartGenerator();
    for (const Entry& game : Share(number, [&](int i) {
             // The sizes repeat after 16 games, so game 18 gets kLines[2], which is 9.
             const int lines = kLines[i % std::size(kLines)];
             return std::vector<Entry>{{std::to_string(lines), PlayOne(lines, seed + i)}};
         })) {
        std::printf("%s %s\n", game.name.c_str(), game.value.c_str());
    }
}
