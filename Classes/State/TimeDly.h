#pragma once

#include <algorithm>

#include "Engine/Clock.h"

// A stopwatch, to be checked every frame or every turn of a loop. It uses the app's clock.
class CTimeDly {
public:
    void Start_Time() {
        m_Last = Clock::Now();
        m_Elapsed = 0;
    }

    // True once every `period` seconds. After a delay it catches up, but by three periods at most.
    bool Check_Time(double period) {
        Advance();
        if (m_Elapsed < period) return false;
        m_Elapsed = std::min(m_Elapsed - period, 3 * period);
        return true;
    }

    // Whether `seconds` have passed since the last Start_Time()
    bool Check_Time_Over(double seconds) {
        Advance();
        return m_Elapsed >= seconds;
    }

    // Seconds since the last start or check. Asking changes nothing.
    double Get_DuringTime() const { return Clock::Now() - m_Last; }

private:
    void Advance() {
        const double now = Clock::Now();
        m_Elapsed += now - m_Last;
        m_Last = now;
    }

    double m_Last = Clock::Now();
    double m_Elapsed = 0;
};
