/*
 * Tests that what the server keeps in its data folder survives restarts, kills, full disks and
 * damaged files. A test changes something through a World or a TestServer, then opens the same
 * folder anew and looks at what came back. A World must be gone before the next one opens, since a
 * folder serves one at a time, hence the inner blocks and temporaries. Writing fails for as long
 * as a FullDisk object lives. The first helpers fill an account with telling values and count its
 * members, so that one which is not stored shows up.
 */
#include <algorithm>
#include <filesystem>
#include <fstream>

#include "Engine/Files.h"
#include "Server/GameRecords.h"
#include "Server/Notices.h"
#include "Server/Profile.h"
#include "State/Rewards.h"
#include "TestClient.h"

namespace fs = std::filesystem;

namespace {

// How many members a struct has: as many as its braces take
struct Anything {
    // Stands for a value of any type. It needs no body, because it is used only inside requires,
    // where nothing is run.
    template <class T>
    operator T() const;
};
template <class Struct, class... Given>
constexpr size_t Members() {
    // Adds one more value to the braces until the compiler rejects them. For a struct of two ints,
    // one and two values fit and three do not, so the result is 2.
    if constexpr (requires { Struct{Given{}..., Anything{}}; })
        return Members<Struct, Given..., Anything>();
    else
        return sizeof...(Given);
}

// The counter goes up with each value, so that numbers and texts mixed up in the file can be told
// apart.
template <class T>
void Fill(T& value, int& next) {
    value = static_cast<T>(++next);
}
void Fill(std::string& text, int& next) { text = "word" + std::to_string(++next); }
template <class T>
void Fill(std::vector<T>& values, int& next) {
    values.resize(3);
    for (T& value : values) Fill(value, next);
}

// Writes 255, 254 and so on, starting again at 255 after 256 bytes, so that a shifted or lost byte
// is noticed.
template <class Record>
void FillBytes(Record& record) {
    for (size_t i = 0; i < sizeof(record); ++i) reinterpret_cast<uint8_t*>(&record)[i] = static_cast<uint8_t>(255 - i);
}

std::vector<std::string> OwnValues(const Account& account) {
    std::vector<std::string> values;
    EachOwnValue(account, [&](std::string name, const auto& value) {
        values.push_back(name + " " + testing::PrintToString(value));
    });
    return values;
}

class Store : public WithFolder, public testing::Test {};

}  // namespace

TEST_F(Store, AnAccountComesBackAsAWhole) {
    Account account;
    int next = 0;
    FillBytes(account.record);
    FillBytes(account.details);
    // The account is looked up by its name below, so the name must be text and not the filler.
    std::ranges::fill(account.record.nickname, 0);
    Put(account.record.nickname, "Mira Lee");
    EachOwnValue(account, [&](const char*, auto& value) { Fill(value, next); });
    static constexpr size_t kOthers = 2;  // record, details
    // EachOwnValue leaves out record and details, so its count plus two must be the number of
    // members. A new member of Account that it does not visit makes this fail.
    EXPECT_EQ(OwnValues(account).size() + kOthers, Members<Account>()) << "a member is missing in EachOwnValue";

    // This World is a temporary that ends with the statement and frees the folder for the next
    // one. The key that Add gives out is copied into the expected record.
    account.record.user_key = World(options).accounts.Add(account)->Key();
    World again(options);
    const Account* back = again.accounts.ByName("Mira Lee");
    ASSERT_TRUE(back);
    account.record.ranking = back->record.ranking;  // is worked out anew
    account.orders.clear();                         // the server has moved these to the receipts
    account.title_place = 0;                        // nobody holds that title
    EXPECT_EQ(std::memcmp(&back->record, &account.record, sizeof(account.record)), 0);
    EXPECT_EQ(std::memcmp(&back->details, &account.details, sizeof(account.details)), 0);
    EXPECT_EQ(OwnValues(*back), OwnValues(account));
}

