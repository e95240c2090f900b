/*
 * Lets the user choose the look of the app and buy themes. A press changes only m_Chosen or
 * m_nTheme and rebuilds the visible page; nothing is stored or sent until Apply. Display choices
 * are compared with m_Opening to find what changed, while a theme is requested from the server and
 * its answer comes back through OnMessage. Theme indexes here run from 0, but the theme in the
 * user's record runs from 1, with 0 for none.
 */
#include "Popups/Settings/DisplayOption.h"

#include "App/Screens.h"
#include "Net/SocketMng.h"
#include "Services/Sounds.h"
#include "State/ConfigInfo.h"
#include "State/Rewards.h"
#include "UI/Messages.h"
#include "UI/Rows.h"

namespace {

constexpr int kThemes = 4, kValues = 4;

std::string ThemeButton(int theme) { return "game/theme/theme" + std::to_string(theme + 1) + "_button.webp"; }

// Takes an index from 0 to 3. kNoTheme and kUntouched would read outside owned_themes, so callers
// rule them out first.
bool IsUsable(int theme) {
    const USER_RECORD& own = Config().own;
    return own.owned_themes[theme] == 1 || Config().server.all_themes == 1 || own.account_type == ACCOUNT_ALL_THEMES;
}

void Send_UseNoTheme() {
    OPTION_MSG request{};
    request.extra = 1;  // no theme, instead of the one in `value`
    Send(MSG_THEME_USE_REQ, request);
}

// The title logs in again in the new language.
void ChangeLanguage() {
    // Reads the stored nation, so Set_Config has to store the new choice before this runs.
    Load_Language(Stored::Nation.Get());
    ShowTitle({.reconnects = true, .expected = true});
}

}  // namespace

CUI_DisplayOption* CUI_DisplayOption::create() {
    auto* popup = Autoreleased(new CUI_DisplayOption);
    popup->m_bBackKey = true;
    popup->m_nCloseTag = kCancel;
    // Rows count from 1, so a stored value below 1 becomes the first choice.
    const auto value = [](const Stored::Number& stored) { return std::max(stored.Get(), 1); };
    // Both copies start equal, and m_Opening then stays as it is for comparison. The ratio is
    // reduced to 0 or 1 because OnPress produces just those two values, and the comparison would
    // otherwise report a change that the user never made.
    popup->m_Chosen = popup->m_Opening = {{value(Stored::Board), value(Stored::Stones), value(Stored::StoneSound),
                                           std::min<int>(NationCode(), ENGLISH) + 1},
                                          Stored::Ratio.Get() != 0};

    popup->MakeFrame({.frame = 6, .title = Txt::DisplayTitle, .with_close = false});
    const auto tab = [](float x, int tag, const char* on, const char* off, Txt text) {
        return TabItem{
            .x = x, .tag = tag, .on = on, .off = off, .text = text, .ink = kRiverInk, .outline = kBlack, .size = 28};
    };
    Make_TabRow(popup->m_pContentLayer, {.tabs = {tab(-150, kDisplayTab, "game/theme/button_screen_setting2.webp",
                                                      "game/theme/button_screen_setting3.webp", Txt::DisplayTab),
                                                  tab(150, kThemeTab, "game/theme/button_screen_setting5.webp",
                                                      "game/theme/button_screen_setting6.webp", Txt::ThemesTab)},
                                         .on_open =
                                             [popup](int index) {
                                                 // Changing tabs puts the selection back on the theme
                                                 // in use. With no theme in use, the earlier
                                                 // selection stays.
                                                 if (const int used = Config().own.theme; used >= 1 && used <= kThemes)
                                                     popup->m_nTheme = used - 1;
                                                 popup->Make_TabInfo(index == 1);
                                             },
                                         .y = -370});
    popup->AddButton({.look = kMain, .text = Txt::Apply, .x = -150, .y = 390, .z = 4, .tag = kOk});
    popup->AddButton({.look = kSecond, .text = Txt::Close, .x = 150, .y = 390, .z = 4, .tag = kCancel});
    popup->Make_TabInfo(false);
    return popup;
}

void CUI_DisplayOption::Make_TabInfo(bool themes) {
    m_bThemes = themes;
    // The whole page is replaced at each change, which moves the selection marks without tracking
    // single sprites. The tabs and the bottom buttons belong to the content layer and survive.
    if (m_pPage) m_pPage->removeFromParent();
    m_pPage = Node::create();
    m_pContentLayer->add(m_pPage, 2);
    themes ? MakeThemePage() : MakeDisplayPage();
    // The range test comes before IsUsable because m_nTheme may hold -1 or 65535, which are not
    // indexes. The caption then says whether Apply will open the shop.
    const bool for_sale = themes && m_nTheme >= 0 && m_nTheme < kThemes && !IsUsable(m_nTheme);
    if (Label* caption = Caption(m_pContentLayer, kOk)) caption->setString(Text(for_sale ? Txt::Buy : Txt::Apply));
}

