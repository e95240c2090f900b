#pragma once

#include <cstdint>

class World;
struct Account;
struct User;

struct FriendTerms {
    int handicap = 0;
    int color = 0;       // INVITED_COLOR of the player who asks
    int time_index = 0;  // the entry of FRIEND_MINUTES
};

// An offer of a game that is waiting for an answer. Nobody can be in two of them.
struct Invitation {
    uint64_t from = 0, to = 0;  // account keys; a player who changes the terms becomes `from`
    FriendTerms terms;
    bool changed = false;
    double since = 0;  // when the current terms were offered
};

bool Invite(World& world, const User& user, const Account& other, const FriendTerms& terms);  // false: refused
// The user's answers to the offer that waits for them
void ChangeInvitation(World& world, const User& user, const FriendTerms& terms);
void AcceptInvitation(World& world, User& user);

void DropInvitations(World& world, const User& user);  // ends the offer that the user made or got: they have left
void TickInvitations(World& world, double now);  // ends offers that were not answered in time, or cannot be any more
