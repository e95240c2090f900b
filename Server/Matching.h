#pragma once

#include "Server/Room.h"

// Pairs whoever has registered: people of about the same strength first, then people and players of the house.
void TickMatching(World& world, double now);

// Whether he can begin a game now. The search, the rematch and the invitation ask this; who has no coin hears that in
// words of its own. `ended`: the room in which he has just played.
bool CanBegin(World& world, const User& user, bool rated, const Room* ended = nullptr);
bool AreClose(const Account& a, const Account& b);  // in rank, as the search pairs people; the house plays everybody

// A game has not begun because somebody has left, or has never come.
void TakePause(World& world, const Account& account);  // for a while he is paired only with others who have one
bool HasPause(const World& world, const Account& account);
void MatchMissed(World& world, const Room& room);
bool WasLetDown(const World& world, const Account& account);  // lately; he came
// Gives his seat to a player of the house, so that the other has his game. False: nobody is free.
bool SendHouse(World& world, Room& room, int seat);
void LeaveAlone(const Room& room, int seat);  // he has lost a game by no fault of his: the next one is with the house

Terms TermsFor(const World& world, const User& a, const User& b);  // the terms of a rated game
bool IsBlack(World& world, const User& a, const User& b);          // a: the weaker one, or drawn by lot