void CUI_DisplayOption::AddToPage(ButtonSpec button) {
    button.z = 1;
    // These buttons hang on the page and not on the content layer, so their presses are passed to
    // OnPress by hand.
    button.on_click = [this](int tag) { OnPress(tag); };
    Make_Button(m_pPage, button);
}

void CUI_DisplayOption::MakeDisplayPage() {
    static constexpr const char* kPictures[kRows][kValues] = {{"badukpan_1", "badukpan_2", "badukpan_3", "badukpan_4"},
                                                              {"stone1", "stone2", "stone3", "stone4"},
                                                              {"sound1", "sound2", "sound3", "sound4"},
                                                              {"kor", "chn", "jpn", "eng"}};
    const auto row_y = [](int row) { return -230 + 120 * static_cast<float>(row); };
    // Takes a value from 1 to 4 and centres the four columns: 1 lies at -157.5 and 4 at 157.5.
    const auto value_x = [](int value) { return 105 * static_cast<float>(value) - 262.5f; };
    // Runs one past the last row, since the screen fit below the four rows needs a background too.
    for (int row = 0; row <= kRows; ++row)
        Make_Sprite(m_pPage, {.file = "popup/display/display_badukpan_bg.webp", .y = row_y(row)});
    for (int row = 0; row < kRows; ++row) {
        // The tag holds both row and value: the fourth sound is 111 + 20 + 3 = 134. OnPress takes
        // it apart again, so the two must change together.
        for (int i = 0; i < kValues; ++i)
            AddToPage({.file = std::string("popup/display/display_") + kPictures[row][i] + ".webp",
                       .x = value_x(i + 1),
                       .y = row_y(row),
                       .tag = kBoard + 10 * row + i});
        Make_Sprite(m_pPage, {.file = "popup/display/select_" + std::to_string(row + 1) + ".webp",
                              .x = value_x(m_Chosen.rows[row]),
                              .y = row_y(row),
                              .z = 2});
    }
    const float y = row_y(kRows);
    AddToPage({.file = "popup/display/setup_full.webp", .x = -100, .y = y, .tag = kExactFit});
    AddToPage({.file = "popup/display/setup_ratio.webp", .x = 100, .y = y, .tag = kShowAll});
    Make_Sprite(m_pPage,
                {.file = "popup/display/setup_popup_select2.webp", .x = m_Chosen.fit ? 100.f : -100.f, .y = y, .z = 2});
}

void CUI_DisplayOption::MakeThemePage() {
    const USER_RECORD& own = Config().own;
    const bool all_free = Config().server.all_themes == 1 || own.join_days <= kThemeTrialDays;
    Make_Sprite(m_pPage, {.file = "game/theme/popup_screen_setting_bg2.webp"});
    for (int theme = 0; theme < kThemes; ++theme) {
        // Two columns by two rows: theme 0 is top left, 1 top right, 2 bottom left and 3 bottom
        // right.
        const float x = theme % 2 ? 120 : -120, y = theme < 2 ? -195 : 25;
        AddToPage({.file = ThemeButton(theme), .x = x, .y = y, .tag = kTheme + theme});
        if (theme == m_nTheme)
            Make_Sprite(m_pPage, {.file = "game/theme/theme_button_select.webp", .x = x, .y = y, .z = 2});
        if (own.account_type == ACCOUNT_ALL_THEMES)
            Make_Sprite(
                m_pPage,
                {.file = "popup/roulette/roulette_item_2.webp", .x = x + 65, .y = y - 85, .z = 3, .scale = 0.75f});
        // Themes that the user would have to buy get no badge.
        if (!IsUsable(theme) && !all_free) continue;
        // The record counts from 1, so index 2 is in use when the record holds 3.
        const bool used = own.theme == theme + 1;
        Make_Sprite(m_pPage, {.file = "game/theme/theme_get.webp", .x = x, .y = y + 70, .z = 3});
        Make_TextTTF(m_pPage, {.text = used ? Txt::ThemeInUse : Txt::ThemeOwned,
                               .x = x,
                               .y = y + 70,
                               .z = 4,
                               .size = 16,
                               .color = used ? Rgb{100, 255, 50} : kWhite});
    }
    const auto line = [this](Txt text, float y, int size, Rgb color) {
        Make_TextTTF(m_pPage, {.text = text, .y = y, .z = 1, .size = size, .color = color, .width = 530});
    };
    // With kUntouched neither branch draws a line, because there is no theme to name.
    if (m_nTheme == kNoTheme) {
        line(Txt::NoTheme, 210, 20, kWhite);
    } else if (m_nTheme != kUntouched) {
        line(Numbered(Txt::ThemeName1, m_nTheme + 1), 165, 24, kWhite);
        line(Numbered(Txt::ThemeDescription1, m_nTheme + 1), 210, 20, kWhite);
    }
    line(Txt::ThemeNote, 260, 16, kYellow);
    if (all_free) line(Txt::ThemesFree, 284, 16, kYellow);
}

