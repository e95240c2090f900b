/*
 * Carries messages between the server and one client without ever waiting for the socket. Send
 * queues plain frames in m_Out; Write lets Prepare scramble those that are due into m_Bytes,
 * perhaps bundled, and passes them to the socket. In the other direction Read fills m_In, Peek
 * opens the next frame into m_Next, and Take hands it over. Trouble only shows in closing, hung_up
 * or a false result, and the caller has to end the connection; the destructor then closes the
 * socket.
 */
#include "Server/Connection.h"

#include <sys/socket.h>
#include <unistd.h>

#include <algorithm>
#include <cerrno>
#include <utility>

#include "Engine/Clock.h"

static constexpr size_t kCompressFrom = 200;      // bytes; with --compress, longer messages are compressed
static constexpr size_t kUnreadMost = 1'000'000;  // bytes kept for a client that does not read
static constexpr size_t kBehindFrom = 100'000, kStrangerBehindFrom = 4000;
static constexpr size_t kOnTheirWay = 50'000;  // bytes scrambled in advance, before the socket takes them
static constexpr size_t kBundleMost = 100'000;
static constexpr int kSaidAtLogin = 2;  // messages that the client has already got at the login port

// The options are kept by reference and must outlive the connection. said_at can copy heard_at
// only because heard_at is declared before it.
Connection::Connection(int socket, bool login_port, const Options& options)
    : socket(socket),
      login_port(login_port),
      heard_at(Clock::Now()),
      said_at(heard_at),
      m_Options(options),
      m_In(CLIENT_FRAME_MAX - sizeof(FRAME_HEADER)),
      m_Said(login_port ? 0 : kSaidAtLogin) {}

Connection::~Connection() {
    if (socket >= 0) ::close(socket);
}

SharedFrame MakeFrame(const Options& options, int id, const void* body, size_t size) {
    const bool compress = size > SERVER_BODY_MAX || (options.compress && size > kCompressFrom);
    return std::make_shared<const std::vector<char>>(FrameCodec::MakeFrame(id, body, size, compress));
}

void Connection::Send(int id, const void* body, size_t size) {
    if (socket >= 0 && !m_Broken) Send(id, MakeFrame(m_Options, id, body, size));
}

void Connection::Send(int id, SharedFrame frame) {
    if (socket < 0 || m_Broken) return;
    ++m_Said;
    // Counts the messages from the login port, too: with cut_after at 5, a game connection starts
    // at 2, sends three messages, and closes at the fourth.
    if (m_Options.cut_after >= 0 && m_Said > m_Options.cut_after) {
        closing = true;
        return;
    }
    if (m_Options.silent_after >= 0 && m_Said > m_Options.silent_after) return;
    m_OutBytes += frame->size();
    // From now on Send drops everything, and the next Write returns false.
    if (m_OutBytes + m_Bytes.size() > kUnreadMost) m_Broken = true;
    // Greetings can wait, too: otherwise an opponent who greets all the time could hide that this connection has died.
    static constexpr int kCanWait[] = {MSG_USER_CHANGE_NTF, MSG_ROOM_CHANGE_NTF,    MSG_WIN_RANKING_NTF,
                                       MSG_ROOM_CHAT,       MSG_RUNNING_NOTICE_NTF, MSG_FRIEND_LISTS_RES};
    if (std::ranges::count(kCanWait, id) == 0) m_Urgent = true;
    m_Out.push_back({s_Numbered++, Clock::Now() + m_Options.delay_ms / 1000.0, std::move(frame)});
}

void Connection::Withdraw(uint64_t mark) {
    // Numbers rise towards the back, so the first one below the mark ends the search. Frames that
    // Prepare has already moved to m_Bytes still go out.
    for (; !m_Out.empty() && m_Out.back().number >= mark; m_Out.pop_back()) m_OutBytes -= m_Out.back().frame->size();
}

bool Connection::IsBehind() const { return m_OutBytes + m_Bytes.size() > (user ? kBehindFrom : kStrangerBehindFrom); }

bool Connection::KeepsQuiet() const {
    static constexpr double kLong = 5;
    return user && (doubted || (HasOnlyNews() && (asked_for || Clock::Now() - heard_at > kLong)));
}

bool Connection::OwesWord(double now) const {
    static constexpr double kPing = 3, kRoundTrip = 3;
    // Silence counts from the last byte in either direction: heard at 10 and written at 12, a ping
    // is overdue after 18. Messages held back do not count as said, since only Write sets said_at.
    return now - std::max(heard_at, said_at) > kPing + kRoundTrip;
}

