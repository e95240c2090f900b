#pragma once

#include <list>
#include <span>
#include <vector>

#include "State/TextNames.h"
#include "State/TimeDly.h"

// Requests whose answer has not come. What costs or wins something is sent once until then. What a broken line has
// swallowed is not forgotten: the next login sends it again where that does no harm, and tells the user of the rest.
class COpenRequests {
public:
    struct Lost {
        int id;
        std::vector<char> body;  // to be sent again
        Txt name;                // or else what the user calls it
    };

    bool Begin(int request, std::span<const char> body);  // false: it is under way already
    void Answer(int message);
    void LoseLine();
    std::vector<Lost> TakeLost();
    bool AreSlow() const;  // or somebody has pressed again: he should see that he waits

private:
    struct Open {
        int request;
        std::vector<char> body;
        CTimeDly since{};  // only asked, never checked
        bool pressed_again = false;
        bool IsForgotten() const;
    };
    std::list<Open> m_Open;
    std::vector<Lost> m_Lost;
};
