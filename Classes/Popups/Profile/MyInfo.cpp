/*
 * Draws the profile popup from the user's record and draws it again whenever that record changes.
 * Make() keeps a copy of the record, empties the content layer and lets one method after another
 * put its part back; a check in each frame compares the copy with the live record. The parts read
 * Config().own and keep nothing themselves, so a rebuild needs no other state. There is no
 * OnPress() here: each button carries one of the class's results as its tag.
 */
#include "Popups/Profile/MyInfo.h"

#include <algorithm>
#include <bit>
#include <cstring>

#include "State/ConfigInfo.h"
#include "UI/Avatar.h"
#include "UI/Crest.h"

static constexpr int kResultsShown = 10;
static constexpr float kLeft = -290, kRight = 290;  // of the lines about the last games
static constexpr Rgb kWinColor{130, 175, 255}, kLossColor{255, 130, 130};

CUI_MyInfo::CUI_MyInfo() {
    m_bBackKey = true;
    Make();
    // The comparison goes over the raw bytes, so a change in a field that is not shown causes a
    // rebuild too, and the record has to remain plain data without pointers to its contents. A
    // popup that is closing is left as it is.
    everyFrame([this](float) {
        if (!closing() && std::memcmp(&m_Shown, &Config().own, sizeof(m_Shown)) != 0) Make();
    });
}

// Also the first build, called by the constructor. The copy is taken on every run, since otherwise
// the frame check would find a difference and rebuild everything in each frame. The layer is
// emptied before MakeFrame(), because the parts are added anew and would otherwise pile up.
void CUI_MyInfo::Make() {
    m_Shown = Config().own;
    m_pContentLayer->removeAll();
    MakeFrame({.frame = 6, .title = Txt::ProfileTitle});
    Make_Sprite(m_pContentLayer, {.file = "popup/myinfo/popup_info_bg.webp", .y = -158, .z = 1});
    MakeCard();
    MakeResults();
    MakeManner();
    MakeMoney();
    MakeSmallButtons();
    MakeItemButtons();
}

// A title, or the stars of a 9 dan, or the rank
static void MakeStanding(Node* layer, const USER_RECORD& own) {
    constexpr float kX = -72, kY = -367;
    // The three forms share one place, so the first that can be made ends the function. When
    // Make_Star() makes nothing, a 9 dan gets the rank as text like everybody else; more than 5
    // stars are drawn as 5.
    if (Make_Crest(layer, own.fame_title, CrestSize::Middle, {.x = kX, .y = kY, .z = 2})) return;
    if (own.rank >= RANK_NINE_DAN && Make_Star(layer, std::min<int>(own.stars_9dan, 5), {.x = kX, .y = kY, .z = 2}))
        return;
    Make_TextTTF(layer,
                 {.text = RankText(own.rank), .x = kX, .y = kY, .z = 2, .size = 32, .bold = true, .color = kBrass});
}

void CUI_MyInfo::MakeCard() {
    const USER_RECORD& own = Config().own;
    const bool animal = ShowsAnimal(own.animal_avatar);
    Put_Avatar(m_pContentLayer, {.user = &own, .background = animal ? -1 : 0}, -224, -306, animal ? 1.2f : 1.46f);
    MakeStanding(m_pContentLayer, own);

    // Sets one text in a box of the given width and 1.5 times the letter size in height, so size
    // 24 gets a box 36 high, with the text centered vertically.
    const auto line = [&](const Wording& text, float x, float y, float width, int size, Rgb color, bool bold = false) {
        Make_TextTTF(m_pContentLayer, {.text = text,
                                       .x = x,
                                       .y = y,
                                       .z = 2,
                                       .size = size,
                                       .bold = bold,
                                       .color = color,
                                       .width = width,
                                       .valign = VAlign::Center,
                                       .height = size * 1.5f});
    };
    const std::string name = Str(own.nickname);
    // size() counts bytes, not letters, so a name in a script with several bytes to a letter
    // reaches the smaller size after fewer letters.
    line(name, 145, -367, 300, name.size() < 18 ? 32 : 28, kBrass, true);
    // Grade 0 means no membership: the line says so in a duller color, and the days left out below
    // would have no meaning.
    line(own.member_grade ? Numbered(Txt::ProfileGrade1, own.member_grade) : Txt::NotAMember, -60, -306, 150, 20,
         own.member_grade ? kWhite : kMist);
    if (own.member_grade) line(Counted(own.member_days, Txt::ProfileDaysUnit), 145, -306, 250, 24, kBrass);
    // Losses are not read from the record but worked out, so whatever was not won counts as lost:
    // 120 games with 70 wins show 50 losses.
    line(std::to_string(own.games) + Text(Txt::GamesUnit) + " " + std::to_string(own.wins) + Text(Txt::Won) + " " +
             std::to_string(own.games - own.wins) + Text(Txt::Lost),
         50, -245, 350, 24, kWhite);
    Make_Sprite(m_pContentLayer, {.file = FlagPicture(own.nation_flag), .x = 262, .y = -245, .z = 2});
}

