#include "Server/Loop.h"

#include <arpa/inet.h>
#include <netinet/tcp.h>
#include <poll.h>
#include <sys/resource.h>
#include <sys/socket.h>
#include <unistd.h>

#include <algorithm>
#include <cerrno>
#include <chrono>
#include <cstring>
#include <stdexcept>
#include <tuple>
#include <utility>

#include "Engine/Clock.h"

static constexpr double kTick = 0.05;
static constexpr double kGoneSeconds = 13;     // seconds of silence after which a game waits for its player
static constexpr double kSilentSeconds = 60;   // seconds of silence after which a client without a login is closed
static constexpr double kAgainSeconds = 0.25;  // seconds until a message that had to wait is tried again
static constexpr double kSignSeconds = 5;      // seconds until a client that waits for its turn gets a ping
static constexpr double kRestSeconds = 0.25;   // seconds between two costly messages of a client
static constexpr double kHushSeconds = 0.02;   // seconds that a client waits after a message that others hear of
static constexpr double kTurnSeconds = 0.003;  // seconds of real time after which no further client is served

static double RealTime() {
    return std::chrono::duration<double>(std::chrono::steady_clock::now().time_since_epoch()).count();
}

// As many connections as the system allows, less some descriptors for files.
static size_t ConnectionsMost() {
    static constexpr rlim_t kConnections = 3000, kSpare = 64;
    rlimit limit{};
    ::getrlimit(RLIMIT_NOFILE, &limit);
    return std::clamp(limit.rlim_cur, 2 * kSpare, kConnections + kSpare) - kSpare;
}

