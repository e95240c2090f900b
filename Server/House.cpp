#include "Server/House.h"

void OpenHouse(World&) {}
void TickHouse(World&, double) {}
User* FindHousePlayer(World&, const User&) { return nullptr; }
