#pragma once

#include <functional>

#include "State/Records.h"
#include "State/TimeDly.h"
#include "UI/PlayerPanel.h"

struct ClockSpec {
    CPlayerPanel* panels[2] = {};           // black, white: where the time is written
    Label *time[2] = {}, *periods[2] = {};  // labels to write into, where there are no panels
    Node* screen = nullptr;                 // shows the last seconds as a big number; null: nowhere
    Vec2 number{0, kPanelY};
    int own_side = -1;  // 0 black, 1 white: voices for this side only, -1 for both

    // For two players on one device: the clock starts its periods itself.
    bool without_server = false;
    int main_seconds = 600, period_seconds = 30, period_count = 3;
};

// Counts down the seconds of the side to move, and writes its labels. If a server keeps the official time, copy each of
// its messages to `state` and call Sync().
class CGameClock {
public:
    void Create(const ClockSpec&);
    void Sync();                // writes both times; the next tick comes a full second later
    bool Update(bool running);  // every frame; true once a second, also while the clocks stand still
    void SetTurn(int side);     // without a server: starts this side's clock; the other side gets its full period back
    bool Overdue();             // whether a clock has been at zero for five seconds without a Sync()
    bool over(int side) const { return m_bOver[side]; }  // without a server: whether this side has no time left

    PLAYER_STATE state[2]{};                              // entry 0 black
    bool armed = false;                                   // the last seconds are spoken
    std::function<void(int side, int seconds)> on_count;  // without a server: each of the last nine seconds
    std::function<void(int side)> on_period;              // without a server: a new period has begun

private:
    static constexpr int kNumberTag = 10;
    int Turn() const;
    void TakeMissed(bool running);
    void Tick();
    void TickWithoutServer();
    void Write(int side);
    void ShowNumber(int seconds);

    struct {
        Keep<Label> time, periods;
    } m_Side[2];
    Node* m_pScreen = nullptr;  // holds this object
    ClockSpec m_Spec;
    CTimeDly m_TickDly, m_ZeroDly;
    double m_Seen = Clock::Now();  // the last Update()
    bool m_bZero = false, m_bOver[2] = {};
};
