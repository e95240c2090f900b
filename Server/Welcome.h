#pragma once

#include "Server/World.h"

// At the login, in this order
void SendWelcome(const User& user);  // banners and the list of help
void SendServerOptions(const World& world, User& user);