TEST_F(Store, ReadsFilesOfTheFirstFormat) {
    // In this format the count of games and the list of their numbers have the same name. The
    // first row stands for 12 games and the list 7, 9. In the last two rows the expected count
    // agrees with other fields: seven set bits in a mask of 127, and 6 black plus 5 white games.
    const struct {
        const char* lines;
        int games;
        std::vector<uint64_t> numbers;
    } cases[] = {{"games 12\nwins 5\ngames 7 9\n", 12, {7, 9}},
                 {"games 12\nwins 5\ngames\n", 12, {}},
                 {"games 4\nwins 2\nrecent_mask 127\ngames 7\n", 7, {7}},
                 {"games 0\nwins 5\ndetails.black_games 6\ndetails.white_games 5\ngames 7\n", 11, {7}}};
    for (const auto& [lines, games, numbers] : cases) {
        Account account;
        const std::string text = std::string("nickname Mira\nuser_key 1\n") + lines;
        // Without the closing line, codes, the text is refused, although each line before it is
        // complete.
        EXPECT_FALSE(ReadAccount(text, account)) << "cut short";
        ASSERT_TRUE(ReadAccount(text + "codes\n", account));
        EXPECT_EQ(account.record.games, games);
        EXPECT_EQ(account.games, numbers);
    }
}

TEST_F(Store, RemovesOnlyWhatIsItsOwn) {
    // A file goes only if its name has the very form the server uses: 7.game goes, while 007.game
    // and 2024.txt stay. The same holds for temporary files, so notes.tmp stays.
    const struct {
        const char* name;
        bool stays;
    } files[] = {{"games/my-best-game.sgf", true},
                 {"games/2024.txt", true},
                 {"games/007.game", true},
                 {"games/7.game", false},
                 {"games/8.game.77.0.tmp", false},
                 {"accounts/notes.tmp", true},
                 {"accounts/1.account.77.0.tmp", false}};
    TestServer server(options);
    for (const auto& file : files) ASSERT_TRUE(Files::Write(folder.path + "/" + file.name, "text"));
    for (int i = 0; i < 2; ++i) server.Restart();  // the first start cleans up, the second shows the result
    for (const auto& [name, stays] : files) EXPECT_EQ(Files::Exists(folder.path + "/" + name), stays) << name;
}

// Cuts the journal off after every byte, as a kill might. Two files that change together are never seen apart.
TEST_F(Store, AChangeIsThereAsAWholeOrNotAtAll) {
    const std::string path = folder.path + "/1.journal";
    std::string journal;
    {
        DataFolder data(folder.path);
        // Both files get the same text in each commit, so a difference between them later would
        // mean half a commit.
        for (const char* text : {"first", "second"}) {
            data.Put("games/1.game", text);
            data.Put("games/2.game", text);
            ASSERT_TRUE(data.Commit());
        }
        // Read before data goes out of scope, because closing the folder removes the journal, as
        // the next check shows.
        journal = ReadText(path);
    }
    EXPECT_FALSE(Files::Exists(path));
    EXPECT_EQ(ReadText(folder.path + "/games/2.game"), "second");
    std::vector<std::string> seen;
    testing::internal::CaptureStderr();
    for (size_t size = 0; size <= journal.size(); ++size) {
        // The stream is a temporary, so the file is written and closed before the journal is read.
        std::ofstream(path) << journal.substr(0, size);
        FileTexts files = Journal(folder.path + "/").Read();
        EXPECT_EQ(files["games/1.game"], files["games/2.game"]);
        // Notes only changes of state. A growing journal must lead from nothing to the first
        // commit and then to the second, and never back.
        if (seen.empty() || seen.back() != files["games/1.game"]) seen.push_back(files["games/1.game"]);
    }
    EXPECT_NE(testing::internal::GetCapturedStderr().find("1.journal"), std::string::npos);
    EXPECT_EQ(seen, (std::vector<std::string>{"", "first", "second"}));
}

TEST_F(Store, AFolderServesOneServer) {
    const World first(options);
    EXPECT_THROW(World{options}, std::runtime_error);
}

