#pragma once

#include "Server/Room.h"

// The computer players: they fill the lists, play each other, watch games, and wait for people.

// HousePlayers.cpp: who they are
void OpenHouse(World& world);
bool IsHost(const User& user);  // there is one of each rank, who waits for people; the others play each other
void KeepRank(World& world, const User& host);  // restores the host's own rank after wins and losses

// House.cpp: away from the board
void TickHouse(World& world, double now);
User* FindHousePlayer(World& world, User& person);  // a free one, about as strong, and not always the same

// HouseGame.cpp: at the board
bool IsAttended(const Room& room);  // a person plays or watches
void TickHouseGames(World& world, double now);
void GreetHouse(World& world, Seat& seat, int kind);  // the opponent has sent a CHAT_GREETING or a CHAT_FAREWELL

enum class Deed { Move, Pass, Resign };
Deed Decide(Room& room, const Thought& thought);  // for the player whose turn it is
