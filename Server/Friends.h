#pragma once

#include <cstdint>
#include <vector>

#include "Server/Account.h"

class World;
struct User;

void AskToBeFriend(World& world, const Account& from, const Account& to);
void SendFriendLists(World& world, const Account& account);
void SendFriendRequests(World& world, User& user);  // all that the user has not answered
// Friends soon get new lists: the user has logged in or out, or started or finished a game.
void TellFriendsOf(World& world, const User& user);
void TickFriends(World& world);  // sends lists that have changed, and new requests one by one
bool Contains(const std::vector<uint64_t>& keys, const Account& account);
