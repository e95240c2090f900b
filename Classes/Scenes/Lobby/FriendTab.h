#pragma once

#include "Scenes/Lobby/FriendTable.h"
#include "Scenes/Lobby/LobbyTab.h"
#include "State/TimeDly.h"

// Friends and blocked users, and the requests of other players
class CFriendTab : public CLobbyTab {
public:
    using CLobbyTab::CLobbyTab;
    bool OnMessage(int id, MsgReader& body) override;
    void Follow() override;  // while the friends are shown, asks every minute how they are; at once after SetDue()

    void UpdateFriendTab(bool blocked);
    void SetDue() { m_bFriendsDue = true; }
    void OnFriendLists(bool first);
    void AskAboutFriendRequest();
    static void AnswerFriendRequest(bool accept);

private:
    void Make() override;
    void callback_friendtableview_delete();
    void callback_vs_friend(const MYFRIEND_REGIST_INFO& user);
    void OnGameRequest(const S_FRIEND_MATCH_INFO& game);

    CFriendTable m_FriendTable;
    bool m_bFriendsDue = true;  // the server must be asked how the friends are
    CTimeDly m_FriendTimer;
};
