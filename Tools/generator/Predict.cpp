/*
 * Measures how well the move generator foretells the moves of recorded games. ReadArguments fills
 * the options, DrawPositions picks positions from the games, and Measure sets up each one, lets
 * the player choose and compares the choice with the played move. PlaceOf and IsOvervalued read
 * the move lists and values that genmove leaves in globals, so they have to run before the next
 * position is set up. The results are gathered in one Tally for each stage of the game and one for
 * the whole.
 */
#include <algorithm>
#include <cstdio>
#include <cstdlib>
#include <ctime>
#include <random>

#include "Analysis.h"
#include "Player.h"
#include "boards/Games.h"
#include "games/Replay.h"

using namespace zavgo;

static const char kHelp[] =
    R"(predict [--positions N] [--from N] [--to N] [--seed N] [--learning] [--show] LINES PLAYER FILE

Prints how often the move generator plays the move of a strong player, and at which place of its ten best moves
that move is. PLAYER is a level, perhaps without some patterns (see play --help). FILE holds games on LINES lines,
one on each line of text (Tools/games/GameFile.h). Every tenth game is used: nothing was learnt from those.

  --positions N  look at N positions instead of 1000, drawn at random; the same seed draws the same ones
  --from N       start at move N, counted from 1
  --to N         stop after move N
  --seed N       draw other positions
  --learning     use the other nine tenths of the games, to look for patterns that are missing
  --show         print every position where the move is not among the ten best
)";

struct Options {
    int positions = 1000, from = 1, to = 1000, seed = 1, lines = 0;
    bool learning = false, show = false;
    Player player;
    std::string file;
};

// A position is the board before the move at this index, counted from 0. The pointer refers into
// the vector of records, which must outlive it.
struct Position {
    const games::Record* game;
    size_t move;
};

// How the generator did in some positions
struct Tally {
    int places[BEST_MOVES + 1] = {};  // how often the played move was in each; the last: not among the best
    int count = 0;

    void Add(int place) { places[place]++, count++; }
    void Print(const std::string& title) const {
        if (count == 0) return;
        std::printf("%-16s %6d", title.c_str(), count);
        // Sums up as it goes, so each figure is the share of moves found at that place or better.
        // The condition picks places 0, 1, 2, 4 and 9, which are the columns "played", "best 2",
        // "3", "5" and "10" in Measure's heading.
        for (int place = 0, sum = 0; place < BEST_MOVES; place++) {
            sum += places[place];
            if (place < 3 || place % 5 == 4) std::printf(" %7.1f", 100.0 * sum / count);
        }
        std::printf("\n");
    }
};

static std::vector<Position> DrawPositions(const std::vector<games::Record>& records, const Options& options) {
    std::vector<Position> all;
    for (const games::Record& game : records) {
        // from and to count moves from 1 and include both ends: 11 to 20 gives the indices 10 to
        // 19. ReadArguments has made sure that from is at least 1, or the subtraction would wrap
        // round.
        const size_t end = std::min<size_t>(game.moves.size(), options.to);
        for (size_t move = options.from - 1; move < end; move++) all.push_back({&game, move});
    }
    std::mt19937 random(options.seed);
    const size_t wanted = std::min<size_t>(options.positions, all.size());
    // Shuffles just the front: each step swaps into place i one of the positions not yet drawn, so
    // none comes twice. As i stays below all.size(), the divisor is at least 1. The generator's
    // sequence is fixed by the standard, so a seed draws the same positions with any library.
    for (size_t i = 0; i < wanted; i++) std::swap(all[i], all[i + random() % (all.size() - i)]);
    all.resize(wanted);
    return all;
}

// The place of the played move among the generator's choices, from 0; BEST_MOVES if it is not among the best
static int PlaceOf(int played, int chosen) {
    if (played == chosen) return 0;
    int place = 1;
    for (int i = 0; i < BEST_MOVES && best_move_values[i] > 0; i++) {
        if (best_moves[i] == played) return place;
        place += best_moves[i] != chosen;
    }
    return BEST_MOVES;
}

// Whether only the factor for good shape lifts the move's value above that of the whole board
static bool IsOvervalued(int pos) {
    const move_data& m = zavgo::move[pos];
    const auto whole = static_cast<float>(board_size * board_size);
    // Calling shaped_value with the reciprocal of the factor takes the shape out of the value
    // again. On 19 lines the limit is 361 points.
    return m.value > whole && shaped_value(m.value, m.territorial_value, 1 / shape_factor(m)) <= whole;
}

