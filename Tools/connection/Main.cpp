/*
 * Runs the relay as a program that is steered while it works. Commands from the arguments are
 * carried out first, then a loop alternates between a turn of the relay and reading the named
 * pipe, whose bytes also end the relay's wait.
 */
#include <fcntl.h>
#include <sys/prctl.h>
#include <sys/stat.h>
#include <unistd.h>

#include <csignal>
#include <cstdio>
#include <exception>
#include <string>

#include "BadConnection.h"
#include "Engine/Clock.h"

int main(int count, char** words) {
    if (count < 4) {
        std::fprintf(
            stderr,
            "bad-connection ADDRESS SERVER PIPE [COMMAND]...\n"
            "\n"
            "Takes connections at ADDRESS and passes them on to the server at SERVER. Carries out each COMMAND, then\n"
            "those that are written into PIPE, one on each line:\n"
            "\n"
            "%s",
            BadConnection::kCommands);
        return 2;
    }
    try {
        BadConnection connection(words[1], words[2]);
        const auto obey = [&](const std::string& command) {
            if (!connection.Do(command)) std::fprintf(stderr, "Unknown command: %s\n", command.c_str());
        };
        for (int i = 4; i < count; ++i) obey(words[i]);
        // A pipe left from an earlier run is used again.
        mkfifo(words[3], 0600);
        // Opened for writing too, so that the pipe has no end of file when a writer leaves, and
        // opening waits for nobody.
        connection.wake = open(words[3], O_RDWR | O_NONBLOCK | O_CLOEXEC);
        std::puts("Listening");
        std::fflush(stdout);
        // Keeps an unfinished line until the rest of it comes.
        for (std::string text;;) {
            const double begin = Clock::Now();
            connection.Turn(0.1);
            char bytes[256];
            for (ssize_t size; (size = read(connection.wake, bytes, sizeof(bytes))) > 0;) text.append(bytes, size);
            for (size_t end; (end = text.find('\n')) != std::string::npos; text.erase(0, end + 1))
                obey(text.substr(0, end));
            Clock::Reached(begin);
        }
    } catch (const std::exception& error) {
        std::fprintf(stderr, "%s\n", error.what());
        return 1;
    }
}
