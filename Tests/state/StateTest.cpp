/*
 * Tests the state a client keeps: text fields, ranks, timers, the lists of users and rooms, the
 * configuration and what is stored on disk. The list tests build zeroed records with User and Room
 * and set only what matters to them. Tests on StateFiles get a folder of their own, and they
 * create a second object to see what is read back from storage and not from memory.
 */
#include <gtest/gtest.h>
#include <stdlib.h>

#include <algorithm>
#include <filesystem>

#include "Engine/Files.h"
#include "State/ConfigInfo.h"

namespace {

SMALLUSERINFO User(int number, int rank, int flags) {
    SMALLUSERINFO user{};
    user.user_number = static_cast<uint16_t>(number);
    user.rank = static_cast<uint8_t>(rank);
    user.flags = static_cast<uint8_t>(flags);
    return user;
}

ROOM_MOD_INFO Room(int number, int rank_1, int rank_2, int kind = 0, int titles = 0, int occupants = 2) {
    ROOM_MOD_INFO room{};
    room.room_number = static_cast<uint16_t>(number);
    room.rank_1 = static_cast<uint8_t>(rank_1);
    room.rank_2 = static_cast<uint8_t>(rank_2);
    room.room_kind = static_cast<uint8_t>(kind);
    room.title_1 = room.title_2 = static_cast<uint8_t>(titles);
    room.occupants = static_cast<uint16_t>(occupants);
    return room;
}

// A writable folder of its own
class StateFiles : public testing::Test {
protected:
    void SetUp() override {
        char name[] = "/tmp/kestrune-state-XXXXXX";
        folder = mkdtemp(name);
        Files::SetWritable(folder);
        // Comes after SetWritable, so that settings are read from the new folder and none linger
        // from the test before.
        Settings::Reload();
    }
    void TearDown() override { std::filesystem::remove_all(folder); }
    std::string folder;
};

}  // namespace

TEST(FieldText, NeverCutsACharacterAndNeverReadsPastTheField) {
    char field[8];
    // The text needs nine bytes and the field has eight, so the third character is dropped whole
    // and six bytes remain.
    Put(field, "바둑이");  // three bytes a character
    EXPECT_EQ(Str(field), "바둑");
    // Fills the field without a terminator, so Str has to stop at its size.
    std::fill_n(field, 8, 'x');
    EXPECT_EQ(Str(field), "xxxxxxxx");
    Put(field, "a");
    EXPECT_EQ(std::count(field, field + 8, '\0'), 7) << "nothing of the old text stays";
}

TEST(Rank, StrengthAndClasses) {
    for (int strength = 0; strength <= 26; ++strength) EXPECT_EQ(Rank_Strength(Rank_ByStrength(strength)), strength);
    // Kyu ranks count down from 18, so 18 gives 0 and 1 gives 17. Dan ranks start at 101 with 18,
    // and anything above the ninth dan stays at 26.
    EXPECT_EQ(Rank_Strength(18), 0);
    EXPECT_EQ(Rank_Strength(1), 17);
    EXPECT_EQ(Rank_Strength(101), 18);
    EXPECT_EQ(Rank_Strength(120), 26);
    EXPECT_EQ(GetSafeRankIndex(109), 29);
    EXPECT_EQ(GetSafeRankIndex(19), 0);
    // In strength 17 and 19; 103 is 20, three away, and no longer counts as the same class.
    EXPECT_TRUE(IsSameClassAdd(1, 102, 109)) << "1 kyu and 2 dan are two ranks apart";
    EXPECT_FALSE(IsSameClassAdd(1, 103, 109));
}

TEST(ConfigInfo, ANewLoginForgetsThatTheServerWasClosing) {
    Config().connection.shutdown_warning = Config().connection.server_closing = true;
    Config().ResetLogin();
    EXPECT_FALSE(Config().connection.shutdown_warning || Config().connection.server_closing);
}

TEST(TimeDly, OwesNoMoreThanThreePeriods) {
    // The test moves the clock itself, so the result doesn't depend on how fast it runs.
    Clock::TakeInHand();
    CTimeDly timer;
    // Half a second holds five periods of 0.1, of which the timer gives four and drops the rest.
    Clock::Step(0.5);
    int ticks = 0;
    while (timer.Check_Time(0.1)) ++ticks;
    EXPECT_EQ(ticks, 4) << "one for the time that passed, three that are owed";
}

TEST(UserList, CountsByClassAndIgnoresWhatItShould) {
    CUser_List list;
    USER_COUNTS waiting, playing;
    EXPECT_FALSE(list.getUserInfo(waiting, playing));
    list.Insert_User(User(1, 5, 0x08));
    list.Insert_User(User(2, 101, 0x48));
    list.Insert_User(User(3, 101, 0x58));  // hidden
    list.Insert_User(User(2001, 5, 0x08));
    list.Insert_User(User(1, 9, 0x40));  // number taken: keeps the first
    // Users 1, 2 and 3. The hidden one is included here but missing from both tallies below, and
    // 2001 is not accepted at all.
    EXPECT_EQ(list.getAllUserCnt(), 3);
    ASSERT_TRUE(list.getUserInfo(waiting, playing));
    EXPECT_EQ(waiting[5], 1);
    EXPECT_EQ(waiting.back(), 1);
    // First dan, 101, is counted under 21, in line with 29 for 109 above.
    EXPECT_EQ(playing[21], 1);
    EXPECT_EQ(playing.back(), 1);
}