bool Connection::Read() {
    if (Peek() || closing) return true;
    const std::span<char> space = m_In.Space();
    const ssize_t n = ::recv(socket, space.data(), space.size(), MSG_DONTWAIT);
    if (n < 0 && (errno == EAGAIN || errno == EINTR)) return true;
    // Other errors also return false, but leave hung_up unset, as they do not show that the client
    // closed the connection itself.
    hung_up = n == 0 || (n < 0 && errno == ECONNRESET);
    if (n <= 0) return false;
    m_In.Received(static_cast<size_t>(n));
    heard_at = Clock::Now();
    asked_for = doubted = false;
    return true;
}

const ReceivedMsg* Connection::Peek() {
    if (closing) return nullptr;
    if (m_Next) return &*m_Next;
    std::span<char> frame;
    const FrameBuffer::Result result = m_In.Next(frame);
    if (result == FrameBuffer::kNothing) return nullptr;
    if (result == FrameBuffer::kFrame) m_Next = FrameCodec::Open(frame);
    // m_Next is still empty here if the buffer found a bad frame or Open could not read it.
    closing = !m_Next || m_Next->body.size() > CLIENT_FRAME_MAX;
    return closing ? nullptr : &*m_Next;
}

// Call this only after Peek has returned a message; an empty m_Next must not be dereferenced.
ReceivedMsg Connection::Take() { return *std::exchange(m_Next, std::nullopt); }

// Zero while the socket has taken all it was given, so messages that are merely held back in m_Out
// are not blamed on the client.
size_t Connection::Unread() const { return WantsToWrite() ? m_OutBytes + m_Bytes.size() - m_Written : 0; }

void Connection::Append(std::vector<char> frame) {
    // Each frame uses up one number, so frames must be appended in the order in which they are
    // sent. The first gets 1, and after 65535 comes 0.
    FrameCodec::Scramble(frame, ++m_Sequence);
    m_Bytes.insert(m_Bytes.end(), frame.begin(), frame.end());
}

// Packs the messages that are due into one frame.
void Connection::Bundle(double now) {
    Body inner;
    int32_t count = 0;
    while (!m_Out.empty() && m_Out.front().due <= now) {
        const std::vector<char>& frame = *m_Out.front().frame;
        // The first frame goes in whatever its size, so each call takes at least one message and
        // the loop in Prepare moves on.
        if (count > 0 && inner.Size() + frame.size() > kBundleMost) break;
        inner.AddBytes(frame.data(), frame.size());
        m_OutBytes -= frame.size();
        m_Out.pop_front();
        ++count;
    }
    Body body;
    body.Add(count).Add(static_cast<int32_t>(inner.Size())).AddBytes(inner.Data(), inner.Size());
    Append(FrameCodec::MakeFrame(MSG_BUNDLE, body.Data(), body.Size()));
}

// Scrambles only as many frames as the socket may take soon: a scrambled frame is a copy that connections no longer
// share.
void Connection::Prepare(double now) {
    while (!m_Out.empty() && m_Out.front().due <= now && m_Bytes.size() < kOnTheirWay) {
        if (m_Options.bundle && m_Out.size() > 1 && m_Out[1].due <= now && m_Out.front().frame->size() < kBundleMost) {
            Bundle(now);
            continue;
        }
        m_OutBytes -= m_Out.front().frame->size();
        Append(*m_Out.front().frame);
        m_Out.pop_front();
    }
    // Not before the queue is empty, because an urgent message may still be among those left.
    if (m_Out.empty()) m_Urgent = false;
}

bool Connection::Write() {
    if (m_Broken) return false;
    const double now = Clock::Now();
    for (Prepare(now); !m_Bytes.empty(); Prepare(now)) {
        while (m_Written < m_Bytes.size()) {
            const ssize_t n =
                ::send(socket, m_Bytes.data() + m_Written, m_Bytes.size() - m_Written, MSG_DONTWAIT | MSG_NOSIGNAL);
            if (n < 0 && errno == EINTR) continue;
            // A full socket is no failure: m_Written keeps the place, and the next Write goes on
            // from there, even if Prepare has added frames behind it.
            if (n < 0) return errno == EAGAIN;
            m_Written += static_cast<size_t>(n);
            said_at = now;
        }
        m_Bytes = std::vector<char>();  // frees the buffer, which may have grown for one long message
        m_Written = 0;
    }
    return true;
}
