// Is every rank of the house stronger than those below it, and can a beginner beat the lowest?

#include <sys/wait.h>
#include <unistd.h>

#include <cstdio>

#include "Match.h"

static const char kHelp[] =
    "ladder STEP GAMES JOBS\n"
    "\n"
    "Lets every rank of the house play so many games against the one STEP above it, and the lowest against two who\n"
    "have just been told the rules. JOBS games run at a time. Prints how often the first one of a pair won, by how\n"
    "many points on average, and how long both thought about a move.\n";

static constexpr int kStrongest = 26;

// Small enough for one write to the pipe to stay whole, so results from several jobs do not mix.
struct Result {
    int pair;
    bool won;                      // the first of the pair
    double by;                     // his points
    std::array<double, 2> a_move;  // seconds
};

// Level 0 is 18 kyu, 17 is 1 kyu, 18 is 1 dan and 26 is 9 dan; beginners have negative levels.
static std::string NameOf(int level) {
    if (level < 0) return level == kTaker ? "taker" : "random";
    return level < 18 ? std::to_string(18 - level) + " kyu" : std::to_string(level - 17) + " dan";
}

// Swapped, the second of the pair plays Black, and the result is turned back: if Black wins by
// 5.5, the first has -5.5. The extra 1 in turns avoids a division by zero when no stone was
// played.
static Result PlayPair(int pair, std::array<int, 2> levels, bool swapped, std::mt19937& random) {
    if (swapped) std::swap(levels[0], levels[1]);
    const Match match = PlayMatch(levels, random);
    const double by = swapped ? -match.black_by : match.black_by, turns = match.room.moves.size() / 2.0 + 1;
    return {pair, by > 0, by, {match.seconds[swapped] / turns, match.seconds[!swapped] / turns}};
}

int main(int count, char** words) {
    const int step = count == 4 ? std::atoi(words[1]) : 0;
    if (step < 1 || step > kStrongest) return std::fputs(kHelp, stderr), 2;
    const int games = std::atoi(words[2]), jobs = std::atoi(words[3]);
    std::vector<std::array<int, 2>> pairs = {{0, kRandom}, {0, kTaker}};
    // Starts at the remainder so that the last pair ends at the top: a STEP of 4 gives 2-6, 6-10
    // and so on up to 22-26.
    for (int level = kStrongest % step; level < kStrongest; level += step) pairs.push_back({level, level + step});
    // Done before the fork, so that every job inherits the tables.
    if (!StartGenerator(std::random_device{}())) return std::fputs("The generator's tables are missing\n", stderr), 1;

    int ends[2];
    if (pipe(ends) != 0) return 1;
    const int all = games * static_cast<int>(std::ssize(pairs));
    for (int job = 0; job < jobs; ++job) {
        if (fork() != 0) continue;
        // Each job seeds its own generator, or all would repeat the same choices.
        std::mt19937 random(std::random_device{}());
        // Jobs take turns: of three, job 1 plays games 1, 4, 7 and so on. Odd games of a pair swap
        // the colours.
        for (int i = job; i < all; i += jobs) {
            const Result result = PlayPair(i / games, pairs[i / games], i % games % 2 == 1, random);
            if (write(ends[1], &result, sizeof result) != sizeof result) _exit(1);
        }
        _exit(0);
    }
    // Unless the parent closes its own writing end, the read below never sees the end of the pipe.
    close(ends[1]);

    std::vector<std::vector<Result>> results(pairs.size());
    for (Result result; read(ends[0], &result, sizeof result) == sizeof result;) {
        std::vector<Result>& row = results[result.pair];
        row.push_back(result);
        // A row is printed once its last game is in, so pairs appear in the order they finish.
        if (std::ssize(row) < games) continue;
        int wins = 0;
        double by = 0;
        std::array<double, 2> a_move{};
        for (const Result& one : row) {
            wins += one.won;
            by += one.by / games;
            for (int i : {0, 1}) a_move[i] += one.a_move[i] / games;
        }
        const auto [first, second] = pairs[result.pair];
        std::printf("%6s - %-6s  %3d of %d, %+6.1f points, %.2f and %.2f s\n", NameOf(first).c_str(),
                    NameOf(second).c_str(), wins, games, by, a_move[0], a_move[1]);
        std::fflush(stdout);
    }
    while (wait(nullptr) > 0) {}
}
