#include <sys/socket.h>
#include <unistd.h>

#include <algorithm>
#include <atomic>
#include <cstdio>
#include <deque>
#include <functional>
#include <thread>

#include "Server/World.h"
#include "State/Nation.h"
#include "Trial.h"

namespace {

constexpr double kSeconds = 2, kSlow = 0.1;

class Bystander : public Peer {
public:
    using Peer::Peer;
    std::vector<double> round_trips;

    void Tick(double now) override {
        if (!logged_in || m_SentAt > 0 || now < m_PingAt) return;
        m_SentAt = now;
        Send(MSG_PING);
    }

    void Finish() {  // waits for the answer to the last ping
        for (; m_SentAt > 0 && socket >= 0; usleep(100)) Read();
    }

private:
    void On(const ReceivedMsg& message) override {
        if (message.id != MSG_PING) return;
        round_trips.push_back(RealNow() - m_SentAt);
        m_SentAt = 0;
        m_PingAt = RealNow() + 0.01;
    }
    double m_SentAt = 0, m_PingAt = 0;
};

using Bytes = std::vector<char>;

template <class T>
Bytes Frame(Peer& peer, int id, const T& record) {
    return peer.Frame(id, &record, sizeof(record));
}

Bytes Password(Peer& peer) {
    PASSWORD_REQ request{};
    Put(request.password, "secret7");
    return Frame(peer, MSG_PASSWORD_REQ, request);
}

Bytes Sync(Peer& peer) {
    SYNC_REQ request{};
    Put(request.nickname, peer.id);
    Put(request.password, "secret7");
    return Frame(peer, MSG_SYNC_REQ, request);
}

Bytes Purchase(Peer& peer) {
    PURCHASE_REPORT report{};
    Put(report.order_id, std::to_string(Between(0, 1e9)));
    Put(report.product_id, "gamegold_3000");
    return Frame(peer, MSG_PURCHASE_REQ, report);
}

Bytes Noise(Peer&) {
    Bytes bytes(300);
    for (char& byte : bytes) byte = static_cast<char>(Between(0, 1) < 0.5 ? Between(0, 4) : Between(0, 127));
    return bytes;
}

Bytes Anything(Peer& peer) {
    const int id = static_cast<int>(Between(MSG_PING, MSG_WIN_RANKING_NTF));
    const Bytes body = Noise(peer);
    return peer.Frame(id, body.data(), body.size());
}

std::function<Bytes(Peer&)> OneOf(int first, int second) {
    return [=](Peer& peer) { return Frame(peer, Between(0, 1) < 0.5 ? first : second, int64_t(Between(0, 40))); };
}

const struct {
    const char* name;
    std::function<Bytes(Peer&)> next;
    bool at_login_port = false, reads = true;
} kFloods[] = {
    {"new passwords", Password},
    {"right passwords", Sync},
    {"purchases", Purchase},
    {"professional games", OneOf(MSG_PRO_GIBO_REQ, MSG_PRO_GIBO_REQ)},
    {"professional games, never read", OneOf(MSG_PRO_GIBO_REQ, MSG_PRO_GIBO_REQ), false, false},
    {"rankings and lists", OneOf(MSG_RANKING_REQ, MSG_ROOM_LIST_REQ)},
    {"changes of the account", OneOf(MSG_NATION_FLAG_REQ, MSG_NATION_FLAG_REQ)},
    {"registering for a match and withdrawing", OneOf(MSG_AUTO_MATCH_REGIST_REQ, MSG_AUTO_MATCH_DELETE_REQ)},
    {"requests for the game server", OneOf(MSG_GAME_SERVER_REQ, MSG_GAME_SERVER_REQ), true},
    {"any message", Anything},
    {"noise", Noise},
};

// Makes the answer to a request for professional games as long as possible.
void MakeProfessionalGames(const std::string& folder) {
    World world({.data = folder, .computer_players = 0});
    Account master = NewAccount("Master", KOREAN);
    master.is_computer = true;
    for (int i = 0; i < 30; ++i) {
        GIBOLIST_SET_2 game{};
        std::generate_n(game.sgf, 1500, [] { return static_cast<char>(Between('a', 't')); });
        master.games.push_back(world.games.Add(game));
    }
    world.accounts.Add(master);
}

// Sends as much as the connection takes.
void Flood(Peer& peer, Bytes& unsent, const std::function<Bytes(Peer&)>& next, bool reads) {
    while (unsent.size() < CLIENT_FRAME_MAX) std::ranges::copy(next(peer), std::back_inserter(unsent));
    const ssize_t sent = send(peer.socket, unsent.data(), unsent.size(), MSG_DONTWAIT | MSG_NOSIGNAL);
    if (sent > 0) unsent.erase(unsent.begin(), unsent.begin() + sent);
    static char answers[1 << 18];
    if (reads) recv(peer.socket, answers, sizeof(answers), MSG_DONTWAIT);
}

// Makes `trouble` again and again while the bystander pings from a thread. False if an answer was slow
bool Watch(Bystander& bystander, const char* name, const std::function<void()>& trouble) {
    bystander.round_trips.clear();
    std::atomic<bool> done = false;
    std::thread pings([&] {
        Serve({&bystander}, kSeconds);
        done = true;
    });
    for (; !done; usleep(2000)) trouble();
    pings.join();
    bystander.Finish();
    PrintTimes(name, bystander.round_trips);
    return !bystander.round_trips.empty() && std::ranges::max(bystander.round_trips) < kSlow;
}

bool TrySilentLines(Bystander& bystander) {
    static constexpr int kSilent = 3500;  // more connections than the server keeps open
    std::vector<int> sockets;
    for (int i = 0; i < kSilent; ++i) sockets.push_back(Dial(i % 2 ? LOGIN_PORT : bystander.game_port));
    Peer newcomer("newcomer");
    const double start = RealNow();
    const bool in = LogIn({&newcomer});
    std::printf("With %d silent connections, a new client %s after %.2f s\n", kSilent, in ? "is logged in" : "gives up",
                RealNow() - start);
    const bool quick = Watch(bystander, "silent connections", [] {});
    for (int socket : sockets) close(socket);
    return in && quick;
}

}  // namespace

bool TryHostile(const std::string& folder, int lines) {
    MakeProfessionalGames(folder);
    const ServerProcess server(folder, "50");
    Bystander bystander("bystander");
    bool held = LogIn({&bystander});
    for (const auto& flood : kFloods) {
        std::deque<Peer> hostile;
        std::vector<Peer*> peers;
        for (int i = 0; i < lines; ++i)
            peers.push_back(&hostile.emplace_back(std::to_string(&flood - kFloods) + "flood" + std::to_string(i)));
        held &= LogIn(peers);
        std::vector<Bytes> unsent;
        for (Peer* peer : peers) {
            if (flood.at_login_port) peer->Connect();
            unsent.push_back(Password(*peer));
        }
        held &= Watch(bystander, flood.name, [&] {
            for (size_t i = 0; i < peers.size(); ++i) Flood(*peers[i], unsent[i], flood.next, flood.reads);
        });
    }
    return TrySilentLines(bystander) && held;
}
