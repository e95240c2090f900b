// Widgets, motions, plain popups.

#include "Spare/Services/PlainNotice.h"
#include "Spare/Services/TextTools.h"
#include "Spare/UI/ChatList.h"
#include "Spare/UI/Motions.h"
#include "Spare/UI/Widgets.h"
#include "Spare/UI/YesNo.h"
#include "engine/EngineTest.h"

namespace {

constexpr int kTag = 7;
const char* const kPicture = "popup/button_x1.webp";

// Loads English, since some texts are checked by their content, and adds an empty layer whose
// children can be counted.
class Stock : public EngineTest {
protected:
    void SetUp() override {
        EngineTest::SetUp();
        Load_Language(ENGLISH);
        scene->add(screen = Layer::create());
    }
    // Runs whole frames at 30 to the second, so Pause(0.5f) is 15 frames and a fraction of a frame
    // is dropped.
    static void Pause(float seconds) {
        for (int i = 0; i < static_cast<int>(30 * seconds); ++i) Director::get().frame(false);
    }
    static void Press(float x, float y) { Tap(ToEngine(x, y).x, ToEngine(x, y).y); }
    Sprite* Dot() { return Make_Sprite(screen, {.file = kPicture}); }
    Layer* screen = nullptr;
};

TEST_F(Stock, NumbersAreAlignedLeftCentredOrRight) {
    const struct {
        int value;
        Align align;
        float width;
        std::vector<float> centres;
    } cases[] = {{0, Align::Center, 0, {0}},
                 {305, Align::Left, 0, {12, 36, 60}},
                 {-42, Align::Center, 30, {-15, 15}},
                 {10, Align::Right, 20, {-30, -10}}};
    // Without a width the digits stand 24 apart, so 305 from the left has centres 12, 36 and 60.
    // With a width of 20, a right-aligned 10 ends at the origin: -30 and -10. The minus sign of
    // -42 gets no picture.
    for (const auto& [value, align, width, centres] : cases) {
        Node* strip = Make_NumSprite(
            screen, {.value = value, .prefix = "popup/shop/goldnum", .align = align, .digit_width = width});
        ASSERT_TRUE(strip);
        std::vector<float> found;
        for (const Node* digit : strip->children()) found.push_back(digit->pos().x);
        EXPECT_EQ(found, centres) << value;
        EXPECT_TRUE(strip->children().back()->describe().ends_with(std::to_string(std::abs(value) % 10) + ".webp"));
        RemoveNode(strip);
    }
    // What cannot be made gives null and must leave no half-built node on the parent, which the
    // empty layer below confirms.
    EXPECT_FALSE(Make_NumSprite(screen, {.prefix = "none"}) ||
                 Make_Sprite_FrameName(screen, {.file = "lobby/notice_bg.webp"}));
    EXPECT_TRUE(screen->children().empty());
}

TEST_F(Stock, EveryKindOfButtonTellsItsTagAndTogglesGoRound) {
    std::vector<int> told;
    const auto tell = [&](int tag) { told.push_back(tag); };
    Make_TextButton(screen, {.text = "Go", .on_click = tell, .y = -200, .tag = 1});
    Make_Toggle_Text(screen, {.text = "Off", .on_click = tell, .y = -100, .tag = 2}, "On");
    Make_ToggleSprite(screen, {.file = kPicture, .on_click = tell, .tag = 3}, kPicture);
    Make_Button(screen, {.file = kPicture, .on_click = tell, .y = 100, .tag = 4, .pressed = kPicture});
    Set_ButtonLooks(screen, 4, Node::kLookGrey, Node::kLookDark);
    Make_NewButtonTouch(screen, {.file = kPicture, .y = 200, .tag = 5}, [&](int tag, auto) { tell(tag); });
    // One press on the touch button reports twice, hence the two 5s, while the second 3 comes from
    // pressing that toggle again. Tag 4 still answers after its looks were changed.
    for (const float y : {-200, -100, 0, 0, 100, 200}) Press(0, y);
    EXPECT_EQ(told, (std::vector{1, 2, 3, 3, 4, 5, 5}));
    EXPECT_EQ(std::pair(Get_ToogleIdx(screen, 2), Get_ToogleIdx(screen, 3)), std::pair(1, 0));
    EXPECT_TRUE(Change_ToogleIdx(screen, 3, 1));
    EXPECT_FALSE(Change_ToogleIdx(screen, 3, 2) || Change_ToogleIdx(screen, 1, 0) || Change_ToogleIdx(screen, 9, 0));
    EXPECT_FALSE(Make_ToggleSprite(screen, {.file = kPicture}, "none.webp"));
}

TEST_F(Stock, APlainNodeSwallowsTouchesUntilItsListenersGo) {
    std::string heard;
    Make_Button(screen, {.file = kPicture, .on_click = [&](int) { heard += "button "; }});
    Node* cover = Dot();
    // Returning true from began claims the touch, so the button underneath stays silent while the
    // cover listens.
    AddTouchEvent(cover, {.began = [](auto, auto) { return true; }, .ended = [&](auto, auto) { heard += "cover "; }});
    AddKeyEvent(cover, [&](auto, auto) { heard += "key "; });
    for (int turn = 0; turn < 2; ++turn) {
        Press(0, 0);
        Events::get().key(EventKeyboard::KeyCode::kBack);
        // Takes away the key listener as well, which is why the second turn adds nothing but
        // "button ".
        RemoveTouchEvent(false, cover);
    }
    EXPECT_EQ(heard, "cover key button ");
}

TEST_F(Stock, ANodeLeavesWithAllItsEffectsOrStays) {
    using Leave = LeaveSpec;
    const struct {
        int effects;
        float scale;
        int opacity;
        float y;
    } cases[] = {{0, 1, 255, 0},
                 {Leave::kShrink | Leave::kFade, 0.5f, 0, 0},
                 {Leave::kRise, 1, 255, -50},
                 {Leave::kSink | Leave::kFade, 1, 0, 50}};
    for (const auto& [effects, scale, opacity, y] : cases) {
        // Keep holds the node after the screen lets it go, so its final scale, opacity and place
        // can still be read.
        const Keep<Node> node = Dot();
        Action_DeleteNode(node, {.effects = effects, .seconds = 0.5f, .delay = 0.5f, .tag = kTag, .scale = 0.5f});
        // Delay and effect end at 1.0 s, between the looks at 0.9 s and 1.2 s. Without effects the
        // node stays.
        Pause(0.9f);
        EXPECT_TRUE(screen->child(kTag));
        Pause(0.3f);
        EXPECT_EQ(screen->child(kTag) != nullptr, effects == 0);
        EXPECT_NEAR(node->scale(), scale, 0.01);
        EXPECT_EQ(node->opacity(), opacity);
        EXPECT_NEAR(ToLayout(node->pos()).y, y, 0.01);
        // The node without effects still carries kTag and would be found in the next case.
        screen->removeAll();
    }
}

TEST_F(Stock, MotionsEndWhereTheyShouldAndEndlessOnesDoNotDrift) {
    Node *moved = Dot(), *floating = Dot();
    Set_NodePosition(floating, 0, 100, Origin::Center);
    Action_MoveTo(moved, 30, 40, 0.5f);
    Action_FadeIn(moved, 0.5f, 100);
    Action_ButtonClick(moved);
    Action_RepeatAirMotion(floating, 30, 1);
    Action_RepeatScaleMotion(floating, 1, 2, 1);
    Alarm_Arrow(screen, 0, 0, 0.5f);
    Alarm_Arrow(screen, 0, 0, 60);
    // Four nodes began. One arrow is gone by 3.8 s and the other by 21 s, in spite of its 60.
    Pause(3.8f);
    EXPECT_EQ(screen->children().size(), 3u);
    Pause(17.2f);
    EXPECT_EQ(screen->children().size(), 2u);
    EXPECT_EQ(std::tuple(moved->opacity(), moved->scale()), std::tuple(100, 1.f));
    EXPECT_NEAR(ToLayout(moved->pos()).y, 40, 0.01);
    // After 21 strokes of one second both endless motions stand at their far end: 30 above -100,
    // and at scale 2. A small error in each stroke would have added up by now.
    EXPECT_NEAR(ToLayout(floating->pos()).y, -130, 3);
    EXPECT_NEAR(floating->scale(), 2, 0.05);
}

TEST_F(Stock, ASceneThatFadesAwayDoesNothingMore) {
    bool late = false;
    // Due at 0.2 s, within the fade of 0.5 s, so it would fire if the leaving scene still ran its
    // timers.
    scene->once(0.2f, [&] { late = true; });
    Scene* next = Scene::create();
    Replace_Scene(next, 0.5f, true);
    Pause(1);
    EXPECT_TRUE(Director::get().running() == next && !late);
}

TEST_F(Stock, YesAndNoAreAnsweredOnceTheyHaveSlidIn) {
    const std::pair<YesNoSpec::Buttons, const char*> cases[] = {
        {YesNoSpec::kYesAndNo, "ynn"}, {YesNoSpec::kOk, "yn"}, {YesNoSpec::kNone, "n"}};
    for (const auto& [buttons, answers] : cases) {
        std::string heard;
        CPopup_YesNo::Make_Popup(
            screen, {.tag = kTag, .on_yes = [&] { heard += 'y'; }, .on_no = [&] { heard += 'n'; }, .buttons = buttons});
        // Comes while the popup is still sliding in, so it must not add an 'n'.
        Press(210, -147);
        Pause(0.6f);
        // Tries the places of the buttons. The popup stays after an answer, so a single one can
        // give "ynn": yes, no, and then the corner.
        for (const float x : {-120, 0, 120}) Press(x, 120);
        Press(210, -147);
        EXPECT_EQ(heard, answers);
        screen->removeChild(kTag);
    }
}

TEST_F(Stock, AFullChatListMovesUp) {
    CChatListView chat;
    const auto shown = [&] {
        std::string all;
        for (Node* list : screen->children())
            for (int tag = 50; Node* line = list->child(tag); ++tag) all += static_cast<Label*>(line)->string() + "|";
        return all;
    };
    chat.Create(screen, {.tag = 50, .count = 3, .width = 300});
    for (const char* line : {"a", "b", "c", "d"}) chat.PushText(line);
    EXPECT_EQ(shown(), "b|c|d|");
    chat.PushText("e", Rgb{255, 0, 0}, 0.05f);
    // The delays run one after another: these 0.05 s start once "e" is on the screen, not when "f"
    // is pushed.
    chat.PushText("f", {}, 0.05f);
    chat.Update();
    Clock::Sleep(0.06);
    chat.Update();
    chat.Update();
    EXPECT_EQ(shown(), "c|d|e|") << "the second one waits from here";
    Clock::Sleep(0.06);
    chat.Update();
    EXPECT_EQ(shown(), "d|e|f|");
    // "e" came in on the last row, tag 52, and moved up to 51 together with its colour.
    EXPECT_EQ(static_cast<Label*>(screen->children()[0]->child(51))->textColor(), Rgba(255, 0, 0));

    screen->removeAll();
    chat.Create(screen, {.tag = 50, .count = 3, .width = 300, .restore = true});
    EXPECT_EQ(shown(), "d|e|f|");
    // Forgets the kept lines too. A text pushed before the next Create is not kept either, so
    // three empty rows come back.
    chat.Clear(true);
    chat.PushText("nowhere");
    screen->removeAll();
    chat.Create(screen, {.tag = 50, .count = 3, .width = 300, .restore = true});
    EXPECT_EQ(shown(), "|||");
}

TEST_F(Stock, KeptLinesOfAChatShowOnlyWhenAskedFor) {
    CChatListView chat;
    chat.Create(screen, {.tag = kTag, .count = 2, .width = 300});
    for (const char* line : {"a", "b", "c"}) chat.Add_Backup(line);
    const auto* top = static_cast<Label*>(screen->children()[0]->child(kTag));
    EXPECT_EQ(top->string(), "");
    // Fills the rows with the last lines kept: of three lines in two rows, "a" falls out.
    chat.RestoreViewList();
    EXPECT_EQ(top->string(), "b");
}

TEST_F(Stock, ThePlainNoticeIsShownOnceAfterItHasArrived) {
    CPlainNotice notice;
    const auto shows = [&] {
        scene = Show();
        notice.Notice_MsgBox();
        // A box takes the input away from the scene. The back key then closes it, so the next call
        // starts without one.
        const bool box = Director::get().inputRoot() != scene;
        Events::get().key(EventKeyboard::KeyCode::kBack);
        Pause(0.2f);
        return box;
    };
    // An empty text shows nothing and does not use up the single showing.
    EXPECT_FALSE(shows());
    notice.text = "Welcome";
    EXPECT_TRUE(shows());
    EXPECT_FALSE(shows());
}

TEST_F(Stock, ATextGivesTheNumberThatItBeginsWith) {
    EXPECT_TRUE(Is_Data(TextKey(Txt::Ok)) && !Is_Data("none"));
    EXPECT_EQ(Get_DataInt(TextKey(Txt::Ok)) + Get_DataInt("none"), 0);
    EXPECT_EQ(Get_DataInt(TextKey(Txt::TwoStronger)), 2) << Text(Txt::TwoStronger);
}

}  // namespace
