/*
 * Shows the memberships and asks before one is bought. The overview and the benefits of a grade
 * share one popup, whose view is replaced on each change, while a question is a popup of its own,
 * built once by the constructor. Pressing a row stores its page and grade, which the later steps
 * read. When the user goes on, kOpenPage is reported, and the owner can take the choice from
 * page() and grade(). The code compares prices with the user's gold but takes none.
 */
#include "Popups/Shop/MemberShop.h"

#include "Services/Sounds.h"
#include "State/ConfigInfo.h"
#include "State/Membership.h"
#include "UI/Messages.h"

namespace {

// Indexed by grade, which is the member level less one. The overview starts at row 1, so the first
// row is never listed there.
constexpr struct {
    const char* row;
    Txt join, change, extend, lower;  // what its row says
    Txt benefit;
    bool after_name;  // the grade's name stands before the text of the benefit
} kGrades[] = {
    {"popup/shop/button_goldx6_1.webp", Txt::JoinBasic, Txt::None, Txt::None, Txt::None, Txt::MemberNoAdverts, true},
    {"popup/shop/button_goldx6_1.webp", Txt::JoinBronze, Txt::ChangeToBronze, Txt::ExtendBronze, Txt::BronzeIsLower,
     Txt::MemberNoAdverts, true},
    {"popup/shop/button_goldx30_1.webp", Txt::JoinSilver, Txt::ChangeToSilver, Txt::ExtendSilver, Txt::SilverIsLower,
     Txt::MemberSilverBenefit, false},
    {"popup/shop/button_goldx50_1.webp", Txt::JoinGold, Txt::ChangeToGold, Txt::ExtendGold, Txt::SilverIsLower,
     Txt::MemberGoldBenefit, false}};

// Takes a member level, not a grade. The same holds for the three texts below, which also use the
// level as index into kMemberPrice.
std::string LevelName(int level) { return Text(Numbered(Txt::MemberGrade1, level)); }
std::string Days(int days) { return " " + Counted(days, Txt::MemberDaysUnit); }

std::string JoinText(int level) {
    return Text(Txt::MemberGoldCaption) + std::to_string(kMemberPrice[level]) + Text(Txt::MemberAfterPrice) +
           LevelName(level) + Text(Txt::MemberJoinNoun) + Text(Txt::MemberThirtyDays);
}

// The last number is what UpgradeMemberShip makes of the days left, given the present level and
// the new one, so the user sees the converted time before agreeing.
std::string ChangeText(int level) {
    const USER_RECORD& own = Config().own;
    const std::string now = LevelName(own.member_grade);
    return Text(Txt::MemberGoldCaption) + std::to_string(kMemberPrice[level]) + Text(Txt::MemberAfterPrice) + now +
           Text(Txt::MemberChangeTo) + LevelName(level) + Text(Txt::MemberChangeNoun) + Text(Txt::MemberYourGrade) +
           now + Text(Txt::MemberTimeLeft) + Days(own.member_days) + Text(Txt::MemberCountsAs) +
           Days(UpgradeMemberShip(own.member_days, own.member_grade, level)) + Text(Txt::MemberNewDays);
}

// Extending adds to the time left: with 12 days remaining, the text ends with 12 + kMemberDays.
std::string ExtendText(int level) {
    const int days = Config().own.member_days;
    return Text(Txt::Gold) + " " + std::to_string(kMemberPrice[level]) + Text(Txt::MemberAfterPrice) +
           LevelName(level) + Text(Txt::MemberExtendNoun) + Text(Txt::MemberThirtyDays) + Text(Txt::MemberDaysNow) +
           Days(days) + Text(Txt::MemberDaysThen) + Days(days + kMemberDays);
}

}  // namespace

CUI_MemberShopPopup::CUI_MemberShopPopup(Page page, int grade) : m_nPage(page), m_nGrade(grade) {
    m_nCloseTag = kClose;
    m_bBackKey = true;
    if (page == kOverview) {
        MakeFrame({.frame = 3, .title = Txt::MembershipTitle});
        Make_MemberDefaultPopup();
    } else {
        MakeQuestion();
    }
}