TEST_F(Store, ADamagedFileIsNamedAndLeftAlone) {
    TestServer server(options);
    TestClient client(server);
    client.Join("device-one", "Mira");
    client.Join("device-two", "Noa");
    server.Restart();
    const std::string file = File("2.account"), good = ReadText(file), game = folder.path + "/games/1.game";
    std::string richer = good;
    // The search text is six characters long, so this hits the first digit of the gold. The file
    // keeps its form, but its check value no longer fits.
    richer[good.find("\ngold ") + 6] = '9';
    int newcomers = 0;
    // In order: a spoiled first character, a quarter of the file, a changed number, nothing at
    // all, a missing end line, and the other account's file in place of this one.
    for (const std::string& damaged : {"#" + good.substr(1), good.substr(0, good.size() / 4), richer, std::string(),
                                       good.substr(0, good.rfind("end ")), ReadText(File("1.account"))}) {
        // No readable account lists this game, but the damaged one might, so the game must not be
        // cleaned away.
        ASSERT_TRUE(Files::Write(file, damaged) && Files::Write(game, "a game"));
        testing::internal::CaptureStderr();
        server.Restart();
        EXPECT_NE(testing::internal::GetCapturedStderr().find("2.account"), std::string::npos);
        EXPECT_FALSE(server.GetWorld().accounts.ByKey(2));
        const std::string name = "New" + std::to_string(++newcomers);
        // A newcomer must not get key 2, or the new file would overwrite the damaged one.
        client.Join(name, name);
        server.Restart();
        EXPECT_EQ(ReadText(file), damaged);
        EXPECT_TRUE(Files::Exists(game));
    }
}

TEST_F(Store, NobodyTakesOverAnAccountWhoseFileIsDamaged) {
    TestServer server(options);
    TestClient mira(server), noa(server);
    mira.Join("device-one", "Mira");
    server.Restart();
    const std::string good = ReadText(File("1.account"));
    std::string damaged = good;
    damaged[good.find("\ngold ") + 6] = '9';
    Files::Write(File("1.account"), damaged);
    server.Restart();
    ASSERT_TRUE(mira.Connect() && noa.Connect());
    // Her device is refused and not treated as new, whereas Noa's gets the answer for a device
    // without an account.
    EXPECT_EQ(mira.Login("device-one"), LOGIN_REFUSED);
    EXPECT_EQ(noa.Login("device-two"), LOGIN_NO_ACCOUNT);
    NICKNAME_REQ name{};
    // In small letters, since the name counts as taken whatever its case.
    Put(name.nickname, "mira");
    for (TestClient* client : {&mira, &noa}) {
        client->Send(MSG_JOIN_REQ, name);
        EXPECT_EQ(client->Await<int32_t>(MSG_NICKNAME_RES), PLAIN_NO);
    }
    Files::Write(File("1.account"), good);
    server.Restart();
    mira.Return("device-one");
    EXPECT_EQ(Str(mira.record.nickname), "Mira");
}

TEST_F(Store, LeavesFilesOfALaterVersionAlone) {
    const std::string text = AccountText(*World(options).accounts.Add(NewAccount("Mira", KOREAN)));
    // Puts a later format in the first line and drops the old end line. The check value added next
    // is right, so the format alone keeps the server from starting.
    std::string later = "format 3" + text.substr(text.find('\n'), text.rfind("end ") - text.find('\n'));
    later += "end " + std::to_string(CheckValue(later)) + "\n";
    Files::Write(File("1.account"), later);
    EXPECT_THROW(World{options}, std::runtime_error);
    EXPECT_EQ(ReadText(File("1.account")), later);
}

TEST_F(Store, DoesNotStartWithoutItsSalt) {
    World(options).accounts.Add(NewAccount("Mira", KOREAN));
    const std::string salt = ReadText(File("salt"));
    Files::Remove(File("salt"));
    EXPECT_THROW(World{options}, std::runtime_error);
    for (const std::string& damaged : {std::string(), salt.substr(0, salt.size() - 2)}) {
        Files::Write(File("salt"), damaged);
        EXPECT_THROW(World{options}, std::runtime_error);
    }
}

