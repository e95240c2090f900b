/*
 * Compares two readings of an eye space: the analysis of a drawn graph, and the solver of shapes.
 * Both are brought to the same text, the value followed by the graph with its vital points marked,
 * so a plain string comparison finds a difference. The last test lets the search check itself on a
 * row of four points.
 */
#include <algorithm>
#include <bit>

#include "BadukAiEngine/life/EyeSolver.h"
#include "Spare/Generator/Generator.h"
#include "generator/AllViews.h"

using namespace zavgo;

// Eye spaces read out on the board

namespace {

std::string Analysis(const char* graph, int outer_liberties, int ko_threats) {
    StartGenerator();
    zavgo_clear_board(19);
    eyevalue value;
    char text[100];
    if (!analyze_eyegraph(graph, &value, text, outer_liberties, ko_threats)) return "no room";
    return eyevalue_to_string(&value) + std::string("\n") + text;
}

// The same for a space in the middle of the board, from the solver that the search relies on
std::string Solution(std::string graph) {
    // The separator counts as a column, so in "..%.." the width is 3: places 0 and 3 are
    // neighbours, while 1 and 3, across the row end, are not. Without a separator find gives npos
    // and the whole length is used.
    const int width = static_cast<int>(std::min(graph.find('%'), graph.size())) + 1;
    std::vector<int> places;
    for (size_t i = 0; i < graph.size(); i++) {
        if (graph[i] != '%' && graph[i] != '_') places.push_back(static_cast<int>(i));
    }
    eye_shape shape = {static_cast<int>(places.size()), {}, 0, 0};
    unsigned stones = 0;
    for (int i = 0; i < shape.size; i++) {
        for (int k = 0; k < shape.size; k++) {
            const int apart = std::abs(places[i] - places[k]);
            if (apart == 1 || apart == width) shape.adjacent[i] |= 1 << k;
        }
        const bool marginal = graph[places[i]] == '!';
        // Fewer than four neighbours means that the point touches the wall. A marginal point is
        // credited with one side more, its open one.
        if (std::popcount(shape.adjacent[i]) + marginal < 4) shape.walled |= 1 << i;
        shape.open |= marginal << i;
        stones |= (graph[places[i]] == 'X') << i;
    }
    const eye_solution solution = solve_eye_shape(shape, stones);
    for (int i = 0; i < shape.size; i++) {
        // 1 is vital for the attack, 2 for the defence and 3 for both, which picks the mark. At 0
        // the sign stays, so an X is not lost.
        const int vital = (solution.attacks >> i & 1) + 2 * (solution.defenses >> i & 1);
        if (vital) graph[places[i]] = (shape.open >> i & 1 ? "!()@" : ".<>*")[vital];
    }
    std::ranges::replace(graph, '%', '\n');
    std::ranges::replace(graph, '_', ' ');
    return eyevalue_to_string(&solution.value) + ("\n" + graph);
}

}  // namespace

TEST(EyeGraphTest, AgreesWithTheSolverOfShapes) {
    for (const char* graph : {".", "!.", "...", ".X.", "!...!", "!....", "..%..", "...%.._", ".X.%_._", "_._%...%.._",
                              ".XXX.", "!.X..!", "!......", "!...._%_....!", "!.X..!%_..X__", "!......!%__..____"}) {
        EXPECT_EQ(Analysis(graph, 1, 0), Solution(graph));
    }
}

TEST(EyeGraphTest, TheCornerDependsOnLibertiesAndKoThreats) {
    const char* const kSix = "|...%|...%+---";
    EXPECT_EQ(Analysis(kSix, 0, 4), "1122\n|.*.\n|.>.\n+---");
    // With one outer liberty, the ko threats decide between 1122 here and 1222 below; a second
    // liberty has the same effect as the threats.
    EXPECT_EQ(Analysis(kSix, 1, -1), "1122\n|.>.\n|.*.\n+---");
    EXPECT_EQ(Analysis(kSix, 1, 1), "1222\n|...\n|...\n+---");
    EXPECT_EQ(Analysis(kSix, 2, -1), "1222\n|...\n|...\n+---");
    EXPECT_EQ(Analysis("_._%.!.%_._", 0, 0), "no room") << "a marginal point that nothing outside can touch";
}

TEST(EyeGraphTest, TheSearchAgreesWithItselfOnEveryFilling) {
    StartGenerator();
    zavgo_clear_board(19);
    set_level(10);
    const int kRow[] = {point_at(0, 5), point_at(0, 6), point_at(0, 7), point_at(0, 8)};
    testing::internal::CaptureStderr();
    test_eyeshape(4, kRow);
    EXPECT_EQ(testing::internal::GetCapturedStderr(), "");

    // With too few nodes it takes some fillings for alive, until it is shown the move.
    testing::internal::CaptureStderr();
    for (mandated_owl_node_limit = 1; mandated_owl_node_limit < 20; mandated_owl_node_limit++) {
        // Results remembered under another node limit would hide the effect of this one.
        persistent_cache_init();
        test_eyeshape(4, kRow);
    }
    // The limit is global and would otherwise hold for later tests.
    mandated_owl_node_limit = -1;
    const std::string reports = testing::internal::GetCapturedStderr();
    EXPECT_NE(reports.find(" attacks:"), std::string::npos) << reports;
}
