#include <fcntl.h>
#include <sys/prctl.h>
#include <sys/resource.h>
#include <sys/wait.h>
#include <unistd.h>

#include <algorithm>
#include <chrono>
#include <csignal>
#include <cstdio>
#include <filesystem>
#include <fstream>
#include <stdexcept>

#include "Trial.h"

double RealNow() { return std::chrono::duration<double>(std::chrono::steady_clock::now().time_since_epoch()).count(); }

double Between(double least, double most) {
    thread_local std::mt19937 random(std::random_device{}());
    return std::uniform_real_distribution(least, most)(random);
}

void PrintTimes(const char* what, std::vector<double> seconds) {
    if (seconds.empty()) return;
    std::ranges::sort(seconds);
    const auto at = [&](size_t percent) { return 1000 * seconds[(seconds.size() - 1) * percent / 100]; };
    std::printf("%s: %zu, half within %.1f ms, 99 of 100 within %.1f ms, all within %.1f ms\n", what, seconds.size(),
                at(50), at(99), at(100));
}

const std::string& Address() {
    static const std::string address =
        "127.78." + std::to_string(getpid() >> 8 & 255) + "." + std::to_string(getpid() & 255);
    return address;
}

ServerProcess::ServerProcess(const std::string& folder, const char* computer_players, const char* speed) {
    const auto program = std::filesystem::read_symlink("/proc/self/exe").replace_filename("kestrune-server");
    const std::string& address = Address();
    m_Process = fork();
    if (m_Process == 0) {
        prctl(PR_SET_PDEATHSIG, SIGKILL);
        setenv("KESTRUNE_SPEED", speed, 1);
        dup2(open("/dev/null", O_WRONLY), STDOUT_FILENO);
        execl(program.c_str(), program.c_str(), "--address", address.c_str(), "--data", folder.c_str(), "--computers",
              computer_players, "--auto-join", nullptr);
        _exit(1);
    }
    int socket = -1;
    for (; (socket = Dial(LOGIN_PORT)) < 0; usleep(2000))
        if (waitpid(m_Process, nullptr, WNOHANG) != 0) throw std::runtime_error("The server does not start");
    close(socket);
}

ServerProcess::~ServerProcess() {
    kill(m_Process, SIGKILL);
    waitpid(m_Process, nullptr, 0);
}

double ServerProcess::ProcessorSeconds() const {
    clockid_t clock{};
    timespec used{};
    if (clock_getcpuclockid(m_Process, &clock) == 0) clock_gettime(clock, &used);
    return static_cast<double>(used.tv_sec) + static_cast<double>(used.tv_nsec) / 1e9;
}

double ServerProcess::Megabytes() const {
    std::ifstream file("/proc/" + std::to_string(m_Process) + "/statm");
    double whole = 0, resident = 0;
    file >> whole >> resident;
    return resident * static_cast<double>(sysconf(_SC_PAGESIZE)) / 1e6;
}

static const char* const kHelp = R"(server-trial TRIAL NUMBER [FOLDER]

Starts the server beside this program with a new data folder inside FOLDER, and tries it:

  load 1000     1,000 clients play for half a minute, and some lose their connection. Prints how long the server takes
                to answer a move
  kills 500     kills the server 500 times, during games and purchases, and checks that no result and no purchase is
                lost or stored twice
  hostile 10    10 connections flood the server with one kind of message after the other, then 3,500 connect and say
                nothing. Prints how long another client waits for an answer
  silence 300   300 connections read nothing, while another client makes the server write to them all the time. Prints
                how much memory the server uses
)";

int main(int count, char** words) {
    const std::string name = count >= 3 ? words[1] : "";
    const auto trial = name == "load"      ? TryLoad
                       : name == "kills"   ? TryKills
                       : name == "hostile" ? TryHostile
                       : name == "silence" ? TrySilence
                                           : nullptr;
    if (!trial) return std::fputs(kHelp, stderr), 2;
    rlimit limit{};
    getrlimit(RLIMIT_NOFILE, &limit);
    limit.rlim_cur = limit.rlim_max;
    setrlimit(RLIMIT_NOFILE, &limit);
    std::setvbuf(stdout, nullptr, _IOLBF, 0);

    const auto folder = (count > 3 ? words[3] : std::filesystem::temp_directory_path()) / ("kestrune-" + Address());
    const bool held = trial(folder, std::atoi(words[2]));
    std::error_code error;
    std::filesystem::remove_all(folder, error);
    double load = 0;
    getloadavg(&load, 1);
    std::printf("%s; load of the machine %.1f\n", held ? "Passed" : "FAILED", load);
    return held ? 0 : 1;
}
