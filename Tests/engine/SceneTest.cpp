/*
 * Checks how the director changes scenes, fades between them, decides when to draw, shows message
 * boxes, runs calls from other threads and ends its loop. Scenes write their life into a string
 * while a test runs a counted number of frames, so one comparison proves both what happened and in
 * which order. Taking the string empties it, so such an expectation covers just the frames since
 * the last one.
 */
#include <thread>

#include "EngineTest.h"

namespace {

// Logs when it is entered (+), updated (u), left (-) and deleted (d).
class Diary : public Scene {
public:
    static Diary* create(char name, std::string& log) {
        Diary* scene = new Diary;
        scene->autorelease();
        scene->m_name = name;
        // Only a pointer is kept, so the string must outlive the scene: even the destructor writes
        // to it.
        scene->m_log = &log;
        scene->everyFrame([scene](float) { scene->write("u"); });
        return scene;
    }
    ~Diary() override { write("d"); }
    void onEnter() override { Scene::onEnter(), write("+"); }
    void onExit() override { write("-"), Scene::onExit(); }

private:
    void write(const char* what) { *m_log += std::string(what) + m_name + " "; }
    char m_name;
    std::string* m_log;
};

class SceneTest : public EngineTest {
protected:
    std::string After(int frames) {
        Run(frames);
        return std::exchange(log, {});
    }
    std::string log;
};

// The first frame writes no "ua": a enters after that frame's updates. Later b is replaced before
// it ever enters, so it gets a "db" but no "+b" or "-b".
TEST_F(SceneTest, AChangeComesAfterTheUpdatesAndTheLastOneCounts) {
    Director& director = Director::get();
    director.replace(Diary::create('a', log));
    EXPECT_EQ(After(2), "+a ua ");
    director.running()->once(0, [&] {
        director.replace(Diary::create('b', log));
        director.replace(Diary::create('c', log));
        log += "called ";
    });
    EXPECT_EQ(After(2), "ua called -a +c db da uc ");
}

TEST_F(SceneTest, DuringAFadeBothScenesLiveAndNobodyIsTouched) {
    Director& director = Director::get();
    director.replace(Diary::create('a', log));
    After(1);
    director.replace(Diary::create('b', log), 0.1f);
    EXPECT_EQ(After(1), "ua +b ");
    EXPECT_TRUE(director.inTransition());
    TouchListener* listener = TouchListener::create();
    listener->began = [&](Touch*, Event*) { return log += "touched ", true; };
    Events::get().add(listener, director.running());
    Tap(1, 1);
    EXPECT_EQ(After(1), "ua ub ");

    // another scene is wanted meanwhile: it replaces the one that was coming, and the first still fades
    director.replace(Diary::create('c', log), 0.1f);
    // c takes b's place without starting the fade again: a leaves in the fifth frame counted from
    // the first fade (1 + 1 + 1 + 2), as b does in the next test (1 + 1 + 3).
    EXPECT_EQ(After(1), "ua ub -b +c db ");
    EXPECT_EQ(After(2), "ua uc ua uc -a da ");
    EXPECT_FALSE(director.inTransition());
}

TEST_F(SceneTest, ASceneThatIsLeavingMayBeCalledBack) {
    Director& director = Director::get();
    director.replace(Diary::create('a', log));
    After(1);
    const Keep<Scene> first = director.running();
    director.replace(Diary::create('b', log), 0.1f);
    After(1);
    director.replace(first, 0.1f);
    EXPECT_EQ(After(1), "ua ub ");
    // a was still there when it was called back, so there is no "-a" and no second "+a"; only b
    // leaves.
    EXPECT_EQ(After(3), "ua ub ua ub ua ub -b db ");
    EXPECT_EQ(After(1), "ua ");
}

TEST_F(SceneTest, AFadeGoesThroughTheDark) {
    const auto middle = [] {
        Director::get().screenshot("shot.png");
        return Shot(Path("shot.png")).at(360, 640).r;
    };
    Scene* next = Scene::create();
    next->add(ColorLayer::create({200, 0, 0}));
    Director::get().replace(next, 0.4f);
    // The old scene is white. Frames 4, 7, 10 and 13 are the quarter points of the fade: half of
    // 255, black, half of 200, then the full 200.
    Run(4);
    EXPECT_NEAR(middle(), 128, 2);
    Run(3);
    EXPECT_LT(middle(), 5);
    Run(3);
    EXPECT_NEAR(middle(), 100, 2);
    Run(3);
    EXPECT_EQ(middle(), 200);
}

TEST_F(SceneTest, WhatDidNotChangeIsNotDrawnAgain) {
    struct Counter : Node {
        int* drawn;
        void draw(Renderer&) override { ++*drawn; }
    };
    int drawn = 0;
    Counter* counter = new Counter;
    counter->autorelease();
    counter->drawn = &drawn;
    scene->add(counter);
    Label* label = Label::create("0:30", 24);
    scene->add(label);
    Node* hidden = Node::create();
    hidden->setVisible(false);
    scene->add(hidden);
    const auto pictures = [&](std::function<void()> change) {
        // Three frames settle whatever came before, then the count starts at zero, so the result
        // is the number of pictures this change alone caused.
        Run(3);
        drawn = 0;
        change();
        Run(3);
        return drawn;
    };
    EXPECT_EQ(pictures([] {}), 0);
    // Nothing visible differs here: the same text, a move of a hidden node, and the opacity the
    // counter already had.
    EXPECT_EQ(pictures([&] { label->setString("0:30"), hidden->setPos(5, 5), counter->setOpacity(255); }), 0);
    EXPECT_EQ(pictures([&] { label->setString("0:29"); }), 1);
    EXPECT_EQ(pictures([&] { hidden->setVisible(true); }), 1);
    EXPECT_EQ(pictures([&] { label->removeFromParent(); }), 1);
    EXPECT_EQ(pictures([&] { counter->run(MoveBy(0.05f, 1, 1)); }), 2);
}

TEST_F(SceneTest, AMessageBoxBlocksNothingButTouches) {
    int updates = 0, touches = 0;
    scene->everyFrame([&](float) { ++updates; });
    TouchListener* listener = TouchListener::create();
    listener->began = [&](Touch*, Event*) { return ++touches, true; };
    Events::get().add(listener, -1);
    Director::get().messageBox("No answer.\nTry again later.", "Kestrune");
    Director::get().messageBox("Second", "");
    Run(2);
    EXPECT_EQ(updates, 2);
    EXPECT_LT(Look().at(20, 20).r, 200);  // the rest is dimmed
    Tap(360, 900);
    Events::get().key(EventKeyboard::KeyCode::kBack);  // closes the upper one
    // The first box is still open, so this tap must not arrive either.
    Tap(360, 1200);
    EXPECT_EQ(touches, 0);
    Events::get().key(EventKeyboard::KeyCode::kBack);
    EXPECT_EQ(Look().at(20, 20).r, 255);
    Tap(360, 900);
    EXPECT_EQ(touches, 1);
}

TEST_F(SceneTest, OtherThreadsReachTheMainThreadInOrder) {
    std::vector<int> order;
    std::thread other([&] {
        for (int i = 0; i < 100; ++i)
            Director::get().runOnMain([&order, i, main = std::this_thread::get_id()] {
                EXPECT_NE(main, std::this_thread::get_id());
                order.push_back(i);
            });
    });
    while (order.size() < 100) Run(1);
    other.join();
    EXPECT_TRUE(std::is_sorted(order.begin(), order.end()));
}

TEST_F(SceneTest, TheLoopRunsUntilItsEndAndLeavesNothingBehind) {
    struct App : Application {
        std::string* log;
        bool applicationDidFinishLaunching() override {
            Director::get().replace(Diary::create('a', *log));
            Director::get().running()->once(0, [this] {
                // A repeated state is dropped: true, true, false, false, true and the final false
                // give "away back away back".
                for (bool away : {true, true, false, false, true}) setBackground(away);
                setBackground(false);
                Director::get().end(3);
            });
            return true;
        }
        void applicationDidEnterBackground() override { *log += "away "; }
        void applicationWillEnterForeground() override { *log += "back "; }
    } app;
    app.log = &log;
    EXPECT_EQ(app.run(), 3);
    // The callback comes before a enters, and the frame is still finished after end(3): a enters,
    // then leaves and is deleted without one update.
    EXPECT_EQ(log, "away back away back +a -a da ");
    EXPECT_EQ(Director::get().running(), nullptr);
}

}  // namespace
