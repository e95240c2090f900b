/*
 * Keeps the device's local time, split into fields, in one shared object that is refreshed at once
 * or when its period is over.
 */
#include "Services/Pollers.h"

#include <ctime>

#include "Engine/Clock.h"

// What the device's own clock shows
static int DeviceTime() {
    const std::time_t now = Clock::WallTime();
    std::tm t{};
    localtime_r(&now, &t);
    // 5 March, 14:07 gives 3051407, which CheckMachineTime() splits into time 1407, day 5 and
    // month 3.
    return (t.tm_mon + 1) * 1000000 + t.tm_mday * 10000 + t.tm_hour * 100 + t.tm_min;
}

CGetMachineTime& CGetMachineTime::GetInst() {
    static CGetMachineTime poller;
    return poller;
}

void CGetMachineTime::Awake(float seconds) {
    m_fPeriod = seconds;
    m_TimeDly.Start_Time();
}

bool CGetMachineTime::Update() {
    if (!m_TimeDly.Check_Time_Over(m_fPeriod)) return false;
    m_TimeDly.Start_Time();
    CheckMachineTime();
    return true;
}

int CGetMachineTime::CheckMachineTime() {
    const int time = DeviceTime();
    if (time == 0) return 0;
    m_nTime = time % 10000;
    m_nDay = time / 10000 % 100;
    m_nMonth = time / 1000000;
    return time;
}
