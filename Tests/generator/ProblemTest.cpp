#include <fstream>

#include "AllViews.h"
#include "problems/Problems.h"

// The exact solver against the books, and the search of life and death against the solver

using namespace Problems;

TEST(ProblemTest, TheSolverKnowsTheShapesOfTheBooks) {
    const struct {
        const char *name, *position, *answer;
    } cases[] = {
        {"three in a row", "X ...O#/KOOO#/#####", " wins B15"},
        {"six on the second line die", "O -#........#/-##KOOOOO##/--########", nullptr},
        {"seven live if they move", "O -#.........#/-##KOOOOOO##/--#########", " wins D15 G15 K15"},
        {"the L dies", "O .....#/...K##/.OOO#/.####/.#/##", nullptr},
        {"six in the corner, no liberty outside", "X ...O#/...O#/KOOO#/#####", " wins B14"},
        {"with one it is a ko", "X ...O.#/...O##/KOOO#/#####", " ko B15"},
        {"with two it lives", "X ...O.#/...O.#/KOOO##/#####", nullptr},
        {"a seki is life", "X .XXX.O#/KOOOOO#/#######", nullptr},
    };
    for (const auto& c : cases) {
        const Position position = Read(c.position).value();
        const Solution solution = Solver().Solve(position, 1000000).value();
        EXPECT_EQ(solution.result == kLoses, !c.answer) << c.name;
        if (!c.answer) continue;
        EXPECT_EQ(Write(Problem{position, solution.result, solution.moves}), c.position + std::string(c.answer));
    }
}

// No pattern was harvested from these problems, and plain patterns alone solve none of them. Another harvest may lose a
// few.
TEST(ProblemTest, TheSearchFindsTheRightMove) {
    std::ifstream file(PROBLEM_FILE);
    const std::vector<Problem> problems = ReadProblems(file);
    ASSERT_FALSE(problems.empty());
    StartGenerator();
    zavgo::set_level(10);
    std::string missed;
    size_t solved = 0;
    for (const Problem& problem : problems) {
        if (Ask(problem).right_move) {
            ++solved;
        } else {
            missed += Write(problem) + "\n";
        }
    }
    EXPECT_GE(solved, problems.size() * 85 / 100) << missed;
}