TEST_F(Store, WhatCannotBeStoredIsRefused) {
    TestServer server(options);
    TestClient mira(server), noa(server);
    mira.Join("device-one", "Mira");
    noa.Join("device-two", "Noa");
    // Gives Mira a place in the ranking, so that the test can see whether a refused change
    // disturbs it.
    for (const char* number : {"games 10", "wins 5"}) server.Control(std::string("set Mira ") + number);
    mira.Return("device-one");
    ASSERT_EQ(mira.record.ranking, 1);
    NICKNAME_REQ name{};
    Put(name.nickname, "Mirabel");
    COUPON_REQ coupon{};
    Put(coupon.code, "WELCOMETOGO1");
    PASSWORD_REQ password{};
    Put(password.password, "secret7");
    const struct {
        int request;
        Body body;
        int answer, says;
    } cases[] = {{MSG_COIN_CHANGE_REQ, Body().Add(1), MSG_COIN_CHANGE_RES, PLAIN_NO},
                 {MSG_NICKNAME_REQ, Body().Add(name), MSG_NICKNAME_RES, PLAIN_NO},
                 {MSG_PASSWORD_REQ, Body().Add(password), MSG_PASSWORD_RES, PLAIN_NO},
                 {MSG_COUPON_REQ, Body().Add(coupon), MSG_COUPON_RES, COUPON_NOT_VALID}};
    AccountStore& accounts = server.GetWorld().accounts;
    const std::string before = AccountText(*accounts.ByName("Mira"));
    FRIEND_REGIST request{};
    request.kind = BY_NICKNAME;
    Put(request.nickname, "Noa");
    {
        // The requests must be handled while the disk is full, so the server runs inside this
        // block. The answers are read after it.
        const FullDisk full;
        for (const auto& one : cases) mira.Send(one.request, one.body.Data(), one.body.Size());
        mira.Send(MSG_FRIEND_REGIST_REQ, request);
        server.Run(2);
    }
    for (const auto& one : cases) {
        EXPECT_EQ(mira.Await<int32_t>(one.answer), one.says) << one.request;
        const auto record = mira.Await<USER_RECORD>(MSG_USER_RECORD_NTF);
        EXPECT_EQ(record.gold, mira.record.gold) << one.request;
        EXPECT_EQ(record.ranking, 1) << one.request;
        // Takes this round's notice out of the queue, so that the next round waits for its own.
        mira.Await(MSG_SERVER_NOTICE_NTF);
    }
    EXPECT_FALSE(noa.Has(MSG_FRIEND_ASK_NTF)) << "others hear nothing of it either";
    EXPECT_FALSE(accounts.ByName("Mirabel"));
    ASSERT_TRUE(accounts.ByName("Mira"));
    EXPECT_EQ(AccountText(*accounts.ByName("Mira")), before);
    // A failure must leave nothing behind that blocks the same request once there is room again.
    mira.Send(MSG_COIN_CHANGE_REQ, 1);
    EXPECT_EQ(mira.Await<int32_t>(MSG_COIN_CHANGE_RES), PLAIN_YES);
}

// For handlers that must know that a change is stored before they go on
TEST_F(Store, AChangeWithinAnotherIsStoredByItselfOrNotAtAll) {
    World world(options);
    AccountStore& accounts = world.accounts;
    const Account &mira = *accounts.Add(NewAccount("Mira", ENGLISH)), &noa = *accounts.Add(NewAccount("Noa", ENGLISH));
    const auto pay = [&](const Account& account) { --accounts.Change(account).record.coins; };
    const auto expect = [&](int of_mira, int of_noa) {
        EXPECT_EQ(mira.record.coins, of_mira);
        EXPECT_EQ(noa.record.coins, of_noa);
    };
    EXPECT_TRUE(world.Atomically([&] {
        pay(mira);
        // Mira's payment is not stored yet at this point, so the inner change is refused and Noa
        // keeps 20. The outer one still goes through and leaves Mira 19.
        EXPECT_FALSE(world.Atomically([&] { pay(noa); })) << "half of the outer one would be stored with it";
    }));
    expect(19, 20);
    const uint64_t holder = world.titles[0].holder;
    std::optional<FullDisk> full;
    EXPECT_FALSE(world.Atomically([&] {
        // Here the outer change has done nothing yet, so the inner one is stored at once. When the
        // outer one then fails on the full disk, only what came after is undone: Noa stays at 19
        // and keeps the title, and Mira goes back to 19.
        EXPECT_TRUE(world.Atomically([&] {
            pay(noa);
            world.titles[0].holder = noa.Key();
        }));
        full.emplace();
        pay(mira);
        world.titles[0].holder = mira.Key();
    }));
    expect(19, 19);
    EXPECT_NE(world.titles[0].holder, holder);
    EXPECT_EQ(world.titles[0].holder, noa.Key());
    // The disk is still full, so neither change is stored and both purses stay at 19.
    EXPECT_FALSE(world.Atomically([&] {
        EXPECT_FALSE(world.Atomically([&] { pay(noa); }));
        pay(mira);
    }));
    full.reset();
    expect(19, 19);
}

