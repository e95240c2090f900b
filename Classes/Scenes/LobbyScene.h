/*
 * Gives callers a finished lobby scene through one static function.
 */
#pragma once

#include "Scenes/Screen.h"

class CLobbyScene : public CScreen {
public:
    static Scene* scene(const LOBBY_ENTRY& entry);
};
