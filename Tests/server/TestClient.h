#pragma once

#include <gtest/gtest.h>

#include <bit>
#include <deque>
#include <memory>
#include <set>
#include <string>

#include "Server/Loop.h"
#include "State/Nation.h"

// An OPTION_MSG in a body that a test writes as numbers
inline int32_t OptionValue(int value) { return std::bit_cast<int32_t>(OptionRequest(value)); }

// A data folder that is deleted at the end of the test
class TestFolder {
public:
    TestFolder();
    ~TestFolder();
    const std::string path;
};

// For a test that starts its server more than once
struct WithFolder {
    const TestFolder folder;
    const Options options{.data = folder.path, .computer_players = 0};

    std::string File(const std::string& name) const { return folder.path + "/accounts/" + name; }
};

// While this object exists, no file can grow.
class FullDisk {
public:
    FullDisk();
    ~FullDisk();
};

class TestClient;

// A server in this process, on its own loopback address. The test controls the clock: clients step it and turn the loop
// while they wait.
class TestServer {
public:
    explicit TestServer(Options options = {});

    Loop& GetLoop() { return *m_Loop; }
    World& GetWorld() { return m_Loop->GetWorld(); }
    void Restart();            // as after a kill
    void Step();               // the server does all that is due within the next twentieth of a second
    void Run(double seconds);  // of the game's clock
    std::string Control(const std::string& command);
    std::set<TestClient*> clients;         // they ping every few seconds
    std::function<void()> others_do = {};  // called in every step

private:
    Options m_Options;
    std::unique_ptr<Loop> m_Loop;
};

// Speaks as the app does. Messages it did not wait for stay in the order they came.
class TestClient {
public:
    explicit TestClient(TestServer& server) : m_Server(server) { m_Server.clients.insert(this); }
    ~TestClient() {
        Hang();
        m_Server.clients.erase(this);
    }
    TestClient(const TestClient&) = delete;

    bool Connect();  // through the login server, up to the game server
    bool Dial(int port);
    void Hang();
    void Ping();           // when it has said nothing for a while, and every second while its clock shows 0:00
    bool silent = false;   // its connection has died, but was not closed
    bool listens = false;  // like the app, it says nothing as long as it hears something
    bool hides_its_clock = false;
    bool IsOpen();

    void Send(int id, const void* body = nullptr, size_t size = 0);
    template <class T>
    void Send(int id, const T& record) {
        Send(id, &record, sizeof(record));
    }

    bool Has(int id);  // whether such a message has come or comes now; it stays in the queue
    ReceivedMsg Await(int id);
    template <class T>
    T Await(int id) {
        const ReceivedMsg message = Await(id);
        T record{};
        EXPECT_TRUE(message.Reader().Take(record)) << "message " << id << " is too short";
        return record;
    }
    int Count(int id);  // how many such messages have come by now; the loop is not turned
    size_t Waiting();   // how many messages of any kind have come by now
    // The next message whatever it is, 0 when none comes
    int NextId();
    std::optional<ReceivedMsg> Next();  // the whole message, but only one that has come by now

    int Login(const std::string& user_id);                               // 0, or the code of the refusal
    void Join(const std::string& user_id, const std::string& nickname);  // a new account, logged in
    void Return(const std::string& user_id);                             // logs in again, on a new connection
    void OpenLobby();                                                    // loads the lists as the lobby does
    // What the login has brought. The records are packed, and gtest compares numbers only where they are aligned.
    alignas(8) USER_RECORD record{};
    alignas(8) SERVER_OPTION options{};

    // In a room
    MATCH_INFO match{};
    GAME_START_INFO start{};
    void TakeMatch();  // awaits the match and says that the screen is ready
    void EnterRoom();  // goes back to the room of the match
    int Seat() const;
    void Play(int x, int y);
    GAME_REQ Request() const;

private:
    void Read();
    void Receive();
    void SetClock(const ReceivedMsg& message);

    TestServer& m_Server;
    int m_Socket = -1;
    uint16_t m_Sequence = 0;
    double m_TrafficAt = 0, m_SaidAt = 0;
    double m_ZeroAt = 0;  // when the player's clock will show 0:00; 0: that clock does not run
    GAME_SERVER_INFO m_Info{};
    FrameBuffer m_In{SERVER_BODY_MAX};
    std::deque<ReceivedMsg> m_Messages;
};

// The two players of a room place `count` stones in turn, without a message from either. Nothing is captured.
void PlayStones(World& world, Room& room, int count = 1);

// Two people of the same rank in a room whose game has started. black and white point to their clients.
class TwoPlayers : public testing::Test {
protected:
    explicit TwoPlayers(Options options = {.computer_players = 0}) : server(std::move(options)) {}

    void SetUp() override;
    void StartMatch();
    GAME_MOVE Play(TestClient& mover, int x, int y);  // waits until both clients have heard of the move
    void Pass(TestClient& mover);
    void Return(TestClient& client) { client.Return(&client == &one ? "device-one" : "device-two"); }

    TestServer server;
    TestClient one{server}, two{server};
    TestClient *black = nullptr, *white = nullptr;
};
