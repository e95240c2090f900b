/*
 * Puts fixed positions on the board, runs the analysis or a choice of move over them and checks
 * the answers, the printed reports and corrections made by hand. Position, analysis and move data
 * are global, so the order matters: set a fresh position, then examine it or choose a move, then
 * ask. Tests overwrite some results in place and rely on the next fresh position to discard them.
 * Settings such as verbose are changed through Setting, which restores them at the end of the
 * scope.
 */
#include <algorithm>
#include <numeric>
#include <random>
#include <span>

#include "FreshPosition.h"

using namespace zavgo;

// Questions about the analysis and the choice, and their reports

namespace {

// The white group in the corner lives or dies by B1; the white stone at G7 is in atari.
const char kPosition[] =
    ". . . . . . . . . "
    ". . . . . . X . . "
    ". . X . . X O X . "
    ". . . . . . . . . "
    ". . . . . . . . . "
    "X X X X X . . O . "
    "X X X X X . O . . "
    "O O O O X . O . . "
    ". . . O X . O . . ";

// Runs all stages without output, so that strings, groups and moves can be asked about afterwards.
// A new call discards what was changed by hand.
void Examine(const char* board) {
    SetFreshPosition(board);
    silent_examine_position(ALL_STAGES);
}

}  // namespace

TEST(GeneratorAnalysisTest, StringsAreReportedAndCorrected) {
    Examine(kPosition);
    ExpectPrinted([] { ascii_report_worm("g7"); },
                  {"*** worm at G7:\ncolor: White; origin: G7; size: 1;", "liberties: 1 ", "attack point(s): G6: WIN"});
    ExpectPrinted([] { ascii_report_worm("Z1"); }, {"There is no worm at PASS"});

    const struct {
        void (*change)(int, int, int);
        int (*known)(int, int);
        const char *move, *line;
    } lists[] = {{change_attack, attack_move_known, "A9", "attack point(s): A9: KO_A"},
                 {change_defense, defense_move_known, "B9", "defense point(s): B9: KO_A"},
                 {change_attack_threat, attack_threat_move_known, "C9", "attack threat point(s): C9: KO_A"},
                 {change_defense_threat, defense_threat_move_known, "D9", "defense threat point(s): D9: KO_A"}};
    for (const auto& list : lists) {
        // Written through E1 and read back through B3 and C4: all are stones of one string, so the
        // correction must reach the whole string. The four moves differ, so an entry in the wrong
        // list would show.
        list.change(At("E1"), At(list.move), KO_A);
        for (const auto& other : lists) EXPECT_EQ(other.known(At(list.move), At("B3")), &other == &list ? KO_A : 0);
        ExpectPrinted([] { ascii_report_worm("C4"); }, {list.line});
    }
    EXPECT_TRUE(is_same_worm(At("E1"), At("B3")) && is_worm_origin(At("E1"), At("A4")));
    EXPECT_FALSE(is_same_worm(At("G3"), At("H4")));
}

TEST(GeneratorAnalysisTest, GroupsAreReportedAndCorrected) {
    Examine(kPosition);
    // D1 joins A2, B2, C2 and D2, hence 5 stones, reported under the origin A2.
    ExpectPrinted([] { ascii_report_dragon("D1"); },
                  {"origin                  A2\nsize                    5\n", "\nstatus                  critical\n",
                   "owl_attack_point        B1\n", "hostile_neighbors       1\n"});
    ExpectPrinted([] { ascii_report_dragon("G1"); }, {"strings                 G3 H4 \n"});
    ExpectPrinted([] { ascii_report_dragon("E5"); }, {"There is no dragon at E5"});
    ExpectPrinted([] { ascii_report_dragon("K1"); }, {"unknown position K1"});
    ExpectPrinted([] { showboard(1); }, {"b . 4 \n", "b . . 3 \n"});
    ExpectPrinted([] { showboard(3); }, {" 4 E E E E E . . b . 4 \n", "c . . 3 \n"});

    EXPECT_EQ(size_of_biggest_critical_dragon(), 5);
    const int crude = crude_status(At("A2"));
    // Set through one stone for the whole group. The crude status is kept apart, and the group no
    // longer counts as critical.
    change_dragon_status(At("D1"), DEAD);
    EXPECT_EQ(zavgo::dragon_status(At("B2")), DEAD);
    EXPECT_EQ(crude_status(At("A2")), crude);
    EXPECT_LT(size_of_biggest_critical_dragon(), 5);

    owl_data* owl = nullptr;
    owl_setup_record(&owl, At("A2"), NO_MOVE, NO_MOVE, 1, nullptr);
    EXPECT_EQ(Printed([&] { goaldump(owl->goal); }), "A2 (1)  B2 (1)  C2 (1)  D2 (1)  D1 (1)  \n");
    // The caches have to be emptied, or a remembered result could answer without a search and
    // leave the counter at 0.
    clear_persistent_caches();
    reading_cache_clear();
    reset_owl_node_counter();
    owl_attack(At("A2"), nullptr, nullptr, nullptr);
    EXPECT_GT(get_owl_node_counter(), 0);
}

