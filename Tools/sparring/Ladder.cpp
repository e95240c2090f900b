// Measures whether each computer player, and each level of the app's solo game, is stronger than those below it, and
// whether a beginner can win.

#include <cstdio>
#include <cstring>
#include <string>

#include "Jobs.h"
#include "Match.h"
#include "Newcomer.h"
#include "Solo.h"

// Plays every pairing of a table many times over and prints how often the player who should win
// does. MakeRows lists the pairings, PlayAll deals the games out to the processes of RunJobs, and
// Play runs one of them by the rules of its row's kind. Each Result carries the index of its row,
// by which main adds it to the sums. The parent outlives an interrupt, so the table then shows the
// games finished so far.
static const char kHelp[] =
    "ladder GAMES JOBS [WHO]\n"
    "\n"
    "Prints a table of how often the stronger player wins, also when it is interrupted:\n"
    "- each rank of the computer players against the rank below and the rank four below, GAMES games for each pair\n"
    "- the levels of the solo game, nine times GAMES games for each pair\n"
    "- computer players in the rank test of their own rank, which half of them should pass, nine times GAMES games\n"
    "- GAMES newcomers, who have just been told the rules, in their first ten rated games\n"
    "\n"
    "JOBS games run at a time. WHO, such as EASY, plays only the rows that begin with it.\n";

namespace {
// A row of the table: pairs of levels, first the one that should win
struct Row {
    // Also the text with which WHO is compared.
    const char *winner, *loser;
    enum Kind { kComputers, kSolo, kRankTest, kNewcomers } kind;
    std::vector<std::array<int, 2>> pairs;  // for the rank test, its rank twice
};

// Travels through a pipe as raw bytes, so it can hold the index of a row, but no strings or
// vectors.
struct Result {
    size_t row;
    bool won;
    double a_move;  // seconds for each move of the player who should win; 0: not measured
};
}  // namespace

static std::vector<Row> MakeRows(const char* chosen) {
    static constexpr int kRanks = 9;  // in a row of the table
    std::vector<Row> rows;
    for (const auto& [loser, step] : {std::pair("the rank below", 1), {"the rank four below", 4}})
        for (const auto& [winner, lowest] :
             {std::pair("17 to 10 kyu", 0), {"9 to 1 kyu", kRanks}, {"dan", 2 * kRanks}}) {
            Row& row = rows.emplace_back(winner, loser, Row::kComputers);
            // Starts high enough that the weaker level is not below 0. With a step of 4 the first
            // band has only the levels 4 to 8, five pairs; the higher bands have all nine.
            for (int level = std::max(lowest, step); level < lowest + kRanks; ++level)
                row.pairs.push_back({level, level - step});
        }
    // Nine copies of one pair, which gives these rows as many games as a full band of ranks.
    const auto often = [](int one, int other) { return std::vector(kRanks, std::array{one, other}); };
    rows.emplace_back("18 kyu", "a player who captures whatever they can", Row::kComputers, often(0, kTaker));
    rows.emplace_back("EASY", "a player who captures whatever they can", Row::kSolo, often(0, kTaker));
    rows.emplace_back("NORMAL", "EASY", Row::kSolo, often(1, 0));
    rows.emplace_back("HARD", "NORMAL", Row::kSolo, often(2, 1));
    rows.emplace_back("10 kyu", "the rank test", Row::kRankTest, often(10, 10));
    rows.emplace_back("1 kyu", "the rank test for 1 kyu", Row::kRankTest, often(1, 1));
    // A single pair, whose numbers Play does not look at.
    rows.emplace_back("newcomers", "computer players, at least twice in ten games", Row::kNewcomers,
                      std::vector(1, std::array{0, 0}));
    // Compares only as many letters as WHO has. An empty WHO therefore keeps all rows, and "1"
    // keeps "17 to 10 kyu", "18 kyu", "10 kyu" and "1 kyu".
    std::erase_if(rows,
                  [chosen](const Row& row) { return std::strncmp(row.winner, chosen, std::strlen(chosen)) != 0; });
    return rows;
}

