#pragma once

#include <list>
#include <span>
#include <vector>

#include "State/TextNames.h"
#include "State/TimeDly.h"

// Requests whose answer has not come. While one that costs or wins something is open, the same is not sent again. What
// a broken line has swallowed is not forgotten: the next login sends it again where that does no harm, and tells the
// user of the rest.
class COpenRequests {
public:
    struct Lost {
        int id;
        std::vector<char> body;  // when it is to be sent again
        Txt name;                // else: what the user is told that he has lost
    };

    bool Begin(int request, std::span<const char> body);  // false: it is under way already
    void Answer(int message);
    void LoseLine();
    std::vector<Lost> TakeLost();
    bool AreSlow() const;  // an answer takes long, or the user has pressed again: he should see that he waits

private:
    struct Open {
        int request;
        std::vector<char> body;
        CTimeDly since{};  // Get_DuringTime() tells how long it has been open
        bool pressed_again = false;
        bool IsForgotten() const;
    };
    std::list<Open> m_Open;
    std::vector<Lost> m_Lost;
};
