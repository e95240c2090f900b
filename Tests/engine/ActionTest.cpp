/*
 * Runs actions on nodes and checks what they have done after a counted number of frames. The clock
 * moves with the frames, a thirtieth of a second each, so 15 frames are half a second and the
 * expected values can be worked out by hand. Callbacks write to local variables and so show which
 * steps ran, and in what order.
 */
#include "EngineTest.h"

namespace {

using ActionTest = EngineTest;

TEST_F(ActionTest, AStepStartsInTheFrameInWhichTheLastOneEnded) {
    Node* node = Node::create();
    scene->add(node);
    std::string log;
    const auto note = [&](char c) { return Call([&log, c] { log += c; }); };
    // 0.05 s are one frame and a half; the rest of the second frame goes to the next step
    node->run(Sequence({note('a'), Delay(0.05f), note('b'), Delay(0.05f), note('c'), MoveTo(0, 7, 7), note('d')}));
    Run(1);
    EXPECT_EQ(log, "a");
    Run(1);
    EXPECT_EQ(log, "ab");
    // The third frame reaches 0.1 s, the sum of both delays. The move of no length needs no frame
    // of its own, so c and d come together.
    Run(1);
    EXPECT_EQ(log, "abcd");
    EXPECT_EQ(node->pos(), (Vec2{7, 7}));
}

TEST_F(ActionTest, EveryChangeEndsExactlyWhereItShould) {
    const auto is = [](Node* n, float x, float y, float scale, int opacity, float turn) {
        EXPECT_NEAR(n->pos().x, x, 1e-3f);
        EXPECT_NEAR(n->pos().y, y, 1e-3f);
        EXPECT_NEAR(n->scale(), scale, 1e-5f);
        EXPECT_EQ(n->opacity(), opacity);
        EXPECT_NEAR(n->rotation(), turn, 1e-3f);
        EXPECT_TRUE(n->visible());
    };
    const auto after = [&](int frames, std::initializer_list<Action*> actions) {
        Node* node = Node::create();
        node->setPos(10, 20);
        node->setScale(2);
        scene->add(node);
        for (Action* action : actions) node->run(action);
        Run(frames);
        return node;
    };
    // Eases that overshoot or bounce must still land on the goal itself.
    is(after(15, {MoveTo(0.5f, 100, 50, Ease::BackOut), ScaleTo(0.5f, 0.8f, Ease::BounceOut), FadeOut(0.5f)}), 100, 50,
       0.8f, 0, 0);
    is(after(15, {MoveBy(0.5f, -10, 5, Ease::SineIn), ScaleBy(0.5f, 0.5f, Ease::BackIn)}), 0, 25, 1, 255, 0);
    is(after(15, {Repeat(RotateBy(0.1f, 30), 3), Blink(0.4f, 4), FadeTo(0.5f, 100)}), 10, 20, 2, 100, 90);
    // Five frames are a sixth of the second: 10 + 30 / 6 = 15, 20 + 60 / 6 = 30 and 255 - 120 / 6
    // = 235, while the scaling is already done.
    is(after(5, {MoveTo(1, 40, 80), Spawn({ScaleTo(0.1f, 1), FadeTo(1, 135)})}), 15, 30, 1, 235, 0);
}

TEST_F(ActionTest, EasesFollowTheirCurves) {
    // shares of the way at a quarter, half and three quarters of the time
    const std::tuple<Ease, float, float, float> cases[] = {
        {Ease::BackOut, 0.817f, 1.088f, 1.064f},   {Ease::BackIn, -0.064f, -0.088f, 0.183f},
        {Ease::BounceOut, 0.473f, 0.766f, 0.973f}, {Ease::BounceIn, 0.027f, 0.234f, 0.527f},
        {Ease::SineOut, 0.383f, 0.707f, 0.924f},   {Ease::SineIn, 0.076f, 0.293f, 0.617f},
    };
    for (const auto& [ease, quarter, half, most] : cases) {
        Node* node = Node::create();
        scene->add(node);
        // The way is 1 long and takes 60 frames, so x is the share itself and 15 frames are a
        // quarter of the time.
        node->run(MoveTo(2, 1, 0, ease));
        for (float share : {quarter, half, most}) {
            Run(15);
            EXPECT_NEAR(node->pos().x, share, 0.002f) << static_cast<int>(ease);
        }
    }
}

TEST_F(ActionTest, StoppedMeansStopped) {
    Node* node = Node::create();
    scene->add(node, 0, 3);
    const auto never = [] { return Call([] { ADD_FAILURE() << "went on"; }); };
    // The sequence is stopped from inside its own step; neither its next step nor the other action
    // on the node may still run.
    node->run(Sequence({Call([=] { node->stopActions(); }), never()}));
    node->run(never());
    Run(2);
    node->run(Sequence({RemoveSelf(), never()}));
    Run(2);
    EXPECT_EQ(scene->child(3), nullptr);
}

TEST_F(ActionTest, RoundsOfNoLengthDoNotHang) {
    Node* node = Node::create();
    scene->add(node);
    int rounds = 0;
    // A round of no length is played once a frame; otherwise the loop would never leave the first
    // frame.
    node->run(Forever(Call([&] { ++rounds; })));
    node->run(Forever(Sequence({})));
    node->run(Frames({}, 0.1f));
    node->run(nullptr);
    Run(3);
    EXPECT_EQ(rounds, 3);
}

TEST_F(ActionTest, FramesShowOnePictureAfterTheOther) {
    std::vector<std::string> files;
    for (int i = 0; i < 3; ++i)
        files.push_back(Picture(std::to_string(i) + ".png", 10 + i, 10, [](int, int) { return 0xFF000000; }));
    Sprite* sprite = Sprite::create(files[2]);
    scene->add(sprite);
    // Each picture stays for three frames, and the widths tell them apart: 10 after frame 1, 11
    // after frame 4. After frame 6 the sprite has its first picture back, 12 wide.
    sprite->run(Frames({files[0], files[1]}, 0.1f, true));
    const auto width = [&](int frames) { return Run(frames), sprite->size().w; };
    EXPECT_EQ(width(1), 10);
    EXPECT_EQ(width(3), 11);
    EXPECT_EQ(width(2), 12);
}

}  // namespace