void CUI_DisplayOption::OnPress(int tag) {
    // A stone sound button plays its own sample in place of the click.
    if (tag >= kSound && tag < kSound + kValues)
        AL_SoundPlay(tag - kSound);
    else
        My_PlaySound(kClick);
    if (tag == kOk) return m_bThemes ? ApplyTheme() : Set_Config();

    // The ranges are tested from the highest tag down, so each test needs just a lower bound.
    // Pressing the selected theme again clears the selection to kNoTheme.
    if (tag >= kTheme)
        m_nTheme = m_nTheme == tag - kTheme ? kNoTheme : tag - kTheme;
    else if (tag >= kExactFit)
        m_Chosen.fit = tag == kShowAll;
    else
        m_Chosen.rows[(tag - kBoard) / 10] = tag % 10;
    Make_TabInfo(m_bThemes);
}

// A black and a white stone, as this set plays them
void CUI_DisplayOption::AL_SoundPlay(int set) {
    static constexpr Sound kPairs[kValues][2] = {
        {kStoneA, kStoneB}, {kStoneB, kStoneA}, {kStoneA, kStoneA}, {kStoneB, kStoneB}};
    My_PlaySound(kPairs[set][0]);
    // The second stone follows half a second later, so that the two are heard apart. The pairs are
    // static, so the delayed call needs to carry only the set number.
    run(Sequence({Delay(0.5f), Call([set] { My_PlaySound(kPairs[set][1]); })}));
}

// Stores the display choices and closes the popup, or shows a message first if the change needs
// one. Pass true when a theme request has just been sent.
void CUI_DisplayOption::Set_Config(bool theme_chosen) {
    const auto changed = [this](Row row) { return m_Chosen.rows[row] != m_Opening.rows[row]; };
    const bool new_fit = m_Chosen.fit != m_Opening.fit;
    if (m_Chosen != m_Opening) {
        Stored::Board.Set(m_Chosen.rows[kBoardRow]);
        Stored::Stones.Set(m_Chosen.rows[kStoneRow]);
        Stored::StoneSound.Set(m_Chosen.rows[kSoundRow]);
        Stored::Language.Set(m_Chosen.rows[kLanguageRow]);
        // The nation counts from 0 and the language row from 1, so row value 4 is stored as nation
        // 3.
        Stored::Nation.Set(m_Chosen.rows[kLanguageRow] - 1);
        Stored::Ratio.Set(m_Chosen.fit);
    }
    // A new board or new stones take the theme off. After a theme request this must be skipped, or
    // the second request would undo the first.
    if (!theme_chosen && (changed(kBoardRow) || changed(kStoneRow))) Send_UseNoTheme();
    // Only one message appears. A language change comes first because it leads back to the title;
    // a new fit is already stored by then.
    if (changed(kLanguageRow)) {
        Show_Message(this, {.text = Txt::LanguageChanged, .on_result = [](int) { ChangeLanguage(); }});
    } else if (new_fit) {
        Show_Message(this, {.text = Txt::FitAtNextStart, .on_result = [this](int) { closePopup(); }});
    } else {
        closePopup();
    }
}

void CUI_DisplayOption::ApplyTheme() {
    // The shop gets the tag after this popup's own, and the search for it keeps a second shop from
    // opening.
    const int shop_tag = tag() + 1;
    const bool new_display = m_Chosen != m_Opening;
    // If the selected theme is the one in use, a changed board or stones should win, so Set_Config
    // runs without the theme flag. No theme fits the same test: a record of 0 gives -1, which is
    // kNoTheme.
    if (m_nTheme == kUntouched || (new_display && m_nTheme == Config().own.theme - 1)) return Set_Config();
    if (m_nTheme != kNoTheme && !IsUsable(m_nTheme)) {
        if (!Find_Popup(parent(), shop_tag)) CUI_DisplayShop::create(m_nTheme)->showPopup(parent(), {.tag = shop_tag});
        // Display choices stay unsaved while the shop is open, and a later Apply can still store
        // them.
        return;
    }
    if (m_nTheme == kNoTheme)
        Send_UseNoTheme();
    else
        Send(MSG_THEME_USE_REQ, OptionRequest(m_nTheme));
    // Without display changes the popup stays open and shows the server's answer.
    if (new_display) Set_Config(true);
}

