/*
 * Builds the rows of the list of running games and keeps the chosen room across updates. Create
 * stores the kind, makes the list and calls UpdateWindow, which fetches and sorts the rooms, finds
 * the chosen one again and reloads the rows. Rows are drawn on request from m_Rooms, so that
 * vector and the row count given to the list have to change together.
 */
#include "Scenes/Lobby/WatchListView.h"

#include <algorithm>

#include "Services/Texts.h"
#include "State/ConfigInfo.h"
#include "UI/Crest.h"

// Special games first, then those of title holders, then the strongest players
static auto NineDanOrder(const ROOM_MOD_INFO& room) {
    // Tuples compare from left to right. With the descending sort in RoomsOf, a title sum of 30
    // goes before one of 20 whatever the ranks are, and ranks decide only between equal title
    // sums.
    return std::tuple(room.room_kind == ROOM_MASTERS, room.title_1 + room.title_2, room.rank_1 + room.rank_2);
}

// The kind indexes kFilters directly, so it must be 0 to 2. Rooms of the third kind keep the order
// of getRoomInfo; the stable sorts of the other two keep that order among equals.
static std::vector<ROOM_MOD_INFO> RoomsOf(int kind) {
    static constexpr int kFilters[] = {CRoom_List::kNineDan, CRoom_List::kPopular, CRoom_List::kNear};
    std::vector<ROOM_MOD_INFO> rooms = RoomList().getRoomInfo(kFilters[kind], Config().own.rank);
    if (kind == CWatchListView::kNineDan)
        std::stable_sort(rooms.begin(), rooms.end(),
                         [](const auto& a, const auto& b) { return NineDanOrder(a) > NineDanOrder(b); });
    if (kind == CWatchListView::kPopular)
        std::stable_sort(rooms.begin(), rooms.end(),
                         [](const auto& a, const auto& b) { return a.rank_1 + a.rank_2 > b.rank_1 + b.rank_2; });
    return rooms;
}

// Writes a text on a row; x is its middle or, with Align::Left, its beginning.
static void Write(Node* row, const std::string& text, float x, float y, int size, Rgb color,
                  Align align = Align::Center) {
    Make_TextTTF(
        row,
        {.text = text, .x = x, .y = y, .z = 1, .size = size, .color = color, .align = align, .origin = Origin::Parent});
}

static constexpr float kMiddle = 67.5f;  // of a row's height

// The player's title, or the rank of a player without one, and the name
static void Make_Player(Node* row, const char* name, int rank, int title, float y) {
    const SpriteSpec place{.x = 200, .y = y, .z = 1, .origin = Origin::Parent};
    // The rank is written only when neither a star nor a crest could be made for the title.
    if (!Make_Star(row, title, place) && !Make_Crest(row, title / 10, CrestSize::Small, place))
        Write(row, "(" + RankText(rank) + ")", 200, y, 24, kWhite);
    Write(row, GetUtf8_MaxString(name, 16, true), 250, y, 28, kWhite, Align::Left);
}

static void Make_Room(Node* row, const ROOM_MOD_INFO& room) {
    struct Stage {
        Txt text;
        Rgb color;
    };
    static constexpr Stage kStages[] = {{Txt::StageOpening, {255, 232, 123}},
                                        {Txt::StageMiddle, {216, 252, 98}},
                                        {Txt::StageEndgame, {145, 230, 255}},
                                        {Txt::StageCounting, {255, 145, 25}},
                                        {Txt::None, {255, 255, 0}}};
    // Grades of 4 and above share the last entry: grade 7 gives index 4.
    const Stage& stage = kStages[std::min<int>(room.grade, 4)];
    Make_Sprite(row, {.file = "lobby/my_watch/watch_msg_bg.webp", .x = 345, .y = kMiddle, .origin = Origin::Parent});
    if (room.room_type == ROOM_TITLE_MATCH)
        Make_Star(row, Config().lobby.title_match_stars + 1, {.x = 85, .y = kMiddle, .z = 1, .origin = Origin::Parent});
    else
        Write(row, std::to_string(room.room_number), 85, kMiddle, 40, stage.color);

    // The two players swap places when second_first is set: the first then stands at 67.5 - 28 =
    // 39.5 and the second at 95.5, otherwise the other way round.
    const float first = room.second_first ? -28 : 28;
    Make_Player(row, Str(room.name_1).c_str(), room.rank_1, room.title_1, kMiddle + first);
    Make_Player(row, Str(room.name_2).c_str(), room.rank_2, room.title_2, kMiddle - first);

    // The two players count as occupants: 5 occupants give 3 spectators, and 1 gives 0 instead of
    // -1.
    const int viewers = std::max<int>(room.occupants, 2) - 2;
    Write(row, Text(stage.text), 600, kMiddle + 18, 28, stage.color);
    Write(row, Text(Txt::Spectators) + " " + std::to_string(viewers), 600, kMiddle - 22, 20, kMist);
}

void CWatchListView::Create(Node* parent, int kind) {
    m_nKind = kind;
    Make_List(parent, {.y = 10,
                       .tag = kList,
                       .empty_text = Text(kind == kPopular ? Txt::NoPopularGames : Txt::NoGamesRunning),
                       .empty_picture = "lobby/my_match/list_bar_disable.webp",
                       .empty_hint = Text(Txt::GamesRunningHint),
                       .make_row = [this](Node* row, int index) { Make_Room(row, m_Rooms[index]); },
                       .on_tap = [](int) {},
                       .highlight = "lobby/my_watch/watchlistback1.webp"});
    UpdateWindow();
}

void CWatchListView::UpdateWindow() {
    // The room number has to be read before m_Rooms is replaced, because the selected row refers
    // to the old vector. If room 12 moves from row 0 to row 2, the selection becomes 2; if it is
    // gone, -1.
    const int chosen = SelectedRoom();
    m_Rooms = RoomsOf(m_nKind);
    const auto found = std::ranges::find(m_Rooms, chosen, &ROOM_MOD_INFO::room_number);
    m_pList->selected = found == m_Rooms.end() ? -1 : static_cast<int>(found - m_Rooms.begin());
    m_pList->Reload(static_cast<int>(m_Rooms.size()));
}

int CWatchListView::SelectedRoom() const { return SelectedRow() >= 0 ? m_Rooms[SelectedRow()].room_number : -1; }
