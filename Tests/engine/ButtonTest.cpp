/*
 * Sends touches to a button and counts its presses while it is scaled, turned, hidden, disabled or
 * removed. SetUp puts the button on a layer in the scene; Pressed plays one whole touch and
 * returns the count, so a test only states the way of the finger. Through onPress a test can act
 * from inside the callback. The slider test at the end drags a thumb with the same kind of
 * touches.
 */
#include "EngineTest.h"

namespace {

// Every test runs twice: with an item in a menu, and with a button that stands alone.
class ButtonTest : public EngineTest, public testing::WithParamInterface<bool> {
protected:
    // Afterwards exactly one of button and item is set. node is what lies on the layer: the menu
    // around the item, or the button itself.
    void SetUp() override {
        EngineTest::SetUp();
        const std::string file = Picture("button.png", 100, 50, [](int, int) { return 0xFF336699; });
        parent = Layer::create();
        scene->add(parent);
        const Callback press = [this](Ref* sender) {
            ++presses;
            if (onPress) onPress(static_cast<Node*>(sender));
        };
        if (GetParam()) {
            item = ImageItem::create(file, "", press);
            node = Menu::one(item);
        } else {
            Button* made = Button::create(file);
            made->onClick = press;
            node = button = made;
        }
        node->setPos(300, 600);
        parent->add(node, 1);
    }
    void Enable(bool on) {
        if (button)
            button->setEnabled(on);
        else
            item->setEnabled(on);
    }
    // The way needs at least one point; its first is sent both as the touch down and as a move.
    int Pressed(std::vector<Vec2> way) {
        presses = 0;
        Events::get().touchDown(way.front());
        for (Vec2 at : way) Events::get().touchMove(at);
        Events::get().touchUp(way.back());
        return presses;
    }

    Layer* parent = nullptr;
    Node* node = nullptr;
    Button* button = nullptr;
    MenuItem* item = nullptr;
    int presses = 0;
    std::function<void(Node*)> onPress;
};

TEST_P(ButtonTest, IsPressedWhereItIsSeen) {
    // The picture covers 250 to 350 by 575 to 625, so edge is just inside. beside is outside until
    // a scale of 2 widens the area to 200 to 400 by 550 to 650.
    const Vec2 middle{300, 600}, edge{345, 620}, beside{390, 640};
    EXPECT_EQ(Pressed({middle}), 1);
    EXPECT_EQ(Pressed({edge}), 1);
    EXPECT_EQ(Pressed({beside}), 0);
    EXPECT_EQ(Pressed({edge, beside}), 0) << "the finger left elsewhere";
    EXPECT_EQ(Pressed({edge, beside, edge}), 1) << "it came back";
    EXPECT_EQ(Pressed({beside, edge}), 0) << "it went down elsewhere";

    node->setScale(2);
    EXPECT_EQ(Pressed({beside}), 1);
    node->setRotation(90);
    // Turned by 90 degrees, the doubled button is 100 wide and 200 high: it reaches up to 700, but
    // only to 350 on the right.
    EXPECT_EQ(Pressed({{345, 690}}), 1);
    EXPECT_EQ(Pressed({beside}), 0);
    node->setRotation(0);
    node->setScale(1);

    parent->setScale(0.5f);  // as while a popup opens: about the window's middle (360, 640)
    // Half the scale brings the button from (300, 600) halfway to the window's middle.
    EXPECT_EQ(Pressed({{330, 620}}), 1);
    EXPECT_EQ(Pressed({middle}), 0);
    // At scale 0 the whole layer shrinks to the middle, and a touch exactly there must still press
    // nothing.
    parent->setScale(0);
    EXPECT_EQ(Pressed({{360, 640}}), 0);
    parent->setScale(1);

    Enable(false);
    EXPECT_EQ(Pressed({middle}), 0);
    Enable(true);
    for (Node* hidden : {node, static_cast<Node*>(parent)}) {
        hidden->setVisible(false);
        EXPECT_EQ(Pressed({middle}), 0);
        hidden->setVisible(true);
    }
    EXPECT_EQ(Pressed({middle}), 1);
}

// What is freed too early here is found by the address sanitizer.
TEST_P(ButtonTest, MayRemoveItselfItsParentOrTheSceneWhenPressed) {
    // Each of these runs inside the button's own callback; the last one clears that very callback.
    const std::function<void(Node*)> removals[] = {
        [](Node* sender) { sender->removeFromParent(); },
        [this](Node*) { node->removeFromParent(); },
        [this](Node*) { parent->removeFromParent(); },
        [this](Node*) { scene->removeAll(); },
        [](Node*) { Director::get().replace(Scene::create()); },
        [this](Node*) { button ? static_cast<void>(button->onClick = nullptr) : item->setCallback(nullptr); },
    };
    bool first = true;
    for (const auto& removal : removals) {
        // The first round uses what the fixture has set up. Later rounds build everything anew,
        // since the removal before took the button or its callback away.
        if (!std::exchange(first, false)) TearDown(), SetUp();
        onPress = removal;
        EXPECT_EQ(Pressed({{300, 600}}), 1);
        Run(2);
        EXPECT_EQ(Pressed({{300, 600}}), 0);
    }
}

TEST_P(ButtonTest, StaysQuietWhenItIsTakenAwayUnderTheFinger) {
    Events::get().touchDown({300, 600});
    // node is added again below, so it has to be held while it has no parent.
    const Keep<Node> kept = node;
    node->removeFromParent();
    Run(1);
    Events::get().touchUp({300, 600});
    EXPECT_EQ(presses, 0);
    parent->add(node);  // and works when it is put back
    EXPECT_EQ(Pressed({{300, 600}}), 1);
}

INSTANTIATE_TEST_SUITE_P(, ButtonTest, testing::Values(true, false),
                         [](const auto& kind) { return kind.param ? "InAMenu" : "OfItsOwn"; });

using SliderTest = EngineTest;

TEST_F(SliderTest, ClampsAndTellsOfEveryValue) {
    const std::string track = Picture("track.png", 200, 10, [](int, int) { return 0xFF000000; });
    const std::string thumb = Picture("thumb.png", 20, 20, [](int, int) { return 0xFFFF0000; });
    EXPECT_EQ(Slider::create(track, track, "missing.png"), nullptr);
    Slider* slider = Slider::create(track, track, thumb);
    slider->setPos(360, 640);
    scene->add(slider);
    std::vector<float> told;
    slider->onChanged = [&](Ref* sender) { told.push_back(static_cast<Slider*>(sender)->value()); };
    // Setting the limits tells nothing: the list below holds just the four values set, with 10
    // told twice and -5 and 99 clamped.
    slider->setMin(0);
    slider->setMax(40);
    for (const float value : {10.f, 10.f, -5.f, 99.f}) slider->setValue(value);
    EXPECT_EQ(told, (std::vector<float>{10, 10, 0, 40}));
    told.clear();
    // The track runs from 260 to 460 for values from 0 to 40, so 455 gives 195 / 200 * 40 = 39.
    // Once the thumb is held only x counts, and x 0 clamps to 0.
    Events::get().touchDown({455, 648});  // the thumb reaches out above the track
    Events::get().touchMove({360, 900});
    Events::get().touchMove({0, 640});
    Events::get().touchUp({0, 640});
    EXPECT_EQ(told, (std::vector<float>{39, 20, 0}));
    EXPECT_TRUE(slider->thumbNormal()->visible());
}

}  // namespace
