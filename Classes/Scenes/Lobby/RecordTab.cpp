/*
 * Runs the lobby tab from which recorded games are chosen, replayed and deleted. UpdateGiboTab
 * opens one of the lists and builds the controls that fit it, and ShowUses keeps the buttons in
 * step with the choice. Games on the device are replayed at once, but a game kept by the server is
 * requested first and opened by OnGoldRecord when its moves arrive. Config().lobby holds the sub
 * tab, the scroll position and the server lists, so they outlast this tab. Messages update the
 * stored data first and refresh the list only if it is the one on screen.
 */
#include <algorithm>

#include "GameLogic/UnfinishedGame.h"
#include "Net/SocketMng.h"
#include "Scenes/Lobby/LobbyScene.h"
#include "Scenes/Lobby/ServerRecords.h"
#include "Services/Requests.h"
#include "UI/Messages.h"
#include "UI/Parts.h"

using List = CMyGiboListView;

static constexpr double kAskEvery = 60;  // seconds between two questions for games from friends

// ---- the tab ----

void CRecordTab::Make() {
    Make_BigButton(Txt::Replay, [this] { callback_giboview(); });
    m_RecordList.on_choice = [this] { ShowUses(); };
    UpdateGiboTab(Config().lobby.sub_tab);
    // This has to follow UpdateGiboTab, which creates the list that is scrolled. The exchange
    // clears the wish, so the position saved before a replay is restored once.
    if (std::exchange(m_Lobby.m_Entry.restore_records, false)) m_RecordList.SetOffset(Config().lobby.record_scroll);
    // Asks only while there are none; the answer is stored in OnMessage.
    if (Config().lobby.pro_records.empty()) Send(MSG_PRO_GIBO_REQ, int32_t{0});
}

void CRecordTab::UpdateGiboTab(int tab) {
    static constexpr Txt kNames[] = {Txt::OwnRecordsTab, Txt::ProRecordsTab, Txt::ReceivedRecordsTab, Txt::BookmarksTab,
                                     Txt::ServerRecordsTab};
    const bool gold = Config().own.member_grade == MEMBER_GOLD;
    std::vector<Txt> texts;
    // Positions on screen differ from the numbers of the lists. changeGiboTabIndex translates a
    // position both to its name here and to its List::Type below, so kNames has to keep the order
    // of that enum.
    for (int i = 0; i < (gold ? 5 : 4); ++i) texts.push_back(kNames[changeGiboTabIndex(i)]);
    // A stored tab may no longer exist: 4 is valid with the five tabs of a gold member, but falls
    // back to 0 when there are four.
    if (tab < 0 || tab >= std::ssize(texts)) tab = 0;
    Config().lobby.sub_tab = tab;
    const std::string pictures = gold ? "lobby/my_gibo/gold_member/gold_gibo_top_%s" : "lobby/my_gibo/gibo_top_%s";
    Make_SubTabs({.texts = texts,
                  .open = tab,
                  .on_open = [this](int index) { UpdateGiboTab(index); },
                  .step = gold ? 134.f : 168.f,
                  .tag = kRecordLists,
                  .on = pictures + "2.webp",
                  .off = pictures + "1_disable.webp",
                  .ink = kMossInk,
                  .outline = {58, 122, 64},
                  .size = gold ? 24 : 28});

    const auto type = static_cast<List::Type>(changeGiboTabIndex(tab));
    m_RecordList.Create(&m_Lobby, m_pTab, type);
    // The tab's node stays when the list changes, so nodes with these tags are taken off before
    // the controls for the new list are made.
    Remove_Tags(m_pTab, kMakerLogo, kCouponAdvert);
    if (type == List::kOwn || type == List::kBookmarks)
        Make_DeleteButton(type == List::kOwn ? Txt::DeleteAll : Txt::DeleteOne,
                          [this] { callback_mygibolist_delete(); });
    // Comes after the delete button is made, since it sets that button's state too.
    ShowUses();
    m_Lobby.m_Adverts.Make_RewardButton();
    Follow();
}

void CRecordTab::Follow() {
    // records_unkept is set when a received game could not be saved. Asking goes on only while it
    // is clear, or the same failure could return every minute.
    if (!ShowsRecords(List::kReceived) || Config().lobby.records_unkept) return;
    // The flag is tested first, so the first question does not depend on a timer that has not been
    // started.
    if (!m_bRecordsDue && !m_RecordTimer.Check_Time_Over(kAskEvery)) return;
    m_bRecordsDue = false;
    m_RecordTimer.Start_Time();
    Send(MSG_RECV_GIBO_REQ, int32_t{0});
}

bool CRecordTab::ShowsRecords(List::Type type) const { return IsOpen() && m_RecordList.type() == type; }

bool CRecordTab::CanDelete() const { return ShowsRecords(List::kOwn) || ShowsRecords(List::kBookmarks); }

// Among the games that the server keeps, the last one replayed stays chosen, even if no row shows it.
bool CRecordTab::HasChoice() const {
    // Games of the server are chosen by number, with a negative one for no choice; the other lists
    // go by the selected row.
    return ShowsRecords(List::kGoldMember) ? Config().lobby.gold_record_number >= 0 : m_RecordList.SelectedRow() >= 0;
}

void CRecordTab::ShowUses() {
    ShowUse(kBigButton, HasChoice());
    // Deleting in the user's own list removes all games, so it needs a list that is not empty
    // rather than a choice.
    ShowUse(kDeleteButton, ShowsRecords(List::kOwn) ? !m_RecordList.IsEmpty() : HasChoice());
}

