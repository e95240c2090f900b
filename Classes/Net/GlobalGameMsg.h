#pragma once

#include "Net/FrameCodec.h"

// Sees every message of the game server before it is queued for the screens. Updates the lists of users, rooms and
// rankings, and stores what the server tells everybody. Runs on the socket thread, sends nothing and knows no screen.
class CGlobalGameMsg {
public:
    bool PacketProcess(const ReceivedMsg& msg);  // true: the screens do not need the message
};