bool CUI_DisplayOption::OnMessage(int id, MsgReader& body) {
    static constexpr struct {
        int id, result;
        Txt text;
    } kAnswers[] = {{MSG_THEME_USE_RES, THEME_DONE, Txt::ThemeSwitched},
                    {MSG_THEME_USE_RES, THEME_REFUSED, Txt::ThemeUnusable},
                    {MSG_THEME_USE_RES, THEME_FAILED, Txt::ThemeNotOwned},
                    {MSG_THEME_BUY_RES, THEME_DONE, Txt::ThemeBought},
                    {MSG_THEME_BUY_RES, THEME_REFUSED, Txt::ThemeNeedsCoins},
                    {MSG_THEME_BUY_RES, THEME_FAILED, Txt::ThemePurchaseFailed}};
    if (id != MSG_THEME_USE_RES && id != MSG_THEME_BUY_RES) return false;
    OPTION_MSG answer;
    // An answer that cannot be read still counts as handled, since its id belongs to this popup.
    if (!body.Take(answer)) return true;
    // Success looks the same for putting a theme on and taking it off, so the record tells them
    // apart. It must already hold the new theme when this runs.
    const bool no_theme = id == MSG_THEME_USE_RES && answer.result == THEME_DONE && Config().own.theme == 0;
    // A result without a row in the table shows no message.
    for (const auto& row : kAnswers)
        if (row.id == id && row.result == answer.result) Alarm_now(this, no_theme ? Txt::NoTheme : row.text);
    if (answer.result != THEME_DONE) return true;
    // The selection follows the theme in use after a success. After a purchase with no theme in
    // use it is cleared, and the rebuilt page shows the new theme as owned.
    if (const int used = Config().own.theme; used >= 1 && used <= kThemes)
        m_nTheme = used - 1;
    else if (id == MSG_THEME_BUY_RES)
        m_nTheme = kNoTheme;
    Make_TabInfo(m_bThemes);
    return true;
}

// ---- CUI_DisplayShop ----

CUI_DisplayShop* CUI_DisplayShop::create(int theme) {
    auto* popup = Autoreleased(new CUI_DisplayShop);
    popup->m_nTheme = theme;
    popup->MakeFrame({.frame = 2, .title = Txt::BuyThemeTitle});
    Make_Sprite(popup->m_pContentLayer, {.file = ThemeButton(theme), .x = -190, .y = -150, .z = 1});
    const struct {
        Txt text;
        float x, y;
        int size;
        Rgb color;
    } lines[] = {{Numbered(Txt::ThemeName1, theme + 1), 115, -216, 28, kWhite},
                 {Numbered(Txt::ThemeDescription1, theme + 1), 115, -145, 20, kWhite},
                 {Txt::ThemeNote, 115, -80, 16, kYellow},
                 {Txt::AskBuyTheme, 0, 30, 24, kYellow},
                 {Txt::ThemePrice, 0, 130, 28, kWhite}};
    // Lines with an x other than 0 stand beside the picture and wrap at 360; the centred ones may
    // take 530.
    for (const auto& [text, x, y, size, color] : lines)
        Make_TextTTF(popup->m_pContentLayer,
                     {.text = text, .x = x, .y = y, .z = 2, .size = size, .color = color, .width = x ? 360.f : 530.f});
    popup->AddButton({.look = kMain,
                      .text = Txt::Buy,
                      .x = -150,
                      .y = 285,
                      .z = 4,
                      .tag = kBuy,
                      .state = Config().own.coins < THEME_PRICE ? ButtonState::Asleep : ButtonState::On});
    popup->AddButton({.look = kSecond, .text = Txt::Cancel, .x = 150, .y = 285, .z = 4, .tag = kCancel});
    return popup;
}

void CUI_DisplayShop::OnPress(int) {
    // Coins are compared again at the press, since the button's state dates from when the shop was
    // built. The tag is ignored, so another button that reports here would also buy.
    if (Config().own.coins < THEME_PRICE) return Alarm_msg(this, Txt::ThemeNeedsCoins, 1.5f);
    Send(MSG_THEME_BUY_REQ, OptionRequest(m_nTheme));
    closePopup();
}
