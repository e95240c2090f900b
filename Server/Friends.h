#pragma once

#include <cstdint>
#include <vector>

#include "Server/Account.h"

class World;
struct User;

void AskToBeFriend(World& world, const Account& from, const Account& to);
void SendFriendLists(World& world, const Account& account);
void SendFriendRequests(World& world, User& user);   // those that came while he was away
void TellFriendsOf(World& world, const User& user);  // his state has changed: they hear of it soon
void TickFriends(World& world);                      // tells of them, and of new requests one by one
bool Contains(const std::vector<uint64_t>& keys, const Account& account);