TEST_F(Store, TheLobbyOpensOnAFullDiskAndItsNoticesComeLater) {
    TestServer server(options);
    TestClient mira(server);
    mira.Join("device-one", "Mira");
    TellLater(server.GetWorld(), *server.GetWorld().accounts.ByName("Mira"), Notice::PlaceLost);
    server.Step();
    for (const bool full : {true, false}) {
        // The disk is full in the first round only. The lobby then opens without the notice, which
        // is kept for the second round.
        const auto disk = full ? std::make_unique<FullDisk>() : nullptr;
        mira.Return("device-one");
        mira.OpenLobby();
        EXPECT_TRUE(mira.Has(MSG_LAST_GAME_RES));
        EXPECT_EQ(mira.Has(MSG_SERVER_NOTICE_NTF), !full);
    }
}

// What the shop sells has a test of its own.
TEST_F(Store, WhatAPlayerChangesOutlastsAKill) {
    PASSWORD_REQ password{};
    Put(password.password, "secret7");
    const auto option = [](int value) { return Body().Add(OptionRequest(value)); };
    // The order matters where a request builds on an earlier one, as the prize does on the wheel
    // and the drawn avatar on the animal.
    const struct {
        const char* name;
        int id;
        Body body;
    } requests[] = {{"match type", MSG_MATCH_TYPE, Body().Add(1)},
                    {"flag", MSG_NATION_FLAG_REQ, Body().Add(7)},
                    {"time", MSG_TIME_SETUP_REQ, option(2)},
                    {"friends", MSG_FRIEND_OPTION_REQ, option(1)},
                    {"animal", MSG_ANIMAL_REQ, option(5)},
                    {"drawn avatar", MSG_AVATAR_SWITCH_REQ, option(1)},
                    {"password", MSG_PASSWORD_REQ, Body().Add(password)},
                    {"estimate", MSG_ITEM_USE_REQ, Body().Add(ITEM_USE{ITEM_ESTIMATE, 0})},
                    {"rank test", MSG_RANK_CERT_REQ, option(9)},
                    {"review", MSG_REVIEW_REQ, {}},
                    {"daily offer", MSG_AD_CLOSED_REQ, {}},
                    {"its coins", MSG_AD_COIN_REQ, {}},
                    {"hourly coin", MSG_AD_TIMER_REQ, {}},
                    {"daily advert", MSG_AD_DAILY_REQ, {}},
                    {"coupon stamp", MSG_AD_COUPON_REQ, Body().Add(0)},
                    {"full view", MSG_AD_FULL_VIEW_REQ, {}},
                    {"wheel", MSG_ROULETTE_REQ, option(WHEEL_ADVERT_WATCHED)},
                    {"prize", MSG_ROULETTE_REQ, option(WHEEL_STOPPED)},
                    {"lucky chance", MSG_LUCKY_CHANCE_REQ, {}},
                    {"fame title", MSG_FAME_TITLE_REQ, option(3)}};
    TestServer server(options);
    TestClient mira(server);
    mira.Join("device-one", "Mira");
    for (const char* value : {"rank 109", "lucky_points 100", "stars 10000"})
        server.Control(std::string("set Mira ") + value);
    const auto stored = [&] { return AccountText(*server.GetWorld().accounts.ByName("Mira")); };
    for (const auto& [name, id, body] : requests) {
        const std::string before = stored();
        mira.Send(id, body.Data(), body.Size());
        server.Run(0.5);
        const std::string changed = stored();
        // A request that changed nothing would pass the check after the restart without proving
        // anything.
        EXPECT_NE(changed, before) << name;
        server.Restart();
        EXPECT_EQ(stored(), changed) << name;
        mira.Return("device-one");
    }
}

TEST_F(Store, AnAccountEndsOnlyWithItsFile) {
    TestServer server(options);
    TestClient client(server);
    client.Join("device-one", "Mira");
    {
        const FullDisk full;
        // A withdrawal that cannot be stored leaves the account and the connection in place, so
        // the same request can be sent again.
        client.Send(MSG_WITHDRAW_REQ);
        client.Await(MSG_SERVER_NOTICE_NTF);
    }
    client.Send(MSG_WITHDRAW_REQ);
    EXPECT_FALSE(client.IsOpen());
    server.Restart();
    EXPECT_FALSE(server.GetWorld().accounts.ByName("Mira"));
}

