#pragma once

#include "Server/World.h"

// For a message whose changes could not be stored, and are undone: its sender gets the answer that means "no".
void RefuseUnstored(Line& line, const ReceivedMsg& message);
