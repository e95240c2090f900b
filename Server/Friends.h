#pragma once

#include <cstdint>
#include <vector>

#include "Server/Account.h"

class World;
struct User;

void AskToBeFriend(World& world, const Account& from, const Account& to);
void SendFriendLists(World& world, const Account& account);
void SendFriendRequests(World& world, User& user);   // all that he has not answered
void TellFriendsOf(World& world, const User& user);  // he has come, gone, begun or ended a game: they hear of it soon
void TickFriends(World& world);                      // sends lists that have changed, and new requests one by one
bool Contains(const std::vector<uint64_t>& keys, const Account& account);
