/*
 * Sets up positions from game records or drawings on one shared rules engine, has them counted,
 * and prints the result. Show is where both kinds of input meet: it compares the count with the
 * drawing, if that says anything to compare, and its verdict travels back through ShowFile to the
 * exit code. A second engine is filled only when clusters or questions are wanted, and the
 * functions that print those read what its last count left behind.
 */
#include <algorithm>
#include <cstdio>
#include <cstring>
#include <iostream>
#include <memory>

#include "GameLogic/KiboData.h"
#include "StudyAnswers.h"
#include "StudyOperations.h"
#include "boards/CountedBoard.h"

static const char kHelp[] =
    "count [--early] [--clusters] [--area] [--ask Q]... [--moves N] [--lines N] [--failed] [FILE...]\n"
    "\n"
    "Counts the positions of each file, or of the standard input, and prints what becomes of every point:\n"
    "X O live, x o dead, b w territory, . neutral. A file is a game record in SGF, or holds drawn boards, each below\n"
    "a line \"# name\". If a drawing shows dead stones or territory, it is compared with the count.\n"
    "\n"
    "  --early     estimate a game that is still going on\n"
    "  --clusters  list the clusters of the board as it is drawn; the count itself may have turned the board\n"
    "  --area      count by area as well\n"
    "  --ask Q     ask the engine afterwards, as in --ask \"GetOkZipPointByTwoGroup C3 0\"; prints answer and outputs\n"
    "  --list      list the questions, with their arguments: c cluster (its number, or a stone of it), p point (C3),\n"
    "              k colour (black, white), b 0 or 1, i place in a list, s step on the grid, n number\n"
    "  --answers FILE  ask every question on the boards of FILE, and write the answers into it\n"
    "  --moves N   stop a game record after N moves\n"
    "  --lines N   put drawings that can be extended (\"+ name\") on a board of N lines\n"
    "  --failed    print only positions that differ from their drawing\n";

// With -1 no move number ever matches, so a record is played to its end. With 0 lines no drawing
// is enlarged.
struct Options {
    bool early = false, clusters = false, area = false, failed = false;
    int moves = -1, lines = 0;
    std::vector<std::string> questions;
};

static auto counter = std::make_unique<CBadukCalcEngine>();
static auto calc = std::make_unique<CBadukCalcStudy>();
static CBadukEngine rules;

// Turns an index into the engine's grid, which has a border, into a name without the letter I.
// With a width of 21, 45 is column 3 and row 2: x is 2, which gives C, and 21 - 1 - 2 gives 18, so
// C18. From x = 8 on the letter moves up by one, to J.
static std::string NameOf(int p) {
    const int w = calc->m_nWidth, x = p % w - 1;
    return static_cast<char>('A' + x + (x > 7)) + std::to_string(w - 1 - p / w);
}

static void PrintClusters() {
    std::printf("  #  colour  at    stones  liberties  eyes  eye space  state\n");
    for (int c = 0; c < calc->m_nDolMuriCount; ++c) {
        const DOLMURI_INFO& cluster = calc->m_DolMuri[c];
        // Entries without a colour are skipped but keep their numbers, so that the number printed
        // is the cluster's index.
        if (cluster.m_nColor == 0) continue;
        // The map has a 1 for each stone, so the first one found names the cluster. A cluster
        // without one is shown as "-".
        const auto* first = static_cast<const uint8_t*>(std::memchr(cluster.m_StoneMap, 1, sizeof cluster.m_StoneMap));
        std::printf("%3d  %-6s  %-4s  %6d  %9d  %4d  %9d  %s%s\n", c, cluster.m_nColor == 1 ? "black" : "white",
                    first ? NameOf(static_cast<int>(first - cluster.m_StoneMap)).c_str() : "-", cluster.m_nStoneCount,
                    cluster.m_nLibertyCount, cluster.m_nHouseNum, cluster.m_nEmptyCount,
                    cluster.m_bDead ? "dead" : "alive", cluster.m_nBattleStatus == 1 ? ", seki" : "");
    }
}

static void PrintArea(const CountedBoard& result) {
    uint8_t map[361];
    int area[2], prisoners[2];
    // Reads what the last count left in the engine, so it must follow Count on the same one. The
    // map and the prisoners are filled in but not used.
    counter->GetLastData(COUNT_AREA, map, &area[0], &area[1], &prisoners[0], &prisoners[1], false);
    std::printf("by area black %d, white %d, with %d neutral points shared\n", area[0], area[1],
                static_cast<int>(std::ranges::count(result.map, '.')));
}

// Needs a board already counted by `calc`. The line has the question, a colon and the numbers,
// with "none" for CALC_NONE.
static void PrintAnswer(const std::string& question) {
    std::string line = question + ":";
    for (int answer : Ask(*calc, question)) line += answer == CALC_NONE ? " none" : " " + std::to_string(answer);
    std::puts(line.c_str());
}

static void PrintOperations() {
    for (StudyOperation& operation : StudyOperations()) {
        std::erase(operation.kinds, '_');
        std::printf("%s %s\n", operation.name.c_str(), operation.kinds.c_str());
    }
}

static void WriteAnswers(const std::string& file) {
    std::ifstream in(file);
    StudyAnswers answers = ReadStudyAnswers(in);
    // Thrown before the file is opened for writing, so a file without boards is left as it was.
    if (answers.boards.empty()) throw std::runtime_error("no boards in " + file);
    // The questions are asked before the file is opened again, which empties it. An exception on
    // the way leaves the old answers in place.
    answers.lines = AskAll(answers.boards);
    std::ofstream(file) << answers.Print();
}

