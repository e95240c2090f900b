#pragma once

#include "Scenes/Lobby/LobbyTab.h"
#include "Scenes/Lobby/RankListView.h"

// These answers may arrive on any screen: they are asked for after a game, which does not always lead to the lobby.
void TakeRankings(MsgReader& body);
void TakeLevelRanking(MsgReader& body);
bool TakeFameTitle(MsgReader& body);  // true: the title has a new holder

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
