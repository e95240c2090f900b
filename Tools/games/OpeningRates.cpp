// Prints how often strong players choose the move of each opening pattern when it is on the board, most often first:
//   opening_rates LINES FILE
// FILE holds games on LINES lines. The classes and values of patterns/fusekipat/ follow this order. Nothing is
// analysed, so conditions see where stones stand, but neither territory nor weak groups.

#include <cstdio>
#include <map>
#include <set>

#include "Replay.h"
#include "boards/DrawnPosition.h"

using namespace zavgo;

namespace {

const size_t kOpeningMoves = 60;

using Proposals = std::map<std::string, std::set<int>>;  // moves by pattern

struct Rate {
    long offered = 0, chosen = 0;
    double Share() const { return offered ? static_cast<double>(chosen) / offered : 0; }
};

void Propose(int anchor, int color, pattern* p, int trans, void* proposals) {
    const int move = anchor + transformation[p->move_index][trans];
    if (p->code_flags & FN_CONSTRAINT && !p->generated_fn(trans, move, color, PATTERN_CONSTRAINT)) return;
    (*static_cast<Proposals*>(proposals))[p->pattern_name].insert(move);
}

void Count(const games::Record& game, int lines, std::map<std::string, Rate>& rates) {
    if (!games::SetPosition(game, lines, 0)) return;
    for (size_t i = 0; i < std::min(game.moves.size(), kOpeningMoves); i++) {
        const int move = games::PointOf(game.moves[i]), color = games::ColorOf(game, i);
        if (!is_legal(move, color)) return;
        Proposals proposals;
        matchpat_goal_anchor(Propose, color, &fusekipat_db, &proposals, nullptr, fusekipat_db.default_anchor_in_goal);
        for (const auto& [name, moves] : proposals) {
            rates[name].offered += std::ssize(moves);
            rates[name].chosen += moves.contains(move);
        }
        zavgo_play_move(move, color);
    }
}

}  // namespace

int main(int count, char** arguments) try {
    if (count != 3) throw std::runtime_error("opening_rates LINES FILE");
    const int lines = std::clamp(std::stoi(arguments[1]), 9, 19);
    StartGenerator();
    for (dragon_data& d : dragon) d.status = ALIVE;
    std::map<std::string, Rate> rates;
    for (const pattern* p = fusekipat_db.pattern_table; p->patn; p++) rates[p->pattern_name] = {};
    for (const games::Record& game : games::Read(arguments[2], lines, games::Use::Learning)) Count(game, lines, rates);

    std::vector<std::pair<std::string, Rate>> order(rates.begin(), rates.end());
    std::ranges::stable_sort(order, std::greater(), [](const auto& entry) { return entry.second.Share(); });
    for (const auto& [name, rate] : order) {
        std::printf("%-6s %5.1f %% of %ld\n", name.c_str(), 100 * rate.Share(), rate.offered);
    }
    return 0;
} catch (const std::exception& fault) {
    std::fprintf(stderr, "%s\n", fault.what());
    return 1;
}
