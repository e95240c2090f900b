/*
 * Makes the tables of best accounts from the standings in `world.accounts`, by win rate, stars and
 * level. OnRanking and OnLevelRanking answer a client that asks, while TickRankings keeps the
 * win-rate table up to date and sends it out when it has changed. Each table takes its accounts
 * from First, which drops those that have lost their place.
 */
#include "Server/Rankings.h"

#include <algorithm>

#include "Server/Handlers.h"

static constexpr int kRows = 30;

// An account that has stayed away for too long loses its place when the list is about to be shown, and the next account
// moves up.
static std::vector<const Account*> First(World& world, Standings& standings) {
    std::vector<const Account*> accounts;
    const auto has_left = [&](const Account* account) { return !standings.Update(*account); };
    do {
        // The search stops at the first account that Update rejects, and the whole list is read
        // again, so it must start empty. The loop ends when every account read has kept its place.
        accounts.clear();
        for (uint64_t key : standings.First(kRows)) accounts.push_back(world.accounts.ByKey(key));
    } while (std::ranges::any_of(accounts, has_left));
    return accounts;
}

static std::array<S_MULTIRANKER_INFO, kRows> WinRows(World& world) {
    // Rows beyond the last account stay zero, so a table has kRows rows however few accounts are
    // ranked.
    std::array<S_MULTIRANKER_INFO, kRows> rows{};
    const auto order = First(world, world.accounts.by_win_rate);
    for (size_t i = 0; i < order.size(); ++i) {
        Put(rows[i].name, order[i]->Name());
        rows[i].title_icon = static_cast<int8_t>(order[i]->record.fame_title - 1);
        rows[i].win_rate = static_cast<uint16_t>(WinRate(*order[i]));
    }
    return rows;
}

void OnRanking(World& world, User& user) {
    Body body;
    body.Add(int32_t{kRows}).Add(WinRows(world));
    std::array<S_GAMERANKER_INFO, kRows> stars{};
    const auto order = First(world, world.accounts.by_stars);
    for (size_t i = 0; i < order.size(); ++i) {
        Put(stars[i].name, order[i]->Name());
        stars[i].points = order[i]->star_points;
    }
    body.Add(stars);
    for (const Title& title : world.titles) {
        S_TITLENAME_INFO row{};
        if (const Account* holder = world.accounts.ByKey(title.holder)) {
            Put(row.name, holder->Name());
            row.defences = static_cast<uint16_t>(holder->title_defences);
        }
        // A title without a holder still gets its empty row, so that the titles after it keep
        // their positions.
        body.Add(row);
    }
    Send(user, MSG_RANKING_RES, body);
}

void OnLevelRanking(World& world, User& user) {
    LEVEL_RANKING ranking{};
    const auto order = First(world, world.accounts.by_level);
    for (size_t i = 0; i < order.size(); ++i) {
        Put(ranking.rows[i].name, order[i]->Name());
        // The cast loses nothing, because StoreStars stops the points at 65535.
        ranking.rows[i].points = static_cast<uint16_t>(order[i]->level_points);
    }
    Send(user, MSG_LEVEL_RANKING_RES, ranking);
}

static void Order(World& world) {
    for (const auto& [number, user] : world.users) world.accounts.PutPlace(*user->account);
    WIN_RANKING ranking{};
    const auto rows = WinRows(world);
    std::copy(rows.begin(), rows.end(), ranking.rows);
    // Comparing bytes works because both tables start from zeroed memory. An unchanged table is
    // not sent again.
    if (std::memcmp(&ranking, &world.win_ranking, sizeof(ranking)) == 0) return;
    world.win_ranking = ranking;
    for (const auto& [number, user] : world.users)
        if (user->lists == User::kLive) Send(*user, MSG_WIN_RANKING_NTF, ranking);
}

void TickRankings(World& world, double now) {
    static constexpr double kEvery = 60;
    if (now < world.order_at) return;
    // Counts from now, not from the time that was due: if 120 was due and the call comes at 125,
    // the next is at 185.
    world.order_at = now + kEvery;
    Order(world);
}
