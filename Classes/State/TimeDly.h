#pragma once

#include <algorithm>

#include "Engine/Clock.h"

// A stopwatch that is asked every frame or every turn of a loop. It runs on the one clock of the app.
class CTimeDly {
public:
    void Start_Time() {
        m_Last = Clock::Now();
        m_Elapsed = 0;
    }

    // A tick every `period` seconds. It keeps its remainder but never owes more than three periods.
    bool Check_Time(double period) {
        Advance();
        if (m_Elapsed < period) return false;
        m_Elapsed = std::min(m_Elapsed - period, 3 * period);
        return true;
    }

    // True from `seconds` after the last Start_Time on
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