void CRecordTab::callback_giboview() {
    // Checked again here, so a tap without a choice gets a message. A server game has only its
    // header on the device, so its moves are fetched before the replay can start.
    if (!HasChoice())
        Alarm_msg(&m_Lobby, Txt::SelectRecordFirst, 2.5f);
    else if (ShowsRecords(List::kGoldMember))
        Send(MSG_GOLD_GIBO_REQ, GOLD_GIBO_REQ{Config().lobby.gold_record_number, {}});
    else
        callback_mygibolistview_select();
}

void CRecordTab::callback_mygibolistview_select() {
    // The position is read while the list still exists, before the lobby is left, and Make
    // restores it on the return.
    Config().lobby.record_scroll = m_RecordList.scroll();
    m_Lobby.Leave();
    ShowReplay();
}

void CRecordTab::callback_mygibolist_delete() {
    enum { kCancel = 3, kDelete = 4 };
    // Settled when the question is asked and captured by the answer, so the text the user agreed
    // to and the deletion always match.
    const bool one = ShowsRecords(List::kBookmarks);
    if (one && !HasChoice()) return Alarm_msg(&m_Lobby, Txt::SelectRecordFirst, 2.5f);
    if (!one && m_RecordList.IsEmpty()) return Alarm_msg(&m_Lobby, Txt::NoRecords, 2.5f);
    Show_Message(&m_Lobby, {.text = one ? Txt::AskDeleteBookmark : Txt::AskDeleteRecords,
                            .buttons = {{Txt::Delete, kDelete}, {Txt::Cancel, kCancel}},
                            .tag = kDeleteQuestion,
                            .on_result = [this, one](int result) {
                                if (result != kDelete) return;
                                if (one) return m_RecordList.DeleteSelected();
                                // The files go first, then the list is read again.
                                g_RecodeManager.Delete_FileAll();
                                m_RecordList.Refresh();
                            }});
}

// Asks for the next page when the user has scrolled to the end of a full one.
void CRecordTab::GoldMemberScrollUpdate() {
    LobbyState& lobby = Config().lobby;
    // gold_page_count is the size of the last page. A page shorter than RECORD_PAGE was the last
    // one, so nothing more is asked for.
    if (!ShowsRecords(List::kGoldMember) || lobby.gold_page_count != RECORD_PAGE || !m_RecordList.IsAtEnd()) return;
    // Zero blocks further requests while the user stays at the end of the list, until TakeGoldPage
    // stores the count of the new page.
    lobby.gold_page_count = 0;
    Send_GoldPage(lobby.gold_page + 1);
}

// Makes records of the games that were left behind: unfinished ones that cannot be continued, and finished ones that
// nobody has decided to save or drop.
void CRecordTab::RecordLeftGames() {
    const CGameNetworkInfo& account = Account();
    // A game that still loads can be continued and stays where it is; only those that fail to load
    // are moved to the records. The two names in the next loop are moved without this test.
    for (const std::string& name : {account.RecordsName(), account.PairGameName()})
        if (!CUnfinishedGame().Load(name)) CUnfinishedGame::MoveTo(g_FRecodeManager, name);
    for (const std::string& name : {account.RankTestName(), account.WatchedGameName()})
        CUnfinishedGame::MoveTo(g_FRecodeManager, name);
    // The room game goes to the manager of the user's own records, the others above to the one
    // that also holds received games.
    CUnfinishedGame::MoveTo(g_RecodeManager, account.RoomGameName());
}

// ---- messages ----

void CRecordTab::OnGoldRecord(std::string_view sgf) {
    if (!ShowsRecords(List::kGoldMember)) return;  // the user has opened another list
    const LobbyState& lobby = Config().lobby;
    for (const S_USERGIBO_INFO& entry : lobby.gold_records) {
        // The list entry supplies the header and the message the moves. If the chosen number is no
        // longer in the list, nothing opens.
        if (entry.number != lobby.gold_record_number) continue;
        // The record is in place before the call that leaves the lobby and shows the replay.
        g_RecodeManager.m_Current = GoldRecord(entry, sgf);
        return callback_mygibolistview_select();
    }
}

bool CRecordTab::OnMessage(int id, MsgReader& body) {
    LobbyState& lobby = Config().lobby;
    int32_t count = 0;
    std::vector<GIBOLIST_SET_2> games;
    switch (id) {
        case MSG_PRO_GIBO_NTF:
        case MSG_PRO_GIBO_RES:
            if (!body.Take(count) || !body.Take(games, count)) return true;
            // An answer with a count outside 1 to RECORD_PAGE leaves the stored games as they are.
            // The notice has no such limit and may empty the list.
            if (id == MSG_PRO_GIBO_RES && (count < 1 || count > RECORD_PAGE)) return true;
            lobby.pro_records = std::move(games);
            if (ShowsRecords(List::kProfessional)) m_RecordList.Refresh();
            return true;
        case MSG_RECV_GIBO_RES:
            // `count` is used here for the number of files before saving. Comparing it afterwards
            // also catches games saved before another one failed, and spares a refresh when
            // nothing was added.
            count = g_FRecodeManager.Get_TotalFileNum();
            if (!TakeReceivedRecords(body)) Alarm_msg(TopLayer(&m_Lobby), Txt::GameNotSaved);
            if (ShowsRecords(List::kReceived) && g_FRecodeManager.Get_TotalFileNum() != count) m_RecordList.Refresh();
            return true;
        case MSG_GOLD_GIBO_LIST_RES:
            TakeGoldPage(body);
            if (ShowsRecords(List::kGoldMember)) m_RecordList.Refresh();
            return true;
        case MSG_GOLD_GIBO_RES: {
            GOLD_GIBO_HEAD head;
            // sgf is a view that owns no bytes, so it is used at once, while the message is still
            // there.
            if (std::string_view sgf; body.Take(head) && body.TakeBytes(sgf, head.length)) OnGoldRecord(sgf);
            return true;
        }
        default: return false;
    }
}
