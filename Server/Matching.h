#pragma once

#include "Server/Room.h"

// Pairs whoever has registered: people of about the same strength first, then people and players of the house.
void TickMatching(World& world, double now);

Terms TermsFor(const World& world, const User& a, const User& b);  // of a rated game
bool IsBlack(World& world, const User& a, const User& b);          // a: the weaker one, or drawn by lot
