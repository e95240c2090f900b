#pragma once

#include "Server/Room.h"

// Pairs everybody who is searching: people of about the same strength with each other, the rest with computer players.
void TickMatching(World& world, double now);

// Whether the user can start a game now. Searches, rematches and invitations all ask this, and ask CanPayForGame about
// the coins. For a rematch, `ended` is the room of the last game.
bool CanBegin(World& world, const User& user, bool rated, const Room* ended = nullptr);
bool AreClose(const Account& a, const Account& b);  // whether they can be paired by rank; computer players always can

// When a game cannot begin because a player has left or never came
bool SendComputerPlayer(World& world, Room& room,
                        int seat);                 // gives the seat to a computer player; false if that cannot be
void MatchMissed(World& world, const Room& room);  // suspends players who did not come, and tells the other

// For players who let a person down: they never came, or left in the first moves. For five minutes they are paired only
// with computer players and with others who are suspended, and cannot offer games to strangers.
void Suspend(World& world, const Room& room, int seat);
bool IsSuspended(const World& world, const Account& account);

Terms TermsFor(const World& world, const User& a, const User& b);  // the terms of a rated game
bool IsBlack(World& world, const User& a, const User& b);          // whether a takes black: the weaker, or by lot
