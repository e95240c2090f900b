/*
 * Builds the list of users that the friend search and the record popup share. The caller chooses
 * position, height and empty text; Make_UserList() overwrites the width, row height, layer and
 * callbacks.
 */
#include "Popups/Friends/UserList.h"

static void MakeRow(Node* row, const ListedUser& user) {
    const Size size = row->size();
    const float y = size.h / 2;
    Make_Sprite(row, {.file = "popup/reserve_list_bar.webp", .x = size.w / 2, .y = y, .origin = Origin::Parent});
    Make_TextTTF(row, {.text = RankText(user.rank),
                       .x = size.w / 2 - 244,
                       .y = y,
                       .z = 1,
                       .size = 28,
                       .color = IsDan(user.rank) ? Rgb{255, 127, 40} : Rgb{255, 255, 0},
                       .origin = Origin::Parent});
    Make_TextTTF(row, {.text = user.nickname, .x = size.w / 2, .y = y, .z = 1, .size = 28, .origin = Origin::Parent});
}

CScrollList* Make_UserList(Node* content, ListSpec place, std::vector<ListedUser> users) {
    place.width = 610;
    place.row_height = 105;
    place.z = 3;
    // Counted before the vector moves into make_row, which owns the users from then on and can
    // draw rows after this call has returned.
    place.count = static_cast<int>(users.size());
    place.make_row = [users = std::move(users)](Node* row, int index) { MakeRow(row, users[index]); };
    place.on_tap = [](int) {};
    place.highlight = "popup/reserve_list_select.webp";
    return CScrollList::create(content, place);
}
