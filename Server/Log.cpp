/*
 * Puts a local timestamp and the formatted text into one buffer and writes it in a single call, or
 * drops it when the hour's bytes are used up or the descriptor is not ready.
 */
#include "Server/Log.h"

#include <poll.h>
#include <unistd.h>

#include <algorithm>
#include <cstdarg>
#include <cstdio>
#include <ctime>

#include "Engine/Clock.h"

static constexpr int kHourMost = 4'000'000;  // bytes an hour

void Log(int descriptor, const char* format, ...) {
    static double hour_ends = 0;
    static int left = 0;
    if (const double now = Clock::Now(); now >= hour_ends) {
        hour_ends = now + 3600;
        left = kHourMost;
    }
    if (left <= 0) return;

    char line[1000];  // short enough for a pipe to take all or nothing
    const std::time_t time = Clock::WallTime();
    std::tm local{};
    localtime_r(&time, &local);
    const int date = static_cast<int>(std::strftime(line, sizeof(line), "%F %T ", &local));
    const int room = static_cast<int>(sizeof(line)) - 1 - date;
    std::va_list values;
    va_start(values, format);
    // vsnprintf returns the uncut length, or a negative number on failure. After a 20-byte date,
    // room is 979, so at most 978 bytes count.
    int size = date + std::clamp(std::vsnprintf(line + date, room, format, values), 0, room - 1);
    va_end(values);
    left -= size + 1;
    // The notice replaces the line that used up the bytes, and later calls return early until the
    // hour ends.
    if (left <= 0)
        size = date + std::snprintf(line + date, room, "Too many log lines: the log pauses for up to an hour");
    line[size++] = '\n';

    pollfd wait{descriptor, POLLOUT, 0};
    if (::poll(&wait, 1, 0) <= 0 || !(wait.revents & POLLOUT)) return;
    if (::write(descriptor, line, static_cast<size_t>(size)) < 0) return;  // there is nowhere to report it
}
