#pragma once

#include "Server/Room.h"

// The computer players: they fill the lists, play each other, watch games, and wait for people.

// HousePlayers.cpp: who they are
void OpenHouse(World& world);
bool IsHost(const User& user);  // one of each rank, who plays only with people; the others also play each other
void KeepRank(World& world, const User& player);  // restores the player's own rank after wins and losses

// House.cpp: away from the board
void TickHouse(World& world, double now);
bool IsAvailable(const User& player);                     // for a person or a title match, perhaps after LeaveGame
void LeaveGame(World& world, User& player);               // their opponent resigns; no person is there
User* FindHousePlayer(World& world, const User& person);  // about as strong, and not always the same; free to play

// HouseGame.cpp: at the board
bool IsAttended(const Room& room);  // a person plays or watches
void TickHouseGames(World& world, double now);
void GreetHouse(World& world, Seat& seat, int kind);  // the opponent has sent a CHAT_GREETING or a CHAT_FAREWELL

enum class Deed { Move, Pass, Resign };
Deed Decide(Room& room, const Thought& thought);  // for the player whose turn it is
