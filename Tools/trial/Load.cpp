#include <algorithm>
#include <cstdio>
#include <deque>

#include "Trial.h"

bool TryLoad(const std::string& folder, int clients) {
    static constexpr int kSeconds = 30, kLastLoss = 25;
    static constexpr double kSlow = 0.025;
    const ServerProcess server(folder, "50");
    std::deque<Player> players;
    std::vector<Peer*> peers;
    for (int i = 0; i < clients; ++i)
        peers.push_back(&players.emplace_back("load" + std::to_string(i), Player::Habits{1, 40, false}));
    const double start = RealNow();
    for (Peer* peer : peers) peer->Connect();
    while (!std::ranges::all_of(peers, &Peer::logged_in) && RealNow() - start < 60) Serve(peers, 0.1);
    std::printf("%td of %d clients logged in within %.1f s\n", std::ranges::count_if(peers, &Peer::logged_in), clients,
                RealNow() - start);
    Serve(peers, 3);

    for (Player& player : players) player.round_trips.clear();
    const double used = server.ProcessorSeconds();
    int lost = 0, back = 0, results = 0, failed = 0, slow = 0;
    for (int second = 0; second < kSeconds; ++second) {
        Player& player = players[static_cast<size_t>(Between(0, clients))];
        if (second < kLastLoss && player.Plays()) {
            player.Disconnect();
            ++lost;
        }
        Serve(peers, 1);
    }

    std::vector<double> times;
    for (const Player& player : players) {
        times.insert(times.end(), player.round_trips.begin(), player.round_trips.end());
        back += player.returns;
        results += player.results;
        failed += player.failed_moves;
    }
    for (double time : times) slow += time >= kSlow;
    const auto there = std::ranges::count_if(peers, &Peer::logged_in);
    PrintTimes("Moves", times);
    std::printf("%d moves refused, %d games ended, %d of %d back in their game after a lost connection, %td online\n",
                failed, results / 2, back, lost, there);
    std::printf("The server used %.0f %% of a processor\n", 100 * (server.ProcessorSeconds() - used) / kSeconds);
    return 100 * slow < std::ssize(times) && back == lost && there == clients;
}
