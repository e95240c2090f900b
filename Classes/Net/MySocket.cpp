/*
 * Carries framed messages over one non-blocking TCP connection. The open descriptor lives in a
 * shared Connection: a thread that sends, reads or waits holds its own reference from Current(),
 * so another thread can detach and shut down the connection while the descriptor number stays
 * taken. To read, call RecvUpdateBySocket() to fill the buffer, then CheckPacket() until it
 * returns false. Failures in sending or reading end in Drop(), which records the reason.
 */
#include "Net/MySocket.h"

#include <arpa/inet.h>
#include <netinet/in.h>
#include <netinet/tcp.h>
#include <poll.h>
#include <sys/socket.h>
#include <unistd.h>

#include <cerrno>
#include <cstdio>
#include <utility>

#include "Engine/Clock.h"

namespace {

// Milliseconds that a server may take to answer a connect, or to accept what is sent
int Patience() { return static_cast<int>(Clock::RealMilliseconds(5)); }

// Waits for a non-blocking connect to finish. True if it has succeeded.
bool IsConnected(int descriptor) {
    pollfd wait{descriptor, POLLOUT, 0};
    int ready;
    // A signal starts the whole wait again. POLLOUT also comes when the connect has failed, which
    // is why SO_ERROR is asked below.
    do { ready = poll(&wait, 1, Patience()); } while (ready < 0 && errno == EINTR);
    int error = 0;
    socklen_t size = sizeof(error);
    return ready > 0 && getsockopt(descriptor, SOL_SOCKET, SO_ERROR, &error, &size) == 0 && error == 0;
}

}  // namespace

struct CMySocket::Connection {
    explicit Connection(int opened) : descriptor(opened) {}
    ~Connection() { close(descriptor); }
    Connection(const Connection&) = delete;

    const int descriptor;
    std::mutex sending;  // one whole frame at a time
    // The first frame of a connection gets 1; after 65535 the count goes on with 0. Guarded by
    // `sending`.
    std::uint16_t sent = 0;
};

std::shared_ptr<CMySocket::Connection> CMySocket::Current() const {
    std::lock_guard lock(m_Lock);
    return m_Connection;
}

CMySocket::ConnectResult CMySocket::Connect(const char* address, int port) {
    std::uint64_t closed;
    {
        std::lock_guard lock(m_Lock);
        m_Connection = nullptr;
        // Kept for the check at the end: if m_Closed is 3 here and CloseSocket() makes it 4 during
        // the connect, the new connection is thrown away instead of appearing after the close.
        closed = m_Closed;
    }
    const int descriptor = socket(AF_INET, SOCK_STREAM | SOCK_NONBLOCK | SOCK_CLOEXEC, 0);
    if (descriptor < 0) return ConnectResult::kNoSocket;
    auto connection = std::make_shared<Connection>(descriptor);

    sockaddr_in server{};
    server.sin_family = AF_INET;
    server.sin_port = htons(static_cast<std::uint16_t>(port));
    // The range check also covers the cast above, which turns port 70000 into 4464. inet_pton()
    // takes dotted numbers only, no host names.
    if (port < 1 || port > 65535 || inet_pton(AF_INET, address, &server.sin_addr) != 1) return ConnectResult::kFailed;
    if (connect(descriptor, reinterpret_cast<sockaddr*>(&server), sizeof(server)) != 0 &&
        (errno != EINPROGRESS || !IsConnected(descriptor))) {
        return ConnectResult::kFailed;
    }
    const int on = 1;  // sent at once, even if the server has not acknowledged the message before
    setsockopt(descriptor, IPPROTO_TCP, TCP_NODELAY, &on, sizeof(on));

    std::lock_guard lock(m_Lock);
    if (closed != m_Closed) return ConnectResult::kFailed;
    m_Connection = std::move(connection);
    return ConnectResult::kConnected;
}

bool CMySocket::IsEnableSocket() const { return Current() != nullptr; }