// Removing the view isn't enough, because the buttons are not its children. They are removed by
// tag: the range from 4 to 27 covers the rows, kBack and kOpenPage, while kClose, which is 2, lies
// below it. On the first call there is no view to remove.
void CUI_MemberShopPopup::NewView() {
    if (m_pView) m_pView->removeFromParent();
    Remove_Tags(m_pContentLayer, RowTag(kJoinPage, 0), kOpenPage);
    m_pView = Node::create();
    m_pContentLayer->add(m_pView, 5);
}

// Without a tag the row cannot be pressed.
void CUI_MemberShopPopup::MakeRow(int grade, float y, Txt text, int tag) {
    // The row's level is grade + 1. A user of level 4 is above the row of grade 1, whose level is
    // 2, but not above the row of grade 3, whose level is 4.
    const bool below_own = Config().own.member_grade > grade + 1;
    if (tag)
        AddButton({.file = kGrades[grade].row, .y = y, .z = 4, .tag = tag});
    else
        Make_Sprite(m_pView,
                    {.file = below_own ? "popup/shop/button_gold_impossible.webp" : kGrades[grade].row, .y = y});
    // The picture's name contains the price, so a new value in kMemberPrice needs a picture with
    // that number.
    if (!below_own)
        Make_Sprite(m_pView, {.file = "popup/shop/goldx" + std::to_string(kMemberPrice[grade + 1]) + ".webp",
                              .x = -146,
                              .y = y,
                              .z = 1});
    Make_TextTTF(m_pView, {.text = text,
                           .x = 108,
                           .y = y - 2,
                           .z = 1,
                           .size = 32,
                           .bold = true,
                           .outline = kRim,
                           .outline_width = 1,
                           .width = 380});
}

void CUI_MemberShopPopup::Make_MemberDefaultPopup() {
    const CConfigInfo& config = Config();
    const int own = config.own.member_grade;
    NewView();
    // Grade 0 gets no row. The others stand at y = -130, 10 and 150.
    for (int grade = 1; grade <= 3; ++grade) {
        const float y = -270 + 140.0f * grade;
        const int level = grade + 1;
        // A user of level 3 sees grade 1 as lower, without a tag, grade 2 to extend with tag 14,
        // and grade 3 to change to with tag 11. A user of level 0 can join all three.
        if (own == 0)
            MakeRow(grade, y, kGrades[grade].join, RowTag(kJoinPage, grade));
        else if (own < level)
            MakeRow(grade, y, kGrades[grade].change, RowTag(kChangePage, grade));
        else if (own == level)
            MakeRow(grade, y, kGrades[grade].extend, RowTag(kExtendPage, grade));
        else
            MakeRow(grade, y, kGrades[grade].lower, 0);
    }
    const std::string end = Text(Txt::MemberNumberEnd);
    Make_TextTTF(m_pView, {.text = Text(Txt::MemberFreeCoins) + std::to_string(config.server.member_coins) + end +
                                   Text(Txt::MemberCoinLimit) + std::to_string(config.server.member_coin_cap) + end,
                           .y = -285,
                           .color = kYellow,
                           .width = 580});
    Make_TextTTF(m_pView, {.text = Txt::MemberOverviewNote, .y = 315, .color = kYellow, .width = 580});
}

