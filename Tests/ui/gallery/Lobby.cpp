/*
 * Fills the lobby's popups, rankings, records and friend list with made-up rows and has each one
 * looked at through Show(). ShowLobbyLists() is the way in: it keeps a copy of the lobby state,
 * runs the groups one after the other and puts the copy back, so that the rows made here don't
 * reach later families. The views read their rows from Config().lobby and Rankers(), so these are
 * filled before a view is created.
 */
#include "../../LobbyData.h"
#include "Gallery.h"
#include "Popups/Friends/FriendSearch.h"
#include "Popups/Friends/TitleMatch.h"
#include "Scenes/Lobby/FriendTable.h"
#include "Scenes/Lobby/MyGiboListView.h"
#include "Scenes/Lobby/RankListView.h"
#include "Scenes/Lobby/RecordRows.h"
#include "Scenes/Lobby/ServerRecords.h"
#include "Spare/Popups/WinEvent.h"
#include "State/ConfigInfo.h"
#include "UI/SmallBoard.h"

static void ShowSearch() {
    using Add = CUI_Resist_Friend;
    // The plus turns the enum values into int, so that the list has one type together with 0. 0
    // stands for the popup as it opens, with no button pressed.
    for (const int button : {0, +Add::kAdd, +Add::kBlock, +Add::kMorePlaces})
        Show("lobby_add_friend_" + std::to_string(button), [button](Layer* layer) {
            Add* popup = Add::create();
            popup->showPopup(layer);
            // The text fields are two levels down, children of the popup's own children. They are
            // filled before the press, so that the button finds a name.
            for (Node* content : popup->children())
                for (Node* node : content->children())
                    if (auto* field = dynamic_cast<TextField*>(node)) field->setString(LongName());
            if (button) popup->OnPress(button);
        });
    Show("lobby_search", [](Layer* layer) {
        S_SEARCH_USER_INFO user{};
        Put(user.nickname, LongName());
        user.rank = 18;
        auto* popup = CUI_Register_Search::create();
        popup->UpdateSeachUser(std::vector(6, user));
        popup->showPopup(layer);
    });
}

static void ShowTitles() {
    Show("lobby_title_match", [](Layer* layer) {
        TITLE_MATCH_INFO match{};
        Put(match.name_1, LongName());
        Put(match.name_2, LongName());
        match.title = 9;
        match.defences = 12;
        match.games_1 = match.wins_1 = match.games_2 = match.wins_2 = 12345;
        CUI_TitleMatchPopup::create(match)->showPopup(layer);
    });
    Show("lobby_title_queue", [](Layer* layer) {
        // Four places get a name below; the fifth stays blank, so that a free place is seen as
        // well.
        TITLE_RESERVE places[5] = {
            {"", 109, 3, 0, {}}, {"", 109, 0, 0, {}}, {"", 18, 0, 0, {}}, {"", 109, 5, 4, {}}, {}};
        for (int i = 0; i < 4; ++i) Put(places[i].nickname, LongName());
        CUI_vsRequestPopup::create(0, places)->showPopup(layer);
    });
    Show(
        "lobby_win_event", [](Layer* layer) { CUI_WinEvent::create(10)->showPopup(layer); }, 0.9f);
}

static void ShowRankings() {
    auto winner = Ranker<S_MULTIRANKER_INFO>(LongName());
    winner.win_rate = 100;
    auto holder = Ranker<S_TITLENAME_INFO>(LongName());
    holder.defences = 12;
    auto star = Ranker<S_GAMERANKER_INFO>(LongName());
    star.points = 65535;
    // The second row is blank in each of these three lists, to show a place that nobody holds.
    Rankers().win_rate.Set({winner, {}});
    Rankers().fame_titles.Set({holder, {}});
    Rankers().star_points.Set(std::vector(10, star));
    CRankListView view;
    for (const auto kind : {view.kWinRate, view.kFameTitles, view.kStarPoints, view.kLevel})
        Show("lobby_ranking_" + std::to_string(kind), [&](Layer* layer) { view.Create(layer, kind); });
}

static void ShowRecords() {
    LobbyState& lobby = Config().lobby;
    lobby.pro_records.assign(3, ServerGame(LongName(), FullBoard()));
    // The way a game ended is in the tens and above, with one more digit in the units: 2 here, 0
    // for the draw. Record 0 keeps the result it was made with.
    lobby.pro_records[1].result_code = 10 * END_CONNECTION + 2;
    lobby.pro_records[2].result_code = 10 * END_DRAW;
    lobby.gold_records = {GoldEntry(1234567, LongName()), GoldEntry(2, "Lina", 2, END_CONNECTION),
                          GoldEntry(3, "", 0, END_DRAW)};
    CMyGiboListView view;
    for (const auto type : {view.kProfessional, view.kGoldMember})
        Show("lobby_records_" + std::to_string(type), [&](Layer* layer) { view.Create(layer, layer, type); });
    Show("lobby_records_own", [&](Layer* layer) {
        // The count has to match the three records put in above, as make_row takes them by index
        // without a check.
        CScrollList::create(layer, {.row_height = 186, .count = 3, .make_row = [&](Node* row, int index) {
                                        // A copy, so that the changed color and handicap stay out
                                        // of the records in the lobby state.
                                        CGiboInfo game = ProRecord(lobby.pro_records[index]).info;
                                        game.own_color = 2;
                                        game.handicap = 9;
                                        Row_Ground(row, "lobby/my_gibo/gibolistback.webp");
                                        Make_TextInfo_Normal(row, game);
                                        Make_SmallBoard(row, game.board, game.lines);
                                    }});
    });
}

// The lists of the lobby's tabs, and their popups
void ShowLobbyLists() {
    const LobbyState before = Config().lobby;
    ShowSearch();
    ShowTitles();
    ShowRankings();
    ShowRecords();
    Config().lobby.friends = {FriendRow(LongName(), 0), FriendRow(LongName()), FriendRow("Wim", 1, 5),
                              FriendRow("Wim", 3)};
    CFriendTable table;
    Show("lobby_friends", [&](Layer* layer) { table.Create(layer, false); });
    Config().lobby = before;
}
