#pragma once

#include <vector>

#include "Scenes/Online/WatchScene.h"

// Functions of the spectator's screen that no button leads to

void callback_rankmatch_booking(CWatchScene* screen);  // a match for promotion

// The spectators on the screen itself, not in a popup
void Make_Wacher_List(CWatchScene* screen, const std::vector<S_ROOM_VIEWER_INFO>& viewers);
void callback_watch_close(CWatchScene* screen);
