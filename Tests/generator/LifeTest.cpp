/*
 * Lets the owl reading judge small groups in drawn 7 by 7 positions and compares its results and
 * moves with the known answers. Each view of a board has to go through Analyze before a reading is
 * asked for, since the readings build on the strings and groups found there. A table of eye shapes
 * covers attack and defence, and two further tests cover the judgement of given moves and the
 * worth of prisoners.
 */
#include <algorithm>

#include "AllViews.h"

using namespace zavgo;

// Life and death of groups whose fate can be read out to the end

namespace {

using PointFinder = std::function<int(const char*)>;

// The order matters: strings come first, then the influence that starts from them, and the groups
// are put together last.
void Analyze() {
    make_worms();
    compute_worm_influence();
    make_dragons(1);
}

// Each character of letters is the label of one acceptable point. An empty string accepts any
// move, which has to be tested separately because any_of finds nothing in an empty range.
void ExpectOneOf(int move, const std::string& letters, const PointFinder& at) {
    const bool found = std::any_of(letters.begin(), letters.end(),
                                   [&](char letter) { return at(std::string(1, letter).c_str()) == move; });
    EXPECT_TRUE(found || letters.empty()) << "found " << row_of(move) << "," << column_of(move);
}

// The results are 0 for failure, WIN, or a ko code such as KO_A. The strings of moves hold the
// letters of the points that may be answered.
struct Group {
    const char* name;
    const char* board;
    const char* stone;
    int attack;
    const char* attack_moves;
    int defense;
    const char* defense_moves;
};

// In every drawing the surrounding stones have two separate eyes in the bottom row, at E1 and G1,
// so the outcome depends on the inner group alone. Shapes with WIN on both sides are decided by
// who moves first. The square has an attack but no defence, so it is dead as it stands, and four
// in a row has a defence but no attack, so it already lives.
const Group groups[] = {
    {"three in a row",
     "O O O O O O O "
     "X X X X X O O "
     "X . a . X O O "
     "X X X X X O O "
     "O O O O O O O "
     "O O O O O O O "
     "O O O O . O . ",
     "A6", WIN, "a", WIN, "a"},
    {"three in the corner",
     "a . X O O O O "
     ". X X O O O O "
     "X X O O O O O "
     "O O O O O O O "
     "O O O O O O O "
     "O O O O O O O "
     "O O O O . O . ",
     "C7", WIN, "a", WIN, "a"},
    {"four like a T",
     "O O O O O O O "
     "X X X X X O O "
     "X . a . X O O "
     "X X . X X O O "
     "O X X X O O O "
     "O O O O O O O "
     "O O O O . O . ",
     "A6", WIN, "a", WIN, "a"},
    {"five like a knife",
     "O O O O O O O "
     "X X X X X O O "
     "X b a . X O O "
     "X . c X X O O "
     "X X X X O O O "
     "O O O O O O O "
     "O O O O . O . ",
     "A6", WIN, "a", WIN, "abc"},
    {"five like a cross",
     "X X X X X O O "
     "X X . X X O O "
     "X . a . X O O "
     "X X . X X O O "
     "O X X X O O O "
     "O O O O O O O "
     "O O O O . O . ",
     "B7", WIN, "a", WIN, "a"},
    {"six like a flower",
     "X X X X X O O "
     "X X b . X O O "
     "X . a c X O O "
     "X X . X X O O "
     "O X X X O O O "
     "O O O O O O O "
     "O O O O . O . ",
     "B7", WIN, "a", WIN, "abc"},
    {"four in a square",
     "O O O O O O O "
     "X X X X O O O "
     "X . . X O O O "
     "X . . X O O O "
     "X X X X O O O "
     "O O O O O O O "
     "O O O O . O . ",
     "A6", WIN, "", 0, ""},
    {"four in a row",
     ". . . . X O O "
     "X X X X X O O "
     "O O O O O O O "
     "O O O O O O O "
     "O O O O O O O "
     "O O O O O O O "
     "O O O O . O . ",
     "E7", 0, "", WIN, ""},
    {"four bent on the side",
     "X X X X O O O "
     ". . . X O O O "
     "X X . X O O O "
     "O X X X O O O "
     "O O O O O O O "
     "O O O O O O O "
     "O O O O . O . ",
     "A7", 0, "", WIN, ""},
    {"four bent in the corner, a ko",
     "b a . X O O O "
     ". X X X O O O "
     "X X O O O O O "
     "O O O O O O O "
     "O O O O O O O "
     "O O O O O O O "
     "O O O O . O . ",
     "D7", KO_A, "a", WIN, "ab"},
    {"six in the corner without liberties outside",
     ". b . X O O O "
     ". a . X O O O "
     "X X X X O O O "
     "O O O O O O O "
     "O O O O O O O "
     "O O O O O O O "
     "O O O O . O . ",
     "D7", WIN, "ab", WIN, "ab"},
    {"an eye that a capture makes",
     ". X O a O O O "
     "X X X X O O O "
     "X X O O O O O "
     "O O O O O O O "
     "O O O O O O O "
     "O O O O O O O "
     "O O O O . O . ",
     "B7", WIN, "a", WIN, "a"},
    {"a stone that cannot be saved makes an eye",
     ". X . O X O O "
     "X X X X X O O "
     "O O O O O O O "
     "O O O O O O O "
     "O O O O O O O "
     "O O O O O O O "
     "O O O O . O . ",
     "B7", 0, "", WIN, ""},
    {"one eye that can be false",
     ". X . X O O O "
     "X X X a O O O "
     "O O O O O O O "
     "O O O O O O O "
     "O O O O O O O "
     "O O O O O O O "
     "O O O O . O . ",
     "B7", WIN, "a", WIN, "a"},
};

}  // namespace

