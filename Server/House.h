#pragma once

#include "Server/Room.h"

// The computer players of the house: they fill the lists, play each other, look on, and wait for people.

// HousePlayers.cpp: who they are
void OpenHouse(World& world);
bool IsHost(const User& user);  // one of each rank, who waits for people; the others play among themselves
void KeepRank(World& world, const User& host);  // gives him his own rank back, whatever he has won and lost

// House.cpp: away from the board
void TickHouse(World& world, double now);
User* FindHousePlayer(World& world, User& person);  // one who is free, about as strong, and not always the same

// HouseGame.cpp: at the board
bool IsAttended(const Room& room);  // a person plays or watches
void TickHouseGames(World& world, double now);
void GreetHouse(World& world, Seat& seat, int kind);  // his opponent has said a CHAT_GREETING or a CHAT_FAREWELL

enum class Deed { Move, Pass, Resign };
Deed Decide(Room& room, const Thought& thought);  // for the player whose turn it is
