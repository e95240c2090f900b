/*
 * Builds the scrolling list of running games that the user can pick to watch. Create() copies the
 * rooms of one kind out of the room list, sorts them and keeps them in m_Rooms; the list then asks
 * for its rows by index into that copy. The row index, the list's selection and m_Rooms therefore
 * belong together, and SelectedRoom() relies on this when it turns the selection into a room
 * number.
 */
#include "Scenes/WatchListView.h"

#include <algorithm>

#include "Services/Texts.h"
#include "State/ConfigInfo.h"

// kListTag is how Create() finds the former list among the parent's children, so no other child of
// that parent may use it.
static constexpr int kListTag = 28, kSpecialRoom = 10, kHighestRoom = 799;

// Special games first, then those of title holders, then the strongest players
static auto NineDanOrder(const ROOM_MOD_INFO& room) {
    // Tuples compare from left to right, so a later entry counts only when the earlier ones are
    // equal: (false, 12, 30) comes before (false, 5, 36) in the descending sort, though its
    // players are weaker.
    return std::tuple(room.room_kind == kSpecialRoom, room.title_1 + room.title_2, room.rank_1 + room.rank_2);
}

static std::vector<ROOM_MOD_INFO> RoomsOf(int kind) {
    // The kind is the index into this table, so it must be 0 to 2, and the entries must stay in
    // the order of the view's kinds.
    static constexpr int kFilters[] = {CRoom_List::kNineDan, CRoom_List::kPopular, CRoom_List::kNear};
    std::vector<ROOM_MOD_INFO> rooms = RoomList().getRoomInfo(kFilters[kind], Config().own.rank);
    // The sort is stable: rooms with equal keys keep the order in which getRoomInfo() gave them.
    if (kind == CWatchListView::kNineDan)
        std::stable_sort(rooms.begin(), rooms.end(),
                         [](const auto& a, const auto& b) { return NineDanOrder(a) > NineDanOrder(b); });
    // Here only the sum of both ranks counts, not titles or the kind of room. The remaining kind
    // is not sorted at all.
    if (kind == CWatchListView::kPopular)
        std::stable_sort(rooms.begin(), rooms.end(),
                         [](const auto& a, const auto& b) { return a.rank_1 + a.rank_2 > b.rank_1 + b.rank_2; });
    return rooms;
}

// Codes 1 to 5 give a star picture. From 10 to 109 the last digit is dropped, so 37 gives picture
// 3 and 109 gives picture 10. Other codes give an empty string, which makes Make_Player() show the
// rank instead.
static std::string TitlePicture(int code) {
    if (code >= 1 && code <= 5) return "game/game_star_icon_" + std::to_string(code) + ".webp";
    if (code < 10 || code > 109) return "";
    const std::string title = std::to_string(code / 10);
    return NationCode() == 3 ? "game/fame/title_name_icon_en_" + title + "_2.webp"
                             : "game/fame/title_name_small_icon1_" + title + ".webp";
}

// Keeps the name, rank and title of one player together, so that Make_Room() can swap the two
// players as a whole.
struct PLAYER {
    std::string name;
    int rank, title;
};

// One line for each player: rank or title, then the name
static void Make_Player(Node* row, const PLAYER& player, float y) {
    const std::string picture = TitlePicture(player.title);
    // The scale of 0.3 below applies in just the cases where TitlePicture() returns a file ending
    // in "_2"; the two conditions must be changed together.
    if (picture.empty())
        Make_TextTTF(row, {.text = "(" + RankText(player.rank) + ")",
                           .x = 240,
                           .y = y,
                           .z = 1,
                           .width = 80,
                           .origin = Origin::Parent});
    else
        Make_Sprite(row, {.file = picture,
                          .x = 240,
                          .y = y,
                          .z = 1,
                          .scale = player.title > 9 && NationCode() == 3 ? 0.3f : 1,
                          .origin = Origin::Parent});
    Make_TextTTF(row, {.text = GetUtf8_MaxString(player.name, 16, true),
                       .x = 425,
                       .y = y,
                       .z = 1,
                       .size = 28,
                       .align = Align::Left,
                       .width = 300,
                       .origin = Origin::Parent});
}