// Reads m_nGrade, so OnPress must set it first. Extending skips this view, which is why the row on
// top needs just the texts for joining and changing. Its tag is 0, so it serves as a heading.
void CUI_MemberShopPopup::Make_MemberInfo() {
    constexpr int kNewcomerDays = 90;
    const CConfigInfo& config = Config();
    const auto& grade = kGrades[m_nGrade];
    NewView();
    MakeRow(m_nGrade, -280, config.own.member_grade ? grade.change : grade.join, 0);
    const std::string coins = Text(Txt::MemberCoinsADay) + " " + std::to_string(config.server.grade_coins[m_nGrade]) +
                              Text(Txt::MemberMoreRecords);
    const std::string playing =
        Text(Txt::PlayingFor) + " " + std::to_string(config.own.join_days) + Text(Txt::PlayingForDays);
    // The line about the time played is shown up to and including day 90 and is empty from day 91.
    Make_Lines(
        m_pView, -85, 220,
        {{.text = Txt::MemberBenefits, .size = 40, .bold = true, .color = kYellow, .width = 580},
         {.text = coins, .size = 32, .width = 580},
         {.text = config.own.join_days <= kNewcomerDays ? playing : "", .size = 20, .color = kMist, .width = 580}});
    Make_Lines(
        m_pView, 150, 220,
        {{.text = Txt::MemberDetailsHeading, .size = 40, .bold = true, .color = kYellow, .width = 580},
         {.text = (grade.after_name ? LevelName(m_nGrade + 1) : "") + Text(grade.benefit), .size = 32, .width = 580}});
    AddButton({.look = kSecond, .text = Txt::Cancel, .x = -150, .y = 355, .z = 4, .tag = kBack});
    // Without enough gold the button is off and a line of text below the benefits gives the
    // reason.
    AddButton({.look = kMain,
               .text = Txt::Buy,
               .x = 150,
               .y = 355,
               .z = 4,
               .tag = kOpenPage,
               .state = IsTooDear() ? ButtonState::Off : ButtonState::On});
    if (IsTooDear()) Make_TextTTF(m_pView, {.text = Txt::RankChangeNoGold, .y = 285, .color = kYellow, .width = 580});
}

void CUI_MemberShopPopup::MakeQuestion() {
    // In the order of Page from kJoinPage on, so kExtendPage finds the third row. kOverview would
    // give index -1, so the constructor must not come here with it.
    static constexpr struct {
        Txt title;
        std::string (*terms)(int level);
        Txt question, caption;
        Result result;
    } kPages[] = {{Txt::MembershipTitle, JoinText, Txt::AskJoinMembership, Txt::Join, kJoin},
                  {Txt::MemberChangeTitle, ChangeText, Txt::AskChangeMembership, Txt::Change, kChange},
                  {Txt::MemberExtendTitle, ExtendText, Txt::AskExtendMembership, Txt::Extend, kExtend}};
    const auto& page = kPages[m_nPage - kJoinPage];
    MakeFrame({.title = page.title});
    Make_Sprite(m_pContentLayer, {.file = "popup/popup_contents_bg.webp", .y = -70, .z = 1});
    Make_Lines(m_pContentLayer, -70, 290,
               {{.text = page.terms(m_nGrade + 1), .z = 2, .size = 32, .width = 580},
                {.text = page.question, .z = 2, .size = 28, .color = kYellow, .width = 580}});
    AddButton({.look = kSecond, .text = Txt::Cancel, .x = -150, .y = 200, .z = 4, .tag = kClose});
    // These results are greater than kOpenPage, so OnPress reports them at once without touching
    // page or grade.
    AddButton({.look = kMain, .text = page.caption, .x = 150, .y = 200, .z = 4, .tag = page.result});
}

// Depends on m_nGrade, so it's meaningful once a grade has been chosen. Gold equal to the price is
// enough.
bool CUI_MemberShopPopup::IsTooDear() const { return Config().own.gold < kMemberPrice[m_nGrade + 1]; }

void CUI_MemberShopPopup::OnPress(int tag) {
    if (tag > kOpenPage) return Report(tag);
    if (tag != kOpenPage) {
        // Reverses RowTag: tag 14 gives page 14 / 4 = 3, kExtendPage, and grade 14 % 4 = 2. This
        // works as long as grades stay below 4. kBack is no row tag and must be handled apart.
        m_nPage = tag == kBack ? kOverview : static_cast<Page>(tag / RowTag(kJoinPage, 0));
        m_nGrade = tag == kBack ? 0 : tag % RowTag(kJoinPage, 0);
    }
    // Page and grade are already stored here, as IsTooDear and the owner read them. If the gold is
    // short, the message appears and the present view stays.
    if (tag == kOpenPage || m_nPage == kExtendPage)  // to extend a membership, its benefits need not be shown again
        return IsTooDear() ? Alarm_msg(this, Txt::RankChangeNoGold) : Report(kOpenPage);
    My_PlaySound(kClick);
    m_nPage == kOverview ? Make_MemberDefaultPopup() : Make_MemberInfo();
}
