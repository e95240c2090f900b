/*
 * Takes the lobby through its opening and then does the work of every frame. Update calls Step
 * once a frame, and Step looks at m_nState and either waits or moves on by one state; the checks
 * for adverts, purchases and a closing server start with Build, and the parts' Follow only with
 * Running. The ways out here set Leaving before they open the next screen, which makes Update
 * return at once from then on.
 */
#include "Scenes/Lobby/LobbyScene.h"

#include "Net/SocketMng.h"
#include "Popups/Settings/Notice.h"
#include "Services/Bridge.h"
#include "Services/Pollers.h"
#include "Services/Requests.h"
#include "Services/Sounds.h"
#include "Services/Texts.h"
#include "UI/Confirm.h"
#include "UI/Messages.h"
#include "UI/Parts.h"

static constexpr double kOpeningSeconds = 1, kListPatience = 60;

// The parts are members declared after m_Parts, so the vector exists by the time they add
// themselves. The order of their declaration is the order in which Update calls Follow.
CLobbyPart::CLobbyPart(CLobbyScene& lobby) : m_Lobby(lobby) { lobby.m_Parts.push_back(this); }

Scene* CLobbyScene::scene(const LobbyEntry& entry) { return SceneOf(new CLobbyScene(entry), "lobby"); }

bool CLobbyScene::init() {
    Config().connection.in_game = false;
    // The gold shop changes this, and a match may have interrupted the shop.
    Config().away.seconds_outside = AwayState{}.seconds_outside;
    Config().adverts.banner_on = false;
    CGetMachineTime::GetInst().CheckMachineTime();
    Banner_FullSizeLoad();
    AdmobShow_banner(0);
    m_bTellsExchange = false;  // the money bar shows the result
    setKeyEnabled(true);
    const auto watch = [this](int room) { EnterRoom(room, true); };
    m_Notices.Create(this, {.bar_tag = kNoticeBar, .text_tag = kNoticeText, .lobby = true, .on_game = watch});
    every(1, [this](float) { m_Adverts.ADTimerUpdate(); });
    Make_Loading();
    return true;
}

void CLobbyScene::Update(float seconds) {
    if (m_nState == Leaving) return;
    Step();
    // The state is tested a second time because Step may just have left the lobby; without this,
    // the old lobby would go on working after ShowLobby or GoBack.
    if (m_nState < ListWait || m_nState == Leaving) return;  // messages wait in the queue
    if (m_nState >= Build) {
        Time_Battery(this, kClock, 4);
        m_Notices.Update();
        CheckShutdown();
        CheckReturn();
        m_Purchase.BuyItem_Process();
        CreateRainBtn();
        m_Adverts.Turn(seconds);
    }
    if (m_nState == Running && !m_bEntering)
        for (CLobbyPart* part : m_Parts) part->Follow();
    m_Records.GoldMemberScrollUpdate();
    CScreen::Update(seconds);
}

static bool ListsComplete() { return UserList().active && RoomList().active; }

void CLobbyScene::Step() {
    switch (m_nState) {
        case Start:
            m_StateTimer.Start_Time();
            m_nState = Requests;
            break;
        case Requests:
            // After a game the lists are complete, so there is nothing to wait for.
            if (!ListsComplete() && !m_StateTimer.Check_Time_Over(kOpeningSeconds)) break;
            // Starts the timer anew, so that the patience for the lists counts from the requests
            // and not from the opening.
            m_StateTimer.Start_Time();
            NextLoadStep();
            AskForLists();
            m_nState = ListWait;
            break;
        case ListWait:
            if (ListsComplete()) {
                NextLoadStep();
                Last_DeaGuk_Chk();
                m_nState = Pictures;
            } else if (m_StateTimer.Check_Time_Over(kListPatience)) {
                m_nState = Leaving;
                ShowLobby(m_Entry);  // asks again for the missing lists
            }
            break;
        case Pictures:
            // Holds the opening here until the question sent by Last_DeaGuk_Chk has been answered.
            if (m_bUnfinished) break;
            if (!m_Entry.goes_on) return m_Welcome.AskForPictures(0);
            if (m_bEntering || IsLeaving()) break;
            // An entry with goes_on leaves before the tabs are built, so it never gets to the
            // Friends step; the friend lists are asked for here instead.
            if (Config().lobby.friends_to_fetch) Send(MSG_FRIEND_LISTS_REQ, int64_t{0});
            Leave();
            return GoBack();
        case Build:
            Safe_RemoveChildTag(this, {kLoading});
            Make_UI();
            break;
        case Users:
            // The counts on the match panel come from the list of users, so they are filled in
            // only when that list is complete.
            if (!UserList().active) break;
            m_Match.Class_Setting();
            m_nState = Friends;
            break;
        case Friends:
            if (Config().lobby.friends_to_fetch) Send(MSG_FRIEND_LISTS_REQ, int64_t{0});
            m_nState = RankChange;
            break;
        case RankChange:
            ShowRankChange();
            m_nState = Running;
            break;
        default: break;
    }
}

