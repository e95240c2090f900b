/*
 * Spins a prize wheel to a slot that is fixed before the motion starts, then tells the server that
 * it has come to rest. RouletteUpdate cuts frame time into equal steps, which take the wheel
 * through speeding up, full speed and landing until RouletteStop ends the motion.
 * CRewardCouponGame builds the wheel inside the popup and turns prize numbers into slots. It must
 * be built before SpinTo is called, and the server's answer belongs in RewardCouponResult.
 */
#include "Popups/Rewards/Roulette.h"

#include <algorithm>
#include <random>

#include "Net/SocketMng.h"
#include "State/ConfigInfo.h"
#include "State/Rewards.h"

static constexpr int kSlotDegrees = 360 / kWheelPrizes, kPointerDegrees = 90;
static constexpr int kLowestTenth = 2, kHighestTenth = 8;  // the wheel never stops near the edge of a slot
static constexpr float g_GameAddValue = 0.0326667f;        // seconds per step
static float g_TickAddValue = 0;                           // seconds that no step has used yet

// ---- CRouletteGame ----

float CRouletteGame::GetCurAngleByIndex(int slot, int tenth) {
    // Places outside 2 to 8 are pulled inwards, to 4 or 6. Slot 0 at tenth 6 gives 270 + 36 = 306
    // degrees; slot 1 gives 330 + 36 = 366, which wraps to 6.
    const int place = tenth < kLowestTenth ? 4 : tenth > kHighestTenth ? 6 : tenth;
    const int angle = (slot * kSlotDegrees + 360 - kPointerDegrees) % 360 + place * kSlotDegrees / 10;
    return static_cast<float>(angle > 360 ? angle - 360 : angle);
}

int CRouletteGame::GetCheckIndexByAngle(float angle) {
    // Reverses GetCurAngleByIndex: 306 + 90 wraps to 36, which lies in slot 0.
    return std::clamp((static_cast<int>(angle) + kPointerDegrees) % 360 / kSlotDegrees, 0, kWheelPrizes - 1);
}

void CRouletteGame::SetRoulette(Node* wheel, int slot, int tenth) {
    m_pWheel = wheel;
    m_State = kIdle;
    m_fSpeed = 0;
    m_fAngle = GetCurAngleByIndex(slot, tenth);
}

void CRouletteGame::RouletteStart(int slot) {
    static std::minstd_rand random{std::random_device{}()};
    RouletteStart(slot, std::uniform_int_distribution(kLowestTenth, kHighestTenth - 1)(random));
}

void CRouletteGame::RouletteStart(int slot, int tenth) {
    m_nTarget = slot;
    m_nTenth = tenth;
    m_fSpeed = m_fAngle = 0;
    m_State = kSpeedingUp;
}

void CRouletteGame::RouletteUpdate(float seconds) {
    // What is left after the last whole step waits for the next frame. A frame of 0.1 seconds
    // makes three steps and leaves about 0.002.
    for (g_TickAddValue += seconds; g_TickAddValue >= g_GameAddValue; g_TickAddValue -= g_GameAddValue) RouletteSpin();
}

void CRouletteGame::RouletteStop() { m_State = kStopped; }

bool CRouletteGame::Turn() {
    m_fAngle += m_fSpeed;
    if (m_fAngle <= 360) return false;
    m_fAngle -= 360;
    return true;
}

void CRouletteGame::Land() {
    constexpr float kBraking = 0.2f, kSlow = 5, kCreeping = 2, kNear = 4;
    const auto place = [this](int tenth) { return GetCurAngleByIndex(m_nTarget, tenth); };
    // Not a clamp: in the slot that lies across 360 degrees the bounds are the other way round.
    const float landing = std::min(std::max(place(m_nTenth), place(kLowestTenth)), place(kHighestTenth));
    m_fSpeed -= kBraking;
    // The window is 8 degrees wide and a step here is under 5, so the wheel cannot jump over it.
    // If the speed drops too early, the wheel creeps on at 2 degrees a step until the window comes
    // round.
    if (m_fSpeed < kSlow && GetCheckIndexByAngle(m_fAngle) == m_nTarget && std::abs(m_fAngle - landing) <= kNear)
        return RouletteStop();
    m_fSpeed = std::max(m_fSpeed, kCreeping);
    Turn();
}

