#pragma once

#include "State/TimeDly.h"

// Tells when it is time to ask the device again: once a period
class CPoller {
public:
    void Awake(float seconds);  // the period
    bool Update();              // true once a period

private:
    CTimeDly m_TimeDly;
    float m_fPeriod = 60;
};

// The device's local time, from the Java part
class CGetMachineTime : public CPoller {
public:
    static CGetMachineTime& GetInst();
    void Awake(float seconds);
    void AwakeWithMinute();  // the next period ends when the minute does
    bool Update();           // true when the period was over and the device was asked
    int CheckMachineTime();  // asks at once: month, day, hour and minute as MMDDhhmm, 0 without an answer

    int m_nTime = 0;  // hhmm
    int m_nDay = 0, m_nMonth = 0;

private:
    // When the minute ends, by Clock::WallTime(), because that goes on while the machine sleeps. 0 after Awake()
    int64_t m_nMinuteEnd = 0;
};

// The Java part does not report the battery, so this has only the period.
class CGetBatteryManager : public CPoller {
public:
    static CGetBatteryManager& GetInst();
};