TEST(GeneratorAnalysisTest, PatternHelpersUseTheAnalysis) {
    Examine(kPosition);
    EXPECT_TRUE(seki_helper(At("C7")));
    EXPECT_FALSE(seki_helper(At("G8"))) << "the white stone below is in atari";
    EXPECT_TRUE(owl_threatens_attack(At("B1"), At("A2")));
    EXPECT_FALSE(owl_threatens_attack(At("A9"), At("A2")));
    EXPECT_EQ(dragon_weakness(At("A2"), 1), dragon2_func(At("A2"))->weakness);
    dragon2_func(At("A2"))->safety = DEAD;
    EXPECT_EQ(dragon_weakness(At("A2"), 1), 0.0f);

    threaten_to_save_helper(At("A9"), At("G7"));
    prevent_attack_threat_helper(At("A9"), At("G7"));
    EXPECT_GT(zavgo::move[At("A9")].followup_value, zavgo::move[At("A9")].reverse_followup_value);
    EXPECT_GT(zavgo::move[At("A9")].reverse_followup_value, 0.0f);
}

// After the hane at D1, Black can cut at C2, unless White has more stones there.
TEST(GeneratorAnalysisTest, AHaneOnTheEdgeIsAnsweredWhereItThreatensToCut) {
    // Four empty rows of seven, which with the three rows added below make a board of 7 lines.
    const std::string far = ". . . . . . . . . . . . . . . . . . . . . . . . . . . . ";
    for (const auto& [third_line, cuts] : {std::pair{". . . . X . . ", true}, {". . O O X . . ", false}}) {
        Examine((far + third_line + ". . . O X . . " + ". . . . . . . ").c_str());
        EXPECT_EQ(edge_double_sente_helper(At("D1"), At("C1"), At("C2"), At("E2")) != 0, cuts) << third_line;
    }
}

TEST(GeneratorAnalysisTest, AListOfMatchesIsPrintedWithoutThoseThatFailed) {
    SetPosition(kPosition);
    pattern* const shape = owl_attackpat_db.pattern_table;
    // The second match has no pattern, so there is no name to look up: the list counts 2, and the
    // heap holds the first.
    owl_pattern_match matches[] = {{At("B1"), 0, 3, At("B2"), shape, 1}, {At("C1"), 0, 0, At("B2"), nullptr, -1}};
    owl_pattern_match* heap[] = {matches};
    const matched_patterns_list_data list = {1, 2, 1, 10, matches, {}, 1, heap};
    const std::string name = shape->pattern_name;
    ExpectPrinted([&] { dump_pattern_list(&list); },
                  {"2 Patterns in list, 1 have", name + " (orient. 3) at B1", " * \nCurrent heap", name + " (B1)"});
}

TEST(GeneratorAnalysisTest, TheAreaAroundAGroupIsKeptForEachNewPosition) {
    const char ring[] =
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
        ". . . . . . . . . . . ";
    const auto examine = [] { silent_examine_position(STAGE_GROUPS_UNREAD); };
    // Twelve positions in turn must not exhaust or mix up the maps; the questions below concern
    // the last.
    for (int again = 0; again < 12; again++) {
        SetFreshPosition(ring);
        examine();
    }
    const int group = At("F6");
    ASSERT_EQ(is_surrounded(group), 1);
    EXPECT_EQ(does_surround(At("F9"), group), 0) << "it is already";
    int inside = 0;
    // 1 marks the inside of the ring, and its points must add up to the stored size. C6, just
    // outside, has 2, and A6, further away, has 0.
    for (int pos = 21; pos < POINT_LIMIT; pos++) inside += ON_BOARD1(pos) && surround_map(group, pos) == 1;
    EXPECT_EQ(inside, dragon2_func(group)->surround_size);
    EXPECT_EQ(surround_map(group, At("C6")), 2);
    EXPECT_EQ(surround_map(group, At("A6")), 0);

    // Leaves the three stones on the left. The right side is open, so J6 can close it, while B6,
    // behind the wall, cannot.
    for (const char* stone : {"H4", "H6", "H8", "G3", "G9", "E3", "E9"}) remove_stone(At(stone));
    examine();
    ASSERT_EQ(is_surrounded(group), 0);
    EXPECT_EQ(surround_map(group, group), -1);
    EXPECT_NE(does_surround(At("J6"), group), 0);
    EXPECT_EQ(does_surround(At("B6"), group), 0);
    EXPECT_EQ(surround_map(group, group), -1) << "a move that is only tried leaves no map";
}

