#pragma once

#include <cstdint>
#include <vector>

#include "Server/Account.h"

class World;
struct User;

enum RequestsFrom { kEverybody = 0, kFriends = 1, kNobody = 2 };  // USER_RECORD.friend_option

void AskToBeFriend(World& world, Account& from, Account& to);
void SendFriendLists(World& world, const Account& account);
void SendFriendRequests(World& world, User& user);  // that came while he was away
bool Contains(const std::vector<uint64_t>& keys, const Account& account);
