/*
 * Sets up small positions, runs the string and group analysis on them through MakeDragons, and
 * compares the global tables it leaves behind (worm, dragon, dragon2, half_eye and others) with
 * what each drawing should give. Most tests run inside ForAllViews, whose callback finds points
 * through at and reads colours from the board instead of naming them. Each callback calls
 * MakeDragons before it reads a table, because the results belong to the position then on the
 * board. The weakness test needs no board, and the test of playing on makes a real move between
 * two analyses.
 */
#include <algorithm>

#include "AllViews.h"

using namespace zavgo;

// Groups: what joins them, how weak they are, and whether they live

namespace {

// Strings have to be made first, because influence and groups are built from them. The flag
// reaches make_dragons negated. The tests pass true where they check a status, an owl point or
// thrashing, and false where connections, false eyes, neighbours or surrounding are enough.
void MakeDragons(int level, bool read_life) {
    set_level(level);
    set_depth_values(level, 0);
    // The same points hold another position in the next view, so results kept from earlier
    // readings are purged before the strings are read again.
    purge_persistent_caches();
    make_worms();
    compute_worm_influence();
    make_dragons(!read_life);
}

// The table dragon is indexed by point and dragon2 by group number, and the id leads from one to
// the other. The point must hold a stone, and MakeDragons must have run for the present position.
const dragon_data2& DragonAt(int pos) { return dragon2[dragon[pos].id]; }

}  // namespace

// A black group in the corner of a white board; two white eyes at the bottom. Whoever plays the named point first wins.
TEST(DragonTest, GroupsLiveByTheirEyes) {
    struct Case {
        const char* name;
        const char* board;  // the first three rows
        int status;
        const char *attacks, *defenses;
    };
    const Case cases[] = {
        {"three in a row", ". a . X O O O O O  X X X X O O O O O  O O O O O O O O O", CRITICAL, "a", "a"},
        {"three around the corner", "a . X O O O O O O  . X X O O O O O O  X X O O O O O O O", CRITICAL, "a", "a"},
        {"five", ". a . X O O O O O  . b X X O O O O O  X X X O O O O O O", CRITICAL, "a", "ab"},
        {"six", ". a . X O O O O O  . b . X O O O O O  X X X X O O O O O", CRITICAL, "ab", "ab"},
        {"four in a row", ". . . . X O O O O  X X X X X O O O O  O O O O O O O O O", ALIVE, "", ""},
        {"square", ". . X O O O O O O  . . X O O O O O O  X X X O O O O O O", DEAD, "", ""},
    };
    for (const Case& c : cases) {
        SCOPED_TRACE(c.name);
        std::string text = c.board;
        // Three rows from the table, five solid rows and the last row make the nine. The two gaps
        // in the last row are separate eyes, so the stones around the corner cannot be captured
        // and only the corner's own eye space is in question.
        for (int row = 3; row < 8; row++) text += " O O O O O O O O O";
        text += " O O O O O O . O .";
        ForAllViews(text.c_str(), [&](const auto& at) {
            MakeDragons(8, true);
            // The corner group has no stone at a point common to all the drawings, so the scan
            // runs upwards to the first stone of the colour opposite to A1. It ends because each
            // drawing has such stones.
            int corner = 21;
            while (board[corner] != OTHER_COLOR(board[at("A1")])) corner++;
            const dragon_data2& d = DragonAt(corner);
            EXPECT_EQ(dragon[corner].status, c.status);
            EXPECT_EQ(DragonAt(at("A1")).safety, INVINCIBLE);
            // A settled group has no points in the table to compare. The return leaves only the
            // callback, and the remaining views still run.
            if (c.status != CRITICAL) return;
            // Any one of the letters will do: for "five" the attack must be a, but the defense may
            // be a or b. An empty list matches nothing, which is why settled cases have to return
            // first.
            auto is_one_of = [&](int move, const std::string& letters) {
                return std::any_of(letters.begin(), letters.end(),
                                   [&](char letter) { return at(std::string(1, letter).c_str()) == move; });
            };
            EXPECT_TRUE(is_one_of(d.owl_attack_point, c.attacks)) << d.owl_attack_point;
            EXPECT_TRUE(is_one_of(d.owl_defense_point, c.defenses)) << d.owl_defense_point;
        });
    }
}