void CMySocket::CloseSocket(int reason) {
    std::shared_ptr<Connection> connection;
    {
        std::lock_guard lock(m_Lock);
        ++m_Closed;
        connection = std::exchange(m_Connection, nullptr);
    }
    if (!connection) return;
    m_Reason = reason;
    shutdown(connection->descriptor, SHUT_RDWR);  // wakes any thread that still waits on it
}

// Closes the connection that failed, not one that has taken its place since.
void CMySocket::Drop(const std::shared_ptr<Connection>& connection, int reason, const char* why) {
    {
        std::lock_guard lock(m_Lock);
        // CloseSocket() detaches before it shuts down, so a sender that fails because of it
        // returns here and does not overwrite the reason.
        if (m_Connection != connection) return;
        m_Connection = nullptr;
    }
    m_Reason = reason;
    std::fprintf(stderr, "The connection is lost: %s\n", why);
    shutdown(connection->descriptor, SHUT_RDWR);
}

bool CMySocket::SendUserMsg(CCommMsg& msg) {
    const std::shared_ptr<Connection> connection = Current();
    std::span<char> frame = msg.Frame();
    if (!connection || frame.empty() || frame.size() > CLIENT_FRAME_MAX) return false;

    std::lock_guard lock(connection->sending);
    // Numbered under the same lock as the sending, so that the numbers go out in order. The
    // caller's frame is scrambled in place.
    FrameCodec::Scramble(frame, ++connection->sent);
    while (!frame.empty()) {
        const ssize_t n = send(connection->descriptor, frame.data(), frame.size(), MSG_NOSIGNAL);
        if (n > 0) {
            // send() may take only a part: if it takes 60 of 100 bytes, the last 40 go next.
            frame = frame.subspan(n);
            continue;
        }
        if (n < 0 && errno == EINTR) continue;
        pollfd wait{connection->descriptor, POLLOUT, 0};
        if (n < 0 && (errno == EAGAIN || errno == EWOULDBLOCK) && poll(&wait, 1, Patience()) > 0) continue;
        // Part of the frame may be out already, and the next frame would then be read as its rest,
        // so the connection cannot be kept.
        Drop(connection, kSendFailed, "the server takes no more messages");
        return false;
    }
    return true;
}

void CMySocket::Wait(const CMySocket& a, const CMySocket& b, int milliseconds) {
    pollfd waits[2];
    int count = 0;
    // Kept open: no new file may get their numbers.
    const std::shared_ptr<Connection> connections[] = {a.Current(), b.Current()};
    for (const auto& connection : connections) {
        if (connection) waits[count++] = {connection->descriptor, POLLIN, 0};
    }
    poll(waits, count, milliseconds);
}

bool CMySocket::RecvUpdateBySocket() {
    const std::shared_ptr<Connection> connection = Current();
    if (connection != m_Reading) m_Received.Clear();  // what is left came from the previous connection
    // This reference keeps the old object alive, so a new connection cannot get the same address
    // and pass for it.
    m_Reading = connection;
    if (!connection) return false;

    const std::span<char> space = m_Received.Space();
    const ssize_t n = recv(connection->descriptor, space.data(), space.size(), MSG_DONTWAIT);
    if (n > 0) {
        m_Received.Received(n);
        return true;
    }
    // 0 means that the server has ended the stream; errno says nothing then. The three excluded
    // errors only mean that there is nothing to read yet.
    if (n == 0 || (errno != EAGAIN && errno != EWOULDBLOCK && errno != EINTR))
        Drop(connection, kServerClosed, "the server has closed it");
    return false;
}

bool CMySocket::CheckPacket(std::span<char>& frame) {
    // Frames left in the buffer are held back once their connection is closed or replaced.
    if (!m_Reading || m_Reading != Current()) return false;
    switch (m_Received.Next(frame)) {
        case FrameBuffer::kFrame: return true;
        case FrameBuffer::kNothing: return false;
        case FrameBuffer::kTooLong: Drop(m_Reading, kTooLong, "a message was too long"); return false;
        case FrameBuffer::kNotScrambled: Drop(m_Reading, kNotScrambled, "a message was not scrambled"); return false;
        case FrameBuffer::kDamaged: Drop(m_Reading, kDamaged, "a message was damaged"); return false;
    }
    return false;
}
