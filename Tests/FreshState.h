#pragma once

#include <memory>

#include "State/ConfigInfo.h"

// Makes the app forget everything that earlier tests have told it.
inline void ForgetAll() {
    const auto renew = [](auto&... all) { (..., (std::destroy_at(&all), std::construct_at(&all))); };
    renew(Config(), UserList(), RoomList(), Rankers(), Account(), Purchase(), g_NoticeADInfo);
}
