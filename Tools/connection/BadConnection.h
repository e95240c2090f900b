#pragma once

#include <deque>
#include <functional>
#include <list>
#include <string>
#include <vector>

#include "Net/FrameCodec.h"

// A connection between apps and a server that fails in every way in which a phone's does. Apps connect to its address
// as they would to the server's. Times are those of the game's clock.
class BadConnection {
public:
    BadConnection(std::string address, std::string server);
    ~BadConnection();
    BadConnection(const BadConnection&) = delete;

    static const char* const kCommands;  // what Do understands
    bool Do(const std::string& command);
    void Turn(double most_seconds);  // waits, and passes on what is due; returns at once when a byte comes to `wake`
    int wake = -1;

    // Called for each message of a connection to the game server: when it comes from an app, and when it goes on to
    // one.
    std::function<void(int id)> on_request, on_answer;

private:
    enum Way { kUp, kDown };  // to the server, to the app
    struct Piece {
        double due;
        std::vector<char> bytes;  // none: the sender has hung up
    };
    // One connection. For each way: the socket where it begins, and the data that is under way
    struct Connection {
        int from[2] = {-1, -1};
        std::deque<Piece> held[2];
        bool stalled[2] = {}, dead[2] = {};
        bool asks_for_server = false;  // the answers name the server's address, which is replaced
        FrameBuffer answers{SERVER_BODY_MAX}, requests{CLIENT_FRAME_MAX};
        uint16_t sequence = 0;
        bool over = false;
    };

    void Listen(int port);
    void Accept(int listener, int port);
    void Follow(Connection& connection, Way way, std::span<const char> bytes) const;
    void Read(Connection& connection, Way way);
    void Pass(Connection& connection, Way way);
    void Kill(Connection& connection, Way way);
    void Cut(Connection& connection, Way way);
    std::vector<char> Answers(Connection& connection, const std::vector<char>& bytes);

    const std::string m_Address, m_Server;
    struct Port {
        int number, listener;
    };
    std::vector<Port> m_Ports;
    std::list<Connection> m_Connections;
    std::vector<int> m_Dead;  // these sockets stay open: closing them would tell the other side
    double m_Delay = 0;       // seconds, for a whole round trip
    static constexpr double kNever = 1e18;
    double m_GoesAt = kNever;  // when a failure is over
    bool m_Off = false;
};
