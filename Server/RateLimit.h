#pragma once

#include <algorithm>

#include "Engine/Clock.h"

// Limits how often something may happen: once in `each` seconds, or up to `at_once` times in a row after a pause.
class RateLimit {
public:
    constexpr RateLimit(double each, int at_once) : m_Each(each), m_AtOnce(at_once) {}

    bool IsFree() const { return m_Until <= Clock::Now() + (m_AtOnce - 1) * m_Each; }
    void Take() { m_Until = std::max(m_Until, Clock::Now()) + m_Each; }

private:
    double m_Each;
    int m_AtOnce;
    double m_Until = 0;
};
