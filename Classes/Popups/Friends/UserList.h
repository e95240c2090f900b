#pragma once

#include <string>
#include <vector>

#include "UI/ScrollList.h"

struct ListedUser {
    std::string nickname;
    int rank = 0;
};

// Puts a list of users on a popup, with rank and name; one of them can be chosen. `place` says where the list goes and
// what it shows when it is empty.
CScrollList* Make_UserList(Node* content, ListSpec place, std::vector<ListedUser> users);
