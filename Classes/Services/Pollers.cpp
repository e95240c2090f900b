/*
 * Paces the questions to the device. Awake() starts a period, and Update() starts the next one
 * once it is over. The clock poller then also asks the Java part for the time and lets its next
 * period end with the minute.
 */
#include "Services/Pollers.h"

#include "Engine/Clock.h"
#include "Java/JavaPart.h"

static int DeviceTime() {
    const auto time = Java::Call("AppActivity", "getDateTime", "()I");
    const int* value = time ? std::get_if<int>(&*time) : nullptr;
    return value ? *value : 0;
}

CGetMachineTime& CGetMachineTime::GetInst() {
    static CGetMachineTime poller;
    return poller;
}

void CPoller::Awake(float seconds) {
    m_fPeriod = seconds;
    m_TimeDly.Start_Time();
}

bool CPoller::Update() {
    if (!m_TimeDly.Check_Time_Over(m_fPeriod)) return false;
    m_TimeDly.Start_Time();
    return true;
}

void CGetMachineTime::Awake(float seconds) {
    m_nMinuteEnd = 0;
    CPoller::Awake(seconds);
}

void CGetMachineTime::AwakeWithMinute() {
    // At 20 seconds past the minute 40 are left, at a full minute 60, never 0.
    const int64_t now = Clock::WallTime(), left = 60 - now % 60;
    Awake(static_cast<float>(left));
    // Must follow Awake(), which clears it.
    m_nMinuteEnd = now + left;
}

bool CGetMachineTime::Update() {
    const bool slept = m_nMinuteEnd && Clock::WallTime() >= m_nMinuteEnd;
    if (!CPoller::Update() && !slept) return false;
    CheckMachineTime();
    AwakeWithMinute();
    return true;
}

// 12251430 gives month 12, day 25 and time 1430. Without an answer the old values stay.
int CGetMachineTime::CheckMachineTime() {
    const int time = DeviceTime();
    if (time == 0) return 0;
    m_nTime = time % 10000;
    m_nDay = time / 10000 % 100;
    m_nMonth = time / 1000000;
    return time;
}

CGetBatteryManager& CGetBatteryManager::GetInst() {
    static CGetBatteryManager poller;
    return poller;
}
