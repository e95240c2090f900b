/*
 * Checks skeleton animations from raw data to the screen: loading from memory or a file, reading
 * the JSON and binary forms, playing and mixing, and a button that carries an animation. Each test
 * passes its list to the shared spine data and then asks for skeletons by name. Tear-down
 * initialises that data again, so no list is carried over.
 */
#include "UI/Spine.h"

#include "Spare/UI/SpineUI.h"
#include "engine/EngineTest.h"

namespace {

using Info = S_SPINE_DATA_INFO;

// One bone that goes right within a second, or stands high up
constexpr std::string_view kJson =
    R"([[[-1, "dot"]], [["go", [0, 0, 0, 0, 0, 1], [0, 1, 100, 0, 0, 1]], ["up", [0, 0, 0, 50, 0, 1]]]])";

// The order of the animation names matters, as the tests choose by index: 1 is "up".
Info InMemory(const char* name, std::string_view skeleton, Info::Format format = Info::kJson) {
    return {.strName = name,
            .nAtlasSource = Info::kMemory,
            .pAtlasData = "dot icon.webp",
            .pAtlasDir = "xml",
            .nSkeletonFormat = format,
            .nSkeletonSource = Info::kMemory,
            .pSkeletonData = skeleton,
            .AnimationNames = {"go", "up"}};
}

class SpineTest : public EngineTest {
protected:
    void TearDown() override {
        InitializeSpineData(false);
        EngineTest::TearDown();
    }
    std::vector<Info> list{InMemory("Dot", kJson)};
};

}  // namespace

TEST_F(SpineTest, LoadsOnDemandAndRefusesWhatIsDamaged) {
    using namespace std::literals;
    constexpr auto kBinary = "[[[f\0\0\x80\xBFs\3dot]][]]"sv;
    const std::string file = Path("late.json");
    // "DOT" differs from the first entry only in case and holds no readable skeleton. Finding
    // "dOt" therefore shows that the earlier entry wins.
    list.insert(list.end(),
                {InMemory("DOT", "second"), InMemory("bytes", kBinary, Info::kBinary), InMemory("late", file)});
    // The same field holds the skeleton itself or, with kFile, the path of its file.
    list.back().nSkeletonSource = Info::kFile;
    InitializeSpineData(true, list);
    EXPECT_TRUE(GetSpineLoadedData("dOt") && GetSpineLoadedData("bytes"));
    // The file of "late" doesn't exist yet. This failure must not be remembered, since the same
    // name has to load once the file is written.
    EXPECT_FALSE(GetSpineLoadedData("other") || GetSpineLoadedData("late"));
    Files::Write(file, kJson);
    EXPECT_TRUE(GetSpineLoadedData("late"));

    const Atlas atlas{{"dot", "xml/icon.webp"}};
    // Each shorter beginning of a good skeleton, down to nothing, must be refused.
    for (const auto& [whole, json] : {std::pair{kJson, true}, {kBinary, false}})
        for (size_t size = 0; size < whole.size(); ++size)
            EXPECT_FALSE(ReadSkeleton(whole.substr(0, size), json, atlas, 1)) << size;
    // In turn: a first bone with 0 where the good one has -1, a picture that the atlas lacks, and
    // an animation for bone 0 when there are no bones.
    for (const char* wrong : {R"([[[0, ""]], []])", R"([[[-1, "line"]], []])", R"([[], [["go", [0, 0, 0, 0, 0, 1]]]])"})
        EXPECT_FALSE(ReadSkeleton(wrong, true, atlas, 1)) << wrong;
}

TEST_F(SpineTest, PlaysAndFadesIntoTheQueuedAnimation) {
    list[0].fDefaultMix = 1;
    InitializeSpineData(false, list);
    CSpineUI* layer = CSpineUI::create();
    scene->add(layer);
    // An unknown name creates nothing, and choosing an animation must then have no effect.
    layer->Create("unknown", true, {5, 5});
    layer->SetAnimation(1);
    EXPECT_TRUE(layer->children().empty());

    layer->Create("dot", true, {5, 5});
    const Node* bone = layer->GetSpineNode()->children().at(0);
    Run(45);  // a round and a half
    EXPECT_NEAR(bone->pos().x, 50, 8);
    // The queued animation waits for the running round to end at frame 60 and then fades in over
    // one second, or 30 frames. At frame 75 it is half in, so the height is 25 of 50; by frame 105
    // the fade is over.
    layer->SetAddAnimation(1, false);
    Run(30);
    EXPECT_NEAR(bone->pos().y, 25, 6);
    Run(30);
    EXPECT_EQ(bone->pos(), Vec2(0, 50));
}

TEST_F(SpineTest, TheButtonDropsAPressThatGoesRightOrUp) {
    InitializeSpineData(false, list);
    int presses = 0;
    CSpineButton* button = CSpineButton::create();
    scene->add(button);
    button->Create("dot", false, {100, 500}, [&](CSpineButton*) { ++presses; }, {200, 200});
    const auto fires = [&](Vec2 from, Vec2 to) {
        Events::get().touchDown(from);
        Events::get().touchMove(to);
        Events::get().touchUp(to);
        // Resets the count, so each call judges only its own press, and a double one fails too.
        return std::exchange(presses, 0) == 1;
    };
    // From 200, 400 a move of 40 to the left or down still fires, and 40 to the right or up
    // doesn't. 90 is beyond the button's left edge at 100.
    const std::pair<Vec2, bool> ends[] = {
        {{160, 400}, true}, {{200, 360}, true}, {{240, 400}, false}, {{200, 440}, false}, {{90, 400}, false}};
    for (const auto& [end, fired] : ends) EXPECT_EQ(fires({200, 400}, end), fired) << end.x << " " << end.y;
    // Begins above the button's top edge at 500, so ending inside doesn't make it a press.
    EXPECT_FALSE(fires({200, 510}, {200, 490}));
    button->SetEnable(false);
    EXPECT_FALSE(fires({200, 400}, {200, 400}));
}
