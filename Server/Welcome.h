#pragma once

#include "Server/World.h"

// What a client gets after the answer to its login, in this order
void SendWelcome(const User& user);  // banners and the list of help
void SendServerOptions(const World& world, User& user);
