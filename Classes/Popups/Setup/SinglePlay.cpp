/*
 * Builds the popups for play without the server: a menu of cards, the settings for a game against
 * the computer and those for two people on one device. Both settings popups load the stored values
 * into `setup` before Make(), since the rows take their starting values from there. From then on
 * the rows write the user's changes back into `setup` through callbacks. Pressing start stores the
 * board size, and against the computer also the level, and then reports the tag, with the finished
 * choice in the public `setup`.
 */
#include "Popups/Setup/SinglePlay.h"

#include "Services/Sounds.h"
#include "UI/RecordText.h"
#include "UI/Rows.h"

// Six boards from 9 lines upwards in steps of two: 9, 11, 13, 15, 17 and 19. The ten handicaps are
// the values 0 to 9.
static constexpr int kSmallestBoard = 9, kBoards = 6, kHandicaps = 10;
static constexpr const char* kBar = "popup/change_bg.webp";

// Rows and stored values hold an index, `setup` holds the number of lines. Index 5 gives 9 + 2 * 5
// = 19, and BoardOf(19) gives 5 again. This works both ways for odd sizes only: 10 lines would
// become index 0 and come back as 9.
static int LinesOf(int board) { return kSmallestBoard + 2 * board; }
static int BoardOf(int lines) { return (lines - kSmallestBoard) / 2; }

// The callback keeps a reference to `lines`, so that variable must live as long as the row. The
// callers pass a member of the popup that carries the row; a local variable would not do.
static ArrowSpec LinesRow(int& lines, float y, int tag, const char* bar = "") {
    return {.y = y,
            .caption = Txt::BoardSize,
            .value = BoardOf(lines),
            .count = kBoards,
            .text = [](int board) { return std::to_string(LinesOf(board)); },
            .on_change = [&lines](int board) { lines = LinesOf(board); },
            .tag = tag,
            .bar = bar};
}

// Unlike the board row, this one needs no conversion, since the position is itself the number of
// stones. The reference to `handicap` has to outlive the row here too.
static ArrowSpec HandicapRow(int& handicap, float y, int tag, const char* bar = "") {
    return {.y = y,
            .value = handicap,
            .count = kHandicaps,
            .text = HandicapText,
            .on_change = [&handicap](int stones) { handicap = stones; },
            .tag = tag,
            .bar = bar};
}

// ---- the menu ----

CUI_SinglePopup* CUI_SinglePopup::create() {
    auto* popup = Autoreleased(new CUI_SinglePopup);
    popup->Make();
    return popup;
}

void CUI_SinglePopup::Make() {
    MakeFrame({.frame = 3, .title = Txt::SoloTitle});
    const auto card = [this](const char* file, Txt text, float y, int tag, float dy = 0) {
        AddButton({.file = file,
                   .text = text,
                   .y = y,
                   .z = 4,
                   .tag = tag,
                   .size = ByNation(44, 44, 36, 36),  // between the two drawings on the card
                   .outline = {252, 255, 0},
                   .outline_width = 1,
                   .dy = dy});
    };
    // The cards stand 245 apart in both menus: -210, 35 and 280 with three cards, -88 and 157 with
    // two. In Korean the first caption is shifted by -60, because that card also carries the note
    // at -170.
    const bool korean = NationCode() == KOREAN;
    card("game/single/single_list1.webp", Txt::PlayComputer, korean ? -210 : -88, kComputer, korean ? -60 : 0);
    card("game/single/single_list5.webp", Txt::TwoPlayers, korean ? 280 : 157, kTwoPlayers);
    if (!korean) return;
    Make_TextTTF(m_pContentLayer, {.text = Txt::PlayComputerNote, .y = -170, .z = 6, .size = 28, .color = kYellow});
    card("game/single/single_list3.webp", Txt::JosekiStudy, 35, kJoseki);
}

// ---- against the computer ----

CUI_AIPopup* CUI_AIPopup::create() {
    auto* popup = Autoreleased(new CUI_AIPopup);
    // Must come before Make(): a row takes its position when it is built, so values set later
    // would not appear in it.
    popup->setup = {
        .lines = LinesOf(Stored::SoloBoard.Get()), .level = Stored::SoloLevel.Get(), .type = Config().ai.type};
    popup->Make();
    return popup;
}

void CUI_AIPopup::Make() {
    static constexpr const char* kLevels[] = {"EASY", "NORMAL", "HARD"};
    // The level is used as an index into kLevels without a check. A level added without a name
    // therefore stops the build instead of reading past the array.
    static_assert(std::size(kLevels) == SOLO_LEVELS);
    MakeFrame({.frame = 3, .title = Txt::GameSettings});
    Make_ArrowRow(m_pContentLayer, LinesRow(setup.lines, -270, kLines, kBar));
    Make_ArrowRow(m_pContentLayer, {.y = -110,
                                    .caption = Txt::ComputerLevel,
                                    .value = setup.level,
                                    .count = std::size(kLevels),
                                    .text = [](int level) { return kLevels[level]; },
                                    .note = [](int level) { return RankText(Rank_OfSoloLevel(level)); },
                                    .on_change = [this](int level) { setup.level = level; },
                                    .tag = kLevel,
                                    .bar = kBar});
    // Position 0 is Black and 1 is White, so the callback negates it. The row is given no starting
    // value from `setup`, so its first position and the initial user_black have to agree.
    Make_ArrowRow(m_pContentLayer, {.y = 50,
                                    .count = 2,
                                    .text = [](int white) { return Text(white ? Txt::PlayWhite : Txt::PlayBlack); },
                                    .on_change = [this](int white) { setup.user_black = !white; },
                                    .tag = kColor,
                                    .bar = kBar});
    Make_ArrowRow(m_pContentLayer, HandicapRow(setup.handicap, 210, kHandicap, kBar));
    AddButton({.look = kAgreeing, .text = Txt::StartGame, .y = 350, .z = 4, .tag = kStart});
}