// One character for a win or a loss, as "W" or "L" in English
static std::string ResultMark(bool won) {
    if (NationCode() == ENGLISH) return won ? "W" : "L";
    // The same words also stand in the longer lines of the profile; any spaces in them are dropped
    // here so that the mark fits its narrow column.
    std::string word = Text(won ? Txt::Won : Txt::Lost);
    std::erase(word, ' ');
    return word;
}

// Draws the marks of the last games, how the latest one ended, the rank with the place in the
// ranking, and the winning streak. In both bit fields bit 0 is the latest game and higher bits go
// back in time.
void CUI_MyInfo::MakeResults() {
    const USER_RECORD& own = Config().own;
    // Only the unbroken run of set bits from bit 0 counts: a mask of binary 0111 gives 3 games,
    // 1011 gives 2. The cast is needed because std::countr_one() takes unsigned types only.
    const int count = std::min(std::countr_one(static_cast<uint32_t>(own.recent_mask)), kResultsShown);
    const auto won = [&](int game) { return (own.recent_results >> game & 1) != 0; };
    Make_TextTTF(m_pContentLayer, {.text = Txt::RecentGames,
                                   .x = kLeft,
                                   .y = -114,
                                   .z = 2,
                                   .size = ByNation(24, 24, 20, 20),
                                   .color = kMist,
                                   .align = Align::Left});
    // The latest game stands in brackets at 44, apart from the rest, which follow 24 apart from 86
    // for game 1 to 278 for game 9, just inside kRight.
    for (int game = 0; game < count; ++game) {
        const std::string mark = ResultMark(won(game));
        Make_TextTTF(m_pContentLayer, {.text = game == 0 ? "(" + mark + ")" : mark,
                                       .x = game == 0 ? 44 : 62 + 24.0f * game,
                                       .y = -114,
                                       .z = 2,
                                       .size = 22,
                                       .color = won(game) ? kWinColor : kLossColor});
    }

    // The tens of the result type tell how the game ended and the last digit is dropped, so 23
    // gives kind 2.
    const int end = own.result_type / 10;
    std::string last = Text(Txt::LastGame) + " " + Text(Numbered(Txt::EndKind0, end));
    // A draw or a void game has no winner, and with no recorded game bit 0 of the results says
    // nothing; in these cases the kind of end stands alone.
    if (count > 0 && end != END_DRAW && end != END_VOID) last += Text(won(0) ? Txt::Won : Txt::Lost);
    Make_TextTTF(m_pContentLayer, {.text = last, .x = kLeft, .y = -83, .z = 2, .size = 22, .align = Align::Left});
    // A ranking of 0 means no place, and the rank is shown without one.
    const std::string place = own.ranking ? " " + Fill(Txt::RankingPlace, own.ranking) : "";
    Make_TextTTF(m_pContentLayer, {.text = RankText(own.rank) + place,
                                   .x = kRight,
                                   .y = -83,
                                   .z = 2,
                                   .size = 22,
                                   .bold = true,
                                   .align = Align::Right});
    constexpr int kMostCounted = 4;
    const int streak = CheckWinGameFlag(own.streak_1);
    // A streak of 3 is shown as "3", one of 4 as "4+", since 4 stands for that many or more.
    const std::string wins = std::to_string(streak) + (streak == kMostCounted ? "+" : "");
    Make_TextTTF(m_pContentLayer, {.text = Fill(Txt::WinStreak, wins),
                                   .x = kRight,
                                   .y = -52,
                                   .z = 2,
                                   .size = 20,
                                   .color = kYellow,
                                   .align = Align::Right});
}

// Only members are told how good their manners are.
void CUI_MyInfo::MakeManner() {
    constexpr int kPointsAGrade = 25;
    const USER_RECORD& own = Config().own;
    constexpr Txt kGrades[] = {Txt::MannerGrade1, Txt::MannerGrade2, Txt::MannerGrade3, Txt::MannerGrade4,
                               Txt::MannerGrade5};
    const bool member = own.member_grade > MEMBER_NONE;
    const Txt caption = !member && NationCode() == JAPANESE ? Txt::MannersShort : Txt::Manners;
    // Each 25 points make a grade: 60 / 25 is 2, the third text. The clamp keeps 100 points and
    // more on the fifth text and negative points on the first, so the index stays inside the
    // table.
    const Txt grade = member ? kGrades[std::clamp(own.manner / kPointsAGrade, 0, 4)] : Txt::MembersOnly;
    Make_TextTTF(m_pContentLayer, {.text = Text(caption) + " " + Text(grade),
                                   .x = kLeft,
                                   .y = -52,
                                   .z = 2,
                                   .size = member ? 22 : 20,
                                   .color = member ? kWhite : kMist,
                                   .align = Align::Left});
}

