#pragma once

#include "Scenes/Lobby/LobbyTab.h"
#include "State/Lists.h"

// How many users near the user's rank wait and play, how close the next rank is, and the search for an opponent
class CMatchTab : public CLobbyTab {
public:
    using CLobbyTab::CLobbyTab;
    bool OnMessage(int id, MsgReader& body) override;

    void Class_Setting();  // how many users wait and play, by rank
    void Make_RankGuage();
    void Make_MatchButton(bool on);
    void EndMatching();  // called whenever the user turns to something else
    bool IsMatching() const { return m_bMatching; }

private:
    void Make() override;
    void Make_MatchUI();
    void Change_MatchType(int type);
    void Waitting_Update(const USER_COUNTS& waiting, const USER_COUNTS& playing);
    void callback_automatchsend();
    void OnMatchRefused(int result);

    bool m_bMatching = false;  // an opponent is being looked for
    int m_nMatchType = 0;      // how many ranks away an opponent may be, 0..2, as last told to the server
    Keep<Label> m_pCounts;     // all users, on the rank gauge
};
