/*
 * Prepares the app in steps, at most one per frame, so that the picture can appear before the
 * slower work. Update() keeps its place in m_nStep and the end of the last timed step in m_Since.
 * Language comes before data, and both host requests come before the socket thread.
 */
#include "App/LoadingScene.h"

#include <cstdlib>
#include <random>

#include "App/Screens.h"
#include "Engine/Clock.h"
#include "Net/SocketMng.h"
#include "Services/Addresses.h"
#include "Services/Bridge.h"
#include "Services/Pollers.h"
#include "Services/Sounds.h"
#include "Services/Texts.h"
#include "State/ConfigInfo.h"
#include "UI/NodeFactory.h"

Scene* CLoadingScene::scene() {
    auto* layer = new CLoadingScene;
    layer->autorelease();
    layer->everyFrame([layer](float) { layer->Update(); });
    Scene* scene = Scene::create();
    scene->setName("loading");
    scene->add(layer);
    return scene;
}

void CLoadingScene::Update() {
    enum Step { kPicture, kLanguage, kData, kMainServer, kSubServer, kTitle, kLeaving };
    const auto waited = [this](double seconds) { return Clock::Now() - m_Since >= seconds; };
    // Cases that return set the next step themselves. Those that break share the two lines at the
    // bottom, which move on and restart the half-second wait.
    switch (m_nStep) {
        case kPicture:
            Make_Sprite(this, {.file = "common/loading.webp", .z = 1, .tag = 1});
            m_nStep = kLanguage;
            return;
        case kLanguage: {
            const int stored = Stored::Nation.Get();
            Load_Language(stored);
            // A negative value means that no language is stored yet, so the one now in use is kept
            // for later starts.
            if (stored < 0) Stored::Nation.Set(NationCode());
            AndroidAPILevel();
            m_nStep = kData;
            return;
        }
        case kData: LoadingData(); break;
        case kMainServer:
            if (!waited(0.5)) return;
            // Both addresses get a default before either host is asked for.
            Config().login.main_server = Config().login.sub_server = kLoginServer;
            GetMainHostAddress();
            break;
        case kSubServer:
            if (!waited(0.5)) return;
            GetSubHostAddress();
            CSocketMng::GetInst()->CreateSocketThread();
            break;
        case kTitle:
            if (!waited(0.5)) return;
            // The step then becomes kLeaving, which does nothing, so the title is requested once.
            ShowTitle({.from_loading = true});
            break;
        default: return;
    }
    ++m_nStep;
    m_Since = Clock::Now();
}

void CLoadingScene::LoadingData() {
    std::srand(std::random_device{}());
    Config().notices.SetTextSource(Text);
    UserList().List_Clear();
    Account().LoadID();
    CGetMachineTime::GetInst().AwakeWithMinute();
    CGetBatteryManager::GetInst().Awake(180);
    CGetMachineTime::GetInst().CheckMachineTime();
    My_PreloadSound();
    Config().LoadShopInfo();
}