static void Make_Room(Node* row, const ROOM_MOD_INFO& room) {
    static constexpr Rgb kStageColors[] = {{255, 232, 123}, {216, 252, 98}, {145, 230, 255}, {255, 145, 25}};
    static constexpr const char* kStages[] = {"list221", "list222", "list223", "list224"};
    // The grade is an index into both tables of four. A grade of 4 or more gets the plain yellow
    // and an empty stage text instead.
    const bool known = room.grade < 4;
    const Rgb color = known ? kStageColors[room.grade] : Rgb{255, 255, 0};
    constexpr float kMiddle = 67.5f;
    Make_Sprite(row, {.file = "lobby/my_watch/watch_msg_bg.webp", .x = 345, .y = kMiddle, .origin = Origin::Parent});
    // A title match shows stars in place of its room number. OnLobbyNews() clamps the count to 0
    // to 4, so adding 1 gives the pictures 1 to 5: a count of 2 shows picture 3.
    if (room.room_type == ROOM_TITLE_MATCH)
        Make_Sprite(row,
                    {.file = "game/game_star_icon_" + std::to_string(Config().lobby.title_match_stars + 1) + ".webp",
                     .x = 93,
                     .y = kMiddle,
                     .z = 1,
                     .origin = Origin::Parent});
    else
        Make_TextTTF(row, {.text = std::to_string(room.room_number),
                           .x = 87,
                           .y = kMiddle,
                           .z = 1,
                           .size = 40,
                           .color = color,
                           .origin = Origin::Parent});

    const PLAYER players[] = {{Str(room.name_1), room.rank_1, room.title_1},
                              {Str(room.name_2), room.rank_2, room.title_2}};
    Make_Player(row, players[room.second_first ? 1 : 0], kMiddle + 28);
    Make_Player(row, players[room.second_first ? 0 : 1], kMiddle - 29);

    // The occupants include the two players. Raising the number to at least 2 first keeps the
    // result from going below zero: 7 occupants give 5 viewers, 1 gives 0.
    const int viewers = std::max<int>(room.occupants, 2) - 2;
    Make_TextTTF(row, {.text = known ? Text(kStages[room.grade]) : "",
                       .x = 615,
                       .y = kMiddle + 14,
                       .z = 1,
                       .size = 28,
                       .color = color,
                       .origin = Origin::Parent});
    Make_TextTTF(row, {.text = "(" + std::to_string(viewers) + Text("list287") + ")",
                       .x = 615,
                       .y = kMiddle - 14,
                       .z = 1,
                       .size = 28,
                       .color = color,
                       .origin = Origin::Parent});
}

void CWatchListView::Create(Node* parent, int kind) {
    // The former list goes first, because its rows are built from m_Rooms, which the next line
    // replaces.
    Safe_RemoveChildTag(parent, {kListTag});
    m_Rooms = RoomsOf(kind);
    // The row builder captures `this` and reads m_Rooms, so both must stay in place for as long as
    // the list can build rows. A tap does nothing by itself; the choice is read later through
    // SelectedRoom().
    m_pList = CScrollList::create(parent, {.y = 10,
                                           .z = 4,
                                           .tag = kListTag,
                                           .count = static_cast<int>(m_Rooms.size()),
                                           .empty_text = Text(kind == kPopular ? "list219" : "list218"),
                                           .empty_picture = "lobby/my_match/list_bar_disable.webp",
                                           .make_row = [this](Node* row, int index) { Make_Room(row, m_Rooms[index]); },
                                           .on_tap = [](int) {},
                                           .highlight = "lobby/my_watch/watchlistback1.webp"});
}

// Gives the room's number, not its index, or -1 when there is no list yet or no row is selected.
int CWatchListView::SelectedRoom() const {
    return m_pList && m_pList->selected >= 0 ? m_Rooms[m_pList->selected].room_number : -1;
}

void CWatchListView::SetOffset(float scroll) {
    if (m_pList) m_pList->SetOffset(scroll);
}
