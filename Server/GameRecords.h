#pragma once

#include "Server/Room.h"

void OpenGameRecords(World& world);
void StoreGame(World& world, const Room& room, int winner_seat, END_KIND kind, int margin_tenths);
void ForgetGames(World& world, const Account& account);                         // the account is about to end
bool DeliverGame(World& world, const Account& to, const GIBOLIST_SET_2& game);  // into his list of received games
void SendProfessionalGames(World& world, const User& user, int id);
void SendOwnGames(World& world, const User& user, int page);
