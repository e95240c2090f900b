#include "Clock.h"

#include <algorithm>
#include <chrono>
#include <cmath>
#include <cstdlib>
#include <thread>

namespace Clock {

using Steady = std::chrono::steady_clock;

static const Steady::time_point g_start = Steady::now();

double Speed() {
    static const double speed = [] {
        const char* text = std::getenv("KESTRUNE_SPEED");
        const double value = text ? std::atof(text) : 1;
        return value > 0 ? std::clamp(value, 0.01, 1000.0) : 1;
    }();
    return speed;
}

double Now() { return std::chrono::duration<double>(Steady::now() - g_start).count() * Speed(); }

std::time_t WallTime() { return std::time(nullptr); }

void Sleep(double seconds) {
    if (seconds > 0) std::this_thread::sleep_for(std::chrono::duration<double>(seconds / Speed()));
}

int64_t RealMilliseconds(double seconds) {
    return seconds > 0 ? static_cast<int64_t>(std::ceil(seconds * 1000 / Speed())) : 0;
}

}  // namespace Clock
