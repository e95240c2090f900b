// Whole screens, as a new user sees them: without games, friends and lists

#include "Alone.h"
#include "App/TitleScene.h"
#include "FreshState.h"
#include "Gallery.h"
#include "Popups/Setup/JosekiChoice.h"
#include "Scenes/Lobby/LobbyScene.h"
#include "Scenes/Offline/AIGameScene.h"
#include "Scenes/Offline/JungsukScene.h"
#include "Scenes/Offline/TogetherGameScene.h"
#include "Scenes/Online/GameScene.h"
#include "Scenes/Online/WatchScene.h"
#include "State/Settings.h"

// Everything is set inside the callback, before the lobby is constructed, so the new screen finds
// the chosen tab. The flags are written again for each tab, which keeps one lobby from leaving
// them changed for the next.
static void ShowLobby(const std::string& name, int tab) {
    ShowScene(
        "screen_lobby_" + name,
        [&] {
            Config().lobby.tab = tab;
            Config().lobby.friends_to_fetch = false;
            UserList().active = RoomList().active = true;
            return CScreen::SceneOf(new Alone<CLobbyScene>(LobbyEntry{}), "lobby");
        },
        2);
}

// Runs between two calls of ForgetAll: the first drops what earlier pictures left behind, the
// second drops what is set here. The settings in between hold for all the screens.
void ShowScreens() {
    ForgetAll();
    Config().login.unfinished_asked = true;
    // Copied after ForgetAll, so that the two days are equal in the state the screens start from.
    Config().login.notice_day = Config().own.join_days;
    Config().login.friends_enabled = true;
    // The long name tests how much room the screens leave for a nickname.
    Put(Config().own.nickname, LongName());
    Config().own.rank = 5;
    Config().limits.reference_rank = 109;
    Config().server.lowest_rank = 18;
    Stored::PlaceHelp.Set(true);
    ShowLobby("match", CLobbyScene::kMatch);
    ShowLobby("watch", CLobbyScene::kWatch);
    ShowLobby("rankings", CLobbyScene::kRanks);
    ShowLobby("records", CLobbyScene::kRecords);
    ShowLobby("friends", CLobbyScene::kFriends);
    ShowScene("screen_game", [] { return CScreen::SceneOf(new Alone<CGameScene>, "game"); });
    ShowScene("screen_watch", [] { return CScreen::SceneOf(new Alone<CWatchScene>, "watch"); });
    ShowScene("screen_computer", [] { return CAIGameScene::scene({}); });
    ShowScene("screen_together", [] { return CTogetherGameScene::scene(); });
    ShowScene("screen_joseki", [] {
        Scene* scene = CScreen::SceneOf(new Alone<CJungsukScene>, "joseki");
        // The screen is taken to be the first child of its scene. The choice and its shade are
        // removed by tag, so that the picture shows the screen without them.
        Safe_RemoveChildTag(scene->children().front(), {kJosekiChoiceTag, kJosekiShadeTag});
        return scene;
    });
    ShowScene(
        "screen_title", [] { return CTitleScene::scene({}); }, 2);
    ForgetAll();
}
