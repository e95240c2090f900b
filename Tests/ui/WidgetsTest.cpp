// Toasts, text fields, avatars and the clock.

#include "Services/Pollers.h"
#include "Services/Texts.h"
#include "UI/Avatar.h"
#include "UI/Messages.h"
#include "UI/Parts.h"
#include "UI/Popup.h"
#include "engine/EngineTest.h"

namespace {

// Gives each test an empty layer on the scene. The helpers read texts back from the nodes and push
// keyboard input through SDL's event queue, followed by a frame in which it is handled.
class WidgetsTest : public EngineTest {
protected:
    void SetUp() override {
        EngineTest::SetUp();
        SDL_SetWindowSize(Window(), 180, 320);
        screen = Layer::create();
        scene->add(screen);
    }
    // Looks at direct children only and stops at the first label. An empty string means an empty
    // label or none.
    static std::string TextOf(Node* node) {
        for (Node* child : node->children())
            if (auto* label = dynamic_cast<Label*>(child)) return label->string();
        return "";
    }
    // Plays an input method: first the unfinished text, then the final one, with a frame after
    // each. Returns the final text so that the caller can build up what the field should hold.
    static std::string Composed(const char* first, const char* second) {
        SDL_Event event{};
        for (const auto& [type, text] :
             {std::pair<Uint32, const char*>{SDL_TEXTEDITING, first}, {SDL_TEXTINPUT, second}}) {
            event.type = type;
            std::snprintf(event.text.text, sizeof event.text.text, "%s", text);
            if (type == SDL_TEXTEDITING) std::snprintf(event.edit.text, sizeof event.edit.text, "%s", text);
            SDL_PushEvent(&event);
            Run(1);
        }
        return second;
    }
    static void Key(SDL_Keycode key, int mod = 0) {
        SDL_Event event{};
        event.key.keysym.sym = key;
        event.key.keysym.mod = static_cast<Uint16>(mod);
        for (const Uint32 type : {SDL_KEYDOWN, SDL_KEYUP}) {
            event.type = type;
            SDL_PushEvent(&event);
        }
        Run(1);
    }
    Layer* screen = nullptr;
};

TEST_F(WidgetsTest, AToastStaysUntilItIsReadOrTheNextOneComes) {
    const std::string longer(80, 'x');
    const struct {
        std::function<void()> show;
        std::string text;
        // Until alone has passed, a new toast is dropped; from then until gone, it replaces the
        // old one.
        float alone, gone;  // seconds
    } cases[] = {
        {[&] { Alarm_msg(screen, Txt::None, 3); }, "", 3.6f, 3.6f},
        {[&] { Alarm_msg(screen, Txt::None, -1); }, "", 0.7f, 1.8f},
        {[&] { Alarm_msgByText(screen, longer, 1); }, longer, 2, 7.2f},
    };
    for (const auto& [show, text, alone, gone] : cases) {
        show();
        // At 30 frames a second, the long text is tested after 60 - 2 = 58 frames, when a new
        // toast is still refused. After 156 more, at 214, it is still there, and at 219 it is
        // gone, around the expected 7.2 * 30 = 216.
        Run(static_cast<int>(30 * alone) - 2);
        Alarm_msgByText(screen, "dropped", 9);
        EXPECT_EQ(TextOf(screen), text);
        Run(static_cast<int>(30 * (gone - alone)));
        EXPECT_EQ(screen->children().size(), 2u);
        Run(5);
        EXPECT_TRUE(screen->children().empty());

        show();
        Run(static_cast<int>(30 * alone) + 3);
        Alarm_msgByText(screen, "next", 1);
        EXPECT_EQ(TextOf(screen), "next");
        // A toast consists of two nodes, so a count of 2 shows that the old one did not stay under
        // the new one.
        EXPECT_EQ(screen->children().size(), 2u);
        screen->removeAll();
    }
    // Each layer has its own toast: neither replaces the other, and removing one layer must not
    // disturb the toast that still runs on the screen.
    Layer* other = Layer::create();
    screen->add(other);
    Alarm_msgByText(other, "there", 1);
    Alarm_msgByText(screen, "here", 1);
    EXPECT_EQ(TextOf(other), "there");
    EXPECT_EQ(TextOf(screen), "here");
    other->removeFromParent();
    Run(90);
    EXPECT_TRUE(screen->children().empty());
}

TEST_F(WidgetsTest, AScreenThatComesBackShowsTheCurrentMinute) {
    CGetMachineTime& clock = CGetMachineTime::GetInst();
    clock.Awake(60);
    // The time is hours times 100 plus minutes. The second call finds the clock of the first on
    // the same screen and must bring it up to date.
    for (const auto& [time, text] : {std::pair{1231, "12:31"}, {1232, "12:32"}}) {
        clock.m_nTime = time;
        Time_Battery(screen, 75);
        EXPECT_EQ(TextOf(screen->child(75)), text);
    }
}

class LoginPopup : public UI_PopupWindowBase {
public:
    // Calls autorelease() itself, so the test creates it with a plain new. Get() counts the fields
    // from 0 in the order they are added, whatever their tags.
    LoginPopup() {
        autorelease();
        m_bBackKey = true;
        m_nEnterTag = 4;
        MakeFrame({});
        m_Fields.Add(m_pContentLayer, {.tag = 1, .x = -150, .y = -90, .width = 310, .height = 50});
        m_Fields.Add(m_pContentLayer, {.tag = 2, .x = -150, .y = 5, .width = 310, .height = 50, .secure = true});
    }
    std::string Get(int index) const { return m_Fields.Get(index); }
};

TEST_F(WidgetsTest, TextFieldsOfAPopupAreFilledFromTheKeyboard) {
    std::vector<int> results;
    auto* popup = new LoginPopup;
    popup->showPopup(screen, {.on_result = [&](int result) { results.push_back(result); }});
    Run(15);
    // These points hit the fields at half their height of 50: -90 - 25 = -115 and 5 - 25 = -20.
    const Vec2 first = ToEngine(0, -115), second = ToEngine(0, -20), beside = ToEngine(0, 300);
    Tap(first.x, first.y);
    std::string name;
    for (const auto& [composing, text] :
         {std::pair{"ㅂ", "바둑"}, std::pair{"qi", "棋"}, std::pair{"ご", "碁"}, std::pair{"", "Go"}})
        name += Composed(composing, text);
    EXPECT_EQ(popup->Get(0), name);
    // Each key removes a whole character, not a byte: "o", "G" and then "碁", which has three bytes
    // in UTF-8.
    Key(SDLK_BACKSPACE);
    Key(SDLK_BACKSPACE);
    Key(SDLK_BACKSPACE);
    EXPECT_EQ(popup->Get(0), "바둑棋");
    // The line break at the end must not get into the field.
    SDL_SetClipboardText("小猫\n");
    Key(SDLK_v, KMOD_LCTRL);
    EXPECT_EQ(popup->Get(0), "바둑棋小猫");

    Key(SDLK_TAB);  // round to the first field again
    Key(SDLK_TAB);
    Key(SDLK_RETURN);  // to the next field
    Composed("", "secret");
    Tap(beside.x, beside.y);  // the keyboard goes away
    EXPECT_EQ(TextField::current(), nullptr);
    Composed("", "lost");
    EXPECT_EQ(popup->Get(1), "secret");

    Tap(second.x, second.y);
    // In the last field Return has no next one to go to and reports m_nEnterTag, 4. The popup
    // stays open.
    Key(SDLK_RETURN);
    EXPECT_EQ(results, std::vector{4});
    Tap(second.x, second.y);
    Key(SDLK_ESCAPE);  // leaves the field, not the popup
    EXPECT_EQ(TextField::current(), nullptr);
    EXPECT_FALSE(popup->closing());
    Tap(first.x, first.y);
    // The field keeps its place while a message covers it: what is typed meanwhile is lost, and
    // "!" arrives without a new tap.
    Show_Message(screen, {.text = "in between", .tag = 5});
    Composed("", "lost");
    Close_Popup(screen, 5);
    Composed("", "!");
    EXPECT_EQ(popup->Get(0), "바둑棋小猫!");
    popup->closePopup();
    EXPECT_EQ(TextField::current(), nullptr);
    // A popup that is closing must not give the keyboard to its fields again.
    Tap(first.x, first.y);
    EXPECT_EQ(TextField::current(), nullptr);
}

// A part without a picture is left out silently, so every choice of the editor is counted here.
TEST_F(WidgetsTest, EveryAvatarIsWhole) {
    const auto parts = [&](const AvatarSpec& spec) { return Make_Avatar(spec)->children().size(); };
    const auto face = [](int8_t kind, int part, int value) {
        S_AVATAR_INFO avatar{kind, 0, 0, 0, 0, 0, 0, 0};
        // Treats the struct as eight bytes in a row, so part 0 is the kind and overwrites the one
        // set above.
        reinterpret_cast<int8_t*>(&avatar)[part] = static_cast<int8_t>(value);
        return avatar;
    };
    // The number of choices for each part. Part 0 counts on from the kind, 10 to 19 or 20 to 29;
    // the others start at 0. That makes 83 avatars for each kind.
    const int choices[] = {10, 13, 8, 13, 13, 8, 9, 9};
    for (const int8_t kind : {10, 20})
        for (int part = 0; part < 8; ++part)
            for (int choice = 0; choice < choices[part]; ++choice) {
                const bool adds = part > 5 && choice > 0;  // a mark or an accessory is one more picture
                EXPECT_EQ(parts({.avatar = face(kind, part, part ? choice : kind + choice)}), 6u + adds)
                    << int{kind} << " " << part << " " << choice;
            }
    for (int animal = 1; animal <= 12; ++animal) EXPECT_EQ(parts({.animal = animal}), 2u) << animal;

    // Values just outside the ranges. One of them is enough to lose the whole face: 2 pictures are
    // left, not 5.
    for (const auto& [part, value] : {std::pair{0, 9}, {0, 30}, {1, 13}, {1, -1}, {7, 9}})
        EXPECT_EQ(parts({.avatar = face(20, part, value), .background = 0}), 2u) << part << " " << value;
    EXPECT_EQ(parts({.avatar = {10, 1, 1, 1, 1, 1, 1, 1}, .up_to = 4}), 3u) << "skin, hair and eyes";
}

}  // namespace
