/*
 * Sits between apps and the server as a relay whose failures are set by text commands. Each
 * connection is a pair of sockets with a queue for each way, and Turn drives it all from one
 * thread: it waits, reads what has come into the queues, accepts new apps, and sends on what is
 * due. Do mostly just sets flags and times that the next Turn obeys. At first only the login port
 * is open. Further ports are opened as the server's answers name them, and those answers are
 * rewritten so that apps come back here.
 */
#include "BadConnection.h"

#include <arpa/inet.h>
#include <linux/filter.h>
#include <netinet/tcp.h>
#include <poll.h>
#include <sys/socket.h>
#include <unistd.h>

#include <algorithm>
#include <cerrno>
#include <sstream>
#include <stdexcept>

#include "Engine/Clock.h"
#include "Net/MessageIds.h"
#include "State/Records.h"

const char* const BadConnection::kCommands = R"(  delay MS          makes a round trip take this long
  stall [up|down]   holds back what is sent to the server, to the app, or both ways
  go                delivers what was held back
  fail SECONDS      holds back both ways, and delivers after exactly this time
  cut [up|down]     closes all connections for the server, for the app, or for both; a side that is not told gets no
                    more data
  die [up|down]     delivers nothing more on these connections, and tells neither side
  off               the same both ways, and nobody can connect
  on                lets apps connect again
)";

// Makes the system drop every packet for this socket unseen, so that nothing is acknowledged. Some systems let only
// root do that. There the packets are acknowledged, but still nothing answers them.
static void Deafen(int socket) {
    // The value that a filter returns is how many bytes of the packet to keep, so this single
    // instruction, returning 0, drops it.
    sock_filter drop = {BPF_RET | BPF_K, 0, 0, 0};
    const sock_fprog program = {1, &drop};
    if (setsockopt(socket, SOL_SOCKET, SO_ATTACH_FILTER, &program, sizeof(program)) != 0 && errno != EPERM)
        throw std::runtime_error("Cannot make this system drop packets");
}

// Takes a numeric IPv4 address, as inet_pton looks up no host names.
static sockaddr_in Name(const std::string& address, int port) {
    sockaddr_in name{};
    name.sin_family = AF_INET;
    name.sin_port = htons(static_cast<uint16_t>(port));
    inet_pton(AF_INET, address.c_str(), &name.sin_addr);
    return name;
}

BadConnection::BadConnection(std::string address, std::string server)
    : m_Address(std::move(address)), m_Server(std::move(server)) {
    Listen(LOGIN_PORT);
}

// Dead sockets are closed only here. The descriptor in `wake` is left to whoever set it.
BadConnection::~BadConnection() {
    for (const Port& port : m_Ports) close(port.listener);
    for (const Connection& connection : m_Connections)
        for (int socket : connection.from) close(socket);
    for (int socket : m_Dead) close(socket);
}

// --- Connections ---

void BadConnection::Listen(int port) {
    // The server may name the same port in many answers, and a second bind to it would fail and
    // throw.
    if (std::ranges::count(m_Ports, port, &Port::number) > 0) return;
    const int listener = socket(AF_INET, SOCK_STREAM | SOCK_NONBLOCK | SOCK_CLOEXEC, 0), yes = 1;
    // Lets the program start again while old connections on the port still linger in the system.
    setsockopt(listener, SOL_SOCKET, SO_REUSEADDR, &yes, sizeof(yes));
    const sockaddr_in name = Name(m_Address, port);
    if (bind(listener, reinterpret_cast<const sockaddr*>(&name), sizeof(name)) != 0 || listen(listener, SOMAXCONN) != 0)
        throw std::runtime_error("Cannot listen on " + m_Address + ":" + std::to_string(port));
    m_Ports.push_back({port, listener});
    // A port first named while everything is off must be as deaf as the others.
    if (m_Off) Deafen(listener);
}

void BadConnection::Accept(int listener, int port) {
    const int app = accept4(listener, nullptr, nullptr, SOCK_NONBLOCK | SOCK_CLOEXEC), yes = 1;
    if (app < 0) return;
    // This socket blocks, so nothing else is passed on until the server has accepted or refused.
    const int server = socket(AF_INET, SOCK_STREAM | SOCK_CLOEXEC, 0);
    const sockaddr_in name = Name(m_Server, port);
    if (connect(server, reinterpret_cast<const sockaddr*>(&name), sizeof(name)) != 0) {
        close(app);
        close(server);
        return;
    }
    // Without this the system might collect small writes before sending, and add delays that
    // nobody asked for.
    for (int end : {app, server}) setsockopt(end, IPPROTO_TCP, TCP_NODELAY, &yes, sizeof(yes));
    Connection& connection = m_Connections.emplace_back();
    // A way is indexed by the socket where it begins, so from[1 - way] is where its data goes.
    connection.from[kUp] = app;
    connection.from[kDown] = server;
    connection.asks_for_server = port == LOGIN_PORT;
}

