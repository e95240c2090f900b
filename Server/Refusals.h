#pragma once

#include "Server/World.h"

// Sends the answer that means "no" to a message whose changes could not be stored and have been undone.
void RefuseUnstored(Connection& connection, const ReceivedMsg& message);