TEST(LifeTest, EyesDecide) {
    for (const Group& group : groups) {
        SCOPED_TRACE(group.name);
        ForAllViews(group.board, [&](const PointFinder& at) {
            // Each view is a new position, so the analysis is repeated for it.
            Analyze();
            const int stone = at(group.stone);
            int move = NO_MOVE, certain = 0;
            EXPECT_EQ(owl_attack(stone, &move, &certain, nullptr), group.attack);
            // These groups are small enough to be read to the end, so the answer must not be a
            // guess.
            EXPECT_EQ(certain, 1);
            if (group.attack) ExpectOneOf(move, group.attack_moves, at);
            // Reset so that the attacker's move cannot pass for the defender's.
            move = NO_MOVE;
            EXPECT_EQ(owl_defend(stone, &move, &certain, nullptr), group.defense);
            // A group that cannot be attacked needs no defending move, so the move is checked only
            // where both sides have something to gain.
            if (group.attack && group.defense) ExpectOneOf(move, group.defense_moves, at);
        });
    }
}

// A group in the corner that lives with one move and dies with another
TEST(LifeTest, MovesAreJudgedByWhatTheyDo) {
    ForAllViews(
        ". a . X O O O "
        "X X X X O O O "
        "O O O O O O O "
        "O O O O O O O "
        "O O O O O O O "
        "O O O O O O O "
        "b O O O . O c ",
        [](const PointFinder& at) {
            Analyze();
            // The room is the row A7, B7, C7. Its middle, a, decides: Black gets an eye on each
            // side of it, or White prevents both.
            const int group = at("D7"), vital = at("a"), elsewhere = at("b");
            int killer = NO_MOVE;
            EXPECT_EQ(owl_does_attack(vital, group, nullptr), WIN);
            EXPECT_EQ(owl_does_defend(vital, group, nullptr), WIN);
            EXPECT_EQ(owl_confirm_safety(vital, group, &killer, nullptr), WIN);
            // With C7 filled, A7 and B7 remain, and two adjoining points make one eye only.
            EXPECT_EQ(owl_confirm_safety(at("C7"), group, &killer, nullptr), 0) << "leaves a single eye";
            EXPECT_EQ(owl_does_attack(elsewhere, group, nullptr), 0) << "the group's own eye";
        });
}

// Prisoners are worth taking when the room they leave makes their captors live.
TEST(LifeTest, PrisonersThatMatter) {
    // These five rows complete the two of each corner to a 7 by 7 board and give the stones
    // outside two eyes.
    const std::string outside =
        "O O O O O O O "
        "O O O O O O O "
        "O O O O O O O "
        "O O O O O O O "
        "O O O O . O . ";
    const struct {
        const char* corner;
        int substantial;
    } cases[] = {{"O O O O . X O X X X X X X O ", 1}, {"O O . X O O O X X X X O O O ", 0}};
    // The first corner holds four prisoners. Taking them by playing E7 leaves four points in a
    // row, which is enough to live. Taking the two in the second corner by playing C7 leaves just
    // A7 and B7, a single eye.
    for (const auto& c : cases) {
        ForAllViews((c.corner + outside).c_str(), [&](const PointFinder& at) {
            Analyze();
            EXPECT_EQ(owl_substantial(at("A7")), c.substantial);
        });
    }
}