void CUI_AIPopup::OnPress(int tag) {
    // Stores before reporting, so the values are kept whatever the receiver does next. Colour,
    // handicap and type are not stored.
    if (tag == kStart) {
        Stored::SoloBoard.Set(BoardOf(setup.lines));
        Stored::SoloLevel.Set(setup.level);
    }
    Report(tag);
}

// Draws both tabs anew on each call, and a press on a shut tab calls it again with that tab's
// index. `second_rank` is passed along so that the second tab keeps its text and stays available.
void CUI_AIPopup::Make_ToggleTab(int type, int second_rank) {
    setup.type = type;
    const auto tab = [&](int index, const std::string& text, bool can_open) {
        // With type 0 and a second rank above 0, tab 0 is open and takes picture 2, while tab 1 is
        // shut and takes picture 6.
        static constexpr int kPictures[2][2] = {{3, 2}, {6, 5}};  // shut, open
        const bool open = can_open && index == type;
        // Holds copies of `open` and `can_open` from the time of drawing. They stay right because
        // a change of type replaces both buttons together with their handlers. A press on the open
        // tab or on one that cannot open does nothing and makes no sound.
        const auto press = [=, this](int) {
            if (open || !can_open) return;
            My_PlaySound(kClick);
            Make_ToggleTab(index, second_rank);
        };
        Safe_RemoveChildTag(m_pContentLayer, {kTypeTab + index});
        AddButton({.file = "game/theme/button_screen_setting" + std::to_string(kPictures[index][open]) + ".webp",
                   .text = text,
                   .on_click = press,
                   .x = index ? 108.f : -108.f,
                   .y = -357,
                   .z = 4,
                   .tag = kTypeTab + index,
                   .size = 34,
                   .color = open ? kWhite : kRiverInk,
                   .outline_width = open,
                   .scale = 0.7f});  // between the title and the first row
    };
    tab(0, Text(Txt::StandardEngine), true);
    // Without a positive rank the second tab is drawn shut, with a text in place of the rank, and
    // ignores presses.
    if (second_rank > 0)
        tab(1, std::to_string(second_rank) + Text(Txt::KyuEngine), true);
    else
        tab(1, Text(Txt::ComingSoon), false);
}

// ---- two on one device ----

static constexpr Txt kClocks[] = {Txt::ClockTenMinutes, Txt::ClockThirtyMinutes, Txt::NoClock};
// Shared by the clock buttons and their boxes, so that they stay in line: -40, 90 and 220.
static float ClockY(int clock) { return -40 + 130 * static_cast<float>(clock); }

CUI_TogetherPopup* CUI_TogetherPopup::create() {
    auto* popup = Autoreleased(new CUI_TogetherPopup);
    popup->setup.lines = LinesOf(Stored::PairBoard.Get());
    popup->Make();
    return popup;
}

void CUI_TogetherPopup::Make() {
    MakeFrame({.frame = 3, .title = Txt::TwoPlayersTitle});
    Make_ArrowRow(m_pContentLayer, LinesRow(setup.lines, -305, kLines, kBar));
    // Builds the handicap row for the first time; later calls replace it.
    UpdateHandy(true);
    for (int clock = 0; clock < std::ssize(kClocks); ++clock)
        AddButton({.file = "game/single/withplay_setting_1.webp",
                   .text = kClocks[clock],
                   .y = ClockY(clock),
                   .z = 4,
                   .tag = kClock + clock,
                   .size = 32,
                   .color = kYellow});
    // Sets the clock in `setup` and draws the boxes in one step, so the two agree from the start.
    Select_Timer(0);
    AddButton({.look = kAgreeing, .text = Txt::StartGame, .y = 355, .z = 4, .tag = kStart});
}

void CUI_TogetherPopup::UpdateHandy(bool offered) {
    // The new row starts from setup.handicap, so the user's number survives the rebuilding.
    // Without an offer only the text function is replaced; the number itself is left alone, and a
    // later call with true shows it again.
    ArrowSpec row = HandicapRow(setup.handicap, -170, kHandicap, kBar);
    if (!offered) row.text = [](int) { return Text(Txt::NoHandicap); };
    // The first call, from Make(), has no row to remove yet.
    if (m_pHandicap) m_pHandicap->removeFromParent();
    m_pHandicap = Make_ArrowRow(m_pContentLayer, row);
}

// The boxes only show the choice: the whole bar around each is its button.
void CUI_TogetherPopup::Select_Timer(int chosen) {
    setup.clock = chosen;
    for (int clock = 0; clock < std::ssize(kClocks); ++clock) {
        const std::string box = std::string("popup/display/option_checkbox_") + (clock == chosen ? "on" : "off");
        // A box is replaced, not changed: the old one goes by its tag, or the on and off pictures
        // would pile up.
        Safe_RemoveChildTag(m_pContentLayer, {kClockBox + clock});
        Make_Sprite(m_pContentLayer,
                    {.file = box + ".webp", .x = 150, .y = ClockY(clock), .z = 5, .tag = kClockBox + clock});
    }
}

void CUI_TogetherPopup::OnPress(int tag) {
    // Whatever is not kStart is read as a clock: tag 12 becomes clock 1. Another button whose
    // press arrives here needs its own branch first. A clock press stays inside the popup and is
    // not reported.
    if (tag == kStart) {
        Stored::PairBoard.Set(BoardOf(setup.lines));
        return Report(tag);
    }
    My_PlaySound(kClick);
    Select_Timer(tag - kClock);
}
