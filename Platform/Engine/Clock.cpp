/*
 * Takes the time from the first source that applies: a value moved by hand, a clock in a
 * memory-mapped file, or the real time since the first Now(), scaled by Speed(). Threads report
 * their progress through Reached(), and SharedNow() holds the shared clock back for the slowest of
 * them. The state is atomic, because threads and processes change it without a lock.
 */
#include "Clock.h"

#include <fcntl.h>
#include <sys/mman.h>
#include <unistd.h>

#include <algorithm>
#include <atomic>
#include <chrono>
#include <cmath>
#include <csignal>
#include <cstdlib>
#include <thread>

namespace Clock {

namespace {

constexpr double kLead = 0.2;  // seconds that a shared clock may be ahead of its slowest member

// The file of a shared clock; a new one holds zeros. Tests/flows/flow.bash reads `latest` from it, the second double.
struct Shared {
    std::atomic<double> origin;  // the real time at which the clock was 0; each wait moves it forward
    std::atomic<double> latest;
    struct Member {  // a thread
        std::atomic<pid_t> process;
        std::atomic<double> reached;
    } members[64];
    std::atomic<int64_t> moved;  // seconds by which the time of day differs from the machine's
};

std::atomic<bool> g_in_hand;
std::atomic<double> g_hand;
std::atomic<int64_t> g_moved;

double Real() { return std::chrono::duration<double>(std::chrono::steady_clock::now().time_since_epoch()).count(); }

// Never lowers the value: a failed exchange reloads `old`, and the loop ends once another thread
// has stored something as high.
double Raise(std::atomic<double>& value, double to) {
    double old = value;
    while (old < to && !value.compare_exchange_weak(old, to)) {}
    return std::max(old, to);
}

Shared* SharedClock() {
    static Shared* const shared = []() -> Shared* {
        const char* name = std::getenv("KESTRUNE_CLOCK");
        const int file = name && *name ? open(name, O_RDWR | O_CREAT | O_CLOEXEC, 0600) : -1;
        if (file < 0) return nullptr;
        void* memory = MAP_FAILED;
        if (ftruncate(file, sizeof(Shared)) == 0)
            memory = mmap(nullptr, sizeof(Shared), PROT_READ | PROT_WRITE, MAP_SHARED, file, 0);
        close(file);
        if (memory == MAP_FAILED) return nullptr;
        double unset = 0;
        // Only the first program finds a zero here and starts the clock; later ones keep its
        // origin.
        static_cast<Shared*>(memory)->origin.compare_exchange_strong(unset, Real());
        return static_cast<Shared*>(memory);
    }();
    return shared;
}

// At speed 8, one real second after the origin gives 8. If a member has reached 5, the result is
// 5.2 and the origin moves to 0.65 seconds ago, so the clock runs on from there without a jump.
double SharedNow(Shared& clock) {
    const double real = Real();
    double now = (real - clock.origin) * Speed();
    for (Shared::Member& member : clock.members) {
        pid_t process = member.process;
        const double limit = member.reached + kLead;
        if (!process || now <= limit) continue;
        // Signal 0 only asks whether the process exists. A killed one could not give up its place
        // and would stop the clock for good.
        if (kill(process, 0) != 0) {
            member.process.compare_exchange_strong(process, 0);
            continue;
        }
        now = limit;
        Raise(clock.origin, real - now / Speed());
    }
    return Raise(clock.latest, now);
}

Shared::Member* Join(Shared& clock, double time) {
    for (Shared::Member& member : clock.members) {
        if (member.process) continue;
        // Before the place is taken, or an old time in it would hold the clock back.
        Raise(member.reached, time);
        if (pid_t free = 0; member.process.compare_exchange_strong(free, getpid())) return &member;
    }
    return nullptr;
}

}  // namespace

double Speed() {
    static const double speed = [] {
        const char* text = std::getenv("KESTRUNE_SPEED");
        const double value = text ? std::atof(text) : 1;
        // Text that is no number gives 0 and so counts as 1; others divide by this value.
        return value > 0 ? std::clamp(value, 0.01, 1000.0) : 1;
    }();
    return speed;
}

double Now() {
    static const double start = Real();
    if (g_in_hand) return g_hand;
    if (Shared* shared = SharedClock()) return SharedNow(*shared);
    return (Real() - start) * Speed();
}

static std::atomic<int64_t>& Moved() { return SharedClock() ? SharedClock()->moved : g_moved; }

std::time_t WallTime() { return std::time(nullptr) + Moved(); }

void MoveWallTime(int64_t seconds) { Moved() += seconds; }

void Sleep(double seconds) {
    if (g_in_hand) return Step(seconds);
    if (seconds > 0) std::this_thread::sleep_for(std::chrono::duration<double>(seconds / Speed()));
}

int64_t RealMilliseconds(double seconds) {
    // Rounded up, so that a wait does not end early: 0.1 seconds at speed 8 are 12.5 milliseconds,
    // which gives 13.
    return seconds > 0 ? static_cast<int64_t>(std::ceil(seconds * 1000 / Speed())) : 0;
}

void Reached(double time) {
    struct Membership {  // ends with the thread, so that the clock no longer waits for it
        explicit Membership(double time) : member(SharedClock() ? Join(*SharedClock(), time) : nullptr) {}
        ~Membership() {
            if (member) member->process = 0;
        }
        Shared::Member* const member;
    };
    thread_local const Membership membership(time);
    if (membership.member) Raise(membership.member->reached, time);
}

void TakeInHand() {
    // Set before the flag, so that a thread which sees the flag also finds the time.
    g_hand = Now();
    g_in_hand = true;
}

void Step(double seconds) {
    if (g_in_hand && seconds > 0) g_hand += seconds;
}

}  // namespace Clock
