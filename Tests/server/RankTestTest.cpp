/*
 * Tests that a new player may certify a rank once, and that this right ends when a rank is set in
 * another way. A claim is one message, and the tests read its effect from the record that the
 * server sends or stores.
 */
#include "Server/Profile.h"
#include "TestClient.h"

TEST(RankTest, CertifiesOneOfItsTwoRanksOnce) {
    TestServer server{{.computer_players = 0}};
    TestClient mira{server};
    mira.Join("device-one", "Mira");
    ASSERT_EQ(mira.record.rank_test_due, 1);
    const auto claim = [&](uint8_t rank) { mira.Send(MSG_RANK_CERT_REQ, OPTION_MSG{0, rank, 0, 0}); };

    // The first claim names no rank that can be certified and must not use up the test, so the
    // record that arrives shows 9.
    claim(109);
    claim(9);
    const auto record = mira.Await<USER_RECORD>(MSG_USER_RECORD_NTF);
    // Adding 0 turns the small fields into int, so that a failure prints numbers and not
    // characters.
    EXPECT_EQ(std::pair(record.rank + 0, record.rank_test_due + 0), std::pair(9, 0));

    claim(1);
    server.Run(5);
    mira.Hang();
    server.Run(1);
    TestClient again{server};
    ASSERT_TRUE(again.Connect());
    ASSERT_EQ(again.Login("device-one"), 0);
    EXPECT_EQ(again.record.rank, 9);
}

TEST(RankTest, DoesNotReplaceARankThatWasWonInGames) {
    TestServer server{{.computer_players = 0}};
    TestClient mira{server};
    mira.Join("device-one", "Mira");
    server.Control("set Mira rank 4");
    EXPECT_FALSE(IsRankTestDue(*server.GetWorld().accounts.ByName("Mira")));
    mira.Send(MSG_RANK_CERT_REQ, OPTION_MSG{0, 9, 0, 0});
    server.Run(1);
    const USER_RECORD& record = server.GetWorld().accounts.ByName("Mira")->record;
    EXPECT_EQ(std::pair(record.rank + 0, record.rank_test_due + 0), std::pair(4, 0));
}
