#pragma once

#include <poll.h>

#include <list>
#include <span>
#include <string>
#include <vector>

#include "Server/World.h"

// Commands for tests and for whoever looks after the server: one a line on a Unix socket, one answer each.
class Control {
public:
    explicit Control(World& world);  // listens when the options name a socket; throws when it cannot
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
