/*
 * Counts down the seconds of the side to move and writes them into panels or labels. Update() runs
 * every frame: it first takes off the time of a long sleep, then once a second hands over to
 * Tick() or, without a server, to TickWithoutServer(). Tick() stops at zero and waits for new
 * values and a Sync(), while TickWithoutServer() spends the periods itself and ends a side's time.
 * Both work on `state`, whose `turn` picks the clock, so without a server SetTurn() must follow
 * each move.
 */
#include "UI/GameClock.h"

#include <algorithm>
#include <cstdio>
#include <utility>

#include "Services/Sounds.h"
#include "Services/Texts.h"

void CGameClock::Create(const ClockSpec& spec) {
    m_Spec = spec;
    m_pScreen = spec.screen;
    for (int side : {0, 1}) {
        m_Side[side] = {spec.time[side], spec.periods[side]};
        m_bOver[side] = false;
        if (!spec.without_server) continue;
        // This clears `turn` and `overtime` too, so black's clock is the one that runs until
        // SetTurn() is called.
        state[side] = {};
        state[side].seconds = spec.main_seconds;
        state[side].periods = static_cast<uint16_t>(spec.period_count);
        state[side].period_seconds = static_cast<uint16_t>(spec.period_seconds);
    }
    armed = false;
    Sync();
}

void CGameClock::Sync() {
    m_TickDly.Start_Time();
    m_bZero = false;
    for (int side : {0, 1}) Write(side);
}

void CGameClock::Write(int side) {
    const PLAYER_STATE& s = state[side];
    if (m_Spec.panels[side]) m_Spec.panels[side]->SetClock(s.seconds, s.periods);
    char time[16];
    std::snprintf(time, sizeof time, "%02d:%02d", s.seconds / 60, s.seconds % 60);
    if (m_Side[side].time) m_Side[side].time->setString(m_bOver[side] ? Text(Txt::TimeOver) : time);
    if (m_Side[side].periods)
        m_Side[side].periods->setString(std::to_string(s.period_seconds) + Text(Txt::Seconds) + " " +
                                        std::to_string(s.periods) + Text(Txt::Times));
}

// Ticks make up for three missed seconds at most. If the program has slept longer, this takes the rest off at once.
void CGameClock::TakeMissed(bool running) {
    constexpr int kMadeUp = 3;
    const double now = Clock::Now();
    // m_Seen moves on even while no clock runs, so a pause is not charged later. After a gap of
    // 10.4 seconds, 10 - 3 = 7 are taken off, and 30 becomes 23.
    const int missed = static_cast<int>(now - std::exchange(m_Seen, now)) - kMadeUp;
    if (!running || m_Spec.without_server || missed <= 0) return;
    PLAYER_STATE& s = state[Turn()];
    // One second is left, so that Tick() itself reaches zero and starts m_ZeroDly: with 5 left and
    // 7 missed, this gives 1. A clock already at 0 stays there.
    s.seconds = std::max(std::min(s.seconds, 1), s.seconds - missed);
}

bool CGameClock::Update(bool running) {
    TakeMissed(running);
    if (!m_TickDly.Check_Time(1)) return false;
    if (running) m_Spec.without_server ? TickWithoutServer() : Tick();
    return true;
}

// White only if white alone is marked; with both or neither marked it is black.
int CGameClock::Turn() const { return state[0].turn != 1 && state[1].turn == 1 ? 1 : 0; }

void CGameClock::Tick() {
    const int side = Turn();
    PLAYER_STATE& s = state[side];
    if (--s.seconds <= 0) {
        s.seconds = 0;
        // Later ticks come here again while the clock stands at zero. Only the first starts the
        // timer, so Overdue() measures from there.
        if (!m_bZero) m_ZeroDly.Start_Time();
        m_bZero = true;
    }
    if (m_Spec.own_side < 0 || m_Spec.own_side == side) {
        if (armed && s.periods <= 3 && s.seconds >= 1 && s.seconds <= 10) {
            if (s.seconds >= 2) My_PlaySound(kCount1 + 10 - s.seconds);
            ShowNumber(s.seconds);
        }
        // The last seconds are only spoken in overtime, that is once the main time has run out.
        if (m_Spec.own_side >= 0) armed = armed ? s.seconds > 1 : s.seconds <= 0;
    }
    Write(side);
}

void CGameClock::ShowNumber(int seconds) {
    if (!m_pScreen) return;
    Safe_RemoveChildTag(m_pScreen, {kNumberTag});
    Node* number = Node::create();
    DrawNode* disc = DrawNode::create();
    disc->fillCircle({0, 0}, 60, {0, 0, 0});
    disc->run(ScaleTo(0.7f, 0.5f));  // keeps its size while the number grows, to hide the caption below
    number->add(disc);
    Make_TextTTF(number, {.text = std::to_string(seconds),
                          .z = 1,
                          .size = 36,
                          .color = {255, 128, 0},
                          .outline = {255, 255, 0},
                          .outline_width = 2,
                          .origin = Origin::Parent});
    number->setPos(ToEngine(m_Spec.number.x, m_Spec.number.y));
    number->run(Sequence({ScaleBy(0.7f, 2), RemoveSelf()}));
    m_pScreen->add(number, 5, kNumberTag);
}

void CGameClock::TickWithoutServer() {
    const int side = state[1].turn == 1 ? 1 : 0;
    PLAYER_STATE& s = state[side];
    if (m_bOver[side]) return;
    --s.seconds;
    if (s.overtime && s.seconds >= 1 && s.seconds <= 9) {
        My_PlaySound(kCount1 + s.seconds - 1);
        if (on_count) on_count(side, s.seconds);
    }
    if (s.seconds < 1) {
        // `periods` counts those not yet begun. With 600 seconds and 3 periods of 30, a side that
        // never moves has 600 + 3 * 30 = 690 seconds.
        if (s.periods == 0) {
            m_bOver[side] = true;
        } else {
            PlayPeriods(s.periods);
            --s.periods;
            s.seconds = s.period_seconds;
            s.overtime = 1;
            if (on_period) on_period(side);
        }
    }
    Write(side);
}

void CGameClock::SetTurn(int side) {
    for (int i : {0, 1}) {
        // Reads the old `turn` before it is overwritten below. Calling this again for the same
        // side leaves its seconds alone.
        if (state[i].turn == 1 && i != side && state[i].overtime && !m_bOver[i]) {
            state[i].seconds = state[i].period_seconds;
            Write(i);
        }
        state[i].turn = i == side;
    }
}

bool CGameClock::Overdue() { return m_bZero && m_ZeroDly.Check_Time_Over(5); }
