/*
 * Opens the game against the computer and the joseki study, and checks that the measured place of
 * each listed button lies on the button. Moving a button without its measure makes this fail.
 */
#include "Scenes/Offline/AIGameScene.h"
#include "Scenes/Offline/JungsukScene.h"
#include "Spare/Screens/Unbound.h"
#include "scenes/OfflineTest.h"

namespace {

class Measures : public OfflineTest {};

TEST_F(Measures, ButtonsOfTheScreensStandWhereTheySay) {
    using Game = CAIGameScene;
    using Study = CJungsukScene;
    const struct {
        // A function, so that each screen opens only when its row is reached.
        std::function<void()> open;
        Measured owner;
        std::vector<int> tags;
    } cases[] = {
        {[] { ShowAIGame({}); },
         Measured::kComputer,
         {Game::kPlace, Game::kPass, Game::kGiveUp, Game::kJudge, Game::kExit}},
        {[] { ShowJoseki(); }, Measured::kJoseki, {Study::kFirst, Study::kBack, Study::kMenu, Study::kLeave}},
    };
    for (const auto& [open, owner, tags] : cases) {
        open();
        Arrive();
        for (const int tag : tags) {
            const Node* button = First<CScreen>()->child(tag);
            const auto place = Get_Position(owner, tag);
            // Both pointers are used in the next line, so the test has to stop here if either is
            // missing.
            ASSERT_TRUE(button && place) << tag;
            EXPECT_TRUE(button->hit(ToEngine(place->x, place->y))) << tag;
        }
    }
}

}  // namespace
