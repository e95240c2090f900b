#pragma once

#include "Server/Room.h"

// The computer players: they fill the lists, play each other, watch games, and wait for people.

// ComputerPlayers.cpp: who they are
void OpenComputerPlayers(World& world);
bool IsHost(const User& user);  // whether this is a host: one of each rank, who plays only with people
void KeepRank(World& world, const User& player);  // restores the player's own rank after wins and losses

// ComputerLobby.cpp: away from the board
void TickComputerPlayers(World& world, double now);
bool IsAvailable(const User& player);        // whether a person or a title match can have them, perhaps after LeaveGame
void LeaveGame(World& world, User& player);  // the opponent resigns, who is a computer player, too
User* FindComputerPlayer(World& world, const User& person);  // a free one, about as strong; not always the same

// ComputerGame.cpp: at the board
bool IsAttended(const Room& room);  // whether a person plays or watches
void TickComputerGames(World& world, double now);
void GreetComputer(World& world, Seat& seat, int kind);  // the opponent has sent a CHAT_GREETING or a CHAT_FAREWELL

enum class Deed { Move, Pass, Resign };
Deed Decide(Room& room, const Thought& thought);  // for the player whose turn it is