TEST(GeneratorAnalysisTest, RacesAndBlunders) {
    Examine(
        "O . O . O O O "
        "O O O O O O O "
        "X X X X X X X "
        ". X X X O O . "
        "O O O O O O O "
        "X X X X X X X "
        "X . X . X X X ");
    // The start values are the opposite of the expected ones, so both must really be written.
    int survival = 0, capture = WIN;
    owl_analyze_semeai(At("A5"), At("A3"), &survival, &capture, nullptr, 1, nullptr);
    EXPECT_EQ(std::pair(survival, capture), std::pair(int{WIN}, 0)) << "seki";
    // A4 is one of two shared liberties. A black stone there leaves G4 as the last one, and White
    // captures first.
    EXPECT_FALSE(confirm_safety(At("A4"), BLACK, nullptr, nullptr));

    // A black stone at G5 gives White a double atari at F5.
    SetFreshPosition(
        ". . . . . . . . . "
        ". . . . . . . . . "
        ". . . . . X . . . "
        ". . . . . . O . . "
        ". . O X . . . . . "
        ". . X O O X O . . "
        ". . . . . . . . . "
        ". . . . . . . . . "
        ". . . . . . . . . ");
    silent_examine_position(STAGE_GROUPS_UNREAD);
    const signed char none[BOARDSIZE] = {};
    int defense = NO_MOVE;
    // The analysis was asked for groups alone, so the safety of both moves is set by hand.
    for (const char* point : {"G5", "B8"}) zavgo::move[At(point)].safety = 1;
    // True means that White has a combination, the opposite sense of confirm_safety, where true at
    // B8 means that nothing is lost.
    EXPECT_TRUE(atari_atari_confirm_safety(BLACK, At("G5"), &defense, 1, none, none));
    EXPECT_NE(defense, NO_MOVE);
    EXPECT_FALSE(atari_atari_confirm_safety(BLACK, At("G5"), nullptr, 100, none, none));
    // defense still holds the point found above and must be cleared when nothing is found.
    EXPECT_FALSE(atari_atari_confirm_safety(BLACK, At("B8"), &defense, 1, none, none));
    EXPECT_EQ(defense, NO_MOVE);
    EXPECT_TRUE(confirm_safety(At("B8"), BLACK, nullptr, nullptr));
}

TEST(GeneratorAnalysisTest, TheEstimateIsTheSameAsWhenAMoveIsChosen) {
    // Setting holds a reference to int, so komi, a float, has to be put back by hand.
    const float usual_komi = komi;
    SetFreshPosition(kPosition);
    genmove(BLACK, nullptr, nullptr, nullptr, nullptr);
    const auto expected = std::pair(white_score, black_score);

    // A fresh position makes the estimate do its own work instead of finding the results of
    // genmove.
    SetFreshPosition(kPosition);
    const Setting talk(verbose, 2), never_asked(depth, 0);
    float upper, lower, mean;
    EXPECT_EQ(Printed([&] { mean = zavgo_estimate_score(&upper, &lower); }), "");
    EXPECT_EQ(verbose, 2);
    EXPECT_EQ(std::pair(upper, lower), expected);
    EXPECT_TRUE(lower < mean && mean < upper) << "a group is unsettled";
    for (const auto& [points, result] : {std::pair{0.0f, "jigo"}, {6.5f, "W+6.5"}, {-2.0f, "B+2.0"}}) {
        // On an empty board the result is komi alone: 6.5 goes to White, and -2 to Black.
        komi = points;
        zavgo_clear_board(9);
        EXPECT_EQ(Printed([] { who_wins(BLACK, stdout); }), std::string("Result: ") + result + "   ");
    }
    komi = usual_komi;
}

