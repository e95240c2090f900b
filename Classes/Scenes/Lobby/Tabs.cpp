/*
 * Builds the row of tabs and exchanges the page below it. A press runs through PressTab, which can
 * refuse it, to Change_TabButton, which closes the old tab, makes a fresh page node and lets the
 * new tab fill it; ChangeLowButton then adds the purse and the small buttons. m_nTab and m_pPage
 * hold what is open, and Config().lobby remembers the tab beyond this scene. What hangs on the
 * page goes with it, but what hangs on the lobby has to be removed separately.
 */
#include "Engine/Director.h"
#include "Scenes/Lobby/LobbyScene.h"
#include "Services/Requests.h"
#include "Services/Sounds.h"
#include "Services/Texts.h"
#include "UI/Rows.h"

void CLobbyScene::Make_Tabs() {
    const int size = ByNation(40, 32, 28, 28);
    // The tabs stand 141 apart around the middle, from -282 to 282. Get_Position lists the same
    // places by tag, so a tab that is moved here must be moved there too.
    m_pTabRow = Make_TabRow(
        this, {.tabs = {{.x = -282,
                         .tag = kMatchTab,
                         .on = "lobby/tab_match2.webp",
                         .off = "lobby/tab_match1.webp",
                         .text = Txt::MatchTab,
                         .ink = kClayInk,
                         .outline = {122, 56, 52},
                         .size = size},
                        {.x = -141,
                         .tag = kWatchTab,
                         .on = "lobby/tab_watch2.webp",
                         .off = "lobby/tab_watch1.webp",
                         .text = Txt::WatchTab,
                         .ink = kRiverInk,
                         .outline = {50, 91, 111},
                         .size = size},
                        {.x = 0, .tag = kRankTab, .on = "lobby/tab_ranking2.webp", .off = "lobby/tab_ranking1.webp"},
                        {.x = 141,
                         .tag = kRecordTab,
                         .on = "lobby/tab_gibo2.webp",
                         .off = "lobby/tab_gibo1.webp",
                         .text = Txt::RecordsTab,
                         .ink = kMossInk,
                         .outline = {58, 122, 64},
                         .size = size},
                        {.x = 282,
                         .tag = kFriendTab,
                         .on = "lobby/tab_friend2.webp",
                         .off = "lobby/tab_friend1.webp",
                         .text = Txt::FriendsTab,
                         .ink = kOchreInk,
                         .outline = {152, 90, 2},
                         .size = size}},
               .open = Config().lobby.tab,
               .on_open = [this](int tab) { PressTab(tab); },
               .y = -432});
}

void CLobbyScene::PressTab(int tab) {
    if (tab == kFriends && !Config().login.friends_enabled) {
        // The press is refused, so the row is set back to m_nTab, the tab whose page is still on
        // the screen.
        Open_Tab(m_pTabRow, m_nTab);
        Director::get().messageBox(Text(Txt::FriendsUnavailable), Text(Txt::Notice));
        return;
    }
    // A list's scroll position is restored after another screen, but not after another tab.
    if (tab != kRecords) m_Entry.restore_records = false;
    if (tab != kWatch) m_Entry.restore_watch = false;
    Change_TabButton(tab);
}

void CLobbyScene::Change_TabButton(int tab) {
    // A press on the open tab changes nothing: its page is not built again and a running search
    // goes on.
    if (tab == m_nTab) return;
    m_Match.EndMatching();
    m_nTab = tab;
    m_nState = Users;
    LobbyState& lobby = Config().lobby;
    // std::exchange stores the new tab and returns the one remembered before. If they are equal,
    // as when the lobby comes back to the remembered tab, the sub-tab is kept; a move from tab 1
    // to tab 3 sets it to 0.
    if (std::exchange(lobby.tab, tab) != tab) lobby.sub_tab = 0;

    // The tabs close before the page is removed, while the nodes they work with still exist.
    for (CLobbyTab* one : m_Tabs) one->Close();
    if (m_pPage) m_pPage->removeFromParent();
    m_pPage = Node::create();
    m_pPage->setName("tab");
    add(m_pPage, 1);
    // Indexed by the tab's number, as m_Tabs is, so a new or moved tab needs its picture in the
    // same position.
    static constexpr const char* kPictures[] = {"", "lobby/baduk_ui_bg2.webp", "lobby/baduk_ui_bg5.jpg",
                                                "lobby/baduk_ui_bg3.webp", "lobby/baduk_ui_bg4.webp"};
    Make_Sprite(m_pPage, {.file = kPictures[tab], .tag = kTabPicture});
    m_Tabs[tab]->Open(m_pPage);
    ChangeLowButton(tab != kRanks);
}

