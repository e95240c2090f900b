/*
 * Fills one scrolling list of recorded games and acts on taps in it. The type chosen in Create
 * decides the source, and TakeRows copies the entries into m_Rows. The list itself knows only a
 * count and comes back with an index for drawing and tapping, so m_Rows and that count have to
 * change together, as they do in Refresh. Loading, bookmarking and deleting go by the number kept
 * in the row, not by its position.
 */
#include "Scenes/Lobby/MyGiboListView.h"

#include "Scenes/Lobby/RecordRows.h"
#include "Scenes/Lobby/ServerRecords.h"
#include "State/ConfigInfo.h"
#include "UI/Messages.h"
#include "UI/SmallBoard.h"

static constexpr float kHeight = 550, kRowHeight = 186;

// Professional and gold member lists would also get g_RecodeManager here, so callers use this only
// for the lists read from a set: own, received and bookmarks.
CKestruneRecodeManager& CMyGiboListView::Records() const {
    if (m_nType == kBookmarks) return g_BookMarkRecodeManager;
    return m_nType == kReceived ? g_FRecodeManager : g_RecodeManager;
}

void CMyGiboListView::TakeRows() {
    m_Rows.clear();
    if (m_nType == kProfessional) {
        // The whole record is copied in, so a tap needs no loading, and number stays 0.
        for (const GIBOLIST_SET_2& game : Config().lobby.pro_records) m_Rows.push_back({ProRecord(game)});
    } else if (m_nType == kGoldMember) {
        for (const S_USERGIBO_INFO& entry : Config().lobby.gold_records)
            m_Rows.push_back({{GoldHeader(entry), {}}, entry.number});
    } else {
        Records().Refresh();
        // Counting down turns the order round: with three files, rows 0, 1 and 2 carry the numbers
        // 2, 1 and 0. Calls to the set therefore need the number and not the row's index.
        for (int i = Records().Get_TotalFileNum() - 1; i >= 0; --i) m_Rows.push_back({*Records().Get_List(i), i});
    }
}

void CMyGiboListView::Create(Node* screen, Node* parent, Type type) {
    m_pScreen = screen;
    m_nType = type;
    // Comes before Make_List, which takes its count from m_Rows and whose callbacks read them by
    // index.
    TakeRows();
    // The callbacks hold this, so the object must stay alive and in place for as long as the list
    // can call them.
    Make_List(parent, {.y = 10,
                       .height = kHeight,
                       .row_height = kRowHeight,
                       .tag = kList,
                       .count = static_cast<int>(m_Rows.size()),
                       .empty_text = Text(type == kProfessional ? Txt::NoProRecords
                                          : type == kReceived   ? Txt::NoReceivedRecords
                                                                : Txt::NoRecords),
                       .empty_picture = "lobby/my_gibo/gibolistback3.webp",
                       .empty_hint = Text(type == kOwn         ? Txt::OwnRecordsHint
                                          : type == kReceived  ? Txt::ReceivedRecordsHint
                                          : type == kBookmarks ? Txt::BookmarksHint
                                                               : Txt::None),
                       .make_row = [this](Node* row, int index) { Make_Row(row, index); },
                       .on_tap = [this](int index) { Click_Item(index); },
                       .highlight = type == kGoldMember ? "lobby/my_gibo/gold_member/gibo_kestrune_list_2.webp"
                                                        : "lobby/my_gibo/gibolistback1.webp"});
}

void CMyGiboListView::Refresh() {
    TakeRows();
    // The server's pages are only added below, so the choice stays valid.
    if (m_nType != kGoldMember) m_pList->selected = -1;
    m_pList->Reload(static_cast<int>(m_Rows.size()));
}

void CMyGiboListView::Make_Row(Node* row, int index) {
    const CGiboInfo& game = m_Rows[index].record.info;
    if (m_nType == kGoldMember) {
        Row_Ground(row, "lobby/my_gibo/gold_member/gibo_kestrune_list_1.webp");
        return Make_TextInfo_GoldMember(row, game, m_Rows[index].number);
    }
    Row_Ground(row, "lobby/my_gibo/gibolistback.webp");
    m_nType == kOwn ? Make_TextInfo_Normal(row, game) : Make_TextInfo_Friend(row, game);
    Make_SmallBoard(row, game.board, game.lines);
    if (m_nType == kOwn || m_nType == kReceived)
        Row_Button(
            row,
            {.file = "lobby/my_gibo/gibo_bookmark.webp", .x = 118, .y = -48, .tag = kBookmarkButton, .scale = 1.2f},
            [this, index] { callback_mygibo_bookmark(index); });
}

// A gold member's game leaves only its number in Config(), and a professional one is copied into
// m_Current. The others are read from their set, which can fail; then the choice is cleared with
// -1, so no row looks chosen without its game being loaded.
bool CMyGiboListView::Click_Item(int index) {
    const Row& row = m_Rows[index];
    bool loaded = true;
    if (m_nType == kGoldMember)
        Config().lobby.gold_record_number = row.number;
    else if (m_nType == kProfessional)
        g_RecodeManager.m_Current = row.record;
    else
        loaded = Records().Load_File(static_cast<int>(row.number));
    m_pList->Select(loaded ? index : -1);
    return loaded;
}

void CMyGiboListView::callback_mygibo_bookmark(int index) {
    enum { kCancel = 3, kSave = 4 };
    if (g_BookMarkRecodeManager.Get_TotalFileNum() >= BOOKMARKS_MAX) return Alarm_msg(m_pScreen, Txt::BookmarksFull, 2);
    // The game is loaded and chosen as by a tap on its row, and one that cannot be read is not
    // offered for saving.
    if (!Click_Item(index)) return;
    // Refuses boards from 9 lines up to one below FULL_BOARD; 8 lines or fewer pass, as does
    // FULL_BOARD itself.
    if (const int lines = m_Rows[index].record.info.lines; lines >= 9 && lines < FULL_BOARD)
        return Alarm_msg(m_pScreen, Txt::BookmarkNeedsFullBoard, 2);
    // The name is fetched before the question, so the answer depends neither on a row index nor on
    // this object, even if the rows are read again meanwhile.
    const std::string file = Records().GetReturnFileNamePlus(static_cast<int>(m_Rows[index].number));
    Show_Message(m_pScreen, {.text = Txt::AskBookmark,
                             .buttons = {{Txt::SaveBookmark, kSave}, {Txt::Cancel, kCancel}},
                             .tag = kBookmarkQuestion,
                             .on_result = [screen = m_pScreen, file](int result) {
                                 if (result == kSave && !g_BookMarkRecodeManager.Save_FilePlus(file))
                                     Alarm_msg(screen, Txt::GameNotSaved);
                             }});
}

// The number is used as an index into the bookmarks, so this fits only a list of type kBookmarks.
// Refresh follows because a deletion can shift the numbers of the remaining rows.
void CMyGiboListView::DeleteSelected() {
    if (SelectedRow() < 0) return;
    g_BookMarkRecodeManager.Delete_OneFile(static_cast<int>(m_Rows[SelectedRow()].number));
    Refresh();
}

float CMyGiboListView::MaxScrollSizeY() const { return kRowHeight * static_cast<float>(m_Rows.size()); }

// Five rows are 930 high, so the end is reached from a scroll of 379 on (379 + 550 = 929). Two
// rows, 372 high, fit into the view and are at their end without scrolling. The 1 lets a scroll
// that stops just short still count.
bool CMyGiboListView::IsAtEnd() const { return scroll() + kHeight >= MaxScrollSizeY() - 1; }