TEST(GeneratorAnalysisTest, InfluenceForDisplay) {
    SetFreshPosition(kPosition);
    genmove(BLACK, nullptr, nullptr, nullptr, nullptr);
    // Setting the point here serves to restore it at the end, as debug_influence_move changes it.
    const Setting watched(debug_influence_point, NO_MOVE),
        maps(printmoyo, PRINT_TERRITORY | PRINT_STRENGTH | PRINT_INFLUENCE);
    debug_influence_move(At("B1"));
    ExpectPrinted([] { prepare_move_influence_debugging(At("B1"), BLACK); },
                  {"territory (after move)\n       A     B", "\n 4 100 100 ", "\n 4     X     X"});
    EXPECT_FALSE(influence_considered_lively(&move_influence, At("A2"))) << "killed by the move";
    EXPECT_TRUE(influence_considered_lively(&move_influence, At("A3")));

    float maps_of[9][BOARDSIZE];
    int regions[BOARDSIZE], non_territory[BOARDSIZE];
    get_influence(&move_influence, maps_of[0], maps_of[1], maps_of[2], maps_of[3], maps_of[4], maps_of[5], maps_of[6],
                  maps_of[7], maps_of[8], regions, non_territory);
    // The sign tells the side, negative for Black. The stones at A3 and G1 have size 4, the empty
    // points A1 and J1 have 3.
    EXPECT_EQ((std::vector{regions[At("A3")], regions[At("G1")], regions[At("A1")], regions[At("J1")]}),
              (std::vector{-4, 4, -3, 3}));
    EXPECT_GT(maps_of[0][At("J1")], maps_of[1][At("J1")]) << "White's influence comes first";
}

TEST(GeneratorAnalysisTest, TheCosmicStyleCountsFrameworksInTheOpening) {
    // Gives Black's lead: the estimate counts for White, hence the minus. The result is worked out
    // before style goes back, and movenum is set once the stones stand, so the estimate sees the
    // number asked for.
    const auto lead = [](int cosmic, int move_number) {
        const Setting style(cosmic_zavgo, cosmic);
        SetFreshPosition(std::string(361, '.').c_str());
        for (const char* star : {"D4", "K4", "Q4", "Q10", "Q16"}) add_stone(At(star), BLACK);
        movenum = move_number;
        return -zavgo_estimate_score(nullptr, nullptr);
    };
    EXPECT_GT(lead(1, 5), lead(1, 101));
    EXPECT_GT(lead(1, 101), lead(1, 161));
    EXPECT_EQ(lead(1, 6), lead(1, 161)) << "a move of rest";
    EXPECT_EQ(lead(0, 5), lead(0, 161));
}

// --- the choice

TEST(GeneratorChoiceTest, RestrictedChoicesAgreeWithTheFullOne) {
    SetFreshPosition(kPosition);
    int count, best[BEST_MOVES], allowed[BOARDSIZE];
    const int chosen = genmove(BLACK, nullptr, nullptr, &count, best);
    EXPECT_EQ(genmove_conservative(BLACK, nullptr), chosen);
    std::fill_n(allowed, BOARDSIZE, 1);
    EXPECT_EQ(genmove_restricted(BLACK, allowed), chosen);
    // Read before the next call, since another choice would overwrite the best moves.
    const int second = best_moves[1];
    allowed[chosen] = 0;
    EXPECT_EQ(genmove_restricted(BLACK, allowed), second);

    const Setting unlimited(limit_search, 0);
    for (const int corner : {At("J9"), At("A1")}) {
        set_search_diamond(corner);
        const int near = genmove(BLACK, nullptr, nullptr, nullptr, nullptr);
        EXPECT_TRUE(near != PASS_MOVE && search_mask[near]) << near;
    }
    // Stars near A1 and none near J9 show that the second diamond replaced the first.
    ExpectPrinted(draw_search_area, {" 8 . . . . . . X . . 8", " 5 * * * . . . . . . 5"});
    reset_search_mask();
    // An empty mask leaves no candidate, so the answer is a pass. Further down the limit is lifted
    // while the mask is still narrow, and the full choice returns.
    EXPECT_EQ(genmove(BLACK, nullptr, nullptr, nullptr, nullptr), PASS_MOVE);
    set_search_mask(second, 1);
    EXPECT_EQ(genmove(BLACK, nullptr, nullptr, nullptr, nullptr), second);
    set_limit_search(0);
    EXPECT_EQ(genmove(BLACK, nullptr, nullptr, nullptr, nullptr), chosen);
}