// Makes the purse and the tab's small buttons: those beside the big one, and Help and Membership with the adverts
// between them.
void CLobbyScene::ChangeLowButton(bool show) {
    Make_CoinButton(m_nTab);
    // The star help hangs on the lobby and would survive the change of page, so it is taken away
    // at each change, before the rankings add it anew.
    Safe_RemoveChildTag(this, {kStarHelp});
    // Without the small buttons the page has no Help button either, which is why this path
    // supplies one of its own.
    if (!show) return Make_StarHelp();
    m_Adverts.Make_RewardButton();
    struct LowButton {
        int tag;
        const char* picture;
        Txt text;
        float x, y;
        Rgb color;
        std::function<void()> open;
    };
    // If the server knows a newer protocol, the update button takes the place of Help at (-190,
    // 550): with version 7 here, 8 on the server shows it, and 7 keeps Help.
    const bool update = Config().server.newest_version > PROTOCOL_VERSION;
    const LowButton buttons[] = {
        {kMyInfo, "lobby/myinfo_btn3.webp", Txt::MyInfoButton, -295, 395, kWhite, [this] { m_Profile.ShowMyInfo(); }},
        {kSinglePlay, "lobby/ai_btn1.webp", Txt::SoloButton, -190, 395, kWhite, [this] { m_Solo.OpenSingleMenu(); }},
        {kDisplay, "lobby/setup_btn1.webp", Txt::DisplayButton, 190, 395, kWhite,
         [this] { m_Options.ShowDisplayOptions(); }},
        {kSettings, "lobby/setup_btn3.webp", Txt::SettingsButton, 295, 395, kWhite,
         [this] { m_Options.ShowSettings(); }},
        update ? LowButton{kDownload, "lobby/download_bt_1.webp", Txt::UpdateButton, -190, 550, kBlack,
                           [this] { AskForUpdate(); }}
               : LowButton{kHelp, "lobby/gamehelp_bt_1.webp", Txt::HelpButton, -190, 550, kBlack,
                           [this] { m_Options.ShowHelp(); }},
        {kMember, "lobby/member_join_bt_1.webp", Txt::MemberButton, 190, 550, kWhite,
         [this] { m_Shop.ShowMemberShop(); }}};
    // The handler copies `open`, because this array is gone by the time of the first click. The
    // buttons hang on the page, so they need no removal when the tab changes.
    for (const LowButton& button : buttons)
        Make_Button(m_pPage, {.file = button.picture,
                              .text = button.text,
                              .on_click =
                                  [open = button.open](int) {
                                      My_PlaySound(kClick);
                                      open();
                                  },
                              .x = button.x,
                              .y = button.y,
                              .z = 6,
                              .tag = button.tag,
                              .size = 20,
                              .color = button.color,
                              .dy = 38});
}

// The rankings fill the screen down to its edge, so their help stands beside the logo.
void CLobbyScene::Make_StarHelp() {
    const auto open = [this](int) {
        My_PlaySound(kClick);
        m_Options.ShowStarHelp();
    };
    Make_Button(this, {.file = "lobby/gamehelp_bt_1.webp",
                       .text = Txt::HelpButton,
                       .on_click = open,
                       .x = -300,
                       .y = -588,
                       .z = 6,
                       .tag = kStarHelp,
                       .size = 20,
                       .color = kBlack,
                       .dy = 38,
                       .scale = 0.75f});
}

void CLobbyScene::Make_CoinButton(int tab) {
    // The purse belongs to the lobby and not to the page, so the rankings, which show none, must
    // remove it explicitly.
    if (tab == kRanks) return m_Coins.Remove();
    m_Coins.Create(this, {.tag = kCoins,
                          .form = CoinForm::Lobby,
                          .on_coin = [this] { m_Shop.callback_exchange(); },
                          .on_gold = Send_GoldShop});
}
