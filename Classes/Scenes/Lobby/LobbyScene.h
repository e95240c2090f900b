#pragma once

#include "Scenes/Lobby/AdvertOffers.h"
#include "Scenes/Lobby/FriendTab.h"
#include "Scenes/Lobby/GoldPurchase.h"
#include "Scenes/Lobby/LobbyTags.h"
#include "Scenes/Lobby/MatchTab.h"
#include "Scenes/Lobby/OptionPages.h"
#include "Scenes/Lobby/ProfilePages.h"
#include "Scenes/Lobby/RankTab.h"
#include "Scenes/Lobby/RecordTab.h"
#include "Scenes/Lobby/ShopPages.h"
#include "Scenes/Lobby/SoloMenu.h"
#include "Scenes/Lobby/TitleMatches.h"
#include "Scenes/Lobby/WatchTab.h"
#include "Scenes/Lobby/Welcome.h"
#include "Scenes/Screen.h"
#include "State/TimeDly.h"
#include "UI/CoinStrip.h"
#include "UI/NoticeTicker.h"

// The hub of the app: the user comes here after the login and after every game. While it opens, it asks step by step
// for what is missing: users, rooms, an unfinished game, pictures of the notice. Then it shows one of five tabs, and
// follows the server's messages.
//
// Each tab is a part of its own (LobbyTab.h), and so is each family of popups (LobbyPart.h). What is left here:
//
//   LobbyScene.cpp  opening, the steps of every frame, back key, ways out
//   Layout.cpp      what surrounds the tabs: loading picture, user line, rank change
//   Tabs.cpp        the row of tabs and the buttons below them
//   Messages.cpp    hands each message of the server to its part; lists, the user's record, rooms
class CLobbyScene : public CScreen, public LobbyTags {
public:
    static Scene* scene(const LobbyEntry& entry);
    explicit CLobbyScene(const LobbyEntry& entry) : m_Entry(entry) {}
    const char* className() const override { return "LobbyScene"; }

    enum { kMatch = 0, kWatch = 1, kRanks = 2, kRecords = 3, kFriends = 4 };  // tabs, as Config().lobby.tab counts them

    // Used by the lobby's parts
    enum State {
        Start = 0,
        Requests = 1,
        ListWait = 2,
        Pictures = 3,
        PictureWait = 4,
        Build = 5,
        Users = 6,
        Friends = 8,
        RankChange = 9,
        Running = 10,
        Leaving = 100
    };
    bool IsIn(State state) const { return m_nState == state; }
    void SetStep(State state);
    void Leave() { m_nState = Leaving; }   // ends this frame's work: the next screen takes the remaining messages
    void EnterRoom(int room, bool watch);  // does nothing while another room is being entered
    bool IsEntering() const { return m_bEntering; }
    void ShowRankChange();
    Node* page() const { return m_pPage; }  // holds all that belongs to the open tab

    std::vector<CLobbyPart*> m_Parts;  // each part adds itself
    LobbyEntry m_Entry;                // a member is cleared once it has been used
    bool m_bUnfinished = false;        // the server has been asked about an unfinished game, and has not answered yet
    CCoinStrip m_Coins;
    CNoticeTicker m_Notices;

    CWelcome m_Welcome{*this};
    CMatchTab m_Match{*this};
    CWatchTab m_Watch{*this};
    CRankTab m_Ranks{*this};
    CRecordTab m_Records{*this};
    CFriendTab m_Friends{*this};
    CTitleMatches m_Titles{*this};
    CProfilePages m_Profile{*this};
    CShopPages m_Shop{*this};
    CGoldPurchase m_Purchase{*this};
    CAdvertOffers m_Adverts{*this};
    COptionPages m_Options{*this};
    CSoloMenu m_Solo{*this};

private:
    // LobbyScene.cpp
    bool init() override;
    void Update(float seconds) override;
    bool TakesMessages() const override { return m_nState != Leaving && CScreen::TakesMessages(); }
    bool ShowsNotices() const override { return m_nState > Build && !m_bEntering; }  // false: another screen may open
    bool NeedsConnection() const override { return m_nState >= ListWait && !m_bClosing; }
    void onKeyReleased(EventKeyboard::KeyCode, Event*) override;
    void Step();
    void AskForLists();
    void Last_DeaGuk_Chk();
    void CheckReturn();  // after the user was in another app
    void CreateRainBtn();
    void Game_LogOut();
    void AskForUpdate();
    void ShowServerNotice(const std::string& text) override;
    void CheckShutdown();

    // Layout.cpp
    void Make_Loading();
    void NextLoadStep();
    void Make_UI();
    void Make_UserInfo();

    // Tabs.cpp
    void Make_Tabs();
    void Change_TabButton(int tab);
    void PressTab(int tab);
    void ChangeLowButton(bool show);
    void Make_StarHelp();
    void Make_CoinButton(int tab);

    // Messages.cpp
    bool OnMessage(int id, MsgReader& body) override;
    void OnOwnRecord(const USER_RECORD& before) override;
    void OnFriendLists(bool first) override { m_Friends.OnFriendLists(first); }
    bool OnMatch() override;
    bool OnListMessage(int id, MsgReader& body);
    bool OnRoomMessage(int id, MsgReader& body);
    void UsersComplete();
    void RoomsComplete();

    State m_nState = Start;
    CTimeDly m_StateTimer;
    int m_nLoadStep = 0;
    bool m_bClosing = false;   // the server has said that it closes
    bool m_bRain = false;      // the rain's button is shown
    bool m_bEntering = false;  // the request to enter a room has not been answered yet
    bool m_bWatch = false;     // the user enters the room as a spectator

    int m_nTab = -1;
    Node* m_pPage = nullptr;
    Node* m_pTabRow = nullptr;
    CLobbyTab* const m_Tabs[5] = {&m_Match, &m_Watch, &m_Ranks, &m_Records, &m_Friends};
};
