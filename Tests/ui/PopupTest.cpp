/*
 * Checks how popups share touches, back keys and answers with the screen beneath them. The fixture
 * puts a counting layer on the scene, and the tests compare its counters with the results that
 * popups report. Several tests walk through the table from Dialogs(), which holds the expected
 * answers. Run() lets frames pass: 12 are enough for a popup to open and 15 for it to shrink away,
 * and the checks rely on these numbers. The dialogs of the table carry tag 5, by which they are
 * found and closed.
 */
#include "UI/MultiPopup.h"
#include "UI/Popup.h"

#include "UI/Confirm.h"
#include "UI/Messages.h"
#include "engine/EngineTest.h"

namespace {

// A screen that counts the touches and back keys that reach it, and popups that report to it.
class PopupTest : public EngineTest {
protected:
    void SetUp() override {
        EngineTest::SetUp();
        SDL_SetWindowSize(Window(), 180, 320);  // small and fast: hundreds of dialogs are drawn
        screen = Layer::create();
        scene->add(screen);
        TouchListener* touch = TouchListener::create();
        touch->swallow = true;
        // Counts the touch and accepts it in one step, as the count is above 0 after the
        // increment.
        touch->began = [this](Touch*, Event*) { return ++touches > 0; };
        Events::get().add(touch, screen);
        KeyListener* keys = KeyListener::create();
        // A key that a popup has taken adds 0, another one adds 1, so back_keys holds just those
        // left to the screen.
        keys->released = [this](EventKeyboard::KeyCode, Event*) { back_keys += !UI_PopupWindowBase::TookBackKey(); };
        Events::get().add(keys, screen);
    }
    std::function<void(int)> Report() {
        return [this](int result) { results.push_back(result); };
    }
    // Leaves the list empty, so the next Take() shows only what was reported since this one.
    std::vector<int> Take() { return std::exchange(results, {}); }
    static void Back() { Events::get().key(EventKeyboard::KeyCode::kBack); }

    // Goes on below a button that it has found, and appends in the order of the tree without
    // clearing the list first.
    static void Buttons(Node* node, std::vector<Button*>& found) {
        if (auto* button = dynamic_cast<Button*>(node)) found.push_back(button);
        for (Node* child : node->children()) Buttons(child, found);
    }
    // Where the buttons of the popup on top stand, from left to right
    std::vector<Vec2> Places() {
        std::vector<Button*> buttons;
        // With no popup open, TopLayer() gives the screen itself and the list stays empty. Whoever
        // takes Places()[0] must know that a dialog with a button is on top.
        if (Node* top = TopLayer(screen); top != screen) Buttons(top, buttons);
        std::vector<Vec2> places;
        for (Button* button : buttons) places.push_back(button->toWorld({button->size().w / 2, button->size().h / 2}));
        // The order in the tree need not be the order on the screen. Sorted by x, places[i]
        // belongs to Dialog::buttons[i].
        std::sort(places.begin(), places.end(), [](Vec2 a, Vec2 b) { return a.x < b.x; });
        return places;
    }
    static void Press(Vec2 place) { Tap(place.x, place.y); }

