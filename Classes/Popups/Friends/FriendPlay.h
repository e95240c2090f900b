#pragma once

#include "State/Records.h"
#include "UI/Popup.h"

// A game between friends is agreed with this popup on both sides: one asks, the other plays on these terms, proposes
// others, refuses, or blocks the one who asks. It sends all of that itself.
struct FriendGame {
    std::string nickname{}, user_id{};  // of the friend
    int color = 0;                      // INVITED_COLOR of the user
    int handicap = 0;                   // 0 to 9
    int time = 0;                       // of FRIEND_MINUTES
    bool answering = false;
    bool proposed = false;  // answering what the friend has made of the user's own request
};

class CUI_FriendPlay : public UI_PopupWindowBase {
public:
    enum Tag { kRefuse = 3, kTime = 4, kColor = 6, kHandicap = 8, kPlay = 13, kBlock = 14 };  // a row's left arrow
    static CUI_FriendPlay* create(const FriendGame&);
    void onExit() override;  // the screen has gone with the question: he is busy
    const char* className() const override { return "FriendPlay"; }

protected:
    void OnPress(int tag) override;
    void OnClose() override;  // is an answer, too

private:
    void Make();
    bool IsChanged() const;
    void ShowSeats();
    void Send_Match();
    void Block();
    FriendGame m_Game, m_Offered;
};

// What the server tells about such games (MSG_FRIEND_MATCH_NTF and MSG_FRIEND_MATCH_NO), on any screen
struct GameRequestTags {
    int popup = 0, message = 0;
};
bool AsksForGame(const S_FRIEND_MATCH_INFO&);  // the other one waits for an answer
void Show_GameRequest(Node* owner, const S_FRIEND_MATCH_INFO&, const GameRequestTags&);
void Show_GameRefused(Node* owner, const GameRequestTags&);
