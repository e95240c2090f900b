/*
 * Shows the spectators of a game in a layer laid over the watch screen, and passes a booking
 * request on to that screen. The layer is found by its tag alone: opening takes away an earlier
 * one first, and the close button removes it by the same tag. The rows are built on demand by the
 * scroll list, from a copy of the viewers.
 */
#include "Spare/Screens/Watch.h"

#include "UI/ScrollList.h"

static constexpr int kSheet = 86;  // tag of the list, in place of its popup

void callback_rankmatch_booking(CWatchScene* screen) { screen->AskBooking(true); }

// Lays out one row. kX and kY are the middle of a row of 610 by 80, so `write` takes offsets from
// the centre: the rank at -246 lands at x = 59. If the list's width or row height changes, these
// two must follow.
static void Make_TextInfo(Node* row, const S_ROOM_VIEWER_INFO& viewer) {
    constexpr float kX = 305, kY = 40;
    const auto write = [row](const std::string& text, float x, int size = 24, Rgb color = kWhite) {
        Make_TextTTF(
            row, {.text = text, .x = kX + x, .y = kY, .z = 1, .size = size, .color = color, .origin = Origin::Parent});
    };
    Make_Sprite(row, {.file = "popup/watcher_list_bar.webp", .x = kX, .y = kY, .origin = Origin::Parent});
    // Nine dan gets a star in the place where the other ranks have their text.
    if (viewer.rank == RANK_NINE_DAN)
        Make_Sprite(row,
                    {.file = "game/game_star_icon_1.webp", .x = kX - 246, .y = kY, .z = 1, .origin = Origin::Parent});
    else
        write(RankText(viewer.rank), -246, 22,
              IsDan(viewer.rank) ? Rgb{255, 215, 46}
              : viewer.rank < 10 ? Rgb{255, 204, 0}
                                 : kWhite);
    write(GetUtf8_MaxString(Str(viewer.nickname), 7, true), -45);
    write(std::to_string(viewer.games) + Text(Txt::GamesUnit) + (NationCode() == ENGLISH ? "\n" : " ") +
              std::to_string(viewer.wins) + Text(Txt::Won),
          185);
}

void Make_Wacher_List(CWatchScene* screen, const std::vector<S_ROOM_VIEWER_INFO>& viewers) {
    enum { kPlate = 1, kTitle, kClose, kList = 87 };
    // Without this, a second call would leave two layers with the tag kSheet on the screen.
    callback_watch_close(screen);
    Layer* sheet = Layer::create();
    screen->add(sheet, 14, kSheet);
    Make_Sprite(sheet, {.file = "popup/baduk_popup_st_02.webp", .z = 1, .tag = kPlate});
    Make_TextTTF(sheet, {.text = Text(Txt::Spectators) + " : " + std::to_string(viewers.size()),
                         .y = -350,
                         .z = 1,
                         .tag = kTitle,
                         .size = 36,
                         .color = kBlack,
                         .outline = {255, 213, 91},
                         .outline_width = 2});
    // `make_row` captures the vector by value, so a row can still be made after the caller's
    // vector is gone. `count` comes from the same vector, which keeps `index` within it.
    CScrollList::create(sheet, {.y = 35,
                                .width = 610,
                                .height = 590,
                                .row_height = 80,
                                .z = 100,
                                .tag = kList,
                                .count = static_cast<int>(viewers.size()),
                                .make_row = [viewers](Node* row, int index) { Make_TextInfo(row, viewers[index]); }});
    Make_Button(sheet, {.file = "popup/button_x1.webp",
                        .on_click = [screen](int) { callback_watch_close(screen); },
                        .x = 310,
                        .y = -355,
                        .z = 1,
                        .tag = kClose});
}

void callback_watch_close(CWatchScene* screen) { Safe_RemoveChildTag(screen, {kSheet}); }
