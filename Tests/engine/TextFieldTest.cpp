/*
 * Feeds a text field the events SDL sends for typing, composing, shortcuts and pasting, and checks
 * its text, its caret and who has the keyboard. Most events go straight to the static handler,
 * whose result tells whether a field took the event; the escape test sends them through SDL's
 * queue instead, to see what is left for other listeners. The field is attached before each test,
 * since typing needs one that is.
 */
#include "EngineTest.h"

namespace {

class TextFieldTest : public EngineTest {
protected:
    void SetUp() override {
        EngineTest::SetUp();
        field = Make("name");
        field->attach();
    }
    TextField* Make(const std::string& hint) {
        TextField* made = TextField::create(hint, {200, 40}, TextAlign::Left, 24);
        made->setPos(360, 640);
        scene->add(made);
        return made;
    }
    static bool Send(Uint32 type, const char* text) {
        SDL_Event event{};
        event.type = type;
        std::snprintf(event.text.text, sizeof event.text.text, "%s", text);
        // Composed text is read from another member of the event union, so it is written there as
        // well.
        if (type == SDL_TEXTEDITING) std::snprintf(event.edit.text, sizeof event.edit.text, "%s", text);
        return TextField::handle(event);
    }
    static bool Key(SDL_Keycode key, int mod = 0, Uint32 type = SDL_KEYDOWN) {
        SDL_Event event{};
        event.type = type;
        event.key.keysym.sym = key;
        event.key.keysym.mod = static_cast<Uint16>(mod);
        return TextField::handle(event);
    }
    TextField* field = nullptr;
};

// The text being composed already counts as part of the string and is reported as a change.
TEST_F(TextFieldTest, TakesWhatAnInputMethodComposes) {
    std::string heard;
    field->onChanged = [&] { heard = field->string(); };
    Send(SDL_TEXTEDITING, "ㅂ");
    Send(SDL_TEXTEDITING, "바");
    EXPECT_EQ(heard, "바");
    EXPECT_EQ(field->string(), "바");  // an OK button may read it now
    EXPECT_TRUE(Key(SDLK_BACKSPACE));  // belongs to the composition
    EXPECT_TRUE(Key(SDLK_RETURN));
    EXPECT_TRUE(field->attached());
    // An empty composition ends the old one before its text is typed for good; otherwise the
    // character could count twice.
    Send(SDL_TEXTEDITING, "");
    Send(SDL_TEXTINPUT, "바");
    Send(SDL_TEXTEDITING, "둑");
    // Leaving the field keeps what is still being composed.
    field->detach();
    EXPECT_EQ(field->string(), "바둑");
}

TEST_F(TextFieldTest, TypesWhereTheCaretStands) {
    // Each case starts with the caret behind the last character, and the x shows where it went.
    // Moving or deleting beyond either end does nothing. Ctrl+A selects all: typing then replaces
    // everything, while the left key puts the caret at the beginning.
    const struct {
        std::vector<SDL_Keycode> keys;
        const char* then;
    } cases[] = {{{SDLK_LEFT}, "a바x둑"},
                 {{SDLK_HOME, SDLK_LEFT, SDLK_RIGHT, SDLK_RIGHT}, "a바x둑"},
                 {{SDLK_HOME, SDLK_RIGHT, SDLK_DELETE}, "ax둑"},
                 {{SDLK_LEFT, SDLK_BACKSPACE, SDLK_END, SDLK_RIGHT, SDLK_DELETE}, "a둑x"},
                 {{SDLK_LEFT, SDLK_a}, "x"},
                 {{SDLK_a, SDLK_LEFT}, "xa바둑"}};
    for (const auto& [keys, then] : cases) {
        field->setString("a바둑");
        for (SDL_Keycode key : keys) Key(key, key == SDLK_a ? KMOD_CTRL : 0);
        Send(SDL_TEXTINPUT, "x");
        EXPECT_EQ(field->string(), then);
    }
}

// One press removes what a reader sees as one character, even if it is several code points: a
// letter with its accent, Hangul made of separate jamo, or an emoji with a variation selector or
// skin tone.
TEST_F(TextFieldTest, DeletesWholeCharacters) {
    for (const char* character :
         {"a", "é", "e\u0301", "각", "\u1100\u1161\u11A8", "棋", "か\u3099", "𠮷", "☺\uFE0F", "👍\U0001F3FD"}) {
        field->setString(std::string("碁") + character);
        Key(SDLK_BACKSPACE);
        EXPECT_EQ(field->string(), "碁") << character;
    }
    Key(SDLK_BACKSPACE);
    // The field is empty by now, and the key must do no harm.
    Key(SDLK_BACKSPACE);
    EXPECT_EQ(field->string(), "");
}

TEST_F(TextFieldTest, PastesOneLine) {
    int changes = 0;
    field->onChanged = [&] { ++changes; };
    // Line breaks and tabs are dropped, not turned into blanks.
    SDL_SetClipboardText("기보\r\n\tabcdef");
    EXPECT_FALSE(Key(SDLK_v));
    EXPECT_TRUE(Key(SDLK_v, KMOD_LCTRL));
    EXPECT_EQ(field->string(), "기보abcdef");
    EXPECT_EQ(changes, 1);

    // Blanks around the text go, those within it stay. Separate jamo (U+1112, U+1161) are joined
    // into a syllable, while the stand-alone letters ㅎㅏ stay as they are.
    for (const auto& [copied, then] : {std::pair{" A1 B2\n", "A1 B2"},
                                       {"\u1112\u1161\u11AB\u1100\u1173\u11AFx", "한글x"},
                                       {"\u1112\u1161\u3000ㅎㅏ", "하　ㅎㅏ"}}) {
        field->setString("");
        SDL_SetClipboardText(copied);
        Key(SDLK_v, KMOD_LCTRL);
        EXPECT_EQ(field->string(), then);
    }
    field->setString("기보abcd");

    SDL_SetClipboardText("");  // the clipboard is empty if the copied text was too long
    // With everything selected, pasting nothing must not delete the selection.
    Key(SDLK_a, KMOD_LCTRL);
    Key(SDLK_v, KMOD_LCTRL);
    EXPECT_EQ(field->string(), "기보abcd");
}

TEST_F(TextFieldTest, GivesTheKeyboardBack) {
    int back_keys = 0, entered = 0;
    KeyListener* keys = KeyListener::create();
    keys->released = [&](EventKeyboard::KeyCode, Event*) { ++back_keys; };
    Events::get().add(keys, scene);
    const auto escape = [] {  // through the director, as the window sends it
        SDL_Event event{};
        event.key.keysym.sym = SDLK_ESCAPE;
        // Both halves of the press are sent: the listener counts releases, so the release must be
        // kept from it as well as the press.
        for (const Uint32 type : {SDL_KEYDOWN, SDL_KEYUP}) {
            event.type = type;
            SDL_PushEvent(&event);
        }
        Run(1);
    };
    escape();
    EXPECT_FALSE(field->attached());
    EXPECT_EQ(back_keys, 0) << "one press left the field and the screen too";
    escape();
    EXPECT_EQ(back_keys, 1);
    field->attach();
    Director::get().messageBox("No answer", "");  // it takes the keyboard: one press closes it
    escape();
    escape();
    EXPECT_EQ(back_keys, 2);

    TextField* other = Make("password");
    // The handler moves the keyboard on while Return is still being handled, and the new field
    // must keep it afterwards.
    field->onEnter = [&] { ++entered, other->attach(); };
    field->attach();
    Key(SDLK_RETURN);
    EXPECT_EQ(entered, 1);
    EXPECT_EQ(TextField::current(), other);
    // A field that leaves the scene gives up the keyboard, so nobody takes the next text.
    other->removeFromParent();
    EXPECT_EQ(TextField::current(), nullptr);
    EXPECT_FALSE(Send(SDL_TEXTINPUT, "x"));
}

TEST_F(TextFieldTest, ShowsNoSecret) {
    field->setSecure(true);
    Send(SDL_TEXTINPUT, "geheim");
    // Scripts print a dump when they fail, so a secret must not stand in it.
    EXPECT_EQ(Script::Dump().find("geheim"), std::string::npos);
    EXPECT_EQ(field->string(), "geheim");
}

TEST_F(TextFieldTest, AWideTextStaysInItsBoxAndShowsItsEnd) {
    field->setString(std::string(60, 'x') + "||||");
    field->setTextColor({0, 0, 0});
    // The box is 200 wide around x 360, so it reaches from 260 to 460. Ink beyond 450 shows that
    // the end of the text is in view, not its beginning.
    const Rect ink = Look().ink({255, 255, 255});
    EXPECT_GE(ink.x, 260);
    EXPECT_LE(ink.x + ink.w, 460);
    EXPECT_GT(ink.x + ink.w, 450);
}

}  // namespace
