/*
 * Builds a help page as a column of lines under a parent node. ContentOf turns a page's value into
 * a title and a list of lines, and the small functions before it make the rows that imitate tabs,
 * buttons and lists. Make_HelpPage then measures the texts, works out one gap for the whole page
 * and creates the sprites and labels. Positions count from the middle of the page, with y growing
 * downwards. The imitations are only sprites and labels, so nothing here reacts to a press.
 */
#include "Popups/Settings/HelpPages.h"

#include <vector>

namespace {

// A picture, a text, or a text on a picture
struct Piece {
    // An empty file means that no sprite is made, and an empty text that no label is made. With
    // both set, the two share one centre.
    std::string file{};
    Wording text{};
    // x counts from the middle of the page and dy from the middle of the line, so a negative dy
    // lifts the piece. The scale applies to the picture alone; the text follows size.
    float x = 0, dy = 0, scale = 1;
    int size = 20;
    Rgb color = kWhite;
};

// One line of a page: an explanation, a heading, or pieces side by side
struct Line {
    Txt text = Txt::None;
    bool heading = false;
    // For a text line this stays 0 until Make_HelpPage has measured the label. A line of pieces
    // has to bring its height along, because nothing measures the pictures.
    float height = 0;
    std::vector<Piece> pieces{};

