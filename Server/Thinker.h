#pragma once

#include <sys/types.h>

#include <cstdint>
#include <map>

#include "Server/ChooseMove.h"

struct Room;

// The move generator, for games that the house plays against people. It thinks in a process of its own: the server's
// loop never waits for it, and goes on without it should it fail.
class Thinker {
public:
    Thinker() = default;
    ~Thinker() { Stop(); }
    Thinker(const Thinker&) = delete;
    Thinker& operator=(const Thinker&) = delete;

    void Ask(const Room& room, int level);        // for whose turn it is; level 0 to 10
    bool Take(const Room& room, Choice& choice);  // true once the answer to the last question is there

    pid_t Process() const { return m_Process; }

private:
    struct Answer {
        int32_t room, moves, x, y;
    };

    int m_Socket = -1;
    pid_t m_Process = -1;
    int m_Starts = 0;
    std::map<int, Answer> m_Answers;  // by room

    void Start();
    void Stop();
    void Receive();
    static void Think(int socket);
};
