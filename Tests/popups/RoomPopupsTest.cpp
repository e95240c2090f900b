/*
 * Builds the popups of a game room from server records and reads back the words they show. Texts
 * walks the node tree and sorts the labels by height, so tests can check both wording and order
 * without knowing the layout. The fixture fixes the language and the user's own nickname, because
 * the expected lines are English and a result is judged by which player is the user.
 */
#include "Net/MessageIds.h"
#include "Net/MsgReader.h"
#include "Popups/Game/PlayerDetails.h"
#include "Popups/Game/ResultPopup.h"
#include "Popups/Game/WatcherList.h"
#include "Services/Texts.h"
#include "State/ConfigInfo.h"
#include "engine/EngineTest.h"

namespace {

class RoomPopups : public EngineTest {
protected:
    void SetUp() override {
        EngineTest::SetUp();
        Load_Language(ENGLISH);
        Config().own = {};
        Put(Config().own.nickname, "Anna");
    }
    // All that can be read, from the top down
    static std::vector<std::string> Texts(const Node* below) {
        std::vector<std::pair<float, std::string>> found;
        // A std::function, because the lambda has to call itself for the children.
        const std::function<void(const Node*)> look = [&](const Node* node) {
            if (const auto* label = dynamic_cast<const Label*>(node))
                found.emplace_back(-node->toWorld({0, 0}).y, label->string());
            for (const Node* child : node->children()) look(child);
        };
        look(below);
        // Stable, so labels at the same height keep the order of the tree.
        std::stable_sort(found.begin(), found.end(), [](auto& a, auto& b) { return a.first < b.first; });
        std::vector<std::string> texts;
        for (auto& [y, text] : found) texts.push_back(text);
        return texts;
    }
    static bool Has(const Node* below, const std::string& text) {
        const auto texts = Texts(below);
        // Compares whole labels, so a test must give the full text, with trailing spaces.
        return std::find(texts.begin(), texts.end(), text) != texts.end();
    }
};

TEST_F(RoomPopups, TellHowAGameHasEnded) {
    using enum CUI_ResultPopup::Outcome;
    // Scores are in tenths of a point: 2065 - 1990 = 75 is shown as 7.5. A void game stays
    // undecided although its record names a winner, and the unknown kind 99 still names the
    // winning colour, with no reason after it.
    const struct {
        int kind, winner, black, white;
        const char* line;
        CUI_ResultPopup::Outcome anna;  // who had black
        bool names_winner;
    } cases[] = {
        {END_COUNT, 1, 2065, 1990, "Black wins by 7.5 points", kWon, true},
        {END_COUNT, 2, 1990, 2065, "White wins by 7.5 points", kLost, true},
        {END_GIVEUP, 1, 0, 0, "Black wins by resignation", kWon, true},
        {END_TIME, 2, 0, 0, "White wins on time", kLost, true},
        {END_DRAW, 0, 1800, 1800, "Draw", kUndecided, false},
        {END_VOID, 1, 0, 0, "The game does not count", kUndecided, false},
        {99, 1, 0, 0, "Black ", kWon, true},
    };
    for (const auto& test : cases) {
        SCOPED_TRACE(test.line);
        BADUK_ENDGAME end{};
        end.end_kind = test.kind;
        end.winner = test.winner;
        end.black_score = test.black;
        end.white_score = test.white;
        Put(end.black_name, "Anna");
        Put(end.white_name, "Bram");
        const auto* popup = CUI_ResultPopup::create(CUI_ResultPopup::kPlayer, end);
        EXPECT_TRUE(Has(popup, test.line));
        EXPECT_EQ(popup->outcome, test.anna);
        // With no winner, as in a draw, this looks for White's name, which must then be absent.
        EXPECT_EQ(Has(popup, test.winner == 1 ? "Anna" : "Bram"), test.names_winner);
    }
}

TEST_F(RoomPopups, ListTheStrongestWatcherFirst) {
    auto* popup = CUI_Watcher_List::create();
    popup->showPopup(scene);
    for (const int count : {1, 3}) {  // a later list takes the place of the one before
        std::vector<S_ROOM_VIEWER_INFO> watchers(3);
        // Sent in neither rising nor falling order. Rank 102 is shown as 2d, while 3 and 15 are
        // shown as 3k and 15k, so sorting by the bare number would put the strongest last.
        const std::pair<const char*, int> people[] = {{"Three", 3}, {"Dan", 102}, {"Longest name", 15}};
        for (int i = 0; i < 3; ++i) {
            Put(watchers[i].nickname, people[i].first);
            watchers[i].rank = static_cast<uint8_t>(people[i].second);
        }
        // The message is the count followed directly by that many records. For a count of 1 only
        // the first of the three watchers is sent.
        std::vector<char> bytes(sizeof count + sizeof watchers[0] * count);
        std::memcpy(bytes.data(), &count, sizeof count);
        std::memcpy(bytes.data() + sizeof count, watchers.data(), sizeof watchers[0] * count);
        MsgReader body(bytes.data(), bytes.size());
        EXPECT_TRUE(popup->OnMessage(MSG_VIEWER_LIST_RES, body));
    }
    Run(1);
    // Texts runs from the top down, so the joined ranks show the order on screen. A row left over
    // from the first list would add a second 3k.
    std::string ranks;
    for (const std::string& text : Texts(popup))
        if (text == "2d" || text == "3k" || text == "15k") ranks += text + " ";
    EXPECT_EQ(ranks, "2d 3k 15k ");
    EXPECT_TRUE(Has(popup, "Spectators : 3"));
    EXPECT_TRUE(Has(popup, "Longest..."));
}

TEST_F(RoomPopups, ShowDetailsOfPlayersWithoutGames) {
    S_RES_USER_DETAILINFO details{};
    // With no games at all, the average must come out as 0.00 and not fail in a division by zero.
    EXPECT_TRUE(Has(CUI_DetailUserInfo::create(details, "Anna"), "Moves per game 0.00"));
    // Percentages are cut off and not rounded: 2 of 3 gives 66, and 5 of 7 gives 71. Moves per
    // game are rounded, 1000 / 7 = 142.86, and the margin is in tenths. White's games are a field
    // of their own, so they stay 0 and are not worked out as 7 - 3.
    details.games = 7;
    details.finished = 5;
    details.black_games = 3;
    details.black_wins = 2;
    details.moves = 1000;
    details.mean_margin = 125;
    const auto* popup = CUI_DetailUserInfo::create(details, "Anna");
    for (const char* line : {"As black (2/3) 66%", "As white (0/0) 0%", "Games finished 71%", "Moves per game 142.86",
                             "Counted games: 0 in all, average margin 12.5 pts"})
        EXPECT_TRUE(Has(popup, line)) << line;
}

}  // namespace
