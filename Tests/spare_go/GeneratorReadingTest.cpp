/*
 * Puts drawn or random positions on the board and asks the searches for connections, captures and
 * ladders in more than one way, expecting the answers to agree. Most drawn positions are seen
 * through ForAllViews, so points are named by the drawing and translated for each view.
 * PlainAnswer switches alternate_connections off for one question, which gives the second reading
 * to set against the first. The later tests look at what surrounds a search: node budgets, move
 * ordering, remembered results and statistics, which are global and must be reset before they are
 * measured.
 */
#include "BadukAiEngine/switched_off/Links.h"
#include "FreshPosition.h"
#include "boards/Games.h"

using namespace zavgo;

// The second reading of connections, and the other ways to ask the searches

namespace {

// A position on nine lines of which only the middle rows are drawn, from row 7 down
std::string Middle(const std::string& rows) {
    // Eighteen dots are the empty rows 9 and 8. Once the spaces are gone, the rows below the
    // drawing are filled with dots up to 81 points.
    std::string board = std::string(18, '.') + rows;
    std::erase(board, ' ');
    board.resize(81, '.');
    return board;
}

// The white stone on D6 has two liberties, D5 and E6. Black at D5 starts a ladder that runs down
// to the right.
const std::string kLadder = Middle(
    ". . . X X . . . . "
    ". . X O . . . . . ");

struct Link {
    const char* name;
    const char* rows;
    const char *first, *second;
    int moves;  // that the link needs; 4 when only the search finds it, 0 when there is none
    int cut;    // -1 when it is too close to call
};

// The first entry must stay first, since later tests take links[0] for their position. In it E7
// and D6 both join the stones, so White cannot stop both. In the second entry White already holds
// E7, and D6 cuts.
const Link links[] = {
    {"diagonal",
     ". . O X . . . . . "
     ". . . . X . . . . ",
     "D7", "E6", 1, 0},
    {"diagonal with one side taken",
     ". . . X O . . . . "
     ". . . . X . . . . ",
     "D7", "E6", 1, WIN},
    {"bamboo joint",
     ". . . O . . . . . "
     ". . X . X . . . . "
     ". . X . X . . . . "
     ". . . O . . . . . ",
     "C6", "E6", 1, 0},
    {"a cutting string in atari",
     ". . . X X . . . . "
     ". . . O O X . . . "
     ". . O X X O . . . ",
     "D7", "D5", 1, WIN},
    {"knight's move",
     ". . . X . . . . . "
     ". . . . . X . . . ",
     "D7", "F6", 2, -1},
    {"two-point jump from a wall",
     ". . X . . O . . . "
     ". . X . . X . . . "
     ". . . . . . O . . ",
     "C6", "F6", 3, WIN},
    {"two-point jump",
     ". . . . . . . . . "
     ". . X . . X . . . ",
     "C6", "F6", 4, WIN},
    {"a wall between",
     ". . . . O . . . . "
     ". . . . O . . . . "
     ". . X . O . X . . "
     ". . . . O . . . . "
     ". . . . O . . . . ",
     "C5", "G5", 0, WIN},
};

int PlainAnswer(int (*question)(int, int, int*), int str1, int str2, int* move) {
    // The setting is changed for this one question. Calls made without this function use the
    // reading that is normally in force.
    const Setting plain(alternate_connections, 0);
    return question(str1, str2, move);
}

}  // namespace

TEST(PlainConnectTest, CountsTheMovesOfALinkAndAgreesWithTheFirstReading) {
    for (const Link& c : links) {
        SCOPED_TRACE(c.name);
        ForAllViews(Middle(c.rows).c_str(), [&](const auto& at) {
            const int a = at(c.first), b = at(c.second), color = board[a];
            // The shortest link is asked for first, so a pair that one move joins is counted as 1
            // whatever the longer tests would say.
            const int counted = one_move_link_exists(a, b) ? 1
                                : two_move_link(a, b)      ? 2
                                : three_move_link(a, b)    ? 3
                                                           : 0;
            // A link that needs the full search has 4 in the table, and the three counting
            // functions must find nothing for it.
            EXPECT_EQ(counted, c.moves <= 3 ? c.moves : 0);
            int link = NO_MOVE, cut = NO_MOVE;
            EXPECT_EQ(PlainAnswer(string_connect, a, b, &link), c.moves ? WIN : 0);
            EXPECT_EQ(string_connect(a, b, nullptr), c.moves ? WIN : 0);
            // The move found is tested as well as the verdict: once it is played, the opponent
            // must no longer be able to cut. Without a link there is no move to try.
            EXPECT_TRUE(!c.moves || holds_after(link, color, [&] { return !disconnect(a, b, nullptr); }));
            // This leaves the present view, not the loop over the links. The connection was still
            // checked above.
            if (c.cut < 0) return;
            EXPECT_EQ(PlainAnswer(disconnect, a, b, &cut), c.cut);
            EXPECT_EQ(fast_disconnect(a, b, nullptr), c.cut);
            EXPECT_EQ(disconnect(a, b, nullptr), c.cut);
            EXPECT_TRUE(!c.cut || holds_after(cut, OTHER_COLOR(color), [&] { return !string_connect(a, b, nullptr); }));
        });
    }
}

