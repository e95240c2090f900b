#pragma once

#include "Scenes/Lobby/LobbyTab.h"
#include "Scenes/Lobby/MyGiboListView.h"
#include "State/TimeDly.h"

// Games to replay: the user's own, those of professionals and friends, bookmarks, and the server's for gold members
class CRecordTab : public CLobbyTab {
public:
    using CLobbyTab::CLobbyTab;
    bool OnMessage(int id, MsgReader& body) override;
    void Follow() override;  // while received games are shown, asks every minute for new ones; the first time at once

    void UpdateGiboTab(int tab);
    void GoldMemberScrollUpdate();
    bool CanDelete() const;         // whether games of the open list can be deleted
    static void RecordLeftGames();  // called when the user has no unfinished game on the server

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
