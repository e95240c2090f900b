#pragma once

#include "Server/Room.h"

// Pairs whoever has registered: people of about the same strength first, then people and players of the house.
void TickMatching(World& world, double now);

// Whether he can begin a game now. Search, rematch and invitation ask this; for his coins they ask CanPayForGame.
// `ended`: the room in which he has just played.
bool CanBegin(World& world, const User& user, bool rated, const Room* ended = nullptr);
bool AreClose(const Account& a, const Account& b);  // in rank, as the search wants it; the house plays everybody

// When a game does not begin because a player has left, or has never come
bool SendHouse(World& world, Room& room, int seat);  // gives his seat to a player of the house; false: none is free
void MatchMissed(World& world, const Room& room);    // who has not come gets a pause
void TakePause(World& world, const Room& room, int seat);  // for a while he is paired only with others who have one
bool HasPause(const World& world, const Account& account);

Terms TermsFor(const World& world, const User& a, const User& b);  // the terms of a rated game
bool IsBlack(World& world, const User& a, const User& b);          // is it a? The weaker one, between equals by lot
