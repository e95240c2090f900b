/*
 * Sets up the window at start, then keeps Config().away and the socket manager in step with moves
 * to the background and back. On leaving during a game, LookAtAbsence() first settles the kind of
 * absence and the seconds allowed. The notice is built from that result, and the call process
 * starts last. On return the call process ends, and the `left` mark turns into `returned`, which
 * lets the next absence be judged afresh.
 */
#include "App/GameApp.h"

#include "App/LoadingScene.h"
#include "App/Screens.h"
#include "Engine/Audio.h"
#include "Engine/Director.h"
#include "Net/SocketMng.h"
#include "Services/Bridge.h"
#include "State/ConfigInfo.h"
#include "UI/Messages.h"
#include "UI/Spine.h"

Scene* CBootScene::createScene() {
    Layer* layer = Layer::create();
    // The loading scene is made in the callback, not here, so none of it exists until this scene's
    // frames run.
    layer->everyFrame([](float) { Director::get().replace(CLoadingScene::scene()); });
    Scene* scene = Scene::create();
    scene->setName("boot");
    scene->add(layer);
    return scene;
}

bool CGameApp::applicationDidFinishLaunching() {
    InitializeSpineData(false);
    const Size design = Stored::Resolution.Get() != 0 ? Size{720, 1280} : Size{960, 540};
    const Fit fit = Stored::Ratio.Get() != 0 ? Fit::ShowAll : Fit::Exact;
    Director& director = Director::get();
    if (!director.openWindow("Kestrune(global)", design, fit)) return false;
    director.setIcon("xml/icon.webp");
    // The scene is looked up when a save fails, not now, because another one may be running by
    // then. Without a running scene the message is dropped.
    Settings::OnFailure([] {
        if (Scene* scene = Director::get().running()) Alarm_msg(TopLayer(scene), Txt::SettingsNotSaved);
    });
    director.setInterval(1.f / 30);
    director.replace(CBootScene::createScene());
    return true;
}

// Chooses what the opponent is told about an absence during a game, and how long the connection stays up meanwhile.
// States above kGone change nothing.
static void LookAtAbsence(AwayState& away) {
    enum { kCall = 1, kGoneOrMessage = 3, kGone = 4 };  // below kCall the phone is idle
    constexpr int kSecondsWhenGone = 10;
    const int state = Get_State();
    const int in_game = Config().server.game_away_seconds;
    const bool message = away.message_seconds > 0;
    if (state > kGone) return;
    if (state == kGone || (state == kGoneOrMessage && !message)) {
        away.kind = AWAY_LEFT;
        Config().connection.away_seconds = kSecondsWhenGone;
        return;
    }
    // A waiting message covers one absence only. With state 3 and 20 message seconds, the seconds
    // become 0 and the kind is AWAY_CALL; the next time, state 3 counts as gone.
    if (state == kGoneOrMessage) away.message_seconds = 0;
    away.kind = state >= kCall ? AWAY_CALL : AWAY_APP;
    away.left = true;
    Config().connection.away_seconds = in_game;
}

void CGameApp::applicationDidEnterBackground() {
    Director::get().stopAnimation();
    Audio::PauseAll();

    AwayState& away = Config().away;
    // Once an absence is reported, leaving again before the mark is cleared keeps the kind already
    // chosen and only sets the time limit anew.
    if (Config().connection.in_game && !away.reported) {
        LookAtAbsence(away);
        away.reported = true;
    } else {
        away.left = true;
        Config().connection.away_seconds = away.seconds_outside;
    }
    AWAY_REQ notice{};
    notice.user_serial = static_cast<uint16_t>(Config().own.user_serial);
    notice.room_number = static_cast<uint16_t>(Config().match.room.info.room_number);
    notice.seat = static_cast<uint16_t>(away.seat);
    notice.away_kind = static_cast<uint8_t>(away.kind);
    Config().connection.away_notice = notice;
    CSocketMng::GetInst()->Set_CallProcess_Start();
    m_bInBackground = true;
}

void CGameApp::applicationWillEnterForeground() {
    Director::get().startAnimation();
    Audio::ResumeAll();
    CSocketMng::GetInst()->Set_CallProcess_End();
    m_bInBackground = false;

    AwayState& away = Config().away;
    if (away.left) {
        away.left = false;
        away.reported = false;
        away.returned = true;
    }
    if (auto& step = Config().adverts.install.step; step == InstallCheck::kAtStore) step = InstallCheck::kBack;
    if (Config().adverts.banner_on) AdmobShow_banner(1);
}
