/*
 * Shows the spectators of a game in a scrolling list, with rank, name and record in each row.
 * create() opens it with an empty list, and the server's answer makes OnMessage() call Show()
 * again with the real one. Show() sorts the entries, replaces the old list and renews the title,
 * so it can be called any number of times.
 */
#include "Popups/Game/WatcherList.h"

#include <algorithm>

#include "Net/MessageIds.h"
#include "Net/MsgReader.h"
#include "Services/Texts.h"
#include "State/Rank.h"
#include "UI/ScrollList.h"

static constexpr int kList = 100;

CUI_Watcher_List* CUI_Watcher_List::create() {
    auto* popup = Autoreleased(new CUI_Watcher_List);
    popup->m_nCloseTag = 1;
    popup->Show({});
    return popup;
}

bool CUI_Watcher_List::OnMessage(int id, MsgReader& body) {
    if (id != MSG_VIEWER_LIST_RES) return false;
    int32_t count = 0;
    std::vector<S_ROOM_VIEWER_INFO> watchers;
    // The count comes first in the body and tells how many entries to read. If either read fails,
    // the list on show stays, yet the message still counts as handled.
    if (body.Take(count) && body.Take(watchers, count)) Show(std::move(watchers));
    return true;
}

static void MakeRow(Node* row, const S_ROOM_VIEWER_INFO& watcher) {
    // kX is the middle of a row, half the list's width of 610; the texts are placed relative to
    // it.
    static constexpr float kX = 305, kY = 42;
    const bool english = NationCode() == ENGLISH;
    Make_Sprite(row, {.file = "popup/watcher_list_bar.webp", .x = kX, .y = 40, .origin = Origin::Parent});
    Make_TextTTF(row, {.text = RankText(watcher.rank),
                       .x = kX - 244,
                       .y = kY,
                       .z = 1,
                       .size = 28,
                       .color = IsDan(watcher.rank) ? Rgb{255, 127, 40} : Rgb{255, 255, 0},
                       .origin = Origin::Parent});
    Make_TextTTF(row, {.text = GetUtf8_MaxString(Str(watcher.nickname), 7, true),
                       .x = kX - 48,
                       .y = kY,
                       .z = 1,
                       .size = 28,
                       .origin = Origin::Parent});
    // In English the wins go on a second line, elsewhere they follow the games after a space.
    Make_TextTTF(row, {.text = std::to_string(watcher.games) + Text(Txt::GamesUnit) + (english ? "\n" : " ") +
                               std::to_string(watcher.wins) + Text(Txt::Won),
                       .x = kX + 186,
                       .y = kY,
                       .z = 1,
                       .size = english || watcher.games > 9999 ? 24 : 22,
                       .color = {200, 200, 200},
                       .origin = Origin::Parent});
}

void CUI_Watcher_List::Show(std::vector<S_ROOM_VIEWER_INFO> watchers) {
    // The sort is stable, so spectators of equal strength stay in the order the server sent.
    std::stable_sort(watchers.begin(), watchers.end(),
                     [](const auto& a, const auto& b) { return Rank_Strength(a.rank) > Rank_Strength(b.rank); });
    // The old list has to go first, or the new one would lie over it under the same tag. On the
    // first call there is none.
    Safe_RemoveChildTag(m_pContentLayer, {kList});
    const int count = static_cast<int>(watchers.size());
    const std::string title = Text(Txt::Spectators) + " : " + std::to_string(count);
    MakeFrame({.frame = 2, .title = title, .title_size = 36});
    // make_row holds its own copy of the entries, since the parameter ends with this call and rows
    // may be made later, on scrolling. count is the size of that same vector, which keeps index in
    // range.
    CScrollList::create(m_pContentLayer,
                        {.y = 40,
                         .width = 610,
                         .height = 590,
                         .row_height = 80,
                         .z = 2,
                         .tag = kList,
                         .count = count,
                         .make_row = [watchers](Node* row, int index) { MakeRow(row, watchers[index]); }});
}