    Layer* screen = nullptr;
    int touches = 0, back_keys = 0;
    std::vector<int> results;
};

using Results = std::vector<int>;

// The results of a dialog's buttons from left to right, and what the back key gives
struct Dialog {
    std::string name;
    std::function<void(Node* owner, std::function<void(int)>)> show;
    Results buttons, back;
    bool stays = false;  // after a press on its first button, until its owner closes it
};

std::vector<Dialog> Dialogs() {
    // The position in this table is the kind, counted from 1: the third entry, {3, 31}, is kind 3
    // with answer 3 on the left and 31 on the right. Kinds 23 and 24 have no buttons. An entry put
    // in the middle would shift the kinds after it.
    const std::vector<Results> confirms = {{4},     {12, 3}, {3, 31},  {3, 32},  {34, 3},  {8, 3},   {35, 3},  {37, 3},
                                           {38, 3}, {47},    {39, 40}, {41, 42}, {43, 44}, {45, 42}, {46, 59}, {48, 59},
                                           {49, 3}, {50, 3}, {51, 3},  {52, 53}, {54, 3},  {55, 3},  {},       {},
                                           {30, 3}, {22, 3}, {23, 3},  {33, 3},  {16, 17}, {36, 3},  {11, 3},  {29, 3},
                                           {56, 3}, {4, 57}, {58, 3},  {3}};
    std::vector<Dialog> all;
    int kind = 0;
    for (const Results& buttons : confirms) {
        ++kind;
        // The back key gives 3 for each kind, even where no button does, as with {4} or {39, 40}.
        // Only kind 6 stays open after its first button.
        all.push_back({"confirm " + std::to_string(kind),
                       [kind](Node* owner, std::function<void(int)> report) {
                           Show_Confirm(
                               owner,
                               {.kind = Confirm{kind}, .text = "text", .tag = 5, .on_result = [report](Answer answer) {
                                    report(static_cast<int>(answer));
                                }});
                       },
                       buttons,
                       {3},
                       kind == 6});
    }
    all.push_back({"message",
                   [](Node* owner, std::function<void(int)> report) {
                       Show_Message(owner, {.text = "text",
                                            .buttons = {{Txt::Ok, 4}, {Txt::Cancel, 3}},
                                            .tag = 5,
                                            .on_result = std::move(report)});
                   },
                   {4, 3},
                   {3}});
    all.push_back({"message with one button",
                   [](Node* owner, std::function<void(int)> report) {
                       // Without a list of buttons the message has a single one, which answers 3.
                       Show_Message(owner, {.text = "text", .tag = 5, .on_result = std::move(report)});
                   },
                   {3},
                   {3}});
    return all;
}

TEST_F(PopupTest, EveryButtonAnswersOnceAndClosesItsDialog) {
    for (const Dialog& dialog : Dialogs()) {
        SCOPED_TRACE(dialog.name);
        // One answer ends a dialog, so it is shown anew for each button. Dialogs without buttons
        // skip this loop.
        for (std::size_t i = 0; i < dialog.buttons.size(); ++i) {
            dialog.show(screen, Report());
            Run(12);
            const std::vector<Vec2> places = Places();
            ASSERT_EQ(places.size(), dialog.buttons.size());
            touches = 0;
            Press({20, 20});  // beside it
            EXPECT_EQ(touches, 0);
            // Twice on the same button, then once on each of them: only the very first press may
            // give a result. A dialog that stays open is spared the second round.
            Press(places[i]);
            Press(places[i]);
            const bool stays = dialog.stays && i == 0;
            if (!stays)
                for (const Vec2 place : places) Press(place);
            EXPECT_EQ(Take(), Results{dialog.buttons[i]});
            // A closing dialog can no longer be found by its tag, although it is still on the
            // screen while it shrinks.
            EXPECT_EQ(Find_Popup(screen, 5) != nullptr, stays);
            Run(3);
            if (!stays)
                for (const Vec2 place : places) Press(place);  // while it shrinks
            EXPECT_EQ(touches, 0);                             // no double click gets through
            // Away from its buttons, a shrinking dialog lets the touch through to the screen; one
            // that stays open still holds it back.
            Press({20, 20});
            EXPECT_EQ(touches, stays ? 0 : 1);
            // By now only a dialog that stays is left to close. Closing it from outside must not
            // count as an answer.
            Close_Popup(screen, 5);
            Run(15);
            EXPECT_EQ(Take(), Results{});
            EXPECT_TRUE(screen->children().empty());
        }
    }
}

TEST_F(PopupTest, ADoubleClickThatClosesADialogEndsThere) {
    // Uses SDL events because they carry the number of clicks. Engine places span 720 by 1280 with
    // y upward, window pixels have y downward: in a window of 180 by 320, {360, 570} becomes x =
    // 360 * 180 / 720 = 90 and y = 710 * 320 / 1280 = 177.
    const auto click = [](Vec2 at, int clicks) {
        int w = 0, h = 0;
        SDL_GetWindowSize(Window(), &w, &h);
        for (const Uint32 type : {SDL_MOUSEBUTTONDOWN, SDL_MOUSEBUTTONUP}) {
            SDL_Event event{};
            event.type = type;
            event.button.button = SDL_BUTTON_LEFT;
            event.button.clicks = static_cast<Uint8>(clicks);
            event.button.x = static_cast<int>(at.x * w / 720);
            event.button.y = static_cast<int>((1280 - at.y) * h / 1280);
            SDL_PushEvent(&event);
        }
        Run(1);
    };
    const std::pair<const char*, std::function<void()>> dialogs[] = {
        {"popup", [&] { Show_Message(screen, {.text = "text"}); }},
        {"message box", [] { Director::get().messageBox("text", "title"); }}};
    for (const auto& [name, show] : dialogs) {
        SCOPED_TRACE(name);
        show();
        Run(12);
        touches = 0;
        // The message box is not a layer on the screen, so Places() would find nothing and a fixed
        // place has to do.
        const Vec2 button = TopLayer(screen) != screen ? Places()[0] : Vec2{360, 570};
        click(button, 1);
        Run(15);
        // After 15 frames the dialog itself no longer covers the place, but clicks 2 and 3
        // continue the one that closed it and must be dropped. A count that starts again at 1
        // reaches the screen with both its clicks.
        click(button, 2);
        click(button, 3);
        EXPECT_EQ(touches, 0);
        click(button, 1);
        click(button, 2);
        EXPECT_EQ(touches, 2);
    }
}

TEST_F(PopupTest, TheBackKeyReachesEitherThePopupOrTheScreen) {
    for (const Dialog& dialog : Dialogs()) {
        SCOPED_TRACE(dialog.name);
        back_keys = 0;
        dialog.show(screen, Report());
        Run(5);
        Back();  // too early for the popup
        EXPECT_EQ(back_keys, 1);
        EXPECT_EQ(Take(), Results{});
        Run(10);
        Back();
        Run(1);
        EXPECT_EQ(Take(), dialog.back);
        // The key that the popup took leaves the count at 1. The next one comes while it closes,
        // goes to the screen and makes it 2.
        EXPECT_EQ(back_keys, dialog.back.empty() ? 2 : 1);
        Back();  // while it closes
        EXPECT_EQ(Take(), Results{});
        EXPECT_EQ(back_keys, dialog.back.empty() ? 3 : 2);
        Close_Popup(screen, 5);
        Run(15);
        EXPECT_TRUE(screen->children().empty());
    }
}

TEST_F(PopupTest, TheBackKeyDoesWhatTheCrossDoes) {
    struct Window : UI_PopupWindowBase {
        Window(int close, bool leaves) {
            m_nCloseTag = close;
            m_bLeavesBackKey = leaves;
            MakeFrame({});
        }
        void Disable() { Set_ButtonState(m_pContentLayer, m_nCloseTag, ButtonState::Off); }
    };
    // The back key reports the close tag, be it 3 or 1. It reports nothing if that button is off
    // or if the popup leaves the key to others.
    const struct {
        int close;
        bool leaves, enabled;
        Results reported;
    } cases[] = {{3, false, true, {3}}, {1, false, true, {1}}, {3, false, false, {}}, {3, true, true, {}}};
    for (const auto& one : cases) {
        auto* window = Autoreleased(new Window(one.close, one.leaves));
        if (!one.enabled) window->Disable();
        window->showPopup(screen, {.tag = 5, .on_result = Report()});
        Run(12);
        Back();
        EXPECT_EQ(Take(), one.reported);
        Close_Popup(screen, 5);
        Run(15);
    }
}

TEST_F(PopupTest, TheUpperOfTwoDialogsGetsTouchesAndKeys) {
    for (const Dialog& dialog : Dialogs()) {
        SCOPED_TRACE(dialog.name);
        // The lower dialog has a single button that answers 47. Getting just that number at the
        // end proves that nothing meant for the upper one reached it.
        Show_Confirm(screen, {.kind = Confirm::BlackHasWon, .tag = 4, .on_result = [this](Answer answer) {
                                  Report()(static_cast<int>(answer));
                              }});
        dialog.show(screen, Report());
        Run(12);
        Back();
        Run(15);
        EXPECT_EQ(Take(), dialog.back);
        EXPECT_NE(Find_Popup(screen, 4), nullptr);
        // Once the back key has closed the dialog, it comes again with the lower dialog as its
        // owner, so both kinds of owner are tried.
        if (!Find_Popup(screen, 5)) dialog.show(Find_Popup(screen, 4), Report());
        Run(12);
        if (!dialog.buttons.empty()) {
            Press(Places()[0]);
            EXPECT_EQ(Take(), Results{dialog.buttons[0]});
        }
        // The owner may be the lower dialog or the screen, depending on the step above, so both
        // are asked.
        Close_Popup(Find_Popup(screen, 4), 5);
        Close_Popup(screen, 5);
        Run(15);
        Press(Places()[0]);
        EXPECT_EQ(Take(), Results{47});
        Run(15);
        EXPECT_TRUE(screen->children().empty());
    }
}

TEST_F(PopupTest, AnAnswerOpensTheNextDialogOnTheOneThatCloses) {
    for (const Dialog& dialog : Dialogs()) {
        SCOPED_TRACE(dialog.name);
        // The callback needs the pointer that Show_Confirm() has yet to return. It captures the
        // variable by reference and reads it only at the press, when it is set.
        CUI_ConfirmPopup* first = nullptr;
        first =
            Show_Confirm(screen, {.kind = Confirm::Resign, .on_result = [&](Answer) { dialog.show(first, Report()); }});
        Run(12);
        Press(Places()[0]);
        Run(20);
        // The owner was already closing when this dialog was shown on it. The dialog must outlast
        // it and be found at the screen.
        ASSERT_NE(Find_Popup(screen, 5), nullptr);
        if (!dialog.buttons.empty()) Press(Places()[0]);
        // Takes one element or none, as !empty() counts as 1 or 0: {12, 3} gives {12}, and an
        // empty list stays empty.
        EXPECT_EQ(Take(), Results(dialog.buttons.begin(), dialog.buttons.begin() + !dialog.buttons.empty()));
        Close_Popup(screen, 5);
        Run(15);
        EXPECT_TRUE(screen->children().empty());
    }
}

TEST_F(PopupTest, DialogsCloseWithTheirOwner) {
    for (const Dialog& dialog : Dialogs()) {
        SCOPED_TRACE(dialog.name);
        Layer* owner = Layer::create();
        screen->add(owner);
        dialog.show(owner, Report());
        Run(12);
        // Noted while the dialog is open, because Places() finds nothing once the owner is gone.
        // The second half uses them again.
        const std::vector<Vec2> places = Places();
        owner->removeFromParent();
        for (const Vec2 place : places) Press(place);
        Back();
        Run(15);
        EXPECT_EQ(Take(), Results{});
        EXPECT_EQ(TopLayer(screen), screen);

        // The answer itself takes the owner away.
        owner = Layer::create();
        screen->add(owner);
        // The owner goes away inside the dialog's own callback, which has to survive that. Later
        // presses find no dialog, so a single result remains.
        dialog.show(owner, [&](int result) {
            results.push_back(result);
            owner->removeFromParent();
        });
        Run(12);
        for (const Vec2 place : places) Press(place);
        Run(15);
        EXPECT_EQ(Take().size(), dialog.buttons.empty() ? 0u : 1u);
        screen->removeAll();
    }
}

TEST_F(PopupTest, AMessageCountsDown) {
    constexpr int kTag = 7;
    struct Message : CUI_MultiPopup {
        Message() : CUI_MultiPopup({}) {}
        using CUI_MultiPopup::m_pContentLayer;
    };
    auto* popup = Autoreleased(new Message);
    popup->Set_AddMent({.text = "9", .tag = kTag});
    popup->Set_AddSprite({.file = "popup/button_x1.webp", .tag = kTag + 1});
    // The three tags belong to a label, a sprite and no child at all. Only the label can take the
    // text, from "9" to "7"; the other two calls must do no harm.
    for (const int tag : {kTag, kTag + 1, kTag + 2}) popup->UpdateTimer(std::to_string(tag), tag);
    EXPECT_EQ(static_cast<Label*>(popup->m_pContentLayer->child(kTag))->string(), "7");
}

}  // namespace
