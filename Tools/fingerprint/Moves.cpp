#include "Parts.h"
#include "boards/Games.h"
#include "generator/Analysis.h"
#include "generator/Player.h"

// What the move generator plays at one moment of each game, which may be in the opening or towards the end
std::vector<Entry> Moves(const std::vector<PlayedGame>& games) {
    using namespace zavgo;
    static constexpr int kLevels[] = {1, 3, 5, 7, 10};
    StartGenerator();
    return Share(static_cast<int>(games.size()), [&](int number) {
        const PlayedGame& played = games[number];
        Player player;
        player.Read(std::to_string(kLevels[number % 5]));
        const int moment = 1 + number % 11;  // in twelfths of the game
        random_seed = 1;
        Game game(played.lines);
        while (game.Moves() < played.Count() * moment / 12) {
            const int i = game.Moves();
            game.Play(played.IsPass(i) ? PASS_MOVE : point_at(played.Row(i), played.Column(i)));
        }
        const int move = player.Choose(game.ToMove());
        return std::vector<Entry>{{"move " + std::to_string(game.Moves() + 1) + " of game " +
                                       std::to_string(number + 1) + " at level " + player.name,
                                   move == PASS_MOVE ? "pass" : NameOf(move)}};
    });
}
