#pragma once

#include "Scenes/Lobby/LobbyTab.h"
#include "Scenes/Lobby/MyGiboListView.h"
#include "State/TimeDly.h"

// Games to be replayed: the own ones, those of professionals, of friends, marked ones, and for gold members the
// server's
class CRecordTab : public CLobbyTab {
public:
    using CLobbyTab::CLobbyTab;
    bool OnMessage(int id, MsgReader& body) override;
    void Follow() override;  // asks what friends have sent: at once when it is due, then every minute that it is shown

    void UpdateGiboTab(int tab);
    void GoldMemberScrollUpdate();
    bool CanDelete() const;         // the list that is shown
    static void RecordLeftGames();  // called when no game of the server waits for the player

private:
    void Make() override;
    bool ShowsRecords(CMyGiboListView::Type type) const;
    void callback_giboview();
    void callback_mygibolistview_select();
    void callback_mygibolist_delete();
    void OnGoldRecord(std::string_view sgf);
    bool HasChoice() const;
    void ShowUses();

    CMyGiboListView m_RecordList;
    bool m_bRecordsDue = true;  // this lobby has not yet asked for the games that friends sent
    CTimeDly m_RecordTimer;
};
