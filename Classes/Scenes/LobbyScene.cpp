/*
 * Builds a lobby that shows the user's nickname; the entry goes unused.
 */
#include "Scenes/LobbyScene.h"

#include "State/ConfigInfo.h"
#include "UI/NodeFactory.h"

Scene* CLobbyScene::scene(const LOBBY_ENTRY&) {
    auto* lobby = new CLobbyScene;
    Make_TextTTF(lobby, {.text = Str(Config().own.nickname), .size = 40});
    return SceneOf(lobby, "lobby");
}
