#include "Scenes/Lobby/LobbyScene.h"
#include "Services/Requests.h"
#include "Services/Texts.h"
#include "UI/Rows.h"

// The list of a kind, as the rooms are now
void CLobbyScene::UpdateWatchTab(int kind) {
    if (kind < 0 || kind > 2) kind = 0;
    LOBBY_STATE& lobby = Config().lobby;
    const bool same = std::exchange(lobby.sub_tab, kind) == kind;
    const int size = ByNation(36, 32, 32, 32);
    const auto tab = [size](const char* side, float x, int tag, Txt text) {
        const std::string picture = std::string("lobby/my_watch/watch_top_") + side;
        return TAB{.x = x,
                   .tag = tag,
                   .on = picture + "2.webp",
                   .off = picture + "1_disable.webp",
                   .text = text,
                   .ink = kRiverInk,
                   .outline = {50, 91, 111},
                   .size = size};
    };
    if (!m_pTab->child(kWatchKinds))
        Make_TabRow(m_pTab,
                    {.tabs = {tab("left", -223, 113, Txt::WatchNineDan), tab("center", 0, 115, Txt::WatchPopular),
                              tab("right", 223, 117, Txt::WatchMyLevel)},
                     .open = kind,
                     .on_open = [this](int kind) { UpdateWatchTab(kind); },
                     .refresh = true,
                     .y = -310,
                     .tag = kWatchKinds});
    m_WatchList.Create(m_pTab, kind);
    if (m_Entry.restore_watch && same) m_WatchList.SetOffset(lobby.watch_scroll);
}

void CLobbyScene::callback_watchsend() {
    Config().lobby.watch_scroll = m_WatchList.scroll();
    EnterRoom(m_WatchList.SelectedRoom(), true);
}

void CLobbyScene::EnterRoom(int room, bool watch) {
    if (room < 0) return;
    Send_EnterRoom(room);
    m_bWatch = watch;
    m_nState = RoomEntry;
}
