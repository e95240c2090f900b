#pragma once

#include "Popups/Rewards/Roulette.h"
#include "Scenes/Lobby/FriendTable.h"
#include "Scenes/Lobby/MyGiboListView.h"
#include "Scenes/Lobby/RankListView.h"
#include "Scenes/Lobby/WatchListView.h"
#include "Scenes/Screen.h"
#include "State/TimeDly.h"
#include "UI/CoinStrip.h"
#include "UI/NoticeTicker.h"

struct APP_ADVERT;

// The row that chooses among the lists of a tab. A press on the open one makes its list anew.
struct SUB_TABS {
    std::vector<Txt> texts;
    int open = 0;
    std::function<void(int index)> on_open;
    float step = 0;             // from one to the next
    int tag = 0, tag_step = 1;  // of the first button, and to the next
    std::string on, off;        // pictures; %s is "left", "center" or "right"
    Rgb ink, outline;
    int size = 32;  // Korean gets more
};

// The hub of the app: the player comes here after the login and after every game. While it opens it asks for what it
// does not have yet, one step a frame: users, rooms, an unfinished game, pictures of the notice. Then it stands, with
// one of five tabs open, and follows what the server tells.
//
//   LobbyScene.cpp  opening, the steps of every frame, back key
//   Layout.cpp      what surrounds the tabs: loading picture, user line, free coin, rank change
//   Tabs.cpp        the five tabs and the buttons below them
//   Messages.cpp    hands each message of the server to its family; lists, own record, rooms
//   Match.cpp       tab 0: players around the own rank, rank gauge, match button
//   Watch.cpp       tab 1: the running games
//   Rankings.cpp    tab 2: rankings, titles and the matches for them
//   Records.cpp     tab 3: games to be replayed
//   Friends.cpp     tab 4: friends and blocked users, and what others ask of the user
//   Notices.cpp     the notice of the day and the welcome after it; what the server tells of the account
//   Single.cpp      the menu and the set-ups of the games without the server
//   Profile.cpp     the profile page and what it leads to: avatars, flag, details, lucky chance; taking a loss back
//   Shop.cpp        what gold and stars buy: coins, stars, titles, membership, items
//   Purchase.cpp    gold for real money, from the shop to the server's credit
//   Adverts.cpp     rewards for watched adverts: their buttons and offers, the wheel
//   Settings.cpp    settings, display, help; the first visit and the rank test
//   Confirm.cpp     the questions of the frame
class CLobbyScene : public CScreen {
public:
    static Scene* scene(const LOBBY_ENTRY& entry);
    const char* className() const override { return "LobbyScene"; }

    // Tags that other files and the players of scripts go by
    enum Tag {
        kGround = 1,
        kTabPicture = 2,
        kRain = 3,  // to 6
        kTitleBar = 9,
        kLogo = 10,
        kMatchTab = 12,
        kRecordTab = 14,
        kRankTab = 16,
        kFriendTab = 20,
        kWatchTab = 22,
        kMatchPanel = 24,
        kBigButton = 31,
        kDeleteButton = 46,
        kMyInfo = 53,
        kSinglePlay = 54,
        kSettings = 55,
        kDisplay = 56,
        kFreeCoin = 61,
        kHelp = 65,
        kDownload = 66,
        kMember = 68,
        kRankGauge = 76,
        kCoins = 77,  // to 80
        kUserLine = 81,
        kFirstVisit = 82,
        kSubTabs = 96,       // the row of the next four
        kRecordLists = 97,   // to 101
        kFriendLists = 107,  // and 111
        kWatchKinds = 113,   // 113, 115 and 117
        kRankings = 119,     // to 122
        kFriendQuestion = 131,
        kGameRequest = 136,
        kClock = 145,
        kNotice = 153,
        kLoading = 156,
        kRemoveQuestion = 159,
        kRankTest = 161,
        kGameAnswer = 164,
        kFriendAnswer = 165,
        kNoticeText = 173,
        kNoticeBar = 174,
        kQuitQuestion = 175,
        kVoteResult = 184,
        kAddFriend = 187,       // its search has the next one
        kDisplayOptions = 189,  // and 190
        kTitleQueue = 191,
        kTitleMatch = 192,
        kDeleteQuestion = 193,
        kMessage = 200
    };
    enum ShopTag {  // popups of profile and shop
        kGoldShop = 84,
        kExchangeQuestion = 88,
        kProfile = 89,
        kItem = 91,
        kRankItem = 92,
        kNicknameItem = 93,
        kBuyQuestion = 131,
        kRankReverse = kNotice,
        kFlagChoice = 163,
        kLuckyChance = 171,
        kCoupon = 179,
        kOwnDetails = 183,
        kAvatarEditor = 185,
        kAvatars = 186,
        kAnimals = 194
    };
    enum AdvertTag {
        kMakerLogo = 43,
        kAdvertChoice = 44,
        kGameTime = 45,
        kCoinAdvert = 46,
        kCouponAdvert = 48,
        kOffer = 195,
        kReview = 196
    };