// The first of the pair should win, and plays White if `swapped`. Results are told from Black's
// side, so they are turned round: if NORMAL has White and Black's result is -4.5, `false != true`
// makes it a win. The row is left at 0 for PlayAll to fill in.
static Result Play(const Row& row, std::array<int, 2> pair, bool swapped, std::mt19937& random) {
    if (row.kind == Row::kSolo) {
        if (swapped) std::swap(pair[0], pair[1]);
        return {0, (PlaySolo(pair, random) > 0) != swapped, 0};
    }
    if (row.kind == Row::kRankTest) return {0, PassRankTest(pair[0], random), 0};
    // Needed for the games that go through PlayMatch. The kinds above set up their computer
    // players through CAIManager.
    StartGenerator(random());
    if (row.kind == Row::kNewcomers) return {0, PlayNewcomer(random) >= 2, 0};
    if (swapped) std::swap(pair[0], pair[1]);
    const Match match = PlayMatch(pair, 0, random);
    // `swapped` is also the seat of the player who should win, 0 for Black and 1 for White. The 1
    // that is added keeps a game without moves from dividing by zero.
    return {0, (match.black_by > 0) != swapped, match.seconds[swapped] / (match.room.moves.size() / 2.0 + 1)};
}

// Each job plays its share of the games.
static void PlayAll(const std::vector<Row>& rows, int games, int jobs, int job,
                    const std::function<void(const Result&)>& hand_over) {
    // Seeded after the fork, so that the jobs do not all play with the same numbers.
    std::mt19937 random(std::random_device{}());
    int next = 0;
    for (int game = 0; game < games; ++game)
        for (size_t row = 0; row < rows.size(); ++row)
            for (const auto& pair : rows[row].pairs) {
                // All jobs count through the same games in the same order, so they share them
                // without talking to each other. The rounds are the outermost loop, and an
                // interrupt leaves the rows about equally far.
                if (next++ % jobs != job) continue;
                Result result = Play(rows[row], pair, game % 2 == 1, random);
                result.row = row;
                hand_over(result);
            }
}

int main(int count, char** words) {
    const int games = count > 2 ? std::atoi(words[1]) : 0, jobs = count > 2 ? std::atoi(words[2]) : 0;
    if (games < 1 || jobs < 1 || count > 4) return std::fputs(kHelp, stderr), 2;
    // Tried once before any job starts, so that missing tables give one message and not one from
    // each process.
    if (!StartGenerator(1)) return std::fputs("The generator's tables are missing\n", stderr), 1;
    const std::vector<Row> rows = MakeRows(count > 3 ? words[3] : "");
    struct Sum {
        int games = 0, won = 0;
        double a_move = 0;
    };
    std::vector<Sum> sums(rows.size());
    size_t all = 0, done = 0;
    for (const Row& row : rows) all += row.pairs.size() * games;
    RunJobs<Result>(
        jobs, [&](int job, const auto& hand_over) { PlayAll(rows, games, jobs, job, hand_over); },
        [&](const Result& result) {
            Sum& sum = sums[result.row];
            ++sum.games;
            sum.won += result.won;
            sum.a_move += result.a_move;
            std::fprintf(stderr, "\r%zu of %zu games", ++done, all);
        });
    std::fputc('\n', stderr);
    std::puts("| who | beats | of 100 | games | seconds a move |\n|---|---|---:|---:|---:|");
    for (size_t i = 0; i < rows.size(); ++i) {
        const auto& [games, won, a_move] = sums[i];
        // A row can be without games after an interrupt, and the share of wins would divide by
        // zero.
        if (games == 0) continue;
        std::printf("| %s | %s | %.0f | %d | ", rows[i].winner, rows[i].loser, 100.0 * won / games, games);
        // Rows without measured time get an empty cell; printf ignores the argument that is left
        // over.
        std::printf(a_move > 0 ? "%.2f |\n" : "|\n", a_move / games);
    }
}
