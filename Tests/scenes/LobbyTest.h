#pragma once

#include "Scenes/Lobby/LobbyScene.h"
#include "ScreenTest.h"

// The lobby of Lina, 5 kyu
class LobbyScene : public ScreenTest {
protected:
    void SetUp() override {
        ScreenTest::SetUp();
        Config().lobby.friends_to_fetch = false;
        Config().limits.reference_rank = 109;
        Config().server.lowest_rank = 18;
        Config().own.user_serial = 7;
        Config().own.rank = 5;
        Put(Config().own.nickname, "Lina");
    }

    // Opens a lobby that has its lists already, as after a game.
    void ComeBack(const LobbyEntry& entry = {}) {
        Config().login.unfinished_asked = true;
        Config().login.notice_day = Config().own.join_days;
        UserList().active = RoomList().active = true;
        Show();
        Director::get().replace(CLobbyScene::scene(entry));
        ASSERT_TRUE(Until([] { return Find(CLobbyScene::kMatchTab) != nullptr; }));
    }

    static void Drag(float x, float from, float to, int times) {
        while (times-- > 0) {
            Events::get().touchDown({x, from});
            Events::get().touchMove({x, to});
            Pause(0.3);  // so that letting go does not throw the list
            Events::get().touchUp({x, to});
            Pause();
        }
    }
};
