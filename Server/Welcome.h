#pragma once

#include "Server/World.h"

// What every login brings after the answer, in this order
void SendWelcome(const User& user);  // banners and the list of help
void SendServerOptions(const World& world, User& user);
