#pragma once

#include "Server/Room.h"

void OpenGameRecords(World& world);
void StoreGame(World& world, const Room& room, int winner_seat, END_KIND kind, int margin_tenths);
void SendProfessionalGames(World& world, const User& user, int id);
void SendOwnGames(World& world, const User& user, int page);
