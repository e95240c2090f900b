/*
 * Prints diagnostics of the generator's global board, picked by name from a table. Some reports
 * read the present state directly, some first run a whole move generation, and some need the
 * position examined beforehand, for which a small wrapper puts a silent examination in front of
 * the printer.
 */
#include "Reports.h"

#include <functional>
#include <map>

#include "Spare/Generator/Generator.h"
#include "boards/Generator.h"

using namespace zavgo;

static void PrintChances(int color) {
    float chances[BOARDSIZE];
    // The probabilities are worked out from what genmove leaves in global state, so the order of
    // these two calls matters.
    genmove(color, nullptr, nullptr, nullptr, nullptr);
    compute_move_probabilities(chances);
    for (int pos = 21; pos < POINT_LIMIT; pos++) {
        if (chances[pos] > 0) gprintf("%1M %f\n", pos, chances[pos]);
    }
}

static void PrintInfluence(int pos, int color) {
    genmove(color, nullptr, nullptr, nullptr, nullptr);
    if (board[pos] != EMPTY || !is_legal(pos, color)) return;
    debug_influence_move(pos);
    // printmoyo and the debugged point are globals; both are set for this one call and cleared
    // again, so that later influence computations print nothing.
    printmoyo = PRINT_REGIONS | PRINT_TERRITORY;
    prepare_move_influence_debugging(pos, color);
    printmoyo = 0;
    debug_influence_move(NO_MOVE);
}

static void PrintCaches() {
    for (const persistent_cache* cache : persistent_caches) print_persistent_cache(cache);
}

bool PrintReport(const std::string& what, int pos, int color) {
    const auto examined = [](auto print) {
        return [print] {
            silent_examine_position(ALL_STAGES);
            print();
        };
    };
    // The entries capture the arguments by reference, so the table is built anew for each call and
    // must not outlive it.
    const std::map<std::string, std::function<void()>> reports = {
        {"string", examined([&] { ascii_report_worm(location_to_string(pos)); })},
        {"group", examined([&] { report_dragon(stderr, pos); })},
        {"score", [&] { who_wins(color, stderr), gprintf("\n"); }},
        {"chances", [&] { PrintChances(color); }},
        {"influence", [&] { PrintInfluence(pos, color); }},
        {"shadow", draw_reading_shadow},
        {"caches", PrintCaches},
    };
    const auto report = reports.find(what);
    if (report != reports.end()) report->second();
    return report != reports.end();
}