// The server remembers a receipt even after a restart, and after its account has been deleted.
TEST_F(Store, AReceiptIsCreditedOnce) {
    TestServer server(options);
    TestClient mira(server);
    PURCHASE_REPORT report{};
    Put(report.product_id, "gamegold_3000");
    const auto buy = [&](const std::string& order) {
        Put(report.order_id, order);
        mira.Send(MSG_PURCHASE_REQ, report);
        return mira.Await<PURCHASE_RESULT>(MSG_PURCHASE_RES).result;
    };
    mira.Join("device-one", "Mira");
    const uint64_t key = mira.record.user_key;
    for (int i = 0; i < 110; ++i) EXPECT_EQ(buy("order-" + std::to_string(i)), PLAIN_YES);
    mira.Send(MSG_WITHDRAW_REQ, int32_t{0});
    EXPECT_FALSE(mira.IsOpen());
    server.Restart();
    mira.Join("device-one", "Mira");
    EXPECT_NE(mira.record.user_key, key) << "she would be taken for the one before";
    // The first and the last of the 110 orders are both refused, although the buyer now has
    // another key.
    for (const char* order : {"order-0", "order-109"}) EXPECT_EQ(buy(order), PLAIN_NO) << order;
    {
        const FullDisk full;
        // A purchase that could not be stored must not use up its order, or the next attempt would
        // be refused.
        EXPECT_EQ(buy("order-new"), PLAIN_NO);
    }
    EXPECT_EQ(buy("order-new"), PLAIN_YES);
    EXPECT_EQ(mira.Await<USER_RECORD>(MSG_USER_RECORD_NTF).gold, 10);
}

TEST_F(Store, PurchasesInFilesOfAnOlderServerStillCount) {
    {
        World world(options);
        Account old = NewAccount("Mira", ENGLISH);
        old.orders = {"order-1", "order-2"};
        world.accounts.Add(old);
    }
    // The first start moves the orders to the receipts, and the second shows that the move itself
    // was stored.
    for (int start : {1, 2}) {
        World world(options);
        const Account& mira = *world.accounts.ByName("Mira");
        EXPECT_EQ(world.accounts.receipts.AccountOf("order-2"), mira.Key()) << start;
        EXPECT_TRUE(mira.orders.empty()) << "her file grows with every purchase";
    }
}

TEST_F(Store, AGameLeavesTheDiskWhenTheLastPlayerForgetsIt) {
    static constexpr size_t kTooMany = 1000;
    World world(options);
    const auto add = [&](const char* name) { return world.accounts.Add(NewAccount(name, ENGLISH)); };
    const Account *mira = add("Mira"), *noa = add("Noa"), *otto = add("Otto");
    const auto play = [&](const Account* black, const Account* white) {
        Room room;
        room.seats[0].account = black;
        room.seats[1].account = white;
        room.moves.resize(1);
        world.Atomically([&] { StoreGame(world, room, 0, END_GIVEUP, 0); });
    };
    play(mira, noa);
    const uint64_t first = mira->games.front();
    // Fills both lists up to 1000 entries with a number that is not the first game's, so that the
    // next game pushes out the oldest entry, which is first.
    for (const Account* account : {mira, noa}) world.accounts.Change(*account).games.resize(kTooMany, first + 1000);
    play(mira, otto);
    EXPECT_TRUE(world.games.Load(first)) << "Noa still has it";
    // Now Noa's list loses the game as well, and with that nobody has it any more.
    play(noa, otto);
    EXPECT_FALSE(world.games.Load(first));
}

// The server keeps trying to store the result of a game. Attempts that fail must not push stored games off the list.
TEST_F(Store, TheListOfTheBestGamesOutlivesAFullDisk) {
    World world(options);
    Room room;
    for (Seat& seat : room.seats) {
        // Two computer players of the highest rank, so that their game gets onto the list of the
        // best.
        Account player = NewAccount(&seat == &room.seats[0] ? "Aoi" : "Bram", ENGLISH);
        player.is_computer = true;
        SetRank(player, kHighestRank);
        seat.account = world.accounts.Add(player);
    }
    room.moves.resize(100);
    const auto store = [&] { return world.Atomically([&] { StoreGame(world, room, 0, END_GIVEUP, 0); }); };
    ASSERT_TRUE(store());
    {
        const FullDisk full;
        for (int i = 0; i < 30; ++i) ASSERT_FALSE(store());
    }
    ASSERT_EQ(world.professional.size(), 1);
    EXPECT_TRUE(world.games.Load(*world.professional.begin()));
}
