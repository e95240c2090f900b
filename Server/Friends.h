#pragma once

#include <cstdint>
#include <vector>

#include "Server/Account.h"

class World;
struct User;

void AskToBeFriend(World& world, Account& from, Account& to);
void SendFriendLists(World& world, const Account& account);
void SendFriendRequests(World& world, User& user);  // that came while he was away
bool Contains(const std::vector<uint64_t>& keys, const Account& account);
