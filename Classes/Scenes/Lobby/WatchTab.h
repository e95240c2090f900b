#pragma once

#include "Scenes/Lobby/LobbyTab.h"
#include "Scenes/Lobby/WatchListView.h"
#include "State/TimeDly.h"

// The running games, to be watched
class CWatchTab : public CLobbyTab {
public:
    using CLobbyTab::CLobbyTab;
    void Follow() override;  // updates the open list every minute
    void Refresh();          // called when a room may be gone

private:
    void Make() override;
    void UpdateWatchTab(int kind);
    void callback_watchsend();

    CWatchListView m_WatchList;
    CTimeDly m_WatchTimer;
};
