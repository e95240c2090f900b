#pragma once

#include <sys/wait.h>
#include <unistd.h>

#include <csignal>
#include <functional>

// Work in processes of their own, because the move generator keeps its state in globals. Each calls `work` with its
// number and a function that hands over a result, and `take` gets all results here. An interrupt ends the work, but not
// this process, so that it can still print what was measured. False if nothing could be started.
template <class Result>
bool RunJobs(int jobs, const std::function<void(int job, const std::function<void(const Result&)>& hand_over)>& work,
             const std::function<void(const Result&)>& take) {
    int ends[2];
    if (pipe(ends) != 0) return false;
    for (int job = 0; job < jobs; ++job)
        if (fork() == 0) {
            std::signal(SIGINT, SIG_DFL);
            work(job, [&](const Result& result) {
                if (write(ends[1], &result, sizeof result) != sizeof result) _exit(1);
            });
            _exit(0);
        }
    close(ends[1]);
    std::signal(SIGINT, SIG_IGN);
    for (Result result; read(ends[0], &result, sizeof result) == sizeof result;) take(result);
    while (wait(nullptr) > 0) {}
    return true;
}
