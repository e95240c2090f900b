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

// The screen that a match has interrupted. It stands still meanwhile.
static Keep<Scene>& Interrupted() {
    static auto* scene = new Keep<Scene>;
    return *scene;
}

bool IsAwaited() { return Interrupted(); }

static void ForgetInterrupted() {
    if (const Keep<Scene> scene = std::exchange(Interrupted(), nullptr)) scene->removeAll();
}

void ShowTitle(const TITLE_ENTRY& entry) {
    Open(entry.from_loading ? 1 : entry.fade, [&] {
        ForgetInterrupted();
        return CTitleScene::scene(entry);
    });
}

void ShowLobby(const LOBBY_ENTRY& entry) {
    Open(
        0.5f,
        [&] {
            ForgetInterrupted();
            return CLobbyScene::scene(entry);
        },
        true);
}

void ShowGame() {
    Open(0.5f, [] { return CGameScene::scene(); });
}

void ShowMatch(const MATCH_INFO& match, bool comes_back) {
    if (IsLeaving()) return;
    Config().match = match;
    if (comes_back) {
        ForgetInterrupted();
        Interrupted() = Director::get().running();
        Interrupted()->comes_back = true;
    }
    ShowGame();
}

void GoBack() {
    if (IsLeaving()) return;
    const Keep<Scene> scene = std::exchange(Interrupted(), nullptr);
    if (!scene) return ShowLobby();
    scene->comes_back = false;
    Open(0.5f, [&] { return scene.get(); });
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