// The server's answers, with the address of this connection in place of the server's
std::vector<char> BadConnection::Answers(Connection& connection, const std::vector<char>& bytes) {
    std::vector<char> out;
    const auto add = [&](ReceivedMsg message) {
        // The port is opened before the answer goes out, so that it is there when the app connects
        // to it.
        if (GAME_SERVER_INFO info; message.id == MSG_GAME_SERVER_RES && message.Reader().Take(info)) {
            Listen(info.port);
            Put(info.address, m_Address);
            message.body.assign(reinterpret_cast<const char*>(&info), reinterpret_cast<const char*>(&info + 1));
        }
        std::vector<char> frame = FrameCodec::MakeFrame(message.id, message.body.data(), message.body.size());
        // Messages from a bundle leave as frames of their own, so the frames are numbered afresh
        // for this connection, from 1 on.
        FrameCodec::Scramble(frame, ++connection.sequence);
        out.insert(out.end(), frame.begin(), frame.end());
    };
    // The buffer may have less room than there are bytes, so they go in by portions, and complete
    // frames are taken out after each. The start of an unfinished frame stays in the buffer for
    // the next call.
    for (size_t taken = 0; taken < bytes.size();) {
        const std::span<char> space = connection.answers.Space();
        const size_t size = std::min(space.size(), bytes.size() - taken);
        std::copy_n(bytes.begin() + static_cast<ptrdiff_t>(taken), size, space.begin());
        connection.answers.Received(size);
        taken += size;
        for (std::span<char> frame; connection.answers.Next(frame) == FrameBuffer::kFrame;)
            if (const auto message = FrameCodec::Open(frame); message && message->id == MSG_BUNDLE)
                FrameCodec::OpenBundle(*message, add);
            else if (message)
                add(*message);
    }
    return out;
}

// Only listens: frames are opened in the buffer's copy, and the bytes to be passed on stay as they
// are. Connections that ask for the server are left out, as Answers already feeds their bytes into
// the same buffer.
void BadConnection::Follow(Connection& connection, Way way, std::span<const char> bytes) const {
    const auto& tell = way == kUp ? on_request : on_answer;
    FrameBuffer& buffer = way == kUp ? connection.requests : connection.answers;
    while (tell && !connection.asks_for_server && !bytes.empty()) {
        const std::span<char> space = buffer.Space();
        const size_t size = std::min(space.size(), bytes.size());
        std::copy_n(bytes.begin(), size, space.begin());
        buffer.Received(size);
        bytes = bytes.subspan(size);
        for (std::span<char> frame; buffer.Next(frame) == FrameBuffer::kFrame;)
            if (const auto message = FrameCodec::Open(frame)) tell(message->id);
    }
}

void BadConnection::Read(Connection& connection, Way way) {
    std::vector<char> bytes(65536);
    const ssize_t size = recv(connection.from[way], bytes.data(), bytes.size(), MSG_DONTWAIT);
    if (size < 0 && (errno == EAGAIN || errno == EINTR)) return;
    // A closed connection gives 0 and a broken one -1. Both leave no bytes, which makes the piece
    // that stands for hanging up.
    bytes.resize(static_cast<size_t>(std::max<ssize_t>(size, 0)));
    // No complete frame has come yet. Queuing the empty result would look like a hang-up.
    if (way == kDown && connection.asks_for_server && size > 0 && (bytes = Answers(connection, bytes)).empty()) return;
    if (way == kUp) Follow(connection, way, bytes);
    // Each way takes half of the round trip: with a delay of 200 ms a piece is due 0.1 s from now.
    connection.held[way].push_back({Clock::Now() + m_Delay / 2, std::move(bytes)});
}

void BadConnection::Pass(Connection& connection, Way way) {
    // Only the front piece is looked at, so bytes keep their order even if a shorter delay makes a
    // later piece due first.
    while (!connection.stalled[way] && !connection.held[way].empty() &&
           connection.held[way].front().due <= Clock::Now()) {
        std::vector<char>& bytes = connection.held[way].front().bytes;
        // The hang-up is queued behind the data that came before it, so that data has been sent by
        // now.
        if (bytes.empty()) {
            shutdown(connection.from[1 - way], SHUT_RDWR);
            connection.over = true;
            return;
        }
        const ssize_t size = send(connection.from[1 - way], bytes.data(), bytes.size(), MSG_DONTWAIT | MSG_NOSIGNAL);
        if (size < 0) {
            // A full socket or an interrupted call is no failure. The piece stays in front for a
            // later turn.
            connection.over = errno != EAGAIN && errno != EINTR;
            return;
        }
        if (way == kDown) Follow(connection, way, {bytes.data(), static_cast<size_t>(size)});
        // The system may take just a part. Of 1000 bytes with 600 sent, 400 stay in front.
        bytes.erase(bytes.begin(), bytes.begin() + size);
        if (bytes.empty()) connection.held[way].pop_front();
    }
}

