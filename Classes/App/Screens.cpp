#include "App/Screens.h"

#include "App/TitleScene.h"
#include "Engine/Director.h"
#include "Scenes/Lobby/LobbyScene.h"
#include "Scenes/Offline/AIGameScene.h"
#include "Scenes/Offline/JungsukScene.h"
#include "Scenes/Offline/TogetherGameScene.h"
#include "Scenes/Online/GameScene.h"
#include "Scenes/Online/GiboView.h"
#include "Scenes/Online/WatchScene.h"
#include "Services/Sounds.h"
#include "UI/Parts.h"

bool IsLeaving() { return Director::get().inTransition() || IsGameOver(); }

template <class MAKE>
static void Open(float fade, MAKE make, bool keeps_music = false) {
    if (IsLeaving()) return;
    if (!keeps_music) My_StopBGM();
    My_StopSoundAll();
    Director::get().replace(make(), fade);
}

void ShowTitle(const TITLE_ENTRY& entry) {
    Open(entry.from_loading ? 1 : entry.fade, [&] { return CTitleScene::scene(entry); });
}

void ShowLobby(const LOBBY_ENTRY& entry) {
    Open(
        0.5f, [&] { return CLobbyScene::scene(entry); }, true);
}

void ShowGame() {
    Open(0.5f, [] { return CGameScene::scene(); });
}

void ShowWatch() { Open(0.5f, CWatchScene::scene); }

void ShowReplay() { Open(0.7f, CGiboView::scene); }

void ShowAIGame(const AI_ENTRY& entry) {
    My_StopBGM();
    Open(0.5f, [&] { return CAIGameScene::scene(entry); });
}

void ShowTogether(bool continue_saved) {
    My_StopBGM();
    Open(0.5f, [=] { return CTogetherGameScene::scene(continue_saved); });
}

void ShowJoseki() { Open(0.5f, CJungsukScene::scene); }
