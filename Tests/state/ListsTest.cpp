/*
 * Tests that saved rooms stay apart from listed ones in CRoom_List, and that CUser_List finds
 * users by number.
 */
#include "State/Lists.h"

#include <gtest/gtest.h>

namespace {

TEST(StagedRooms, AreNotListedAndCanBeForgotten) {
    CRoom_List rooms;
    ROOM_MOD_INFO room{};
    for (const uint16_t number : {3, 4}) {
        room.room_number = number;
        rooms.Save_Room(room);
    }
    // `room` still has number 4 from the loop; once listed, it outlasts the clearing of the saved
    // rooms.
    rooms.Insert_Room(room);
    rooms.Save_DeleteRoom(4);
    EXPECT_TRUE(rooms.Find_Save_Room(3) && !rooms.Find_Save_Room(4) && !rooms.Find_Room(3));
    rooms.Save_Room_Clear();
    EXPECT_FALSE(rooms.Find_Save_Room(3));
    EXPECT_EQ(rooms.getAllRoomCnt(), 1);

    CUser_List users;
    users.Insert_User({.user_number = 7, .rank = 3, .flags = USER_WAITS, .pad_4 = {}});
    EXPECT_TRUE(users.Find_User(7) && !users.Find_User(8));
}

}  // namespace
