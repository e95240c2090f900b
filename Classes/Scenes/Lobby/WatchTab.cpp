/*
 * Runs the lobby tab on which a game is chosen to be watched. Make sets up the button and the
 * list's reaction to a choice, then UpdateWatchTab builds the list and starts the timer that
 * Follow checks. The kind and the scroll position live in Config().lobby, so they outlast this
 * tab.
 */
#include "Scenes/Lobby/LobbyScene.h"
#include "Services/Requests.h"
#include "Services/Texts.h"
#include "UI/Messages.h"

void CWatchTab::Make() {
    Make_BigButton(Txt::Watch, [this] { callback_watchsend(); });
    m_WatchList.on_choice = [this] { ShowUse(kBigButton, m_WatchList.SelectedRow() >= 0); };
    UpdateWatchTab(Config().lobby.sub_tab);
    // The offset is set after UpdateWatchTab, which makes the list anew. Taking the flag clears
    // it, so the stored position is applied once.
    if (std::exchange(m_Lobby.m_Entry.restore_watch, false)) m_WatchList.SetOffset(Config().lobby.watch_scroll);
}

void CWatchTab::Refresh() {
    if (IsOpen()) UpdateWatchTab(Config().lobby.sub_tab);
}

// Shows the rooms of one kind, as they are now.
void CWatchTab::UpdateWatchTab(int kind) {
    if (kind < 0 || kind > CWatchListView::kMatchRooms) kind = 0;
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

void CWatchTab::Follow() {
    constexpr double kEvery = 60;  // seconds
    if (!IsOpen() || !m_WatchTimer.Check_Time_Over(kEvery)) return;
    // The timer restarts before the update, so the next one is due a full interval later.
    m_WatchTimer.Start_Time();
    m_WatchList.UpdateWindow();
}

void CWatchTab::callback_watchsend() {
    if (m_WatchList.SelectedRoom() < 0) return Alarm_msg(&m_Lobby, Txt::SelectGameFirst, 1);
    Config().lobby.watch_scroll = m_WatchList.scroll();
    m_Lobby.EnterRoom(m_WatchList.SelectedRoom(), true);
}
