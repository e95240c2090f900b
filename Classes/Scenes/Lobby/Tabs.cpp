#include "Engine/Director.h"
#include "Scenes/Lobby/LobbyScene.h"
#include "Services/Requests.h"
#include "Services/Sounds.h"
#include "Services/Texts.h"
#include "UI/Rows.h"

void CLobbyScene::Make_Tabs() {
    const int size = ByNation(40, 32, 32, 28);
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
        Open_Tab(m_pTabRow, m_nTab);
        Director::get().messageBox(Text(Txt::FriendsUnavailable), Text(Txt::Notice));
        return;
    }
    // A place in a list is kept for those who come back from another screen, not for those who walk around here.
    if (tab != kRecords) m_Entry.restore_records = false;
    if (tab != kWatch) m_Entry.restore_watch = false;
    Change_TabButton(tab);
}

void CLobbyScene::Change_TabButton(int tab) {
    if (tab == m_nTab) return;
    EndMatching();
    m_nTab = tab;
    m_nState = Users;
    LOBBY_STATE& lobby = Config().lobby;
    if (std::exchange(lobby.tab, tab) != tab) lobby.sub_tab = 0;

    if (m_pTab) m_pTab->removeFromParent();
    m_pTab = Node::create();
    m_pTab->setName("tab");
    add(m_pTab, 1);
    static constexpr const char* kPictures[] = {"", "lobby/baduk_ui_bg2.webp", "lobby/baduk_ui_bg5.jpg",
                                                "lobby/baduk_ui_bg3.webp", "lobby/baduk_ui_bg4.webp"};
    Make_Sprite(m_pTab, {.file = kPictures[tab], .tag = kTabPicture});
    ChangeLowButton(tab != kRanks);
    switch (tab) {
        case kMatch:
            Make_MatchUI();
            Make_RankGuage();
            Class_Setting();
            Make_MatchButton(false);
            break;
        case kWatch:
            Make_BigButton(Txt::Watch, [this] { callback_watchsend(); });
            UpdateWatchTab(lobby.sub_tab);
            if (std::exchange(m_Entry.restore_watch, false)) m_WatchList.SetOffset(lobby.watch_scroll);
            break;
        case kRanks: Make_RankTab(); break;
        case kRecords: Make_RecordTab(); break;
        case kFriends: Make_FriendTab(); break;
        default: break;
    }
}

static void Make_TabButton(Node* tab, ButtonSpec spec, std::function<void()> on_click) {
    spec.on_click = [on_click = std::move(on_click)](int) {
        My_PlaySound(kClick);
        on_click();
    };
    spec.z = 4;
    spec.size = 36;
    spec.outline_width = 2;
    Make_Button(tab, spec);
}

void CLobbyScene::Make_BigButton(Txt text, std::function<void()> on_click, const char* file) {
    Make_TabButton(m_pTab, {.file = file, .text = text, .y = 395, .tag = kBigButton}, std::move(on_click));
}

void CLobbyScene::Make_DeleteButton(Txt text, std::function<void()> on_click) {
    Make_TabButton(m_pTab, {.file = "lobby/button_friend_delete1.webp", .text = text, .y = 550, .tag = kDeleteButton},
                   std::move(on_click));
}

void CLobbyScene::Make_SubTabs(const SUB_TABS& spec) {
    TabSpec row{.open = spec.open, .on_open = spec.on_open, .refresh = true, .y = -310, .tag = kSubTabs};
    const int last = static_cast<int>(spec.texts.size()) - 1;
    for (int i = 0; i <= last; ++i) {
        const char* side = i == 0 ? "left" : i == last ? "right" : "center";
        row.tabs.push_back({.x = spec.step * static_cast<float>(2 * i - last) / 2,
                            .tag = spec.tag + i * spec.tag_step,
                            .on = FillText(spec.on, {side}),
                            .off = FillText(spec.off, {side}),
                            .text = spec.texts[i],
                            .ink = spec.ink,
                            .outline = spec.outline,
                            .size = spec.size + ByNation(4, 0, 0, 0)});
    }
    Safe_RemoveChildTag(m_pTab, {kSubTabs});
    Make_TabRow(m_pTab, row);
}

// The buttons beside the big one and beside the purse. They go with the tab.
void CLobbyScene::ChangeLowButton(bool show) {
    Make_CoinButton(m_nTab);
    if (!show) return;
    Make_RewardButton();
    struct LOW_BUTTON {
        int tag;
        const char* picture;
        Txt text;
        float x, y;
        Rgb color;
        std::function<void()> open;
    };
    const bool update = Config().server.newest_version > PROTOCOL_VERSION;
    const LOW_BUTTON buttons[] = {
        {kMyInfo, "lobby/myinfo_btn3.webp", Txt::MyInfoButton, -295, 395, kWhite, [this] { ShowMyInfo(); }},
        {kSinglePlay, "lobby/ai_btn1.webp", Txt::SoloButton, -190, 395, kWhite, [this] { OpenSingleMenu(); }},
        {kDisplay, "lobby/setup_btn1.webp", Txt::DisplayButton, 190, 395, kWhite, [this] { ShowDisplayOptions(); }},
        {kSettings, "lobby/setup_btn3.webp", Txt::SettingsButton, 295, 395, kWhite, [this] { ShowSettings(); }},
        update
            ? LOW_BUTTON{kDownload, "lobby/download_bt_1.webp", Txt::UpdateButton, -190, 550, kBlack,
                         [this] { AskForUpdate(); }}
            : LOW_BUTTON{kHelp, "lobby/gamehelp_bt_1.webp", Txt::HelpButton, -190, 550, kBlack, [this] { ShowHelp(); }},
        {kMember, "lobby/member_join_bt_1.webp", Txt::MemberButton, 190, 550, kWhite, [this] { ShowMemberShop(); }}};
    for (const LOW_BUTTON& button : buttons)
        Make_Button(m_pTab, {.file = button.picture,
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

void CLobbyScene::Make_CoinButton(int tab) {
    if (tab == kRanks) return m_Coins.Remove();
    m_Coins.Create(
        this,
        {.tag = kCoins, .form = CoinForm::Lobby, .on_coin = [this] { callback_exchange(); }, .on_gold = Send_GoldShop});
}
