#pragma once

#include "Scenes/Lobby/LobbyTab.h"
#include "Scenes/Lobby/RankListView.h"

// The four rankings
class CRankTab : public CLobbyTab {
public:
    using CLobbyTab::CLobbyTab;
    bool OnMessage(int id, MsgReader& body) override;

private:
    void Make() override;
    void UpdateStarRankTab(int tab);

    CRankListView m_RankList;
};
