/*
 * Runs the move generator in a forked process and talks to it over a socket pair. Ask starts the
 * process if there is none, sends a question and marks it busy; Take looks for the answer without
 * blocking. When either meets a failure, Fail ends the process through Stop and sets the pause
 * that Ask respects before starting another.
 */
#include "Server/Thinker.h"

#include <poll.h>
#include <sys/prctl.h>
#include <sys/socket.h>
#include <sys/wait.h>
#include <unistd.h>

#include <algorithm>
#include <csignal>
#include <ctime>

#include "Engine/Clock.h"
#include "Engine/Files.h"
#include "Server/Log.h"

static constexpr double kHangsAfter = 60;  // real seconds
static constexpr double kLongestPause = 600;

// --- In the server. One message each way; sockets of this kind keep them whole. ---

bool Thinker::IsThere() const { return Clock::Now() >= m_PauseUntil; }

bool Thinker::Ask(const Question& question, const std::string& players) {
    if (m_Busy || !IsThere()) return false;
    if (m_Socket < 0) Start();
    m_AskedAt = Clock::Now();
    m_AskedFor = "move " + std::to_string(question.count + 1) + " of " + players;
    // If Start did not succeed, the socket is still -1, so the send fails and leads to the same
    // pause as a dead process.
    m_Busy = send(m_Socket, &question, sizeof question, MSG_DONTWAIT | MSG_NOSIGNAL) == sizeof question;
    if (!m_Busy) Fail("cannot be reached");
    return m_Busy;
}

std::optional<Thinker::Answer> Thinker::Take() {
    if (!m_Busy) return std::nullopt;
    Answer answer{};
    const ssize_t size = recv(m_Socket, &answer, sizeof answer, MSG_DONTWAIT);
    if (size == sizeof answer) {
        m_Busy = false;
        m_Pause = 0;
        return answer;
    }
    // Only EAGAIN and EINTR mean that the answer may still come; an end of the connection or a
    // wrong size is a failure. The limit is scaled to the clock: at speed 10, 60 real seconds are
    // 600 on it.
    if (size >= 0 || (errno != EAGAIN && errno != EINTR))
        Fail("has ended");
    else if (Clock::Now() - m_AskedAt > kHangsAfter * Clock::Speed())
        Fail("hangs");
    return std::nullopt;
}

// With the address sanitizer, a new process sometimes hangs: another thread was using the memory as it was forked.
void Thinker::Await() const {
    pollfd wait{m_Socket, POLLIN, 0};
    // Killing the process makes the next Take find a closed connection and report the failure.
    if (m_Busy && poll(&wait, 1, static_cast<int>(kHangsAfter * 1000)) == 0) kill(m_Process, SIGKILL);
}

void Thinker::Fail(std::string what) {
    // SIGKILL is left out of the message because Stop sends it itself.
    if (const int signal = Stop(); signal != 0 && signal != SIGKILL) what += " (signal " + std::to_string(signal) + ")";
    // Repeated failures give 1, 2, 4 and so on up to 512, then 600 seconds. An answer sets the
    // pause back to 0.
    m_Pause = std::clamp(2 * m_Pause, 1.0, kLongestPause);
    m_PauseUntil = Clock::Now() + m_Pause;
    Log(STDERR_FILENO, "The move generator %s at %s: computer players do without it for %.0f s", what.c_str(),
        m_AskedFor.c_str(), m_Pause);
}

void Thinker::Start() {
    int ends[2];
    if (socketpair(AF_UNIX, SOCK_SEQPACKET | SOCK_CLOEXEC, 0, ends) != 0) return;
    const pid_t server = getpid();
    m_Process = fork();
    if (m_Process == 0) {
        // This process keeps none of the server's files open, and ends with the server.
        prctl(PR_SET_PDEATHSIG, SIGKILL);
        // The server may have ended before prctl took effect, and then no signal would come; a
        // changed parent shows that. The socket moves to 3 so that everything from 4 upwards can
        // be closed.
        if (getppid() != server || dup2(ends[1], 3) != 3) _exit(1);
        close_range(4, ~0U, 0);
        for (const int signal : {SIGINT, SIGTERM}) std::signal(signal, SIG_DFL);
        Think(3);
        _exit(0);
    }
    // While the server held this end open too, recv could not notice that the process has died.
    close(ends[1]);
    m_Socket = ends[0];
    if (m_Process < 0) Stop();
}

int Thinker::Stop() {
    int status = 0;
    if (m_Socket >= 0) close(m_Socket);
    m_Socket = -1;
    if (m_Process > 0) {
        // The kill keeps waitpid from blocking on a live process. One that has already crashed
        // keeps its own status, which is how Fail learns the signal.
        kill(m_Process, SIGKILL);
        waitpid(m_Process, &status, 0);
    }
    m_Process = -1;
    m_Busy = false;
    return WIFSIGNALED(status) ? WTERMSIG(status) : 0;
}

// --- In the process that thinks ---

void Thinker::Think(int socket) {
    std::mt19937 random(std::random_device{}());
    if (!StartGenerator(random()))
        return Log(STDERR_FILENO, "The move generator's tables are missing in %s", Files::Assets().c_str());
    std::clock_t before = 0;
    // Ends when the server closes its socket, as recv then returns 0.
    for (Question question; recv(socket, &question, sizeof question, 0) == sizeof question;) {
        const Thought thought = Consider(question, random);
        const std::clock_t now = std::clock();
        const Answer answer{thought, static_cast<double>(now - before) / CLOCKS_PER_SEC};
        before = now;
        if (send(socket, &answer, sizeof answer, MSG_NOSIGNAL) < 0) return;
    }
}