void CRouletteGame::RouletteSpin() {
    constexpr float kRunning = 15, kFastest = 16;
    if (!m_pWheel) return;
    switch (m_State) {
        case kSpeedingUp:
            // The speed grows 1, 2, 3 up to 15, which covers 120 degrees before full speed begins.
            if (++m_fSpeed > kRunning) {
                m_fSpeed = kRunning;
                m_State = kFullSpeed;
            }
            Turn();
            break;
        case kFullSpeed:
            m_fSpeed = std::min(m_fSpeed + 0.1f, kFastest);
            // Braking waits until the angle passes 360.
            if (Turn()) m_State = kLanding;
            break;
        case kLanding: Land(); break;
        default: return;
    }
    m_pWheel->setRotation(-m_fAngle);
}

// ---- CRoulettePopup ----

static bool IsPrize(int prize) { return prize >= 1 && prize <= kWheelPrizes; }

CRoulettePopup::CRoulettePopup() {
    const int state = Config().own.roulette_state;
    m_bShields = true;
    CloseButton();
    Make_TextTTF(m_pContentLayer, {.text = Txt::SpinTheWheel, .y = -354, .z = 3});
    if (state < 0) ShowOutcome(Txt::NoMoreSpins);
    // Comes last because the frame has to make the button before it can be switched.
    EnableCloseButton(!IsPrize(state));
}

void CRoulettePopup::CloseButton() { MakeFrame({.frame = 3, .title = Txt::WheelTitle}); }

void CRoulettePopup::EnableCloseButton(bool enable) {
    Set_ButtonState(m_pContentLayer, kClose, enable ? ButtonState::On : ButtonState::Off);
}

void CRoulettePopup::ShowOutcome(Txt text) {
    constexpr int kOutcome = 4;
    Safe_RemoveChildTag(m_pContentLayer, {kOutcome});
    Make_TextTTF(m_pContentLayer, {.text = text, .y = 335, .z = 3, .tag = kOutcome, .size = 28, .width = 590});
    EnableCloseButton(true);
}

// ---- CRewardCouponGame ----

static constexpr int kWaitingLine = 5;

static int SlotOf(int prize) {
    // Indexed by prize minus one, so prize 1 lies in slot 3. Callers check IsPrize first.
    constexpr int kSlots[kWheelPrizes] = {3, 5, 0, 4, 1, 2};
    return kSlots[prize - 1];
}

void CRewardCouponGame::RewardCouponGame(CRoulettePopup* popup) {
    const int state = Config().own.roulette_state;
    m_pPopup = popup;
    Make_Sprite(popup, {.file = "popup/roulette/ad_roulette_bg.webp", .y = -30, .z = 1});
    Sprite* wheel = Make_Sprite(popup, {.file = "popup/roulette/ad_roulette.webp", .y = -30, .z = 2});
    Make_Sprite(popup, {.file = "popup/roulette/ad_roulette_arrow.webp", .y = -250, .z = 2});
    const Txt line = IsPrize(state) ? Txt::PrizeWaiting : state < 0 ? Txt::NoMoreSpins : Txt::WatchToSpin;
    Make_TextTTF(popup, {.text = line, .y = -300, .z = 1, .tag = kWaitingLine, .size = 20, .color = kBrass});
    SetRoulette(wheel, IsPrize(state) ? SlotOf(state) : 0, IsPrize(state) ? 6 : 0);
    // SetRoulette leaves the picture alone, so a waiting prize is turned under the pointer here.
    if (wheel && IsPrize(state)) wheel->setRotation(-angle());
}

void CRewardCouponGame::SpinTo(int prize) {
    if (IsPrize(prize)) RouletteStart(SlotOf(prize));
}

void CRewardCouponGame::RouletteStop() {
    // Land gets here through the virtual call, so the server hears of the stop as soon as the
    // wheel rests.
    CRouletteGame::RouletteStop();
    Send(MSG_ROULETTE_REQ, OptionRequest(WHEEL_STOPPED));
}

void CRewardCouponGame::RewardCouponResult(int prize) {
    // Recorded before the popup is checked, so the spin counts as used even if the popup has gone.
    Config().own.roulette_state = -1;
    if (!m_pPopup || m_pPopup->closing()) return;
    if (auto* line = dynamic_cast<Label*>(m_pPopup->child(kWaitingLine))) line->setString(Text(Txt::OneSpinADay));
    m_pPopup->ShowOutcome(IsPrize(prize) ? Numbered(Txt::PrizeWon1, prize) : Txt::NoMoreSpins);
}
