/*
 * Checks who hears a touch or a key, and in what order. Listeners made by Hear write their name
 * and a letter to a shared log, and Taken returns the log and empties it, so each check sees only
 * what came since the last one. A listener that claims a touch in began hears its later moves and
 * its end; one that also swallows it keeps it from those below. The tests vary this with hidden
 * nodes, listeners that change during a touch, clipping views and layers.
 */
#include "EngineTest.h"

namespace {

class EventsTest : public EngineTest {
protected:
    // A listener that writes its name and what it hears: b(egan), m(oved), e(nded) or c(ancelled)
    TouchListener* Hear(const std::string& name, bool claims, bool swallows) {
        TouchListener* listener = TouchListener::create();
        listener->swallow = swallows;
        // The comma writes to the log first and then returns claims.
        listener->began = [=, this](Touch*, Event*) { return log += name + "b ", claims; };
        listener->moved = [=, this](Touch*, Event*) { log += name + "m "; };
        listener->ended = [=, this](Touch*, Event*) { log += name + "e "; };
        listener->cancelled = [=, this](Touch*, Event*) { log += name + "c "; };
        return listener;
    }
    Node* Place(int z, Node* parent = nullptr) {
        Node* node = Node::create();
        (parent ? parent : scene)->add(node, z);
        return node;
    }
    std::string Taken() { return std::exchange(log, {}); }
    std::string log;
};

TEST_F(EventsTest, TheTopmostIsAskedFirstAndASwallowerEndsTheSearch) {
    // A child with a negative z lies under its parent, so the order from the top is front, high,
    // behind, low. The plain numbers 1 and -1 below are priorities: the negative one is asked
    // before the nodes, the positive one after them.
    Node *low = Place(1), *high = Place(5), *behind = Place(-1, high), *front = Place(0, high);
    Events& events = Events::get();
    events.add(Hear("low", true, false), low);
    events.add(Hear("front", false, true), front);  // claims nothing, so it swallows nothing
    events.add(Hear("behind", true, true), behind);
    events.add(Hear("high", true, false), high);
    events.add(Hear("last", true, false), 1);
    events.add(Hear("first", true, false), -1);
    events.touchDown({5, 5});
    EXPECT_EQ(Taken(), "firstb frontb highb behindb ");
    events.touchDown({9, 9});  // a second finger
    events.touchMove({5, 5});  // no move at all
    EXPECT_EQ(Taken(), "");
    // Moves and ends go only to those who claimed the touch, so front is missing.
    events.touchMove({6, 5});
    events.touchUp({6, 5});
    EXPECT_EQ(Taken(), "firstm highm behindm firste highe behinde ");

    // Hiding high silences the listeners of its children too, and without behind to swallow it the
    // touch gets through to low and last.
    high->setVisible(false);
    Tap(5, 5);
    EXPECT_EQ(Taken(), "firstb lowb lastb firste lowe laste ");
    events.removeAll();
    Tap(5, 5);
    EXPECT_EQ(Taken(), "");
}

TEST_F(EventsTest, ListenersMayComeAndGoWhileATouchIsDealtOut) {
    Node *top = Place(2), *low = Place(1);
    Events& events = Events::get();
    TouchListener* goes = Hear("goes", true, false);
    TouchListener* comes = Hear("comes", true, false);
    TouchListener* changes = TouchListener::create();
    // Runs while the touch is being dealt out: goes is removed before its turn, and comes is added
    // too late to hear this touch.
    changes->began = [&](Touch*, Event*) {
        events.remove(goes);
        events.remove(changes);
        events.add(comes, low);
        return true;
    };
    events.add(goes, low);
    events.add(changes, top);
    Tap(1, 1);
    EXPECT_EQ(Taken(), "");
    Tap(1, 1);
    EXPECT_EQ(Taken(), "comesb comese ");

    // a touch that is cancelled while it is passed on goes no further
    TouchListener* stops = TouchListener::create();
    // comes, on the lower node, would be asked next.
    stops->began = [&](Touch*, Event*) { return events.cancelTouch(), true; };
    events.add(stops, top);
    Tap(1, 1);
    EXPECT_EQ(Taken(), "");
}

TEST_F(EventsTest, AScrollViewHidesItsContentAndMayTakeATouchOver) {
    struct Frame : Node {
        // Keeps touches outside the 100 by 100 area from reaching the content.
        bool clips() const override { return true; }
    };
    Frame* view = new Frame;
    view->autorelease();
    view->setSize({100, 100});
    scene->add(view, 3);
    Node *content = Place(0, view), *below = Place(0);
    Events& events = Events::get();
    events.add(Hear("item", true, true), content);
    TouchListener* drag = Hear("view", true, true);
    events.add(drag, view);
    events.add(Hear("below", true, false), below);
    events.touchDown({50, 50});
    events.touchMove({50, 60});
    EXPECT_EQ(Taken(), "itemb viewb itemm viewm ");  // the view still hears what its content swallows, nobody else does
    // item hears the cancel at once and nothing more; the rest of the touch belongs to view.
    events.takeOver(drag);
    events.touchMove({50, 70});
    events.touchUp({50, 70});
    EXPECT_EQ(Taken(), "itemc viewm viewe ");
    // Above the area the content is cut off, but the view's own listener still hears the touch and
    // swallows it, so below stays silent.
    Tap(50, 150);
    EXPECT_EQ(Taken(), "viewb viewe ");
}

// "New Game" and "Cancel" share a place: a double click must not start and end the wait.
TEST_F(EventsTest, ADoubleClickPressesOnlyOnceWhereOneButtonGivesWayToAnother) {
    const auto click = [](bool repeated) {
        Events::get().touchDown({5, 5}, repeated);
        Events::get().touchUp({5, 5});
    };
    int pressed = 0;
    Node* button = nullptr;
    // Each press calls make from the listener of the very button that make removes, and a new
    // button takes its place while that callback is still running.
    const std::function<void()> make = [&] {
        if (button) button->removeFromParent();
        button = Place(1);
        TouchListener* listener = Hear("", true, true);
        listener->ended = [&](Touch*, Event*) { ++pressed, make(); };
        Events::get().add(listener, button);
    };
    make();
    // The first click counts; the two repeated ones fall on the new button and must be ignored.
    for (const bool repeated : {false, true, true}) click(repeated);
    EXPECT_EQ(pressed, 1);
    click(false);
    EXPECT_EQ(pressed, 2);
}

TEST_F(EventsTest, ALayersSwitchesAffectOnlyItsOwnListener) {
    struct Heard : Layer {
        std::string* log;
        bool onTouchBegan(Touch*, Event*) override { return *log += "layer ", true; }
        void onKeyReleased(EventKeyboard::KeyCode code, Event*) override {
            *log += "key" + std::to_string(static_cast<int>(code)) + " ";
        }
    };
    Heard* layer = new Heard;
    layer->autorelease();
    // log has no initial value, so it is set before any touch or key can reach the layer.
    layer->log = &log;
    scene->add(layer);
    Events::get().add(Hear("own", true, false), layer);
    Events::get().add(Hear("under", true, false), Place(-1));
    // One tap and one back key, then all that was written; the 6 in key6 is the number of kBack.
    const auto tap = [&] { return Tap(1, 1), Events::get().key(EventKeyboard::KeyCode::kBack), Taken(); };
    EXPECT_EQ(tap(), "ownb underb owne undere ");
    layer->setTouchEnabled(true);
    // Switching on twice must not register twice: layer is written only once. It also swallows by
    // default, so under falls silent.
    layer->setTouchEnabled(true);
    layer->setKeyEnabled(true);
    EXPECT_EQ(tap(), "ownb layer owne key6 ");
    layer->setTouchSwallow(false);
    EXPECT_EQ(tap(), "ownb layer underb owne undere key6 ");
    // Takes away only the layer's own touch listener; the one added by hand and the key stay.
    layer->setTouchEnabled(false);
    EXPECT_EQ(tap(), "ownb underb owne undere key6 ");
    layer->setKeyEnabled(false);
    EXPECT_EQ(tap(), "ownb underb owne undere ");
}

}  // namespace
