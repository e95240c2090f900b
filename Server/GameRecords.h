#pragma once

#include "Server/Room.h"

void OpenGameRecords(World& world);
void StoreGame(World& world, const Room& room, int winner_seat, END_KIND kind, int margin_tenths);
void ForgetGames(World& world, const Account& account);                         // the account is about to be deleted
bool DeliverGame(World& world, const Account& to, const GIBOLIST_SET_2& game);  // false if too many wait to be fetched
void SendProfessionalGames(World& world, const User& user, int id);
void SendOwnGames(World& world, const User& user, int page);
