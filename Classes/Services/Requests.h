#pragma once

#include <string>

#include "Net/MessageIds.h"

// Requests to the game server that several screens send

void Send_EnterRoom(int room);
void Send_LeaveRoom();
void Send_Match(bool on);      // register for a rated game, or no longer
void Send_RankMatch(bool on);  // the same for a match that promotes
void Send_UseItem(int kind);   // an ITEM_KIND
void Send_Exchange(int gold);  // gold to coins
void Send_GoldShop();
void Send_Details(int serial, bool paid = false);  // paid: the own details, for a coin

// MSG_PASS_REQ, MSG_GIVEUP_REQ or MSG_END_CHECK_REQ, in the game that GAME_START_INFO.game_id names
void Send_GameRequest(MessageId id, int game_id, int seat);

void Send_RefuseGame(const std::string& user_id, const std::string& nickname = "");
void Send_BusyForGame(const std::string& user_id);  // refused by the app: its user cannot be asked now
void Send_LevelRanking();
void Send_GoldPage(int page);  // the first one begins the list anew