// --- Breaking connections ---

void BadConnection::Kill(Connection& connection, Way way) {
    if (connection.dead[way]) return;
    // A dead way also counts as stalled, and "go" copies dead into stalled, so it cannot be
    // revived.
    connection.dead[way] = connection.stalled[way] = true;
    connection.held[way].clear();
    Deafen(connection.from[way]);
}

// Ends one direction. The side that it leads to is told that the connection is closed.
void BadConnection::Cut(Connection& connection, Way way) {
    Kill(connection, way);
    shutdown(connection.from[1 - way], SHUT_RDWR);
}

// Returns false for an unknown name, or a missing or negative number. Commands for connections
// reach those that exist now; one accepted later starts without any stall.
bool BadConnection::Do(const std::string& command) {
    std::istringstream words(command);
    std::string name, way;
    double number = 0;
    words >> name;
    if (name == "delay") {
        if (!(words >> number) || number < 0) return false;
        m_Delay = number / 1000;
        return true;
    }
    if (name == "fail") {
        if (!(words >> number) || number < 0) return false;
        // Turn carries out "go" once the game's clock reaches this time.
        m_GoesAt = Clock::Now() + number;
        return Do("stall");
    }
    words >> way;
    const auto each = [&](auto&& happen) {
        for (Connection& connection : m_Connections)
            for (const Way one : {kUp, kDown})
                if (way.empty() || way == (one == kUp ? "up" : "down")) happen(connection, one);
        return true;
    };
    const auto listeners = [&](bool off) {
        m_Off = off;
        const int nothing = 0;
        for (const Port& port : m_Ports)
            if (off)
                Deafen(port.listener);
            else
                setsockopt(port.listener, SOL_SOCKET, SO_DETACH_FILTER, &nothing, sizeof(nothing));
        return true;
    };
    if (name == "stall") return each([](Connection& connection, Way one) { connection.stalled[one] = true; });
    if (name == "go")
        return each([](Connection& connection, Way one) { connection.stalled[one] = connection.dead[one]; });
    if (name == "die") return each([this](Connection& connection, Way one) { Kill(connection, one); });
    if (name == "cut") return each([this](Connection& connection, Way one) { Cut(connection, one); });
    // Deaf listeners drop the request to connect itself, so where the filter is allowed an app
    // meets silence and no refusal.
    if (name == "off")
        return each([this](Connection& connection, Way one) { Kill(connection, one); }) && listeners(true);
    return name == "on" && listeners(false);
}

void BadConnection::Turn(double most_seconds) {
    static constexpr size_t kHeldMost = 64;  // pieces; after that the sender's own system holds them
    // The order matters to the loops below: `wake`, then the ports, then two entries for each
    // connection. Entries not wanted now get -1, which poll skips, so the others keep their
    // places.
    std::vector<pollfd> waits = {{wake, POLLIN, 0}};
    for (const Port& port : m_Ports) waits.push_back({m_Off ? -1 : port.listener, POLLIN, 0});
    double next = std::min(Clock::Now() + most_seconds, m_GoesAt);
    for (Connection& connection : m_Connections)
        for (const Way way : {kUp, kDown}) {
            const std::deque<Piece>& held = connection.held[way];
            // After a hang-up the socket stays readable, so polling it further would end every
            // wait at once.
            const bool hung_up = !held.empty() && held.back().bytes.empty();
            const bool reads = !connection.dead[way] && !hung_up && held.size() < kHeldMost;
            waits.push_back({reads ? connection.from[way] : -1, POLLIN, 0});
            if (!connection.stalled[way] && !held.empty()) next = std::min(next, held.front().due);
        }
    // The times are on the game's clock, but poll waits in real time.
    poll(waits.data(), waits.size(), static_cast<int>(Clock::RealMilliseconds(next - Clock::Now())));

    // Comes before the passing below, so that what was held back leaves in this same turn.
    if (Clock::Now() >= m_GoesAt) {
        m_GoesAt = kNever;
        Do("go");
    }
    // Worked out before reading, because an answer that is read may add a port. New apps are
    // accepted after this loop, as their connections have no entries in `waits`.
    size_t i = 1 + m_Ports.size();
    for (Connection& connection : m_Connections)
        for (const Way way : {kUp, kDown})
            if (waits[i++].revents) Read(connection, way);
    for (size_t port = 0; port < m_Ports.size(); ++port)
        if (waits[port + 1].revents) Accept(m_Ports[port].listener, m_Ports[port].number);
    for (Connection& connection : m_Connections)
        for (const Way way : {kUp, kDown})
            if (!connection.over) Pass(connection, way);
    // Sockets of dead ways move to m_Dead, while the others are closed.
    std::erase_if(m_Connections, [this](const Connection& connection) {
        if (!connection.over) return false;
        for (const Way way : {kUp, kDown})
            connection.dead[way] ? m_Dead.push_back(connection.from[way]) : void(close(connection.from[way]));
        return true;
    });
}
