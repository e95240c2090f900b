#pragma once

#include <atomic>
#include <list>
#include <memory>
#include <string>

#include "Server/Connection.h"
#include "Server/Control.h"
#include "Server/RateLimit.h"
#include "Server/World.h"

// Runs all connections in one thread: waits, reads, lets the world answer, stores, and writes. Turns are short, and the
// client that has been served least lately comes first.
class Loop {
public:
    explicit Loop(const Options& options);  // throws when it cannot listen
    ~Loop();

    bool Turn(int most_ms);  // waits `most_ms` at most; true if work is left for the next turn
    bool IsDeserted() const;
    void Run(const std::atomic<bool>& stop);  // turns until stop is set, or the server is deserted
    bool Stop();                              // ends the games and tells the players; false: not all could be stored

    World& GetWorld() { return m_World; }
    int GamePort() const { return m_World.game_port; }

private:
    std::vector<pollfd> Wait(int most_ms);
    void Accept(int listener, bool login_port);
    bool CloseIdlest();
    void ServeOne(Connection& connection);
    void Serve(Connection& connection);
    std::vector<Connection*> Waiting(bool costly);
    bool ServeConnections();
    bool ServeCostly();
    void CloseSilentConnections();
    void Tick();
    bool WriteConnections();
    void LimitUnread();

    World m_World;
    int m_LoginSocket = -1, m_GameSocket = -1;
    std::list<std::unique_ptr<Connection>> m_Connections;
    Control m_Control;
    const size_t m_ConnectionsMost;
    double m_TickAt = 0;
    double m_VisitedAt;              // when somebody was last connected
    double m_ReadAt = 0;             // when the sockets were last read
    RateLimit m_NewAccounts{1, 30};  // accounts are kept for ever, so new ones are limited
    bool m_WorkLeft = false;
    bool m_GamesFirst = false;  // whether questions for the end of a game come before other costly messages
};