// The tags of these texts have to stay clear of the button tags, as both are children of the same
// layer.
void CUI_MyInfo::MakeMoney() {
    const USER_RECORD& own = Config().own;
    const struct {
        int count;
        float x, y, width;
        int tag;
        Rgb color;
    } purse[] = {{own.gold, -205, 22, 90, 14, kBrass},
                 {own.counting_coins, -48, 22, 106, 17, kYellow},
                 {own.coins, -205, 74, 90, 16, kBrass},
                 {own.stars, -48, 74, 106, 15, kYellow},
                 {own.coupons, 120, 22, 102, 12, kYellow}};
    for (const auto& money : purse)
        Make_TextTTF(m_pContentLayer, {.text = std::to_string(money.count) + Text(Txt::MoneyUnit),
                                       .x = money.x,
                                       .y = money.y,
                                       .z = 2,
                                       .tag = money.tag,
                                       .bold = true,
                                       .color = money.color,
                                       .width = money.width,
                                       .valign = VAlign::Center,
                                       .height = 38});
}

void CUI_MyInfo::MakeSmallButtons() {
    const CConfigInfo& config = Config();
    // The avatar counts as made only if the server has avatars switched on and the skin is not 0.
    // This decides both the text and the tag, so the popup reports kMakeAvatar or kChangeAvatar to
    // match what the button says.
    const bool has_avatar = config.server.avatar_switch && config.own.avatar.skin != 0;
    const struct {
        const char* picture;
        Txt text;
        float x;
        int tag;
    } buttons[] = {{"popup/myinfo/avatar_btn_1.webp", has_avatar ? Txt::ChangeAvatar : Txt::MakeAvatar, -205,
                    has_avatar ? kChangeAvatar : kMakeAvatar},
                   {"popup/myinfo/info_btn_1.webp", Txt::OwnDetailsButton, 0, kDetails},
                   {"popup/myinfo/flag_change_btn1.webp", Txt::FlagButton, 205, kFlag}};
    for (const auto& button : buttons)
        AddButton({.file = button.picture,
                   .text = button.text,
                   .x = button.x,
                   .y = -177,
                   .z = 4,
                   .tag = button.tag,
                   .size = ByNation(20, 20, 18, 18),
                   .color = kBlack,
                   .dx = 22});
    AddButton({.file = "common/avatar/avatar_button.webp",
               .text = Txt::Coupon,
               .x = 95,
               .y = 74,
               .z = 4,
               .tag = kCoupon,
               .size = 20,
               .color = kBlack});
    // Appears only when the server sends exactly 1; the other buttons of this method are there for
    // everyone.
    if (config.server.lucky_chance == 1)
        AddButton({.file = "popup/myinfo/flag_change_btn3.webp", .x = 245, .y = 48, .z = 4, .tag = kLuckyChance});
}

// The last two entries share the place at 152, 408, and their conditions are opposites, so exactly
// one of them is made. Below 9 dan the place to their left stays empty. A new entry needs a free
// place or a condition that excludes its neighbour.
void CUI_MyInfo::MakeItemButtons() {
    const USER_RECORD& own = Config().own;
    const bool test_due = own.rank_test_due == 1;
    const struct {
        bool shown;
        const char* picture;
        Txt text;
        float x, y;
        int tag;
    } buttons[] = {
        {true, "popup/myinfo/button_grade_change1.webp", Txt::RankChangeButton, -152, 174, kRank},
        {true, "popup/myinfo/button_nickname_change1.webp", Txt::NicknameButton, 152, 174, kNickname},
        {true, "popup/myinfo/button_record_initialization1.webp", Txt::RecordResetButton, -152, 291, kResetRecord},
        {true, "popup/myinfo/star_buy_bt_1.webp", Txt::BuyStars, 152, 291, kStars},
        {own.rank >= RANK_NINE_DAN, "popup/myinfo/formal_bt_1.webp", Txt::FameTitle, -152, 408, kFameTitle},
        {test_due, "popup/myinfo/cert_popup_bt_1_1.webp", Txt::RankTest, 152, 408, kRankTest},
        {!test_due, "popup/myinfo/button_detail_reset1.webp", Txt::DetailsResetButton, 152, 408, kResetDetails}};
    for (const auto& button : buttons)
        if (button.shown)
            AddButton({.file = button.picture,
                       .text = button.text,
                       .x = button.x,
                       .y = button.y,
                       .z = 4,
                       .tag = button.tag,
                       .outline_width = 2,
                       .dx = 42});
}
