#include <algorithm>
#include <cstdio>
#include <deque>
#include <filesystem>

#include "Server/AccountStore.h"
#include "Server/DataFolder.h"
#include "State/Nation.h"
#include "Trial.h"

namespace fs = std::filesystem;

static constexpr int kPlayers = 8, kCoins = 1'000'000, kGoldAnOrder = 6;

static bool Holds(bool so, const std::string& who, const char* otherwise) {
    if (!so) std::printf("%s: %s\n", who.c_str(), otherwise);
    return so;
}

static bool Fits(const Account& account, const Player& player, const Receipts& receipts) {
    const USER_RECORD& record = account.record;
    std::set<std::string> orders;
    for (const auto& [order, key] : receipts.All())
        if (key == account.Key()) orders.insert(order);
    const int paid = record.games - record.wins;  // winners of a game that ends so early get their coin back
    return Holds(record.coins + account.stake + paid == kCoins, player.id, "a stake is lost or doubled") &&
           Holds(record.games >= player.results && record.wins >= player.wins, player.id, "a result is lost") &&
           Holds(record.games <= player.games_begun, player.id, "a result is doubled") &&
           Holds(std::ranges::includes(orders, player.orders), player.id, "a purchase is lost") &&
           Holds(record.gold == kGoldAnOrder * std::ssize(orders), player.id, "the gold does not match the purchases");
}

// Reads a copy, so that the next server finds the folder as the kill has left it.
static bool Audit(const std::string& folder, const std::deque<Player>& players) {
    const std::string copy = fs::temp_directory_path() / ("kestrune-audit-" + Address() + "/");
    fs::remove_all(copy);
    fs::create_directory(copy);
    for (const auto& entry : fs::directory_iterator(folder))
        if (entry.path().filename() != "games") fs::copy(entry, copy / entry.path().filename());
    DataFolder data(copy);
    AccountStore accounts(data);
    fs::remove_all(copy);
    if (!Holds(accounts.All().size() == players.size(), "All", "an account cannot be read")) return false;
    int losses_less_wins = 0;
    for (const Player& player : players) {
        const Account& account = *accounts.ByName(player.id);
        if (!Fits(account, player, accounts.receipts)) return false;
        losses_less_wins += account.record.games - 2 * account.record.wins;
    }
    return Holds(losses_less_wins == 0, "All", "a result is stored for only one of its players");
}

static void MakeAccounts(const std::string& folder, const std::deque<Player>& players) {
    DataFolder data(folder);
    AccountStore accounts(data);
    for (const Player& player : players) {
        Account account = NewAccount(player.id, KOREAN);
        account.record.coins = kCoins;
        account.record.gold = 0;
        account.devices = {accounts.DeviceHash(player.id)};
        accounts.Add(account);
    }
}

bool TryKills(const std::string& folder, int kills) {
    std::deque<Player> players;
    std::vector<Peer*> peers;
    for (int i = 0; i < kPlayers; ++i)
        peers.push_back(&players.emplace_back("kill" + std::to_string(i), Player::Habits{0.002, 6, i % 4 == 0}));
    MakeAccounts(folder, players);
    int in_game = 0, results = 0, orders = 0, refusals = 0;
    for (int kill = 0; kill < kills; ++kill) {
        {
            const ServerProcess server(folder, "0", "20");
            for (Peer* peer : peers) peer->Connect();
            Serve(peers, Between(0.02, 0.25));
        }
        in_game += std::ranges::any_of(players, &Player::Plays);
        for (Peer* peer : peers)
            while (peer->socket >= 0) peer->Read();  // what the server sent before it was killed
        if (!Audit(folder, players)) return false;
    }
    for (const Player& player : players) {
        results += player.wins;
        orders += static_cast<int>(player.orders.size());
        refusals += player.refusals;
    }
    std::printf("%d kills, %d of them during games\n", kills, in_game);
    std::printf("%d results and %d purchases confirmed, %d purchases refused\n", results, orders, refusals);
    return true;
}