// The point a is a false eye. It stays open when the strings on both sides have eyes elsewhere.
TEST(DragonTest, FalseEyesThatNobodyHasToFill) {
    struct Case {
        const char* name;
        const char* board;
        // Points counted for leaving a open. In the second drawing F9 has no liberty but a, so a
        // must be filled to save that stone and is worth 0.
        int territory;
    };
    const Case cases[] = {
        {"eyes on both sides",
         ". X . X a X . X . "
         "X X X X X O X X X "
         "O O O O O O O O O "
         ". . . . . . . . . "
         ". . . . . . . . . "
         ". . . . . . . . . "
         ". . . . . . . . . "
         ". . . . . . . . . "
         ". . . . . . . . . ",
         1},
        {"none on the right",
         ". X . X a X O . . "
         "X X X X X O O . . "
         "O O O O O O . . . "
         ". . . . . . . . . "
         ". . . . . . . . . "
         ". . . . . . . . . "
         ". . . . . . . . . "
         ". . . . . . . . . "
         ". . . . . . . . . ",
         0},
    };
    for (const Case& c : cases) {
        SCOPED_TRACE(c.name);
        ForAllViews(c.board, [&](const auto& at) {
            MakeDragons(2, false);
            EXPECT_TRUE(is_false_eye(half_eye, at("a")));
            EXPECT_EQ(false_eye_territory[at("a")], c.territory);
        });
    }
}

TEST(DragonTest, PlayingOnWithADeadGroupIsNoticed) {
    SetPosition(
        ". . X O O O O O O "
        ". . X O O O O O O "
        "X . X O O O O O O "
        "O O O O O O O O O "
        "O O O O O O O O O "
        "O O O O O O O O O "
        "O O O O O O O O O "
        "O O O O O O O O O "
        "O O O O O O . O . ");
    MakeDragons(8, true);
    // Checked before the move as well, so that the later result can only come from the stone
    // played in between.
    EXPECT_EQ(thrashing_dragon, NO_MOVE);
    // This joins (2, 0) to the wall and leaves a two by two space, which is exactly the position
    // "square" of the first test, where the group is DEAD.
    const int last = point_at(2, 1);
    play_move(last, BLACK);
    MakeDragons(8, true);
    EXPECT_EQ(thrashing_dragon, dragon[last].origin);
    // After the move the three points belong to one string, which runs from (0, 2) down to (2, 2)
    // and then left to (2, 0). The mark is expected on the old stones too, not just on the new
    // one.
    for (int stone : {last, point_at(0, 2), point_at(2, 0)}) EXPECT_EQ(thrashing_stone[stone], 1);
}

TEST(DragonTest, ConnectedStringsAreOneDragon) {
    ForAllViews(
        ". . . . . . . . . "
        ". . . . . . . . . "
        ". . X . X X . . . "
        ". . X . X . . . . "
        ". . . . . . . . . "
        ". . O . O . . . . "
        ". . . X . . . . . "
        ". . . X . . . . . "
        ". . . . . . . . . ",
        [](const auto& at) {
            MakeDragons(5, false);
            const int small = at("C7"), large = at("E7");
            // The comparisons below are meaningless unless the two strings form one group, so a
            // failure stops here.
            ASSERT_TRUE(is_same_dragon(small, large));
            // E7, F7 and E6 are three stones against the two at C7 and C6, so the group takes its
            // origin from the string at E7. The sizes add up to 5.
            EXPECT_EQ(dragon[small].origin, worm[large].origin) << "named after the largest string";
            EXPECT_EQ(dragon[small].size, 5);
            EXPECT_FLOAT_EQ(dragon[small].effective_size, worm[small].effective_size + worm[large].effective_size);
            // The strings of a group are chained through next_worm, from the origin of the largest
            // to the origin of the other.
            EXPECT_EQ(next_worm[worm[large].origin], worm[small].origin);
            EXPECT_FALSE(is_same_dragon(at("C4"), at("E4"))) << "a stone keeps them apart";
        });
}

