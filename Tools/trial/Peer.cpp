#include <arpa/inet.h>
#include <netinet/tcp.h>
#include <poll.h>
#include <unistd.h>

#include <algorithm>

#include "Trial.h"

int Dial(int port) {
    const int socket = ::socket(AF_INET, SOCK_STREAM | SOCK_CLOEXEC, 0), yes = 1;
    setsockopt(socket, IPPROTO_TCP, TCP_NODELAY, &yes, sizeof(yes));
    sockaddr_in name{};
    name.sin_family = AF_INET;
    name.sin_port = htons(static_cast<uint16_t>(port));
    inet_pton(AF_INET, Address().c_str(), &name.sin_addr);
    if (connect(socket, reinterpret_cast<sockaddr*>(&name), sizeof(name)) == 0) return socket;
    close(socket);
    return -1;
}

void Peer::Connect() { Open(LOGIN_PORT); }

void Peer::Open(int port) {
    Hang();
    m_Sequence = 0;
    m_In.Clear();
    socket = Dial(port);
}

void Peer::Hang() {
    if (socket >= 0) close(socket);
    socket = -1;
    logged_in = false;
}

std::vector<char> Peer::Frame(int message, const void* body, size_t size) {
    std::vector<char> frame = FrameCodec::MakeFrame(message, body, size);
    FrameCodec::Scramble(frame, ++m_Sequence);
    return frame;
}

void Peer::Write(const std::vector<char>& bytes) { send(socket, bytes.data(), bytes.size(), MSG_NOSIGNAL); }

void Peer::LogIn(const ReceivedMsg& message) {
    if (message.id == MSG_VERSION_NTF) Send(MSG_GAME_SERVER_REQ);
    if (message.id == MSG_LOGIN_RES) {
        m_Record = Record<LOGIN_RES>(message).record;
        logged_in = true;
    }
    if (message.id != MSG_GAME_SERVER_RES) return;
    const auto info = Record<GAME_SERVER_INFO>(message);
    Open(game_port = info.port);
    LOGIN_REQ request{};
    Put(request.user_id, id);
    request.token_1 = info.token_1;
    request.token_2 = info.token_2;
    request.protocol_version = PROTOCOL_VERSION;
    Send(MSG_LOGIN_REQ, request);
}

void Peer::Read() {
    const std::span<char> space = m_In.Space();
    const ssize_t size = recv(socket, space.data(), space.size(), MSG_DONTWAIT);
    if (size < 0 && errno == EAGAIN) return;
    if (size <= 0) return Hang();
    m_In.Received(static_cast<size_t>(size));
    for (std::span<char> frame; m_In.Next(frame) == FrameBuffer::kFrame;) {
        const ReceivedMsg message = FrameCodec::Open(frame).value();
        if (!logged_in) LogIn(message);
        if (logged_in) On(message);
    }
}

void Serve(const std::vector<Peer*>& peers, double seconds) {
    std::vector<pollfd> waits(peers.size());
    for (const double end = RealNow() + seconds; RealNow() < end;) {
        for (size_t i = 0; i < peers.size(); ++i) waits[i] = {peers[i]->socket, POLLIN, 0};
        poll(waits.data(), waits.size(), 2);
        for (size_t i = 0; i < peers.size(); ++i)
            if (waits[i].revents) peers[i]->Read();
        const double now = RealNow();
        for (Peer* peer : peers) peer->Tick(now);
    }
}

bool LogIn(const std::vector<Peer*>& peers) {
    for (Peer* peer : peers) peer->Connect();
    for (int i = 0; i < 1000 && !std::ranges::all_of(peers, &Peer::logged_in); ++i) Serve(peers, 0.01);
    return std::ranges::all_of(peers, &Peer::logged_in);
}