TEST(PlainConnectTest, LinksThatAreNoPlainCapture) {
    SetFreshPosition(
        ". . . . . . . "
        ". . . . . . . "
        ". . . . . . . "
        ". . . . . . . "
        ". . . . . . . "
        "O O O O . . . "
        "X X . X O X . ");
    // White takes D1 by playing C1, which joins C2 and its free liberties, so Black cannot take
    // back.
    EXPECT_EQ(single_stone_snapback(At("D1")), 0) << "the captor joins stones with liberties";
    SetFreshPosition(
        ". . . . . . . "
        ". . . . . . . "
        ". . . . . . . "
        ". . . . . . . "
        ". . . . . . . "
        "O O O X X . . "
        "X X . O X . . ");
    // Here Black takes D1 from C1, but the three stones A1 to C1 then have D1 as their last
    // liberty, and White retakes them all.
    EXPECT_EQ(single_stone_snapback(At("D1")), WIN);

    SetFreshPosition(
        ". . . . . . . "
        ". . . . . . . "
        ". . . . . . . "
        ". . . . . . . "
        ". . . . . . . "
        ". . X O O O . "
        ". X . X . X . ");
    link_list list = {};
    signed char scratch[BOARDSIZE];
    // C1 is surrounded by Black on all sides, so B1 and D1 cannot be separated there. E1 is then
    // the one move still needed to reach F1.
    EXPECT_TRUE(self_atari_link_moves(list, At("B1"), At("F1"), scratch)) << "White cannot play C1";
    // The first element of the list is the number of moves and the moves follow it.
    EXPECT_EQ(std::vector(list, list + 2), (std::vector{1, At("E1")}));
    EXPECT_EQ(one_move_link_exists(At("F1"), At("B1")), WIN);
    // The wider question finds this link, while the search for a single joining point does not, so
    // the two may not be exchanged for each other.
    EXPECT_EQ(one_move_link_point(At("F1"), At("B1"), nullptr), 0);

    SetFreshPosition(Middle(". . O X X . . . . "
                            ". . X O . . . . . ")
                         .c_str());
    int link = NO_MOVE;
    // D7 and C6 are joined by catching the stone on D6, which starts with the atari at D5.
    EXPECT_EQ(one_move_link_point(At("D7"), At("C6"), &link), WIN) << "by a ladder";
    EXPECT_EQ(link, At("D5"));
    // The stone stands in the path of the ladder, so D6 escapes and the link by capture is gone.
    add_stone(At("G3"), WHITE);
    EXPECT_EQ(one_move_link_point(At("D7"), At("C6"), nullptr), 0) << "which is broken";
}

TEST(PlainConnectTest, TwoLinksThatShareAPointAreNotBothKept) {
    // In the second case E6 belongs to both links, and a white stone there is joined to E7, so it
    // threatens D5 and F5 together. In the first, a stone on the shared point E7 has E8 as its
    // last liberty and can be taken. In the third the links share no point.
    const struct {
        const char* rows;
        const char *first, *middle, *last, *cut;
    } cases[] = {
        {". . O X . X O . . "
         ". . O . X . O . . ",
         "D7", "E6", "F7", nullptr},
        {". . O O O O O . . "
         ". . O X . X O . . "
         ". . . . X . . . . "
         ". . . O . O . . . ",
         "D6", "E5", "F6", "E6"},
        {". . X . . . . . . "
         ". . . X . . . . . "
         ". . . . X . . . . ",
         "C7", "D6", "E5", nullptr},
    };
    for (const auto& c : cases) {
        ForAllViews(Middle(c.rows).c_str(), [&](const auto& at) {
            int move = NO_MOVE;
            // Each link must hold on its own first, or a cut of the whole would say nothing about
            // the shared point.
            EXPECT_EQ(PlainAnswer(disconnect, at(c.first), at(c.middle), nullptr), 0);
            EXPECT_EQ(PlainAnswer(disconnect, at(c.middle), at(c.last), nullptr), 0);
            EXPECT_EQ(non_transitivity(at(c.first), at(c.middle), at(c.last), &move), c.cut ? WIN : 0);
            // Without a cut the move must be left untouched, at the value it was given above.
            EXPECT_EQ(move, c.cut ? at(c.cut) : NO_MOVE);
        });
    }
}

