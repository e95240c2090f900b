#pragma once

#include <cstdint>

class World;
struct Account;
struct User;

struct FriendTerms {
    int handicap = 0;
    int color = 0;       // INVITED_COLOR of the one who asks
    int time_index = 0;  // the entry of FRIEND_MINUTES
};

// An offer of a game between friends that is waiting for an answer. Nobody is in two of them.
struct Invitation {
    uint64_t from = 0, to = 0;  // account keys; whoever changes the terms becomes the one who asks
    FriendTerms terms;
    bool changed = false;
    double since = 0;  // when the terms as they are now were offered
};

bool Invite(World& world, const User& user, const Account& other, const FriendTerms& terms);  // false: refused
// His answers to the offer that waits for him
void ChangeInvitation(World& world, const User& user, const FriendTerms& terms);
void AcceptInvitation(World& world, User& user);

void DropInvitations(World& world, const User& user);  // ends the offer that he has made or got: he is gone
void TickInvitations(World& world, double now);        // ends offers that nobody answers, or can answer any more
