#pragma once

#include <string>

#include "Net/MessageIds.h"

// Requests to the game server that several screens send

void Send_EnterRoom(int room);
void Send_LeaveRoom();
void Send_Match(bool on);      // starts to look for a rated game, or stops
void Send_RankMatch(bool on);  // starts to look for a promotion match, or stops
void Send_UseItem(int kind);   // an ITEM_KIND
void Send_Exchange(int gold);  // exchanges gold for coins
void Send_GoldShop();
void Send_Details(int serial, bool paid = false);  // paid: the user's own details, for a coin

// MSG_PASS_REQ, MSG_GIVEUP_REQ or MSG_END_CHECK_REQ, in the game that GAME_START_INFO.game_id names
void Send_GameRequest(MessageId id, int game_id, int seat);

void Send_RefuseGame(const std::string& user_id, const std::string& nickname = "");
void Send_BusyForGame(const std::string& user_id);  // the app refuses, because it cannot ask its user now
void Send_LevelRanking();
void Send_GoldPage(int page);  // page 1 clears the list first
