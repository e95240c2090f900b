#pragma once

#include "Net/FrameCodec.h"

// Sees every message of the game server before it waits for the screens: keeps the lists of users, rooms and rankings
// current and keeps what the server tells everybody. Runs on the socket thread, sends nothing and knows no screen.
class CGlobalGameMsg {
public:
    bool PacketProcess(const ReceivedMsg& msg);  // true: nobody else needs it
};
