#pragma once

#include <sys/types.h>

#include <optional>
#include <string>

#include "Server/Generator.h"

// The move generator in a process of its own, for one question at a time. The server's loop never waits for it. A
// process that has died or hangs is replaced, after a pause that grows as long as the new ones fail, too.
class Thinker {
public:
    struct Answer {
        Thought thought;
        double seconds;  // the processor time it took
    };

    Thinker() = default;
    ~Thinker() { Stop(); }
    Thinker(const Thinker&) = delete;
    Thinker& operator=(const Thinker&) = delete;

    bool IsThere() const;  // false during the pause after a failure
    bool IsBusy() const { return m_Busy; }
    bool Ask(const Question& question, const std::string& players);  // their names are for the log
    std::optional<Answer> Take();  // the answer, once it is there; replaces the process when it has died or hangs
    void Await() const;            // for tests: waits until there is something to take

    pid_t Process() const { return m_Process; }

private:
    void Start();
    int Stop();  // the signal that has ended the process, SIGKILL if it was still running
    void Fail(std::string what);
    static void Think(int socket);

    int m_Socket = -1;
    pid_t m_Process = -1;
    bool m_Busy = false;
    double m_AskedAt = 0;
    std::string m_AskedFor;
    double m_Pause = 0, m_PauseUntil = 0;
};
