#pragma once

#include <poll.h>

#include <list>
#include <span>
#include <string>
#include <vector>

#include "Server/World.h"

// Takes commands from tests and from the operator on a Unix socket: one per line, each with one answer.
class Control {
public:
    explicit Control(World& world);  // listens if the options name a socket; throws if that fails
    ~Control();

    void AddWaits(std::vector<pollfd>& waits) const;
    void Serve(std::span<const pollfd> waits);

    std::string Run(const std::string& command);

private:
    struct Client {
        int socket;
        std::string typed;
    };
    bool Read(Client& client);

    World& m_World;
    int m_Listener = -1;
    std::list<Client> m_Clients;
};
