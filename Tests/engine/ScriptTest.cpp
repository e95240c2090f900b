/*
 * Plays short scripts against a scene with labels that are seen, hidden, off the screen, faded out
 * or late, and compares the exit status and what was written to stderr. Each case builds the
 * scene, runs the whole application loop until the script ends it, and gets a fresh scene for the
 * next case.
 */
#include "EngineTest.h"

namespace {

class ScriptTest : public EngineTest {
protected:
    // Plays a script, and returns the app's exit status: 99 if the script has not ended after three seconds.
    int Play(const std::string& text) {
        Files::Write(Path("script"), text);
        EXPECT_TRUE(Script::Load(Path("script")));
        // Must be set before the loop starts; without it a script that hangs would hang the test.
        scene->once(3, [] { Director::get().end(99); });
        const int status = Director::get().run();
        // The loop leaves no running scene behind, so the next case needs a new one.
        scene = Show();
        return status;
    }
    void Write(const std::string& text, float y, int z = 0) {
        Label* label = Label::create(text, 24);
        label->setTextColor({0, 0, 0});
        label->setPos(360, y);
        scene->add(label, z);
    }
};

TEST_F(ScriptTest, SeesWhatAUserSees) {
    // Status 0 means the script reached quit, 1 that a line failed: a text nobody can see, a wait
    // that ran out, an unknown command or a missing argument.
    const struct {
        const char* script;
        int status;
    } cases[] = {
        {"expect text \"Match\"\nquit", 0},
        {"expect text Match\nquit", 0},
        {"# nothing\n\n  expect notext \"Shop\"\nquit", 0},
        {"expect text \"Shop\"\nquit", 1},
        {"expect text \"Secret\"\nquit", 1},
        {"expect text \"Elsewhere\"\nquit", 1},
        {"expect text \"Faded\"\nquit", 1},
        {"until text \"Later\" timeout 2\nquit", 0},
        {"until text \"Never\" timeout 0.2\nquit", 1},
        {"until tag 7 timeout 1\nquit", 0},
        {"until tag 8 timeout 0.1\nquit", 1},
        {"taptext \"Shop\"\nquit", 1},
        {"type nobody listens\nquit", 1},
        {"jump\nquit", 1},
        {"tap 5\nquit", 1},
        {"twice 4\nexpect twice 4\nquit", 0},
        {"expect twice 5\nquit", 1},
    };
    // One function serves both as the command "twice 4" and as the condition "expect twice 4".
    Script::AddCommand("twice", [](const std::string& rest) { return rest == "4"; });
    for (const auto& c : cases) {
        Write("Match", 640);
        Write("Secret", 600);
        scene->children().back()->setVisible(false);
        Write("Elsewhere", -200);
        Write("Faded", 500);
        scene->children().back()->setOpacity(0);
        scene->children().back()->setTag(7);
        scene->children()[1]->setTag(7);
        scene->once(0.1f, [this] { Write("Later", 700); });
        testing::internal::CaptureStderr();
        EXPECT_EQ(Play(c.script), c.status) << c.script;
        const std::string said = testing::internal::GetCapturedStderr();
        // Both sides are compared as truths, so a script that succeeds must not report a failure
        // either.
        EXPECT_EQ(said.find(" failed: ") != said.npos, c.status == 1) << said;
        EXPECT_EQ(said.find("Label") != said.npos, c.status == 1) << "a dump goes with it";
    }
    EXPECT_FALSE(Script::Load(Path("missing")));
}

}  // namespace