// Games at random bring strings in atari, kos and ends that are captured on the way.
TEST(PlainConnectTest, MostlyAgreesWithTheFirstReadingInRoughPositions) {
    int asked = 0, agreed = 0;
    for (int seed = 1; seed <= 6; seed++) {
        SetFreshPosition(Middle("").c_str());
        std::srand(seed);
        // The games grow with the seed, from 27 moves to 42, so both open and crowded boards are
        // met.
        for (int color = BLACK; movenum < 24 + 3 * seed; color = OTHER_COLOR(color))
            play_move(RandomMove(color), color);
        const Hash_data position = board_hash;
        for (int a = 21; a < POINT_LIMIT; a++) {
            // Starting after a takes each pair once. The stone test in the loop condition ends the
            // loop at once when a holds no stone.
            for (int b = a + 1; b < POINT_LIMIT && IS_STONE(board[a]); b++) {
                if (board[b] != board[a] || square_dist(a, b) > 9 || same_string(a, b)) continue;
                // The answer is not used. The call is made with the same string at both ends to
                // see, by the key compared below, that the position is left as it was.
                non_transitivity(a, b, a, nullptr);
                // Pairs in which either string can be captured are left out of the count.
                if (attack(a, nullptr) || attack(b, nullptr)) continue;
                for (const auto question : {string_connect, disconnect}) {
                    asked++;
                    agreed += PlainAnswer(question, a, b, nullptr) == question(a, b, nullptr);
                }
                ASSERT_EQ(board_hash, position);
            }
        }
    }
    // The share below means little unless enough questions were asked.
    EXPECT_GT(asked, 100);
    // Some disagreement is allowed: with 200 questions asked, at least 161 answers must be the
    // same.
    EXPECT_GT(agreed, asked * 4 / 5) << "of " << asked;
}

TEST(GeneratorReadingTest, AQuickCutIsReadEvenWhenTheNodesAreUsedUp) {
    SetFreshPosition(Middle(links[0].rows).c_str());
    // The node budget is spent before the question is put. The counter is then cleared, so a count
    // above zero proves that the cut was really read.
    connection_nodes = connection_node_limit;
    reset_connection_node_counter();
    const int limit = connection_node_limit, modification = get_depth_modification();
    EXPECT_EQ(fast_disconnect(At("D7"), At("E6"), nullptr), 0);
    EXPECT_GT(get_connection_node_counter(), 0);
    // The limit and the depth must be as they were before the call, or later searches would run
    // with the quick one's bounds.
    EXPECT_EQ(connection_node_limit, limit);
    EXPECT_EQ(get_depth_modification(), modification);
}

TEST(GeneratorReadingTest, LaddersWithForbiddenPoints) {
    // Forbidden points bind both sides. With D5 closed to White as well, the atari at E6 catches
    // the stone. With F6 and E5 closed Black cannot carry the ladder on, so there is no attack and
    // White's defence holds.
    const struct {
        const char *first, *second;
        const char* atari;  // that catches the stone
        int defense;        // after the atari at D5
    } cases[] = {{"A1", "A2", "D5", 0}, {"D5", "A1", "E6", 0}, {"D5", "E6", nullptr, 0}, {"F6", "E5", nullptr, WIN}};
    for (const auto& c : cases) {
        SCOPED_TRACE(std::string(c.first) + c.second);
        ForAllViews(kLadder.c_str(), [&](const auto& at) {
            const int str = at("D6"), forbidden[] = {at(c.first), at(c.second)};
            int move = NO_MOVE;
            EXPECT_EQ(restricted_attack2(str, &move, 2, forbidden), c.atari ? WIN : 0);
            EXPECT_EQ(move, c.atari ? at(c.atari) : NO_MOVE);
            // With no forbidden points the restricted search must give the same answer as the
            // plain ladder.
            EXPECT_EQ(restricted_attack2(str, nullptr, 0, nullptr), simple_ladder(str, nullptr));
            // The atari is tried only on the move stack, and popgo takes it back before the next
            // view.
            ASSERT_TRUE(trymove(at("D5"), OTHER_COLOR(board[str]), "", NO_MOVE));
            EXPECT_EQ(restricted_defend1(str, nullptr, 2, forbidden), c.defense);
            popgo();
        });
    }
}

