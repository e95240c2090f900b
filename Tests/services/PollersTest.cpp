/*
 * Checks that a poller started with a period of 3 is due three times in 300 frames.
 */
#include "Services/Pollers.h"

#include "engine/EngineTest.h"

class Pollers : public EngineTest {};

TEST_F(Pollers, APollerIsDueOnceAPeriod) {
    CGetBatteryManager::GetInst().Awake(3);
    int due = 0;
    for (int frame = 0; frame < 300; ++frame, Director::get().frame(false))
        due += CGetBatteryManager::GetInst().Update();
    EXPECT_EQ(due, 3);
}