    // Spare/Screens/Lobby.cpp
    enum class Panel { Alert, LongAlert, Question, Invitation, Notice, Certificate, SingleMenu, ComputerSetup };
    void ClosePanel(Panel panel);
    void callback_teammatchsend();
    void callback_friend_invitate_ok();
    void callback_friend_agree(bool accept);
    void callback_gamewithdrawal_ok();
    void callback_aldeaguk(int type);  // the rank test against that computer, without a question
    void callback_single_Jungsuck();
    void AL_SoundPlay(int index);  // two stones, half a second apart
    static bool CheckTodayFirst(int kind);
    void GameInstallCheck();
    static void onADPopupCallbackFnc(UI_PopupWindowBase* popup, int result, const std::vector<APP_ADVERT>& entries);
    void callback_lucky_ok();
    void callback_lucky_close();

private:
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
        Leaving = 100,
        RoomEntry = 101  // a room was asked for
    };
    enum { kMatch = 0, kWatch = 1, kRanks = 2, kRecords = 3, kFriends = 4 };  // tabs

    explicit CLobbyScene(const LOBBY_ENTRY& entry) : m_Entry(entry) {}

    // LobbyScene.cpp
    bool init() override;
    void Update(float seconds) override;
    bool TakesMessages() const override { return m_nState != Leaving && CScreen::TakesMessages(); }
    bool NeedsLine() const override { return m_nState >= ListWait && !m_bClosing; }
    void onKeyReleased(EventKeyboard::KeyCode, Event*) override;
    bool onTouchBegan(Touch*, Event*) override { return true; }
    void onTouchEnded(Touch*, Event*) override;
    void Step();
    void SetStep(State state);
    void AskForLists();
    void Last_DeaGuk_Chk();
    void CheckReturn();  // from the background
    void CreateRainBtn();

    // Layout.cpp
    void Make_Loading();
    void NextLoadStep();
    void Make_UI();
    void Make_UserInfo();
    void Class_Setting();  // how many users wait and play, by rank
    void ADTimerUpdate();
    void ShowRankChange();

    // Tabs.cpp
    void Make_Tabs();
    void Change_TabButton(int tab);
    void PressTab(int tab);
    void ChangeLowButton(bool show);
    void Make_CoinButton(int tab);
    void Make_BigButton(Txt text, std::function<void()> on_click, const char* file = "lobby/baduk_fight_bt_1.webp");
    void Make_DeleteButton(Txt text, std::function<void()> on_click);
    void Make_SubTabs(const SUB_TABS& spec);

    // Match.cpp
    void Make_MatchUI();
    void Change_MatchType(int type);
    void Waitting_Update(const USER_COUNTS& waiting, const USER_COUNTS& playing);
    void Make_RankGuage();
    void Make_MatchButton(bool on);
    void callback_automatchsend();
    void EndMatching();  // whenever the player turns to something else

    // Watch.cpp
    void UpdateWatchTab(int kind);
    void FollowGames();  // the open list, a minute after it was made
    void callback_watchsend();
    void EnterRoom(int room, bool watch);

    // Rankings.cpp
    bool OnRankingMessage(int id, MsgReader& body);
    bool OnTitleMessage(int id, MsgReader& body);
    void Make_RankTab();
    void UpdateStarRankTab(int tab);
    void ShowTitleMatch();
    void ShowTitleQueue(const TITLE_QUEUE& queue);

    // Records.cpp
    bool OnRecordMessage(int id, MsgReader& body);
    void Make_RecordTab();
    void UpdateGiboTab(int tab);
    void FollowRecords();  // that friends have sent: asks as FollowFriends does
    bool ShowsRecords(CMyGiboListView::Type type) const;
    void callback_giboview();
    void callback_mygibolistview_select();
    void callback_mygibolist_delete();
    void GoldMemberScrollUpdate();
    static void RecordLeftGames();  // called when no game of the server waits for him
    void OnGoldRecord(std::string_view sgf);

    // Friends.cpp
    bool OnFriendMessage(int id, MsgReader& body);
    void OnFriendLists(bool first) override;
    void Make_FriendTab();
    void UpdateFriendTab(bool blocked);
    void FollowFriends();  // asks how they are: at once when it is due, then every minute that they are shown
    void callback_friendtableview_delete();
    void callback_vs_friend(const MYFRIEND_REGIST_INFO& user);
    void AskAboutFriendRequest();
    static void AnswerFriendRequest(bool accept);
    void OnGameRequest(const S_FRIEND_MATCH_INFO& game);

    // Messages.cpp: one function a family of messages. True when it was one of them
    bool OnMessage(int id, MsgReader& body) override;
    void OnOwnRecord(const USER_RECORD& before) override;
    bool OnMatch() override;
    bool OnListMessage(int id, MsgReader& body);
    bool OnRoomMessage(int id, MsgReader& body);
    void UsersComplete();
    void RoomsComplete();
    void OnMatchRefused(int result);

    // Notices.cpp
    bool OnNoticeMessage(int id, MsgReader& body);
    bool OnAccountMessage(int id, MsgReader& body);
    void AskForPictures(int first);  // of the notice's banners: the first one that is missing
    void NoticeWithAD();             // asks for the notice of the day, once a login and day
    void ShowDayNotice(const std::string& text);
    void RemindOfMembership();  // when it ends soon
    void ShowServerNotice(const std::string& text) override;
    void CheckShutdown();
    void Welcome();                       // every frame: opens what waits, when no popup is open
    void NextWelcome(bool daily = true);  // after a notice or an offer: the daily offer, the lucky chance, or
    void AD_Check();                      // the choice of an animal, then the question for a review
    void AskForReview();
    std::string m_DayNotice;           // has come, and waits
    bool m_bReminds = false;           // of the membership, on a day without a notice
    std::function<void()> m_NextStep;  // of the welcome; waits behind the notice

    // Adverts.cpp
    bool OnAdvertMessage(int id, MsgReader& body);
    void Make_RewardButton();
    void PressFreeCoin();
    void callback_selectad();
    void callback_adcoin();
    void callback_adResetcoupon();
    void OfferFullView();
    void TodayRewardEvent();
    void ShowOffer(int kind);
    void onRewardADPopupCallbackFnc(int result);
    void MakeRewardRoulette();
    void OnWheelResult(const OPTION_MSG& answer);
    CRewardCouponGame m_Wheel;

    // Single.cpp
    void OpenSingleMenu();
    void AskToContinue(const std::string& name, Txt question, std::function<void()> go_on, std::function<void()> begin);
    void callback_single_AI();
    void callback_single_Two();
    void OpenComputerSetup();
    void OpenTogetherSetup();
    void LeaveToPlayAlone();
    void SceneAIGame(const AI_ENTRY& entry);

    // Profile.cpp
    bool OnProfileMessage(int id, MsgReader& body);
    void ShowMyInfo();
    void onBtnClickMyInfoCallbackFnc(int result);
    void ShowFlagChoice();
    void AskForOwnDetails();
    void ShowOwnDetails(const S_RES_USER_DETAILINFO& details);
    void CheckAnimal();  // whoever has none must choose one
    void ShowAvatars(bool has_person);
    void ShowAvatarEditor(bool first);
    void OnAvatarResult(int result);
    void PressLuckyChance();
    void OfferLuckyChance();
    void OfferRankReverse();
    void OnRankReverseResult(int result);
    S_AVATAR_INFO m_Avatar{};  // sent, and taken when the server agrees

    // Shop.cpp
    enum class Gain { Coin, CoinSpent, Gold };
    bool OnShopMessage(int id, MsgReader& body);
    void callback_exchange();
    void ShowStarExchange();
    void ShowFameShop();
    void BuyFameTitle(int title);  // 0..9: checks, asks, sends
    void ShowMemberShop(int page = 0, int grade = 0);
    void OnMemberResult(MsgReader& body, Txt done);
    void ShowItem(int page);
    void onBtnClickItemCallbackFnc(int result);
    void ShowRankItem();
    void ShowNicknameItem();
    void Make_CoinAnimation(Gain kind, int amount);

    // Purchase.cpp
    void ShowGoldShop();
    void onBtnClickShopCallbackFnc(int result);
    void BuyItem_Process();
    void Send_BuyItem();
    void OnPurchaseResult(bool credited);
    void MobileBillingPopup(Txt text);
    struct {
        bool due = true;                          // some may be open that this lobby has not reported
        size_t refused = 0;                       // so many stay open
        std::optional<PURCHASE_REPORT> reported;  // and not answered yet
    } m_Receipts;

    // Settings.cpp
    void ShowSettings();
    void ShowDisplayOptions();
    void ShowTimeSetup();
    void ShowHelp();
    void ShowFirstVisit();
    void ShowNotCertified();
    void OfferRankTest();

    // Confirm.cpp
    void Game_LogOut();
    void AskForUpdate();

    LOBBY_ENTRY m_Entry;  // a member is cleared once it has been used
    int m_nState = Start;
    CTimeDly m_StateTimer;
    int m_nLoadStep = 0;
    int m_nPicture = 0;          // of the notice's banners: asked for last
    bool m_bUnfinished = false;  // the server is asked whether a game was left open
    bool m_bClosing = false;     // the server has said that it closes
    bool m_bRain = false;        // the rain has its button
    bool m_bWatch = false;       // the room asked for is entered as a spectator

    int m_nTab = -1;
    Node* m_pTab = nullptr;  // holds all that belongs to the open tab
    Node* m_pTabRow = nullptr;
    bool m_bMatching = false;  // an opponent is being looked for
    int m_nMatchType = 0;      // how many ranks away he may be, 0..2
    Keep<Label> m_pCounts;     // all users, on the rank gauge
    CWatchListView m_WatchList;
    CRankListView m_RankList;
    CMyGiboListView m_RecordList;
    CFriendTable m_FriendTable;
    bool m_bRecordsDue = true;  // this lobby has not yet asked for the games that friends sent
    bool m_bFriendsDue = true;  // nor how they are
    CTimeDly m_RecordTimer, m_FriendTimer, m_WatchTimer, m_InstallTimer;
    CCoinStrip m_Coins;
    std::optional<TITLE_MATCH_INFO> m_TitleMatch;  // begun, not told yet
    int m_nTitleRoom = 0;                          // of the last one
    bool m_bTitleRoomListed = false;               // which the list may learn of later than this lobby
    CNoticeTicker m_Notices;
};
