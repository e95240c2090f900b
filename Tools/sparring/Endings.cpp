// Measures whether games end when they are over: neither in the middle of a fight, nor long after it.

#include <algorithm>
#include <cmath>
#include <cstdio>
#include <cstdlib>

#include "GameLogic/Count.h"
#include "GameLogic/Counting/BadukCalcCodes.h"
#include "Jobs.h"
#include "Match.h"
#include "Solo.h"
#include "games/GameFile.h"

// Plays games with PlayGame or goes through recorded ones with Replay, and sets the count at the
// first moment when IsSoloOver holds against the count at the very end. TakeDown fills in the
// first half of an Ending, the caller the second. The work runs in the processes of RunJobs, and
// main collects the results, prints the games that turned out differently and passes all of them
// to Print. A game in which that moment did not come keeps 0 moves, and this is what the later
// steps test.
static const char kHelp[] =
    "endings LINES JOBS GAMES\n"
    "endings LINES JOBS FILE\n"
    "\n"
    "Plays so many games on a board of LINES lines, JOBS at a time, between the levels of the solo game and a "
    "beginner.\n"
    "As soon as *Pass* lights up, HARD plays on for both sides, and the winner should stay the same. Or goes through\n"
    "every tenth game of a FILE, and compares the count at that moment with the one at the end of the game. Prints a\n"
    "line for every game in which they differ, and a table. `Waited` is for how many moves the count had already been\n"
    "the same when *Pass* lit up, in the slowest of 10 games and at most.\n";

namespace {
// Goes through the pipe of RunJobs as raw bytes, so it must stay free of strings, vectors and
// pointers.
struct Ending {
    int game = 0;
    int black = 0, white = 0;  // the levels of the players
    int moves = 0;             // when *Pass* lit up, 0: never
    int waited = 0;
    bool wiped_out = false;      // one side had no living stone
    double lead = 0, final = 0;  // of Black
    int changed = 0;             // points that had another owner in the end
};
}  // namespace

static int Differences(const COUNT_RESULT& one, const COUNT_RESULT& other) {
    int count = 0;
    // Colours 1 and 2 add up to 3 in either order, so a point counts only if it went from one side
    // to the other. One that was nobody's and became Black's gives 1 and does not count.
    for (size_t i = 0; i < std::size(one.map); ++i) count += OwnerOfMark(one.map[i]) + OwnerOfMark(other.map[i]) == 3;
    return count;
}

// For how many moves the count has been the same
static int Waited(const CBadukEngine& board) {
    static constexpr int kSame = 2;  // points
    const COUNT_RESULT now = Count_Game(board);
    int moves = board.m_nRecordCount;
    // Goes back move by move, but compares with the present count each time, so that slow changes
    // add up. If the counts after 119 down to 100 moves are like the one after 120, and that after
    // 99 is not, the loop stops at 100 and the result is 20. It also stops where Count_Game fails.
    for (COUNT_RESULT before; moves > 0 && Count_Game(board, moves - 1, false, before); --moves)
        if (Differences(now, before) > kSame) break;
    return board.m_nRecordCount - moves;
}

static void TakeDown(Ending& ending, const CBadukEngine& board) {
    const COUNT_RESULT count = Count_Game(board);
    const auto lives = [&](uint8_t colour) { return std::ranges::find(count.map, colour) != std::end(count.map); };
    ending.moves = board.m_nRecordCount;
    ending.waited = Waited(board);
    ending.wiped_out = !lives(1) || !lives(2);
    ending.lead = SoloLead(board);
}

static Ending PlayGame(int lines, int game) {
    static constexpr int kPlayers[] = {kTaker, 0, 1, 2};
    std::mt19937 random(game);
    std::srand(game);
    // Sixteen games go through all pairings of the four players. Game 6 has 6 % 4 = 2, level 1, as
    // Black, and 6 / 4 % 4 = 1, level 0, as White.
    Ending ending{.game = game, .black = kPlayers[game % 4], .white = kPlayers[game / 4 % 4]};
    CBadukEngine board = SoloBoard(lines);
    PlayOn(board, {ending.black, ending.white}, random, [&] { return IsSoloOver(board); });
    // PlayOn also stops after two passes or when the record is full, so the condition has to be
    // asked again.
    if (IsSoloOver(board)) TakeDown(ending, board);
    // Taken before HARD plays on, because PlayOn changes the same board.
    const COUNT_RESULT count = Count_Game(board);
    PlayOn(board, {2, 2}, random, [] { return false; });
    ending.final = SoloLead(board);
    ending.changed = Differences(count, Count_Game(board));
    return ending;
}

