/*
 * Opens the popups for settings, display, help, game time and nickname one at a time, works them
 * by tags and keys, and checks what reaches the server and what is stored. A request is read from
 * the connection in the order of sending, so a test has to account for each message before it can
 * expect the next or claim silence. Stored and Config are shared by the popups that a test opens
 * one after another, and several tests rely on what the popup before has left there.
 */
#include "GameLogic/RecodeManager.h"
#include "PopupTest.h"
#include "Popups/Account/Account.h"
#include "Popups/Settings/DisplayOption.h"
#include "Popups/Settings/Help.h"
#include "Popups/Settings/Setting.h"
#include "Popups/Setup/TimeSetup.h"
#include "Services/Sounds.h"
#include "UI/Confirm.h"
#include "UI/NameCheck.h"
#include "UI/Parts.h"

namespace {

// The popups behind the lobby's buttons
class SettingsPopups : public PopupTest {
protected:
    using Settings = CUI_SettingPopup;
    using Display = CUI_DisplayOption;
    static constexpr int kClose = 3;

    void SetUp() override {
        PopupTest::SetUp();
        Config().own.join_days = 30;
    }
};

// The option is compared when the popup closes, not at each press: going to 2 and back to 0 sends
// nothing. The three parts close it in three ways, by its button, by the back key and with the
// window, and each starts from the option that the part before has left.
TEST_F(SettingsPopups, TheServerHearsOfAFriendOptionOnlyWhenItHasChanged) {
    Shown(Settings::create());
    Press(Settings::kFriendOption + 2);
    Press(Settings::kFriendOption);
    Press(kClose, kPopup);
    EXPECT_TRUE(IsSilent());

    Shown(Settings::create());
    Press(Settings::kFriendOption + 1);
    // This record still holds the old option 0. If the popup took it over, the choice of 1 would
    // be lost and no request would follow.
    Tell(MSG_USER_RECORD_NTF, USER_RECORD{});  // the server does not know of it yet
    Run(2);
    Events::get().key(EventKeyboard::KeyCode::kBack);
    EXPECT_EQ(Sent<OPTION_MSG>(MSG_FRIEND_OPTION_REQ).value, 1);
    EXPECT_FALSE(IsOpen());

    Shown(Settings::create());
    Press(Settings::kFriendOption + 2);
    Show();  // the window closes
    EXPECT_EQ(Sent<OPTION_MSG>(MSG_FRIEND_OPTION_REQ).value, 2);
}

TEST_F(SettingsPopups, QuittingIsAskedFirst) {
    Shown(Settings::create());
    Press(Settings::kQuit);
    // The question gets half a second of frames to appear. The back key must then answer only the
    // question, so the popup below it stays open, and the three seconds afterwards would reveal a
    // delayed closing of the app.
    Pause(0.5);
    EXPECT_TRUE(Reads(Text(Txt::AskQuit)));
    Events::get().key(EventKeyboard::KeyCode::kBack);
    Pause(3);
    EXPECT_FALSE(IsAppClosing());
    EXPECT_TRUE(IsOpen());
}

TEST_F(SettingsPopups, TheNoticeOfTheDayIsFetchedWhenTheLobbyHasNotShownIt) {
    Config().notices.SetText("");
    Shown(Settings::create());
    Press(Settings::kNotices);
    // The text can't be shown at the press, because it has yet to come from the server. The test
    // answers the request itself and then lets frames run until the text is drawn.
    ASSERT_TRUE(Asked(MSG_NOTICE_REQ));
    NOTICE_TEXT notice{};
    Put(notice.text, "Closed on Monday");
    Tell(MSG_NOTICE_RES, notice);
    EXPECT_TRUE(Until([] { return Reads("Closed on Monday"); }));
}

TEST_F(SettingsPopups, GamesStayOnTheDeviceUntilALoginShowsThatTheAccountIsGone) {
    g_FRecodeManager.Release();
    // The account gets one saved game, so that a count of 1 later proves that nothing was deleted.
    g_FRecodeManager.Init("gone");
    CBadukEngine engine;
    engine.CalcInit(9, 0, true);
    const CGiboInfo game{};
    ASSERT_TRUE(g_FRecodeManager.Save_File(&game, &engine));
    Shown(Settings::create());
    Press(Settings::kWithdraw);
    Pause(0.5);
    // The button for yes is touched by its place on the screen instead of by a tag, so this point
    // has to follow if the question's layout changes.
    const Vec2 yes = ToEngine(-150, 190);
    Tap(yes.x, yes.y);
    ASSERT_TRUE(Asked(MSG_WITHDRAW_REQ));
    Pause(2);
    // The request alone deletes nothing, even after two seconds without an answer.
    EXPECT_EQ(g_FRecodeManager.Get_TotalFileNum(), 1);
    HangUp();
    // Until counts the clock of the frames, which runs ahead of real time. Without the sleep its
    // 3.5 seconds could be over before the socket thread has noticed the broken connection.
    const auto is_noted = [] {
        std::this_thread::sleep_for(std::chrono::milliseconds(10));  // the socket thread sees it within a second
        return !Stored::Withdrawn.Get().empty();
    };
    EXPECT_TRUE(Until(is_noted, 3.5));
    EXPECT_EQ(g_FRecodeManager.Get_TotalFileNum(), 1) << "the connection may have broken before the server heard of it";
    g_FRecodeManager.Release();
    Show();
}

// Each switch is a pair of buttons, with the tag itself for on and the next one for off, so tag +
// !on picks the right one. The stored flag, the sound player and Config have to agree right after
// the press, without closing the popup.
TEST_F(SettingsPopups, SwitchesTakeEffectAtOnce) {
    Shown(Settings::create());
    for (const bool on : {false, true}) {
        for (int tag : {Settings::kMusicOn, Settings::kEffectsOn, Settings::kFriendAlarmOn, Settings::kTakeBackOn})
            Press(tag + !on);
        for (const auto* flag : {&Stored::Music, &Stored::Effects, &Stored::FriendAlarm, &Stored::ReverseOffer})
            EXPECT_EQ(flag->Get(), on);
        for (int channel : {CSoundPlayer::kMusic, CSoundPlayer::kEffects})
            EXPECT_EQ(CSoundPlayer::GetInst().GetOnOff(channel), on);
        // The bool is compared as a number: no music plays after off, and exactly one piece after
        // on.
        EXPECT_EQ(CSoundPlayer::GetInst().GetPlayingCount(CSoundPlayer::kMusic), on);
        EXPECT_EQ(Config().after_game.reverse, on);
    }
    // The same switch that gave reverse 1 in the loop has to give 0 now, as three take-backs are
    // already counted. It is pressed off and on again so that the value is worked out anew.
    Config().own.rank_reverses = 3;
    Press(Settings::kTakeBackOn + 1);
    Press(Settings::kTakeBackOn);
    EXPECT_EQ(Config().after_game.reverse, 0) << "today's are used up";
}

TEST_F(SettingsPopups, AnotherBoardEndsTheThemeAndCancelStoresNothing) {
    // Buttons count from 0 and stored values from 1, so kBoard + 2 stores 3 and kSound + 1 stores
    // 2. The cases build on each other: the last expects sound 2, which the second has stored, so
    // their order matters.
    const struct {
        int button, end, board, sound;
        bool ends_theme;
    } cases[] = {{Display::kBoard + 2, Display::kCancel, 1, 1, false},
                 {Display::kSound + 1, Display::kOk, 1, 2, false},
                 {Display::kBoard + 2, Display::kOk, 3, 2, true}};
    // This stands before the loop on purpose, since a reset for each case would wipe out what the
    // earlier ones stored.
    for (const Stored::Number* setting : {&Stored::Board, &Stored::StoneSound}) setting->Set(1);
    for (const auto& test : cases) {
        Shown(Display::create());
        Press(test.button);
        Press(test.end, kPopup);
        EXPECT_FALSE(IsOpen());
        EXPECT_EQ(Stored::Board.Get(), test.board);
        EXPECT_EQ(Stored::StoneSound.Get(), test.sound);
        EXPECT_TRUE(test.ends_theme ? Sent<OPTION_MSG>(MSG_THEME_USE_REQ).extra == 1 : IsSilent());
    }
    Stored::Board.Set(1);
}

// When the tab of themes opens, the theme in use is chosen. A new board ends it, unless another theme is chosen.
TEST_F(SettingsPopups, ApplyStoresWhatWasChosenOnBothTabs) {
    // A theme of -1 means that none is pressed on the second tab. The request then has extra 1,
    // which ends the theme in use. Choosing theme 2 sends value 2 and extra 0 instead, so the new
    // board does not end the theme just chosen.
    const struct {
        int used, theme;
        OPTION_MSG sent;
    } cases[] = {{0, -1, {0, 0, 1, 0}}, {1, -1, {0, 0, 1, 0}}, {1, 2, {0, 2, 0, 0}}};
    for (const auto& [used, theme, sent] : cases) {
        Stored::Board.Set(1);
        Config().own.theme = static_cast<int8_t>(used);
        Config().own.owned_themes[0] = Config().own.owned_themes[2] = 1;
        Shown(Display::create());
        Press(Display::kBoard + 2);
        Press(Display::kThemeTab);
        if (theme >= 0) Press(Display::kTheme + theme);
        Press(Display::kOk, kPopup);
        EXPECT_EQ(Stored::Board.Get(), 3);
        const auto request = Sent<OPTION_MSG>(MSG_THEME_USE_REQ);
        // The plus turns each field into an int of its own, so that the tuples compare and print
        // plain numbers.
        EXPECT_EQ(std::tuple(+request.value, +request.extra), std::tuple(+sent.value, +sent.extra));
        // One request must do for both tabs. A second one, to end the old theme, would break the
        // silence.
        EXPECT_TRUE(IsSilent() && !IsOpen());
    }
    Stored::Board.Set(1);
}

TEST_F(SettingsPopups, AThemeIsBoughtBeforeItIsUsed) {
    // One coin short, the shop's button must send nothing. With exactly the price, the same press
    // sends the request.
    Config().own.coins = THEME_PRICE - 1;
    Shown(Display::create());
    Press(Display::kThemeTab);
    Press(Display::kTheme + 2);
    EXPECT_TRUE(Reads("Buy"));
    Press(Display::kOk, kPopup);
    Pause();
    Press(CUI_DisplayShop::kBuy, kPopup + 1);
    EXPECT_TRUE(IsSilent());
    Config().own.coins = THEME_PRICE;
    Press(CUI_DisplayShop::kBuy, kPopup + 1);
    EXPECT_EQ(Sent<OPTION_MSG>(MSG_THEME_BUY_REQ).value, 2);

    // A copy of the present record changes nothing but the ownership. It is sent before the answer
    // to the purchase, and the screen takes messages in that order.
    USER_RECORD record = Config().own;
    record.owned_themes[2] = 1;
    Tell(MSG_USER_RECORD_NTF, record);
    Tell(MSG_THEME_BUY_RES, OPTION_MSG{THEME_DONE, 0, 0, 0});
    ASSERT_TRUE(Until([] { return Reads("Available"); }));
    Pause();
    // Presses OK and plays the server's part. The theme in use is written to Config before the
    // answer goes out, so it is already there when the popup takes that answer. Themes in use
    // count from 1 with 0 for none, so button 2 goes with 3.
    const auto apply = [this](int theme_in_use) {
        Press(Display::kOk, kPopup);
        const auto request = Sent<OPTION_MSG>(MSG_THEME_USE_REQ);
        Config().own.theme = static_cast<int8_t>(theme_in_use);
        Tell(MSG_THEME_USE_RES, OPTION_MSG{THEME_DONE, 0, 0, 0});
        Pause();
        return request;
    };
    // The purchase has chosen nothing yet.
    EXPECT_EQ(apply(0).extra, 1);
    EXPECT_FALSE(Reads("The theme is now in use."));
    Press(Display::kTheme + 2);
    EXPECT_EQ(apply(3).value, 2);
    EXPECT_TRUE(Reads("The theme is now in use."));
}

// Save sends the offset of the chosen button, here 4, but nothing at all when the stored date is
// today's.
TEST_F(SettingsPopups, TheGameTimeChangesOnceADay) {
    for (const bool changed_today : {false, true}) {
        Stored::TimeSetupDate.Set(changed_today ? getTodayDateAndYear() : "");
        Shown(CUI_TimeSetupPopup::create());
        Press(CUI_TimeSetupPopup::kChoice + 4, kPopup);
        Press(CUI_TimeSetupPopup::kSave, kPopup);
        EXPECT_TRUE(changed_today ? IsSilent() : Sent<OPTION_MSG>(MSG_TIME_SETUP_REQ).value == 4);
    }
}

TEST_F(SettingsPopups, TwoHelpPagesAreKoreanOnly) {
    for (const auto& [nation, after_friends] :
         {std::pair{KOREAN, Txt::HelpGameTitle}, {ENGLISH, Txt::HelpStarsTitle}}) {
        Load_Language(nation);
        Shown(CUI_HelpPopup::create());
        // Six presses already tell the languages apart, because Korean is still two pages behind.
        // After fifteen in all, both have to be at the title about ranks.
        for (int i = 0; i < 6; ++i) Press(CUI_HelpPopup::kNext, kPopup);
        EXPECT_TRUE(Reads(Text(after_friends)));
        for (int i = 0; i < 9; ++i) Press(CUI_HelpPopup::kNext, kPopup);
        EXPECT_TRUE(Reads(Text(Txt::HelpRankTitle)));
        Press(kClose, kPopup);
    }
}

TEST_F(SettingsPopups, ANicknameHasOnlyCharactersThatEverybodyCanSee) {
    // The first name mixes Hangul, a Chinese character, Hiragana and an accented Latin letter, and
    // passes. The second is plain Latin but for an emoji, which is enough to refuse it.
    for (const auto& [name, fault] : {std::pair{"바둑李さé", Txt::None}, {"mira\U0001F600", Txt::NicknameRefused}})
        EXPECT_EQ(NicknameFault(name), fault) << name;
}

TEST_F(SettingsPopups, ANicknameIsChosenByKeysAlone) {
    // The key goes through SDL's own queue, as a real one would, and takes effect only once frames
    // have run.
    const auto enter = [] {
        SDL_Event event{};
        event.type = SDL_KEYDOWN;
        event.key.keysym.sym = SDLK_RETURN;
        SDL_PushEvent(&event);
        Run(2);
    };
    // The server's answer 1 means that the name is free, and 0 that it is refused.
    const auto is_free = [this] {
        Tell(MSG_NICKNAME_CHECK_RES, int32_t{1});
        return Until([] { return Reads(Text(Txt::NicknameFree)); });
    };
    Shown(CUI_Join_Popup::create());
    ASSERT_TRUE(TextField::current());
    TextField::current()->insert("Anna");
    enter();
    EXPECT_EQ(Str(Sent<NICKNAME_REQ>(MSG_NICKNAME_CHECK_REQ).nickname), "Anna");
    Tell(MSG_NICKNAME_CHECK_RES, int32_t{0});
    ASSERT_TRUE(Until([] { return Reads(Text(Txt::NicknameRefused)); }));
    // After a refusal the field must have the focus again without a tap, or the keyboard alone
    // could not correct the name.
    ASSERT_TRUE(TextField::current());
    TextField::current()->insert("2");
    EXPECT_FALSE(Reads(Text(Txt::NicknameRefused)));
    enter();
    ASSERT_TRUE(is_free());
    // The first Enter only checks a name. The second, once the name is known to be free, joins.
    enter();
    EXPECT_EQ(result, CUI_Join_Popup::kJoin);

    // The request is lost with the connection. It is not repeated for a nickname that the user has only checked.
    result = 0;
    // The connection comes back twice: while the changed name is unchecked, and after it was found
    // free. Neither may set result, as only a second Enter would mean joining.
    Tap(Get<TextField>(10000));
    ASSERT_TRUE(TextField::current());
    TextField::current()->insert("b");
    Tell_Reconnected(screen);
    enter();
    ASSERT_TRUE(is_free());
    Tell_Reconnected(screen);
    EXPECT_EQ(result, 0);
}

}  // namespace
