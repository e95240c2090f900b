#pragma once

#include <cstdint>
#include <vector>

#include "Server/Account.h"

class World;
struct User;

// An offer of a game between friends that is waiting for an answer
struct Invitation {
    uint64_t from = 0, to = 0;  // account keys; whoever changes the terms becomes the one who asks
    int handicap = 0, color = 0, time_index = 0;
    double since = 0;
};

void AcceptInvitation(World& world, User& user);   // the one that waits for him
void DropInvitations(World& world, const User& user);  // he has gone, or plays
void SendFriendLists(World& world, const Account& account);
void SendFriendRequests(World& world, User& user);  // that came while he was away
bool Contains(const std::vector<uint64_t>& keys, const Account& account);