// Counts what stands on the rules engine's board. False when the count differs from what was expected.
static bool Show(const std::string& name, const std::string& expected, const Options& options) {
    const CountedBoard result = Count(*counter, rules, options.early);
    // A drawing with just living stones and empty points says nothing about the outcome, so it
    // passes whatever the count is.
    const bool judged = expected.find_first_of("xobw") != std::string::npos;
    const bool right = !judged || expected == result.map;
    // Leaves before the costlier questions, so with --failed a position that passes prints
    // nothing.
    if (options.failed && right) return true;
    std::printf("%s%s\n%s", name.c_str(), right ? "" : "  WRONG", result.Print().c_str());
    std::printf("black %d, white %d, prisoners taken by black %d, by white %d\n", result.score[0], result.score[1],
                result.prisoners[0], result.prisoners[1]);
    int unsettled = 0;
    uint8_t map[361];
    const bool finished = counter->IsGyegaStatus(result.lines, 3, &unsettled, map, 0, false);
    std::printf("%s, unsettled points %d\n", finished ? "can be counted" : "not finished", unsettled);
    if (options.area) PrintArea(result);
    // Clusters and questions are read from `calc`, which has to count the same board first.
    if (options.clusters || !options.questions.empty()) Count(*calc, rules, options.early);
    if (options.clusters) PrintClusters();
    for (const std::string& question : options.questions) PrintAnswer(question);
    std::printf("\n");
    return right;
}

static bool ShowRecord(const std::string& name, const std::string& text, const Options& options) {
    CKiboData record;
    // An unreadable record counts as a failure but does not stop the run, so the files after it
    // are still shown.
    if (!record.LoadServerKibodata(text.data(), static_cast<int>(text.size()))) {
        std::fprintf(stderr, "count: %s is no game record\n", name.c_str());
        return false;
    }
    // A record that gives no size is taken as 19 lines.
    rules.CalcInit(record.m_nBoardSize ? record.m_nBoardSize : 19, record.m_nHandicap, true);
    int played = 0;
    for (const BDTURN& move : record.m_Moves) {
        // With --moves 2, the moves numbered 0 and 1 are played and the loop ends at the third.
        if (played++ == options.moves) break;
        rules.CalcAddStone(move.x, move.y, move.color, true);
    }
    // A record has no drawing to compare with, so the empty text makes Show accept the count.
    return Show(name, "", options);
}

static bool ShowFile(const std::string& name, std::istream& in, const Options& options) {
    std::stringstream text;
    text << in.rdbuf();
    // SGF opens a game with "(;", which is enough to tell a record from drawings.
    if (text.str().find("(;") != std::string::npos) return ShowRecord(name, text.str(), options);
    std::vector<CountedPosition> positions = ReadPositions(text);
    if (positions.empty()) throw std::runtime_error(name + " holds neither a drawn board nor a game record in SGF");
    bool right = true;
    for (CountedPosition& position : positions) {
        // Enlarged before the board is set and compared, so that the expected map has the size of
        // the counted one.
        if (position.grows && options.lines > position.Lines()) position.map = position.On(options.lines);
        SetBoard(rules, StonesOf(position.map));
        // No moves were played here, so the engine's move count is set to the number of stones,
        // dead ones included.
        rules.m_nInputCount = static_cast<int>(std::count_if(position.map.begin(), position.map.end(),
                                                             [](char c) { return std::strchr("XOxo", c) != nullptr; }));
        // Show stands first so that it runs for open positions too, whose result then cannot fail
        // the file.
        right &= Show(position.name, position.map, options) || position.open;
    }
    return right;
}

// Returns 0 if the counts agree, 1 if one differs or a record cannot be read, and 2 for a wrong
// option or an exception, such as the one std::stoi throws for a word that is no number.
int main(int argc, char** argv) try {
    Options options;
    std::vector<std::string> files;
    for (int i = 1; i < argc; ++i) {
        const std::string word = argv[i];
        if (word == "--help") {
            std::fputs(kHelp, stdout);
            return 0;
        } else if (word == "--early") {
            options.early = true;
        } else if (word == "--clusters") {
            options.clusters = true;
        } else if (word == "--area") {
            // An option that needs a value but is the last word falls through to the unknown ones.
            options.area = true;
        } else if (word == "--ask" && i + 1 < argc) {
            options.questions.push_back(argv[++i]);
        } else if (word == "--list") {
            PrintOperations();
            return 0;
        } else if (word == "--answers" && i + 1 < argc) {
            // Acts at once and ends the program, so the words after the file name are not looked
            // at.
            WriteAnswers(argv[i + 1]);
            return 0;
        } else if (word == "--failed") {
            options.failed = true;
        } else if (word == "--moves" && i + 1 < argc) {
            options.moves = std::stoi(argv[++i]);
        } else if (word == "--lines" && i + 1 < argc) {
            options.lines = std::stoi(argv[++i]);
        } else if (word.starts_with("--")) {
            std::fprintf(stderr, "count: unknown option %s\n", word.c_str());
            return 2;
        } else {
            files.push_back(word);
        }
    }
    bool right = true;
    if (files.empty()) right = ShowFile("board", std::cin, options);
    for (const std::string& file : files) {
        std::ifstream in(file);
        if (!in) throw std::runtime_error("cannot read " + file);
        // Does not stop at a failure, so the remaining files are shown as well.
        right &= ShowFile(file, in, options);
    }
    return right ? 0 : 1;
} catch (const std::exception& error) {
    std::fprintf(stderr, "count: %s\n", error.what());
    return 2;
}
