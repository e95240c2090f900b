#pragma once

#include "Server/Room.h"

// The computer players of the house: they fill the lists, play each other, and wait for people.
void OpenHouse(World& world);
void TickHouse(World& world, double now);

User* FindHousePlayer(World& world, const User& person);  // free, and of about his strength
