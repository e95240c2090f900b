#pragma once

#include "UI/Popup.h"

// The motion of a wheel of prizes. Where it ends is known before it starts: it speeds up, runs through a turn, slows
// down and creeps until the pointer is over that slot. It moves in fixed steps, however long the frames take.
class CRouletteGame {
public:
    virtual ~CRouletteGame() = default;

    void SetRoulette(Node* wheel, int slot, int tenth);  // sets where the wheel rests, without turning its picture
    void RouletteStart(int slot);                        // spins to a random place in that slot
    void RouletteStart(int slot, int tenth);
    void RouletteUpdate(float seconds);
    void RouletteSpin();  // moves the wheel by one step
    virtual void RouletteStop();

    static float GetCurAngleByIndex(int slot, int tenth);  // the angle of a place in the slot, in tenths of its width
    static int GetCheckIndexByAngle(float angle);          // the slot under the pointer
    float angle() const { return m_fAngle; }

private:
    enum State { kIdle = -1, kSpeedingUp, kFullSpeed, kLanding, kStopped };
    bool Turn();  // true when a turn is full
    void Land();

    Keep<Node> m_pWheel;
    State m_State = kIdle;
    float m_fSpeed = 0, m_fAngle = 0;  // degrees per step, and the angle reached
    int m_nTarget = 0, m_nTenth = 0;
};

// Holds the wheel. It cannot be closed while a prize waits.
class CRoulettePopup : public UI_PopupWindowBase {
public:
    enum Result { kClose = 3 };
    static constexpr int kTag = 189900;
    static CRoulettePopup* create() { return Autoreleased(new CRoulettePopup); }
    const char* className() const override { return "Roulette"; }

    void EnableCloseButton(bool enable);
    void CloseButton();  // makes it anew
    void Set_DeleteButton(int tag) { Safe_RemoveChildTag(m_pContentLayer, {tag}); }
    void ShowOutcome(Txt text);

private:
    CRoulettePopup();
};

// The lobby's wheel. The server has drawn the prize, and gives it when it hears that the wheel has stopped.
class CRewardCouponGame : public CRouletteGame {
public:
    void RewardCouponGame(CRoulettePopup* popup);  // builds the wheel there
    void SpinTo(int prize);                        // does nothing unless the prize is one of the six
    void RouletteStop() override;
    void RewardCouponResult(int prize);

private:
    Keep<CRoulettePopup> m_pPopup;
};
