/*
 * Plays a match between two players and prints the outcome of each game, then a summary for each
 * player. ReadArguments fills the options and both sides; main starts the generator and hands the
 * same two Side objects to PlayGame in alternating colours, so results add up by player and not by
 * colour. For each move Side::Think times the choice, and PlayGame checks the move before it plays
 * it. The board and the random seeds are globals, so the games run one after another.
 */
#include <algorithm>
#include <chrono>
#include <cstdio>
#include <cstdlib>
#include <string>
#include <vector>

#include "Analysis.h"
#include "Doubts.h"
#include "Player.h"
#include "boards/Games.h"

using namespace zavgo;

static const char kHelp[] =
    R"(play [--games N] [--opening N] [--komi X] [--seed N] [--doubt] [--show] LINES PLAYER PLAYER

Lets two players meet on a board of 9, 11 … 19 lines. They change colours after every game. A player is

  0 to 10      the move generator at this level
  search1000   a search that plays 1000 random games for each move, and shares no code with the generator
  random       any legal move that does not fill an eye

A level can play without some families of patterns: 10-shapes-joseki. There are shapes, openings, endgame,
joseki, barriers, influence, attack, defence, connections, life and combinations. It can also play without single
patterns, or without all whose names begin with the same letters: 10-CB209-EJ.

  --games N    play N games instead of ten
  --opening N  play the first N moves at random, the same for both colours, so that more games differ
  --komi X     instead of 6.5
  --seed N     play other games
  --doubt      show where the generator fills a last eye, ignores an atari on a large string, or passes with
               much left to gain
  --show       print the last position of every game

Prints who won by how much, the time per move, and the position whose move took longest.
)";

struct Options {
    int games = 10, opening = 0, seed = 1, lines = 0;
    double komi = 6.5;
    bool doubt = false, show = false;
};

// A player and their results
struct Side {
    Player player;
    int wins = 0;
    double points = 0, longest = 0;
    std::vector<double> seconds;
    std::string worst_position;

    int Think(int color) {
        const auto start = std::chrono::steady_clock::now();
        const int move = player.Choose(color);
        seconds.push_back(std::chrono::duration<double>(std::chrono::steady_clock::now() - start).count());
        if (seconds.back() > longest) {
            longest = seconds.back();
            // The move is not played yet, so the drawing shows the position the player had to
            // think about.
            worst_position = Drawing(color);
        }
        return move;
    }

    void Report(int games) {
        std::printf("\n%s: %d of %d games, %+.1f points a game", player.name.c_str(), wins, games, points / games);
        if (player.kind != Player::kGenerator || seconds.empty()) return;
        // The median is the element in the middle, the upper one for an even count: index 2 of
        // four times. Sorting loses the order of the moves, so this belongs after the last game.
        std::sort(seconds.begin(), seconds.end());
        std::printf(", %.3f s a move in the median, %.3f s at the most\n%s", seconds[seconds.size() / 2], longest,
                    worst_position.c_str());
    }
};

// A point off the first two lines, with nothing beside it
static int OpeningMove() {
    for (;;) {
        // On 9 lines row and column each run from 2 to 6. The loop has no other end than finding a
        // free point, so it relies on a short opening.
        const int pos = point_at(2 + std::rand() % (board_size - 4), 2 + std::rand() % (board_size - 4));
        if (board[pos] == EMPTY && IsSurroundedBy(pos, EMPTY)) return pos;
    }
}

// False if a player has chosen an illegal move
static bool PlayGame(const Options& options, int number, Side& black, Side& white) {
    // This seed is new for every game, while the one for the opening changes every second game:
    // with seed 1, games 0 and 1 draw their openings from 1, and games 2 and 3 from 2. So both
    // players get each opening with both colours.
    random_seed = static_cast<unsigned>(options.seed + number);
    std::srand(static_cast<unsigned>(options.seed + number / 2));
    Game game(options.lines);
    black.player.Forget();
    white.player.Forget();
    while (game.Moves() < options.opening) game.Play(OpeningMove());
    while (!game.IsOver()) {
        const int color = game.ToMove();
        Side& side = color == BLACK ? black : white;
        const int move = side.Think(color);
        if (!is_allowed_move(move, color)) {
            std::printf("illegal move %s\n%s", NameOf(move).c_str(), Drawing(color).c_str());
            // This ends the whole match: main returns 1, and no report is printed.
            return false;
        }
        // This has to come before game.Play, since DoubtAbout judges the move on the board as it
        // stood when it was chosen.
        const std::string doubt = options.doubt && side.player.IsWholeGenerator() ? DoubtAbout(move, color) : "";
        if (!doubt.empty()) {
            std::printf("doubt about %s of level %d: %s\n%s", move ? NameOf(move).c_str() : "the pass",
                        side.player.strength, doubt.c_str(), Drawing(color).c_str());
        }
        game.Play(move);
    }
    if (options.show) std::printf("%s", game.Counted().Print().c_str());
    // Counted for Black: with komi 6.5 a lead of 7 becomes a win by 0.5, and a lead of 6 a loss by
    // 0.5. Exactly 0, possible with a whole komi, goes to White.
    const double lead = game.Lead() - options.komi;
    (lead > 0 ? black : white).wins++;
    black.points += lead;
    white.points -= lead;
    std::printf("game %d: %s black, %s white, %d moves, %s by %.1f\n", number + 1, black.player.name.c_str(),
                white.player.name.c_str(), game.Moves(), lead > 0 ? "black" : "white", std::abs(lead));
    std::fflush(stdout);
    return true;
}

static bool ReadArguments(int argc, char** argv, Options& options, Side sides[2]) {
    int players = 0;
    for (int i = 1; i < argc; i++) {
        const std::string word = argv[i];
        // An option at the end without its number reads as 0, so a final `--games` is refused
        // below.
        const char* next = i + 1 < argc ? argv[i + 1] : "";
        if (word == "--games") {
            options.games = std::atoi(next), i++;
        } else if (word == "--opening") {
            options.opening = std::atoi(next), i++;
        } else if (word == "--komi") {
            options.komi = std::atof(next), i++;
        } else if (word == "--seed") {
            options.seed = std::atoi(next), i++;
        } else if (word == "--doubt") {
            options.doubt = true;
        } else if (word == "--show") {
            options.show = true;
        } else if (options.lines == 0) {
            // The first word that is no option gives the board size; 0 means that it is still to
            // come. Later ones are players.
            options.lines = std::atoi(word.c_str());
        } else if (players == 2 || !sides[players++].player.Read(word)) {
            // The count is tested before the array is used, so a third player is refused without
            // touching sides[2].
            return false;
        }
    }
    const bool can_be_counted = options.lines >= 9 && options.lines <= 19 && options.lines % 2 == 1;
    // With at most six random moves OpeningMove can always find a point, even among the 25 it has
    // on 9 lines.
    return can_be_counted && options.games > 0 && options.opening <= 6 && players == 2;
}

int main(int argc, char** argv) {
    Options options;
    Side sides[2];
    if (!ReadArguments(argc, argv, options, sides)) {
        std::fputs(kHelp, stderr);
        return 2;
    }
    StartGenerator();
    for (int number = 0; number < options.games; number++) {
        if (!PlayGame(options, number, sides[number % 2], sides[1 - number % 2])) return 1;
    }
    for (Side& side : sides) side.Report(options.games);
    std::printf("\n");
    return 0;
}
