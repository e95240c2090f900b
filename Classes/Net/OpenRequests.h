#pragma once

#include <list>

#include "State/TimeDly.h"

// What costs or wins something is asked for once: until its answer has come, the same request is not sent again.
class COpenRequests {
public:
    bool Begin(int request);  // false: it is under way already
    void Answer(int message);
    void Clear() { m_Open.clear(); }  // a new login brings the own record as it is
    bool AreSlow() const;             // or somebody has pressed again: he should see that he waits

private:
    struct Open {
        int request;
        CTimeDly since{};  // only asked, never checked
        bool pressed_again = false;
    };
    std::list<Open> m_Open;
};