TEST(DragonTest, OnlyLinksThatHoldMakeOneDragon) {
    const struct {
        // In the first drawing E5 and F6 touch diagonally and both E6 and F5 are empty, so if one
        // is taken the other still connects. In the second, D3 and F3 have only E3 directly
        // between them, with an opposing stone above it at E4.
        const char *board, *one, *other;
        bool joined;
    } cases[] = {{". . . . . O . . . "
                  ". . . . . O . . . "
                  ". . . . . O . . . "
                  ". . . . . O X . . "
                  ". . . X O . . . . "
                  ". . . . O . . . . "
                  ". . . . O . . . . "
                  ". . . . O . . . . "
                  ". . . . O . . . . ",
                  "E5", "F6", true},
                 {". . . . . . . . . "
                  ". . . . . . . . . "
                  ". . . . . . . . . "
                  ". . . . . . . . . "
                  ". . . . . . . . . "
                  ". X . . X . . X . "
                  ". . X O . O X . . "
                  ". . . . . . . . . "
                  ". . . . . . . . . ",
                  "D3", "F3", false}};
    for (const auto& c : cases) {
        ForAllViews(c.board, [&](const auto& at) {
            MakeDragons(5, false);
            EXPECT_EQ(is_same_dragon(at(c.one), at(c.other)), c.joined);

            // The answer is the same when groups are formed anew after a trial move somewhere else.
            int origins[BOARDSIZE];
            // Both drawings leave A9 empty and far from the stones in question. The groups must be
            // computed while the trial move stands, and popgo must then take it back. The local
            // array origins keeps its contents after that.
            ASSERT_TRUE(trymove(at("A9"), BLACK, "", NO_MOVE));
            compute_new_dragons(origins);
            popgo();
            EXPECT_EQ(origins[at(c.one)] == origins[at(c.other)], c.joined);
        });
    }
}

TEST(DragonTest, NeighboursMeetOverEmptyPoints) {
    ForAllViews(
        ". . . . . . . . . . . "
        ". . . . . . . . . . . "
        ". . . . . . . . . . . "
        ". . . . . . . . . . . "
        ". . . . . . . . . . . "
        ". X . . X . . . . O . "
        ". . . . . . . . . . . "
        ". . . . . . . . . . . "
        ". . . . . . . . . . . "
        ". . . . . . . . . . . "
        ". . . . . . . . . . . ",
        [](const auto& at) {
            MakeDragons(1, false);
            // Two empty points lie between B6 and E6. They count as neighbours but not as one
            // group, and K6, on the far side of E6, is no neighbour of B6.
            EXPECT_TRUE(are_neighbor_dragons(at("B6"), at("E6")));
            EXPECT_FALSE(are_neighbor_dragons(at("B6"), at("K6")));
            EXPECT_EQ(DragonAt(at("B6")).hostile_neighbors, 0);
            EXPECT_EQ(is_same_dragon(at("B6"), at("E6")), 0);
        });
}

