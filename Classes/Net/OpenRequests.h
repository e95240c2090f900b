#pragma once

#include <list>
#include <span>
#include <vector>

#include "State/TextNames.h"
#include "State/TimeDly.h"

// Requests that the server has not answered yet. While a request that costs or wins something is open, it is not sent a
// second time. If the connection breaks before the answer, the request is sent again after the next login where that
// does no harm. The user is told about the others.
class COpenRequests {
public:
    struct Lost {
        int id;
        std::vector<char> body;  // of a request that is to be sent again
        Txt name;                // of any other request: its title, which the user is told
    };

    bool Begin(int request, std::span<const char> body);  // false: the same request is open, so do not send it again
    void Answer(int message);
    void OnDisconnected();
    std::vector<Lost> TakeLost();
    bool AreSlow()
        const;  // whether the app should show that it is waiting: an answer is late, or the user has pressed again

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
