// The lobby's fullest tab while its list is scrolled: thirty games with full boards.
#include <SDL.h>
#include <benchmark/benchmark.h>

#include "Alone.h"
#include "Engine/Clock.h"
#include "LobbyData.h"
#include "Scenes/Lobby/LobbyScene.h"
#include "Services/Texts.h"

static void LobbyFrame(benchmark::State& state) {
    // The last argument 0 keeps a driver that the environment already names. SDL reads both when
    // it starts video and audio, so they are set before openWindow.
    SDL_setenv("SDL_VIDEODRIVER", "dummy", 0);
    SDL_setenv("SDL_AUDIODRIVER", "dummy", 0);
    Clock::TakeInHand();
    Director& director = Director::get();
    director.openWindow("bench", {720, 1280}, Fit::ShowAll);
    Load_Language(ENGLISH);
    Config().ResetLogin();
    Config().lobby.tab = 3;
    Config().lobby.sub_tab = 1;
    Config().lobby.pro_records.assign(30, ServerGame("Katya", FullBoard()));
    Config().login.unfinished_asked = true;
    Config().login.notice_day = Config().own.join_days;
    Config().lobby.friends_to_fetch = false;
    UserList().active = RoomList().active = true;
    director.replace(CScreen::SceneOf(new Alone<CLobbyScene>(LobbyEntry{}), "lobby"));
    // Thirty untimed frames let the scene change finish; the check below then makes sure that it
    // is the lobby that gets timed.
    for (int i = 0; i < 30; ++i) director.frame();
    if (director.running()->name() != "lobby") return state.SkipWithError("the lobby has not opened");
    int frames = 0;
    for (auto _ : state) {
        // The wheel turns by -0.5 for 60 frames and by 0.5 for the next 60, so the list swings to
        // and fro instead of resting at one end.
        ScrollView::turnWheel({360, 640}, frames++ / 60 % 2 ? 0.5f : -0.5f);
        director.frame();
    }
}
BENCHMARK(LobbyFrame)->Unit(benchmark::kMillisecond);
