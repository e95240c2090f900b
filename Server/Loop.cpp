#include "Server/Loop.h"

#include <arpa/inet.h>
#include <netinet/tcp.h>
#include <poll.h>
#include <sys/socket.h>
#include <unistd.h>

#include <cerrno>
#include <cstring>
#include <stdexcept>

#include "Engine/Clock.h"

static constexpr double kTick = 0.05;
static constexpr size_t kLinesMost = 3000;

static int Listen(const std::string& address, int port) {
    const int listener = ::socket(AF_INET, SOCK_STREAM | SOCK_NONBLOCK | SOCK_CLOEXEC, 0);
    const int yes = 1;
    ::setsockopt(listener, SOL_SOCKET, SO_REUSEADDR, &yes, sizeof(yes));
    sockaddr_in name{};
    name.sin_family = AF_INET;
    name.sin_port = htons(static_cast<uint16_t>(port));
    inet_pton(AF_INET, address.c_str(), &name.sin_addr);
    if (::bind(listener, reinterpret_cast<sockaddr*>(&name), sizeof(name)) == 0 && ::listen(listener, 128) == 0)
        return listener;
    const std::string why = std::strerror(errno);
    ::close(listener);
    throw std::runtime_error("Cannot listen on " + address + ":" + std::to_string(port) + ": " + why);
}

static int PortOf(int listener) {
    sockaddr_in name{};
    socklen_t size = sizeof(name);
    ::getsockname(listener, reinterpret_cast<sockaddr*>(&name), &size);
    return ntohs(name.sin_port);
}

Loop::Loop(const Options& options) : m_World(options), m_Control(m_World) {
    m_LoginSocket = Listen(options.address, LOGIN_PORT);
    m_GameSocket = Listen(options.address, 0);
    m_World.game_address = options.address;
    m_World.game_port = PortOf(m_GameSocket);
}

Loop::~Loop() {
    ::close(m_LoginSocket);
    ::close(m_GameSocket);
}

void Loop::Accept(int listener, bool login_port) {
    const int socket = ::accept4(listener, nullptr, nullptr, SOCK_NONBLOCK | SOCK_CLOEXEC);
    if (socket < 0) return;
    if (m_Lines.size() >= kLinesMost) {
        ::close(socket);
        return;
    }
    // Whoever is gone without a word takes no more bytes.
    const unsigned patience_ms = 60'000;
    ::setsockopt(socket, IPPROTO_TCP, TCP_USER_TIMEOUT, &patience_ms, sizeof(patience_ms));
    m_Lines.push_back(std::make_unique<Line>(socket, login_port, m_World.options));
    if (!login_port) return;
    VERSION_NTF version{};
    version.version = static_cast<int16_t>(m_World.options.version);
    m_Lines.back()->Send(MSG_VERSION_NTF, version);
}

void Loop::Serve(Line& line) {
    if (!line.Read()) line.closing = true;
    for (ReceivedMsg message; !line.closing && line.Next(message);) m_World.Receive(line, message);
}

void Loop::Turn(int most_ms) {
    std::vector<pollfd> waits = {{m_LoginSocket, POLLIN, 0}, {m_GameSocket, POLLIN, 0}};
    for (const auto& line : m_Lines)
        waits.push_back({line->socket, static_cast<short>(line->WantsToWrite() ? POLLIN | POLLOUT : POLLIN), 0});
    const size_t control_at = waits.size();
    m_Control.AddWaits(waits);

    const double until_tick = m_TickAt - Clock::Now();
    const int wait_ms = until_tick > 0 ? static_cast<int>(Clock::RealMilliseconds(until_tick)) : 0;
    ::poll(waits.data(), waits.size(), std::min(wait_ms, most_ms));

    size_t i = 2;
    for (const auto& line : m_Lines)
        if (waits[i++].revents & (POLLIN | POLLHUP | POLLERR)) Serve(*line);
    if (waits[0].revents) Accept(m_LoginSocket, true);
    if (waits[1].revents) Accept(m_GameSocket, false);
    m_Control.Serve(std::span(waits).subspan(control_at));
    if (Clock::Now() >= m_TickAt) {
        m_TickAt = Clock::Now() + std::max(kTick, 0.01 * Clock::Speed());
        m_World.Tick();
    }
    m_World.EndTurn();

    std::erase_if(m_Lines, [&](const std::unique_ptr<Line>& line) {
        const bool good = line->Write();
        if (good && !line->closing) return false;
        m_World.Closed(*line);
        return true;
    });
}

void Loop::Run(const std::atomic<bool>& stop) {
    for (; !stop; Turn(1000)) Clock::Reached(Clock::Now());
}

bool Loop::Stop() {
    const bool stored = m_World.Stop();
    for (const auto& line : m_Lines) line->Write();
    return stored;
}