TEST(RoomList, FiltersStagesAndCountsSpectators) {
    CRoom_List list;
    list.Insert_Room(Room(5, 106, 108));
    list.Insert_Room(Room(4, 109, 3, 0, 0, 5));
    list.Insert_Room(Room(3, 106, 108, 10));
    list.Insert_Room(Room(2, 106, 108, 0, 1));
    list.Insert_Room(Room(1, 0, 108));
    list.Insert_Room(Room(801, 106, 108));
    const auto numbers = [&](int filter, int rank = 0) {
        std::vector<int> found;
        for (const auto& room : list.getRoomInfo(filter, rank)) found.push_back(room.room_number);
        return found;
    };
    // Room 5 alone passes; each of the others differs from it in one respect, such as its number,
    // titles, kind or a rank of 0.
    EXPECT_EQ(numbers(CRoom_List::kPopular), (std::vector{5}));
    EXPECT_EQ(numbers(CRoom_List::kNineDan), (std::vector{3, 4}));
    EXPECT_EQ(numbers(CRoom_List::kNear, 1), (std::vector{4}));
    EXPECT_EQ(list.getWatchCnt(4), 3);
    // Two occupants are the players, so five leave 3 spectators. A room with just the two still
    // reports 1, and an unknown room 0.
    EXPECT_EQ(list.getWatchCnt(5), 1);
    EXPECT_EQ(list.getWatchCnt(77), 0);

    list.Save_Room(Room(9, 1, 1));
    EXPECT_FALSE(list.Find_Room(9));
    list.Update_Room(Room(9, 2, 2));
    // Lists room 9 with the ranks staged for it. The full update that follows finds nothing
    // staged, so rank_1 stays 2, while the mini update reaches the listed room.
    list.Insert_Room_Mini({9, 2, 0, 0, 0, 0});
    list.Update_Room(Room(9, 3, 3));  // staged no longer
    ROOMMODINFO_MINI change{};
    change.room_type = 4;
    change.room = {9, 7, 0, 2, 1, 0};
    list.Update_Room_Mini(change);
    const auto room = list.Find_Room(9);
    ASSERT_TRUE(room);
    EXPECT_EQ(room->rank_1, 2);
    EXPECT_EQ(room->occupants, 7);
    EXPECT_EQ(room->grade, 2);
    EXPECT_EQ(room->room_type, 4);
}

TEST(ConfigInfo, TakesOnlyTheOwnRecordAndKeepsAdvertsFromTopMembers) {
    CConfigInfo config;
    config.own.user_key = 7;
    config.own.user_serial = 12;
    config.own.coins = 3;
    USER_RECORD record = config.own;
    record.coins = 9;
    // Grade 4 makes this a top member, which is why the advert timer of 1 arrives as 0 further
    // down.
    record.member_grade = 4;
    const auto before = config.TakeOwnRecord(record);
    ASSERT_TRUE(before);
    EXPECT_EQ(before->coins, 3);
    EXPECT_EQ(config.own.coins, 9);
    // Same key but another serial, so it is not the own record.
    record.user_serial = 13;
    EXPECT_FALSE(config.TakeOwnRecord(record));

    SERVER_OPTION option{};
    option.advert_timer = 1;
    option.room_list_mode = 1;
    config.TakeServerOption(option);
    EXPECT_EQ(config.server.advert_timer, 0);
    EXPECT_TRUE(config.connection.staged_rooms);
}

TEST_F(StateFiles, AccountSurvivesTheLossOfEitherCopy) {
    CGameNetworkInfo account;
    EXPECT_FALSE(account.LoadID());
    account.SetGoogleID("player-1");
    const auto loaded = [] {
        CGameNetworkInfo again;
        return again.LoadID() ? again.account_id : "";
    };
    EXPECT_EQ(loaded(), "player-1");
    // The account is kept in this file and in a setting. Here the setting has to answer; below the
    // setting is emptied and the file has to.
    std::filesystem::remove(folder + "/badukdata.dat");
    EXPECT_EQ(loaded(), "player-1");
    account.SaveID("player-2");
    Stored::AccountId.Set("");
    EXPECT_EQ(loaded(), "player-2");
}

TEST_F(StateFiles, ShopPricesAreAskedForOnceAVersion) {
    CConfigInfo config;
    config.limits.shop_version = 3;
    EXPECT_FALSE(config.ShopCheck_Ver());
    SHOP_INFO info{};
    info.coins_per_gold = 10;
    // Stores the prices together with the version current at this moment, so the limits must be
    // set beforehand. A later start with version 3 can use them, while 4 calls for new ones.
    config.SetShopInfo(info);
    EXPECT_TRUE(config.ShopCheck_Ver());

    CConfigInfo later;
    ASSERT_TRUE(later.LoadShopInfo());
    EXPECT_EQ(later.shop.info.coins_per_gold, 10);
    later.limits.shop_version = 3;
    EXPECT_TRUE(later.ShopCheck_Ver());
    later.limits.shop_version = 4;
    EXPECT_FALSE(later.ShopCheck_Ver());
}

TEST_F(StateFiles, SettingsOutOfRangeGiveTheDefault) {
    Stored::Board.Set(7);
    EXPECT_EQ(Stored::Board.Get(), 1);
    // 0 is a valid choice and must not be taken for a missing value, which would give 1.
    Stored::Board.Set(0);
    EXPECT_EQ(Stored::Board.Get(), 0);
}