static void Measure(Options& options) {
    // ReadArguments allows no fewer than 5 lines, which gives 25 / 12 = 2, so the division by this
    // length below is never by zero.
    const int stage_length = options.lines * options.lines / 12;  // 30 moves on 19 lines
    const auto records =
        games::Read(options.file, options.lines, options.learning ? games::Use::Learning : games::Use::Measuring);
    Tally whole, stages[7];
    std::vector<double> seconds;
    int overvalued = 0;
    for (const auto [game, move] : DrawPositions(records, options)) {
        // A position that cannot be set up is left out of all counts.
        if (!games::SetPosition(*game, options.lines, move)) continue;
        const int color = games::ColorOf(*game, move), played = games::PointOf(game->moves[move]);
        // The positions come from different places in different games, so each starts with empty
        // caches; otherwise earlier positions would influence the times.
        options.player.Forget();
        const std::clock_t start = std::clock();
        const int chosen = options.player.Choose(color);
        seconds.push_back(static_cast<double>(std::clock() - start) / CLOCKS_PER_SEC);
        const int place = PlaceOf(played, chosen);
        whole.Add(place);
        // On 19 lines index 45 falls into stage 1, printed as "from move 31". Everything from move
        // 181 on shares the last row.
        stages[std::min(move / stage_length, std::size(stages) - 1)].Add(place);
        // A pass is no point on the board, so it is kept away from the table of move values.
        overvalued += chosen != PASS_MOVE && IsOvervalued(chosen);
        if (options.show && place == BEST_MOVES) {
            std::printf("line %d, move %zu: %s, not %s\n%s", game->line, move + 1, NameOf(played).c_str(),
                        chosen ? NameOf(chosen).c_str() : "a pass", Drawing(color).c_str());
        }
    }
    // Also guards the median and the maximum below, which need at least one time.
    if (seconds.empty()) throw std::runtime_error("no such positions in " + options.file);
    // The first two columns take 13 + 1 + 9 = 23 characters, as do the 16 + 1 + 6 of Tally::Print.
    // Change the widths together.
    std::printf("%-13s %9s %7s %7s %7s %7s %7s\n", "per cent", "positions", "played", "best 2", "3", "5", "10");
    for (size_t i = 0; i < std::size(stages); i++) stages[i].Print("from move " + std::to_string(i * stage_length + 1));
    whole.Print("all");
    std::sort(seconds.begin(), seconds.end());
    // With an even number of times the median is the upper of the two in the middle: of four, the
    // third.
    std::printf(
        "%d moves valued above the board for their shape; processor time %.3f s in the median, %.3f s at the most\n",
        overvalued, seconds[seconds.size() / 2], seconds.back());
}

static bool ReadArguments(int argc, char** argv, Options& options) {
    const std::pair<std::string, int*> numbers[] = {{"--positions", &options.positions},
                                                    {"--from", &options.from},
                                                    {"--to", &options.to},
                                                    {"--seed", &options.seed}};
    std::vector<std::string> words;
    for (int i = 1; i < argc; i++) {
        const std::string word = argv[i];
        const auto* number = std::ranges::find(numbers, word, &std::pair<std::string, int*>::first);
        if (number != std::end(numbers) && i + 1 < argc) {
            *number->second = std::atoi(argv[++i]);
        } else if (word == "--learning") {
            options.learning = true;
        } else if (word == "--show") {
            options.show = true;
        } else {
            words.push_back(word);
        }
    }
    if (words.size() != 3) return false;
    options.lines = std::atoi(words[0].c_str());
    options.file = words[2];
    // Read comes after the number checks, because it prints a message of its own, and before the
    // look at kind, because it sets kind. Just generator players are let through: Choose does not
    // call genmove itself for the others, and the comparison needs its lists.
    return options.lines >= 5 && options.lines <= 19 && options.positions > 0 && options.from > 0 && options.to > 0 &&
           options.player.Read(words[1]) && options.player.kind == Player::kGenerator;
}

// Wrong arguments end with 2 and the help text, a failure while measuring with 1 and its message.
int main(int argc, char** argv) try {
    Options options;
    if (!ReadArguments(argc, argv, options)) {
        std::fputs(kHelp, stderr);
        return 2;
    }
    StartGenerator();
    Measure(options);
    return 0;
} catch (const std::exception& error) {
    std::fprintf(stderr, "%s\n", error.what());
    return 1;
}