TEST(WeaknessTest, AGroupIsAsWeakAsItsBestHopeAllows) {
    // The four entries are the eyes if the attacker plays twice, if he plays first, if the owner
    // plays first and if the owner plays twice.
    const eyevalue none = {}, one_and_a_half = {1, 1, 2, 2};
    const struct {
        const char* name;
        int safety;
        const eyevalue* eyes;
        int lunch;
        float moyo, escape, weakness;
    } cases[] = {
        {"nothing", ALIVE, &none, 0, 0, -10, 1.0f},
        {"room for a territory", ALIVE, &none, 0, 15, 0, 0.0f},
        {"some room", ALIVE, &none, 0, 3, 0, 0.7f * 0.65f + 0.3f * 1.0f},
        {"eyes", ALIVE, &one_and_a_half, 0, 0, 0, 0.65f},
        {"something to take beside eyes", ALIVE, &one_and_a_half, 1, 0, 0, 0.26f},
        {"two hopes", ALIVE, &one_and_a_half, 0, 3, 0, 0.7f * 0.5f + 0.3f * 0.65f},
        {"dead", DEAD, &one_and_a_half, 1, 15, 25, 1.0f},
        {"inessential", INESSENTIAL, &none, 0, 0, 0, 0.0f},
    };
    // The mixed rows weigh the better hope with 0.7 and the next with 0.3. With eyes at 0.5 and
    // nothing else at 1.0 that gives 0.35 + 0.3 = 0.65; with a moyo of 3, at 0.65, it gives 0.35 +
    // 0.195 = 0.545. In the last two rows the safety decides alone: DEAD stays at 1.0 in spite of
    // eyes, moyo and escape.
    for (const auto& c : cases) {
        EXPECT_NEAR(crude_dragon_weakness(c.safety, c.eyes, c.lunch, c.moyo, c.escape), c.weakness, 1e-5) << c.name;
    }
}

// White stones around a black pair, with wider and wider gaps
TEST(SurroundTest, RingsWithGaps) {
    struct Case {
        const char* name;
        const char* board;
        // The numbers are not a scale: 1 is the tight ring, 2 the looser one and 0 none. The limit
        // lies between H9 to H4, five lines apart and still 1, and H10 to H4, six lines apart and
        // 2.
        int status;
    };
    const Case cases[] = {
        {"closed",
         ". . . . . . . . . . . "
         ". . . . . . . . . . . "
         ". . . . O . O . . . . "
         ". . . O . . . O . . . "
         ". . . . . . . . . . . "
         ". . . O . X . O . . . "
         ". . . . . X . . . . . "
         ". . . O . . . O . . . "
         ". . . . O . O . . . . "
         ". . . . . . . . . . . "
         ". . . . . . . . . . . ",
         1},
        {"a gap of five points",
         ". . . . . . . . . . . "
         ". . . . O . O . . . . "
         ". . . O . . . O . . . "
         ". . . . . . . . . . . "
         ". . . . . . . . . . . "
         ". . . O . X . . . . . "
         ". . . . . X . . . . . "
         ". . . O . . . O . . . "
         ". . . . O . O . . . . "
         ". . . . . . . . . . . "
         ". . . . . . . . . . . ",
         1},
        {"a gap of six",
         ". . . . O . O . . . . "
         ". . . O . . . O . . . "
         ". . . . . . . . . . . "
         ". . . O . . . . . . . "
         ". . . . . . . . . . . "
         ". . . O . X . . . . . "
         ". . . . . X . . . . . "
         ". . . O . . . O . . . "
         ". . . . O . O . . . . "
         ". . . . . . . . . . . "
         ". . . . . . . . . . . ",
         2},
        {"open on one side",
         ". . . . . . . . . . . "
         ". . . . . . . . . . . "
         ". . . . . . . . . . . "
         ". . . O . . . . . . . "
         ". . . . . . . . . . . "
         ". . . O . X . . . . . "
         ". . . . . X . . . . . "
         ". . . O . . . . . . . "
         ". . . . O . . . . . . "
         ". . . . . . . . . . . "
         ". . . . . . . . . . . ",
         0},
    };
    for (const Case& c : cases) {
        SCOPED_TRACE(c.name);
        ForAllViews(c.board, [&](const auto& at) {
            MakeDragons(1, false);
            EXPECT_EQ(DragonAt(at("F6")).surround_status, c.status);
        });
    }
}
