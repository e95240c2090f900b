#pragma once

#include <sys/types.h>

#include <random>
#include <set>
#include <string>
#include <vector>

#include "Net/FrameCodec.h"
#include "Net/MessageIds.h"
#include "State/Records.h"

// Trials of the real server that take too long for a test, or whose figures depend on the machine.
// Each returns whether the server has passed.
bool TryLoad(const std::string& folder, int clients);
bool TryKills(const std::string& folder, int kills);
bool TryHostile(const std::string& folder, int lines);
bool TrySilence(const std::string& folder, int lines);

double RealNow();
double Between(double least, double most);
void PrintTimes(const char* what, std::vector<double> seconds);
const std::string& Address();

// A server as a child of this program. It listens when the constructor returns, and the destructor kills it.
class ServerProcess {
public:
    ServerProcess(const std::string& folder, const char* computer_players, const char* speed = "1");
    ~ServerProcess();
    double ProcessorSeconds() const;
    double Megabytes() const;

private:
    pid_t m_Process;
};

int Dial(int port);  // a socket, or -1

// A client that never blocks. It logs in, and then does whatever a derived class makes of the messages.
class Peer {
public:
    explicit Peer(std::string id) : id(std::move(id)) {}
    virtual ~Peer() { Hang(); }

    void Connect();
    void Hang();
    void Read();
    virtual void Tick(double /*now*/) {}

    std::vector<char> Frame(int message, const void* body, size_t size);
    template <class T = int32_t>
    void Send(int message, const T& record = {}) {
        Write(Frame(message, &record, sizeof(record)));
    }

    const std::string id;
    int socket = -1;
    int game_port = 0;
    bool logged_in = false;

protected:
    virtual void On(const ReceivedMsg&) {}
    USER_RECORD m_Record{};

private:
    void Open(int port);
    void Write(const std::vector<char>& bytes);
    void LogIn(const ReceivedMsg& message);

    uint16_t m_Sequence = 0;
    FrameBuffer m_In{SERVER_BODY_MAX};
};

template <class T>
T Record(const ReceivedMsg& message) {
    T record{};
    (void)message.Reader().Take(record);
    return record;
}

// Loads the lists, plays one game after the other, and returns to a game after a lost connection.
class Player : public Peer {
public:
    struct Habits {
        double seconds_a_move;
        int moves;  // at most, until the stronger player gives up
        bool buys;
    };
    Player(std::string id, Habits habits) : Peer(std::move(id)), m_Habits(habits) {}

    void Tick(double now) override;
    bool Plays() const { return socket >= 0 && m_Plays; }
    void Disconnect();

    std::vector<double> round_trips;
    std::set<std::string> orders;  // confirmed
    int games_begun = 0, results = 0, wins = 0, returns = 0, refusals = 0, failed_moves = 0;
    bool returning = false;

private:
    void On(const ReceivedMsg& message) override;
    void OnPage(const ReceivedMsg& message);
    void TakeSeat(const MATCH_ROOM& room, const USER_RECORD* players);
    void TakeTurn(const PLAYER_STATE* states);
    void OnEnd(const BADUK_ENDGAME& end);
    void Move(double now);
    void Buy();

    const Habits m_Habits;
    MATCH_ROOM m_Room{};
    bool m_Plays = false, m_GivesUp = false;
    int m_Seat = 0, m_Stones = 0, m_Ordered = 0;
    double m_MoveAt = 0, m_MovedAt = 0, m_PingAt = 0, m_ReturnAt = 0;
};

void Serve(const std::vector<Peer*>& peers, double seconds);
bool LogIn(const std::vector<Peer*>& peers);
