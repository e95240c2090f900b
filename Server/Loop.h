#pragma once

#include <atomic>
#include <list>
#include <memory>
#include <string>

#include "Server/Control.h"
#include "Server/Line.h"
#include "Server/World.h"

// The sockets: one thread that waits, reads, lets the world answer, stores, and writes.
class Loop {
public:
    explicit Loop(const Options& options);  // throws when it cannot listen
    ~Loop();

    void Turn(int most_ms);  // waits so long at most
    void Run(const std::atomic<bool>& stop);
    bool Stop();  // the last words; false: something could not be stored

    World& GetWorld() { return m_World; }
    int GamePort() const { return m_World.game_port; }

private:
    void Accept(int listener, bool login_port);
    void Serve(Line& line);

    World m_World;
    int m_LoginSocket = -1, m_GameSocket = -1;
    std::list<std::unique_ptr<Line>> m_Lines;
    Control m_Control;
    double m_TickAt = 0;
};
