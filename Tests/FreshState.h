#pragma once

#include <memory>

#include "State/ConfigInfo.h"

// The app knows no more than at its start, whatever the tests before have told it.
inline void ForgetAll() {
    const auto renew = [](auto&... all) { (..., (std::destroy_at(&all), std::construct_at(&all))); };
    renew(Config(), UserList(), RoomList(), Rankers(), Account(), Purchase(), g_NoticeADInfo);
}