static int Listen(const std::string& address, int port) {
    const int listener = ::socket(AF_INET, SOCK_STREAM | SOCK_NONBLOCK | SOCK_CLOEXEC, 0);
    const int yes = 1;
    ::setsockopt(listener, SOL_SOCKET, SO_REUSEADDR, &yes, sizeof(yes));
    sockaddr_in name{};
    name.sin_family = AF_INET;
    name.sin_port = htons(static_cast<uint16_t>(port));
    inet_pton(AF_INET, address.c_str(), &name.sin_addr);
    if (::bind(listener, reinterpret_cast<sockaddr*>(&name), sizeof(name)) == 0 && ::listen(listener, SOMAXCONN) == 0)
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

Loop::Loop(const Options& options)
    : m_World(options), m_Control(m_World), m_ConnectionsMost(ConnectionsMost()), m_VisitedAt(Clock::Now()) {
    m_LoginSocket = Listen(options.address, LOGIN_PORT);
    m_GameSocket = Listen(options.address, 0);
    m_World.game_address = options.address;
    m_World.game_port = PortOf(m_GameSocket);
}

Loop::~Loop() {
    ::close(m_LoginSocket);
    ::close(m_GameSocket);
}

// --- New connections ---

// Closes a connection that has not logged in: first those without a token, and among equals the one that has been
// silent longest. False if all have logged in.
bool Loop::CloseIdlest() {
    const auto first = std::ranges::min_element(m_Connections, {}, [](const auto& connection) {
        return std::tuple(connection->user != nullptr, connection->admitted, connection->heard_at);
    });
    if ((*first)->user) return false;
    m_World.Closed(**first);
    m_Connections.erase(first);
    return true;
}

void Loop::Accept(int listener, bool login_port) {
    static constexpr int kAtOnce = 32;
    static constexpr unsigned kPatienceMs = 60'000;  // until a client that confirms no more bytes counts as gone
    for (int i = 0; i < kAtOnce; ++i) {
        sockaddr_in peer{};
        socklen_t size = sizeof(peer);
        const int socket = ::accept4(listener, reinterpret_cast<sockaddr*>(&peer), &size, SOCK_NONBLOCK | SOCK_CLOEXEC);
        const int yes = 1;
        if (socket < 0) return;
        auto connection = std::make_unique<Connection>(socket, login_port, m_World.options);
        connection->address = peer.sin_addr.s_addr;
        connection->served_until = RealTime();  // otherwise new connections would always come first
        if (m_Connections.size() >= m_ConnectionsMost && !CloseIdlest()) continue;
        ::setsockopt(socket, IPPROTO_TCP, TCP_USER_TIMEOUT, &kPatienceMs, sizeof(kPatienceMs));
        ::setsockopt(socket, IPPROTO_TCP, TCP_NODELAY, &yes, sizeof(yes));
        VERSION_NTF version{};
        version.version = static_cast<int16_t>(m_World.options.version);
        if (login_port) connection->Send(MSG_VERSION_NTF, version);
        m_Connections.push_back(std::move(connection));
    }
    m_WorkLeft = true;
}

// --- Serving ---

// A message is costly if it adds something that is kept for ever, or if it needs the hash of a password or a search for
// the end of a game. Such a search can take more than 100 ms.
static bool IsCostly(const ReceivedMsg& message) {
    static constexpr int kCostly[] = {MSG_JOIN_REQ, MSG_PURCHASE_REQ, MSG_SYNC_REQ, MSG_PASSWORD_REQ,
                                      MSG_END_CHECK_REQ};
    return std::ranges::count(kCostly, message.id) > 0;
}

static bool CanBeServed(Connection& connection) {
    const ReceivedMsg* next = connection.Peek();
    if (!next || connection.IsBehind() || Clock::Now() < connection.hushed_until) return false;
    return !IsCostly(*next) || Clock::Now() >= connection.rests_until;
}

// However fast a client sends, others hear of at most fifty of its requests a second.
void Loop::ServeOne(Connection& connection) {
    const auto to_others = [&] { return static_cast<int64_t>(Connection::Mark()) - connection.Said(); };
    const int64_t before = to_others();
    ReceivedMsg message = connection.Take();
    m_World.Receive(connection, message);
    if (to_others() > before) connection.hushed_until = Clock::Now() + kHushSeconds;
    if (!std::exchange(connection.again, false)) return;
    connection.PutBack(std::move(message));
    connection.hushed_until = Clock::Now() + kAgainSeconds;
}

// Handles one costly message of the client, or several others.
void Loop::Serve(Connection& connection) {
    static constexpr int kMessagesMost = 16;
    static constexpr double kShares = 100;  // a client that uses more than 1% of the time falls behind the others
    const double start = RealTime();
    if (IsCostly(*connection.Peek())) {
        connection.rests_until = Clock::Now() + kRestSeconds;
        ServeOne(connection);
    } else {
        for (int i = 0; i < kMessagesMost && CanBeServed(connection) && !IsCostly(*connection.Peek()); ++i) {
            ServeOne(connection);
            if (RealTime() - start > kTurnSeconds) break;
        }
    }
    connection.served_until = std::max(connection.served_until, start) + kShares * (RealTime() - start);
}

// The connections whose next message is costly, or those whose next message is not. The one that has been served least
// comes first.
std::vector<Connection*> Loop::Waiting(bool costly) {
    std::vector<Connection*> waiting;
    for (const auto& connection : m_Connections)
        if (CanBeServed(*connection) && IsCostly(*connection->Peek()) == costly) waiting.push_back(connection.get());
    std::ranges::stable_sort(waiting, {}, &Connection::served_until);
    return waiting;
}

// Serves clients until the turn's time is used up. True if some have to wait for the next turn.
bool Loop::ServeConnections() {
    const std::vector<Connection*> waiting = Waiting(false);
    const double start = RealTime();
    for (Connection* connection : waiting) {
        if (CanBeServed(*connection)) Serve(*connection);  // unless another client's message has closed it
        if (RealTime() - start > kTurnSeconds) break;
    }
    return std::ranges::any_of(waiting, [](Connection* connection) { return CanBeServed(*connection); });
}

// Handles one costly message a turn, once the answers to all others are sent. Its own answer is sent in the next turn.
// New accounts are limited, and a connection that has already created one comes last.
bool Loop::ServeCostly() {
    const auto joins = [](Connection* connection) { return connection->Peek()->id == MSG_JOIN_REQ; };
    std::vector<Connection*> waiting = Waiting(true);
    if (!m_NewAccounts.IsFree()) std::erase_if(waiting, joins);
    if (waiting.empty()) return false;
    std::stable_partition(waiting.begin(), waiting.end(),
                          [&](Connection* connection) { return !joins(connection) || !connection->has_joined; });
    // In every other turn, games that may be over come first. Otherwise new connections could hold them up for ever.
    const auto ends_game = [](Connection* one) {
        return one->Peek()->id == MSG_END_CHECK_REQ && one->user && one->user->room;
    };
    m_GamesFirst = !m_GamesFirst;
    if (m_GamesFirst) std::ranges::stable_partition(waiting, ends_game);
    Connection& connection = *waiting.front();
    const size_t accounts = m_World.accounts.All().size();
    Serve(connection);
    if (m_World.accounts.All().size() > accounts) {
        m_NewAccounts.Take();
        connection.has_joined = true;
    }
    return true;
}

// A client whose request is still waiting does not count as silent. Silence is measured up to the last look at the
// sockets, so nobody counts as silent because this program stood still.
void Loop::CloseSilentConnections() {
    const auto is_gone = [this](const Connection& connection) {
        if (!connection.user) return m_ReadAt - std::max(connection.heard_at, connection.said_at) > kSilentSeconds;
        return m_ReadAt - connection.heard_at > kGoneSeconds && connection.OwesWord(m_ReadAt);
    };
    for (const auto& connection : m_Connections) {
        const ReceivedMsg* next = connection->Peek();
        if (!next && is_gone(*connection)) connection->closing = true;
        const bool waits = next && IsCostly(*next) && !connection->WantsToWrite();
        if (waits && m_ReadAt - connection->said_at > kSignSeconds) connection->Send(MSG_PING);
    }
}

void Loop::Tick() {
    const double now = Clock::Now();
    if (now < m_TickAt) return;
    m_TickAt = now + std::max(kTick, 0.01 * Clock::Speed());
    CloseSilentConnections();
    m_World.Tick();
}

// Changes of the lists go to everybody, but only to a few connections a turn, so that no move waits behind a thousand
// of them. True if some are left.
bool Loop::WriteConnections() {
    static constexpr int kListsATurn = 32;
    int lists = 0;
    std::erase_if(m_Connections, [&](const std::unique_ptr<Connection>& connection) {
        const bool can_wait = !connection->closing && !connection->WantsToWrite();
        if (can_wait && (connection->KeepsQuiet() || (connection->HasOnlyNews() && ++lists > kListsATurn)))
            return false;
        if (connection->Write() && !connection->closing) return false;
        m_World.Closed(*connection);
        return true;
    });
    LimitUnread();
    return lists > kListsATurn;
}

// Clients that do not read must not fill the memory together, either: the one with the most unread bytes is closed
// first.
void Loop::LimitUnread() {
    static constexpr size_t kMost = 30'000'000;
    size_t unread = 0;
    for (const auto& connection : m_Connections) unread += connection->Unread();
    while (unread > kMost) {
        const auto most =
            std::ranges::max_element(m_Connections, {}, [](const auto& connection) { return connection->Unread(); });
        unread -= (*most)->Unread();
        m_World.Closed(**most);
        m_Connections.erase(most);
    }
}

// Waits for the two listeners, the connections, and the sockets of the commands, and returns them in this order.
std::vector<pollfd> Loop::Wait(int most_ms) {
    std::vector<pollfd> waits = {{m_LoginSocket, POLLIN, 0}, {m_GameSocket, POLLIN, 0}};
    waits.reserve(m_Connections.size() + waits.size());
    for (const auto& connection : m_Connections) {
        const auto events =
            static_cast<short>((connection->Peek() ? 0 : POLLIN) | (connection->WantsToWrite() ? POLLOUT : 0));
        waits.push_back({events ? connection->socket : -1, events, 0});
    }
    m_Control.AddWaits(waits);
    const auto until_tick = static_cast<int>(Clock::RealMilliseconds(m_TickAt - Clock::Now()));
    ::poll(waits.data(), waits.size(), m_WorkLeft ? 0 : std::min(until_tick, most_ms));
    return waits;
}

bool Loop::Turn(int most_ms) {
    const std::vector<pollfd> waits = Wait(most_ms);
    m_ReadAt = Clock::Now();
    size_t i = 2;
    for (const auto& connection : m_Connections)
        if (waits[i++].revents & (POLLIN | POLLHUP | POLLERR) && !connection->Read()) connection->closing = true;
    m_WorkLeft = ServeConnections();
    if (waits[0].revents) Accept(m_LoginSocket, true);
    if (waits[1].revents) Accept(m_GameSocket, false);
    if (!m_Connections.empty()) m_VisitedAt = Clock::Now();
    m_Control.Serve(std::span(waits).subspan(i));
    Tick();
    m_World.EndTurn();
    if (WriteConnections()) m_WorkLeft = true;
    if (ServeCostly()) m_WorkLeft = true;
    return m_WorkLeft;
}

bool Loop::IsDeserted() const {
    const int patience = m_World.options.ends_after;
    return patience > 0 && Clock::Now() - m_VisitedAt > patience;
}

void Loop::Run(const std::atomic<bool>& stop) {
    while (!stop && !IsDeserted()) {
        const double begin = Clock::Now();
        Turn(1000);
        Clock::Reached(begin);
    }
}

bool Loop::Stop() {
    const bool stored = m_World.Stop();
    for (const auto& connection : m_Connections) connection->Write();
    return stored;
}