    // Not explicit on purpose of use: the page lists name a bare Txt where a Line is expected, and
    // this constructor converts it.
    Line(Txt explanation) : text(explanation) {}
    Line(float room, std::vector<Piece> sample) : height(room), pieces(std::move(sample)) {}
};

// The lines run from top to bottom. The title is not drawn with them but handed back to the caller
// of Make_HelpPage.
struct Page {
    Txt title;
    std::vector<Line> lines;
};

// A heading differs from an explanation only by its flag, which Make_HelpPage turns into a larger
// size and yellow.
Line Heading(Txt text) {
    Line line(text);
    line.heading = true;
    return line;
}

// These values are indexes into kTabs in TabBar, so both must keep the same order.
enum { kMatchTab, kWatchTab, kRankTab, kRecordTab, kFriendTab };

Line TabBar(int open) {
    static constexpr struct {
        const char* name;
        Txt text;
        Rgb ink;
    } kTabs[] = {{"match", Txt::MatchTab, kClayInk},
                 {"watch", Txt::WatchTab, kRiverInk},
                 {"ranking", Txt::None, kPlumInk},
                 {"gibo", Txt::RecordsTab, kMossInk},
                 {"friend", Txt::FriendsTab, kOchreInk}};
    std::vector<Piece> pieces;
    for (int i = 0; i < std::ssize(kTabs); ++i)
        pieces.push_back({.file = std::string("lobby/tab_") + kTabs[i].name + (i == open ? "2.webp" : "1.webp"),
                          .text = kTabs[i].text,
                          .x = 99 * static_cast<float>(i - 2),
                          .scale = 0.7f,
                          .color = i == open ? kWhite : kTabs[i].ink});
    return {60, pieces};
}

// A row of tabs, with the first one open
Line SubTabs(const std::string& stem, const char* open, float step, Rgb ink, const std::vector<Txt>& texts) {
    std::vector<Piece> pieces;
    const int count = static_cast<int>(texts.size());
    // The first tab uses the name given in `open`, the last one the right end, and those between
    // them the centre piece. Two tabs therefore have no centre piece. The row is centred for any
    // count: three tabs with a step of 155 stand at -155, 0 and 155, two with a step of 231 at
    // -115.5 and 115.5.
    for (int i = 0; i < count; ++i)
        pieces.push_back({.file = stem +
                                  (i == 0          ? open
                                   : i + 1 < count ? "center1_disable"
                                                   : "right1_disable") +
                                  ".webp",
                          .text = texts[i],
                          .x = step * (static_cast<float>(i) - static_cast<float>(count - 1) / 2),
                          .scale = 0.7f,
                          .size = 18,
                          .color = i == 0 ? kWhite : ink});
    return {54, pieces};
}

// One picture with a text on its middle. The height is the room in the column and does not follow
// from the scale, so a new picture needs a value that fits its scaled size.
Line Sample(const char* file, Txt text, float scale, float height) {
    return {height, {{.file = file, .text = text, .scale = scale}}};
}

Line BigButton(Txt text) { return Sample("lobby/baduk_fight_bt_1.webp", text, 0.6f, 60); }

// The pieces are created in the order of this list, so the common background comes before the
// row's own picture.
Line GameRow(const char* file, const char* number) {
    return {84,
            {{.file = "lobby/my_watch/watch_msg_bg.webp", .scale = 0.65f},
             {.file = file, .scale = 0.65f},
             {.text = number, .x = -190},
             {.text = Txt::StageCounting, .x = 150, .color = kBrass}}};
}

// Three levels within one row: the two stones 32 above the middle, the result on it, and the line
// of time 32 below. The result is joined from two texts into a single piece, so that it is centred
// as a whole.
Line RecordRow() {
    return {117,
            {{.file = "lobby/my_gibo/gibolistback.webp", .scale = 0.65f},
             {.file = "lobby/my_gibo/gibolistback1.webp", .scale = 0.65f},
             {.file = "lobby/mini.webp", .x = -165, .scale = 0.65f},
             {.file = "lobby/my_gibo/black_g.png", .x = -85, .dy = -32, .scale = 0.8f},
             {.file = "lobby/my_gibo/white_g.png", .x = 60, .dy = -32, .scale = 0.8f},
             {.text = Text(Txt::White) + Text(Txt::WinsByResignation), .x = 50, .size = 18, .color = kBrass},
             {.text = "oooo/oo/oo oo:oo", .x = 50, .dy = 32, .size = 18}}};
}

// The state is a text of its own beside the rank. The button is appended last and only on request,
// which lets one function serve both the offline and the online sample.
Line FriendRow(const char* file, int rank, Txt state, bool with_button) {
    Line row(72, {{.file = file, .scale = 0.55f}, {.text = RankText(rank), .x = -150}, {.text = state, .x = -40}});
    if (with_button)
        row.pieces.push_back({.file = "lobby/my_friend/tableview/button_watch3.webp",
                              .text = Txt::HelpSampleButton,
                              .x = 125,
                              .scale = 0.6f,
                              .size = 18});
    return row;
}

constexpr const char* kCoin = "popup/help/icon_coin.webp";
constexpr const char* kGoldBar = "popup/help/icon_htlp_gold.webp";
constexpr const char* kCountingCoin = "popup/help/icon_calcpoint.webp";
constexpr const char* kArrow = "popup/help/help_baduk_arrow.webp";

// Pictures side by side, each one stacked the given number of times. A sign that is no picture is written as text.
Line Signs(std::initializer_list<std::pair<std::string, int>> signs) {
    // Neighbouring signs are 110 apart and the row is centred: three signs stand at -110, 0 and
    // 110. Copies of one sign are only 16 apart, so three coins at 110 lie at 94, 110 and 126 and
    // look like a stack.
    Line line(66, {});
    float x = -55 * static_cast<float>(signs.size() - 1);
    for (const auto& [sign, count] : signs) {
        for (int i = 0; i < count; ++i) {
            const float place = x + 16 * (static_cast<float>(i) - static_cast<float>(count - 1) / 2);
            // The ending decides between picture and text, so a picture in another format would be
            // written out as its file name. Pictures from the lobby folder are shrunk to 0.55, the
            // others to 0.8.
            if (sign.ends_with(".webp"))
                line.pieces.push_back({.file = sign, .x = place, .scale = sign.starts_with("lobby") ? 0.55f : 0.8f});
            else
                line.pieces.push_back({.text = sign, .x = place, .size = 36});
        }
        x += 110;
    }
    return line;
}

const char* const kFameButton = "popup/myinfo/formal_bt_1.webp";
const char* const kStarButton = "popup/myinfo/star_buy_bt_1.webp";

// The text is a separate piece, since it sits 26 to the right of the picture's middle.
Line ProfileButton(const char* file, Txt text) {
    return {62, {{.file = file, .scale = 0.6f}, {.text = text, .x = 26, .size = 16}}};
}

// Because of the using enum, a bare name in here is a Txt. Watch in BigButton(Watch) is a text,
// while HelpPage::Watch is the page, so the case labels must stay qualified.
Page ContentOf(HelpPage page) {
    using enum Txt;
    switch (page) {
        case HelpPage::Match:
            return {HelpMatchTitle,
                    {TabBar(kMatchTab),
                     SubTabs("lobby/my_match/match_top_", "left1", 155, kClayInk,
                             {SameRank, WithinOneRank, WithinTwoRanks}),
                     HelpMatch1, HelpMatch2, BigButton(HelpSampleButton), HelpMatch3, HelpMatch4}};
        case HelpPage::Watch:
            return {HelpWatchTitle,
                    {TabBar(kWatchTab),
                     SubTabs("lobby/my_watch/watch_top_", "left2", 155, kRiverInk,
                             {WatchNineDan, WatchPopular, WatchMyLevel}),
                     HelpWatch1, GameRow("lobby/my_watch/watchlistback.webp", "1"),
                     GameRow("lobby/my_watch/watchlistback1.webp", "2"), HelpWatch2, BigButton(Watch), HelpWatch3}};
        case HelpPage::Records:
            return {HelpRecordsTitle,
                    {TabBar(kRecordTab),
                     SubTabs("lobby/my_gibo/gibo_top_", "left2", 117, kMossInk,
                             {OwnRecordsTab, ProRecordsTab, ReceivedRecordsTab}),
                     HelpRecords1, RecordRow(), HelpRecords2, BigButton(Replay), HelpRecords3, HelpRecords4}};
        case HelpPage::Money:
            return {HelpMoneyTitle,
                    {Signs({{kCoin, 1}}), HelpMoney1, Signs({{kCountingCoin, 1}, {"/", 1}, {kCoin, 1}}), HelpMoney2,
                     Signs({{kGoldBar, 1}, {kArrow, 1}, {kCoin, 3}}), HelpMoney3,
                     Signs({{"lobby/gold_bt_1.webp", 1}, {kArrow, 1}, {kGoldBar, 3}, {"+", 1}, {kCountingCoin, 3}}),
                     HelpMoney4}};
        case HelpPage::Friends:
            return {
                HelpFriendsTitle,
                {TabBar(kFriendTab),
                 SubTabs("lobby/my_friend/friend_top_", "left1", 231, kOchreInk, {FriendListTab, BlockedListTab}),
                 HelpFriends1, FriendRow("lobby/my_friend/tableview/profile_bg_select.webp", 5, FriendOffline, false),
                 HelpFriends2, FriendRow("lobby/my_friend/tableview/profile_bg.webp", 3, FriendOnline, true),
                 HelpFriends3, HelpFriends4}};
        case HelpPage::AddFriend:
            return {HelpAddFriendTitle,
                    {TabBar(kFriendTab), HelpFriends1, Sample("lobby/button_friend_regist1.webp", AddFriend, 0.7f, 70),
                     HelpAddFriend1, Sample("popup/myinfo/id_input.webp", HelpSampleName, 0.7f, 49), HelpAddFriend2,
                     Sample("popup/option/baduk_kakao_login_n.webp", AddFriend, 0.6f, 54), HelpAddFriend3,
                     Sample("popup/option/block_btn_n.webp", BlockUser, 0.6f, 54), HelpAddFriend4}};
        case HelpPage::Game:
            return {
                HelpGameTitle,
                {HelpMainTime, Heading(HelpOvertimeHeading), HelpOvertime, Heading(HelpCountingHeading), HelpCounting}};
        case HelpPage::FairPlay: return {HelpFairPlayTitle, {Heading(HelpReportsHeading), HelpReports}};
        case HelpPage::Stars:
            return {HelpStarsTitle,
                    {HelpStars1, HelpStars2, ProfileButton(kFameButton, FameTitle), HelpStars3,
                     ProfileButton(kStarButton, BuyStars), HelpStars4}};
        case HelpPage::Fame:
            return {HelpFameTitle, {HelpFame1, HelpFame2, HelpFame3, HelpFame4, HelpFame5, HelpFame6, HelpFame7}};
        case HelpPage::Rank:
            return {HelpRankTitle,
                    {HelpRankGauge, Heading(HelpPromotionHeading), HelpPromotion, Heading(HelpDemotionHeading),
                     HelpDemotion}};
        // The lines of the Stars page with a heading and an icon in front. A change to the star
        // texts shows on both pages, but a change to the order has to be made twice.
        case HelpPage::EarningStars:
            return {HelpStarsTitle,
                    {Heading(HelpStarsHeading), Sample("lobby/match_bt_star_icon.webp", None, 1, 60), HelpStars1,
                     HelpStars2, ProfileButton(kFameButton, FameTitle), HelpStars3,
                     ProfileButton(kStarButton, BuyStars), HelpStars4}};
        // The Fame page without HelpFame7, which serves as the heading of TitleMatch instead.
        case HelpPage::FameInShort:
            return {HelpFameTitle, {HelpFame1, HelpFame2, HelpFame3, HelpFame4, HelpFame5, HelpFame6}};
        case HelpPage::TitleMatch:
            return {TitleMatch, {Heading(HelpFame7), HelpTitleMatch1, BigButton(Watch), HelpTitleMatch2}};
        case HelpPage::OldMoney: break;
    }
    // Reached by OldMoney, and by any value that has no case of its own above.
    return {HelpMoneyTitle,
            {Signs({{kCoin, 1}}), HelpOldMoney1, Signs({{kGoldBar, 1}, {kArrow, 1}, {kCoin, 3}}), HelpOldMoney2,
             HelpOldMoney3, Signs({{"popup/help/icon_shop.webp", 1}, {kArrow, 1}, {kGoldBar, 3}}), HelpOldMoney4}};
}

}  // namespace

