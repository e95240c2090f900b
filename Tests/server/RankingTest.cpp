#include "Engine/Clock.h"
#include "Server/Handlers.h"
#include "TestClient.h"

// Four people who come in a different order by wins, by stars and by level. Bela has played too few games for a win
// rate. Anna and Dora have the same rate, and Anna, who joined first, comes before Dora. Everybody but Dora was last
// online a month ago, and loses the win rate the next day.
TEST(Rankings, OrderPlayersByWinsStarsAndLevel) {
    static constexpr size_t kRows = 30;
    TestServer server({.computer_players = 0});
    AccountStore& accounts = server.GetWorld().accounts;
    const struct {
        const char* name;
        int games, wins, stars, level;
    } people[] = {{"Anna", 20, 10, 7, 50}, {"Bela", 9, 9, 30, 9}, {"Cleo", 40, 30, 0, 90}, {"Dora", 10, 5, 8, 60}};
    for (const auto& person : people) {
        Account account = NewAccount(person.name, ENGLISH);
        account.devices = {accounts.DeviceHash(person.name)};
        account.record.games = person.games;
        account.record.wins = person.wins;
        account.star_points = person.stars;
        account.level_points = person.level;
        account.last_day = Today() - 30;
        ASSERT_TRUE(accounts.Add(account));
    }
    const auto names = [](const auto& rows) {
        std::string text;
        for (const auto& row : rows) text += row.name[0] ? std::string(row.name) + " " : "";
        return text;
    };
    const auto rankings = [&](TestClient& client) {
        int32_t rows = 0;
        std::array<S_MULTIRANKER_INFO, kRows> by_wins{};
        std::array<S_GAMERANKER_INFO, kRows> by_stars{};
        client.Send(MSG_RANKING_REQ);
        const ReceivedMsg answer = client.Await(MSG_RANKING_RES);
        auto reader = answer.Reader();
        EXPECT_TRUE(reader.Take(rows) && rows == kRows && reader.Take(by_wins) && reader.Take(by_stars));
        client.Send(MSG_LEVEL_RANKING_REQ);
        const auto by_level = client.Await<LEVEL_RANKING>(MSG_LEVEL_RANKING_RES);
        return std::array{names(by_wins), names(by_stars), names(by_level.rows)};
    };

    TestClient dora(server);
    dora.Return("Dora");
    EXPECT_EQ(dora.record.ranking, 3);
    EXPECT_EQ(rankings(dora),
              (std::array<std::string, 3>{"Cleo Anna Dora ", "Bela Dora Anna ", "Cleo Dora Anna Bela "}));

    static constexpr int kDay = 24 * 3600;
    Clock::MoveWallTime(kDay);
    EXPECT_EQ(rankings(dora), (std::array<std::string, 3>{"Dora ", "Bela Dora Anna ", "Cleo Dora Anna Bela "}));
    Clock::MoveWallTime(-kDay);
}
