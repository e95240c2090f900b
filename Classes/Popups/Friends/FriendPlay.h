#pragma once

#include "State/Records.h"
#include "UI/Popup.h"

// Two friends agree on a game with this popup. One sends the request. The other accepts it, proposes other terms,
// refuses, or blocks the sender. The popup sends all of these messages itself.
struct FriendGame {
    std::string nickname{}, user_id{};  // of the friend
    int color = 0;                      // INVITED_COLOR of the user
    int handicap = 0;                   // 0 to 9
    int time = 0;                       // index of FRIEND_MINUTES
    bool answering = false;
    bool proposed = false;  // the friend has answered the user's request with other terms
};

class CUI_FriendPlay : public UI_PopupWindowBase {
public:
    // kTime, kColor and kHandicap are the left arrows of their rows; the right arrows have the next tags.
    enum Tag { kRefuse = 3, kTime = 4, kColor = 6, kHandicap = 8, kPlay = 13, kBlock = 14 };
    static CUI_FriendPlay* create(const FriendGame&);
    // If its screen closes before the user has answered, tells the friend that the user is busy
    void onExit() override;
    const char* className() const override { return "FriendPlay"; }

protected:
    void OnPress(int tag) override;
    void OnClose() override;  // refuses the request

private:
    void Make();
    bool IsChanged() const;
    void ShowSeats();
    void Send_Match();
    void Block();
    FriendGame m_Game, m_Offered;
};

// For the server's messages about such games (MSG_FRIEND_MATCH_NTF and MSG_FRIEND_MATCH_NO), on any screen
struct GameRequestTags {
    int popup = 0, message = 0;
};
bool AsksForGame(const S_FRIEND_MATCH_INFO&);  // whether the friend waits for an answer
void Show_GameRequest(Node* owner, const S_FRIEND_MATCH_INFO&, const GameRequestTags&);
void Show_GameRefused(Node* owner, const GameRequestTags&);