TEST(GeneratorChoiceTest, ComputedChancesAgreeWithRandomDraws) {
    struct Candidate {
        float value, scaling;  // without its random part
    };
    const std::vector<Candidate> cases[] = {
        {{5, 1}}, {{5, 1}, {4, 1}}, {{5, 1}, {5, 1}, {5, 1}}, {{5, 1}, {5.004f, 1}, {4.99f, 3}, {4.9f, 20}, {1, 1}}};
    std::minstd_rand random(1);
    const auto draw = [&] { return static_cast<float>(random() % 10000) / 10000; };
    for (const auto& candidates : cases) {
        SetFreshPosition(kPosition);
        const int ROUNDS = 20000, first = At("A9"), count = static_cast<int>(candidates.size());
        std::vector<int> wins(count);
        for (int round = 0; round < ROUNDS; round++) {
            for (int i = 0; i < count; i++) {
                move_data& m = zavgo::move[first + i];
                m.random_number = draw();
                m.randomness_scaling = candidates[i].scaling;
                // A draw adds less than 0.01 times the scaling: 5 with scaling 1 stays below 5.01,
                // so 4 never wins against it, while 4.9 with scaling 20 can reach nearly 5.1.
                m.final_value = candidates[i].value + 0.01f * m.randomness_scaling * m.random_number;
            }
            const std::span moves(zavgo::move + first, count);
            wins[std::ranges::max_element(moves, {}, &move_data::final_value) - moves.begin()]++;
        }
        float chances[BOARDSIZE] = {};
        // The final values still contain the last draw, which must not show in the chances.
        compute_move_probabilities(chances);
        EXPECT_NEAR(std::accumulate(chances, chances + BOARDSIZE, 0.0), 1.0, 1e-4);
        // With 20000 rounds the standard deviation of a share is at most about 0.0035, so 0.015
        // leaves room for four of them.
        for (int i = 0; i < count; i++) EXPECT_NEAR(chances[first + i], 1.0 * wins[i] / ROUNDS, 0.015);
    }
}

TEST(GeneratorChoiceTest, ThreatsTimesAndWeights) {
    SetFreshPosition(kPosition);
    {
        const Setting timed(showtime, 1);
        total_time = slowest_time = 0;
        int chosen = PASS_MOVE;
        Printed([&] { chosen = genmove(BLACK, nullptr, nullptr, nullptr, nullptr); });
        // Half the slowest time must count in the total, which becomes 1 + 0.5 = 1.5 times the
        // slowest, without replacing the slowest move.
        note_move_time(At("A9"), slowest_time / 2);
        EXPECT_EQ(std::pair(slowest_move, slowest_movenum), std::pair(chosen, 1));
        EXPECT_DOUBLE_EQ(total_time, 1.5 * slowest_time);
    }

    clear_move_reasons();
    add_move_reason(At("A9"), ATTACK_THREAT_MOVE, At("G7"));
    for (const char* saved : {"C7", "A4"}) add_move_reason(At("A9"), DEFENSE_THREAT_MOVE, At(saved));
    int threats[2] = {};
    // Two defence threats exist but the limit is 1, so C7 is returned and the second place stays
    // untouched. The attack threat on G7 is not counted.
    EXPECT_EQ(get_defense_threats(At("A9"), 1, threats), 1);
    EXPECT_EQ(std::pair(threats[0], threats[1]), std::pair(At("C7"), NO_MOVE));

    const auto visits = [](const char* weights) {
        EXPECT_TRUE(choose_mc_patterns(weights));
        std::vector<int> frequencies(BOARDSIZE);
        int settled[BOARDSIZE] = {}, found;
        float values[BOARDSIZE] = {};
        // Each run gets the same random numbers, so a difference in visits comes from the weights.
        reuse_random_seed();
        uct_genmove(BLACK, &found, settled, nullptr, 300, values, frequencies.data());
        return frequencies;
    };
    const auto uniform = visits("uniform"), classic = visits("montezav_classic");
    EXPECT_NE(uniform, classic);
    // Null chooses the default, and the equal visits also show that a run can be repeated exactly.
    EXPECT_EQ(visits(nullptr), classic);
    EXPECT_FALSE(choose_mc_patterns("unif"));
    ExpectPrinted(list_mc_patterns, {"* montezav_classic (default)\n* second_classic\n* uniform\n"});
}
