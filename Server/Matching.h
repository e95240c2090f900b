#pragma once

#include "Server/Room.h"

// Pairs whoever has registered: people of about the same strength first, then people and players of the house.
void TickMatching(World& world, double now);

// A rated game has not begun because somebody has left, or has never come: for a while he is paired with no person.
void TakePause(World& world, const Account& account);  // he has missed a match: for a while nobody waits for him
bool HasPause(const World& world, const Account& account);
void MatchMissed(World& world, const Room& room);
void LeaveAlone(const Room& room, int seat);  // he has lost a game by no fault of his: the next one is with the house

Terms TermsFor(const World& world, const User& a, const User& b);  // of a rated game
bool IsBlack(World& world, const User& a, const User& b);          // a: the weaker one, or drawn by lot
