#pragma once

#include "State/TimeDly.h"

// The device's local time, asked from the Java part at most once a period
class CGetMachineTime {
public:
    static CGetMachineTime& GetInst();
    void Awake(float seconds);  // the period
    bool Update();              // true when the period was over and the device was asked
    int CheckMachineTime();     // asks at once: month, day, hour and minute as MMDDhhmm, 0 without an answer

    int m_nTime = 0;  // hhmm
    int m_nDay = 0, m_nMonth = 0;

private:
    CTimeDly m_TimeDly;
    float m_fPeriod = 60;
};