TEST(GeneratorReadingTest, AWorseOrderOfMovesCostsNodesButNotTheAnswer) {
    // clang-format off
    int params[ORDERING_PARAMETERS] = {
        -5, -4, 0, 3, 5, 50,  0, 0, 2, 3, 5,  0, 6, 9, 13, 18, 24,  0, 2, 4, 6, 7, 8,  0, 3, 6, 8, 10, 12,  0, 1, 2, 3, 4,
        10, -4, 2, 3, 4,  -5, 2, 3, 7, 10, 19,  -4, 4, 10, 15, 20, 25,  0, 10, 13, 18, 21, 24,  0, 0, 2, 4, 4,
        5, 1, -15, -20, 8};
    // clang-format on
    const auto cost = [] {
        // The position is set afresh and the counter cleared for every count, so that the costs
        // can be compared.
        SetFreshPosition(kLadder.c_str());
        reset_reading_node_counter();
        int code = 0, point = NO_MOVE, defense = 0;
        EXPECT_TRUE(attack_and_defend(At("D6"), &code, &point, &defense, nullptr));
        EXPECT_EQ(std::tuple(code, point, defense), std::tuple(WIN, At("D5"), WIN));
        // The string on D7 cannot be caught. The results still hold values from the first
        // question, so this also shows that all three are overwritten.
        EXPECT_FALSE(attack_and_defend(At("D7"), &code, nullptr, &defense, &point));
        EXPECT_EQ(std::tuple(code, point, defense), std::tuple(0, NO_MOVE, 0));
        return get_reading_node_counter();
    };
    const auto turn_round = [&] {
        // The values are turned round in place, so a second call brings back the usual ordering.
        // The count at the end relies on this, and so do tests that run later.
        for (int& value : params) value = -value;
        tune_move_ordering(params);
    };
    const int usual = cost();
    turn_round();
    EXPECT_GT(cost(), usual);
    {
        const Setting talk(verbose, 1);
        // With verbose on, the tables are printed as they are set. The first line and the last
        // value are those of params after the second turn.
        ExpectPrinted(turn_round, {"static int defend_lib_score[6]              = {-5, -4, 0, 3, 5, 50};\n", "= 8;\n"});
    }
    EXPECT_EQ(cost(), usual);
}

TEST(GeneratorReadingTest, AConnectionIsRememberedWhileItsSurroundingsStay) {
    const struct {
        const char* move;
        bool known;
    } cases[] = {{"J1", true}, {"F5", false}, {"C8", false}};
    for (const auto& c : cases) {
        SetFreshPosition(Middle(links[0].rows).c_str());
        const signed char nothing[BOARDSIZE] = {};
        // The answer is put in by hand: E7 joins D7 and E6, at a cost of 50 nodes.
        store_persistent_connection_cache(ROUTINE_CONNECT, At("D7"), At("E6"), WIN, At("E7"), 50, nothing);
        play_move(At(c.move), WHITE);
        // Purging drops entries whose surroundings have changed. J1 is far away, while F5 and C8
        // each touch one of the two stones diagonally.
        purge_persistent_caches();
        int result = 0, move = NO_MOVE;
        const auto known = [&] {
            return search_persistent_connection_cache(ROUTINE_CONNECT, At("D7"), At("E6"), &result, &move);
        };
        EXPECT_EQ(known(), c.known) << c.move;
        if (!c.known) continue;
        EXPECT_EQ(move, At("E7"));
        ExpectPrinted([] { print_persistent_cache(&connection_cache); },
                      {"of connection cache:", "= connect\n", "= WIN\n", "o[x]. ."});
        {
            // An answer stored under a smaller node limit must not be used when a deeper search is
            // allowed, since that search might find otherwise.
            const Setting deeper(connection_node_limit, 2 * connection_node_limit);
            EXPECT_FALSE(known());
        }
        clear_persistent_caches();
        EXPECT_FALSE(known());
    }
}

TEST(GeneratorReadingTest, ShowsWhatAReadingLookedAtAndCost) {
    SetFreshPosition(kLadder.c_str());
    clearstats();
    // Both counts start from zero just before the one attack, so that the printed nodes can be
    // compared with the trymove counter.
    reset_trymove_counter();
    attack(At("D6"), nullptr);
    ExpectPrinted(showstats, {"Nodes:                    " + std::to_string(get_trymove_counter()) + "\n"});
    // The commas mark points that the attack looked at, here E6 and F6 on the way of the ladder,
    // so the drawing has to come after the search.
    ExpectPrinted(draw_reading_shadow, {" 9 . . . . . . . . . 9", " 6 . . X O , ,"});

    // The default size is given in units of 1 << 20 bytes and must match the buckets really held.
    EXPECT_FLOAT_EQ(reading_cache_default_size() * (1 << 20),
                    static_cast<float>(ttable.bucket_count * sizeof(tt_bucket)));
    tt_free(&ttable);
    // The persistent caches are emptied too, so the answer has to be read anew and cannot come
    // from memory.
    clear_persistent_caches();
    EXPECT_EQ(attack(At("D6"), nullptr), WIN) << "without a table";
    // The table is global and is made again here for the tests that follow.
    reading_cache_init(-1);
}