static Ending Replay(int lines, const games::Record& record) {
    Ending ending{.game = record.line};
    CBadukEngine board = SoloBoard(lines);
    COUNT_RESULT count;
    for (size_t i = 0; i < std::min<size_t>(record.moves.size(), BADUK_RECORD_MAX); ++i) {
        board.CalcAddStone(record.moves[i].column + 1, record.moves[i].row + 1, record.IsBlacks(i) ? 1 : 2, true);
        // Only the first such moment counts. The remaining moves are still put on the board,
        // because the final count needs them.
        if (ending.moves > 0 || !IsSoloOver(board)) continue;
        TakeDown(ending, board);
        count = Count_Game(board);
    }
    ending.final = SoloLead(board);
    // Without that moment `count` was not filled, so there is nothing to compare.
    ending.changed = ending.moves > 0 ? Differences(count, Count_Game(board)) : 0;
    return ending;
}

static void Print(int lines, std::vector<Ending> endings) {
    static constexpr double kClose = 3;
    int never = 0, wiped_out = 0, slowest = 0, close = 0, wrong = 0, far = 0;
    // The 0 keeps the list from being empty, so that the last element and the one at nine tenths
    // exist even if *Pass* lit up in no game. With 20 such games there are 21 entries, and the
    // index is 18.
    std::vector<int> waited = {0};
    for (const Ending& ending : endings) {
        if (ending.moves == 0) {
            ++never;
            continue;
        }
        waited.push_back(ending.waited);
        wiped_out += ending.wiped_out;
        if (ending.wiped_out) slowest = std::max(slowest, ending.waited);
        far += ending.changed > lines * lines / 10;
        // The winner changed. It counts as close if the lead was at most 3 points when *Pass* lit
        // up, whatever it became later.
        if ((ending.lead > 0) != (ending.final > 0)) ++(std::abs(ending.lead) <= kClose ? close : wrong);
    }
    std::ranges::sort(waited);
    std::puts(
        "| lines | games | other winner | by 3 points at most | over a tenth of the board changed | waited | never | "
        "wiped out | waited |\n|---:|---:|---:|---:|---:|---:|---:|---:|---:|");
    std::printf("| %d | %zu | %d | %d | %d | %d, %d | %d | %d | %d |\n", lines, endings.size(), wrong, close, far,
                waited[waited.size() * 9 / 10], waited.back(), never, wiped_out, slowest);
}

int main(int count, char** words) {
    const int lines = count == 4 ? std::atoi(words[1]) : 0, jobs = count == 4 ? std::atoi(words[2]) : 0;
    if (lines < 9 || jobs < 1) return std::fputs(kHelp, stderr), 2;
    // A word that does not begin with a number gives 0 and is taken for the name of a file.
    const int games = std::atoi(words[3]);
    const std::vector<games::Record> records =
        games > 0 ? std::vector<games::Record>() : games::Read(words[3], lines, games::Use::Measuring);
    std::vector<Ending> endings;
    RunJobs<Ending>(
        jobs,
        [&](int job, const auto& hand_over) {
            // Each job takes every game whose number leaves its own as the remainder: of 4 jobs,
            // job 1 plays 1, 5, 9. Only one of the two loops has work, since there are either
            // games to play or records.
            for (int game = job; game < games; game += jobs) hand_over(PlayGame(lines, game));
            for (size_t i = job; i < records.size(); i += jobs)
                if (records[i].handicap.empty()) hand_over(Replay(lines, records[i]));
        },
        [&](const Ending& ending) {
            endings.push_back(ending);
            const auto& [game, black, white, moves, waited, wiped_out, lead, final, changed] = ending;
            if (moves > 0 && (lead > 0) == (final > 0) && changed <= lines * lines / 10) return;
            std::printf("game %d of %d and %d, after %d moves: Black leads by %.1f, in the end by %.1f\n", game, black,
                        white, moves, lead, final);
            std::fflush(stdout);
        });
    Print(lines, std::move(endings));
}
