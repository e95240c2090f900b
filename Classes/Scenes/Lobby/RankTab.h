#pragma once

#include "Scenes/Lobby/LobbyTab.h"
#include "Scenes/Lobby/RankListView.h"

// Answers that may find another screen than the lobby: they are asked for after a game, and its end leads anywhere.
void TakeRankings(MsgReader& body);
void TakeLevelRanking(MsgReader& body);
bool TakeFameTitle(MsgReader& body);  // true: its holder has changed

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
