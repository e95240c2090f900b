#pragma once

#include <string>
#include <vector>

#include "UI/ScrollList.h"

struct ListedUser {
    std::string nickname;
    int rank = 0;
};

// A list of users by rank and name on a popup, one of whom can be chosen. `place` says where it goes and what it shows
// when it is empty.
CScrollList* Make_UserList(Node* content, ListSpec place, std::vector<ListedUser> users);
