/*
 * Feeds messages straight into a World and times how long Receive takes. A Player fills the world
 * with accounts, adds the first of them as a user on a connection and then sends records as raw
 * bytes. Message repeats one request in worlds of different sizes; Purchase makes the earlier
 * purchases untimed and then times further ones.
 */
#include <benchmark/benchmark.h>

#include "Server/Handlers.h"
#include "Server/Room.h"
#include "State/Nation.h"

// What one message costs the server, by the number of accounts, and one purchase, by the number of earlier ones

namespace {

struct Player {
    World world{{.computer_players = 0, .seed = 1}};
    // Is built from world.options, so it must stay declared after world.
    Connection connection{-1, false, world.options};

    explicit Player(int64_t accounts) {
        for (int64_t i = 0; i < accounts; ++i) {
            Account account = NewAccount("Player" + std::to_string(i), ENGLISH);
            // Account 95, for example, gets 15 games and 6 wins. Games start at 10 and wins stop
            // at 10, so wins never exceed games.
            account.record.games = 10 + static_cast<int>(i % 90);
            account.record.wins = account.star_points = account.level_points = 1 + static_cast<int>(i % 10);
            world.accounts.Add(std::move(account));
        }
        world.AddUser(*world.accounts.ByName("Player0"), &connection);
    }
    template <class Record>
    void Say(int id, const Record& record) {
        const char* bytes = reinterpret_cast<const char*>(&record);
        world.Receive(connection, {id, {bytes, bytes + sizeof(record)}});
    }
    void Buy() {
        PURCHASE_REPORT report{};
        // The count runs on through untimed and timed purchases, so no order id comes twice for
        // one Player.
        Put(report.order_id, "order-" + std::to_string(++m_Orders));
        Put(report.product_id, "gamegold_3000");
        Say(MSG_PURCHASE_REQ, report);
    }

private:
    int m_Orders = 0;
};

void Message(benchmark::State& state, int id) {
    Player player(state.range(0));
    for (auto _ : state) player.Say(id, int32_t{1});
}

void Purchase(benchmark::State& state) {
    Player player(10);
    for (int64_t i = 0; i < state.range(0); ++i) player.Buy();
    for (auto _ : state) player.Buy();
}

}  // namespace

BENCHMARK_CAPTURE(Message, ping, MSG_PING)->Arg(10)->Arg(10'000)->Arg(100'000);
BENCHMARK_CAPTURE(Message, flag, MSG_NATION_FLAG_REQ)->Arg(10)->Arg(10'000)->Arg(100'000);
BENCHMARK_CAPTURE(Message, rankings, MSG_RANKING_REQ)->Arg(10)->Arg(10'000)->Arg(100'000);
// Timed purchases add to the earlier ones, so their number is fixed: with Arg(0) the run goes from
// 0 to 999 earlier purchases.
BENCHMARK(Purchase)->Arg(0)->Arg(10'000)->Iterations(1000);
