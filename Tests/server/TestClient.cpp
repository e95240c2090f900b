/*
 * Drives a server over loopback sockets inside the test process, on a clock that is moved by hand.
 * Waiting does the work: Await, Has and their like call Read, which steps the server, and a step
 * advances the clock, lets the clients ping and turns the loop until nothing is left to do.
 * Receive then opens the frames that have come and queues their messages, from which the waiting
 * methods pick. A client has to connect before it logs in, and needs a match before it can play;
 * TwoPlayers brings two clients through all of this.
 */
#include "TestClient.h"

#include <arpa/inet.h>
#include <netinet/tcp.h>
#include <sys/resource.h>
#include <sys/socket.h>
#include <unistd.h>

#include <algorithm>
#include <csignal>
#include <filesystem>

#include "Engine/Clock.h"
#include "Server/Room.h"

static constexpr double kPatience = 100;  // seconds of the game's clock
static constexpr double kStep = 0.05;

// The process id keeps test programs apart that run at once. Tests within one process share the
// path, so each has to leave it deleted.
TestFolder::TestFolder() : path(testing::TempDir() + "kestrune-server-" + std::to_string(::getpid())) {}
TestFolder::~TestFolder() { std::filesystem::remove_all(path); }

// A write beyond the limit raises SIGXFSZ, which would end the process; when it is ignored, the
// write just fails. Buffered output is flushed first, because the limit holds for the whole
// process. Only the soft limit changes, since a lowered hard limit could not be raised again
// without privileges.
static void LimitFiles(rlim_t bytes) {
    std::fflush(nullptr);
    std::signal(SIGXFSZ, SIG_IGN);
    rlimit limit{};
    ::getrlimit(RLIMIT_FSIZE, &limit);
    limit.rlim_cur = std::min(bytes, limit.rlim_max);
    ::setrlimit(RLIMIT_FSIZE, &limit);
}

// At zero no regular file takes a byte, but files can still be created, renamed and removed, and
// sockets work as before.
FullDisk::FullDisk() { LimitFiles(0); }
FullDisk::~FullDisk() { LimitFiles(RLIM_INFINITY); }

TestServer::TestServer(Options options) : m_Options(std::move(options)) {
    Clock::TakeInHand();
    static const int pid = ::getpid();
    // The login port is fixed, so each test process needs its own address: process 4660 gets 18
    // and 52 as the last two parts, as 18 * 256 + 52 is 4660.
    m_Options.address = "127.77." + std::to_string(pid >> 8 & 255) + "." + std::to_string(pid & 255);
    m_Loop = std::make_unique<Loop>(m_Options);
}

void TestServer::Restart() {
    // The old loop has to go before the new one is built, since both use the same address and
    // folder.
    m_Loop.reset();
    m_Loop = std::make_unique<Loop>(m_Options);
}

// The loop turns last, so what the clients and others_do send is served within the same step.
void TestServer::Step() {
    GetWorld().thinker.Await();
    Clock::Step(kStep);
    for (TestClient* client : clients) client->Ping();
    if (others_do) others_do();
    while (m_Loop->Turn(0)) {}
}

void TestServer::Run(double seconds) {
    for (const double end = Clock::Now() + seconds; Clock::Now() < end;) Step();
}

std::string TestServer::Control(const std::string& command) { return ::Control(GetWorld()).Run(command); }

bool TestClient::Dial(int port) {
    Hang();
    m_Socket = ::socket(AF_INET, SOCK_STREAM | SOCK_CLOEXEC, 0);
    const int yes = 1;
    ::setsockopt(m_Socket, IPPROTO_TCP, TCP_NODELAY, &yes, sizeof(yes));
    sockaddr_in name{};
    name.sin_family = AF_INET;
    name.sin_port = htons(static_cast<uint16_t>(port));
    inet_pton(AF_INET, m_Server.GetWorld().game_address.c_str(), &name.sin_addr);
    // Nothing of the old connection may remain: half a frame would spoil the new stream, and the
    // numbering of frames starts again.
    m_In.Clear();
    m_Messages.clear();
    m_Sequence = 0;
    return ::connect(m_Socket, reinterpret_cast<sockaddr*>(&name), sizeof(name)) == 0;
}

