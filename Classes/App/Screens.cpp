/*
 * Replaces one screen by another through Open(), which refuses while a change is under way or the
 * app is ending. An interrupted scene is held in Waiting() together with the lobby's position,
 * until GoBack() shows it again or DropWaitingScreen() clears it.
 */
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

bool IsLeaving() { return Director::get().inTransition() || IsAppClosing(); }

template <class MAKE>
static void Open(float fade, MAKE make, bool keeps_music = false) {
    // The new scene is made only after this check, so a refused call builds nothing and leaves the
    // waiting screen alone.
    if (IsLeaving()) return;
    if (!keeps_music) My_StopBGM();
    My_StopSoundAll();
    Director::get().replace(make(), fade);
}

// The screen that a match or a lost connection has interrupted. It is paused until GoBack().
struct WaitingScreen {
    Keep<Scene> scene;
    int tab = 0, sub_tab = 0;  // of the lobby, to be restored with the screen
    float record_scroll = 0;
};
static WaitingScreen& Waiting() {
    static auto* waiting = new WaitingScreen;
    return *waiting;
}

bool HasWaitingScreen() { return Waiting().scene; }

void DropWaitingScreen() {
    // The slot is emptied first, so code that runs during removeAll() finds no waiting screen. The
    // local Keep holds the scene until that is done.
    if (const Keep<Scene> scene = std::exchange(Waiting().scene, nullptr)) scene->removeAll();
}

static void Interrupt() {
    DropWaitingScreen();
    const LobbyState& lobby = Config().lobby;
    Waiting() = {Director::get().running(), lobby.tab, lobby.sub_tab, lobby.record_scroll};
    Waiting().scene->comes_back = true;
}

void ShowTitle(const TitleEntry& entry) {
    Open(entry.from_loading ? 1 : entry.fade, [&] {
        if (entry.comes_back) Interrupt();
        return CTitleScene::scene(entry);
    });
}

void ShowLobby(const LobbyEntry& entry) {
    Open(
        0.5f,
        [&] {
            if (!entry.goes_on) DropWaitingScreen();
            return CLobbyScene::scene(entry);
        },
        true);
}

void ShowGame() {
    Open(0.5f, [] { return CGameScene::scene(); });
}

void ShowMatch(const MATCH_INFO& match, bool comes_back) {
    // Open() checks this too, but too late: a refused call would already have overwritten the
    // present match and the waiting screen.
    if (IsLeaving()) return;
    Config().match = match;
    if (comes_back) Interrupt();
    ShowGame();
}

void GoBack() {
    // Must come before the exchange, or a refused call would take the waiting scene out of its
    // slot and lose it.
    if (IsLeaving()) return;
    const Keep<Scene> scene = std::exchange(Waiting().scene, nullptr);
    if (!scene) return ShowLobby();
    scene->comes_back = false;
    LobbyState& lobby = Config().lobby;
    lobby.tab = Waiting().tab;
    lobby.sub_tab = Waiting().sub_tab;
    lobby.record_scroll = Waiting().record_scroll;
    // Until the director has taken the scene over, the local `scene` is what keeps it alive.
    Open(0.5f, [&] { return scene.get(); });
}

void ShowWatch() { Open(0.5f, CWatchScene::scene); }

void ShowReplay() { Open(0.7f, CGiboView::scene); }

void ShowAIGame(const AIEntry& entry) {
    Open(0.5f, [&] { return CAIGameScene::scene(entry); });
}

void ShowTogether(bool continue_saved) {
    Open(0.5f, [=] { return CTogetherGameScene::scene(continue_saved); });
}

void ShowJoseki() { Open(0.5f, CJungsukScene::scene); }
