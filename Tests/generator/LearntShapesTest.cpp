/*
 * Checks, for each learnt pattern, that the effect which Shapes::EffectOf predicts equals the move
 * reasons and values that shapes_callback really leaves behind. Cross sets up and examines one
 * position, then puts the classes and values of each pattern in turn on the same four stones
 * around one move. The test reads the results after each match, before the next one clears them.
 */
#include <gtest/gtest.h>

#include "DrawnPatterns.h"
#include "shapes/Learning.h"

using namespace zavgo;

// The learner (Tools/shapes/Plan.cpp) must expect of a match what the generator (choice/Shapes.cpp) makes of it.

namespace {

// Lays the classes and attributes of any pattern on a shape that both connects and cuts.
class Cross {
public:
    // Black's move at a joins the stones to its left and right and parts White's above and below.
    // The position is examined once, and all matches then build on that analysis.
    Cross() {
        const DrawnBoard drawn = SetPosition(
            ". . . . . . . . . "
            ". . . . . . . . . "
            ". . . . O . . . . "
            ". . . . O . . . . "
            ". . X X a X X . . "
            ". . . . O . . . . "
            ". . . . O . . . . "
            ". . . . . . . . . "
            ". . . . . . . . . ");
        m_move = PointOf(drawn, 'a');
        set_level(10);
        reset_engine();
        examine_position(ALL_STAGES, 0);
        m_points = {
            {Index(0, 0), PT_OWN}, {Index(0, 2), PT_OWN}, {Index(-1, 1), PT_OPPONENT}, {Index(1, 1), PT_OPPONENT}};
    }

    // The pattern is taken by value, so the changes stay away from the generator's own record. The
    // copy borrows m_points, which must therefore outlive the callback.
    void Match(pattern shape) const {
        shape.patn = m_points.data();
        shape.point_count = static_cast<int>(m_points.size());
        shape.move_index = Index(0, 1);
        // The helper and the code flags belong to the pattern's own drawing and would make no
        // sense on this one.
        shape.named_helper = nullptr;
        shape.code_flags = 0;
        // Without this, reasons from the previous pattern would still be known and pass for
        // effects of this one.
        clear_move_reasons();
        shapes_callback(m_move - 1, BLACK, &shape, 0, nullptr);
    }
    bool Brings(int reason) const { return move_reason_known(m_move, reason, -1); }
    const move_data& Move() const { return zavgo::move[m_move]; }

private:
    int m_move;
    std::vector<pattern_point> m_points;

    // Counted from the stone on the left
    static short Index(int row, int column) { return static_cast<short>(Patterns::GridIndex({row, column})); }
};

}  // namespace

TEST(LearntShapesTest, TheLearnerKnowsWhatAMatchDoes) {
    using Shapes::Option;
    const Cross cross;
    for (const Patterns::Pattern& drawn : DrawnPatterns()) {
        if (drawn.spot.source->path.find("/learnt_") == std::string::npos) continue;
        const Shapes::Effect effect = Shapes::EffectOf(drawn);
        cross.Match(*RecordOf(drawn));
        SCOPED_TRACE(drawn.name);
        EXPECT_EQ(cross.Brings(EXPAND_TERRITORY_MOVE), effect.territory);
        // A pattern that promises both territory and moyo need not show a separate moyo reason, so
        // the two are compared together.
        EXPECT_EQ(cross.Brings(EXPAND_TERRITORY_MOVE) || cross.Brings(EXPAND_MOYO_MOVE),
                  effect.territory || effect.moyo);
        EXPECT_EQ(cross.Brings(CONNECTION_MOVE), effect.Gives(Option::kConnect));
        EXPECT_EQ(cross.Brings(CUT_MOVE), effect.Gives(Option::kCut));
        EXPECT_EQ(cross.Brings(STRATEGICAL_ATTACK_MOVE), effect.Gives(Option::kAttack));
        EXPECT_EQ(cross.Brings(STRATEGICAL_DEFENSE_MOVE), effect.Gives(Option::kDefence));
        const move_data& move = cross.Move();
        EXPECT_EQ(move.max_positive_shape - move.max_negative_shape, effect.shape);
        EXPECT_EQ(move.followup_value, effect.followup);
        EXPECT_EQ(move.reverse_followup_value, effect.reverse_followup);
        // The larger of the two minimums holds. On this board of 9 lines, a least of 3 and 0.5 a
        // line would give 4.5.
        const float least = std::max(effect.least, effect.least_a_line * static_cast<float>(board_size));
        EXPECT_NEAR(move.min_value, least, 0.03 * least) << "a joseki's own shape changes it a little";
    }
}