// The login server speaks first, with its version. Its answer then names the port of the game
// server and brings the tokens that Login presents there.
bool TestClient::Connect() {
    if (!Dial(LOGIN_PORT)) return false;
    if (Await<VERSION_NTF>(MSG_VERSION_NTF).version != CLIENT_VERSION) return false;
    Send(MSG_GAME_SERVER_REQ, int64_t{0});
    m_Info = Await<GAME_SERVER_INFO>(MSG_GAME_SERVER_RES);
    return Dial(m_Info.port);
}

// May be called twice. Messages received earlier stay in the queue until the next Dial, so a test
// can still read them.
void TestClient::Hang() {
    if (m_Socket >= 0) ::close(m_Socket);
    m_Socket = -1;
}

void TestClient::Ping() {
    static constexpr double kSilence = 5;
    if (m_Socket < 0 || !record.user_serial || silent) return;
    // A message still in the socket may have restarted or stopped the player's clock.
    if (match.room.info.room_number) Receive();
    const double now = Clock::Now(), silence = now - m_SaidAt;
    const bool is_at_zero = m_ZeroAt > 0 && now >= m_ZeroAt && !hides_its_clock;
    if (is_at_zero ? silence >= 1 : !listens && silence > kSilence) Send(MSG_PING);
}

void TestClient::SetClock(const ReceivedMsg& message) {
    const auto take = [&](auto record) {
        if (!message.Reader().Take(record)) return;
        const PLAYER_STATE& own = record.states[Seat()];
        // The clock runs only on the player's own turn: 30 seconds left at time 100 mean that it
        // shows zero at 130.
        m_ZeroAt = own.turn ? Clock::Now() + own.seconds : 0;
    };
    switch (message.id) {
        case MSG_GAME_START_NTF: return take(GAME_START_INFO{});
        case MSG_GAME_CONTINUE_NTF: return take(GAME_CONTINUE{});
        case MSG_MOVE: return take(GAME_MOVE{});
        case MSG_PASS_NTF: return take(GAME_PASS{});
        case MSG_OVERTIME_NTF: return take(GAME_OVERTIME{});
        case MSG_GAME_END_NTF: m_ZeroAt = 0;
    }
}

bool TestClient::IsOpen() {
    for (int i = 0; i < 2; ++i) Read();  // first the last messages, then the end of the connection
    return m_Socket >= 0;
}

void TestClient::Send(int id, const void* body, size_t size) {
    m_TrafficAt = m_SaidAt = Clock::Now();
    std::vector<char> frame = FrameCodec::MakeFrame(id, body, size);
    FrameCodec::Scramble(frame, ++m_Sequence);
    ::send(m_Socket, frame.data(), frame.size(), MSG_NOSIGNAL);
}

void TestClient::Read() {
    static constexpr double kQuiet = 3;
    m_Server.Step();
    if (m_Socket < 0) return;
    // Traffic counts in both directions here, so even a client that listens pings after three
    // seconds in which it has neither heard nor said anything.
    if (Clock::Now() - m_TrafficAt > kQuiet && !silent) Send(MSG_PING);
    Receive();
}

int TestClient::Count(int id) {
    Receive();
    return static_cast<int>(std::ranges::count(m_Messages, id, &ReceivedMsg::id));
}

// Does not block: EAGAIN means that nothing has come, while any other error or the end of the
// connection hangs up. After Hang it may still be called, and leaves the queue as it is.
void TestClient::Receive() {
    const std::span<char> space = m_In.Space();
    const ssize_t n = ::recv(m_Socket, space.data(), space.size(), MSG_DONTWAIT);
    if (n == 0 || (n < 0 && errno != EAGAIN)) return Hang();
    if (n < 0) return;
    m_TrafficAt = Clock::Now();
    m_In.Received(static_cast<size_t>(n));
    for (std::span<char> frame; m_In.Next(frame) == FrameBuffer::kFrame;) {
        std::optional<ReceivedMsg> message = FrameCodec::Open(frame);
        ASSERT_TRUE(message);
        const auto take = [&](ReceivedMsg one) {
            // The clock is set when a message arrives, not when a test gets round to awaiting it.
            SetClock(one);
            m_Messages.push_back(std::move(one));
        };
        if (message->id != MSG_BUNDLE)
            take(std::move(*message));
        else
            FrameCodec::OpenBundle(*message, take);
    }
}

