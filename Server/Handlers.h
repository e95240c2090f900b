#pragma once

#include "Server/World.h"

#pragma pack(push, 1)
struct END_CHECK {
    GAME_REQ game;
    int32_t room_number;
};
#pragma pack(pop)
static_assert(sizeof(END_CHECK) == 164);

// What a client can ask for, by the file that answers. A handler that takes a Line also serves clients that have not
// logged in; one that takes a User never does. Bodies shorter than the record never get here.

// Login.cpp
void OnGameServer(World& world, Line& line);
void OnLogin(World& world, Line& line, const LOGIN_REQ& request);
void OnForceLogin(World& world, Line& line);
void OnJoin(World& world, Line& line, const NICKNAME_REQ& request);
void OnNicknameCheck(World& world, Line& line, const NICKNAME_REQ& request);
void OnSync(World& world, Line& line, const SYNC_REQ& request);
void OnPassword(World& world, Line& line, const PASSWORD_REQ& request);
void OnPing(World& world, Line& line);
void OnLogout(World& world, User& user);
void OnWithdraw(World& world, User& user);
void OnAway(World& world, User& user, const AWAY_REQ& request);

// Lobby.cpp
void OnRoomList(World& world, User& user, const LIST_REQ& request);
void OnUserList(World& world, User& user, const LIST_REQ& request);
void OnLastGame(World& world, User& user);
void OnNotice(World& world, User& user);
void OnUserSearch(World& world, User& user, const NICKNAME_REQ& request);

// Matching.cpp
void OnMatchRegist(World& world, User& user, const AUTO_MATCH_REGIST& request);
void OnMatchDelete(World& world, User& user);
void OnMatchType(World& world, User& user, const int32_t& type);

// Room.cpp
void OnRoomEnter(World& world, User& user, const ROOM_USER& request);
void OnRoomReady(World& world, User& user, const int32_t& number);
void OnRoomLeave(World& world, User& user, const ROOM_USER& request);

// Game.cpp
void OnMove(World& world, User& user, const GAME_MOVE& request);
void OnPass(World& world, User& user, const GAME_REQ& request);
void OnEndCheck(World& world, User& user, const END_CHECK& request);
void OnGiveUp(World& world, User& user, const GAME_REQ& request);
void OnRematch(World& world, User& user, const REMATCH& request);
void OnChat(World& world, User& user, const S_ROOM_CHAT_INFO& request);
void OnViewerList(World& world, User& user);
void OnReport(World& world, User& user, const int32_t& reason);
