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
    double since = 0;  // the last word
};

bool Invite(World& world, const User& user, const Account& other, const FriendTerms& terms);  // false: refused
void ChangeInvitation(World& world, const User& user, const FriendTerms& terms);  // the one that waits for him
void AcceptInvitation(World& world, User& user);
void DropInvitations(World& world, const User& user);  // he has gone, or will not
void TickInvitations(World& world, double now);        // ends those that nobody answers, or can answer any more