// The lines are placed below each other, and the free space is shared out between them.
Txt Make_HelpPage(Node* parent, HelpPage which) {
    // The column may fill 680 units, from -365 to 315. The widest gap keeps a short page together
    // in the middle instead of stretching it over the whole height.
    constexpr float kTop = -365, kBottom = 315, kWidestGap = 44;
    Page page = ContentOf(which);
    std::vector<Label*> labels;
    float used = 0;
    // The first pass creates the labels without a place, because their heights decide where
    // everything goes. A line of pieces puts in a null pointer, which keeps labels and page.lines
    // on the same index.
    for (Line& line : page.lines) {
        labels.push_back(line.text == Txt::None ? nullptr
                                                : Make_TextTTF(parent, {.text = line.text,
                                                                        .size = line.heading ? 28 : 24,
                                                                        .color = line.heading ? kYellow : kWhite,
                                                                        .width = 600}));
        // The height is only known now, after the text has been wrapped to a width of 600.
        if (labels.back()) line.height = labels.back()->size().h;
        used += line.height;
    }
    // There is one gap fewer than lines, and it is a divisor below. A page therefore needs at
    // least two lines; FairPlay has just that many.
    const auto gaps = static_cast<float>(page.lines.size() - 1);
    // Five lines that use 500 leave 180 for four gaps, which is 45 each and is cut to 44. The
    // block is then 676 high, and top becomes (-50 - 500 - 176) / 2 = -363, leaving 2 free at
    // either end. Without the cut the block fills the range exactly.
    const float gap = std::min((kBottom - kTop - used) / gaps, kWidestGap);
    float top = (kTop + kBottom - used - gap * gaps) / 2;
    for (std::size_t i = 0; i < labels.size(); ++i) {
        const Line& line = page.lines[i];
        // Labels and pieces are placed by their middle, while top is the upper edge of the line.
        const float y = top + line.height / 2;
        if (labels[i]) labels[i]->setPos(ToEngine(0, y));
        for (const Piece& piece : line.pieces) {
            if (!piece.file.empty())
                Make_Sprite(parent, {.file = piece.file, .x = piece.x, .y = y + piece.dy, .scale = piece.scale});
            // The text gets z 1 so that it belongs above the pictures. Only white text has an
            // outline; coloured ink, as on closed tabs, goes without.
            if (!piece.text.empty())
                Make_TextTTF(parent, {.text = piece.text,
                                      .x = piece.x,
                                      .y = y + piece.dy,
                                      .z = 1,
                                      .size = piece.size,
                                      .color = piece.color,
                                      .outline = kRim,
                                      .outline_width = piece.color == kWhite ? 1 : 0});
        }
        top += line.height + gap;
    }
    return page.title;
}
