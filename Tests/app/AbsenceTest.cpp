#include "App/GameApp.h"
#include "Java/JavaPart.h"
#include "State/ConfigInfo.h"
#include "engine/EngineTest.h"
#include "gamelogic/WritableFolder.h"

class Absence : public WritableFolder {};

// What the opponent hears when a player's app goes to the background, and how long the connection is kept, depends on
// what the phone is doing.
TEST_F(Absence, DependsOnThePhoneDuringAGame) {
    const struct {
        const char* name;
        bool in_game;
        int call_state, message_seconds;
        int kind, seconds;  // 100 and 7: not changed
        bool comes_back;    // whether the screens hear of the return
    } cases[] = {
        {"no game", false, 4, 0, 100, 180, true},
        {"another app", true, 0, 0, AWAY_APP, 60, true},
        {"unknown", true, -1, 0, AWAY_APP, 60, true},
        {"it rings", true, 1, 0, AWAY_CALL, 60, true},
        {"a call", true, 2, 0, AWAY_CALL, 60, true},
        {"a text message", true, 3, 40, AWAY_CALL, 60, true},
        {"switched off", true, 3, 0, AWAY_LEFT, 10, false},
        {"switched off after a text message", true, 4, 40, AWAY_LEFT, 10, false},
        {"a state of a later phone", true, 5, 0, 100, 7, false},
    };
    for (const auto& test : cases) {
        SCOPED_TRACE(test.name);
        Java::Set("call_state", std::to_string(test.call_state));
        CConfigInfo& config = Config();
        config.connection.in_game = test.in_game;
        config.connection.away_seconds = 7;
        config.server.game_away_seconds = 60;
        config.away = {};
        config.away.kind = 100;  // as a game begins
        config.away.message_seconds = test.message_seconds;

        CGameApp app;
        app.applicationDidEnterBackground();
        EXPECT_EQ(config.connection.away_notice.load().away_kind, test.kind);
        EXPECT_EQ(config.connection.away_seconds, test.seconds);
        app.applicationWillEnterForeground();
        EXPECT_EQ(config.away.returned, test.comes_back);
    }
    Config().connection.in_game = false;
}

// If players leave twice and were not seen back in between, the opponent is told once.
TEST_F(Absence, IsReportedOnceAGame) {
    Java::Set("call_state", "4");
    CConfigInfo& config = Config();
    config.connection.in_game = true;
    config.away = {};
    CGameApp app;
    for (const int seconds : {10, 180}) {
        app.applicationDidEnterBackground();
        EXPECT_EQ(config.connection.away_seconds, seconds);
        EXPECT_EQ(config.away.kind, AWAY_LEFT);
        app.applicationWillEnterForeground();
    }
    config.connection.in_game = false;
}

class Desktop : public EngineTest {};

TEST_F(Desktop, AMinimisedWindowIsNoAbsence) {
    Config().away = {};
    const CGameApp app;
    SDL_Event event{};
    event.type = SDL_WINDOWEVENT;
    event.window.event = SDL_WINDOWEVENT_MINIMIZED;
    SDL_PushEvent(&event);
    int frames = 0;
    scene->everyFrame([&](float) { ++frames; });
    Run(3);
    EXPECT_EQ(frames, 3);
    EXPECT_FALSE(Config().away.left);
}