// Lets the parts move the opening on, which Step cannot do itself from PictureWait. Only Build
// brings more with it: the notice and a step of the loading picture.
void CLobbyScene::SetStep(State state) {
    m_nState = state;
    if (state != Build) return;
    m_Welcome.NoticeWithAD();
    NextLoadStep();
}

// Needed only in the first lobby after a login: later ones find the lists complete.
void CLobbyScene::AskForLists() {
    if (!RoomList().active) {
        RoomList().List_Clear();
        Send(MSG_ROOM_LIST_REQ, LIST_REQ{0, LIST_PAGE});
    }
    if (!UserList().active) {
        UserList().List_Clear();
        Send(MSG_USER_LIST_REQ, LIST_REQ{0, LIST_PAGE});
    }
}

// Asks, once a login, whether a lost connection has left a game unfinished. Needs the list of rooms.
void CLobbyScene::Last_DeaGuk_Chk() {
    // The exchange sets the flag and returns its old value: the first call gets false and sends
    // the question, later ones get true and go to RecordLeftGames.
    if (std::exchange(Config().login.unfinished_asked, true)) return CRecordTab::RecordLeftGames();
    Send(MSG_LAST_GAME_REQ);
    m_bUnfinished = true;
}

// The server forgets a search for an opponent when the user leaves for another app.
void CLobbyScene::CheckReturn() {
    // Reading the flag also clears it, so one return ends the search once and not on every frame.
    if (std::exchange(Config().away.returned, false)) m_Match.EndMatching();
}

// Shows the button for the sound of rain once the title's music has ended.
void CLobbyScene::CreateRainBtn() {
    const CSoundPlayer& player = CSoundPlayer::GetInst();
    // With the music switched off the button comes at once; otherwise it waits until no music is
    // playing. m_bRain keeps it from being made twice.
    if (m_bRain || (player.GetOnOff(CSoundPlayer::kMusic) && player.GetPlayingCount(CSoundPlayer::kMusic) > 0)) return;
    m_bRain = true;
    RainBGMonoff(this, kRain);
}

void CLobbyScene::onKeyReleased(EventKeyboard::KeyCode key, Event*) {
    if (UI_PopupWindowBase::TookBackKey() || key != EventKeyboard::KeyCode::kBack || m_nState == Leaving) return;
    if (TopLayer(this) != this) return;  // never on top of something else
    My_PlaySound(kClick);
    Game_LogOut();
}

void CLobbyScene::EnterRoom(int room, bool watch) {
    // A second request is dropped until the first has been answered, so m_bWatch always belongs to
    // the request under way.
    if (room < 0 || m_bEntering) return;
    Send_EnterRoom(room);
    m_bEntering = true;
    m_bWatch = watch;
}

void CLobbyScene::Game_LogOut() {
    Show_Confirm(
        this, {.kind = Confirm::Quit, .text = Txt::AskQuit, .tag = kQuitQuestion, .on_result = [this](Answer result) {
                   if (result != Answer::Quit) return;
                   Leave();
                   Quit(this);
               }});
}

void CLobbyScene::AskForUpdate() {
    Show_Confirm(this, {.kind = Confirm::Update, .text = Txt::AskUpdate, .on_result = [](Answer result) {
                            if (result == Answer::Update) Open_Address(Get_MarketAddress());
                        }});
}

void CLobbyScene::ShowServerNotice(const std::string& text) {
    // Closing the notice carries on with the next welcome.
    Show_Notice(this, CUI_NoticePopup::kGame, text, kNotice, [this] { m_Welcome.NextWelcome(); });
}

void CLobbyScene::CheckShutdown() {
    // The exchange clears the flag for every nation, but only Korean users get the notice.
    if (!Config().connection.server_closing.exchange(false) || NationCode() != KOREAN) return;
    // From now on NeedsConnection returns false, so the lobby no longer counts on a connection
    // while the notice is open.
    m_bClosing = true;
    Show_Notice(this, CUI_NoticePopup::kService, Text(Txt::ServerMaintenance), kNotice, [this] {
        Leave();
        Quit(this);
    });
}
