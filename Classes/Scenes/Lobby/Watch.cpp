/*
 * Fills the lobby's watch tab with running games and lets the user enter one as a spectator. Each
 * choice of a kind rebuilds the list and restarts a timer, on which FollowGames later refreshes
 * the rooms. callback_watchsend passes the chosen room to EnterRoom, which sends the request and
 * puts the lobby into RoomEntry.
 */
#include "Scenes/Lobby/LobbyScene.h"
#include "Services/Requests.h"
#include "Services/Texts.h"
#include "UI/Messages.h"

// The list of a kind, as the rooms are now
void CLobbyScene::UpdateWatchTab(int kind) {
    // An unknown kind, such as 5 from the settings, becomes 0 before it is stored and handed to
    // the list.
    if (kind < 0 || kind > 2) kind = 0;
    Config().lobby.sub_tab = kind;
    Make_SubTabs({.texts = {Txt::WatchNineDan, Txt::WatchPopular, Txt::WatchMyLevel},
                  .open = kind,
                  .on_open = [this](int index) { UpdateWatchTab(index); },
                  .step = 223,
                  .tag = kWatchKinds,
                  .tag_step = 2,
                  .on = "lobby/my_watch/watch_top_%s2.webp",
                  .off = "lobby/my_watch/watch_top_%s1_disable.webp",
                  .ink = kRiverInk,
                  .outline = {50, 91, 111}});
    m_WatchList.Create(m_pTab, kind);
    m_WatchTimer.Start_Time();
}

void CLobbyScene::FollowGames() {
    constexpr double kEvery = 60;  // seconds
    if (m_nTab != kWatch || !m_WatchTimer.Check_Time_Over(kEvery)) return;
    m_WatchTimer.Start_Time();
    m_WatchList.UpdateWindow();
}

void CLobbyScene::callback_watchsend() {
    if (m_WatchList.SelectedRoom() < 0) return Alarm_msg(this, Txt::SelectGameFirst, 1);
    Config().lobby.watch_scroll = m_WatchList.scroll();
    EnterRoom(m_WatchList.SelectedRoom(), true);
}

void CLobbyScene::EnterRoom(int room, bool watch) {
    if (room < 0) return;
    Send_EnterRoom(room);
    m_bWatch = watch;
    m_nState = RoomEntry;
}
