#include <sys/socket.h>

#include <algorithm>
#include <cstdio>
#include <deque>

#include "Trial.h"

// The sender registers for a game, withdraws, and ends friendships that do not exist, and the others are told each
// time. The silent clients read none of it, and ask for their longest answers, too.
bool TrySilence(const std::string& folder, int lines) {
    static constexpr int kSeconds = 50;
    static constexpr double kMost = 100;  // megabytes
    const ServerProcess server(folder, "50");
    std::deque<Peer> silent;
    std::vector<Peer*> peers;
    for (int i = 0; i < lines; ++i) peers.push_back(&silent.emplace_back("silent" + std::to_string(i)));
    Peer sender("sender");
    if (!LogIn(peers) || !LogIn({&sender})) return false;
    for (Peer* peer : peers) {
        static constexpr int kLittle = 4096;  // otherwise the system itself buffers megabytes
        setsockopt(peer->socket, SOL_SOCKET, SO_RCVBUF, &kLittle, sizeof(kLittle));
        peer->Send(MSG_ROOM_LIST_REQ, LIST_REQ{0, LIST_PAGE});
        peer->Send(MSG_LAST_GAME_REQ);
        FRIEND_REGIST block{};
        for (int i = 0; i < 100; ++i) {  // long lists make long answers
            Put(block.nickname, "silent" + std::to_string(i));
            peer->Send(MSG_FRIEND_BLOCK_REQ, block);
            if (i % 10 == 0) Serve(peers, 0.001);
        }
        Serve(peers, 0.02);
        sender.Send(MSG_PING);  // otherwise the server would take the sender for gone before the trial begins
    }
    const double before = server.Megabytes();
    double most = before;
    for (int second = 0; second < kSeconds; ++second) {
        for (const double end = RealNow() + 1; RealNow() < end; Serve({&sender}, 0.001)) {
            sender.Send(MSG_AUTO_MATCH_REGIST_REQ, AUTO_MATCH_REGIST{});
            Serve({&sender}, 0.001);
            sender.Send(MSG_AUTO_MATCH_DELETE_REQ);
            FRIEND_REGIST remove{};
            remove.kind = 2;
            for (int i = 0; i < 100; ++i) {
                Put(remove.user_id, "u" + std::to_string(static_cast<int>(Between(1, lines + 100))));
                sender.Send(MSG_FRIEND_REGIST_REQ, remove);
            }
        }
        for (Peer* peer : peers)
            for (int i = 0; i < 10; ++i) peer->Send(MSG_PRO_GIBO_REQ);
        most = std::max(most, server.Megabytes());
    }
    std::printf("With %d connections that read nothing, the server grew from %.0f to %.0f MB; the sender is %s\n",
                lines, before, most, sender.socket >= 0 ? "still connected" : "disconnected");
    return most < kMost && sender.socket >= 0;
}