size_t TestClient::Waiting() {
    // Ends when a Receive adds no message. With 2 in the queue and 3 more taken by the first
    // Receive, `before` goes from 3 to 2 to 5.
    for (size_t before = m_Messages.size() + 1; before != m_Messages.size(); Receive()) before = m_Messages.size();
    return m_Messages.size();
}

// Takes eight steps, 0.4 seconds of the clock, even if the message is there already. A false
// answer covers no more than that time.
bool TestClient::Has(int id) {
    for (int i = 0; i < 8; ++i) Read();
    for (const ReceivedMsg& message : m_Messages)
        if (message.id == id) return true;
    return false;
}

// Searches the queue before turning the server, so a message that is already there costs no time.
// The oldest one with this id is taken out. When the patience ends, the test is marked as failed
// but goes on with an empty message.
ReceivedMsg TestClient::Await(int id) {
    for (const double end = Clock::Now() + kPatience; Clock::Now() < end; Read()) {
        for (auto message = m_Messages.begin(); message != m_Messages.end(); ++message) {
            if (message->id != id) continue;
            ReceivedMsg found = std::move(*message);
            m_Messages.erase(message);
            return found;
        }
    }
    ADD_FAILURE() << "message " << id << " has not come";
    return {};
}

int TestClient::NextId() {
    for (int i = 0; i < 10 && m_Messages.empty(); ++i) Read();
    if (m_Messages.empty()) return 0;
    const int id = m_Messages.front().id;
    m_Messages.pop_front();
    return id;
}

std::optional<ReceivedMsg> TestClient::Next() {
    if (m_Messages.empty()) Receive();
    if (m_Messages.empty()) return std::nullopt;
    ReceivedMsg message = std::move(m_Messages.front());
    m_Messages.pop_front();
    return message;
}

int TestClient::Login(const std::string& user_id) {
    LOGIN_REQ request{};
    Put(request.user_id_short, user_id);
    Put(request.user_id, user_id);
    request.nation_code = ENGLISH;
    request.token_1 = m_Info.token_1;
    request.token_2 = m_Info.token_2;
    request.protocol_version = PROTOCOL_VERSION;
    request.one = 1;
    Send(MSG_LOGIN_REQ, request);
    for (const double end = Clock::Now() + kPatience; Clock::Now() < end; Read()) {
        if (m_Messages.empty()) continue;
        if (m_Messages.front().id == MSG_LOGIN_FAIL_RES) return Await<LOGIN_FAIL>(MSG_LOGIN_FAIL_RES).code;
        const auto last = std::ranges::find(m_Messages, MSG_SERVER_OPTION_NTF, &ReceivedMsg::id);
        if (last == m_Messages.end()) continue;
        // Counted from the end, because the Awaits below erase from the queue and so invalidate
        // iterators. If the option is the third of five messages, two are later; all that is left
        // before those two is erased.
        const auto later = m_Messages.end() - last - 1;  // messages for the lobby
        record = Await<LOGIN_RES>(MSG_LOGIN_RES).record;
        options = Await<SERVER_OPTION>(MSG_SERVER_OPTION_NTF);
        m_Messages.erase(m_Messages.begin(), m_Messages.end() - later);
        return 0;
    }
    return -1;
}

void TestClient::Join(const std::string& user_id, const std::string& nickname) {
    ASSERT_TRUE(Connect());
    // The refusal is expected, and the new account is then requested on this same connection.
    ASSERT_EQ(Login(user_id), LOGIN_NO_ACCOUNT);
    NICKNAME_REQ request{};
    request.kind = 9;  // as the app does
    Put(request.nickname, nickname);
    Send(MSG_JOIN_REQ, request);
    ASSERT_EQ(Await<int32_t>(MSG_NICKNAME_RES), PLAIN_YES);
    Return(user_id);
}

