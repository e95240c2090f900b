#include "Server/Log.h"

#include <poll.h>
#include <unistd.h>

#include <algorithm>
#include <cstdarg>
#include <cstdio>

#include "Engine/Clock.h"

static constexpr int kHourMost = 4'000'000;  // bytes

void Log(int descriptor, const char* format, ...) {
    static double hour_ends = 0;
    static int left = 0;
    if (const double now = Clock::Now(); now >= hour_ends) {
        hour_ends = now + 3600;
        left = kHourMost;
    }
    if (left <= 0) return;

    char line[1000];  // a pipe that takes anything takes all of that
    std::va_list values;
    va_start(values, format);
    int size = std::clamp(std::vsnprintf(line, sizeof(line) - 1, format, values), 0, int{sizeof(line) - 2});
    va_end(values);
    left -= size + 1;
    if (left <= 0) size = std::snprintf(line, sizeof(line), "Too much happens: the log goes on within the hour");
    line[size++] = '\n';

    pollfd wait{descriptor, POLLOUT, 0};
    if (::poll(&wait, 1, 0) <= 0 || !(wait.revents & POLLOUT)) return;
    if (::write(descriptor, line, static_cast<size_t>(size)) < 0) return;  // nobody is there to be told
}
