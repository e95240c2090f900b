/*
 * Reads the switches, raises the descriptor limit, then builds the loop and turns it until a
 * signal sets the flag or the server is deserted. The exit code is 0 after the help text or an
 * orderly end, 1 after an exception, 2 for a wrong switch.
 */
#include <sys/resource.h>

#include <atomic>
#include <csignal>
#include <cstdio>
#include <stdexcept>

#include "Server/Loop.h"

static std::atomic<bool> g_stop{false};

static void AllowAllDescriptors() {
    rlimit limit{};
    if (::getrlimit(RLIMIT_NOFILE, &limit) != 0) return;
    limit.rlim_cur = limit.rlim_max;
    ::setrlimit(RLIMIT_NOFILE, &limit);
}

int main(int argc, char** argv) {
    Options options;
    const std::string error = ReadOptions({argv + 1, argv + argc}, options);
    // Tested before the error, so --help ahead of a wrong word still prints the help.
    if (options.help) {
        std::fputs(HelpText().c_str(), stdout);
        return 0;
    }
    if (!error.empty()) {
        std::fprintf(stderr, "%s\n", error.c_str());
        return 2;
    }
    // With these ignored, writing to a closed socket or past the file size limit returns an error
    // instead of ending the process.
    for (int signal : {SIGPIPE, SIGXFSZ}) std::signal(signal, SIG_IGN);
    for (int signal : {SIGINT, SIGTERM}) std::signal(signal, [](int) { g_stop = true; });
    std::setvbuf(stdout, nullptr, _IOLBF, 0);
    AllowAllDescriptors();
    try {
        Loop loop(options);
        std::printf("Listening on %s, login port %d, game port %d\n", options.address.c_str(), LOGIN_PORT,
                    loop.GamePort());
        loop.Run(g_stop);
        if (!loop.Stop()) throw std::runtime_error("The result of a game could not be stored: the game is void");
    } catch (const std::exception& failure) {
        std::fprintf(stderr, "%s\n", failure.what());
        return 1;
    }
    return 0;
}