void TestClient::Return(const std::string& user_id) {
    ASSERT_TRUE(Connect());
    ASSERT_EQ(Login(user_id), 0);
}

void TestClient::EnterRoom() {
    const int32_t number = match.room.info.room_number;
    Send(MSG_ROOM_ENTER_REQ, ROOM_USER{number, record.user_serial});
    Await(MSG_ROOM_ENTER_RES);
    Send(MSG_ROOM_READY_REQ, number);
}

void TestClient::OpenLobby() {
    Send(MSG_ROOM_LIST_REQ, LIST_REQ{0, LIST_PAGE});
    Send(MSG_USER_LIST_REQ, LIST_REQ{0, LIST_PAGE});
    Await(MSG_ROOM_LIST_RES);
    Await(MSG_USER_LIST_RES);
    Send(MSG_LAST_GAME_REQ);
}

void TestClient::TakeMatch() {
    match = Await<MATCH_INFO>(MSG_AUTO_MATCH_NTF);
    Send(MSG_ROOM_READY_REQ, int32_t{match.room.info.room_number});
}

int TestClient::Seat() const { return match.players[0].user_key == record.user_key ? 0 : 1; }

void TestClient::Play(int x, int y) {
    GAME_MOVE move{};
    move.user_serial = record.user_serial;
    move.room_number = match.room.info.room_number;
    move.seat = Seat();
    move.color = static_cast<uint8_t>(Seat());
    move.x = static_cast<uint8_t>(x);
    move.y = static_cast<uint8_t>(y);
    Send(MSG_MOVE, move);
}

// TakeMatch fills `match` but not `start`, so after a further match the game id is the old one
// until `start` is set, as StartMatch does.
GAME_REQ TestClient::Request() const {
    GAME_REQ request{};
    request.game_id = start.game_id;
    request.room_number = match.room.info.room_number;
    request.user_serial = record.user_serial;
    request.seat = request.seat_2 = Seat();
    request.user_key = record.user_key;
    std::copy(std::begin(match.room.game_block), std::end(match.room.game_block), request.game_block);
    request.one = 1;
    return request;
}

void PlayStones(World& world, Room& room, int count) {
    for (; count > 0; --count) {
        // One number for each pair of moves. After 40 moves it is 20, so black plays at 2, 2 and
        // then white at 2, 12. White's rows, 11 to 19, are full after 342 moves.
        const int stone = static_cast<int>(room.moves.size() / 2);
        ASSERT_TRUE(PlayMove(world, room, 1 + stone % 19, (room.turn == 0 ? 1 : 11) + stone / 19));
    }
}

void TwoPlayers::SetUp() {
    one.Join("device-one", "Mira");
    two.Join("device-two", "Noa");
    StartMatch();
}

void TwoPlayers::StartMatch() {
    // Each step has its own loop because the server needs both players: awaiting the match for one
    // before the other has registered would only use up the patience.
    for (TestClient* client : {&one, &two}) client->Send(MSG_AUTO_MATCH_REGIST_REQ, AUTO_MATCH_REGIST{});
    for (TestClient* client : {&one, &two}) client->TakeMatch();
    for (TestClient* client : {&one, &two}) client->start = client->Await<GAME_START_INFO>(MSG_GAME_START_NTF);
    black = one.Seat() == 0 ? &one : &two;
    white = one.Seat() == 0 ? &two : &one;
}

GAME_MOVE TwoPlayers::Play(TestClient& mover, int x, int y) {
    mover.Play(x, y);
    // The mover hears of the move too. Both copies are taken out, so that the next Await finds the
    // next move.
    black->Await(MSG_MOVE);
    return white->Await<GAME_MOVE>(MSG_MOVE);
}

void TwoPlayers::Pass(TestClient& mover) {
    mover.Send(MSG_PASS_REQ, mover.Request());
    for (TestClient* client : {black, white}) client->Await(MSG_PASS_NTF);
}
