#pragma once

#include "Engine/Application.h"
#include "Engine/Node.h"

// The first scene, shown for one frame, so that the window opens before anything is loaded.
struct CBootScene {
    static Scene* createScene();
};

// The app as the engine sees it: opens the window and the first scene, and tells the game server when the user leaves
// for another app and comes back.
class CGameApp : public Application {
public:
    bool applicationDidFinishLaunching() override;
    void applicationDidEnterBackground() override;
    void applicationWillEnterForeground() override;
    bool IsInBackground() const { return m_bInBackground; }  // whether the user is in another app

private:
    bool m_bInBackground = false;
};
