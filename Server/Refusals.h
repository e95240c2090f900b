#pragma once

#include "Server/World.h"

// What the message had changed could not be stored and is undone: its sender gets the answer that means "no".
void RefuseUnstored(Line& line, const ReceivedMsg& message);
