/*
 * Feeds ready-made server messages to CGlobalGameMsg::PacketProcess and checks what they leave in
 * the shared state: notices, the user and room lists and the rankings. Msg packs records into a
 * frame and opens it again, so the handler gets the same kind of message as from the network. That
 * state is global, so the fixture resets it before each test and then switches the lists on,
 * without which changes are ignored. The tests also pin the return value, which differs between
 * kinds of message.
 */
#include <gtest/gtest.h>

#include <functional>

#include "FreshState.h"
#include "Net/CommMsg.h"
#include "Net/GlobalGameMsg.h"

namespace {

template <class... RECORDS>
ReceivedMsg Msg(int id, const RECORDS&... records) {
    // The records are pushed from left to right, so a count given first stands in front of the
    // records it counts. The frame must open, since the result is used without a check.
    CCommMsg msg(id);
    (msg.Push(records), ...);
    return *FrameCodec::Open(msg.Frame());
}

template <class T, class FILL>
T With(FILL fill) {
    // Starts from a zeroed record, so a test sets only the fields it is about.
    T record{};
    fill(record);
    return record;
}

class GlobalGameMsg : public testing::Test {
protected:
    void SetUp() override {
        ForgetAll();
        // Texts are replaced by a space and their key, so the expected strings name the key and do
        // not depend on a language.
        Config().notices.SetTextSource([](Txt key) { return " " + std::string(TextKey(key)); });
        UserList().active = RoomList().active = true;
    }
    CGlobalGameMsg global;
};

}  // namespace

TEST_F(GlobalGameMsg, NoticesAndWarningsReachEveryScreen) {
    // The second field is the number shown in front of the text: kind 2 with 5 gives "5
    // shutdown3". Kind -1 shows no number, and kind 4 shows nothing but is still answered with
    // true.
    const auto warning = [](int kind) { return Msg(MSG_SHUTDOWN_WARNING_NTF, SHUTDOWN_WARNING{kind, 5}); };
    const auto notice = [](const char* text) {
        return Msg(MSG_SERVER_NOTICE_NTF, With<SERVER_NOTICE>([&](auto& record) { Put(record.text, text); }));
    };
    const struct {
        ReceivedMsg msg;
        const char* shown;
    } cases[] = {
        {warning(-1), " shutdown1"},  {warning(2), "5 shutdown3"},
        {warning(10), "5 shutdown5"}, {warning(4), ""},
        {notice("hello"), "hello"},   {notice(""), ""},
    };
    for (const auto& test : cases) {
        EXPECT_TRUE(global.PacketProcess(test.msg));
        // Taking the notice also empties it. Otherwise kind 4, which expects no text, would still
        // find the one from kind 10.
        EXPECT_EQ(Config().notices.TakeServerNotice(), test.shown);
    }
    EXPECT_TRUE(Config().connection.shutdown_warning);

    const auto day = Msg(MSG_NOTICE_RES, With<NOTICE_TEXT>([](auto& record) { Put(record.text, "Final tonight"); }));
    // The same message is sent twice: outside a game it leaves no text, inside one it does. The
    // return value is false both times.
    Config().connection.in_game = false;
    EXPECT_FALSE(global.PacketProcess(day));
    EXPECT_EQ(Config().notices.Text(), "");
    Config().connection.in_game = true;
    EXPECT_FALSE(global.PacketProcess(day));
    EXPECT_EQ(Config().notices.Text(), "Final tonight");
}

TEST_F(GlobalGameMsg, ChangesReachTheListsWholeOrNotAtAll) {
    const auto user = [](int operation, int number, int rank) {
        return With<USER_CHANGE>([&](auto& change) {
            change.operation = operation;
            change.user.user_number = number;
            change.user.rank = rank;
            change.user.flags = 0x08;
        });
    };
    const auto room = [](int operation, int number, int occupants) {
        return With<ROOM_CHANGE>([&](auto& change) {
            change.operation = operation;
            change.room.room_number = number;
            change.room.occupants = occupants;
        });
    };
    // Operation 0 adds and 1 removes, so after adding 1 and 2 and removing 1 only user 2 is left.
    EXPECT_FALSE(global.PacketProcess(Msg(MSG_USER_CHANGE_NTF, 3, user(0, 1, 5), user(0, 2, 5), user(1, 1, 0))));
    EXPECT_EQ(UserList().getAllUserCnt(), 1);
    // Each message holds two records, but its count says otherwise. Not even the two that are
    // there may be applied, or the count of users would rise to 3. The largest count would also
    // overflow a 32-bit size calculation.
    for (const int count : {3, -1, 0x7FFFFFFF}) {
        global.PacketProcess(Msg(MSG_USER_CHANGE_NTF, count, user(0, 8, 5), user(0, 9, 5)));
        EXPECT_EQ(UserList().getAllUserCnt(), 1) << count;
    }

    // A listed room is replaced, not only a staged one.
    global.PacketProcess(Msg(MSG_ROOM_CHANGE_NTF, 2, room(0, 7, 2), room(2, 7, 6)));
    // The 4 belongs to the 6 occupants of the second record, so the replacement has reached the
    // list.
    EXPECT_EQ(RoomList().getWatchCnt(7), 4);
    global.PacketProcess(Msg(MSG_ROOM_CHANGE_NTF, 1, room(6, 7, 0)));
    EXPECT_FALSE(RoomList().Find_Room(7));

    // In staged mode a room waits until a short message shows it.
    Config().connection.staged_rooms = true;
    global.PacketProcess(Msg(MSG_ROOM_CHANGE_NTF, 1, room(0, 7, 2)));
    EXPECT_FALSE(RoomList().Find_Room(7));
    global.PacketProcess(Msg(MSG_ROOM_MINI_NTF, 1, With<ROOMMODINFO_MINI>([](auto& e) { e.room.room_number = 7; })));
    EXPECT_TRUE(RoomList().Find_Room(7));

    UserList().active = RoomList().active = false;
    global.PacketProcess(Msg(MSG_USER_CHANGE_NTF, 1, user(0, 3, 5)));
    EXPECT_EQ(UserList().getAllUserCnt(), 1);
}

TEST_F(GlobalGameMsg, RankingsAreReplacedOnceTheLobbyHasThem) {
    const auto holder = [](int index) {
        return Msg(MSG_TITLE_HOLDER_NTF, With<TITLE_HOLDER>([&](auto& record) {
                       record.index = index;
                       record.defences = 4;
                       Put(record.name, "Hana");
                   }));
    };
    const auto ranking = Msg(MSG_WIN_RANKING_NTF, With<WIN_RANKING>([](auto& r) { Put(r.rows[29].name, "Last"); }));
    // Before the lists are filled there is no row to replace, so both messages must be turned
    // down.
    EXPECT_FALSE(global.PacketProcess(holder(9)));
    EXPECT_FALSE(global.PacketProcess(ranking));
    Rankers().fame_titles.Set(std::vector<S_TITLENAME_INFO>(10));
    Rankers().win_rate.Set(std::vector<S_MULTIRANKER_INFO>(30));
    // The list has 10 rows, 0 to 9, so index 10 is the first one outside it and 9 the last that
    // fits.
    EXPECT_FALSE(global.PacketProcess(holder(10)));
    EXPECT_TRUE(global.PacketProcess(holder(9)));
    EXPECT_TRUE(global.PacketProcess(ranking));
    EXPECT_EQ(Str(Rankers().fame_titles.Get()[9].name), "Hana");
    EXPECT_EQ(Str(Rankers().win_rate.Get()[29].name), "Last");
}
